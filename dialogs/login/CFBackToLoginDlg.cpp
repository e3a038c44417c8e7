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
        void OnCreate() override
        {
            SetPosition(300, 150);
            ShowLeft();
        }
        void Action() override;
        void ShowLeft() { count->SetText(InterfaceText(3232).With(u"$num", left)); }

        CDUIStatic* count;
        int32_t left = 60; // seconds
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
        .actionMs = 1000,
        .layer = 1000,
    };
    return layout;
}
REGISTER_DIALOG(CFBackToLoginDlg, 548);

void CFBackToLoginDlg::Action()
{
    left--;
    ShowLeft();
    if (left > 0)
        return;
    CloseDialog();
    pclClient->ReturnToFront(kLoginScreen);
}
