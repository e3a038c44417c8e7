// What the player reads about a skill.
#include "base/NamedText.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/CMagicMgr.h"
#include "game/common/Texts.h"
#include "game/common/cltAttackTypeInfoManager.h"
#include "game/world/cltBattleGageSkillManager.h"
#include "game/world/cltSkillManager.h"

static constexpr const char16_t* kLineEnd = u"\r\n";

static const MagicAttribute* FindMagic(int32_t magic, const cltSolInfo& sol)
{
    const CMagicMgr* const manager = pclLogic->GetMagicManager();
    const MagicAttribute* const found =
        manager ? manager->GetAttribute(magic, sol.GetGrade(), sol.GetMemberType(), 0, 6) : nullptr;
    return found && !found->IsEmpty() ? found : nullptr;
}

// A line for everything that the magic changes at this level.
static void AppendEffects(
    std::u16string& text, const char16_t* heading, const MagicAttribute& magic, int32_t level, int32_t masterLevel)
{
    static constexpr int32_t growthTexts[] = { 128, 129, 2008, 2009, 130, 131, 132, 133, 1531, 184, 769 };
    std::u16string lines;
    for (int32_t i = 0; i < int32_t(std::size(growthTexts)); i++)
        if (const int32_t value = magic.GetGrowth(i, level, masterLevel); value != 0)
            lines += Format(GetText_Magic(growthTexts[i]), value) + kLineEnd;
    if (const auto power = magic.GetPowerValue2(level, 0, 100, masterLevel); power.value != 0 || power.rest != 0)
        lines += std::u16string(GetText_Magic(134)) + (power.value < 0 || power.rest < 0 ? u"" : u"+") +
                 Format(u"%.1f%%]", double(power.value) + double(power.rest) / 100) + kLineEnd;
    if (magic.flags & MagicAttribute::UsesUpCaster)
        lines += Format(GetText_Magic(196), u"+", 1) + kLineEnd;
    if (!lines.empty())
        text += std::u16string(heading) + kLineEnd + lines;
}

// The magic that follows is told too, but for two that only show something.
static void AppendFollowUp(
    std::u16string& text, const MagicAttribute& magic, const cltSolInfo& sol, int32_t level, int32_t masterLevel)
{
    const MagicAttribute* const next = magic.secondMagic > 0 && magic.secondMagic != 812 && magic.secondMagic != 814
                                           ? FindMagic(magic.secondMagic, sol)
                                           : nullptr;
    if (next)
        AppendEffects(text, GetText_Magic(1385), *next, level, masterLevel);
}

bool cltPersonInfoChild::MakeMagicDesc(int32_t place, int32_t skillSlot, char16_t (&text)[1024]) const
{
    const cltSolInfo* const sol = GetSol(place);
    const SolSkillSlot* const slot = sol ? sol->GetSkill(skillSlot) : nullptr;
    const cltSkillManager* const skills = pclLogic->GetSkillManager();
    const SkillRecord* const skill = slot && skills ? skills->GetSkill(slot->skill) : nullptr;
    const MagicAttribute* const magic = skill ? FindMagic(skill->GetMagic(), *sol) : nullptr;
    if (!magic)
        return false;

    const int32_t level = slot->level > 1 ? slot->level - 1 : 1;
    std::u16string all = std::u16string(skill->name) + kLineEnd + kLineEnd;
    all += Format(GetText_Magic(123), level) + kLineEnd;
    all += Format(GetText_Magic(124), magic->GetManaCost(level) / 10) + kLineEnd;
    all += Format(GetText_Magic(125), magic->target) + kLineEnd;
    all += Format(GetText_Magic(126), magic->reach) + kLineEnd;
    if (const auto* const types = pclLogic->GetAttackTypeInfoManager();
        types && magic->weaponGroup == 0 && magic->weaponMask)
        for (int32_t type = 1; type < 15; type++)
            if (const char16_t* const name = magic->weaponMask >> type & 1 ? types->GetWpnTypeName(type) : nullptr)
                all += Format(GetText_Magic(127), name) + kLineEnd;
    AppendEffects(all, GetText_Magic(155), *magic, level, GetLevel());
    AppendFollowUp(all, *magic, *sol, level, GetLevel());
    CopyText(text, std::size(text), all);
    return true;
}

bool cltPersonInfoChild::MakeGaugeSkillDesc(int32_t id, char16_t (&text)[512]) const
{
    const cltBattleGageSkillManager* const skills = pclLogic->GetBattleGageSkillManager();
    const MagicAttribute* const magic =
        skills && gageSkills.IsLearned(id) ? FindMagic(skills->GetMagicIndex(id), GetMaster()) : nullptr;
    const cltSkillManager* const names = pclLogic->GetSkillManager();
    const SkillRecord* const skill =
        magic && names ? names->GetSkill(names->FindSkillIndexByMagic(magic->magic)) : nullptr;
    if (!magic)
        return false;
    char16_t name[256];
    FormatNamedText(name, GetText_Magic(1614), u"SkillName", skill ? skill->name : u"");
    std::u16string all = std::u16string(name) + u"\n\r" + Format(GetText_Magic(123), 1) + kLineEnd;
    all += Format(GetText_Magic(1620), 10'000) + kLineEnd;
    AppendEffects(all, GetText_Magic(155), *magic, 1, GetLevel());
    AppendFollowUp(all, *magic, GetMaster(), 1, GetLevel());
    CopyText(text, std::size(text), all);
    return true;
}
