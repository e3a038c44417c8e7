// The commands of game masters and the words of their tools.
#include "core/Format.h"
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/texts/DemoText.h"
#include "demo/world/Battlefield.h"
#include "tools/GroupItemTable.h"

#include <algorithm>
#include <string>

using namespace demo;

namespace
{
    // A row of the command table. Both text and text + 1 must be among GameMasterCommands, because
    // WriteCommands writes the two numbers for every command.
    struct Command
    {
        const char16_t *name, *level, *tool; // in the game's words
        int32_t text;                        // what it does; the next one is an example
    };
}

// The texts go up in tens, which leaves room for each pair: ci explains itself with 9213 and gives
// its example with 9214. A command that opens no tool says NULL.
static constexpr Command kCommands[] = {
    { u"where", u"GAMEMASTER_LV0+DEVELOPER_LEVEL", u"NULL", 9203 },
    { u"ci", u"GAMEMASTER_LV0", u"GM_CI", 9213 },
    { u"cmext", u"GAMEMASTER_LV0", u"GM_CMEXT", 9223 },
    { u"quest", u"GAMEMASTER_LV0", u"QUESTINFO", 9233 },
    { u"order", u"GAMEMASTER_LV0", u"GM_ORDER", 9243 },
    { u"profile", u"DEVELOPER_LEVEL", u"PROFILEINFO", 9253 },
    { u"npcgroup", u"DEVELOPER_LEVEL", u"GM_NPCGROUP", 9263 },
    { u"weather", u"DEVELOPER_LEVEL", u"WEATHER", 9273 },
    { u"charitem", u"DEVELOPER_LEVEL", u"CHARITEMINFO", 9283 },
    { u"groupitem", u"DEVELOPER_LEVEL", u"GROUPITEMINFO", 9293 },
    { u"eventchar", u"DEVELOPER_LEVEL", u"EVENTCHARINFO", 9303 },
    { u"indunmonster", u"DEVELOPER_LEVEL", u"INDUNMONSTER", 9313 },
    { u"bfobject", u"DEVELOPER_LEVEL", u"BF_OBJECT", 9323 },
    { u"bftrigger", u"DEVELOPER_LEVEL", u"BF_TRIGGER", 9333 },
    { u"bfgroup", u"DEVELOPER_LEVEL", u"BF_GROUP", 9343 },
};

// Holds a pair of texts for each of kCommands, from 9203 and 9204 up to 9343 and 9344. Where a
// command has no example the second text is empty but still listed, since the command table refers
// to it all the same.
DEMO_TEXTS(GameMasterCommands, { 15, 298, u"For level %s" },
    { 15, 323, u"/#order#\\r\\r#explain#\\r#example#\\r\\rFor level #needlevel#. #can##use#" },
    { 15, 366, u"It can be used." }, { 15, 367, u"It is closed." }, { 15, 369, u"" },
    { 15, 9203, u"Says where you are." }, { 15, 9204, u"/where" }, { 15, 9213, u"Gives somebody an item." },
    { 15, 9214, u"/ci 0 Sword 1 5 0 0 0 101" }, { 15, 9223, u"Makes monsters appear." },
    { 15, 9224, u"Choose up to nine of them." },
    { 15, 9233, u"Shows the quests of a character, and passes or resets them." }, { 15, 9234, u"" },
    { 15, 9243, u"Says the commands of a file." }, { 15, 9244, u"Each in a line of its own." },
    { 15, 9253, u"Measures how long the game's functions run." }, { 15, 9254, u"" },
    { 15, 9263, u"Edits the monsters and people on the maps." }, { 15, 9264, u"" },
    { 15, 9273, u"Edits the weather of the maps." }, { 15, 9274, u"" },
    { 15, 9283, u"Edits what monsters drop and how strong they are." }, { 15, 9284, u"" },
    { 15, 9293, u"Edits the groups of items that monsters drop." }, { 15, 9294, u"" },
    { 15, 9303, u"Edits the squads that events bring." }, { 15, 9304, u"" },
    { 15, 9313, u"Edits the monsters of dungeons." }, { 15, 9314, u"" },
    { 15, 9323, u"Places the objects of a battlefield." }, { 15, 9324, u"" },
    { 15, 9333, u"Edits what happens on a battlefield." }, { 15, 9334, u"" },
    { 15, 9343, u"The form of a battlefield's monster." }, { 15, 9344, u"" });

// The names between # and the marks with % are places for values, so a new wording has to keep
// them, and those with % in the same order and of the same kind.
DEMO_TEXTS(GameMasterTools, { 15, 282, u"#index#. player #charunique#" },
    { 15, 283, u"#index#. spectator #charunique#" }, { 15, 288, u"Loaded." }, { 15, 290, u"Saved." },
    { 15, 291, u"Saved." }, { 15, 292, u"#index# #monstername# Lv#level#, #itemname# x#itemnum# (R#itemrank#)" },
    { 15, 293, u"#index# #monstername# Lv#level#" }, { 15, 294, u"Delete" },
    { 15, 295, u"Delete this set and its places?" }, { 15, 296, u"empty" }, { 15, 312, u"Cheats : %d" },
    { 15, 403, u"%s, level %d\\r%s x %d" }, { 15, 448, u"%s, level %d %s" },
    { 21, 410, u"This index holds ten kinds." }, { 21, 411, u"Their chances are more than 100%." },
    { 21, 412, u"Weather" }, { 21, 413, u"Choose one of the list first." }, { 21, 414, u"The index does not hold it." },
    { 21, 415, u"Corners, index and map are needed." }, { 21, 433, u"There are a hundred areas." });

// What the trigger editor offers: category, kind, type, up to fourteen parameters, and words about it.
static bool WriteTriggerForms()
{
    // The parameters are one string with tabs between the names, so that it goes into the row as
    // it is and fills as many columns as it has names.
    struct Form
    {
        const char16_t *category, *kind, *type, *parameters, *words;
    };
    // Every row gets this many parameter columns, whatever its form takes, so that the words about
    // it stand in the same column throughout.
    constexpr int32_t kParameters = 14;
    static constexpr Form forms[] = {
        { u"일반", u"TRIGGER", u"STARTWAR", u"", u"When the fight begins." },
        { u"일반", u"TRIGGER", u"MONSTERKILL2", u"CHARKIND\tCOUNT", u"When so many of a kind have fallen." },
        { u"일반", u"TRIGGER", u"AREAENTER", u"AREAINDEX\tALLY", u"When a side enters an area." },
        { u"일반", u"TRIGGER", u"COUNTDOWN", u"TIME", u"When the time is over." },
        { u"일반", u"ACTION", u"VICTORYWAR", u"", u"The players win." },
        { u"일반", u"ACTION", u"SHOWTEXT", u"TEXTINDEX", u"Says something." },
        { u"일반", u"ACTION", u"DELETEFOG", u"AREAINDEX", u"Lifts the fog from an area." },
        { u"캐릭터", u"TRIGGER", u"HPCHECK", u"CHARKIND\tHP", u"When one is that weak." },
        { u"캐릭터", u"ACTION", u"MONSTERERASE", u"CHARKIND", u"They leave." },
        { u"카메라", u"ACTION", u"CAMERAMOVE", u"AREAINDEX\tACTIONTIME", u"Looks at an area." },
    };
    std::u16string rows;
    for (const Form& form : forms)
    {
        const std::u16string_view parameters = form.parameters;
        // There is one name more than there are tabs: CHARKIND and COUNT have one tab between them
        // and make 2. An empty string has no tab either, and would be taken for one name without
        // the test.
        const auto given = parameters.empty() ? 0 : std::ranges::count(parameters, u'\t') + 1;
        rows += Format(u"%s\t%s\t%s\t%s", form.category, form.kind, form.type, parameters);
        // Fills up to 14 columns. Two names are followed by twelve times NONE. An empty string has
        // already taken one column in the line above, an empty one, so counting starts at 1 and
        // thirteen follow; starting at 0 would push the words one column too far.
        for (auto i = std::max<int64_t>(given, 1); i < kParameters; i++)
            rows += u"\tNONE";
        // The words close the row as its 18th column, after three of the form itself and fourteen
        // of parameters.
        rows += Format(u"\t%s\r\n", form.words);
    }
    return SaveRows(u"LANG\\KOR\\COMMAND\\TbsTriggerCategory.ndt", u"category\tkind\ttype\tparameters\twords", rows);
}

static bool WriteRooms()
{
    // The last of these columns is also the width of the row, so objects serves for both.
    constexpr int32_t map = 3, triggers = 34, objects = 57; // columns
    TableRow row(objects);
    // The table has a single room. Its map is kFieldMap, the same constant that the rest of the
    // demo takes from the battlefield.
    row.Set(map, kFieldMap).Set(triggers, 1).Set(objects, 3);
    return SaveRows(u"Serverinfo\\eng\\BattleField\\BattleFieldRoomInfo.ndt", u"57 columns", row.Text());
}

// What monsters drop, as their tool reads it: a row for each thing, without those that do not apply.
static bool WriteDrops()
{
    // Two tables are written here: the groups through GroupItemTable, and what each monster drops
    // as plain rows.
    GroupItemTable groups;
    // A reference into the table itself, so what is set below is what Save writes.
    MonsterItemGroup& forest = *groups.Get(0);
    forest.name = u"Forest";
    forest.bands[0].level = 1;
    // Number 104 is the hunting bow, which the wolf also drops in the rows below.
    forest.bands[0].drops[0] = { .unique = 104, .rate = 200, .max = 1, .min = 1 };
    // The wolf drops two things and so takes two rows with the same kind, name and drop numbers;
    // SubIndex counts them, 0 for the bow and 1 for the armour. Each row must have the 15 columns
    // of the heading.
    return groups.Save(GroupItemTable::Form::Text) &&
           SaveRows(u"CharInfo\\CharItemInfo.ndt",
               u"Kind\tMonsterName\tDropMin\tDropMax\tCase\tUnique\tProbability\tItemName\tItemMin\tItemMax\tQuestUnique\tMaxItemNum\tEquipType\tRank\tSubIndex",
               u"301\tFox\t1\t1\t0\t101\t150\tSword\t1\t1\t0\t0\t0\t0\t0\r\n"
               u"302\tWolf\t1\t2\t0\t104\t300\tHunting bow\t1\t1\t0\t0\t0\t0\t0\r\n"
               u"302\tWolf\t1\t2\t0\t152\t100\tArmour\t1\t1\t0\t0\t0\t0\t1\r\n");
}

static bool WriteCommands()
{
    // SaveTable is given the whole text, so the heading and the marks around the data are written
    // here and the end mark is added when saving.
    std::u16string table = u"// commands\r\n<data>\r\ncommand\tlevel\ttool\texplain\texample\tusable\tvalue\r\n";
    // Each command is marked as usable, with the value 0.
    for (const Command& command : kCommands)
        table += Format(u"%s\t%s\t%s\t%d\t%d\tTRUE\t0\r\n", command.name, command.level, command.tool, command.text,
            command.text + 1);
    // The tables are written one after the other and the first failure stops the rest, so a false
    // result can leave some of them written and others not.
    return SaveTable(u"LANG\\eng\\Command\\GMCommandInfo.ndt", table + u"<end>\r\n") && WriteTriggerForms() &&
           WriteRooms() && WriteDrops();
}
DEMO_PART(GameMasters, WriteCommands);
