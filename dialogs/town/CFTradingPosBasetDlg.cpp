// The trading post: goods whose price falls and rises with the village's stock, one piece at a time, for those who have
// a permit.
#include "core/WindowIds.h"
#include "dialogs/item/CFSolInven.h"
#include "dialogs/town/CFStrTabDlg.h"
#include "dialogs/town/ItemListViewBinder.h"
#include "game/char/Lookups.h"
#include "game/char/cltBuffKindTable.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltCommonLogic.h"
#include "game/town/cltVillageInfo.h"
#include "game/town/cltVillageManager.h"
#include "net/GameRequest.h"
#include "net/records/TradePosts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

namespace
{
    // The village keeps the goods on sale; Action copies them into stock, which the binder shows
    // in the list, and then works out both halves of the page again. The shelf's choice is the
    // binder's selection and the bag's choice is offeredUnique. Both can stand side by side, and
    // sells tells which came last and so whose fee is shown. Buy and Sell change no stock
    // themselves, they send a request.
    class CFTradingPostDlg : public CFStrTabDlg
    {
    public:
        static constexpr WindowId kId{ 959 };

        const DialogLayout& Layout() const override;
        void Action() override;
        const CDUIControl* GetBagPlace() const override { return bagPlace; }
        void OnBagPick() override;

    private:
        void OnCreate() override;
        const TradingPostRow* FindRow(int32_t unique) const;
        void LoadStock();
        void PickGood();
        void ShowPrices();
        bool MayTrade() const; // says why not
        void Buy();
        void Sell();

        CDUIListView *goods, *wanted, *offered;
        CDUIImageStatic* highlight;
        CDUIStatic *bagPlace, *fee, *permit;
        CDUIStatic *wantedName, *wantedTotal, *wantedPrice, *offeredName, *offeredTotal, *offeredPrice;
        // Row i is a copy of the village's row i, so an index in the list can be sent as the
        // village's row.
        std::array<cltItem, cltVillageInfo::kTradingRows> stock;
        ItemListViewBinder binder;
        // Number of the good picked in the bag, 0 for none. ShowPrices works from it without
        // asking the bag again.
        int32_t offeredUnique = 0;
        bool sells = false; // the last choice was a thing of the bag
    };

    class CFTradingPosBasetDlg : public CFStrBaseDlg
    {
        const Facility& GetFacility() const override
        {
            // The span in post points at this array and the caller gets a reference to post, so
            // both must be static to outlive the call.
            static constexpr Facility::Tab tabs[] = { { 1564, 60, MakePage<CFTradingPostDlg> } };
            static constexpr Facility post = { .kind = STRUCTURE_TRADINGPOST,
                .title = 1562,
                .greeting = InterfaceText(1563),
                .tabs = tabs,
                .height = 750 };
            return post;
        }
    };
    REGISTER_DIALOG(CFTradingPosBasetDlg, kTradingPosBasetWindow);
}

const DialogLayout& CFTradingPostDlg::Layout() const
{
    using D = CFTradingPostDlg;
    // Both count fields are fixed words, "1", because a request moves one piece. The bag's place
    // is hidden as it serves only as a position for GetBagPlace.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14879, u"imagestatic_explainbg1", kNoMouse),
        Unnamed<CDUIImageStatic>(14880, u"imagestatic_explainbg2", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title"),
        Bind<&D::fee>(14742, u"statictext_tradingfee"),
        Bind<&D::permit>(14743, u"statictext_enabletradecount"),
        Unnamed<CDUIStatic>(14761, u"statictext_feerate", kLineRight, Words(u"1.0%")),
        Unnamed<CDUIStatic>(14762, u"statictext_feeratelabel"),
        Unnamed<CDUIStatic>(14744, u"statictext_text1"),
        Unnamed<CDUIStatic>(14745, u"statictext_text2"),
        Unnamed<CDUIStatic>(14746, u"statictext_text3"),
        Unnamed<CDUIStatic>(14747, u"statictext_text%d", Numbers{ 4, 11 }),
        Unnamed<CDUIImageStatic>(14881, u"imagestatic_item%d", Numbers{ 1, 14 }, kNoMouse),
        Unnamed<CDUIButton>(14763, u"button_buystruct", Click<&D::Buy>),
        Unnamed<CDUIButton>(14764, u"button_refresh", Click<&D::LoadStock>),
        Unnamed<CDUIButton>(14765, u"button_sellstruct", Click<&D::Sell>),
        Bind<&D::wanted>(14774, u"listview_buytradestruct"),
        Bind<&D::offered>(14775, u"listview_sellstruct"),
        Bind<&D::goods>(14776, u"listview_tradeinven", When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::PickGood>),
        Bind<&D::highlight>(14878, u"imagestatic_highlight", kNoMouse | kHidden),
        Bind<&D::wantedName>(14766, u"statictext_item"),
        Bind<&D::wantedTotal>(14767, u"statictext_totalprice", kLineRight),
        Bind<&D::wantedPrice>(14768, u"statictext_itemprice", kLineRight),
        Unnamed<CDUIStatic>(14769, u"statictext_inputcount", Words(u"1")),
        Bind<&D::offeredName>(14770, u"statictext_item2"),
        Bind<&D::offeredTotal>(14771, u"statictext_totalprice2", kLineRight),
        Bind<&D::offeredPrice>(14772, u"statictext_itemprice2", kLineRight),
        Unnamed<CDUIStatic>(14773, u"statictext_inputcount2", Words(u"1")),
        Bind<&D::bagPlace>(14616, u"static_solinvenpos", kHidden | kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/TradingPost/DLG_TradingPostDlg.ddf",
        .dialog = u"dialog_tradingpost",
        .controls = controls };
    return layout;
}

void CFTradingPostDlg::OnCreate()
{
    // The binder must be tied to stock first: LoadStock ends in Action, which already asks the
    // binder for its selection.
    binder.Bind(*goods, stock, true);
    if (FindOwnChar())
        LoadStock();
}

// Null when there is no village here or the number is 0 or less, so callers can pass the number of
// an empty choice.
const TradingPostRow* CFTradingPostDlg::FindRow(int32_t unique) const
{
    cltVillageInfo* const village = FindVillageHere();
    return village && unique > 0 ? village->GetTradingRow(village->FindTradingRow(unique)) : nullptr;
}

// Until the answer comes there is nothing.
void CFTradingPostDlg::LoadStock()
{
    cltVillageInfo* const village = FindVillageHere();
    if (!village)
        return;
    // This empties the village's own rows, not the copy. Action below then carries the empty rows
    // into stock, so old goods and prices leave the page at once.
    for (int32_t row = 0; row < cltVillageInfo::kTradingRows; row++)
        *village->GetTradingRow(row) = {};
    Send(GAMEMSG_REQUEST_TRADINGPOST_INFO, village->GetUnique());
    Action();
}

void CFTradingPostDlg::Action()
{
    if (cltVillageInfo* const village = FindVillageHere())
        for (int32_t row = 0; row < cltVillageInfo::kTradingRows; row++)
            stock[size_t(row)] = village->GetTradingRow(row)->item;
    // The selection is read before Update and set again after it, so that a refreshed list does
    // not cost the player his choice.
    const cltItem* const good = binder.GetSelected();
    const int32_t chosen = binder.GetSelectedIndex(), unique = good ? good->unique : 0;
    if (binder.Update())
    {
        // The test for unique comes first, so stock is indexed only when something was selected. A
        // row that has become empty loses the selection.
        const bool isStillThere = unique > 0 && stock[size_t(chosen)].unique == unique; // one more of them?
        goods->SetSelectedIndex(isStillThere ? chosen : -1);
        // After a pick in the bag the shelf's mark stays hidden, though the good there remains
        // selected.
        highlight->SetVisible(isStillThere && !sells);
    }
    // Runs even when the list is unchanged, because the minutes left on the permit go on falling.
    ShowPrices();
}

// --- The choice: in the bag, or on the shelf -------------------------------------------------------------------------

void CFTradingPostDlg::PickGood()
{
    const cltItem* const item = binder.GetSelected();
    highlight->SetVisible(item);
    if (!item)
        return;
    // The frame begins two pixels outside the cell: a cell at 100, 60 puts it at 98, 58.
    const Rect cell = goods->GetCellRect(binder.GetSelectedIndex());
    highlight->SetLocation(cell.left - 2, cell.top - 2);
    // Must be set before ShowPrices, which chooses the fee by it.
    sells = false;
    // One mark at a time: the bag drops its own when the shelf is chosen. The bag may not exist
    // yet, hence the test.
    if (Frame().GetBag())
        Frame().GetBag()->ShowSelectionMark(false);
    ShowPrices();
}

// Runs on a pick in the bag, so the bag exists here. If the thing cannot be found, the offered
// half is cleared. The shelf's selection is left alone, so Buy still works on it.
void CFTradingPostDlg::OnBagPick()
{
    const cltItem* const item = Frame().GetBag()->GetPicked().Find();
    offeredUnique = item ? item->unique : 0;
    sells = true;
    highlight->SetVisible(false);
    ShowPrices();
}

// Fills one half of the page with a single piece of the good. The view is emptied first, so a
// number of 0 leaves it bare.
static void ShowOne(CDUIListView& view, CDUIStatic& name, int32_t unique)
{
    const std::u16string& text = ItemName({ unique });
    name.SetText(text);
    view.RemoveAllItems();
    if (unique > 0)
        SetItemKindInfoToListView(&view, { unique }, cltItem::kPlainGrade, 1);
}

// The village pays nine tenths of the price, rounded down. Multiplying before dividing keeps the
// precision: 155 gives 1395 / 10 = 139, while dividing first would give 135. No row means 0.
static int64_t SellPrice(const TradingPostRow* row) { return row ? row->GetPrice() * 9 / 10 : 0; }

void CFTradingPostDlg::ShowPrices()
{
    constexpr int32_t feeText = 4972, permitText = 1567, hundredth = 100;
    const cltItem* const good = binder.GetSelected();
    const TradingPostRow* const buying = good ? FindRow(good->unique) : nullptr;
    const TradingPostRow* const selling = FindRow(offeredUnique);
    ShowOne(*wanted, *wantedName, good ? good->unique : 0);
    ShowOne(*offered, *offeredName, offeredUnique);
    // Unit price and total get the same number, since one piece is traded.
    for (CDUIStatic* const text : { wantedPrice, wantedTotal })
        text->SetText(GroupedNumber(buying ? buying->GetPrice() : 0));
    for (CDUIStatic* const text : { offeredPrice, offeredTotal })
        text->SetText(GroupedNumber(SellPrice(selling)));
    const TradingPostRow* const last = sells ? selling : buying;
    // One hundredth of the full price, rounded down: 12345 shows 123, and anything under 100 shows
    // 0. For a sale too it is taken from the row's price, not from the nine tenths.
    fee->SetText(InterfaceText(feeText).With(u"$num", last ? last->GetPrice() / hundredth : 0));
    const PackedTime* const now = pclLogic->GetCurDateTime();
    // Without a person or a clock the old text stays. Trades left are shown as 0 at the least, and
    // time is cut to whole minutes, so 90 seconds left reads as 1.
    if (const cltPersonInfoChild* const self = FindOwnPerson(); self && now)
        permit->SetText(InterfaceText(permitText)
                            .WithValues(std::max(self->GetPointCounter(cltPersonInfo::TradingPost), 0),
                                int32_t(std::chrono::floor<std::chrono::minutes>(
                                    self->GetBuffs().GetRemaining(*now, BUFF_TRADINGPOST))
                                            .count())));
}

// --- Trading ---------------------------------------------------------------------------------------------------------

bool CFTradingPostDlg::MayTrade() const
{
    constexpr int32_t noPermit = 262, noMoreToday = 263;
    const cltPersonInfoChild* const self = FindOwnPerson();
    // A permit is a running buff, and its daily trades are a counter that must be above 0. Buy and
    // Sell ask this last, so a complaint about the permit appears only when the rest of the trade
    // is in order.
    if (!self || !self->HasBuff(BUFF_TRADINGPOST))
        Explain(StructureText(noPermit));
    else if (self->GetPointCounter(cltPersonInfo::TradingPost) <= 0)
        Explain(StructureText(noMoreToday));
    else
        return true;
    return false;
}

void CFTradingPostDlg::Buy()
{
    constexpr int32_t soldOut = 68;
    const cltItem* const good = binder.GetSelected();
    if (!FindVillageHere() || !good)
        return;
    // A sold-out good can keep its row with a count of 0, so having a selection is not enough.
    if (good->count < 1)
        return Explain(StructureText(soldOut));
    if (MayTrade())
        Send(GAMEMSG_REQUEST_TRADINGPOST_BUY,
            TradeGoodRequest{ .row = int16_t(binder.GetSelectedIndex()), .unique = good->unique });
}

void CFTradingPostDlg::Sell()
{
    constexpr int32_t noTradeGood = 260, notWanted = 261;
    constexpr int16_t failed = 3;
    const CFSolInven* const bag = Frame().GetBag();
    const cltItem* const item = bag ? bag->GetPicked().Find() : nullptr;
    cltVillageInfo* const village = FindVillageHere();
    // Something was picked but can no longer be found, which deserves a message. With nothing
    // picked at all the method ends silently below.
    if (bag && bag->GetPicked() && !item)
        return Tell(texts::ItemGone);
    if (!village || !item)
        return;
    // Only things of the Special class are trade goods; others are refused before the village's
    // rows are searched.
    if (item->GetTypeIndex() != ItemClass::Special)
    {
        pclClient->QueueEffectSound(failed);
        return Explain(StructureText(noTradeGood));
    }
    // The row comes from the village, not from the list's selection, which may be on another good.
    // A negative row means that this village does not deal in it.
    const int32_t row = village->FindTradingRow(item->unique);
    if (row < 0)
        return Explain(StructureText(notWanted));
    if (MayTrade())
        Send(GAMEMSG_REQUEST_TRADINGPOST_SELL,
            TradeGoodOffer{ { .row = int16_t(row), .unique = item->unique }, bag->GetPicked() });
}
