// What employees say and what can be answered.
#pragma once

#include "game/housing/HousingTalkEntry.h"

#include <array>
#include <string>
#include <vector>

struct HouseEmployee;

class cltHousingTalkTable
{
public:
    static constexpr int32_t kNoCode = -99;
    static constexpr int32_t kGroups = 5; // 1 and 2 cooks, 3 and 4 artisans; 0 has nothing to say

    bool LoadData();

    // What is said to a code; answers how many of the lines are the code's own: the common ones follow them.
    int32_t BuildTalkList(int32_t group, int32_t code, uint8_t grade, uint8_t mood, uint8_t extra, bool present,
        std::vector<HousingTalkEntry>& lines) const;
    int32_t FindNextCode(int32_t group, int32_t code, uint8_t button, uint8_t grade, uint8_t mood, uint8_t extra) const;
    static std::u16string ExpandText(const char16_t* text, const HouseEmployee* speaker);
    static int32_t GetJobGroup(int32_t kind);

private:
    using Lines = std::vector<HousingTalkEntry>;
    std::array<Lines, kGroups> groups;
};
