// Words on the paper of a book have a soft brown edge.
#pragma once

#include "ui/CDUIControl.h"

inline void OutlineOnPaper(CDUIControl* text) // null: the layout lacks it
{
    constexpr int32_t outlined = 2;
    if (text)
        text->SetTextEffect(outlined, 0x41A99877);
}
