// Where a line of text may end without a blank: beside Korean, Chinese and Japanese characters, and between Thai
// syllables.
#pragma once

namespace platform
{
    bool MayBreakBetween(char16_t before, char16_t after);
}
