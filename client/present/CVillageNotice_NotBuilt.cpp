/*
 * Answers the notice board calls with a labelled NOT_BUILT; SetEnabled returns its result, and no
 * text is kept.
 */
#include "client/present/CVillageNotice.h"

#include "core/NotBuilt.h"

bool CVillageNotice::SetEnabled(bool, int32_t, int32_t) { return NOT_BUILT("set enabled"); }

void CVillageNotice::SetText(const char16_t*, bool) { NOT_BUILT("set text"); }

void CVillageNotice::Draw() { NOT_BUILT("draw"); }
