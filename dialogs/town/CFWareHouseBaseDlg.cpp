// The warehouse: the player leaves things there, for a fee.
#include "core/WindowIds.h"
#include "dialogs/item/CFSolInven.h"
#include "dialogs/mercenary/CFSolHallDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "dialogs/town/CFStrTabDlg.h"
#include "dialogs/town/ItemListViewBinder.h"
#include "game/cltClient.h"
#include "game/town/cltWareHouseManager.h"
#include "present/cltItemSlotController.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

namespace
{
    // The list shows the page held by the warehouse manager, and Store and TakeBack send requests
    // without touching that list. The two count boxes belong to one direction each, while the fee
    // box is shared and shows the fee for whatever was picked last, in the bag or in the
    // warehouse.
    class CFWareHouseDlg : public CFStrTabDlg
    {
    public:
        static constexpr WindowId kId{ 961 };

        const DialogLayout& Layout() const override;
        void Action() override;
        const CDUIControl* GetBagPlace() const override { return bagPlace; }
        void OnBagPick() override;

    private:
        void OnCreate() override;
        // The cast is unchecked and relies on this page standing only in the table of a
        // STRUCTURE_WAREHOUSE. A null structure stays null, so callers can test the result.
        cltWareHouseManager* Warehouse() const { return static_cast<cltWareHouseManager*>(Structure()); }
        void ShowFee(const cltItem& item);
        void PickStored();

        void Store();
        void TakeBack();

        CDUIListView* stored;
        CDUIImageStatic* highlight;
        CDUIStatic *feeRate, *bagPlace;
        CDUIEditBox *fee, *storeCount, *backCount;
        ItemListViewBinder items;
    };

    class CFWareHouseBaseDlg : public CFStrBaseDlg
    {
        const Facility& GetFacility() const override
        {
            static constexpr Facility::Tab tabs[] = { { 1238, 60, MakePage<CFWareHouseDlg> } };
            static constexpr Facility warehouse = {
                .kind = STRUCTURE_WAREHOUSE, .title = 1230, .greeting = StructureText(245), .tabs = tabs
            };
            return warehouse;
        }
    };
    REGISTER_DIALOG(CFWareHouseBaseDlg, kWareHouseWindow);
}

const DialogLayout& CFWareHouseDlg::Layout() const
{
    using D = CFWareHouseDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14738, u"imagestatic_explainbg", kNoMouse),
        Unnamed<CDUIImageStatic>(14778, u"imagestatic_item1", kNoMouse),
        Unnamed<CDUIImageStatic>(14779, u"imagestatic_item2", kNoMouse),
        Unnamed<CDUIImageStatic>(14780, u"imagestatic_item3", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title"),
        Bind<&D::feeRate>(14745, u"statictext_feerate", kLineRight),
        Unnamed<CDUIStatic>(14746, u"statictext_feeratelabel"),
        Bind<&D::fee>(14747, u"editbox_fee"),
        Unnamed<CDUIStatic>(14740, u"statictext_text1"),
        Unnamed<CDUIStatic>(14744, u"statictext_text2"),
        Unnamed<CDUIStatic>(14742, u"statictext_text3"),
        Unnamed<CDUIStatic>(14743, u"statictext_text4"),
        Bind<&D::stored>(14730, u"listview_ware", When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::PickStored>),
        Bind<&D::highlight>(14777, u"imagestatic_highlight", kNoMouse | kHidden),
        Unnamed<CDUIButton>(14731, u"button_pre", kHidden), // players have the first page alone
        Unnamed<CDUIButton>(14732, u"button_next", kHidden),
        Unnamed<CDUIEditBox>(14741, u"editbox_page", kHidden),
        Unnamed<CDUIButton>(14733, u"button_expand", kHidden),
        Unnamed<CDUIButton>(14734, u"button_store", Click<&D::Store>),
        Unnamed<CDUIButton>(14735, u"button_restore", Click<&D::TakeBack>),
        Bind<&D::storeCount>(14737, u"editbox_storeitemnum", kDigits),
        Bind<&D::backCount>(14736, u"editbox_restoreitemnum", kDigits),
        Bind<&D::bagPlace>(14616, u"static_solinvenpos", kHidden | kNoMouse),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Structure/WareHouse/DLG_WareHouseDlg.ddf", .dialog = u"dialog_warehouse", .controls = controls
    };
    return layout;
}

void CFWareHouseDlg::OnCreate()
{
    // Done before the test for a warehouse, so these windows close in either case.
    for (const WindowId other : { CFSolHallDlg::kId, CFSolInvenAllDlg::kId })
        pclClient->CloseDialog(other);
    if (!Warehouse())
        return;
    // Empties the page kept from an earlier visit, so old contents do not show until the answer
    // comes.
    Warehouse()->SetPage({});
    // Tied to the manager's own page, with no copy in between: what arrives there is found by the
    // next Update.
    items.Bind(*stored, Warehouse()->GetPage().items);
    // Asks for page 0; the controls for turning pages are hidden.
    Send(WarehousePage::kRequest, int32_t(0));
    Action();
}

void CFWareHouseDlg::Action()
{
    ShowFeeRate(*feeRate);
    // After a change the marked cell may hold something else, so the mark goes.
    if (items.Update())
        highlight->SetVisible(false);
}

// --- The choice: in the bag, or in the warehouse ---------------------------------------------------------------------

void CFWareHouseDlg::ShowFee(const cltItem& item)
{
    // The fee is worked out for the item as it stands, with its whole count. Typing a smaller
    // number afterwards does not call this again.
    if (Structure())
        SetMoney(fee, CalcStoreFee(Structure()->GetStrInfo(), item));
}

// Proposes the whole stack: picking 20 pieces puts 20 in the box. If the thing is not found, the
// boxes keep what they had.
void CFWareHouseDlg::OnBagPick()
{
    const cltItem* const item = Frame().GetBag()->GetPicked().Find();
    if (!item)
        return;
    SetEditNumber(storeCount, item->count);
    ShowFee(*item);
    highlight->SetVisible(false);
}

void CFWareHouseDlg::PickStored()
{
    const cltItem* const item = items.GetSelected();
    highlight->SetVisible(item);
    if (!item)
        return;
    const Rect cell = stored->GetCellRect(items.GetSelectedIndex());
    // The frame starts a little outside the cell: a cell at 100, 50 puts it at 96, 47.
    highlight->SetLocation(cell.left - 4, cell.top - 3);
    SetEditNumber(backCount, item->count);
    ShowFee(*item);
    // The bag's mark goes, so that a single thing looks chosen; its pick is not cleared here, and
    // Store still reads it.
    if (Frame().GetBag())
        Frame().GetBag()->ShowSelectionMark(false);
}

// --- In and out ------------------------------------------------------------------------------------------------------

static constexpr int32_t kNotSoMany = 61;

// Cuts a count to the most that one item can hold, which also makes the narrowing to 32 bits
// harmless. It sets no lower limit, so callers must refuse counts below 1 first.
static int32_t AtOnce(int64_t count) { return int32_t(std::min<int64_t>(count, cltItem::kMaxCount)); }

// The tests run from the thing itself to the number typed, and the first that fails gives the one
// message. Of a stack of 20, the counts 1 to 20 pass, while 0 and 21 are refused.
void CFWareHouseDlg::Store()
{
    constexpr int32_t kHeldByTrade = 1439, kNeeded = 7176;
    const CFSolInven* const bag = Frame().GetBag();
    const cltItem* const item = bag ? bag->GetPicked().Find() : nullptr;
    if (!item)
        return;
    // Kept in 64 bits until it has been compared, so a very long number is refused and not cut to
    // a small one.
    const int64_t count = GetControlNumber(storeCount);
    if (IsItemHeld(bag->GetPicked().Where()))
        Tell(NotifyText(kHeldByTrade));
    else if (item->clientMark == 1)
        Tell(InterfaceText(kNeeded));
    else if (count < 1 || count > item->count)
        Explain(StructureText(kNotSoMany));
    else
    {
        // Taken only after all tests have passed. Owner, slot and item of the request come from
        // this piece and not from the whole pick. The local name hides the list member called
        // stored.
        const PickedItem stored = bag->GetPicked().Take(AtOnce(count));
        Send(WarehouseStore{ .member = stored.GetOwner(), .slot = stored, .item = stored.GetEntry().item });
    }
}

void CFWareHouseDlg::TakeBack()
{
    // The bag plays no part here: the thing comes from the list's selection, and its index there
    // is the slot that is sent.
    const cltItem* const item = items.GetSelected();
    if (!item)
        return;
    const int64_t count = GetControlNumber(backCount);
    if (count < 1 || count > item->count)
        return Explain(StructureText(kNotSoMany));
    // The item is copied, so lowering the count alters the message alone. Taking 30 of 80 sends
    // 30, and the list goes on showing 80 until the manager's page changes.
    WarehouseTake move{ .slot = items.GetSelectedIndex(), .item = *item };
    move.item.count = int16_t(AtOnce(count));
    Send(move);
}
