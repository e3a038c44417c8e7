/*
 * Offers the actions that fit the player's standing in the house and runs the one chosen. ShowList
 * picks a table by mode, labels as many buttons as it has rows and opens the info panel above;
 * Choose looks in the same table by button index. The mode is remembered in shown, which links the
 * two calls.
 */
#include "dialogs/housing/CFHouseMenuList.h"

#include "dialogs/housing/CFHouseBasicInfoDlg.h"
#include "dialogs/housing/CFHouseEmployeeManagerRoomDlg.h"
#include "dialogs/housing/CFHouseFurnitureWareHouse.h"
#include "dialogs/housing/CFHouseInfoMenuDlg.h"
#include "dialogs/housing/CFHouseMenuDlg.h"
#include "game/PlayerNews.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/cltScreenEffect.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"
#include "ui/CDUIButton.h"

#include <span>

const DialogLayout& CFHouseMenuList::Layout() const
{
    using D = CFHouseMenuList;
    static constexpr ControlBinding controls[] = {
        Bind<&D::entries>(7319, u"button_list%d", From(1), kHidden, Click<&D::Choose>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseMenu/DLG_HouseMenuList.ddf",
        .dialog = u"dialog_housemenulist",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseMenuList, CFHouseMenuList::kId);

namespace
{
    // One row of the menu: the number of its label in the interface texts, and what a click runs.
    struct Entry
    {
        int32_t text;
        void (*run)();
    };

    // Makes a plain function without parameters out of a window id, so that it fits into
    // Entry::run.
    template <WindowId id>
    void Open()
    {
        ShowDialog(id);
    }

    void ToggleFacts() { ToggleDialog(CFHouseBasicInfoDlg::kId); }

    // One furnishes standing, and not while others eat or somebody speaks.
    template <HouseEditMode::Kind wanted>
    void AskToEdit()
    {
        constexpr int16_t kRefusal = 184;
        const cltHousingCharInfo* const self = pclClient->GetHousingChars().GetOwnChar();
        // The first reason that holds is told. If there is no own character in the house, the pose
        // is not tested and the other two still are.
        const int32_t reason = self && self->GetPose() != cltHousingCharInfo::Pose::Stands ? 1577
                               : House().GetInfo().supperOn                                ? 1823
                               : pclClient->GetScreenEffect().IsNpcTalkMode()              ? 1869
                                                                                           : 0;
        if (reason)
        {
            CDialogInterface::Tell(NotifyText(reason));
            pclClient->QueueEffectSound(kRefusal);
            return;
        }
        // Sent as it lies in memory: four bytes of house type, one each for isOn and kind, and two
        // that fill it up to eight. Reordering the fields would change the message.
        struct Request
        {
            int32_t houseType;
            uint8_t isOn, kind;
            uint8_t unused6[2];
        };
        // This only asks; no editing window is opened from here.
        pclClient->SendMsg(cltMsg(HouseEditMode::kRequest, Request{ House().GetInfo().type, 1, wanted, {} }));
    }

    void Leave() { House().RequestCloseHouse(House().GetHouseNumber()); }

    constexpr Entry kGuestEntries[] = { { 4256, ToggleFacts }, { 3037, Leave } };
    // Six rows, as many as the dialog has buttons. A seventh would get no button.
    constexpr Entry kOwnerEntries[] = { { 4256, ToggleFacts }, { 2851, AskToEdit<HouseEditMode::kFurniture> },
        { 4396, AskToEdit<HouseEditMode::kCovers> }, { 3723, Open<CFHouseFurnitureWareHouse::kId> },
        { 3168, Open<CFHouseEmployeeManagerRoomDlg::kId> }, { 3037, Leave } };
    constexpr Entry kShowHouseEntries[] = { { 3037, Leave } };

    // In a show house the furniture shop mode brings the owner's entries. A type that is none of
    // the known ones gets the shortest list, with nothing but leaving.
    std::span<const Entry> EntriesOf(int32_t type)
    {
        if (type == CFHouseMenuDlg::kOwner || (type == CFHouseMenuDlg::kShowHouse && pclClient->IsFurnitureShopMode()))
            return kOwnerEntries;
        return type == CFHouseMenuDlg::kGuest ? std::span<const Entry>(kGuestEntries) : kShowHouseEntries;
    }
}

void CFHouseMenuList::ShowList(int32_t type, Point corner)
{
    constexpr int32_t kRow = 22;
    // shown keeps its value after hiding, so visibility has to be tested too; otherwise the same
    // menu could not be opened twice.
    if (IsVisible() && type == shown)
        return Hide();
    shown = type;
    const std::span<const Entry> offered = EntriesOf(type);
    // Goes over all buttons, not just the offered ones, to hide those left from a longer list.
    for (size_t i = 0; i < entries.size(); i++)
    {
        entries[i]->SetVisible(i < offered.size());
        if (i < offered.size())
            entries[i]->SetText(InterfaceText(offered[i].text).Get());
    }
    // The height follows the rows: 2 * 22 = 44 for a guest, 6 * 22 = 132 for the owner. It must be
    // set before the panel is placed, which reads this position.
    SetLocationAndSize(
        corner.x - entries[0]->GetWidth(), corner.y, GetWidth(), kRow * int32_t(offered.size())); // left of the button
    Show();
    if (type != CFHouseMenuDlg::kShowHouse)
        if (auto* const panel = pclClient->GetOrOpenDialog<CFHouseInfoMenuDlg>())
            panel->ShowAbove(*this);
}

void CFHouseMenuList::Hide()
{
    CDialogInterface::Hide();
    // Uses GetDialog and not GetOrOpenDialog, as hiding should not bring the panel into being.
    if (auto* const panel = pclClient->GetDialog<CFHouseInfoMenuDlg>())
        panel->Hide();
}

void CFHouseMenuList::Choose(int32_t index)
{
    const std::span<const Entry> offered = EntriesOf(shown);
    // The list closes before the action runs, so that it does not stay open beside what the action
    // shows.
    Hide();
    // The cast turns a negative index into a very large one, so this one comparison covers both
    // ends.
    if (size_t(index) < offered.size())
        offered[size_t(index)].run();
}
