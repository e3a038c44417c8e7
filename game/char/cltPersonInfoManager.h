// The person records of all character slots, the mercenaries waiting in the halls, and searches over a squad's items.
#pragma once

#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "game/item/ItemFlags.h"
#include "game/item/ItemSearchResult.h"
#include "game/item/cltItem.h"

#include <array>
#include <memory>
#include <vector>

class cltPersonInfoChild;
class cltSolInfo;
class cltStoredSolInfo;
class PersonQuestProgress;

struct SolGradeNeeds // of a mercenary's next grade
{
    int32_t place = 0;
    int32_t item = 0; // 0: there is no next grade
    int32_t itemCount = 0;
    int32_t minLevel = 0;
    int32_t value = 0;
};

class cltPersonInfoManager
{
public:
    static constexpr int32_t kSlots = 450;
    static constexpr int32_t kPersons = 2; // only the own character (slot 1) has stored members and quests
    static constexpr int32_t kHallPlaces = 30, kCorpsHallPlaces = 120;

    cltPersonInfoManager();
    ~cltPersonInfoManager();

    cltPersonInfoChild* GetPersonInfo(int32_t slot) const; // 1..449
    cltSolInfo* GetSolInfo(int32_t slot, int32_t place) const;
    PersonQuestProgress* GetQuestInfo(int32_t slot) const;
    int32_t CountSquadMembers(int32_t slot) const;
    int32_t GetSquadSize(int32_t slot) const;                                     // 9, or 0
    int32_t FindFreeSquadPlace(int32_t slot) const;                               // 1..8, -1
    cltStoredSolInfo* GetTableEntry(int32_t slot, int32_t i) const;               // mercenary hall
    cltStoredSolInfo* GetSecondTableEntry(int32_t slot, int32_t i) const;         // corps hall
    bool FillTableEntry(int32_t slot, int32_t i, const cltStoredSolInfo* record); // null: the place becomes free
    bool IsTableEntryCurrent(int32_t slot, int32_t i) const;
    bool IsSecondEntryBelowLimit(int32_t slot, int32_t i) const;

    int32_t GetMaxLevel(int32_t kind, bool flag) const;
    PersonId GetPersonId(int32_t slot) const;
    const char16_t* GetGradeName(uint8_t key) const;
    // Takes a received person into the slot; null when that cannot be.
    cltPersonInfoChild* StorePerson(int32_t slot, cltPersonInfoChild* record, bool withItems);

    // Costs; -1: refused
    int64_t GetReviveCost(int32_t slot, int32_t place) const;
    int64_t GetHealCost(int32_t slot, int32_t place) const;
    int64_t GetGradeCost(int32_t slot, int32_t place) const;
    SolGradeNeeds GetSolGradeRecord(int32_t slot, int32_t place) const;
    int32_t GetKindGradeValue(int32_t kind) const;
    bool IsMasterInventoryFull(int32_t slot) const;
    bool ReportStatChange(const void*) { return true; }

    // Item searches; `start` is an earlier result to go on from, or null.
    ItemSearchResult FindItemInMaster(int32_t slot, int16_t unique, int32_t variant = -1) const;
    ItemSearchResult FindItemTypeInMaster(int32_t slot, int32_t itemClass, int32_t variant) const;
    ItemSearchResult FindItemForUse(int32_t slot, const ItemSearchResult* start, ItemTypeFlag typeBits,
        uint32_t filterFlags, int32_t highGrade, int32_t lowGrade) const;
    ItemSearchResult FindItemInSquad(int32_t slot, int16_t unique) const;
    ItemSearchResult FindItemKindInSquad(int32_t slot, int32_t kind) const;
    ItemSearchResult FindItemTypeInSquadFrom(int32_t slot, int32_t itemClass, const ItemSearchResult* start) const;
    ItemSearchResult FindItemInSquadFrom(int32_t slot, int16_t unique, const ItemSearchResult* start) const;
    ItemSearchResult FindItemInSquadFromWithCount(
        int32_t slot, int16_t unique, const ItemSearchResult* start, int32_t& count) const;
    ItemSearchResult FindSameItemInMaster(int32_t slot, const cltItem& item, bool compareCounts) const;
    ItemSearchResult FindSameItemInMasterWithCount(
        int32_t slot, const cltItem& item, bool compareCounts, int32_t& count) const;
    ItemSearchResult FindItemWithCountInSquad(int32_t slot, const cltItem& item) const;
    ItemSearchResult FindSameItemInSol(
        int32_t slot, int32_t place, const cltItem& item, bool compareCounts, int32_t start) const;
    ItemSearchResult PlaceItemInSquad(int32_t slot, const cltItem& item, uint8_t skipPlace) const;

private:
    static constexpr int32_t kOwn = 1;
    cltPersonInfoChild& PersonAt(int32_t slot) const;
    void ForgetWaiting(); // and what the own character has done for his quests

    mutable std::vector<std::unique_ptr<cltPersonInfoChild>> persons; // by slot; null until asked for
    std::vector<std::unique_ptr<cltStoredSolInfo>> hall, corpsHall;
    std::vector<std::unique_ptr<PersonQuestProgress>> quests;
    Lives ofHero{ LivesFor::Hero, [this] { ForgetWaiting(); } };
};
