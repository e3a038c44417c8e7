/*
 * Answers FindHousePath with whatever NOT_BUILT yields, converted to bool.
 */
#include "client/managers/GridPathFinder.h"

#include "core/NotBuilt.h"

bool GridPathFinder::FindHousePath(cltCharCommon*, Point, Point, Point*, int32_t&)
{
    return NOT_BUILT("ways inside a house");
}
