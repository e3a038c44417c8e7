/*
 * Answers LanguageSlotOf with the result of NOT_BUILT as int32_t.
 */
#include "client/managers/NumberTexts.h"

#include "core/NotBuilt.h"

int32_t LanguageSlotOf(uint32_t) { return NOT_BUILT("language slot of"); }
