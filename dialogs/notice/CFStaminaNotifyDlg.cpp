// How much stamina the player has, and what it is.
#include "core/WindowIds.h"
#include "dialogs/menu/MenuPopUp.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIStatic.h"

namespace
{
    // The small window with the current stamina. Its figure is read anew on creation, on Show and
    // at each Action, so it follows the person without being told of changes. It also governs the
    // help window: hiding or closing this one takes the help along.
    class CFStaminaNotifyDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Show() override;
        void Hide() override;
        void Action() override;

    private:
        void OnCreate() override;
        void ToggleHelp();
        void CloseBoth();

        CDUIStatic* title;
    };

    // The explanation beside it. Its texts are fixed in the layout, so it needs no code to fill
    // them, and it is reached through its window number alone.
    class CFStaminaHelpDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        // Hangs on the same menu button as the stamina window, but with an offset of its own,
        // where that one takes the default.
        void OnCreate() override { PlaceBesideMenuButton(*this, kStaminaButton, { -254, 0 }); }
    };
}

const DialogLayout& CFStaminaNotifyDlg::Layout() const
{
    using D = CFStaminaNotifyDlg;
    // Both the help and the detail button lead to ToggleHelp, and the close button to CloseBoth
    // instead of a plain close.
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(6168, u"statictext_staminatile"),
        Unnamed<CDUIColorStatic>(6167, u"statictext_StaminaInfoText", MessageBoxText(733)),
        Unnamed<CDUIButton>(6169, u"button_help", Click<&D::ToggleHelp>),
        Unnamed<CDUIButton>(6170, u"button_detailinfo", Click<&D::ToggleHelp>),
        On<&D::CloseBoth>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/StaminaNotify/DLG_StaminaNotify.ddf",
        .dialog = u"dialog_staminanotify",
        .controls = controls,
        .actionMs = 800,
    };
    return layout;
}
REGISTER_DIALOG(CFStaminaNotifyDlg, kStaminaNotifyWindow);

void CFStaminaNotifyDlg::OnCreate()
{
    PlaceBesideMenuButton(*this, kStaminaButton);
    // Fills the title at once, so that it does not wait for the first regular Action.
    Action();
}

void CFStaminaNotifyDlg::Show()
{
    // Refreshed before it becomes visible, so that no old figure is seen.
    Action();
    SetVisible(true);
}

void CFStaminaNotifyDlg::Hide()
{
    // Hides the help but keeps it, unlike CloseBoth, which closes both windows.
    pclClient->SetDialogVisible(kStaminaHelpWindow, false);
    SetVisible(false);
}

void CFStaminaNotifyDlg::Action()
{
    const cltPersonInfoChild* const person = FindOwnPerson();
    // Without an own person the title shows 0.
    title->SetText(MessageBoxText(732).WithValues(person ? person->GetStamina() : int16_t(0)));
}

void CFStaminaNotifyDlg::ToggleHelp()
{
    // The help may not have been made yet: then it is opened, otherwise its visibility is turned
    // round.
    if (const CDialogInterface* const help = pclClient->GetDialog(kStaminaHelpWindow))
        pclClient->SetDialogVisible(kStaminaHelpWindow, !help->IsVisible());
    else
        pclClient->OpenDialog(kStaminaHelpWindow);
}

void CFStaminaNotifyDlg::CloseBoth()
{
    pclClient->CloseDialog(kStaminaHelpWindow);
    CloseDialog();
}

const DialogLayout& CFStaminaHelpDlg::Layout() const
{
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(6165, u"statictext_staminatile", MessageBoxText(734)),
        Unnamed<CDUIColorStatic>(6166, u"colorstatic_staminaexplain", MessageBoxText(735)),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/StaminaHelp/DLG_StaminaHelp.ddf", .dialog = u"dialog_staminahelp", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFStaminaHelpDlg, kStaminaHelpWindow);
