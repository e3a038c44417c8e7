// How far a daily mission has come.
#pragma once

#include <cstdint>

// A flat record of eleven 32-bit numbers that MissionNews carries behind its id and operation. The
// kind and state stay plain integers, so values outside both enums can arrive.
struct MissionProgress
{
    enum Kind : int32_t
    {
        kQuiz = 54,
        kWill = 56,
        kSummon = 57,
    };
    enum State : int32_t
    {
        kUnderWay = 1,
        kCompleted = 2,
        kRemoved = 3,
    };

    int32_t number = 0;
    int32_t kind = 0;
    int32_t target = 0;
    int32_t required = 0;
    int32_t current = 0;
    int32_t state = 0;
    int32_t values24[2] = {};
    int32_t descriptionId = 0;
    int32_t nameId = 0;
    int32_t value40 = 0;
};
static_assert(sizeof(MissionProgress) == 44);
