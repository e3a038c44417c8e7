// The kinds of what a quest's step asks for: kill so many, carry, reach a place, open a window.
#pragma once

#include <cstdint>
#include <string_view>

enum class QuestCondition : int16_t
{
#define QUEST_CONDITION(code, key, valueType, flags) key = code,
#include "game/quest/QuestConditions.inc"
#undef QUEST_CONDITION
    Unknown = 369
};

enum QuestConditionFlag : int32_t
{
    kConditionOfInterface = 1, // something done with a window or the camera
    kConditionTakesAny = 2,    // what it is done with does not matter
    kConditionLeadsSomewhere = 4,
    kConditionTyped = 8, // a word to type
    kConditionRescue = 16,
};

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
    ValueType valueType;
    int32_t flags;
};

const QuestConditionKind* FindQuestCondition(std::u16string_view key); // null when unknown
bool HasQuestConditionFlag(int32_t code, int32_t flags);
