/*
 * Takes back levels of one skill of a squad member in exchange for stones. SetSkill picks the
 * member and the skill and shows the level that he has, LimitPoints holds the typed number of
 * points to it, and AskReset turns the points into a count of stones and asks. Only after the
 * player agrees does SendReset look for the stones, send the request and close the window.
 */
#include "dialogs/mercenary/CFMagicSkillInitDlg.h"

#include "base/NamedText.h"
#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/item/BagSearch.h"
#include "game/item/cltPItemInfo.h"
#include "game/starstone/CKZStoneUseManager.h"
#include "net/records/Mercenaries.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"
#include "ui/UiHost.h"

#include <algorithm>

const DialogLayout& CFMagicSkillInitDlg::Layout() const
{
    using D = CFMagicSkillInitDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(11306, u"statictext_title", DT_LEFT),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
        Bind<&D::name>(11307, u"colorstatic_skillname", kNoMouse),
        Unnamed<CDUIStatic>(11308, u"statictext_fromskillnum", kNoMouse),
        Unnamed<CDUIStatic>(11309, u"statictext_toskillnum", kNoMouse),
        Unnamed<CDUIButton>(11310, u"button_ok", Click<&D::AskReset>),
        Unnamed<CDUIButton>(11311, u"button_cancel", Click<&D::CloseDialog>),
        Bind<&D::count>(11312, u"editbox_skillnum", kLineLeft, kDigits, Change<&D::LimitPoints>),
        Bind<&D::max>(11313, u"statictext_maxskillnum", kLineLeft, kNoMouse),
        Bind<&D::picture>(11314, u"imagestatic_skillimage"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FMagicSkillInitDlg/DLG_FMagicSkillInitDlg.ddf",
        .dialog = u"dialog_magicskillinit",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFMagicSkillInitDlg, CFMagicSkillInitDlg::kId);

void CFMagicSkillInitDlg::OnCreate()
{
    constexpr int32_t kTop = 135;
    SetPosition(ui::ScreenSize().width / 2, kTop); // beside the skills
}

void CFMagicSkillInitDlg::SetSkill(int32_t place, SkillId newSkill)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    const cltSolInfo* const sol = self ? self->GetSol(place) : nullptr;
    const SkillRecord* const record = FindSkillRecord(newSkill);
    // An unknown member or skill leaves the former one in place, with its texts.
    if (!sol || !record)
        return;
    member = PickedMember::InSquad(place);
    skill = newSkill;
    // LimitPoints takes this as its upper bound, both below and on each change of the edit box, so
    // it is set first.
    level = std::max(GetSkillSlotLevel(sol->GetRecord().skills, skill), 0);
    max->SetText(Format(u"%d", level));
    name->SetText(record->name);
    SetSkillButtonIcon(picture, skill);
    LimitPoints();
}

void CFMagicSkillInitDlg::LimitPoints() { LimitNumber(count, level); }

void CFMagicSkillInitDlg::AskReset()
{
    constexpr int32_t kTitle = 1089, kQuestion = 1247;
    if (!member.IsThere())
        return CloseDialog();           // somebody else would forget it
    SetSkill(member.GetPlace(), skill); // it may have another level by now
    const int32_t points = int32_t(LimitNumber(count, level));
    // With 0 points no stone is looked up, and the test below ends it without a question.
    const cltItemInfo* const stone =
        points > 0 ? FindItemInfo({ pclClient->GetMagicStoneInfo().GetInitItem() }) : nullptr;
    if (!stone)
        return;
    char16_t question[512];
    // $Num is stones, not points: 3 points at 2 stones each ask for 6.
    FormatNamedText(question, MessageBoxText(kQuestion).WithValues(std::u16string(name->GetText())).c_str(),
        u"Itemname", stone->GetName(), u"$Num", points * pclClient->GetMagicStoneInfo().GetInitItemCount());
    // Copies go into the handler, since SetSkill may have put another skill in the window before
    // the answer comes.
    AskAbout(
        InterfaceText(kTitle), question,
        [this, whose = member, what = skill, points] { SendReset(whose, what, points); }, member);
}

void CFMagicSkillInitDlg::SendReset(const PickedMember& whose, SkillId ofSkill, int32_t points)
{
    constexpr int32_t kTooFew = 2946;
    const CKZStoneUseManager& stones = pclClient->GetMagicStoneInfo();
    const int32_t cost = points * stones.GetInitItemCount();
    const PickedItem found = BagSearch::Find(stones.GetInitItem());
    // Nothing is sent for a cost of 0, as when the stones per point are 0.
    if (cost < 1)
        return;
    // Too few stones bring the notice and leave the window open for a smaller number.
    if (!found.Find(cost))
        return Tell(NotifyText(kTooFew));
    Send(SkillResetByStones{ .place = whose, .skill = ofSkill, .points = points });
    CloseDialog();
}
