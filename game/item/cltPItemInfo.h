// What one squad member wears and carries: slots 0..14 are worn, the others carried. The four containers differ in
// their size alone; a caller never needs to know which one it holds. Searches answer a slot, or -1.
#pragma once

#include "game/item/ItemClass.h"
#include "game/item/cltItem.h"

class ReservationTable;
struct cltCharAppearance;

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
    static constexpr int32_t kWornSlots = 15;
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
    cltItem* GetWorn() { return records; } // fifteen
    const cltItem* GetWorn() const { return records; }

    void Clear();
    virtual void CopyFrom(const cltPItemInfo* source) = 0;
    virtual bool HasAnyItem() const { return !IsWornEmpty(); } // the master's: carried ones too
    bool IsWearing(int32_t unique) const;
    bool IsWornEmpty() const;
    bool IsCarriedFull() const;
    bool IsSecondListEmpty() const;
    bool HasWornBelowDurability(int32_t threshold) const; // below 0: any damage

    // A stack that takes the whole item. `pending` holds what other requests have promised.
    bool FindStackSlot(bool stackable, const cltItem* item, int16_t* slot, cltItem* copy = nullptr,
        const ReservationTable* pending = nullptr) const;
    bool AddItem(const cltItem& item); // the client only adds to stacks
    bool FindFirstSpecialSlot(int16_t* slot, cltItem* copy) const;

    int32_t FindSameItem(const cltItem& item, bool compareCounts) const; // worn ones too
    int32_t FindSameItemFrom(const cltItem& item, bool compareCounts, int32_t start) const;
    int32_t FindSameItemInSecondList(const cltItem& item, bool compareCounts) const;
    int32_t FindItemByUnique(int32_t unique, int32_t variant = -1) const;
    int32_t FindItemByUniqueAfter(int32_t unique, int32_t slot) const;
    int32_t FindFirstByUnique(int32_t unique) const; // 0 for no unique
    int32_t FindItemByKind(int32_t useKind) const;
    int32_t FindItemWithCount(const cltItem& item) const; // as many or more
    int32_t FindItemByType(ItemClass itemClass, int32_t variant = -1) const;
    int32_t FindItemByTypeAfter(ItemClass itemClass, int32_t slot) const;
    int32_t FindItemByGroup(int32_t* unique, int32_t subKind) const;
    int32_t FindItemByGroupAfter(int32_t* unique, int32_t subKind, int32_t slot) const;
    int32_t GetCountAt(int32_t unique, int32_t slot) const;
    int32_t CountItems(int32_t unique) const;
    void SummarizeItems(ItemSummary& out, int32_t unique, int32_t variant, int32_t subValue) const; // below 0: any

    // What a model shows; nothing for kinds that wear none.
    virtual void GetLookParts(int32_t /*kind*/, ArmourLook* /*look*/, LookGrades* /*grades*/) const {}
    void GetWeaponLook(int32_t, int32_t kind, WeaponLook* look, LookGrades* grades) const;
    void Dress(cltCharAppearance& look, int32_t kind) const; // with all that is worn
    const cltItem* GetSummonItem() const;

protected:
    cltPItemInfo(cltItem* records, int32_t count, cltItem* second = nullptr, int32_t secondCount = 0)
        : records(records), second(second), count(count), secondCount(secondCount)
    {
    }
    void CopyRecords(const cltPItemInfo& source, int32_t number);
    void TakeArmour(ArmourLook* look, LookGrades* grades) const;

private:
    template <class Test>
    int32_t FindFrom(int32_t start, Test test) const;

    cltItem* const records; // arrays of the derived class
    cltItem* const second;
    const int32_t count, secondCount;
};
