#include "dialogs/item/CFSolEquipItemPopupDlg.h"

#include "dialogs/item/CFEnchantnRepair.h"
#include "dialogs/item/CFItemcombinationDlg.h"
#include "dialogs/item/ItemSlotDialog.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "net/GameMsg.h"
#include "present/managers/HeldItemEntry.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <array>

namespace
{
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
    constexpr int32_t kLabels[] = { 0, 4644, 4644, 4645, 4645, 4646, 4646, 4647, 4648, 4649, 4650, 5207, 4651, 6306,
        7447, 7448, 3390, 4647, 7565 };

    using Actions = std::array<MenuAction, 7>;
    struct MenuKind // what a class of items offers
    {
        Actions carried, worn;
    };
    constexpr Actions kOnlyTakenOff = { kTakeOff, kClose };
    constexpr MenuKind kWeapon = { { kWear, kEnchant, kRepair, kRepairWell, kStrengthen, kClose }, kOnlyTakenOff },
                       kJewel = { { kWear, kEnchant, kStrengthen, kClose }, kOnlyTakenOff },
                       kPlain = { { kWear, kClose }, kOnlyTakenOff },
                       kTalisman = { { kSetTalisman, kEnchantTalisman, kClose }, { kUnsetTalisman, kClose } },
                       kPotion = { { kHold, kClose }, { kLetGo, kClose } },
                       kMount = { { kWear, kStrengthenMount, kCombine, kClose }, kOnlyTakenOff };

    const MenuKind* FindMenu(int32_t itemClass)
    {
        static constexpr struct
        {
            int32_t first, last;
            const MenuKind* menu;
        } menus[] = { { 1, 7, &kWeapon }, { 8, 8, &kPlain }, { 9, 15, &kWeapon }, { 16, 23, &kPlain },
            { 24, 28, &kWeapon }, { 30, 30, &kPotion }, { 41, 41, &kPlain }, { 50, 50, &kPlain }, { 51, 51, &kMount },
            { 67, 68, &kJewel }, { 71, 71, &kWeapon }, { 72, 72, &kTalisman } };
        for (const auto& [first, last, menu] : menus)
            if (itemClass >= first && itemClass <= last)
                return menu;
        return nullptr;
    }
}

void CFSolEquipItemPopupDlg::OnCreate() { SetUp(11956, 19, {}); }

void CFSolEquipItemPopupDlg::ShowFor(const ItemLocation& where, Point place)
{
    constexpr int32_t noEnchanting = 33, noMountStrength = 58;
    const cltItem* const shown = cltItemSlotController::FindItem(where);
    const MenuKind* const menu =
        shown && !shown->IsEmpty() ? FindMenu(shown->GetTypeIndex(FindItemManager())) : nullptr;
    std::vector<Entry> entries;
    const auto* const limits = pclClient->GetLimitManager();
    const auto isOff = [&](int32_t limit) { return limits && limits->GetSystemLimit(limit); };
    const bool inUse = menu && (where.IsWorn() || shown->clientMark == 1);
    if (menu)
        for (const MenuAction action : inUse ? menu->worn : menu->carried)
            if (action != kNone)
                entries.push_back({ action, kLabels[action],
                    !(action == kEnchant && isOff(noEnchanting)) &&
                        !(action == kStrengthenMount && isOff(noMountStrength)) });
    Open(where, entries, place);
}

static void ShowDialog(int32_t id)
{
    CDialogInterface* const dialog = pclClient->GetOrOpenDialog(id);
    if (!dialog)
        return;
    if (!dialog->IsVisible())
        dialog->Show();
    pclClient->GetDUIManager()->ActivateDialog(dialog, false);
}

void CFSolEquipItemPopupDlg::Run(int32_t action)
{
    constexpr struct
    {
        int32_t action, dialog, tab;
    } dialogs[] = { { kEnchant, 126, 0 }, { kEnchantTalisman, 136, 0 }, { kRepair, CFEnchantnRepair::kId, 2 },
        { kRepairWell, CFEnchantnRepair::kId, 3 }, { kStrengthen, CFEnchantnRepair::kId, 1 }, { kSockets, 767, 0 },
        { kWardrobe, CFPGameInfoDlg::kId, 0 }, { kStrengthenMount, 943, 0 } };
    for (const auto& entry : dialogs)
        if (entry.action == action)
        {
            ShowDialog(entry.dialog);
            if (auto* const repair = entry.tab ? pclClient->GetDialog<CFEnchantnRepair>() : nullptr)
                repair->SelectTab(entry.tab);
            return;
        }

    auto* const host = dynamic_cast<ItemSlotDialog*>(GetParent());
    const cltItem* const chosen = cltItemSlotController::FindItem(item);
    if (!host || !chosen || chosen->IsEmpty())
        return;
    const KZPannelManager* const squad = pclClient->GetSquadSelection();
    switch (action)
    {
        case kWear: host->GetSlots().GiveTo(item, squad ? squad->GetSelected() : 0); break;
        case kTakeOff: host->GetSlots().TakeOff(item); break;
        case kSetTalisman:
        case kUnsetTalisman: SetTalisman(action == kSetTalisman); break;
        case kHold:
        case kLetGo: Hold(action == kHold); break;
        case kCombine: CFItemcombinationDlg::OpenFor(*chosen, item.position); break;
        default: break;
    }
}

static bool IsAnyShown(std::initializer_list<int32_t> dialogs)
{
    return std::ranges::any_of(dialogs,
        [](int32_t id)
        {
            const CDialogInterface* const dialog = pclClient->GetDialog(id);
            return dialog && dialog->IsVisible();
        });
}

void CFSolEquipItemPopupDlg::SetTalisman(bool on)
{
    constexpr int32_t closeThatFirst = 3695, heldByTrade = 3694, notInBattle = 3097;
    struct Request
    {
        int16_t slot;
        uint8_t stored, member;
    };
    const cltCharClient* const self = FindOwnChar();
    if (IsAnyShown({ 136, 85, 51, 736, 46, 175, 126, 983, 800, 128, 127 }))
        Tell(NotifyText(closeThatFirst));
    else if (IsItemHeld(item))
        Tell(NotifyText(heldByTrade));
    else if (self && self->IsInBattle())
        Tell(NotifyText(notInBattle));
    else
        Send(on ? GAMEMSG_REQUEST_PERSON_TALISMAN_SET : GAMEMSG_REQUEST_PERSON_TALISMAN_UNSET,
            Request{ item.position, item.IsIn(ItemLocation::Storage), item.place });
}

// The potion that is drunk by itself.
void CFSolEquipItemPopupDlg::Hold(bool on)
{
    constexpr int32_t shop = 46, closeThatFirst = 3695, holdsOne = 3722, holder = 30;
    HeldItemEntry* const held = pclClient->GetSelectedItem();
    const cltItem* const chosen = cltItemSlotController::FindItem(item);
    if (!held || !chosen)
        return;
    if (IsAnyShown({ shop }))
        return Tell(NotifyText(closeThatFirst));
    if (on && held->HasHolder(holder))
        return Tell(NotifyText(holdsOne));
    ItemEntry entry;
    entry.member = item.place;
    entry.slot = item.position;
    entry.item = *chosen;
    if (on)
        held->Hold(entry, holder);
    else
        held->Release(holder);
}
