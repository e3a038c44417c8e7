// Counts a minute down; then the player is back at the login.
#include "game/FrontScreens.h"
#include "game/cltClient.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"

namespace
{
    class CFBackToLoginDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        // Seconds between opening and the return. It is also the first number shown, since left
        // starts with it.
        static constexpr int32_t kGiven = 60;

        void OnCreate() override
        {
            SetPosition(300, 150);
            // Has to be set before the first Action, which measures from here.
            openedAt = pclClient->GetClock();
            ShowLeft();
        }
        void Action() override;
        void ShowLeft() { count->SetText(InterfaceText(3232).With(u"$num", left)); }

        CDUIStatic* count;
        uint32_t openedAt = 0;
        int32_t left = kGiven; // seconds
    };
}

const DialogLayout& CFBackToLoginDlg::Layout() const
{
    using D = CFBackToLoginDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7632, u"statictext_explain"),
        Bind<&D::count>(7633, u"statictext_count"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/ChangeNameDlg/DLG_BackToLogin.ddf",
        .dialog = u"dialog_backtologin",
        .controls = controls,
        .actionMs = 200,
        .layer = 1000,
    };
    return layout;
}
REGISTER_DIALOG(CFBackToLoginDlg, 548);

void CFBackToLoginDlg::Action()
{
    // Worked out anew from the clock instead of counted down, so a late or missed call loses no
    // time: 12,500 ms after opening, 12 whole seconds are gone and 48 are left.
    left = kGiven - int32_t((pclClient->GetClock() - openedAt) / 1000);
    ShowLeft();
    // A late call can find less than zero left, so anything from 0 down ends the wait.
    if (left > 0)
        return;
    CloseDialog();
    pclClient->ReturnToFront(kLoginScreen);
}
