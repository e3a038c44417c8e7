/*
 * Places everything that lies on top of the land: gates, marks, people, party members and quest
 * marks. The controls are made once as fixed pools and handed out again by each Refresh, which
 * also hides those left over; what finds no free icon is not shown. WorldToMap turns places of the
 * world into pixels for all of them, and therefore needs the clamped zoom and a map size above
 * zero. Party members and quest marks are also updated from Action, between two calls of Refresh.
 */
#include "dialogs/community/CFPartyDlg.h"
#include "dialogs/community/CFPartyListDlg.h"
#include "dialogs/map/CFMiniMapDlg.h"
#include "dialogs/town/CFCityhallDesignDlg.h"
#include "engine/render/ModelLoading.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltEffectManager.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapManager.h"
#include "scenegraph/NiNode.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlTemplate.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <cmath>

namespace
{
    // One pool for gates and marks together; see Place for what happens when it runs out.
    constexpr size_t kIcons = 15;
    constexpr Size kIconSize{ 22, 20 };
    constexpr int32_t kLabelWidth = 120, kLabelHeight = 17;
    constexpr const char16_t* kMapMarks = u"DUI\\Image\\MiniMap_Icon.tga";
    constexpr int32_t kTargetCell = 4, kTreasureCell = 5;
}

void CFMiniMapDlg::Icon::SetVisible(bool on)
{
    picture->SetVisible(on);
    label->SetVisible(on);
}

CFMiniMapDlg::Icon CFMiniMapDlg::MakeIcon(int32_t pictureId, int32_t labelId, Size size)
{
    constexpr int32_t outlined = 2;
    ControlTemplate values;
    values.id = pictureId;
    values.width = size.width;
    values.height = size.height;
    values.texture = kMapMarks;
    Icon icon;
    icon.picture = AddImageStatic(values);
    values = { .id = labelId, .width = kLabelWidth, .height = kLabelHeight, .fontSize = 13 };
    icon.label = AddStatic(values);
    // Both controls or none: callers only test the picture, and an icon with a picture but no
    // label would crash in SetVisible.
    if (!icon.picture || !icon.label)
        return {};
    icon.label->SetTextPrintOption(kLineCentre);
    icon.label->SetTextEffect(outlined);
    icon.SetVisible(false);
    return icon;
}

void CFMiniMapDlg::MakeIcons()
{
    constexpr int32_t firstPicture = 1685, firstLabel = 1701;
    // An icon that could not be made is left out, so the pool may be smaller than kIcons. Users go
    // by icons.size().
    for (int32_t i = 0; i < int32_t(kIcons); i++)
        if (const Icon icon = MakeIcon(firstPicture + i, firstLabel + i, kIconSize); icon.picture)
            icons.push_back(icon);
}

// The gates of this map, or of the village that the map belongs to.
void CFMiniMapDlg::LoadGates()
{
    const cltMapManager& maps = pclClient->GetMapManager();
    constexpr int32_t firstHidden = 1628, lastHidden = 1630, nowhere = 9999, hiddenKind = 3;
    // The mode to leave out: the own server's gates where the server has the attribute for several
    // servers, otherwise the gates between servers.
    const Gate::Mode elsewhere =
        pclClient->HasServerAttribute(kServerSeveralServers) ? Gate::kOwnServer : Gate::kInterServer;
    const int32_t dungeon = maps.GetIndunKind(map);
    gates.clear();
    for (const Gate& gate : maps.GetGateManager().GetGates())
    {
        if (!gate.IsUsed() || (gate.id >= firstHidden && gate.id <= lastHidden) || gate.mode == Gate::kNowhere ||
            gate.mode == elsewhere)
            continue;
        // All maps of one dungeon kind share their gates. Kind 0 is no dungeon and must not match,
        // or ordinary maps would show each other's gates.
        const bool here = gate.source.map == map || (dungeon > 0 && gate.source.dungeon == dungeon);
        const int32_t way = gate.destination.ResolveMap(maps);
        // A gate to a closed map is left out, but one whose destination resolves to nowhere has no
        // map to ask about and stays.
        if (!here || (way != nowhere && !maps.IsMapOpen(way)))
            continue;
        // Leading to a village outweighs the gate's own role when the picture is chosen.
        const bool village = pclClient->GetVillageManager().GetVillageByte(maps.GetMapVillage(way)) == 1;
        GateMark mark{ { gate.source.x, gate.source.y }, gate.name, village ? Gate::kVillageEntrance : gate.role };
        std::ranges::replace(mark.name, u'_', u' ');
        if (mark.place != Point{ -1, -1 } && mark.kind != hiddenKind)
            gates.push_back(mark);
    }
}

bool CFMiniMapDlg::ShowsLabels() const
{
    constexpr float close = 0.055f;
    // On maps that are not ordinary, names appear only at 0.055, the closest zoom of a region.
    // Restricted and small maps are clamped to at least 0.15 and 0.1, so they get no names by this
    // rule.
    return mapKind == MapKind::Ordinary || zoom <= close;
}

void CFMiniMapDlg::Refresh()
{
    // Besides a folded window, this keeps out a missing map and sizes of 0, by which the code
    // below would divide.
    if (folded || map < 0 || mapSize.width < 1 || mapSize.height < 1)
        return;
    const auto [min, max] = mapKind == MapKind::Region       ? std::pair(0.055f, 0.15f)
                            : mapKind == MapKind::Restricted ? std::pair(0.15f, 0.35f)
                                                             : std::pair(0.1f, 0.45f);
    // The one place where the limits are applied: SetMap, the wheel and the buttons may all leave
    // the zoom outside of them. It has to come before the disc and the icons are laid out, or they
    // would disagree.
    zoom = std::clamp(zoom, min, max);
    const float width = float(mapSize.width), height = float(mapSize.height);
    // The disc takes its radius as a share of each side, so the longer side gets the smaller
    // share. On a map of 4000 by 2000 at zoom 0.2 that is 0.1 of the width and 0.2 of the height,
    // 400 units both ways.
    if (disc)
        disc->SetPart({ float(own.x) / width, float(own.y) / height },
            { zoom * std::min(height / width, 1.0f), zoom * std::min(width / height, 1.0f) });
    PlaceGates();
    PlacePeople();
}

// Points outside of the circle stand on its rim.
CFMiniMapDlg::Spot CFMiniMapDlg::WorldToMap(Point place, Point offset) const
{
    // A long side is shown at the same scale as the short one.
    const float scale = MiniMapDisc::kRadius / (zoom * float(std::min(mapSize.width, mapSize.height)));
    // Measured from the player, who is always at the middle. On a map of 4000 by 2000 at zoom 0.2,
    // kRadius pixels stand for 400 units, the same as in Refresh.
    float dx = scale * float(place.x - own.x), dy = scale * float(place.y - own.y);
    const float distance = std::hypot(dx, dy), radius = float(area->GetWidth()) / 2;
    const bool inside = distance <= radius;
    // Pulled back along the line to the player, so the direction stays right. With a radius of 80,
    // a point at (120, 160) is 200 away and moves to (48, 64). The flag lets the caller drop such
    // a point or keep it on the rim.
    if (!inside)
    {
        dx *= radius / distance;
        dy *= radius / distance;
    }
    // The offset is half the icon's size and leads from its middle to its upper left corner.
    return { { area->GetX() + area->GetWidth() / 2 + int32_t(dx) - offset.x,
                 area->GetY() + area->GetHeight() / 2 + int32_t(dy) - offset.y },
        inside };
}

void CFMiniMapDlg::PlaceGates()
{
    // Gates take their icons first and the marks follow, so with the pool used up it is the marks
    // that go missing.
    iconsUsed = 0;
    const bool small = mapKind != MapKind::Ordinary;
    // In a region the icons shrink from full size at zoom 0.055 to 0.8 at 0.074 and stay there,
    // which makes 22 by 20 into 17 by 16. Restricted and small maps do not come close enough to
    // exceed 0.8.
    const float share = small ? std::max(1 - (zoom - 0.055f) / 0.095f, 0.8f) : 1;
    const Size size{ int32_t(share * float(kIconSize.width)), int32_t(share * float(kIconSize.height)) };
    for (const GateMark& gate : gates)
    {
        const Spot spot = WorldToMap(gate.place, { size.width / 2, size.height / 2 });
        constexpr int32_t cells[] = { 1, 2, 0 }; // by kind
        // Gates out of sight stand on the rim of ordinary maps, without a name, to show the way.
        // On the other kinds they are dropped.
        if (spot.inside || !small)
            Place(spot, cells[std::clamp(gate.kind, 0, 2)], size, gate.name, spot.inside && ShowsLabels());
    }
    // The mark stays as long as the window that set it.
    if (const CDialogInterface* const search = pclClient->GetDialog(CFCityhallDesignDlg::kId);
        search && search->IsVisible())
        PlaceMark(target, kTargetCell, true);
    // Not pinned, so unlike the target it vanishes when it lies outside of the circle.
    PlaceMark(treasure, kTreasureCell, false);
    for (size_t i = iconsUsed; i < icons.size(); i++)
        icons[i].SetVisible(false);
}

bool CFMiniMapDlg::PlaceMark(const Mark& mark, int32_t cell, bool pinned)
{
    // A mark set for another map is kept and shows up again when that map does.
    if (mark.map != map || mark.text.empty())
        return false;
    const Spot spot = WorldToMap(mark.place, { kIconSize.width / 2, kIconSize.height / 2 });
    if (!spot.inside && !pinned)
        return false;
    Place(spot, cell, kIconSize, mark.text, spot.inside);
    return true;
}

void CFMiniMapDlg::Place(const Spot& spot, int32_t cell, Size size, const std::u16string& name, bool labelled)
{
    // With no icon left the entry is silently dropped.
    if (iconsUsed == icons.size())
        return;
    const Icon& icon = icons[iconsUsed++];
    const Point at = spot.pixel;
    // Cut from the picture at full cell size whatever size is asked for; the control scales it
    // down.
    icon.picture->SetTextureRect({ cell * kIconSize.width, 0, (cell + 1) * kIconSize.width, kIconSize.height });
    icon.picture->SetLocationAndSize(at.x, at.y, size.width, size.height);
    icon.picture->SetToolTipText(name);
    icon.picture->SetVisible(true);
    // Centred below the icon: at x 50 with a width of 22, the label of 120 starts at 50 + 11 - 60
    // = 1.
    icon.label->SetLocation(at.x + size.width / 2 - kLabelWidth / 2, at.y + size.height);
    icon.label->SetText(name);
    icon.label->SetVisible(labelled);
}

// --- People ---

void CFMiniMapDlg::PersonIcon::Hide()
{
    SetVisible(false);
    quest->SetVisible(false);
    // Kind 0 makes ShowQuestMarks pass over this icon; otherwise it would bring back the quest
    // mark of somebody no longer shown.
    kind = 0;
}

void CFMiniMapDlg::MakePersonIcons()
{
    constexpr int32_t count = 30, firstPicture = 1717, firstLabel = 1733;
    constexpr Size size{ 12, 12 }, questSize{ 15, 15 };
    for (int32_t i = 0; i < count; i++)
    {
        PersonIcon icon;
        static_cast<Icon&>(icon) = MakeIcon(firstPicture + i, firstLabel + i, size);
        ControlTemplate values;
        values.id = firstLabel + i;
        values.width = questSize.width;
        values.height = questSize.height;
        values.texture = kMapMarks;
        icon.quest = AddImageStatic(values);
        // Stops at the first failure and keeps the icons made so far; PlacePeople goes by the size
        // of the pool.
        if (!icon.picture || !icon.quest)
            return;
        icon.picture->SetTextureRect({ 66, 27, 78, 40 });
        icon.quest->SetOptionFlag(OBJ_OPTION_MSG_OFF, true);
        icon.Hide();
        personIcons.push_back(icon);
    }
}

void CFMiniMapDlg::PlacePeople()
{
    constexpr int32_t withoutNames[] = { 35, 322 };
    const bool labelled = ShowsLabels() && std::ranges::find(withoutNames, map) == std::end(withoutNames);
    size_t used = 0;
    for (const NPCListEntry& person : people)
    {
        const Spot spot = WorldToMap({ person.x, person.y }, { 6, 6 });
        // Only people inside the circle use up an icon, so those far away do not take one from
        // somebody near.
        if (spot.inside && used < personIcons.size())
            PlacePerson(personIcons[used++], person, spot.pixel, labelled);
    }
    for (; used < personIcons.size(); used++)
        personIcons[used].Hide();
    // 0 lifts the pause in ShowQuestMarks. The icons may just have gone to other people, and the
    // old quest marks would stand above the wrong heads for up to half a second.
    lastQuestMarks = 0;
    ShowQuestMarks();
}

// The table says on which side a name stands, so that neighbours do not cover each other.
void CFMiniMapDlg::PlacePerson(PersonIcon& icon, const NPCListEntry& person, Point at, bool labelled)
{
    struct Side
    {
        int32_t across, down; // -1 before the icon, 0 beside its middle or top, 1 behind it
        eTextAlign format;
    };
    // A down of 2 puts the name below the icon and -2 above it, both centred. The text is aligned
    // towards the icon, so a short name does not stand apart from it.
    static constexpr Side sides[] = { { 0, 2, kLineCentre }, { 0, -2, kLineCentre }, { -1, 0, kLineRight },
        { 1, 0, kLineLeft }, { -1, -1, kLineRight }, { -1, 1, kLineRight }, { 1, -1, kLineLeft }, { 1, 1, kLineLeft } };
    const int32_t index = person.minimapText;
    // An index outside of the table falls back to the first row, the name below.
    const Side& side = sides[index > 0 && index < int32_t(std::size(sides)) ? index : 0];
    const int32_t size = icon.picture->GetWidth();
    // For an icon of 12 at (50, 40), row 0 puts the label at (-4, 52), and row 5, to the left and
    // lower, at (-70, 48).
    const int32_t x = side.across < 0   ? at.x - kLabelWidth
                      : side.across > 0 ? at.x + size
                                        : at.x + (size - kLabelWidth) / 2;
    const int32_t y = side.down == 2    ? at.y + size
                      : side.down == -2 ? at.y - kLabelHeight
                                        : at.y + side.down * kLabelHeight / 2;
    icon.kind = person.kind;
    icon.picture->SetLocation(at.x, at.y);
    icon.picture->SetToolTipText(person.name);
    icon.picture->SetVisible(true);
    icon.label->SetText(person.name);
    icon.label->SetTextPrintOption(side.format);
    icon.label->SetLocation(x, y);
    icon.label->SetVisible(labelled);
    // The quest mark is 15 wide and 15 high, so this centres it directly above the icon.
    icon.quest->SetLocation(at.x + size / 2 - 7, at.y - 15);
}

// --- The party ---

void CFMiniMapDlg::MakeCompanions()
{
    constexpr int32_t firstPicture = 1749;
    constexpr float size = 7.5f;
    const NiPointer<NiAVObject> model = LoadNif("NGImg\\minimap_party.nif");
    // The file is loaded once and cloned for each member, because an object can hang below only
    // one parent. Without the model there are no companions at all.
    for (int32_t i = 0; model && i < CFPartyDlg::kMembers; i++)
    {
        ControlTemplate values;
        values.id = firstPicture + i;
        values.width = values.height = 12;
        Companion companion{ .place = AddImageStatic(values), .model = new NiNode };
        companion.model->AttachChild(NiClone(model.Get()));
        companion.model->SetScale(size);
        // Stops and does not skip, because PlaceCompanions takes the index in the list as the
        // member's number in the party.
        if (!companion.place)
            return;
        companion.place->SetVisible(false);
        companions.push_back(companion);
    }
}

void CFMiniMapDlg::ShowCompanion(Companion& companion, bool on)
{
    companion.place->SetVisible(on);
    // Called for each companion each frame, so the model is attached or detached only when its
    // state really changes.
    if (std::exchange(companion.shown, on) != on)
        on ? Attach3DObject(companion.model) : Detach3DObject(companion.model);
}

// As long as the party's list is open, too.
void CFMiniMapDlg::PlaceCompanions()
{
    const CFPartyDlg* const party = pclClient->GetDialog<CFPartyDlg>();
    const CDialogInterface* const list = pclClient->GetDialog(CFPartyListDlg::kId);
    const bool wanted = party && party->IsInParty() && list && list->IsVisible() && !folded && map >= 0;
    for (size_t i = 0; i < companions.size(); i++)
    {
        Companion& companion = companions[i];
        const PartyMemberEntry* const member = wanted ? party->GetMember(int32_t(i)) : nullptr;
        // The player himself is left out, since the arrow already stands for him, and so are
        // members on other maps.
        const bool here =
            member && member->isUsed && !pclClient->IsClientCharUnique(member->charId) && member->place.map == map;
        const int32_t half = companion.place->GetWidth() / 2;
        // An empty Spot counts as outside, so a member who is not here is hidden in the same way
        // as one beyond the rim.
        const Spot spot = here ? WorldToMap({ member->place.x, member->place.y }, { half, half }) : Spot();
        ShowCompanion(companion, spot.inside);
        if (!spot.inside)
            continue;
        companion.place->SetLocation(spot.pixel.x, spot.pixel.y);
        companion.place->SetToolTipText(member->name);
        // The control is placed by its corner but the model by its middle, hence the half added
        // back.
        SetNodePosition(companion.model, spot.pixel.x + half, spot.pixel.y + half);
    }
}

// --- Quests ---

void CFMiniMapDlg::ShowQuestMarks()
{
    constexpr uint32_t pause = 500;
    constexpr int32_t cellWidth = 15, top = 27, bottom = 42;
    static constexpr struct
    {
        const char16_t* effect;
        int32_t cell;
    } marks[] = { { u"EFT_QUEST_NOTYET", 0 }, { u"EFT_QUEST_READY", 1 }, { u"EFT_QUEST_READYMAIN", 1 },
        { u"EFT_QUEST_DOING", 2 }, { u"EFT_QUEST_FINISH", 3 }, { u"EFT_QUEST_FINISHMAIN", 3 } };
    // Runs at most twice a second, although Action calls it each frame. A lastQuestMarks of 0
    // skips the pause.
    if (folded || (lastQuestMarks && ui::Clock() - lastQuestMarks < pause))
        return;
    lastQuestMarks = ui::Clock();
    for (const PersonIcon& icon : personIcons)
    {
        const cltKindInfo* const info = icon.kind ? FindKindInfo(icon.kind) : nullptr;
        const int32_t effect = info && info->HasAtbFlag(KindFlag::QUESTNPC) ? Quests().GetNPCQuestMark(icon.kind) : 0;
        // Quests are compared by effect index, and the ordinary and the main variant of a state
        // share one cell.
        const auto* const mark =
            std::ranges::find_if(marks, [&](const auto& entry) { return GetEffectIndex(entry.effect) == effect; });
        const bool marked = effect && mark != std::end(marks);
        icon.quest->SetVisible(marked);
        // Cell 2 is cut from x 30 to 46, one pixel wider than the step from cell to cell.
        if (marked)
            icon.quest->SetTextureRect({ mark->cell * cellWidth, top, (mark->cell + 1) * cellWidth + 1, bottom });
    }
}
