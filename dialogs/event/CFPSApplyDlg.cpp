/*
 * Lets the player apply for the stages or withdraw, and counts down the waiting, the start and the
 * exit. Show turns away players below the first level, places the window and starts the regular
 * Action, which redraws the texts from three Countdowns. Those are started through the setters in
 * the header and measured against the client's clock. Apply and Cancel switch the two buttons
 * themselves when they send their request, without waiting for an answer.
 */
#include "dialogs/event/CFPSApplyDlg.h"

#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/menu/MenuPopUp.h"
#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>

// Checked both when the window opens and when the player applies, and put into the refusal as
// $level.
static constexpr int32_t kFirstLevel = 30;

const DialogLayout& CFPSApplyDlg::Layout() const
{
    using D = CFPSApplyDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(15244, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(15245, u"imagestatic_explain", kNoMouse),
        Unnamed<CDUIStatic>(15246, u"statictext_title", MessageBoxText(1419), kLineCentre),
        Bind<&D::rules>(15247, u"statictext_explain", MessageBoxText(1418)),
        Bind<&D::explanation>(15248, u"statictext_psexplain", MessageBoxText(1416)),
        Bind<&D::waiting>(15249, u"colorstatic_waitcount"),
        Bind<&D::applyButton>(15250, u"button_apply", Click<&D::Apply>),
        Bind<&D::cancelButton>(15251, u"button_cancel", kDisabled, Click<&D::Cancel>),
        Unnamed<CDUIButton>(15252, u"button_exit", Click<&D::Close>),
        Unnamed<CDUIButton>(15253, u"button_help", Click<&D::Help>),
        On<&D::Close>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PopStage/DLG_PopStageApply.ddf",
        .dialog = u"dialog_PSApply",
        .controls = controls,
        .actionMs = 200,
        .away = Away::BeforeEntry };
    return layout;
}
REGISTER_DIALOG(CFPSApplyDlg, CFPSApplyDlg::kId, Made::KeepsNews);

void CFPSApplyDlg::OnCreate()
{
    for (CDUIColorStatic* const text : { rules, explanation })
        text->SetLineSpacing(4);
}

// Starting again replaces the former wait, and a length of 0 ends it at once.
void CFPSApplyDlg::Countdown::Start(uint32_t milliseconds)
{
    length = milliseconds;
    since = pclClient->GetClock();
}

uint32_t CFPSApplyDlg::Countdown::GetRest() const
{
    // Unsigned subtraction stays right when the 32-bit clock wraps: from 4294967000 to 704 gives
    // 1000 passed.
    const uint32_t passed = pclClient->GetClock() - since;
    // A countdown that was never started has length 0 and so reads as finished.
    return passed < length ? length - passed : 0;
}

void CFPSApplyDlg::Show()
{
    const cltCharClient* const self = FindOwnChar();
    const auto* const party = pclClient->GetDialog<CFPartyDlg>();
    const bool isInParty = party && party->IsInParty();
    if (!self || self->GetLevel() < kFirstLevel)
        return Hide();
    // Outside a party an open window is left as it is, so a repeated Show neither moves it nor
    // sets its buttons anew. In a party it goes on, and Refresh reads the party's state again.
    if (!isInParty && IsVisible())
        return;
    PlaceBesideMenuButton(*this, kStageButton, kBelowMenuButton);
    SetVisible(true);
    SetAction(true, Layout().actionMs);
    Refresh();
}

// Who is in a party applies for all of it, if he leads it.
void CFPSApplyDlg::Refresh()
{
    const cltCharClient* const self = FindOwnChar();
    const auto* const party = pclClient->GetDialog<CFPartyDlg>();
    if (party && party->IsInParty())
    {
        applyButton->SetEnabled(party->GetOwnMemberFlag() != 0);
        cancelButton->SetEnabled(false);
    }
    else if (self)
        SetApplyButtons(!self->GetStatus().Test(cltCharStatus::PopStage));
}

// Outside a party just one of the two buttons works at a time: the player can either apply or
// withdraw.
void CFPSApplyDlg::SetApplyButtons(bool mayApply)
{
    applyButton->SetEnabled(mayApply);
    cancelButton->SetEnabled(!mayApply);
}

void CFPSApplyDlg::Action()
{
    // Both round down, so a rest of 125000 ms reads as 2 minutes and 5 seconds.
    const auto minutes = [](uint32_t rest) { return int32_t(rest / 60'000); };
    const auto seconds = [](uint32_t rest) { return int32_t(rest / 1000 % 60); };
    if (const uint32_t rest = apply.GetRest())
        waiting->SetText(MessageBoxText(1417).With(u"$min", minutes(rest), u"$sec", seconds(rest)));
    // The text above is written only while time is left; at 0 the line is hidden instead of
    // showing its last value.
    waiting->SetVisible(apply.GetRest() > 0);
    if (const uint32_t rest = stageStart.GetRest())
    {
        explanation->SetText(texts::MatchBegins.With(u"$time", seconds(rest)));
        // Has to follow the SetVisible above, which would bring the waiting line back while the
        // apply countdown still runs.
        waiting->SetVisible(false);
        applyButton->SetVisible(false);
        cancelButton->SetVisible(false);
    }
    // Comes last, so the exit's text wins over the start's when both countdowns run.
    if (const uint32_t rest = stageExit.GetRest())
        explanation->SetText(InterfaceText(860).With(u"$min", minutes(rest), u"$sec", seconds(rest)));
}

void CFPSApplyDlg::Apply()
{
    enum Refusal : int32_t
    {
        kWeak = 1295,
        kTakesPartElsewhere = 3231,
        kTooYoung = 3232,
        kHasBeenThere = 3240,
        kInParty = 3256,
    };
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    const auto* const party = pclClient->GetDialog<CFPartyDlg>();
    if (!self || !person)
        return;
    // The first reason that holds is the one told, so the order counts: a player of level 10 who
    // is in battle hears kWeak, not kTooYoung.
    const int32_t refusal = party && party->IsInParty()                                            ? kInParty
                            : self->IsInBattle() || person->GetMaster().GetLife() < 1              ? kWeak
                            : self->GetLeagueEntry() || self->GetStatus().Test(entered::Elsewhere) ? kTakesPartElsewhere
                            : self->GetLevel() < kFirstLevel                                       ? kTooYoung
                            : self->GetPopStageEntry() == 1                                        ? kHasBeenThere
                                                                                                   : 0;
    if (refusal)
        return Tell(NotifyText(refusal).With(u"$level", kFirstLevel));
    // Turns the apply button off before the request leaves, so a second click cannot send another.
    SetApplyButtons(false);
    Send(GAMEMSG_REQUEST_PSAPPLY, int32_t(0));
}

void CFPSApplyDlg::Cancel()
{
    // Everything is done in the callback; until it runs, the buttons and the countdown stay as
    // they are.
    Ask(MessageBoxText(1424), MessageBoxText(1425),
        [this]
        {
            SetApplyButtons(true);
            // Ends the countdown, so the next Action hides the waiting line.
            apply.Start(0);
            Send(GAMEMSG_REQUEST_PSCANCEL, int32_t(0));
        });
}

void CFPSApplyDlg::Close()
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(kStageButton, false);
    Hide();
}

void CFPSApplyDlg::Help() { ShowGameHelper(409); }
