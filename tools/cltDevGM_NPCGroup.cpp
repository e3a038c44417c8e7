/*
 * Edits the groups of NPCs on the maps, on two sides numbered 0 and 1, each with its own list. The
 * fields map, side and kind say what is shown and what the buttons act on: ChooseMap sets the
 * first, ChooseGroup the second and Find the third, where 0 means no filter. ShowGroup puts a
 * group into the form and ReadGroup checks the form and takes it back when a Set button is
 * pressed, while members and countries change at once. All of this happens in groups, in memory,
 * until Save; ListAll brings the lists up to date after changes.
 */
#include "tools/cltDevGM_NPCGroup.h"

#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/event/cltEventCharManager.h"
#include "game/world/cltMapManager.h"
#include "platform/CodePage.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIRadioButton.h"
#include "ui/ListRefill.h"

#include <algorithm>
#include <climits>
#include <cmath>
#include <numbers>

static constexpr float kRadians = std::numbers::pi_v<float> / 180;
static constexpr const char16_t* kCountries[] = { u"kor", u"eng", u"jpn", u"chn", u"twn", u"vie", u"tha", u"rus",
    u"ger", u"tur", u"ina", u"fra", u"esp", u"bra" };

namespace
{
    // One row drives both directions, ShowGroup and ReadGroup. The limits are in the unit of the
    // box, and the stored value is the number times factor: a delay of 5 is stored as 5000.
    struct Field // in the order of the boxes
    {
        const char16_t* words;
        int32_t NPCGroup::*value;
        int32_t min, max, factor;
        const char16_t* fault;
    };
}
// The place in this table is also the index of the box, and other code counts on it: inOrder in
// ReadGroup lists these indexes, and Copy takes the map from box 1. The longest delay, 604,799
// times 1000, still fits into 32 bits.
static constexpr Field kFields[] = {
    { u"MaxNum", &NPCGroup::maxGroups, 1, 100, 1, u"maxnum" },
    { u"MapIndex", &NPCGroup::map, 0, cltMapManager::kMaps - 1, 1, u"mapindex" },
    { u"Delay(s)", &NPCGroup::delay, 0, 604'799, 1000, u"Interval" },
    { u"X", &NPCGroup::x, 0, INT_MAX, 1, u"X" },
    { u"Y", &NPCGroup::y, 0, INT_MAX, 1, u"Y" },
    { u"Radius", &NPCGroup::radius, 0, 3000, 1, u"Radius" },
    { u"BattleNum", &NPCGroup::minBattles, 1, 9, 1, u"MiniBattleNum" },
    { u"~", &NPCGroup::maxBattles, 1, 9, 1, u"MaxBattleNum" },
};
// The binding takes a plain array of words, so they are repeated here; a new field needs an entry
// here as well.
static constexpr const char16_t* kFieldWords[] = { kFields[0].words, kFields[1].words, kFields[2].words,
    kFields[3].words, kFields[4].words, kFields[5].words, kFields[6].words, kFields[7].words };

const PlannedLayout& cltDevGM_NPCGroup::Layout() const
{
    using D = cltDevGM_NPCGroup;
    static constexpr const char16_t *sides[] = { u"일반", u"통합" },
                                    *copies[] = { u"Self→Self", u"Self→Other", u"All" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::maps>(2202, u"Map", Change<&D::ChooseMap>),
        Bind<&D::showAll>(2536, u"ShowAll", Change<&D::ListMaps>),
        Bind<&D::search>(2529, u"Mon Search", Enter<&D::Find>),
        Unnamed<CDUIButton>(1159, u"Find", Click<&D::Find>),
        Unnamed<CDUIButton>(2535, u"Clear", Click<&D::ClearSearch>),
        Bind<&D::lists>(2406, u"%s", Each(sides), Change<&D::ChooseGroup>),
        Unnamed<CDUIButton>(1088, u"AddGroup", Click<&D::AddGroup>),
        Unnamed<CDUIButton>(2531, u"All AddGroup", Click<&D::AddToBoth>),
        Unnamed<CDUIButton>(1089, u"DelGroup", Click<&D::DeleteGroup>),
        Unnamed<CDUIButton>(2387, u"CopyGroup", Click<&D::CopyGroup>),
        Bind<&D::copyTo>(2549, u"%s", Each(copies)),

        Bind<&D::fields>(1605, u"%s", Each(kFieldWords), kDigits),
        Bind<&D::look>(2429, u"Look", kDigits),
        Bind<&D::eventChar>(2511, u"EventChar", kDigits),
        Bind<&D::lifeTime>(2514, u"LifeTime(s)", kDigits),
        Bind<&D::minimapText>(2425, u"MiniMap"),
        Bind<&D::deleteList>(2520, u"DelGroupList"),
        Bind<&D::mixed>(2523, u"Mix BattleArray"),
        Bind<&D::special>(2557, u"SpecialChar"),
        Bind<&D::turnBased>(2564, u"Use TBS Battle"),
        Bind<&D::noGhost>(2573, u"No Ghost"),
        Bind<&D::boss>(2268, u"BossGroup"),
        Unnamed<CDUIButton>(2342, u"Set", Click<&D::SetChosen>),
        Unnamed<CDUIButton>(2539, u"Set All", Click<&D::SetBoth>),
        Unnamed<CDUIButton>(2544, u"Clear", Click<&D::ClearForm>),
        Unnamed<CDUIButton>(2545, u"Copy", Click<&D::Copy>),
        Unnamed<CDUIButton>(2546, u"Paste", Click<&D::Paste>),
        Unnamed<CDUIButton>(1161, u"Erase", Click<&D::Erase>),
        Bind<&D::status>(2534, u""),

        Bind<&D::kinds>(2316, u"Kind"),
        Unnamed<CDUIButton>(1085, u"Add Kind", Click<&D::AddMember>),
        Unnamed<CDUIButton>(1086, u"Del Kind", Click<&D::DeleteMember>),
        Bind<&D::members>(2338, u"", Change<&D::ShowMember>),
        Bind<&D::memberCount>(1613, u"Num", kDigits),
        Unnamed<CDUIButton>(1087, u"Set Num", Click<&D::SetMemberCount>),
        Bind<&D::notCaptain>(2517, u"Not Captain", Change<&D::SetMemberCaptain>),
        Bind<&D::countries>(2521, u"Country"),
        Bind<&D::countryNames>(2527, u""),
        Unnamed<CDUIButton>(2565, u"Add", Click<&D::AddCountry>),
        Unnamed<CDUIButton>(2566, u"Del", Click<&D::DeleteCountry>),

        Bind<&D::newMap>(2389, u"Map Modify", kDigits),
        Unnamed<CDUIButton>(2390, u"SetMap", Click<&D::MoveMap>),
        Bind<&D::copyMaps>(2491, u"", kDigits),
        Unnamed<CDUIButton>(2493, u"CopyMap", Click<&D::CopyMap>),
        Bind<&D::locked>(2267, u"Disabled", Change<&D::SwitchMapButtons>),
        Unnamed<CDUIButton>(2400, u"Del Deletme", Click<&D::PurgeKinds>),
        Unnamed<CDUIButton>(2094, u"Load", Click<&D::Load>),
        Unnamed<CDUIButton>(2341, u"Save", Click<&D::Save>),
        Unnamed<CDUIButton>(2, u"Exit", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    // Where a control stands depends on its number, not on the order of the fields. The boxes of
    // kFields run from 1605 to 1612, and the delay, 1607, stands beside the radius although it
    // comes before X and Y in the table.
    static constexpr ControlSpot spots[] = {
        { 2202, 10, 52, 230, 400 },
        { 2536, 10, 458, 100 },
        { 2529, 90, 482, 150 },
        { 1159, 90, 508, 72 },
        { 2535, 168, 508, 72 },
        { 2406, 250, 52, 160, 180 },
        { 2407, 250, 252, 160, 180 },
        { 1088, 250, 440, 78 },
        { 2531, 332, 440, 78 },
        { 1089, 250, 464, 160 },
        { 2387, 250, 492, 160 },
        { 2549, 250, 516, 160 },

        { 1605, 500, 34, 60 },
        { 1606, 650, 34, 60 },
        { 1608, 500, 60, 60 },
        { 1609, 650, 60, 60 },
        { 1610, 500, 86, 60 },
        { 1607, 650, 86, 60 },
        { 1611, 500, 112, 60 },
        { 1612, 650, 112, 60 },
        { 2429, 500, 138, 60 },
        { 2514, 650, 138, 60 },
        { 2511, 500, 164, 60 },
        { 2425, 620, 164, 90 },
        { 2520, 430, 194, 130 },
        { 2523, 580, 194, 130 },
        { 2557, 430, 216, 130 },
        { 2564, 580, 216, 130 },
        { 2573, 430, 238, 130 },
        { 2268, 580, 238, 130 },
        { 2342, 430, 268, 90 },
        { 2539, 525, 268, 90 },
        { 2544, 620, 268, 90 },
        { 2545, 430, 292, 90 },
        { 2546, 525, 292, 90 },
        { 1161, 620, 292, 90 },
        { 2534, 430, 324, 280, 130, true },

        { 2316, 770, 34, 170 },
        { 1085, 730, 60, 102 },
        { 1086, 838, 60, 102 },
        { 2338, 730, 88, 210, 150 },
        { 1613, 770, 246, 60 },
        { 1087, 838, 246, 102 },
        { 2517, 730, 270, 120 },
        { 2521, 730, 314, 210, 90 },
        { 2527, 730, 410, 90 },
        { 2565, 826, 410, 54 },
        { 2566, 886, 410, 54 },

        { 2389, 520, 466, 60 },
        { 2390, 590, 466, 120 },
        { 2491, 430, 492, 72 },
        { 2492, 508, 492, 72 },
        { 2493, 590, 492, 120 },
        { 2267, 430, 518, 100 },
        { 2400, 590, 518, 120 },
        { 2094, 730, 466, 102 },
        { 2341, 838, 466, 102 },
        { 2, 838, 564, 102 },
    };
    static constexpr PlannedLayout layout = PlanWindow(u"NPCGroup", { 950, 594 }, controls, spots);
    return layout;
}
REGISTER_DIALOG(cltDevGM_NPCGroup, cltDevGM_NPCGroup::kId);

void cltDevGM_NPCGroup::OnOpen()
{
    static constexpr const char16_t* places[] = { u"below", u"above", u"left", u"right", u"left above", u"left below",
        u"right above", u"right below" }; // of the name beside its mark
    // These must be set before Load, whose ListAll already filters by kind. A map of -1 means none
    // is chosen.
    map = -1;
    side = kind = 0;
    showAll->SetChecked(true);
    copyTo[0]->SetChecked(true);
    FillKinds(*kinds);
    minimapText->RemoveAllItems();
    for (size_t i = 0; i < std::size(places); i++)
        minimapText->AddTextItem(places[i], int64_t(i));
    countryNames->RemoveAllItems();
    countryNames->AddTextItem(u"All", 0);
    // The value is a bit of the country mask: kor is 1, eng 2, jpn 4. The order of kCountries is
    // thus part of the stored data, and a new country belongs at the end.
    for (size_t i = 0; i < std::size(kCountries); i++)
        countryNames->AddTextItem(kCountries[i], 1 << i);
    SwitchMapButtons();
    Load();
    // Comes after Load because the empty form takes over the chosen map.
    ClearForm();
}

// --- Lists -----------------------------------------------------------------------------------------------------------

int32_t cltDevGM_NPCGroup::CountGroups(int32_t ofSide, int32_t ofMap) const
{
    int32_t count = 0;
    // Places count from 1, and free ones give null. The condition adds 1 or 0, so with a filter
    // just the groups that have the kind are counted.
    for (int32_t place = 1; place < cltNPCManagerCommon::kGroups; place++)
        if (const NPCGroup* const group = groups.GetGroup(ofSide, place))
            count += group->map == ofMap && (!kind || group->HasKind(kind));
    return count;
}

void cltDevGM_NPCGroup::ListMaps()
{
    const cltMapManager& manager = pclLogic->GetMapManager();
    const ListRefill refill(*maps);
    for (int32_t i = 0; i < cltMapManager::kMaps; i++)
    {
        std::u16string name = manager.GetMapName(i);
        // Maps without a real name and those with an indun kind are not offered at all, even if
        // ShowAll is ticked.
        if (name.empty() || name == u"NoName" || manager.GetIndunKind(i) > 0)
            continue;
        // Both numbers respect the kind filter, so after a search with ShowAll off the list holds
        // just the maps where that kind stands. Each call walks through all places of a side,
        // twice for a map.
        const int32_t counts[] = { CountGroups(0, i), CountGroups(1, i) };
        if (!showAll->IsChecked() && !counts[0] && !counts[1])
            continue;
        std::ranges::replace(name, u'_', u' ');
        AddRow(*maps, Format(u"%d:%s(%d)(%d)", i, name, counts[0], counts[1]), i);
    }
}

void cltDevGM_NPCGroup::ListGroups(int32_t ofSide)
{
    const ListRefill refill(*lists[ofSide]);
    // The value of a row is the place of the group in the table, which GetGroup and the buttons
    // use.
    for (int32_t place = 1; place < cltNPCManagerCommon::kGroups; place++)
        if (const NPCGroup* const group = groups.GetGroup(ofSide, place);
            group && group->map == map && (!kind || group->HasKind(kind)))
            AddRow(*lists[ofSide], Format(u"%d(x:%d,y:%d)", place, group->x, group->y), place);
}

void cltDevGM_NPCGroup::ListAll()
{
    // The maps come first, because the group lists depend on which map is still chosen after the
    // refill.
    ListMaps();
    map = int32_t(ChosenValue(*maps)); // it may be listed no more
    ListGroups(0);
    ListGroups(1);
    ShowStatus();
}

void cltDevGM_NPCGroup::ChooseMap()
{
    map = int32_t(ChosenValue(*maps));
    for (CDUIListBox* const list : lists)
        list->RemoveAllItems();
    ListGroups(0);
    ListGroups(1);
    ShowStatus();
}

NPCGroup* cltDevGM_NPCGroup::GetGroup(int32_t ofSide) const
{
    return groups.GetGroup(ofSide, int32_t(ChosenValue(*lists[ofSide])));
}

void cltDevGM_NPCGroup::ChooseGroup(int32_t ofSide)
{
    // The side changes even if no group is chosen there, and the buttons for groups, members and
    // countries act on it from now on. The form is replaced only if there is a group to show.
    side = ofSide;
    if (const NPCGroup* const group = GetGroup(side))
        ShowGroup(*group);
    ShowStatus();
}

void cltDevGM_NPCGroup::SelectGroup(int32_t ofSide, int32_t place)
{
    // The list must be filled again first, since a new place has no row yet. It may still have
    // none, for example when the kind filter leaves the group out; then the selection is not
    // touched.
    ListGroups(ofSide);
    if (const int32_t row = FindRow(*lists[ofSide], place); row >= 0)
        lists[ofSide]->SetSelectedIndex(row);
}

void cltDevGM_NPCGroup::ShowStatus()
{
    const char16_t* const name = pclLogic->GetMapManager().GetMapName(map);
    // Prints -1 where no group is chosen, as is done for a kind of 0 below.
    const auto mapOf = [](const NPCGroup* group) { return group ? group->map : -1; };
    status->SetText(Format(u"선택한 그룹: %s\r\n선택한 Map: %s\r\n선택한 Index - 일반: %d(%d)  통합: %d(%d)\r\n"
                           u"검색한 Kind: %s(%d)\r\n복사상태: %s",
        side == 0 ? u"일반" : u"통합", name ? name : u"", ChosenValue(*lists[0]), mapOf(GetGroup(0)),
        ChosenValue(*lists[1]), mapOf(GetGroup(1)), FindKindName(kind), kind ? kind : -1, copied ? u"○" : u"×"));
}

// --- The form --------------------------------------------------------------------------------------------------------

static constexpr int32_t kCircle = 360;

// Turns the direction from radians into whole degrees from 0 to 359. The remainder keeps its sign
// in C++, so a quarter turn backwards gives -90 and has to become 270; a full turn of 360 gives 0.
static int32_t Degrees(const NPCGroup& group)
{
    const int32_t degrees = int32_t(std::lround(group.look / kRadians)) % kCircle;
    return degrees < 0 ? degrees + kCircle : degrees;
}

// Fills the form from the group it is given, which need not be one of the table: ClearForm and
// Paste show groups that stand nowhere yet.
void cltDevGM_NPCGroup::ShowGroup(const NPCGroup& group)
{
    // The division drops what the box cannot show: a delay of 1500 appears as 1.
    for (size_t i = 0; i < std::size(kFields); i++)
        PutNumber(*fields[i], group.*kFields[i].value / kFields[i].factor);
    PutNumber(*look, Degrees(group));
    PutNumber(*eventChar, group.eventChar);
    PutNumber(*lifeTime, group.lifeTime);
    SelectByValue(*minimapText, group.minimapText);
    deleteList->SetChecked(group.deleteGroupList);
    mixed->SetChecked(group.mixBattleArray);
    special->SetChecked(group.specialChar);
    turnBased->SetChecked(group.useBattle);
    noGhost->SetChecked(group.noGhost);
    boss->SetChecked(group.bossSwitch);
    ListMembers(group);
    ListCountries(group);
}

// Takes all of the form or nothing: the values go into a copy that replaces the group at the end,
// so a fault halfway leaves the group as it was. The first fault is told and the answer is false.
// Members and countries are not read here; the group keeps its own.
bool cltDevGM_NPCGroup::ReadGroup(NPCGroup& group)
{
    constexpr int32_t eventChars = 1200;
    constexpr size_t longest = 11;                           // the largest numbers have that many characters
    // The map is checked first, and the delay after the radius, so with several bad boxes this
    // order decides which one is told.
    constexpr size_t inOrder[] = { 1, 0, 3, 4, 5, 2, 6, 7 }; // of the faults
    NPCGroup read = group;
    const auto refuse = [](const char16_t* fault)
    {
        Note(u"Error", fault);
        return false;
    };
    for (const size_t i : inOrder)
    {
        const Field& field = kFields[i];
        const int32_t number = NumberIn(*fields[i]);
        // The map can be read but not changed here: the box must name the map that the group is
        // already on. Moving is the work of MoveMap.
        if (number < field.min || number > field.max || (field.value == &NPCGroup::map && number != group.map))
            return refuse(field.fault);
        // A delay of 1500 shows as 1. If the box still says 1, the 1500 stays; if it says 2, 2000
        // is stored.
        if (number != group.*field.value / field.factor) // else the parts that nobody sees stay, too
            read.*field.value = number * field.factor;
    }
    const int32_t degrees = NumberIn(*look);
    if (degrees < 0 || degrees >= kCircle)
        return refuse(u"Direction");
    // Rounding loses a little here, too: 0.79 shows as 45 degrees and stays 0.79 unless another
    // number is typed. Writing it back each time would shift the direction slightly.
    if (degrees != Degrees(group))
        read.look = float(degrees) * kRadians;
    read.eventChar = NumberIn(*eventChar);
    // Unlike the fields above, a number outside 1 to 1199 is no fault; it becomes 0, and the group
    // uses its own members.
    if (read.eventChar < 1 || read.eventChar >= eventChars)
        read.eventChar = 0;
    read.lifeTime = NumberIn(*lifeTime, longest);
    read.minimapText = int32_t(ChosenValue(*minimapText, group.minimapText)); // perhaps one that is not listed
    read.deleteGroupList = deleteList->IsChecked();
    read.mixBattleArray = mixed->IsChecked();
    read.specialChar = special->IsChecked();
    read.useBattle = turnBased->IsChecked();
    read.noGhost = noGhost->IsChecked();
    read.bossSwitch = boss->IsChecked();
    group = std::move(read);
    return true;
}

void cltDevGM_NPCGroup::ListMembers(const NPCGroup& group)
{
    const ListRefill refill(*members);
    // A squad stands in for the members, so they are not listed, although the group still has
    // them. The row has the value 0, which FindMember refuses, so the member buttons leave it
    // alone.
    if (group.eventChar > 0)
    {
        if (const EventCharRecord* const squad = pclLogic->GetEventCharTable().GetEventChar(group.eventChar))
            AddRow(*members, platform::FromCodePage(squad->name), 0);
        return;
    }
    for (const NPCGroup::Member& member : group.members)
    {
        const char16_t* const name = FindKindName(member.kind);
        // A kind that has no name keeps its number as the value, so it can still be chosen and
        // deleted one by one.
        AddRow(*members, *name ? name : u"DeleteMe", member.kind);
    }
}

void cltDevGM_NPCGroup::ListCountries(const NPCGroup& group)
{
    countries->RemoveAllItems();
    // An empty mask means all countries, not none.
    if (!group.country)
        AddRow(*countries, u"All", 0);
    // The shift binds tighter than the &, so this tests bit i: a mask of 5 lists kor and jpn.
    for (size_t i = 0; i < std::size(kCountries); i++)
        if (group.country >> i & 1)
            AddRow(*countries, kCountries[i], 1 << i);
}

static NPCGroup::Member* FindMember(NPCGroup* group, int64_t kind)
{
    // Without a group there is nothing to search; the empty iterator is there just to give both
    // branches one type. The test of group in the next line must come first, before the iterator
    // is compared.
    const auto found =
        group ? std::ranges::find(group->members, kind, &NPCGroup::Member::kind) : decltype(group->members.begin())();
    return group && kind > 0 && found != group->members.end() ? &*found : nullptr;
}

void cltDevGM_NPCGroup::ShowMember()
{
    const NPCGroup::Member* const member = FindMember(GetGroup(side), ChosenValue(*members));
    // The name goes into the search box, so pressing Find next looks for the groups with this
    // kind.
    search->SetText(member ? FindKindName(member->kind) : u"");
    PutNumber(*memberCount, member ? member->count : 0);
    notCaptain->SetChecked(member && member->notCaptain);
}

// --- Groups ----------------------------------------------------------------------------------------------------------

void cltDevGM_NPCGroup::AddGroup()
{
    if (map < 0)
        return;
    // The order matters: the new group gets its row and is selected, then ChooseGroup can find it
    // and show it in the form. ListAll follows for the counts beside the maps.
    SelectGroup(side, groups.NewGroup(side, map));
    ChooseGroup(side);
    ListAll();
}

void cltDevGM_NPCGroup::AddToBoth()
{
    if (map < 0)
        return;
    // Neither side becomes the current one here, so the form and side stay as they were.
    for (const int32_t each : { 0, 1 })
        SelectGroup(each, groups.NewGroup(each, map));
    ListAll();
}

void cltDevGM_NPCGroup::DeleteGroup()
{
    groups.DeleteGroup(side, int32_t(ChosenValue(*lists[side])));
    // The row stands for a place that is free now, so it must not remain chosen for the next
    // button.
    lists[side]->ClearSelection();
    ListAll();
}

bool cltDevGM_NPCGroup::SetGroup(int32_t ofSide)
{
    NPCGroup* const group = GetGroup(ofSide);
    // False means that there is no group or that a field was refused, and in both cases nothing
    // has changed.
    const bool done = group && ReadGroup(*group);
    // The rows show X and Y, which may be new.
    if (done)
        ListGroups(ofSide);
    return done;
}

void cltDevGM_NPCGroup::SetBoth()
{
    // Without a group on side 0, side 1 is still set. If side 0 refuses the form, side 1 is not
    // tried, so the same fault is not told twice.
    if (!GetGroup(0) || SetGroup(0)) // a bad field has been told
        SetGroup(1);
}

// Shows a group with default values and stores nothing. The map must not be negative, else the
// form would hold a number that ReadGroup refuses.
void cltDevGM_NPCGroup::ClearForm() { ShowGroup({ .map = std::max(map, 0), .members = {} }); }

void cltDevGM_NPCGroup::Copy()
{
    // The map comes from the box itself, so ReadGroup's test for an unchanged map passes. The
    // members are empty and no country is set: a copy holds just the fields of the form. If the
    // form is refused, the earlier copy stays.
    NPCGroup group{ .map = NumberIn(*fields[1]), .members = {} }; // what the form says, on any map
    if (ReadGroup(group))
        copied = std::move(group);
    ShowStatus();
}

void cltDevGM_NPCGroup::Paste()
{
    if (!copied || map < 0)
        return;
    // The copy moves to the chosen map, because ReadGroup would refuse the form with another one.
    // Pasting fills just the form; a Set button writes it into a group.
    copied->map = map;
    ShowGroup(*copied);
}

void cltDevGM_NPCGroup::Erase()
{
    copied.reset();
    ShowStatus();
}

void cltDevGM_NPCGroup::CopyGroup()
{
    // Read before anything is copied, because SelectGroup moves the selection to the new group,
    // and the second copy must come from the same original.
    const int32_t place = int32_t(ChosenValue(*lists[side]));
    if (place < 1)
        return;
    const int32_t from = side;
    // The three choices are tested by what they exclude: the first makes a copy on this side, the
    // second one on the other side, and with the third both tests hold and two copies are made. 1
    // - from turns 0 into 1 and 1 into 0.
    if (!copyTo[1]->IsChecked())
        SelectGroup(from, groups.CopyGroup(from, from, place));
    if (!copyTo[0]->IsChecked())
        SelectGroup(1 - from, groups.CopyGroup(from, 1 - from, place));
    ListAll();
}

// --- Their members and countries -------------------------------------------------------------------------------------

void cltDevGM_NPCGroup::AddMember()
{
    NPCGroup* const group = GetGroup(side);
    const int32_t chosen = int32_t(ChosenValue(*kinds));
    // A new member starts with a count and a level of 1; SetMemberCount changes the count
    // afterwards. The list is filled again only if the group took it.
    if (group && chosen > 0 && group->AddMember({ .kind = chosen, .count = 1, .level = 1 }))
        ListMembers(*group);
}

void cltDevGM_NPCGroup::DeleteMember()
{
    NPCGroup* const group = GetGroup(side);
    NPCGroup::Member* const member = FindMember(group, ChosenValue(*members));
    if (!member)
        return;
    *member = group->members.back(); // the last one takes its place
    // The order is not kept: A, B, C without A becomes C, B. If the chosen one is the last, it is
    // copied onto itself and then removed.
    group->members.pop_back();
    ListMembers(*group);
}

void cltDevGM_NPCGroup::SetMemberCount()
{
    constexpr int32_t max = 100;
    const int32_t count = NumberIn(*memberCount);
    // The number is checked before the member is looked up, so a bad one is told even if nobody is
    // chosen.
    if (count < 1 || count > max)
        return Note(u"Error", u"MaxNum");
    if (NPCGroup::Member* const member = FindMember(GetGroup(side), ChosenValue(*members)))
        member->count = count;
}

void cltDevGM_NPCGroup::SetMemberCaptain()
{
    if (NPCGroup::Member* const member = FindMember(GetGroup(side), ChosenValue(*members)))
        member->notCaptain = notCaptain->IsChecked();
}

void cltDevGM_NPCGroup::AddCountry()
{
    NPCGroup* const group = GetGroup(side);
    if (!group)
        return;
    const auto country = int32_t(ChosenValue(*countryNames, 0));
    // All has the value 0 and wipes the mask. From there the first country narrows it: 0 with kor
    // gives 1, so kor alone, and jpn added to that gives 5.
    group->country = country ? group->country | country : 0;
    ListCountries(*group);
}

void cltDevGM_NPCGroup::DeleteCountry()
{
    NPCGroup* const group = GetGroup(side);
    // The row for all countries has the value 0 and cannot be deleted, just as when nothing is
    // chosen.
    if (const auto country = int32_t(ChosenValue(*countries, 0)); group && country)
    {
        cltNPCManagerCommon::RemoveCountry(*group, country);
        ListCountries(*group);
    }
}

// --- Searches and whole maps -----------------------------------------------------------------------------------------

void cltDevGM_NPCGroup::Find()
{
    // An empty box gives 0 and lifts the filter, which is how ClearSearch works. ListAll then
    // applies the kind to the counts and to both group lists.
    kind = search->GetLength() ? pclLogic->GetKindInfoSet().FindKindIndexByName(search->GetText()) : 0;
    ListAll();
}

void cltDevGM_NPCGroup::ClearSearch()
{
    search->ClearText();
    Find();
}

void cltDevGM_NPCGroup::MoveMap()
{
    const int32_t to = NumberIn(*newMap);
    if (map < 0)
        return;
    // 0 is a valid map, so an empty box is tested by its length and not by its number.
    if (!newMap->GetLength() || to < 0 || to >= cltMapManager::kMaps)
        return Note(u"Error", u"mapindex");
    // Moves the groups of the current side; those of the other side stay on the old map.
    groups.ReplaceMapOfGroups(side, map, to);
    newMap->ClearText();
    ListAll();
}

void cltDevGM_NPCGroup::CopyMap()
{
    const int32_t from = NumberIn(*copyMaps[0]), to = NumberIn(*copyMaps[1]);
    // Bad or empty numbers end this without a message, unlike in MoveMap. The chosen map plays no
    // part; the two boxes alone name the source and the target.
    if (!copyMaps[0]->GetLength() || !copyMaps[1]->GetLength() || std::min(from, to) < 0 ||
        std::max(from, to) >= cltMapManager::kMaps)
        return;
    // If both numbers are the same, a single loop would meet its own copies on the way and copy
    // them again.
    std::vector<int32_t> places; // first: copies may stand on the same map
    for (int32_t place = 1; place < cltNPCManagerCommon::kGroups; place++)
        if (const NPCGroup* const group = groups.GetGroup(side, place); group && group->map == from)
            places.push_back(place);
    // A copy starts on the map of its original and is moved here. Where no group comes back for
    // the new place, it is skipped and the others go on.
    for (const int32_t place : places)
        if (NPCGroup* const copy = groups.GetGroup(side, groups.CopyGroup(side, side, place)))
            copy->map = to;
    ListAll();
}

void cltDevGM_NPCGroup::SwitchMapButtons()
{
    // These are the boxes and buttons that move or copy whole maps, with 2492 the second box of
    // copyMaps. OnOpen calls this as well, so they agree with the tick from the start.
    for (const int32_t control : { 2389, 2390, 2491, 2492, 2493 })
        if (CDUIControl* const found = FindControl(control))
            found->SetEnabled(!locked->IsChecked());
}

void cltDevGM_NPCGroup::PurgeKinds()
{
    groups.PurgeUnknownKinds();
    ListAll();
    // ListAll does not touch the list of members, which may still show the kinds that were just
    // removed.
    if (const NPCGroup* const group = GetGroup(side))
        ListMembers(*group);
}

void cltDevGM_NPCGroup::Load()
{
    // Reads both sides, whichever is current; OnOpen uses this, too. The lists must be filled
    // again afterwards, as their rows stand for places in the table.
    groups.LoadGroups(cltNPCManagerCommon::kBothSides, false);
    ListAll();
}

void cltDevGM_NPCGroup::Save() { groups.SaveGroups(); }
