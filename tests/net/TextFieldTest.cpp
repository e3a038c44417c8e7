/*
 * Checks a text field of fixed length, which is cut to leave room for a final zero but may arrive
 * from outside without one.
 */
#include "net/TextField.h"

#include "core/Format.h"

#include <gtest/gtest.h>

#include <string>

TEST(TextField, HoldsWhatFitsAndNeverMore)
{
    const char16_t full[4] = { u'a', u'b', u'c', u'd' }; // as a server may send it
    const struct
    {
        TextField<4> field;
        std::u16string_view text;
    } cases[] = {
        { TextField<4>(), u"" },
        { TextField<4>(u"abc"), u"abc" },
        { TextField<4>(u"abcde"), u"abc" }, // cut
        { std::bit_cast<TextField<4>>(full), u"abcd" },
    };
    for (const auto& c : cases)
    {
        EXPECT_EQ(std::u16string(c.field), c.text);
        EXPECT_EQ(Format(u"%s", c.field), c.text);
        EXPECT_EQ(c.field.empty(), c.text.empty());
        EXPECT_EQ(TextField<9>(c.field), c.field); // of another length
    }
    TextField<4> field(u"abc");
    field = u"x";
    // The literal has three characters and its own final zero, which makes the four that are
    // compared.
    EXPECT_EQ(
        std::u16string_view(std::bit_cast<std::array<char16_t, 4>>(field).data(), 4), std::u16string_view(u"x\0\0", 4))
        << "nothing of the old text goes along";
    // A full field has no final zero, so it must not pass as a C string.
    static_assert(!std::is_convertible_v<TextField<4>&, const char16_t*>);
    static_assert(std::is_trivially_copyable_v<TextField<4>> && sizeof(TextField<4>) == sizeof full);
}
