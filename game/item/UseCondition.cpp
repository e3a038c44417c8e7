/*
 * Decides whether a squad member may use an item and describes the same conditions as text. Check
 * goes through them in a fixed order and stops at the first that fails, so the order settles which
 * code the player gets; the required item comes last, through CheckRequiredItem. AppendText writes
 * the lines for the conditions that are set, without looking at any person.
 */
#include "game/item/UseCondition.h"

#include "base/NamedText.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/common/AttackWords.h"
#include "game/common/ResultCode.h"
#include "game/common/Texts.h"
#include "game/item/ItemLocation.h"
#include "game/item/cltPItemInfo.h"

// Returns false so that a check can refuse in one statement. Some refusals carry code 0, so
// callers must go by the returned bool; on success the result is not written.
static bool Refuse(cltServerResponseValue& result, int32_t code, int32_t value = 0)
{
    result = { code, value, 0, 0 };
    return false;
}

bool UseCondition::Check(ItemClass itemClass, int32_t unique, const cltPersonInfoChild& person, int32_t targetMember,
    int32_t member, cltServerResponseValue& result) const
{
    const cltSolInfo* const sol = member >= 0 && member < cltPersonInfo::kSquad ? person.GetSol(member) : nullptr;
    const cltKindInfo* const kind = sol ? sol->GetKindInfo() : nullptr;
    if (!kind)
        return Refuse(result, 0);
    const bool isUserKind = kind->HasAtbFlag(KindFlag::USERCHAR);
    const bool isCorpsKind = kind->HasAtbFlag(KindFlag::CORPSSOL);

    if (minLevel)
    {
        // Scrolls go by the person's level, other classes by the member's. For Etc the flags
        // choose: MasterLevel or MasterOnly take the person's, else MemberLevel the member's, and
        // with none of them the minimum isn't checked.
        const bool byMaster =
            itemClass == ItemClass::Scroll || (itemClass == ItemClass::Etc && HasAny(flags, MasterLevel | MasterOnly));
        const bool byMember = itemClass == ItemClass::Etc ? !byMaster && HasAny(flags, MemberLevel) : !byMaster;
        if ((byMaster && person.GetLevel() < minLevel) || (byMember && sol->GetLevel() < minLevel))
            return Refuse(result, 11);
    }
    // The limit itself still passes, and it is the member's level that counts, even for scrolls.
    if (maxLevel && sol->GetLevel() > maxLevel)
        return Refuse(result, 13);
    if (statSumLimit)
    {
        int32_t sum = 0;
        for (int32_t stat = 0; stat < 4; stat++)
            sum += sol->GetBonusPoint(stat);
        // Reaching the limit already refuses: with 20, a sum of 19 passes and 20 does not.
        if (sum >= statSumLimit)
            return Refuse(result, 38);
    }
    if (levelByteLimit)
    {
        if (isCorpsKind)
            return Refuse(result, 0);
        const int32_t learned = sol->GetRecord().learnedPoints;
        // Whatever the item's limit, 60 learned points are the end: a limit of 80 still refuses at
        // 60.
        if (learned >= levelByteLimit || learned > 59)
            return Refuse(result, 39);
    }
    if (attackClass != AttackClass::None)
    {
        const AttackClass own = kind->GetAttackClass();
        // Bomb throwers may also use things made for Range, except earrings and bracelets, which
        // need the exact class.
        const bool throwsBombs =
            own == AttackClass::Bomb && itemClass != ItemClass::Earring && itemClass != ItemClass::Bracelet;
        if (own != attackClass && !(throwsBombs && attackClass == AttackClass::Range))
            return Refuse(result, 120);
    }
    const bool isMasterKind = IsHeroKindIndex(sol->GetKind());
    if (!forMaster && isMasterKind)
        return Refuse(result, 112);
    if (!forMercenaries && !isMasterKind)
        return Refuse(result, 111);
    if (!pclLogic->GetKindInfoSet().CanUseItemType(kind, itemClass))
        return Refuse(result, 118);
    if (HasAny(flags, PersonCheck) && person.GetBuffSubKind() == 0)
        return Refuse(result, 123);

    const auto* const info = FindItemInfo({ unique });
    // For an item of kind 25 the place of the target is tested instead of the user's. The kind
    // flags below remain those of the user.
    const int32_t index = info && info->GetKind() == 25 ? targetMember : member;
    if (HasAny(flags, MasterOnly) && index != 0 && !isUserKind)
        return Refuse(result, 124);
    // MasterOnly overrides NotForHeroes when both are set.
    if (!HasAny(flags, MasterOnly) && HasAny(flags, NotForHeroes) && isUserKind)
        return Refuse(result, 125);
    // The two flags split the kinds that lack USERCHAR: this one wants CORPSSOL, PlainKindsOnly
    // wants it absent.
    if (HasAny(flags, SpecialKindsOnly) && (isUserKind || !isCorpsKind))
        return Refuse(result, 126);
    if (HasAny(flags, PlainKindsOnly) && (isUserKind || isCorpsKind))
        return Refuse(result, 127);
    if (skill && GetSkillSlotLevel(sol->GetRecord().skills, skill) < skillLevel)
        return Refuse(result, 128);
    return !requiredItem || CheckRequiredItem(person, result, nullptr);
}

// Call it only with a required item set, as Check does. Only the one record found is counted, not
// several added up: two stacks of 3 don't meet a count of 5. The location is filled on success
// alone, and may be null.
bool UseCondition::CheckRequiredItem(
    const cltPersonInfoChild& person, cltServerResponseValue& result, ItemLocation* where) const
{
    uint8_t place;
    int16_t position;
    if (!person.FindItemInSquad(int16_t(requiredItem), place, position))
        return Refuse(result, result::ItemMissing, requiredItem);
    const cltItem& item = *person.GetSol(place)->GetItemInfo()->GetRecord(position);
    if (item.count < requiredCount)
        return Refuse(result, result::ItemTooFew, requiredItem);
    if (where)
        *where = ItemLocation::Make(0, place, position, int64_t(item.serial));
    return true;
}

// Adds to what the buffer already holds, so it must be a terminated string on entry. True when the
// text has grown.
bool UseCondition::AppendText(char16_t classLetter, char16_t (&text)[1024]) const
{
    const size_t before = std::char_traits<char16_t>::length(text);
    // The :: is needed, since the member of the same name hides the free function.
    const auto line = [&](int32_t id, const auto&... values)
    { ::AppendText(text, Format(GetText_ItemHelper(id), values...)); };

    if (minLevel)
        line(109, minLevel);
    if (maxLevel)
        line(maxLevelWording == 1 ? 1 : 2, maxLevel);
    // Shown as five times the stored limit: 20 reads as 100.
    if (statSumLimit)
        line(212, statSumLimit * 5);
    if (levelByteLimit)
        line(371, levelByteLimit);
    if (!forMercenaries)
        line(111);
    if (!forMaster)
        line(112);
    if (attackClass != AttackClass::None)
        if (const char16_t* const name = GetAttackTypeName(attackClass, classLetter))
            ::AppendText(text, Format(GetText_Interface(363), name));
    if (HasAny(flags, PersonCheck))
        line(210);
    if (HasAny(flags, MasterOnly))
        line(209);
    // One line for each flag set, though all three use the same text.
    for (const UseFlag flag : { NotForHeroes, SpecialKindsOnly, PlainKindsOnly })
        if (HasAny(flags, flag))
            line(650);
    if (HasAny(flags, TwoHanded))
        line(437);

    // A skill without a name gets no line, though Check still demands it.
    if (const std::u16string skillName = skill ? pclLogic->GetSkillManager().GetSkillName(skill) : std::u16string();
        !skillName.empty())
        line(325, skillName, skillLevel);
    if (requiredItem)
    {
        char16_t required[256];
        const auto* const info = FindItemInfo({ requiredItem });
        FormatNamedText(
            required, GetText_ItemHelper(1279), u"itemname", info ? info->GetName() : u"", u"$itemnum", requiredCount);
        ::AppendText(text, required);
    }
    return std::char_traits<char16_t>::length(text) > before;
}
