/*
 * Here MsgBoxInfo::Set consists of NOT_BUILT alone and fills no field.
 */
#include "core/NotBuilt.h"
#include "ui/MsgBoxInfo.h"

void MsgBoxInfo::Set(
    CDialogInterface*, const char16_t*, const char16_t*, uint16_t, uint16_t, int32_t, uint8_t, const char16_t*)
{
    NOT_BUILT("set of msg box info");
}
