/** An extra sold with a course, such as printed notes. */
export interface CourseAddOnEntry {
  Code: string;
  Title: string;
  Price: number;
  /** 0 unpaid, 99 paid. */
  Status: number;
}
