/*
 * Fills, compares, names and merges item records, manages their three slots, and works out the
 * numbers an item gives when equipped. What is fixed for a unique comes from the item manager
 * through FindInfo, so pclLogic must be set up before a non-empty item is asked about it. An
 * equipment number starts as the table value in cltItemInfo; depending on the reader it is then
 * scaled by grade and handed to ApplyStarStoneBonus, and attack values get a share from the
 * wearer's stats last. A broken item is cut off before the lookup in nearly all of these readers.
 */
#include "game/item/cltItem.h"

#include "core/Format.h"
#include "game/common/DateTexts.h"
#include "game/common/Texts.h"
#include "game/common/cltCommonLogic.h"
#include "game/item/StarStoneTexts.h"
#include "game/item/cltItemManagerClient.h"

#include <algorithm>

// A null source leaves the record as it was; it does not clear it.
void cltItem::Set(const cltItem* source)
{
    if (source)
        *this = *source;
}

void cltItem::SetNew(int32_t newUnique)
{
    // Init comes first so that no grade, slot, serial or period of the former item survives in a
    // reused record.
    Init();
    unique = int16_t(newUnique);
    count = 1;
}

void cltItem::SetNewWithDurability(int32_t newUnique, int32_t newDurability, uint8_t newState)
{
    // SetNew resets the whole record, so durability and state can only be set after it. A
    // newDurability of 0 makes maxDurability 0 too, which IsBroken reads as an item without wear,
    // not as a broken one.
    SetNew(newUnique);
    durability = maxDurability = int16_t(newDurability);
    state = newState;
}

void cltItem::CopyIdentity(const cltItem& from)
{
    // The copy is needed because from may be this very record, and Init would then wipe the three
    // fields before they are read.
    const cltItem source = from;
    Init();
    unique = source.unique;
    count = source.count;
    serial = source.serial;
}

const cltItemInfo* cltItem::FindInfo() const
{
    // Only unique goes into the lookup, not variant. Callers must expect null, which an empty
    // record yields without asking the manager.
    return unique ? pclLogic->GetItemManager().GetItemInfo({ unique }) : nullptr;
}

// The comparison is one-sided with notLess: a record of 5 matches another of 3, but a record of 3
// does not match one of 5. The fields aux, kitKind and clientMark take no part, so records that
// differ just there are still the same item.
bool cltItem::IsSameItem(const cltItem* other, bool compareCounts, bool notLess) const
{
    if (!other || unique != other->unique)
        return false;
    if (compareCounts && (notLess ? count < other->count : count != other->count))
        return false;
    const auto* const info = FindInfo();
    const bool gradeCounts = !info || info->GetClass() != ItemClass::StarStone; // star stones may differ in it
    return period == other->period && suffixKind == other->suffixKind && (!gradeCounts || grade == other->grade) &&
           durability == other->durability && maxDurability == other->maxDurability && variant == other->variant &&
           subValue == other->subValue && state == other->state && serial == other->serial &&
           std::ranges::equal(slotKind, other->slotKind) && std::ranges::equal(slotValue, other->slotValue) &&
           std::ranges::equal(extra, other->extra);
}

// The other record is cut down to unique, count and serial, with defaults in all else, before the
// full comparison. This record therefore matches only while its own compared fields hold those
// defaults, for example grade 5 (unless it is a star stone) and empty slots.
bool cltItem::IsSameIdentity(const cltItem* other, bool compareCounts, bool notLess) const
{
    if (!other)
        return false;
    cltItem identity;
    identity.CopyIdentity(*other);
    return IsSameItem(&identity, compareCounts, notLess);
}

bool cltItem::IsUsableAt(const PackedTime* date) const
{
    // Hours of 0 or less mean no time limit, so such an item passes at any date, but a null date
    // fails even then.
    return date && (period.hours <= 0 || !IsHourPeriodOver(*date, period));
}

ItemClass cltItem::GetTypeIndex() const
{
    const auto* const info = FindInfo();
    return info ? info->GetClass() : ItemClass::None;
}

int32_t cltItem::GetSubtype() const
{
    const auto* const info = FindInfo();
    return info ? info->GetSubtype() : 0;
}

// 1..6; 3 covers the legs too.
int32_t cltItem::GetDefenceClass() const
{
    const auto* const info = FindInfo();
    const ItemClass itemClass = info ? info->GetClass() : ItemClass::None;
    const bool isArmour = itemClass == ItemClass::Helmet || itemClass == ItemClass::Armor ||
                          itemClass == ItemClass::Pants || itemClass == ItemClass::Shield ||
                          itemClass == ItemClass::Orb;
    // info cannot be null here: without it the class is None, and isArmour is false.
    return isArmour ? info->GetClassValue(cltItemInfo::ValueB) : 0;
}

AttackClass cltItem::GetConditionAttackType() const
{
    const auto* const info = FindInfo();
    return info ? info->GetCondition().attackClass : AttackClass();
}

bool cltItem::IsWithoutGrade() const { return pclLogic->GetItemManager().IsWithoutGrade(unique); }

bool cltItem::UsesVariant(ItemClass itemClass)
{
    // The range test relies on the order of the ItemClass enumerators; a class inserted between
    // these two would count as using the variant.
    return itemClass >= ItemClass::HouseFurniture && itemClass <= ItemClass::HouseMyHome;
}

const std::u16string& cltItem::GetName() const { return pclLogic->GetItemManager().GetItemName(*this); }

// Builds the name from the front: grade, crafted mark, name, suffix. Grade 8 gives "+3 " and grade
// 3 gives "-2 ", while grade 5 adds nothing.
std::u16string cltItem::GetFullName() const
{
    constexpr size_t longest = 63;
    const std::u16string& name = GetName();
    if (name.empty())
        return {};

    std::u16string text;
    if (!IsWithoutGrade())
    {
        // Grades 16 and 99 must be tested before the general case, which would show them as "+11 "
        // and "+94 ".
        if (grade == 16)
            text = u"LEGEND ";
        else if (grade == 99)
            text = GetText_Interface(7666);
        else if (grade > kPlainGrade)
            text = Format(u"+%d ", grade - kPlainGrade);
        else if (grade < kPlainGrade)
            text = Format(u"-%d ", kPlainGrade - grade);
    }
    if (state == Crafted)
        text.append(GetText_Interface(2817)).append(u" ");
    text += name;
    // Indexed by suffixKind - 1, and the text numbers are not in rising order: kind 2 takes 48 and
    // kind 3 takes 47.
    static constexpr int32_t suffixes[] = { 46, 48, 47, 49 };
    if (suffixKind >= 1 && suffixKind <= 4)
        text += GetText_TextMgr(suffixes[suffixKind - 1]);
    // The limit counts UTF-16 units and cuts from the end, so an overlong name loses its suffix
    // first.
    return text.substr(0, longest);
}

int32_t ClampToTenThousand(cltItem& item, int64_t count)
{
    // Clamping happens in 64 bits before the narrowing, and 10,000 fits int16_t, so the count
    // cannot wrap. Asked for 10,010 it stores 10,000, and for -3 it stores 0. A count of 0 does
    // not make the record empty, since IsEmpty looks at unique.
    return item.count = int16_t(std::clamp<int64_t>(count, 0, cltItem::kMaxCount));
}

// The sum is widened first, so even an extreme added value reaches the clamp without overflow.
int32_t cltItem::AddCount(int32_t added) { return ClampToTenThousand(*this, count + int64_t(added)); }

bool cltItem::Merge(const cltItem& source)
{
    // An empty record takes over the source whole, with its serial, period and slots. Otherwise
    // only the count changes, and the source itself is never reduced here.
    if (IsEmpty())
    {
        *this = source;
        return true;
    }
    if (source.unique != unique || count >= kMaxCount || !IsWithoutGrade())
        return false;
    AddCount(source.count);
    return true;
}

int32_t cltItem::CountSockets() const
{
    // Option slots hold kinds 1..20 and are not counted; a filled socket still counts as a socket.
    return int32_t(
        std::ranges::count_if(slotKind, [](uint8_t kind) { return kind == kOpenSocket || kind == kFilledSocket; }));
}

int32_t cltItem::CountFilledSockets() const { return int32_t(std::ranges::count(slotKind, kFilledSocket)); }

void cltItem::ClearSlots()
{
    std::ranges::fill(slotKind, 0);
    std::ranges::fill(slotValue, 0);
}

void cltItem::OpenSockets(int32_t sockets)
{
    // Earlier options and stones are wiped first, so slots beyond the requested number end up
    // empty. The clamp keeps the fill inside the array: 5 opens three, -1 opens none.
    ClearSlots();
    std::fill_n(slotKind, std::clamp(sockets, 0, kSlotCount), kOpenSocket);
}

bool cltItem::FillSocket(int32_t slot, int32_t stone)
{
    // A slot of kind 0 has no socket and refuses the stone. A socket that is already filled takes
    // the new stone in place of the old one.
    if (stone == 0 || slot < 0 || slot >= kSlotCount || slotKind[slot] == 0)
        return false;
    slotValue[slot] = uint16_t(stone);
    slotKind[slot] = kFilledSocket;
    return true;
}

void cltItem::GetSocketStones(uint16_t (&out)[3]) const
{
    for (int32_t i = 0; i < kSlotCount; i++)
        out[i] = slotKind[i] == kOpenSocket || slotKind[i] == kFilledSocket ? slotValue[i] : 0;
}

int32_t SumOptionLevels(uint32_t packedLevels)
{
    // Adds the three lowest groups of four bits: 0x321 gives 1 + 2 + 3 = 6. Higher bits are masked
    // off, so a sign-extended subValue does no harm.
    return int32_t((packedLevels & 15) + (packedLevels >> 4 & 15) + (packedLevels >> 8 & 15));
}

// Writes one line for each slot that holds an option and skips sockets and empty slots. The lines
// are appended, so text must already hold a terminated string.
void cltItem::AppendOptionLines(char16_t (&text)[1024], const cltItem& item)
{
    struct Level
    {
        const char16_t* mark;
        const char16_t* colour;
    };
    // Sixteen entries, one for each value of four bits, so the masked index below stays in range.
    // Levels 0 and 1 show the same mark.
    static constexpr Level levels[] = { { u"(Ⅰ)", u"C06" }, { u"(Ⅰ)", u"C06" }, { u"(Ⅱ)", u"C06" }, { u"(Ⅲ)", u"C06" },
        { u"(Ⅳ)", u"C13" }, { u"(Ⅴ)", u"C13" }, { u"(Ⅵ)", u"C13" }, { u"(Ⅶ)", u"C04" }, { u"(Ⅷ)", u"C04" },
        { u"(Ⅸ)", u"C04" }, { u"(Ⅹ)", u"C09" }, { u"(XI)", u"C34" }, { u"(XII)", u"C34" }, { u"(XIII)", u"C10" },
        { u"(XIV)", u"C10" }, { u"(XV)", u"C08" } };
    static constexpr int32_t names[] = { 4326, 4327, 4328, 4329, 4330, 4331, 4332, 4333, 4334, 4335, 4336, 4337, 4338,
        4495, 4496, 4497, 4498, 4499, 4500, 4501 }; // of the kinds 1..20

    for (int32_t slot = 0; slot < kSlotCount; slot++)
    {
        const int32_t kind = item.slotKind[slot];
        if (kind < 1 || kind > 20)
            continue;
        // The shift is 4 * slot, as the product binds tighter. With subValue 0x0A30, slot 1 gives
        // level 3 and slot 2 gives level 10.
        const Level& level = levels[uint16_t(item.subValue) >> 4 * slot & 15];
        const int32_t value = item.slotValue[slot];
        // Kinds 9 and 14 store tenths of a percent, so 25 is shown as 2.5%. From kind 15 on the
        // value is a whole percentage, and the rest are plain numbers.
        const std::u16string amount = kind == 9 || kind == 14 ? Format(u"%3.1f%%", value / 10.0)
                                      : kind >= 15            ? Format(u"%d%%", value)
                                                              : Format(u"%d", value);
        AppendFormat(
            text, u"<%s>%s%s : +%s</C> \r\n", level.colour, GetText_ItemHelper(names[kind - 1]), level.mark, amount);
    }
}

int32_t cltItem::GetOptionAmount(int32_t kind) const
{
    if (kind < 1 || kind > 20 || IsBroken() || !FindInfo())
        return 0;
    int32_t amount = 0;
    // The same kind may stand in several slots, and their amounts add up.
    for (int32_t i = 0; i < kSlotCount; i++)
        amount += slotKind[i] == kind ? slotValue[i] : 0;
    return amount;
}

float cltItem::GetOptionValue(int32_t optionSlot) const
{
    const auto* const info = FindInfo();
    // Uses the item's real grade; a grade cap plays no part here, unlike in ReadAttack.
    return info && !IsBroken() ? info->GetOptionAtGrade(optionSlot, grade) : 0;
}

int32_t cltItem::CapGrade(Scale scale) const
{
    // The cap counts steps above the plain grade 5: with a cap of 3, grade 10 is treated as 8 and
    // grade 6 stays 6. A cap of 0 or less means none.
    return scale.gradeCap > 0 ? std::min<int32_t>(grade, scale.gradeCap + kPlainGrade) : grade;
}

// Multiplies the value by a percentage chosen by grade. At grade 8 the index is 2, so 200 becomes
// 230 with mode 1, 260 for a ride and 320 otherwise.
int32_t cltItem::ScaleByGrade(const cltItemInfo& info, int32_t value, Scale scale, bool rideTable) const
{
    static constexpr int32_t flat[] = { 105, 110, 115, 120, 125, 130, 135, 140, 145, 150, 180 };
    static constexpr int32_t ride[] = { 110, 120, 130, 140, 150, 160, 170, 180, 190, 200, 210 };
    static constexpr int32_t steep[] = { 120, 140, 160, 180, 210, 240, 280, 320, 360, 400, 430 };

    const int32_t effective = CapGrade(scale);
    // The tables cover grades 6..16 only. Others, such as the plain grade or 99, keep the bare
    // value, and the index never leaves the table.
    if (effective < 6 || effective > 16)
        return value;
    const auto& table = scale.mode == 1 ? flat : rideTable && info.GetClass() == ItemClass::Ride ? ride : steep;
    return int32_t(int64_t(value) * table[effective - 6] / 100);
}

// The readers answer 0 for an empty or unknown item, and but for two of them for a broken one.

int32_t cltItem::ReadPlain(int32_t value) const
{
    const auto* const info = IsBroken() ? nullptr : FindInfo();
    return info ? info->GetEquipValue(value) : 0;
}

int32_t cltItem::ReadWithStones(int32_t value, int32_t flatKind, int32_t scaleGroup) const
{
    // The grade does not change these values. The last argument is 0, where ReadScaled passes a
    // second slot kind.
    return IsBroken() || !FindInfo() ? 0 : ApplyStarStoneBonus(*this, ReadPlain(value), scaleGroup, flatKind, 0);
}

int32_t cltItem::ReadScaled(int32_t value, int32_t flatKind, Scale scale) const
{
    const auto* const info = IsBroken() ? nullptr : FindInfo();
    // The grade is applied before the star stones, so the bonus works on the scaled value. The
    // second kind is the one after flatKind, which is why callers pass 1, 3, 5, 7 and 9.
    return info ? ApplyStarStoneBonus(*this, ScaleByGrade(*info, info->GetEquipValue(value), scale), scale.group,
                      flatKind, flatKind + 1)
                : 0;
}

int32_t cltItem::ReadAttack(int32_t value, int32_t flatKind, Scale scale, AttackRates rates) const
{
    const auto* const info = IsBroken() ? nullptr : FindInfo();
    if (!info)
        return 0;
    int32_t result =
        ApplyStarStoneBonus(*this, ScaleByGrade(*info, info->GetEquipValue(value), scale), scale.group, flatKind, 20);
    // The order must match options 45..48, since the index is added to 45 below.
    const int32_t amounts[] = { rates.str, rates.intelligence, rates.dex, rates.vit };
    for (int32_t i = 0; i < 4; i++)
    {
        const float option = amounts[i] > 0 ? info->GetOptionAtGrade(45 + i, CapGrade(scale)) : 0;
        // Each stat adds its option's percentage as points, cut to a whole number at every step.
        // Base option 10 at grade 8 becomes 16, so 200 strength adds 32; with a scale group the
        // option counts a fifth, and 6.4 is added before truncation.
        if (option > 0)
            result = int32_t(float(result) + float(amounts[i]) * (scale.group ? option * 0.2f : option) / 100);
    }
    return result;
}

int32_t cltItem::ReadEquipValue(int32_t value, Scale scale, AttackRates rates) const
{
    switch (value)
    {
        case equip::MinDamage: return ReadEquipValue1(scale, rates);
        case equip::MaxDamage: return ReadEquipValue2(scale, rates);
        case equip::Intelligence: return ReadEquipValue3(scale);
        case equip::Dexterity: return ReadEquipValue4(scale);
        case equip::Vitality: return ReadEquipValue5(scale);
        case equip::Strength: return ReadEquipValue6(scale);
        case equip::EscapeRate: return ReadEquipValue7(scale.group);
        case equip::Speed: return ReadEquipValue8();
        case equip::AttackRange: return ReadEquipValue9();
        case equip::AttackType: return ReadEquipValue10();
        case equip::MagicDefence: return ReadEquipValue11(scale.group);
        case equip::ActivePower: return ReadEquipValue28();
        case equip::SkillLevel: return ReadEquipValue29();
        case equip::SeriesHit: return ReadEquipValue30(scale.group);
        case equip::Critical: return ReadEquipValue31(scale.group);
        // Values without a case of their own land here; the callee checks the range and answers 0
        // outside it.
        default: return ReadEquipValue12To27(value, scale);
    }
}

int32_t cltItem::ReadEquipValue1(Scale scale, AttackRates rates) const
{
    return ReadAttack(equip::MinDamage, 11, scale, rates);
}
int32_t cltItem::ReadEquipValue2(Scale scale, AttackRates rates) const
{
    return ReadAttack(equip::MaxDamage, 12, scale, rates);
}
int32_t cltItem::ReadEquipValue3(Scale scale) const { return ReadScaled(equip::Intelligence, 7, scale); }
int32_t cltItem::ReadEquipValue4(Scale scale) const { return ReadScaled(equip::Dexterity, 5, scale); }
int32_t cltItem::ReadEquipValue5(Scale scale) const { return ReadScaled(equip::Vitality, 9, scale); }
int32_t cltItem::ReadEquipValue6(Scale scale) const { return ReadScaled(equip::Strength, 3, scale); }
int32_t cltItem::ReadEquipValue7(int32_t scaleGroup) const { return ReadWithStones(equip::EscapeRate, 16, scaleGroup); }
int32_t cltItem::ReadEquipValue8() const { return ReadPlain(equip::Speed); }
int32_t cltItem::ReadEquipValue11(int32_t scaleGroup) const
{
    return ReadWithStones(equip::MagicDefence, 15, scaleGroup);
}
int32_t cltItem::ReadEquipValue28() const { return ReadPlain(equip::ActivePower); }
int32_t cltItem::ReadEquipValue29() const { return ReadPlain(equip::SkillLevel); }
int32_t cltItem::ReadEquipValue30(int32_t scaleGroup) const { return ReadWithStones(equip::SeriesHit, 13, scaleGroup); }
int32_t cltItem::ReadEquipValue31(int32_t scaleGroup) const { return ReadWithStones(equip::Critical, 14, scaleGroup); }
int32_t cltItem::ReadExtraValue1(Scale scale) const { return ReadScaled(equip::Defence, 1, scale); }
int32_t cltItem::ReadExtraValue2() const { return ReadPlain(equip::HealedLife); }
int32_t cltItem::ReadExtraValue3() const { return ReadPlain(equip::HealedMana); }

int32_t cltItem::ReadEquipValue12To27(int32_t value, Scale scale) const
{
    const auto* const info =
        IsBroken() || value < equip::Resistance || value >= equip::ActivePower ? nullptr : FindInfo();
    return info ? ScaleByGrade(*info, info->GetEquipValue(value), scale, false) : 0;
}

int32_t cltItem::ReadExtraValue4() const
{
    const auto* const info = IsBroken() ? nullptr : FindInfo();
    return info ? info->GetSkillMagic() : 0;
}

int32_t cltItem::ReadEquipValue9() const
{
    // Going through ReadPlain would turn the range of a broken item into 0.
    const auto* const info = FindInfo();
    return info ? info->GetEquipValue(equip::AttackRange) : 0;
}

int32_t cltItem::ReadEquipValue10() const
{
    const auto* const info = FindInfo();
    return info ? info->GetEquipValue(equip::AttackType) : 0;
}
