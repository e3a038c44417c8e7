/*
 * Lets the player enter or leave the shoot-out tournament and follow how the application stands.
 * Show opens only while the event runs: it fills the dialog from what the event manager already
 * knows, places it beside the shortcut menu and then asks the server for the apply info. Refresh
 * chooses the buttons and calls Action, which rewrites the texts. The buttons change nothing in
 * the dialog themselves; they go through Request or send a message.
 */
#include "dialogs/event/CFEventTournamentApplyDlg.h"

#include "dialogs/event/CFEventTournamentTableDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/char/GameMaster.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "present/managers/cltEventTournamentManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

static constexpr int32_t kEvent = cltEventTournamentManager::kShootOut;

const DialogLayout& CFEventTournamentApplyDlg::Layout() const
{
    using D = CFEventTournamentApplyDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14984, u"imagestatic_title", kNoMouse),
        Bind<&D::panel>(14985, u"imagestatic_explain", kNoMouse),
        Bind<&D::title>(14989, u"statictext_title"),
        Bind<&D::about>(14990, u"statictext_eventexplain"),
        Bind<&D::explanation>(14991, u"statictext_explain"),
        Bind<&D::waiting>(14992, u"colorstatic_waitcount"),
        Bind<&D::apply>(14986, u"button_apply", Click<&D::Apply>),
        Bind<&D::giveUp>(14987, u"button_giveup", kHidden, Click<&D::GiveUp>),
        Bind<&D::showTable>(14988, u"button_showtable", kDisabled, Click<&D::ToggleTable>),
        CloseButton(u"button_exit", Click<&D::CloseWindow>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FEventTournamentDlg/DLG_EventTournamentApplyDlg.ddf",
        .dialog = u"dialog_eventtournamentApply",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true,
        .until = Moment::TopDungeon };
    return layout;
}
REGISTER_DIALOG(CFEventTournamentApplyDlg, CFEventTournamentApplyDlg::kId);

// Read-only view of the manager; Request goes through pclClient instead because Apply changes it.
static const cltEventTournamentManager& Events() { return pclClient->GetEventTournaments(); }

void CFEventTournamentApplyDlg::OnCreate()
{
    // Dialog, panel and waiting text grow by the same 65 pixels and the buttons move down by them,
    // so the buttons stay below the longer text. Other players keep the size from the layout file.
    constexpr int32_t statistics = 65; // they are told more
    const cltCharClient* const self = FindOwnChar();
    if (!IsGameMaster(self))
        return;
    SetLocationAndSize(GetX(), GetY(), GetWidth(), GetHeight() + statistics);
    panel->SetHeight(panel->GetHeight() + statistics);
    waiting->SetHeight(waiting->GetHeight() + statistics);
    for (CDUIButton* const button : { apply, giveUp, showTable })
        button->MoveBy(0, statistics);
}

void CFEventTournamentApplyDlg::Show()
{
    if (!Events().IsRunning(kEvent))
        return Hide();
    // Filled before it becomes visible, so no old texts or buttons are seen.
    Refresh();
    if (const auto* const menu = pclClient->GetOrOpenDialog<CFShortCutMenuDlg>())
    {
        constexpr int32_t gap = 51, buttonsAbove = 2;
        // A menu at x 900 and a dialog 300 wide give x = 900 - 300 - 51 = 549. A menu near the
        // left edge would give a negative x, hence KeepOnScreen afterwards.
        SetPosition(menu->GetX() - GetWidth() - gap, menu->GetY() + buttonsAbove * menu->GetButtonHeight());
        KeepOnScreen();
    }
    SetVisible(true);
    Send(GAMEMSG_REQUEST_EVENTTOURNAMENT_APPLYINFO, uint8_t(0));
}

void CFEventTournamentApplyDlg::Refresh()
{
    // Exactly one of the two buttons is visible, depending on whether the player has applied.
    const bool applied = Events().IsApplied(kEvent);
    apply->SetVisible(!applied);
    giveUp->SetVisible(applied);
    showTable->SetEnabled(Events().HasUserInfo(kEvent));
    Action();
}

void CFEventTournamentApplyDlg::Action()
{
    const EventApplyTexts texts = Events().FillApplyTexts(kEvent);
    title->SetText(texts.title);
    about->SetText(texts.subtitle);
    explanation->SetText(texts.explanation);
    waiting->SetText(texts.waiting);
    waiting->SetVisible(!texts.waiting.empty());
}

void CFEventTournamentApplyDlg::Apply() { Request(true); }
void CFEventTournamentApplyDlg::GiveUp() { Request(false); }

void CFEventTournamentApplyDlg::Request(bool on)
{
    const cltCharClient* const self = FindOwnChar();
    // Inside a house both applying and giving up are refused as soon as any event carries
    // kNoHouse, not just this one. Without an own character the check is skipped.
    if (self && self->GetInHouse() && Events().AnyEventHasFlag(cltEventTournamentManager::kNoHouse))
        return Tell(NotifyText(3261));
    pclClient->GetEventTournaments().Apply(kEvent, on);
}

// It shows itself when the server has told who takes part.
void CFEventTournamentApplyDlg::ToggleTable()
{
    auto* const table = pclClient->GetDialog<CFEventTournamentTableDlg>();
    // A second click closes an open table and sends nothing; otherwise the click only asks for the
    // entrants.
    if (table && table->IsVisible())
        return table->Hide();
    Send(GAMEMSG_REQUEST_EVENTTOURNAMENT_USERINFO, uint8_t(0));
}

void CFEventTournamentApplyDlg::CloseWindow()
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(kMiniGameButton, false);
    Hide();
}
