// Beside the main menu: what the fight of servers brings and the way to it, and when the next one is held.
#include "core/WindowIds.h"
#include "dialogs/battlefield/CFServerFightRoomInfoDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/menu/MenuPopUp.h"
#include "game/PlayerNews.h"
#include "game/battlefield/ServerFights.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

static constexpr int32_t kAboutServerFights = 209;

// Both windows call this after hiding themselves. When the shortcut menu does not exist, there is
// nothing to do.
static void CloseByMenu()
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>())
        menu->RunButtonStep(kServerFightButton, false);
}

// The buttons for moving automatically and for the rooms start hidden, which leaves the way to the
// fight, the help and closing.
class CFServerFightApplyDlg : public CDialogInterface
{
public:
    // Works as a switch: called while the window is open, it closes it. Outside the game it hides
    // the window too.
    void Show() override
    {
        if (!pclClient->IsInGame() || IsVisible())
            return Hide();
        SetVisible(true);
        // OnCreate places the window the same way; doing it again here lets it follow the menu
        // button if that has moved since.
        PlaceBesideMenuButton(*this, kServerFightButton, kBelowMenuButton);
    }

private:
    const DialogLayout& Layout() const override
    {
        using D = CFServerFightApplyDlg;
        static constexpr ControlBinding controls[] = {
            Unnamed<CDUIStatic>(11908, u"statictext_title", DT_TOP),
            Unnamed<CDUIButton>(11909, u"button_automove", kHidden),
            Unnamed<CDUIButton>(11910, u"button_warpmagictower", kHidden, Click<&D::OpenRooms>),
            Unnamed<CDUIButton>(11911, u"button_warptitan", Click<&D::GoThere>),
            Unnamed<CDUIButton>(11912, u"button_help", Click<&D::OpenHelp>),
            Unnamed<CDUIImageStatic>(11913, u"imagestatic_magictower", kNoMouse),
            Unnamed<CDUIColorStatic>(11914, u"colorstatic_rewardexplain"),
            Unnamed<CDUIColorStatic>(11915, u"colorstatic_explain"),
            On<&D::Leave>(kCloseButton),
        };
        static constexpr DialogLayout layout = { .file = u"DUI/Data/Serverfightroominfo/DLG_ServerFightApply.ddf",
            .dialog = u"dialog_serverfightapply",
            .controls = controls };
        return layout;
    }

    void OnCreate() override
    {
        PlaceBesideMenuButton(*this, kServerFightButton, kBelowMenuButton);
        pclClient->SetFlashWindow(true);
    }
    void OpenRooms() { ShowDialog(CFServerFightRoomInfoDlg::kId); }
    void GoThere() { AskWarpToFight(*this); }
    void OpenHelp() { ShowGameHelper(kAboutServerFights); }
    // The close button is bound to this instead of merely hiding the window, so that the menu's
    // step for the fight button runs as well.
    void Leave()
    {
        Hide();
        CloseByMenu();
    }
};
REGISTER_DIALOG(CFServerFightApplyDlg, kServerFightApplyWindow);

// Shows when the next fight is held. Unlike the window above, it does not close when shown a
// second time, but fetches the schedule anew.
class CFServerFightRemainBattleDlg : public CDialogInterface
{
public:
    void Show() override
    {
        constexpr int32_t kLevel = 20;
        const cltCharClient* const self = FindOwnChar();
        // Level 19 is turned away and level 20 gets in. Without an own character the level cannot
        // be known, so the window stays hidden.
        if (!self || self->GetLevel() < kLevel)
            return Hide();
        SetVisible(true);
        PlaceBesideMenuButton(*this, kServerFightButton, kBelowMenuButton);
        // The text is taken at this moment only. The window has no Action, so an open one keeps
        // its text until Show runs again.
        explanation->SetText(ServerFights::Get().GetSchedule());
    }

private:
    const DialogLayout& Layout() const override
    {
        using D = CFServerFightRemainBattleDlg;
        static constexpr ControlBinding controls[] = {
            Unnamed<CDUIStatic>(11928, u"statictext_title", DT_TOP),
            Bind<&D::explanation>(11929, u"statictext_explain"),
            Unnamed<CDUIStatic>(11930, u"statictext_lgexplain"),
            Unnamed<CDUIButton>(11931, u"button_help", Click<&D::OpenHelp>),
            On<&D::Leave>(kCloseButton),
        };
        static constexpr DialogLayout layout = { .file = u"DUI/Data/Serverfightroominfo/DLG_SFRemainBattle.ddf",
            .dialog = u"dialog_sfremainbattle",
            .controls = controls,
            .hidden = true };
        return layout;
    }

    void OnCreate() override { pclClient->SetFlashWindow(true); }
    void OpenHelp() { ShowGameHelper(kAboutServerFights); }
    // Same order as in the window above: hide first, then let the menu take its step.
    void Leave()
    {
        Hide();
        CloseByMenu();
    }

    CDUIStatic* explanation = nullptr;
};
// Registered with ServerFights::AreHeldHere as a condition for opening, which the window with the
// way to the fight does not have.
REGISTER_DIALOG(CFServerFightRemainBattleDlg, kServerFightScheduleWindow, OpensIf{ ServerFights::AreHeldHere });

// Closes itself after a minute.
class CFCongratulationServerFightWinDlg : public CDialogInterface
{
    // The layout asks for the centre of the screen and for one Action each 1000 ms; the counting
    // of seconds below relies on that interval.
    const DialogLayout& Layout() const override
    {
        static constexpr ControlBinding controls[] = {
            Unnamed<CDUIStatic>(11922, u"statictext_title1", kLineCentre),
            Unnamed<CDUIColorStatic>(11923, u"colorstatic_text1"),
            Unnamed<CDUIColorStatic>(11924, u"colorstatic_fighterreward", InterfaceText(4337)),
            Unnamed<CDUIColorStatic>(11925, u"colorstatic_serverbuff"),
            Unnamed<CDUIColorStatic>(11926, u"colorstatic_bufftime", InterfaceText(4432)),
            Unnamed<CDUIColorStatic>(11927, u"colorstatic_exprate", kHidden, InterfaceText(4433)),
        };
        static constexpr DialogLayout layout = { .file = u"DUI/Data/Serverfightroominfo/DLG_CongratulationSFWin.ddf",
            .dialog = u"dialog_CongratulationSFWin",
            .controls = controls,
            .place = SC_CENTER_CENTER,
            .actionMs = 1000,
            .hidden = true };
        return layout;
    }

    // Lifts the window by 100 pixels from where it stands: a y of 300 becomes 200.
    void OnCreate() override
    {
        constexpr int32_t kAbove = 100;
        SetPosition(GetX(), GetY() - kAbove);
    }
    // Counts its own calls and reads no clock, so a change of actionMs changes how long the window
    // lasts.
    void Action() override
    {
        constexpr int32_t kSeconds = 60;
        // The count is raised before it is compared: the 60th call gives 60 and the window stays,
        // the 61st gives 61 and closes it.
        if (++seconds > kSeconds)
            CloseDialog();
    }

    // Begins at 0 with the dialog object and is never set back, so hiding and showing the same
    // object does not restart the minute.
    int32_t seconds = 0;
};
REGISTER_DIALOG(CFCongratulationServerFightWinDlg, 683);
