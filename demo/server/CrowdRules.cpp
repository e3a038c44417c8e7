// On a server of others strangers come and go. Whoever comes has the number of who has just left, and nothing else.
#include "core/Format.h"
#include "demo/server/Cues.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/Rules.h"
#include "demo/server/Villagers.h"
#include "game/char/cltCharAppearance.h"
#include "net/GameMsg.h"
#include "net/records/Chat.h"
#include "net/records/cltCharLoginInfo.h"

#include <algorithm>
#include <cstring>
#include <iterator>

namespace
{
    // Sends a player a row of made-up people while foreign::IsOn(), one every few seconds, each
    // with a greeting. What he has seen is only a count of arrivals: from it LetStrangerCome takes
    // the next name and number, and FindStrangersName finds who bears a number now.
    constexpr struct
    {
        const char16_t* name;
        uint16_t kind;
        int16_t x, y, head, hair;
    } kStrangers[] = { { u"Ulf", 1, 246, 252, 1, 2 }, { u"Thea", 42, 243, 256, 0, 1 }, { u"Bosse", 41, 247, 255, 2, 0 },
        { u"Ines", 11, 244, 253, 1, 1 }, { u"Kasimir", 1, 242, 252, 0, 3 } };
    constexpr int32_t kTogether = 2;

    struct Crowd // as one player sees it
    {
        int32_t came = 0; // so far
        float next = 0;   // seconds
    };

    // Two numbers take turns: strangers 0 and 2 both get the one made from 81, stranger 1 that
    // from 82.
    CharId IdOf(int32_t stranger) { return GiveNumber<CharId>(81 + stranger % kTogether); }
}

std::u16string_view LetStrangerCome(GamePeer& player)
{
    const int32_t stranger = StateOf<Crowd>(player).came++;
    const auto& [name, kind, x, y, head, hair] = kStrangers[size_t(stranger) % std::size(kStrangers)];
    const CharId id = IdOf(stranger);
    cltCharLoginInfo info;
    info.kind = kind;
    info.charId = id;
    info.level = 5 + stranger % 90;
    info.map = int16_t(player.map);
    info.x = x;
    info.y = y;
    const cltCharAppearance look{ .head = head, .hair = hair, .weapon = 102 };
    std::memcpy(info.appearance, &look, sizeof look);
    // Whoever still has this number must go before the next one can have it.
    player.Send(GAMEMSG_RESPONSE_LOGOUT, id);
    player.Send(GAMEMSG_RESPONSE_LOGIN, info);
    struct // GAMEMSG_RESPONSE_HEADCHAT
    {
        HeadChat speaker;
        TextField<128> text;
    } words{ .speaker = { .charId = id }, .text = {} };
    words.text = Format(u"I am %s.", name);
    player.Send(GAMEMSG_RESPONSE_HEADCHAT, words);
    return name;
}

static void LetStrangersPass(LoopbackServer& server, float seconds)
{
    constexpr float pause = 4;
    if (!foreign::IsOn())
        return;
    server.ForEachPlayer(
        [=](GamePeer& player)
        {
            Crowd& crowd = StateOf<Crowd>(player);
            // The village is asked first, so that the time stands still while he is elsewhere.
            if (!player.inVillage || (crowd.next -= seconds) > 0)
                return;
            crowd.next = pause;
            LetStrangerCome(player);
        });
}
ON_TICK(LetStrangersPass);

const char16_t* FindStrangersName(GamePeer& player, CharId charId)
{
    const int32_t came = StateOf<Crowd>(player).came;
    // Only the last two are still there. After 7 arrivals these are 5 and 6; an earlier one would
    // answer to the same numbers with a wrong name.
    for (int32_t stranger = std::max(came - kTogether, 0); stranger < came; stranger++)
        if (IdOf(stranger) == charId)
            return kStrangers[size_t(stranger) % std::size(kStrangers)].name;
    return nullptr;
}
