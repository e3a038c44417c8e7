// Buttons at the right edge of the screen, each of which opens a window of company and closes it again.
#include "core/WindowIds.h"
#include "dialogs/community/CFGuildRoomDlg.h"
#include "dialogs/community/CFPartyDlg.h"
#include "game/PlayerNews.h"
#include "ui/CDUIButton.h"
#include "ui/UiHost.h"

namespace
{
    // Holds what both gates share. A derived gate supplies its layout, which binds join and sends
    // the click to Toggle, and names its window through GetWindow; OnToggle is there for whatever
    // else has to change.
    class Gate : public CDialogInterface
    {
    protected:
        virtual WindowId GetWindow() const = 0;
        virtual void OnToggle(bool /*isOpen*/) {}

        // Moves the gate flush to the right edge and keeps the height from the layout: 40 wide on
        // a screen of 1024 gives x 984.
        void OnCreate() override { SetPosition(ui::ScreenSize().width - GetWidth(), GetY()); }
        void Toggle()
        {
            constexpr int16_t opens = 35, closes = 36;
            CDialogInterface* const window = pclClient->GetDialog(GetWindow());
            // Tells what the window is about to be, not what it was. A window that does not exist
            // yet counts as closed, so the first click opens it.
            const bool isOpen = !window || !window->IsVisible();
            if (isOpen)
                ShowDialog(GetWindow());
            else
                pclClient->CloseDialog(GetWindow());
            // Sound 35 goes with opening and 36 with closing.
            pclClient->QueueEffectSound(isOpen ? opens : closes);
            // Comes last, so the derived gate hears of the change after the window has been shown
            // or closed.
            OnToggle(isOpen);
        }

        CDUIButton* join = nullptr;
    };

    class CFFriendGateDlg : public Gate
    {
    public:
        static constexpr WindowId kId{ 27 };

        const DialogLayout& Layout() const override
        {
            using D = CFFriendGateDlg;
            static constexpr ControlBinding controls[] = { Bind<&D::join>(
                418, u"button_join", Tip{ ToolTipText(17) }, Click<&D::Toggle>) };
            static constexpr DialogLayout layout = { .file = u"DUI/Data/Friend/DLG_FriendGate.ddf",
                .dialog = u"dialog_TFriendGate",
                .controls = controls,
                .hidden = true };
            return layout;
        }

    private:
        // This gate opens the party window, although its name and its files speak of friends.
        WindowId GetWindow() const override { return CFPartyDlg::kId; }
    };
    REGISTER_DIALOG(CFFriendGateDlg, CFFriendGateDlg::kId, Made::WithFirstNews);

    class CFGuildRoomGateDlg : public Gate
    {
    public:
        static constexpr WindowId kId = kGuildGateWindow;

        const DialogLayout& Layout() const override
        {
            using D = CFGuildRoomGateDlg;
            static constexpr ControlBinding controls[] = { Bind<&D::join>(
                3294, u"button_join", Tip{ ToolTipText(18) }, Click<&D::Toggle>) };
            static constexpr DialogLayout layout = { .file = u"DUI/Data/GuildRoom/DLG_GuildRoomGate.ddf",
                .dialog = u"dialog_GuildRoomGate",
                .controls = controls,
                .hidden = true };
            return layout;
        }

    private:
        WindowId GetWindow() const override { return CFGuildRoomDlg::kId; }
        // The tip follows the window: 19 once it has been opened, and 18 after closing, which is
        // also the tip the layout starts with.
        void OnToggle(bool isOpen) override { join->SetTipText(ToolTipText(isOpen ? 19 : 18).Get()); }
    };
    REGISTER_DIALOG(CFGuildRoomGateDlg, CFGuildRoomGateDlg::kId);
}
