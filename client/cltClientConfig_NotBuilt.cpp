#include "client/cltClientConfig.h"
#include "core/NotBuilt.h"

void cltClientConfig::SetSpeakerType(int32_t) { NOT_BUILT("settings: set speaker type"); }

void cltClientConfig::AdaptGraphicLevel(float) { NOT_BUILT("settings: adapt graphic level"); }

void cltClientConfig::SetShowSky(bool) { NOT_BUILT("settings: set show sky"); }

void cltClientConfig::SetSkyMode(int32_t) { NOT_BUILT("settings: set sky mode"); }

void cltClientConfig::CheckShaderSupport() { NOT_BUILT("settings: check shader support"); }

bool cltClientConfig::IsBloomSupported() { return NOT_BUILT("settings: is bloom supported"); }

bool cltClientConfig::IsShadowSupported() { return NOT_BUILT("settings: is shadow supported"); }

bool cltClientConfig::IsSkySupported() { return NOT_BUILT("settings: is sky supported"); }

void cltClientConfig::FindDisplayModes() { NOT_BUILT("settings: find display modes"); }

bool cltClientConfig::FillResolutionList(CDUIComboBox*) { return NOT_BUILT("settings: fill resolution list"); }

void cltClientConfig::ApplyResolutionText(const char16_t*) { NOT_BUILT("settings: apply resolution text"); }

void cltClientConfig::LoadVideoCaptureInfo(CDUIComboBox*) { NOT_BUILT("settings: load video capture info"); }

void cltClientConfig::SelectCapturePreset(int32_t) { NOT_BUILT("settings: select capture preset"); }

void cltClientConfig::ApplyCameraLimits() { NOT_BUILT("settings: apply camera limits"); }

void cltClientConfig::SetShowVillageInfo(bool) { NOT_BUILT("settings: set show village info"); }

void cltClientConfig::SetBattleEffect(bool) { NOT_BUILT("settings: set battle effect"); }

void cltClientConfig::SetAutoMoveStop(bool) { NOT_BUILT("settings: set auto move stop"); }