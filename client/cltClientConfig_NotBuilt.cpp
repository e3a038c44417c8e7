#include "client/cltClientConfig.h"
#include "core/NotBuilt.h"

void cltClientConfig::Load() { NOT_BUILT("settings: load"); }

void cltClientConfig::Save() { NOT_BUILT("settings: save"); }

void cltClientConfig::SetDefaults() { NOT_BUILT("settings: set defaults"); }

void cltClientConfig::ApplyAll() { NOT_BUILT("settings: apply all"); }

void cltClientConfig::CopyFrom(const cltClientConfig*) { NOT_BUILT("settings: copy from"); }

void cltClientConfig::CheckWindowPosition() { NOT_BUILT("settings: check window position"); }

void cltClientConfig::LoadPrivacySettings() { NOT_BUILT("settings: load privacy settings"); }

void cltClientConfig::SendPrivacySettings() { NOT_BUILT("settings: send privacy settings"); }

void cltClientConfig::SetEffectSound(bool) { NOT_BUILT("settings: set effect sound"); }

void cltClientConfig::SetBackgroundSound(bool) { NOT_BUILT("settings: set background sound"); }

void cltClientConfig::ApplyMusicVolume() { NOT_BUILT("settings: apply music volume"); }

void cltClientConfig::ApplyEffectVolume() { NOT_BUILT("settings: apply effect volume"); }

float cltClientConfig::GetMusicVolume() const { return NOT_BUILT("settings: get music volume"); }

float cltClientConfig::GetEffectVolume() const { return NOT_BUILT("settings: get effect volume"); }

void cltClientConfig::SetSpeakerType(int32_t) { NOT_BUILT("settings: set speaker type"); }

void cltClientConfig::SetUseReverb(bool) { NOT_BUILT("settings: set use reverb"); }

void cltClientConfig::SetGuildChat(bool) { NOT_BUILT("settings: set guild chat"); }

void cltClientConfig::SetWhisperReject(bool) { NOT_BUILT("settings: set whisper reject"); }

void cltClientConfig::SetPrivateTradeReject(bool) { NOT_BUILT("settings: set private trade reject"); }

void cltClientConfig::SetPartyInviteReject(bool) { NOT_BUILT("settings: set party invite reject"); }

void cltClientConfig::SetFriendAddReject(bool) { NOT_BUILT("settings: set friend add reject"); }

void cltClientConfig::SetHelper(bool) { NOT_BUILT("settings: set helper"); }

void cltClientConfig::SetDistributeExp(bool) { NOT_BUILT("settings: set distribute exp"); }

void cltClientConfig::SetAutoBattleQuickSlot(bool) { NOT_BUILT("settings: set auto battle quick slot"); }

void cltClientConfig::SetShowEquipToOthers(int32_t) { NOT_BUILT("settings: set show equip to others"); }

void cltClientConfig::SetGraphicLevel(int32_t, bool) { NOT_BUILT("settings: set graphic level"); }

void cltClientConfig::AdaptGraphicLevel(float) { NOT_BUILT("settings: adapt graphic level"); }

void cltClientConfig::SetViewRange(int32_t) { NOT_BUILT("settings: set view range"); }

void cltClientConfig::SetShadow(bool, bool) { NOT_BUILT("settings: set shadow"); }

void cltClientConfig::SetSoftShadow(bool) { NOT_BUILT("settings: set soft shadow"); }

void cltClientConfig::SetBloom(bool) { NOT_BUILT("settings: set bloom"); }

void cltClientConfig::SetShowFog(bool) { NOT_BUILT("settings: set show fog"); }

void cltClientConfig::ApplyFog() { NOT_BUILT("settings: apply fog"); }

void cltClientConfig::SetShowSkyDome(bool) { NOT_BUILT("settings: set show sky dome"); }

void cltClientConfig::SetShowSky(bool) { NOT_BUILT("settings: set show sky"); }

void cltClientConfig::SetSkyMode(int32_t) { NOT_BUILT("settings: set sky mode"); }

void cltClientConfig::SetWaterReflect(bool, bool) { NOT_BUILT("settings: set water reflect"); }

void cltClientConfig::SetParticles(bool) { NOT_BUILT("settings: set particles"); }

void cltClientConfig::SetDecoration(bool, bool) { NOT_BUILT("settings: set decoration"); }

void cltClientConfig::SetGammaBrightness(int32_t) { NOT_BUILT("settings: set gamma brightness"); }

void cltClientConfig::SetGammaContrast(int32_t) { NOT_BUILT("settings: set gamma contrast"); }

void cltClientConfig::CheckShaderSupport() { NOT_BUILT("settings: check shader support"); }

bool cltClientConfig::IsBloomSupported() { return NOT_BUILT("settings: is bloom supported"); }

bool cltClientConfig::IsShadowSupported() { return NOT_BUILT("settings: is shadow supported"); }

bool cltClientConfig::IsSkySupported() { return NOT_BUILT("settings: is sky supported"); }

void cltClientConfig::FindDisplayModes() { NOT_BUILT("settings: find display modes"); }

bool cltClientConfig::HasDisplayMode(int32_t, int32_t) { return NOT_BUILT("settings: has display mode"); }

void cltClientConfig::ValidateResolution() { NOT_BUILT("settings: validate resolution"); }

bool cltClientConfig::FillResolutionList(CDUIComboBox*) { return NOT_BUILT("settings: fill resolution list"); }

void cltClientConfig::ApplyResolutionText(const char16_t*) { NOT_BUILT("settings: apply resolution text"); }

void cltClientConfig::SetFrameRateLevel(int32_t) { NOT_BUILT("settings: set frame rate level"); }

void cltClientConfig::SetUserFps(int32_t) { NOT_BUILT("settings: set user fps"); }

void cltClientConfig::SetUseAutoFps(bool) { NOT_BUILT("settings: set use auto fps"); }

void cltClientConfig::LoadVideoCaptureInfo(CDUIComboBox*) { NOT_BUILT("settings: load video capture info"); }

void cltClientConfig::SelectCapturePreset(int32_t) { NOT_BUILT("settings: select capture preset"); }

void cltClientConfig::ApplyCameraMode(int32_t) { NOT_BUILT("settings: apply camera mode"); }

void cltClientConfig::ApplyCameraLimits() { NOT_BUILT("settings: apply camera limits"); }

void cltClientConfig::SetCameraLimitMode(bool) { NOT_BUILT("settings: set camera limit mode"); }

void cltClientConfig::SetShowVillageInfo(bool) { NOT_BUILT("settings: set show village info"); }

void cltClientConfig::SetBattleEffect(bool) { NOT_BUILT("settings: set battle effect"); }

void cltClientConfig::SetFilteringType(bool) { NOT_BUILT("settings: set filtering type"); }

void cltClientConfig::SetDavButtonState(bool) { NOT_BUILT("settings: set dav button state"); }

void cltClientConfig::SetAutoMoveStop(bool) { NOT_BUILT("settings: set auto move stop"); }

void cltClientConfig::SetAutoGraphicMode(bool) { NOT_BUILT("settings: set auto graphic mode"); }

void cltClientConfig::SetClosePopUp(bool) { NOT_BUILT("settings: set close pop up"); }

void cltClientConfig::SetBackgroundLoading(bool) { NOT_BUILT("settings: set background loading"); }

void cltClientConfig::SetSimpleCharModel(bool) { NOT_BUILT("settings: set simple char model"); }

void cltClientConfig::SetBattleCharRendering(int32_t) { NOT_BUILT("settings: set battle char rendering"); }

void cltClientConfig::SetFieldCharRendering(int32_t) { NOT_BUILT("settings: set field char rendering"); }

void cltClientConfig::SetFontColor(int32_t) { NOT_BUILT("settings: set font color"); }

cltClientConfig& GetClientConfig()
{
    static cltClientConfig config;
    return config;
}
