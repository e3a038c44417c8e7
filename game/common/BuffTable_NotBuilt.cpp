#include "core/NotBuilt.h"
#include "game/common/BuffTable.h"

void BuffTable::SetService(int32_t, const ServiceSchedule&) { NOT_BUILT("bought services"); }

int32_t BuffTable::GetType(int32_t, int32_t) const { return NOT_BUILT("bought services"); }

int32_t BuffTable::GetCount(int32_t) const { return NOT_BUILT("bought services"); }

int32_t BuffTable::GetKindAt(int32_t, int32_t) const { return NOT_BUILT("bought services"); }

uint8_t BuffTable::GetServiceKind(int32_t) const { return NOT_BUILT("bought services"); }

int16_t BuffTable::FormatEntry(int32_t, const SysTime&) const { return NOT_BUILT("bought services"); }

const ServiceSchedule* BuffTable::Find(int32_t) const { return NOT_BUILT("bought services"); }

cltBuffSubMagicTable::cltBuffSubMagicTable() { NOT_BUILT("bought services"); }

void RefreshBuffDialogs(bool) { NOT_BUILT("bought services"); }
