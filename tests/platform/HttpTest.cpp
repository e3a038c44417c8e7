#include "platform/Http.h"
#include "platform/File.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

#include <cstring>
#include <map>
#include <thread>

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

namespace
{
    // Answers each request with what was set for its path, and keeps the last request.
    class TestServer
    {
    public:
        explicit TestServer(std::map<std::string, std::string> answers)
            : answers(std::move(answers)), listener(socket(AF_INET, SOCK_STREAM, 0))
        {
            sockaddr_in address = { .sin_family = AF_INET, .sin_addr = { htonl(INADDR_LOOPBACK) } };
            socklen_t size = sizeof(address);
            bind(listener, reinterpret_cast<sockaddr*>(&address), size);
            listen(listener, 8);
            getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
            root = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port));
            worker = std::thread([this] { Serve(); });
        }
        ~TestServer()
        {
            shutdown(listener, SHUT_RDWR);
            worker.join();
            close(listener);
        }

        std::string root, request;

    private:
        void Serve()
        {
            for (int client; (client = accept(listener, nullptr, nullptr)) >= 0; close(client))
            {
                char data[4096];
                const ssize_t count = recv(client, data, sizeof(data), 0);
                request.assign(data, size_t(std::max<ssize_t>(count, 0)));
                const size_t begin = request.find(' ') + 1;
                const std::string& answer = answers[request.substr(begin, request.find(' ', begin) - begin)];
                send(client, answer.data(), answer.size(), MSG_NOSIGNAL);
                if (answer.empty())
                    std::this_thread::sleep_for(std::chrono::milliseconds(1500));
            }
        }

        std::map<std::string, std::string> answers;
        int listener;
        std::thread worker;
    };
}

TEST(Http, AsksDownloadsAndGivesUp)
{
    TestFolder folder;
    TestServer server({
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
    EXPECT_FALSE(HttpDownload(server.root + "/cut", u"a.bin").IsOk());
    EXPECT_FALSE(HttpDownload(server.root + "/gone", u"a.bin").IsOk());
    EXPECT_FALSE(HttpDownload(server.root + "/a", u"a.bin", [](int64_t, int64_t) { return false; }).IsOk());
    EXPECT_EQ(platform::ReadFile(u"a.bin"), "hello");
    EXPECT_EQ(platform::ListFolder(u"").size(), 1u);
}
