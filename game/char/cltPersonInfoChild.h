// A person record with what only the client keeps: the state of its members in a battle, and the rules over its squad
// and items.
#pragma once

#include "game/char/cltPersonInfo.h"
#include "game/char/cltSolMagicList.h"
#include "game/char/cltSolStatus.h"
#include "game/common/cltServerResponseValue.h"

#include <array>
#include <functional>
#include <memory>
#include <vector>

class CCorpsPersonInfoClient;
class cltStoredSolInfo;
struct AllCharInfoPart1;
struct ItemLocation;
struct MarketBlock;

class cltPersonInfoChild : public cltPersonInfo
{
public:
    cltPersonInfoChild();
    ~cltPersonInfoChild() override;

    void Reset();
    void Copy(const cltPersonInfoChild& other);

    // Squad as a group: places 0..8 that are filled
    int32_t FindSolBySlotByte(uint8_t position, bool aliveOnly) const; // place, -1 none
    int32_t CountSquad() const;
    int32_t CountAliveSquad() const;
    int32_t CountReadyMembers() const;
    int32_t GetAverageSquadLevel() const;
    int64_t GetSquadBattlePower();
    bool IsSquadFullLife();
    int32_t GetMaxLevelOfClass(uint64_t mask, int32_t variant) const;
    uint8_t FindFreePositionByte() const;            // 255 none
    int32_t GetMemberClassByte(int32_t place) const; // -1 for an empty place
    void SetAllMembersShort(int16_t value);
    void SetAllMembersWord(int32_t value);
    int16_t GetFormation(int32_t place) const { return place >= 0 && place < kPlaces ? formation[place] : int16_t(0); }
    void SetFormation(int32_t place, int16_t value);
    bool FindHelperPlace(int32_t place, int32_t kind, uint8_t& out, cltServerResponseValue& result) const;
    // The low word of 1 or 166 allows it; -92..-99 refuse.
    int32_t CheckEmploy(int32_t kind, int32_t mode, int32_t flag) const;
    bool TakeStoredMember(int32_t place, const cltStoredSolInfo& stored);

    // Member status
    cltSolStatus* GetSolStatus(int32_t place) { return place >= 0 && place < kPlaces ? &statuses[place] : nullptr; }
    const cltSolStatus* GetSolStatus(int32_t place) const
    {
        return place >= 0 && place < kPlaces ? &statuses[place] : nullptr;
    }
    bool HasSolStatus(int32_t place, const StatusFlags& mask) const; // all of them
    StatusFlags SetSolStatus(int32_t place, const StatusFlags& mask, bool apply);
    StatusFlags ClearSolStatus(int32_t place, const StatusFlags& mask, bool apply);
    bool HasSolStatusProperty(int32_t place, uint32_t bits) const; // behaviour bits of the status pictures
    uint8_t GetSolStatusByte(int32_t place) const;                 // has it acted?
    void SetSolStatusByte(int32_t place, uint8_t acted);
    void AddStatusCount(int32_t place, int32_t delta, bool capped);
    void AddMagicGauge(int32_t place, int32_t delta);
    void MarkAliveMembers();
    void MarkDeadMembers();
    bool CanMemberAct(int32_t place) const;
    bool FindFirstBlockedMember(uint8_t& out) const; // false when one was found
    cltSolMagicList* GetAppliedMagic(int32_t place)
    {
        return place >= 0 && place < kPlaces ? &appliedMagic[place] : nullptr;
    }
    int32_t AddAppliedMagic(int32_t place, const AppliedMagic& values, const MagicAttribute& magic);
    int32_t FindAppliedMagic(int32_t place, int32_t id, int32_t key) const;
    bool RemoveAppliedMagic(int32_t place, int32_t magic);
    void RemoveOldestAppliedMagic(int32_t place);

    // Items. A filter answers true for a position to take.
    using SlotFilter = std::function<bool(int32_t position)>;
    int32_t CountMasterItems(int16_t unique, int32_t mode, const SlotFilter& filter = nullptr) const;
    bool FindItemInSquad(int16_t unique, uint8_t& place, int16_t& position) const;
    bool FindFreeMasterSlot(uint8_t& container, int16_t& position, const SlotFilter& filter = nullptr) const;
    int32_t CanUseItemOnChar(CharSlot slot, const ItemLocation& where) const; // 0 passes, 1 nothing there, 2 refused
    bool CheckItemUse(CharSlot slot, int16_t position, int32_t place, const cltItem& item,
        cltServerResponseValue& result, bool extra);
    bool FindItemOfKind(
        CharSlot slot, int32_t useKind, bool check, cltItem& out, uint8_t& container, int16_t& position);
    bool FindCarriedItemOfKind(CharSlot slot, int32_t useKind, int16_t& unique, int16_t& position, bool check = false);
    bool FindCarriedItemOfSubKind(CharSlot slot, int32_t useKind, int32_t subKind, bool check);
    bool CollectItemTargets(uint8_t limit, int16_t unique, uint8_t* out, int32_t& count) const;
    static bool CollectItemKinds(ItemClass type, cltDictionaryBook::Wanted& wanted); // for its collection book
    static bool CollectItemKindsOfGrade(ItemClass type, cltDictionaryBook::Entries& wanted, int32_t tier);
    bool CollectItemKindsOfType(ItemClass type, std::vector<cltItem>& list) const; // carried items
    int32_t GetRecommendedItems(int16_t (&out)[6]) const; // orders that he may bring for a quest of his guild
    bool GetItemRecord(const ItemLocation& where, cltItem& out) const;
    int32_t CountEquipped(int32_t wornSlot) const;
    bool HasEquipment(int32_t place) const;
    bool HasClassWeapon(int32_t place) const;
    bool FindItemOfType65(cltItem& out) const;

    // The list of twelve items that a dialog gathers
    int32_t FindStackPlace(const cltItem& item, int32_t& code) const; // -1: code 2 full, 3 the stack would be too large
    void AddToItemList(int32_t i, const cltItem& item);
    const cltItem* GetItemListEntry(int32_t i) const;
    void ResetItemList();

    // Skills and texts
    bool CanRaiseMagic(CharSlot slot, int32_t place, SkillId skill, cltServerResponseValue& result) const;
    bool CanLearnFromBook(CharSlot slot, int32_t place, const cltItem& book, cltServerResponseValue& result) const;
    bool MakeMagicDesc(int32_t place, int32_t skillSlot, char16_t (&text)[1024]) const;
    bool MakeGaugeSkillDesc(int32_t id, char16_t (&text)[512]) const;

    bool AddRewardEntry(int32_t, int32_t, int32_t) { return true; } // nothing is kept of them here
    void SetBasicInfo(int32_t value, int16_t map, int16_t x, int16_t y);
    void CopyAllItemLists(std::span<const std::byte> block); // all items of the master, as a message brings them
    void ApplyPart1(const AllCharInfoPart1& part);
    void SetSaleItems(const MarketBlock& market);

    CCorpsPersonInfoClient& GetCorpsInfo() { return *corps; }
    uint8_t (&GetRefusalMarks())[3] { return refusalMarks; } // of the last FindItemOfKind: reasons 1, 13, 8
    struct LeagueClass
    {
        std::byte bytes[28];
    };
    LeagueClass* GetLeagueClass(int32_t i) { return i >= 0 && i < 5 ? &leagueClasses[i] : nullptr; }

private:
    friend class ItemUseCheck;

    std::array<cltSolMagicList, kPlaces> appliedMagic;
    std::array<cltSolStatus, kPlaces> statuses;
    std::array<int16_t, kPlaces> formation{};
    std::array<cltItem, 12> itemList;
    Idle<bool> itemListChanged;
    Idle<uint32_t> itemListClock;
    uint8_t refusalMarks[3] = {};
    std::array<LeagueClass, 5> leagueClasses{};
    std::unique_ptr<CCorpsPersonInfoClient> corps;
};
