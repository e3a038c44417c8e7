// The first way to a battlefield. Those who look after the game choose room and side in it.
#include "core/WindowIds.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"

// The layout binds the two combo boxes to rooms and sides, and OnCreate then decides whether they
// can be seen. It uses both pointers unchecked, so the controls must be bound before it runs.
class CFBattleFieldApplyDlg : public CDialogInterface
{
    const DialogLayout& Layout() const override
    {
        using D = CFBattleFieldApplyDlg;
        static constexpr ControlBinding controls[] = {
            Unnamed<CDUIStatic>(7982, u"statictext_title"),
            Unnamed<CDUIButton>(7983, u"button_help", Click<&D::ShowHelp>),
            Unnamed<CDUIStatic>(7984, u"statictext_applynum"),
            Bind<&D::rooms>(7985, u"combobox_roomindex"),
            Bind<&D::sides>(7986, u"combobox_allyindex"),
            Unnamed<CDUIButton>(7987, u"button_apply"),
            Unnamed<CDUIButton>(7988, u"button_applycancel"),
        };
        static constexpr DialogLayout layout = { .file =
                                                     u"DUI/BattleField/FBattleFieldApplyDlg/DLG_BattleFieldApply.ddf",
            .dialog = u"dialog_battlefieldapply",
            .controls = controls,
            .place = SC_RIGHT_TOP,
            .hidden = true };
        return layout;
    }

    // The choice is made once, at creation: a level that changes later does not show or hide the
    // boxes of a dialog that already exists.
    void OnCreate() override
    {
        constexpr int32_t kLooksAfterTheGame = 100;
        const cltCharClient* const own = FindOwnChar();
        // Both boxes are hidden if there is no own character yet or his level is below 100. A
        // level of exactly 100 is enough, 99 is not.
        for (CDUIComboBox* const box : { rooms, sides })
            box->SetVisible(own && own->GetGmLevel() >= kLooksAfterTheGame);
    }

    void ShowHelp() { ShowGameHelper(144); }

    CDUIComboBox *rooms = nullptr, *sides = nullptr;
};
REGISTER_DIALOG(CFBattleFieldApplyDlg, kBattleFieldApplyWindow);
