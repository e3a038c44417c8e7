// What an NPC and the player say to each other while the talk bars are up.
#pragma once

#include "core/Idle.h"

#include <cstdint>

struct NpcTalkRecord
{
    static constexpr int32_t kMaxLines = 10;

    struct Line
    {
        Idle<int16_t> speaker;
        int16_t side = -1; // -1 none
        int16_t ms = 0;
        char16_t text[128] = {};
    };

    int32_t count = 0;
    Line lines[kMaxLines];

    void AddLine(int32_t speaker, int32_t side, int32_t ms, const char16_t* text); // what passes the tenth is dropped
};
