#include "client/managers/NumberTexts.h"

#include "core/NotBuilt.h"

void FormatNumberWords(int64_t, char16_t*, int32_t, const char16_t*) { NOT_BUILT("format number words"); }

void ParseInt64Text(const char16_t*, int64_t&) { NOT_BUILT("parse int64 text"); }

bool IsValidNameText(const char16_t*) { return NOT_BUILT("is valid name text"); }

bool IsNameUsable(const char16_t*) { return NOT_BUILT("is name usable"); }

int32_t LanguageSlotOf(uint32_t) { return NOT_BUILT("language slot of"); }
