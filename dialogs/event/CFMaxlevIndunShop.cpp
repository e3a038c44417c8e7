/*
 * Runs the shop of the training dungeon on top of GoodsWindow. AskForPage requests a page, SetPage
 * receives it with the number of purchases left, and Refresh draws its rows. The overrides give
 * the base this window's row controls and its form of purchase request. Leaving asks first, then
 * tells the kill count window whether purchases remain.
 */
#include "dialogs/event/CFMaxlevIndunShop.h"

#include "dialogs/event/CFGMEventKillCountDlg.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/records/NpcTrade.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFMaxlevIndunShop::Layout() const
{
    using D = CFMaxlevIndunShop;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5107, u"statictext_title", kLineLeft),
        Unnamed<CDUIStatic>(5108, u"statictext_npcname", kLineLeft),
        Bind<&D::greeting>(5109, u"editbox_npcinfo", NpcText(2523)),
        Unnamed<CDUIStatic>(5110, u"statictext_itemlist", kLineLeft),
        Bind<&D::fee>(5111, u"editbox_fee"),
        Bind<&D::nameColumn>(5112, u"statictext_itemname", kLineCentre),
        Bind<&D::priceColumn>(5113, u"statictext_itemprice", kLineCentre),
        PageButton<&D::pager, -1, &D::AskForPage>(5114, u"button_prevpage"),
        PageButton<&D::pager, +1, &D::AskForPage>(5115, u"button_nextpage"),
        PageText<&D::pager>(5116, u"statictext_pageinfo"),
        Unnamed<CDUIStatic>(5117, u"statictext_buynum"),
        Bind<&D::count>(5118, u"editbox_buynum", kDigits, Change<&D::LimitCount>),
        Bind<&D::buy>(5119, u"button_buy", Click<&D::Buy>),
        Unnamed<CDUIImageStatic>(5120, u"imagestatic_selection", kNoMouse | kHidden),
        Bind<&D::areas>(5121, u"imagestatic_iteminfo%d", From(0), When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::SelectRow>),
        Bind<&D::icons>(5132, u"listview_iteminfo%d", From(0), kNoMouse),
        Bind<&D::names>(5143, u"editbox_itemname%d", From(0), kNoMouse),
        Bind<&D::prices>(5154, u"editbox_itemprice%d", From(0), kNoMouse),
        Bind<&D::needs>(5165, u"statictext_needitem%d", From(0), kLineLeft, kNoMouse),
        On<&D::AskToLeave>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FMaxlev_Indun/DLG_Maxlev_Indun_Shop.ddf",
        .dialog = u"dialog_MaxLevIndunShop",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
        .follows = Follows::Things };
    return layout;
}
REGISTER_DIALOG(CFMaxlevIndunShop, CFMaxlevIndunShop::kId);

void CFMaxlevIndunShop::OnCreate()
{
    // The rows are emptied before the first page is requested, so the window holds no goods until
    // the answer comes.
    EmptyPage();
    pager.Ask(0);
}

void CFMaxlevIndunShop::AskForPage(int32_t wanted)
{
    constexpr uint16_t dungeonShop = 39;
    // Pages count from 0 in this window and from 1 in the request, so page 0 is sent as 1. The
    // number travels in one byte, so wanted must stay below 255.
    Send(NpcPageRequest{ .shop = dungeonShop, .page = uint8_t(wanted + 1) });
}

void CFMaxlevIndunShop::SetPage(int32_t newPage, const NpcSellPage& newWares, int32_t purchasesLeft)
{
    // Stored before the page is checked, so the number of purchases is updated even when TakePage
    // refuses the page. It must also be current before anything calls GetMaxUnits.
    left = purchasesLeft;
    if (!TakePage(newPage, newWares))
        return;
    Refresh();
    fee->SetText(texts::Fee.Get() + std::u16string(u": ") + texts::None.Get());
    LimitCount();
    Show();
}

// What is paid with things says whether the player has them.
void CFMaxlevIndunShop::Refresh()
{
    for (int32_t row = 0; row < kRows; row++)
    {
        // A price above 0 means money; a row with a price of 0 is paid with things.
        const bool isPaidWithMoney = wares.rows[row].price > 0;
        if (!ShowRow(row, isPaidWithMoney, {}))
            continue;
        // These three controls belong to the whole page, not to a row, so the last row shown
        // decides whether they are visible. If no row is shown, they stay as they were.
        for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ nameColumn, priceColumn, fee })
            control->SetVisible(isPaidWithMoney);
    }
}

GoodsWindow::Row CFMaxlevIndunShop::GetRow(int32_t row) const
{
    const auto i = size_t(row);
    // The row is filled by position, so the order of icon, area, name, price and need matters.
    return { icons[i], areas[i], names[i], prices[i], needs[i] };
}

void CFMaxlevIndunShop::SendPurchase(const Purchase& purchase)
{
    // Page, goods and count are narrowed to 16 bits, so none of them may exceed 32767.
    Send(TrainingPurchase{
        .page = int16_t(purchase.page), .goods = int16_t(purchase.goods), .count = int16_t(purchase.count) });
}

// Back to where the run begins.
void CFMaxlevIndunShop::AskToLeave()
{
    Ask({}, MessageBoxText(1375),
        [this]
        {
            // The handler reads left when the player answers, not when he is asked, so a page that
            // arrives in between counts. If the counter window cannot be had, the shop still
            // closes.
            if (auto* const counter = pclClient->GetOrOpenDialog<CFGMEventKillCountDlg>())
                counter->OfferTraining(left > 0);
            CloseDialog();
        });
}
