/*
 * Checks that a text number without an entry reads as the word NULL through Get but as an empty
 * text through OrNothing, which also serves an empty id and a text given directly.
 */
#include "game/common/TextId.h"

#include "platform/Prompt.h"
#include "tests/NumberedTexts.h"

#include <gtest/gtest.h>

TEST(TextId, MayBeNothingWhereTheLanguageLacksIt)
{
    TestFolder folder;
    platform::ScriptedPrompts prompts; // the other tables are missing
    InstallNumberedTexts(folder);
    EXPECT_EQ(std::u16string_view(InterfaceText(77).OrNothing()), u"Interface 77");
    EXPECT_EQ(std::u16string_view(InterfaceText(7710).Get()), u"NULL");
    EXPECT_EQ(std::u16string_view(InterfaceText(7710).OrNothing()), u"");
    EXPECT_EQ(std::u16string_view(TextId().OrNothing()), u"");
    EXPECT_EQ(std::u16string_view(Words(u"own").OrNothing()), u"own");
}
