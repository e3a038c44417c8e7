/*
 * Looks up a name, case-sensitively, in a list whose order must match HouseType's values: PALACE
 * at index 2 gives Palace.
 */
#include "game/housing/HouseTypes.h"

#include <algorithm>
#include <iterator>

HouseType FindHouseType(std::u16string_view name)
{
    static constexpr std::u16string_view names[] = { u"HOUSE", u"MANSION", u"PALACE", u"CASTLE" };
    const auto found = std::ranges::find(names, name);
    return found == std::end(names) ? HouseType::None : HouseType(found - std::begin(names));
}
