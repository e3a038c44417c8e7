/*
 * PlacePortraitModel does nothing except hand NOT_BUILT a description of the feature.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFPannel.h"

void CFPannel::PlacePortraitModel() { NOT_BUILT("portraits that move on a battlefield"); }
