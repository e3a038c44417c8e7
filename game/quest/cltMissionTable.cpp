/*
 * Reads three sections of one mission file into rows and answers searches over them. The
 * constructor does all the reading, turning names into numbers on the way, so searches compare
 * integers only. Afterwards just the values of the start rows change, through SetStartValues.
 * Searches run from the front, so the first of several equal rows is the one found.
 */
#include "game/quest/cltMissionTable.h"

#include "base/ReadTable.h"
#include "core/Case.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"

#include <algorithm>
#include <iterator>

// In their numbers' order from 1 on; only 47 stands elsewhere.
int32_t cltMissionTable::GetMissionTypeFromName(const char16_t* name)
{
    // The position is the number, so a new name belongs at the end: inserting one earlier would
    // shift all later types and break the numbers in FindTargetColumn.
    static constexpr std::u16string_view names[] = { u"COMMONBATTLE", u"MONSTERKILL", u"ITEM_USE", u"TBSBATTLE",
        u"MISSIONTBSBATTLE", u"PARTYBATTLE", u"TMBATTLE", u"TMBATTLE_WIN", u"TMBATTLE_OBSERVE", u"PERSONINDUN",
        u"GUILDINDUN", u"NATURALINDUN", u"RAUDINDUN", u"ENCHAMT", u"REPAIR", u"DISSOLVE", u"ANALYSIS", u"GETHERING",
        u"SUPPEROPEN", u"SUPPEREAT", u"G_RESTBUFF", u"G_GOODEYE", u"T_CRAFTINS", u"G_CRAFTINS", u"T_MOBINS",
        u"G_MOBINS", u"T_ORIGININS", u"G_ORIGININS", u"QUEST", u"CRAFT", u"CRAFTWORK", u"NPC_HARWARD", u"NPC_VULCANUS",
        u"MARKET", u"AUCTION", u"TRAIDINGPOST", u"FIGHTGAME", u"FISHING", u"TRAVELINGSOL", u"BOARDWRITE", u"DIARY",
        u"NPC_Columbus", u"NPC_Demere", u"NPC_Wildcat", u"NPC_Livingston", u"NPC_Concourt", u"NPC_MEDICI", u"U_PACK",
        u"U_TREASUREMAP", u"U_ACTIVESCROLL", u"MHCRAFT", u"NPC_HEYCHO", u"ITEM_HAVE", u"QUIZ", u"VILLAGE", u"WILL",
        u"SUMMON", u"SEARCH" };
    // A null name matches nothing and ends as -1; the check comes first because a view cannot be
    // made from null.
    const auto found = std::ranges::find_if(
        names, [&](std::u16string_view each) { return name && EqualNoCase(each, std::u16string_view(name)); });
    // MONSTERKILL stands at index 1 and so becomes type 2.
    return found == std::end(names) ? -1 : int32_t(found - names) + 1;
}

// Which of the last six columns says what the mission is about.
static int32_t FindTargetColumn(int32_t type)
{
    static constexpr struct
    {
        // Types are the numbers from GetMissionTypeFromName, columns count from 0 within the six.
        // ITEM_USE (3) and ITEM_HAVE (53) share column 1.
        int32_t type, column;
    } columns[] = { { 2, 0 }, { 3, 1 }, { 53, 1 }, { 57, 2 }, { 54, 3 }, { 55, 4 }, { 30, 5 } };
    for (const auto& column : columns)
        if (column.type == type)
            return column.column;
    return -1;
}

cltMissionTable::cltMissionTable()
{
    const std::u16string path = LanguagePath(u"Mission/Mission.ndt");
    std::u16string name, starter, kind;
    int32_t targets[6];
    MissionRow mission;
    const auto addMission = [&]
    {
        // The type must be known before the target, as it decides which of the six cells is kept;
        // the other five are dropped.
        mission.type = GetMissionTypeFromName(name.c_str());
        const int32_t column = FindTargetColumn(mission.type);
        mission.target = column < 0 ? -1 : targets[column];
        missions.push_back(mission);
    };
    // The arguments follow the order of the cells: index, name, six plain columns, then the six
    // possible targets. The same locals serve for row after row, which is why addMission stores a
    // copy.
    ReadSection(path, nullptr, u"MissionData", addMission, mission.index, name, mission.columns, targets);

    int32_t pair[2];
    ReadSection(
        path, nullptr, u"MissionGroup",
        [&] {
            groups.push_back({ pair[0], pair[1] });
        },
        pair);

    MissionStart start;
    const auto addStart = [&]
    {
        start.starter = EqualNoCase(starter, u"NPC")    ? MissionStart::kPerson
                        : EqualNoCase(starter, u"ITEM") ? MissionStart::kItem
                                                        : -1;
        // Unknown words become -1, here as for the starter, and the row is still kept.
        // GetStartKind uses 1 for a missing row, so the two cases stay apart.
        start.kind = EqualNoCase(kind, u"Persuasion") ? 0 : -1;
        starts.push_back(start);
    };
    ReadSection(
        path, nullptr, u"StartData", addStart, start.index, starter, start.value, start.column4, kind, start.column6);
}

// The pointer leads into the table's own vector, which does not grow after construction, so it
// holds as long as the table does.
const MissionRow* cltMissionTable::FindMission(int32_t index) const
{
    const auto found = std::ranges::find(missions, index, &MissionRow::index);
    return found == missions.end() ? nullptr : &*found;
}

const MissionStart* cltMissionTable::FindStartRow(int32_t index) const
{
    const auto found = std::ranges::find(starts, index, &MissionStart::index);
    return found == starts.end() ? nullptr : &*found;
}

int32_t cltMissionTable::FindStartIndex(int32_t starter, int32_t value) const
{
    const auto found = std::ranges::find_if(
        starts, [&](const MissionStart& start) { return start.starter == starter && start.value == value; });
    return found == starts.end() ? -1 : found->index;
}

int32_t cltMissionTable::GetStartKind(int32_t index) const
{
    const MissionStart* const start = FindStartRow(index);
    return start ? start->kind : 1;
}

// Writes to every row with this index, not just the first; an unknown index changes nothing.
void cltMissionTable::SetStartValues(int32_t index, const std::array<int32_t, 8>& values)
{
    for (MissionStart& start : starts)
        if (start.index == index)
            start.values = values;
}

// Compares the characters exactly, with upper and lower case distinct; a null text is never equal.
bool cltMissionTable::IsQuizTextEqual(int32_t textId, const char16_t* text)
{
    return text && std::u16string_view(GetText_Quiz(textId)) == text;
}
