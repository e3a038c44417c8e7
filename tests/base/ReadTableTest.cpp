/*
 * Reads tables from files and from text in memory. ReadTable, ReadSection and ReadAnyTable fill
 * the given variables from a row's columns in order and then call the row function. NDataLoader
 * handles tables with a data block and can write them back, while NDataReader moves through
 * sections and elements line by line. Shared rules show up throughout: names ignore case, a
 * missing cell gives the type's empty value, and surplus cells are ignored.
 */
#include "base/ReadTable.h"

#include "base/ReadKeyValue.h"
#include "core/Format.h"
#include "platform/Prompt.h"
#include "tests/TestFolder.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

TEST(ReadTable, FillsVariablesByTheirTypes)
{
    TestFolder folder;
    // The second row tests the limits: 300 does not fit into int8_t and becomes 300 - 256 = 44,
    // "x" ends the number, and the missing last cells give zeros. The empty line is a row too, but
    // nothing behind the end mark is read.
    folder.InstallWide(u"CharInfo/Test.ndt", u"// kinds\r\n<DATA>\r\nIndex\tKey\tRate\r\n"
                                             u"7\tONE\t-12\t2.5\tff\tTRUE\tSword\t1\t2\t3\trest\r\n"
                                             u" +300x\t\t0\t-1e3\t0x10\t 1 \tA long name\r\n"
                                             u"\r\n"
                                             u"<End>\r\n99\tBEHIND\r\n");
    int8_t small;
    std::u16string key;
    int64_t rate;
    double real;
    HexCell hex;
    bool truth;
    // Five letters and the terminator, so "A long name" becomes "A lon".
    char name[6];
    int32_t three[3];
    std::vector<std::string> rows;
    EXPECT_TRUE(ReadTable(
        u"charinfo\\test.ndt", "Test",
        [&]
        {
            rows.push_back(Format("%d|%s|%I64d|%g|%I64u|%d|%s|%d,%d,%d", small, key, rate, real, hex.value, truth, name,
                three[0], three[1], three[2]));
        },
        small, key, rate, real, hex, truth, name, three));
    EXPECT_THAT(
        rows, ElementsAre("7|ONE|-12|2.5|255|1|Sword|1,2,3", "44||0|-1000|16|1|A lon|0,0,0", "0||0|0|0|0||0,0,0"));
}

TEST(ReadTable, SaysWhichTableFailed)
{
    TestFolder folder;
    folder.InstallWide(u"A/Empty.ndt", u"\r\n");
    folder.InstallWide(u"A/NoTable.ndt", u"// a comment only\r\nand a line\r\n");
    // Takes the messages in place of the player, so they can be compared afterwards.
    platform::ScriptedPrompts prompts;
    int32_t value;
    // A file without content is a table without rows, not an error; text without a table is one.
    EXPECT_TRUE(ReadTable(
        u"A/Empty.ndt", "Load", [] {}, value));
    EXPECT_FALSE(ReadTable(
        u"A/NoTable.ndt", "Load", [] {}, value));
    EXPECT_FALSE(ReadTable(
        u"A\\Missing.ndt", { "Load", "Other text" }, [] {}, value));
    // Without a caption the failure is only returned, so two messages are expected for three
    // failures.
    EXPECT_FALSE(ReadTable(
        u"A/Silent.ndt", nullptr, [] {}, value));
    std::vector<std::u16string> shown;
    for (const auto& prompt : prompts.Shown())
        shown.push_back(prompt.caption + u": " + prompt.text);
    EXPECT_THAT(shown, ElementsAre(u"Load: LoadFail NoTable.ndt", u"Load: Other text"));
}

TEST(ReadTable, CutsTextsOfACodePageByWholeCharacters)
{
    NDataLoader table;
    table.LoadFromText(u"<data>\r\n\r\na가나\r\n<end>");
    // The text takes 1 + 2 + 2 bytes in the code page, but there is room for four. The last letter
    // is dropped whole instead of being split.
    char text[5];
    ASSERT_TRUE(table.ReadRow(text));
    EXPECT_STREQ(text, "a\xB0\xA1");
}

TEST(NDataLoader, ReadsBlocksAndKeyedValues)
{
    NDataLoader table;
    table.LoadFromText(
        u"[Default Language]\r\nkor\r\n<Form>\r\nx\r\n<Count>\r\n2\r\n1\r\n2\r\n<end>\r\n[Data]\r\nh\r\n9\r\n");
    char16_t language[3];
    EXPECT_TRUE(table.ReadKeyed(u"[default language]", language));
    EXPECT_EQ(std::u16string(language), u"ko");
    EXPECT_FALSE(table.ExpectLine(u"<Form>")); // that would be the line after the next
    int32_t value = 0;
    EXPECT_TRUE(table.ExpectLine(u"<Count>"));
    EXPECT_TRUE(table.ReadRow(value));
    EXPECT_EQ(value, 2);
    // Passes the 1, so the next row read is the second 2.
    table.SkipLines(1);
    EXPECT_TRUE(table.ReadRow(value));
    EXPECT_FALSE(table.ReadRow(value));
    EXPECT_TRUE(table.IsEnd());
    // The end mark had closed the table; this opens the lines behind it again. FindDataBegin then
    // also passes the heading "h".
    table.RestoreEnd();
    EXPECT_TRUE(table.FindDataBegin());
    EXPECT_TRUE(table.ReadRow(value));
    EXPECT_EQ(value, 9);
    // A search without success leaves the table at its end.
    EXPECT_FALSE(table.FindLine(u"<Missing>"));
    EXPECT_TRUE(table.IsEnd());
}

TEST(NDataLoader, WritesATableBackWithOtherCells)
{
    TestFolder folder;
    folder.InstallWide(
        u"T.ndt", u"// head\r\n<data>\r\nNum\tMaxAtk\tAtk\tText\r\n1\t10\t20\tA\r\n2\t11\t21\tB\r\n<end>\r\n");
    NDataLoader table;
    ASSERT_TRUE(table.LoadFile(u"T.ndt"));
    ASSERT_TRUE(table.FindDataBegin());
    ASSERT_TRUE(table.SaveBegin(u"T.ndt"));
    // A second save is refused while one is under way.
    EXPECT_FALSE(table.SaveBegin(u"T.ndt"));
    table.WriteHead();
    EXPECT_EQ(table.FindHeaderColumn(u"text"), 3);
    EXPECT_EQ(table.FindHeaderColumn(u"Atk"), 2) << "not the end of MaxAtk";
    EXPECT_EQ(table.FindHeaderColumn(u"None"), -1);
    // The order matters: the head is written first, then the place is marked from which EndRow
    // copies the cells that were not replaced.
    table.MarkWritePosition();
    int32_t number;
    while (table.ReadRow(number))
    {
        table.WriteColumn(1, Format(u"%d", number * 100));
        if (number == 2)
            table.WriteColumn(3, u"last");
        table.EndRow();
    }
    table.WriteEndTag();
    ASSERT_TRUE(table.SaveEnd());

    NDataLoader again;
    ASSERT_TRUE(again.LoadFile(u"T.ndt"));
    std::u16string cells[4];
    // Only columns 1 and 3 were written, so the others must hold what the first file had.
    ASSERT_TRUE(again.ReadRow(cells));
    EXPECT_THAT(cells, ElementsAre(u"1", u"100", u"20", u"A"));
    ASSERT_TRUE(again.ReadRow(cells));
    EXPECT_THAT(cells, ElementsAre(u"2", u"200", u"21", u"last"));
    EXPECT_FALSE(again.ReadRow(cells));
}

TEST(ReadSection, TakesTheRowsOfOneSection)
{
    TestFolder folder;
    const std::u16string_view text = u"// first\r\n[Other]\r\nX\t1\r\n[ Kinds ] // here\r\n# no\r\n\r\n"
                                     u"  A\t1\tmore\r\nB\r\nC\t3 // stays\r\n[Next]\r\nD\t4\r\n";
    folder.InstallWide(u"W.ndt", text);
    // Letter by letter is enough here, as the text is plain ASCII.
    folder.Install(u"A.txt", std::string(text.begin(), text.end()));
    for (const char16_t* path : { u"W.ndt", u"A.txt" })
    {
        std::u16string key, all;
        int32_t value;
        char16_t more[8];
        // Gives -1 instead of 0 where the cell is missing, as in all three rows.
        NumberOr<-1> last;
        EXPECT_TRUE(ReadSection(
            path, nullptr, u"kinds", [&] { all += Format(u"%s%d%s%d ", key, value, more, last.value); }, key, value,
            more, last));
        EXPECT_EQ(all, u"A1more-1 B0-1 C3-1 ") << "nothing of the row above, nor of what the variables were";
    }
}

TEST(ReadAnyTable, TakesBothForms)
{
    TestFolder folder;
    // A marked data block with a heading row, bare rows up to the next section, and a section with
    // a remark inside: each must give the same two rows.
    for (std::u16string_view text : { u"// all\r\n<data>\r\nKey\tRate\r\nA\t1\r\nB\t2\r\n<end>\r\n",
             u"// all\r\nA\t1\r\nB\t2\r\n[Next]\r\nC\t3\r\n", u"[Any]\r\nA\t1\r\n// no\r\nB\t2\r\n" })
    {
        folder.InstallWide(u"T.ndt", text);
        std::u16string key, all;
        int32_t rate;
        EXPECT_TRUE(ReadAnyTable(
            u"T.ndt", nullptr, [&] { all += Format(u"%s%d ", key, rate); }, key, rate));
        EXPECT_EQ(all, u"A1 B2 ");
    }
}

TEST(NDataReader, FindsElementsAndCountsRows)
{
    NDataReader reader;
    reader.LoadFromText(u"[One]\n1\n<a>\n2\n3\n<b>\n4\n[Two]\n5\n<c>\n6", NDataReader::kElements);
    // Counts the rows of the section's elements too, but not the element lines: 1, 2, 3 and 4.
    EXPECT_EQ(reader.CountRows(u"one"), 4);
    EXPECT_EQ(reader.CountRows(u"ONE", u"A"), 2);
    EXPECT_EQ(reader.CountRows(u"None"), 0);
    int32_t value;
    ASSERT_TRUE(reader.FindSection(u"One", u"c")); // also behind the section
    ASSERT_TRUE(reader.ReadRow(value));
    EXPECT_EQ(value, 6);
    ASSERT_TRUE(reader.BeginSection(u"Two"));
    ASSERT_TRUE(reader.ReadRow(value));
    ASSERT_TRUE(reader.ReadRow(value)); // it does not move on
    EXPECT_EQ(value, 5);
    reader.NextLine();
    // The next line is "<c>", which is no row.
    EXPECT_FALSE(reader.ReadRow(value));

    reader.LoadFromText(u"<One>\r\n\ta\tb\t\r\n<Two>\r\n", NDataReader::kAngleSections);
    ASSERT_TRUE(reader.BeginSection(u"One"));
    // The leading tab is dropped, while the one at the end opens an empty last column.
    EXPECT_THAT(reader.GetRowColumns(), ElementsAre(u"a", u"b", u""));
    reader.NextLine();
    EXPECT_TRUE(reader.IsEnd());
}

TEST(NDataReader, ReadsTheFirstRowsWithAndWithoutAHeading)
{
    for (std::u16string_view text : { u"// all\n[Any]\n1\n[Next]\n2", u"// all\n1\n[Next]\n2" })
    {
        NDataReader reader;
        reader.LoadFromText(text);
        int32_t value;
        ASSERT_TRUE(reader.BeginFirstSection());
        ASSERT_TRUE(reader.ReadRow(value));
        EXPECT_EQ(value, 1);
        reader.NextLine();
        // The next heading counts as the end until BeginNextSection steps over it.
        EXPECT_TRUE(reader.IsEnd());
        ASSERT_TRUE(reader.BeginNextSection());
        ASSERT_TRUE(reader.ReadRow(value));
        EXPECT_EQ(value, 2);
    }
}

TEST(ReadKeyValue, FindsWhatStandsBehindAnEqualsSign)
{
    NDataReader reader;
    reader.LoadFromText(u"Speed=1\r\n[One]\r\n// Speed=2\r\n\tSPEED\t=\t4.5 \r\nSpeed=5\r\n[Two]\r\nHeight=6\r\n");
    std::u16string_view value;
    // The line before the section and the remark are passed over, and the first match wins against
    // the later "Speed=5". Blanks around name and value are dropped.
    EXPECT_TRUE(ReadKeyValue(reader, u"One", u"Speed", value));
    EXPECT_EQ(value, u"4.5");
    EXPECT_FALSE(ReadKeyValue(reader, u"One", u"Height", value)) << "stands in the next section";
    EXPECT_FALSE(ReadKeyValue(reader, u"Three", u"Speed", value));
}

TEST(NDataReader, TakesAnyTextForAnEmptyTable)
{
    for (std::u16string_view text : { u"", u"\r", u"[", u"<", u"/", u"[A", u"[A]" })
    {
        NDataReader reader;
        reader.LoadFromText(text, NDataReader::kElements);
        int32_t value;
        // The results are ignored: whatever the searches find in these fragments, the reader must
        // end up without a row and at its end.
        reader.FindSection(u"A", u"a");
        reader.FindSection(u"A", u"");
        EXPECT_FALSE(reader.ReadRow(value));
        EXPECT_TRUE(reader.IsEnd());
    }
}
