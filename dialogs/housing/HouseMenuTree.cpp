/*
 * Works out where a menu entry hangs from its number alone: its depth is the place of the last
 * byte that is not zero, and its parent is the same number with that byte cleared.
 */
#include "dialogs/housing/HouseMenuTree.h"

#include <algorithm>

static constexpr uint32_t kLevels[] = { 0xFF000000, 0x00FF0000, 0x0000FF00, 0x000000FF };

static int32_t DepthOf(uint32_t id)
{
    // For 0x02010000 the two low bytes are zero, so the depth falls from 4 to 2, and the parent is
    // 0x02000000. The number 0 has depth 0 and is its own parent.
    int32_t depth = 4;
    while (depth > 0 && !(id & kLevels[depth - 1]))
        depth--;
    return depth;
}

uint32_t GetParentMenu(uint32_t id)
{
    const int32_t depth = DepthOf(id);
    return depth ? id & ~kLevels[depth - 1] : 0;
}

bool IsBelowMenu(uint32_t id, uint32_t menu) { return DepthOf(id) == DepthOf(menu) + 1 && GetParentMenu(id) == menu; }

const HouseMenuEntry* FindMenuEntry(std::span<const HouseMenuEntry> entries, uint32_t id)
{
    const auto found = std::ranges::find(entries, id, &HouseMenuEntry::id);
    return found == entries.end() ? nullptr : &*found;
}
