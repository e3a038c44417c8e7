// Takes the camera from one of the player's buildings to the next.
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDialogInterface.h"

// Each button steps through the buildings of one sort. The dialog keeps only a cursor for each
// button; the search itself belongs to the battlefield room.
class CFBattleFieldObjectShortcutButtonDlg : public CDialogInterface
{
    const DialogLayout& Layout() const override
    {
        using D = CFBattleFieldObjectShortcutButtonDlg;
        // This order ties three things together: the button's index, the flag in Cycle and the
        // cursor. A new name needs its place in all of them.
        static constexpr const char16_t* kNames[] = { u"main", u"upgrade", u"make", u"shipmake" };
        static constexpr ControlBinding controls[] = {
            Bind<&D::buttons>(10635, u"button_%s", Each{ kNames }, Click<&D::Cycle>),
        };
        static constexpr DialogLayout layout = {
            .file = u"DUI/BattleField/BattleFieldObjectShortcutButtonDlg/DLG_BattleFieldObjectShortcutButton.ddf",
            .dialog = u"dialog_BfObjectShortcutbutton",
            .controls = controls,
            .place = SC_CENTER_BOTTOM,
            .hidden = true,
            .until = Moment::FightOver
        };
        return layout;
    }

    void Cycle(int32_t button)
    {
        constexpr uint32_t kFlags[] = { bf::Main, bf::Upgrade, bf::Make, bf::ShipMake };
        // Button 2, for instance, is "make": it asks for bf::Make and uses cursors[2], so the
        // other buttons keep their places.
        FieldRoom().CycleObjectShortcut(kFlags[button], cursors[button]);
    }

    CDUIButton* buttons[4] = {};
    int32_t cursors[4] = {};
};
REGISTER_DIALOG(CFBattleFieldObjectShortcutButtonDlg, 642);
