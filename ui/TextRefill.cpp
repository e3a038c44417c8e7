/*
 * Replaces the text of a colour static or an edit box and puts the scroll bar back to its former
 * position. The position must be read before the text is written, since a new text may move the
 * bar.
 */
#include "ui/TextRefill.h"

#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/ControlFillers.h"

void RefillText(CDUIColorStatic& control, std::u16string_view text)
{
    const int32_t scrolled = control.GetScrollBar().GetPosition();
    control.SetText(text);
    control.GetScrollBar().SetTrackPos(scrolled);
}

void RefillText(CDUIEditBox& box, std::u16string_view text)
{
    const int32_t scrolled = box.GetScrollBar().GetPosition();
    SetTaggedText(box, text);
    box.GetScrollBar().SetTrackPos(scrolled);
}
