// What magic stones raise, and what the timed scrolls of a character do (CKZStoneUseManager).
#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <vector>

// One row of TimerFuncData. The name may be replaced by an interface text while loading.
struct StoneTimerFunction
{
    int32_t id = 0;
    std::u16string name;
    int32_t values[3] = {};
    std::u16string description;
    int32_t value = 0;
};

// One row of SKILL_LIST: a name and five numbers, kept in the order of the file.
struct StoneSkillEntry
{
    std::u16string name;
    int32_t values[5] = {};
};

class cltMagicStoneInfo
{
public:
    static constexpr size_t kTimerFunctions = 6;

    cltMagicStoneInfo(); // reads the tables

    // The bool serves as the index: false gives element 0, true gives element 1.
    int32_t GetInitSkillPoint(bool second) const { return initSkillPoints[second]; }
    const std::vector<StoneTimerFunction>& GetTimerFunctions() const { return timerFunctions; }
    const std::vector<StoneSkillEntry>& GetSkills() const { return skills; }

private:
    void LoadScrolls();
    void LoadSkills();

    // Starts at zero, so both values have a defined answer even if no row fills them.
    std::array<int32_t, 2> initSkillPoints{};
    std::vector<StoneTimerFunction> timerFunctions;
    std::vector<StoneSkillEntry> skills;
};
