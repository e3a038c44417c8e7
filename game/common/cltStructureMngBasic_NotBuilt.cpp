#include "core/NotBuilt.h"
#include "game/common/cltStructureMngBasic.h"

bool IsWarehouseOpen(int32_t) { return NOT_BUILT("warehouse record"); }
