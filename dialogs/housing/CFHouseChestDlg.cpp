/*
 * Shows the contents of one chest beside the player's bag and sends requests to move items between
 * them. Open chooses the chest and clears the window, and FillChest copies the matching items from
 * the house data into the array to which the list view is bound. PutIn and TakeOut only send; they
 * leave the shown items as they are until FillChest runs again. store and chest name the open
 * chest and go into both requests.
 */
#include "dialogs/housing/CFHouseChestDlg.h"

#include "dialogs/housing/CFHouseChestListDlg.h"
#include "dialogs/housing/CFHouseFurnitureWareHouse.h"
#include "dialogs/item/CFSolInven.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/housing/cltHousingSofumInfo.h"
#include "game/item/cltItemInfo.h"
#include "game/item/cltItemManagerCommon.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>

const DialogLayout& CFHouseChestDlg::Layout() const
{
    using D = CFHouseChestDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(7719, u"statictext_title"),
        Unnamed<CDUIStatic>(7720, u"statictext_subtitle"),
        Bind<&D::bagPlace>(7721, u"statictext_solinven"),
        Bind<&D::explain>(7722, u"colorstatic_explain"),
        Unnamed<CDUIStatic>(7723, u"statictext_ex1"),
        Unnamed<CDUIStatic>(7724, u"statictext_ex2"),
        Unnamed<CDUIStatic>(7725, u"statictext_ex3"),
        Unnamed<CDUIStatic>(7726, u"statictext_ex4"),
        Bind<&D::list>(7728, u"listview_itemlist", When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::PickItem>),
        Bind<&D::itself>(7729, u"listview_selectitem"),
        Unnamed<CDUIButton>(7730, u"button_inputitem", Click<&D::PutIn>),
        Unnamed<CDUIButton>(7731, u"button_outputitem", Click<&D::TakeOut>),
        Unnamed<CDUIButton>(7732, u"button_alllist", Click<&D::ShowAll>),
        Bind<&D::putCount>(7733, u"editbox_inputitemnum", kDigits, Change<&D::Limit>),
        Bind<&D::takeCount>(7734, u"editbox_outputitemnum", kDigits, Change<&D::Limit>),
        Bind<&D::covers>(7735, u"imagestatic_slot%d", From(1), kNoMouse),
        Bind<&D::focus>(7746, u"imagestatic_focus", kHidden | kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseChestDlg/DLG_HouseChestDlg.ddf",
        .dialog = u"dialog_housechestdlg",
        .controls = controls,
        .actionMs = 200,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseChestDlg, CFHouseChestDlg::kId);

void CFHouseChestDlg::OnCreate()
{
    // The bag is a child window laid over the place that the layout reserves for it.
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(true, false);
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    bag->Show();
    // The list view shows what is in items, so each change to the array has to be followed by
    // binder.Update.
    binder.Bind(*list, items);
}

void CFHouseChestDlg::Action()
{
    // The embedded bag gets its own Action from here. The number is set only when the selection
    // changes, or it would overwrite what the player is typing.
    bag->Action();
    if (bag->TakeSelectionChanged())
        SetEditNumber(putCount, bag->GetPicked().Find() ? bag->GetPicked().Find()->count : 0);
}

void CFHouseChestDlg::Open(uint8_t newStore, int32_t newSlots, int32_t newChest)
{
    store = newStore;
    // Keeps the count within the arrays items and covers. A chest without slots does not open at
    // all.
    slots = std::clamp(newSlots, 0, kSlots);
    chest = newChest;
    if (!slots)
        return;
    title->SetText(store == uint8_t(HouseStore::Ice)     ? InterfaceText(3204).Get()
                   : store == uint8_t(HouseStore::Other) ? InterfaceText(3307).Get()
                                                         : u"");
    explain->SetText(u"");
    itself->RemoveAllItems();
    // Emptied here because FillChest returns early when it does not find the chest, and the items
    // of the previous one would stay in view.
    items.fill({});
    binder.Update();
    focus->SetVisible(false);
    // Covers lie over the cells that this chest lacks: with 5 slots, those from index 5 on are
    // shown.
    for (int32_t i = 0; i < kSlots; i++)
        covers[size_t(i)]->SetVisible(i >= slots);
    FillChest(chest, store);
    Show();
}

void CFHouseChestDlg::FillChest(int32_t ofChest, uint8_t ofStore)
{
    // News about a chest other than the open one is ignored, and so is the furniture store, which
    // this window does not show.
    const bool isShown = ofChest == chest && ofStore == store && store != uint8_t(HouseStore::Furniture);
    const SofumRecord* const record = isShown ? House().FindSofum(chest) : nullptr;
    const SofumKind* const kind = record ? House().GetKind(*record) : nullptr;
    if (!kind)
        return;
    SetItemIcon(itself, kind->item);
    if (FindItemInfo(kind->item))
    {
        char16_t text[1024] = {};
        pclLogic->GetItemManager().MakeExplanationOfUnique(kind->item, text, int32_t(std::size(text)));
        explain->SetText(text);
    }
    items.fill({});
    int32_t shown = 0;
    // Filled slots are packed from the front in the order of the house data: if the first and
    // third are used, they appear in cells 0 and 1. The test against slots also keeps the index
    // inside the array.
    for (const HouseChestSlot& slot : House().GetInfo().chest)
        if (slot.chest == chest && slot.item.unique > 0 && shown < slots)
            items[size_t(shown++)] = slot.item;
    if (binder.Update())
        focus->SetVisible(false);
}

void CFHouseChestDlg::PickItem()
{
    const cltItem* const item = binder.GetSelected();
    focus->SetVisible(item);
    if (!item)
        return;
    const Rect cell = list->GetCellRect(binder.GetSelectedIndex());
    focus->SetLocation(cell.left, cell.top);
    // Offers the whole stack, so that a click and the button are enough to take all of it.
    SetEditNumber(takeCount, item->count);
}

void CFHouseChestDlg::Limit()
{
    for (CDUIEditBox* const box : { putCount, takeCount })
        LimitNumber(box, cltItem::kMaxCount);
}

void CFHouseChestDlg::PutIn()
{
    constexpr int32_t kNeeded = 7176;
    const cltItem* const item = bag->GetPicked().Find();
    // The number is limited again on the click and must then lie between 1 and the size of the
    // picked stack.
    const int64_t count = LimitNumber(putCount, cltItem::kMaxCount);
    if (item && item->clientMark == 1)
        return Tell(InterfaceText(kNeeded));
    if (!item || count < 1 || count > item->count || !CFHouseFurnitureWareHouse::CanCarry())
        return;
    // Take narrows the picked item to the number wanted, and the request carries this part instead
    // of the whole stack.
    const PickedItem given = bag->GetPicked().Take(int32_t(count));
    Send(HouseChestPut{ .owner = House().GetInfo().owner,
        .member = given.GetOwner(),
        .slot = given,
        .item = given.GetEntry().item,
        .houseType = House().GetInfo().type,
        .store = store,
        .chest = int16_t(chest) });
}

void CFHouseChestDlg::TakeOut()
{
    const cltItem* const item = binder.GetSelected();
    const int64_t count = LimitNumber(takeCount, cltItem::kMaxCount);
    // The mark goes away whatever the outcome; item was fetched before and is still used below.
    focus->SetVisible(false);
    if (!item)
        return;
    if (count < 1 || count > item->count)
        return Tell(StructureText(61));
    if (!CFHouseFurnitureWareHouse::CanCarry())
        return;
    // The slot is the cell in the packed list that FillChest built, so a change to the packing
    // there also changes what is sent here.
    HouseChestTake request{ .owner = House().GetInfo().owner,
        .slot = binder.GetSelectedIndex(),
        .houseType = int16_t(House().GetInfo().type),
        .store = store,
        .chest = int16_t(chest),
        .item = *item };
    // The request starts with a copy of the whole stack: for 20 out of 50 its count is lowered to
    // 20, while the shown item keeps 50.
    request.item.count = int16_t(count);
    Send(request);
}

void CFHouseChestDlg::ShowAll() { ShowDialog(CFHouseChestListDlg::kId); }
