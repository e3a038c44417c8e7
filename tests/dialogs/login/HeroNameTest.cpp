/*
 * Checks that a hero's name is judged by its length and its letters, and that the two reasons for
 * refusing one are told apart.
 */
#include "dialogs/login/HeroName.h"

#include "core/Utf.h"
#include "tests/ui/UiClient.h"

#include <gtest/gtest.h>

TEST(HeroName, HasLettersAloneAndNotTooMany)
{
    const UiClient client;
    // Twelve letters pass and thirteen do not. An empty or overlong name is refused without wrong
    // letters being reported; a blank or a star is reported.
    const struct
    {
        const char16_t* name;
        bool isFine, hasWrongLetters;
    } cases[] = { { u"Juna", true, false }, { u"", false, false }, { u"Abcdefghijkl", true, false },
        { u"Abcdefghijklm", false, false }, { u"Ju na", false, true }, { u"*Juna", false, true } };
    for (const auto& c : cases)
    {
        bool hasWrongLetters;
        EXPECT_EQ(CheckHeroName(c.name, hasWrongLetters), c.isFine) << ToUtf8(c.name);
        EXPECT_EQ(hasWrongLetters, c.hasWrongLetters) << ToUtf8(c.name);
    }
}
