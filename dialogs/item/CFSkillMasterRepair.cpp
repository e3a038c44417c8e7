/*
 * Runs the window in which a customer has an item repaired by a master. The customer's client
 * checks a choice itself, then asks the server about item and material; SetEntry lays them once
 * they have passed. Agree sends a request from the customer or a response from the master, and
 * OnAgreed has the customer's client send the order itself. What is laid is held side by side in
 * parts, things and icons, indexed by Place, and these must be changed together. Role and keys are
 * not kept here but read from the client's pairing whenever they are needed.
 */
#include "dialogs/item/CFSkillMasterRepair.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/item/DragOut.h"
#include "dialogs/item/ItemWorkDialog.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/item/SkillMasterRepairInfo.h"
#include "net/GameRequest.h"
#include "net/records/SkillMaster.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"
#include "ui/DragResult.h"
#include "ui/ItemFillers.h"

#include <algorithm>
#include <cstring>

// The order is that of Place, so that icons[kItem] is the first view and icons[kMaterial] the
// second.
static constexpr const char16_t* kIconNames[] = { u"repairitem", u"needitem" };

const DialogLayout& CFSkillMasterRepair::Layout() const
{
    using D = CFSkillMasterRepair;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2553, u"imagestatic_upback", kNoMouse),
        Bind<&D::lowerBack>(2554, u"imagestatic_downbg", kNoMouse),
        Bind<&D::lowerBack2>(2555, u"imagestatic_downbg2", kNoMouse),
        Unnamed<CDUIImageStatic>(2556, u"imagestatic_send", kHidden),
        Bind<&D::asked>(2557, u"imagestatic_agreecomplate", kHidden),
        Bind<&D::masterName>(2558, u"statictext_skillmastername", kLineLeft),
        Unnamed<CDUIStatic>(2559, u"statictext_agreeimage", DT_CENTER),
        Unnamed<CDUIStatic>(2560, u"statictext_repairitem"),
        Unnamed<CDUIStatic>(2561, u"statictext_needitem"),
        Bind<&D::itemName>(2562, u"statictext_repairitemname", kLineLeft),
        Unnamed<CDUIStatic>(2563, u"statictext_repairneedlevel"),
        Unnamed<CDUIStatic>(2564, u"statictext_duarbility"),
        Bind<&D::materialName>(2565, u"statictext_needitemname", kLineLeft),
        Bind<&D::skillName>(2566, u"statictext_repairneedlevelname", kLineLeft),
        Unnamed<CDUIStatic>(2567, u"statictext_title", DT_LEFT),
        Unnamed<CDUIStatic>(2568, u"statictext_maintitle"),
        Unnamed<CDUIStatic>(2569, u"statictext_repairmoney"),
        Bind<&D::priceText>(2570, u"statictext_repairmoneyname", kLineLeft),
        Bind<&D::bagPlace>(2571, u"statictext_solinven", kNoMouse),
        Bind<&D::anew>(2572, u"button_deleteitem", kHidden, Click<&D::StartAnew>),
        Bind<&D::pick>(2573, u"button_autoinput", Click<&D::PickNext>),
        Bind<&D::agree>(2574, u"button_agree", Click<&D::Agree>),
        Bind<&D::add>(2575, u"button_additem", Click<&D::AddChosen>),
        Unnamed<CDUIButton>(2576, u"buttonhelp_help", Click<&D::ShowHelp>),
        Bind<&D::icons>(2577, u"listview_%s", Each{ kIconNames }),
        Unnamed<CDUIStatic>(2579, u"statictext_agree"),
        Unnamed<CDUIStatic>(2580, u"statictext_explain"),
        On<&D::Cancel>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SkillMasterRepair/DLG_SkillMasterRepair.ddf",
        .dialog = u"dialog_skillmasterrepair",
        .controls = controls,
        .actionMs = 300,
        .until = Moment::Elsewhere | Moment::TopDungeon };
    return layout;
}
REGISTER_DIALOG(CFSkillMasterRepair, CFSkillMasterRepair::kId);

// Asked anew at each use, so a pairing that ends or changes while the window is open is seen at
// once.
static const SkillMasterRepairInfo& Pairing() { return pclClient->GetSkillMasterRepair(); }

static bool IsCustomer() { return Pairing().role == SkillMasterRepairInfo::Customer; }

static MasterKeys Keys() { return { Pairing().keys[0], Pairing().keys[1] }; }

static ItemBytes BytesOf(const cltItem& item)
{
    ItemBytes packed;
    // A difference in size stops the build here; otherwise the copy below could run over the
    // record or leave its tail unset.
    static_assert(sizeof packed == sizeof item);
    std::memcpy(packed.bytes, static_cast<const void*>(&item), sizeof item);
    return packed;
}

void CFSkillMasterRepair::OnCreate()
{
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(false, false);
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    SetScaledPosition(*this, 250, 65);
    // The window is cut to the master's side here, so the pairing must already hold the role when
    // the window is created.
    if (Pairing().role == SkillMasterRepairInfo::Master)
        ShowMastersSide();
}

// He has nothing to choose, only to agree.
void CFSkillMasterRepair::ShowMastersSide()
{
    constexpr int32_t height = 356, groundWidth = 413;
    SetLocationAndSize(GetX(), GetY(), GetWidth(), height);
    SetBackgroundTextureRect(0, 0, groundWidth, height); // cut, not squeezed
    agree->SetLocation(142, 330);
    // OnAsked enables it again; until then there is no request to agree to.
    agree->SetEnabled(false);
    agree->SetText(InterfaceText(2794).Get());
    bag->Hide();
    lowerBack->SetVisible(false);
    lowerBack2->SetLocation(0, 316);
    for (CDUIButton* const button : { anew, pick, add })
        button->SetVisible(false);
}

void CFSkillMasterRepair::ShowHelp() { ShowGameHelper(148); }

void CFSkillMasterRepair::Action()
{
    // Covers a material that was let pass while no item lies there: it goes out again at the next
    // Action.
    if (IsCustomer() && !HasItem() && things[kMaterial])
        TakeMaterialOut();
    // The buttons follow the places: agree needs both filled, pick and add need one still empty.
    // While the work is under way they keep the state they had.
    if (IsCustomer() && !underWay)
    {
        anew->SetEnabled(true);
        agree->SetEnabled(IsFilled());
        pick->SetEnabled(!IsFilled());
        add->SetEnabled(!IsFilled());
    }
    bag->Action();
}

// A null or empty name leaves the text that stands there.
void CFSkillMasterRepair::SetMasterInfo(int32_t level, const char16_t* name)
{
    if (name && *name)
        masterName->SetText(InterfaceText(2783).With(u"name", name, u"$level", level));
}

// --- The places ------------------------------------------------------------------------------------------------------

void CFSkillMasterRepair::ClearPlaces()
{
    for (const Place place : { kItem, kMaterial })
        ClearPlace(place);
}

// All three must go together: HasItem and IsFilled read parts, OnAgreed reads things, and the
// player sees icons.
void CFSkillMasterRepair::ClearPlace(Place place)
{
    parts[size_t(place)].Init();
    things[size_t(place)] = {};
    icons[size_t(place)]->RemoveAllItems();
}

// The customer takes back what he has laid; without the thing there is nothing to spend a material on.
bool CFSkillMasterRepair::OnEvent(int32_t event, int32_t controlId, CDUIControl* control)
{
    // The index in icons is also the Place, which is how the matching entry of parts is found for
    // the drag. Events of other controls, or of none, go to the base class.
    const auto view = std::ranges::find(icons, control);
    if (!control || view == icons.end())
        return CDialogInterface::OnEvent(event, controlId, control);
    DragResult drag;
    if (event == EVENT_DUI_LISTVIEW_LBUTTONUP && IsCustomer() && !underWay)
        HandleListViewItemDrag(drag, this, *view, &parts[size_t(view - icons.begin())].item, event, 0);
    if (event != EVENT_DUI_LISTVIEW_LBUTTONDOWN)
        return true;
    // Letting go of the item empties both places and forgets the price; letting go of the material
    // keeps the item and its price. Other results change nothing.
    const int32_t place = LetGoOfThing(*this, icons, **view);
    if (place == kItem)
        ResetRepair();
    else if (place == kMaterial)
        TakeMaterialOut();
    return true;
}

// Item and price stay, so the customer can lay another material for the same item.
void CFSkillMasterRepair::TakeMaterialOut()
{
    ClearPlace(kMaterial);
    materialName->SetText(u"");
}

// Brings places, texts and buttons back to the empty window. underWay and lastPicked are left
// alone.
void CFSkillMasterRepair::ResetRepair()
{
    ClearPlaces();
    // -1 stands for no price, since ShowTexts shows a price of 0 as well.
    price = -1;
    for (CDUIStatic* const text : { itemName, materialName, skillName, priceText })
        text->SetText(u"");
    anew->SetVisible(false);
    agree->SetVisible(true);
    agree->SetEnabled(false);
    asked->SetVisible(false);
}

// Lays an entry in its place and returns the item as it is stored there. The price belongs to the
// item: one that comes with the material is ignored.
const cltItem& CFSkillMasterRepair::SetEntry(const ItemEntry& entry, Place place, int64_t newPrice)
{
    ItemEntry& part = parts[size_t(place)];
    part = entry;
    if (place == kItem)
        price = newPrice;
    // Reckoned from the item that lies there, not from the entry given, so the item has to be set
    // before its material.
    const int32_t needed = pclClient->GetItemManager().GetRepairCount(&parts[kItem].item);
    ClampToTenThousand(part.item, place == kItem ? 1 : needed);
    SetItemInfoToListView(icons[size_t(place)], &part.item);
    // Only the customer has these things in his own bags, so only his client keeps what OnAgreed
    // needs to find them again. It is made from the entry as it came, not from the part adjusted
    // above.
    if (IsCustomer())
        things[size_t(place)] = PickedItem(entry);
    ShowTexts();
    return part.item;
}

// Only the item is replaced; the rest of the entry is the one already in the place. Going through
// SetEntry keeps icon, price and texts in step.
void CFSkillMasterRepair::SetItem(const cltItem& item, Place place, int64_t newPrice)
{
    ItemEntry entry = parts[size_t(place)]; // it lies where it lay
    entry.item = item;
    SetEntry(entry, place, newPrice);
}

// Writes what is known and blanks nothing: old texts are removed by ResetRepair and
// TakeMaterialOut.
void CFSkillMasterRepair::ShowTexts()
{
    const cltItem &item = parts[kItem].item, &material = parts[kMaterial].item;
    if (const cltItemInfo* const info = item.IsEmpty() ? nullptr : FindItemInfo(item))
    {
        itemName->SetText(InterfaceText(2795).With(
            u"itemname", info->GetName(), u"$mindura", item.durability, u"$maxdura", item.maxDurability));
        const char16_t* const skill = cltSkillManager::GetMakeSkillName(uint8_t(info->GetCraftSkill()));
        if (skill && info->GetCraftSkillLevel() > 0)
            skillName->SetText(InterfaceText(2798).With(u"craftname", skill, u"$craftlv", info->GetCraftSkillLevel()));
    }
    // The number shown is what the repair needs, not how many lie in the stack.
    if (const std::u16string& name = ItemName(material); !name.empty())
        materialName->SetText(
            InterfaceText(2796).With(u"itemname", name, u"$num", pclClient->GetItemManager().GetRepairCount(&item)));
    if (price >= 0)
        priceText->SetText(InterfaceText(2797).With(u"money", GroupedNumber(price)));
}

// --- What the customer offers ----------------------------------------------------------------------------------------

int32_t CFSkillMasterRepair::Check(const ItemEntry& entry, ItemEntry& material) const
{
    // The first test that fails gives the code: 9 not usable or unknown, 2 no maximum durability,
    // 3 nothing worn, 4 a kind that is not repaired, 1 no material found. Offer has texts of their
    // own for 2, 3 and 4 and one common text for the rest. The material is written only when the
    // earlier tests have passed.
    const cltItem& item = entry.item;
    const cltItemInfo* const info = item.IsEmpty() ? nullptr : FindItemInfo(item);
    const cltPersonInfoChild* const self = FindOwnPerson();
    // The null tests must come first, because the last part of the condition already calls through
    // self.
    if (!self || !info ||
        self->CanUseItemOnChar(
            kOwnSlot, ItemLocation::Make(0, entry.member, entry.slot, self->GetSol(entry.member)->GetSolId())) != 0)
        return 9;
    // A crafted item skips both durability tests: at 50 of 50 another item gets code 3, this one
    // goes on.
    const bool whole = item.state == cltItem::Crafted;
    if (item.maxDurability <= 0 && !whole)
        return 2;
    if (item.durability >= item.maxDurability && !whole)
        return 3;
    if (info->GetClass() == ItemClass::Earring || info->GetClass() == ItemClass::Bracelet || info->GetRuleNumber() <= 0)
        return 4;
    int32_t list[cltItemManagerCommon::kMaxMaterials] = {};
    const int32_t count = pclClient->GetItemManager().GetLevelMaterialsA(item.unique, std::size(list), list);
    // Only the first count entries are searched; the rest of the array is still zero.
    material = FindStack({ list, size_t(count) }, pclClient->GetItemManager().GetRepairCount(&item));
    return material.item.IsEmpty() ? 1 : 0;
}

// True means that both questions have gone out, not that the server has let anything pass: the
// places stay as they are until SetEntry. With quietly set, a refusal is not told, so that a
// search through the bag does not report each unfit item.
bool CFSkillMasterRepair::Offer(const ItemEntry& entry, bool quietly)
{
    ItemEntry material;
    const int32_t code = Check(entry, material);
    // The item is asked about first, since SetEntry needs it to reckon the material's count.
    if (code == 0)
        for (const Place place : { kItem, kMaterial })
            Send(GAMEMSG_REQUEST_ISSKILLMASTERITEM,
                MasterItemQuestion{ .item = PickedItem(place == kItem ? entry : material),
                    .first = Keys().first,
                    .second = Keys().second,
                    .place = place });
    else if (!quietly)
        Tell(NotifyText(code == 2 ? 80 : code == 3 ? 81 : code == 4 ? 1803 : 421));
    return code == 0;
}

// With nothing chosen in the bag this does nothing; an unfit choice is explained by Offer.
void CFSkillMasterRepair::AddChosen()
{
    if (IsCustomer() && bag->GetPicked().Find())
        Offer(bag->GetPicked().GetEntry(), false);
}

// On from the last one, once round the bag.
void CFSkillMasterRepair::PickNext()
{
    constexpr uint32_t withLevel = 2;
    if (!IsCustomer() || !FindOwnPerson())
        return;
    agree->SetVisible(true); // what he has asked for is another work now
    anew->SetVisible(false);
    // Offer is test and deed in one: for an item that passes, the questions have already been sent
    // when it returns true.
    if (!PickNextItem(lastPicked, cltItemTypeInfo::Graded, withLevel,
            [this](const ItemEntry& found) { return Offer(found, true); }))
        ShowBox(MessageBoxText(119), MessageBoxText(448));
}

// --- The agreement ---------------------------------------------------------------------------------------------------

void CFSkillMasterRepair::Agree()
{
    // Both sides use this button, and each needs to have both places filled and a pairing.
    if (!IsFilled() || Pairing().role == SkillMasterRepairInfo::NotPaired)
        return;
    underWay = false;
    Send(IsCustomer() ? GAMEMSG_REQUEST_REQUESTSKILLMASTERREPAIR : GAMEMSG_REQUEST_RESPONSESKILLMASTERREPAIR, Keys());
    if (!IsCustomer())
        return;
    // For the customer, the button to start anew takes the place of the one to agree, so he cannot
    // ask twice.
    agree->SetVisible(false);
    anew->SetVisible(true);
    asked->SetVisible(true);
}

// Enabling is not enough for the master to answer: Agree still returns at once if a place is
// empty.
void CFSkillMasterRepair::OnAsked()
{
    asked->SetVisible(true);
    agree->SetEnabled(true);
}

void CFSkillMasterRepair::OnAgreed()
{
    const PickedItem &item = things[kItem], &material = things[kMaterial];
    if (!IsCustomer())
        return;
    // Either thing may have left the bag since it was laid. These tests must come before Find is
    // dereferenced below.
    if (!item.IsThere())
        return Tell(NotifyText(78));
    if (!material.IsThere())
        return Tell(NotifyText(79));
    // Reckoned from the item as it is in the bag now, not from the copy in parts. With a count of
    // 0 or less no order is sent.
    const int32_t needed = pclClient->GetItemManager().GetRepairCount(item.Find());
    if (needed > 0)
        Send(GAMEMSG_REQUEST_SKILLMASTERREPAIR, MasterRepairOrder{ .first = Keys().first,
                                                    .second = Keys().second,
                                                    .item = BytesOf(*item.Find()),
                                                    .member = item.GetOwner(),
                                                    .slot = item,
                                                    .material = int16_t(material.GetUnique()),
                                                    .carried = parts[kMaterial].item.count,
                                                    .count = needed,
                                                    .materialMember = material.GetOwner(),
                                                    .materialSlot = material });
}

// Only asks the server; the places are not emptied here, that is the work of ResetRepair.
void CFSkillMasterRepair::StartAnew()
{
    underWay = false;
    Send(GAMEMSG_REQUEST_SKILLMASTERREPAIRREFRESH, MasterKeys{ 1, Keys().first, Keys().second });
}

static bool IsPaired() { return Pairing().role != SkillMasterRepairInfo::NotPaired; }

static void GiveUp()
{
    // Just the two keys: MasterKeys has a further field, which would make the record longer.
    struct Request
    {
        int32_t first, second;
    };
    CDialogInterface::Send(GAMEMSG_REQUEST_CANCLESKILLMASTERREPAIR, Request{ Keys().first, Keys().second });
}

// The window stays until the server has told both.
void CFSkillMasterRepair::Cancel() { IsPaired() ? GiveUp() : CloseDialog(); }

// A fight or another map takes him away: the other one does not wait for him.
void CFSkillMasterRepair::Hide()
{
    // A window not meant to be visible sends no cancellation, nor does one without a pairing.
    if (IsMeantVisible() && IsPaired())
        GiveUp();
    CDialogInterface::Hide();
}
