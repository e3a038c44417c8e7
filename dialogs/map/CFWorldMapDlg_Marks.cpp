// What stands on the map of a region: places where gates lead to, and the treasure.
#include "dialogs/map/CFWorldMapDlg.h"
#include "dialogs/map/CFWorldMapPopUpDlg.h"
#include "dialogs/map/CFWorldMapPopUpWarpDlg.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/common/UIColorTable.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapManager.h"
#include "scenegraph/NiNode.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlTemplate.h"

#include <algorithm>

// The icon pictures are squares that lie side by side in one texture, so this is both the size on
// the map and the step from one picture to the next.
static constexpr int32_t kIconSize = 17;

void CFWorldMapDlg::Icon::SetVisible(bool on)
{
    // An icon without one of its controls is left alone, so a picture is not switched without its
    // name.
    if (!picture || !label)
        return;
    picture->SetVisible(on);
    label->SetVisible(on);
}

// A new icon starts hidden and without a gate; PlaceIcons or PlaceTreasure moves and shows it
// later.
CFWorldMapDlg::Icon CFWorldMapDlg::MakeIcon(int32_t pictureId, int32_t labelId)
{
    constexpr int32_t labelWidth = 170, outlined = 2;
    ControlTemplate values{ .id = pictureId, .width = kIconSize, .height = kIconSize };
    values.texture = u"DUI\\Image\\WorldMap_17X17_00_000_Icon.tga";
    Icon icon;
    icon.picture = AddImageStatic(values);
    icon.label = AddStatic({ .id = labelId, .width = labelWidth, .height = kIconSize, .fontSize = 13 });
    if (icon.label)
        icon.label->SetTextEffect(outlined);
    icon.SetVisible(false);
    return icon;
}

// The controls are made once and then reused for whichever region is shown. Pictures take the ids
// 727 to 776 and names 778 to 827, so a larger kIcons would run the first range into the second.
void CFWorldMapDlg::MakeIcons()
{
    constexpr int32_t firstPicture = 727, firstLabel = 778, kTreasureColor = 6;
    for (int32_t i = 0; i < kIcons; i++)
    {
        icons.push_back(MakeIcon(firstPicture + i, firstLabel + i));
        icons.back().picture->SetCallbackEx(std::make_unique<TCBFuncEx<CFWorldMapDlg>>(this, &CFWorldMapDlg::OnIcon));
    }
    treasureIcon = MakeIcon(995, 996);
    // The treasure uses the sixth picture of the strip, from x 85 to 102.
    treasureIcon.picture->SetTextureRect({ 5 * kIconSize, 0, 6 * kIconSize, kIconSize });
    treasureIcon.label->SetTextColor(GetColorByIndex(kTreasureColor));
}

// Scales a cell by the size of the picture over the size of the region, and adds the place of the
// picture in the dialog. It multiplies before it divides, as whole numbers would otherwise lose
// the fraction: in a picture 600 wide for 200 cells, cell 50 lies 150 pixels in. The lower bound
// of 1 keeps a region without a size from dividing by zero.
Point CFWorldMapDlg::ToScreen(Point cellOnMap) const
{
    const Size cells = shown ? shown->cells : Size{ 1, 1 };
    return { mainMap->GetWidth() * cellOnMap.x / std::max(cells.width, 1) + mainMap->GetX(),
        mainMap->GetHeight() * cellOnMap.y / std::max(cells.height, 1) + mainMap->GetY() };
}

void CFWorldMapDlg::HidePopUps()
{
    // The list of maps comes with the pop-up for a single place, but that one can also be open on
    // its own, so both are hidden.
    mapsPopUp->Hide();
    popUp->Hide();
}

void CFWorldMapDlg::ShowCell()
{
    HidePopUps();
    if (!shown)
        return;
    const Point at = GetResourceManager()->GetCursorPos();
    // This is ToScreen backwards. The cursor is in screen pixels, so the corner of the dialog goes
    // off as well as that of the picture. Division cuts the fraction: pixel 151 of 600 gives cell
    // 50 of 200.
    const Point clicked{ (at.x - GetX() - mainMap->GetX()) * shown->cells.width / std::max(mainMap->GetWidth(), 1),
        (at.y - GetY() - mainMap->GetY()) * shown->cells.height / std::max(mainMap->GetHeight(), 1) };
    cell->SetText(Format(u"X : %d, Y : %d", clicked.x, clicked.y));
    if (onCell)
        onCell(clicked);
}

void CFWorldMapDlg::SetWeatherAreas(std::vector<MapWeatherArea> areas, std::function<void(Point cell)> onClick)
{
    // Areas and listener are replaced together; an empty function ends the reports from ShowCell.
    weatherAreas = std::move(areas);
    onCell = std::move(onClick);
}

void CFWorldMapDlg::DrawWeatherAreas()
{
    constexpr Color face = 0x503A78C8, edge = 0xFFB8D8FF;
    for (size_t i = 0; i < weatherAreas.size(); i++)
    {
        const MapWeatherArea& area = weatherAreas[i];
        // Areas that are skipped still count in i, so the number drawn is the place in the list
        // that was handed over, not a count of what is visible.
        if (!shown || !area.IsUsed() || area.map != shown->map)
            continue;
        const Point from = ToScreen({ area.left, area.top }), to = ToScreen({ area.right, area.bottom });
        const Rect place{ from.x, from.y, to.x, to.y };
        // The first corner comes again at the end to close the outline.
        const Point corners[] = { from, { to.x, from.y }, to, { from.x, to.y }, from };
        DrawRect(place, face);
        DrawPolyLine(corners, int32_t(std::size(corners)), edge);
        if (const CDUIElement* const look = GetDefaultElement(DUI_TYPE_STATIC, 0))
            DrawText(Format(u"I:%d, W:%d", i, area.weather).c_str(), *look, place);
    }
}

// Needs a region in shown; callers test that first. The marks and icons are rebuilt from the gates
// on each call, filling the icons from the front, so a change of region or invasion needs no
// separate clean-up.
void CFWorldMapDlg::PlaceIcons()
{
    const cltMapManager& maps = pclClient->GetMapManager();
    constexpr int32_t nowhere = 9999;
    // This is the gate mode to leave out: own-server gates when the server has the attribute,
    // inter-server gates when it does not.
    const Gate::Mode elsewhere =
        pclClient->HasServerAttribute(kServerSeveralServers) ? Gate::kOwnServer : Gate::kInterServer;
    size_t used = 0;
    ClearInvasions();
    for (const Gate& gate : maps.GetGateManager().GetGates())
    {
        const int32_t way = gate.destination.ResolveMap(maps);
        // Once the icons are used up, further gates get none.
        if (used == icons.size())
            break;
        // A gate that resolves to 9999 is kept without asking whether its map is open, as there is
        // no map to ask about.
        if (!gate.IsUsed() || gate.mode == Gate::kNowhere || gate.mode == elsewhere || gate.source.map != shown->map ||
            !maps.IsReturnPoint(gate.source.map) || (way != nowhere && !maps.IsMapOpen(way)))
            continue;
        Icon& icon = icons[used++];
        icon.gate = gate.id;
        std::u16string name = gate.name;
        std::ranges::replace(name, u'_', u' ');
        const Point at = ToScreen({ gate.source.x, gate.source.y });
        const int32_t village = maps.GetMapVillage(way);
        const bool isVillage = pclClient->GetVillageManager().GetVillageByte(village) == 1;
        // A negative village turns into a huge size_t and fails the bounds test, so it never
        // reaches the bitset.
        if (isVillage && size_t(village) < invadedVillages.size() && invadedVillages[size_t(village)])
            MarkInvasion(at);
        // Being a village outweighs being closed. The number picks the square in the strip: a
        // closed gate gets 2, which is x 34 to 51.
        const int32_t picture = isVillage ? 0 : gate.isClosed ? 2 : 1;
        icon.picture->SetLocation(at.x - kIconSize / 2, at.y - kIconSize / 2);
        icon.picture->SetTextureRect({ picture * kIconSize, 0, (picture + 1) * kIconSize, kIconSize });
        icon.picture->SetToolTipText(name);

        // Which side the name stands on: 1 above, 2 … 7 left and right, others below.
        const int32_t side = gate.direction, width = icon.label->GetWidth();
        const bool isLeft = side == 2 || side == 4 || side == 5, isRight = side == 3 || side == 6 || side == 7;
        // Sides 4 and 6 lift the name by 8 pixels and 5 and 7 lower it, so that neighbouring names
        // can avoid each other.
        const int32_t dy = side == 1 ? -kIconSize : side == 2 || side == 3 ? 0 : side == 4 || side == 6 ? -8 : 8;
        icon.label->SetTextPrintOption(isLeft ? kLineRight : isRight ? kLineLeft : kLineCentre);
        // For a gate at 300, 200 the picture starts at 292, 192. With side 4 a name 170 wide
        // starts at 122, 184 and, set to the right, ends against the picture. A centred one starts
        // at 215, which puts its middle at 300.
        icon.label->SetLocation(at.x - kIconSize / 2 +
                                    (isLeft       ? -width
                                        : isRight ? kIconSize
                                                  : 8 - width / 2),
            at.y - kIconSize / 2 + (side >= 1 && side <= 7 ? dy : kIconSize));
        icon.label->SetText(name);
        icon.SetVisible(true);
    }
    // Icons left from a fuller region lose their gate too, so OnIcon ignores them.
    for (; used < icons.size(); used++)
    {
        icons[used].gate = -1;
        icons[used].SetVisible(false);
    }
}

void CFWorldMapDlg::SetVillageInvaded(int32_t village, bool on)
{
    if (village < 0 || size_t(village) >= invadedVillages.size())
        return;
    // The bit is kept even while an overview is shown, and takes effect when PlaceIcons next runs.
    invadedVillages[size_t(village)] = on;
    if (shown)
        PlaceIcons();
}

void CFWorldMapDlg::MarkInvasion(Point at)
{
    constexpr float size = 3;
    if (!invader)
        return;
    // Each mark is its own copy of the model; the list holds it so that ClearInvasions can detach
    // it later.
    const NiPointer<NiAVObject>& mark = invaders.emplace_back(NiClone(invader.Get()));
    mark->SetScale(size);
    Attach3DObject(mark);
    SetNodePosition(mark, at.x, at.y);
}

void CFWorldMapDlg::ClearInvasions()
{
    // Detaching comes before clearing, because the list is what tells which models to detach.
    for (const NiPointer<NiAVObject>& mark : invaders)
        Detach3DObject(mark);
    invaders.clear();
}

// With the right button the player asks to go there.
bool CFWorldMapDlg::OnIcon(int32_t event, CDUIControl* control)
{
    constexpr int32_t kNoMap = 1981;
    const auto icon = std::ranges::find(icons, control, &Icon::picture);
    if (icon == icons.end() || icon->gate < 0)
        return false;
    if (event != EVENT_DUI_IMAGESTATIC_LBUTTONDOWN && event != EVENT_DUI_IMAGESTATIC_RBUTTONDOWN)
        return false;
    // The dialog's general handler goes first; if it takes the click, no pop-up opens here.
    if (OnEvent(event, control->GetId(), control))
        return true;
    HidePopUps();
    const cltMapManager& maps = pclClient->GetMapManager();
    const Gate* const gate = maps.GetGateManager().GetGate(icon->gate);
    // A left click, or a closed gate, ends here with the pop-ups hidden, and still counts as
    // handled.
    if (event == EVENT_DUI_IMAGESTATIC_LBUTTONDOWN || !gate || gate->isClosed)
        return true;
    const int32_t map = gate->destination.ResolveMap(maps);
    if (map < 0)
    {
        Tell(NotifyText(kNoMap));
        return true;
    }
    const bool isVillage = pclClient->GetVillageManager().GetVillageByte(maps.GetMapVillage(map)) == 1;
    // A village is left out on purpose, so it gets the pop-up for a single place; other
    // destinations with a hunting ground behind them open the list of its maps.
    if (const HuntMap* const behind = isVillage ? nullptr : maps.FindHuntMapByMap(maps.GetParentMap(map)))
    {
        std::u16string title = GetText_Gate(behind->nameText);
        std::ranges::replace(title, u'_', u' ');
        mapsPopUp->Open({ control->GetX(), control->GetY() }, *behind, title);
        return true;
    }
    popUp->SetPosition(control->GetX(), control->GetY());
    // For this kind only map and gate are passed on, and the pop-up looks up the way itself;
    // otherwise it gets the gate's destination.
    if (maps.GetGateManager().IsGateKind35(gate->id))
        popUp->OpenForHuntMap(map, gate->id);
    else
        popUp->OpenForPosition(map, gate->destination.x, gate->destination.y, gate->id);
    return true;
}

void CFWorldMapDlg::SetTreasureMark(bool on, uint32_t packed, int32_t y)
{
    // Both halves are read as signed 16 bits: 0x00C80065 gives x 200 on map 101, and a low half of
    // 0xFFFF gives map -1, which means no treasure.
    const Mark mark{ int16_t(packed), { int16_t(packed >> 16), y } };
    if (on)
        treasure = mark;
    else if (treasure.map == mark.map && treasure.place == mark.place)
        treasure = {};
    if (shown)
        PlaceTreasure();
}

// Needs a region in shown. A treasure that was cleared has map -1 and hides the icon.
void CFWorldMapDlg::PlaceTreasure()
{
    const bool isHere = treasure.map >= 0 && treasure.map == shown->map;
    treasureIcon.SetVisible(isHere);
    if (!isHere)
        return;
    const Point at = ToScreen(treasure.place);
    treasureIcon.picture->SetLocation(at.x - kIconSize / 2, at.y - kIconSize / 2);
    treasureIcon.picture->SetToolTipText(Format(u"%d, %d", treasure.place.x, treasure.place.y));
    treasureIcon.label->SetTextPrintOption(kLineCentre);
    treasureIcon.label->SetText(InterfaceText(1146).Get());
    // The picture reaches from 8 above the point to 9 below it, so the name starts right under it.
    treasureIcon.label->SetLocation(at.x - treasureIcon.label->GetWidth() / 2, at.y + 9);
}
