/*
 * The form by which the player applies for the championship. The constants below tell the common
 * TournamentForm which button, texts and requests to use, and SetStatus feeds it each stage that
 * the server reports. The last status is kept, because the title is built from its round both here
 * and for the table of matches.
 */
#include "dialogs/pvp/CFGNGWCApplyDlg.h"

#include "dialogs/pvp/CFGNGWCMatchDlg.h"
#include "game/char/cltCharStatus.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"

static constexpr Competition kChampionship{ .button = kChampionsButton,
    .generalText = 1776,
    .roundText = 860,
    .applied = cltCharStatus::NationMatch,
    .apply = GAMEMSG_REQUEST_GNGWCAPPLY,
    .cancel = GAMEMSG_REQUEST_GNGWCCANCEL,
    .refusesOthers = false };

CFGNGWCApplyDlg::CFGNGWCApplyDlg() : TournamentForm(kChampionship) {}

const DialogLayout& CFGNGWCApplyDlg::Layout() const
{
    using D = CFGNGWCApplyDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(4012, u"statictext_title", kLineLeft),
        Bind<&D::explanation>(4013, u"colorstatic_explain"),
        Bind<&D::general>(4014, u"colorstatic_lgexplain"),
        Bind<&D::apply>(4015, u"button_apply", Click<&D::Apply>),
        Bind<&D::matches>(4016, u"button_detailview", Click<&D::ShowMatches>),
        On<&D::CloseWindow>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GNGWC/DLG_GNGWCApply.ddf",
        .dialog = u"dialog_GNGWCApply",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200 };
    return layout;
}
REGISTER_DIALOG(CFGNGWCApplyDlg, CFGNGWCApplyDlg::kId, Made::KeepsNews);

std::u16string CFGNGWCApplyDlg::GetTitle() const
{
    constexpr int32_t firstName = 1771, roundTypes = 5;
    // Before the championship is under way, or without a round, the general title is used.
    if (GetStatus() <= kOpen || state.roundType == 0 || state.round == 0)
        return MessageBoxText(787).Get();
    // The types 1 to 5 have the texts 1771 to 1775, so type 3 gives 1773; an unknown type leaves
    // its part of the title empty.
    const bool isKnown = state.roundType >= 1 && state.roundType <= roundTypes;
    return InterfaceText(1770).With(
        u"roundtype", isKnown ? InterfaceText(firstName + state.roundType - 1).Get() : u"", u"$round", state.round);
}

void CFGNGWCApplyDlg::SetStatus(const ChampionshipStatus& told)
{
    // Stored first, since GetTitle reads the round from it.
    state = told;
    // A range check, so it depends on the order of the stages from kStarts to kPause.
    matches->SetEnabled(state.status >= kStarts && state.status <= kPause);
    SetStage(state.status, state.milliseconds);
    // An open table would otherwise keep the title of the round before.
    if (auto* const table = pclClient->GetDialog<CFGNGWCMatchDlg>())
        table->SetTitle(GetTitle().c_str());
}

void CFGNGWCApplyDlg::ShowMatches()
{
    if (auto* const table = pclClient->GetOrOpenDialog<CFGNGWCMatchDlg>())
    {
        table->SetTitle(GetTitle().c_str());
        table->Show();
    }
}
