/*
 * Decides whether an item may be used on a squad member now, and searches the master's items for
 * one that may. CheckItemUse finds item data, character and member, then builds a short-lived
 * ItemUseCheck, whose Run() goes through its tests in order; the first refusal ends the check, and
 * its code, if it has one, is left in the caller's result. Books lead on to CanLearnFromBook,
 * which first asks CanRaiseMagic. The search methods can put each candidate through CheckItemUse
 * and take the first that passes. Nothing here uses up an item or changes the member.
 */
#include "core/WindowIds.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/char/ClassChange.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/ClassTypes.h"
#include "game/common/DateTexts.h"
#include "game/common/ResultCode.h"
#include "game/common/cltLimitManager.h"
#include "game/community/GuildRecord.h"
#include "game/community/NGuildManager_Client.h"
#include "game/event/cltEventMapManagerClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltPItemInfo.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "net/cltMsg.h"

#include <algorithm>

static constexpr int32_t kTooManyOfGroup = -92; // of cltPersonInfoChild::CheckEmploy

// The numbers of the table's use marks.
enum UseMark
{
    // These are single indices into useMarks and not bits to be joined.
    InBattle = 1,
    InField = 4,
    OnBattlefield = 6,
};

// May this item be used on this member now? Each step refuses with a code, and the dialogs turn it into a text.
class ItemUseCheck
{
public:
    // GetSol(place) is dereferenced at once, so the place must have been tested before, as
    // CheckItemUse does. Apart from the place, only references and a pointer are kept, so the
    // object must not outlive the call.
    ItemUseCheck(cltPersonInfoChild& person, cltCharClient& character, const cltItemInfo& info, const cltItem& item,
        int32_t place, cltServerResponseValue& result)
        : person(person), character(character), info(info), item(item), place(place), sol(*person.GetSol(place)),
          kind(sol.GetKindInfo()), result(result)
    {
    }

    bool Run(int16_t position, bool extra)
    {
        // These kinds may be used on a dead member, so the life test below is skipped for them.
        const bool revives = Is({ 26, 65, 311 });
        if (IsLocked(position))
            return Refuse(108);
        // Passes after the lock test alone; life, period, map and class are not asked for this
        // kind.
        if (Is({ 229 }))
            return true;
        if (!revives && sol.GetLife() < 1)
            return Refuse(1);
        if (!sol.IsPeriodActive())
            return Refuse(67);
        if (character.IsInWater())
            return Refuse(32);
        // The first of these to fail gives the reason the player reads, so changing their order
        // changes the messages. CheckItemClass relies on CheckClass before it, which makes sure
        // that kind is not null.
        return CheckMap() && CheckClass(extra) && CheckPlace() && CheckUseKind() && CheckItemClass();
    }

private:
    // The answer is false in every case, so a test can refuse and leave in one statement. value
    // carries a number that belongs to the code, such as the skill with 754.
    bool Refuse(int32_t code, int32_t value = 0)
    {
        result = { code, value, 0, 0 };
        return false;
    }
    bool Is(std::initializer_list<int32_t> kinds) const
    {
        return std::ranges::find(kinds, info.GetKind()) != kinds.end();
    }
    bool IsClass(std::initializer_list<ItemClass> classes) const
    {
        return std::ranges::find(classes, info.GetClass()) != classes.end();
    }
    bool IsLocked(int16_t position) const
    {
        const PersonalShopInfo& locks = character.GetItemLocks();
        // A negative position stands for no slot, so it is never locked. Otherwise a valid lock
        // entry must agree in both place and position, and only while locking is on.
        return character.GetItemLockOn() && position >= 0 &&
               std::ranges::any_of(locks.places, [&](const ItemLocation& where)
                   { return where.valid && where.place == place && where.position == position; });
    }

    bool CheckMap()
    {
        const int32_t map = character.GetMapIndex();
        constexpr int32_t mapTypeOfBook = 6;
        // Only books name a type of map; 0 lets the item through on every type. A book for type 2
        // on a map of type 1 is refused with 58, the same code as for a map that limits this item.
        const int32_t mapType = info.GetClass() == ItemClass::Book ? info.GetClassValue(mapTypeOfBook) : 0;
        if (mapType > 0 && pclLogic->GetMapManager().GetMapType(map) != mapType)
            return Refuse(58);
        return pclLogic->GetLimitManager().IsItemUseLimited(map, item.unique) ? Refuse(58) : true;
    }

    bool CheckClass(bool extra)
    {
        if (pclLogic->GetItemManager().HasItemTypeFlag(item.unique, ItemTypeFlag::NotUsed))
            return Refuse(31);
        // The Usable flag is demanded only when the caller sets extra; the searches below pass
        // false.
        if (extra && !HasAny(info.GetFlags(), cltItemInfo::Usable))
            return Refuse(result::CannotBeUsed);
        // False without a code: result keeps the empty value that CheckItemUse gave it.
        if (!kind)
            return false;
        if (!HasAny(info.GetFlags(), cltItemInfo::AnyClass) &&
            !info.IsAllowedForClass(kind->GetSelectedValue64(), kind->GetClassVariant()))
            return Refuse(result::NotForHisClass);
        if (HasAny(info.GetFlags(), cltItemInfo::MasterMagic) && place == 0)
        {
            if (sol.GetGrade() < 5)
                return Refuse(711);
            // The master may have one skill of this sort. The item passes when he has none, or
            // when it teaches the very one he has; any other is refused.
            const SkillId other = FindSlotSkillWithItem(sol.GetRecord().skills);
            if (other && other != info.GetTaughtSkill())
                return Refuse(710);
        }
        return true;
    }

    bool CheckPlace()
    {
        // A negative index means that he is not there. The battle room is asked first, then the
        // battlefield, and the mark for the open field counts only when he is in neither.
        if (character.GetBattleRoomIndex() >= 0)
            return CheckBattle();
        if (character.GetBattlefieldIndex() >= 0)
        {
            if (!info.useMarks[OnBattlefield])
                return Refuse(result::NotWhereOneFights);
            return !FieldFighters().IsMyTurn() ? Refuse(result::OthersTurn) : true;
        }
        return info.useMarks[InField] ? true : Refuse(9);
    }

    bool CheckBattle()
    {
        const cltBattleRoomInfo* const room = pclLogic->GetBattleManager().GetRoom(0);
        if (!info.useMarks[InBattle])
            return Refuse(result::NotWhereOneFights);
        // Without a room the question of the turn is left out, and the member's own status below
        // still decides.
        if (room && !room->IsCharTurn(character.GetCharUnique()))
            return Refuse(result::OthersTurn);
        // Dereferenced without a test because GetSolStatus accepts the same places 0..11 as
        // GetSol, which has already accepted this one.
        const cltSolStatus& status = *person.GetSolStatus(place);
        if (status.acted == 1)
            return Refuse(result::OthersTurn);
        if (status.flags.Has(STATUS_SYNCOPE))
            return Refuse(result::Stunned);
        if (status.flags.Has(STATUS_BRUTALWILL))
            return Refuse(19);
        // Only the low 16 bits of itemUse are compared with the item: 0x00050123 matches an item
        // of unique 0x0123, whatever the upper half holds.
        return (status.itemUse & 0xFFFF) == uint32_t(item.unique) ? Refuse(33) : true;
    }

    static bool LeadsGuild()
    {
        constexpr uint8_t kMaster = 9;
        const GuildMember* const member = pclLogic->GetGuildManager().GetMyMemberInfo();
        // Without a member record of his own he leads no guild.
        return member && member->rank == kMaster;
    }

    bool HasBuff(int32_t buff) const { return person.HasBuff(buff); }

    bool CheckUseKind()
    {
        // A rule with a single buff names it twice, so both entries can be tested without a
        // special case. Kind 464 has two real ones: 193 or 195 refuses it.
        struct BuffRule // refused while one of the buffs is at work
        {
            int32_t useKind;
            int32_t buffs[2];
            int32_t code;
        };
        static constexpr BuffRule rules[] = { { 45, { 7, 7 }, 54 }, { 60, { 10, 10 }, 61 }, { 148, { 73, 73 }, 88 },
            { 149, { 74, 74 }, 88 }, { 150, { 75, 75 }, 88 }, { 151, { 76, 76 }, 88 }, { 462, { 194, 194 }, 876 },
            { 463, { 193, 193 }, 876 }, { 464, { 193, 195 }, 876 } };
        const auto rule = std::ranges::find(rules, info.GetKind(), &BuffRule::useKind);
        // A kind found in the table is settled here and does not reach the switch, so a case for
        // it down there would have no effect.
        if (rule != std::end(rules))
            return HasBuff(rule->buffs[0]) || HasBuff(rule->buffs[1]) ? Refuse(rule->code) : true;

        switch (info.GetKind())
        {
            case 4:
            {
                const auto& maps = pclLogic->GetMapManager();
                const int32_t map = character.GetMapIndex();
                // Code 308 goes with two different numbers: 7332 when the map itself does not
                // allow it, 7333 when he stands on a battlefield.
                if (maps.GetAccessKind(map) == 3 || maps.GetAccessKind(map) == 4 || !maps.CanWarpTo(map))
                    return Refuse(308, 7332);
                return character.GetBattlefieldIndex() >= 0 ? Refuse(308, 7333) : true;
            }
            case 16: return LeadsGuild() ? true : Refuse(23);
            // Refused when the skill is already learned. The next kind asks CanLearn instead and
            // fails without a code.
            case 311: return person.GetGageSkills().IsLearned(info.gageSkill) ? Refuse(754, info.gageSkill) : true;
            case 313: return person.GetGageSkills().CanLearn(info.gageSkill);
            case 314: return IsDialogShown(kGachaChallengeWindow) ? Refuse(89) : true;
            case 358: return pclLogic->GetMapManager().GetEventMapManager().IsEventMapOpen(15) ? true : Refuse(102);
            default: return true;
        }
    }

    bool CheckStatItem()
    {
        const SolRecord& record = sol.GetRecord();
        const auto hasAllotted = [&](int32_t stat) { return record.allotted[stat] > 0; };
        // Turns the order of the items into the order of allotted, where the last two are swapped.
        // Kind 38 gives order[2] = 3. Kinds 401..404 and 405..408 each run through the same four,
        // so 403 and 407 also lead to 3.
        static constexpr int32_t order[] = { 0, 1, 3, 2 }; // STR, DEX, INT, VIT in the order of the items
        // Kinds 36..39 are refused once the stat has been given level - 1 points, which is 49 for
        // a member of level 50. Kinds 401..408 need at least one point in their stat, and 40 needs
        // one in any of them.
        const int32_t useKind = info.GetKind();
        if (useKind == 1 && record.bonusPoints == 0)
            return Refuse(29);
        // Each point that was given raises the allowance: one a level.
        if ((useKind >= 36 && useKind <= 39 && record.allotted[order[useKind - 36]] >= sol.GetLevel() - 1) ||
            (useKind >= 401 && useKind <= 408 && !hasAllotted(order[(useKind - 401) % 4])) ||
            (useKind == 40 && std::ranges::none_of(record.allotted, [](uint8_t points) { return points > 0; })))
            return Refuse(47);
        switch (useKind)
        {
            case 46:
                // Refused only when both hold: buff 11 is at work and the counter has reached 950.
                return HasBuff(11) && person.GetPointCounter(cltPersonInfo::PowerBattle2) > 949 ? Refuse(69) : true;
            case 53: return record.learnedPoints < 60 ? true : Refuse(30);
            // Passes only with buff 9 at work and no stamina left; the two refusals tell which of
            // these is wanting.
            case 57: return !HasBuff(9) ? Refuse(56) : person.GetStamina() < 1 ? true : Refuse(57);
            case 66: return HasBuff(17) ? Refuse(68) : true;
            case 116:
            {
                const PackedTime* const now = pclLogic->GetCurDateTime();
                // More than 30 days must lie between, so day 30 is refused and day 31 passes.
                // Without a current time it is refused as well.
                return now && PackedDateToDays(*now) - PackedDateToDays(record.birthday) > 30 ? true : Refuse(78);
            }
            default: return true;
        }
    }

    // A class-change item makes one class of mercenary from another.
    bool CheckClassChange()
    {
        const ClassChange* const change = FindClassChange(info.GetKind());
        // Neither case has a code, so the caller gets a bare false.
        if (!change || character.IsInRestrictedState())
            return false;
        int32_t variant = -1;
        const uint64_t mask = cltClassTypeIndexHashWrap::GetClassMask(change->from, &variant);
        if (!mask || !kind->HasVariantAtbFlag(mask, variant))
            return Refuse(120);
        if (sol.GetGrade() < change->grade)
            return Refuse(72);
        const int32_t newKind = KindIndexHash::FindIndex(change->to);
        // Mode 1 asks for no empty place, since the member changes where he stands. Flag 1 still
        // has the group limit tested. Only that refusal gets a code; the others end as a bare
        // false.
        if (const int32_t code = person.CheckEmploy(newKind, 1, 1); code < 0)
            return code == kTooManyOfGroup ? Refuse(44) : false;
        return true;
    }

    // One who only stands in for another leaves when the new one comes.
    bool CheckEmploy(int32_t newKind)
    {
        // Mode 0, because somebody is added: an empty place is needed and the group limit holds.
        switch (const int32_t code = person.CheckEmploy(newKind, 0, 0))
        {
            case -95: return HasStandIn(3) || HasStandIn(4) ? true : Refuse(25);
            case -94: return HasStandIn(3) || HasStandIn(4) ? true : Refuse(26);
            case kTooManyOfGroup: return HasStandIn(4, FindKindInfo(newKind)) ? true : Refuse(44);
            // A success is a positive number with place and position packed in, so it is tested by
            // sign and not against 1.
            default: return code > 0;
        }
    }
    // Without sameGroup a member of any group counts.
    bool HasStandIn(uint8_t slotKind, const cltKindInfo* sameGroup = nullptr) const
    {
        for (int32_t i = 0; i < cltPersonInfo::kSquad; i++)
        {
            const cltSolInfo& member = *person.GetSol(i);
            const cltKindInfo* const info = member.GetKindInfo();
            if (info && member.IsSlot(slotKind) && (!sameGroup || info->GetFamily() == sameGroup->GetFamily()))
                return true;
        }
        return false;
    }

    bool CheckItemClass()
    {
        if (IsClass({ ItemClass::Food, ItemClass::Heal, ItemClass::Scroll, ItemClass::ActiveScroll }))
        {
            // Food and healing are barred on a battleground, scrolls are not. The test after it
            // holds for all four classes.
            if (IsClass({ ItemClass::Food, ItemClass::Heal }) &&
                character.GetStatus().Test(cltCharStatus::Battleground))
                return Refuse(90);
            if (character.GetStatus().Test(cltCharStatus::PopStage) && character.IsInRestrictedState())
                return Refuse(94);
        }
        switch (info.GetClass())
        {
            case ItemClass::Heal: return CheckStatItem() && CheckManager() && CheckBuff();
            case ItemClass::Book:
                if (!CheckManager())
                    return false;
                // Hours above 0 mark an item with a time limit; one without it is not asked for
                // the date.
                if (item.period.hours > 0 && !item.IsUsableAt(pclLogic->GetCurDateTime()))
                    return Refuse(59);
                if (Is({ 59, 222 }) && !person.HasGuild())
                    return Refuse(60);
                return person.CanLearnFromBook(character.GetSlot(), place, item, result) && CheckBuff();
            case ItemClass::Scroll:
            case ItemClass::ActiveScroll:
                // CheckGrantedBuff is asked for scrolls only, so other classes may renew a buff
                // that still runs, as far as CheckBuff allows.
                if (!CheckManager() || !CheckGrantedBuff())
                    return false;
                if (Is({ 357 }) && !HasBuff(1) && !HasBuff(72))
                    return Refuse(98);
                return CheckBuff();
            case ItemClass::Crystal: return CheckClassChange() && CheckBuff();
            case ItemClass::Gem:
                // The level of the person counts here, which is the master's; a skin below goes by
                // the level of the member it is used on.
                if (person.GetLevel() < info.GetLevel())
                    return Refuse(11);
                // Such a gem names no kind that it would summon, so CheckEmploy has nothing to
                // judge and only a free place in the squad is asked for.
                if (info.GetKind() == 382 && info.GetSummonKind() < 1)
                    return pclLogic->GetPersonInfoManager().FindFreeSquadPlace(character.GetSlot()) > 0 ? CheckBuff()
                                                                                                        : Refuse(850);
                // An item with jewelMark skips the employment test, as it is not judged by whom it
                // summons.
                return (info.jewelMark || CheckEmploy(info.GetSummonKind())) && CheckBuff();
            // Refuse() is always false, so the expression is true only inside a house and
            // otherwise leaves code 79.
            case ItemClass::HouseMyHome: return character.GetInHouse() || Refuse(79);
            case ItemClass::SolSkin:
                return sol.GetLevel() < info.GetLevel() ? Refuse(11) : IsLent(sol) ? Refuse(97) : true;
            default: return CheckManager() && CheckBuff();
        }
    }

    // What lasts is not used again before it has run out.
    bool CheckGrantedBuff()
    {
        const PackedTime* const now = pclLogic->GetCurDateTime();
        const int32_t buff = info.GetUseIndex();
        // Passes when there is no current time, when the item grants no buff, or when no time of
        // that buff remains.
        return now && buff != BuffEntry::kNone && person.GetBuffs().GetRemaining(*now, buff) > GameMinutes(0)
                   ? Refuse(40)
                   : true;
    }

    bool CheckManager()
    {
        // result is handed over so that the item manager can put its own reason there.
        return pclLogic->GetItemManager().CheckUseCondition(item.unique, person, place, &result, place);
    }

    bool CheckBuff()
    {
        const int32_t buff = info.GetUseIndex();
        int32_t reason;
        // reason is read only after CanUseBuff has refused. Of its reasons only 2 has a code,
        // which carries the buff as its value; the rest end as a bare false.
        if (buff == BuffEntry::kNone || cltBuffInfo::CanUseBuff(buff, &person, reason))
            return true;
        return reason == 2 ? Refuse(82, buff) : false;
    }

    cltPersonInfoChild& person;
    cltCharClient& character;
    const cltItemInfo& info;
    const cltItem& item;
    const int32_t place;
    // Must stay declared before kind: members are initialised in this order, and kind is taken
    // from sol.
    cltSolInfo& sol;
    const cltKindInfo* const kind;
    cltServerResponseValue& result;
};

bool cltPersonInfoChild::CheckItemUse(
    CharSlot slot, int16_t position, int32_t place, const cltItem& item, cltServerResponseValue& result, bool extra)
{
    // Cleared first, so a caller who gets false with code 0 knows that there is no reason to show.
    result = {};
    const cltItemInfo* const info = FindItemInfo(item);
    cltCharClient* const character = FindCharacter(slot);
    return info && character && GetSol(place) &&
           ItemUseCheck(*this, *character, *info, item, place, result).Run(position, extra);
}

// Skill books and skill points: codes 20 no free skill or learned to the end, 21 no points, 22 the book is too low,
// 48 the member has another skill of which everybody learns one.
bool cltPersonInfoChild::CanRaiseMagic(
    CharSlot slot, int32_t place, SkillId skill, cltServerResponseValue& result) const
{
    const cltSolInfo* const sol = GetSol(place);
    if (!FindCharacter(slot) || !sol || !sol->IsUsed())
        return false;
    // An item that teaches nothing has no skill to judge and passes here, as does a number above
    // 1199.
    if (!skill || skill.value > 1199)
        return true;
    const auto refuse = [&](int32_t code)
    {
        result = { code, 0, 0, 0 };
        return false;
    };
    if (sol->GetSkillPoints() < 1)
        return refuse(21);

    const auto& slots = sol->GetRecord().skills;
    const int32_t grade = sol->GetGrade(), level = GetSkillSlotLevel(slots, skill);
    const auto& skills = pclLogic->GetSkillManager();
    const int32_t max = skills.GetMaxSkillLevel(skill, grade);
    // A member of grade 2 may have four, and the number of slots sets the upper end.
    const int32_t room = std::min(grade + 2, int32_t(std::size(slots))); // that many magics he may have
    // A negative level means that he does not know the skill yet, and then a free slot counts. For
    // a known one the level counts: at 5 of 5 it is refused, and a max of 0 sets no bound.
    if (level < 0 ? CountKnownSkillSlots(slots) >= room : max > 0 && level >= max)
        return refuse(20);
    // The skill itself is left out, so the one unique skill he has can still be raised.
    const bool hasOther = std::ranges::any_of(slots, [&](const SolSkillSlot& slot)
        { return slot.skill && SkillId(slot.skill) != skill && skills.IsUniqueSkill(slot.skill); });
    return hasOther && skills.IsUniqueSkill(skill) ? refuse(48) : true;
}

bool cltPersonInfoChild::CanLearnFromBook(
    CharSlot slot, int32_t place, const cltItem& book, cltServerResponseValue& result) const
{
    const cltItemInfo* const info = FindItemInfo(book);
    const SkillId skill = info ? info->GetTaughtSkill() : SkillId();
    // Has to come first: its success also proves that the member exists, so sol is used below
    // without a test.
    if (!CanRaiseMagic(slot, place, skill, result))
        return false;
    const cltSolInfo* const sol = GetSol(place);
    const int32_t level = GetSkillSlotLevel(sol->GetRecord().skills, skill), taught = info ? info->GetClassValue(3) : 0;
    // A book carries a skill up to its own level. With a book of 3, a member at 2 may learn and
    // one at 3 is refused with 22. A skill he does not know, or a book without a level, passes.
    if (!skill || level < 0 || taught <= 0 || level < taught)
        return true;
    result = { 22, 0, 0, 0 };
    return false;
}

// Finding an item to use

template <class Test>
static bool FindUsable(cltPersonInfoChild& person, CharSlot slot, Test test, int16_t& unique, int16_t& position)
{
    const cltPItemInfo* const items = FindCharacter(slot) ? person.GetMaster().GetItemInfo() : nullptr;
    // Begins behind the worn slots, so only what is carried is found. Without a character items is
    // null and the loop does not start. unique and position are written only when something was
    // found.
    for (int32_t i = cltPItemInfo::kWornSlots; items && i < items->GetCount(); i++)
    {
        const cltItem& item = *items->GetRecord(i);
        const cltItemInfo* const info = item.unique > 0 ? FindItemInfo(item) : nullptr;
        if (!info || !test(*info, item, int16_t(i)))
            continue;
        unique = item.unique;
        position = int16_t(i);
        return true;
    }
    return false;
}

bool cltPersonInfoChild::FindCarriedItemOfKind(
    CharSlot slot, int32_t useKind, int16_t& unique, int16_t& position, bool check)
{
    // Takes up the refusals and is thrown away, so this search tells only whether an item was
    // found. FindItemOfKind keeps some of the reasons.
    cltServerResponseValue result;
    return FindUsable(
        *this, slot,
        [&](const cltItemInfo& info, const cltItem& item, int16_t i)
        { return info.GetKind() == useKind && (!check || CheckItemUse(slot, i, 0, item, result, false)); },
        unique, position);
}

bool cltPersonInfoChild::FindCarriedItemOfSubKind(CharSlot slot, int32_t useKind, int32_t subKind, bool check)
{
    cltServerResponseValue result;
    // Needed only to satisfy FindUsable; they are not read afterwards.
    int16_t unique, position;
    return FindUsable(
        *this, slot,
        [&](const cltItemInfo& info, const cltItem& item, int16_t i)
        {
            return info.GetKind() == useKind && info.GetSubKind() == subKind &&
                   (!check || CheckItemUse(slot, i, 0, item, result, false));
        },
        unique, position);
}

bool cltPersonInfoChild::FindItemOfKind(
    CharSlot slot, int32_t useKind, bool check, cltItem& out, uint8_t& container, int16_t& position)
{
    // The marks tell of this search alone, so the old ones go even when it ends at once.
    std::ranges::fill(refusalMarks, 0);
    const cltPItemInfo* const items = FindCharacter(slot) ? GetMaster().GetItemInfo() : nullptr;
    if (!items)
        return false;
    const auto fits = [&](const cltItem& item, int16_t i, bool second)
    {
        const cltItemInfo* const info = item.unique > 0 ? FindItemInfo(item) : nullptr;
        if (!info || info->GetKind() != useKind)
            return false;
        cltServerResponseValue result;
        if (!check || CheckItemUse(slot, i, 0, item, result, false))
            return true;
        // The marks add up over every refused item, so after a search without success several may
        // be set. The third is kept only for items of the second container.
        refusalMarks[0] |= result.code == 1;
        refusalMarks[1] |= result.code == 13;
        refusalMarks[2] |= second && result.code == 8;
        return false;
    };
    // The second container is searched first, so an item there is taken before one of the same
    // kind in the bags. It has no worn slots and starts at 0.
    for (const bool second : { true, false })
    {
        const int32_t first = second ? 0 : cltPItemInfo::kWornSlots;
        for (int32_t i = first; i < (second ? items->GetSecondCount() : items->GetCount()); i++)
        {
            const cltItem& item = second ? *items->GetSecondRecord(i) : *items->GetRecord(i);
            if (!fits(item, int16_t(i), second))
                continue;
            out = item;
            // The bool becomes 1 for the second container and 0 for the bags, and position counts
            // within that one.
            container = second;
            position = int16_t(i);
            return true;
        }
    }
    return false;
}

// out must have room for nine places, one for each member of the squad. True means that the item
// is of a sort that can have targets; count may still be 0.
bool cltPersonInfoChild::CollectItemTargets(uint8_t limit, int16_t unique, uint8_t* out, int32_t& count) const
{
    count = 0;
    const cltItemInfo* const info = FindItemInfo({ unique });
    const bool revives = info && (info->GetKind() == 26 || info->GetKind() == 65);
    if (limit >= kSquad || !info || (!revives && info->statusMask.IsEmpty()))
        return false;
    for (int32_t place = 0; place < kSquad; place++)
    {
        const cltSolInfo& sol = sols[size_t(place)];
        if (!sol.IsUsed())
            continue;
        const cltSolStatus& status = statuses[size_t(place)];
        // A stun counter above 0 counts as suffering even if the flag itself is not set, provided
        // that the item cures STATUS_SYNCOPE.
        const bool stunned =
            info->statusMask.Has(STATUS_SYNCOPE) && (status.stunCounts[0] > 0 || status.stunCounts[1] > 0);
        const bool suffers = stunned || status.flags.Meets(info->statusMask);
        // What revives takes the dead only. Everything else takes the living who suffer from
        // something that the item cures.
        if (revives ? sol.GetLife() < 1 : sol.GetLife() > 0 && suffers)
            out[count++] = uint8_t(place);
    }
    return true;
}
