#include "demo/tour/Walk.h"

#include "demo/server/LoopbackServer.h"
#include "demo/tour/Fight.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "net/GameMsg.h"
#include "net/records/CharPlace.h"

#include <algorithm>
#include <cstdlib>

namespace demo
{
    int32_t OwnMap() { return FindOwnChar() ? FindOwnChar()->GetMapIndex() : 0; }

    // Somebody may stop him on the way.
    Script WalkTo(int32_t x, int32_t y)
    {
        const auto isThere = [x, y] { return std::max(std::abs(OwnTile().x - x), std::abs(OwnTile().y - y)) <= 3; };
        const int32_t map = OwnMap();
        co_await Until("the place he walks to",
            [=]
            {
                if (OwnMap() != map || isThere() || IsFighting())
                    return true;
                if (!IsWalking())
                    FindOwnChar()->MoveToMapPos(map, x, y);
                return false;
            });
    }

    // He goes on to its middle, where the game leads people to.
    Script WalkInto(const BarrowDoor& gate) { return WalkTo(gate.x + 1, gate.y + 1); }

    // The ways are long: he begins near their end.
    Script BeginNear(int16_t x, int16_t y)
    {
        AskServer(
            [=](GamePeer& player) {
                player.Send(GAMEMSG_RESPONSE_HEROPOS, CharPlace{ player.GetConfig().charUnique, x, y });
            });
        co_await Wait(1000);
    }
}
