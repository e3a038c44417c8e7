/*
 * Passes entering, the construction check and the city hall's own server answers to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "game/common/cltCityHallManager.h"

void cltCityHallManager::EnterStructure() { NOT_BUILT("city hall"); }

bool cltCityHallManager::IsConstructionAllowed(int32_t) { return NOT_BUILT("city hall"); }

bool cltCityHallManager::OperateOwn(const cltServerResponseValue&) { return NOT_BUILT("city hall"); }
