// Pictures of the windows that ask who a player is, and of more bags.
#pragma once

#include "demo/interface/Art.h"

namespace demo
{
    inline constexpr Art kKeyDigitArt{ u"DUI/Interface/secondkey_button0.tga", 30, 24, false }; // one of ten
    inline constexpr Art kBagChoiceArt{ u"DUI/Demo/BagChoice.tga", 132, 288, false }; // closed, chosen, open, chosen
}
