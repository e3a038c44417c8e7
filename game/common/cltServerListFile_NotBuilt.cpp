#include "core/NotBuilt.h"
#include "game/common/cltServerListFile.h"

bool cltServerListFile::LoadServerList() { return NOT_BUILT("server list"); }

void cltServerListFile::SetFromServer(const ServerListEntry*, int32_t) { NOT_BUILT("server list"); }
