/*
 * Fills in one kind's data: its craft lists, model name, animations and what a skin takes from its
 * base.
 */
#include "game/char/cltKindInfo.h"

#include "core/Format.h"

bool KindCraftList::Add(int32_t entry, int32_t limit)
{
    if (count >= kMax)
        return false;
    entries[count] = uint8_t(entry);
    limits[count] = uint8_t(limit);
    ++count;
    return true;
}

void cltKindInfo::SetModelName(const char* name) { CopyText(modelName, std::size(modelName), name); }

void cltKindInfo::TakeSkinBase(const cltKindInfo& base)
{
    std::copy(std::begin(base.classFlags), std::end(base.classFlags), classFlags);
    classVariant = base.classVariant;
    std::fill(std::begin(magics), std::end(magics), 0);
    grade.grade = 0;
    atbFlags |= base.atbFlags;
}

void cltKindInfo::AddAnimation(const AniEntry& entry)
{
    constexpr int32_t kAttack1 = 7, kAttack2 = 8;
    int32_t action = (entry.number - 1) / 10;
    // Ten entry numbers share one action: 61 to 70 give 6 + 1 = 7, an attack. From 100001 on,
    // 10000 is subtracted instead: 100071 also gives 7.
    action = action > 9999 ? action - 10'000 : action + 1;
    if ((action == kAttack1 || action == kAttack2) && attackActionCount < int32_t(std::size(attackActions)))
        attackActions[attackActionCount++] = action;
    animations.Add(entry);
}
