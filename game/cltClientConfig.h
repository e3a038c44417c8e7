// What the player has set, kept in "./Config/SoundConfig.dat". Fields are read directly and named by their key in the
// file; those with a setter are written through it, since it also carries the change to where it acts. Setters with
// `save` keep the value only when it is true.
#pragma once

#include "core/Geometry.h"

#include <cstdint>
#include <string_view>

class CDUIComboBox;

class cltClientConfig
{
public:
    bool effectSound = true;
    bool backgroundSound = true;
    int32_t effectSoundVolume = 2; // 0..4
    int32_t backgroundSoundVolume = 2;
    bool fullScreenMode = false; // wanted from the next start on
    bool fullScreenInUse = false;
    Size resolution = { 1024, 768 };
    Size requestedResolution = { 1024, 768 };
    Point windowPos;
    uint32_t selectedWorldList = 0;
    bool rightMouseMentAllow = true;
    bool whisperChatReject = false;
    bool privateTradeReject = false;
    bool jewelItemNotifyReject = false;
    bool partyInviteNotifyReject = false;
    bool friendAddNotifyReject = false;
    bool notifyHeadChat = false;
    bool helper = true;
    int16_t selectCaptionKindIdex = -1;
    bool helpUse = true;
    bool showQuestStepClear = true;
    bool showQuestStepGoing = true;
    bool cameraEffect = false; // the camera goes close to who falls or does something great; off at each start
    bool showHelmet = true;
    bool showVillageInfo = true;
    int32_t graphicLevel = 2; // 0..4, as saved
    int32_t currentGraphicLevel = -1;
    int32_t viewRange = 4; // 0..4
    int32_t checkGraphic = 1;
    bool showName = true;
    bool showPlayerName = true;
    bool showNpcName = true;
    bool mouseReverse = false;
    bool mouseMove = true;
    uint32_t currentQuest = UINT32_MAX;
    bool showBloom = false;
    bool showShadow = true;
    bool showSoftShadow = false;
    bool showFog = true;
    bool showSkyDome = true;
    uint32_t frameInterval = 33; // milliseconds; "FPS" in the file
    float userFps = 30;
    bool useAutoFps = false;
    bool showCharUnique = true;
    int32_t gammaBrightness = 0; // -5..5
    int32_t gammaContrast = 0;
    uint32_t speakerType = UINT32_MAX;
    bool useReverb = false;
    bool guildChat = true;
    uint32_t battleCharRendering = 2;
    uint32_t fieldCharRendering = 2;
    uint32_t fontColor = 2;
    bool showChattingMacro = true;
    bool closePopUp = true;
    bool filteringType = true;
    bool waterReflect = false;
    bool lowTexture = false;
    bool autoGraphicMode = false;
    uint32_t frontServer = 0;
    bool enableParticle = true;
    bool enableDecoration = true;
    int32_t charGraphicMode = 0;
    bool cameraLimitMode = true;
    bool showHealthBar = true;
    bool distributeExp = true;
    bool showQuestMonster = true;
    uint32_t videoCapture = 0;
    bool autoBattleUseQuickSlot = true;
    bool davButtonState = true; // "loabuttonstate" in the file
    bool backgroundLoading = true;
    bool backgroundLoadingInUse = true;
    bool simpleCharModel = false;
    bool simpleCharModelInUse = false;
    bool battleEffect = true;
    bool userLoginLogout = true;

    // Not in the file.
    uint32_t showEquipToOthers = 0;
    int32_t nearDistances[5] = { 30, 50, 87, 100, 125 }; // by view range
    int32_t farDistances[5] = { 37, 62, 100, 112, 150 };

    bool Load(); // false: nobody has saved any yet
    void Save();
    void SetDefaults();
    void SetStartLevel(); // what the machine can draw fluently; for who has not chosen yet
    void ApplyAll();
    void CopyFrom(const cltClientConfig* other);
    void CheckWindowPosition();
    void LoadPrivacySettings();
    void SendPrivacySettings();

    void SetEffectSound(bool on);
    void SetBackgroundSound(bool on);
    void ApplyMusicVolume();
    void ApplyEffectVolume();
    float GetMusicVolume() const;
    float GetEffectVolume() const;
    void SetSpeakerType(int32_t type);
    void SetUseReverb(bool on);
    void SetGuildChat(bool on);

    // Told to the server.
    void SetWhisperReject(bool on);
    void SetPrivateTradeReject(bool on);
    void SetPartyInviteReject(bool on);
    void SetFriendAddReject(bool on);
    void SetHelper(bool on);
    void SetDistributeExp(bool on);
    void SetAutoBattleQuickSlot(bool on);
    void SetShowEquipToOthers(int32_t value);

    void SetGraphicLevel(int32_t level, bool save);
    void AdaptGraphicLevel(float framesPerSecond);
    void SetViewRange(int32_t level);
    void SetShadow(bool on, bool save);
    void SetSoftShadow(bool on);
    void SetBloom(bool on);
    void SetShowFog(bool on);
    void ApplyFog();
    void SetShowSkyDome(bool on);
    void SetShowSky(bool on); // master switch
    void SetSkyMode(int32_t mode);
    void SetWaterReflect(bool on, bool save);
    void SetParticles(bool on);
    void SetDecoration(bool on, bool save);
    void SetGammaBrightness(int32_t step);
    void SetGammaContrast(int32_t step);

    void FindDisplayModes();
    bool HasDisplayMode(int32_t width, int32_t height);
    void ValidateResolution();
    bool FillResolutionList(CDUIComboBox* list);
    void ApplyResolutionText(const char16_t* text);
    void SetFrameRateLevel(int32_t level); // 0..7
    void SetUserFps(int32_t choice);
    void SetUseAutoFps(bool on);
    void LoadVideoCaptureInfo(CDUIComboBox* list);
    void SelectCapturePreset(int32_t preset);

    enum CameraMode : int32_t
    {
        kFieldCamera,
        kBattleCamera,
        kBattlefieldCamera,
    };
    void ApplyCameraMode(int32_t mode);
    void SetCameraLimitMode(bool on);

    void SetShowVillageInfo(bool on);
    void SetBattleEffect(bool on);
    void SetFilteringType(bool on);
    void SetDavButtonState(bool on);
    void SetAutoMoveStop(bool on);
    void SetAutoGraphicMode(bool on);
    void SetClosePopUp(bool on);
    void SetBackgroundLoading(bool on);
    void SetSimpleCharModel(bool on);
    void SetBattleCharRendering(int32_t level);
    void SetFieldCharRendering(int32_t level);
    void SetFontColor(int32_t choice);
};

cltClientConfig& GetClientConfig(); // the one there is
