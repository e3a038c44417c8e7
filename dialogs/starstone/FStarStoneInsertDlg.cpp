/*
 * Lets the player lay stones into the open sockets of a chosen thing and, once the panel's gauge
 * is full, sends the whole set to the server in one request. Stones laid down live only in placed,
 * one number per socket with 0 for none, until SendRequest copies them; target keeps what the
 * thing already holds. ShowSocket draws a socket from both, so it has to run after either changes.
 * The player can choose a stone in the book and then click a socket, or click a socket first,
 * which then waits as selected.
 */
#include "dialogs/starstone/FStarStoneInsertDlg.h"

#include "dialogs/event/FFIlterSolInvenDlg.h"
#include "dialogs/starstone/FStarStoneDictionary.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/PackedItemEntry.h"
#include "game/item/cltPItemInfo.h"
#include "game/starstone/cltStarStoneManager.h"
#include "net/GameRequest.h"
#include "net/records/StarStones.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"
#include "ui/ItemStates.h"

#include <algorithm>

const DialogLayout& FStarStoneInsertDlg::Layout() const
{
    using D = FStarStoneInsertDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(2, u"statictext_text1"),
        Bind<&D::gauge>(3, u"imagestatic_parameter", kNoMouse),
        Bind<&D::start>(4, u"button_Start", Click<&D::AskToRun>),
        Bind<&D::find>(5, u"button_Auto", Click<&D::FindNext>),
        Bind<&D::targetView>(6, u"listview_targetitem", When<EVENT_DUI_LISTVIEW_RBUTTONUP, &D::TakeBack>),
        Bind<&D::closed>(10, u"imagestatic_MatialClose%d", From(1), kNoMouse),
        Bind<&D::open>(20, u"imagestatic_MatialOpen%d", From(1), kHidden, Tip{ InterfaceText(6776) },
            When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::ClickSocket>),
        Bind<&D::stones>(30, u"listview_Socket%d", From(1), kHidden,
            When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::ClickSocket>,
            When<EVENT_DUI_LISTVIEW_RBUTTONDOWN, &D::EmptySocket>),
        Bind<&D::mark>(40, u"imagestatic_SelectSlot", kNoMouse | kHidden),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FStarStone/DLG_StarStoneInsert.ddf",
        .dialog = u"dialog_StarStoneInsert",
        .controls = controls,
        .hidden = true };
    return layout;
}

bool FStarStoneInsertDlg::HasPlacedStone() const
{
    return std::ranges::any_of(placed, [](int16_t stone) { return stone != 0; });
}

// ShowSocket reads both placed and target, so the loop comes only after both are cleared. Offer
// runs this for each new thing it accepts, so stones laid for the former one do not carry over.
void FStarStoneInsertDlg::Reset()
{
    placed = {};
    StarStonePanel::Reset();
    Select(-1);
    for (int32_t socket = 0; socket < kSockets; socket++)
        ShowSocket(socket);
    Book().SetItemFilter(ItemClass::Unknown, 0);
}

// The book shows only what fits.
void FStarStoneInsertDlg::OnTarget()
{
    // Offer has looked up the same item before it calls this, which is why info is used without a
    // null check.
    const cltItemInfo* const info = FindItemInfo(target.item);
    for (int32_t socket = 0; socket < kSockets; socket++)
        ShowSocket(socket);
    Book().SetItemFilter(info->GetClass(), info->GetLevel());
}

void FStarStoneInsertDlg::ShowSocket(int32_t socket)
{
    const size_t at = size_t(socket);
    const bool isOpen = socket < CountOpen(), isFilled = target.item.slotKind[at] == cltItem::kFilledSocket;
    CDUIListView& view = *stones[at];
    open[at]->SetVisible(isOpen);
    closed[at]->SetVisible(!isOpen);
    view.SetVisible(isOpen);
    view.RemoveAllItems();
    cltItem stone;
    // A laid stone hides the one already in the socket: with 7 in placed and 5 in slotValue the
    // view shows 7 plain, and after EmptySocket it shows 5 again, shaded.
    stone.SetNew(placed[at] ? placed[at] : isFilled ? target.item.slotValue[at] : 0);
    view.SetOptionFlag(OBJ_OPTION_MSG_OFF, stone.unique <= 0); // the frame below takes clicks too, and has a tool tip
    if (!isOpen || stone.unique <= 0)
        return;
    SetItemInfoToListView(&view, &stone);
    view.SetItemState(0, placed[at] ? itemstate::kPlain : itemstate::kShaded);
}

// --- Stones ----------------------------------------------------------------------------------------------------------

bool FStarStoneInsertDlg::PlaceStone(int32_t socket, int32_t stone)
{
    constexpr int32_t wrongKind = 3386, wrongLevel = 3387;
    const auto& table = pclClient->GetStarStoneManager();
    const cltItemInfo* const info = HasTarget() ? FindItemInfo(target.item) : nullptr;
    // Only the refusals for kind and level further down show a text; a bad or closed socket, work
    // in progress or no thing gives false silently.
    if (socket < 0 || socket >= kSockets || IsWorking() || !info)
        return false;
    if (!table.CanSocketInto(stone, info->GetClass()))
    {
        Tell(NotifyText(wrongKind));
        return false;
    }
    if (!table.IsLevelAllowed(stone, info->GetLevel()))
    {
        Tell(NotifyText(wrongLevel));
        return false;
    }
    if (socket >= CountOpen())
        return false;
    placed[size_t(socket)] = int16_t(stone);
    ShowSocket(socket);
    Select(-1);
    Book().SetButtonsEnabled(false);
    Book().Refresh();
    return true;
}

int32_t FStarStoneInsertDlg::FindFreeSocket() const
{
    // Sockets that hold a stone or have one laid are passed over: with three open, 0 filled and 1
    // laid, the answer is 2. To replace a stone, PlaceStone must be given the number of its filled
    // socket.
    for (int32_t socket = 0; HasTarget() && socket < CountOpen(); socket++)
        if (target.item.slotKind[socket] != cltItem::kFilledSocket && !placed[size_t(socket)])
            return socket;
    return -1;
}

void FStarStoneInsertDlg::Select(int32_t socket)
{
    selected = socket;
    mark->SetVisible(socket >= 0);
    if (socket >= 0)
        mark->SetLocation(stones[size_t(socket)]->GetX() - 2, stones[size_t(socket)]->GetY() - 3);
}

void FStarStoneInsertDlg::ClickSocket(int32_t socket)
{
    if (IsWorking() || socket >= CountOpen())
        return;
    if (socket == selected)
        return Select(-1);
    // A stone selected in the book is tried at once; otherwise the socket is marked and waits, to
    // be read through GetSelectedSocket.
    if (const int32_t stone = Book().GetSelectedStone(); stone > 0)
        PlaceStone(socket, stone);
    else
        Select(socket);
}

void FStarStoneInsertDlg::EmptySocket(int32_t socket)
{
    if (IsWorking())
        return;
    // Takes away only the laid stone; one that the thing already holds stays in target and is
    // drawn again.
    placed[size_t(socket)] = 0;
    ShowSocket(socket);
    Book().Refresh();
}

// --- The work --------------------------------------------------------------------------------------------------------

void FStarStoneInsertDlg::AskToRun()
{
    if (!HasTarget() || !HasPlacedStone() || IsWorking())
        return;
    // The question is needed only when a laid stone would replace one in a filled socket. The
    // answer may come after the player has changed something, so the lambda keeps copies of thing
    // and placed and starts only if both still match.
    for (size_t socket = 0; socket < placed.size(); socket++)
        if (placed[socket] && target.item.slotKind[socket] == cltItem::kFilledSocket)
            return AskAbout(
                MessageBoxText(1496), MessageBoxText(1497).Get(),
                [this, asked = thing, stones = placed]
                {
                    if (thing == asked && placed == stones)
                        Start();
                },
                thing);
    Start();
}

void FStarStoneInsertDlg::SendRequest()
{
    StarStoneInsertRequest request{ .target = thing.GetEntryWithOwner() };
    std::ranges::copy(placed, request.stones);
    Send(GAMEMSG_REQUEST_STARSTONE_INSERT_STONE, request);
}

void FillSocketsInBag(const ItemEntry& answer)
{
    uint16_t uniques[FStarStoneInsertDlg::kSockets];
    // Zero entries are skipped below, so a socket without a stone in the answer keeps what the bag
    // has there.
    answer.item.GetSocketStones(uniques);
    cltPersonInfoChild* const self = FindOwnPerson();
    cltPItemInfo* const bag = self ? self->GetMaster().GetItemInfo() : nullptr;
    for (int32_t socket = 0; socket < FStarStoneInsertDlg::kSockets; socket++)
        if (bag && answer.slot >= 0 && answer.slot < bag->GetCount() && uniques[socket])
            bag->GetRecord(answer.slot)->FillSocket(socket, uniques[socket]);
}

void FStarStoneInsertDlg::OnAnswer()
{
    Reset();
    Book().GetInventoryView().Refill();
}
