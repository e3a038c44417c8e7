/*
 * Keeps no maps or links: each method passes its name to NOT_BUILT, and AddMap drops the result.
 */
#include "core/NotBuilt.h"
#include "engine/world/MapRoute.h"

void MapRoute::AddMap(int32_t, const char*) { NOT_BUILT("MapRoute::AddMap"); }
bool MapRoute::AddLink(int32_t, int32_t, LinkMode) { return NOT_BUILT("MapRoute::AddLink"); }
int32_t MapRoute::FindRoute(int32_t, int32_t, std::vector<int32_t>&) { return NOT_BUILT("MapRoute::FindRoute"); }
