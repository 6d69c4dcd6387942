/*
 * Renders only those order fields that the course and the choices so far call for. It keeps no
 * copy of the order: each field reports its change through onChange, and the parent passes the
 * merged order back down. One choice can therefore reveal or hide other fields on the next render.
 * Its only own state is whether the pickup point layer is open.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Buttons } from '@/components/buttons/Buttons';
import { BoxField } from '@/components/fields/BoxField';
import { ButtonsSelectRow } from '@/components/fields/ButtonsSelectRow';
import { TickBox } from '@/components/fields/TickBox';
import { Colors } from '@/config/Colors';
import { PreLoadDataManager } from '@/data/PreLoadDataManager';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import type { CourseAddOn, CourseRecord } from '@/net/records';
import { isAboveTrialPrice } from '../common/coursePrice';
import { Line } from '../common/Line';
import { layout } from '../common/layout';
import { Pill } from '../common/Pill';
import { words } from '../common/words';
import { ModalSFAddressSearch } from './ModalSFAddressSearch';
import { needsCourier, needsLanguage, type Order } from './orderRules';

interface OrderFieldsProps {
  course: CourseRecord;
  /**
   * Without this entry, the tick box for the printed notes isn't shown.
   */
  courierNotes?: CourseAddOn;
  order: Order;
  /**
   * Receives just the changed fields, so the parent must merge them into the order rather than
   * replace it.
   */
  onChange: (part: Partial<Order>) => void;
}

/** The fields that a course needs from a student who orders it. */
export const OrderFields = ({ course, courierNotes, order, onChange }: OrderFieldsProps) => {
  const [isPicking, setIsPicking] = useState(false);
  // The fallback covers a description that is empty as well as one that is missing.
  const remark = course.RequiredFieldDesp || words('order.remark');
  const { sfAddress } = order;
  // Ticking the notes sets addOn, which makes needsCourier true and brings up the address row,
  // plus the language choice unless the subject is exempt. Unticking hides them again, except
  // where the course itself asks for an address. An address already picked stays in the order.
  return (
    <>
      {course.isRequiredField && (
        <BoxField
          placeholder={remark}
          value={order.requiredField}
          onChangeText={(requiredField) => onChange({ requiredField })}
          onFocus={() => isAboveTrialPrice(course) && AnalyticsManager.logEvent('Regular_S3')}
        />
      )}
      {courierNotes && (
        <TickBox
          label={words('order.addNotes', { price: `$${courierNotes.Price}` })}
          isTicked={Boolean(order.addOn)}
          onChange={(isTicked) => onChange({ addOn: isTicked ? courierNotes : undefined })}
        />
      )}
      {needsCourier(course, order) && (
        <Buttons style={[layout.row, layout.ruled]} onPress={() => setIsPicking(true)}>
          <Line look="strong">{words('order.address')}</Line>
          <Line style={[layout.fill, { textAlign: 'right' }]}>
            {sfAddress ? `${sfAddress.id}\n${sfAddress.address}` : ' '}
          </Line>
          {!sfAddress && <Pill isOutlined color={Colors.Trousers} text={words('order.choose')} />}
        </Buttons>
      )}
      {needsLanguage(course, order) && (
        <View style={layout.stack}>
          <Line look="strong">{words('order.language')}</Line>
          <ButtonsSelectRow<string>
            data={PreLoadDataManager.getLangList()}
            value={order.notesLang}
            onPress={(notesLang) => onChange({ notesLang })}
          />
        </View>
      )}
      <ModalSFAddressSearch
        visible={isPicking}
        onRequestClose={() => setIsPicking(false)}
        onSelectedItem={(point) => {
          // The layer only reports the point, so closing it is done here, and that in turn resets
          // its search.
          onChange({ sfAddress: point });
          setIsPicking(false);
        }}
      />
    </>
  );
};
