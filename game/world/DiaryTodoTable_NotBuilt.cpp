/*
 * Routes the diary list's count, total and three entry lookups to NOT_BUILT with a label each;
 * position, key and item are not looked at.
 */
#include "game/world/DiaryTodoTable.h"

#include "core/NotBuilt.h"

int32_t DiaryTodoTable::GetCount() const { return NOT_BUILT("get Count"); }
DiaryTodoEntry* DiaryTodoTable::GetSortedEntry(int32_t) { return NOT_BUILT("get Sorted Entry"); }
DiaryTodoEntry* DiaryTodoTable::GetEntryAt(int32_t) { return NOT_BUILT("get Entry At"); }
DiaryTodoEntry* DiaryTodoTable::GetEntryByKey(int32_t) { return NOT_BUILT("get Entry By Key"); }
int32_t DiaryTodoTable::GetTotal(int32_t) const { return NOT_BUILT("get Total"); }
