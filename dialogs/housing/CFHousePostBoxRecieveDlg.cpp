/*
 * Lists the presents in the house's letter box, shows the selected one and asks to take it.
 * Refresh builds the rows from the client's post office store and puts each letter's id into its
 * row. Read and Take find the letter again by that id, so no pointer into the store is kept
 * between calls and a letter that has gone is simply not found.
 */
#include "dialogs/housing/CFHousePostBoxRecieveDlg.h"

#include "base/NamedText.h"
#include "core/Format.h"
#include "dialogs/community/PostMarks.h"
#include "dialogs/housing/CFHousePostBoxDlg.h"
#include "dialogs/item/CFSolInven.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/community/cltPostOfficeStore.h"
#include "net/records/PostOffice.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"
#include "ui/ListRefill.h"

#include <algorithm>
#include <cstring>

static constexpr int32_t kHouseBox = 1;

const DialogLayout& CFHousePostBoxRecieveDlg::Layout() const
{
    using D = CFHousePostBoxRecieveDlg;
    // Column 0 takes the date and, as its value, the letter's id; column 3 takes the sender and
    // the summary. MarkPost is given column 1, the first of the narrow ones.
    static constexpr ListColumn columns[] = { { 128, DT_LEFT }, { 10 }, { 10 }, { 291, DT_LEFT } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11838, u"imagestatic_BG", kNoMouse),
        Unnamed<CDUIStatic>(11839, u"statictext_PresentList"),
        Unnamed<CDUIStatic>(11840, u"statictext_Date"),
        Unnamed<CDUIStatic>(11841, u"statictext_Sender"),
        Bind<&D::list>(11844, u"listbox_recieveList", Columns(columns), Change<&D::Read>, DoubleClick<&D::Take>),
        Bind<&D::item>(11845, u"listview_item", kNoMouse),
        Unnamed<CDUIButton>(11846, u"button_recieve", Click<&D::Take>),
        Bind<&D::itemName>(11842, u"colorstatic_ItemName"),
        Bind<&D::contents>(11843, u"colorstatic_Contents"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HousePostBoxDlg/DLG_HousePostBox_Recieve.ddf",
        .dialog = u"childDialog_RecievePresent",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFHousePostBoxRecieveDlg::Refresh()
{
    std::vector<const PostLetter*> letters;
    // A letter with id 0 is an empty place in the box and gets no row.
    for (const PostLetter& letter : pclClient->GetPostOffice().GetBox(kHouseBox))
        if (letter.id)
            letters.push_back(&letter);
    // Latest day first; the stable sort leaves letters of one day in box order. Days 10, 12, 10
    // become 12, 10, 10, with the two tens as they stood.
    std::ranges::stable_sort(
        letters, std::greater(), [](const PostLetter* letter) { return PackedDateToDays(letter->date); });
    const ListRefill refill(*list);
    for (const PostLetter* const letter : letters)
    {
        // The row shows the letter's period, while the order above goes by its date.
        char16_t date[64] = {};
        FormatTimeText(letter->period, date, std::size(date), false);
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, date, letter->id);
        constexpr int32_t kOrdinary = 0; // presents are nothing special here: the picture tells what is in them
        MarkPost(row, 1, kOrdinary, letter->item.unique > 0, letter->money > 0);
        // Either an item or money makes it a parcel, which shows its own summary; a plain letter
        // gets a fixed text instead.
        const bool isParcel = letter->item.unique || letter->money;
        const std::u16string about(isParcel ? std::u16string_view(letter->summary) : TextMgrText(6392).Get());
        row.SetColumnText(3, Format(u"%s\r\n%s", ShownSender(*letter), about));
        list->AddItem(row);
    }
}

void CFHousePostBoxRecieveDlg::Read()
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    // Null when no row is selected or when the letter has left the store since the list was built.
    const PostLetter* const letter =
        row ? pclClient->GetPostOffice().FindPostLetter(int32_t(row->columns[0].userValue), kHouseBox) : nullptr;
    // Emptied before the letter is tested, so a lost selection leaves nothing of the previous
    // present on show.
    item->RemoveAllItems();
    itemName->ClearText();
    contents->ClearText();
    if (!letter)
        return;
    char16_t date[64] = {};
    FormatTimeText(letter->period, date, std::size(date), false);
    std::u16string text = InterfaceText(570).With(u"date", date, u"name", ShownSender(*letter)) + u"\r\n";
    text += EndColours(letter->message);
    // The amount gets a line of its own after the message, and none if there is no money.
    if (letter->money)
        text += Format(u"\r\n%d %s", letter->money, texts::GoldUnit.Get());
    contents->SetText(text);
    OpenPostOfficeSendTo(letter->sender, letter->server);
    // Name and picture appear only for an item with a count above 0 and a known name; otherwise
    // both stay empty as cleared above.
    if (const std::u16string name = FullName(letter->item); letter->item.count > 0 && !name.empty())
    {
        SetItemInfoToListView(item, &letter->item);
        itemName->SetText(Format(u"%s %d %s", name, int32_t(letter->item.count), InterfaceText(351).Get()));
    }
}

void CFHousePostBoxRecieveDlg::Take()
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    const PostLetter* const letter =
        row ? pclClient->GetPostOffice().FindPostLetter(int32_t(row->columns[0].userValue), kHouseBox) : nullptr;
    if (!letter)
        return;
    const auto* const box = pclClient->GetDialog<CFHousePostBoxDlg>();
    // The place selected in the bag says where the present should go. Without the window or a
    // valid selection the request carries -1 as its slot.
    const ItemLocation to = box ? box->GetBag().GetSlots().GetSelection() : ItemLocation(); // a free place, too
    PostTakeRequest request{ .id = letter->id, .slot = to.valid ? to.position : -1, .fromHouse = 1 };
    // The item goes back as the raw bytes it is stored in, so request.item.bytes must hold at
    // least the size of letter->item.
    std::memcpy(request.item.bytes, static_cast<const void*>(&letter->item), sizeof letter->item);
    // Nothing is taken out of the list or the store here; the row stays until a Refresh finds the
    // letter gone.
    Send(request);
}
