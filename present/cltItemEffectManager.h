// The glow of enhanced items: 62 effects by number, and which one an item type has from level 5 on.
#pragma once

#include "game/item/ItemClass.h"

#include <array>
#include <cstdint>
#include <map>
#include <string>
#include <vector>

struct ItemEffectEntry
{
    std::string name;
    std::string key;  // of the effect's data
    std::string node; // that carries it
    uint8_t flag = 0;

    bool IsUsable() const { return !key.empty() && key != "NULL"; }
};

class N3DCEffectIndex;

class cltItemEffectManager
{
public:
    static constexpr int32_t kEffects = 62, kSetArmour = 60;

    cltItemEffectManager();

    int32_t GetEffectForRank(ItemClass itemClass, int32_t level) const; // -1 none
    const ItemEffectEntry* GetEffect(int32_t number) const;             // null when it shows nothing
    const ItemEffectEntry* FindEffectByName(const char16_t* name) const;
    int32_t FindEffectIndex(const char* name) const; // -1 none
    static N3DCEffectIndex& GetIndex();              // for the characters of worlds and views

private:
    static constexpr int32_t kRanks = 12, kFirstLevel = 5;

    void FillEntries();
    void ShareWithWorlds();
    void ReadRanks();

    std::vector<ItemEffectEntry> entries;
    std::map<ItemClass, std::array<int32_t, kRanks>> ranks;
};
