/*
 * Answers the start of a production camera move with a labelled NOT_BUILT.
 */
#include "client/present/NCameraControl.h"
#include "core/NotBuilt.h"

void NCameraControl::StartProduction(Char3DKey, int32_t) { NOT_BUILT("camera moves of the production table"); }
