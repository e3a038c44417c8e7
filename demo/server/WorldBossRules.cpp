// The king below the hill is the enemy of the whole world: while a player fights his packs, others hurt him too.
#include "core/Format.h"
#include "demo/server/BattleRules.h"
#include "demo/server/DungeonRules.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/world/Packs.h"
#include "net/GameMsg.h"
#include "net/records/WorldBoss.h"

#include <algorithm>
#include <functional>
#include <vector>

using namespace demo;

namespace
{
    // Shows the players on the barrow's map how the fight against the king stands. A tick counts
    // down for each visit; when it runs out, the packs the player has beaten are turned into
    // damage, his own and that of the others, and sent as two rankings, then the king's life, the
    // events and, after the fall, his death. Only the countdown and whether the fall was told are
    // kept: the rest is worked out anew from the beaten packs.
    constexpr int64_t kLife = 10'400, kOfPack = 1'240, kOfLevel = 30; // for the others, with each pack
    constexpr int32_t kBars = 8;

    // Adds to packs without clearing it, so the caller must start it at 0.
    int32_t CountBeaten(GamePeer& player, int32_t& packs)
    {
        int32_t beaten = 0;
        for (const Pack& pack : kPacks)
            if (pack.map == kBarrowMapNumber)
            {
                packs++;
                beaten += BattlesOf(player).beaten.contains(pack.charId);
            }
        return beaten;
    }

    // The others earn by level: at level 10 with 3 packs, 10 * 30 * 3 = 900. The sum of all rows
    // is added to all.
    void TellRanking(GamePeer& player, int32_t number, int64_t own, int32_t packs, int64_t& all)
    {
        struct Hunter
        {
            int64_t damage;
            std::u16string name;
        };
        std::vector<Hunter> hunters;
        // Without damage the player gets no row, and the loop below finds no place for him.
        if (own)
            hunters.push_back({ own, std::u16string(player.hero.name) });
        for (const OtherPlayer& other : kOtherPlayers)
            hunters.push_back({ other.level * kOfLevel * packs, other.name });
        std::ranges::sort(hunters, std::greater(), &Hunter::damage);
        WorldBossRanking ranking{ .ranking = number, .ownDamage = own };
        for (size_t i = 0; i < hunters.size(); i++)
        {
            ranking.damages[i] = hunters[i].damage;
            ranking.names[i] = hunters[i].name;
            all += hunters[i].damage;
            if (hunters[i].name == player.hero.name)
                ranking.ownPlace = int32_t(i) + 1;
        }
        player.Send(GAMEMSG_RESPONSE_WORLDBOSS_DAMAGE_METER, ranking);
    }

    void TellKing(GamePeer& player, BarrowVisit& visit)
    {
        constexpr int32_t kEverBeaten = 25;
        int32_t packs = 0;
        const int32_t beaten = CountBeaten(player, packs);
        const bool fell = beaten == packs;
        // The fall is told once, even if the visit is not open; before it, news needs an open
        // visit.
        if (fell ? visit.kingFell : !visit.isOpen)
            return;
        visit.kingFell = fell;
        int64_t now = 0, ever = 0;
        const int64_t own = beaten * kOfPack;
        // With beaten + 1 the others do damage even before the player's first victory.
        TellRanking(player, 0, own, beaten + 1, now);
        TellRanking(player, 1, own, kEverBeaten, ever);
        // The others alone cannot bring him down: until the last pack falls he keeps at least half
        // a bar, 10400 / 8 / 2 = 650.
        player.Send(GAMEMSG_RESPONSE_WORLDBOSS_STATUS, WorldBossStatus{ .boss = kBarrowKingKind,
                                                           .life = fell ? 0 : std::max(kLife - now, kLife / kBars / 2),
                                                           .maxLife = kLife,
                                                           .bars = kBars });
        // After the fall beaten equals packs, so no event is marked.
        for (int32_t event = 0; event < packs; event++)
            player.Send(GAMEMSG_RESPONSE_GUILDINDUN_WORLDBOSS_SUBEVENT,
                WorldBossEvent{ .event = event, .alternate = uint8_t(event == beaten) });
        if (!fell)
            return;
        WorldBossDeath death{ .boss = kBarrowKingKind };
        death.killer = player.hero.name;
        player.Send(GAMEMSG_RESPONSE_WORLDBOSS_DEATH, death);
    }

    void StepKing(LoopbackServer& server, float seconds)
    {
        constexpr float kEvery = 2;
        server.ForEachPlayer(
            [&](GamePeer& player)
            {
                BarrowVisit* const visit = FindState<BarrowVisit>(player);
                // The countdown stands last in the condition, so it rests during a fight or on
                // another map.
                if (player.map != kBarrowMapNumber || !visit || BattlesOf(player).fight ||
                    (visit->bossNews -= seconds) > 0)
                    return;
                visit->bossNews = kEvery;
                TellKing(player, *visit);
            });
    }
    ON_TICK(StepKing);
}
