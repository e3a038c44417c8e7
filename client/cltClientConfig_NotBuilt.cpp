#include "client/cltClientConfig.h"
#include "core/NotBuilt.h"

void cltClientConfig::SetSpeakerType(int32_t) { NOT_BUILT("settings: set speaker type"); }

void cltClientConfig::ApplyCameraLimits() { NOT_BUILT("settings: apply camera limits"); }
