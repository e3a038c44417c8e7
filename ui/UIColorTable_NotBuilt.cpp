/*
 * Defines the colour table and two free lookups for a build that does without them: each only
 * calls NOT_BUILT with a text that names it, and those with a return value pass on its result.
 */
#include "core/NotBuilt.h"
#include "ui/UIColorTable.h"

void UIColorTable::Load() { NOT_BUILT("load of u i color table"); }
int32_t UIColorTable::Lookup(int64_t) const { return NOT_BUILT("lookup of u i color table"); }
Color GetColorByIndex(int32_t) { return NOT_BUILT("get color by index"); }
const char* GetEmployeeModelKey(int32_t) { return NOT_BUILT("get employee model key"); }
