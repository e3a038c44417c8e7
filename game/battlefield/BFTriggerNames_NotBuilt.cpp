/*
 * Defines the trigger word lookups and two Create functions without any tables behind them: each
 * hands its own name to NOT_BUILT and returns the result. The lookups are also defined in
 * BFTriggerNames.cpp, so a program can link only one of the two.
 */
#include "core/NotBuilt.h"
#include "game/battlefield/BFTriggerNames.h"

int32_t FindTypeId(int32_t, const char16_t*) { return NOT_BUILT("FindTypeId"); }
const char16_t* GetTypeName(int32_t, int32_t) { return NOT_BUILT("GetTypeName"); }
int32_t FindParameterId(const char16_t*) { return NOT_BUILT("FindParameterId"); }
const char16_t* GetParameterName(int32_t) { return NOT_BUILT("GetParameterName"); }
int32_t FindCategoryId(const char16_t*) { return NOT_BUILT("FindCategoryId"); }
const char16_t* GetCategoryName(int32_t) { return NOT_BUILT("GetCategoryName"); }
cltBFTrigger* CreateBFTrigger(int32_t) { return NOT_BUILT("CreateBFTrigger"); }
cltBFTriggerAction* CreateBFTriggerAction(int32_t) { return NOT_BUILT("CreateBFTriggerAction"); }
