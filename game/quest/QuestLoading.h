// What the readers of quest forms and steps share.
#pragma once

#include "game/quest/QuestRecords.h"

class NTextManager;

void SetQuestText(QuestTextSlot& slot, const char16_t* key, const NTextManager& texts);
QuestConversation ReadQuestConversation(const char16_t* key, const NTextManager& texts); // "key.1", "key.2", …
void ResolveQuestPlace(QuestLocation& place, const char16_t* name); // a place without a map is one of the named ones
