// Where a quest sends the player.
#pragma once

#include "game/quest/QuestRecords.h"

// The place of the step's condition of that kind and value.
bool GetQuestStepLocation(int32_t step, int32_t conditionKind, int32_t value, QuestLocation& out);
bool GetSpecialQuestLocation(QuestLocation& out); // of quest 0: where the monsters are
// On another map: the gate that leads there, until the character stands at it. Without a way `out` stays as it was.
void ChooseNearestLocation(const QuestLocation& target, QuestLocation& out);
bool GetNpcLocation(int32_t kind, QuestLocation& out); // one in sight, else where the tables place him
// Where the player has to go for a condition of his running step: to its place while it is open, then to the giver.
bool GetQuestGoalLocation(int32_t quest, int32_t condition, QuestLocation& out);
