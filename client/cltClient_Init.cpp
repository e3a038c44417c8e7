// The client's start: window size, graphics and worlds, shared tables, and then every manager.
#include "client/Renderer.h"
#include "core/Utf.h"
#include "dialogs/community/PrivateChatManager.h"
#include "dialogs/community/cltChatManager.h"
#include "engine/scene/PathAreaList.h"
#include "game/battle/cltLeagueSolList.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/KZPannelManager.h"
#include "game/char/PendingSolUpdates.h"
#include "game/char/SkillMasterList.h"
#include "game/char/cltPersuasionSystemClient.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/Language.h"
#include "game/common/PathAreaTexts.h"
#include "game/common/PlayTimeEventManager.h"
#include "game/common/UIColorTable.h"
#include "game/common/cltErrorMessageTable.h"
#include "game/common/cltUrlManager.h"
#include "game/community/LetterBox.h"
#include "game/community/NFriendList_Client.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NationTable.h"
#include "game/dungeon/RaidGroupMemberTable.h"
#include "game/dungeon/cltJarManagerClient.h"
#include "game/event/DailyBingoRecord.h"
#include "game/event/EventRates.h"
#include "game/event/PandoraBoxState.h"
#include "game/event/cltAttendEventInfo.h"
#include "game/event/cltDailyMissionManagerClient.h"
#include "game/event/cltEventAlarmManagerClient.h"
#include "game/event/cltEventContentsFishManagerClient.h"
#include "game/event/cltEventContentsOXQuizManagerClient.h"
#include "game/event/cltEventEnchantItemList.h"
#include "game/event/cltEventFlowerActionManagerClient.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/event/cltGMEventClient.h"
#include "game/event/cltMapBufEventInfo.h"
#include "game/event/cltPointEventInfo.h"
#include "game/event/cltRAttendEventInfo.h"
#include "game/event/cltSpecialDropModel.h"
#include "game/event/cltTrainingCenterRank.h"
#include "game/housing/cltHousingTalkTable.h"
#include "game/item/EquipBoxStrengthenTable.h"
#include "game/item/HeldItemEntry.h"
#include "game/item/cltCashExchangeClient.h"
#include "game/item/cltItemCombinationList.h"
#include "game/item/cltItemRotationInfo.h"
#include "game/item/cltPackageSetManager.h"
#include "game/item/cltRandomCapabilityInfo.h"
#include "game/league/FriendTeam.h"
#include "game/league/cltBFTeamLeagueRecords.h"
#include "game/league/cltDAVCharInfo.h"
#include "game/league/cltDAVClient.h"
#include "game/login/cltClientLoginMgr.h"
#include "game/login/cltServerListFile.h"
#include "game/quest/DiaryTodoTable.h"
#include "game/quest/cltMissionTable.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/FavoritePlaceList.h"
#include "game/world/cltNPCManagerClient.h"
#include "game/world/cltServerList.h"
#include "game/world/cltSystemControlInfo.h"
#include "game/world/cltSystemNPCInfo.h"
#include "platform/File.h"
#include "platform/Machine.h"
#include "platform/Prompt.h"
#include "platform/TextFile.h"
#include "platform/Window.h"
#include "present/CGameMasterDlg.h"
#include "present/CNLoading.h"
#include "present/CPromptMgr.h"
#include "present/CResidentLoginDraw.h"
#include "present/CVillageNotice.h"
#include "present/ClientNetwork.h"
#include "present/FontInfo.h"
#include "present/NCameraControl.h"
#include "present/NCameraworkManager.h"
#include "present/NDInput.h"
#include "present/NScreenTextureDraw.h"
#include "present/SolNotifyTable.h"
#include "present/StartupLoadingWindow.h"
#include "present/TBalloonManager.h"
#include "present/cltAbilityManager.h"
#include "present/cltBattleCharManager.h"
#include "present/cltClientBonusTimeManager.h"
#include "present/cltClientWeather.h"
#include "present/cltCursor.h"
#include "present/cltD3DFontManager.h"
#include "present/cltDamageManager.h"
#include "present/cltFightGameManagerClient.h"
#include "present/cltFreeTypeCharSetManager.h"
#include "present/cltHelpManager.h"
#include "present/cltItemHelpManager.h"
#include "present/cltItemRequestQueue.h"
#include "present/cltScreenEffect.h"
#include "present/cltShapeManager.h"
#include "present/cltSoundInfoManager.h"
#include "present/cltTextAniManager.h"
#include "present/cltTextMotion.h"
#include "present/cltTutorialManager.h"
#include "present/cltUnderMouseObject.h"
#include "present/managers/CutSceneManager.h"
#include "present/managers/LiteCutSceneManager.h"
#include "present/managers/cltEventTournamentManager.h"
#include "present/managers/cltHistoryInvasionInfo.h"
#include "present/managers/cltHousingCharManager.h"
#include "present/managers/cltShutdownNotice.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <cstring>
#include <type_traits>
#include <utility>

// Brings the client up in a fixed order and keeps two small settings files. Init sizes the window,
// opens graphics and worlds, runs the common logic's own start, and then makes the managers from a
// shared list before loading the tables they hold. A failure in the early stages returns false and
// leaves the rest undone, while the loading window's bar follows the stages that succeed. The
// remaining methods read and write the short keys and store the loading mode.
static constexpr std::u16string_view kShortKeyFile = u"config/ShortKey.dat";

static void ShowProgress(int32_t percent) { StartupLoadingWindow::Get().SetProgress(percent); }

// Makes a manager that asks for nothing, unless it stands already. The others are made by name before.
template <class T>
static void MakeManager(Owned<T>& manager)
{
    // For a type that needs constructor arguments the body compiles to nothing and the pointer
    // stays as it was. The second test protects managers that Init or OpenGraphics has already
    // made, such as the input and the cursor, which were given the window.
    if constexpr (std::is_default_constructible_v<T>)
        if (!manager)
            manager = MakeOwned<T>();
}

// Of the names in the world. The characters that a language uses most are drawn ahead.
static void LoadNameFont(int32_t serviceArea)
{
    // The position is the service area, so an entry must not be moved or dropped: area 3 reads
    // ./Lang/JPN/glyph_preset.xml, while areas 0, 10 and 12 have no preset.
    static constexpr const char* presets[] = { nullptr, "KOR", "All", "JPN", "CHN", "TWN", "VIE", "THA", "All", "All",
        nullptr, "INA", nullptr, "ESP", "BRA" }; // by service area
    constexpr int32_t russia = 8;
    IFreeTypeResourceManager& glyphs = *cltFreeTypeCharSetManager::GetInstance();
    const int32_t slot = FontInfo::SlotOfKey(u"FI_FREETYPE");
    if (!glyphs.LoadFont(ToUtf8(FontInfo::Get().GetFontFile(slot)).c_str(), 0))
        glyphs.LoadFont("", 0); // it names one of another machine
    // Loaded in addition to the font above, not in its place. This area takes its preset from the
    // "All" folder.
    if (serviceArea == russia)
        glyphs.LoadFont("./LANG/RUS/Font/Tahoma.TTF", 0);
    // The range is tested before the array is read, so area -1 or 15 is simply unknown. A null
    // entry counts as unknown too, which keeps a null pointer out of Format.
    const bool known = serviceArea > 0 && serviceArea < int32_t(std::size(presets)) && presets[serviceArea];
    const std::string preset = known ? Format("./Lang/%s/glyph_preset.xml", presets[serviceArea]) : std::string();
    // A missing preset file is no error; the glyphs are then not drawn ahead.
    if (known && platform::FileExists(ToUtf16(preset)))
        glyphs.LoadGlyphPreset(preset.c_str());
}

// What can be shown while worlds and tables load.
static bool OpenGraphics(platform::Window& window, Owned<NScreenTextureDraw>& screenTexture,
    Owned<cltD3DFontManager>& fontManager, RunMode runMode)
{
    // The window is shown only once it has a renderer. On failure nothing below is made, and Init
    // tells the player.
    if (!CreateRenderer(window))
        return false;
    window.Show();
    // This and the font manager fill the client's own members through the references, well before
    // Init goes through the manager list.
    screenTexture = MakeOwned<NScreenTextureDraw>();
    screenTexture->SetupTable();
    fontManager = MakeOwned<cltD3DFontManager>();
    StartupLoadingWindow::Get().Create(&window, int32_t(runMode));
    StartupLoadingWindow::Get().Show();
    return true;
}

// A client without a window has no graphics and else all that a player's has.
bool cltClient::Init()
{
    if (window)
    {
        const Size size = GetClientConfig().resolution;
        // Both sides must be at least 1; a configured 1024 by 0 ends the start here, before the
        // window is touched.
        if (size.width < 1 || size.height < 1)
        {
            platform::ShowPrompt(u"ashfd", Format(u"Create : %d, %d", size.width, size.height));
            return false;
        }
        window->SetInsideSize(size);
        window->SetPosition(GetClientConfig().windowPos);
        // Read back from the window and not copied from the configuration, so it holds the size
        // the window really has.
        screenSize = window->InsideSize();
    }
    // The order matters: worlds are created after graphics, and not at all if graphics fail.
    // Without a window the first half is false and CreateWorlds alone decides.
    if ((window && !OpenGraphics(*window, pclScreenTexture, pclFontManager, GetRunMode())) || !CreateWorlds())
    {
        RequestExit(true);
        platform::ShowPrompt(u"Error", u"랜더러를 생성할 수 없습니다. 클라이언트를 종료합니다.");
        return false;
    }
    if (window)
        FitCamerasToWindow(*window);

    if (!cltCommonLogic::Init())
        return false;
    LocalizePathAreas(&GetPathAreaTexts());
    ShowProgress(47);
    StartNetworkThreads();
    ShowProgress(55);

    LoadNameFont(GetServiceArea());
    // Made by name because they take the window, which is null for a client without one. They must
    // stand before the list below is worked through.
    pclInput = MakeOwned<NDInput>(window);
    pclCursor = MakeOwned<cltCursor>(window);
    constexpr int32_t before = 55, after = 96;
    int32_t made = 0;
// The list is included twice. This first pass makes nothing and only counts the entries, so that
// the bar can be divided evenly.
#define MANAGER(type, name) made++;
#include "game/ClientManagers.inc"
#undef MANAGER
    // Takes the total and sets the counter back to zero for the second pass.
    const int32_t all = std::exchange(made, 0);
// The second pass makes the managers in the order of the list. With four entries the bar goes to
// 65, 75, 85 and 96, since 41 * 1 / 4 is 10 in whole numbers; dividing first would give 0 until
// the last entry. An entry that MakeManager skips still moves the bar.
#define MANAGER(type, name)                                                                                            \
    MakeManager(pcl##name);                                                                                            \
    StartupLoadingWindow::Get().StepProgress(before + (after - before) * ++made / all);
#include "game/ClientManagers.inc"
#undef MANAGER
    // From here on tables are loaded into managers that the list has made, so these calls cannot
    // move above it.
    pclUIColors->Load();
    constexpr int32_t ownAccountCentre = 9; // the edition whose servers answer with numbers
    if (GetServiceArea() == ownAccountCentre)
        pclErrorMessages->Load(u"./Lang/All/QZEUErrorMessage.xml");
    pclUrlManager->LoadData();
    pclEventAlarms->LoadData();
    pclHousingTalk->LoadData();
    pclServerMoveList->LoadServerList();
    constexpr int32_t byPersuading = 0;
    pclDailyMissions->RegisterSystem(byPersuading, &GetPersuasion());
    ShowProgress(96);

    // Made apart from the list, after the tables above have been loaded, and then initialized in a
    // second call.
    pclQuestManager = MakeOwned<cltQuestManagerOld>();
    pclQuestManager->Init();
    GetSystemNPCInfo().Load(false);
    PreloadResources();
    pclGuildManager = MakeOwned<NGuildManager_Client>();
    platform::GiveBackMemory();
    // The last value the bar receives; a start that fails earlier leaves it at the stage it had
    // reached.
    ShowProgress(101);
    return true;
}

void cltClient::ReadShortKeys()
{
    const std::string bytes = platform::ReadFile(kShortKeyFile).value_or(std::string());
    // Copies whole four-byte values and no more than the array holds: a file of 10 bytes fills two
    // entries. Entries beyond the file's end keep their values, and so do all of them when the
    // file cannot be read.
    std::memcpy(shortKeys.data(), bytes.data(), std::min(bytes.size(), sizeof shortKeys) / 4 * 4);
}

// The place goes to the key. Keys that lost theirs take the smallest places that no key has.
void cltClient::SetShortKey(int32_t key, int32_t place)
{
    constexpr int32_t kFree = -1, kPlaces = 9;
    // Rejects a key outside the array before anything is changed or written.
    if (key < 0 || key >= int32_t(shortKeys.size()))
        return;
    // Has to run before the new key is set, or that key would lose the place again. Entry 0 is
    // left out because FindShortKeyOfSlot answers 0 for a place that no key has.
    std::replace(shortKeys.begin() + 1, shortKeys.end(), place, kFree);
    shortKeys[key] = place;
    // Say keys 1, 2 and 3 hold places 0, 1 and 2, and no other key holds 2. Giving place 0 to key
    // 3 frees key 1, which finds 0 and 1 taken and gets 2. The inner loop stops once the key has a
    // place; if all nine are taken, it stays at -1.
    for (size_t i = 1; i < shortKeys.size(); ++i)
        for (int32_t free = 0; free < kPlaces && shortKeys[i] == kFree; ++free)
            if (FindShortKeyOfSlot(free) == 0)
                shortKeys[i] = free;
    platform::MakeFolders(u"Config");
    // Writes the whole array, entry 0 included, in the layout that ReadShortKeys copies back.
    platform::WriteFile(kShortKeyFile, { reinterpret_cast<const char*>(shortKeys.data()), sizeof shortKeys });
}

void cltClient::SetLoadingMode(int32_t mode)
{
    // An unchanged mode does not rewrite the file.
    if (mode == GetLoadingMode())
        return;
    // The base class keeps the mode; without the qualifier this would call itself. If the file
    // below cannot be opened, the mode still holds for this run but is not stored.
    cltCommonLogic::SetLoadingMode(mode);
    platform::TextFile file(LanguagePath(u"Loading/LoadingMode.dat"), platform::TextMode::Write);
    if (file.IsOpen())
        file.Print(u"LoadingMode %d\n", mode);
}
