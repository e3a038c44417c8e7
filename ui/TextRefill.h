// Writes a text anew while somebody may read it, such as one that counts down: he stays where he has scrolled to.
#pragma once

#include <string_view>

class CDUIColorStatic;

void RefillText(CDUIColorStatic& control, std::u16string_view text);
