// The hero changes his mind on the way, is moved by the server, sits, and goes home in the middle of a step: nothing of
// the walk before comes back.
#include "demo/tour/AtHome.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "demo/tour/Walk.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/Lookups.h"
#include "game/char/NpcClick.h"
#include "game/char/Orders.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltEmoManager.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingManagerClient.h"
#include "net/GameMsg.h"
#include "net/records/CharPlace.h"
#include "net/records/GestureRequests.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"

#include <algorithm>
#include <cstdlib>

using namespace demo;

// Looked up afresh at each call, so that no reference to him outlives a wait. He must be on a map:
// the result of the lookup is used at once.
static cltCharClient& Self() { return *FindOwnChar(); }

// The larger of the two differences, so a diagonal step counts as one: from (10, 10) to (13, 12)
// it is 3.
static int32_t DistanceTo(Point tile)
{
    return std::max(std::abs(OwnTile().x - tile.x), std::abs(OwnTile().y - tile.y));
}

// OwnTile() says where he is by the rules, the world position where his figure is drawn. The two
// must meet once he has come to rest.
static bool IsDrawnOnHisTile()
{
    const NTPathManager& cells = GetWorldManager(kFieldWorld)->GetPath();
    const CellKey seen = cells.WorldToPathCell(Self().GetWorldPos());
    return Point{ seen.x, seen.y } == OwnTile();
}

// Serves each record that has charId, x and y. The tile is captured by value, so the answer does
// not lean on the caller's variables.
template <class Record>
static void SendPlace(uint16_t type, Point tile)
{
    AskServer(
        [=](GamePeer& player)
        {
            Record place;
            place.charId = player.GetConfig().charUnique;
            place.x = int16_t(tile.x);
            place.y = int16_t(tile.y);
            player.Send(type, place);
        });
}

// Starts on the tile given and ends there again, because BeMoved() counts its tiles from the same
// place.
static Script ChangeTheGoal(Point start)
{
    const Point west{ start.x - 12, start.y }, east{ start.x + 12, start.y };
    Self().MoveToMapPos(int16_t(OwnMap()), int16_t(west.x), int16_t(west.y));
    co_await Until(
        "a few steps", [=] { return DistanceTo(start) >= 3; }, 10'000);
    // Three tiles west of the start this is 15. If he first went on to his old goal, it would grow
    // towards 24, so a smaller number after 700 ms shows that he has turned.
    const int32_t before = DistanceTo(east);
    Self().MoveToMapPos(int16_t(OwnMap()), int16_t(east.x), int16_t(east.y));
    co_await Wait(700);
    Expect(DistanceTo(east) < before, "a new goal turns him at once");

    Self().CancelAutoMove();
    co_await Wait(300);
    // Read after a pause, when he should stand. The last check needs it: on the start tile
    // already, the wait for the next order would be over at once and prove nothing.
    const Point stopped = OwnTile();
    Expect(!IsWalking(), "he stops when he is told to");
    IssueMove(kOwnSlot, start.x, start.y);
    co_await Until(
        "the place of the next order", [=] { return OwnTile() == start; }, 10'000);
    Expect(stopped != start, "he had somewhere to go");
}

// Three orders of the server, each with an outcome of its own: the first leaves him his goal, the
// second ends the walk, the third leads him back to the start.
static Script BeMoved(Point start)
{
    const Point goal{ start.x - 3, start.y }, elsewhere{ start.x - 1, start.y };
    IssueMove(kOwnSlot, goal.x, goal.y);
    // Being between two cells matters: the server's place has to reach him in the middle of a
    // step, not at rest.
    co_await Until(
        "a step", [=] { return OwnTile() != start && Self().IsBetweenCells(); }, 5'000);
    SendPlace<CharPlaceOnly>(GAMEMSG_RESPONSE_SETPOS, start);
    co_await Until(
        "that he goes on to his goal", [=] { return OwnTile() == goal; }, 10'000);

    IssueMove(kOwnSlot, start.x, start.y);
    co_await Until(
        "a step back", [=] { return OwnTile() != goal && Self().IsBetweenCells(); }, 5'000);
    // This tile lies between the goal and the start, so he might also cross it by himself. That is
    // why he is looked at once more after 200 ms, when he must still be there.
    SendPlace<CharPlace>(GAMEMSG_RESPONSE_HEROPOS, elsewhere);
    co_await Until(
        "the new place", [=] { return OwnTile() == elsewhere; }, 5'000);
    co_await Wait(200);
    Expect(OwnTile() == elsewhere && IsDrawnOnHisTile(), "he stands where the server has put him, and is seen there");
    SendPlace<CharRush>(GAMEMSG_RESPONSE_RUSHINFO, start);
    co_await Until(
        "that he runs where the server leads him", [=] { return OwnTile() == start; }, 10'000);
}

// The motion in his status is 0 as long as he stands. He is made to sit first, and then only the
// walking key is used, so getting up has to come from the walk itself.
static Script StandUpToWalk()
{
    constexpr int32_t sitting = 1; // a gesture's category
    cltEmoManager::RequestState(Self(), sitting);
    co_await Until(
        "that he sits", [] { return Self().GetStatus().motion != 0; }, 5'000);
    const Point seat = OwnTile();
    HoldKey('w', true);
    co_await Until(
        "that he gets up and walks", [=] { return OwnTile() != seat; }, 5'000);
    // Released only after he has left the seat. A key still held would carry him on into the next
    // part.
    HoldKey('w', false);
    co_await Until(
        "that all see him standing", [] { return Self().GetStatus().motion == 0; }, 5'000);
}

// Needs a partner so far off that he is still on his way after half a second. Wherever the part
// before has left him, he ends on the start tile.
static Script ForgetTheTalk(Point start)
{
    CharSlot far;
    for (int32_t i = 0; i < pclClient->GetCharManager().GetActiveCount(); i++)
    {
        // The loop does not stop at the first find, so the last one in the list that is more than
        // 12 tiles away is taken. If there is none, the slot stays empty and the check below says
        // so.
        const CharSlot slot = pclClient->GetCharManager().GetActiveSlot(i);
        if (const cltCharClient* const one = FindCharacter(slot); slot != kOwnSlot && Self().GetTileDistance(one) > 12)
            far = slot;
    }
    Expect(bool(far), "somebody is farther away");
    GoAndTalkTo(Self(), far);
    co_await Wait(500);
    Expect(Self().GetWalk().partner && IsWalking(), "he is on his way to him");
    Self().MoveToMapPos(int16_t(OwnMap()), int16_t(start.x), int16_t(start.y));
    // No wait stands between the order and this check: the order itself has to drop the partner,
    // not some later frame.
    Expect(!Self().GetWalk().partner, "with a new goal he wants to talk no more");
    co_await Until(
        "his goal", [=] { return OwnTile() == start; }, 20'000);
}

// The goal is 40 tiles away, so that most of the way is still before him when he goes home.
static Script GoHomeOnTheWay(Point start)
{
    Self().MoveToMapPos(int16_t(OwnMap()), int16_t(start.x - 40), int16_t(start.y));
    co_await Wait(500);
    co_await GoHome();
    // Fetched only after he has come home, and not used any more once he leaves the house.
    const cltHousingCharInfo& figure = *pclClient->GetHousingChars().GetOwnChar();
    const Point before = figure.GetTile();
    // A wall or a piece of furniture may stand in one direction, so the keys are tried in turn
    // until one of them has moved him.
    for (const char key : { 'w', 's', 'q', 'e' })
    {
        HoldKey(key, true);
        co_await Wait(700);
        HoldKey(key, false);
        if (figure.GetTile() != before)
            break;
    }
    Expect(figure.GetTile() != before, "he can walk in his house");
    // His tile on the map outside, not the one in the house. After a second outside it must be the
    // same.
    const Point road = OwnTile();
    co_await LeaveHouse();
    co_await Wait(1000);
    Expect(!IsWalking() && OwnTile() == road, "outside he does not go on by himself");
}

// The first two parts end on the start tile and the fourth finds its way back there. The journey
// home comes last, since it leaves him somewhere on the road.
SCRIPT(walks)
{
    co_await GoToVillage();
    const Point start = OwnTile();
    co_await ChangeTheGoal(start);
    co_await BeMoved(start);
    co_await StandUpToWalk();
    co_await ForgetTheTalk(start);
    co_await GoHomeOnTheWay(start);
}
