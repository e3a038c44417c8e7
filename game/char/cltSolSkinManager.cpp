/*
 * Reads the skin tables once, when built, and keeps the player's own skins apart from them. The
 * tables say which kinds may wear a skin, what new socket options cost and which bonuses a group
 * can give; the owned list adds period and options. Skins are themselves kinds, so the kind table
 * must be ready before this is built.
 */
#include "game/char/cltSolSkinManager.h"

#include "base/ReadTable.h"
#include "base/Strings.h"
#include "game/char/Lookups.h"
#include "game/char/cltKindInfoSet.h"
#include "game/common/DateTexts.h"
#include "game/common/Language.h"

#include <algorithm>

cltSolSkinManager::cltSolSkinManager()
{
    LoadSkins();
    LoadSocketItems();
    LoadBonuses();
}

void cltSolSkinManager::LoadSkins()
{
    const auto findKind = [](std::u16string_view key)
    { return pclLogic->GetKindInfoSet().FindKindIndexByWideCode(std::u16string(key).c_str()); };
    std::u16string key, baseKey, kinds;
    int32_t item, sockets, group;
    const auto add = [&]
    {
        const int32_t skin = findKind(key);
        cltKindInfo* const own = FindKindInfo(skin);
        const cltKindInfo* const base = FindKindInfo(findKind(baseKey));
        // A row is dropped when the skin or its base is no known kind, or when nobody is listed to
        // wear it.
        if (!own || !base || kinds == u"NULL")
            return;
        // Sockets are limited at the top only; a negative number keeps its own meaning.
        SolSkin row{ skin, item, {}, std::min(sockets, CorpsOptions::kSockets), group };
        // "A + B" becomes "A+B" and gives two keys. Keys of unknown kinds are passed over.
        std::erase(kinds, u' ');
        for (const std::u16string_view part : Split(kinds, u"+"))
            if (const int32_t kind = findKind(part); kind > 0)
                row.allowedKinds.insert(kind);
        // The first row for a skin stays if another follows.
        skins.try_emplace(skin, std::move(row));
        own->TakeSkinBase(*base);
    };
    ReadSection(
        LanguagePath(u"SolSkinInfo.ndt"), nullptr, u"SolSkinInfo", add, key, baseKey, item, kinds, sockets, group);
}

void cltSolSkinManager::LoadSocketItems()
{
    SkinOptionCost row;
    ReadSection(
        LanguagePath(u"Item/SolSkinSocketItem.ndt"), nullptr, u"SolSkinSocketItem", [&] { optionCosts.push_back(row); },
        row.option, row.item, kSkipCell, row.counts);
}

void cltSolSkinManager::LoadBonuses()
{
    int32_t group;
    CorpsBonus bonus;
    // Rows with the same group collect in one list, which SolSkin::bonuses refers to.
    ReadSection(
        LanguagePath(u"Item/SolSkinSocketBonus.ndt"), nullptr, u"SolSkinSocketBonus",
        [&] { bonuses[group].push_back(bonus); }, group, bonus.kind, bonus.grade, bonus.value);
}

const SolSkin* cltSolSkinManager::GetSkinInfo(int32_t skin) const
{
    const auto found = skins.find(skin);
    return found == skins.end() ? nullptr : &found->second;
}

bool cltSolSkinManager::CanWearSkin(int32_t kind, int32_t skin) const
{
    const cltKindInfo* const info = FindKindInfo(kind);
    // Heroes and unknown kinds are refused before skin 0 is looked at, so for them even the own
    // look gives false.
    if (!info || info->HasAtbFlag(KindFlag::HERO))
        return false;
    const SolSkin* const row = GetSkinInfo(skin);
    return skin == 0 || (row && row->allowedKinds.contains(kind));
}

// Pointers to this row from GetSkinInfo or GetSkinList end here. The owned entry stays.
void cltSolSkinManager::RemoveSkin(int32_t skin) { skins.erase(skin); }

std::vector<const SolSkin*> cltSolSkinManager::GetSkinList(int32_t kind) const
{
    std::vector<const SolSkin*> list;
    for (const auto& [skin, row] : skins)
        if (CanWearSkin(kind, skin))
            list.push_back(&row);
    return list;
}

std::u16string cltSolSkinManager::GetStatText(int32_t skin) const
{
    const SolSkin* const row = GetSkinInfo(skin);
    // An unknown skin and a group without bonuses both end in an empty text.
    const auto found = row ? bonuses.find(row->bonuses) : bonuses.end();
    return found == bonuses.end() ? std::u16string() : MakeCorpsBonusText(found->second);
}

const SkinOptionCost* cltSolSkinManager::GetOptionCost(int32_t option) const
{
    return option >= 0 && option < GetOptionCount() ? &optionCosts[size_t(option)] : nullptr;
}

// --- The player's own ------------------------------------------------------------------------------------------------

void cltSolSkinManager::SetOwned(std::span<const OwnedSkin> list)
{
    // The new list replaces the old one whole; of two entries for one skin the later stays.
    owned.clear();
    for (const OwnedSkin& skin : list)
        owned[skin.skin] = skin;
}

void cltSolSkinManager::AddOwned(int32_t skin, const HourPeriod& period)
{
    // A skin already owned keeps its options. The period is replaced, not added to.
    OwnedSkin& own = owned[skin];
    own.skin = skin;
    own.period = period;
}

void cltSolSkinManager::SetOptions(int32_t skin, const CorpsOptions& options)
{
    // Options for a skin that he doesn't own are dropped, so the skin has to be added first.
    if (const auto found = owned.find(skin); found != owned.end())
        found->second.options = options;
}

const OwnedSkin* cltSolSkinManager::FindOwned(int32_t skin) const
{
    const auto found = owned.find(skin);
    return found == owned.end() ? nullptr : &found->second;
}

const OwnedSkin* cltSolSkinManager::FindUsable(int32_t skin) const
{
    const OwnedSkin* const found = FindOwned(skin);
    const PackedTime* const now = pclLogic->GetCurDateTime();
    // Hours below 0 mean no end and need no clock. A limited period counts as over while the
    // current time is unknown.
    return found && (found->period.hours < 0 || (now && !IsHourPeriodOver(*now, found->period))) ? found : nullptr;
}

int32_t cltSolSkinManager::GetBonus(int32_t skin, int32_t kind) const
{
    // An expired skin gives 0, though its options are still held.
    const OwnedSkin* const found = skin ? FindUsable(skin) : nullptr;
    return found ? found->options.Sum(kind) : 0;
}
