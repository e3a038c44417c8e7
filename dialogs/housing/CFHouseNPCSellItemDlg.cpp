/*
 * Shows the houses for sale a page at a time and sends the purchase of the one picked. Show asks
 * the pager for the first page, AskForPage sends the request, and the answer comes to FillList,
 * which fills the rows and keeps the page in wares. SelectRow notes a row, AskToBuy puts a
 * question about it, and Buy checks level and money before sending. While the window is open the
 * screen is in talk mode, so what Show switches on Hide has to switch off.
 */
#include "dialogs/housing/CFHouseNPCSellItemDlg.h"

#include "base/NamedText.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltItemInfo.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"
#include "ui/ItemFillers.h"

#include <algorithm>
#include <initializer_list>

const DialogLayout& CFHouseNPCSellItemDlg::Layout() const
{
    using D = CFHouseNPCSellItemDlg;
    // The row controls start hidden until FillList has something for them. Their names count from
    // 1, while the handlers and arrays count rows from 0.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7344, u"statictext_title"),
        Unnamed<CDUIImageStatic>(7345, u"imagestatic_subback", kNoMouse),
        Unnamed<CDUIImageStatic>(7346, u"imagestatic_houseprewview", kNoMouse),
        Unnamed<CDUIButton>(7348, u"button_house", Click<&D::ShowHouses>),
        Unnamed<CDUIStatic>(7349, u"statictext_text1"),
        Unnamed<CDUIEditBox>(7350, u"editbox_explain"),
        Unnamed<CDUIStatic>(7351, u"statictext_text2"),
        Unnamed<CDUIStatic>(7352, u"statictext_text3"),
        Unnamed<CDUIStatic>(7353, u"statictext_text4"),
        Bind<&D::backs>(7354, u"imagestatic_selectback%d", From(1), kHidden,
            When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::SelectRow>),
        Bind<&D::items>(7360, u"listview_item%d", From(1), kHidden),
        Bind<&D::names>(7366, u"statictext_itemname%d", From(1), kHidden | kNoMouse),
        Bind<&D::prices>(7372, u"statictext_point%d", From(1), kHidden | kNoMouse, kLineRight),
        Bind<&D::golds>(7378, u"statictext_gold%d", From(1), kHidden | kNoMouse),
        PageButton<&D::pager, -1, &D::AskForPage>(7384, u"button_left"),
        PageButton<&D::pager, +1, &D::AskForPage>(7385, u"button_rigth"),
        PageText<&D::pager>(7386, u"statictext_page"),
        Unnamed<CDUIButton>(7387, u"button_buy", Click<&D::AskToBuy>),
        Unnamed<CDUIStatic>(7388, u"statictext_count", kHidden),
        Unnamed<CDUIEditBox>(7389, u"editbox_count", kHidden | kDigits),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseNPCSellItemDlg/DLG_HouseNPCSellItemDlg.ddf",
        .dialog = u"dialog_npcsellitemdlg",
        .controls = controls,
        .reopen = Reopen::Closes,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseNPCSellItemDlg, CFHouseNPCSellItemDlg::kId);

void CFHouseNPCSellItemDlg::OnCreate()
{
    PlaceAsTalk(*this);
    pclClient->GetScreenEffect().CloseNpcTalkDialogs(kId);
}

void CFHouseNPCSellItemDlg::Show()
{
    // Asked to show while already open, the window closes instead, so one call serves as a toggle.
    if (IsVisible())
        return Hide();
    pclClient->GetScreenEffect().SetNpcTalkMode(true, KindIndexHash::FindIndex(u"KIND_CAITSITH"));
    pager.Ask(0);
    CDialogInterface::Show();
}

void CFHouseNPCSellItemDlg::Hide()
{
    // Hide also runs from OnDestroy, perhaps with the window already closed. Talk mode is ended
    // only if this window was meant to be open, and that has to be tested before the base Hide
    // changes it.
    if (IsMeantVisible())
        pclClient->GetScreenEffect().SetNpcTalkMode(false);
    CDialogInterface::Hide();
}

// --- What he has -----------------------------------------------------------------------------------------------------

void CFHouseNPCSellItemDlg::AskForPage(int32_t wanted)
{
    // The pager counts pages from 0 and the message from 1: page 0 is asked for as 1, and FillList
    // takes the 1 off again.
    Send(HouseWares::kRequest, HouseWaresRequest{ .page = wanted + 1 });
}

void CFHouseNPCSellItemDlg::FillList(const HouseWares& news)
{
    // An answer for another list, or for a page the pager doesn't accept, leaves the rows and the
    // selection as they were.
    if (news.list != HouseWares::kHouses || !pager.Arrived(news.page - 1, news.lastPage))
        return;
    wares = news;
    for (size_t row = 0; row < kRows; row++)
    {
        const HouseWare& ware = wares.rows[row];
        // A row counts as filled only if its own list number matches that of the page and its item
        // is known; otherwise info is null and its five controls are hidden.
        const cltItemInfo* const info = ware.list == news.list ? FindItemInfo({ ware.item, ware.variant }) : nullptr;
        for (CDUIControl* const control :
            std::initializer_list<CDUIControl*>{ backs[row], items[row], names[row], prices[row], golds[row] })
            control->SetVisible(info);
        if (!info)
        {
            // Emptied so that wares never keeps a house that its row doesn't show.
            wares.rows[row] = {};
            continue;
        }
        names[row]->SetText(info->GetName());
        prices[row]->SetText(GroupedNumber(ware.price));
        items[row]->RemoveAllItems();
        SetItemKindInfoToListView(items[row], { ware.item, ware.variant }, cltItem::kPlainGrade, 1);
    }
    // The old index would now point at a different house, so a new page starts with nothing
    // selected.
    SelectRow(-1);
}

void CFHouseNPCSellItemDlg::SelectRow(int32_t row)
{
    constexpr int32_t kWidth = 360, kHeight = 49;
    selected = row;
    for (int32_t i = 0; i < kRows; i++)
    {
        // The texture holds two backs, one above the other. The chosen row takes the lower one,
        // from 49 to 98, the others the upper one, from 0 to 49. With row -1 none matches and all
        // look unchosen.
        const int32_t top = i == row ? kHeight : 0;
        backs[size_t(i)]->SetTexture(u"DUI/Image/PointReward_360X49_SlotBack.tga");
        backs[size_t(i)]->SetTextureRect({ 0, top, kWidth, top + kHeight });
    }
}

// --- Buying ----------------------------------------------------------------------------------------------------------

void CFHouseNPCSellItemDlg::AskToBuy()
{
    // With nothing selected a default ware is looked up, and no question is put unless an item is
    // found for it. The ware is copied into the answer's lambda, so a page that arrives while the
    // question is open can't change what is bought.
    const HouseWare ware = selected >= 0 ? wares.rows[selected] : HouseWare();
    if (const cltItemInfo* const info = FindItemInfo({ ware.item, ware.variant }))
        Ask(InterfaceText(2938),
            MessageBoxText(932).With(u"itemname", info->GetName(), u"money", GroupedNumber(ware.price)).c_str(),
            [this, ware] { Buy(ware); });
}

void CFHouseNPCSellItemDlg::Buy(const HouseWare& ware)
{
    // Both conditions are checked when the question is answered, not when it is put, because money
    // may have been spent meanwhile. Level 79 is refused and 80 passes; having exactly the price
    // is enough.
    constexpr int32_t kMinLevel = 80, kTooYoung = 1865, kTooPoor = 486;
    constexpr int16_t kRefusal = 169;
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!self)
        return;
    if (self->GetLevel() < kMinLevel)
        return Tell(NotifyText(kTooYoung));
    if (self->GetMoney() < ware.price)
    {
        Tell(NotifyText(kTooPoor));
        pclClient->QueueEffectSound(kRefusal);
        return;
    }
    // The message carries item and variant as 16 bits each, hence the casts.
    Send(HousePurchase{ .item = int16_t(ware.item), .variant = int16_t(ware.variant) });
}
