/*
 * Runs the bar of ten item places in two forms, one for the game's screen and one for below the
 * bag. Both share the controls, the slot controller and the shortcut code; they differ in layout,
 * in where the icons come from and in when they take clicks. Action asks the virtual
 * IsOpenToClicks each time and sets the accepted items to all or none, so a bar opens and closes
 * by itself as other windows come and go.
 */
#include "dialogs/login/CFQuickSlot.h"

#include "dialogs/event/CFCardRouletteDlg.h"
#include "dialogs/item/CFCubeDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "dialogs/mercenary/CFSolSelectMarble.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/PictureGrid.h"
#include "ui/UiHost.h"

#include <algorithm>

std::span<const ControlBinding> CFQuickSlot::Controls()
{
    using D = CFQuickSlot;
    static constexpr ControlBinding controls[] = {
        Bind<&D::icons>(2500, u"listview_quickslot"),
        Bind<&D::keys>(2486, u"statictext_shortkey%d", From(1), kNoMouse),
    };
    return controls;
}

const DialogLayout& CFQuickSlot::Layout() const
{
    static const DialogLayout layout = { .file = u"DUI/Data/QuickSlot/DLG_QuickSlot.ddf",
        .dialog = u"dialog_QuickSlot",
        .controls = Controls(),
        .reopen = Reopen::Closes,
        .actionMs = 50,
        .away = Away::InLeagueMatches };
    return layout;
}
REGISTER_DIALOG(CFQuickSlot, CFQuickSlot::kId);

const DialogLayout& CFQuickSlotInvenChild::Layout() const
{
    static const DialogLayout layout = {
        .file = u"DUI/Data/QuickSlot/DLG_QuickSlotInvenChild.ddf", .dialog = u"dialog_QuickSlot", .controls = Controls()
    };
    return layout;
}

void CFQuickSlot::OnCreate()
{
    // The labels count from 1, the slots from 0. The bar sits at the bottom edge, 224 from the
    // right: 600 wide on a screen of 1024 it starts at 200. On a narrow screen max keeps it from
    // starting left of 0.
    constexpr int32_t keyName = 5864, fromRight = 224;
    for (int32_t i = 0; i < kSlots; i++)
        keys[size_t(i)]->SetText(InterfaceText(keyName).WithValues(i + 1));
    slots.Attach(cltItemSlotController::kQuickBar, { &icons, 1 }, 0, kSlots);
    const Size screen = ui::ScreenSize();
    SetPosition(std::max(0, screen.width - GetWidth() - fromRight), screen.height - GetHeight());
}

void CFQuickSlotInvenChild::OnCreate()
{
    // The pictures must be there before the base's OnCreate, which attaches icons to the slots.
    // They form one row: slot 3 starts at 20 + 3 * 46 = 158.
    AddPictures(*this,
        { .id = 2501,
            .count = kSlots,
            .columns = kSlots,
            .start = { 20, 13 },
            .step = { 46, 46 },
            .size = { 44, 44 },
            .picture = u"dui/image/image_44X44_Item_00.tga" },
        icons);
    CFQuickSlot::OnCreate();
}

static bool IsShown(WindowId id)
{
    const CDialogInterface* const dialog = pclClient->GetDialog(id);
    return dialog && dialog->IsVisible();
}

static bool IsInBattle()
{
    const cltCharClient* const self = FindOwnChar();
    return self && self->IsInBattle();
}

// In battle this bar takes clicks whatever else is open; outside it, only while CFSolInvenAllDlg
// is not shown.
bool CFQuickSlot::IsOpenToClicks() const { return IsInBattle() || !IsShown(CFSolInvenAllDlg::kId); }

// The reverse in battle: this bar is shut then, and also while one of the windows named here is at
// work with items.
bool CFQuickSlotInvenChild::IsOpenToClicks() const
{
    const auto* const cube = pclClient->GetDialog<CFCubeDlg>();
    return !IsInBattle() && !IsShown(CFCardRouletteDlg::kId) && !IsShown(CFSolSelectMarble::kId) &&
           !(cube && cube->IsBusy());
}

void CFQuickSlot::Action()
{
    slots.SetCategory(cltItemSlotController::kQuickBar, IsOpenToClicks() ? kAllItems : kNoItems);
    slots.Refresh();
}

// The slot counts from 0. Out of the game, or with an empty place, nothing is used and false comes
// back. True means only that an item lay there and UseSlot was called. The quest condition is
// reported just when the caller asks for it and the own character exists.
bool CFQuickSlot::UseShortcut(int32_t slot, bool report)
{
    constexpr int32_t shortcutUsed = 81;
    const auto where = ItemLocation::Make(ItemLocation::QuickBar, 0, int16_t(slot), 0);
    const cltItem* const item = pclClient->IsInGame() ? cltItemSlotController::FindItem(where) : nullptr;
    if (!item || item->IsEmpty())
        return false;
    slots.UseSlot(cltItemSlotController::kQuickBar, slot);
    slots.Refresh();
    if (cltCharClient* const self = report ? FindOwnChar() : nullptr)
        self->ReportQuestCondition(shortcutUsed, 0, 0);
    return true;
}
