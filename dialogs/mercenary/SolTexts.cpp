/*
 * Writes what dialogs show about a mercenary or the hero, by putting his figures into forms from
 * the interface texts. The battle, general and summary texts each work their figures out anew in a
 * local cltParametaBox: Set names the member, Action computes, and only then are the fields read.
 * Lists of bonuses and specialisations come back empty when there is nothing to list, so their
 * headings vanish with them and callers can append them unconditionally. What depends on the
 * player's own character falls back to nothing while he has none.
 */
#include "dialogs/mercenary/SolTexts.h"

#include "base/NamedText.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/ParameterSteps.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltHeroSpecializationTable.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/char/cltSolInfo.h"
#include "game/cltClient.h"
#include "game/common/ClassTypes.h"
#include "game/common/DateTexts.h"
#include "game/common/TextId.h"
#include "game/common/Texts.h"
#include "game/item/EquipmentSums.h"
#include "game/item/cltPItemInfo.h"

// Pairs alternate between the name of a mark in the form and its value. In this file names with a
// leading $ go with numbers and the others with strings. The finished text passes through a buffer
// of 2048 characters, so a form with its values has to fit there.
template <class... Pairs>
static std::u16string Fill(int32_t interfaceText, const Pairs&... pairs)
{
    char16_t text[2048];
    FormatNamedText(text, GetText_Interface(interfaceText), pairs...);
    return text;
}

// How much of a value the hero's buff gave.
static std::u16string Bonus(int32_t value)
{
    // Zero or less gives a single space, not an empty string, so the mark in the form still
    // receives a text.
    return value > 0 ? Format(std::u16string_view(GetText_Interface(5866)), value) : u" ";
}

// Adds up the player's running buffs of one kind, whichever member is being described. Without an
// own character it is 0.
static int32_t TimedEffect(int32_t kind)
{
    const cltCharClient* const self = FindOwnChar();
    return self ? self->SumBuffValue1(kind) : 0;
}

// The box must already be computed for this same member, as only the sockets of worn items are
// added here. A member without item information gets the rate of the box alone.
int32_t GetHitRate(const cltSolInfo& member, const cltParametaBox& box)
{
    constexpr int32_t hitOption = 13; // of sockets
    const cltPItemInfo* const items = member.GetItemInfo();
    return box.hitRate + (items ? SumEquipOption(items->GetWorn(), hitOption, IsHeroKindIndex(member.GetKind()),
                                      member.GetRecord().memberType)
                                : 0);
}

// What strengthens the player helps only those who are with him.
std::u16string MakeBattleText(cltSolInfo& member, bool isHero, bool isInSquad)
{
    // These two hide the file's functions of the same names, so the long list below need not ask
    // about the squad. The leading :: reaches the outer ones; outside the squad they yield 0 and a
    // space.
    const auto TimedEffect = [&](int32_t kind) { return isInSquad ? ::TimedEffect(kind) : 0; };
    const auto Bonus = [&](int32_t value) { return isInSquad ? ::Bonus(value) : std::u16string(u" "); };
    constexpr int32_t strengthByte = 0, dexterityByte = 1, vitalityByte = 2, witsByte = 3;
    constexpr int32_t plainMove = 100, shownMore = 200;
    cltParametaBox box;
    box.Set(&member);
    box.Action();
    // One bonus point counts as five of the stat: 3 points show as 15.
    const auto given = [&](int32_t stat) { return 5 * member.GetBonusPoint(stat); };
    const auto fill = [&](int32_t form)
    {
        // The strings behind the c_str() calls are temporaries that live until this whole
        // statement ends, which covers the call to Fill. Do not move those pointers into
        // variables. Magic defence is shown 200 higher than the box holds it: 30 becomes 230,
        // before timed effects.
        return Fill(form, u"$life", member.GetLife(), u"$maxlife", box.maxLife, u"bonuslife",
            Bonus(box.heroBonus.life).c_str(), u"$mana", member.GetMana(), u"$maxmana", box.maxMana, u"$str", box.str,
            u"$addstr", given(strengthByte), u"$int", box.intelligence, u"$addint", given(witsByte), u"heroint",
            Bonus(box.heroBonus.intelligence).c_str(), u"$dex", box.dex, u"$adddex", given(dexterityByte), u"$vit",
            box.vit, u"$addvit", given(vitalityByte), u"$mindamage", box.GetMinAttack(), u"$maxdamage",
            box.GetMaxAttack(), u"herodamage", Bonus(box.heroBonus.attack).c_str(), u"$def", box.defence, u"herodef",
            Bonus(box.heroBonus.defence).c_str(), u"$magicdef", box.magicDefence + shownMore + TimedEffect(18),
            u"heromdef", Bonus(box.heroBonus.magicDefence).c_str(), u"$battlepower", member.GetBattlePower(),
            u"$deathblow", box.critical + TimedEffect(15), u"herodeathblow", Bonus(box.heroBonus.critical).c_str(),
            u"$escaperate", box.GetEscapeRate() + TimedEffect(17), u"$hitrate",
            GetHitRate(member, box) + TimedEffect(14), u"herohitrate", Bonus(box.bonusA).c_str(), u"$serieshitrate",
            box.seriesHit + TimedEffect(16), u"heroserieshitrate", Bonus(box.bonusB).c_str(), u"$activepower",
            box.activePower + TimedEffect(19), u"heroactivepower", Bonus(member.GetRecord().heroBuffPower[0]).c_str(),
            u"addmove", Bonus(member.GetRecord().heroBuffPower[1]).c_str());
    };
    // Both forms draw on the same list of values, so a mark added to either one belongs in that
    // list.
    std::u16string text = fill(5831) + fill(6070);
    if (!isHero || !member.GetItemInfo())
        return text;
    // Only a hero with item information gets this line. The 100 is a base on top of his equipment:
    // a value of 15 reads 115.
    return text + Format(std::u16string_view(GetText_Interface(5870)), member.GetEquipmentValue() + plainMove);
}

// Only gains above zero get a line, and without any the result is empty, heading included.
std::u16string MakeBonusText(const SolRecord& record)
{
    constexpr int32_t title = 5834, firstLabel = 5346, activePower = 7341;
    std::u16string lines;
    const auto add = [&](int32_t label, SolRecord::Given bonus)
    {
        if (record.given[bonus] > 0)
            lines += Format(u"\r\n%s : %d", GetText_Interface(label), record.given[bonus]);
    };
    // Labels run parallel to the enumerators of SolRecord::Given: number 3 takes text 5349.
    // Reordering the enumerators would put wrong names to the values. Active power has a label
    // outside this run, so it is added by hand, ahead of the last item.
    for (int32_t i = 0; i < SolRecord::GivenItemAttackHigh; i++)
        add(firstLabel + i, SolRecord::Given(i));
    add(activePower, SolRecord::GivenActivePower);
    add(firstLabel + SolRecord::GivenItemAttackHigh, SolRecord::GivenItemAttackHigh);
    return lines.empty() ? lines : u"\r\n\r\n" + std::u16string(GetText_Interface(title)) + lines;
}

// What the player's collection adds to a member of that kind.
static std::u16string ListCollectionBonuses(const cltKindInfo* kind)
{
    constexpr int32_t bonuses = 17, firstName = 7327, amount = 7352, heading = 7319;
    cltCharClient* const self = FindOwnChar();
    std::u16string lines;
    // The tests for self and kind sit in the loop condition, so if either is missing the loop does
    // not start and the list stays empty. Each bonus is the sum of two lookups that differ only in
    // the flag.
    for (int32_t i = 0; self && kind && i < bonuses; i++)
        if (const int32_t value =
                GetCollectionBonus(*self, *kind, false, i) + GetCollectionBonus(*self, *kind, true, i);
            value > 0)
            lines += Format(u"\r\n<C02>%s : %s</C>", InterfaceText(firstName + i).Get(),
                InterfaceText(amount).With(u"BuffValue", GroupedNumber(value)));
    return lines.empty() ? lines : Format(u"\r\n\r\n<C04>%s</C>", InterfaceText(heading).Get()) + lines;
}

// The rest of the lease and the collection's bonuses follow the form only where they apply.
std::u16string MakeGeneralText(cltSolInfo& member, const char16_t* name)
{
    constexpr int32_t statsALevel = 5, maxLearned = 60;
    constexpr uint64_t learnsNothing = 0x2000000000000000;
    const SolRecord& record = member.GetRecord();
    const cltKindInfo* const kind = member.GetKindInfo();
    cltParametaBox box;
    box.Set(&member);
    box.Action();

    int32_t given = 0;
    // Counted in the same fives as the maximum below, so the two can be compared.
    for (const uint8_t points : record.allotted)
        given += 5 * points;
    const PackedTime* const now = pclClient->GetCurDateTime();
    char16_t birthday[64] = {};
    FormatDateText(record.birthday, birthday, std::size(birthday));
    // A kind that learns nothing, or an unknown one, shows 0 for both skill figures.
    const bool learns = kind && !kind->HasAtbFlag(learnsNothing);
    // The maximum of added stats grows by five a level from the second on: level 10 gives 9 * 5 =
    // 45. Age is the difference of calendar years, so someone born in December is 1 in January;
    // without a current time it is 0.
    std::u16string text = Fill(5832, u"charname", name, u"$level", member.GetLevel(), u"$8curexp", member.GetExp(),
        u"$8nextexp", box.GetNextLevelExp(), u"$bonuspoint", record.bonusPoints, u"$sumaddstatus", given,
        u"$maxaddstatus", (member.GetLevel() - 1) * statsALevel, u"$skillpoint", learns ? member.GetSkillPoints() : 0,
        u"$addskillpoint", learns ? maxLearned - record.learnedPoints : 0, u"birthday", birthday, u"$age",
        now ? int32_t(now->Year()) - int32_t(record.birthday.Year()) : 0);
    text += MakeBonusText(record);
    const bool isRented = IsRented(member);
    if (isRented && now)
    {
        char16_t left[128];
        FormatDurationText(*now, PeriodUntil(*now, record.period), left, std::size(left));
        text += Fill(5833, u"date", left);
    }
    return text + ListCollectionBonuses(kind);
}

// What the hero has specialised in, under a heading of its own.
static std::u16string ListSpecialization()
{
    constexpr int32_t heading = 5845, magicTexts = 4;
    cltPersonInfoChild* const self = FindOwnPerson();
    const cltHeroSpecializationTable& table = pclClient->GetHeroSpecialization();
    std::u16string lines;
    // Entries of level 0 and those whose code the table does not know are left out.
    if (self)
        for (const cltHeroSpecialization::Entry& entry : self->GetHeroSpecs().entries)
            if (const HeroSpecialization* const skill = entry.level ? table.FindByCode(entry.id) : nullptr)
                lines +=
                    Format(u"<C02>%s (Lv.%d / %d)</C>\r\n", TextId{ .table = magicTexts, .id = skill->values[0] }.Get(),
                        int32_t(entry.level), skill->maxPoints);
    return lines.empty() ? lines : InterfaceText(heading).Get() + (u"\r\n" + lines);
}

std::u16string MakeSkillText(const cltSolInfo& member)
{
    const cltKindInfo* const kind = member.GetKindInfo();
    const cltSkillManager& skills = pclClient->GetSkillManager();
    const std::u16string ownClass =
        kind ? GetClassName(kind->GetSelectedValue64(), kind->GetClassVariant()) : std::u16string();
    // Two sources of extra magic levels are shown as one sum.
    const int32_t heroMagic =
        member.GetRecord().heroBuffPower[2] + pclClient->GetHeroSpecialization().GetSubSkillBonus(&member);
    std::u16string text = Fill(5835, u"classtype", ownClass.c_str(), u"$addskill", SumSkillLevels(member),
        u"heromagiclevel", Bonus(heroMagic).c_str());
    // An unused slot has level 0 and so gets no name; it is skipped in the same way as a skill
    // without a name.
    for (const SolSkillSlot& slot : member.GetRecord().skills)
    {
        const std::u16string name = slot.level > 0 ? skills.GetSkillName(slot.skill) : std::u16string();
        if (name.empty())
            continue;
        // The level may exceed what the grade allows. Then the maximum is raised to it: level 7
        // with a limit of 5 reads 7 / 7.
        const int32_t max = std::max<int32_t>(skills.GetMaxSkillLevel(slot.skill, member.GetGrade()), slot.level);
        text += Format(u"<C02>%s (Lv.%d / %d)</C>\r\n", name, slot.level, max);
    }
    return kind && kind->HasAtbFlag(KindFlag::USERCHAR) ? text + ListSpecialization() : text;
}

// Values go in by position here, so their order must match the form's. Someone with less than 1
// life shows a battle power of 0.
std::u16string MakeSummaryText(cltSolInfo& sol, const char16_t* name)
{
    constexpr int32_t kForm = 1009, kShownMore = 200;
    cltParametaBox box;
    box.Set(&sol);
    box.Action();
    return InterfaceText(kForm).WithValues(name, int32_t(sol.GetLevel()), sol.GetLife(), box.maxLife, sol.GetMana(),
        box.maxMana, box.GetMinAttack(), box.GetMaxAttack(), box.defence, box.magicDefence + kShownMore,
        sol.GetLife() < 1 ? 0 : sol.GetBattlePower(), box.str, box.GetSolBonusD(), box.intelligence, box.GetSolBonusB(),
        box.dex, box.GetSolBonusC(), box.vit, box.GetSolBonusA());
}
