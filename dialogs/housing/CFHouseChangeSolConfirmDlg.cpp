/*
 * Asks the player to confirm that a mercenary begins to work in the house or stops, and then sends
 * the change. AskForSol and AskForEmployee store who it is and the direction, and both fill the
 * window through Ask. Commit works from this stored state, so one of them has to run before the
 * button is of use. When work begins it checks the conditions again; when work ends it sends the
 * id without these checks.
 */
#include "dialogs/housing/CFHouseChangeSolConfirmDlg.h"

#include "dialogs/housing/HouseSolTexts.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/housing/HouseJobs.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFHouseChangeSolConfirmDlg::Layout() const
{
    using D = CFHouseChangeSolConfirmDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(7669, u"imagestatic_portrait1BG"),
        Unnamed<CDUIImageStatic>(7670, u"imagestatic_portrait2BG"),
        Bind<&D::before>(7671, u"imagestatic_portrait1"),
        Bind<&D::after>(7672, u"imagestatic_portrait2"),
        Bind<&D::title>(7673, u"colorstatic_title"),
        Bind<&D::explanation>(7674, u"colorstatic_explain"),
        Bind<&D::message>(7675, u"colorstatic_confirmMsg"),
        Bind<&D::feeTitle>(7676, u"statictext_feeTitle"),
        Bind<&D::fee>(7677, u"statictext_fee"),
        Bind<&D::change>(7678, u"button_changeemployee", Click<&D::Commit>),
        Unnamed<CDUIButton>(7679, u"button_cancel", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseChangeSolDlg/DLG_HouseChangeSolConfirmDlg.ddf",
        .dialog = u"dialog_housechangesolconfirmdlg",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseChangeSolConfirmDlg, CFHouseChangeSolConfirmDlg::kId);

void CFHouseChangeSolConfirmDlg::OnCreate()
{
    SetPosition(pclClient->GetScreenWidth() / 2 - 130, pclClient->GetScreenHeight() / 2 - 180);
}

void CFHouseChangeSolConfirmDlg::Ask(
    int32_t from, int32_t to, int32_t titleText, const std::u16string& question, int32_t feeText, int32_t yes)
{
    title->SetText(InterfaceText(titleText).Get());
    message->SetText(question);
    SetCharPortrait(before, from, true);
    SetCharPortrait(after, to, true);
    feeTitle->SetText(InterfaceText(feeText).Get());
    // The same amount is shown in both directions, under different titles; Commit compares it with
    // the player's money only when work begins.
    SetMoney(fee, JobChangeRequest::kFee);
    change->SetText(InterfaceText(yes).Get());
    Show();
}

void CFHouseChangeSolConfirmDlg::AskForSol(int32_t place)
{
    constexpr int32_t kNotTheHero = 169;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltSolInfo* const sol = self ? self->GetSol(place) : nullptr;
    // Place 0 is the hero himself, who cannot be employed, so this case gets a message while an
    // empty place is passed over silently.
    if (place == 0)
        return Tell(NotifyText(kNotTheHero), kLineWhite);
    if (!sol || !sol->IsUsed())
        return;
    // The place is kept besides the id, because Commit uses it to find the mercenary in the squad
    // again.
    member = PickedMember::InSquad(place);
    id = sol->GetSolId();
    begins = true;
    Ask(sol->GetKind(), GetJobKind(sol->GetKind()), 3201,
        InterfaceText(3082).With(
            u"solname", self->GetSolName(place), u"employ", GetJobName(int32_t(GetJobTypeOfKind(sol->GetKind())))),
        3087, 3196);
}

void CFHouseChangeSolConfirmDlg::AskForEmployee(const HouseJobHolder& employee)
{
    // Clears the member that an earlier AskForSol may have left; an employee has no place in the
    // squad.
    member = {};
    id = employee.id;
    begins = false;
    Ask(employee.jobKind, employee.kind, 4076,
        InterfaceText(4077).With(u"employeename", GetJobName(int32_t(GetJobTypeOfJobKind(employee.jobKind))),
            u"solkind", FindKindName(employee.kind)),
        4079, 4081);
}

void CFHouseChangeSolConfirmDlg::Commit()
{
    constexpr int16_t kNoMoney = 169;
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (begins && !House().OwnsHouse())
        return Tell(NotifyText(JobChangeRequest::kNoHouse));
    // The window may have stood open for long.
    const cltSolInfo* const sol = self ? self->GetSol(member.GetPlace()) : nullptr;
    const cltCharClient* const hero = FindOwnChar();
    // If nobody is at the remembered place any more, the question has lost its subject and the
    // window closes. The lines below rely on this check when they use sol.
    if (begins && (!sol || !member.IsThere()))
        return CloseDialog();
    if (begins && sol->GetLife() <= 0)
        return Tell(NotifyText(1427));
    if (begins && (!self || self->GetMoney() < JobChangeRequest::kFee))
    {
        pclClient->QueueEffectSound(kNoMoney);
        return Tell(NotifyText(1429));
    }
    // Slot kinds 1 to 4 rule the change out without a message, as do a battle and a stay in a
    // house. Battle rooms count from 0, so a negative index means none.
    const bool isTaken = begins && sol->GetSlotKind() >= 1 && sol->GetSlotKind() <= 4;
    if (isTaken || (begins && (!hero || hero->IsInBattle() || hero->GetBattleRoomIndex() >= 0 || hero->GetInHouse())))
        return;
    JobChangeRequest request{ .id = id, .change = begins ? JobChange::Begins : JobChange::Ends };
    // The place is filled in just for one who leaves the squad; for an employee the id has to be
    // enough.
    if (begins)
        request.place = member;
    Send(request);
}
