/*
 * The constructor keeps the window pointer before it calls NOT_BUILT; the other members only pass
 * a label.
 */
#include "client/present/cltCursor.h"

#include "core/NotBuilt.h"

void cltCursor::SetCursorShape(int32_t) { NOT_BUILT("set cursor shape"); }

void cltCursor::ApplyCursor() { NOT_BUILT("apply cursor"); }

void cltCursor::Action(bool, bool) { NOT_BUILT("action"); }

cltCursor::cltCursor(platform::Window* window) : window(window) { NOT_BUILT("pointer shapes"); }
