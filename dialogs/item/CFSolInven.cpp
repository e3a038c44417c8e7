/*
 * Shows ten slots of the bag at a time and lets the player pick one for the dialog around it. The
 * pager supplies the offset of the page, and cell c stands for slot kFirst + pager.First() + c
 * throughout. ShowPage points the slots at the new page, and Action redraws items, frame, marks
 * and glow. A left click sets a flag that the host collects with TakeSelectionChanged.
 */
#include "dialogs/item/CFSolInven.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/item/HeldItemEntry.h"
#include "net/GameRequest.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/cltDUIManager.h"

static constexpr int32_t kFirst = cltItemSlotController::kBagStart;

const DialogLayout& CFSolInven::Layout() const
{
    using D = CFSolInven;
    // The marks are named from 1, but cellMarks is indexed from 0.
    static constexpr ControlBinding controls[] = {
        Bind<&D::items>(2487, u"listview_solinven"),
        Bind<&D::cellMarks>(2473, u"imagestatic_sol%d", From(1), kNoMouse | kHidden),
        Bind<&D::highlight>(2472, u"imagestatic_highlight", kNoMouse | kHidden),
        PageText<&D::pager>(2488, u"colorstatic_pageInfo"),
        PageButton<&D::pager, -1, &D::ShowPage>(2485, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(2486, u"button_next"),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/SolInven/DLG_SolInven.ddf", .dialog = u"dialog_SolInven", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFSolInven, CFSolInven::kId);

void CFSolInven::OnCreate()
{
    // Items can only be picked until SetEmbedding permits dragging.
    slots.SetPicksOnly(true);
    slots.Attach(cltItemSlotController::kBag, { &items, 1 }, kFirst, kCells);
    // Slots and pager must both be set up before ShowPage uses them.
    pager.SetCount(kPages * kCells, kCells);
    ShowPage();
}

void CFSolInven::SetEmbedding(bool showMarks, bool allowDrag)
{
    marksShown = showMarks;
    slots.SetPicksOnly(!allowDrag);
    RefreshCellMarks();
}

void CFSolInven::Hide()
{
    cltDUIManager& dialogs = pclClient->GetDUIManager();
    // Only a drag that began in this window is cancelled; one from elsewhere goes on.
    if (dialogs.IsDragActive() && dialogs.GetDragSourceDialogId() == GetDialogId())
        dialogs.CancelDrag();
    SetVisible(false);
}

// --- Pages -----------------------------------------------------------------------------------------------------------

void CFSolInven::ShowPage()
{
    // The frame belongs to a cell of the page being left, so it goes before the slots move.
    ShowSelectionMark(false);
    slots.SetFirstSlot(cltItemSlotController::kBag, kFirst + pager.First());
    RefreshCellMarks();
    Action();
}

void CFSolInven::SetBagPage(int32_t page)
{
    if (page < 0 || page >= kPages)
        return;
    pager.SetPage(page);
    ShowPage();
}

void CFSolInven::ShowPageOfPosition(int32_t slot)
{
    // Slot kFirst + 23 gives 23 / 10 = page 2, the third. A lower slot is ignored here, and one
    // past the last page by SetBagPage.
    if (slot >= kFirst)
        SetBagPage((slot - kFirst) / kCells);
}

void CFSolInven::Action()
{
    slots.Refresh();
    if (highlight->GetVisible() && GetPicked()) // sorting moves it
        FrameSlot(GetPicked().GetSlot());
    RefreshCellMarks();
    // Glowing cells hold a talisman or potion in use, told by clientMark 1, or the potion held at
    // that position.
    std::vector<int32_t> glowing;
    for (int32_t cell = 0; cell < kCells; cell++)
    {
        const auto where = ItemLocation::Make(0, 0, int16_t(kFirst + pager.First() + cell), 0);
        const cltItem* const item = cltItemSlotController::FindItem(where);
        if (item && !item->IsEmpty() && (item->clientMark == 1 || pclClient->GetSelectedItem().IsAt(where.position)))
            glowing.push_back(cell);
    }
    talismans.Show(*items, glowing);
}

// --- The choice ------------------------------------------------------------------------------------------------------

bool CFSolInven::OnEvent(int32_t event, int32_t controlId, CDUIControl* control)
{
    if (control == items && event == EVENT_DUI_LISTVIEW_LBUTTONDOWN)
    {
        FrameSlot(items->GetSelectedIndex());
        changed = true;
        if (rightPressed)
            Send(GAMEMSG_REQUEST_ACTIONUSERESERVEITEM, int32_t(0));
    }
    if (control == items && event == EVENT_DUI_LISTVIEW_RBUTTONDOWN)
        rightPressed = true; // the slots tell the server of that one
    return ItemSlotDialog::OnEvent(event, controlId, control);
}

void CFSolInven::FrameSlot(int32_t slot)
{
    // A slot of another page gives a cell below 0 or above 9, which hides the frame.
    const int32_t cell = slot - kFirst - pager.First();
    const bool isOnPage = cell >= 0 && cell < kCells;
    ShowSelectionMark(isOnPage);
    if (isOnPage)
        highlight->SetLocation(cellMarks[size_t(cell)]->GetX() + 1, cellMarks[size_t(cell)]->GetY() + 1);
}

void CFSolInven::SetSelectedSlot(int32_t slot)
{
    if (slot >= kFirst && slot < kBagEnd)
        slots.Select(ItemLocation::Make(0, 0, int16_t(slot), 0));
}

void CFSolInven::ClearSelection()
{
    // List and slots each keep a choice of their own, so both are cleared.
    items->ClearSelection();
    slots.ClearSelection();
    ShowSelectionMark(false);
}

void CFSolInven::ShowSelectionMark(bool on) { highlight->SetVisible(on); }

// --- Marks of the host -----------------------------------------------------------------------------------------------

void CFSolInven::MarkSlots(std::function<bool(int32_t slot)> newIsMarked)
{
    // The function is kept and called for each cell at every refresh, so what it captures must
    // live as long as this window or until it is replaced.
    isMarked = std::move(newIsMarked);
    RefreshCellMarks();
}

void CFSolInven::RefreshCellMarks()
{
    // isMarked is tested before the call, because calling an empty std::function throws.
    for (int32_t cell = 0; cell < kCells; cell++)
        cellMarks[size_t(cell)]->SetVisible(marksShown && isMarked && isMarked(kFirst + pager.First() + cell));
}
