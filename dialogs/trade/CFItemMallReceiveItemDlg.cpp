/*
 * Moves goods that wait in the item mall into the bag. Pages come from the server one at a time:
 * ShowPage stores the items with their numbers, Choose picks a cell and ShowChosen previews it
 * with the entered count. AskToTake packs a request and has the player confirm it before Take
 * sends it. OnTaken receives the outcome and asks for the list again. The methods share the chosen
 * cell, which indexes both stored arrays and goes back to -1 with each accepted page.
 */
#include "dialogs/trade/CFItemMallReceiveItemDlg.h"

#include "dialogs/event/CFReturnUserSelectDlg.h"
#include "dialogs/item/CFSolInven.h"
#include "dialogs/trade/ItemChoice.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <cstring>

const DialogLayout& CFItemMallReceiveItemDlg::Layout() const
{
    using D = CFItemMallReceiveItemDlg;
    // Editing the count runs ShowChosen, so the preview follows the box. The marks stay hidden:
    // they only lend their positions to the highlight.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(439, u"image_selectListviewback", kNoMouse),
        Unnamed<CDUIImageStatic>(440, u"imagestatic_imageBack", kNoMouse),
        Unnamed<CDUIImageStatic>(441, u"imagestatic_nameBack", kNoMouse),
        Unnamed<CDUIStatic>(442, u"statictext_imgexplainbg", kNoMouse),
        Unnamed<CDUIImageStatic>(443, u"imagestatic_itemImageback", kNoMouse),
        Unnamed<CDUIImageStatic>(5, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIStatic>(6, u"statictext_title", kLineCentre),
        Unnamed<CDUIStatic>(424, u"statictext_subtitle", kLineLeft),
        Unnamed<CDUIStatic>(425, u"statictext_text1"),
        Unnamed<CDUIStatic>(426, u"statictext_text2"),
        PageText<&D::pager>(427, u"statictext_count"),
        Bind<&D::waiting>(428, u"listview_buyitem", When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::Choose>),
        Bind<&D::taken>(435, u"listview_selectitem"),
        PageButton<&D::pager, -1, &D::RequestPage>(431, u"button_prev"),
        PageButton<&D::pager, +1, &D::RequestPage>(432, u"button_next"),
        Unnamed<CDUIButton>(433, u"button_updateitem", Click<&D::Reload>),
        Unnamed<CDUIButton>(434, u"button_moveitem", Click<&D::AskToTake>),
        Bind<&D::explanation>(436, u"statictext_explain"),
        Bind<&D::countBox>(437, u"editbox_itemnum", kDigits, Change<&D::ShowChosen>),
        Bind<&D::bagPlace>(438, u"statictext_solinvenpos"),
        Bind<&D::highlight>(444, u"imagestatic_highlight", kNoMouse | kHidden),
        Bind<&D::marks>(445, u"imagestatic_item%d", From(1), kNoMouse | kHidden),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemMall/DLG_ItemMallReceiveItem.ddf",
        .dialog = u"dialog_ItemMallReceiveItem",
        .controls = controls,
        .actionMs = 200 };
    return layout;
}
REGISTER_DIALOG(CFItemMallReceiveItemDlg, CFItemMallReceiveItemDlg::kId);

void CFItemMallReceiveItemDlg::OnCreate()
{
    SetPosition(300, 200);
    // The bag is a child dialog set where the layout's placeholder stands. It must be created
    // here, because Action and OnTaken use the pointer without a check.
    bag = CreateChild<CFSolInven>();
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    waiting->SetDirectSlots(true);
    explanation->ClearText();
}

// The embedded bag gets its periodic step from this dialog, which has none of its own.
void CFItemMallReceiveItemDlg::Action() { bag->Action(); }

// --- The pages -------------------------------------------------------------------------------------------------------

void CFItemMallReceiveItemDlg::RequestPage(int32_t page)
{
    // The pager counts from 0 and the server from 1: pager page 2 is requested as 3, and ShowPage
    // subtracts the 1 again.
    Send(GAMEMSG_REQUEST_ITEMMALLITEMLIST, MallPageRequest{ .page = page + 1 });
}

void CFItemMallReceiveItemDlg::ShowPage(const MallPage& page)
{
    // A page the pager turns down is dropped before anything stored or shown has changed.
    if (!pager.Arrived(page.page - 1, Pager::CountPages(page.count, MallPage::kItems)))
        return;
    // The items are copied as raw bytes, so both arrays must have the same size. A difference
    // stops the build instead of letting memcpy run past an end.
    static_assert(sizeof items == sizeof page.items);
    std::memcpy(static_cast<void*>(items.data()), page.items, sizeof items);
    std::ranges::copy(page.numbers, numbers.begin());
    // The old index would now point at another item, so the choice and its highlight go together.
    chosen = -1;
    highlight->SetVisible(false);
    waiting->RemoveAllItems();
    // Cell i always shows items[i], empty or not, which lets Choose use the list's selected index
    // directly.
    for (int32_t i = 0; i < MallPage::kItems; i++)
        SetItemAt(*waiting, i, items[size_t(i)]);
    pclClient->GetDUIManager().ActivateDialog(this, false);
}

// --- One thing -------------------------------------------------------------------------------------------------------

const cltItem* CFItemMallReceiveItemDlg::Chosen() const
{
    // Null when no cell is chosen or the chosen one is empty. The pointer leads into the stored
    // page, so the next ShowPage overwrites what it points at.
    return chosen >= 0 && !items[size_t(chosen)].IsEmpty() ? &items[size_t(chosen)] : nullptr;
}

void CFItemMallReceiveItemDlg::Choose()
{
    const int32_t cell = waiting->GetSelectedIndex();
    if (cell < 0 || cell >= MallPage::kItems)
        return;
    highlight->SetLocation(marks[size_t(cell)]->GetX() + 1, marks[size_t(cell)]->GetY() + 1);
    highlight->SetVisible(true);
    // An empty cell also takes the highlight and becomes the chosen one, but Chosen answers null
    // for it, so nothing can be taken from there.
    chosen = cell;
    const cltItem* const item = Chosen();
    if (!item)
        return;
    // Only items without a grade can be taken in part. They start with the full count in an open
    // box; others get a fixed 1.
    const bool stacks = item->IsWithoutGrade();
    const std::u16string words = ExplainWare(*item, ToolTipText(39));
    explanation->SetText(words);
    explanation->SetToolTipText(words);
    SetEditNumber(countBox, stacks ? item->count : 1);
    countBox->SetEnabled(stacks);
    ShowChosen();
}

void CFItemMallReceiveItemDlg::ShowChosen()
{
    taken->RemoveAllItems();
    if (const cltItem* const item = Chosen())
    {
        // The entered count goes into a copy. The stored item keeps the number the server sent,
        // which AskToTake still needs for its comparison.
        cltItem shown = *item;
        ClampToTenThousand(shown, GetControlNumber(countBox));
        SetItemInfoToListView(taken, &shown);
    }
}

void CFItemMallReceiveItemDlg::AskToTake()
{
    constexpr int32_t tooMany = 662, title = 1101, question = 384, hasReturned = 1, givesCoins = 325,
                      coinQuestion = 1390;
    const cltItem* const item = Chosen();
    const int32_t count = GetControlNumber(countBox);
    if (!item || count < 1)
        return;
    const std::u16string& name = ItemName(*item);
    cltItem wanted = *item;
    // Taking the minimum before the cast keeps a large entry from wrapping: 70000 against 5
    // waiting gives 5, not 4464. Such an entry still ends in the message below, and nothing is
    // sent.
    wanted.count = int16_t(std::min<int32_t>(count, item->count));
    MallTakeRequest request{ .number = numbers[size_t(chosen)], .position = chosen };
    std::memcpy(request.item.bytes, static_cast<const void*>(&wanted), sizeof request.item);
    if (item->count < count)
        explanation->SetText(NotifyText(tooMany).Get());
    else if (const cltCharClient* const self = FindOwnChar(); self && self->GetReturningUser() == hasReturned)
    {
        // The request is captured by value, here and in the question below, so a page or choice
        // that changes while the player decides does not alter what is confirmed.
        if (auto* const dialog = pclClient->GetOrOpenDialog<CFReturnUserSelectDlg>())
            dialog->AskFor(*this, [this, request] { Take(request); });
    }
    else
    {
        const cltItemInfo* const info = FindItemInfo(*item);
        // Items of the coin kind are described by the coins they give, not by name and count. An
        // item without info gets the ordinary question.
        const std::u16string text = info && info->GetKind() == givesCoins
                                        ? MessageBoxText(coinQuestion).With(u"$SUMKZCOIN", info->wideValues[2])
                                        : MessageBoxText(question).With(u"item", name, u"$num", count);
        Ask(InterfaceText(title), text.c_str(), [this, request] { Take(request); });
    }
}

// Runs only from the two confirmations. The item stays in the waiting list until OnTaken reloads
// it.
void CFItemMallReceiveItemDlg::Take(const MallTakeRequest& request)
{
    Send(GAMEMSG_REQUEST_ITEMMALLGETITEM, request);
    taken->RemoveAllItems();
    explanation->Destroy(); // with its tool tip
    countBox->ClearText();
}

void CFItemMallReceiveItemDlg::OnTaken(int32_t slot)
{
    // A negative slot leaves the bag on its current page; the list is reloaded in both cases.
    if (slot >= 0)
        bag->ShowPageOfPosition(slot);
    Reload(); // what was taken no longer waits there
}
