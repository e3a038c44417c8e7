/*
 * Draws a bar of how many packs of one kind the player has opened on the way to a bonus.
 * UpdatePackBonus reads the opened count from the player's own character and the needed number
 * from the item manager, and hands both to ShowProgress. ShowBar is the override that sizes and
 * places the three images of the bar.
 */
#include "dialogs/item/CFGetPackBonusItemDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFGetPackBonusItemDlg::Layout() const
{
    using D = CFGetPackBonusItemDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(4153, u"imagestatic_bonus", kNoMouse),
        Unnamed<CDUIImageStatic>(4154, u"imagestatic_double", kNoMouse),
        Bind<&D::bar>(4155, u"imagestatic_progressbar", kNoMouse),
        Bind<&D::head>(4156, u"imagestatic_progressbarhead", kNoMouse),
        Bind<&D::tail>(4157, u"imagestatic_progressbartail", kNoMouse),
        Bind<&D::count>(4152, u"statictext_count", kLineCentre, kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GetPackBonusItem/DLG_GetPackBonusItem.ddf",
        .dialog = u"dialog_GetPackBonusItem",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFGetPackBonusItemDlg, CFGetPackBonusItemDlg::kId, Made::BeforeNeeded);

void CFGetPackBonusItemDlg::UpdatePackBonus(int32_t pack)
{
    const cltCharClient* const self = FindOwnChar();
    // Without an own character or a pack number above 0, the progress shown before stays as it is.
    if (self && pack > 0)
        ShowProgress(self->GetPackOpenCount(pack), pclLogic->GetItemManager().GetPackItemBonus(pack));
}

void CFGetPackBonusItemDlg::ShowBar(int32_t opened, int32_t needed)
{
    constexpr int32_t whole = 122, left = 54, top = 28;
    for (CDUIImageStatic* const part : { bar, head, tail })
        part->SetVisible(opened > 0);
    bar->SetLocation(left, top);
    // needed must be above 0, as it divides. The step for one pack is cut to whole pixels first:
    // with 10 needed it is 12, so 3 opened packs give a width of 36.
    bar->SetWidth(opened * (whole / needed));
    head->SetLocation(left - head->GetWidth(), top);
    // The tail stands at the bar's right end, so the width has to be set before this reads it.
    tail->SetLocation(left + bar->GetWidth(), top);
}
