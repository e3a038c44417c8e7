/*
 * Checks how numbers become words, how typed text becomes numbers and which names an area allows,
 * each from a table of cases.
 */
#include "present/managers/NumberTexts.h"

#include <gtest/gtest.h>

TEST(NumberTexts, SayNumbersInWords)
{
    // The first three serve within four digits, the others name the groups of four above: 12'345
    // is 1M2k3h4t5. A group of zeros loses its word, so 100'000'001 is 1E1.
    static constexpr std::u16string_view words[] = { u"t", u"h", u"k", u"M", u"E", u"J", u"G" };
    const struct
    {
        int64_t value;
        std::u16string_view text;
    } cases[] = {
        { 0, u"0" },
        { -5, u"0" },
        { 7, u"7" },
        { 1'000, u"1k" },
        { 10'000, u"1M" },
        { 12'345, u"1M2k3h4t5" },
        { 100'010'000, u"1E1M" },
        { 100'000'001, u"1E1" },
        { 2'030'000, u"2h3M" },
        { INT64_MAX, u"9h2t2G3k3h7t2J3h6t8E5k4h7t7M5k8h7" },
    };
    for (const auto& c : cases)
        EXPECT_EQ(NumberInWords(c.value, words), c.text);
}

TEST(NumberTexts, ParseWhatPlayersType)
{
    for (const auto& [text, number] :
        { std::pair(u"1,234", int64_t(1234)), { u"-12", -12 }, { u"12-3", 117 }, { u"", 55 }, { u"x", 0 } })
    {
        // Shows what is left alone: empty text keeps 55, but x makes it 0. 12-3 gives 117, which
        // is 12 * 10 - 3.
        int64_t value = 55;
        ParseInt64Text(text, value);
        EXPECT_EQ(value, number);
    }
}

TEST(NumberTexts, AllowNamesByArea)
{
    const struct
    {
        const char16_t* name;
        int32_t area;
        bool valid;
    } cases[] = { { u"Abc12", 2, true }, { u"가나", 1, true }, { u"가나", 2, false }, { u"a b", 1, false },
        { u"中文", 5, true }, { u"Ёж", 8, true }, { u"é_", 9, true }, { u"", 1, false }, { nullptr, 1, false } };
    for (const auto& c : cases)
        EXPECT_EQ(IsValidNameText(c.name, c.area), c.valid);
}
