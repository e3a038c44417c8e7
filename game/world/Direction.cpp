/*
 * Converts between direction keywords and their numbers, which are the positions in one array.
 */
#include "game/world/Direction.h"

#include <iterator>
#include <string_view>

// The order is the numbering: TOPLEFT is 4, so moving a name changes what both functions return.
static constexpr const char16_t* names[] = { u"BOTTOM", u"TOP", u"LEFT", u"RIGHT", u"TOPLEFT", u"BOTTOMLEFT",
    u"TOPRIGHT", u"BOTTOMRIGHT" };

int32_t ParseDirection(const char16_t* keyword)
{
    // A null keyword skips the loop and gives 0, the same as BOTTOM.
    for (int32_t i = 0; keyword && i < int32_t(std::size(names)); ++i)
        if (std::u16string_view(keyword) == names[i])
            return i;
    return 0;
}

const char16_t* DirectionName(int32_t direction)
{
    // The cast turns -1 into a huge number, so one comparison catches both ends.
    return names[uint32_t(direction) < std::size(names) ? direction : 0];
}
