#include "core/NotBuilt.h"
#include "dialogs/world/CFPannel.h"

void CFPannel::PlacePortraitModel() { NOT_BUILT("portraits that move on a battlefield"); }
void CFPannel::TryRevive() { NOT_BUILT("reviving a squad member by an item"); }
