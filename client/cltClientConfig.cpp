/*
 * Holds the player's settings and carries them to where they take effect: the server, the sound
 * system, the renderer, the worlds and the camera. A setter usually stores its field and then
 * tells the system concerned, while ApplyAll pushes a whole set through those setters. The graphic
 * level is a bundle that overwrites several single settings, so ApplyAll works from a copy and
 * puts the single ones back afterwards. Some graphics setters take a save flag; without it the
 * engine changes but the stored choice stays, which lets the level drop for a while.
 */
#include "game/cltClientConfig.h"

#include "engine/audio/NiAudioSystem.h"
#include "engine/render/NDistCulling.h"
#include "engine/render/RenderSwitches.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/NSpeedTreeManager.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/event/cltGMEventClient.h"
#include "platform/Machine.h"
#include "platform/Window.h"
#include "present/NCSoundManager.h"
#include "present/NColorCorrection.h"
#include "present/cltSoundInfoManager.h"

#include <algorithm>
#include <numbers>

static constexpr int32_t kHighestLevel = 4;

cltClientConfig& GetClientConfig()
{
    static cltClientConfig config;
    return config;
}

// Assigning a fresh object resets the fields alone; engine and server hear of it when the setters
// or ApplyAll run.
void cltClientConfig::SetDefaults()
{
    *this = cltClientConfig();
    SetStartLevel();
}

// Without a graphics card, shadows take a quarter of each picture's time, and details of people far off some more.
void cltClientConfig::SetStartLevel()
{
    if (!platform::GetDisplayAdapter().isSoftware)
        return;
    graphicLevel = 1;
    showShadow = false;
}

void cltClientConfig::CopyFrom(const cltClientConfig* other) { *this = *other; }

// The rectangle is left, top, right, bottom: at (100, 50) with 1024 x 768 it ends at (1124, 818).
// The resolution must therefore be settled first.
void cltClientConfig::CheckWindowPosition()
{
    windowPos = platform::FindPlaceOnScreen(
        { windowPos.x, windowPos.y, windowPos.x + resolution.width, windowPos.y + resolution.height });
}

// World managers can be absent, so the null ones are skipped and visit gets a live reference.
template <class F>
static void ForEachWorld(F visit)
{
    for (uint32_t i = 0; i < GetWorldCount(); ++i)
        if (NWorldManager* world = GetWorldManager(i))
            visit(*world);
}

// --- Told to the server ----------------------------------------------------------------------------------------------

template <class T>
static bool Tell(uint16_t type, T value)
{
    // Nothing is sent outside the game. The result tells the caller whether the message went out,
    // and two of the setters below store their value only then.
    if (!pclClient->IsInGame())
        return false;
    pclClient->SendMsg(cltMsg(type, sizeof value, &value));
    return true;
}

void cltClientConfig::SetWhisperReject(bool on)
{
    whisperChatReject = on;
    Tell<uint8_t>(2881, on);
}

void cltClientConfig::SetPrivateTradeReject(bool on)
{
    privateTradeReject = on;
    Tell<uint8_t>(2883, on);
}

void cltClientConfig::SetPartyInviteReject(bool on)
{
    partyInviteNotifyReject = on;
    Tell<uint8_t>(2885, on);
}

void cltClientConfig::SetFriendAddReject(bool on)
{
    friendAddNotifyReject = on;
    Tell<uint8_t>(2887, on);
}

void cltClientConfig::SetHelper(bool on)
{
    helper = on;
    Tell<uint8_t>(3932, on);
}

void cltClientConfig::SetDistributeExp(bool on)
{
    distributeExp = on;
    Tell<uint8_t>(4562, on);
}

void cltClientConfig::SetAutoBattleQuickSlot(bool on)
{
    // Outside the game the old choice stays, since the server has not been told the new one.
    if (Tell<uint8_t>(4810, on))
        autoBattleUseQuickSlot = on;
}

void cltClientConfig::SetShowEquipToOthers(int32_t value)
{
    if (Tell<int32_t>(2728, value))
        showEquipToOthers = value;
}

// Each setter gets its own stored value, so nothing changes here and the calls serve just to send
// the five of them.
void cltClientConfig::SendPrivacySettings()
{
    SetWhisperReject(whisperChatReject);
    SetFriendAddReject(friendAddNotifyReject);
    SetPartyInviteReject(partyInviteNotifyReject);
    SetPrivateTradeReject(privateTradeReject);
    SetHelper(helper);
}

// --- Sound -----------------------------------------------------------------------------------------------------------

// The sound system keeps the choice for the next start.
void cltClientConfig::SetSpeakerType(int32_t type)
{
    constexpr int32_t kUnused = 1; // the same as 0
    // The type already in use needs no call. One that the system refuses leaves speakerType as it
    // was.
    if (type == kUnused || (type != GetAudioSystem()->GetSpeakerType() && !GetAudioSystem()->SetSpeakerType(type)))
        return;
    speakerType = uint32_t(type);
}

// Levels 0 to 4 give 0.2 to 1.0, so the lowest is not silence; that comes from the on and off
// switches.
static float VolumeOf(int32_t level) { return float(level + 1) / 5; }

float cltClientConfig::GetMusicVolume() const { return VolumeOf(backgroundSoundVolume); }

float cltClientConfig::GetEffectVolume() const { return VolumeOf(effectSoundVolume); }

void cltClientConfig::SetEffectSound(bool on)
{
    effectSound = on;
    Sounds().SetEffectSoundEnabled(on);
}

void cltClientConfig::SetBackgroundSound(bool on)
{
    // Must be read before SetMusicEnabled below, which changes the answer.
    const bool begins = on && !Sounds().IsMusicEnabled(); // what is set may have come back before
    backgroundSound = on;
    Sounds().SetMusicEnabled(on);
    if (!begins || !pclClient->IsInGame())
        return;
    const cltCharClient* const self = FindOwnChar();
    // On the road an event's music goes first; in battle, without an own character or when
    // PlayMusicAgain declines, the last music is played.
    const bool isOnRoad = self && !self->IsInBattle();
    if (!isOnRoad || !pclClient->GetGMEvents().PlayMusicAgain())
        pclClient->GetSoundInfo().PlayLastMusic();
}

void cltClientConfig::ApplyMusicVolume()
{
    // The corrected level is written back: a stored 9 becomes 4 and plays at 1.0.
    backgroundSoundVolume = std::clamp(backgroundSoundVolume, 0, kHighestLevel);
    Sounds().SetVolume(GetMusicVolume(), NCSoundManager::kMusicVolume, true); // also for when it is muted
}

void cltClientConfig::ApplyEffectVolume()
{
    // One level drives both effects and scene sounds, and the stored volumes have to follow so
    // that they agree with the ones in use.
    effectSoundVolume = std::clamp(effectSoundVolume, 0, kHighestLevel);
    Sounds().SetVolume(GetEffectVolume(), NCSoundManager::kEffectVolume, true);
    Sounds().SetVolume(GetEffectVolume(), NCSoundManager::kSceneVolume, true);
    Sounds().SetStoredEffectVolume(GetEffectVolume());
    Sounds().SetStoredSceneVolume(GetEffectVolume());
}

// --- Graphics --------------------------------------------------------------------------------------------------------

void cltClientConfig::SetGraphicLevel(int32_t level, bool save)
{
    // An unknown level changes nothing, which also guards the table lookups below.
    if (level < 0 || level > kHighestLevel)
        return;
    static constexpr uint8_t quality[] = { 0, 1, 1, 2, 2 };
    // The level in force. graphicLevel, the player's own choice, moves only with save, and
    // AdaptGraphicLevel uses it as its ceiling.
    currentGraphicLevel = level;
    if (save)
        graphicLevel = level;
    GetSpeedTreeManager().SetQuality(quality[level]);
    SetCullingMode(level >= 3 ? kCullSmooth : kCullPop);
    static constexpr float kPeopleLodAdjust[] = { 3, 1.7f, 1, 1, 1 }; // weak machines show plainer people sooner
    ForEachWorld(
        [=](NWorldManager& world)
        {
            world.GetDoodads().ApplyLibrarySettings();
            world.GetCamera().GetCamera()->SetLodAdjust(kPeopleLodAdjust[level]);
        });
    // For a slow moment the player's choice is kept: nothing that he has switched off comes back with the next level.
    SetWaterReflect(level >= 3 && (save || waterReflect), save);
    // With save the level decides alone. Without it, decoration that the player has switched off
    // stays off even at level 4.
    SetDecoration(level >= 1 && (save || enableDecoration), save);
    // Goes to the engine directly, because SetParticles would overwrite the player's choice in
    // enableParticle.
    if (!save)
        NWorldManager::SetShowParticles(level >= 2 && enableParticle);
    else
    {
        SetParticles(level >= 2);
        // Shadow comes before soft shadow, which reads showShadow: level 3 gets plain shadows,
        // level 4 soft ones.
        SetShadow(level >= 3, true);
        SetSoftShadow(level == kHighestLevel);
        SetShowFog(true);
        SetViewRange(level);
        battleCharRendering = level < 2 ? 1 : 2;
        lowTexture = level == 0;
    }
}

void cltClientConfig::SetViewRange(int32_t level)
{
    if (level < 0 || level > kHighestLevel)
        return;
    viewRange = level;
    // Both distances come from tables indexed by the level, hence the range check above.
    const float nearDistance = float(nearDistances[level]), farDistance = float(farDistances[level]);
    SetAtmosphereFog(level > 0);
    SetDistanceCullingEnabled(level < kHighestLevel);
    NDistCulling::SetFadeRange(nearDistance, farDistance);
    GetSpeedTreeManager().SetLodDistances(-1, farDistance);
    GetSpeedTreeManager().SetBillboardSupport(level == kHighestLevel);
    // Only the lowest level sets a far distance of its own, 12.5 past the end of the fade; the
    // others pass 0.
    ForEachWorld([=](NWorldManager& world) { world.SetFarDistance(level == 0 ? farDistance + 12.5f : 0); });
}

void cltClientConfig::SetShowFog(bool on)
{
    showFog = on;
    ApplyFog();
}

void cltClientConfig::ApplyFog()
{
    // Houses and the pitch of a shoot-out have none, whatever is chosen; a battle asks when it begins.
    const Stage stage = pclClient->GetStage();
    const bool isFight = stage == Stage::Arena || stage == Stage::Battlefield;
    ForEachWorld(
        [&](NWorldManager& world)
        {
            if (isFight || &world != GetWorldManager(kBattleWorld))
                world.SetShowFog(showFog, false);
        });
}

void cltClientConfig::SetBloom(bool on)
{
    constexpr uint32_t kBloom = 1;
    showBloom = on;
    pclClient->SetPostFxRequest(kBloom, on);
}

void cltClientConfig::SetShadow(bool on, bool save)
{
    if (save)
    {
        showShadow = on;
        // Switching shadows off also clears the soft ones; switching them on leaves that choice as
        // it is.
        showSoftShadow &= on;
    }
    SetShadowsEnabled(on);
    SetBlobShadows(!on);
    ForEachWorld([=](NWorldManager& world) { world.SetShadowsOn(on); });
    SetSoftShadows(on && showSoftShadow);
}

void cltClientConfig::SetSoftShadow(bool on)
{
    // Soft shadows need shadows, so asking for them while showShadow is off stores false.
    showSoftShadow = on && showShadow;
    SetSoftShadows(showSoftShadow);
}

void cltClientConfig::SetShowSkyDome(bool on)
{
    showSkyDome = on;
    ForEachWorld([=](NWorldManager& world) { world.SetSkyShown(on); });
}

void cltClientConfig::SetWaterReflect(bool on, bool save)
{
    if (save)
        waterReflect = on;
    SetWaterReflection(on);
}

void cltClientConfig::SetParticles(bool on)
{
    enableParticle = on;
    NWorldManager::SetShowParticles(on);
}

void cltClientConfig::SetDecoration(bool on, bool save)
{
    if (save)
        enableDecoration = on;
    // The engine's switch is about hiding, so the value is turned round.
    NWorldManager::SetHideIgnoredDoodads(!on);
}

// Eleven steps: the middle one changes nothing, the ends are the range's.
static float GammaOfStep(int32_t step, float low, float high)
{
    // With low 0.5 and high 2, step -5 gives 0.5, step -3 gives 0.7, 0 gives 1 and 3 gives 1.6.
    return step < 0 ? low + (1 - low) * float(step + 5) / 5 : 1 + (high - 1) * float(step) / 5;
}

void cltClientConfig::SetGammaBrightness(int32_t step)
{
    constexpr float kMargin = 0.25f; // the ends of the range leave nothing to see
    gammaBrightness = std::clamp(step, -5, 5);
    if (NColorCorrection* correction = NColorCorrection::GetInstance())
    {
        float low, high;
        correction->GetBrightnessRange(&low, &high);
        correction->SetBrightness(GammaOfStep(gammaBrightness, low + kMargin, high - kMargin));
    }
}

void cltClientConfig::SetGammaContrast(int32_t step)
{
    gammaContrast = std::clamp(step, -5, 5);
    if (NColorCorrection* correction = NColorCorrection::GetInstance())
    {
        float low, high;
        correction->GetContrastRange(&low, &high);
        correction->SetContrast(GammaOfStep(gammaContrast, low, high));
    }
}

void cltClientConfig::SetFrameRateLevel(int32_t level)
{
    static constexpr uint32_t intervals[] = { 100, 50, 33, 25, 20, 16, 14, 12 };
    // A negative level turns into a huge unsigned number, so like 8 and above it gives 0.
    frameInterval = uint32_t(level) < std::size(intervals) ? intervals[level] : 0;
}

// Choice 0 means 30 and 1 means 60; the rest store 0.
void cltClientConfig::SetUserFps(int32_t choice) { userFps = choice == 0 ? 30 : choice == 1 ? 60 : 0; }

// The desktop scales what it cannot show; only sizes that the interface was laid out for are refused.
bool cltClientConfig::HasDisplayMode(int32_t width, int32_t height)
{
    const Size screen = platform::ScreenSize();
    // A screen width of 0 lifts the upper bound, leaving just the minimum.
    return width >= 1024 && height >= 768 && (screen.width == 0 || (width <= screen.width && height <= screen.height));
}

void cltClientConfig::ValidateResolution()
{
    // The request itself is replaced too: 1920 x 1080 on a 1366 x 768 screen becomes 1024 x 768 in
    // both fields.
    if (!HasDisplayMode(requestedResolution.width, requestedResolution.height))
        requestedResolution = { 1024, 768 };
    resolution = requestedResolution;
}

void cltClientConfig::SetUseAutoFps(bool on) { useAutoFps = on; }
void cltClientConfig::SetUseReverb(bool on) { useReverb = on; }
void cltClientConfig::SetGuildChat(bool on) { guildChat = on; }
void cltClientConfig::SetAutoGraphicMode(bool on) { autoGraphicMode = on; }
void cltClientConfig::SetClosePopUp(bool on) { closePopUp = on; }
void cltClientConfig::SetBackgroundLoading(bool on) { backgroundLoading = on; }
void cltClientConfig::SetSimpleCharModel(bool on) { simpleCharModel = on; }
void cltClientConfig::SetBattleCharRendering(int32_t level) { battleCharRendering = level; }
void cltClientConfig::SetFieldCharRendering(int32_t level) { fieldCharRendering = level; }
void cltClientConfig::SetFontColor(int32_t choice) { fontColor = choice; }

void cltClientConfig::SetFilteringType(bool on)
{
    if (pclClient->IsInGame())
        filteringType = on;
}

void cltClientConfig::SetDavButtonState(bool on)
{
    if (pclClient->IsGameConnected())
        davButtonState = on;
}

// Puts the whole set into force. The order matters: the level's bundle first, then the single
// settings over it from the copy.
void cltClientConfig::ApplyAll()
{
    const cltClientConfig saved = *this; // the graphic level's bundle writes over some of these
    SetGraphicLevel(saved.graphicLevel, true);
    SetBackgroundSound(saved.backgroundSound);
    ApplyMusicVolume();
    SetEffectSound(saved.effectSound);
    ApplyEffectVolume();
    // Here the audio system has the last word, not the saved field.
    speakerType = uint32_t(GetAudioSystem()->GetSpeakerType());
    if (!saved.showVillageInfo)
        SetShowVillageInfo(false); // it opens by itself
    SetViewRange(saved.viewRange);
    SetBloom(saved.showBloom);
    SetShowFog(saved.showFog);
    SetShadow(saved.showShadow, true);
    // After SetShadow, since it reads showShadow; the bundle has cleared soft shadows below level
    // 4, so the saved choice has to come back.
    SetSoftShadow(saved.showSoftShadow);
    SetShowSkyDome(saved.showSkyDome);
    battleCharRendering = saved.battleCharRendering;
    SetWaterReflect(saved.waterReflect, true);
    SendPrivacySettings();
    SetGammaBrightness(saved.gammaBrightness);
    SetGammaContrast(saved.gammaContrast);
    lowTexture = saved.lowTexture;
    SetParticles(saved.enableParticle);
    SetDecoration(saved.enableDecoration, true);
    SetAutoBattleQuickSlot(saved.autoBattleUseQuickSlot);
    SetBattleEffect(saved.battleEffect);
}

// --- Camera ---

void cltClientConfig::SetCameraLimitMode(bool on) { cameraLimitMode = on; }

// Sets the camera's limits for a mode in the current world; without a world, or with an unknown
// mode, nothing changes.
void cltClientConfig::ApplyCameraMode(int32_t mode)
{
    NWorldManager* const world = GetCurrentWorldManager();
    NBaseCamera* const camera = world ? &world->GetCamera() : nullptr;
    if (!camera)
        return;
    constexpr float degree = std::numbers::pi_v<float> / 180;
    constexpr float nearest = 2.4f, farthest = 13, steepest = 70 * degree;
    constexpr float fieldOfView = 60, widest = 80, firstPitch = 16 * degree, firstDistance = 8;
    switch (mode)
    {
        case kFieldCamera:
        {
            // Read before the new limits are set, as they may pull the pitch down. The 0.001 keeps
            // a pitch resting at 70 degrees from counting as steeper.
            const bool isFirst = camera->GetPitch() > steepest + 0.001f; // or a battle's: nobody looks so on the road
            camera->SetDistanceLimits(cameraLimitMode ? 0.1f : nearest, farthest);
            camera->SetPitchLimits(7 * degree, steepest);
            // A view of 75 degrees goes back to 60, while one of 90 stays.
            if (camera->GetFieldOfView() <= widest * degree + 0.001f) // narrow halls have a wider one
                camera->SetFovDegrees(fieldOfView);
            if (isFirst)
            {
                camera->SetPitch(firstPitch);
                camera->SetZoomTarget(firstDistance);
            }
            break;
        }
        case kBattleCamera:
            camera->SetDistanceLimits(5, 27);
            camera->SetPitchLimits(degree, 89 * degree);
            break;
        case kBattlefieldCamera:
            camera->SetDistanceLimits(10, 25);
            camera->SetPitchLimits(30 * degree, 89 * degree);
            break;
    }
}
