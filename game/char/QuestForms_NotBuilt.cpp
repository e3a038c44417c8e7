/*
 * Gives the searches and changes of the quest form table, and the search for a play type, bodies
 * that only call NOT_BUILT with a label.
 */
#include "game/char/QuestForms.h"

#include "core/NotBuilt.h"

int32_t QuestFormTable::FindQuest(std::u16string_view) const { return NOT_BUILT("find quest"); }
const char16_t* QuestFormTable::GetName(int32_t) const { return NOT_BUILT("get name"); }
void QuestFormTable::BlankForm(std::u16string_view) { NOT_BUILT("blank form"); }
void QuestFormTable::SetKindCondition(int32_t, int32_t) { NOT_BUILT("set kind condition"); }
int32_t FindPlayType(std::u16string_view) { return NOT_BUILT("find play type"); }
