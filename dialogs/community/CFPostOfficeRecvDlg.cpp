#include "dialogs/community/CFPostOfficeRecvDlg.h"

#include "dialogs/community/PostMarks.h"
#include "dialogs/community/PostText.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/community/cltPostOfficeStore.h"
#include "game/world/cltServerList.h"
#include "net/records/PostOffice.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"
#include "ui/ShortText.h"

#include <algorithm>
#include <bit>
#include <vector>

const DialogLayout& CFPostOfficeRecvDlg::Layout() const
{
    using D = CFPostOfficeRecvDlg;
    static constexpr ListColumn columns[] = { { 70, kLineLeft, InterfaceText(4961) }, { 10 }, { 10 },
        { kRestOfList, DT_LEFT, InterfaceText(648) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14546, u"imagestatic_itembg1", kNoMouse),
        Unnamed<CDUIImageStatic>(14547, u"imagestatic_detailline2", kNoMouse),
        Unnamed<CDUIImageStatic>(14548, u"imagestatic_listboxbg%d", Numbers{ 1, 5 }, kNoMouse),
        Unnamed<CDUIImageStatic>(14553, u"imagestatic_listboxbg7", kNoMouse),
        Unnamed<CDUIImageStatic>(14554, u"imagestatic_listboxbg6", kNoMouse),
        Unnamed<CDUIImageStatic>(14555, u"imagestatic_detail%d", Numbers{ 1, 2 }, kNoMouse),
        Unnamed<CDUIButton>(14538, u"button_sendpost", Click<&D::Take>),
        Unnamed<CDUIButton>(14539, u"button_getrecv", Click<&D::AskForList>),
        Bind<&D::list>(14540, u"listbox_recvpost", Columns(columns), Change<&D::Read>, DoubleClick<&D::Take>),
        Bind<&D::item>(14541, u"listview_recvitem"),
        Bind<&D::itemName>(14542, u"editbox_recvitemname"),
        Bind<&D::money>(14543, u"editbox_recvmoney"),
        Bind<&D::message>(14544, u"editbox_recvmsg"),
        Unnamed<CDUIStatic>(14545, u"statictext_help", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PostOffice/DLG_PostOfficeRecv_new.ddf",
        .dialog = u"dialog_PostOfficeRecv",
        .controls = controls,
        .hidden = true,
        .sheet = kNewSheet };
    return layout;
}

void CFPostOfficeRecvDlg::OnCreate()
{
    list->SetTextColor(0xFFD7B0EC);
    list->SetHeaderColor(0xFF3DBCF2);
    list->SetMultiSelect(true);
}

void CFPostOfficeRecvDlg::AskForList() { Send(PostListRequest()); }

void CFPostOfficeRecvDlg::Action()
{
    if (!pclClient->GetPostOffice().IsChanged(0))
        return;
    pclClient->GetPostOffice().ClearChanged(0);
    Fill();
}

void CFPostOfficeRecvDlg::Fill()
{
    std::vector<const PostLetter*> letters;
    for (const PostLetter& letter : pclClient->GetPostOffice().GetBox(0))
        if (letter.id)
            letters.push_back(&letter);
    std::ranges::stable_sort(
        letters, std::greater(), [](const PostLetter* letter) { return PackedDateToDays(letter->date); });

    constexpr int32_t column = 3, margin = 35; // the gaps between the columns, and the scroll bar
    const auto shorten = [&](const std::u16string& line)
    { return Shorten(*list, line, list->GetColumnWidth(column) - margin, u".."); };
    const ListRefill refill(*list);
    for (const PostLetter* const letter : letters)
    {
        char16_t period[64] = {};
        FormatTimeText(letter->period, period, std::size(period), false);
        WorldRecord server;
        const bool isNamed = pclClient->GetServerList().FindServer(letter->server, server);
        const bool bringsNothing = letter->item.unique < 1 && letter->money < 1;
        const std::u16string text =
            shorten(isNamed ? Format(u"[%s] %s", server.name, ShownSender(*letter)) : ShownSender(*letter)) + u"\r\n" +
            shorten(bringsNothing ? std::u16string(TextMgrText(6392).Get()) : std::u16string(letter->summary));
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, period, letter->id);
        MarkPost(row, 1, letter->kind, letter->item.unique > 0, letter->money > 0);
        row.SetColumnText(3, WithEmoticons(text));
        row.SetColumnEmoticons(3, true);
        row.SetColumnText(4, letter->sender);
        uint32_t colour;
        if (letter->money > 0 && pclClient->GetAmountColor(letter->money, &colour) > 0)
            row.SetColor(colour);
        list->AddItem(row);
    }
}

// The sender becomes whom the next letter is for.
void CFPostOfficeRecvDlg::Read()
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    const PostLetter* const letter =
        row ? pclClient->GetPostOffice().FindPostLetter(int32_t(row->columns[0].userValue), 0) : nullptr;
    item->RemoveAllItems();
    itemName->ClearText();
    money->ClearText();
    message->SetText(letter ? std::u16string(letter->message) : std::u16string());
    if (!letter)
        return;
    if (const std::u16string name = FullName(letter->item); letter->item.count > 0 && !name.empty())
    {
        SetItemInfoToListView(item, &letter->item);
        itemName->SetText(Format(u"%s %d %s", name, int32_t(letter->item.count), InterfaceText(351).Get()));
    }
    if (letter->money > 0)
        SetMoney(money, letter->money, texts::GoldUnit.Get());
    pclClient->GetPostOffice().SetSelectedLetter(letter->id);
    OpenPostOfficeSendTo(letter->sender, letter->server);
}

void CFPostOfficeRecvDlg::Take()
{
    constexpr int16_t failed = 3;
    PostTakeManyRequest many;
    std::ranges::fill(many.items, std::bit_cast<ItemBytes>(cltItem())); // what holds nothing is not all zero
    std::vector<cltItem*> things;
    for (int32_t row = list->GetNextSelectedIndex(); row >= 0; row = list->GetNextSelectedIndex(row))
    {
        const auto id = int32_t(list->GetItemUserValue(row, 0));
        PostLetter* const letter = pclClient->GetPostOffice().FindPostLetter(id, 0);
        if (!letter || many.count >= PostTakeManyRequest::kMax)
            continue;
        if (IsSpecialPost(letter->kind))
            return Tell(NotifyText(1673), kLineWhite);
        if (cltItem* const thing = pclClient->GetPostOffice().FindMailItem(id, 0))
        {
            many.items[many.count] = std::bit_cast<ItemBytes>(*thing);
            things.push_back(thing);
        }
        many.ids[many.count++] = id;
    }
    if (many.count == 1)
        Send(PostTakeRequest{ .id = many.ids[0], .item = many.items[0] });
    cltCharClient* const self = FindOwnChar();
    if (many.count < 2 || !self)
        return;
    if (self->CanStoreItems(things.data(), int32_t(things.size())))
        return void(Send(many));
    pclClient->QueueEffectSound(failed);
    Tell(NotifyText(3223), kLineWhite);
}
