/*
 * Shows an item's picture and name and lists its prices on the market. ShowItemPrice empties the
 * market manager's Price orders, sends the question and opens the window; the list is filled
 * later, when Action finds that the orders have come. Both work on that same order list, and
 * isAnswered tells Action whether the current question has had its answer listed.
 */
#include "dialogs/town/CFMarketPriceInfoDlg.h"

#include "dialogs/town/CFStrTabDlg.h"
#include "dialogs/town/MarketList.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/town/MarketMessages.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

const DialogLayout& CFMarketPriceInfoDlg::Layout() const
{
    using D = CFMarketPriceInfoDlg;
    static constexpr ListColumn columns[] = { { 55, kLineCentre, InterfaceText(4773) }, { 200, kLineLeft, texts::Item },
        { 120, kLineRight, texts::Price }, { 45, kLineRight, texts::Count } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(2640, u"statictext_title", kLineLeft),
        Bind<&D::offers>(2641, u"listbox_orderinfo", Columns(columns)),
        Bind<&D::name>(2642, u"editbox_item"),
        Bind<&D::picture>(2643, u"listview_item"),
        Unnamed<CDUIImageStatic>(2644, u"img_listback", kNoMouse),
        Unnamed<CDUIImageStatic>(2645, u"img_titleback", kNoMouse),
        Unnamed<CDUIImageStatic>(2646, u"img_itemback", kNoMouse),
        Unnamed<CDUIImageStatic>(2647, u"img_explainback", kNoMouse),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Market/DLG_MarketPriceInfo.ddf",
        .dialog = u"dialog_marketpriceinfo",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 500,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFMarketPriceInfoDlg, CFMarketPriceInfoDlg::kId);

void CFMarketPriceInfoDlg::OnCreate()
{
    offers->ShowHeader(true);
    offers->SetTextColor(kListColor);
}

void CFMarketPriceInfoDlg::ShowItemPrice(int32_t unique, int32_t variant, int32_t grade)
{
    constexpr uint32_t kPause = 700;
    constexpr int32_t kName = 5997;
    const uint32_t now = pclClient->GetClock();
    const cltItemInfo* const info = FindItemInfo({ unique, variant });
    // Refuses an unknown item, and a question too soon after the last: asked at 10000, the next is
    // refused at 10700 and goes out at 10701. A lastQuestion of 0 means none yet; the unsigned
    // difference stays right when the clock wraps.
    if (unique < 1 || !info || (lastQuestion && now - lastQuestion <= kPause))
        return;
    lastQuestion = now;
    shownUnique = unique;
    // Emptied before the question goes out, or Action could list the previous item's orders under
    // the new name.
    pclClient->GetMarketManager().GetOrders(cltMarketManager::Price) = {};
    isAnswered = false;
    Send(MarketQuestion{ .unique = unique,
        .variant = variant,
        .list = MarketQuestion::kPrices,
        .page = 0,
        .grade = std::max<int32_t>(grade, cltItem::kPlainGrade) });
    // The picture gets the grade as it was passed, while the question never goes below
    // kPlainGrade.
    SetItemKindInfoToListView(picture, { unique, variant }, grade, 1);
    const cltItemTypeInfo* const type = pclLogic->GetItemManager().GetItemType(info->GetClass());
    name->SetText(InterfaceText(kName).WithValues(info->GetName(), type ? type->GetName() : u""));
    offers->RemoveAllItems();
    SetVisible(true);
}

void CFMarketPriceInfoDlg::Action()
{
    MarketOrderList& orders = pclClient->GetMarketManager().GetOrders(cltMarketManager::Price);
    const int64_t own = GetMarketsOwnPrice(shownUnique);
    // Raising arrived has the list filled anew: with 500 listed and 520 now known, ownPrice
    // becomes 520 after the fill, and later calls find no difference.
    if (isAnswered && own != ownPrice) // it is told by itself, maybe later
        orders.arrived = true;
    if (!FillMarketList(*offers, orders, { .unique = shownUnique, .withMarks = true }))
        return;
    // Reached only after a fill, so a changed price that could not be listed yet is tried again at
    // the next Action.
    isAnswered = true;
    ownPrice = own;
}
