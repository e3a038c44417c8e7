/*
 * Stands in for three input methods: each passes a short label to NOT_BUILT, and the two bool ones
 * return its result.
 */
#include "client/present/NDInput.h"

#include "core/NotBuilt.h"

bool NDInput::CreateInputSystem() { return NOT_BUILT("create input system"); }

void NDInput::ProcessInput() { NOT_BUILT("process input"); }

bool NDInput::IsTypingText() const { return NOT_BUILT("is typing text"); }
