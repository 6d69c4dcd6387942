import { createContext, use, useEffect, useRef, useState } from 'react';
import type { ScrollViewInstance, ViewInstance } from 'react-native';

/** The space left above the field when scrolling to it. */
const MARGIN = 12;

/** All fields of a form that currently show an error. */
export const ErrorPlaces = createContext<Set<ViewInstance> | null>(null);

/** Registers a field with its form while it shows an error. Returns the ref for the field's view. */
export const useErrorPlace = (hasError: boolean) => {
  const places = use(ErrorPlaces);
  const place = useRef<ViewInstance>(null);
  useEffect(() => {
    const view = place.current;
    if (!hasError || !view) return undefined;
    places?.add(view);
    return () => {
      places?.delete(view);
    };
  }, [hasError, places]);
  return place;
};

const topOf = (place: ViewInstance, content: ViewInstance): Promise<number> =>
  new Promise((resolve) => place.measureLayout(content, (_x, y) => resolve(y)));

/** Scrolls a form to its topmost error, once the errors that a press has caused are drawn. */
export const useFirstError = () => {
  const form = useRef<ScrollViewInstance>(null);
  const content = useRef<ViewInstance>(null);
  const [places] = useState(() => new Set<ViewInstance>());
  const [presses, setPresses] = useState(0);
  useEffect(() => {
    const view = content.current;
    if (presses === 0 || places.size === 0 || !view) return;
    Promise.all([...places].map((place) => topOf(place, view))).then((tops) =>
      form.current?.scrollTo({ y: Math.max(0, Math.min(...tops) - MARGIN) }),
    );
  }, [presses, places]);
  return { form, content, places, showFirstError: () => setPresses((count) => count + 1) };
};
