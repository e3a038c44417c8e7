// What the fifteen worn items of a squad member add up to. Each sum is named after the value of cltItem that it reads
// and knows which places count, and how much.
#pragma once

#include "game/item/cltItem.h"

#include <cstdint>

class cltSolInfo;

// Amount of one option kind (1..20), weighed by the balance of fights between players.
int32_t SumEquipOption(const cltItem* fifteen, int32_t kind, int32_t soldierFlag, int32_t balanceKey);

// of an equip::Value up to Critical; AttackRange and AttackType are no sums
int32_t SumEquipValue(
    const cltItem* fifteen, int32_t value, cltItem::Scale scale = {}, cltItem::AttackRates rates = {});
int32_t SumExtraValue1(const cltItem* fifteen, cltItem::Scale scale = {});

// What is added to the level of each skill that the member uses.
int32_t SumSkillLevels(const cltSolInfo& member);
