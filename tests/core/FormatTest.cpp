/*
 * Compares the formatter with printf, then feeds it wrong or missing arguments and a buffer that
 * is too small.
 */
#include "core/Format.h"

#include <gtest/gtest.h>

TEST(Format, FollowsPrintf)
{
    EXPECT_EQ(Format("%d %5d|%-5d|%05d|%+d", -3, 42, 42, 42, 7), "-3    42|42   |00042|+7");
    // A short -1 keeps its own width and gives ffff, not ffffffff.
    EXPECT_EQ(Format("%u %x %X %I64d %lld", int32_t(-1), int16_t(-1), 255, int64_t(1) << 40, -5),
        "4294967295 ffff FF 1099511627776 -5");
    // 1.005 is stored slightly too small, and 2.25 is a tie that goes to the even digit.
    EXPECT_EQ(Format("%.2f %5.1f %g %c %%", 1.005, 2.25, 0.5, 'x'), "1.00   2.2 0.5 x %");
    EXPECT_EQ(Format(u"%s|%8s|%-4s|%.2s", u"가나", "abc", u"x", u"long"), u"가나|     abc|x   |lo");
    EXPECT_EQ(Format("%*d", 4, 7), "   7");
}

TEST(Format, SurvivesWrongFormats)
{
    EXPECT_EQ(Format("%s %d", 5), "5 0");
    EXPECT_EQ(Format("%d and %.1f", "1,234", "5,678"), "1,234 and 5,678");
    EXPECT_EQ(Format("100%! %"), "100%! %");
    EXPECT_EQ(Format("%n%s", "a"), "%na");
    const char16_t* const nobody = nullptr;
    EXPECT_EQ(Format(u"[%s]", nobody), u"[]") << "a player reads it";
    EXPECT_LE(Format("%999999999d", 1).size(), 5000u);
}

TEST(Format, CutsAndEndsFixedBuffers)
{
    char16_t text[5];
    // Five places hold four letters and the closing zero.
    EXPECT_EQ(FormatTo(text, u"%s", u"longer"), 4u);
    EXPECT_EQ(std::u16string_view(text), u"long");
}
