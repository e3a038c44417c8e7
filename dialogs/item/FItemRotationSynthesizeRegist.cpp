/*
 * Lets the player tick materials in a paged list and hands the ticked ones to the confirmation
 * window. OnCreate collects the candidates once, ShowPage draws the current page from them, and
 * Toggle changes picked and draws again. Picks are held apart from the page, so they survive
 * paging. Each change sends the summed rates to the main window as a preview, and OnDestroy takes
 * the preview back with 0.
 */
#include "dialogs/item/FItemRotationSynthesizeRegist.h"

#include "dialogs/item/FItemRotationSystemMain.h"
#include "dialogs/item/FItemSynthesizeConfirm.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/item/cltItemRotationInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

#include <algorithm>

static constexpr int32_t kNothingToPick = 3389;

const DialogLayout& FItemRotationSynthesizeRegist::Layout() const
{
    using D = FItemRotationSynthesizeRegist;
    static constexpr ControlBinding controls[] = {
        Bind<&D::body>(10, u"imagestatic_body", kNoMouse),
        Bind<&D::tail>(11, u"imagestatic_tail", kNoMouse),
        Bind<&D::backs>(12, u"imagestatic_Select%d", From(0), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Toggle>),
        Bind<&D::names>(17, u"colorstatic_Text%d", From(0), kNoMouse),
        Bind<&D::icons>(22, u"listview_View%d", From(0)),
        Bind<&D::ok>(27, u"button_Ok", Click<&D::Accept>),
        PageButton<&D::pager, -1, &D::ShowPage>(28, u"button_Prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(29, u"button_Next"),
        PageText<&D::pager>(30, u"colorstatic_Page"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/FItemRotationSystemDlg/DLG_ItemRotationSynthesizeRegist.ddf",
        .dialog = u"dialog_SynthesizeRegist",
        .controls = controls,
        .whole = true
    };
    return layout;
}
REGISTER_DIALOG(FItemRotationSynthesizeRegist, FItemRotationSynthesizeRegist::kId);

static void Preview(int32_t points)
{
    // The main window closes this list from its own OnDestroy, so it may be hidden or not found by
    // now; then there is no gauge to draw on.
    if (auto* const window = pclClient->GetDialog<FItemRotationSystemMain>(); window && window->IsVisible())
        window->PreviewPoints(points);
}

void FItemRotationSynthesizeRegist::OnCreate()
{
    constexpr int32_t gap = 4;
    candidates = pclClient->GetItemRotation().CollectMaterials();
    if (const auto* const window = pclClient->GetDialog<FItemRotationSystemMain>())
        PlaceBeside(*window, gap);
    // The pager needs its count before ShowPage asks it for First and End.
    pager.SetCount(int32_t(candidates.size()), kRows);
    ShowPage();
}

void FItemRotationSynthesizeRegist::OnDestroy() { Preview(0); }

// The slot counts as well as the item, so two stacks of one unique in slots 15 and 16 are separate
// picks.
static bool IsSame(const ItemEntry& a, const ItemEntry& b)
{
    return a.item.unique == b.item.unique && a.slot == b.slot;
}

void FItemRotationSynthesizeRegist::ShowPage()
{
    constexpr Rect plain{ 0, 0, 220, 50 }, chosen{ 0, 50, 220, 100 };
    // With First() at 5 and End() at 7, rows is 2: rows 0 and 1 are filled, and rows 2 to 4 are
    // hidden with their icons emptied.
    const int32_t rows = pager.End() - pager.First();
    for (int32_t row = 0; row < kRows; row++)
    {
        const size_t at = size_t(row);
        for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ backs[at], names[at], icons[at] })
            control->SetVisible(row < rows);
        icons[at]->RemoveAllItems();
        if (row >= rows)
            continue;
        const ItemEntry& entry = candidates[size_t(pager.First() + row)];
        const bool isPicked = std::ranges::any_of(picked, [&](const ItemEntry& each) { return IsSame(each, entry); });
        const std::u16string& name = ItemName(entry.item);
        backs[at]->SetTextureRect(isPicked ? chosen : plain);
        names[at]->SetText(name);
        SetItemInfoToListView(icons[at], &entry.item);
    }
    FitWindow(rows);
}

// The window is as long as its list.
void FItemRotationSynthesizeRegist::FitWindow(int32_t rows)
{
    // Each row takes the height of its back plus one. With backs 50 high that start at 40, three
    // rows give 3 * 51 + 40 = 193, so the body becomes 213 high and the window 253.
    const int32_t height = rows * (backs[0]->GetHeight() + 1) + backs[0]->GetY();
    // Places are worked out from the row count each time, not added to the old ones, so paging
    // back and forth does not make them drift.
    const int32_t end = height - ok->GetHeight();
    const auto move = [&](CDUIControl* control, int32_t below) { control->SetLocation(control->GetX(), end + below); };
    move(ok, 54);
    move(tail, 52);
    move(pager.label, 32);
    move(pager.back, 28);
    move(pager.on, 28);
    body->SetLocationAndSize(body->GetX(), body->GetY(), body->GetWidth(), height + 20);
    SetLocationAndSize(GetX(), GetY(), GetWidth(), height + 60);
}

void FItemRotationSynthesizeRegist::Toggle(int32_t row)
{
    constexpr int32_t tooMany = 3659;
    const size_t index = size_t(pager.First() + row);
    // A short page has rows with nothing behind them: with 7 candidates and First() at 5, row 2
    // gives index 7 and stops here.
    if (index >= candidates.size())
        return;
    const ItemEntry& entry = candidates[index];
    // erase_if returns how many it removed. If that is not 0, the row was picked and is now off; 0
    // means that it is to be added.
    if (!std::erase_if(picked, [&](const ItemEntry& each) { return IsSame(each, entry); }))
    {
        // The limit stops adding only, so with five picked one can still be taken off. The early
        // return leaves the page and the preview as they were.
        if (picked.size() >= kMax)
            return Tell(NotifyText(tooMany));
        picked.push_back(entry);
    }
    ShowPage();
    Preview(pclClient->GetItemRotation().SumRates(picked));
}

void FItemRotationSynthesizeRegist::Accept()
{
    if (picked.empty())
        return Tell(NotifyText(kNothingToPick));
    // SetItems copies the picks, so this window can close straight afterwards.
    if (auto* const question = pclClient->GetOrOpenDialog<FItemSynthesizeConfirm>())
        question->SetItems(picked);
    CloseDialog();
}
