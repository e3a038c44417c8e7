// A list box's titles: only its own sources see them.
#pragma once

#include "ui/CDUIListBox.h"

struct CDUIListBox::Header
{
    int32_t height = 0;
    bool shown = true;
    PerColumn<std::u16string> titles;
    PerColumn<uint32_t> formats{};
    CDUIElement text;
};
