// The portal of accounts, here a small web server.
#include "present/AccountCenter.h"

#include "core/Utf.h"
#include "game/login/cltClientLoginMgr.h"
#include "platform/Settings.h"
#include "tests/TestClient.h"
#include "tests/platform/WebServer.h"

#include <gtest/gtest.h>

#include <thread>

// The check answers kAccountAsked while the portal's reply is outstanding, so it is polled. After
// 400 rounds of 5 ms, about two seconds, the loop gives up and returns kAccountAsked, which
// matches none of the expected answers.
static int32_t Ask()
{
    int32_t answer = kAccountAsked;
    for (int32_t i = 0; i < 400 && answer == kAccountAsked; ++i)
    {
        answer = AccountCenterCheckSession();
        std::this_thread::sleep_for(std::chrono::milliseconds(5));
    }
    return answer;
}

TEST(AccountCenter, ChecksTheSession)
{
    TestClient client({ .launchString = u"x@OBRENTA:s3ssion #1" });
    const auto answers = [](std::string_view body)
    {
        return "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(body.size()) + "\r\nConnection: close\r\n\r\n" +
               std::string(body);
    };
    // This has to come before the loop below, which sets the portal's address.
    EXPECT_EQ(Ask(), kAccountRefused) << "no portal is set";

    const std::string path = "/terminal/serv/api/checksession";
    const struct
    {
        std::string_view body;
        int32_t answer;
    } cases[] = {
        { R"({"res":1,"account":"ann"})", kAccountConfirmed },
        { R"({"res": "1", "account": ""})", kAccountRefused },
        { R"({"res":0,"account":"ann"})", kAccountRefused },
        { "<html>", kAccountRefused },
    };
    platform::SetSetting(platform::kProgramSettings, u"AccountCenterKey", u"secret");
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.body);
        // Each case starts its own server with one fixed body, so the address setting must be
        // written again before asking.
        WebServer portal(std::map<std::string, std::string>{ { path, answers(c.body) } });
        platform::SetSetting(platform::kProgramSettings, u"AccountCenter", ToUtf16(portal.root));
        EXPECT_EQ(Ask(), c.answer);
        // The & shows that the session ends at the blank of the launch string and does not carry
        // the #1 along.
        EXPECT_NE(portal.request.find("sessionid=s3ssion&"), std::string::npos) << portal.request;
        EXPECT_EQ(portal.request.find("secret"), std::string::npos) << "the key only signs";
    }
    // The refusals after the first case do not clear the confirmed name.
    EXPECT_EQ(std::u16string_view(client.GetLoginMgr().GetAccount()), u"ann");
}
