// The one record by which the whole program names a concrete item: an inventory slot, a shop or reward list, a dialog's
// selection. It goes over the wire unchanged, so its layout is fixed. What is true of every item of one unique number
// stands in cltItemInfo.
#pragma once

#include "core/ItemKind.h"
#include "game/common/PackedTime.h"
#include "game/item/ItemClass.h"

#include <string>

enum class AttackClass : int32_t;
class cltItemInfo;

class cltItem
{
public:
    static constexpr uint8_t kPlainGrade = 5;
    static constexpr int32_t kMaxCount = 10'000;
    static constexpr int32_t kSlotCount = 3;
    static constexpr uint8_t kOpenSocket = 101, kFilledSocket = 102, kHousingFacility = 200;

    enum State : uint8_t
    {
        Ordinary = 0,
        Bound = 1,
        Sealed = 2,
        Crafted = 3,
        BoundQuietly = 4,
    };

    operator ItemKind() const { return { unique, variant }; }

    void Init() { *this = cltItem(); }
    void Set(const cltItem* source);
    void SetNew(int32_t newUnique);
    void SetNewWithDurability(int32_t newUnique, int32_t newDurability, uint8_t newState);
    void CopyIdentity(const cltItem& from); // unique, count and serial; all else cleared

    bool IsEmpty() const { return unique == 0; }
    bool IsBroken() const { return maxDurability != 0 && durability == 0; }

    // With counts, this record's must equal the other's, or with notLess reach it.
    bool IsSameItem(const cltItem* other, bool compareCounts, bool notLess) const;
    bool IsSameIdentity(const cltItem* other, bool compareCounts, bool notLess) const;
    bool IsUsableAt(const PackedTime* date) const; // not run out; false without a date

    ItemClass GetTypeIndex() const;
    int32_t GetSubtype() const;
    int32_t GetDefenceClass() const;
    AttackClass GetConditionAttackType() const;
    bool IsWithoutGrade() const; // only such items stack
    static bool UsesVariant(ItemClass itemClass);

    const std::u16string& GetName() const; // empty: unknown, as the next
    std::u16string GetFullName() const;    // with its grade; empty: unknown

    int32_t AddCount(int32_t added);
    bool Merge(const cltItem& source);

    // Each of the three slots is an option (kind 1..20), a socket, or empty.
    int32_t CountSockets() const;
    int32_t CountFilledSockets() const;
    void OpenSockets(int32_t sockets);
    bool FillSocket(int32_t slot, int32_t stone);
    void GetSocketStones(uint16_t (&out)[3]) const;
    void ClearSlots();
    static void AppendOptionLines(char16_t (&text)[1024], const cltItem& item);
    int32_t GetOptionAmount(int32_t kind) const;
    float GetOptionValue(int32_t optionSlot) const; // 0..66, at this item's grade

    void SetState(uint8_t newState) { state = newState; }
    void SetClientMark(uint8_t mark) { clientMark = mark; }

    // How a value grows with the grade: a cap lowers the grade, a mode of 1 picks the flatter scale, the scale group
    // weighs what the star stones add.
    struct Scale
    {
        int32_t gradeCap = 0;
        int32_t mode = 0;
        int32_t group = 0;
    };
    struct AttackRates // the stats that the options 45..48 turn into damage, in this order
    {
        int32_t str = 0, intelligence = 0, dex = 0, vit = 0;
    };

    // The numbers behind the equipment sums; all are 0 for an empty or broken item. The first reads any of them.
    int32_t ReadEquipValue(int32_t value, Scale scale, AttackRates rates) const;
    int32_t ReadEquipValue1(Scale scale, AttackRates rates) const;
    int32_t ReadEquipValue2(Scale scale, AttackRates rates) const;
    int32_t ReadEquipValue3(Scale scale) const;
    int32_t ReadEquipValue4(Scale scale) const;
    int32_t ReadEquipValue5(Scale scale) const;
    int32_t ReadEquipValue6(Scale scale) const;
    int32_t ReadEquipValue7(int32_t scaleGroup) const;
    int32_t ReadEquipValue8() const;
    int32_t ReadEquipValue9() const;  // of a broken item too
    int32_t ReadEquipValue10() const; // of a broken item too
    int32_t ReadEquipValue11(int32_t scaleGroup) const;
    int32_t ReadEquipValue12To27(int32_t value, Scale scale) const;
    int32_t ReadEquipValue28() const;
    int32_t ReadEquipValue29() const;
    int32_t ReadEquipValue30(int32_t scaleGroup) const;
    int32_t ReadEquipValue31(int32_t scaleGroup) const;
    int32_t ReadExtraValue1(Scale scale) const;
    int32_t ReadExtraValue2() const;
    int32_t ReadExtraValue3() const;
    int32_t ReadExtraValue4() const; // magic of the skill block

    int16_t unique = 0;
    int16_t count = 0;
    uint32_t aux = 0; // the server's own
    uint64_t serial = 0;
    int16_t variant = 0;  // house items; KIT: the item it concerns, JEM: a level, ART: its sign picks a text
    int16_t subValue = 0; // levels of the three slots, four bits each
    HourPeriod period;
    uint8_t suffixKind = 0; // 1..4
    uint8_t grade = kPlainGrade;
    int16_t durability = 0;
    int16_t maxDurability = 0;
    uint8_t state = Ordinary;
    uint8_t reserved35[2] = {};
    uint8_t kitKind = 0;
    uint8_t reserved38 = 0;
    uint8_t slotKind[kSlotCount] = {};
    uint16_t slotValue[kSlotCount] = {}; // amount of the option, or the socket's stone
    int16_t extra[3] = {};               // extra options, in place of the item's own
    uint8_t clientMark = 0;              // talismans: set by the client
    uint8_t reserved55 = 0;

private:
    const cltItemInfo* FindInfo() const;
    int32_t CapGrade(Scale scale) const;
    int32_t ScaleByGrade(const cltItemInfo& info, int32_t value, Scale scale, bool rideTable = true) const;
    int32_t ReadPlain(int32_t value) const;
    int32_t ReadWithStones(int32_t value, int32_t flatKind, int32_t scaleGroup) const;
    int32_t ReadScaled(int32_t value, int32_t flatKind, Scale scale) const;
    int32_t ReadAttack(int32_t value, int32_t flatKind, Scale scale, AttackRates rates) const;
};
static_assert(sizeof(cltItem) == 56);

struct cltItemKey
{
    int16_t unique = 0;
    int16_t count = 0;
    uint32_t unused = 0;
    uint64_t serial = 0;
};
static_assert(sizeof(cltItemKey) == 16);

int32_t ClampToTenThousand(cltItem& item, int64_t count); // stores and answers it
int32_t SumOptionLevels(uint32_t packedLevels);           // of cltItem::subValue
