/*
 * CopyFrom passes its label to NOT_BUILT and never reads the source.
 */
#include "game/item/cltPItemInfo_Client_SolNPC.h"

#include "core/NotBuilt.h"

void cltPItemInfo_Client_SolNPC::CopyFrom(const cltPItemInfo*) { NOT_BUILT("copy from"); }
