// Level passes: their steps and the items that open them.
#pragma once

#include <cstdint>
#include <map>

struct LevelPassStep
{
    int16_t step = 0, value3 = 0;
    int32_t value4 = 0;
    int16_t value5 = 0;
};

struct LevelPassItem
{
    int32_t values[3] = {};
};

class cltLevelPassSystemDataManager
{
public:
    using Steps = std::map<int16_t, LevelPassStep>;

    cltLevelPassSystemDataManager(); // reads the tables
    bool LoadTable();
    bool LoadItemTable();

    const std::map<int32_t, Steps>& GetPasses() const { return passes; }
    const Steps* GetPassRecord(int32_t pass) const; // null when there is none, as the others
    const LevelPassStep* GetStepRow(int32_t pass, int32_t step) const;
    const LevelPassItem* GetItem(int32_t unique) const;

private:
    std::map<int32_t, Steps> passes;
    std::map<int32_t, LevelPassItem> items;
};
