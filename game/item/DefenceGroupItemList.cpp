/*
 * Loads the defenders' outfits by group and attack class, and picks a group by the hero's kind.
 * The constructor enters all three groups before it reads, so the at() in GetForKind finds its key
 * whatever the table holds.
 */
#include "game/item/DefenceGroupItemList.h"

#include "base/ReadTable.h"
#include "game/char/KindIndexHash.h"
#include "game/common/AttackWords.h"

enum DefenceGroup : int32_t
{
    kOthers,
    kKestro,
    kSuperHeroBow,
};

DefenceGroupItemList::DefenceGroupItemList() : groups{ { kOthers, {} }, { kKestro, {} }, { kSuperHeroBow, {} } }
{
    int32_t group;
    std::u16string attackClass;
    DefenceOutfit outfit;
    ReadTable(
        u"CharInfo/DefenceGroupItemList.ndt", nullptr,
        [&] { groups[group][size_t(FindAttackClass(attackClass.c_str()))] = outfit; }, group, attackClass,
        outfit.helmet, outfit.armour, outfit.trousers, outfit.gloves, outfit.boots, outfit.unused);
}

const DefenceGroupItemList::Group& DefenceGroupItemList::GetForKind(int32_t heroKind) const
{
    // The bow is asked first and wins if both tests hold.
    return groups.at(IsSuperHeroBowKind(heroKind) ? kSuperHeroBow : IsKestroKind(heroKind) ? kKestro : kOthers);
}
