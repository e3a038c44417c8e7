// A player of experience founds a guild of his own, and what only a guild's master does: he raises its level, takes
// money out of its purse, and gives it up.
#include "demo/server/Bag.h"
#include "demo/server/Guild.h"
#include "demo/server/Rules.h"
#include "game/community/GuildMessages.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"

#include <algorithm>
#include <array>

namespace
{
    // Keeps a guild that a player has founded in that player's own state, where its mere presence
    // means that he has one. LedGuild picks this guild or, failing that, The Lanterns if he leads
    // them, so taking money and raising the level work on either. Each change of the record is
    // followed by a fresh report through TellOwnGuild.
    struct OwnGuild
    {
        GuildReport report;
    };
    // All founded guilds bear this id; they are kept apart by the player whose state holds them.
    constexpr Given<GuildId> kOwnGuild{ 19 };
}

static void TellOwnGuild(GamePeer& player)
{
    if (const OwnGuild* const own = FindState<OwnGuild>(player))
        player.Send(GAMEMSG_RESPONSE_CS_GUILDINFO, own->report);
    else
        LeadGuild(player);
}

// Whose master he is; null: of none.
static GuildRecord* LedGuild(const GamePeer& player)
{
    OwnGuild* const own = FindState<OwnGuild>(player);
    return own ? &own->report.guild : LeadsLanterns(player) ? &GetLanterns() : nullptr;
}

static void FoundGuild(GamePeer& player, const TextField<24>& name)
{
    constexpr int32_t levelNeeded = 100;
    constexpr int64_t gift = 80'000; // of the town
    const std::u16string_view wanted = name;
    // The state must be looked for before StateOf is called below, because that call makes it, and
    // having it means having a guild.
    if (wanted.empty() || player.GetConfig().level < levelNeeded || IsInLanterns(player) || FindState<OwnGuild>(player))
        return;
    GuildReport& report = StateOf<OwnGuild>(player).report;
    report.guild.id = kOwnGuild;
    report.guild.name = wanted;
    report.guild.level = 1;
    report.guild.money = gift;
    report.members[0] = { .who{ kServerId, player.GetConfig().personId },
        .rank = kGuildMaster,
        .online = true,
        .level = uint8_t(std::min<int32_t>(player.GetConfig().level, 255)) };
    report.members[0].name = player.hero.name;
    report.isOwn = 1;
    TellOwnGuild(player);
}
ON_REQUEST(GAMEMSG_REQUEST_MAKEGUILD, FoundGuild);

static void DestroyGuild(GamePeer& player, const int32_t&)
{
    if (!FindState<OwnGuild>(player)) // The Lanterns do not end for one who leads them today
        return;
    // From here on FindState gives null again, so he may found another guild.
    EndState<OwnGuild>(player);
    player.Send(GAMEMSG_RESPONSE_CS_GUILDDESTROY, GuildId(kOwnGuild));
}
ON_REQUEST(GAMEMSG_REQUEST_CS_GUILDDESTORY, DestroyGuild);

static void TakeGuildMoney(GamePeer& player, const int64_t& amount)
{
    constexpr int64_t least = 30'000;
    GuildRecord* const guild = LedGuild(player);
    // The lower bound also keeps out zero and negative amounts, which would otherwise fill the
    // guild's purse from the player's.
    if (!guild || amount < least || amount > guild->money)
        return;
    guild->money -= amount;
    TellOwnGuild(player);
    ChangeMoney(player, amount);
}
ON_REQUEST(GAMEMSG_REQUEST_CS_GETGUILDMONEY, TakeGuildMoney);

static void TellGuildGifts(GamePeer& player, const int32_t& level)
{
    // Whole numbers, rounded down: level 110 gives 11, 13 and 18. The level is the one in the
    // request, not that of a guild.
    const std::array<int16_t, 3> percents = { int16_t(level / 10), int16_t(level / 8), int16_t(level / 6) };
    player.Send(GAMEMSG_RESPONSE_GUILDBUFFINFO, percents); // attack, work, defence
}
ON_REQUEST(GAMEMSG_REQUEST_GUILDBUFFINFO, TellGuildGifts);

static void RaiseGuild(GamePeer& player)
{
    constexpr int32_t first = 110, last = 119, costly = 100, pointsOfLevel = 1'000;
    GuildRecord* const guild = LedGuild(player);
    // Counted from the level to be reached: from 110 to 111 costs 1,000 * 11 = 11,000 points, and
    // the last step, from 119 to 120, costs 20,000.
    const int32_t points = guild ? pointsOfLevel * (guild->level + 1 - costly) : 0;
    if (!guild || guild->level < first || guild->level > last || guild->point < points)
        return;
    guild->level++;
    guild->point -= points;
    TellOwnGuild(player);
    player.Send(GAMEMSG_RESPONSE_CS_GUILDLEVELUP, std::array{ guild->level, 1, 0, 0, points });
}
ON_REQUEST(GAMEMSG_REQUEST_CS_GUILDLEVELUP, RaiseGuild);
