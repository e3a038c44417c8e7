/*
 * Loads the tables of all magics and runs the objects that show them in a battle. LoadMagicData
 * fills the store first and then the thunder and fireball lists, which are searched by magic
 * number. CreateMagic puts an object in a free slot and starts it, SetMagicParams reaches it by
 * that slot, and Action drives all of them and frees a slot once its object reports that it is
 * done.
 */
#include "game/battle/CMagicMgr.h"

#include "base/NProfiler.h"
#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "game/battle/MagicObjects.h"
#include "game/battle/cltBulletManager.h"
#include "game/battle/cltMagicMapAreaManager.h"
#include "game/battle/cltSmokeManager.h"

#include <algorithm>

CMagicMgr::CMagicMgr() : mapAreas(std::make_unique<cltMagicMapAreaManager>()) {}
CMagicMgr::~CMagicMgr() = default;

void CMagicMgr::LoadMagicData(bool reload)
{
    if (reload)
        store.Reset();
    using enum CMagicAttribute::Rules;
    // Pvp is named by two of these tables and BattleGround by three, so the order of the calls
    // runs from the general table to the particular ones.
    store.ReadAttribute(u"Magic/Magic.ndt", { Normal, Pvp, BattleGround }, reload);
    store.ReadAttribute(u"Magic/MagicPVP.ndt", { BattleGround, Pvp }, true);
    store.ReadAttribute(u"Magic/BF_Magic.ndt", { BattleField }, true);
    store.ReadAttribute(u"Magic/BF_MagicPVP.ndt", { BattleFieldPvp }, true);
    store.ReadAttribute(u"Magic/BF_MagicPVPLeague.ndt", { BattleFieldLeague }, true);
    store.ReadAttribute(u"Magic/MagicPVPBattleGround.ndt", { BattleGround }, true);
    store.ReadAnimation();
    store.ReadEtcInfo();
    mapAreas->LoadMagicMapAreaInfoData();

    char16_t key[256], smoke[256], fieldSmoke[256], bullet[256];
    ThunderInfo thunder;
    const auto addThunder = [&]
    {
        thunder.magic = FindMagicIndex(key);
        thunder.smoke = FindSmokeKind(smoke);
        thunder.fieldSmoke = FindSmokeKind(fieldSmoke);
        // A row counts only if all three names are known; delay and factor have been read straight
        // into `thunder`.
        if (thunder.magic >= 0 && thunder.smoke >= 0 && thunder.fieldSmoke >= 0)
            thunders.push_back(thunder);
    };
    ReadTable(
        u"Magic/MagicThunderInfo.ndt", nullptr, addThunder, key, smoke, fieldSmoke, thunder.delay, thunder.factor);

    const auto addFireBall = [&]
    {
        const int32_t magic = FindMagicIndex(key);
        if (magic >= 0)
            fireBalls.push_back({ magic, FindBulletKind(bullet) });
        return magic >= 0;
    };
    ReadTable(u"Magic/MagicFireBallInfo.ndt", nullptr, addFireBall, key, bullet);
}

template <class Info>
static const Info* Find(const std::vector<Info>& list, int32_t magic)
{
    // The pointer leads into the vector, so loading more rows may invalidate it.
    const auto found = std::ranges::find(list, magic, &Info::magic);
    return found == list.end() ? nullptr : &*found;
}

const ThunderInfo* CMagicMgr::FindThunderInfo(int32_t magic) const { return Find(thunders, magic); }

const FireBallInfo* CMagicMgr::FindFireBallInfo(int32_t magic) const { return Find(fireBalls, magic); }

// --- Magic that is seen ----------------------------------------------------------------------------------------------

int32_t CMagicMgr::CreateMagic(const MagicStartInfo& start, bool alternative, bool placeOnly)
{
    const MagicEntry* const entry = store.GetMagicEntry(start.magic);
    const auto slot = std::ranges::find_if(objects, [](const auto& object) { return !object; });
    if (!entry || slot == objects.end())
        return -1;
    *slot = MakeMagicObject(alternative ? entry->alternativeObjectType : entry->objectType, *this, start, placeOnly);
    // No object was made, so the slot is still empty and can be used again.
    if (!*slot)
    {
        ShowMessageBoxF(u"Vd3sdfdsf", u"f3df:%d", start.magic);
        return -1;
    }
    (*slot)->Start();
    // Good only until the object ends, as the slot may then go to another magic.
    return int32_t(slot - objects.begin());
}

void CMagicMgr::SetMagicParams(int32_t slot, FigureId caster, FigureId target, int32_t camera)
{
    // Accepts the -1 of a failed CreateMagic and a slot whose object has ended; both do nothing.
    if (slot >= 0 && slot < kMaxObjects && objects[size_t(slot)])
        objects[size_t(slot)]->SetCamera(caster, target, camera);
}

void CMagicMgr::Action()
{
    PROFILE("CMagicMgr::Action");
    for (auto& object : objects)
        if (object && object->Action())
            object.reset();
}

void CMagicMgr::ClearMagicObjects() { objects = {}; }
