// What the player reads about a skill.
#include "base/NamedText.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/common/Texts.h"

#include <algorithm>
#include <cstdlib>

// Builds the text of a skill line by line in a growing string and copies it into the caller's
// fixed buffer at the end. MakeMagicDesc starts from a squad member's skill slot,
// MakeGaugeSkillDesc from a learned gauge skill of the master. Both look up the magic, write a few
// head lines, pack the levels and intelligence into a SkillUse and let AppendEffects and then
// AppendFollowUp add the rest. When no magic is found they return false and leave the buffer
// untouched.
static constexpr const char16_t* kLineEnd = u"\r\n";

static const MagicAttribute* FindMagic(int32_t magic, const cltSolInfo& sol)
{
    // The same magic can differ by the grade and member type of the one who uses it, so both go
    // into the lookup.
    const MagicAttribute* const found =
        pclLogic->GetMagicManager().GetAttribute(magic, sol.GetGrade(), sol.GetMemberType(), 0, 6);
    // An empty record counts as no record, so callers need only one null test.
    return found && !found->IsEmpty() ? found : nullptr;
}

// At which level, and whose.
struct SkillUse
{
    // Filled and unpacked by position, and all three have the same type: a changed order would
    // still compile but mix up the numbers. The last is the person's own level, not the skill's.
    int32_t level, intelligence, master;
};

static int32_t GetShownIntelligence(const cltSolInfo& sol)
{
    cltParametaBox box;
    box.Set(&const_cast<cltSolInfo&>(sol)); // Action leaves him as he is
    // If the box can't be worked out, intelligence counts as 0 and the description is still
    // written.
    return box.Action() ? box.shownInt : 0;
}

// Some magics say with a text of their own what their last columns hold.
static std::u16string DescribeSpecial(const MagicAttribute& magic, int32_t level)
{
    // Held as a double so that the divisions below keep their fractions: 250 / 100 shows 2.5.
    const double value = magic.value107;
    // A zero gives an empty string, without even a line end, so nothing appears for it.
    const auto line = [](int32_t text, double shown)
    { return shown == 0 ? std::u16string() : Format(GetText_Magic(text), shown) + kLineEnd; };
    switch (magic.magic)
    {
        case 833: return line(2021, value);
        case 951:
        case 1029: return line(2138, value / 100);
        case 958: return line(2139, value);
        case 961: return line(2140, value);
        case 965:
        case 966: return line(2141, value);
        case 1059: return line(2358, value * level / 100);
        case 1060: return line(2359, value);
        // Grows with the level but stops at 100: a value of 500 at level 10 gives 50, at level 30
        // it would be 150 and shows 100.
        case 1061: return line(2360, std::min(value * level / 100, 100.0));
        default: return {};
    }
}

// A line for everything that the magic changes at this level.
static void AppendEffects(
    std::u16string& text, const char16_t* heading, const MagicAttribute& magic, const SkillUse& use)
{
    // The position in growthTexts is the index handed to GetGrowth, so the order must match the
    // order of growths there. The reduction texts are picked by value101, counted from 1.
    static constexpr int32_t growthTexts[] = { 128, 129, 2008, 2009, 130, 131, 132, 133, 1531, 184, 769 },
                             reductionTexts[] = { 2022, 2023, 2024 };
    const auto [level, intelligence, master] = use;
    std::u16string lines;
    // Zero values write no line. The value keeps its own type on the way to Format, because whole
    // numbers and fractions need different format marks.
    const auto add = [&](int32_t id, auto value)
    {
        if (value != 0)
            lines += Format(GetText_Magic(id), value) + kLineEnd;
    };
    // The sign goes in as a text of its own and the number without it: -5 is passed as "-" and 5.
    const auto addSigned = [&](int32_t id, int32_t value)
    {
        if (value != 0)
            lines += Format(GetText_Magic(id), value < 0 ? u"-" : u"+", std::abs(value)) + kLineEnd;
    };
    for (int32_t i = 0; i < int32_t(std::size(growthTexts)); i++)
        add(growthTexts[i], magic.GetGrowth(i, level, master));
    // The rest counts hundredths: value 12 with rest 50 shows +12.5%. Both parts are tested, so
    // that a power below one percent isn't dropped. A negative number brings its own minus, hence
    // the empty sign.
    if (const auto power = magic.GetPowerValue2(level, intelligence, 100, master); power.value != 0 || power.rest != 0)
        lines += std::u16string(GetText_Magic(134)) + (power.value < 0 || power.rest < 0 ? u"" : u"+") +
                 Format(u"%.1f%%]", double(power.value) + double(power.rest) / 100) + kLineEnd;
    add(135, magic.GetPowerValue(level, intelligence, 100, master));
    add(148, magic.GetValue63(level, 100, master).value);
    // This value is stored as a reduction, so it is turned round: 10 shows as -10. The line for
    // value95 further down uses the same text but takes its sign as it stands.
    addSigned(196, -magic.value74);
    add(136, double(magic.GetRateValue(level, 100, master)));
    // A value101 outside 1 to 3 has no text and is skipped. The sum is in tenths and loses its
    // fraction: level 5 with value103 20 and value102 55 gives 155 / 10 = 15, shown as -15. The
    // reduction stops at 100.
    if (magic.value101 >= 1 && magic.value101 <= int32_t(std::size(reductionTexts)))
        add(reductionTexts[magic.value101 - 1], -std::min(100, (level * magic.value103 + magic.value102) / 10));
    lines += DescribeSpecial(magic, level);
    addSigned(929, magic.GetValue93(level, master));
    addSigned(196, magic.value95);
    if (magic.value96)
        lines += std::u16string(GetText_Magic(1298)) + kLineEnd;
    // The heading is written only once there is a line to stand under it.
    if (!lines.empty())
        text += std::u16string(heading) + kLineEnd + lines;
}

// The magic that follows is told too, but for two that only show something.
static void AppendFollowUp(
    std::u16string& text, const MagicAttribute& magic, const cltSolInfo& sol, const SkillUse& use)
{
    const MagicAttribute* const next = magic.secondMagic > 0 && magic.secondMagic != 812 && magic.secondMagic != 814
                                           ? FindMagic(magic.secondMagic, sol)
                                           : nullptr;
    // Only one step is followed: the secondMagic of this one isn't read, so two magics that name
    // each other can't loop. It is reckoned with the level and intelligence of the first.
    if (next)
        AppendEffects(text, GetText_Magic(1385), *next, use);
}

bool cltPersonInfoChild::MakeMagicDesc(int32_t place, int32_t skillSlot, char16_t (&text)[1024]) const
{
    // Each lookup passes a null on to the next, so the single test of magic covers a missing
    // member, slot, skill record or magic.
    const cltSolInfo* const sol = GetSol(place);
    const SolSkillSlot* const slot = sol ? sol->GetSkill(skillSlot) : nullptr;
    const SkillRecord* const skill = slot ? FindSkillRecord(slot->skill) : nullptr;
    const MagicAttribute* const magic = skill ? FindMagic(skill->GetMagic(), *sol) : nullptr;
    if (!magic)
        return false;

    // A slot at level 0 is described as if at level 1.
    const int32_t level = std::max<int32_t>(slot->level, 1);
    std::u16string all = std::u16string(skill->name) + kLineEnd + kLineEnd;
    // The level told is one below the level reckoned with, but at least 1: slot levels 1 and 2
    // both show 1, level 5 shows 4. Mana cost and effects use the full level.
    all += Format(GetText_Magic(123), std::max(level - 1, 1)) + kLineEnd;
    all += Format(GetText_Magic(124), magic->GetManaCost(level)) + kLineEnd;
    all += Format(GetText_Magic(125), magic->target) + kLineEnd;
    all += Format(GetText_Magic(126), magic->reach) + kLineEnd;
    // Without a weapon group, the mask names the weapons one by one, a line for each. Type 0 is
    // left out, and so is a type that has no name.
    if (magic->weaponGroup == 0)
        for (int32_t type = 1; type < kWeaponTypes; type++)
            if (const char16_t* const name = magic->weaponMask & WeaponBit(WeaponType(type))
                                                 ? pclLogic->GetAttackTypeInfoManager().GetWpnTypeName(WeaponType(type))
                                                 : nullptr)
                all += Format(GetText_Magic(127), name) + kLineEnd;
    if (magic->value83 > 0)
        all += Format(GetText_Magic(322), magic->value83) + kLineEnd;
    // The intelligence is that of the member who has the skill, the last level that of the person
    // he belongs to.
    const SkillUse use{ level, GetShownIntelligence(*sol), GetLevel() };
    AppendEffects(all, GetText_Magic(155), *magic, use);
    AppendFollowUp(all, *magic, *sol, use);
    CopyText(text, std::size(text), all);
    return true;
}

bool cltPersonInfoChild::MakeGaugeSkillDesc(int32_t id, char16_t (&text)[512]) const
{
    // What isn't learned is never looked up. The master's grade and member type choose the record,
    // whoever else is in the squad.
    const MagicAttribute* const magic =
        gageSkills.IsLearned(id) ? FindMagic(pclLogic->GetBattleGageSkillManager().GetMagicIndex(id), GetMaster())
                                 : nullptr;
    const cltSkillManager& names = pclLogic->GetSkillManager();
    // The name is found backwards, from the magic to a skill that has it. Without such a skill the
    // name stays empty and the description is still made.
    const SkillRecord* const skill = magic ? names.GetSkill(names.FindSkillIndexByMagic(magic->magic)) : nullptr;
    if (!magic)
        return false;
    char16_t name[256];
    FormatNamedText(name, GetText_Magic(1614), u"SkillName", skill ? skill->name : u"");
    std::u16string all = std::u16string(name) + u"\n\r" + Format(GetText_Magic(123), 1) + kLineEnd;
    all += Format(GetText_Magic(1620), 10'000) + kLineEnd;
    // A gauge skill is always reckoned at level 1, so only the master's intelligence and level
    // change its numbers.
    const SkillUse use{ 1, GetShownIntelligence(GetMaster()), GetLevel() };
    AppendEffects(all, GetText_Magic(155), *magic, use);
    AppendFollowUp(all, *magic, GetMaster(), use);
    CopyText(text, std::size(text), all);
    return true;
}
