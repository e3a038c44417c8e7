/*
 * Fills in the texts and settings of a question; callbacks, picks, item fields and keepOpen stay,
 * so an object that is used again needs Clear first.
 */
#include "ui/MsgBoxInfo.h"

void MsgBoxInfo::Set(const CDialogInterface* newOwner, const char16_t* newTitle, const char16_t* newText,
    uint16_t newButtons, uint16_t newKind, int32_t newRememberSlot, uint8_t newLayout, const char16_t* newSubText)
{
    const auto copy = [](std::u16string& to, const char16_t* from, size_t max)
    {
        if (from)
            to = std::u16string_view(from).substr(0, max);
    };
    copy(title, newTitle, 127);
    copy(text, newText, 511);
    copy(subText, newSubText, 511);
    buttons = newButtons;
    kind = newKind;
    rememberSlot = newRememberSlot;
    layout = newLayout;
    owner = newOwner;
}
