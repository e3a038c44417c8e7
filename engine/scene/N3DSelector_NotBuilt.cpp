/*
 * Hands the name of each of these selector methods to NOT_BUILT and uses no argument.
 */
#include "core/NotBuilt.h"
#include "engine/scene/N3DSelector.h"

bool N3DSelector::PickAt(NiCamera*, int32_t, int32_t) { return NOT_BUILT("N3DSelector::PickAt"); }
void N3DSelector::AddCallbackObject(CallbackObject*) { NOT_BUILT("N3DSelector::AddCallbackObject"); }
void N3DSelector::Reset() { NOT_BUILT("N3DSelector::Reset"); }
