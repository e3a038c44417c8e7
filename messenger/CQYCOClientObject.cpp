#include "messenger/CQYCOClientObject.h"

#include "messenger/CQYManager.h"

#include <algorithm>
#include <utility>

static constexpr uint32_t kMainWindow = 1, kWindowMessage = 1124;

CQYCOClientObject& GetMessengerClientObject()
{
    static CQYCOClientObject client;
    return client;
}

template <class Function, class... Values>
static bool Ask(Values... values)
{
    Function function(decltype(Function::request){ values... });
    return GetMessengerManager().CallMessengerFunction(function) != 0;
}

bool CQYCOClientObject::Start()
{
    constexpr uint32_t locale = 1, region = 0, game = 98'818, options = 0x80000000;
    isStarted = GetMessengerManager().SetLocaleAndRegion(locale, region) && Ask<CQYSetLocaleFunc>(locale, region) &&
                Ask<CQYInitializeFunc>(game, options);
    return isStarted && Ask<CQYRegisterCallbackFunc>(kMainWindow, kWindowMessage);
}

void CQYCOClientObject::Stop()
{
    if (!std::exchange(isStarted, false))
        return;
    Ask<CQYResetCallbackFunc>(kMainWindow);
    Ask<CQYFinalizeFunc>();
    profile = {};
    guilds.clear();
}

bool CQYCOClientObject::LogoutAuth() { return Ask<CQYLogoutAuthFunc>(uint8_t(0), uint32_t(0)); }

void CQYCOClientObject::Action()
{
    if (!isStarted)
        return;
    for (const auto& event : GetMessengerManager().TakeEvents())
        OnEvent(*event);
}

// The game does nothing about the others.
void CQYCOClientObject::OnEvent(CQYEvent& event)
{
    if (auto* const reply = dynamic_cast<CQYMessengerReplyEvent*>(&event); reply && reply->Get<0>() <= 1)
        GetMyInfo();
    else if (auto* const refresh = dynamic_cast<CQYRefreshEvent*>(&event); refresh && refresh->Get<0>() == 1)
        GetMyInfo();
    else if (auto* const online = dynamic_cast<CQYGuildOnlineInfoExEvent*>(&event))
        StoreGuildOnlineInfo(online->Get<0>());
    else if (dynamic_cast<CQYMsgConnectionClosedEvent*>(&event))
    {
        guilds.clear();
        GetMyInfo();
    }
    else if (dynamic_cast<CQYAuthConnectionClosedEvent*>(&event))
    {
        guilds.clear();
        profile = {};
    }
}

void CQYCOClientObject::GetMyInfo()
{
    CQYGetMyInfoFunc function;
    if (GetMessengerManager().CallMessengerFunction(function))
        profile = std::get<0>(function.reply);
}

void CQYCOClientObject::StoreGuildOnlineInfo(const CQYGuildOnlineInfoEx& info)
{
    const auto known = std::ranges::find_if(
        guilds, [&](const CQYGuildOnlineInfoEx& guild) { return guild.Get<0>() == info.Get<0>(); });
    if (known == guilds.end())
        guilds.push_back(info);
    else
        *known = info;
}
