// Level passes: their steps and the items that open them.
#pragma once

#include <cstdint>
#include <map>

struct LevelPassStep // a reward
{
    int16_t step = 0;
    int16_t level = 0; // from which it can be had
    int32_t item = 0;
    int16_t count = 0;
};

struct LevelPassItem // a ticket
{
    int32_t pass = 0, unused = 0;
    int32_t name = 0; // of the pass, in the interface table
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
    const LevelPassItem* FindItemOf(int32_t pass) const;

private:
    std::map<int32_t, Steps> passes;
    std::map<int32_t, LevelPassItem> items;
};
