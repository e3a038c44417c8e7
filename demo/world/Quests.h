// The quests of the demo world: what the tables say of them and what the server checks.
#pragma once

#include <cstdint>
#include <span>

namespace demo
{
    struct Quest // of one step
    {
        static constexpr int32_t kPages = 3;

        int32_t quest;
        const char16_t* form;
        int32_t step;
        const char16_t* title;
        const char16_t* offer[kPages]; // what the giver says, page by page
        const char16_t *reminder, *thanks, *goodbye;
        const char16_t* condition; // a key of game/world/cltQuestManagerOld's condition kinds, without its begin
        int32_t conditionKind;     // its number
        const char16_t *value, *target;
        const char16_t* answer; // to a quiz; null: none is asked for
        int32_t money;
    };
    std::span<const Quest> GetQuests();
}
