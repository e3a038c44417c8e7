#include "platform/Font.h"

#include <gtest/gtest.h>

#include <chrono>

using namespace platform;

namespace
{
    const Font& TestFont() { return *FindFont(u"돋움", 15); }
}

TEST(Font, BlanksAtTheEndMeasureNothing)
{
    const auto& font = TestFont();
    EXPECT_EQ(font.Height(), 15);
    EXPECT_EQ(font.Width(u" "), 0);
    EXPECT_EQ(font.Width(u"ab  "), font.Width(u"ab"));
    EXPECT_GT(font.Width(u"a b"), font.Width(u"ab"));
    EXPECT_EQ(font.Measure(u"ab").Width(), font.Width(u"ab"));
    EXPECT_GT(font.XAt(u"ab  ", 4), font.XAt(u"ab  ", 2)); // the caret stands behind them
}

TEST(Font, ANegativeHeightIsThatOfTheLetters)
{
    EXPECT_GT(FindFont(u"돋움", -15)->Height(), 15);
    EXPECT_LT(FindFont(u"돋움", -15)->Height(), 30);
    EXPECT_EQ(TestFont().Height(), 15);
}

TEST(Font, LinesBreakAtBlanksBetweenWideLettersAndInLongWords)
{
    const auto& font = TestFont();
    const auto lines = [&](std::u16string_view text, int32_t width, uint32_t format = kTextWrap)
    {
        std::vector<std::u16string> found;
        for (const auto& line : font.Layout(text, format, width).lines)
            found.emplace_back(text.substr(size_t(line.first), size_t(line.count)));
        return found;
    };
    using Lines = std::vector<std::u16string>;
    EXPECT_EQ(lines(u"one two", font.Width(u"one t")), (Lines{ u"one ", u"two" }));
    EXPECT_EQ(lines(u"one two", font.Width(u"one two")), (Lines{ u"one two" }));
    EXPECT_EQ(lines(u"가나다라.", font.Width(u"가나다라")), (Lines{ u"가나다", u"라." }));
    EXPECT_EQ(lines(u"abcdefgh", font.Width(u"abcd")), (Lines{ u"abcd", u"efgh" }));
    EXPECT_EQ(lines(u"กาเกาเกา", font.Width(u"กาเกาเ")), (Lines{ u"กาเกา", u"เกา" }));
    EXPECT_EQ(lines(u"a\r\nb\n\nc", 500), (Lines{ u"a", u"b", u"", u"c" }));
    EXPECT_EQ(lines(u"a\nb", 500, kTextOneLine).size(), 1u);
    EXPECT_EQ(lines(u"one two", 5, 0), (Lines{ u"one two" })); // not asked to wrap
    EXPECT_EQ(font.Layout(u"a\nb\nc", 0, 0).height, 45);
}

TEST(Font, MeasuredTextStandsWhereTheFormatSays)
{
    const auto& font = TestFont();
    const int32_t width = font.Width(u"abc");
    const Rect box{ 100, 50, 300, 150 };
    EXPECT_EQ(font.Measure(u"abc", 0, box), (Rect{ 100, 50, 100 + width, 65 }));
    EXPECT_EQ(font.Measure(u"abc", kTextRight | kTextBottom, box), (Rect{ 300 - width, 135, 300, 150 }));
    const Rect middle = font.Measure(u"abc", kTextCentre | kTextMiddle, box);
    EXPECT_EQ(middle.left, 100 + (200 - width) / 2);
    EXPECT_EQ(middle.top, 50 + (100 - 15) / 2);
}

TEST(Font, CaretPlaces)
{
    const auto& font = TestFont();
    const std::u16string_view text = u"체력 W12";
    for (int32_t i = 0; i < int32_t(text.size()); i++)
    {
        bool right = true;
        const int32_t x = font.XAt(text, i);
        EXPECT_EQ(font.IndexAt(text, x, &right), i);
        EXPECT_FALSE(right);
        EXPECT_EQ(font.IndexAt(text, font.XAt(text, i + 1) - 1, &right), i);
        EXPECT_TRUE(right);
    }
    bool right = true;
    EXPECT_EQ(font.IndexAt(text, -5, &right), 0);
    EXPECT_FALSE(right);
    EXPECT_EQ(font.IndexAt(text, 5000, &right), int32_t(text.size()));
    EXPECT_TRUE(right);
}

TEST(Font, WordStarts)
{
    const std::u16string_view text = u"one  two";
    EXPECT_EQ(PreviousWord(text, 7), 5);
    EXPECT_EQ(PreviousWord(text, 5), 0);
    EXPECT_EQ(PreviousWord(u"", 3), 0);
    EXPECT_EQ(NextWord(text, 0), 5);
    EXPECT_EQ(NextWord(text, 5), 8);
}

TEST(Font, MarksAndForeignScriptsTakeNoRoomOfTheirOwn)
{
    const auto& font = TestFont();
    EXPECT_EQ(font.Width(u"e\u0301"), font.Width(u"e"));
    EXPECT_GT(font.Layout(u"สวัสดี", 0, 0).width, 0);
    EXPECT_GT(font.Width(u"\U0001F600a"), 0);
    EXPECT_EQ(font.Width(u"\xD800"), font.Width(u"\xD800")); // half a pair
}

// A post of characters that no font has took seconds, each time that it was measured.
TEST(Font, LooksOnceForWhatNoFontHas)
{
    std::u16string text;
    for (char16_t c = 0; c < 127; c++)
        text += char16_t(0xD800 + c); // half a character
    const auto start = std::chrono::steady_clock::now();
    for (size_t i = 0; i < 2000; i++)
        TestFont().XAt(text, int32_t(text.size()));
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(10));
}
