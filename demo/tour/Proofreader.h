// Reads all that the screen shows while a play goes on, and notes what nobody has filled.
#pragma once

#include <string_view>

namespace demo
{
    std::u16string_view FindHole(std::u16string_view text); // "#itemname#", "%d", "<C05>"; empty: there is none
    void Proofread(std::u16string_view text);               // tells each text once

    void LookFor(std::u16string_view words); // from now on
    bool IsRead();                           // they were on the screen
}
