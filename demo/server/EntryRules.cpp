#include "core/Format.h"
#include "demo/server/BattleRules.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/QuestRules.h"
#include "demo/server/Rules.h"
#include "game/char/cltCharStatus.h"
#include "game/common/PackedTime.h"
#include "net/GameMsg.h"
#include "net/records/AllCharInfo.h"
#include "net/records/CharList.h"
#include "net/records/GameEntry.h"
#include "net/records/ServerInfo.h"
#include "net/records/Tutorial.h"
#include "net/records/cltCharLoginInfo.h"
#include "platform/Clock.h"

#include <cstring>

static float hours = 12; // since the calendar's begin

static GameDate Today()
{
    const auto passed = uint32_t(hours);
    return { .value = PackedTime::Make(1, 1 + passed / 720 % 12, 1 + passed / 24 % 30, passed % 24).value };
}

static void PassTime(LoopbackServer& server, float seconds)
{
    constexpr float kSecondsPerHour = 120, kTellings = 6; // an hour
    const auto before = uint32_t(hours * kTellings);
    hours += seconds / kSecondsPerHour;
    if (uint32_t(hours * kTellings) != before)
        server.ForEachPlayer(
            [](GamePeer& player)
            {
                if (player.inVillage)
                    player.Send(GAMEMSG_RESPONSE_DATE, Today());
            });
}
ON_TICK(PassTime);

static void SendKeys(GamePeer& player)
{
    const ClientCharUnique keys{ .charUnique = player.GetConfig().charUnique, .keyA = 251, .keyB = 33 };
    player.Send(GAMEMSG_RESPONSE_CLIENTCHARUNIQUE, keys);
    player.SetKeys(keys.keyA, keys.keyB);
}
ON_REQUEST(kGreeting, SendKeys);

static void ListCharacters(GamePeer& player, const GameLoginRecord&)
{
    const ServerConfig& config = player.GetConfig();
    for (uint8_t i = 0; i < kServerCharCount; ++i)
    {
        CharListEntry entry{ .index = i, .position = i };
        if (i == 0)
        {
            entry.personId = config.charUnique;
            entry.kind = config.kind;
            entry.level = config.level;
            CopyText(entry.name, std::size(entry.name), config.character);
        }
        else
        {
            entry.value64 = -1;
            entry.value72 = -1;
            CopyText(entry.name, std::size(entry.name), u"NOPERSONNAME");
        }
        player.Send(GAMEMSG_RESPONSE_CHARLIST, entry);
    }
    player.Send(GAMEMSG_RESPONSE_SERVERRTN, ServerRtn{ .code = ServerRtn::kOpenCharSelection, .para1 = 0 });
}
ON_REQUEST(kRequestGameLogin, ListCharacters);

static void EnterWorld(GamePeer& player, const SelectCharRequest&)
{
    const ServerConfig& config = player.GetConfig();
    player.Send(GAMEMSG_RESPONSE_SERVERINFO,
        ServerInfo{ .serverNumber = 1, .ownServer = 1, .time = platform::Clock::LocalTime() });
    player.Send(GAMEMSG_RESPONSE_DATE, Today());
    cltCharLoginInfo self;
    self.kind = uint16_t(config.kind);
    self.charId = config.charUnique;
    self.map = config.map;
    self.x = config.x;
    self.y = config.y;
    self.heading = 3.42f; // towards the inn
    player.Send(GAMEMSG_RESPONSE_LOGIN, self);
    player.place = { self.x, self.y };
}
ON_REQUEST(kRequestSelectChar, EnterWorld);

static void TellAll(GamePeer& player)
{
    const ServerConfig& config = player.GetConfig();
    player.Send(GAMEMSG_RESPONSE_ALLCHARINFO_PART1, AllCharInfoPart1{ .money = player.money });
    AllCharInfoPart2 person;
    person.person.personId = config.charUnique;
    person.person.map = config.map;
    person.person.x = config.x;
    person.person.y = config.y;
    CopyText(person.person.name, std::size(person.person.name), config.character);
    if (!player.hasLearned)
    {
        cltCharStatus status;
        status.state = cltCharStatus::TutorialToDo;
        std::memcpy(person.status, &status, sizeof status);
    }
    TellSquad(player, person);
    CopyText(person.squad[0].name, std::size(person.squad[0].name), config.character);
    player.Send(GAMEMSG_RESPONSE_ALLCHARINFO_PART2, person);
    AllCharInfoPart3 things;
    static_assert(sizeof things.bag == sizeof player.bag);
    std::memcpy(things.bag, player.bag.data(), sizeof things.bag);
    player.Send(GAMEMSG_RESPONSE_ALLCHARINFO_PART3, things);
    TellTown(player);
    TellGuild(player);
    ShowVillagers(player);
    TellQuests(player);
    ShowMonsters(player);
}
ON_REQUEST(kRequestAllCharInfo, TellAll);

static void NoteProgress(GamePeer& player, const TutorialProgressRequest& progress)
{
    constexpr int32_t kSteps = 2; // the others are said when their time comes, or never
    player.hasLearned = progress.step >= kSteps;
}
ON_REQUEST(TutorialProgressRequest::kType, NoteProgress);

static void TellTime(GamePeer& player)
{
    player.Send(GAMEMSG_RESPONSE_HEARTBEAT, Heartbeat{ platform::Clock::LocalTime() });
}
ON_REQUEST(kRequestHeartbeat, TellTime);

static void LeadBack(GamePeer& player, const HopeToFront& request)
{
    player.Send(GAMEMSG_RESPONSE_HOPETOFRONT, request);
}
ON_REQUEST(kRequestHopeToFront, LeadBack);

static void SayGoodbye(GamePeer& player) { player.Send(GAMEMSG_RESPONSE_HOPETOQUIT); }
ON_REQUEST(GAMEMSG_REQUEST_HOPETOQUIT, SayGoodbye);
