/*
 * Applying the camera limits here invokes NOT_BUILT and does nothing else.
 */
#include "client/cltClientConfig.h"
#include "core/NotBuilt.h"

void cltClientConfig::ApplyCameraLimits() { NOT_BUILT("settings: apply camera limits"); }
