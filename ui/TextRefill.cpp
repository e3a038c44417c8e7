#include "ui/TextRefill.h"

#include "ui/CDUIColorStatic.h"

void RefillText(CDUIColorStatic& control, std::u16string_view text)
{
    const int32_t scrolled = control.GetScrollBar().GetPosition();
    control.SetText(text);
    control.GetScrollBar().SetTrackPos(scrolled);
}
