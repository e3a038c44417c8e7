/*
 * Checks that text survives the way between UTF-16 in memory and bytes on disk. The code page
 * tests convert directly; those of TextFile, Ini and Settings go through a TestFolder and, for
 * files, compare the exact bytes written. Calls that name no code page use the current one, which
 * has to be 949 for the Korean bytes used here.
 */
#include "platform/TextFile.h"

#include "platform/CodePage.h"
#include "platform/Ini.h"
#include "platform/Settings.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

using namespace platform;

TEST(CodePage, ConvertsBothWays)
{
    // In page 949 the rows C9 and FE are for private use, with 94 characters from A1 to FE in
    // each. They map to 188 code points from U+E000, so the last, FE FE, is U+E0BB.
    const struct
    {
        int page;
        std::string_view bytes;
        std::u16string_view text;
    } cases[] = {
        { 949, "\xB0\xA1\x41\xB3\xAA", u"가A나" },
        { 949, "\x8C\x63\xC9\xA1\xFE\xFE", u"똠\uE000\uE0BB" },
        { 932, "\x83\x5C\xB1", u"ソｱ" },
        { 936, "\xD6\xD0\x80", u"中€" },
        { 950, "\xA4\xA4", u"中" },
        { 874, "\xA1", u"ก" },
        { 1251, "\xC6\xA8", u"ЖЁ" },
        { 1252, "\x80\x81\xFF", u"€\u0081ÿ" },
        { 1258, "\xE2\xFE", u"â₫" },
    };
    for (const auto& c : cases)
    {
        EXPECT_EQ(FromCodePage(c.bytes, c.page), c.text);
        EXPECT_EQ(ToCodePage(c.text, c.page), c.bytes);
    }
    // A lead byte without a valid second byte becomes one question mark; the line feed after it is
    // kept.
    EXPECT_EQ(FromCodePage("\xB0"), u"?");
    EXPECT_EQ(FromCodePage("\xB0\x0A"), u"?\n");
    // The emoji is two UTF-16 units and gives two question marks, the Cyrillic letter one.
    EXPECT_EQ(ToCodePage(u"aЎ😀"), "a???");
    // An unknown page is refused and the current one stays, as the next check shows.
    EXPECT_FALSE(SetCodePage(1));
    EXPECT_EQ(CodePageCharLength('\xB0'), 2);
    // Stored names may be in the code page or already in UTF-8; both must come out as UTF-8.
    for (const char* stored : { "\xB0\xA1.kf", "가.kf" }) // names in models, actors and settings
        EXPECT_EQ(StoredText(stored), "가.kf");
}

TEST(TextFile, KeepsItsEncodingAndLineEnds)
{
    // The UTF-16 bytes hold zeros, so their length, 18, is given. An octal escape ends after three
    // digits: \0001 is a zero byte and the digit 1.
    const struct
    {
        TextEncoding encoding;
        std::string_view bytes;
    } cases[] = {
        { TextEncoding::CodePage, "\xB0\xA1 1\r\n2\r\n" },
        { TextEncoding::Utf8, "\xEF\xBB\xBF\xEA\xB0\x80 1\r\n2\r\n" },
        { TextEncoding::Utf16, std::string_view("\xFF\xFE\x00\xAC \0001\0\r\0\n\0002\0\r\0\n\0", 18) },
    };
    for (const auto& c : cases)
    {
        TestFolder folder;
        // The temporary ends with its statement, so the file is closed before Append opens it.
        // Append must not write a second byte order mark.
        EXPECT_TRUE(TextFile(u"a.txt", TextMode::Write, c.encoding).Print(u"%s %d\n", u"가", 1));
        EXPECT_TRUE(TextFile(u"a.txt", TextMode::Append, c.encoding).Write(u"2\n"));
        EXPECT_EQ(ReadFile(u"a.txt"), c.bytes);

        TextFile file(u"a.txt", TextMode::Read, c.encoding);
        std::u16string line;
        EXPECT_TRUE(file.ReadLine(line));
        EXPECT_EQ(line, u"가 1");
        EXPECT_TRUE(file.ReadLine(line));
        EXPECT_FALSE(file.ReadLine(line));
    }
}

TEST(TextFile, ReadsNumbersUntilOneIsMissing)
{
    TestFolder folder;
    folder.Install(u"GameMode.txt", "2 -7\r\n 13 x 5");
    int32_t a = 0, b = 0, c = 0, d = 9;
    EXPECT_EQ(TextFile(u"GameMode.txt", TextMode::Read).ReadNumbers({ &a, &b, &c, &d }), 3);
    // Reading stops at x, so d keeps its 9; the weights fold the four values into one number,
    // 1439.
    EXPECT_EQ(a * 1000 + b * 100 + c * 10 + d, 2000 - 700 + 130 + 9);
}

TEST(Ini, FindsAndChangesOneKey)
{
    TestFolder folder;
    folder.Install(u"Setting.ini",
        "; note\r\n[Display]\r\n Width = 1280 ; wide\r\nwidth=5\r\nName=\"a b\"\r\n\r\n[Other]\r\nWidth=7");
    Ini ini(u"setting.ini");
    // The first of two equal keys wins, without regard to case, and the note after the value is
    // dropped.
    EXPECT_EQ(ini.Number(u"DISPLAY", u"width"), 1280);
    EXPECT_EQ(ini.Text(u"Display", u"Name"), u"a b");
    EXPECT_EQ(ini.Number(u"Display", u"Height", 720), 720);
    // A key that is there but holds no number gives 0; the default is for a missing key.
    EXPECT_EQ(ini.Number(u"Display", u"Name", 720), 0);

    EXPECT_TRUE(ini.Set(u"Display", u"Height", 900));
    // Outer spaces would be lost on reading, so the value is written in quotes.
    EXPECT_TRUE(ini.Set(u"Other", u"Width", u" 8 "));
    EXPECT_TRUE(ini.Set(u"New", u"Key", -1));
    // A line break in a value would add a key of its own, so it is refused and the file stays as
    // it was.
    EXPECT_FALSE(ini.Set(u"New", u"Key", u"1\r\nOther=2"));
    EXPECT_EQ(ReadFile(u"Setting.ini"),
        "; note\r\n[Display]\r\n Width = 1280 ; wide\r\nwidth=5\r\nName=\"a b\"\r\nHeight=900\r\n\r\n"
        "[Other]\r\nWidth=\" 8 \"\r\n[New]\r\nKey=-1\r\n");
    EXPECT_EQ(Ini(u"Setting.ini").Text(u"Other", u"Width"), u" 8 ");
}

TEST(Settings, SurviveARestart)
{
    TestFolder folder;
    const std::u16string_view key = u"Software\\Quillo\\Kestrovia";
    // A missing value is nullopt, distinct from an empty text or 0; names are found in any case.
    EXPECT_EQ(SettingText(key, u"PATH"), std::nullopt);
    EXPECT_TRUE(SetSetting(key, u"PATH", u"C:\\Kestrovia\\가"));
    EXPECT_TRUE(SetSetting(key, u"VERSION", 12));
    EXPECT_EQ(SettingText(key, u"path"), u"C:\\Kestrovia\\가");
    EXPECT_EQ(SettingNumber(key, u"VERSION"), 12);
    EXPECT_TRUE(RemoveSetting(key, u"VERSION"));
    EXPECT_EQ(SettingNumber(key, u"VERSION"), std::nullopt);
}
