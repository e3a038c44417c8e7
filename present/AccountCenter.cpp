/*
 * Asks the account portal whether a launch's session is valid and tells it of a logout, without
 * holding up the caller. Both paths have MakeRequest build a signed form and post it through
 * std::async. The session check is polled: a static future carries the request from one call to
 * the next, and the account in the answer goes to the login manager. Nobody reads the answer to a
 * logout.
 */
#include "present/AccountCenter.h"

#include "base/Hashes.h"
#include "base/NDate.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "game/cltClient.h"
#include "game/login/cltClientLoginMgr.h"
#include "platform/Clock.h"
#include "platform/Http.h"
#include "platform/Settings.h"

#include <cstring>
#include <future>
#include <optional>

static constexpr std::chrono::seconds kLimit(5);

bool HasAccountCenter()
{
    constexpr int32_t chinese = 4;
    constexpr uint8_t provider = 78;
    return pclClient->GetServiceArea() == chinese && pclClient->GetLoginMgr().IsProvider(provider);
}

static std::u16string Setting(std::u16string_view name) { return platform::EditionText(name).value_or(u""); }

// Held by value, so that the background task gets a copy which outlives the call that built it.
struct PortalRequest
{
    std::string address;
    platform::HttpFields fields;
};

// `who` is the field that names the player: a session or an account. Empty without a portal.
static std::optional<PortalRequest> MakeRequest(
    const char* path, const char* field, std::u16string_view who, std::u16string_view key)
{
    const std::u16string portal = Setting(u"AccountCenter"), game = Setting(u"AccountCenterGame");
    if (portal.empty())
    {
        LogWarning("There is no account centre among the settings");
        return std::nullopt;
    }
    const std::u16string time = Format(u"%d", DateToTime(platform::Clock::LocalTime()));
    // The signature covers player, game, time and key, in this order and without separators. The
    // key itself is not sent, and the form repeats the very time text that was signed.
    std::u16string signedText(who);
    signedText.append(game).append(time).append(key);
    char16_t signature[33];
    Md5HexW(signedText.c_str(), signature, int32_t(signedText.size()));
    return PortalRequest{ ToUtf8(portal) + path, {
                                                     { field, ToUtf8(who) },
                                                     { "gameid", ToUtf8(game) },
                                                     { "time", ToUtf8(time) },
                                                     { "sign", ToUtf8(signature) },
                                                 } };
}

// --- Is the session valid? ---

// "account@OBRENTA:session #…"
static std::u16string_view SessionOf(std::u16string_view launch)
{
    // Skips leading characters of the set, returns what stands before the next of them and drops
    // that one too. In the example above the first cut takes "account" and the "@", the second
    // "OBRENTA" and the ":", the third "session". The std::min calls catch npos and a part that
    // reaches the end.
    const auto cut = [&](std::u16string_view ends)
    {
        launch.remove_prefix(std::min(launch.find_first_not_of(ends), launch.size()));
        const std::u16string_view part = launch.substr(0, launch.find_first_of(ends));
        launch.remove_prefix(std::min(part.size() + 1, launch.size()));
        return part;
    };
    launch = launch.substr(0, launch.find(u'#'));
    cut(u"@OBRENTA");
    cut(u":");
    constexpr size_t longest = 128;
    return cut(u" ").substr(0, longest);
}

// The value of a field of the portal's answer, without its quotes.
static std::string_view FieldOf(std::string_view answer, std::string_view name)
{
    const size_t start = answer.find(name);
    if (start == answer.npos)
        return {};
    // From "res":"1", this leaves :"1" and the trimming below makes it 1; a number without quotes
    // comes out the same.
    std::string_view value = answer.substr(start + name.size());
    value = value.substr(0, value.find_first_of(",}"));
    const size_t first = value.find_first_not_of("\": ");
    const size_t last = value.find_last_not_of("\" ");
    return first == value.npos ? std::string_view() : value.substr(first, last - first + 1);
}

int32_t AccountCenterCheckSession()
{
    static std::future<std::string> asked;
    const SessionRecord& session = pclClient->GetSessionRecord();
    // A valid future means that a request is under way. get() below makes it invalid again, so a
    // call after the final answer would ask anew.
    if (!asked.valid())
    {
        const auto request = !session.providerText.empty() ? std::nullopt
                                                           : MakeRequest("/terminal/serv/api/checksession", "sessionid",
                                                                 SessionOf(pclClient->GetLaunchInfo().launchString),
                                                                 Setting(u"AccountCenterKey"));
        if (!request)
            return kAccountRefused;
        asked = std::async(std::launch::async,
            [request = *request] { return platform::HttpPost(request.address, request.fields, kLimit).body; });
    }
    if (asked.wait_for(std::chrono::seconds(0)) != std::future_status::ready)
        return kAccountAsked;
    const std::string answer = asked.get();
    const std::string_view account = FieldOf(answer, "\"account\"");
    if (FieldOf(answer, "\"res\"") != "1" || account.empty())
        return kAccountRefused;
    pclClient->GetLoginMgr().SetAccount(ToUtf16(account).substr(0, 63));
    return kAccountConfirmed;
}

// --- Out of the game ---

void AccountCenterLogout()
{
    static std::vector<std::future<void>> told; // waits for the last one when the program ends
    if (!HasAccountCenter())
        return;
    const SessionRecord& session = pclClient->GetSessionRecord();
    // The key may fill its array without a terminating zero, so the length is bounded.
    const std::string_view key(session.providerKey, strnlen(session.providerKey, sizeof session.providerKey));
    const auto request = MakeRequest("/terminal/serv/api/logout", "account", session.providerText, ToUtf16(key));
    if (!request)
        return;
    // A future from std::async waits in its destructor for its task. Only finished ones are
    // dropped here, and the new one is kept, or the caller would stand still until the portal
    // replies.
    std::erase_if(
        told, [](const auto& one) { return one.wait_for(std::chrono::seconds(0)) == std::future_status::ready; });
    told.push_back(std::async(
        std::launch::async, [request = *request] { platform::HttpPost(request.address, request.fields, kLimit); }));
}
