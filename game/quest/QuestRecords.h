// What a quest's data consists of. The records with a size check travel in server messages as they stand.
#pragma once

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <string>
#include <vector>

struct QuestLocation
{
    int32_t map = -1; // none
    int32_t x = 0, y = 0, value = 0;
    int16_t area = 0;
};
static_assert(sizeof(QuestLocation) == 20);

struct QuestClearCondition
{
    int16_t kind = 0;
    int32_t value = 0;
    int32_t target = 0; // the count, for kinds that count
    uint8_t flag = 0;
    QuestLocation location;
    int32_t text = 0; // in the QuestCondition table; 0: described by its kind
};
static_assert(sizeof(QuestClearCondition) == 40);

struct QuestRewardRecord
{
    int64_t money;
    int32_t amount;
    int16_t item, itemCount;
    int32_t amount16, value20;
    int16_t amounts[6];
    uint8_t makeSkill, unused[3];
    int32_t amount40;
};
static_assert(offsetof(QuestRewardRecord, amount40) == 40);

// The text of a key; both stay as they were when one is missing.
struct QuestTextSlot
{
    void Set(const char16_t* newKey, const char16_t* newText)
    {
        if (!newKey || !newText)
            return;
        key = std::u16string(newKey).substr(0, 99);
        text = std::u16string(newText).substr(0, 1024);
    }
    const char16_t* GetText() const { return text.c_str(); }

    std::u16string key, text;
};

struct QuestConversation
{
    static constexpr size_t kMaxLines = 10;

    const char16_t* GetLine(int32_t line) const // null when there is none
    {
        return uint32_t(line) < lines.size() ? lines[line].GetText() : nullptr;
    }

    std::vector<QuestTextSlot> lines;
};

struct QuestAcceptCondition
{
    int32_t level = 0, limitLevel = 0;
    int32_t skill = 0, skillLevel = 0;
    int32_t stepBefore = 0; // that must be done
};

struct QuestMiddleReward // handed out on the way
{
    int64_t money = 0;
    int16_t item = 0, itemCount = 0;
};

struct QuestRewardEntry
{
    enum Kind : int32_t
    {
        kMoney,
        kExperience,
        kItem,
        kCoin,
        kMakeSkill,
    };

    int32_t group = 0;
    Kind kind = kMoney;
    int64_t amount = 0;
    int32_t value = 0; // the item, or the make skill
};

struct QuestCompleteReward
{
    struct Choice
    {
        int32_t item = 0, count = 0;
    };
    static constexpr size_t kMaxChoices = 10;

    void Add(const QuestRewardEntry& entry) // groups stay in order
    {
        entries.insert(std::upper_bound(entries.begin(), entries.end(), entry,
                           [](const auto& a, const auto& b) { return a.group < b.group; }),
            entry);
    }

    std::vector<QuestRewardEntry> entries;
    std::vector<Choice> choices;
};

// One step of a quest, named by a number of its own.
struct cltQuestStepInfo
{
    static constexpr int32_t kConditions = 5;

    int32_t GetConditionCount() const { return std::clamp(conditionCount, 0, kConditions); }
    const QuestClearCondition* GetCondition(int32_t index) const
    {
        return uint32_t(index) < uint32_t(GetConditionCount()) ? &conditions[index] : nullptr;
    }

    int32_t step = 0;
    int32_t conditionCount = 0;
    QuestClearCondition conditions[kConditions];
    uint32_t timeLimit = 0; // milliseconds, 0: none
    QuestRewardRecord reward{};
    int32_t quest = 0;
    QuestAcceptCondition accept;
    QuestMiddleReward middleReward;
    QuestCompleteReward completeReward;
    std::u16string conditionTexts[kConditions][2];
};

struct cltQuestStepText
{
    QuestTextSlot title;
    QuestConversation greeting, middle, complete, stepBeforeMissing;
    int32_t startImage = -1, middleImage = -1, clearImage = -1; // 1: there is a picture
};
