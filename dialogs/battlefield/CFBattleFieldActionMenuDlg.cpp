// Two entries beside the fighter whom the player has selected; the first has a menu of its own.
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDialogInterface.h"

static constexpr int32_t kEntries = 2, kBorder = 6;

// The menu that opens beside the first entry. CFBattleFieldActionMenuDlg creates it as a child and
// alone decides when it is shown.
class CFBattleFieldActionMenuSubDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 623 };

private:
    const DialogLayout& Layout() const override
    {
        using D = CFBattleFieldActionMenuSubDlg;
        static constexpr ControlBinding controls[] = {
            Bind<&D::entries>(9898, u"button_menu"), // both are made from one
        };
        static constexpr DialogLayout layout = {
            .file = u"DUI/BattleField/FBattleFieldActionMenuDlg/DLG_BattleFieldActionMenuSub.ddf",
            .dialog = u"dialog_battlefieldactionmenusub",
            .controls = controls,
            .hidden = true
        };
        return layout;
    }

    void OnCreate() override
    {
        const int32_t height = entries[0]->GetHeight();
        entries[0]->SetCaptionText(InterfaceText(3318).Get());
        entries[1]->SetCaptionText(InterfaceText(3319).Get());
        // Both buttons come from the same control and so start at the same place; the second is
        // moved down by one button height to stand below the first.
        entries[1]->MoveBy(0, height);
        // The window height follows from the buttons: at 20 each it is 2 * 20 + 6 = 46.
        SetLocationAndSize(GetX(), GetY(), GetWidth(), kEntries * height + kBorder);
    }

    CDUIButton* entries[kEntries] = {};
};

REGISTER_DIALOG(CFBattleFieldActionMenuSubDlg, CFBattleFieldActionMenuSubDlg::kId);

// Follows the selected fighter across the screen. Action moves or hides the window, Choose handles
// the two entries, and the child menu is opened and closed along with them.
class CFBattleFieldActionMenuDlg : public CDialogInterface
{
public:
    // The child is made invisible too, so that the menu comes back with its submenu closed the
    // next time it is shown.
    void Hide() override
    {
        more->SetVisible(false);
        CDialogInterface::Hide();
    }

    void Action() override
    {
        constexpr int32_t kBeside = 20;
        const cltBFCharClient* const fighter = FieldFighters().GetSelectedChar();
        // Losing the selection closes the menu. An invisible window also goes through Hide, which
        // puts the submenu away even if something other than Hide made the window invisible.
        if (!IsVisible() || !fighter)
            return Hide();
        const Rect figure = fighter->GetScreenRect();
        // The place is compared first, so SetPosition is called only when the fighter has moved on
        // the screen. A figure with its left edge at 300 puts the menu at 320, level with the
        // figure's top.
        if (figure.left + kBeside != GetX() || figure.top != GetY())
            SetPosition(figure.left + kBeside, figure.top);
    }

private:
    const DialogLayout& Layout() const override
    {
        using D = CFBattleFieldActionMenuDlg;
        static constexpr ControlBinding controls[] = {
            Bind<&D::entries>(9895, u"button_menu", Click<&D::Choose>), // both are made from one
        };
        static constexpr DialogLayout layout = {
            .file = u"DUI/BattleField/FBattleFieldActionMenuDlg/DLG_BattleFieldActionMenu.ddf",
            .dialog = u"dialog_battlefieldactionmenu",
            .controls = controls,
            .place = SC_CENTER_CENTER,
            .actionMs = 10,
            .hidden = true,
            .until = Moment::FightOver
        };
        return layout;
    }

    void OnCreate() override
    {
        const int32_t height = entries[0]->GetHeight();
        entries[0]->SetCaptionText(InterfaceText(3316).Get());
        entries[1]->SetCaptionText(InterfaceText(3317).Get());
        entries[1]->MoveBy(0, height);
        SetLocationAndSize(GetX(), GetY(), GetWidth(), kEntries * height + kBorder);
        // Has to exist before the first Hide, Action or Choose, as these use the pointer without a
        // test.
        more = CreateChild<CFBattleFieldActionMenuSubDlg>();
    }

    void Choose(int32_t entry)
    {
        // The first entry works as a switch: one click opens the submenu, the next closes it. For
        // the second entry this is false, so choosing it closes an open submenu before the modes
        // are cancelled.
        const bool opens = entry == 0 && !more->IsVisible();
        // Placed before it is shown; the menu's own width as x and 0 as y put the child at its
        // right edge, level with the top.
        if (opens)
            more->SetPosition(GetWidth(), 0);
        more->SetVisible(opens);
        if (entry == 1)
            FieldFighters().CancelModes();
    }

    CDUIButton* entries[kEntries] = {};
    CFBattleFieldActionMenuSubDlg* more = nullptr;
};
REGISTER_DIALOG(CFBattleFieldActionMenuDlg, 622);
