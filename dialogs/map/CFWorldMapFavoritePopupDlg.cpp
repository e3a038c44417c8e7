/*
 * Lists the player's remembered places as buttons and hands a chosen one to the pop-up that offers
 * the ways there. Refresh writes the buttons from the client's list, and Choose reads that list
 * again when one is clicked, so the slot's state at that moment decides. The pop-up is lent
 * through SetVillagePopup; without it, used slots do nothing. Open must have set the corner before
 * Choose can place the pop-up beside the list.
 */
#include "dialogs/map/CFWorldMapFavoritePopupDlg.h"

#include "dialogs/community/CFFavoriteSubAddUpdateDlg.h"
#include "dialogs/map/CFWorldMapPopUpDlg.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "game/cltClient.h"
#include "game/quest/QuestTexts.h"
#include "game/world/FavoritePlaceList.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>

const DialogLayout& CFWorldMapFavoritePopupDlg::Layout() const
{
    using D = CFWorldMapFavoritePopupDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::openPage>(13586, u"button_showdlg", InterfaceText(5299), Click<&D::OpenPage>),
        Bind<&D::places>(13587, u"button_List%d", From(0), kLineLeft, Click<&D::Choose>),
        Bind<&D::bar>(13592, u"imagestatic_cursel", kNoMouse | kHidden),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/WorldMap/DLG_WorldMapFavorite.ddf",
        .dialog = u"dialog_worldmapfavoritepopup",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFWorldMapFavoritePopupDlg::OnCreate() { openPage->SetTextColor(0xFFD6A0FF); }

void CFWorldMapFavoritePopupDlg::DrawHookBefore(int32_t, int32_t)
{
    // The bar is placed anew at each drawing, so it follows the mouse without any events, and goes
    // when no button is under it.
    const auto* const lit = std::ranges::find_if(places, &CDUIButton::IsMouseOver);
    bar->SetVisible(lit != std::end(places));
    if (lit != std::end(places))
        bar->SetLocationAndSize((*lit)->GetX(), (*lit)->GetY(), (*lit)->GetWidth(), (*lit)->GetHeight());
}

void CFWorldMapFavoritePopupDlg::Refresh()
{
    constexpr Color free = 0xFF808080, used = 0xFFFFFFFF;
    constexpr int32_t widest = 130;
    const FavoritePlaceList& list = pclClient->GetFavoritePlaceList();
    for (int32_t slot = 0; slot < FavoritePlaceList::kSize; slot++)
    {
        const bool isUsed = list.GetState(slot) == FavoritePlaceList::kUsed;
        CDUIButton& button = *places[slot];
        button.SetTextColor(isUsed ? used : free);
        // The name is cut to 130 pixels before the number is put in front, so the whole text can
        // be wider than that. Slot 0 is shown as 01.
        button.SetText(Format(u"  %02d.%s", slot + 1,
            isUsed ? FitTextToWidth(button, widest, std::u16string(list.GetName(slot)))
                   : std::u16string(InterfaceText(4180).Get())));
    }
}

void CFWorldMapFavoritePopupDlg::Open(int32_t x, int32_t y)
{
    // The corner is kept in the coordinates of the map's window, the same ones that the pop-up is
    // placed in.
    corner = { x, y };
    SetPosition(x, y);
    Refresh();
    SetVisible(true);
}

void CFWorldMapFavoritePopupDlg::Hide()
{
    // The pop-up belongs to a row of this list, so it must not stay behind when the list goes.
    if (popUp)
        popUp->Hide();
    SetVisible(false);
}

void CFWorldMapFavoritePopupDlg::OpenPage()
{
    constexpr int16_t openSound = 35;
    pclClient->CloseDialog(CFPersonalInfoDlg::kId);
    if (auto* const person = pclClient->GetOrOpenDialog<CFPersonalInfoDlg>())
    {
        person->Show();
        person->SelectTab(CFPersonalInfoDlg::Favorites);
    }
    pclClient->QueueEffectSound(openSound);
}

void CFWorldMapFavoritePopupDlg::Choose(int32_t slot)
{
    const FavoritePlaceList& list = pclClient->GetFavoritePlaceList();
    int32_t x, y;
    // A free slot opens the dialog for adding a place to it.
    if (list.GetState(slot) != FavoritePlaceList::kUsed)
    {
        if (auto* const dialog = pclClient->GetOrOpenDialog<CFFavoriteSubAddUpdateDlg>())
            dialog->Open(CFFavoriteSubAddUpdateDlg::kAdd, slot);
    }
    else if (popUp && list.GetPosition(slot, x, y))
    {
        // The pop-up goes to the right edge of the list, level with the row: a corner at 300 and a
        // width of 160 give 460. The position is set first, since opening may still push it back
        // onto the screen.
        popUp->SetPosition(corner.x + GetWidth(), corner.y + places[slot]->GetY());
        popUp->OpenForFavorite(list.GetMap(slot), x, y, 0);
    }
}
