// In open wars players do not see whose hero they meet: each looks like one of his weapon.
#pragma once

#include <cstdint>

enum class WeaponType : int32_t;
class cltKindInfo;

int32_t GetBFDisplayKind(const cltKindInfo& kind, WeaponType weapon, bool promoted); // -1: as he is
