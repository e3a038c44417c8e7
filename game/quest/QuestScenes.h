// Scenes that play when a quest reaches one of its moments.
#pragma once

#include <cstdint>

enum class QuestMoment : uint8_t
{
    Greeting, // it is offered
    Accept,
    Clear, // all that it asks for is done
    End,
};

void PlayQuestScenes(QuestMoment moment, int32_t step);
