/*
 * Edits a trigger document through four lists (events, conditions, actions, areas) and a map on
 * which areas are drawn. The condition and action lists show what belongs to the chosen event, so
 * each change of that choice has to refill both. A row carries the index of its entry in the
 * document's vector; whoever adds, removes or moves entries must refill the list before the choice
 * is read again. Contents are entered in the window beside, which hands new entries back through
 * AddEvent and AddItem and finds existing ones by id or address.
 */
#include "tools/cltDEVBFTrigger.h"

#include "base/TableCells.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "platform/File.h"
#include "tools/cltDEVBFTriggerSub.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ListRefill.h"

#include <algorithm>

static constexpr int32_t kMissionTexts = 29; // not every number has one
static constexpr char16_t kEnding[] = u".TRG";

const PlannedLayout& cltDEVBFTrigger::Layout() const
{
    using D = cltDEVBFTrigger;
    static constexpr const char16_t *words[] = { u"이벤트", u"트리거", u"액션", u"지역" },
                                    *add[] = { u"추가", u"추가", u"추가" }, *insert[] = { u"삽입", u"삽입", u"삽입" },
                                    *edit[] = { u"수정", u"수정", u"수정", u"수정" },
                                    *del[] = { u"삭제", u"삭제", u"삭제", u"삭제" };
    // The lists and the buttons beside them are bound in groups with consecutive ids, and the
    // place within a group reaches the handler as the part. The words must therefore stand in the
    // order of Part. Adding and inserting have three words only: areas have no such buttons,
    // because they are drawn on the map.
    static constexpr ControlBinding controls[] = {
        Bind<&D::lists>(1996, u"%s", Each(words), Change<&D::ChooseEvent>, DoubleClick<&D::Pick>),
        Unnamed<CDUIButton>(2093, u"%s", Each(add), Click<&D::Add>),
        Unnamed<CDUIButton>(2096, u"%s", Each(insert), Click<&D::Insert>),
        Unnamed<CDUIButton>(2099, u"%s", Each(edit), Click<&D::Edit>),
        Unnamed<CDUIButton>(2103, u"%s", Each(del), Click<&D::Delete>),
        Bind<&D::drawsAreas>(2268, u"지역추가"),
        Bind<&D::moves>(2267, u"Edit Mode"),
        Bind<&D::maps>(2425, u"Map"),
        Unnamed<CDUIButton>(2561, u"맵로드", Click<&D::LoadMap>),
        Bind<&D::ground>(2570, u"", When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::DrawArea>),
        Bind<&D::texts>(2316, u"Text", Change<&D::ShowText>),
        Bind<&D::text>(1605, u""),
        Bind<&D::fileName>(2568, u""),
        Unnamed<CDUIButton>(2559, u"불러오기", Click<&D::Load>),
        Unnamed<CDUIButton>(2560, u"저장하기", Click<&D::Save>),
        Unnamed<CDUIButton>(2562, u"닫기", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr ControlSpot spots[] = {
        { 1996, 10, 52, 420, 130 },
        { 1997, 10, 204, 420, 110 },
        { 1998, 10, 336, 420, 130 },
        { 1999, 10, 488, 420, 90 },
        { 2093, 436, 52, 60 },
        { 2096, 436, 76, 60 },
        { 2099, 436, 100, 60 },
        { 2103, 436, 124, 60 },
        { 2094, 436, 204, 60 },
        { 2097, 436, 228, 60 },
        { 2100, 436, 252, 60 },
        { 2104, 436, 276, 60 },
        { 2095, 436, 336, 60 },
        { 2098, 436, 360, 60 },
        { 2101, 436, 384, 60 },
        { 2105, 436, 408, 60 },
        { 2102, 436, 488, 60 },
        { 2106, 436, 512, 60 },
        { 2267, 10, 586, 110 },
        { 2268, 130, 586, 110 },
        { 2425, 560, 34, 200 },
        { 2561, 766, 34, 74 },
        { 2570, 510, 62, 440, 440 },
        { 2316, 560, 510, 70 },
        { 1605, 636, 510, 314, 20, true },
        { 2568, 510, 540, 314 },
        { 2559, 830, 540, 120 },
        { 2560, 700, 586, 120 },
        { 2562, 830, 586, 120 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"TRIGGER EDITOR", { 960, 616 }, controls, spots);
    return layout;
}
REGISTER_DIALOG(cltDEVBFTrigger, cltDEVBFTrigger::kId);

void cltDEVBFTrigger::OnOpen()
{
    document.Clear();
    objects = {};
    hasCorner = false;
    rooms = LoadBattlefieldRooms();
    maps->RemoveAllItems();
    // Several rooms can share a map, and only the first of them gets a line. Its value is the
    // index in rooms, not the map's number: with the maps 3, 3, 5 the list has two lines, with the
    // values 0 and 2.
    for (size_t i = 0; i < rooms.size(); i++)
        if (const std::u16string words = Format(u"MapIndex : %d", rooms[i].map); maps->FindItem(words.c_str()) < 0)
            maps->AddTextItem(words, int64_t(i));
    texts->RemoveAllItems();
    for (int32_t i = 1; i < GetTextCount_TBSMission(); i++)
        if (HasText(i, kMissionTexts))
            texts->AddTextItem(Format(u"%d", i), i);
    ShowText();
    // Only an empty field gets this path, so a name that is already there stays.
    if (!fileName->GetLength())
        fileName->SetText(u"NBattleField/TriggerData/1.TRG");
    for (int32_t part = 0; part < kParts; part++)
        RefreshList(Part(part));
}

void cltDEVBFTrigger::OnClose()
{
    // The window beside works on entries of this one and has no use without it. GetDialog is
    // enough here, as nothing needs to be opened just to be hidden.
    if (auto* const beside = pclClient->GetDialog<cltDEVBFTriggerSub>())
        beside->Hide();
}

void cltDEVBFTrigger::ShowText()
{
    const auto chosen = int32_t(ChosenValue(*texts));
    text->SetText(HasText(chosen, kMissionTexts) ? GetText_TBSMission(chosen) : u"");
}

// --- Lists -----------------------------------------------------------------------------------------------------------

BFTriggerGroup* cltDEVBFTrigger::GetEvent()
{
    // The pointer leads into the vector of events, so it holds only until an event is added,
    // deleted or moved. Do not keep it over such a change; keep the id and use FindEvent.
    const auto chosen = ChosenValue(*lists[kEvents]);
    return chosen < 0 ? nullptr : &document.GetEvents()[size_t(chosen)];
}

// Null without a chosen event. Any part but kConditions yields the actions, so callers must have
// dealt with events and areas before.
TriggerDocument::Items* cltDEVBFTrigger::GetItems(Part part)
{
    BFTriggerGroup* const event = GetEvent();
    return !event ? nullptr : part == kConditions ? &event->conditions : &event->actions;
}

cltBFTriggerItem* cltDEVBFTrigger::GetItem(Part part)
{
    TriggerDocument::Items* const items = GetItems(part);
    const auto chosen = ChosenValue(*lists[part]);
    return items && chosen >= 0 ? (*items)[size_t(chosen)].get() : nullptr;
}

BFTriggerArea* cltDEVBFTrigger::GetArea()
{
    const auto chosen = ChosenValue(*lists[kAreas]);
    return chosen < 0 ? nullptr : &document.GetAreas()[size_t(chosen)];
}

// Compares addresses and never looks into the item that is asked for, so the pointer may be one
// whose item has been deleted. The items are held by unique_ptr, which keeps their addresses the
// same when rows are moved or inserted.
cltBFTriggerItem* cltDEVBFTrigger::FindItem(const cltBFTriggerItem* item)
{
    for (BFTriggerGroup& event : document.GetEvents())
        for (TriggerDocument::Items* const items : { &event.conditions, &event.actions })
            for (const auto& each : *items)
                if (each.get() == item)
                    return each.get();
    return nullptr;
}

// Goes by the id, which stays the same when other areas are deleted, unlike the index in the list.
BFTriggerArea* cltDEVBFTrigger::FindArea(int32_t id)
{
    const auto found = std::ranges::find(document.GetAreas(), id, &BFTriggerArea::id);
    return found == document.GetAreas().end() ? nullptr : &*found;
}

// The last one is the chosen one then, so that what one adds next belongs to the newest.
void cltDEVBFTrigger::RefreshEvents()
{
    CDUIListBox& list = *lists[kEvents];
    list.RemoveAllItems();
    int64_t row = 0;
    for (const BFTriggerGroup& event : document.GetEvents())
        AddRow(list,
            Format(u"%d : %s%s%s", event.header.id, GetText_TBSMission(event.header.titleText),
                event.header.visible == 1 ? u"" : u"(숨김)", event.header.active == 1 ? u"(액션)" : u""),
            row++);
    // After the loop row is the count of events, so three events choose index 2. SelectEvent fills
    // the lists of conditions and actions as well.
    SelectEvent(int32_t(row) - 1);
}

// Calls ChooseEvent itself, so that the dependent lists follow without counting on the list to
// report a choice made by code.
void cltDEVBFTrigger::SelectEvent(int32_t row)
{
    lists[kEvents]->SetSelectedIndex(row);
    ChooseEvent();
}

void cltDEVBFTrigger::RefreshList(Part part)
{
    if (part == kEvents)
        return RefreshEvents();
    const ListRefill refill(*lists[part]);
    int64_t row = 0;
    if (part == kAreas)
        for (const BFTriggerArea& area : document.GetAreas())
            AddRow(*lists[part], Format(u"%d : %d, %d, %d, %d", area.id, area.x1, area.y1, area.x2, area.y2), row++);
    else if (const TriggerDocument::Items* const items = GetItems(part))
        for (const auto& item : *items)
        {
            // Conditions and actions have no id to show, so the line begins with their position,
            // counted from 0. It changes when something is inserted before them.
            AddRow(*lists[part],
                Format(u"%d : %s", row,
                    DescribeTriggerItem(part == kConditions ? kTriggerConditions : kTriggerActions, *item)),
                row);
            row++;
        }
}

void cltDEVBFTrigger::ChooseEvent()
{
    lists[kConditions]->ClearSelection(); // those were another one's
    lists[kActions]->ClearSelection();
    RefreshList(kConditions);
    RefreshList(kActions);
}

// --- Adding and changing ---------------------------------------------------------------------------------------------

template <class List, class Entry>
static void InsertAt(List& list, Entry entry, int32_t position)
{
    // A negative position means the end, and one that is too large is cut to the end, since the
    // list may have shrunk after the position was taken. In a list of three, -1 and 7 both give 3,
    // while 1 puts the entry before the second.
    const size_t place = position < 0 ? list.size() : std::min(size_t(position), list.size());
    list.insert(list.begin() + ptrdiff_t(place), std::move(entry));
}

// The id in the given header is replaced by a fresh one, so the caller need not set it.
void cltDEVBFTrigger::AddEvent(BFTriggerHeader header, int32_t position)
{
    BFTriggerGroup event;
    event.header = header;
    event.header.id = document.NextEvent();
    InsertAt(document.GetEvents(), std::move(event), position);
    RefreshEvents();
    // The refresh has chosen the last event, which is right for one added at the end; an inserted
    // one has to be chosen by its position.
    if (position >= 0)
        SelectEvent(position);
}

// The item goes to the event that is chosen now, not to the one that was chosen when the window
// beside was opened. This takes ownership at once: an item that is refused is destroyed on return.
void cltDEVBFTrigger::AddItem(Part part, std::unique_ptr<cltBFTriggerItem> item, int32_t position)
{
    constexpr int32_t actionGroup = 57; // one is enough
    TriggerDocument::Items* const items = GetItems(part);
    if (!items)
        return Note(u"트리거 추가 오류", u"선택된 이벤트가 없습니다.");
    if (part == kActions && item->GetType() == actionGroup &&
        std::ranges::any_of(*items, [](const auto& each) { return each->GetType() == actionGroup; }))
        return Note(u"트리거액션 추가 오류", u"선택된 트리거 이벤트에 이미 액션그룹이 존재합니다.");
    InsertAt(*items, std::move(item), position);
    RefreshList(part);
}

// The window beside forgets its part in OnOpen, so it has to be shown before OpenForAdd or
// OpenForEdit is called on it.
static cltDEVBFTriggerSub* OpenBeside()
{
    auto* const beside = pclClient->GetOrOpenDialog<cltDEVBFTriggerSub>();
    if (beside && !beside->IsVisible())
        beside->Show();
    return beside;
}

void cltDEVBFTrigger::Add(int32_t part)
{
    // An event can be added to an empty document, but a condition or an action needs an event to
    // belong to.
    if (part != kEvents && !GetEvent())
        return Note(part == kConditions ? u"트리거 추가 불가" : u"액션 추가 불가", u"이벤트를 선택해 주세요\n");
    if (auto* const beside = OpenBeside())
        beside->OpenForAdd(Part(part), -1);
}

void cltDEVBFTrigger::Insert(int32_t part)
{
    static constexpr const char16_t* faults[][2] = {
        { u"이벤트 삽입 불가", u"이벤트를 선택해 주세요\n선택된 이벤트 뒤에 추가됩니다." },
        { u"선택된 트리거 없음", u"트리거를 선택해 주세요\n선택된 트리거 뒤에 추가됩니다." },
        { u"선택된 액션 없음", u"액션을 선택해 주세요\n선택된 액션 뒤에 추가됩니다." },
    };
    const auto chosen = ChosenValue(*lists[part]);
    if (chosen < 0)
        return Note(faults[part][0], faults[part][1]);
    // Position is where the new entry will stand: with row 2 chosen it is 3, right behind it.
    if (auto* const beside = OpenBeside())
        beside->OpenForAdd(Part(part), int32_t(chosen) + 1);
}

void cltDEVBFTrigger::Edit(int32_t part)
{
    static constexpr const char16_t* faults[][2] = {
        { u"수정할 이벤트 없음", u"수정할 이벤트를 선택해 주세요" },
        { u"수정할 트리거 없음", u"수정할 트리거를 선택해 주세요" },
        { u"수정할  액션없음", u"수정할 액션을 선택해 주세요" },
        { u"수정할 지역 없음", u"수정할 지역을 선택해 주세요" },
    };
    if (ChosenValue(*lists[part]) < 0)
        return Note(faults[part][0], faults[part][1]);
    if (auto* const beside = OpenBeside())
        beside->OpenForEdit(Part(part));
}

void cltDEVBFTrigger::Delete(int32_t part)
{
    static constexpr const char16_t* questions[][2] = {
        { u"이벤트삭제", u"\n해당 이벤트를 정말 삭제하시겠습니까?" },
        { u"트리거 삭제", u"\n해당 트리거를 정말 삭제하시겠습니까?" },
        { u"액션 삭제", u"\n해당 액션을 정말 삭제하시겠습니까?" },
        { u"지역 삭제", u"\n해당 지역을 정말 삭제하시겠습니까?" },
    };
    // The question begins with the text of the row, so that one sees what will go. The deletion
    // itself waits in the callback.
    if (const CDUIListBoxItem* const row = lists[part]->GetSelectedItem())
        Ask(Words(questions[part][0]), (row->columns[0].text + questions[part][1]).c_str(),
            [this, part] { Erase(Part(part)); });
}

void cltDEVBFTrigger::Erase(Part part)
{
    // Read anew when the question is answered; if no row is chosen by then, nothing is deleted.
    const auto chosen = ChosenValue(*lists[part]);
    if (chosen < 0)
        return;
    if (part == kEvents)
        document.GetEvents().erase(document.GetEvents().begin() + chosen);
    else if (part == kAreas)
        document.GetAreas().erase(document.GetAreas().begin() + chosen);
    else if (TriggerDocument::Items* const items = GetItems(part))
        items->erase(items->begin() + chosen);
    lists[part]->ClearSelection(); // nobody has chosen the next one
    // For events this chooses the last one again, so that conditions and actions show an event
    // that still exists.
    RefreshList(part);
}

// Two events change places; of two conditions or actions the later one goes before the earlier.
void cltDEVBFTrigger::Pick(int32_t part)
{
    const auto chosen = int32_t(ChosenValue(*lists[part]));
    if (!moves->IsChecked() || part == kAreas)
        return Edit(part);
    // The first double click only remembers its row. One in another list starts over there, as
    // rows of two lists cannot change places.
    if (picked < 0 || pickedPart != part)
    {
        picked = chosen;
        pickedPart = part;
        return;
    }
    // Which of the two was clicked first does not matter for the result. For rows 4 and 1 of A B C
    // D E, events become A E C D B, whereas conditions or actions become A E B C D.
    const int32_t first = std::min(picked, chosen), second = std::max(picked, chosen);
    // Given up before the checks below, so that a pair that leads to nothing is finished too. The
    // same row twice cancels the move.
    picked = -1;
    if (first < 0 || first == second)
        return;
    // Both indices are held against the present size, because the first was remembered at an
    // earlier click and rows may have gone since.
    if (part == kEvents && size_t(second) < document.GetEvents().size())
        std::swap(document.GetEvents()[size_t(first)], document.GetEvents()[size_t(second)]);
    else if (TriggerDocument::Items* const items = part == kEvents ? nullptr : GetItems(Part(part));
             items && size_t(second) < items->size())
        std::rotate(items->begin() + first, items->begin() + second, items->begin() + second + 1);
    RefreshList(Part(part));
    // The refresh has chosen the last event. This goes to the row of the second click, where the
    // event picked first now stands.
    if (part == kEvents)
        SelectEvent(chosen);
}

// --- The ground ------------------------------------------------------------------------------------------------------

void cltDEVBFTrigger::LoadMap()
{
    hasCorner = false; // that was another one's
    const auto room = ChosenValue(*maps);
    if (room < 0)
        return;
    document.map = rooms[size_t(room)].map;
    plan.Show(*ground, document.map);
    // These are the objects of the first room with this map; Open may replace them with those of
    // the room that the trigger file belongs to.
    objects.Load(BFObjectFile::GetPath(rooms[size_t(room)].objectFile));
}

void cltDEVBFTrigger::DrawArea()
{
    const Point cell = plan.GetCellUnderMouse();
    if (!drawsAreas->IsChecked() || document.map < 0)
        return;
    // The clicks alternate: the first sets the corner, the second completes the area and leaves no
    // corner behind, even if the area is dropped below.
    hasCorner = !hasCorner;
    if (hasCorner)
    {
        corner = cell;
        return;
    }
    // Without width or height there would be no area.
    if (cell.x == corner.x || cell.y == corner.y)
        return;
    // The corners may be any two that face each other: (9, 2) and then (4, 7) give left 4, top 2,
    // right 9, bottom 7.
    const auto [left, right] = std::minmax(cell.x, corner.x);
    const auto [top, bottom] = std::minmax(cell.y, corner.y);
    document.GetAreas().push_back({ document.NextArea(), left, top, right, bottom });
    RefreshList(kAreas);
}

void cltDEVBFTrigger::DrawHookAfter(int32_t, int32_t)
{
    if (picked >= 0 && GetFocusControl() != lists[pickedPart]) // who turns to something else has given it up
        picked = -1;
    constexpr Color thing = 0xC0E8E4D8, edge = 0xFF40FF60, start = 0xFFFF4030;
    for (const BFPlacedObject& object : objects.objects)
        DrawRect(plan.ToDialog({ object.x, object.y, object.x + 1, object.y + 1 }), thing);
    for (const BFTriggerArea& area : document.GetAreas())
    {
        const Rect place = plan.ToDialog({ area.x1, area.y1, area.x2, area.y2 });
        // The first corner comes again at the end, which closes the outline.
        const Point corners[] = { { place.left, place.top }, { place.right, place.top }, { place.right, place.bottom },
            { place.left, place.bottom }, { place.left, place.top } };
        DrawPolyLine(corners, int32_t(std::size(corners)), edge);
        if (const CDUIElement* const look = GetDefaultElement(DUI_TYPE_STATIC, 0))
            DrawText(Format(u"%d", area.id).c_str(), *look, place);
    }
    if (hasCorner)
        DrawRect(plan.ToDialog({ corner.x, corner.y, corner.x + 1, corner.y + 1 }), start);
}

// --- Files -----------------------------------------------------------------------------------------------------------

void cltDEVBFTrigger::Load()
{
    // The question is asked only if there are events that could be lost.
    if (document.GetEvents().empty())
        return Open();
    Ask(Words(u"불러오기"), u"저장하지 않은 데이터는 삭제됩니다\n계속 진행하시겠습니까?", [this] { Open(); });
}

void cltDEVBFTrigger::Open()
{
    const std::u16string name = PathIn(*fileName, kEnding);
    // The document keeps its contents when loading fails, so the lists still fit it and need no
    // refresh.
    if (!document.Load(name))
        return Note(u"불러오기", name);
    // Hides the window beside, whose remembered id or item belongs to the document that has just
    // been replaced.
    OnClose();
    // LoadMap writes the map of the chosen line into the document. If no room has the file's map,
    // that line may be an earlier choice, so the file's own number is kept here and put back
    // afterwards.
    const int32_t map = document.map;
    const auto first = std::ranges::find(rooms, map, &BattlefieldRoom::map); // the list has each map once
    if (first != rooms.end())
        SelectByValue(*maps, first - rooms.begin());
    LoadMap();
    document.map = map;
    // Takes the digits right before the extension: a name ending in "/12.TRG" gives 12. If nothing
    // but digits stands there, the number starts at the beginning of the name.
    const size_t digits = name.find_last_not_of(u"0123456789", name.rfind(u'.') - 1);
    const int32_t number = ParseInt(name.substr(digits == name.npos ? 0 : digits + 1));
    // Rooms that share a map can have different objects, so the room that uses this trigger file
    // takes precedence over the first one with the map.
    if (const auto own = std::ranges::find(rooms, number, &BattlefieldRoom::triggerFile); own != rooms.end())
        objects.Load(BFObjectFile::GetPath(own->objectFile));
    for (int32_t part = 0; part < kParts; part++)
        RefreshList(Part(part));
}

void cltDEVBFTrigger::Save()
{
    if (document.map < 0)
        return Note(u"저장실패", u"선택된 맵이 없습니다.");
    const std::u16string path = PathIn(*fileName, kEnding);
    // The path goes into the callback as a copy, so what is written is the file that the question
    // was about, even if the name field changes meanwhile.
    if (platform::FileExists(path))
        Ask(Words(u"파일이 존재함"), u"이미 기존 파일이 있습니다.\n 덮어씌우시겠습니까?", [=, this] { Write(path); });
    else
        Write(path);
}

void cltDEVBFTrigger::Write(const std::u16string& path)
{
    TriggerDocument::Fault fault;
    if (document.Save(path, fault))
        Note(u"저장완료", Format(u"저장이 완료되었습니다.\n경로 : %s", path));
    else if (fault.title)
        Note(fault.title, fault.text);
    else
        Note(u"저장실패", path);
}
