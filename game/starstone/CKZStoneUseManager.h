// What magic stones raise and what that costs, and what the timed scrolls of a character do.
#pragma once

#include "core/SkillId.h"

#include <array>
#include <cstdint>
#include <string>
#include <vector>

class cltSolInfo;

struct StoneTimerFunction
{
    int32_t id = 0; // buff kind
    std::u16string name;
    int32_t nameText = 0;
    int32_t values[3] = {};
    std::u16string description;
    int32_t value = 0;
};

struct StoneSkillEntry // what levels of a skill cost
{
    std::u16string name;  // the skill's code
    int32_t band = 0;     // of 20 levels: 0..3
    int32_t required = 0; // an item; 0 none
    int32_t material = 0;
    int32_t count = 0; // a level
    int32_t kind = 0;
};

class CKZStoneUseManager
{
public:
    static constexpr size_t kTimerFunctions = 6;
    static constexpr int32_t kBands = 4, kBandLevels = 20;
    static constexpr int16_t kStone = 21'559, kPiece = 21'560; // magic stones, and pieces of them
    using Rows = std::vector<const StoneSkillEntry*>;
    using Bands = std::array<int32_t, kBands>;

    CKZStoneUseManager(); // reads the tables

    int32_t GetInitItem() const { return initItem; }           // takes skill points back
    int32_t GetInitItemCount() const { return initItemCount; } // … for one point
    const std::vector<StoneTimerFunction>& GetTimerFunctions() const { return timerFunctions; }
    const StoneTimerFunction* FindTimerFunc(int32_t buffKind) const;

    Rows GetSkillUpRows(SkillId skill) const;                  // at most one for each band
    int32_t GetSkillUpKindValue(SkillId skill) const;          // -1 without a row
    static Bands SplitLevelBands(int32_t level, int32_t more); // how many of the next levels lie in each band
    static int32_t SumMaterial(const Rows& rows, int32_t material, const Bands& bands);
    static bool CanLearnFromItem(const cltSolInfo& member, int32_t unique);

private:
    void LoadScrolls();
    void LoadSkills();

    int32_t initItem = 0, initItemCount = 0;
    std::vector<StoneTimerFunction> timerFunctions;
    std::vector<StoneSkillEntry> skills;
};
