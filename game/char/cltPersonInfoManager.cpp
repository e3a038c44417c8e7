#include "game/char/cltPersonInfoManager.h"

#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "game/common/ClassTypes.h"
#include "game/common/DateTexts.h"
#include "game/common/Texts.h"
#include "game/community/cltCorpsManager.h"
#include "game/item/cltPItemInfo.h"
#include "game/quest/PersonQuestProgress.h"

#include <algorithm>
#include <cmath>

// Keeps the records of characters by slot, the quest progress of the first kPersons slots, and the
// mercenaries who wait in the player's two halls. Hall entries and quest records are made here at
// once, while persons holds empty pointers that PersonAt fills on demand. Most questions go
// through GetPersonInfo or GetSolInfo and get a neutral answer when nobody is found. Storing a
// record in the player's own slot also clears both halls and his quest progress, so these must be
// filled after StorePerson. The remaining methods work out level limits, grade needs and costs
// from the kind of a mercenary.
cltPersonInfoManager::cltPersonInfoManager()
{
    persons.resize(kSlots);
    for (auto* places : { &hall, &corpsHall })
    {
        places->resize(places == &hall ? kHallPlaces : kCorpsHallPlaces);
        for (auto& place : *places)
        {
            place = std::make_unique<cltStoredSolInfo>();
            place->CreateItemInfo();
        }
    }
    for (int32_t i = 0; i < kPersons; i++)
        quests.push_back(std::make_unique<PersonQuestProgress>());
}

cltPersonInfoManager::~cltPersonInfoManager() = default;

// --- Records ---------------------------------------------------------------------------------------------------------

// A record takes 90 KB with its items, and few slots are ever used: each is made when somebody first asks for it.
cltPersonInfoChild& cltPersonInfoManager::PersonAt(CharSlot slot) const
{
    // The slot must be in range already, as nothing is checked here. The vector holds pointers, so
    // a reference given out stays good while other records are made.
    auto& person = persons[size_t(slot.value)];
    if (!person)
    {
        person = std::make_unique<cltPersonInfoChild>();
        person->CreateItemContainers();
    }
    return *person;
}

cltPersonInfoChild* cltPersonInfoManager::GetPersonInfo(CharSlot slot) const
{
    // Asking for a valid slot makes its record, so an answer that isn't null doesn't mean that
    // somebody is there.
    return slot && slot.value < kSlots ? &PersonAt(slot) : nullptr;
}

cltSolInfo* cltPersonInfoManager::GetSolInfo(CharSlot slot, int32_t place) const
{
    cltPersonInfoChild* const person = GetPersonInfo(slot);
    return person ? person->GetSol(place) : nullptr;
}

PersonQuestProgress* cltPersonInfoManager::GetQuestInfo(CharSlot slot) const
{
    // As an unsigned number a negative slot becomes huge, so one comparison covers both ends.
    return uint32_t(slot.value) < kPersons ? quests[size_t(slot.value)].get() : nullptr;
}

PersonId cltPersonInfoManager::GetPersonId(CharSlot slot) const
{
    const cltPersonInfoChild* const person = GetPersonInfo(slot);
    return person ? person->GetPersonId() : PersonId();
}

int32_t cltPersonInfoManager::CountSquadMembers(CharSlot slot) const
{
    const cltPersonInfoChild* const person = GetPersonInfo(slot);
    return person ? person->CountSquad() : 0;
}

int32_t cltPersonInfoManager::GetSquadSize(CharSlot slot) const
{
    // This is the room in a squad, not the number of its members, which CountSquadMembers tells.
    return GetPersonInfo(slot) ? cltPersonInfo::kSquad : 0;
}

int32_t cltPersonInfoManager::FindFreeSquadPlace(CharSlot slot) const
{
    const cltPersonInfoChild* const person = GetPersonInfo(slot);
    // Place 0 is never offered. A missing person ends the loop at once and gives -1, the same as a
    // full squad.
    for (int32_t place = 1; person && place < cltPersonInfo::kSquad; place++)
        if (!person->GetSol(place)->IsUsed())
            return place;
    return -1;
}

cltPersonInfoChild* cltPersonInfoManager::StorePerson(CharSlot slot, cltPersonInfoChild* record, bool withItems)
{
    if (uint32_t(slot.value) >= kSlots || !record)
        return nullptr;
    // Kinds from 8000 up are set to 0 in the caller's own record, before the copy, so that neither
    // record keeps them.
    for (int32_t place = 0; place < cltPersonInfo::kSquad; place++)
        if (cltSolInfo& sol = *record->GetSol(place); sol.GetKind() > 7999)
            sol.SetKind(0);
    // The containers must exist before the items are copied below, since a member without them is
    // passed over there.
    if (!record->GetMaster().HasCharItem())
        record->CreateItemContainers();

    cltPersonInfoChild& person = PersonAt(slot);
    // The caller may hand back the very record that is stored here; then there is nothing to copy.
    if (&person != record)
    {
        person.Copy(*record);
        // Without withItems the loop doesn't run at all. With it, a member's items are copied only
        // if both sides have a container.
        for (int32_t place = 0; withItems && place < cltPersonInfo::kSquad; place++)
        {
            const cltPItemInfo* const items = record->GetSol(place)->GetItemInfo();
            if (items && person.GetSol(place)->HasCharItem())
                person.GetSol(place)->GetItemInfo()->CopyFrom(items);
        }
    }
    // This happens even when the record was already the stored one.
    if (slot == kOwnSlot)
        ForgetWaiting();
    return &person;
}

void cltPersonInfoManager::ForgetWaiting()
{
    // Entries are reset in place and not replaced, so pointers from GetTableEntry stay good but
    // now show an empty entry.
    for (auto* places : { &hall, &corpsHall })
        for (auto& place : *places)
            place->ResetStored();
    *quests[size_t(kOwnSlot.value)] = PersonQuestProgress();
}

// --- Mercenaries who wait in the halls -------------------------------------------------------------------------------

cltStoredSolInfo* cltPersonInfoManager::GetTableEntry(CharSlot slot, int32_t i) const
{
    // Only the player's own slot has a hall; for others the answer is null whatever the index.
    return slot == kOwnSlot && i >= 0 && i < kHallPlaces ? hall[size_t(i)].get() : nullptr;
}

cltStoredSolInfo* cltPersonInfoManager::GetSecondTableEntry(CharSlot slot, int32_t i) const
{
    return slot == kOwnSlot && i >= 0 && i < kCorpsHallPlaces ? corpsHall[size_t(i)].get() : nullptr;
}

bool cltPersonInfoManager::FillTableEntry(CharSlot slot, int32_t i, const cltStoredSolInfo* record)
{
    cltStoredSolInfo* const entry = GetTableEntry(slot, i);
    if (!entry)
        return false;
    // No record means that the place is to be emptied, which counts as success. False is kept for
    // a wrong slot or index.
    if (!record)
    {
        entry->ResetStored();
        return true;
    }
    entry->CopyWithItems(*record);
    // IsTableEntryCurrent judges the entry by this time, so it has to come along with the
    // mercenary.
    entry->storedPeriod = record->storedPeriod;
    entry->state = record->state;
    return true;
}

bool cltPersonInfoManager::IsTableEntryCurrent(CharSlot slot, int32_t i) const
{
    const cltStoredSolInfo* const entry = GetTableEntry(slot, i);
    const PackedTime* const now = pclLogic->GetCurDateTime();
    // Both times are compared in whole minutes and the last minute still counts. Without a current
    // time no entry is current.
    return entry && now && PackedDateToMinutes(*now) <= PackedDateToMinutes(entry->storedPeriod);
}

bool cltPersonInfoManager::IsSecondEntryBelowLimit(CharSlot slot, int32_t i) const
{
    const cltCharClient* const character = FindCharacter(slot);
    const CorpsHallRow* const hall =
        character ? pclClient->GetCorpsManager().GetHallRow(character->GetHallLevel()) : nullptr;
    // The row for the character's hall level sets how many entries are open: with a limit of 3,
    // entries 0 to 2 pass.
    return hall && GetSecondTableEntry(slot, i) && i < hall->values[0];
}

// --- Rules of kinds --------------------------------------------------------------------------------------------------

int32_t cltPersonInfoManager::GetMaxLevel(int32_t kind, bool flag) const
{
    const cltKindInfo* const info = FindKindInfo(kind);
    if (!info)
        return 0;
    // A kind without grade data is treated as grade 0.
    const int32_t grade = info->GetGradeInfo().set ? info->GetGradeInfo().grade : 0;
    // Both tables are indexed by grade and share one range check, so they must stay equally long.
    // They differ only in grades 0 to 3, where heroes may already reach 120.
    static constexpr int32_t heroes[] = { 120, 120, 120, 120, 120, 130, 140, 150, 160 };
    static constexpr int32_t others[] = { 20, 50, 80, 100, 120, 130, 140, 150, 160 };
    const bool known = grade >= 0 && grade < int32_t(std::size(others));
    // This test comes first, so such a kind with a known grade never meets the limit for axemen
    // and archers below.
    if (info->HasAtbFlag(uint64_t(1) << 41) && known)
        return heroes[grade];
    // Without this attribute the grade doesn't matter.
    if (!info->HasAtbFlag(uint64_t(2)))
        return 200;
    if (!known)
        return pclLogic->GetMaxLevel();
    // With the flag set, axemen and archers from grade 4 up stop at 100: an archer of grade 5 gets
    // 100 instead of 130.
    if (flag && grade >= 4)
        for (const char16_t* code : { u"CLS_AXEMAN", u"CLS_ARCHER" })
        {
            int32_t variant = -1;
            // The call also fills in variant, which the next test needs. A mask of 0 means that
            // the code names no class, and it is skipped.
            const uint64_t mask = cltClassTypeIndexHashWrap::GetClassMask(code, &variant);
            if (mask && info->HasVariantAtbFlag(mask, variant))
                return 100;
        }
    return others[grade];
}

const char16_t* cltPersonInfoManager::GetGradeName(uint8_t key) const
{
    // Keys 1 to 12 use texts 669 to 680. Higher keys have no name and give null, which the caller
    // must expect.
    return key == 0 ? GetText_Interface(926) : key <= 12 ? GetText_Interface(668 + key) : nullptr;
}

int32_t cltPersonInfoManager::GetKindGradeValue(int32_t kind) const
{
    const cltKindInfo* const info = FindKindInfo(kind);
    return info && info->GetGradeInfo().set && info->HasNextGrade() ? info->GetGradeInfo().values[0] : 0;
}

SolGradeNeeds cltPersonInfoManager::GetSolGradeRecord(CharSlot slot, int32_t place) const
{
    const cltSolInfo* const sol = place < cltPersonInfo::kSquad ? GetSolInfo(slot, place) : nullptr;
    const cltKindInfo* const info = sol ? sol->GetKindInfo() : nullptr;
    const int32_t item = info ? GetKindGradeValue(sol->GetKind()) : 0;
    // The item is 0 when there is no kind, and it is tested first, so info is only followed when
    // it exists. If one of the three needs is missing, the whole record comes back empty.
    if (item < 1 || info->GetGradeInfo().values[1] < 1 || info->GetGradeInfo().values[2] < 1)
        return {};
    const GradeInfo& grade = info->GetGradeInfo();
    return { place, item, grade.values[1], grade.heroLevel, grade.values[2] };
}

// --- Costs -----------------------------------------------------------------------------------------------------------

int64_t cltPersonInfoManager::GetReviveCost(CharSlot slot, int32_t place) const
{
    const cltSolInfo* const sol = place < cltPersonInfo::kSquad ? GetSolInfo(slot, place) : nullptr;
    // -1 means that there is nobody to revive, so it can't be taken for a price.
    if (!sol || sol->GetLevel() < 1)
        return -1;
    const int64_t level = sol->GetLevel();
    // The rate jumps tenfold above level 120: level 120 costs 5400, level 121 costs 54450. Levels
    // 1 and 2 would come to 45 and 90 and are raised to 100.
    return std::max<int64_t>(level * (level > 120 ? 450 : 45), 100);
}

int64_t cltPersonInfoManager::GetHealCost(CharSlot slot, int32_t place) const
{
    cltSolInfo* const sol = place < cltPersonInfo::kSquad ? GetSolInfo(slot, place) : nullptr;
    if (!sol || sol->GetLevel() < 1)
        return -1;
    const cltKindInfo* const kind = sol->GetKindInfo(); // its own grade, whatever level he has reached
    // Grade 0 gives a factor of 0.7, grade 4 gives 3.5.
    const double level = sol->GetLevel(), factor = ((kind ? kind->GetGradeInfo().grade : 0) + 1) * 0.7;
    // Here lost life plays no part. Level 50 at grade 2 gives 50 * 5 * 2.1 + 100 = 625, which the
    // steps below turn into 750 and then 700.
    double cost = level * 5 * factor + 100;
    cltParametaBox box;
    box.Set(sol);
    // Above level 120 this replaces the first cost and counts what is missing. Level 130 at grade
    // 4, short of 1000 life and 200 mana, gives 500 + 11375 + 400 = 12275, in the end 14700. If
    // the box fails, the first cost stands.
    if (level > 120 && box.Action())
        cost = (box.maxLife - sol->GetLife()) / 2 + factor * level * 25 + 2.0 * (box.maxMana - sol->GetMana());
    const auto sum = float(float(cost) * 1.2); // as the server reckons
    // Rounded down to full hundreds first and only then raised to the minimum, so the lowest price
    // is 120 and not 100.
    return std::max(int64_t(sum / 100) * 100, int64_t(120));
}

int64_t cltPersonInfoManager::GetGradeCost(CharSlot slot, int32_t place) const
{
    const cltSolInfo* const sol = place < cltPersonInfo::kSquad ? GetSolInfo(slot, place) : nullptr;
    const cltKindInfo* const info = sol ? sol->GetKindInfo() : nullptr;
    // Here 0 stands for every case without a price: nobody there, no grade data, level 2 or lower,
    // or a rented mercenary.
    if (!info || !info->GetGradeInfo().set || sol->GetLevel() <= 2 || IsRented(*sol))
        return 0;
    return info->GetGradeInfo().cost * sol->GetLevel();
}
