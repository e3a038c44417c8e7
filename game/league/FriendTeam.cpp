/*
 * Adds a support unless its id is already held; the first value then stays.
 */
#include "game/league/FriendTeam.h"

#include <algorithm>

void FriendTeam::AddSupport(const Support& support)
{
    if (std::ranges::find(supports, support.id, &Support::id) == supports.end())
        supports.push_back(support);
}
