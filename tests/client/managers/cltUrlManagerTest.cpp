/*
 * Checks the tables of web pages: how they are read, which link opens what, and how accounts,
 * texts and keys are written into addresses. Tests of the tables put them into the test's folder
 * first, load them, and then ask for links, blogs and channels. Pages that would open are recorded
 * instead, so a test can look at their addresses.
 */
#include "game/common/cltUrlManager.h"

#include "game/char/cltPersonInfoManager.h"
#include "game/common/Language.h"
#include "platform/WebPage.h"
#include "tests/TestClient.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

TEST(UrlManager, OpensThePagesOfTheTable)
{
    TestClient client;
    // Keys match in any case and the later row wins, so MAIN replaces the address of Main. Unknown
    // is no link and Null is no address: neither opens a page.
    client.folder.InstallWide(LanguagePath(u"UrlList.ndt"), u"//\r\n<data>\r\nkey\taddress\tflag\r\n"
                                                            u"Main\thttps://first.example\t0\r\n"
                                                            u"Unknown\thttps://nobody.example\t0\r\n"
                                                            u"MAIN\thttps://home.example\t0\r\n"
                                                            u"Regist\tNull\t0\r\n<end>\r\n");
    // Blog 11 is kept and 12 is not, and rows with numbers out of range must not make the loading
    // fail.
    client.folder.InstallWide(LanguagePath(u"Blog.ndt"),
        u"//\r\n<data>\r\nnumber\taddress\r\n11\tblog\r\n12\tbeyond\r\n-1\tbefore\r\n<end>\r\n"
        u"<ChannelIndex>\r\n258\tB\r\n");
    cltUrlManager urls;
    ASSERT_TRUE(urls.LoadData());
    const platform::RecordedWebPages pages;
    // Starts one below the first link and ends one past the last: both must be passed over without
    // opening a page.
    for (int32_t link = -1; link <= cltUrlManager::kLinks; ++link)
        urls.OpenUrl(link);
    EXPECT_THAT(pages.opened, ElementsAre(u"https://home.example"));
    EXPECT_EQ(urls.GetLink(cltUrlManager::kLinks), nullptr);
    EXPECT_EQ(std::u16string(urls.GetBlog(11)), u"blog");
    EXPECT_EQ(urls.GetBlog(12), nullptr);
}

TEST(UrlManager, ReadsTablesWithoutADataBlock)
{
    TestClient client;
    // Without a data mark the rows count from the first line on, and there is no row of column
    // names to skip.
    client.folder.InstallWide(LanguagePath(u"UrlList.ndt"), u"Main\thttps://home.example\t1\r\n");
    client.folder.InstallWide(LanguagePath(u"Blog.ndt"), u"// pages\r\n4\tblog\r\n<ChannelIndex>\r\n2\tB\r\n");
    cltUrlManager urls;
    ASSERT_TRUE(urls.LoadData());
    EXPECT_EQ(std::u16string(urls.GetLink(1)), u"https://home.example");
    EXPECT_EQ(std::u16string(urls.GetBlog(4)), u"blog");
    EXPECT_EQ(std::u16string(urls.FindChannelCode(2)), u"B");
}

TEST(UrlManager, HidesTheAccountFromReaders)
{
    // The same account must give the same text each time, and a single other letter a different
    // one. Letters and digits alone can stand in an address as they are.
    const std::string scrambled = ScrambleAccount("anna@VELNOR");
    EXPECT_EQ(scrambled.size(), 1u + 16);
    EXPECT_EQ(scrambled, ScrambleAccount("anna@VELNOR"));
    EXPECT_NE(scrambled, ScrambleAccount("anne@VELNOR"));
    EXPECT_TRUE(std::ranges::all_of(scrambled, [](unsigned char letter) { return std::isalnum(letter); }));
    // A space becomes a plus, and what lies beyond ASCII goes as its UTF-8 bytes: é is c3 a9. The
    // slash and the tilde stay.
    EXPECT_EQ(EncodeForUrl(u"a b&\u00E9/~"), u"a+b%26%c3%a9/~");
}

// The charge page of one edition is asked for with the player's key: a program's arguments can be read by others.
TEST(UrlManager, HidesTheKeyOfTheChargePage)
{
    struct OfThatEdition : cltClient
    {
        OfThatEdition() : cltClient(u"Kestrovia", nullptr, 3)
        {
            pclPersonInfoManager = MakeOwned<cltPersonInfoManager>();
        }
    };
    for (const bool isSafe : { true, false })
    {
        // Made before the client and so gone after it, and new in both rounds.
        const TestSurroundings surroundings;
        OfThatEdition client;
        const platform::RecordedWebPages pages;
        // Doubled percent signs leave a %s in the table, to be filled when the page is opened;
        // just the scheme is filled in here.
        const_cast<TestFolder&>(surroundings.folder)
            .InstallWide(LanguagePath(u"UrlList.ndt"),
                Format(
                    u"//\r\n<data>\r\nkey\taddress\tflag\r\nItemmall\t%s://shop.example/?key=%%s&world=%%s&name=%%s\t0\r\n<end>\r\n",
                    isSafe ? u"https" : u"http"));
        client.GetSessionRecord().providerText = u"secret";
        cltUrlManager urls;
        urls.LoadData();
        urls.OpenUrl(cltUrlManager::FindLinkIndex(u"ItemamllCharge"));
        ASSERT_EQ(pages.opened.size(), 1u);
        // The key stands in the address under https alone; under http the page still opens, but
        // without it.
        EXPECT_EQ(pages.opened[0].find(u"secret") != std::u16string::npos, isSafe);
        // What is handed on is a local file in both rounds, so the address is not among the
        // arguments.
        EXPECT_TRUE(pages.given.starts_with("file://"));
    }
}
