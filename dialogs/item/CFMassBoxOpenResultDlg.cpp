/*
 * Shows what a message says came out of a batch of boxes, as a summary and a grid of fifty cells.
 * ShowOpenResult and ShowBreakResult set the title and choose three text ids, then both hand the
 * message to ShowResult, which fills the cells and brings up the dialog. OnCreate has to run
 * before either, since it lays out the grid and keeps the title that ShowOpenResult puts back.
 */
#include "dialogs/item/CFMassBoxOpenResultDlg.h"

#include "dialogs/item/CFMassBoxOpenDlg.h"
#include "game/cltClient.h"
#include "game/item/cltItem.h"
#include "net/cltMsg.h"
#include "net/records/MassBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

const DialogLayout& CFMassBoxOpenResultDlg::Layout() const
{
    using D = CFMassBoxOpenResultDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5, u"imagestatic_title", kNoMouse),
        Bind<&D::title>(6, u"statictext_title", kLineCentre, kNoMouse),
        Bind<&D::summary>(17502, u"colorstatic_explain"),
        Bind<&D::backs>(17451, u"imagestatic_slotbg", kNoMouse),
        Bind<&D::cells>(17400, u"listview_slot"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/MassBoxOpen/DLG_MassBoxOpenResultDlg.ddf",
        .dialog = u"dialog_MassBoxOpenResult",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFMassBoxOpenResultDlg, CFMassBoxOpenResultDlg::kId);

// The layout has one place; the others follow it in rows of ten.
void CFMassBoxOpenResultDlg::OnCreate()
{
    constexpr int32_t columns = 10, backGap = 2, cellGap = 6, beside = 10;
    // Index 23 goes to column 3 of row 2, counted from the first control. With gaps of 2 and 6,
    // cells stay over their backs only if a cell is 4 smaller than its back.
    const auto place = [](CDUIControl& control, const CDUIControl& first, int32_t index, int32_t gap)
    {
        control.SetLocation(first.GetX() + index % columns * (first.GetWidth() + gap),
            first.GetY() + index / columns * (first.GetHeight() + gap));
    };
    for (int32_t i = 1; i < kCells; i++)
    {
        place(*backs[size_t(i)], *backs[0], i, backGap);
        place(*cells[size_t(i)], *cells[0], i, cellGap);
    }
    openTitle = title->GetText();
    // Puts the right edge at the middle of the screen: a width of 400 on a screen of 1024 gives x
    // 112.
    const int32_t middle = pclClient->GetScreenWidth() / 2 - GetWidth();
    SetPosition(middle, (pclClient->GetScreenHeight() - GetHeight()) / 2);
    if (const auto* const source = pclClient->GetDialog<CFMassBoxOpenDlg>())
        PlaceBeside(*source, beside);
}

void CFMassBoxOpenResultDlg::ShowOpenResult(const cltMsg& msg)
{
    title->SetText(openTitle);
    ShowResult(msg, { 6931, 6928, 6926 });
}

void CFMassBoxOpenResultDlg::ShowBreakResult(const cltMsg& msg)
{
    title->SetText(InterfaceText(7560).Get());
    ShowResult(msg, { 7564, 7561, 7562 });
}

void CFMassBoxOpenResultDlg::ShowResult(const cltMsg& msg, const Texts& texts)
{
    const auto result = msg.Body<MassBoxResult>();
    if (!result)
        return;
    // A count of 60 is cut to 50 and -1 becomes 0, so no more records are asked for than there are
    // cells.
    const auto items = msg.Records<cltItem>(sizeof(MassBoxResult), std::clamp(result->items, 0, kCells));
    // Runs over every cell, so that a shorter list leaves nothing of an earlier one behind.
    for (size_t i = 0; i < cells.size(); i++)
    {
        cells[i]->RemoveAllItems();
        if (i < items.size())
        {
            const cltItem item = items[int32_t(i)];
            SetItemInfoToListView(cells[i], &item);
        }
    }
    // Zero left names the number used, a positive rest names that rest, and a negative one gives
    // the closing text alone.
    std::u16string text = result->left == 0  ? InterfaceText(texts.used).WithValues(result->used) + u"\n"
                          : result->left > 0 ? InterfaceText(texts.left).WithValues(result->left) + u"\n"
                                             : u"";
    summary->SetText(text + InterfaceText(texts.end).Get());
    pclClient->GetDUIManager().ActivateDialog(this, false);
}
