#include "dialogs/league/DAVSkillPanel.h"

#include "dialogs/mercenary/KindDetails.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/AttackWords.h"
#include "game/common/CMagicMgr.h"
#include "game/common/cltAttackTypeInfoManager.h"
#include "game/world/cltSkillManager.h"
#include "present/managers/cltDAVCharInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

void DAVSkillPanel::ShowKindSkills(int32_t kind)
{
    shownKind = kind;
    ShowSkillList(kind);
    ShowSkillEntry(kAttack);
}

void DAVSkillPanel::ShowSkillList(int32_t kind)
{
    const auto* const table = pclClient->GetDAVChars();
    const auto* const set = table ? table->GetSkillSet(kind) : nullptr;
    const cltSkillManager* const skills = pclClient->GetSkillManager();
    if (!set || !skills)
        return;
    entries[0] = kAttack;
    for (size_t i = 0; i < set->magics.size(); i++)
        entries[i + 1] = set->magics[i] > 0 ? std::max(skills->FindSkillIndexByMagic(set->magics[i]), 0) : 0;
    for (size_t i = 0; i < entries.size(); i++)
        SetSkillButtonIcon(skillButtons[i], entries[i]);
}

void DAVSkillPanel::ShowSkillEntry(int32_t skill)
{
    if (skill == kAttack)
        return ShowAttack();
    const SkillRecord* const record =
        pclClient->GetSkillManager() ? pclClient->GetSkillManager()->GetSkill(skill) : nullptr;
    const cltKindInfo* const kind = FindKindInfo(shownKind);
    if (!record || skill < 1)
        return;
    skillTitle->SetText(GetSkillNameText(*record));
    skillText->SetText(GetSkillDescText(*record));

    constexpr int32_t kLastEnemy = 14, kOwnSheets = 2; // whom it may hit; whom it helps has other pictures
    const MagicAttribute* const magic =
        pclClient->GetMagicManager()->GetAttribute(record->GetMagic(), kind ? kind->GetGradeInfo().grade : 0);
    int32_t sheet = 0, cell = 0;
    if (magic && GetAttackGridPicture(magic->grid, sheet, cell))
        ShowArea(sheet + (magic->target >= 1 && magic->target <= kLastEnemy ? kOwnSheets : 0), cell);
}

void DAVSkillPanel::ShowAttack()
{
    constexpr int32_t kAttackSheet = 3;
    const cltKindInfo* const kind = FindKindInfo(shownKind);
    const cltAttackTypeInfoManager* const attacks = pclClient->GetAttackTypeInfoManager();
    const AttackTypeInfo* const attack = kind && attacks ? attacks->GetAttackTypeInfo(kind->GetAttackType()) : nullptr;
    int32_t sheet = 0, cell = 0;
    if (!attack)
        return;
    skillTitle->SetText(InterfaceText(912).Get());
    skillText->SetText(DescribeAttack(*kind));
    if (GetAttackGridPicture(attack->grid, sheet, cell))
        ShowArea(kAttackSheet, cell);
}

// Two columns of pictures; the second one begins a pixel further on.
void DAVSkillPanel::ShowArea(int32_t sheet, int32_t cell)
{
    constexpr int32_t kWidth = 256, kHeight = 86;
    const int32_t left = cell % 2 ? kWidth + 1 : 0, top = cell / 2 * kHeight;
    skillPicture->SetTexture(Format(u"DUI/Image/solinfo_256x86_attackarea_0%d.tga", sheet).c_str());
    skillPicture->SetTextureRect({ left, top, left + kWidth, top + kHeight });
}
