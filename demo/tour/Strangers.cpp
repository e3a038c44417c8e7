// People pass by: each says who he is as soon as he comes, and has the number of somebody who has left.
#include "demo/server/Cues.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "demo/tour/Walk.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "present/cltCharChatBalloon.h"

using namespace demo;

// False until the client knows somebody by that name, and then until his speech balloon is open.
// The slot is tested first, since the character is fetched with it.
static bool IsHeard(std::u16string_view name)
{
    const CharSlot slot = FindPersonNamed(name);
    return slot && pclClient->GetCharManager().GetChar(slot)->GetChatBalloon()->IsOpen();
}

SCRIPT(strangers)
{
    constexpr int32_t many = 4;
    co_await GoToVillage();
    co_await Wait(1'500);
    co_await BeginNear(248, 259);
    std::u16string first;
    for (int32_t i = 0; i < many; i++)
    {
        std::u16string name;
        // The name is filled in by reference on the server's side, and the wait below looks for
        // just this person.
        AskServer([&](GamePeer& player) { name = LetStrangerCome(player); });
        co_await Until(
            "who he is", [&] { return IsHeard(name); }, 5'000);
        SavePicture(Format("strangers-%d", i + 1).c_str());
        if (i == 0)
            first = name;
    }
    // Only the first name is kept. When the fourth has come, the first must no longer be found,
    // though he had been heard before.
    Expect(!FindPersonNamed(first), "another one has his number");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
