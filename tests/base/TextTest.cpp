/*
 * Checks the text helpers: filling #name# places, grouping digits, looking up texts by key and
 * small edits of strings. FormatNamedText takes its values as pairs of name and value behind the
 * template. NTextManager has to Load a file before it finds anything; for a missing key FindText
 * gives null where GetTextOrEmpty gives an empty string.
 */
#include "base/NTextManager.h"
#include "base/NamedText.h"
#include "base/OneLine.h"
#include "base/Strings.h"
#include "tests/TestFolder.h"

#include <gmock/gmock.h>

TEST(FormatNamedText, FillsPlacesByName)
{
    char16_t out[64];
    const int32_t level = 1234;
    // Marks in front of an argument's name choose the form and are not part of the place's name.
    // With $ thousands are grouped, so 1234 becomes 1,234, and with % they are not. The dot in $.f
    // leaves one decimal, the star in $*g pads 2 to three characters, and $8h takes a 64-bit
    // value.
    EXPECT_EQ(FormatNamedText(out, u"#B# and #A#: #n#, #m#, #f#, #g#, #h#", u"A", u"x", u"B", std::u16string(u"y"),
                  u"$n", level, u"%m", level, u"$.f", 1.25f, u"$*g", 2.0, u"$8h", int64_t(-9'876'543'210)),
        1);
    EXPECT_EQ(std::u16string(out), u"y and x: 1,234, 1234, 1.2,   2, -9,876,543,210");

    // The answer is 1 when the text has places and each one found its value. A place without a
    // value is left out and makes the answer 0, but the places behind it are still filled. Names
    // match regardless of case, and a null template gives an empty text.
    const struct
    {
        const char16_t* text;
        std::u16string_view result;
        int32_t answer;
    } cases[] = {
        { u"no place", u"no place", 0 },
        { u"one # is no place", u"one # is no place", 0 },
        { u"#name# and #name#", u"me and me", 1 },
        { u"#none##name# end", u"me end", 0 },
        { u"#Name#, #none# end", u"me,  end", 0 },
        { nullptr, u"", 0 },
    };
    for (const auto& c : cases)
    {
        EXPECT_EQ(FormatNamedText(out, c.text, u"name", u"me"), c.answer);
        EXPECT_EQ(std::u16string(out), c.result);
    }

    // Values that share a name are used in turn, and the last one serves the places that remain,
    // so the third #who# is Elin again.
    EXPECT_EQ(FormatNamedText(out, u"#who# beats #who#. Hail #who#", u"who", u"Mira", u"who", u"Elin"), 1);
    EXPECT_EQ(std::u16string(out), u"Mira beats Elin. Hail Elin");

    // Other editions write some names differently.
    EXPECT_EQ(
        FormatNamedText(out, u"#item# of #who#: #number#", u"who", u"Mira", u"itemname", u"Sword", u"$num", 2), 1);
    // Neither place name equals its argument's name: #item# is filled by itemname and #number# by
    // $num.
    EXPECT_EQ(std::u16string(out), u"Sword of Mira: 2");

    // What a player has written hides nothing behind it.
    EXPECT_EQ(FormatNamedText(out, u"#title#, #stake#", u"title", u"Duel<C00>", u"stake", u"<C08>5</C>"), 1);
    // The closing tag comes directly behind the title, so its open colour cannot spill over the
    // rest of the line. The stake closes its own colour and gets no second tag.
    EXPECT_EQ(std::u16string(out), u"Duel<C00></C>, <C08>5</C>");
    EXPECT_EQ(EndColours(u"<3 <C12"), u"<3 <C12");
    // A closing tag ahead of the opening one does not count against it, and the unfinished <C at
    // the end opens nothing, so exactly one tag is added.
    EXPECT_EQ(EndColours(u"</C><C00><C"), u"</C><C00><C</C>");

    // Six units hold five characters and the final zero. The full text a12345b needs seven, so it
    // is cut to a1234 and the answer is 0. A null value counts as an empty text that was found,
    // hence 1.
    char16_t small[6];
    const char16_t* const nothing = nullptr;
    EXPECT_EQ(FormatNamedText(small, u"a#name#b", u"name", u"12345"), 0);
    EXPECT_EQ(std::u16string(small), u"a1234");
    EXPECT_EQ(FormatNamedText(small, u"a#name#b", u"name", nothing), 1);
    EXPECT_EQ(std::u16string(small), u"ab");
}

TEST(FormatGroupedNumber, PartsThousands)
{
    // The sign is not counted as a digit, so -1000 gets one comma. INT64_MIN has no positive
    // counterpart in int64_t, so simply negating it would overflow.
    const struct
    {
        int64_t value;
        std::u16string_view text;
    } cases[] = {
        { 0, u"0" },
        { 999, u"999" },
        { -1000, u"-1,000" },
        { 1'234'567, u"1,234,567" },
        { INT64_MIN, u"-9,223,372,036,854,775,808" },
    };
    for (const auto& c : cases)
        EXPECT_EQ(GroupedNumber(c.value), c.text);
    EXPECT_EQ(GroupedNumber(1234, u"gold"), u"1,234 gold");
}

TEST(NTextManager, FindsTextsByKey)
{
    TestFolder folder;
    // The rows cover the odd cases: the byte order mark becomes part of the first key, so 0 is not
    // found; 7 comes twice and the later text stays; 8 has an empty text; 007 is a different key
    // from 7; 9 has no line end and is not taken.
    const std::u16string_view text =
        u"\xFEFF"
        u"0\tthe mark belongs to the key\r\n1001\tHello\tcomment\r\n7\tA\\r\"B\"\r\nNAME\tthis\r\n8\t\r\n007\tno number\r\n"
        u"7\tlater wins\r\n250000\thigh\r\n9\tcut";
    // The length is given in bytes, two for each UTF-16 unit.
    folder.Install(u"T.ntx", { reinterpret_cast<const char*>(text.data()), text.size() * 2 });
    NTextManager texts;
    EXPECT_EQ(texts.FindText(1), nullptr);
    EXPECT_FALSE(texts.Load(u"None.ntx"));
    ASSERT_TRUE(texts.Load(u"T.ntx"));
    const struct
    {
        std::u16string_view key, text;
    } cases[] = {
        { u"1001", u"Hello" },
        { u"7", u"later wins" },
        { u"NAME", u"this" },
        { u"007", u"no number" },
        { u"250000", u"high" },
        { u"8", u"" },
        { u"9", u"" },
        { u"", u"" },
        { u"name", u"" },
        { u"0", u"" },
    };
    for (const auto& c : cases)
    {
        EXPECT_EQ(std::u16string(texts.GetTextOrEmpty(c.key)), c.text);
        EXPECT_EQ(texts.FindText(c.key) == nullptr, c.text.empty());
    }
    // Of nine rows six count: the second 7 replaces the first, 8 is empty and 9 is cut off.
    EXPECT_EQ(texts.GetCount(), 6);
    EXPECT_FALSE(texts.HasKeylessText());
    EXPECT_EQ(texts.FindText(250'000), texts.FindText(u"250000"));
    // The second argument chooses the column that supplies the text, here the third one.
    ASSERT_TRUE(texts.Load(u"T.ntx", 2));
    EXPECT_EQ(std::u16string(texts.GetTextOrEmpty(u"1001")), u"comment");
}

TEST(Strings, EditText)
{
    std::u16string text = u"aaaa";
    EXPECT_EQ(Replace(text, u"aa", u"b"), 2u);
    EXPECT_EQ(text, u"bb");
    // Text that was just put in is not searched again; otherwise replacing b by bb would never
    // end.
    EXPECT_EQ(Replace(text, u"b", u"bb"), 2u);
    EXPECT_EQ(Delete(text, 3, 10), 1u);
    EXPECT_EQ(text, u"bbb");
    // Each character of the second argument separates by itself, and neighbouring separators leave
    // empty parts.
    EXPECT_THAT(Split(u",a,,b c", u", "), testing::ElementsAre(u"", u"a", u"", u"b", u"c"));
    EXPECT_EQ(Right(u"abc", 2), u"bc");
    EXPECT_EQ(Right(u"abc", 9), u"abc");
    EXPECT_EQ(Mid(u"abcde", 3, 10), u"de");
    EXPECT_EQ(Mid(u"abc", 9), u"");
    char16_t buffer[] = u" \t Item] x ";
    TrimLeftBlanks(buffer);
    TrimRightBlanks(buffer);
    EXPECT_EQ(std::u16string(buffer), u"Item] x");
    // Writing a zero over the bracket ends the string there, so the x behind it is gone.
    EXPECT_EQ(ReplaceWChar(buffer, u']', 0), 1);
    EXPECT_EQ(std::u16string(buffer), u"Item");
    // Both \r and \n turn into a blank, so a message cannot start a second line that looks like
    // another speaker's.
    EXPECT_EQ(OneLine(u"hello\r\n[Ada] : me too"), u"hello  [Ada] : me too");
    // Each step multiplies the hash by 33 and adds the next character, starting from 0: eng gives
    // (101 * 33 + 110) * 33 + 103 = 113722.
    EXPECT_EQ(HashText(u"eng"), (u'e' * 33u + u'n') * 33u + u'g');
}
