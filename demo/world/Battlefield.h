// The demo's battlefield, as its tables and its server know it: a meadow that wolves have taken.
#pragma once

#include <cstdint>

namespace demo
{
    inline constexpr int32_t kFieldMap = 90, kFieldMapText = 90; // of the map texts too
    inline constexpr int32_t kFieldMission = 1;                  // the group of the trigger file, and the file itself
    inline constexpr int32_t kFieldFoes = 5;
}
