/*
 * Keeps the state behind the corner map (which map, the player's place, zoom, folded or open) and
 * sends changes of it through Refresh, which lays out the land and the icons again. SetMap has to
 * come first, because Refresh does nothing while no map is set. Action then feeds in the player's
 * position each frame and updates the will bar, the quest marks and the party. Stays at home and
 * in battlegrounds fold the window for a time through FoldDuring, and the player's own choice is
 * restored afterwards.
 */
#include "dialogs/map/CFMiniMapDlg.h"

#include "dialogs/map/CFWorldMapDlg.h"
#include "engine/render/ModelLoading.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"
#include "scenegraph/NiNode.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <numbers>

const DialogLayout& CFMiniMapDlg::Layout() const
{
    using D = CFMiniMapDlg;
    // The two zoom buttons carry no click handler, because ZoomWhileHeld asks before each drawing
    // whether one of them is held down.
    static constexpr ControlBinding controls[] = {
        Bind<&D::area>(1757, u"imagestatic_minimapimg", When<EVENT_DUI_IMAGESTATIC_MOUSEWHEEL, &D::ZoomByWheel>),
        Bind<&D::frame>(1761, u"statictext_background"),
        Unnamed<CDUIImageStatic>(1767, u"imagestatic_mapname", kNoMouse),
        Bind<&D::mapName>(1680, u"statictext_mapname", kLineCentre),
        Bind<&D::roomMark>(1768, u"imagestatic_PCRoom", kHidden),
        Bind<&D::titleMark>(1769, u"imagestatic_TitleMark", kHidden),
        Bind<&D::pvpMark>(1770, u"imagestatic_PVP", kHidden),
        Bind<&D::position>(1682, u"statictext_myposition", kLineCentre),
        Bind<&D::zoomIn>(1758, u"button_zoomin", Tip{ ToolTipText(46) }),
        Bind<&D::zoomOut>(1759, u"button_zoomout", Tip{ ToolTipText(47) }),
        Bind<&D::fold>(1760, u"button_mini", Click<&D::ToggleFolded>),
        Bind<&D::worldMap>(1762, u"button_worldmap", Tip{ ToolTipText(48) }, Click<&D::OpenWorldMap>),
        Bind<&D::willFrame>(1684, u"imagestatic_willbg"),
        Bind<&D::willBar>(1683, u"imagestatic_will"),
        Bind<&D::willText>(1681, u"statictext_will", kLineCentre),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/MiniMap/DLG_MiniMap.ddf",
        .dialog = u"dialog_minimap",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1, // every frame
        .away = Away::InFights | Away::InLeagueMatches | Away::OnBattlegrounds,
    };
    return layout;
}
REGISTER_DIALOG(CFMiniMapDlg, CFMiniMapDlg::kId);

static std::u16string Spaced(std::u16string text)
{
    std::ranges::replace(text, u'_', u' ');
    return text;
}

static Point MiddleOf(const CDUIControl& control)
{
    return { control.GetX() + control.GetWidth() / 2, control.GetY() + control.GetHeight() / 2 };
}

CFMiniMapDlg::CFMiniMapDlg() = default;
CFMiniMapDlg::~CFMiniMapDlg() = default;

void CFMiniMapDlg::OnCreate()
{
    constexpr Color shadow = 0xFF191919;
    constexpr int32_t outlined = 2, shadowed = 1;
    position->SetTextEffect(outlined, shadow);
    willText->SetTextEffect(shadowed, shadow);
    area->SetOptionFlag(OBJ_OPTION_MOUSEWHEEL_ON, true);
    titleMark->SetOptionFlag(OBJ_OPTION_MOUSEOVER_ON, true);
    // The width from the layout stands for 100 percent. It has to be read before UpdateWill first
    // resizes the bar.
    willWidth = willBar->GetWidth();
    SetOptionFlag(DLG_OPTION_MSG_OFF | DLG_OPTION_RENDER3D_BEFORECONTROL, true);
    SetPosition(ui::ScreenSize().width - GetWidth(), 1);
    MakeIcons();
    MakePersonIcons();
    MakeCompanions();

    const Point middle = MiddleOf(*area);
    disc.emplace();
    Attach3DObject(disc->GetMesh());
    SetNodePosition(disc->GetMesh(), middle.x, middle.y);
    // Without the model the arrow stays null and the map works without it; DrawHookAfter tests for
    // that.
    if (const NiPointer<NiAVObject> model = LoadNif("NGImg\\minimap_arrow.nif"))
    {
        constexpr float size = 7;
        // The model hangs below a node of its own, so the node's scale and turning also act on the
        // model's shift: -2 becomes -14 along y. The yaw turns about that same y axis, so the
        // arrow keeps its depth whichever way the player looks.
        arrow = new NiNode;
        arrow->AttachChild(model);
        model->SetTranslate(0, -2, 0); // before the land
        arrow->SetScale(size);
        constexpr Point aside{ -2, 2 }; // the model's middle is not its tail
        Attach3DObject(arrow);
        SetNodePosition(arrow, middle.x + aside.x, middle.y + aside.y);
    }
}

// --- What it shows ---

void CFMiniMapDlg::SetMap(std::u16string_view image, const cltMapCommon& newMap)
{
    const cltMapManager& maps = pclClient->GetMapManager();
    // Has to be read before the next line overwrites the map; -1 means that none was set yet.
    const bool isFirst = map < 0;
    map = newMap.GetMapIndex();
    mapSize = { newMap.GetWidth(), newMap.GetHeight() };
    const MapKind before = mapKind;
    // The first match wins: a return point that is also restricted counts as a Region.
    mapKind = maps.IsReturnPoint(map)     ? MapKind::Region
              : maps.IsRestrictedMap(map) ? MapKind::Restricted
              : maps.IsSmallMap3(map)     ? MapKind::Small
                                          : MapKind::Ordinary;
    const auto rangeOf = [](MapKind kind) {
        return kind == MapKind::Region ? 0.095f : kind == MapKind::Restricted ? 0.2f : 0.35f;
    };
    // The zoom keeps its proportion to the range of the map's kind. Going from an ordinary map at
    // 0.28 to a region gives 0.28 * 0.095 / 0.35 = 0.076. Small and ordinary maps share one range,
    // so the zoom stays as it is between them. Refresh clamps whatever comes out.
    if (isFirst)
        zoom = mapKind == MapKind::Region ? 0.081f : 0.25f;
    else
        zoom *= rangeOf(mapKind) / rangeOf(before); // as near as before, at the other picture's scale
    zoomStep = mapKind == MapKind::Region ? 0.003f : mapKind == MapKind::Restricted ? 0.01f : 0.04f;
    if (disc)
        disc->SetPicture(std::u16string(image) + u".dds");
    mapName->SetText(Spaced(maps.GetMapName(map)));
    isFightingMap = maps.HasMapFlag(map, MapFlag::Fights);
    SetPvpMark(isFightingMap);
    // Reads the map index set above, and Refresh at the end places what is loaded here, so the
    // order matters.
    LoadGates();
    constexpr size_t maxPeople = 100;
    const cltNPCManagerClient& npcs = pclClient->GetNPCManager();
    // People are listed under the first of the maps that are alike, not under this map's own
    // index.
    people = npcs.FillNPCListOfMap(maps.GetFirstAlike(map), maxPeople);
    Refresh();
}

void CFMiniMapDlg::SetMyPosition(int32_t x, int32_t y)
{
    // Action calls this each frame; without the early return every icon would be placed anew each
    // time, even while the player stands still.
    if (own == Point{ x, y })
        return;
    own = { x, y };
    constexpr TextId coordinates = { .table = 3, .id = 301 };
    position->SetText(coordinates.WithValues(x, y));
    Refresh();
}

void CFMiniMapDlg::SetTargetMark(int32_t x, int32_t y, const char16_t* text)
{
    // The mark belongs to the map shown at the time of the call. An empty Mark has map -1, which
    // PlaceMark refuses.
    target = text ? Mark{ map, { x, y }, text } : Mark{};
    Refresh();
}

void CFMiniMapDlg::SetTreasureMark(bool on, uint32_t packed, int32_t y)
{
    // With packed 0x0064000C, x is 100 and the map is 12.
    const int32_t x = int16_t(packed >> 16), place = int16_t(packed);
    // Switching off clears the mark only if map and place both match, so a call about another
    // treasure leaves the present one standing.
    if (on)
        treasure = { place, { x, y }, Format(u"%s\r\n%d, %d", InterfaceText(1146).Get(), x, y) };
    else if (treasure.map == place && treasure.place == Point{ x, y })
        treasure = {};
    Refresh();
}

// A folded window has no room for this mark, so SetMinimized asks for it again after each change.
// The same holds for the PVP mark, but not for the title mark.
void CFMiniMapDlg::SetPCRoomMark(bool on) { roomMark->SetVisible(on && !folded); }
void CFMiniMapDlg::SetTitleMark(bool on) { titleMark->SetVisible(on); }
void CFMiniMapDlg::SetPvpMark(bool on) { pvpMark->SetVisible(on && !folded); }

void CFMiniMapDlg::SetAreaTitle(bool instance)
{
    const cltCharClient* const self = FindOwnChar();
    // When an instance begins, the title is left alone for the caller to set, as ShowHouseTitle
    // does.
    if (!instance && self)
        mapName->SetText(Spaced(pclClient->GetMapManager().GetMapName(self->GetMapIndex())));
    fold->SetVisible(!instance);
    FoldDuring(isAtHome, instance);
}

void CFMiniMapDlg::ShowHouseTitle(const std::u16string& title)
{
    SetAreaTitle(true);
    mapName->SetText(title);
}

// --- Folding ---

void CFMiniMapDlg::Suppress(bool giveBack)
{
    // Opens the map again only if it was open when it was suppressed; a player who had folded it
    // himself keeps it folded.
    if (giveBack)
    {
        if (folded && !wasFolded)
            SetMinimized(false);
        return;
    }
    wasFolded = folded;
    SetMinimized(true);
}

// A match may call the player from home: what he had chosen comes back after both.
void CFMiniMapDlg::FoldDuring(bool& stay, bool on)
{
    // Has to be read before the assignment, since stay refers to one of these two flags. Only a
    // change of both taken together counts. If a match begins while the player is at home, nothing
    // is suppressed a second time, which would overwrite wasFolded with true, and the map would
    // stay folded after both had ended.
    const bool before = isAtHome || isInBattleground;
    stay = on;
    if (const bool now = isAtHome || isInBattleground; now != before)
        Suppress(!now);
}

void CFMiniMapDlg::SetMinimized(bool on)
{
    if (folded == on)
        return;
    // Set before everything below, because the marks and Refresh read it.
    folded = on;
    constexpr int32_t foldedHeight = 19, openHeight = 189;
    SetLocationAndSize(GetX(), GetY(), GetWidth(), on ? foldedHeight : openHeight);
    // The models are attached to the dialog itself, so hiding the controls would leave them on the
    // screen.
    for (NiAVObject* const model :
        { static_cast<NiAVObject*>(disc ? disc->GetMesh() : nullptr), static_cast<NiAVObject*>(arrow.Get()) })
        on ? Detach3DObject(model) : Attach3DObject(model);
    constexpr int32_t cell = 18, openRow = 36, foldedRow = 54;
    fold->SetTextureRect({ 0, on ? foldedRow : openRow, 4 * cell, (on ? foldedRow : openRow) + cell });
    for (CDUIControl* const control : { static_cast<CDUIControl*>(frame), static_cast<CDUIControl*>(area),
             static_cast<CDUIControl*>(position), static_cast<CDUIControl*>(zoomIn), static_cast<CDUIControl*>(zoomOut),
             static_cast<CDUIControl*>(worldMap), static_cast<CDUIControl*>(willFrame),
             static_cast<CDUIControl*>(willBar), static_cast<CDUIControl*>(willText) })
        control->SetVisible(!on);
    // Hidden in both directions: on opening, the Refresh at the end shows those that are needed,
    // and on folding it returns at once.
    for (Icon& icon : icons)
        icon.SetVisible(false);
    for (PersonIcon& icon : personIcons)
        icon.Hide();
    for (Companion& companion : companions)
        ShowCompanion(companion, false); // they come back by themselves
    SetPvpMark(isFightingMap);
    const cltCharClient* const self = FindOwnChar();
    SetPCRoomMark(self && self->GetPersonInfo() && self->GetPersonInfo()->GetBuffSubKind() > 0);
    Refresh();
}

// --- Zoom ---

void CFMiniMapDlg::ZoomByWheel()
{
    // A larger zoom shows more land, so it means further away. The mouseReverse setting turns the
    // direction round. The limits are applied in Refresh.
    zoom += zoomStep * float(area->GetWheelSteps()) * (GetClientConfig().mouseReverse ? 1.0f : -1.0f);
    Refresh();
}

void CFMiniMapDlg::ZoomWhileHeld()
{
    constexpr uint32_t pause = 90;
    // 1 moves away, -1 moves closer, and 0 means that neither button or both are held.
    const int32_t way = int32_t(zoomOut->IsBeingPressed()) - int32_t(zoomIn->IsBeingPressed());
    if (!way || ui::Clock() - lastZoom < pause)
        return;
    lastZoom = ui::Clock();
    // Two steps every 90 ms: on an ordinary map 0.25 becomes 0.33, then 0.41, then 0.49, which
    // Refresh cuts to 0.45.
    zoom += float(way) * 2 * zoomStep;
    Refresh();
}

void CFMiniMapDlg::OpenWorldMap()
{
    constexpr int32_t mapOpened = 78;
    constexpr int16_t openSound = 35;
    // Reported on each click, also on the one that closes the world map again.
    if (cltCharClient* const self = FindOwnChar())
        self->ReportQuestCondition(mapOpened, 0, 0);
    auto* const world = pclClient->GetOrOpenDialog<CFWorldMapDlg>();
    if (!world)
        return;
    if (world->IsVisible())
        return world->CloseDialog();
    world->Show();
    pclClient->QueueEffectSound(openSound);
}

// --- Each frame ---

void CFMiniMapDlg::Action()
{
    const cltCharClient* const self = pclClient->IsInGame() ? FindOwnChar() : nullptr;
    if (!self)
        return;
    // Asked each frame, so the map folds and opens by itself when the status changes. During a
    // battleground nothing below is updated.
    FoldDuring(isInBattleground, self->GetStatus().Test(cltCharStatus::Battleground));
    if (isInBattleground)
        return;
    SetMyPosition(self->GetMapX(), self->GetMapY());
    UpdateWill();
    ShowQuestMarks();
    PlaceCompanions();
    position->SetFontAlpha(IsPointInDialog(GetResourceManager()->GetCursorPos()) ? 1.0f : 0.5f);
}

void CFMiniMapDlg::UpdateWill()
{
    constexpr uint32_t pause = 1000;
    constexpr int32_t max = 150;
    if (folded || ui::Clock() - lastWill < pause)
        return;
    lastWill = ui::Clock();
    // Not tested for null: Action, the only caller, has already found the player's character.
    const cltCharClient& self = *FindOwnChar();
    // A period of 0 counts as 1, so there is no division by zero. 45 seconds of a period of 60
    // give 75 percent. The bar stops growing at 150 percent, while the text shows the full number.
    const int32_t percent = self.GetChargeSeconds() * 100 / std::max(self.GetWillPeriod(), 1);
    const int32_t width = std::min(percent, max) * willWidth / 100;
    willBar->SetWidth(width);
    // The picture is cut to the same width as the bar, so it is uncovered bit by bit and not
    // squeezed.
    willBar->SetTextureRect({ 0, 0, width, willBar->GetHeight() });
    willText->SetText(InterfaceText(687).WithValues(percent));
}

void CFMiniMapDlg::DrawHookBefore(int32_t, int32_t) { ZoomWhileHeld(); }

void CFMiniMapDlg::DrawHookAfter(int32_t, int32_t)
{
    const cltCharClient* const self = FindOwnChar();
    if (arrow && self)
        arrow->SetRotate(self->GetYaw(), { 0, 1, 0 });
}
