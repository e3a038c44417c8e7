/*
 * Holds one destination and either asks the server for a warp or sends the player's character
 * walking. The three ways of opening store map, place and gate along with a mode, and Warp and
 * Walk read the mode to decide which checks apply and where the target comes from. For a hunting
 * map the place stays empty and is looked up only when the player chooses. Callers set the
 * position before opening, because Open then shifts the window to fit the screen.
 */
#include "dialogs/map/CFWorldMapPopUpDlg.h"

#include "dialogs/map/CFWorldMapDlg.h"
#include "dialogs/map/TravelRules.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapManager.h"
#include "net/records/WorldMapWarp.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CFWorldMapPopUpDlg::Layout() const
{
    using D = CFWorldMapPopUpDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::bar>(1010, u"imagestatic_selmenu", kNoMouse | kHidden),
        Bind<&D::warp>(1008, u"button_warp", Click<&D::Warp>, When<EVENT_DUI_BUTTON_MOUSEOVER, &D::MarkButton>,
            When<EVENT_DUI_BUTTON_MOUSEOUT, &D::HideBar>),
        Bind<&D::walk>(1009, u"button_automove", Click<&D::Walk>, When<EVENT_DUI_BUTTON_MOUSEOVER, &D::MarkButton>,
            When<EVENT_DUI_BUTTON_MOUSEOUT, &D::HideBar>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/WorldMap/DLG_WorldMapPopUp.ddf",
        .dialog = u"dialog_worldmappopup",
        .controls = controls,
        .hidden = true,
    };
    return layout;
}

// The bar takes only its height from the button, so one handler serves both entries.
void CFWorldMapPopUpDlg::MarkButton(CDUIControl* button)
{
    constexpr int32_t inset = 4;
    bar->SetLocation(inset, button->GetY());
    bar->SetVisible(true);
}

void CFWorldMapPopUpDlg::HideBar() { bar->SetVisible(false); }

void CFWorldMapPopUpDlg::Open(Mode newMode, int32_t newMap, Point newPlace, int32_t newGate)
{
    mode = newMode;
    map = newMap;
    place = newPlace;
    gate = newGate;
    SetVisible(true);
    KeepOnScreen();
    // Only the warp depends on this; walking stays on offer.
    warp->SetEnabled(pclClient->GetMapManager().CanWarpTo(map));
}

void CFWorldMapPopUpDlg::OpenForHuntMap(int32_t newMap, int32_t newGate) { Open(Mode::HuntMap, newMap, {}, newGate); }

void CFWorldMapPopUpDlg::OpenForPosition(int32_t newMap, int32_t x, int32_t y, int32_t newGate)
{
    Open(Mode::Position, newMap, { x, y }, newGate);
}

void CFWorldMapPopUpDlg::OpenForFavorite(int32_t newMap, int32_t x, int32_t y, int32_t reference)
{
    Open(Mode::Favorite, newMap, { x, y }, reference);
}

// Tells the player about a battle, but without an own character it refuses silently.
bool CFWorldMapPopUpDlg::IsFreeToGo() const
{
    constexpr int32_t kInBattle = 912;
    const cltCharClient* const self = FindOwnChar();
    if (self && self->IsInBattle())
        Tell(NotifyText(kInBattle));
    return self && !self->IsInBattle();
}

bool CFWorldMapPopUpDlg::HasLevelFor(int32_t levelMap) const
{
    constexpr int32_t kTooWeak = 1121;
    const cltMapManager& maps = pclClient->GetMapManager();
    const cltCharClient* const self = FindOwnChar();
    const int32_t needed = maps.GetLevelLimit(levelMap);
    // The village test looks at the destination in map, while the limit comes from levelMap, which
    // can be a dungeon's entrance. Without a character this branch is taken as well, and returns
    // false without a message.
    if (!self || pclClient->GetVillageManager().GetVillageByte(maps.GetMapVillage(map)) == 1 ||
        self->GetLevel() >= needed)
        return self != nullptr;
    Tell(NotifyText(kTooWeak).WithValues(needed).c_str(), kLineWhite);
    return false;
}

void CFWorldMapPopUpDlg::Warp()
{
    if (IsTravelForbidden()) // an event has begun since the map was opened
    {
        pclClient->CloseDialog(CFWorldMapDlg::kId);
        return;
    }
    const cltMapManager& maps = pclClient->GetMapManager();
    if (mode == Mode::HuntMap)
    {
        int32_t levelMap = map, x, y;
        // For a dungeon, levelMap is replaced by the map of its entrance, so that map's limit
        // counts. If no entrance is found, nothing is sent. The coordinates are needed only for
        // the call.
        if (const int32_t dungeon = maps.GetIndunKind(map);
            dungeon > 0 && !maps.GetGateManager().FindDungeonEntrance(dungeon, levelMap, x, y))
            return;
        if (HasLevelFor(levelMap) && IsMapInstalled(map))
        {
            // The request names just map and gate, as a hunting map has no place stored here.
            Send(HuntMapWarpRequest{ .map = map, .gate = gate });
            Hide();
        }
    }
    else if (IsFreeToGo())
        AskForWarp({ .map = map,
            .x = place.x,
            .y = place.y,
            .mode = mode == Mode::Favorite ? SystemWarpRequest::FavoritePlace : SystemWarpRequest::GatePosition });
}

void CFWorldMapPopUpDlg::Walk()
{
    int32_t target = map;
    Point to = place;
    cltCharClient* const self = FindOwnChar();
    if (mode == Mode::HuntMap)
    {
        const cltMapManager& maps = pclClient->GetMapManager();
        const int32_t dungeon = maps.GetIndunKind(map);
        if (!HasLevelFor(map))
            return;
        // A dungeon is reached by its entrance, which also replaces the target map; another map is
        // reached by way of the gate.
        if (dungeon > 0 ? !maps.GetGateManager().FindDungeonEntrance(dungeon, target, to.x, to.y)
                        : !maps.GetGateManager().GetTravelTarget(map, to.x, to.y, gate))
        {
            const MapPosition start = maps.GetStartPoint(map);
            // Only an ordinary map can fall back on its start point. A dungeon without an
            // entrance, or a map without a start, ends the attempt with the pop-up still open.
            if (dungeon > 0 || start.map < 0)
                return;
            target = start.map;
            to = { start.x, start.y };
        }
        Hide();
    }
    else if (!IsFreeToGo())
        return;
    if (self)
        self->MoveToMapPos(int16_t(target), int16_t(to.x), int16_t(to.y));
}
