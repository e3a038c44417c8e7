// What magics of every sort bring about in a battle in turns, seen or not.
#include "game/battle/BattleActions.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "tests/client/HeroClient.h"

// A life change that carries a key is held back until the magic with the same key has struck.
// Caster 5 and target 6 are not set up here, and still the blow must arrive, whatever type of
// object the magic makes.
TEST(MagicObject, BringsItsBlowsThoughNobodyIsThereToShowThem)
{
    constexpr int32_t kMagic = 1, kObjects = 8, kFrames = 20, kLifeAfterwards = 4;
    HeroClient client;
    const cltSolInfo& member = *client.GetPersonInfoManager().GetSolInfo(kOwnSlot, 1);
    CMagicMgr& magics = client.GetMagicManager();
    for (int32_t object = 0; object < kObjects; object++)
    {
        const int32_t life = member.GetLife();
        // A fresh key in each round, from 1 to 8, so that no change can be released by the magic
        // of an earlier round.
        const ActionKey key{ object + 1 };
        cltBattleActionInfo change{ .charId = client.kHero, .sol = 1, .key = key, .kind = kLifeChange };
        SetActionValue(change, 0, -1);
        // Value 0 is the difference, value 4 the life that remains: from 50 it would be -1 and 49.
        SetActionValue(change, kLifeAfterwards, life - 1);
        client.GetBattleManager().OnBattleCharInfo(change);
        ASSERT_EQ(member.GetLife(), life) << "not before the magic is seen";

        magics.GetStore().GetMagicEntry(kMagic)->objectType = object;
        magics.CreateMagic({ .magic = kMagic, .caster = 5, .target = 6, .key = key }, false, false);
        for (int32_t frame = 0; frame < kFrames; frame++)
            magics.Action();
        EXPECT_EQ(member.GetLife(), life - 1) << "object " << object;
    }
}
