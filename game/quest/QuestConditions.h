// The kinds of what a quest's step asks for: kill so many, carry, reach a place, open a window.
#pragma once

#include "core/Bits.h"
#include "core/Idle.h"

#include <cstdint>
#include <string_view>

enum class QuestCondition : int16_t
{
#define QUEST_CONDITION(code, key, valueType, flags) key = code,
#include "game/quest/QuestConditions.inc"
#undef QUEST_CONDITION
    Unknown = 369
};

enum class QuestConditionFlag : int32_t
{
    OfInterface = 1, // something done with a window or the camera
    TakesAny = 2,    // what it is done with does not matter
    LeadsSomewhere = 4,
    Typed = 8, // a word to type
    Rescue = 16,
};
template <>
inline constexpr bool kIsBits<QuestConditionFlag> = true;

struct QuestConditionKind
{
    enum ValueType : uint8_t
    {
        kNumber = 0,
        kCharacterKind = 1,
        kItem = 2,
        kMagic = 3,
        kEquipmentSlot = 4,
        kGrade = 6,
        kKindAndView = 7,
        kWord = 8,
        kClass = 9,
    };

    QuestCondition code;
    const char16_t* key; // "QUEST_CLEAR_COND_KILLMON"
    Idle<ValueType> valueType;
    QuestConditionFlag flags;
};

const QuestConditionKind* FindQuestCondition(std::u16string_view key); // null when unknown
bool HasQuestConditionFlag(int32_t code, QuestConditionFlag bits);
