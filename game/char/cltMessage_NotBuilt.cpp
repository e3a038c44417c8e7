/*
 * Both functions only pass a label to NOT_BUILT.
 */
#include "game/char/cltMessage.h"

#include "core/NotBuilt.h"

void cltMessage::DrawDeveloperView() { NOT_BUILT("draw developer view"); }
void ShowPatchProgressLine() { NOT_BUILT("show patch progress line"); }
