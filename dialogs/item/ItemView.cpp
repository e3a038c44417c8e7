/*
 * Puts one 3D model into a rectangle of a dialog through the model viewer and remembers the slot
 * it was given there; a negative slot means that nothing is shown. The ways to show something lead
 * to Show, which frees the former slot first, so one ItemView holds at most one. ShowItem asks
 * ShowItself for the item's own look and falls back on a parcel chosen by the item's number or
 * class.
 */
#include "dialogs/item/ItemView.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "present/ShapeRequest.h"
#include "present/cltUIModelViewer.h"

#include <algorithm>

// A second call does nothing, as slot is -1 by then. The dialog is named to the viewer here too,
// so it has to outlive this view, whose destructor comes through here.
void ItemView::Clear()
{
    if (slot >= 0)
        GetModelViewer().ReleaseSlot(slot, &dialog);
    slot = -1;
}

void ItemView::Show(int32_t kind, int32_t model, Rect area, const ItemViewPlace& place, int32_t mount)
{
    // Comes before the check of the model, so that a model of 0 empties the place instead of
    // leaving the last one there.
    Clear();
    if (model <= 0)
        return;
    cltUIModelViewer& viewer = GetModelViewer();
    const int32_t left = area.left + place.x, top = area.top + place.y;
    // The place shifts the corner and scales the size: an area from 10 with a width of 200, x 1
    // and scale 0.5 gives 11 to 111.
    slot = viewer.SetModel(true, -1, kind, &dialog, left, top, left + int32_t(float(area.Width()) * place.scale),
        top + int32_t(float(area.Height()) * place.scale), model, true, 0, false, mount);
    if (slot < 0)
        return;
    viewer.TiltModel(slot, float(place.tilt), true); // one that spins no longer obeys
    viewer.TurnModel(slot, float(place.turn), true);
    if (place.tiltsOn)
        viewer.TiltModel(slot, float(place.tiltsOn), false);
    viewer.SetSlotOptions(slot, true, place.spin > 0, true);
    if (place.spin > 0)
        viewer.SetRotationSpeed(slot, place.spin);
    viewer.ZoomModel(slot, place.zoom, nullptr, false);
    viewer.SetLiveDraw(slot, true);
}

void ItemView::ShowCharacter(int32_t kind, Rect area, const ItemViewPlace& place)
{
    Show(kViewCharacter, kind, area, place);
}

void ItemView::ShowElement(int32_t number, Rect area, const ItemViewPlace& place)
{
    Show(kViewElement, number, area, place);
}

void ItemView::ShowProp(int32_t doodad, Rect area, const ItemViewPlace& place) { Show(kViewTree, doodad, area, place); }

// The item's own number goes before its class: 21559 gives 6 whatever its class is. Class 35 lies
// within 34 to 37 and gives 5, and a class in no range gives 4.
static int32_t ParcelOf(const cltItemInfo& info)
{
    static constexpr struct
    {
        int32_t first, last, parcel;
    } classes[] = { { 9, 13, 8 }, { 24, 25, 9 }, { 67, 68, 9 }, { 29, 30, 2 }, { 34, 37, 5 }, { 55, 55, 5 },
        { 60, 60, 5 }, { 38, 38, 3 }, { 40, 40, 3 }, { 54, 54, 3 }, { 58, 58, 3 }, { 44, 44, 1 } },
      single[] = { { 21559, 21560, 6 }, { 21583, 21583, 6 }, { 21582, 21582, 7 }, { 21584, 21584, 7 },
          { 21592, 21592, 7 } };
    const auto find = [](const auto& list, int32_t number, int32_t other)
    {
        const auto found =
            std::ranges::find_if(list, [=](const auto& each) { return number >= each.first && number <= each.last; });
        return found == std::end(list) ? other : found->parcel;
    };
    return find(single, info.GetUnique(), find(classes, int32_t(info.GetClass()), 4));
}

// An unknown item gives 0, for which Show leaves the place empty.
int32_t ItemView::GetParcel(int32_t unique)
{
    const cltItemInfo* const info = FindItemInfo({ unique });
    return info ? ParcelOf(*info) : 0;
}

void ItemView::ShowParcel(int32_t parcel, Rect area, const ItemViewPlace& place)
{
    Show(kViewCluster, parcel, area, place);
}

void ItemView::ShowItem(int32_t unique, Rect area, const ItemViewPlace& place)
{
    if (!ShowItself(unique, area, place))
        ShowParcel(GetParcel(unique), area, place);
}

// False leaves the place empty, since it is cleared before the first check. Without the player's
// own person and character nothing can be shown, not even an item that needs no wearer.
bool ItemView::ShowItself(int32_t unique, Rect area, const ItemViewPlace& place, int32_t headKind)
{
    constexpr int32_t worn = 1;
    const cltItemInfo* const info = FindItemInfo({ unique });
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltCharClient* const character = FindOwnChar();
    Clear();
    if (!info || !self || !character)
        return false;
    const int32_t leader = self->GetMaster().GetKind();
    const ItemClass itemClass = info->GetClass();
    const auto part = int16_t(unique);
    cltCharAppearance look;
    uint32_t shown = 0;
    switch (itemClass)
    {
        case ItemClass::Cap:
            // The look is otherwise a fresh one here, not the hero's, so the figure need not be of
            // his kind.
            look.head = look.hair = look.helmet = look.hat = part;
            shown = kShowHat;
            break;
        case ItemClass::Decoration:
        case ItemClass::Dress:
            // These two are tried on over what the hero looks like now. The part that is not tried
            // on is set to 0, so that it does not hide the other.
            character->GetSolAppearance(look, 0);
            look.hat = 0;
            look.body = itemClass == ItemClass::Decoration ? part : int16_t(0);
            look.face = itemClass == ItemClass::Dress ? part : int16_t(0);
            shown = itemClass == ItemClass::Decoration ? kShowBody : kShowHat | kShowMask;
            break;
        default: break;
    }
    const cltItemTypeInfo* const type = pclClient->GetItemManager().GetTypeRecordOfItem(unique);
    // shown is set for just the three worn classes, and headKind counts for a cap alone. A ride
    // passes its secondary kind as the mount under the leader's figure.
    if (shown || itemClass == ItemClass::Ride)
        Show(kViewCharacter, itemClass == ItemClass::Cap && headKind ? headKind : leader, area, place,
            itemClass == ItemClass::Ride ? info->secondaryKind : 0);
    else if (itemClass == ItemClass::Gem)
        Show(kViewCharacter, info->GetSummonKind(), area, place);
    else if (type && type->GetGroup() == worn)
        Show(kViewItem, unique, area, place);
    if (slot >= 0 && shown)
    {
        GetModelViewer().SetPartFlags(slot, 0, shown);
        GetModelViewer().SetAppearance(slot, &look);
    }
    return slot >= 0;
}
