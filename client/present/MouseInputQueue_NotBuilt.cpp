/*
 * Answers each queue call with a labelled NOT_BUILT; Pop returns its result and leaves the
 * caller's record untouched.
 */
#include "client/present/MouseInputQueue.h"

#include "core/NotBuilt.h"

void MouseInputQueue::Push(const MouseInputRecord&) { NOT_BUILT("push"); }

bool MouseInputQueue::Pop(MouseInputRecord&) { return NOT_BUILT("pop"); }

void MouseInputQueue::Clear() { NOT_BUILT("clear"); }
