#include "dialogs/mercenary/KindDetails.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/AttackWords.h"
#include "game/common/cltAttackTypeInfoManager.h"
#include "game/world/cltSkillManager.h"
#include "present/SolNotifyTable.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DialogForm.h"

#include <set>

std::array<int32_t, 6> GetKindStats(const cltKindInfo& kind)
{
    enum Stat : int32_t
    {
        kStrength,
        kDexterity,
        kVitality,
        kWits,
    };
    constexpr int32_t powerBase = 200;
    return { kind.GetStat(kStrength), kind.GetStat(kWits), kind.GetStat(kDexterity), kind.GetStat(kVitality),
        kind.GetMaxDamage(), kind.GetMaxPower() + powerBase };
}

KindSkills FindKindSkills(const cltKindInfo& kind)
{
    constexpr int32_t attack = -1, firstBook = 130, lastBook = 20128, books = 34, taughtSkill = 1;
    constexpr uint32_t forHeroes = 0x40000;
    std::set<int32_t> plain{ attack }, special;
    if (const int32_t own = pclClient->GetSkillManager()->FindSkillIndexByMagic(kind.GetMagic(0)); own > 0)
        plain.insert(own);
    for (int32_t unique = firstBook; unique <= lastBook; unique++)
    {
        const cltItemInfo* const info = FindItemInfo(unique);
        const int32_t skill = info && info->GetClass() == books ? info->GetClassValue(taughtSkill) : 0;
        const bool isAllowed =
            skill > 0 && (!info->HasClassRestriction() || kind.HasVariantAtbFlag(info->GetClassMask(0), 0) ||
                             kind.HasVariantAtbFlag(info->GetClassMask(1), 1));
        if (isAllowed)
            (info->HasFlag(forHeroes) && kind.HasAtbFlag(KindFlag::HERO) ? special : plain).insert(skill);
    }
    return { { plain.begin(), plain.end() }, { special.begin(), special.end() } };
}

std::u16string DescribeAttack(const cltKindInfo& kind)
{
    const cltAttackTypeInfoManager* const attacks = pclClient->GetAttackTypeInfoManager();
    const AttackTypeInfo* const attack = attacks ? attacks->GetAttackTypeInfo(kind.GetAttackType()) : nullptr;
    const char16_t* const type = GetAttackTypeName(kind.GetAttackClass(), 0);
    const char16_t* const area = attack ? GetAttackGridName(attack->grid) : nullptr;
    return Format(u"%s %s\r\n", type ? type : u"", area ? area : u"") +
           InterfaceText(414).With(u"$minpower", int32_t(kind.GetMinPower()), u"$maxpower", int32_t(kind.GetMaxPower()),
               u"$incpower", int32_t(kind.GetIncPower()));
}

static std::u16string DescribeSkill(const cltKindInfo& kind, int32_t skill)
{
    if (const SkillRecord* const record = pclClient->GetSkillManager()->GetSkill(skill))
        return InterfaceText(6272).With(
            u"skillname", GetSkillNameText(*record), u"skilldesc", GetSkillDescText(*record));
    return InterfaceText(912).Get() + (u"\r\n" + DescribeAttack(kind));
}

void ShowSkills(std::span<CDUIButton* const> buttons, const std::vector<int32_t>& skills, const cltKindInfo& kind)
{
    for (size_t i = 0; i < buttons.size(); i++)
        if (SetSkillButtonIcon(buttons[i], i < skills.size() ? skills[i] : 0))
            buttons[i]->SetToolTipText(DescribeSkill(kind, skills[i]));
}

const SolNotifyImage* ShowKindPicture(CDUIImageStatic& picture, const cltKindInfo& kind)
{
    const auto* const table = pclClient->GetSolNotify();
    const SolNotifyImage* const image = table ? table->FindImageForKind(&kind) : nullptr;
    if (!image)
        SetCharPortrait(&picture, kind.GetKind(), true);
    else
    {
        picture.SetTexture(image->path.c_str());
        picture.SetTextureRect({ 0, 0, picture.GetWidth(), picture.GetHeight() });
    }
    return image;
}
