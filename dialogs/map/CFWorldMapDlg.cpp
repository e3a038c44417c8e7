/*
 * Shows either an overview with clickable areas or one region's map with roads, icons, treasure
 * and the player's arrow. Show finds the region to start with, and the box, the areas and other
 * dialogs then switch through ShowMap. ShowMap first lets ShowOverview clear the old view, then
 * sets shown, which tells the other methods whether a map is open and which one. The arrow depends
 * on two more values: ownMap, the region the player counts as being in, and own, his place there.
 * SetMapAlpha makes the map see-through and takes away the frame and the mouse with it.
 */
#include "dialogs/map/CFWorldMapDlg.h"

#include "dialogs/map/CFMiniMapDlg.h"
#include "dialogs/map/CFWorldMapFavoritePopupDlg.h"
#include "dialogs/map/CFWorldMapPopUpDlg.h"
#include "dialogs/map/CFWorldMapPopUpWarpDlg.h"
#include "dialogs/map/TravelRules.h"
#include "engine/render/ModelLoading.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/event/cltGMEventClient.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"
#include "net/records/FavoritePlaces.h"
#include "platform/File.h"
#include "scenegraph/NiNode.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlTemplate.h"

#include <algorithm>
#include <tuple>

const DialogLayout& CFWorldMapDlg::Layout() const
{
    using D = CFWorldMapDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::back>(828, u"imagestatic_back", kNoMouse),
        Bind<&D::earth>(833, u"imagestatic_earthmapimage%d", From(1), kNoMouse, kHidden),
        Bind<&D::world>(838, u"imagestatic_mapimage%d", From(1), kNoMouse, kHidden),
        Bind<&D::kestros>(843, u"imagestatic_kestrosmapimage%d", From(1), kNoMouse, kHidden),
        Bind<&D::mapTiles>(848, u"imagestatic_mainmapimage%d", From(1), kNoMouse, kHidden),
        Bind<&D::roadTiles>(853, u"imagestatic_roadmapimage%d", From(1), kNoMouse, kHidden),
        Bind<&D::mainMap>(830, u"imagestatic_mainmap", kHidden, When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::ShowCell>),
        Bind<&D::title>(831, u"static_title", kLineCentre),
        Bind<&D::comboBack>(832, u"imagestatic_comboback2", kNoMouse),
        Bind<&D::regionBox>(860, u"combobox_region", Change<&D::ChooseRegion>),
        Bind<&D::earthButton>(829, u"button_showworldmap", Click<&D::ShowEarth>),
        Bind<&D::cellFrame>(1005, u"imagestatic_curpoint", kNoMouse),
        Bind<&D::cell>(858, u"statictext_curpoint", kLineCentre),
        Bind<&D::decoration>(1006, u"imagestatic_worldmapdecoration", kNoMouse),
        Bind<&D::favoriteFrame>(1007, u"imagestatic_favoritebase", kNoMouse),
        Bind<&D::favorites>(1004, u"button_favorite", Click<&D::ToggleFavoritePopup>),
        Bind<&D::alphaBar>(1002, u"statictext_mapalphabar"),
        Bind<&D::alphaPoint>(1003, u"imagestatic_mapalphapoint"),
        Bind<&D::fainter>(999, u"button_mapalphaprev", Tip{ InterfaceText(4207) }, Click<&D::MakeFainter>),
        Bind<&D::clearer>(1000, u"button_mapalphanext", Tip{ InterfaceText(4208) }, Click<&D::MakeClearer>),
        Bind<&D::showInterface>(998, u"button_showinterface", Tip{ InterfaceText(4209) }, Click<&D::ShowInterface>),
        Bind<&D::buttonCover>(1001, u"imagestatic_buttonlayer", kHidden),
        On<&D::CloseDialog>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/WorldMap/DLG_WorldMap3D.ddf",
        .dialog = u"dialog_tworldmap",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 1, // every frame
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFWorldMapDlg, CFWorldMapDlg::kId, Made::BeforeNeeded);

CFWorldMapDlg::CFWorldMapDlg() = default;
CFWorldMapDlg::~CFWorldMapDlg() = default;

template <class Tiles>
static void SetTilesVisible(Tiles& tiles, bool on)
{
    for (CDUIImageStatic* const tile : tiles)
        tile->SetVisible(on);
}

void CFWorldMapDlg::OnCreate()
{
    // The regions come first because MakeAreas stores its controls in them. Later shown and
    // highlighted point into this list, so it must not be refilled while they are set.
    regions = LoadWorldMapRegions();
    // The slider's starting place is kept here, before SetMapAlpha moves it; each later position
    // is counted from it.
    alphaPointX = alphaPoint->GetX();
    MakeAreas();
    MakeIcons();
    // The village popup must exist before the two others, which are handed a pointer to it.
    popUp = CreateChild<CFWorldMapPopUpDlg>();
    mapsPopUp = CreateChild<CFWorldMapPopUpWarpDlg>();
    mapsPopUp->SetVillagePopup(popUp);
    favoritePopUp = CreateChild<CFWorldMapFavoritePopupDlg>();
    favoritePopUp->SetVillagePopup(popUp);
    if (const NiPointer<NiAVObject> model = LoadNif("NGImg\\minimap_arrow.nif"))
    {
        constexpr float size = 7;
        // The node around the model takes the scale and the rotation, so the model's own transform
        // stays untouched. If the file fails to load, arrow stays null and DrawHookAfter skips it.
        arrow = new NiNode;
        arrow->AttachChild(model);
        arrow->SetScale(size);
    }
    invader = LoadNif("NGImg\\MON_INVASION_MAP_02.nif");
    for (size_t village = 0; village < invadedVillages.size(); village++)
        invadedVillages[village] = pclClient->GetGMEvents().IsMarkedVillage(int32_t(village));
}

// Makes two controls for each region: a picture that lights up and an untextured area above the
// drawn overview that takes the mouse. Both start hidden; ShowOverview reveals the areas of one
// kind and Highlight the pictures.
void CFWorldMapDlg::MakeAreas()
{
    static constexpr struct
    {
        // Ids count up separately within each kind, in list order: the third region of the second
        // kind gets area 863 and highlight 879. The blocks adjoin, so a twelfth region of that
        // kind would reach 872, where the third kind's areas begin.
        int32_t area, highlight;
    } firstIds[WorldMapRegion::kKinds] = { { 875, 890 }, { 861, 877 }, { 872, 888 } };
    constexpr int32_t left = 5, top = 26;
    int32_t count[WorldMapRegion::kKinds] = {};
    for (WorldMapRegion& region : regions)
    {
        const int32_t number = count[region.kind]++;
        const auto make = [&](int32_t id, Rect place, const std::u16string& texture, Rect part)
        {
            ControlTemplate values;
            values.id = id + number;
            values.x = place.left + left;
            values.y = place.top + top;
            values.width = place.Width();
            values.height = place.Height();
            values.texture = texture;
            values.textureRect = part;
            CDUIImageStatic* const made = AddImageStatic(values);
            if (made)
                made->SetVisible(false);
            return made;
        };
        region.highlightControl = make(firstIds[region.kind].highlight, region.highlight, region.highlightFile,
            { 0, 0, region.highlightPart.width, region.highlightPart.height });
        region.areaControl = make(firstIds[region.kind].area, region.area, {}, {});
        // The picture must not take the mouse, or it would come between the pointer and the area
        // that lit it.
        if (region.highlightControl)
            region.highlightControl->SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
        if (region.areaControl)
        {
            region.areaControl->SetOptionFlag(OBJ_OPTION_MOUSEOVER_ON, true);
            region.areaControl->SetCallbackEx(std::make_unique<TCBFuncEx<CFWorldMapDlg>>(this, &CFWorldMapDlg::OnArea));
        }
    }
}

// --- Showing ---------------------------------------------------------------------------------------------------------

void CFWorldMapDlg::Show()
{
    constexpr int32_t kMapOpened = 78, kNoMapHere = 516;
    cltCharClient* const self = FindOwnChar();
    // Tested before visibility, so that calling Show also closes a map that is already open when
    // travel becomes forbidden.
    if (IsTravelForbidden())
        return CloseDialog();
    if (IsVisible() || !self)
        return;
    if (pclClient->GetMapManager().IsRestrictedMap(self->GetMapIndex()))
        return Tell(NotifyText(kNoMapHere));
    SetVisible(true);
    CentreOnScreen();
    // With shown cleared, ShowMap cannot take its short way for an unchanged region and draws
    // tiles, icons and treasure anew.
    shown = nullptr;
    self->ReportQuestCondition(kMapOpened, 0, 0);
    // Taken over before ShowCurrentRegion, because ShowMap places the treasure while it builds the
    // map.
    if (const auto* const small = pclClient->GetDialog<CFMiniMapDlg>(); small && small->GetTreasureMap() >= 0)
        treasure = { small->GetTreasureMap(), small->GetTreasurePlace() };
    ShowCurrentRegion();
}

// An event may have begun since the map was opened.
bool CFWorldMapDlg::OnEvent(int32_t, int32_t, CDUIControl*)
{
    // True means that the event is used up; OnArea relies on this to drop a click once travel is
    // forbidden.
    if (!IsVisible() || !IsTravelForbidden())
        return false;
    CloseDialog();
    return true;
}

void CFWorldMapDlg::Hide()
{
    HidePopUps();
    SetVisible(false);
}

// It can be opened during a battle, too.
void CFWorldMapDlg::HideForBattle(bool on)
{
    // Repeated calls do nothing, and a map that was closed when the battle began is not
    // remembered, so the end of the battle does not open it.
    if (isHiddenForBattle == on || (on && !IsMeantVisible()))
        return;
    isHiddenForBattle = on;
    if (on)
    {
        // Remembered apart from shown, which changes if the player opens the map during the
        // battle; -1 stands for an overview.
        mapBeforeBattle = shown ? shown->map : -1;
        return Hide();
    }
    if (!IsVisible())
    {
        SetVisible(true);
        CentreOnScreen();
    }
    ShowMap(mapBeforeBattle);
}

// Earth entries are skipped, as they lead to an overview and not to a map. The result is null if
// no region has this map.
const WorldMapRegion* CFWorldMapDlg::FindRegion(int32_t map) const
{
    const auto found = std::ranges::find_if(regions,
        [&](const WorldMapRegion& region) { return region.kind != WorldMapRegion::kEarth && region.map == map; });
    return found == regions.end() ? nullptr : &*found;
}

// To a region: through the map's own gate, its parent's, or in front of the dungeon.
static bool FindWayOut(int32_t& map, Point& place)
{
    const cltMapManager& maps = pclClient->GetMapManager();
    // Writes the target map and place through the references of FindWayOut, so each attempt
    // overwrites what the one before left there.
    const auto leave = [&](int32_t from)
    {
        return maps.GetGateManager().FindExitTo(from, map, place.x, place.y) ||
               (maps.FindReturnPosition(from, 0, map, place.x, place.y) && maps.IsReturnPoint(map));
    };
    // Both are read before the first attempt, because leave may change map even when it fails.
    const int32_t inside = map, dungeon = maps.GetIndunKind(map);
    if (leave(inside))
        return true;
    int32_t entrance;
    if (dungeon <= 0 || !maps.GetGateManager().FindDungeonEntrance(dungeon, entrance, place.x, place.y))
        return false;
    // The entrance's own map may already be a region, and then the place in front of the dungeon
    // stands. Otherwise the search starts once more from there, and only once.
    map = entrance;
    return maps.IsReturnPoint(entrance) || leave(entrance);
}

// A map that is no region lies in the one to which its gate leads.
void CFWorldMapDlg::ShowCurrentRegion()
{
    const cltMapManager& maps = pclClient->GetMapManager();
    const cltMapCommon* const current = maps.GetCurrentMap();
    int32_t map = current ? current->GetMapIndex() : -1;
    // Inside a building or dungeon, own becomes the place of the way out, so the arrow stands at
    // the entrance. SetOwnPosition leaves it there because it ignores maps that are not return
    // points.
    if (current && !maps.IsReturnPoint(map) && !FindWayOut(map, own))
        map = -1;
    // Set before ShowMap, since MarkShownMap compares it with the shown map to decide about the
    // arrow.
    ownMap = map;
    if (const WorldMapRegion* const region = FindRegion(map))
        FillRegions(region->kind);
    if (!ShowMap(map))
        ShowOverview(WorldMapRegion::kWorld);
}

void CFWorldMapDlg::ShowEarth()
{
    ShowOverview(WorldMapRegion::kEarth);
    HidePopUps();
    favoritePopUp->Hide();
}

// Besides showing an overview, this is the reset that ShowMap starts from: it takes away tiles,
// icons, treasure, invasions, arrow and slider of the last map.
void CFWorldMapDlg::ShowOverview(WorldMapRegion::Kind kind)
{
    // SetMapAlpha saves a step only while shown is set, so clearing it first keeps the forced
    // clearest step from replacing the player's choice.
    shown = nullptr; // the step that the player chose is for the maps alone
    SetMapAlpha(kClearest);
    Highlight(nullptr);
    SetTilesVisible(earth, kind == WorldMapRegion::kEarth);
    SetTilesVisible(world, kind == WorldMapRegion::kWorld);
    SetTilesVisible(kestros, kind == WorldMapRegion::kKestros);
    SetTilesVisible(mapTiles, false);
    SetTilesVisible(roadTiles, false);
    mainMap->SetVisible(false);
    for (const WorldMapRegion& region : regions)
        if (region.areaControl)
            region.areaControl->SetVisible(region.kind == kind);
    // This must follow SetMapAlpha, which at the clearest step makes buttonCover visible.
    for (CDUIControl* const control :
        std::initializer_list<CDUIControl*>{ clearer, fainter, showInterface, alphaBar, alphaPoint, buttonCover })
        control->SetVisible(false);
    for (Icon& icon : icons)
        icon.SetVisible(false);
    treasureIcon.SetVisible(false);
    ClearInvasions();
    ShowArrow(false);
    cell->ClearText();
    // The earth overview has no maps to offer, so the box keeps its former list.
    if (kind != WorldMapRegion::kEarth)
        FillRegions(kind);
}

// Offers the enabled regions of one kind; those between servers need the several-servers
// attribute, and a map without a title is left out. Each item carries its map index, by which
// ChooseRegion and MarkShownMap find it again.
void CFWorldMapDlg::FillRegions(WorldMapRegion::Kind kind)
{
    regionBox->RemoveAllItems();
    char16_t name[100];
    for (const WorldMapRegion& region : regions)
        if (region.kind == kind && region.isEnabled &&
            (!region.isBetweenServers || pclClient->HasServerAttribute(kServerSeveralServers)) &&
            pclClient->GetMapManager().MakeMapTitle(region.map, name, false, false))
            regionBox->AddTextItem(name, region.map);
    regionBox->SetSelectedIndex(-1);
}

void CFWorldMapDlg::ChooseRegion()
{
    const CDUIComboBoxItem* const item = regionBox->GetSelectedItem();
    HidePopUps();
    // The map index is passed by value because ShowMap refills the box, which removes the item it
    // came from.
    if (item && !ShowMap(int32_t(item->data)))
        ShowOverview(WorldMapRegion::kWorld);
}

// Returns false for a map that is no region, is disabled or has no file on disk. These tests come
// before the first change, so after a failure the old view still stands and the caller chooses
// what to show instead.
bool CFWorldMapDlg::ShowMap(int32_t map)
{
    const WorldMapRegion* const region = FindRegion(map);
    if (!region || !region->isEnabled)
        return false;
    if (region == shown)
    {
        MarkShownMap();
        return true;
    }
    const std::u16string& name = region->name;
    if (!platform::FileExists(Format(u"NMap\\%s\\%s.dds", name, name)))
        return false;
    // Clears the old view and fills the box with the regions of this kind; the overview's own
    // tiles and areas, which it has just shown, are taken away again below.
    ShowOverview(region->kind);
    SetTilesVisible(world, false);
    SetTilesVisible(kestros, false);
    for (const WorldMapRegion& other : regions)
        if (other.areaControl)
            other.areaControl->SetVisible(false);
    for (int32_t i = 0; i < kTiles; i++)
        for (const bool isRoad : { false, true })
        {
            CDUIImageStatic& tile = *(isRoad ? roadTiles : mapTiles)[i];
            // Files count from 1 while the index counts from 0: for a region ABC, tile 0 loads
            // ABC_1.tga and ABC_Road_1.tga.
            tile.SetTexture(
                Format(u"DUI\\Image\\WorldMap\\%s\\%s_%s%d.tga", name, name, isRoad ? u"Road_" : u"", i + 1).c_str());
            tile.SetTextureRect({ 0, 0, tile.GetWidth(), tile.GetHeight() });
            tile.SetVisible(true);
        }
    mainMap->SetLocationAndSize(
        region->picture.left, region->picture.top, region->picture.right, region->picture.bottom);
    mainMap->SetVisible(true);
    // Set only after ShowOverview, which clears it, and before MarkShownMap, which reads it
    // without a test.
    shown = region;
    MarkShownMap();
    PlaceIcons();
    PlaceTreasure();
    // buttonCover is missing here on purpose of order: SetMapAlpha below shows it only at either
    // end of the slider.
    for (CDUIControl* const control :
        std::initializer_list<CDUIControl*>{ clearer, fainter, showInterface, alphaBar, alphaPoint })
        control->SetVisible(true);
    // Brings back the step saved in the map manager, which ShowOverview had set aside for the
    // clearest.
    SetMapAlpha(pclClient->GetMapManager().GetWorldMapStep());
    return true;
}

// The box names it, and the player stands on it. He may have walked into the region that he was looking at.
void CFWorldMapDlg::MarkShownMap()
{
    for (int32_t i = 0; i < regionBox->GetCount(); i++)
        if (regionBox->GetItem(i)->data == shown->map)
            regionBox->SetSelectedIndex(i);
    ShowArrow(shown->map == ownMap);
}

void CFWorldMapDlg::ShowArrow(bool on)
{
    // Detached first in either case, so that repeated calls do not attach the arrow twice.
    Detach3DObject(arrow);
    if (on)
        Attach3DObject(arrow);
}

// --- Areas of the overviews ------------------------------------------------------------------------------------------

void CFWorldMapDlg::Highlight(const WorldMapRegion* region)
{
    // Visits the old region and the new one: the old goes dark, the new lights up if it is
    // enabled, and if both are the same it stays lit. Null only darkens the old one.
    for (const WorldMapRegion* const one : { highlighted, region })
        if (one && one->highlightControl)
            one->highlightControl->SetVisible(one == region && one->isEnabled);
    highlighted = region;
}

bool CFWorldMapDlg::OnArea(int32_t event, CDUIControl* control)
{
    const auto region = std::ranges::find(regions, control, &WorldMapRegion::areaControl);
    if (region == regions.end())
        return false;
    // Asked first, so that a click cannot open a region after travel has been forbidden.
    if (OnEvent(event, control->GetId(), control))
        return true;
    if (event == EVENT_DUI_IMAGESTATIC_MOUSEOVER || event == EVENT_DUI_IMAGESTATIC_MOUSEMOVE)
        Highlight(&*region);
    else if (event == EVENT_DUI_IMAGESTATIC_MOUSEOUT)
        Highlight(nullptr);
    else if (event == EVENT_DUI_IMAGESTATIC_LBUTTONUP && region->isEnabled)
    {
        // An earth area leads to one of two overviews by its name; the other kinds open a map, and
        // if that fails the player is taken back to the earth.
        if (region->kind == WorldMapRegion::kEarth)
            ShowOverview(region->name == u"KESTROSMAP" ? WorldMapRegion::kKestros : WorldMapRegion::kWorld);
        else if (!ShowMap(region->map))
            ShowEarth();
    }
    return true;
}

// --- Looking through it ----------------------------------------------------------------------------------------------

// Only a map that covers what is behind it has a frame and takes the mouse.
void CFWorldMapDlg::SetMapAlpha(int32_t step)
{
    // One entry for each step, so kClearest may not go beyond 4. The roads never fade below half,
    // so they stay readable when the map itself is gone.
    static constexpr float ofRoads[] = { 0.5f, 0.5f, 0.65f, 0.85f, 1 };
    if (step < 0 || step > kClearest)
        return;
    alpha = step;
    if (shown)
        pclClient->GetMapManager().SetWorldMapStep(step);
    for (int32_t i = 0; i < kTiles; i++)
    {
        // Step 1 draws the map at 0.25 and the roads at 0.5, and the tip names 75; step 0 leaves
        // only the roads and icons.
        mapTiles[i]->SetAlpha(float(step) * 0.25f);
        roadTiles[i]->SetAlpha(ofRoads[step]);
    }
    for (Icon& icon : icons)
        icon.picture->SetAlpha(ofRoads[step]);
    // Counted from the stored start and not from the current place, so moves do not add up. With a
    // point 9 wide, step 3 lies 42 to the right of the start.
    alphaPoint->SetLocation(step * (alphaPoint->GetWidth() + 5) + alphaPointX, alphaPoint->GetY());
    alphaPoint->SetToolTipText(InterfaceText(4210).With(u"$alpha", 100 - 25 * step));
    fainter->SetEnabled(step > 0);
    clearer->SetEnabled(step < kClearest);
    // At either end one button has nothing left to do and is disabled; the cover is laid over that
    // one.
    const CDUIButton* const spent = step == 0 ? fainter : step == kClearest ? clearer : nullptr;
    buttonCover->SetVisible(spent != nullptr); // it takes the click that would go through the map
    if (spent)
        buttonCover->SetLocation(spent->GetX(), spent->GetY());
    const bool isFramed = step == kClearest;
    showInterface->SetEnabled(!isFramed);
    // The title button may be missing, hence the test for null.
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ back, title, cell, earthButton, comboBack,
             regionBox, favorites, cellFrame, decoration, favoriteFrame, GetTitleButton(1) })
        if (control)
            control->SetVisible(isFramed);
    SetOptionFlag(DLG_OPTION_MSG_OFF, !isFramed);
    mainMap->SetOptionFlag(OBJ_OPTION_MSG_OFF, !isFramed);
}

// --- Places that the player remembers --------------------------------------------------------------------------------

void CFWorldMapDlg::ToggleFavoritePopup()
{
    // The list is requested on closing, too; the popup opens at once without waiting for the
    // answer, and RefreshFavorites can update it later.
    Send(FavoriteListRequest());
    if (favoritePopUp->IsVisible())
        return favoritePopUp->Hide();
    favoritePopUp->Open(favorites->GetX() + favorites->GetWidth() / 2 + 4, favorites->GetY() - 6);
}

void CFWorldMapDlg::RefreshFavorites() { favoritePopUp->Refresh(); }

// --- The player ------------------------------------------------------------------------------------------------------

void CFWorldMapDlg::SetOwnPosition(int32_t x, int32_t y, int32_t map)
{
    // On other maps the coordinates would not fit the shown region, so the place found by
    // FindWayOut is kept.
    if (pclClient->GetMapManager().IsReturnPoint(map))
        own = { x, y };
}

void CFWorldMapDlg::Action()
{
    // Follows the player only while the map is visible; ShowCurrentRegion sets ownMap, which this
    // leaves alone.
    if (const cltCharClient* const self = IsVisible() ? FindOwnChar() : nullptr)
        SetOwnPosition(self->GetMapX(), self->GetMapY(), self->GetMapIndex());
}

void CFWorldMapDlg::DrawHookAfter(int32_t, int32_t)
{
    DrawWeatherAreas();
    const cltCharClient* const self = FindOwnChar();
    // The weather is drawn in any case; the arrow is moved only under the condition by which
    // MarkShownMap attached it.
    if (!arrow || !self || !shown || shown->map != ownMap)
        return;
    // own is in map coordinates and is converted on each draw, so the arrow follows both the
    // player and a moved window.
    const Point at = ToScreen(own);
    SetNodePosition(arrow, at.x, at.y);
    arrow->SetRotate(self->GetYaw(), { 0, 1, 0 });
}
