// What employees say and what can be answered.
#pragma once

#include "client/managers/HousingTalkEntry.h"

#include <cstdint>

#include <vector>

class cltHousingTalkTable
{
public:
    static constexpr int32_t kNoCode = -99;

    bool LoadData();

    // Answers how many of the lines are the code's own; the common ones follow them.
    int32_t BuildTalkList(int32_t code, uint8_t grade, uint8_t mood, uint8_t extra, bool present,
        std::vector<HousingTalkEntry>& lines) const;
    int32_t FindNextCode(int32_t code, uint8_t button, uint8_t grade, uint8_t mood, uint8_t extra) const;
    void ExpandText(const char16_t* text, char16_t (&out)[2048]) const;
    int32_t GetJobGroup(int32_t kind) const; // 0..4
};
