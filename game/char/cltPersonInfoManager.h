// The person records of all character slots, the mercenaries waiting in the halls, and searches over a squad's items.
#pragma once

#include "core/Idle.h"
#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "game/item/ItemClass.h"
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
    Idle<int32_t> place;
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

    cltPersonInfoChild* GetPersonInfo(CharSlot slot) const; // 1..449
    cltSolInfo* GetSolInfo(CharSlot slot, int32_t place) const;
    PersonQuestProgress* GetQuestInfo(CharSlot slot) const;
    int32_t CountSquadMembers(CharSlot slot) const;
    int32_t GetSquadSize(CharSlot slot) const;                                     // 9, or 0
    int32_t FindFreeSquadPlace(CharSlot slot) const;                               // 1..8, -1
    cltStoredSolInfo* GetTableEntry(CharSlot slot, int32_t i) const;               // mercenary hall
    cltStoredSolInfo* GetSecondTableEntry(CharSlot slot, int32_t i) const;         // corps hall
    bool FillTableEntry(CharSlot slot, int32_t i, const cltStoredSolInfo* record); // null: the place becomes free
    bool IsTableEntryCurrent(CharSlot slot, int32_t i) const;
    bool IsSecondEntryBelowLimit(CharSlot slot, int32_t i) const; // is that place of the corps hall open?

    int32_t GetMaxLevel(int32_t kind, bool flag) const;
    PersonId GetPersonId(CharSlot slot) const;
    const char16_t* GetGradeName(uint8_t key) const;
    // Takes a received person into the slot; null when that cannot be.
    cltPersonInfoChild* StorePerson(CharSlot slot, cltPersonInfoChild* record, bool withItems);

    // Costs; -1: refused
    int64_t GetReviveCost(CharSlot slot, int32_t place) const;
    int64_t GetHealCost(CharSlot slot, int32_t place) const;
    int64_t GetGradeCost(CharSlot slot, int32_t place) const;
    SolGradeNeeds GetSolGradeRecord(CharSlot slot, int32_t place) const;
    int32_t GetKindGradeValue(int32_t kind) const;
    bool IsMasterInventoryFull(CharSlot slot) const;
    bool ReportStatChange(const void*) { return true; } // nobody keeps a record of them here

    // Item searches; `start` is an earlier result to go on from, or null.
    ItemSearchResult FindItemInMaster(CharSlot slot, int16_t unique, int32_t variant = -1) const;
    ItemSearchResult FindItemTypeInMaster(CharSlot slot, ItemClass itemClass, int32_t variant) const;
    ItemSearchResult FindItemForUse(CharSlot slot, const ItemSearchResult* start, ItemTypeFlag typeBits,
        uint32_t filterFlags, int32_t highGrade, int32_t lowGrade) const;
    ItemSearchResult FindItemInSquad(CharSlot slot, int16_t unique) const;
    ItemSearchResult FindItemKindInSquad(CharSlot slot, int32_t kind) const;
    ItemSearchResult FindItemTypeInSquadFrom(CharSlot slot, ItemClass itemClass, const ItemSearchResult* start) const;
    ItemSearchResult FindItemInSquadFrom(CharSlot slot, int16_t unique, const ItemSearchResult* start) const;
    ItemSearchResult FindItemInSquadFromWithCount(
        CharSlot slot, int16_t unique, const ItemSearchResult* start, int32_t& count) const;
    ItemSearchResult FindSameItemInMaster(CharSlot slot, const cltItem& item, bool compareCounts) const;
    ItemSearchResult FindSameItemInMasterWithCount(
        CharSlot slot, const cltItem& item, bool compareCounts, int32_t& count) const;
    ItemSearchResult FindItemWithCountInSquad(CharSlot slot, const cltItem& item) const;
    ItemSearchResult FindSameItemInSol(
        CharSlot slot, int32_t place, const cltItem& item, bool compareCounts, int32_t start) const;
    ItemSearchResult PlaceItemInSquad(CharSlot slot, const cltItem& item, uint8_t skipPlace) const;

private:
    cltPersonInfoChild& PersonAt(CharSlot slot) const;
    void ForgetWaiting(); // and what the own character has done for his quests

    mutable std::vector<std::unique_ptr<cltPersonInfoChild>> persons; // by slot; null until asked for
    std::vector<std::unique_ptr<cltStoredSolInfo>> hall, corpsHall;
    std::vector<std::unique_ptr<PersonQuestProgress>> quests;
    Lives ofHero{ LivesFor::Hero, [this] { ForgetWaiting(); } };
};
