// What a player may see of another: who goes with him, and what they wear.
#include "demo/server/BattleRules.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "game/char/SolRecord.h"
#include "game/item/cltItem.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/PersonRequests.h"

#include <algorithm>
#include <cstring>

// Answers a request to look at another person with a squad that is made up on the spot. ShowPerson
// looks the person up, builds three members from his kind and level, and then has PutOn lay things
// into the same record before it is sent. If the two ids lead to nobody, no answer goes out.
static void PutOn(PersonPrivateInfo& info, int32_t member, int32_t place, int32_t unique, uint8_t grade)
{
    cltItem item;
    item.SetNew(unique);
    item.count = 1;
    item.grade = grade;
    std::memcpy(info.worn[member][place], &item, sizeof item);
}

static void ShowPerson(GamePeer& player, const PersonInfoRequest& request)
{
    constexpr int32_t swordman = 101, archer = 103;
    const OtherPlayer* const other = FindOtherPlayer(request.charId, request.personId);
    if (!other)
        return;
    PersonPrivateInfo info{ .charId = other->charId, .showsEquipment = 1 };
    info.name = other->name;
    std::ranges::fill(info.masterItems, uint16_t(0xFFFF));
    // The companions follow his level: at level 20 they are 18 and 17. The order counts, for the
    // index here is also the member that PutOn is given below.
    const Fighter squad[] = { MakeFighter(other->kind, other->level, 1), MakeFighter(swordman, other->level - 2, 0),
        MakeFighter(archer, other->level - 3, 4) };
    for (size_t i = 0; i < std::size(squad); i++)
    {
        const SolRecord record = DescribeMember(squad[i]);
        std::memcpy(info.members[i], &record, sizeof record);
    }
    PutOn(info, 0, 0, 102, 7);
    PutOn(info, 0, 3, 152, 6);
    PutOn(info, 0, 6, 155, 5);
    PutOn(info, 1, 0, 101, 5);
    PutOn(info, 2, 0, 104, 5);
    player.Send(GAMEMSG_RESPONSE_PERSONPRIVATEINFO, info);
}
ON_REQUEST(GAMEMSG_REQUEST_PERSONPRIVATEINFO, ShowPerson);
