// The names that trigger files use, and the triggers made by them.
#pragma once

#include <cstdint>

class cltBFTrigger;
class cltBFTriggerAction;

int32_t FindTypeId(int32_t kind, const char16_t* name);
const char16_t* GetTypeName(int32_t kind, int32_t type);
int32_t FindParameterId(const char16_t* name);
const char16_t* GetParameterName(int32_t parameter);
int32_t FindCategoryId(const char16_t* name);
const char16_t* GetCategoryName(int32_t category);
cltBFTrigger* CreateBFTrigger(int32_t type);
cltBFTriggerAction* CreateBFTriggerAction(int32_t type);
