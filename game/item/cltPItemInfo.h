// What one squad member wears and carries. A caller never needs to know which of the four containers it holds; what a
// container cannot do answers false, -1 or 0.
#pragma once

#include "game/item/cltItem.h"

class ReservationTable;

struct ItemSummary // of one unique in a container
{
    int32_t unique = 0;
    int16_t variantFilter = 0, subValueFilter = 0;
    uint8_t firstSlot = 255, largestSlot = 255, smallestSlot = 255;
    uint8_t unused = 0;
    int32_t count = 0;
    int32_t subValues = 0;
};

struct ArmourLook
{
    uint16_t uniques[5] = {}; // worn slots 2..6
};

struct WeaponLook
{
    uint16_t uniques[6] = {}; // worn slots 0, 1, 7, 8, 9, 14
};

struct LookGrades
{
    uint16_t grades[8] = {}; // 1 and 2 the weapons, 3..7 the armour
};

class cltPItemInfo
{
public:
    static constexpr int32_t kWornSlots = 15; // 0..14; carried items follow
    static constexpr int32_t kMasterSlots = 105;
    static constexpr int32_t kMasterSecondSlots = 10;
    static constexpr int32_t kSolSlots = 25;

    virtual ~cltPItemInfo() = default;
    cltPItemInfo(const cltPItemInfo&) = delete;
    cltPItemInfo& operator=(const cltPItemInfo&) = delete;

    // Records by position; null outside.
    cltItem* GetRecord(int32_t slot) { return slot >= 0 && slot < count ? records + slot : nullptr; }
    const cltItem* GetRecord(int32_t slot) const { return slot >= 0 && slot < count ? records + slot : nullptr; }
    cltItem* GetSecondRecord(int32_t slot) { return slot >= 0 && slot < secondCount ? second + slot : nullptr; }
    const cltItem* GetSecondRecord(int32_t slot) const
    {
        return slot >= 0 && slot < secondCount ? second + slot : nullptr;
    }
    int32_t GetCount() const { return count; }
    int32_t GetSecondCount() const { return secondCount; }
    const cltItem* GetWorn() const { return records; } // fifteen

    void Clear();
    virtual void CopyFrom(const cltPItemInfo* source) = 0;
    virtual bool HasAnyItem() const { return false; }
    virtual bool IsWearing(int32_t /*unique*/) const { return false; }
    virtual bool FindStackSlot(bool /*stackable*/, const cltItem* /*item*/, int16_t* /*slot*/,
        cltItem* /*copy*/ = nullptr, const ReservationTable* /*pending*/ = nullptr) const
    {
        return false;
    }
    virtual bool AddItem(const cltItemManagerCommon* /*manager*/, const cltItem& /*item*/) { return false; }
    virtual bool FindFirstSpecialSlot(int16_t* /*slot*/, cltItem* /*copy*/) const { return false; }
    virtual int32_t FindSameItem(const cltItem& /*item*/, bool /*compareCounts*/) const { return -1; }
    virtual int32_t FindItemByUnique(int32_t /*unique*/, int32_t /*variant*/ = -1) const { return -1; }
    virtual int32_t FindSameItemFrom(const cltItem& /*item*/, bool /*compareCounts*/, int32_t /*start*/) const
    {
        return -1;
    }
    virtual int32_t FindItemByUniqueAfter(int32_t /*unique*/, int32_t /*slot*/) const { return -1; }
    virtual int32_t FindItemByKind(int32_t /*useKind*/) const { return -1; }
    virtual int32_t FindItemWithCount(const cltItem& /*item*/) const { return -1; }
    virtual int32_t FindSameItemInSecondList(const cltItem& /*item*/, bool /*compareCounts*/) const { return -1; }
    virtual int32_t FindItemByType(int32_t /*itemClass*/, int32_t /*variant*/ = -1) const { return -1; }
    virtual int32_t FindItemByTypeAfter(int32_t /*itemClass*/, int32_t /*slot*/) const { return -1; }
    virtual int32_t FindItemByGroup(int32_t* /*unique*/, int32_t /*subKind*/) const { return -1; }
    virtual int32_t FindItemByGroupAfter(int32_t* /*unique*/, int32_t /*subKind*/, int32_t /*slot*/) const
    {
        return -1;
    }
    virtual int32_t GetCountAt(int32_t /*unique*/, int32_t /*slot*/) const { return 0; }
    virtual int32_t CountItems(int32_t /*unique*/) const { return 0; }
    virtual void SummarizeItems(ItemSummary& out, int32_t /*unique*/, int32_t /*variant*/, int32_t /*subValue*/) const
    {
        out = ItemSummary();
    }
    virtual int32_t FindFirstByUnique(int32_t /*unique*/) const { return -1; }
    virtual bool HasWornBelowDurability(int32_t /*threshold*/) const { return false; } // below 0: any damage
    virtual void GetLookParts(int32_t /*kind*/, ArmourLook* /*look*/, LookGrades* /*grades*/) const {}
    virtual const cltItem* GetSummonItem() const { return nullptr; }
    virtual bool IsWornEmpty() const { return false; }
    virtual bool IsSecondListEmpty() const { return false; }
    virtual bool IsCarriedFull() const { return false; }
    virtual void GetWeaponLook(int32_t, int32_t /*kind*/, WeaponLook* /*look*/, LookGrades* /*grades*/) const {}

protected:
    cltPItemInfo(cltItem* records, int32_t count, cltItem* second = nullptr, int32_t secondCount = 0)
        : records(records), second(second), count(count), secondCount(secondCount)
    {
    }

    bool CopyRecords(const cltPItemInfo* source, int32_t records);

    cltItem* const records; // of the derived class
    cltItem* const second;
    const int32_t count, secondCount;
};
