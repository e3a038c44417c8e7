// Who may use an item: part of cltItemInfo.
#pragma once

#include "core/SkillId.h"
#include "game/common/cltServerResponseValue.h"
#include "game/item/ItemClass.h"
#include "game/item/ItemFlags.h"

enum class AttackClass : int32_t;
class cltItemManagerCommon;
class cltPersonInfoChild;
struct ItemLocation;

struct UseCondition
{
    using enum UseFlag;

    // On refusal the result holds the code, and for a required item its unique.
    bool Check(ItemClass itemClass, int32_t unique, const cltPersonInfoChild& person, int32_t targetMember,
        int32_t member, cltServerResponseValue& result) const;
    bool CheckRequiredItem(const cltPersonInfoChild& person, cltServerResponseValue& result, ItemLocation* where) const;
    bool AppendText(char16_t classLetter, char16_t (&text)[1024]) const; // a line for each condition; true when any

    int32_t minLevel = 0;
    int32_t maxLevel = 0;
    bool forMaster = true;
    bool forMercenaries = true;
    int16_t maxLevelWording = 0;
    AttackClass attackClass{}; // the race column; None: any
    UseFlag flags{};
    int32_t statSumLimit = 0;
    int32_t levelByteLimit = 0;
    SkillId skill;
    int32_t skillLevel = 0;
    int32_t requiredItem = 0;
    int32_t requiredCount = 0;
    uint8_t useByte = 0;
    int32_t sex = 0; // 0 all, 1 male, 2 female
    bool useSwitch = false;
};
