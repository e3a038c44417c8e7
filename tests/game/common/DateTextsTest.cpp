/*
 * Checks the arithmetic of the game calendar and the texts that tell a player how much time is
 * left. Periods are a start and a length in game hours, compared with a packed date. The text test
 * installs a small language table first, since the formatters take their words and patterns from
 * it by number.
 */
#include "game/common/DateTexts.h"

#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "platform/Prompt.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

#include <string>

static PackedTime Date(uint32_t year, uint32_t month, uint32_t day, uint32_t hour = 0, uint32_t minute = 0)
{
    return PackedTime::Make(year, month, day, hour, minute);
}

TEST(DateTexts, MonthsHaveThirtyDays)
{
    EXPECT_EQ(PackedDateToDays(Date(1, 1, 1)), 360);
    // The first day of year 0 counts as day 0, and a year has 12 * 30 = 360 days.
    EXPECT_EQ(PackedDateToDays(Date(0, 1, 1)), 0);
    // The result is a span, not a date, so its month and day may be 0.
    EXPECT_EQ(Subtract(Date(2, 1, 1), Date(1, 12, 30, 23, 59)), Date(0, 0, 0, 0, 1));
    EXPECT_EQ(Subtract(Date(10, 3, 5, 7), Date(9, 1, 1, 7)), Date(1, 2, 4));
}

TEST(DateTexts, PeriodsRunOut)
{
    const auto isOver = [](HourPeriod period, int32_t hour, bool inclusive = false)
    { return IsHourPeriodOver(Date(0, 1, 1 + uint32_t(hour) / 24, uint32_t(hour) % 24), period, inclusive); };
    EXPECT_TRUE(isOver({ 100, 0 }, 3));
    EXPECT_FALSE(isOver({ 0, 0 }, 0));
    EXPECT_TRUE(isOver({ 0, 0 }, 0, true));
    // A length of -1 means without end.
    EXPECT_FALSE(isOver({ 5, -1 }, 5000));
    // The period ends at hour 5 + 10 = 15, and that hour still belongs to it unless the inclusive
    // flag is set.
    EXPECT_FALSE(isOver({ 5, 10 }, 15));
    EXPECT_TRUE(isOver({ 5, 10 }, 15, true));
    EXPECT_TRUE(isOver({ 5, 10 }, 16));
    EXPECT_EQ(GetRemain(Date(0, 1, 1, 7), { 5, 10 }), GameHours(8));
    EXPECT_EQ(GetRemain(Date(0, 1, 1, 7), { 5, -1 }), GameHours(-1));
    EXPECT_EQ(GetRemain(Date(0, 1, 2), { 5, 10 }), GameHours(0));
    // Thirty game hours make one real hour, so a game hour lasts two minutes.
    EXPECT_EQ(HoursLeft(Date(0, 1, 1), { 0, 30 }), std::chrono::hours(1));
    EXPECT_FALSE(isOver({ INT32_MAX, INT32_MAX }, 0)) << "a wild period of the server";
    // 5 + 20 = 25 hours, which is hour 1 of the next day, and after the 30th of month 12 a new
    // year begins.
    EXPECT_EQ(EndDate({ PackedDateToHours(Date(3, 12, 30, 5)).count(), 20 }), Date(4, 1, 1, 1));
}

TEST(DateTexts, ThePlayerReadsWhatIsLeft)
{
    TestFolder folder;
    platform::ScriptedPrompts prompts; // the other tables are missing
    const std::u16string_view lines =
        u"1085\tover\r\n1224\t#day#d \r\n1615\tfor ever\r\n1616\t#hour#h \r\n"
        u"1617\t#minute#m \r\n1530\tleft: \r\n2097\tbonus\r\n542\t#year#-#month#-#day#\r\n";
    folder.Install(u"LANG/eng/TextMgr/TextMgr_Interface_eng.ntx",
        { reinterpret_cast<const char*>(lines.data()), lines.size() * 2 });
    folder.InstallWide(u"PatchInfo/PatchInfo.ndt", u"//\r\n[Default Language]\r\neng\r\n");
    // The language must be chosen before the text tables are loaded, because their path contains
    // it.
    SetLanguageCode(2);
    LoadDefaultLanguage();
    LoadTextTables();

    char16_t text[64];
    const auto left = [&](HourPeriod period, bool firstPartOnly = false, bool noPrefix = false, bool bonus = false)
    {
        FormatDurationText(Date(0, 1, 1), period, text, std::size(text), firstPartOnly, noPrefix, false, bonus);
        return std::u16string(text);
    };
    // 1500 game hours are 1500 / 30 = 50 real hours, or 2 days and 2 hours. The last space comes
    // from the pattern in the table.
    EXPECT_EQ(left({ 0, 1500 }), u"left: 2d 2h ");
    EXPECT_EQ(left({ 0, 1500 }, true, true), u"2d ");
    EXPECT_EQ(left({ 0, 10 }, false, true, true), u"20m (+bonus)");
    EXPECT_EQ(left({ 0, -1 }), u"for ever");
    EXPECT_EQ(left({ 0, -1 }, false, true, true), u"bonus");
    EXPECT_EQ(left({ 3, 0 }), u"over");

    const auto real = [&](int64_t seconds, bool asDate = false)
    {
        FormatTimeText(seconds, text, std::size(text), asDate);
        return std::u16string(text);
    };
    EXPECT_EQ(real(90'000), u"1d ");
    EXPECT_EQ(real(90), u"1m ");
    // This depends on the call before it: the buffer is left unwritten and still holds the text
    // for 90 seconds.
    EXPECT_EQ(real(59), u"1m ") << "below a minute the text stays";
    EXPECT_EQ(real(-5), u"");
    EXPECT_EQ(real(1'700'000'000, true), u"2023-11-14");
}
