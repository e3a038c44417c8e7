// The player at the messenger: who he is there, and which guilds have people on line.
#pragma once

#include "messenger/MessengerEvents.h"

class CQYCOClientObject
{
public:
    bool Start(); // false: the messenger cannot be had
    void Stop();
    void Action(); // once a pass of the main loop: takes what has happened
    bool LogoutAuth();

    const CQYRealUserInfo& GetOwnProfile() const { return profile; }
    const std::vector<CQYGuildOnlineInfoEx>& GetGuildsOnline() const { return guilds; }

private:
    void OnEvent(CQYEvent& event);
    void GetMyInfo();
    void StoreGuildOnlineInfo(const CQYGuildOnlineInfoEx& info);

    bool isStarted = false;
    CQYRealUserInfo profile;
    std::vector<CQYGuildOnlineInfoEx> guilds;
};

CQYCOClientObject& GetMessengerClientObject();
