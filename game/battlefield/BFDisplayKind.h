// In open wars players do not see whose hero they meet: each looks like one of his weapon.
#pragma once

#include <cstdint>

class cltKindInfo;

int32_t GetBFDisplayKind(const cltKindInfo& kind, int32_t weaponType, bool promoted); // -1: as he is
