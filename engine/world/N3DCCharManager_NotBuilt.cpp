/*
 * Defines the route mark methods as bare NOT_BUILT calls that ignore their arguments.
 */
#include "core/NotBuilt.h"
#include "engine/world/N3DCCharManager.h"

void N3DCCharManager::SetRouteMark(int32_t, std::span<const NiPoint3>, int32_t, float) { NOT_BUILT("route marks"); }
void N3DCCharManager::ClearRouteMark(int32_t) { NOT_BUILT("route marks"); }
