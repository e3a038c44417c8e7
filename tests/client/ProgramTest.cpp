/*
 * Starts the whole program with a data folder that does not exist and expects the exit code 1 and
 * one prompt that helps the player.
 */
#include "client/Program.h"

#include "platform/Prompt.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

#include <algorithm>

TEST(Program, SaysWhereItMissesItsData)
{
    const TestFolder folder;
    const platform::ScriptedPrompts prompts;
    // The first folder counts: a second one after the launch text must not replace it, and the
    // prompt has to name the first.
    std::string arguments[] = { "kestrovia", "--data", "/no/such/folder", "--user", folder.user.string(),
        "a launch text", "--data", "/chosen/by/a/web/page" };
    char* pointers[std::size(arguments)];
    std::ranges::transform(arguments, pointers, [](std::string& argument) { return argument.data(); });

    EXPECT_EQ(RunProgram(int(std::size(pointers)), pointers), 1);
    ASSERT_EQ(prompts.Shown().size(), 1u);
    EXPECT_NE(prompts.Shown()[0].text.find(u"/no/such/folder"), std::u16string::npos);
    EXPECT_NE(prompts.Shown()[0].text.find(u"./play"), std::u16string::npos) << "what to do";
}
