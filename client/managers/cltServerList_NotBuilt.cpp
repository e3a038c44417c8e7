/*
 * Each member only names itself to NOT_BUILT. The mutex is not taken, the list is not touched, and
 * both lookups leave the caller's WorldRecord unchanged.
 */
#include "client/managers/cltServerList.h"

#include "core/NotBuilt.h"

void cltServerList::Load(std::span<const std::byte>) { NOT_BUILT("load"); }

void cltServerList::UpdateStatus(std::span<const std::byte>) { NOT_BUILT("update status"); }

int32_t cltServerList::GetCount() const { return NOT_BUILT("get count"); }

bool cltServerList::GetRecord(int32_t, WorldRecord&) const { return NOT_BUILT("get record"); }

bool cltServerList::FindServer(int32_t, WorldRecord&) const { return NOT_BUILT("find server"); }
