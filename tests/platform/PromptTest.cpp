#include "platform/Prompt.h"

#include "platform/WebPage.h"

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
    ASSERT_EQ(prompts.Shown().size(), 4u);
    EXPECT_EQ(prompts.Shown()[0].text, u"LoadFail a.ndt");
}

TEST(Prompt, OfAWorkerIsShownByTheMainThread)
{
    static std::thread::id shownOn;
    SetPromptDrawer(
        [](const Prompt& prompt)
        {
            shownOn = std::this_thread::get_id();
            return prompt.question;
        });
    std::atomic<int> answer = -1;
    {
        std::jthread worker([&] { answer = AskYesNo(u"", u"go on?"); });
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
    EXPECT_EQ(pages.opened.size(), 2u);
}
