/*
 * Lets the tour find people by name, click at them until a window opens, and set or check what the
 * server knows of the player. A click goes from the name to a slot, from there to a point on the
 * screen, and only then to the mouse; if the person can't be seen, the hero is placed elsewhere or
 * the camera turned, and it begins again. Questions to the server are handed over to it and waited
 * for, so that the script can go on with the answer at once. What the client knows may come later,
 * and is waited for separately.
 */
#include "demo/tour/People.h"

#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/tour/Anew.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "demo/tour/Walk.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltPItemInfo.h"
#include "game/world/cltMapCommon.h"
#include "ui/cltDUIManager.h"

#include <cstdlib>
#include <future>

namespace demo
{
    // Gives the first active character of that name, so of two namesakes the one in the lower
    // slot. The search begins at slot 2. An empty slot means nobody, and callers must ask for that
    // before they use it.
    CharSlot FindPersonNamed(std::u16string_view name)
    {
        for (CharSlot slot{ 2 }; slot.value < cltPersonInfoManager::kSlots; slot.value++)
        {
            const cltCharManager& characters = pclClient->GetCharManager();
            const cltCharClient* const one = characters.IsCharActive(slot) ? characters.GetChar(slot) : nullptr;
            if (one && one->GetName() && name == one->GetName())
                return slot;
        }
        return {};
    }

    // Aims one unit above the person's position, to hit the body and not the ground. The point is
    // filled in by WorldToScreen, so that must stay first in the condition; it may be changed even
    // when the answer is no.
    static bool FindOnScreen(std::u16string_view name, Point& at)
    {
        const CharSlot slot = FindPersonNamed(name);
        if (!slot)
            return false;
        const NiPoint3 chest = pclClient->GetCharManager().GetChar(slot)->GetWorldPos() + NiPoint3{ 0, 0, 1 };
        constexpr Rect free{ 20, 40, 840, 480 }; // of the windows that always show
        return GetCurrentWorldManager()->WorldToScreen(chest, at.x, at.y) && at.x > free.left && at.x < free.right &&
               at.y > free.top && at.y < free.bottom && !IsCovered(at);
    }

    // The key stays down during the wait, so how far the view turns depends on the time.
    static Script LookRound(uint32_t milliseconds)
    {
        HoldKey('d', true);
        co_await Wait(milliseconds);
        HoldKey('d', false);
    }

    // As near as can be, but in no well.
    static Point FindFreeTile(int32_t map, Point wanted)
    {
        constexpr int32_t farthest = 4;
        // Goes outwards in rings of equal distance, counted in steps along x and y. For far = 2
        // and x = 1 the two y are -1 and 1; at x = 2 both are 0, and the same tile is merely asked
        // twice.
        for (int32_t far = 0; far <= farthest; far++)
            for (int32_t x = -far; x <= far; x++)
                for (const int32_t y : { std::abs(x) - far, far - std::abs(x) })
                    if (!cltMapCommon::IsBlockedCell(wanted.x + x, wanted.y + y, map, false))
                        return { wanted.x + x, wanted.y + y };
        // All tiles up to four steps away are blocked: the wanted one is given nevertheless.
        return wanted;
    }

    // Before him, a little aside of the camera's way, so that neither the hero nor a neighbour hides him.
    static Script StandBefore(std::u16string_view name, int32_t attempt)
    {
        constexpr float tiles = 4, aside = 2.5f, tile = 0.8f;
        const CharSlot slot = FindPersonNamed(name);
        if (!slot)
            co_return;
        if (attempt > 1) // somebody stands before him from this side
            co_await LookRound(800);
        const cltCharClient& person = *pclClient->GetCharManager().GetChar(slot);
        NiPoint3 ahead = person.GetWorldPos() - GetCurrentWorldManager()->GetCamera().GetEye();
        // Height is dropped before the length is made one; otherwise a steep camera would shorten
        // the way along the ground.
        ahead.z = 0;
        ahead = ahead.Unit() * tile;
        // Even attempts stand on one side, odd ones on the other.
        const float side = attempt % 2 ? -aside : aside;
        const NiPoint3 from = ahead * -tiles + NiPoint3{ -ahead.y, ahead.x, 0 } * side;
        // Back from world units to tiles, with y turned round, as the map counts it the other way.
        // For a person at 100, 100 and a view along +x, from is (-3.2, 2.0): four tiles back and
        // 2.5 aside, so 96 and 97.5, cut to 97.
        const Point place = FindFreeTile(person.GetMapIndex(),
            { int32_t(float(person.GetMapX()) + from.x / tile), int32_t(float(person.GetMapY()) - from.y / tile) });
        co_await BeginNear(int16_t(place.x), int16_t(place.y));
    }

    // He walks on while one looks for him, and another window may stand before him.
    static Script ClickUntil(std::u16string name, WindowId window, bool rightButton)
    {
        constexpr int32_t patience = 12, stepsAside = 3;
        const std::string before = NamesOfOpenWindows();
        for (int32_t i = 0; i < patience && !IsOpen(window); i++)
        {
            // A longer list of names than at the start means that a window has opened that isn't
            // the wanted one, which the loop has just ruled out.
            if (i > 0 && NamesOfOpenWindows().size() > before.size()) // a hint may have gone, too
            {
                pclClient->GetDUIManager().CloseTopDialog(); // somebody else has answered
                co_await Wait(800);
            }
            // Rounds 0, 3, 6 and 9 take a new stand, as attempts 0 to 3; the rounds between try
            // again from the same place.
            if (i % stepsAside == 0)
                co_await StandBefore(name, i / stepsAside);
            Point at;
            if (FindOnScreen(name, at))
            {
                PointAt(at);
                co_await Wait(150);
                // Looked up once more, since he may have walked on during the 150 ms; the click
                // goes to where he is now.
                if (FindOnScreen(name, at))
                    rightButton ? RightClickAt(at) : ClickAt(at);
            }
            else
                co_await LookRound(400);
            // Up to three seconds for the window, so that a slow answer doesn't lead to a second
            // click.
            for (int32_t wait = 0; wait < 15 && !IsOpen(window); wait++)
                co_await Wait(200);
        }
        NotePerson(name, window, rightButton);
        Expect(IsOpen(window), "the window of whom one clicked at");
    }

    // The name is moved into the other script's frame, so the caller's string needn't last.
    Script TalkTo(std::u16string name, WindowId window) { return ClickUntil(std::move(name), window, false); }
    Script OpenMenuOf(std::u16string name, WindowId menu) { return ClickUntil(std::move(name), menu, true); }

    // Blocks until the question has been put to each player. Callers rely on this when their
    // lambdas hold references, and so does the one here, which refers to this call's own locals.
    void AskServer(std::function<void(GamePeer&)> question)
    {
        std::promise<void> done;
        GetServer().Do(
            [&](LoopbackServer& server)
            {
                server.ForEachPlayer(question);
                done.set_value();
            });
        done.get_future().wait();
    }

    Script HaveMoney(int64_t money)
    {
        // Only the difference is given: with 300 in his purse and 1,000 wanted, 700; with more
        // than wanted, it is negative.
        AskServer([=](GamePeer& player) { ChangeMoney(player, money - player.money); });
        co_await Until(
            "his money", [=] { return FindOwnPerson()->GetMoney() == money; }, 5'000);
    }

    // Copies the server's side first, then goes through it slot by slot and compares unique number
    // and count. The copies are static so that the lambda can fill them without a capture.
    void CompareBags(const char* when)
    {
        const cltPersonInfoChild* const person = FindOwnPerson();
        static GamePeer::Bag there;
        static int64_t money;
        AskServer(
            [](GamePeer& player)
            {
                there = player.bag;
                money = player.money;
            });
        // A missing person makes this false, and the loop then never touches him. It also ends at
        // the first slot that differs.
        bool same = person && person->GetMoney() == money;
        for (int32_t slot = 0; same && slot < int32_t(there.size()); slot++)
        {
            const cltItem* const item = person->GetMaster().GetItemInfo()->GetRecord(slot);
            same = item && item->unique == there[size_t(slot)].unique && item->count == there[size_t(slot)].count;
        }
        Expect(same, Format("%s: bag and money are those that the server knows", when).c_str());
    }
}
