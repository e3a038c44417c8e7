// Quests that can be done once a day, and on which days of the week.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

class cltQuestManagerOld;

struct OneDayQuestEntry
{
    enum Kind : int32_t
    {
        All,
        Clear,
        Exclude,
    };
    static constexpr int32_t kEveryDay = 127; // bit 0: Sunday

    int32_t quest = 0;
    Kind kind = All;
    int32_t days = 0;
};

class cltOneDayQuestInfo
{
public:
    static constexpr int32_t kEntries = 200;

    bool LoadData(cltQuestManagerOld& quests);

    const OneDayQuestEntry* Find(int32_t quest) const;           // null when it is no such quest
    bool IsAvailableOn(int32_t quest, int32_t dayBit) const;     // 0: on any day
    bool DescribeDays(int32_t quest, std::u16string& out) const; // "Mon Tue"

private:
    std::vector<OneDayQuestEntry> entries;
};
