/*
 * Shows the battlefield's map in a window and lets the player move the view, order his commander
 * about and choose where his team begins. LoadMap sets the picture's rectangle and the number of
 * cells, on which PlaceOf (cell to window) and FindCell (mouse to cell) both depend, so it has to
 * come before anything is placed. Icons, flags and timed points are placed when they are reported,
 * while the markers for hero and camera are placed anew in DrawHookAfter. Action ends points whose
 * time is up. SetTransparency decides how solid the window is and whether it takes the mouse at
 * all.
 */
#include "dialogs/battlefield/CFBattleFieldMainMapDlg.h"

#include "engine/scene/NCameraController.h"
#include "engine/world/NBaseCamera.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battlefield/BFCellEffects.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/cltClient.h"
#include "game/world/cltEffectManager.h"
#include "present/NDInput.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>
#include <numbers>

const DialogLayout& CFBattleFieldMainMapDlg::Layout() const
{
    using D = CFBattleFieldMainMapDlg;
    static constexpr const char16_t* kOverlays[] = { u"1f", u"2f", u"3f", u"4f" };
    // The surface lies over the map and turns the left click into ClickMap and the right button
    // into OrderMove.
    static constexpr ControlBinding controls[] = {
        Bind<&D::background>(8051, u"imagestatic_bg", kNoMouse),
        Unnamed<CDUIStatic>(8052, u"static_title"),
        Unnamed<CDUIStatic>(8053, u"statictext_point"),
        Bind<&D::coordinates>(8054, u"statictext_curpoint"),
        Bind<&D::tiles>(8056, u"imagestatic_mapimage%d", From(1), kNoMouse),
        Bind<&D::overlays>(8061, u"imagestatic_mapimage%s", Each{ kOverlays }, kNoMouse),
        Bind<&D::timer>(8066, u"colorstatic_timer"),
        Bind<&D::explanation>(8067, u"colorstatic_explain"),
        Bind<&D::surface>(
            8068, u"button_mainmap", Click<&D::ClickMap>, When<EVENT_DUI_BUTTON_RBUTTONDOWN, &D::OrderMove>),
        Bind<&D::levelBar>(8893, u"statictext_mapalphabar", kNoMouse),
        Bind<&D::levelMark>(8897, u"imagestatic_mapalphapoint"),
        Bind<&D::buttonCover>(8896, u"imagestatic_buttonlayer", kHidden),
        Bind<&D::less>(8894, u"button_mapalphaprev", Tip{ InterfaceText(4207) }, Click<&D::LessSolid>),
        Bind<&D::more>(8895, u"button_mapalphanext", Tip{ InterfaceText(4208) }, Click<&D::MoreSolid>),
        Bind<&D::solid>(8898, u"button_showinterface", Tip{ InterfaceText(4209) }, Click<&D::MakeSolid>),
        Bind<&D::noPosition>(8069, u"button_strategicpositon", kHidden, Click<&D::TakePositionBack>),
        On<&D::Close>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file =
                                                 u"DUI/BattleField/FBattleFieldMainMapDlg/DLG_BattleFieldMainMap.ddf",
        .dialog = u"dialog_battlefieldmainmap",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 200,
        .hidden = true,
        .until = Moment::FightOver };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldMainMapDlg, CFBattleFieldMainMapDlg::kId, OpensIf{ HasFieldMap });

static constexpr int32_t kIcon = 20;
// Icons of main buildings have ids 8871 to 8880, apart from the other icons, which count up from
// 8070; that leaves 801 ids for those others.
static constexpr int32_t kFirstBuildingIcon = 8871, kBuildingIcons = 10;

void CFBattleFieldMainMapDlg::OnCreate()
{
    constexpr float kViewSize = 8, kHeroSize = 7;
    view.Load("NGImg\\TBS_map.nif", kViewSize);
    hero.Load("NGImg\\minimap_arrow.nif", kHeroSize);
    surface->SetStaticLook(true);
    popUp = CreateChild<CFBattleFieldMainMapPopUpDlg>();
    // Has to be read before MakeSolid, which moves the mark: SetTransparency counts every position
    // from this first one.
    firstMark = levelMark->GetX();
    // Brings the buttons, cover and mark into agreement with the starting level.
    MakeSolid();
}

void CFBattleFieldMainMapDlg::Hide()
{
    // The small window belongs to a building on this map and must not stay open without it.
    popUp->Hide();
    CDialogInterface::Hide();
}

// --- Where a team begins ---------------------------------------------------------------------------------------------

const DialogLayout& CFBattleFieldMainMapPopUpDlg::Layout() const
{
    using D = CFBattleFieldMainMapPopUpDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(8900, u"button_selectcommandercenter", Click<&D::ChooseCentre>),
        Bind<&D::cure>(8901, u"button_cure", kHidden, Click<&D::ChooseCure>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/FBattleFieldMainMapDlg/DLG_BattleFieldMainMapPopUp.ddf",
        .dialog = u"dialog_battlefieldmainmappopup",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true
    };
    return layout;
}

void CFBattleFieldMainMapPopUpDlg::SetTarget(int32_t newTeam, int32_t newSlot)
{
    // Stored before the window shows, so that Choose names the building that was clicked last.
    team = newTeam;
    slot = newSlot;
    Show();
}

void CFBattleFieldMainMapPopUpDlg::Choose(int32_t kind)
{
    // The kind is -1 for the command centre and 4 for the cure; true takes the position, where
    // TakePositionBack sends false. The window closes without waiting for an answer.
    pclClient->GetBattleField().RequestStrategicPosition(kind, true, team, slot);
    Hide();
}

void CFBattleFieldMainMapDlg::TakePositionBack()
{
    constexpr int32_t kCentre = -1;
    pclClient->GetBattleField().RequestStrategicPosition(kCentre, false, 0, 0);
    // Goes past MayClose, so the map closes even while the countdown for choosing is running.
    Hide();
}

void CFBattleFieldMainMapDlg::AskStrategicPosition()
{
    constexpr int32_t kExplanation = 2989;
    if (!FieldRoom().HasTeamWithSeveralListed())
        return; // there is nothing to choose
    // Together with a running countdown, which SetCountdown starts separately, this makes MayClose
    // refuse in mode 1. AllowClosing lifts only this flag; ClearStrategicPosition undoes
    // everything set here.
    isChoosing = true;
    surface->SetEnabled(false); // no click leads anybody away meanwhile
    explanation->SetText(InterfaceText(kExplanation).Get());
    explanation->SetVisible(true);
    noPosition->SetVisible(true);
    Show();
}

// The right button opens what a main building can be chosen for, the left one closes it.
bool CFBattleFieldMainMapDlg::OnEvent(int32_t event, int32_t controlId, CDUIControl* control)
{
    // These icons are made while the fight runs and so have no binding in the layout; their ids
    // are looked up here, and every other control goes to the base class.
    const auto building = mainBuildings.find(controlId);
    if (building == mainBuildings.end())
        return CDialogInterface::OnEvent(event, controlId, control);
    // While the choice still has to be made, MayClose refuses and tells the player why, and the
    // small window stays open.
    if (event == EVENT_DUI_IMAGESTATIC_LBUTTONUP && MayClose())
        popUp->Hide();
    if (event == EVENT_DUI_IMAGESTATIC_RBUTTONUP && FieldRoom().HasTeamWithSeveralListed())
    {
        // The corner of the small window is put on the middle of the icon, 10 to the right and 10
        // down.
        popUp->SetPosition(control->GetX() + kIcon / 2, control->GetY() + kIcon / 2); // in this window
        popUp->SetTarget(building->second.team, building->second.number);
    }
    return true;
}

void CFBattleFieldMainMapDlg::LoadMap(const BFRoomDef& def, Size newCells)
{
    const std::u16string name(def.picture);
    constexpr Point frame{ 5, 26 }; // the window's, which the room's rectangle does not count
    // The room's rectangle holds left, top, width and height. With 10, 20, 400, 300 the picture
    // runs from 15, 46 to 415, 346.
    const int32_t left = def.mapRect[0] + frame.x, top = def.mapRect[1] + frame.y;
    picture = { left, top, left + def.mapRect[2], top + def.mapRect[3] };
    // At least one cell each way, because PlaceOf divides by these numbers.
    cells = { std::max(newCells.width, 1), std::max(newCells.height, 1) };
    for (int32_t i = 0; i < kTiles; i++)
    {
        tiles[i]->SetTexture(Format(u"DUI/Interface/%sMainMapImage%d.tga", name, i + 1).c_str());
        overlays[i]->SetTexture(Format(u"DUI/Interface/%sMainMapImage%df.tga", name, i + 1).c_str());
    }
}

// Players choose first where they begin.
bool CFBattleFieldMainMapDlg::MayClose()
{
    constexpr int32_t kNotNow = 1913;
    // Closing is refused only if all three hold: mode 1, a choice still open, and time left. Once
    // the countdown has run out the window can be closed, even without a choice.
    const bool may = FieldRoom().GetMode() != 1 || !isChoosing || !countdown.GetLeft();
    if (!may)
        Tell(NotifyText(kNotNow));
    return may;
}

void CFBattleFieldMainMapDlg::Close()
{
    // Only the player's own closing is checked like this; code that calls Hide directly closes the
    // window in any case.
    if (MayClose())
        Hide();
}

// --- Places ----------------------------------------------------------------------------------------------------------

Point CFBattleFieldMainMapDlg::PlaceOf(Point cell) const
{
    // The middle of the cell, reckoned with doubled numbers so that half a cell needs no fraction.
    // For a picture 400 wide from 15 on, with 40 columns, cell 3 gives 15 + 7 * 400 / 80 = 50.
    return { picture.left + (2 * cell.x + 1) * picture.Width() / (2 * cells.width),
        picture.top + (2 * cell.y + 1) * picture.Height() / (2 * cells.height) };
}

// False beside the picture.
bool CFBattleFieldMainMapDlg::FindCell(Point& cell) const
{
    // The mouse is given for the screen, the picture for the window, so the window's position is
    // taken off first.
    const Point mouse{ pclClient->GetMousePos().x - GetX(), pclClient->GetMousePos().y - GetY() };
    if (!picture.Contains(mouse))
        return false;
    // Rounds down to the cell that holds the point: with 40 columns over 400 from 15 on, x = 52
    // gives 37 * 40 / 400 = 3. Beside the picture the caller's cell is left unchanged.
    cell = { (mouse.x - picture.left) * cells.width / picture.Width(),
        (mouse.y - picture.top) * cells.height / picture.Height() };
    return true;
}

// Makes, moves, changes or hides the one icon that belongs to a mark. An icon is never removed
// here, only hidden, so its id and its place among the main buildings last as long as the control.
void CFBattleFieldMainMapDlg::SetMapIcon(
    const MapMark& mark, int32_t icon, bool visible, Point cell, const BFObjectInfo* object)
{
    constexpr int32_t kFirstId = 8070, kBuildings = 7, kShips = 10, kObjectTip = 262;
    const bool own = mark.team == FieldRoom().GetOwnTeam();
    // A reference into the map, so the control made below is stored under its mark at once.
    CDUIImageStatic*& control = icons[mark];
    if (!control && !visible)
        return;
    if (!control)
    {
        // Settled once, when the icon is made. After ten main buildings further ones get ordinary
        // ids, are missing from mainBuildings and so open no small window.
        const bool chosen = own && object && object->flags & bf::Main && mainBuildings.size() < kBuildingIcons;
        const int32_t id = chosen ? kFirstBuildingIcon + int32_t(mainBuildings.size()) : kFirstId + nextIcon++;
        if (chosen)
            mainBuildings.emplace(id, mark);
        ControlTemplate values{ .id = id, .width = kIcon, .height = kIcon };
        values.texture = u"dui/Image/BFMapIcon_20X20.tga";
        control = AddImageStatic(values);
        // An icon without an object has nothing to tell, so it takes no messages.
        control->SetOptionFlag(OBJ_OPTION_MSG_OFF, !object);
    }
    if (object) // another one may stand there by now
        control->SetToolTipText(
            ToolTipText(kObjectTip).With(u"ObjectName", object->name, u"Explain", object->GetDescription().Get()));
    // Icons 0 to 6 use row 0 for the own team and row 1 for others, 7 to 9 use row 2, and those
    // from 10 on use row 3. Icon 8 is column 1 of row 2, cut from 20, 40 to 40, 60.
    const int32_t column = icon < kBuildings ? icon : icon < kShips ? icon - kBuildings : icon - kShips;
    const int32_t row = icon < kBuildings ? !own : icon < kShips ? 2 : 3;
    control->SetTextureRect({ column * kIcon, row * kIcon, (column + 1) * kIcon, (row + 1) * kIcon });
    const Point place = PlaceOf(cell);
    control->SetLocation(place.x - kIcon / 2, place.y - kIcon / 2);
    control->SetVisible(visible);
}

static constexpr float kPartySize = 7.5f;
static constexpr const char* kPartyModel = "NGImg\\minimap_party.nif";

void CFBattleFieldMainMapDlg::RemovePoint(EventPoint& point)
{
    // Takes the effect off the field and the marker off the map, but leaves the list's entry,
    // which the caller erases afterwards.
    point.effect = {};
    point.marker.Hide(*this);
}

static constexpr size_t kMostPoints = 10; // of each sort

void CFBattleFieldMainMapDlg::ShowPoint(
    Points& points, Point cell, uint32_t milliseconds, const char* model, float size)
{
    // One number for each cell, counted row by row: with 40 columns, cell 3, 2 is number 83. A
    // cell can thus hold only one point in each list.
    const int32_t number = cell.y * cells.width + cell.x;
    // A full list refuses new cells only; a point already in it can still be prolonged or ended.
    if (!points.contains(number) && points.size() >= kMostPoints)
        return;
    const auto [place, isNew] = points.try_emplace(number);
    EventPoint& point = place->second;
    // For a cell already shown this only restarts the time; its effect and marker stay as they
    // are.
    point.time.Start(milliseconds);
    if (milliseconds == 0)
    {
        RemovePoint(point);
        points.erase(place);
    }
    else if (isNew)
    {
        point.effect = StandOnCell(cell, GetEffectIndex(u"EFT_BF_EVENT_POINT"));
        point.marker.Load(model, size);
        point.marker.ShowAt(*this, PlaceOf(cell));
    }
}

void CFBattleFieldMainMapDlg::ShowEventPoint(Point cell, uint32_t milliseconds)
{
    // Mission points have their own list, so the leader's marks cannot take up their ten places.
    ShowPoint(missionPoints, cell, milliseconds, "NGImg\\TBS_POINT.nif", 1);
}

void CFBattleFieldMainMapDlg::SetGoal(int32_t character, Point cell, bool on, const std::u16string& name)
{
    constexpr int32_t kFirstId = 8882, kText = 4162;
    constexpr Size kFlag{ 19, 35 };
    // The team in the key is always 0, so each character has a single flag that moves with his
    // goal.
    CDUIImageStatic*& flag = icons[{ MapMark::kGoal, 0, character }];
    if (!flag && !on)
        return;
    if (!flag)
    {
        // The layout's own ids go on at 8893, which leaves 8882 to 8892 for flags.
        ControlTemplate values{ .id = kFirstId + nextFlag++, .width = kFlag.width, .height = kFlag.height };
        values.texture = u"dui/image/BFFlagIcon.tga";
        flag = AddImageStatic(values);
    }
    const Point place = PlaceOf(cell);
    // The flag's lower right corner stands on the middle of the cell: a place of 50, 100 puts its
    // upper left corner at 31, 65.
    flag->SetLocation(place.x - kFlag.width, place.y - kFlag.height);
    flag->SetToolTipText(InterfaceText(kText).With(u"charname", name));
    flag->SetVisible(on);
}

void CFBattleFieldMainMapDlg::ShowFocusMark(int32_t x, int32_t y)
{
    constexpr uint32_t kTime = 10'000;
    ShowPoint(leaderPoints, { x, y }, kTime, kPartyModel, kPartySize);
}

// Until another one is chosen.
void CFBattleFieldMainMapDlg::ShowChosenPosition(Point cell)
{
    // There is only one such marker, so the old one is taken away before it is loaded again for
    // the new cell.
    chosen.Hide(*this);
    chosen.Load(kPartyModel, kPartySize);
    chosen.ShowAt(*this, PlaceOf(cell));
}

void CFBattleFieldMainMapDlg::ClearStrategicPosition()
{
    // Drops the time and the flag, so that MayClose no longer refuses, and gives the map its
    // clicks back before the window closes.
    countdown = {};
    isChoosing = false;
    timer->ClearText();
    explanation->SetVisible(false);
    noPosition->SetVisible(false);
    surface->SetEnabled(true);
    Hide();
}

// --- From frame to frame ---------------------------------------------------------------------------------------------

void CFBattleFieldMainMapDlg::Action()
{
    constexpr int32_t kTimer = 2990;
    if (countdown.GetLeft() > 0)
        timer->SetText(countdown.GetText(InterfaceText(kTimer), false));
    else
        timer->ClearText();
    // Erasing gives the next entry, so the loop steps forward itself only past points that stay.
    for (Points* const points : { &leaderPoints, &missionPoints })
        for (auto point = points->begin(); point != points->end();)
            if (point->second.time.GetLeft() > 0)
                ++point;
            else
            {
                RemovePoint(point->second);
                point = points->erase(point);
            }
}

void CFBattleFieldMainMapDlg::DrawHookBefore(int32_t, int32_t)
{
    Point cell;
    if (!FindCell(cell))
        return;
    // Holding the left button and dragging moves the view along. This does not go through the
    // surface, so it also works while the surface takes no messages, except at level 0, where the
    // map's picture cannot be seen.
    if (transparency > 0 && pclClient->GetInput().IsDragging(0))
        pclClient->GetBattleField().FocusCameraOnCell(cell.x, cell.y, false);
}

void CFBattleFieldMainMapDlg::DrawHookAfter(int32_t, int32_t)
{
    PlaceView();
    PlaceHero();
}

static constexpr Point kBeside{ 4, 8 }; // the cell

void CFBattleFieldMainMapDlg::PlaceHero()
{
    constexpr int32_t kText = 301;
    const cltBFCharClient* const own = FieldFighters().GetCommander();
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    // Without a commander or a battlefield world, marker and coordinates stay as they were last.
    if (!own || !world)
        return;
    const NiPoint3 at = own->GetWorldPosition();
    const CellKey cell = world->GetTerrain().WorldToCell(at.x, at.y);
    // The numbers shown are twice the cell's: cell 12, 7 reads 24, 14.
    coordinates->SetText(TextMgrText(kText).WithValues(2 * cell.x, 2 * cell.y)); // as the road counts
    const Point place = PlaceOf({ cell.x, cell.y });
    hero.ShowAt(*this, { place.x + kBeside.x, place.y + kBeside.y });
    hero.Turn(own->GetYaw());
}

void CFBattleFieldMainMapDlg::PlaceView()
{
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    if (!world)
        return;
    // The marker stands at the cell under the camera itself, not at the one it looks at.
    const NiPoint3 eye = world->GetCamera().GetEye();
    const CellKey cell = world->GetTerrain().WorldToCell(eye.x, eye.y);
    const Point place = PlaceOf({ cell.x, cell.y });
    view.ShowAt(*this, { place.x + kBeside.x, place.y + kBeside.y });
    const NBaseCamera& camera = world->GetCamera();
    constexpr float kHalfTurn = std::numbers::pi_v<float>;
    // A pitch below a quarter turn adds half a turn to the yaw; from there on the yaw is used as
    // it is.
    view.Turn(camera.GetYaw() + (camera.GetPitch() < kHalfTurn / 2 ? kHalfTurn : 0));
}

void CFBattleFieldMainMapDlg::OnDestroy()
{
    // The points' effects stand on the field, not in this window, so they are taken away here
    // along with the markers.
    for (Points* const points : { &leaderPoints, &missionPoints })
    {
        for (auto& [number, point] : *points)
            RemovePoint(point);
        points->clear();
    }
}

// With Control the leader shows a place to his team; else the view goes there.
void CFBattleFieldMainMapDlg::ClickMap()
{
    Point cell;
    if (!FindCell(cell))
        return;
    // A leader with ten marks showing sends no further one until one has run out. Nothing is drawn
    // here; a mark appears through ShowFocusMark.
    if (!pclClient->GetInput().IsCtrlHeld())
        pclClient->GetBattleField().FocusCameraOnCell(cell.x, cell.y, false);
    else if (leaderPoints.size() < kMostPoints)
        FieldRoom().SendCommanderFocus(cell);
}

void CFBattleFieldMainMapDlg::OrderMove()
{
    Point cell;
    // FindCell fills the cell before the commander is looked up; beside the picture or without a
    // commander no order goes out.
    if (const cltBFCharClient* const hero = FindCell(cell) ? FieldFighters().GetCommander() : nullptr)
        FieldFighters().SendOrderNow(
            { .kind = kBFAutoMoveAsk, .character = int16_t(hero->GetCharId()), .x = cell.x, .y = cell.y });
}

// Despite the name, a higher level is more solid: at 0 the picture is gone, at 4 the window is
// whole. Everything that depends on the level is set here, so the level is not to be changed
// elsewhere.
void CFBattleFieldMainMapDlg::SetTransparency(int32_t level)
{
    constexpr float kOverlay[kTransparencies] = { 0.5f, 0.5f, 0.65f, 0.85f, 1 };
    // A step past either end is ignored and changes nothing.
    if (level < 0 || level >= kTransparencies)
        return;
    transparency = level;
    const float alpha = float(level) / (kTransparencies - 1);
    background->SetAlpha(alpha);
    for (CDUIImageStatic* const tile : tiles)
        tile->SetAlpha(alpha);
    // The overlays never fall below one half, so they can still be seen at level 0, when
    // background and tiles have vanished.
    for (CDUIImageStatic* const overlay : overlays)
        overlay->SetAlpha(kOverlay[level]);
    constexpr int32_t kGap = 5, kAllPercent = 100;
    const bool whole = level == kTransparencies - 1;
    levelMark->SetLocation(firstMark + level * (levelMark->GetWidth() + kGap), levelMark->GetY());
    // The tip tells how much shines through: level 1 has alpha 0.25 and reads 75.
    levelMark->SetToolTipText(InterfaceText(4210).With(u"$alpha", int32_t(kAllPercent - alpha * kAllPercent)));
    coordinates->SetVisible(whole);
    // At either end the cover lies over the button that leads no further: the one for more when
    // whole, the one for less at 0. In between it is hidden.
    buttonCover->SetVisible(whole || level == 0);
    const CDUIButton* const covered = whole ? more : less;
    buttonCover->SetLocation(covered->GetX(), covered->GetY());
    SetOptionFlag(DLG_OPTION_MSG_OFF, !whole); // one plays below it
    less->SetEnabled(level > 0);
    more->SetEnabled(!whole);
    solid->SetEnabled(!whole);
    // Below the full level a click on the map has to reach the field behind it.
    surface->SetOptionFlag(OBJ_OPTION_MSG_OFF, !whole);
    // The close button changes only at the two ends: it goes at level 0 and comes back at the full
    // level. In between it stays as it was, so it is still there on the way down from 4 but
    // missing on the way up from 0.
    if (CDUIButton* const corner = whole || level == 0 ? GetTitleButton(kCloseButton) : nullptr)
        corner->SetVisible(whole);
}
