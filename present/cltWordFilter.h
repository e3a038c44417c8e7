// Words that may not be said. Every edition brings its own list; without one all may.
#pragma once

class cltWordFilter
{
public:
    // Masks them with '#' in place; false when there was one. Players can switch it off, unless it is forced.
    bool IsTextAllowed(char16_t* text, bool forced = false, bool detectOnly = false);
};
