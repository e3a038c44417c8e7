// Words that may not be said.
#pragma once

class cltWordFilter
{
public:
    // Masks them with '#' in place; false when there was one.
    bool IsTextAllowed(char16_t* text, bool forced = false, bool detectOnly = false);
};
