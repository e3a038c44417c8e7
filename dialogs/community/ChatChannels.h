// The channels of the chat: their tabs, colours, texts, and which filter switches them off.
#pragma once

#include <cstdint>
#include <string>

enum ChatChannelType : int32_t
{
    kChatNormal = 1,
    kChatAdvertise = 4,
    kChatParty = 9,
    kChatStart = 12, // how a person greets the world
    kChatGuild = 11,
    kChatClassmate = 13,
    kChatNation = 15,
    kChatObserver = 16,
    kChatServer = 18,
    kChatRaidGroup = 19,
    kChatContinent = 20,
    kChatHousing = 23,
    kChatBattlefieldAlly = 24,
    kChatLeague = 25,
    kChatBattleground = 29,
    kChatLeagueOfAll = 30,
    kChatNotice = 31,
    kChatTypes = 31,
};

// Beside a speaker's name; empty where all are of one server.
std::u16string ServerNameOf(int32_t serverId);

struct ChatChannel
{
    static constexpr int32_t kTabs = 14, kFilters = 11;

    int32_t type = 0;
    int32_t tab = kTabs;       // none
    int32_t filter = kFilters; // cannot be switched off
    int32_t name = -1;         // text ids: Interface, Notify, ToolTip
    int32_t notice = -1;
    int32_t toolTip = -1;
    int32_t colour = 2;
};

const ChatChannel& GetChatChannel(int32_t type); // without a tab for types that have none
int32_t GetChatTypeOfTab(int32_t tab);           // -1 outside
