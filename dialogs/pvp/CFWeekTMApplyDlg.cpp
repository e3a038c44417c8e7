/*
 * Puts the weekly tournament's conditions, prizes and stage into the shared form. SetLimits merely
 * stores, so it has to come before SetStatus if the prizes are to follow the new limits. SetStatus
 * keeps round and flags, from which the overrides make title and conditions. TitleOf and
 * ConditionsOf stand outside the class because the relay's dialog uses them as well.
 */
#include "dialogs/pvp/CFWeekTMApplyDlg.h"

#include "dialogs/league/LeagueNames.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/pvp/CFWeekTMMatchDlg.h"
#include "dialogs/pvp/CompetitionSteps.h"
#include "game/char/cltCharStatus.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListView.h"

#include <algorithm>

// A bit, not a value to compare with: flags of 6 contain it, flags of 3 do not.
static constexpr uint8_t kIsLimited = 4;

static constexpr Competition kWeekly{ .button = kWeekendButton,
    .generalText = 1368,
    .roundText = 860,
    .applied = cltCharStatus::TimeMatch,
    .apply = GAMEMSG_REQUEST_WTMAPPLY,
    .cancel = GAMEMSG_REQUEST_WTMCANCEL };

CFWeekTMApplyDlg::CFWeekTMApplyDlg() : TournamentForm(kWeekly) {}

const DialogLayout& CFWeekTMApplyDlg::Layout() const
{
    using D = CFWeekTMApplyDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(3989, u"statictext_title", kLineLeft),
        Bind<&D::explanation>(3990, u"colorstatic_explain"),
        Bind<&D::general>(3991, u"colorstatic_lgexplain"),
        Bind<&D::apply>(3992, u"button_apply", Click<&D::Apply>),
        Unnamed<CDUIButton>(3993, u"button_help", Click<&D::Help>),
        Bind<&D::matches>(3994, u"button_detailview", Click<&D::ShowMatches>),
        Bind<&D::trophy>(3995, u"listview_trophy"),
        Bind<&D::rental>(3996, u"button_solrental", Click<&D::AskRental>),
        On<&D::CloseWindow>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FWeekTM/DLG_FWeekTMApply.ddf",
        .dialog = u"dialog_FWeekTMApply",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200 };
    return layout;
}
REGISTER_DIALOG(CFWeekTMApplyDlg, CFWeekTMApplyDlg::kId, Made::KeepsNews, SwitchedBy{ LIMIT_WEEKEND });

// An own title wins, and during a round it then stands without the round's number. Without one,
// round 3 gives the general text with a 3 in it, and round 0 the tournament's usual name. The
// addition for nine a side appears only before the first round.
std::u16string TitleOf(const TournamentLimits& limits, int32_t round)
{
    const std::u16string own(limits.title);
    if (round > 0)
        return own.empty() ? InterfaceText(1828).With(u"$round", round) : own;
    const std::u16string name = own.empty() ? InterfaceText(1743).Get() : own;
    return limits.isNineEach ? name + Format(u"(%s)", InterfaceText(1595).Get()) : name;
}

std::u16string ConditionsOf(const TournamentLimits& limits, uint8_t flags)
{
    std::u16string text;
    // Levels are told only if the limits go by level and the lowest is above 0; otherwise the
    // class is. Each condition ends its own line, so without any the text is empty.
    if (flags & kIsLimited)
    {
        const char16_t* const name = GetLeagueClassName(limits.leagueClass);
        text = limits.goesByLevel && limits.lowestLevel > 0
                   ? InterfaceText(5871).With(u"$LEVEL1", limits.lowestLevel, u"$LEVEL2", limits.highestLevel)
                   : InterfaceText(1744).With(u"class", name ? name : u"");
        text += u"\r\n";
    }
    if (limits.hasFixedSquads)
        text += std::u16string(InterfaceText(1074).Get()) + u"\r\n";
    return text;
}

// Until the stage is past kOpen, round 0 is passed, so that a stored round does not get into the
// title.
std::u16string CFWeekTMApplyDlg::GetTitle() const { return TitleOf(limits, GetStatus() > kOpen ? round : 0); }
std::u16string CFWeekTMApplyDlg::GetConditions() const { return ConditionsOf(limits, flags); }
int32_t CFWeekTMApplyDlg::GetHighestClass() const
{
    // Without the bit the stored limit means nothing and everybody may apply.
    return flags & kIsLimited ? limits.limit : TournamentLimits::kForAll;
}

void CFWeekTMApplyDlg::SetStatus(const TournamentStatus& told)
{
    // Stored before SetStage, because title and conditions are made from them.
    round = told.round;
    flags = told.flags;
    matches->SetEnabled(told.status == kStarts || told.status == kRound);
    ShowPrizes(told.prize, limits, 5546);
    // A status below kOpen is raised to it for the form. The helpers' button below goes by the
    // status as it was told.
    SetStage(std::max<int32_t>(told.status, kOpen), told.milliseconds);
    ShowHelpersButton(*rental, told.status == kClosed);
}

void CFWeekTMApplyDlg::ShowMatches()
{
    if (auto* const table = pclClient->GetOrOpenDialog<CFWeekTMMatchDlg>())
    {
        // The table gets the tournament's own title, or a general one if that is empty.
        const std::u16string own(limits.title);
        table->SetTitle(own.empty() ? InterfaceText(1749).Get() : own.c_str());
        table->Show();
    }
}

void CFWeekTMApplyDlg::AskRental() { AskForHelpers(*this); }

void CFWeekTMApplyDlg::Help()
{
    constexpr int32_t topic = 86;
    ShowGameHelper(topic);
}
