/*
 * Passes both searches for a notice picture to NOT_BUILT, whatever kind, class mask or gender is
 * asked for.
 */
#include "client/present/SolNotifyTable.h"

#include "core/NotBuilt.h"

SolNotifyImage* SolNotifyTable::FindImageForKind(const cltKindInfo*) { return NOT_BUILT("find image for kind"); }

SolNotifyImage* SolNotifyTable::FindImage(uint64_t, int32_t, int32_t) { return NOT_BUILT("find image"); }
