// The tools of developers and game masters: what they ask of the server, and what they write.
#include "core/Utf.h"
#include "dialogs/menu/CFGameMasterDlg.h"
#include "game/battlefield/cltBFTriggerManager.h"
#include "game/char/cltCharClient.h"
#include "game/common/Language.h"
#include "game/quest/QuestMessages.h"
#include "net/GameMsg.h"
#include "net/records/GameMaster.h"
#include "platform/File.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "tools/GroupItemTable.h"
#include "tools/IndunMonsterFiles.h"
#include "tools/MonsterDropTable.h"
#include "tools/TableDocument.h"
#include "tools/TriggerDocument.h"
#include "tools/cltDEVBFTriggerSub.h"
#include "tools/cltDevCharInfo.h"
#include "tools/cltDevGM_cmext.h"
#include "tools/cltDevWeather.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"

#include <gtest/gtest.h>

namespace
{
    // Each test starts with a client and a small model of its own and works the tools from
    // outside, by the numbers of their windows and controls.
    struct DevTools : testing::Test
    {
        template <class T>
        T& Control(WindowId dialog, int32_t control)
        {
            // The cast to a reference throws when the control is of another type, so a wrong
            // number fails at once. The tool must be open and have the control, as neither pointer
            // is checked.
            return dynamic_cast<T&>(*client.GetDialog(dialog)->FindControl(control));
        }
        void Press(WindowId dialog, int32_t control)
        {
            const CDUIControl& button = *client.GetDialog(dialog)->FindControl(control);
            // The click goes to the middle of the button on the screen: the window's place, the
            // button's place in it and half its size. A window at 100 with a button at 150 that is
            // 20 wide gives 260. Whatever lies over that point catches the click instead.
            client.Click({ button.GetDialog()->GetX() + button.GetX() + button.GetWidth() / 2,
                button.GetDialog()->GetY() + button.GetY() + button.GetHeight() / 2 });
            client.Frame();
        }

        UiClient client;
        // Has to stand after the client, since it is built from it and must be gone before it.
        SmallModel model{ client };
    };
}

TEST_F(DevTools, OpenAndCloseByTheirNumbers)
{
    for (const int32_t tool : { 0, 1, 2, 3, 4, 5, 7, 8, 9, 10, 11, 12, 14, 17, 18, 19, 21, 25 })
    {
        SCOPED_TRACE(tool);
        EXPECT_TRUE(client.OpenDevTool(tool));
        client.Frame();
        // The same call closes a tool that is open, and its result tells whether the tool is open
        // afterwards: true, then false. Number 6 below yields false at the first call.
        EXPECT_FALSE(client.OpenDevTool(tool));
    }
    EXPECT_FALSE(client.OpenDevTool(6));
    client.GetOrOpenDialog(CFGameMasterDlg::kId)->Show();
    EXPECT_TRUE(client.GetDialog(CFGameMasterDlg::kId)->IsVisible());
}

TEST_F(DevTools, WatchACharacterThatIsNotHere)
{
    client.OpenDevTool(0);
    auto& unique = Control<CDUIEditBox>(cltDevCharInfo::kId, 1208);
    auto& text = Control<CDUIEditBox>(cltDevCharInfo::kId, 1128);
    unique.SetText(u"23500");
    Press(cltDevCharInfo::kId, 1209);
    // 23500 brings up no text at all, whereas 4711 below is watched although no such character is
    // here.
    EXPECT_EQ(text.GetLength(), 0);
    unique.SetText(u"4711");
    Press(cltDevCharInfo::kId, 1209);
    client.Receive(GAMEMSG_RESPONSE_TOUR, TourPlace{ 1, 20, 30, 5 });
    // The second answer moves the place from 20, 30 to 21, 31, but its -1 does not replace the RP
    // of the first, so the text must still end with 5.
    client.Receive(GAMEMSG_RESPONSE_TOUR, TourPlace{ 1, 21, 31, -1 });
    client.Frame(2000);
    const std::u16string shown = text.GetText();
    EXPECT_TRUE(shown.starts_with(u"NO PROPER char"));
    EXPECT_TRUE(shown.ends_with(u"X : 21, Y : 31, RP : 5")) << ToUtf8(shown);
}

TEST_F(DevTools, KeepSetsOfMonstersWithoutTheirNumber)
{
    client.OpenDevTool(4);
    const WindowId id = cltDevGM_cmext::kId;
    // The text itself counts 20 characters, spaces included, so rewording it may carry it over the
    // limit it tests.
    Control<CDUIEditBox>(id, 1606).SetText(u"a name of 20 letters");
    Press(id, 2518);
    EXPECT_EQ(Control<CDUIListBox>(id, 2202).GetCount(), 0); // a letter too long
    client.AnswerQuestion(true);
    client.Frame();
    Control<CDUIEditBox>(id, 1606).SetText(u"wolves");
    Press(id, 2518);
    Press(id, 2468);
    // One set has been kept, which makes 212 bytes. A change to the layout of the file shows here.
    EXPECT_EQ(platform::FileSize(u"Config/CMPOOL.dat"), 8 + 204);
    // The first call closes the tool and the second opens it anew, so the set counted below has to
    // come from what was kept and not from the old list.
    client.OpenDevTool(4);
    client.OpenDevTool(4);
    EXPECT_EQ(Control<CDUIListBox>(id, 2202).GetCount(), 1);
}

TEST_F(DevTools, WriteTheWeatherInFullTables)
{
    client.OpenDevTool(9);
    Press(cltDevWeather::kId, 2393);
    // Nothing was entered before the button was pressed, and yet both files have their full size:
    // it does not depend on how much of a table is filled.
    EXPECT_EQ(platform::FileSize(u"NMap/MapWeatherIndex.dat"), 2104);
    EXPECT_EQ(platform::FileSize(u"NMap/MapWeatherArea.dat"), 2404);
}

TEST_F(DevTools, ACourseKeepsItsMonsterWhenTheNumberIsChanged)
{
    const WindowId editor = cltDEVBFTrigger::kId, form = cltDEVBFTriggerSub::kId;
    constexpr int32_t load = 2559, conditions = 1997, edit = 2100, number = 1606, confirm = 2563;
    // The form takes its fields from this table: the row for MONSTERKILL2 names CHARKIND and
    // COUNT. The test types only the count.
    client.folder.InstallWide(u"LANG/KOR/COMMAND/TbsTriggerCategory.ndt",
        u"// forms\r\n<data>\r\ncategory\tkind\ttype\r\n일반\tTRIGGER\tMONSTERKILL2\tCHARKIND\tCOUNT\r\n<end>\r\n");
    client.OpenDevTool(19);
    Press(editor, load);
    auto& list = Control<CDUIListBox>(editor, conditions);
    // Stops here if the course did not load, because the steps below need a row 0 to select.
    ASSERT_EQ(list.GetCount(), 1);
    list.SetSelectedIndex(0);
    Press(editor, edit);
    Control<CDUIEditBox>(form, number).SetText(u"7");
    Press(form, confirm);
    // The 7 is what was typed, while WOLFF1 was never touched and must come through the form
    // unharmed.
    EXPECT_EQ(std::u16string(list.GetItemText(0, 0)), u"0 : MONSTERKILL2 COUNT : 7,KIND : WOLFF1,");
}

TEST_F(DevTools, ACourseKeepsWhatItsFormCannotShow)
{
    const WindowId editor = cltDEVBFTrigger::kId, form = cltDEVBFTriggerSub::kId;
    constexpr int32_t load = 2559, save = 2560, conditions = 1997, edit = 2100, confirm = 2563;
    // Values the form has no exact way to show. Confirming it untouched must leave these very
    // numbers, not what its fields make of them.
    constexpr int32_t noSide = 8, oneAndAHalf = 1500;
    constexpr const char16_t* file = u"NBattleField/TriggerData/1.TRG";
    client.folder.InstallWide(u"LANG/KOR/COMMAND/TbsTriggerCategory.ndt",
        u"// forms\r\n<data>\r\ncategory\tkind\ttype\r\n일반\tTRIGGER\tAREAENTER\tAREAINDEX\tALLY\r\n"
        u"일반\tTRIGGER\tCOUNTDOWN\tTIME\r\n<end>\r\n");
    TriggerDocument course;
    course.map = 3;
    // The first condition refers to area 1, so the area has to be in the course before it is
    // saved: a course that names a missing area is refused.
    course.GetAreas().push_back({ course.NextArea(), 2, 3, 4, 5 });
    BFTriggerGroup event;
    event.header.id = course.NextEvent();
    for (const char16_t* const type : { u"AREAENTER", u"COUNTDOWN" })
        event.conditions.push_back(CreateBFTrigger(FindTypeId(kTriggerConditions, type)));
    event.conditions[0]->SetNumber(kParamArea, 1);
    event.conditions[0]->SetNumber(kParamAlly, noSide);
    event.conditions[1]->SetNumber(kParamTime, oneAndAHalf);
    course.GetEvents().push_back(std::move(event));
    TriggerDocument::Fault fault;
    // Must be written before the editor loads, as this is the course it is to find. Its two
    // conditions become rows 0 and 1 of the list, in the order they were added.
    ASSERT_TRUE(course.Save(file, fault));

    client.OpenDevTool(19);
    Press(editor, load);
    for (const int32_t row : { 0, 1 })
    {
        Control<CDUIListBox>(editor, conditions).SetSelectedIndex(row);
        Press(editor, edit);
        Press(form, confirm);
        client.GetDialog(form)->Hide(); // which lies over the button
    }
    Press(editor, save);
    client.AnswerQuestion(true);
    // A fresh document sees what is in the file, not what the editor still holds in memory.
    TriggerDocument read;
    ASSERT_TRUE(read.Load(file));
    const auto& kept = read.GetEvents().at(0).conditions;
    EXPECT_EQ(kept[0]->GetNumber(kParamArea), 1);
    EXPECT_EQ(kept[0]->GetNumber(kParamAlly), noSide);
    EXPECT_EQ(kept[1]->GetNumber(kParamTime), oneAndAHalf);
}

TEST(DevToolFiles, GroupsOfItemsSurviveBothForms)
{
    TestFolder folder;
    const platform::ScriptedPrompts prompts;
    platform::MakeFolders(u"Item");
    GroupItemTable table;
    EXPECT_FALSE(table.Load(GroupItemTable::Form::Text));
    table.Get(1)->name = u"[second]"; // the first stays free
    table.Get(1)->bands[0].level = 10;
    // Place 3 is filled while 0 to 2 stay empty, and it is read back at 3. Here a gap is kept,
    // unlike in the drops of a monster.
    table.Get(1)->bands[0].drops[3] = { .unique = 101, .rate = 250, .max = 2, .min = 1 };
    for (const auto form : { GroupItemTable::Form::Text, GroupItemTable::Form::Binary })
    {
        ASSERT_TRUE(table.Save(form));
        GroupItemTable read;
        ASSERT_TRUE(read.Load(form));
        EXPECT_EQ(GroupItemTable::NameOf(*read.Get(1)), u"[second]");
        EXPECT_EQ(read.Get(1)->bands[0].level, 10);
        EXPECT_EQ(read.Get(1)->bands[0].drops[3].rate, 250);
    }
    // One group is filled, but the binary form has its full size.
    EXPECT_EQ(platform::FileSize(u"Item/GroupItemInfo.dat"), 744'000);
}

TEST_F(DevTools, DropsSurviveBothFormsWithWhatIsNotUsed)
{
    const platform::ScriptedPrompts prompts;
    GroupItemTable groups;
    MonsterDropTable table;
    const std::u16string path = u"CharInfo/Test";
    platform::MakeFolders(u"CharInfo");
    // An empty file is enough for the table to load, and the kinds of monsters are there all the
    // same.
    platform::WriteFile(path + u".dat", "");
    ASSERT_TRUE(table.Load(path));
    ASSERT_FALSE(table.GetMonsters().empty());
    const int32_t kind = table.GetMonsters()[0];
    table.Get(kind)->lists.items[2] = { .unique = 101, .rate = 100, .max = 3, .min = 1 }; // behind a gap
    for (const auto list : { MonsterDropTable::kQuestItems, MonsterDropTable::kGroups, MonsterDropTable::kEquipment })
        table.SetUnused(kind, list, true);
    ASSERT_TRUE(table.Save(path, groups));
    EXPECT_EQ(platform::FileSize(path + u".dat"), 4'928'000);
    // The order matters: the first round reads the binary file, the second deletes it, so that
    // loading has to fall back on the text that the same save wrote.
    for (const bool text : { false, true })
    {
        MonsterDropTable read;
        if (text)
            platform::DeleteFile(path + u".dat");
        ASSERT_TRUE(read.Load(path));
        // It was put at place 2 with nothing before it and comes back at 0, since saving closes
        // the gap.
        EXPECT_EQ(read.Get(kind)->lists.items[0].unique, 101);
        EXPECT_EQ(read.Get(kind)->lists.items[0].max, 3);
        EXPECT_FALSE(read.IsUnused(kind, MonsterDropTable::kItems));
        EXPECT_TRUE(read.IsUnused(kind, MonsterDropTable::kQuestItems));
        EXPECT_TRUE(read.IsUnused(kind, MonsterDropTable::kGroups));
        EXPECT_TRUE(read.IsUnused(kind, MonsterDropTable::kEquipment));
    }
}

TEST_F(DevTools, DropsGoIntoTheTableThatWasThere)
{
    const platform::ScriptedPrompts prompts;
    const std::u16string path = u"CharInfo/Test";
    client.folder.InstallWide(path + u".ndt",
        u"// drops\r\n<data>\r\nKind\r\n7777\t-\t1\t2\t0\t102\t50\t-\t1\t1\t0\t0\t0\t0\t0\r\n<end>\r\n");
    MonsterDropTable table;
    ASSERT_TRUE(table.Load(path));
    const int32_t kind = table.GetMonsters().at(0);
    table.Get(kind)->lists.items[0] = { .unique = 101, .rate = 100, .max = 1, .min = 1 };
    ASSERT_TRUE(table.Save(path, GroupItemTable()));
    // Without the binary file the text is read, which must now hold both the new drop and the row
    // of 7777 that stood there before.
    platform::DeleteFile(path + u".dat");
    MonsterDropTable read;
    ASSERT_TRUE(read.Load(path));
    EXPECT_EQ(read.Get(kind)->lists.items[0].unique, 101);
    EXPECT_EQ(read.Get(7777)->lists.items[0].unique, 102) << "a kind of another edition";

    platform::DeleteFile(path + u".ndt");
    client.folder.InstallWide(path + u".ndt", u"no table");
    MonsterDropTable none;
    EXPECT_FALSE(none.Load(path));
    // A failed load also bars this table from saving, so the file keeps its content.
    EXPECT_FALSE(none.Save(path, GroupItemTable())) << "nobody empties what could not be read";
}

TEST(DevToolFiles, TablesKeepWhatIsNotChanged)
{
    TestFolder folder;
    folder.InstallWide(u"t.ndt", u"// remark\r\n<data>\r\nCode\tStr\tNote\r\nA\t1\tx\r\nB\t2\r\n<end>\r\n");
    TableDocument table;
    ASSERT_TRUE(table.Load(u"t.ndt"));
    // Columns are found whatever the case of their letters.
    EXPECT_EQ(table.FindColumn(u"STR"), 1);
    // Line breaks and tabs would split the row, so each of these three characters becomes a space:
    // 2, three spaces, 0.
    table.SetCell(1, 1, u"2\r\n\t0");
    // Row B has two cells and gets no third one: the text is dropped without harm to the rest.
    table.SetCell(1, 2, u"there is no such cell");

    // B moves from row 1 to row 2 and A gets another note. Saving has to put the one change into
    // the file as it is now, finding B again in its new place.
    folder.InstallWide(u"t.ndt", u"// told\r\n<data>\r\nCode\tStr\tNote\r\nC\t3\r\nA\t1\ty\r\nB\t2\r\n<end>\r\nnotes");
    ASSERT_TRUE(table.Save()) << "somebody else has written it meanwhile";
    const std::string bytes = *platform::ReadFile(u"t.ndt");
    // The first unit is the byte order mark, not text, so it is skipped and the length is one
    // less: 100 bytes give 49 characters.
    const std::u16string text(reinterpret_cast<const char16_t*>(bytes.data()) + 1, bytes.size() / 2 - 1);
    EXPECT_EQ(text, u"// told\r\n<data>\r\nCode\tStr\tNote\r\nC\t3\r\nA\t1\ty\r\nB\t2   0\r\n<End>\r\nnotes");
}

TEST(DevToolFiles, DungeonsAndThePoolKeepTheirMonsters)
{
    TestFolder folder;
    platform::MakeFolders(u"Indun");
    IndunMonsterSet set;
    set.kinds[0] = 3500;
    set.worn[0][14].unique = 9;
    IndunDungeon dungeon;
    dungeon.sets = { set };
    dungeon.places = { { .set = 0, .x = 5, .y = 6, .radius = 7, .isBoss = 1 } };
    dungeon.unique = 12;
    ASSERT_TRUE(dungeon.Save(u"cave"));
    IndunDungeon read;
    ASSERT_TRUE(read.Load(u"cave"));
    EXPECT_EQ(read.sets, dungeon.sets);
    EXPECT_EQ(read.places[0].radius, 7);
    EXPECT_EQ(read.unique, 12);

    ASSERT_TRUE(platform::MakeFolders(LanguagePath(u"Indun")));
    // Even an empty file of this name in the edition's folder draws the next save there. Its size
    // tells, growing from 0 to that of a whole dungeon.
    ASSERT_TRUE(platform::WriteFile(LanguagePath(u"Indun/cave.dat"), ""));
    dungeon.unique = 13;
    ASSERT_TRUE(dungeon.Save(u"cave"));
    EXPECT_EQ(platform::FileSize(LanguagePath(u"Indun/cave.dat")), 192'048) << "the game reads the edition's own";

    IndunMonsterPool pool;
    // The same set twice, as equal sets must not be merged into one.
    pool.sets = { set, set };
    ASSERT_TRUE(pool.Save());
    IndunMonsterPool again;
    ASSERT_TRUE(again.Load());
    EXPECT_EQ(again.sets, pool.sets);
}

TEST(DevToolFiles, TriggersAreReadAsTheyWereWritten)
{
    TestFolder folder;
    const ModelWorld world;
    TriggerDocument document;
    document.map = 3;
    document.GetAreas().push_back({ 1, 2, 3, 4, 5 });
    BFTriggerGroup event;
    event.header = { .id = document.NextEvent(), .titleText = 7 };
    // Its count is never set, which is why the description below says COUNT : 0.
    event.conditions.push_back(CreateBFTrigger(kBFMonsterKills));
    event.conditions[0]->SetText(kParamCharKind, u"WOLFF1");
    event.actions.push_back(CreateBFTriggerAction(kBFDeleteFog));
    event.actions[0]->SetNumber(kParamArea, 1);
    document.GetEvents().push_back(std::move(event));
    TriggerDocument::Fault fault;
    ASSERT_TRUE(document.Save(u"1.TRG", fault));
    TriggerDocument read;
    ASSERT_TRUE(read.Load(u"1.TRG"));
    EXPECT_EQ(read.map, 3);
    ASSERT_EQ(read.GetEvents().size(), 1u);
    EXPECT_EQ(read.GetEvents()[0].conditions[0]->GetText(kParamCharKind), u"WOLFF1");
    read.GetEvents().clear();
    // The event that was read had number 1. Although the list is now empty, the document goes on
    // with 2.
    EXPECT_EQ(read.NextEvent(), 2) << "what meant the deleted one must not mean another";
    EXPECT_EQ(DescribeTriggerItem(kTriggerConditions, *document.GetEvents()[0].conditions[0]),
        std::u16string(GetTypeName(kTriggerConditions, kBFMonsterKills)) + u" COUNT : 0,KIND : WOLFF1,");

    document.GetAreas().clear();
    // The action still names area 1, which is gone. The save has to fail with a reason and leave
    // no file behind.
    EXPECT_FALSE(document.Save(u"2.TRG", fault));
    EXPECT_FALSE(fault.text.empty());
    EXPECT_FALSE(platform::FileExists(u"2.TRG"));
}
