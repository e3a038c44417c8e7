// How a member of a raid group is shown in its windows.
#pragma once

#include "core/Geometry.h"

#include <cstdint>

struct RaidGroupMember;

int32_t FindWeaponIcon(int32_t kind); // of a hero: 0 sword … 11; -1: none
Color RoleColour(const RaidGroupMember& member);
