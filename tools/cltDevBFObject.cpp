/*
 * Edits the objects placed on a battlefield and saves them to a file. Loading shows the room's map
 * and splits the objects into those that can be edited, in file.objects, and those set aside in
 * hidden; saving joins both again. An object has to be attached before a click on the map places
 * it. The rows of the object list carry indices into file.objects, so each change to that vector
 * is followed by ListObjects, and drawing reads the same vector.
 */
#include "tools/cltDevBFObject.h"

#include "game/battlefield/BattlefieldData.h"
#include "game/common/cltCommonLogic.h"
#include "platform/File.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIRadioButton.h"
#include "ui/ListRefill.h"

#include <algorithm>

const PlannedLayout& cltDevBFObject::Layout() const
{
    using D = cltDevBFObject;
    // One binding makes four radio buttons, whose ids 2552 to 2555 are placed one by one below.
    // The position in this array is the number of quarter turns that GetTurns returns.
    static constexpr const char16_t* angles[] = { u"0º", u"90º", u"180º", u"270º" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::files>(2316, u"ObjectDataIndex"),
        Unnamed<CDUIButton>(2549, u"Load ObjectData", Click<&D::Load>),
        Bind<&D::sides>(2527, u"Ally"),
        Bind<&D::objects>(2425, u"Object", Change<&D::ShowInfo>),
        Unnamed<CDUIButton>(2093, u"Set Object", Click<&D::Attach>),
        Unnamed<CDUIButton>(2094, u"Release Object", Click<&D::Release>),
        Bind<&D::turns>(2552, u"%s", Each(angles), Change<&D::ShowInfo>),
        Bind<&D::info>(2550, u"Object Info"),
        Bind<&D::placed>(2407, u"Object List"),
        Unnamed<CDUIButton>(2551, u"Delete Select Object", Click<&D::DeleteObject>),
        Bind<&D::ground>(2560, u"", When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::PlaceObject>),
        Bind<&D::fileName>(1605, u""),
        Unnamed<CDUIButton>(2095, u"SAVE", Click<&D::Save>),
        Unnamed<CDUIButton>(1508, u"Cancel", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr ControlSpot spots[] = {
        { 2316, 120, 34, 170 },
        { 2549, 120, 60, 170 },
        { 2527, 60, 92, 230 },
        { 2425, 60, 118, 230 },
        { 2093, 10, 144, 136 },
        { 2094, 154, 144, 136 },
        { 2552, 10, 172, 66 },
        { 2553, 82, 172, 66 },
        { 2554, 154, 172, 66 },
        { 2555, 226, 172, 66 },
        { 2550, 10, 216, 280, 70, true },
        { 2407, 10, 310, 280, 200 },
        { 2551, 10, 516, 280 },
        { 2560, 304, 34, 506, 506 },
        { 1605, 304, 544, 506 },
        { 2095, 10, 542, 136 },
        { 1508, 154, 542, 136 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"BattleField Object Setting", { 820, 572 }, controls, spots);
    return layout;
}
REGISTER_DIALOG(cltDevBFObject, cltDevBFObject::kId);

// Searches by name because a placed object stores a name, not a kind. Entries whose kind is 0 are
// passed over; with equal names the lowest index wins, and an unknown name gives null.
static const BFObjectInfo* FindObject(std::u16string_view name)
{
    const BattlefieldData& data = pclLogic->GetBattlefieldData();
    for (int32_t kind = 1; kind < BattlefieldData::kObjectKinds; kind++)
        if (const BFObjectInfo* const info = data.GetObjectInfo(kind); info && info->kind && info->name == name)
            return info;
    return nullptr;
}

void cltDevBFObject::OnOpen()
{
    rooms = LoadBattlefieldRooms();
    files->RemoveAllItems();
    // Several rooms may share an object file; only the first of them is listed. The row's value is
    // the index into rooms, from which Load gets both the file number and the map.
    for (size_t i = 0; i < rooms.size(); i++)
        if (rooms[i].objectFile > 0 &&
            files->FindItem(Format(u"ObjectDataIndex : %d", rooms[i].objectFile).c_str()) < 0)
            files->AddTextItem(Format(u"ObjectDataIndex : %d", rooms[i].objectFile), int64_t(i));
    sides->RemoveAllItems();
    sides->AddTextItem(u"COMMON", BFPlacedObject::kCommon);
    for (int32_t side = 0; side < 8; side++)
        sides->AddTextItem(Format(u"ALLY%d", side), side);
    objects->RemoveAllItems();
    const BattlefieldData& data = pclLogic->GetBattlefieldData();
    for (int32_t kind = 1; kind < BattlefieldData::kObjectKinds; kind++)
        if (const BFObjectInfo* const object = data.GetObjectInfo(kind); object && object->kind)
            objects->AddTextItem(object->name, kind);
    turns[0]->SetChecked(true);
    file = {};
    hidden.clear();
    fileName->ClearText();
    ListObjects();
    ShowInfo();
}

// --- Files -----------------------------------------------------------------------------------------------------------

void cltDevBFObject::Load()
{
    const auto room = ChosenValue(*files);
    // A file that is already open is not loaded again, which would discard the edits. plan.Show
    // comes last in the test, so the map changes only once the other checks have passed; GetCells
    // below relies on it.
    if (room < 0 || rooms[size_t(room)].objectFile == file.number || !plan.Show(*ground, rooms[size_t(room)].map))
        return; // the one that is open may have changed
    constexpr int64_t mostCommon = 500, maxOfSide = 100;
    Release();
    file.Load(BFObjectFile::GetPath(rooms[size_t(room)].objectFile));
    file.number = rooms[size_t(room)].objectFile;
    fileName->SetText(BFObjectFile::GetPath(file.number));
    const Size cells = plan.GetCells();
    std::vector<BFPlacedObject> kept;
    hidden.clear();
    bool isFull = false;
    for (const BFPlacedObject& object : file.objects)
    {
        const int64_t max = object.side == BFPlacedObject::kCommon ? mostCommon : maxOfSide;
        // Counts what has been kept for the same side so far: the 101st object of side 3 finds 100
        // and sets isFull. From then on the remaining objects, of whichever side, go to hidden,
        // and the note appears just once.
        if (!isFull && std::ranges::count(kept, object.side, &BFPlacedObject::side) >= max)
        {
            isFull = true;
            Note(u"ERROR", Format(u"Common Ally Object Limit %d", max));
        }
        const bool isSeen = !isFull && FindObject(object.GetName()) && object.x >= 0 && object.x <= cells.width &&
                            object.y >= 0 && object.y <= cells.height;
        (isSeen ? kept : hidden).push_back(object);
    }
    file.objects = std::move(kept);
    ListObjects();
}

void cltDevBFObject::Save()
{
    if (!file.number)
        return;
    const std::u16string path = PathIn(*fileName, u".BFO");
    // The callback holds its own copy of the path, as it may run after Save has returned; the
    // objects are read only when Write runs.
    if (platform::FileExists(path))
        Ask(Words(u"파일이 존재함"), u"이미 기존 파일이 있습니다.\n 덮어씌우시겠습니까?", [=, this] { Write(path); });
    else
        Write(path);
}

void cltDevBFObject::Write(const std::u16string& path)
{
    // Works on a copy, so the objects set aside reach the disk without entering the list being
    // edited. They end up after the visible ones, whatever their order was in the loaded file.
    BFObjectFile whole = file;
    whole.objects.insert(whole.objects.end(), hidden.begin(), hidden.end());
    if (whole.Save(path))
        Note(u"SAVE Complete", Format(u"SAVE Complete\n%s", path));
    else
        Note(u"ERROR", path);
}

// --- Objects ---------------------------------------------------------------------------------------------------------

int32_t cltDevBFObject::GetTurns() const
{
    for (int32_t i = 0; i < 4; i++)
        if (turns[i]->IsChecked())
            return i;
    return 0;
}

void cltDevBFObject::Attach()
{
    const CDUIComboBoxItem* const chosen = objects->GetSelectedItem();
    const BFObjectInfo* const object = chosen ? FindObject(chosen->text) : nullptr;
    // An object without a positive objectKey can't be attached, and trying it also drops the one
    // attached before.
    attached = object && object->objectKey > 0;
    ShowInfo();
}

void cltDevBFObject::Release()
{
    attached = false;
    turns[0]->SetChecked(true);
    ShowInfo();
}

void cltDevBFObject::ShowInfo()
{
    const CDUIComboBoxItem* const chosen = objects->GetSelectedItem();
    // With nothing chosen the old text stays. Width and height are shown unturned, even at 90
    // degrees; GetArea does the swapping.
    if (const BFObjectInfo* const object = chosen ? FindObject(chosen->text) : nullptr)
        info->SetText(Format(u"MapIndex : %d\nObjectKind : %d, %s\nXsize : %d, Ysize : %d\nROTATE : %d%s",
            files->GetSelectedIndex(), object->kind, object->name, object->width, object->height, GetTurns() * 90,
            attached ? u" *" : u""));
}

void cltDevBFObject::PlaceObject()
{
    constexpr int64_t mostCommon = 500, maxOfSide = 100;
    const CDUIComboBoxItem* const chosen = objects->GetSelectedItem();
    // attached stays set after a click, so one Attach allows many placements. Object and angle are
    // those chosen at the moment of the click.
    if (!attached || !chosen || !file.number)
        return;
    BFPlacedObject object{ .side = int8_t(ChosenValue(*sides)),
        .x = plan.GetCellUnderMouse().x,
        .y = plan.GetCellUnderMouse().y,
        .turns = GetTurns() };
    const bool isCommon = object.side == BFPlacedObject::kCommon;
    const int64_t max = isCommon ? mostCommon : maxOfSide;
    if (std::ranges::count(file.objects, object.side, &BFPlacedObject::side) >= max)
        return Note(u"ERROR", Format(isCommon ? u"Common Ally Object Limit %d" : u"Ally Object Limit %d", max));
    object.name = chosen->text;
    file.objects.push_back(object);
    ListObjects();
}

void cltDevBFObject::DeleteObject()
{
    // The row's value is an index into file.objects. Once index 2 is erased, the former 3 becomes
    // 2, so the rows must be rebuilt before they are used again.
    if (const auto chosen = ChosenValue(*placed); chosen >= 0)
        file.objects.erase(file.objects.begin() + chosen);
    placed->ClearSelection(); // nobody has chosen the next one
    ListObjects();
}

void cltDevBFObject::ListObjects()
{
    const ListRefill refill(*placed);
    for (size_t i = 0; i < file.objects.size(); i++)
    {
        const BFPlacedObject& object = file.objects[i];
        AddRow(*placed,
            Format(u"%s, Ally : %d, X : %d, Y: %d", object.GetName(), int32_t(object.side), object.x, object.y),
            int64_t(i));
    }
}

Rect cltDevBFObject::GetArea(const BFPlacedObject& object) const
{
    const BFObjectInfo* const info = FindObject(object.GetName());
    Size size = info ? Size{ info->width, info->height } : Size{ 1, 1 };
    // One or three quarter turns swap the sides while the corner stays: a 3 by 2 object at 10, 5
    // turned once reaches from 10, 5 to 12, 8.
    if (object.turns % 2)
        std::swap(size.width, size.height);
    return { object.x, object.y, object.x + size.width, object.y + size.height };
}

void cltDevBFObject::DrawHookAfter(int32_t, int32_t)
{
    constexpr Color common = 0xFFE8E4D8, chosenEdge = 0xFFFFFFFF;
    constexpr Color ofSides[] = { 0xFFD85040, 0xFF4A7AE0, 0xFF58B858, 0xFFE0C040, 0xFFB060D0, 0xFF40B8C0, 0xFFE08840,
        0xFF909090 };
    const auto chosen = ChosenValue(*placed);
    for (size_t i = 0; i < file.objects.size(); i++)
    {
        const BFPlacedObject& object = file.objects[i];
        const Rect place = plan.ToDialog(GetArea(object));
        // Drawn first and larger by 2 on each side, so that the object's own rectangle comes on
        // top and the edge shows around it.
        if (int64_t(i) == chosen)
            DrawRect({ place.left - 2, place.top - 2, place.right + 2, place.bottom + 2 }, chosenEdge);
        DrawRect(place, object.side < 0 ? common : ofSides[object.side % 8]);
    }
}
