/*
 * Shows how the relay of the weekly tournament stands, in the same kind of form but with no way to
 * apply; instead a button leads the player there. SetLimits stores the conditions, and SetStatus
 * then stores round and flags before it shows prizes and stage. The texts come from the weekly
 * form's TitleOf and ConditionsOf, so a change there shows in both.
 */
#include "dialogs/pvp/CFWeekTMItsRelayDlg.h"

#include "dialogs/dungeon/DungeonTime.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/pvp/CFWeekTMApplyDlg.h"
#include "dialogs/pvp/CompetitionSteps.h"
#include "game/char/Lookups.h"
#include "game/common/cltLimitManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListView.h"

// The requests to apply and to cancel are left at their defaults, as the layout binds no button
// for them.
static constexpr Competition kRelay{ .button = kRelayButton, .generalText = 2672, .roundText = 2673 };

CFWeekTMItsRelayDlg::CFWeekTMItsRelayDlg() : TournamentForm(kRelay) {}

const DialogLayout& CFWeekTMItsRelayDlg::Layout() const
{
    using D = CFWeekTMItsRelayDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(4006, u"statictext_title", kLineLeft),
        Bind<&D::explanation>(4007, u"colorstatic_explain"),
        Bind<&D::general>(4008, u"colorstatic_lgexplain"),
        Bind<&D::trophy>(4009, u"listview_trophy"),
        Unnamed<CDUIButton>(4010, u"button_help", Click<&D::Help>),
        Unnamed<CDUIButton>(4011, u"button_move", Click<&D::Travel>),
        On<&D::CloseWindow>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FWeekTM/DLG_FWeekITSTMRelay.ddf",
        .dialog = u"DLG_FWeekITSTMRelay",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200 };
    return layout;
}
REGISTER_DIALOG(CFWeekTMItsRelayDlg, CFWeekTMItsRelayDlg::kId, Made::KeepsNews, SwitchedBy{ LIMIT_WEEKEND });

std::u16string CFWeekTMItsRelayDlg::GetTitle() const { return TitleOf(limits, GetStatus() > kOpen ? round : 0); }
std::u16string CFWeekTMItsRelayDlg::GetConditions() const { return ConditionsOf(limits, flags); }

// Unlike GetTitle, this puts no general name in the place of an empty one.
std::u16string CFWeekTMItsRelayDlg::GetTournament() const { return std::u16string(limits.title); }

void CFWeekTMItsRelayDlg::SetStatus(const TournamentStatus& told)
{
    round = told.round;
    flags = told.flags;
    ShowPrizes(told.prize, limits, 1824);
    // The status goes on as told; the weekly form raises it to kOpen at least.
    SetStage(told.status, told.milliseconds);
}

void CFWeekTMItsRelayDlg::Travel()
{
    const cltCharClient* const self = FindOwnChar();
    // The prompt needs an own character that is in no other competition.
    if (self && !IsInOtherCompetition(*self))
        GoToTitanPrompt(this);
}

void CFWeekTMItsRelayDlg::Help()
{
    constexpr int32_t topic = 86;
    ShowGameHelper(topic);
}
