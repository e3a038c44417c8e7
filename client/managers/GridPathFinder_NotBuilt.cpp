#include "client/managers/GridPathFinder.h"

#include "core/NotBuilt.h"

bool GridPathFinder::FindPath(cltCharCommon*, int32_t, int32_t, int32_t, int32_t, Point*, int32_t&)
{
    return NOT_BUILT("find path");
}

bool GridPathFinder::FindHousePath(cltCharCommon*, int32_t, int32_t, int32_t, int32_t, Point*, int32_t&)
{
    return NOT_BUILT("find house path");
}

bool GridPathFinder::CanWalkStraight(int32_t, int32_t, int32_t, int32_t) const
{
    return NOT_BUILT("can walk straight");
}

bool GridPathFinder::ShortcutPath(std::span<const Point>, int32_t&, int32_t&) const
{
    return NOT_BUILT("shortcut path");
}
