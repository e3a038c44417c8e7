#include "platform/Http.h"

#include "platform/File.h"
#include "tests/TestFolder.h"
#include "tests/platform/WebServer.h"

#include <gtest/gtest.h>

TEST(Http, AsksDownloadsAndGivesUp)
{
    TestFolder folder;
    WebServer server({
        { "/a", "HTTP/1.1 200 OK\r\nContent-Length: 5\r\nConnection: close\r\n\r\nhello" },
        { "/cut", "HTTP/1.1 200 OK\r\nContent-Length: 50\r\nConnection: close\r\n\r\nhello" },
        { "/gone", "HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\nConnection: close\r\n\r\n" },
        { "/away", "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\nConnection: close\r\n\r\n" },
        { "/silent", "" },
    });
    using platform::HttpDownload;
    using platform::HttpGet;
    EXPECT_EQ(HttpGet(server.root + "/a").body, "hello");
    EXPECT_EQ(HttpGet(server.root + "/gone").status, 404);
    EXPECT_EQ(HttpGet(server.root + "/away").status, 0);
    EXPECT_FALSE(HttpGet(server.root + "/silent", std::chrono::seconds(1)).error.empty());
    EXPECT_FALSE(HttpGet("http://192.0.2.1/", std::chrono::seconds(1)).error.empty()); // not encrypted
    EXPECT_FALSE(HttpGet("file:///etc/hostname").IsOk());

    EXPECT_TRUE(platform::HttpPost(server.root + "/a", { { "id", "a&b=c" }, { "x", "\xEA\xB0\x80" } }).IsOk());
    EXPECT_NE(server.request.find("\r\n\r\nid=a%26b%3Dc&x=%EA%B0%80"), std::string::npos);

    EXPECT_TRUE(HttpDownload(server.root + "/a", u"a.bin").IsOk());
    EXPECT_EQ(platform::ReadFile(u"a.bin"), "hello");
    const platform::HttpAnswer cut = HttpDownload(server.root + "/cut", u"a.bin");
    EXPECT_FALSE(cut.IsOk() || cut.isUnwritten);
    EXPECT_FALSE(HttpDownload(server.root + "/gone", u"a.bin").IsOk());
    EXPECT_FALSE(HttpDownload(server.root + "/a", u"a.bin", [](int64_t, int64_t) { return false; }).IsOk());
    EXPECT_EQ(platform::ReadFile(u"a.bin"), "hello");
    EXPECT_EQ(platform::ListFolder(u"").size(), 2u) << "the shaders and a.bin";
    EXPECT_TRUE(platform::MakeFolders(u"taken"));
    EXPECT_TRUE(HttpDownload(server.root + "/a", u"taken").isUnwritten);
}
