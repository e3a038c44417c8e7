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
int64_t GetLessonCost(const Lesson& lesson); // its three leading digits count
bool CanPayLesson(const Lesson& lesson);     // else the player is told
