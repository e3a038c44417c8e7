/*
 * Confirms that a favourite slot is to take the player's position or that a used slot is to be
 * extended. Open stores mode and slot, Prepare fills the texts and remembers the map, Confirm
 * tests that map, and Store sends the request and closes. The position is read on opening, so
 * walking on before confirming does not change what is stored.
 */
#include "dialogs/community/CFFavoriteSubAddUpdateDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/event/EventMapKeyTable.h"
#include "game/world/FavoritePlaceList.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIRadioButton.h"

const DialogLayout& CFFavoriteSubAddUpdateDlg::Layout() const
{
    using D = CFFavoriteSubAddUpdateDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(12247, u"imagestatic_titlebg1", kNoMouse),
        Unnamed<CDUIImageStatic>(12247, u"imagestatic_bottombg", kNoMouse),
        Bind<&D::title>(12239, u"colorstatic_title"),
        Bind<&D::subtitle>(12240, u"colorstatic_subtitle"),
        Bind<&D::mapName>(12241, u"editbox_mapname", kNoMouse),
        Unnamed<CDUIRadioButton>(12242, u"radiobutton_left", kHidden),
        Unnamed<CDUIRadioButton>(12243, u"radiobutton_right", kHidden),
        Bind<&D::warning>(12244, u"colorstatic_warningtext", kHidden),
        Unnamed<CDUIButton>(12245, u"button_ok", Click<&D::Confirm>),
        Unnamed<CDUIButton>(12246, u"button_cancel", Click<&D::Cancel>),
        On<&D::Cancel>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Favorite/DLG_FavoriteSubAddEdit.ddf",
        .dialog = u"dialog_Favorite_Sub_AddEdit",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFFavoriteSubAddUpdateDlg, CFFavoriteSubAddUpdateDlg::kId);

void CFFavoriteSubAddUpdateDlg::Open(int32_t newMode, int32_t newSlot)
{
    mode = newMode;
    slot = newSlot;
    // The dialog may still be open for an earlier slot, so a failed preparation hides it.
    if (!Prepare())
        return Hide();
    Show();
    Activate(true);
}

bool CFFavoriteSubAddUpdateDlg::Prepare()
{
    if (mode == kExtend)
    {
        const FavoritePlaceList& places = pclClient->GetFavoritePlaceList();
        // Confirm tests this map, so extending is judged by the slot's map, not by where the
        // player stands. The place is cleared because Store does not send it in this mode.
        map = places.GetMap(slot);
        place = {};
        title->SetText(InterfaceText(4191).Get());
        subtitle->SetText(InterfaceText(4192).Get());
        warning->SetText(InterfaceText(4194).Get());
        mapName->SetText(InterfaceText(4193).With(u"bookmark", places.GetName(slot)), true);
        return places.GetState(slot) == FavoritePlaceList::kUsed;
    }
    const cltCharClient* const self = FindOwnChar();
    FavoritePlaceList::Names names;
    // Without an own character or names for its map there is nothing to offer. The lookup also
    // fills the names used in the text below.
    if (!self || !FavoritePlaceList::FindMapNames(self->GetMapIndex(), names))
        return false;
    map = self->GetMapIndex();
    place = { self->GetMapX(), self->GetMapY() };
    title->SetText(InterfaceText(4177).Get());
    subtitle->SetText(InterfaceText(4185).Get());
    warning->SetText(InterfaceText(4189).Get());
    // The map's own name is preferred; the area's name steps in when that is empty.
    mapName->SetText(InterfaceText(4186).With(u"mapname2", names.map.empty() ? names.area.c_str() : names.map.c_str(),
                         u"$x_coor", place.x, u"$y_coor", place.y),
        true);
    return true;
}

void CFFavoriteSubAddUpdateDlg::Confirm()
{
    constexpr int32_t closedMap = 3709, dungeons = 299;
    constexpr int16_t refusedSound = 85;
    const cltMapManager& maps = pclClient->GetMapManager();
    const int32_t dungeon = maps.GetIndunKind(map);
    const bool isOpenForHours = maps.GetGateManager().IsTimeGate(map);
    // Any one of these conditions refuses the map, for adding and extending alike. Only the closed
    // map has a notice of its own; the others share 3113.
    if (map == closedMap || isOpenForHours || IsEventMap(map) || !maps.HasMapFlag(map, MapFlag::MayBeKept))
    {
        pclClient->QueueEffectSound(refusedSound);
        Tell(NotifyText(map == closedMap ? 3171 : 3113), kLineWhite);
        return Hide();
    }
    // Only adding asks once more, and only for kinds 1 to 299: kind 0 or 300 goes straight to
    // Store. Declining closes the dialog with nothing sent.
    if (mode == kAdd && dungeon >= 1 && dungeon <= dungeons)
        return Ask(
            InterfaceText(4177), MessageBoxText(1123), [this] { Store(); }, [this] { CloseDialog(); });
    Store();
}

void CFFavoriteSubAddUpdateDlg::Store()
{
    FavoriteOnRequest request{ .index = uint8_t(slot) };
    // Extending sends the slot alone and leaves the request's place at its default.
    if (mode == kAdd)
        request.place = { .map = map, .x = place.x, .y = place.y };
    Send(request);
    CloseDialog();
}

void CFFavoriteSubAddUpdateDlg::Cancel()
{
    Tell(NotifyText(mode == kExtend ? 1740 : 1737));
    CloseDialog();
}
