/*
 * Fills the skill controls that a derived window has bound. ShowKindSkills notes the kind, sets
 * the icons and shows the attack; later clicks go through PickSkill to ShowSkillEntry, which reads
 * the button's entry and the noted kind.
 */
#include "dialogs/league/DAVSkillPanel.h"

#include "dialogs/mercenary/KindDetails.h"
#include "game/char/Lookups.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/AttackWords.h"
#include "game/common/CommonTexts.h"
#include "game/league/cltDAVCharInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

void DAVSkillPanel::ShowKindSkills(int32_t kind)
{
    // Noted first, as the attack's text and the skill's area are both looked up by it.
    shownKind = kind;
    ShowSkillList(kind);
    ShowSkillEntry(kAttackSkill);
}

void DAVSkillPanel::ShowSkillList(int32_t kind)
{
    const auto* const set = pclClient->GetDAVChars().GetSkillSet(kind);
    if (!set)
        return;
    entries[0] = kAttackSkill;
    // Button 0 is the attack, so magic 0 lands on button 1. The set may hold at most five magics
    // for the six entries.
    for (size_t i = 0; i < set->magics.size(); i++)
        entries[i + 1] = pclClient->GetSkillManager().FindSkillIndexByMagic(set->magics[i]);
    for (size_t i = 0; i < entries.size(); i++)
        SetSkillButtonIcon(skillButtons[i], entries[i]);
}

void DAVSkillPanel::ShowSkillEntry(SkillId skill)
{
    // The attack has no use for a skill record: its words are made from the kind's own data.
    if (skill == kAttackSkill)
        return ShowAttack();
    const SkillRecord* const record = pclClient->GetSkillManager().GetSkill(skill);
    const cltKindInfo* const kind = FindKindInfo(shownKind);
    // An empty or unknown skill leaves the last title, text and picture in place.
    if (!record || !skill)
        return;
    skillTitle->SetText(record->name);
    skillText->SetText(GetSkillNameText(*record));
    if (kind)
        ShowSkillArea(*skillPicture, *kind, skill);
}

void DAVSkillPanel::ShowAttack()
{
    const cltKindInfo* const kind = FindKindInfo(shownKind);
    if (!kind)
        return;
    skillTitle->SetText(texts::Attack.Get());
    skillText->SetText(DescribeAttack(*kind));
    ShowSkillArea(*skillPicture, *kind, kAttackSkill);
}
