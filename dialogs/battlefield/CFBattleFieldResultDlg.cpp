// The picture of the end, over all else, until the player closes it.
#include "ui/CDUIButton.h"
#include "ui/CDialogInterface.h"

// Has no controls of its own to bind; what it sets is its layout, its place and its drawing order.
class CFBattleFieldResultDlg : public CDialogInterface
{
    const DialogLayout& Layout() const override
    {
        static constexpr DialogLayout layout = {
            .file = u"DUI/BattleField/FBattleFieldResultDlg/DLG_BattleFieldResult.ddf",
            .dialog = u"dialog_battlefieldresult",
            .controls = {},
            .place = SC_CENTER_TOP,
            .hidden = true,
        };
        return layout;
    }

    void OnCreate() override
    {
        constexpr int32_t kTop = 100;
        // Keeps the x that the layout's centring gave and replaces y alone.
        SetPosition(GetX(), kTop);
        SetOptionFlag(DLG_OPTION_TOPDRAW, true);
    }
};
// The id is written out here and has to be unique among the dialogs.
REGISTER_DIALOG(CFBattleFieldResultDlg, 616);
