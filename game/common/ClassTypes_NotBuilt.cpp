/*
 * Answers the class lookups through NOT_BUILT. No table is read and no rows are kept, and neither
 * the variant pointer nor the buffers for names are written by these bodies.
 */
#include "core/NotBuilt.h"
#include "game/common/ClassTypes.h"

void cltClassTypeIndexHashWrap::InitClassTypeIndex() { NOT_BUILT("classes"); }

uint64_t cltClassTypeIndexHashWrap::GetClassMask(const char16_t*, int32_t*) { return NOT_BUILT("classes"); }

int32_t GetClassTypeVariant(const char16_t*) { return NOT_BUILT("classes"); }

uint64_t GetClassMaskByName(const char16_t*, int32_t*) { return NOT_BUILT("classes"); }

bool GetClassMaskNames(uint64_t, char16_t (&)[256], int32_t) { return NOT_BUILT("classes"); }

bool GetClassName(uint64_t, char16_t (&)[256], int32_t) { return NOT_BUILT("classes"); }

uint8_t GetClassFlag(uint64_t, int32_t) { return NOT_BUILT("classes"); }
