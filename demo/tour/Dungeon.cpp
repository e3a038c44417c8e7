// Goes to the old king's barrow, fights through its halls, and takes home what it is worth.
#include "core/Format.h"
#include "core/WindowIds.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "demo/tour/Walk.h"
#include "demo/world/Barrow.h"
#include "demo/world/Packs.h"
#include "dialogs/dungeon/CFIndunNotifyDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/dungeon/cltPersonIndunManagerClient.h"

using namespace demo;

static constexpr WindowId kStatus = kPersonIndunWindow;

// Asked anew each time, so that it gives the count of this moment and not the one before a fight.
static const IndunStay& Stay() { return pclClient->GetPersonIndunManager().GetStay(); }
static Script BeatPack(const Pack& pack)
{
    // The hero starts nine steps from the pack, on the side towards the middle column, 96. For a
    // pack at 80, 50 that is 89, 50; for one at 110, 50 it is 101, 50. A pack in column 96 itself
    // is met from 9 further along y.
    constexpr int16_t before = 9;
    co_await BeginNear(int16_t(pack.x + (pack.x < 96      ? before
                                            : pack.x > 96 ? -before
                                                          : 0)),
        int16_t(pack.y + (pack.x == 96 ? before : 0)));
    // One walk may end without a meeting, so it is repeated until the fight begins or the pack is
    // no longer found on the map.
    while (!IsFighting() && FindCharacterById(pack.charId))
        co_await WalkTo(pack.x, pack.y);
    co_await Until("the fight in the barrow", IsFighting);
    co_await FightToTheEnd();
    co_await Until("the halls again", IsInVillage);
    co_await Wait(1500);
}

SCRIPT(dungeon)
{
    co_await GoToVillage();
    co_await Wait(1500);
    co_await BeginNear(kBarrowEntrance.x, kBarrowEntrance.y + 14);
    SavePicture("dungeon-hill");
    co_await WalkInto(kBarrowEntrance);
    co_await Until("the barrow's window", [] { return IsOpen(kStatus); });
    co_await Wait(800);
    SavePicture("dungeon-gate");
    ClickControl(kStatus, u"button_warp");
    // Both are needed: the map's number alone doesn't tell that the hero can walk there yet.
    // IsInVillage holds in the barrow's halls too, not just at home.
    co_await Until("the barrow", [] { return OwnMap() == kBarrowMapNumber && IsInVillage(); });
    co_await Wait(3000);
    SavePicture("dungeon-inside");

    int32_t halls = 0;
    for (const Pack& pack : kPacks)
        if (pack.map == kBarrowMapNumber)
        {
            // A copy of the number, taken before the fight: with 12 left and a pack of 4 the
            // window must show 8 afterwards.
            const int32_t left = Stay().monsters.left;
            co_await BeatPack(pack);
            Expect(Stay().monsters.left == left - pack.count, "the window counts who has fallen");
            SavePicture(Format("dungeon-hall-%d", ++halls).c_str());
        }
    co_await Until("the notice of the victory", [] { return IsOpen(CFIndunNotifyDlg::kId); });
    SavePicture("dungeon-cleared");
    // The script clicks nothing here: after the victory the hero is brought home, and it waits for
    // that.
    co_await Until("the way home", [] { return OwnMap() == kVillageMapNumber && IsInVillage(); });
    co_await Wait(1500);
    CompareBags("after the barrow");
    SavePicture("dungeon-left");
}
