/*
 * Lays out the message that celebrates a star stone: its picture, its name and a line of
 * explanation. The class declares no controls itself; the three bound here come from
 * CelebrationDlg, while the explaining text is chosen by the override of Explanation.
 */
#include "dialogs/starstone/FStarStoneCelebrateMsg.h"

#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"

const DialogLayout& FStarStoneCelebrateMsg::Layout() const
{
    using D = FStarStoneCelebrateMsg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::icon>(0, u"listview_item"),
        Bind<&D::itemName>(0, u"colorstatic_ItemName"),
        Bind<&D::explanation>(0, u"statictext_explain"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FStarStone/DLG_StarStoneCelebrateMsg.ddf",
        .dialog = u"dialog_StarStoneCelebrateMsg",
        .controls = controls,
        .actionMs = kOnDemand,
        .hidden = true,
        .whole = true,
        .away = Away::BeforeEntry };
    return layout;
}
REGISTER_DIALOG(FStarStoneCelebrateMsg, FStarStoneCelebrateMsg::kId);
