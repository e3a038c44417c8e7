/*
 * Loads the magic tables into the store, then turns the text keys of two further tables into
 * numbers and keeps those rows in vectors. The store is filled first, because the rows that follow
 * look their magic up by key. The two finders walk the vectors and return a pointer into them, or
 * null, so a pointer must not be kept across another load.
 */
#include "game/common/CMagicMgr.h"

#include "base/ReadTable.h"
#include "game/battle/cltBulletManager.h"
#include "game/battle/cltSmokeManager.h"

#include <algorithm>

CMagicMgr::CMagicMgr() = default;
CMagicMgr::~CMagicMgr() = default;

void CMagicMgr::LoadMagicData(bool reload)
{
    if (reload)
        store.Reset();
    using enum CMagicAttribute::Rules;
    // BattleGround is named by three of these reads and Pvp by two, so their order matters: the
    // special files come after the general one.
    store.ReadAttribute(u"Magic/Magic.ndt", { Normal, Pvp, BattleGround }, reload);
    store.ReadAttribute(u"Magic/MagicPVP.ndt", { BattleGround, Pvp }, true);
    store.ReadAttribute(u"Magic/BF_Magic.ndt", { BattleField }, true);
    store.ReadAttribute(u"Magic/BF_MagicPVP.ndt", { BattleFieldPvp }, true);
    store.ReadAttribute(u"Magic/BF_MagicPVPLeague.ndt", { BattleFieldLeague }, true);
    store.ReadAttribute(u"Magic/MagicPVPBattleGround.ndt", { BattleGround }, true);
    store.ReadAnimation();
    store.ReadEtcInfo();

    char16_t key[256], smoke[256], fieldSmoke[256], bullet[256];
    ThunderInfo thunder;
    const auto addThunder = [&]
    {
        thunder.magic = FindMagicIndex(key);
        thunder.smoke = FindSmokeKind(smoke);
        thunder.fieldSmoke = FindSmokeKind(fieldSmoke);
        // A row counts only when the magic and both kinds of smoke were found; delay and factor
        // were already read straight into the shared thunder, which is copied here.
        if (thunder.magic >= 0 && thunder.smoke >= 0 && thunder.fieldSmoke >= 0)
            thunders.push_back(thunder);
    };
    ReadTable(
        u"Magic/MagicThunderInfo.ndt", nullptr, addThunder, key, smoke, fieldSmoke, thunder.delay, thunder.factor);

    const auto addFireBall = [&]
    {
        const int32_t magic = FindMagicIndex(key);
        // Only an unknown magic drops the row; the result of the bullet's lookup is stored as it
        // comes.
        if (magic >= 0)
            fireBalls.push_back({ magic, FindBulletKind(bullet) });
        return magic >= 0;
    };
    ReadTable(u"Magic/MagicFireBallInfo.ndt", nullptr, addFireBall, key, bullet);
}

template <class Info>
static const Info* Find(const std::vector<Info>& list, int32_t magic)
{
    const auto found = std::ranges::find(list, magic, &Info::magic);
    return found == list.end() ? nullptr : &*found;
}

const ThunderInfo* CMagicMgr::FindThunderInfo(int32_t magic) const { return Find(thunders, magic); }

const FireBallInfo* CMagicMgr::FindFireBallInfo(int32_t magic) const { return Find(fireBalls, magic); }
