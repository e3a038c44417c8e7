/*
 * Builds the menu for one item and carries out the entry that is chosen. ShowFor asks FindActions
 * for the list that fits the item's class, place and state, drops what is not possible, and hands
 * the rest to the menu base. Run gets one action back and either opens a work window from a table
 * or acts on the item, for wearing through the slots of the parent dialog. Talismans and potions
 * go through RunPlacing, which PutInItsPlace also uses to do the first action of the list without
 * a menu.
 */
#include "dialogs/item/CFSolEquipItemPopupDlg.h"

#include "dialogs/item/CFEnchantDlg.h"
#include "dialogs/item/CFEnchantnRepair.h"
#include "dialogs/item/CFItemHistoryDlg.h"
#include "dialogs/item/CFItemcombinationDlg.h"
#include "dialogs/item/CFRideStrengthenDlg.h"
#include "dialogs/item/CFSocketSystemDlg.h"
#include "dialogs/item/FEnchantTalismanDlg.h"
#include "dialogs/item/ItemSlotDialog.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "dialogs/town/CFMarketDlg.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "dialogs/trade/CFPersonalShopBaseDlg.h"
#include "game/PlayerNews.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/item/HeldItemEntry.h"
#include "game/item/RideTable.h"
#include "game/item/cltItemCombinationList.h"
#include "net/GameRequest.h"
#include "net/records/ItemWork.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <array>

// Sent from ShowFor to fetch the conversions that AskToConvert reads, and only while that table is
// not loaded.
static constexpr uint16_t kRequestConversions = 5105;

namespace
{
    // Each value is the index of its text in kLabels, so a new action needs a label at the same
    // position. kNone must stay 0, because it fills the unused end of a shorter Actions list.
    enum MenuAction : int32_t
    {
        kNone,
        kWear,
        kSetTalisman,
        kTakeOff,
        kUnsetTalisman,
        kEnchant,
        kEnchantTalisman,
        kRepair,
        kRepairWell,
        kStrengthen,
        kHistory,
        kSockets,
        kClose,
        kWardrobe,
        kHold,
        kLetGo,
        kStrengthenMount,
        kConvert,
        kCombine,
    };
    // Indexed by MenuAction: kSockets is 11 and gets 5207, kConvert is 17 and shares 4647 with
    // kRepair.
    constexpr int32_t kLabels[] = { 0, 4644, 4644, 4645, 4645, 4646, 4646, 4647, 4648, 4649, 4650, 5207, 4651, 6306,
        7447, 7448, 3390, 4647, 7565 };

    using Actions = std::array<MenuAction, 8>;
    // The order counts: PutInItsPlace runs the first action of a list, so setting, unsetting,
    // holding and letting go have to stay in front.
    struct MenuKind // what a class of items offers
    {
        Actions carried, worn;
    };
    constexpr Actions kOnlyTakenOff = { kTakeOff, kClose };
    constexpr MenuKind kWeapon = { { kWear, kEnchant, kRepair, kRepairWell, kStrengthen, kCombine, kHistory, kClose },
        kOnlyTakenOff },
                       kJewel = { { kWear, kEnchant, kStrengthen, kCombine, kHistory, kClose }, kOnlyTakenOff },
                       kPlain = { { kWear, kClose }, kOnlyTakenOff },
                       kWithSockets = { { kWear, kSockets, kClose }, kOnlyTakenOff },
                       kMadeOfOthers = { { kWear, kCombine, kClose }, {} },
                       kTalisman = { { kSetTalisman, kEnchantTalisman, kClose }, { kUnsetTalisman, kClose } },
                       kPotion = { { kHold, kClose }, { kLetGo, kClose } },
                       kMount = { { kWear, kStrengthenMount, kConvert, kCombine, kClose }, kOnlyTakenOff };
    constexpr Actions kCollected = { kTakeOff, kWardrobe, kClose }, kStoredTalisman = { kSetTalisman, kClose };
    constexpr int32_t kDrunkByItself = 65; // the kind of potion that revives

    const MenuKind* FindMenu(ItemClass itemClass)
    {
        using enum ItemClass;
        // Both ends of a range belong to it and are compared by the order of ItemClass, so a class
        // inserted between Sword and Cannon would get the weapon menu.
        static constexpr struct
        {
            ItemClass first, last;
            const MenuKind* menu;
        } menus[] = { { Sword, Cannon, &kWeapon }, { Mech, Mech, &kPlain }, { Helmet, Orb, &kWeapon },
            { Arrow, Cap, &kPlain }, { Decoration, Decoration, &kMadeOfOthers }, { Dress, Dress, &kPlain },
            { Necklace, Whip, &kWeapon }, { Heal, Heal, &kPotion }, { GuardStone, GuardStone, &kPlain },
            { Charm, Charm, &kPlain }, { Ride, Ride, &kMount }, { Earring, Bracelet, &kJewel },
            { Knuckle, Knuckle, &kWeapon }, { Talisman, Talisman, &kTalisman } };
        for (const auto& [first, last, menu] : menus)
            if (itemClass >= first && itemClass <= last)
                return menu;
        return nullptr;
    }

    // The page of the book of collections that shows what is worn there; -1: none.
    int32_t FindCollectionPage(const ItemLocation& where)
    {
        constexpr int32_t mounts = 6, costumes = 7, companions = 8;
        // A worn thing whose place is not 0 has no page, and FindActions then gives it the plain
        // menu for taking off.
        if (!where.IsWorn() || where.place != 0)
            return -1;
        switch (where.position)
        {
            case 7:
            case 9: return companions;
            case 8: return costumes;
            case 14: return mounts;
            default: return -1;
        }
    }

    bool CanBeCombined(const cltItem& item)
    {
        // Recipes count grades from 0 for a plain item, while the item itself starts at
        // kPlainGrade.
        const int32_t grade = item.grade - cltItem::kPlainGrade;
        return pclClient->GetItemCombinations().FindRecipeByIngredient(item.unique, grade) > 0;
    }

    bool IsPossible(MenuAction action, const cltItem& item)
    {
        return action != kNone && (action != kCombine || CanBeCombined(item));
    }

    // The first check that applies decides, so their order matters: what forbids a menu comes
    // before what chooses between lists. An empty result is all kNone and offers nothing.
    Actions FindActions(const ItemLocation& where, const cltItem& item)
    {
        const cltCharClient* const self = FindOwnChar();
        const ItemClass itemClass = item.GetTypeIndex();
        const cltItemInfo* const info = FindItemInfo(item);
        const bool isPotion = itemClass == ItemClass::Heal, isTalisman = itemClass == ItemClass::Talisman;
        // Talismans are left out, since kWithSockets has no entry that sets them.
        const bool hasSockets = info && info->GetSpecialEnchantKind() > 0 && !isTalisman;
        // Sockets replace the menu of a class, but a class without a menu does not get one by
        // having them.
        const MenuKind* const menu = hasSockets && FindMenu(itemClass) ? &kWithSockets : FindMenu(itemClass);
        if (!menu || (isPotion && info && info->GetSubKind() != kDrunkByItself))
            return {};
        if ((isPotion || isTalisman) && self && self->IsInBattle())
            return {};
        // Of the things in storage only talismans get a menu, and only while
        // LIMIT_EQUIP_REPOSITORY is not switched off.
        if (where.IsIn(ItemLocation::Storage) && (!isTalisman || IsSwitchedOff(LIMIT_EQUIP_REPOSITORY)))
            return {};
        // Has to precede the test for worn things, whose lists lack kWardrobe.
        if (FindCollectionPage(where) >= 0)
            return kCollected;
        // A held potion is still found by its bag position, so IsWorn alone would not lead to
        // kLetGo.
        const bool isHeld = isPotion && pclClient->GetSelectedItem().IsAt(where.position);
        if (where.IsWorn() || isHeld || ((isPotion || isTalisman) && item.clientMark == 1))
            return menu->worn;
        return where.IsIn(ItemLocation::Storage) ? kStoredTalisman : menu->carried;
    }
}

void CFSolEquipItemPopupDlg::OnCreate() { SetUp(11956, 19, {}); }

void CFSolEquipItemPopupDlg::ShowFor(const PickedItem& thing, Point place)
{
    const cltItem* const shown = thing.Find();
    std::vector<Entry> entries;
    // An impossible action is left out altogether. Enchanting or mount strengthening that is
    // switched off keeps its entry, with false as the third value.
    if (shown)
        for (const MenuAction action : FindActions(thing.Where(), *shown))
            if (IsPossible(action, *shown))
                entries.push_back({ action, kLabels[action],
                    !(action == kEnchant && IsSwitchedOff(LIMIT_ENCHNAT)) &&
                        !(action == kStrengthenMount && IsSwitchedOff(LIMIT_RIDE_STRENGTHEN)) });
    // Asks early, when the entry is merely offered, so that the table can be there by the time it
    // is chosen.
    if (std::ranges::any_of(entries, [](const Entry& entry) { return entry.action == kConvert; }) &&
        !pclClient->GetItemManager().GetRideTable().IsBreakLoaded())
        Send(kRequestConversions, int32_t(0));
    Open(thing, entries, place);
}

static void ShowInFront(WindowId id)
{
    CDialogInterface* const dialog = pclClient->GetOrOpenDialog(id);
    if (!dialog)
        return;
    if (!dialog->IsVisible())
        dialog->Show();
    pclClient->GetDUIManager().ActivateDialog(dialog, false);
}

static bool RunPlacing(int32_t action, const PickedItem& item); // false: it is another action

void CFSolEquipItemPopupDlg::Run(int32_t action)
{
    // Tab 0 means that there is none to select. kRepairWell, for example, shows CFEnchantnRepair
    // and then selects its tab 3, while kEnchant only shows its window.
    constexpr struct
    {
        int32_t action;
        WindowId dialog;
        int32_t tab;
    } dialogs[] = { { kEnchant, CFEnchantDlg::kId, 0 }, { kEnchantTalisman, FEnchantTalismanDlg::kId, 0 },
        { kRepair, CFEnchantnRepair::kId, 2 }, { kRepairWell, CFEnchantnRepair::kId, 3 },
        { kStrengthen, CFEnchantnRepair::kId, 1 }, { kSockets, CFSocketSystemDlg::kId, 0 } };
    for (const auto& entry : dialogs)
        if (entry.action == action)
        {
            ShowInFront(entry.dialog);
            if (auto* const repair = entry.tab ? pclClient->GetDialog<CFEnchantnRepair>() : nullptr)
                repair->SelectTab(entry.tab);
            return;
        }

    // What follows works on the item itself, so it must still exist, and the menu's parent must be
    // a dialog with item slots.
    auto* const host = dynamic_cast<ItemSlotDialog*>(GetParent());
    const cltItem* const chosen = item.Find();
    if (!host || !chosen)
        return;
    switch (action)
    {
        case kWear: host->GetSlots().GiveTo(item, pclClient->GetSquadSelection().GetSelected()); break;
        case kTakeOff: host->GetSlots().TakeOff(item); break;
        case kSetTalisman:
        case kUnsetTalisman:
        case kHold:
        case kLetGo: RunPlacing(action, item); break;
        case kHistory: CFItemHistoryDlg::AskFor(*chosen); break;
        case kWardrobe: ShowCollection(FindCollectionPage(item.Where())); break;
        case kStrengthenMount: StrengthenMount(); break;
        case kConvert: AskToConvert(*chosen); break;
        case kCombine: CFItemcombinationDlg::OpenFor(item); break;
        default: break;
    }
}

void CFSolEquipItemPopupDlg::ShowCollection(int32_t page)
{
    constexpr int16_t pageTurned = 35;
    if (auto* const bag = pclClient->GetDialog<CFSolInvenAllDlg>())
        bag->CloseAll();
    if (auto* const book = pclClient->GetOrOpenDialog<CFPGameInfoDlg>())
        book->SelectPage(page);
    pclClient->QueueEffectSound(pageTurned);
}

// The window has to be opened first, as GetDialog is then used to find it and hand it the mount.
void CFSolEquipItemPopupDlg::StrengthenMount()
{
    ShowInFront(CFRideStrengthenDlg::kId);
    if (auto* const smith = pclClient->GetDialog<CFRideStrengthenDlg>())
        smith->Give(item.GetEntry());
}

// The order of the values, result before counts, is assumed.
void CFSolEquipItemPopupDlg::AskToConvert(const cltItem& mount)
{
    constexpr int32_t cannotBe = 3732, title = 7550, question = 7551;
    if (!pclClient->GetItemManager().GetRideTable().IsBreakLoaded())
        return; // this menu has asked for it
    const cltItemInfo* const info = FindItemInfo(mount);
    const RideTable::BreakRecord* const row =
        info ? pclClient->GetItemManager().GetRideTable().FindBreakRecord(info->GetRuleNumber()) : nullptr;
    // A missing item info, row or result all end here as null, and the player gets the one message
    // that conversion cannot be done.
    const cltItemInfo* const result = row ? FindItemInfo({ row->values[0] }) : nullptr;
    if (!result)
        return Tell(NotifyText(cannotBe));
    // The request is built from the picked item handed to the lambda, not from mount, which is a
    // reference that need not outlive the question.
    AskToSend(InterfaceText(title),
        InterfaceText(question).With(u"itemname1", info->GetName(), u"itemname2", result->GetName(), u"$itemnum1",
            row->values[1], u"$itemnum2", row->values[2]),
        GAMEMSG_REQUEST_TGAMEMSG, item,
        [](const PickedItem& converted) { return ConvertRequest{ .item = converted }; });
}

// Talismans of one set share the places of a row.
static int32_t FindRow(const PickedItem& talisman)
{
    const cltItemInfo* const info = FindItemInfo({ talisman.GetUnique() });
    // An unknown talisman gets kMembers, one past the last row, so SetTalisman skips the search
    // for a free place and leaves the answer to the server.
    return info ? info->setId : cltSolTalismanSlots::kMembers;
}

// Goes through the obstacles in order and tells only the first that applies; the request is sent
// when none does. A full row matters for setting only, never for unsetting.
static void SetTalisman(const PickedItem& item, bool on)
{
    constexpr int32_t closeThatFirst = 3695, heldByTrade = 3694, notInBattle = 3097, noneFree = 3693, rowFull = 255;
    // The picked item fills both slot and member by conversion; stored is 1 when it lies in the
    // storage.
    struct Request
    {
        BagPlace16 slot;
        uint8_t stored;
        SquadPlace8 member;
    };
    const cltCharClient* const self = FindOwnChar();
    // A dialog takes part in this by its layout, as CFSpecialStrengthenDlg does with
    // Holds::Talismans.
    if (pclClient->GetDUIManager().IsHeld(Holds::Talismans) || IsDialogShown(CFMarketDlg::kId))
        CDialogInterface::Tell(NotifyText(closeThatFirst));
    else if (IsItemHeld(item.Where()))
        CDialogInterface::Tell(NotifyText(heldByTrade));
    else if (self && self->IsInBattle())
        CDialogInterface::Tell(NotifyText(notInBattle));
    else if (on && FindRow(item) < cltSolTalismanSlots::kMembers && FindOwnPerson() &&
             FindOwnPerson()->GetTalismans().FindFreeInRow(FindRow(item)) == rowFull)
        CDialogInterface::Tell(NotifyText(noneFree));
    else
        CDialogInterface::Send(on ? GAMEMSG_REQUEST_PERSON_TALISMAN_SET : GAMEMSG_REQUEST_PERSON_TALISMAN_UNSET,
            Request{ item, item.Where().IsIn(ItemLocation::Storage), item.GetOwner() });
}

// The potion that is drunk by itself.
static void Hold(const PickedItem& item, bool on)
{
    constexpr int32_t closeThatFirst = 3695, holdsOne = 3722, holder = kDrunkByItself;
    // The kind number 65 doubles as the holder's key, so at most one such potion is held and a
    // second is refused until the first is released.
    HeldItemEntry& held = pclClient->GetSelectedItem();
    if (!item.IsThere())
        return;
    if (IsDialogShown(CFPersonalShopBaseDlg::kId))
        return CDialogInterface::Tell(NotifyText(closeThatFirst));
    if (on && held.HasHolder(holder))
        return CDialogInterface::Tell(NotifyText(holdsOne));
    if (on)
        held.Hold(item, holder);
    else
        held.Release(holder);
}

// True says that the action was one of these four, not that it succeeded: a refusal with a message
// also returns true.
static bool RunPlacing(int32_t action, const PickedItem& item)
{
    if (action == kSetTalisman || action == kUnsetTalisman)
        SetTalisman(item, action == kSetTalisman);
    else if (action == kHold || action == kLetGo)
        Hold(item, action == kHold);
    else
        return false;
    return true;
}

bool PutInItsPlace(const PickedItem& item)
{
    const cltItem* const chosen = item.Find();
    // A talisman in the bag yields kSetTalisman and is placed. A sword yields kWear and an empty
    // list kNone, both of which RunPlacing turns down with false.
    return chosen && RunPlacing(FindActions(item.Where(), *chosen)[0], item);
}
