// Meets conjurers, who know magics of every kind, and bears, who come with a herd.
#include "core/Format.h"
#include "demo/server/BattleRules.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "demo/world/Packs.h"
#include "dialogs/battle/CFBattleCharMenu.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"

using namespace demo;

// The battle is asked for first, so the manager is questioned only during one. Once the battle is
// over this is false, just as in the others' turn.
static bool IsOwnTurn() { return IsFighting() && pclClient->GetBattleManager().IsOwnTeamTurn(); }

static Script Meet(size_t pack)
{
    co_await GoToVillage();
    co_await Wait(1500);
    // The squad is made strong before the battle starts, for it has to bear several turns without
    // striking back.
    StrengthenSquad(40);
    AskServer([pack](GamePeer& player) { StartBattle(player, pack); });
    co_await Until("the battle", IsFighting);
    co_await Until("the first turn", IsOwnTurn);
    co_await Wait(1500);
}

// They look on, turn by turn.
static Script LookOn(const char* name, int32_t turns)
{
    // The picture number is not set back with the turn. If the first turn ends with spells-1-009,
    // the second begins with spells-2-010.
    for (int32_t turn = 1, taken = 0; turn <= turns; turn++)
    {
        ClickControl(CFBattleCharMenu::kId, u"button_skipturn");
        co_await Until("the others' turn", [] { return !IsOwnTurn(); });
        // Also ends when the battle does; otherwise a lost battle would keep it taking pictures
        // without end.
        while (IsFighting() && !IsOwnTurn())
        {
            SavePicture(Format("%s-%d-%03d", name, turn, ++taken).c_str());
            co_await Wait(250);
        }
        // One more picture, of the moment when the turn has come back.
        SavePicture(Format("%s-%d-%03d", name, turn, ++taken).c_str());
        Expect(IsFighting(), "they have borne it");
        co_await Wait(1000);
    }
}

SCRIPT(conjurers)
{
    constexpr int32_t all = 6; // each knows so many
    co_await Meet(kConjurers);
    SavePicture("conjurers");
    co_await LookOn("spells", all);
    co_await FightToTheEnd("conjurers-fall");
    co_await Until("the road", IsInVillage);
    // Looked for only after the return to the village, when the battle's own scene is gone.
    Expect(!FindCharacterById(kPacks[kConjurers].charId), "the conjurers are gone");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}

SCRIPT(bears)
{
    co_await Meet(kBears);
    SavePicture("bears");
    co_await LookOn("charge", 2);
    co_await FightToTheEnd("bears-fall");
    co_await Until("the road", IsInVillage);
    Expect(!FindCharacterById(kPacks[kBears].charId), "the bears are gone");
}
