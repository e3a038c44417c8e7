// What this edition switches off: features, kinds, items, maps, quests, ways to enhance and craft. Read at start-up.
#pragma once

#include "core/Idle.h"

#include <array>
#include <cstdint>
#include <map>
#include <set>
#include <vector>

enum SystemLimit : int32_t
{
#define SYSTEM_LIMIT(index, key) LIMIT_##key = index,
#include "game/common/SystemLimits.inc"
#undef SYSTEM_LIMIT
    kSystemLimits = 60
};

struct QuestLimit
{
    enum Mode
    {
        TypeBlock,
        UniqueBlock,
        UniqueReplace,
        AlarmBlock,
    };

    bool enabled = false;
    int32_t mode = TypeBlock;
    char16_t key[32] = {};
    int32_t first = 0, second = 0;
    char16_t text[128] = {};
    Idle<int32_t> questNumber; // of the key
};

class cltLimitManager
{
public:
    static constexpr int32_t kMaxQuestLimits = 400;
    static constexpr int32_t kNoStrengthMode = 8;

    cltLimitManager(); // reads the tables and applies them to kinds, items, villages, maps and gates

    uint8_t GetSystemLimit(int32_t limit) const // 1: the feature is off here
    {
        return limit >= 0 && limit < kSystemLimits ? systemLimits[limit] : 0;
    }
    static int32_t FindSystemLimit(const char16_t* key); // -1 when unknown

    int32_t FindQuestLimit(const char16_t* key) const; // any letter case; -1 when unknown
    int32_t GetQuestLimitCount() const { return int32_t(questLimits.size()); }
    QuestLimit& GetQuestLimit(int32_t position) { return questLimits.at(position); }
    bool IsQuestReplaced(int32_t quest) const;

    bool IsStrengthLimited(int32_t unique, int32_t mode) const;
    bool IsItemUseLimited(int32_t map, int32_t item) const;

private:
    bool LoadLimitCharInfo();
    bool LoadLimitItemInfo();
    bool LoadLimitVillageInfo();
    bool LoadLimitMapInfo();
    bool LoadLimitGateInfo();
    bool LoadLimitSystemInfo();
    bool LoadLimitQuestInfo();
    bool LoadLimitSolSkinInfo();
    void LoadItemUseMapLimitInfo();
    bool LoadStrengthLimitInfo();
    bool LoadCraftItemLimitInfo();

    std::array<uint8_t, kSystemLimits> systemLimits{};
    std::vector<QuestLimit> questLimits;
    std::map<int32_t, std::vector<int32_t>> itemsOffMap;
    std::set<std::pair<int32_t, int32_t>> strengthLimits, craftLimits; // mode, item
};

bool IsSwitchedOff(int32_t limit); // a feature, by its SystemLimit
