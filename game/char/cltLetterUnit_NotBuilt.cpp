/*
 * Each method hands its label to NOT_BUILT and returns the result, without touching the letter's
 * kind or payload.
 */
#include "game/char/cltLetterUnit.h"

#include "core/NotBuilt.h"

bool cltLetterUnit::Set(const void*, int32_t) { return NOT_BUILT("set"); }
bool cltLetterUnit::IsListed(uint8_t&) const { return NOT_BUILT("is listed"); }
bool cltLetterUnit::GetTitle(char16_t*, size_t) const { return NOT_BUILT("get title"); }
bool cltLetterUnit::GetText(char16_t*, size_t, LetterAction*) const { return NOT_BUILT("get text"); }
