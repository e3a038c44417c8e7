// Writes a text anew while somebody may read it, such as one that counts down: he stays where he has scrolled to.
#pragma once

#include <string_view>

class CDUIColorStatic;
class CDUIEditBox;

void RefillText(CDUIColorStatic& control, std::u16string_view text);
void RefillText(CDUIEditBox& box, std::u16string_view text); // one that is only read; colour tags as in SetTaggedText
