/*
 * Builds a constant table of quest conditions from one list and finds a condition's kind by its
 * key text, or tests its flags by its code.
 */
#include "game/quest/QuestConditions.h"

#include <unordered_map>

// Each line of the list gives one row. The key serves twice, as the enumerator and, through #key,
// as the end of the text, so the two cannot drift apart.
static constexpr QuestConditionKind kKinds[] = {
#define QUEST_CONDITION(code, key, valueType, flags)                                                                   \
    { QuestCondition::key, u"QUEST_CLEAR_COND_" #key, QuestConditionKind::ValueType(valueType),                        \
        QuestConditionFlag(flags) },
#include "game/quest/QuestConditions.inc"
#undef QUEST_CONDITION
};

const QuestConditionKind* FindQuestCondition(std::u16string_view key)
{
    // Built once, at the first call. It points into kKinds, which lives as long as the program; of
    // equal keys the first row stays.
    static const auto byKey = []
    {
        std::unordered_map<std::u16string_view, const QuestConditionKind*> map;
        for (const QuestConditionKind& kind : kKinds)
            map.emplace(kind.key, &kind);
        return map;
    }();
    const auto found = byKey.find(key);
    return found == byKey.end() ? nullptr : found->second;
}

bool HasQuestConditionFlag(int32_t code, QuestConditionFlag bits)
{
    // An unknown code has no flags, so the answer is false.
    for (const QuestConditionKind& kind : kKinds)
        if (int32_t(kind.code) == code)
            return HasAny(kind.flags, bits);
    return false;
}
