// The River League: the millers lead it, and The Lanterns belong to it. The Hill Union does not like it.
#include "core/Format.h"
#include "demo/server/Guild.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/world/MapWays.h"
#include "game/community/NationMessages.h"
#include "game/community/NationStore.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"

#include <array>

namespace
{
    constexpr NationId kLeague{ 1 }, kHillUnion{ 2 };
    constexpr GuildId kLanterns{ 7 }, kMillers{ 8 };

    NationEntry MakeNation(NationId id, const char16_t* name, const char16_t* guild, const char16_t* chief,
        int16_t guilds, int16_t members, int16_t level, int64_t exp)
    {
        NationEntry nation{ .guilds = guilds, .members = members, .level = level, .id = id, .experience = exp };
        nation.name = name;
        nation.emperorGuild = guild;
        nation.chief = chief;
        return nation;
    }
    NationEntry League()
    {
        NationEntry league = MakeNation(kLeague, u"The River League", u"Millbrook Millers", u"Mira", 2, 6, 3, 2750);
        league.capital = demo::kAshgrove;
        return league;
    }
    NationEntry HillUnion()
    {
        return MakeNation(kHillUnion, u"The Hill Union", u"The Long Road", u"Osric", 1, 48, 5, 4100);
    }
}

static void TellOwnNation(GamePeer& player, const GamePeer::Msg&)
{
    constexpr int32_t firstMiller = 9400;
    MyNationInfo nation;
    if (IsInLanterns(player))
    {
        TellLevels(player);
        GuildReport millers;
        millers.guild.id = kMillers;
        millers.guild.level = 33;
        millers.guild.name = u"Millbrook Millers";
        GuildMember& master = millers.members[0];
        master = { .who{ kServerId, kMira.personId }, .rank = kGuildMaster, .online = true };
        master.name = u"Mira";
        for (int32_t i = 1; i < kMillersPeople; i++)
        {
            millers.members[i].who = { kServerId, { firstMiller + i } };
            millers.members[i].name = Format(u"Miller %d", i + 1);
        }
        player.Send(GAMEMSG_RESPONSE_CS_GUILDINFO, millers);
        nation = { .id = kLeague,
            .guilds = { { MyNationInfo::kEmperor, kMillers }, { 1, kLanterns } },
            .capital = demo::kAshgrove,
            .experience = League().experience,
            .level = League().level };
        nation.name = League().name;
        nation.notice = u"The bridge needs new planks. Bring wood.";
    }
    player.Send(GAMEMSG_RESPONSE_MYNATIONINFO, nation);
}
ON_REQUEST(kRequestMyNation, TellOwnNation);

static void ListNations(GamePeer& player, const int16_t&)
{
    player.Send(GAMEMSG_RESPONSE_NATIONLISTINFO, NationPage{ .nations = { League(), HillUnion() } });
}
ON_REQUEST(kRequestNationPage, ListNations);

static void TellRelations(GamePeer& player, const int32_t&)
{
    player.Send(GAMEMSG_RESPONSE_MYNATIONWARINFO,
        NationRelations{ .list = NationRelations::kHostile, .head = League(), .nations = { HillUnion() } });
}
ON_REQUEST(kRequestNationRelations, TellRelations);

static void TellGuilds(GamePeer& player, const NationId& nation)
{
    NationGuilds news;
    const auto add = [&](int32_t place, const char16_t* name, const char16_t* master, int16_t level, int16_t members)
    {
        NationGuildEntry& guild = news.guilds[place];
        guild.level = level;
        guild.members = members;
        guild.maxMembers = int16_t(20 + level / 2);
        guild.nation = nation;
        guild.name = name;
        guild.master = master;
    };
    if (nation == kLeague)
    {
        add(0, u"Millbrook Millers", u"Mira", 33, 31);
        add(1, u"The Lanterns", u"Elin", 12, 5);
    }
    else
        add(0, u"The Long Road", u"Osric", 61, 48);
    player.Send(GAMEMSG_RESPONSE_NATION_GUILDUNIQUE, news);
}
ON_REQUEST(kRequestNationGuilds, TellGuilds);

static void ShowStore(GamePeer& player, const NationStorePageRequest& request)
{
    constexpr int32_t bread = 221, ore = 301;
    NationStorePage page;
    if (request.nation == kLeague && request.page == 0)
        for (const auto& [slot, unique, count] : { std::array{ 0, bread, 40 }, std::array{ 1, ore, 12 } })
        {
            page.items[slot].SetNew(unique);
            page.items[slot].count = int16_t(count);
            page.slots[slot].deposited = PackedTime::Make(1, 1, 1, 0);
            page.people[slot].from = u"Mira";
        }
    player.Send(GAMEMSG_RESPONSE_NATIONALWAREHOUSE_UPDATEPAGE, page);
}
ON_REQUEST(GAMEMSG_REQUEST_NATIONALWAREHOUSE_UPDATEPAGE, ShowStore);

static void TellWhatChanged(GamePeer&, const int32_t&) {}
ON_REQUEST(GAMEMSG_REQUEST_NATIONALWAREHOUSE_UPDATELIST, TellWhatChanged);
