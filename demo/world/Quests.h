// The quests of the demo world: what the tables say of them and what the server checks.
#pragma once

#include "game/quest/QuestConditions.h"

#include <cstdint>
#include <span>

namespace demo
{
    struct QuestGoal // one thing that a step asks for
    {
        QuestCondition condition;
        const char16_t* key;  // the condition's, without its begin
        const char16_t* what; // as its table says it: an item, a kind, a text's key
        int32_t count;
        int32_t number = 0;   // the item or the kind
        int32_t x = 0, y = 0; // where it is done; 0: anywhere
    };

    struct QuestGift
    {
        int32_t item = 0, count = 0;
    };

    struct QuestStep
    {
        static constexpr int32_t kPages = 3, kGoals = 2, kChoices = 3;

        int32_t number;
        const char16_t* title;
        const char16_t* offer[kPages]; // what the giver says, page by page
        const char16_t *reminder, *thanks;
        const char16_t* tooEarly;         // before the step that it follows
        QuestGoal goals[kGoals];          // without a key: no more
        int32_t follows = 0;              // a step that must be done
        const char16_t* answer = nullptr; // to a quiz
        int32_t money = 0;
        QuestGift gift;
        QuestGift choices[kChoices] = {}; // of which he takes one
    };

    struct Quest
    {
        int32_t quest;
        const char16_t *form, *title, *goodbye;
        const char16_t* giver; // a kind's code, and its number
        int32_t giverKind;
        int32_t level;
        std::span<const QuestStep> steps;
    };
    std::span<const Quest> GetQuests();
}
