/*
 * Lets the player pick a damaged item, worn or in the bag, shows what its repair costs in
 * materials, and sends a repair request once he confirms. A click on a worn place and a selection
 * in the embedded bag both end in Choose, which checks the thing and keeps it in chosen. The worn
 * places, covers and total cost follow member, which Action takes over from the squad selection,
 * so a click on a portrait only changes that selection. When the player confirms, the stack of
 * materials is looked up again, as the bag may have changed while the question stood.
 */
#include "dialogs/item/CFNpcRepairItem.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/item/ItemWorkDialog.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/mercenary/WornPlaces.h"
#include "game/char/KZPannelManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/cltRepairData.h"
#include "game/item/cltPItemInfo.h"
#include "net/GameRequest.h"
#include "net/records/ItemWork.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>
#include <cmath>
#include <cstring>

// Nine portraits take the ids 12039 to 12047, clear of the frames that begin at 12049. OnEvent
// subtracts this base to get the member back.
static constexpr int32_t kPortraitId = 12039;
static constexpr TextId kNoMaterial = NotifyText(1658);

const DialogLayout& CFNpcRepairItem::Layout() const
{
    using D = CFNpcRepairItem;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(12033, u"imagestatic_leftbg", kNoMouse),
        Unnamed<CDUIImageStatic>(12034, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(12035, u"imagestatic_repairnpcname", kNoMouse),
        Unnamed<CDUIImageStatic>(12036, u"imagestatic_repairexplain", kNoMouse),
        Unnamed<CDUIImageStatic>(12037, u"imagestatic_line", kNoMouse),
        Bind<&D::bagPlace>(11992, u"statictext_solinvenpos", kNoMouse),
        Unnamed<CDUIStatic>(11993, u"statictext_solname"),
        Unnamed<CDUIStatic>(11994, u"statictext_repaircostname", kLineCentre),
        Unnamed<CDUIStatic>(11995, u"statictext_repairallcostname", kLineCentre),
        Unnamed<CDUIStatic>(11996, u"statictext_title", kLineCentre),
        Bind<&D::smith>(11997, u"statictext_repairnpcname", kLineCentre),
        Unnamed<CDUIButton>(11998, u"button_repairitem", Click<&D::AskForOne>),
        Unnamed<CDUIButton>(11999, u"button_repairallitem", Click<&D::AskForAll>),
        Unnamed<CDUIButton>(12000, u"button_help", Click<&D::ShowHelp>),
        Unnamed<CDUIImageStatic>(12001, u"imagestatic_%s", Each{ kWornPlaceNames }, kNoMouse),
        Bind<&D::places>(12017, u"listview_%s", Each{ kWornPlaceNames }),
        Bind<&D::covers>(11985, u"imagestatic_disable%s", Each{ kDisabledPlaceNames }, kNoMouse | kHidden),
        Unnamed<CDUIColorStatic>(12059, u"colorstatic_repairexplain"),
        Bind<&D::cost>(12060, u"colorstatic_repaircost", kLineCentre),
        Bind<&D::allCost>(12061, u"colorstatic_repiarallcost", kLineCentre),
        Bind<&D::highlight>(11991, u"imagestatic_highlight", kNoMouse | kHidden),
        Bind<&D::selection>(12038, u"imagestatic_solSelect", kNoMouse),
        Bind<&D::frames>(12049, u"imagestatic_sol%d", From(1), kNoMouse),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/NpcRepairItem/DLG_NpcItemRepair.ddf",
        .dialog = u"dialog_npcitemrepair",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFNpcRepairItem, CFNpcRepairItem::kId);

// Gives null for an empty place, for a place of kMembers or more, and while the player's own
// person is not there, so callers have one pointer to test.
static cltSolInfo* FindMember(int32_t place)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    cltSolInfo* const sol = self && place < CFNpcRepairItem::kMembers ? self->GetSol(place) : nullptr;
    return sol && sol->GetKind() > 0 ? sol : nullptr;
}

void CFNpcRepairItem::OnCreate()
{
    constexpr struct
    {
        const char* kind;
        int32_t name;
    } smiths[] = { { "KIND_REGINN", 1969 }, { "KIND_AMULUS", 1763 } };
    // The dialog's create value is the kind index of the smith who was spoken to. A kind that is
    // neither of these leaves the label as it was.
    for (const auto& each : smiths)
        if (KindIndexHash::FindIndex(each.kind) == GetCreateValue())
            smith->SetText(CharInfoText(each.name).Get());

    for (int32_t i = 0; i < kMembers; i++)
    {
        // The portrait lies inside its frame, 5 pixels from either side, 3 from the top and 8 from
        // the bottom: a frame of 60 by 70 holds a portrait of 50 by 59.
        const CDUIImageStatic& frame = *frames[size_t(i)];
        ControlTemplate values;
        values.id = kPortraitId + i;
        values.x = frame.GetX() + 5;
        values.y = frame.GetY() + 3;
        values.width = frame.GetWidth() - 10;
        values.height = frame.GetHeight() - 11;
        portraits[size_t(i)] = AddImageStatic(values);
    }
    cost->SetTextColor(0xFFFFD52E);
    allCost->SetTextColor(0xFFBEFB48);
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(false, false);
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    slots.Attach(cltItemSlotController::kEquipment, places, 0, kPlaces);
    slots.SetPicksOnly(true);
    SetPosition(50, 80);
    // Comes last, because it fills the portraits and turns the page of the slots, and both must be
    // set up by then.
    ShowMember(0);
}

void CFNpcRepairItem::Show()
{
    SetVisible(true);
    ShowCovers();
    ShowAllCost();
}

void CFNpcRepairItem::Hide() { SetVisible(false); }

void CFNpcRepairItem::ShowHelp() { ShowGameHelper(148); }

void CFNpcRepairItem::Refresh()
{
    // Goes by the durability after the repair, so a thing that has just been mended leaves the
    // choice and its cost disappears.
    ForgetWhatIsWhole();
    ShowCovers();
    ShowAllCost();
}

void CFNpcRepairItem::Action()
{
    const KZPannelManager& squad = pclClient->GetSquadSelection();
    // The selection can change outside this dialog, so it is compared on each round. If the
    // selected place is empty, ShowMember keeps the old member and the comparison is made again
    // next time.
    if (squad.GetSelected() != member)
        ShowMember(squad.GetSelected());
    bag->Action();
    if (bag->TakeSelectionChanged() && bag->GetPicked().IsThere())
    {
        // The highlight marks a worn place. A pick in the bag takes it away, just as OnEvent
        // clears the bag's selection, so that one choice is marked at a time.
        highlight->SetVisible(false);
        Choose(bag->GetPicked());
    }
    slots.Refresh();
    ForgetWhatIsWhole();
    ShowCovers();
    ShowAllCost();
}

// --- The squad -------------------------------------------------------------------------------------------------------

void CFNpcRepairItem::ShowMember(int32_t newMember)
{
    constexpr int32_t wider = 4;
    // An empty place changes nothing: the former member, his slots and the choice all stay.
    if (!FindMember(newMember))
        return;
    member = newMember;
    slots.SetPage(member);
    highlight->SetVisible(false);
    // The choice may be something the former member wears, so it does not outlive the change of
    // member.
    ClearChoice();
    for (int32_t i = 0; i < kMembers; i++)
    {
        const cltSolInfo* const sol = FindMember(i);
        frames[size_t(i)]->SetVisible(sol != nullptr);
        portraits[size_t(i)]->SetVisible(sol != nullptr);
        if (sol)
            SetCharPortrait(portraits[size_t(i)], sol->GetKind(), sol->GetLife() > 0 && sol->IsPeriodActive());
    }
    const CDUIImageStatic& frame = *frames[size_t(member)];
    selection->SetLocation(frame.GetX() - wider, frame.GetY());
    ShowCovers();
    ShowAllCost();
}

// A weapon for both hands, and armour that is a whole suit, leave no room beside them.
void CFNpcRepairItem::ShowCovers()
{
    constexpr int32_t weapon = 0, armour = 3, wholeSuit = 3;
    const cltSolInfo* const sol = FindMember(member);
    const cltPItemInfo* const worn = sol ? sol->GetItemInfo() : nullptr;
    // Testing worn first hides both covers for a member without items, and also keeps the two
    // record lookups from a null pointer.
    covers[0]->SetVisible(
        worn && pclClient->GetItemManager().HasItemInfoFlag2(worn->GetRecord(weapon)->unique, UseFlag::TwoHanded));
    covers[1]->SetVisible(worn && worn->GetRecord(armour)->GetDefenceClass() == wholeSuit);
}

// --- The choice ------------------------------------------------------------------------------------------------------

bool CFNpcRepairItem::OnEvent(int32_t event, int32_t controlId, CDUIControl* control)
{
    // Ids below the portraits give a negative number and later ones 9 or more, and both fail the
    // range test. 12041 gives 2, the third member.
    const int32_t portrait = controlId - kPortraitId;
    if (event == EVENT_DUI_IMAGESTATIC_LBUTTONUP && portrait >= 0 && portrait < kMembers)
        return pclClient->GetSquadSelection().Select(uint8_t(portrait));
    const auto place = std::ranges::find(places, control);
    if (control && place != places.end() && event == EVENT_DUI_LISTVIEW_RBUTTONUP)
        return true; // nothing is taken off here
    // Either button pressed on a worn place chooses it. Other events and other controls go on to
    // the base class.
    if (!control || place == places.end() ||
        (event != EVENT_DUI_LISTVIEW_LBUTTONDOWN && event != EVENT_DUI_LISTVIEW_RBUTTONDOWN))
        return ItemSlotDialog::OnEvent(event, controlId, control);

    constexpr int32_t wider = 2;
    const cltSolInfo* const sol = FindMember(member);
    if (!sol || !sol->GetItemInfo())
        return true;
    bag->ClearSelection();
    highlight->SetLocation(control->GetX() - wider, control->GetY() - wider);
    highlight->SetVisible(true);
    ItemEntry entry;
    entry.member = uint8_t(member);
    // The places stand in the order of the worn slots, so the index in the array is the slot in
    // the member's record: the third place is slot 2.
    entry.slot = int16_t(place - places.begin());
    entry.item = *sol->GetItemInfo()->GetRecord(entry.slot);
    // An empty place comes this way too. Without a unique its item is refused by MayRepair, which
    // also drops the earlier choice.
    Choose(PickedItem(entry));
    return true;
}

void CFNpcRepairItem::ClearChoice()
{
    chosen = {};
    cost->ClearText();
}

// A thing at 40 of 40 is dropped together with its cost, one at 39 of 40 stays. Without a choice
// nothing happens.
void CFNpcRepairItem::ForgetWhatIsWhole()
{
    const cltItem item = chosen.GetEntry().item;
    if (chosen && item.durability >= item.maxDurability)
        ClearChoice();
}

bool CFNpcRepairItem::MayRepair(const PickedItem& thing)
{
    constexpr int32_t nothingThere = 753, notRepairable = 80, isWhole = 81, highestGrade = 14;
    const cltItem item = thing.GetEntry().item;
    const cltItemInfo* const info = item.unique > 0 ? FindItemInfo(item) : nullptr;
    int32_t refusal = 0;
    // The order of the tests matters. The second one reads info, so a missing item must be caught
    // before it, and a maximum durability of 0 must count as not repairable before the last one,
    // where 0 of 0 would pass for whole.
    if (!info)
        refusal = nothingThere;
    else if (info->GetRuleNumber() <= 0 || item.maxDurability <= 0 || item.state == cltItem::Crafted ||
             item.grade > highestGrade)
        refusal = notRepairable;
    else if (item.durability >= item.maxDurability)
        refusal = isWhole;
    if (!refusal)
        return true;
    Tell(NotifyText(refusal));
    // The thing may be chosen itself, as when AskForOne passes it, so it must not be read after
    // this. A refused thing also ends the choice of another one made before it.
    ClearChoice();
    return false;
}

// Despite the name this does not look at durability, as ForgetWhatIsWhole does. It asks for a
// single piece of at least the plain grade.
static bool IsWhole(const cltItem& item) { return item.grade >= cltItem::kPlainGrade && item.count == 1; }

static int32_t CostOf(const cltItem& item)
{
    const cltItemInfo* const info = FindItemInfo(item);
    const cltRepairData& data = pclClient->GetRepairData();
    const double exact = info ? data.CalcRepairCost(info->GetRuleNumber(), item.durability, item.maxDurability) : -1;
    // Part of a material counts as a whole one and the least price is 1: 2.1 becomes 3 and 0
    // becomes 1. An unknown item or a negative result gives -1, which CostText turns into no text
    // and AskForOne refuses.
    return exact < 0 ? -1 : std::max(int32_t(std::ceil(exact)), 1);
}

static int32_t MaterialOf(const cltItem& item)
{
    const cltItemInfo* const info = FindItemInfo(item);
    // An unknown item gives -1, for which FindMaterial finds nothing, as it wants a unique above
    // 0.
    return info ? pclClient->GetRepairData().GetRepairValue(info->GetRuleNumber()) : -1;
}

static std::u16string CostText(int32_t material, int32_t count)
{
    const std::u16string& name = ItemName({ material });
    return !name.empty() && count >= 0 ? InterfaceText(4038).With(u"ItemName", name, u"$Itemnum", count)
                                       : std::u16string();
}

void CFNpcRepairItem::Choose(const PickedItem& thing)
{
    // Must come before Find, whose result is used below without a test.
    if (!MayRepair(thing))
        return;
    chosen = thing;
    const cltItem& item = *thing.Find();
    const bool isWorn = thing.Where().IsWorn();
    // A single unit of the material is enough to show the price here. AskForOne looks for the full
    // amount.
    const bool canPay = IsWhole(item) && FindMaterial(MaterialOf(item), 1);
    // The price of a worn thing is shown whatever the bag holds. For a thing from the bag it is
    // shown only if the thing is a single piece of plain grade or better and some material is
    // there, otherwise the line stays empty and the player is told.
    cost->SetText(isWorn || canPay ? CostText(MaterialOf(item), CostOf(item)) : std::u16string());
    if (!isWorn && !canPay)
        Tell(kNoMaterial);
}

void CFNpcRepairItem::ShowAllCost()
{
    const cltRepairData& data = pclClient->GetRepairData();
    // The total is counted in one material for all the member's things, the one AskForAll looks
    // for as well.
    if (FindOwnPerson())
        allCost->SetText(CostText(data.GetFirstRepairValue(), data.CalcMemberRepairCost(kOwnSlot, member)));
}

PickedItem CFNpcRepairItem::FindMaterial(int32_t unique, int32_t count) const
{
    const cltSolInfo* const hero = FindMember(0);
    const cltPItemInfo* const items = hero ? hero->GetItemInfo() : nullptr;
    // Only the hero's bag is searched, from the first slot behind what he wears, whichever member
    // is shown. One stack must hold the whole count: two stacks of 6 do not serve for 10.
    for (int32_t slot = cltPItemInfo::kWornSlots; items && slot < items->GetCount(); slot++)
    {
        ItemEntry entry;
        entry.slot = int16_t(slot);
        entry.item = *items->GetRecord(slot);
        if (unique > 0 && entry.item.unique == unique && entry.item.count >= count)
            return PickedItem(entry).AtLeast(count);
    }
    return {};
}

// --- The repair ------------------------------------------------------------------------------------------------------

void CFNpcRepairItem::AskForOne()
{
    if (!MayRepair(chosen))
        return;
    const cltItem& item = *chosen.Find();
    const int32_t needed = CostOf(item);
    // A price below 1 is the -1 of CostOf, which must not reach the question or the request.
    if (!IsWhole(item) || needed < 1 || !FindMaterial(MaterialOf(item), needed))
        return Tell(kNoMaterial);
    AskAbout(
        InterfaceText(4016), MessageBoxText(1089).With(u"Itemname", ItemName(item), u"$Num", needed),
        [this, asked = chosen, needed]
        {
            // The question leaves time for the thing to change or the choice to move on, so the
            // copy in asked is tested anew and the stack is searched again. The price stays the
            // one the player agreed to.
            if (!MayRepair(asked))
                return;
            const cltItem worn = asked.GetEntry().item;
            const PickedItem stack = FindMaterial(MaterialOf(worn), needed);
            if (!stack)
                return Tell(kNoMaterial);
            NpcRepairRequest request{ .member = asked.GetOwner(),
                .slot = asked,
                .material = stack.GetUnique(),
                .count = stack.Find()->count,
                .materialMember = stack.GetOwner(),
                .materialSlot = stack };
            // The item travels as raw bytes in the length of the request's field, so cltItem must
            // not be smaller than that field.
            std::memcpy(request.item.bytes, static_cast<const void*>(&worn), sizeof request.item);
            Send(GAMEMSG_REQUEST_NPCREPAIRITEM, request);
        },
        chosen);
}

void CFNpcRepairItem::AskForAll()
{
    const cltRepairData& data = pclClient->GetRepairData();
    const int32_t total = data.CalcMemberRepairCost(kOwnSlot, member);
    // With nothing to pay for, the button does nothing and no message appears.
    if (total < 1)
        return;
    if (!FindMaterial(data.GetFirstRepairValue(), total))
        return Tell(kNoMaterial);
    // The member is fixed before the question, so selecting another one meanwhile does not turn
    // the repair on him.
    const PickedMember whose = PickedMember::InSquad(member);
    AskAbout(
        InterfaceText(4016), MessageBoxText(member == 0 ? 1391 : 1090).With(u"$Num", total),
        [this, whose, total]
        {
            const PickedItem stack = FindMaterial(pclClient->GetRepairData().GetFirstRepairValue(), total);
            if (!stack)
                return Tell(kNoMaterial);
            Send(GAMEMSG_REQUEST_NPCREPAIRALLITEM, NpcRepairAllRequest{ .member = whose,
                                                       .material = int16_t(stack.GetUnique()),
                                                       .count = stack.Find()->count,
                                                       .materialMember = stack.GetOwner(),
                                                       .materialSlot = stack });
        },
        whose);
}
