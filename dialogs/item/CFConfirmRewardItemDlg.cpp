/*
 * Shows how far the player has come with a reward pack. ShowRewardProgress gets the needed number
 * from the item manager and the number so far from the player's own character and hands both to
 * the inherited ShowProgress; the ShowBar override draws the bar.
 */
#include "dialogs/item/CFConfirmRewardItemDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFConfirmRewardItemDlg::Layout() const
{
    using D = CFConfirmRewardItemDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::bar>(18231, u"imagestatic_progressbar", kNoMouse),
        Bind<&D::count>(18230, u"statictext_count", kLineCentre, kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ConfirmRewardItem/DLG_ConfirmRewardItem.ddf",
        .dialog = u"dialog_ConfirmRewardItem",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFConfirmRewardItemDlg, CFConfirmRewardItemDlg::kId);

void CFConfirmRewardItemDlg::ShowRewardProgress(int32_t pack, bool full)
{
    const cltCharClient* const self = FindOwnChar();
    if (!self || pack <= 0)
        return;
    const int32_t needed = pclLogic->GetItemManager().GetConfirmBoxKind(pack);
    // With full set, the needed number stands for both, so the progress reads as complete whatever
    // the character has counted.
    ShowProgress(full ? needed : self->GetConfirmReward(pack), needed);
}

void CFConfirmRewardItemDlg::ShowBar(int32_t opened, int32_t needed)
{
    constexpr float whole = 130;
    bar->SetVisible(opened > 0);
    // The bar is 130 wide when full: 3 of 10 gives 130 / 10 * 3 = 39.
    bar->SetWidth(int32_t(whole / float(needed) * float(opened)));
}
