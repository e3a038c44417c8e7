#include "core/NotBuilt.h"
#include "engine/char3d/N3DSettings.h"

void N3DSettings::SetUseCharFrustumCullUpdate(bool) { NOT_BUILT("N3DSettings::SetUseCharFrustumCullUpdate"); }
void N3DSettings::Poll() { NOT_BUILT("N3DSettings::Poll"); }
void N3DSettings::SetTextureQuality(bool) { NOT_BUILT("N3DSettings::SetTextureQuality"); }
