/*
 * OpenGrowth gives NOT_BUILT a phrase in plain words, not its qualified name.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFCorpsSolHall.h"

void CFCorpsSolHall::OpenGrowth() { NOT_BUILT("how mercenaries of the corps grow"); }
