/*
 * Applies the limit tables once, in the constructor, and answers questions about them afterwards.
 * Some tables change data that other managers hold, such as kinds, villages or gates; the others
 * fill this object's own lists, which the question methods search. Where a table has a side
 * column, AppliesHere decides whether a row counts for this run mode. Tables read through
 * ReadLimits request the end of the client when they fail.
 */
#include "game/common/cltLimitManager.h"

#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "core/Case.h"
#include "game/char/cltKindInfoSet.h"
#include "game/char/cltSolSkinManager.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"
#include "game/item/cltItemManagerClient.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapManager.h"

#include <algorithm>

struct SystemLimitKey
{
    int32_t limit;
    std::u16string_view key;
};

// Each SYSTEM_LIMIT line of the list becomes one row, and the key's own spelling becomes its text:
// SYSTEM_LIMIT(3, ABC) gives { 3, u"ABC" }. Renaming a key there therefore changes the word that
// SystemLimitInfo.ndt has to use.
static constexpr SystemLimitKey kSystemLimitKeys[] = {
#define SYSTEM_LIMIT(index, key) { index, u## #key },
#include "game/common/SystemLimits.inc"
#undef SYSTEM_LIMIT
};

// --- Reading ---------------------------------------------------------------------------------------------------------

// A limit table that is missing would open what the edition must not have, so the client ends.
template <class Row, class... Columns>
static bool ReadLimits(const char16_t* file, const char* loader, Row&& row, Columns&... columns)
{
    const std::string caption = "cltLimitManager::" + std::string(loader);
    const std::string text = " LoadFail " + std::string(loader) + "()\r\n\r\n It will be closed client.";
    if (ReadTable(LanguagePath((u"LimitInfo/" + std::u16string(file)).c_str()),
            TableFault(caption.c_str(), text.c_str()), row, columns...))
        return true;
    // This only sets the exit mark, so the constructor still goes on to the tables that follow.
    cltCommonLogic::RequestExit(true);
    return false;
}

static bool AppliesHere(std::u16string_view side)
{
    // The words must match exactly. A row for the other side, or one with a misspelt word, has no
    // effect.
    return side == u"ALL" || side == (pclLogic->IsServerSide() ? u"SERVER" : u"CLIENT");
}

// Kinds, items, villages, maps and skins must be made and loaded before this runs, since the rows
// change their entries in place. A manager that is not made yet ends the program in its getter.
cltLimitManager::cltLimitManager()
{
    LoadLimitCharInfo();
    LoadLimitItemInfo();
    LoadLimitVillageInfo();
    LoadLimitMapInfo();
    LoadLimitGateInfo();
    LoadLimitSystemInfo();
    LoadLimitQuestInfo();
    LoadLimitSolSkinInfo();
    LoadItemUseMapLimitInfo();
    LoadStrengthLimitInfo();
    LoadCraftItemLimitInfo();
}

bool cltLimitManager::LoadLimitCharInfo()
{
    auto& kinds = pclLogic->GetKindInfoSet();
    char code[32], model[32];
    char16_t side[32];
    int32_t value;
    const auto limit = [&]
    {
        cltKindInfo* const kind = AppliesHere(side) ? kinds.GetKindInfo(kinds.FindKindIndexByCode(code)) : nullptr;
        if (!kind)
            return;
        // -1 leaves both flags alone, 0 clears them and 1 sets them. The model name below is taken
        // over in each of these cases.
        if (value >= 0)
        {
            kind->SetAvailable(value > 0);
            kind->SetEtcFlag2(value > 0);
        }
        if (*model) // else he keeps his own
            kind->SetModelName(model);
    };
    return ReadLimits(u"CharLimitInfo.ndt", "LoadLimitCharInfo", limit, code, kSkipCell, side, value, model);
}

bool cltLimitManager::LoadLimitItemInfo()
{
    char16_t side[32];
    int32_t unique, value;
    const auto limit = [&]
    {
        cltItemInfo* const item = AppliesHere(side) ? pclLogic->GetItemManager().GetItemInfo({ unique }) : nullptr;
        // An unknown item or a negative value changes nothing; 0 clears the flag and 1 sets it.
        if (item && value >= 0)
            item->SetFlag(cltItemInfo::Collection, value > 0);
    };
    return ReadLimits(u"ItemLimitInfo.ndt", "LoadLimitItemInfo", limit, unique, kSkipCell, side, value);
}

bool cltLimitManager::LoadLimitVillageInfo()
{
    char16_t side[32];
    int32_t unique, enabled, flagB;
    const auto limit = [&]
    {
        cltVillageInfo* const village =
            AppliesHere(side) ? pclLogic->GetVillageManager().GetVillageInfo(unique) : nullptr;
        // The two columns count separately: enabled -1 with flagB 0 clears flag B and leaves the
        // village's enabled state alone.
        if (village && enabled >= 0)
            village->SetEnabled(enabled > 0);
        if (village && flagB >= 0)
            village->SetFlagB(flagB > 0);
    };
    return ReadLimits(u"VillageLimitInfo.ndt", "LoadLimitVillageInfo", limit, unique, kSkipCell, side, enabled, flagB);
}

bool cltLimitManager::LoadLimitMapInfo()
{
    char16_t side[32];
    int32_t map, huntMap, value;
    const auto limit = [&]
    {
        // A negative value keeps the state that the hunt map already has.
        if (value >= 0 && AppliesHere(side))
            pclLogic->GetMapManager().SetHuntMapState(map, huntMap, value > 0);
    };
    return ReadLimits(u"MapLimitInfo.ndt", "LoadLimitMapInfo", limit, map, huntMap, kSkipCell, side, value);
}

bool cltLimitManager::LoadLimitGateInfo()
{
    char16_t side[32];
    int32_t gate, value;
    const auto limit = [&]
    {
        // Only 0 acts, by clearing the gate. A row with 1 does not bring a cleared gate back.
        if (gate > 0 && value == 0 && AppliesHere(side))
            pclLogic->GetMapManager().GetGateManager().ClearGate(gate);
    };
    return ReadLimits(u"GateLimitInfo.ndt", "LoadLimitGateInfo", limit, gate, kSkipCell, side, value);
}

bool cltLimitManager::LoadLimitSystemInfo()
{
    char16_t key[32], side[32];
    int32_t value;
    const auto limit = [&]
    {
        const int32_t system = FindSystemLimit(key);
        // An unknown key comes back as -1 and is passed over without a message; this check also
        // keeps it from being used as an index. If a key is repeated, its last valid row decides.
        if (system >= 0 && value >= 0 && AppliesHere(side))
            systemLimits[size_t(system)] = value > 0;
    };
    return ReadLimits(u"SystemLimitInfo.ndt", "LoadLimitSystemInfo", limit, key, kSkipCell, side, value);
}

bool cltLimitManager::LoadLimitQuestInfo()
{
    // A word's position becomes the mode number, so this order must agree with the modes of
    // QuestLimit: IsQuestReplaced relies on QUEST_UNIQUE_REPLACE, at position 2, being
    // UniqueReplace.
    static constexpr std::u16string_view kModes[] = { u"QUEST_TYPE_BLOCK", u"QUEST_UNIQUE_BLOCK",
        u"QUEST_UNIQUE_REPLACE", u"QUEST_ALARM_BLOCK" };
    // One object takes the cells of every row, and push_back stores a copy of it.
    QuestLimit limit;
    char16_t mode[128], enabled[128];
    const auto add = [&]
    {
        const auto known = std::ranges::find(kModes, std::u16string_view(mode));
        if (known == std::end(kModes))
            ShowMessageBoxF(u"cltLimitManager::LoadLimitQuestInfo", u" LoadFail LoadLimitQuestInfo() - LimitATB");
        // An unknown word is reported, yet the row is still added, as TypeBlock.
        limit.mode = known == std::end(kModes) ? QuestLimit::TypeBlock : int32_t(known - kModes);
        limit.enabled = std::u16string_view(enabled) == u"TRUE";
        questLimits.push_back(limit);
        // Turns false with the row that fills the list up to kMaxQuestLimits.
        return questLimits.size() < kMaxQuestLimits;
    };
    return ReadLimits(u"QuestLimitInfo.ndt", "LoadLimitQuestInfo", add, limit.key, limit.first, limit.second, mode,
        enabled, limit.text);
}

bool cltLimitManager::LoadLimitSolSkinInfo()
{
    char code[32];
    char16_t side[32];
    const auto limit = [&]
    {
        // A row for the other side gets 0, which the test below treats like a code that was not
        // found.
        const int32_t kind = AppliesHere(side) ? pclLogic->GetKindInfoSet().FindKindIndexByCode(code) : 0;
        if (kind > 0)
            pclLogic->GetSolSkinInfo().RemoveSkin(kind);
    };
    return ReadLimits(u"SolSkinLimitInfo.ndt", "LoadLimitSolSkinInfo", limit, code, kSkipCell, side);
}

// Unlike the other loaders this one does not go through ReadLimits, so a failed read does not
// request the end of the client.
void cltLimitManager::LoadItemUseMapLimitInfo()
{
    int32_t group, map, item;
    const auto add = [&](int32_t of)
    {
        // The index operator makes an empty list for a map seen for the first time. An item named
        // both by its map and by its group is stored once.
        std::vector<int32_t>& items = itemsOffMap[of];
        if (std::ranges::find(items, item) == items.end())
            items.push_back(item);
    };
    const auto limit = [&]
    {
        if (group < 0 || item <= 0)
            return;
        // A map of 0 or more is limited alone, and a negative one means the whole group: group 3,
        // map -1, item 500 puts 500 on each map that ListMapsWithParent gives for 3.
        if (map >= 0)
            return add(map);
        std::vector<int32_t> ofGroup;
        pclLogic->GetMapManager().ListMapsWithParent(group, ofGroup);
        std::ranges::for_each(ofGroup, add);
    };
    ReadTable(LanguagePath(u"LimitInfo/ItemUseMapLimitInfo.ndt"), nullptr, limit, group, map, kSkipCell, item);
}

struct LimitMode
{
    std::u16string_view word;
    int32_t mode;
};

// Adds an item for one mode or for all of them; each pair of mode and item may stand once.
template <size_t N>
static void AddModeLimit(std::set<std::pair<int32_t, int32_t>>& limits, const LimitMode (&modes)[N], int32_t allModes,
    int32_t item, const char16_t* word, const char16_t* loader, const char16_t* adder)
{
    const auto add = [&](int32_t mode)
    {
        // The item is tested first, so numbers below 1 never enter the set and cause no message. A
        // repeated pair is reported and stays in the set once.
        if (item >= 1 && !limits.emplace(mode, item).second)
            ShowMessageBoxF(Format(u"cltLimitManager::%s", adder).c_str(),
                u"LoadFail %s()  duplicated unique(%d), mode(%d) !!", loader, item, mode);
    };
    if (std::u16string_view(word) == u"ALL")
    {
        // For crafting allModes is 3, so ALL with item 700 adds (0, 700), (1, 700) and (2, 700). A
        // later Guild row for 700 then reports a duplicate for mode 1.
        for (int32_t mode = 0; mode < allModes; mode++)
            add(mode);
    }
    else if (const auto known = std::ranges::find(modes, std::u16string_view(word), &LimitMode::word);
             known != std::end(modes))
        add(known->mode);
    else
        ShowMessageBoxF(
            Format(u"cltLimitManager::%s", loader).c_str(), u"LoadFail %s() ::: undefined atb(%s) !!", loader, word);
}

bool cltLimitManager::LoadStrengthLimitInfo()
{
    static constexpr LimitMode kModes[] = { { u"EnchantStr", 0 }, { u"ItemStr", 1 }, { u"SpecialStr", 2 },
        { u"SafeStr", 3 }, { u"EventStr", 4 }, { u"BoxStr", 5 }, { u"TalismanStr", 6 } };
    int32_t item;
    char16_t mode[64];
    const auto limit = [&]
    {
        // kNoStrengthMode serves as the end of the range, so ALL covers the modes below it and
        // never that value itself.
        AddModeLimit(
            strengthLimits, kModes, kNoStrengthMode, item, mode, u"LoadStrengthLimitInfo", u"AddLimitEnchantData");
    };
    return ReadLimits(u"StrengthLimitInfo.ndt", "LoadStrengthLimitInfo", limit, item, kSkipCell, mode);
}

bool cltLimitManager::LoadCraftItemLimitInfo()
{
    static constexpr LimitMode kModes[] = { { u"Factory", 0 }, { u"Guild", 1 }, { u"Person", 2 } };
    int32_t item;
    char16_t mode[64];
    const auto limit = [&]
    {
        // Here ALL covers as many modes as kModes has rows, so the mode numbers must run from 0
        // without gaps.
        AddModeLimit(
            craftLimits, kModes, std::ssize(kModes), item, mode, u"LoadCraftItemLimitInfo", u"AddLimitCraftItemData");
    };
    return ReadLimits(u"CraftLimitInfo.ndt", "LoadCraftItemLimitInfo", limit, item, kSkipCell, mode);
}

// --- Questions -------------------------------------------------------------------------------------------------------

int32_t cltLimitManager::FindSystemLimit(const char16_t* key)
{
    // Null is looked up as an empty key. The comparison is exact, unlike the one in
    // FindQuestLimit.
    const auto known = std::ranges::find(kSystemLimitKeys, std::u16string_view(key ? key : u""), &SystemLimitKey::key);
    return known != std::end(kSystemLimitKeys) ? known->limit : -1;
}

// Gives the position of the first entry with this key, whatever its case and whether or not it is
// enabled; null or an unknown key gives -1.
int32_t cltLimitManager::FindQuestLimit(const char16_t* key) const
{
    const auto limit =
        std::ranges::find_if(questLimits, [&](const QuestLimit& each) { return key && EqualNoCase(each.key, key); });
    return limit != questLimits.end() ? int32_t(limit - questLimits.begin()) : -1;
}

// The quest is compared with the second number of each entry, and entries that are not enabled do
// not count.
bool cltLimitManager::IsQuestReplaced(int32_t quest) const
{
    return std::ranges::any_of(questLimits, [&](const QuestLimit& each)
        { return each.enabled && each.mode == QuestLimit::UniqueReplace && each.second == quest; });
}

bool cltLimitManager::IsStrengthLimited(int32_t unique, int32_t mode) const
{
    // The pair stands as mode, then item, just as AddModeLimit stores it; the other way round the
    // lookup would find the wrong entries.
    return unique >= 1 && mode != kNoStrengthMode && strengthLimits.contains({ mode, unique });
}

bool cltLimitManager::IsItemUseLimited(int32_t map, int32_t item) const
{
    // The map is resolved before the search, and since it is a parameter passed by value, the
    // caller's number stays as it was. A map without a list limits no item.
    pclLogic->GetMapManager().ResolveLinkedMap(map);
    const auto items = itemsOffMap.find(map);
    return items != itemsOffMap.end() && std::ranges::find(items->second, item) != items->second.end();
}

// --- Asked by everybody ----------------------------------------------------------------------------------------------

bool IsSwitchedOff(int32_t limit) { return pclLogic->GetLimitManager().GetSystemLimit(limit); }
