/*
 * Answers a hint request with a labelled NOT_BUILT, reading neither text nor time.
 */
#include "client/present/HintLine.h"

#include "core/NotBuilt.h"

void ShowHint(int32_t, int32_t) { NOT_BUILT("show hint"); }
