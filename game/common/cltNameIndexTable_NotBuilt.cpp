#include "core/NotBuilt.h"
#include "game/common/cltNameIndexTable.h"

void cltNameIndexTable::Init(size_t, size_t) { NOT_BUILT("name indexes"); }

void cltNameIndexTable::SetValue(std::u16string_view, int32_t) { NOT_BUILT("name indexes"); }

int32_t cltNameIndexTable::FindIndex(std::u16string_view) const { return NOT_BUILT("name indexes"); }

bool cltNameIndexTable::LoadSection(const char16_t*, const char16_t*) { return NOT_BUILT("name indexes"); }
