// Groups of quests that can be done anew for a fee, so many times a day.
#pragma once

#include "core/WhoIds.h"

#include <cstdint>
#include <vector>

class cltQuestManagerOld;

struct QuestInitEntry
{
    enum Answer : int32_t
    {
        Available = 0,
        FeeMissing = 1,
        FeeLocked = 2, // or spread over several places
        NotAllDone = 3,
        NoMoreToday = 4,
    };
    Answer CheckInitAvailable(CharSlot charSlot) const;

    int32_t value = 0;
    std::vector<int32_t> quests; // the first names the group; -1 for one that is unknown
    int32_t feeItem = 0, feeCount = 0;
    int32_t oneDayCount = 0;
};

class cltQuestInitInfo
{
public:
    static constexpr int32_t kEntries = 100, kMaxFurtherQuests = 9, kMaxOneDayCount = 99;

    bool LoadData(cltQuestManagerOld& quests);

    int32_t GetCount() const { return int32_t(entries.size()); }
    const QuestInitEntry* GetEntry(int32_t index) const
    {
        return uint32_t(index) < entries.size() ? &entries[index] : nullptr;
    }
    int32_t FindByFirstQuest(int32_t quest) const; // -1
    int32_t GetOneDayCount(int32_t quest) const;

private:
    std::vector<QuestInitEntry> entries;
};
