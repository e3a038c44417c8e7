/*
 * Checks prompts without a person to answer them, and which addresses reach the browser.
 * ScriptedPrompts and RecordedWebPages stand in for the screen and the browser and record what
 * they were given. The thread test sets a drawer of its own and has to take it away again.
 */
#include "platform/Prompt.h"

#include "platform/File.h"
#include "platform/Paths.h"
#include "platform/WebPage.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

#include <atomic>
#include <thread>

using namespace platform;

TEST(Prompt, IsAnsweredByTheScript)
{
    ScriptedPrompts prompts({ true, false });
    ShowPrompt(u"cltItemManager", u"LoadFail a.ndt");
    EXPECT_TRUE(AskYesNo(u"", u"first"));
    EXPECT_FALSE(AskYesNo(u"", u"second"));
    EXPECT_FALSE(AskYesNo(u"", u"third"));
    // The notice uses up no answer: one notice and three questions make four, and the third
    // question, past the end of the script, gets no.
    ASSERT_EQ(prompts.Shown().size(), 4u);
    EXPECT_EQ(prompts.Shown()[0].text, u"LoadFail a.ndt");
}

TEST(Prompt, OfAWorkerIsShownByTheMainThread)
{
    // Static, so that the drawer can reach it without a capture.
    static std::thread::id shownOn;
    SetPromptDrawer(
        [](const Prompt& prompt)
        {
            shownOn = std::this_thread::get_id();
            return prompt.question;
        });
    // -1 means no answer yet; AskYesNo turns it into 0 or 1.
    std::atomic<int> answer = -1;
    {
        std::jthread worker([&] { answer = AskYesNo(u"", u"go on?"); });
        // The worker waits inside AskYesNo until the main thread serves its prompt, so joining it
        // without this loop would hang. The jthread joins at the end of the block, before the
        // drawer is removed.
        for (; answer < 0; std::this_thread::yield())
            ServePrompts();
    }
    SetPromptDrawer(nullptr);
    EXPECT_EQ(answer, 1);
    EXPECT_EQ(shownOn, std::this_thread::get_id());
}

TEST(WebPage, OpensWebAddressesAlone)
{
    RecordedWebPages pages;
    for (const char16_t* address : { u"https://example.com/a?b=%20", u"HTTP://example.com", u"file:///etc/passwd",
             u"https://a b", u"--help", u"javascript:x", u"http://", u"" })
        OpenWebPage(address);
    // Only the first two pass: the scheme may be in capitals, but a space or a missing host is
    // refused.
    EXPECT_EQ(pages.opened.size(), 2u);
}

TEST(WebPage, KeyIsForTheBrowserAlone)
{
    const TestFolder folder;
    const RecordedWebPages pages;
    ASSERT_TRUE(OpenSecretWebPage(u"https://shop.example/?who=a&key=<secret>"));
    // The browser is handed the address of a local page, which holds the real address and forwards
    // to it.
    ASSERT_TRUE(pages.given.starts_with("file:///") && pages.given.ends_with("/ToWebPage.html")) << pages.given;
    const std::filesystem::path file = UserFolder() / "ToWebPage.html";
    EXPECT_EQ(std::filesystem::status(file).permissions(),
        std::filesystem::perms::owner_read | std::filesystem::perms::owner_write);
    const auto text = ReadFile(u"ToWebPage.html");
    ASSERT_TRUE(text);
    // Inside the attribute &, < and > must stand as character references, or they could be read as
    // markup.
    EXPECT_NE(text->find("0; url=https://shop.example/?who=a&#38;key=&#60;secret&#62;\">"), std::string::npos) << *text;
    EXPECT_FALSE(OpenSecretWebPage(u"file:///etc/passwd"));
}
