#include "engine/char3d/N3DSettings.h"

#include "engine/render/ModelLoading.h"

static bool frustumCullUpdate = true;

void N3DSettings::SetUseCharFrustumCullUpdate(bool on) { frustumCullUpdate = on; }

bool N3DSettings::IsFrustumCullUpdate() { return frustumCullUpdate; }

void N3DSettings::SetTextureQuality(bool low) { SetTextureQualityFolder(low ? "LowerTexture" : "DefaultTexture"); }
