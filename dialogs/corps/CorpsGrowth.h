// Mercenaries in the corps' hall learn from others, who leave for it: what the windows about that share.
#pragma once

#include <cstdint>
#include <vector>

class cltStoredSolInfo;

struct HallMember
{
    int32_t index = -1; // of his place in the hall
    const cltStoredSolInfo* sol = nullptr;
};
using Lesson = std::vector<HallMember>; // the first one learns from the others

int64_t GetLessonExp(const Lesson& lesson);
int64_t GetLessonCost(const Lesson& lesson);  // its three leading digits count
int64_t GetUpgradeCost(const Lesson& lesson); // of the first one; 0 when nothing is known of it
bool CanPay(int64_t cost);                    // else the player is told
