// Where a line of text may end without a blank: beside Korean, Chinese and Japanese characters.
#pragma once

namespace platform
{
    bool MayBreakBetween(char16_t before, char16_t after);
}
