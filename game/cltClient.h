// The running client: everything reaches the managers, the dialogs and the server through the one pclClient. Its bodies
// stand in cltClient_<Topic>.cpp, the message handlers in client/msg/.
#pragma once

#include "core/Format.h"
#include "core/Geometry.h"
#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "core/WindowId.h"
#include "game/LaunchInfo.h"
#include "game/SessionRecord.h"
#include "game/Stage.h"
#include "game/common/cltCommonLogic.h"
#include "net/cltMsg.h"
#include "net/records/CharList.h"
#include "net/records/ServerInfo.h"

#include <memory>
#include <optional>
#include <set>
#include <span>

#define MANAGER(type, name) class type;
#include "game/ClientManagers.inc"
#undef MANAGER

class CDialogInterface;
class CDUIControl;
class ClientNetwork;
class FrontMsg;
class ITZRecvBuffer;
class LogoScreen;
class StageScene;
class cltBattleGageSlots;
class cltCharClient;
class cltCharCommon;
class cltClient;
class cltLetterUnit;
class cltPersonInfoChild;
struct CharIdentity;
struct KeptHero;
struct cltBattleActionInfo;
struct cltCharLoginInfo;
struct cltServerResponseValue;
struct MouseInputRecord;
struct MsgBoxInfo;
struct SecretChatRequest;
namespace platform
{
    class Window;
}

extern cltClient* pclClient; // set from the end of its construction to the end of its destruction

enum GameState : int32_t
{
    kStateLogo = 0, // 1..11 are the front's steps
    kStatePlaying = 12,
    kStateQuit = 13,
};

class cltClient : public cltCommonLogic
{
public:
    // Reads nothing and opens nothing but the key bindings; Init does the rest.
    cltClient(std::u16string_view title, platform::Window* window, int32_t serviceArea, const LaunchInfo& launch = {});
    ~cltClient() override;

    bool Init() override;

    // --- Sending -----------------------------------------------------------------------------------------------------

    // To the game server. 0: not sent (not connected, held back, not a message); callers need not ask.
    int32_t SendMsg(const cltMsg& msg) override;
    int32_t SendRawMsg(const FrontMsg& msg); // to the login server; 0 before its keys arrived

    // --- Dialogs, ids 1..1024 ----------------------------------------------------------------------------------------

    CDialogInterface* GetDialog(WindowId id, bool create = false); // the open one, or null
    template <class T>
    T* GetDialog(bool create = false)
    {
        return dynamic_cast<T*>(GetDialog(T::kId, create));
    }
    bool OpenDialog(WindowId id, int32_t value = 0);
    CDialogInterface* GetOrOpenDialog(WindowId id);
    template <class T>
    T* GetOrOpenDialog()
    {
        return dynamic_cast<T*>(GetOrOpenDialog(T::kId));
    }
    bool CloseDialog(WindowId id);
    void SetDialogVisible(WindowId id, bool on);
    void ToggleExitDialog();

    // --- Boxes, notices, chat ----------------------------------------------------------------------------------------

    bool ShowMsgBox(const MsgBoxInfo& info); // false: nobody waits for the answer
    CDialogInterface* ShowNotifyMsg(const char16_t* title, const char16_t* text, uint8_t displayMode = 1);
    template <class... Args>
    CDialogInterface* ShowNotifyFormat(const char16_t* title, const char16_t* format, const Args&... args)
    {
        return ShowNotifyMsg(title, Format(std::u16string_view(format), args...).c_str());
    }
    void SetNotifyAutoHide() { notifyAutoHide = true; } // for the next notice alone
    int32_t AddChatMessage(const char16_t* speaker, const char16_t* text, int32_t kind);
    int32_t AddChatLine(const char16_t* speaker, int32_t charId, const char16_t* text, int32_t kind, int32_t senderKey,
        int32_t serverId, uint8_t special);
    int32_t AddLetter(const cltLetterUnit* letter);
    void ReplaceFilteredWords(char16_t* text, int32_t capacity);

    // Private chat: refuses oneself and blocked names; true when asked.
    bool RequestSecretChat(CharId who, std::u16string_view name = {}, int32_t server = 0);
    bool RequestSecretChat(PersonId who, std::u16string_view name = {});
    bool RequestSecretChat(const FullPersonId& who, std::u16string_view name = {});
    bool RequestSecretChatByName(std::u16string_view name, std::u16string_view message = {});

    // --- Sound, screen, texts ----------------------------------------------------------------------------------------

    int32_t QueueEffectSound(int16_t id, int16_t a = 0, int16_t b = 0) override;
    void PlayQueuedEffectSound();
    void PlayBackgroundMusic(int32_t map, int32_t music = 0); // map -1: where the own character stands

    int32_t GetScreenWidth() const { return screenSize.width; }
    int32_t GetScreenHeight() const { return screenSize.height; }
    float GetScaleX() const { return float(screenSize.width) / 1024; }
    float GetScaleY() const { return float(screenSize.height) / 768; }
    Rect GetClientRect() const { return { 0, 0, screenSize.width, screenSize.height }; }
    Size GetExtent() const { return { screenSize.width + 160, screenSize.height + 80 }; }
    Point GetHudOrigin() const { return mousePos; } // notes about what is pointed at hang from it
    platform::Window* GetMainWindow() const { return window; }
    void SetFlashWindow(uint8_t on);
    int32_t GetAmountColor(int64_t amount, uint32_t* argb);
    void GetMapPositionText(int32_t map, int32_t x, int32_t y, char16_t (&out)[128]);
    const char16_t* GetWeatherName(int32_t weather) const; // 0..94

    // Tells the player what a server result code means.
    void ServerRtnValOperate(const cltServerResponseValue& value, int32_t place = 0);
    bool OnServerRtnValue(const cltMsg& msg);
    void ShowOrderScreenFrame(int32_t frame);

    // --- Web pages ---------------------------------------------------------------------------------------------------

    void OpenWebPageById(int32_t page);
    void OpenItemMallPage();
    void OpenMainPage();
    void OpenWebShop(const char16_t* address);
    const char16_t* GetWebAuthString() const { return session.webKey; }
    void SetWebAuthString(const char16_t* text);

    // --- Tests -------------------------------------------------------------------------------------------------------

    bool IsInGame() const { return GetGameState() == kStatePlaying; }
    bool IsInWorld() const { return stage != Stage::Front; } // a map is entered
    bool IsInBattleField() const { return stage == Stage::Battlefield; }
    bool IsClientCharUnique(CharId id) override { return id && id == GetClientCharUnique(); }
    bool IsQuestTargetKind(int32_t kind, bool open);
    bool IsCustomShapeKindEnabled(int32_t kind);
    bool IsGameMaster() const { return GetAuthority() >= 100; }
    bool IsExchangeOffered() const { return serverInfo.exchangeOffered == 1; }
    bool IsKeyDown(int32_t key);
    bool WasKeyPressed(int32_t key);
    bool CanOpenWebShop();
    bool HasServerAttribute(ServerAttribute one) const { return GetServerAttributes() & one; }

    // --- In and out --------------------------------------------------------------------------------------------------

    void ReturnToFront(int32_t mode); // 0 login, 1 server list, 2 character selection
    void ResetGameState();
    void EndOf(LivesFor span); // what lives so long, or shorter, starts anew
    bool EnterGameServer() override;
    int32_t SendGameLogin() override;
    bool ClearLoginPending() override;
    int32_t IsCharListReady() override;
    bool FrontScreenAction() override;
    void AutoEnterStep();
    void OnCharListEntry(const CharListEntry& entry);
    void OnCharDeleted(const cltMsg& msg);
    void StartReturnCountdown(int32_t seconds); // then the player is back at the login
    std::span<CharListEntry, kCharListSize> GetCharList() { return charList; }

    bool QueueReservedChar(const cltCharLoginInfo& info);
    void RemoveReservedChar(CharId id);
    void ClearReservedChars();
    enum ReservedMode : int32_t
    {
        kReservedOne = 0, // after a pause
        kReservedOwn = 1,
        kReservedAll = 2,
    };
    int32_t TakeReservedChar(cltCharLoginInfo* info, int32_t mode);
    bool SetCharReservedChar(int32_t mode); // false: one of them could not be made
    cltCharLoginInfo* FindReservedChar(CharId id);
    void BringIntoView(CharId id); // at once, when he still waits
    // Whoever a message speaks of comes into view. Handlers are members of the client, so they find these two, and not
    // the functions of the same names that everybody else calls.
    cltCharClient* FindCharacterById(CharId id);
    cltPersonInfoChild* FindPersonById(CharId id);
    void KeepHero(const cltCharLoginInfo& info); // while he moves to another map
    void ApplyCharInfo(const cltBattleActionInfo& info);
    CharSlot AddCharacter(CharSlot slot, const CharIdentity& identity, int32_t kind); // 0: refused
    void WriteLoginDiagFile(int32_t oldMap, int32_t newMap, int32_t x, int32_t y);

    // --- Where the player is -----------------------------------------------------------------------------------------

    Stage GetStage() const { return stage; }
    StageScene& GetScene(); // what is special there
    // The one way in: what goes on where he is now ends first, while its world still stands.
    void EnterStage(Stage next);
    // The one way out, for whoever has taken down what stood there: he is on the road again. Nothing if he is
    // elsewhere.
    void LeaveStage(Stage left);

    // --- Play --------------------------------------------------------------------------------------------------------

    void StartBattle(const cltMsg& room);
    void OnBattleTurnChange(const cltMsg& msg);
    void SendGiveUpTurn();
    cltBattleGageSlots* GetBattleGageSkillRecord();
    void RefreshActionMode();
    void SetShortKey(int32_t key, int32_t place); // number keys 1..9 select a squad place
    int32_t FindShortKeyOfSlot(int32_t place) const;
    int32_t GetShortKeySlot(int32_t key) const;
    void SetLoadingMode(int32_t mode) override;
    void PreloadResources();

    void ItemOperation();
    void TradeOperation();
    bool DispatchItemDropToDialog(CDialogInterface* dialog, CDUIControl* control);

    void SetScreenSize(Size size) { screenSize = size; }
    Point GetMousePos() const { return mousePos; }
    void SetMousePos(Point pos) { mousePos = pos; }
    void AddCameraKeys(int32_t bits) { cameraKeyBits |= bits; }
    int32_t TakeCameraKeys() { return std::exchange(cameraKeyBits, 0); }
    uint32_t GetPostFxRequest() const { return postFxRequest; } // 1 bloom, 2 grey scale, 4 trail, 8 trees hidden
    void SetPostFxRequest(uint32_t bits, bool on) { postFxRequest = on ? postFxRequest | bits : postFxRequest & ~bits; }

    // --- Steps of the main loop: the shell and the distributor call them ---------------------------------------------

    void RegisterGameLogicUpdater();
    void RegisterAfterRenderUpdater();
    void UpdatePreGameLogic();
    void UpdateGameLogic();
    void GsGame();
    void GameLogicStep(bool characters);
    void RunGameLogic(bool characters);
    bool ClientAction1() override;
    bool ClientAction2() override;
    void DayNightAction();
    void OrderAction();
    void WriteMsgStatistics();
    bool UserOperation() override;
    void CheckInputOperation();
    int32_t GetMouseMode();
    void ChatOperation();
    void ShowAutoMoveNotice();
    void HeroViewOperate() override;
    void PushMouseInput(const MouseInputRecord& record) override;
    void ResetClipRect() override;
    uint32_t GamePostProcess();
    void GameDraw();
    bool GameDraw1();
    bool GameDraw2();
    bool GameDraw4();
    void GameDraw10();
    void Game3DDraw1();
    void Game3DDraw2();
    void DisplayCharNames();

    // --- Network -----------------------------------------------------------------------------------------------------

    void InitNetwork() override;
    void BuildNetworkPools(int32_t count, int32_t receiveSize, int32_t sendSize, int32_t frameMode);
    void StartNetworkThreads() override;
    void BindNetworkPersons() override;
    void NetworkOperation() override;
    void NetworkStep() override;
    bool RunLoginServer();
    void HandleFrontServerMsg(const FrontMsg& msg);
    void OnLoginAccepted();
    bool PumpGameServer();
    void TakeMessages(ITZRecvBuffer& ring);
    void WriteLastMsgInfo(const cltMsg& msg);
    bool PassRequestGuard(const cltMsg& msg);
    void RegisterClientMsgMap();
    bool CallMsgMapHandler(const cltMsg& msg);
    bool DispatchServerMsg(const cltMsg& msg, int32_t slot) override;

    bool IsGameConnected() const; // the server's keys arrived: messages are sent
    bool IsLoginConnected() const;
    int32_t GetGameConnState() const; // 0 idle, 1 attached, 2 active, 3 closing
    uint32_t GetLastMessageTime() const { return lastMessageTime; }
    ClientNetwork& GetNetwork() { return *network; }

    // --- Data --------------------------------------------------------------------------------------------------------

    const LaunchInfo& GetLaunchInfo() const { return launch; }
    void StopAutoLogin() { launch.suffixFlag = false; } // from now on the player types
    SessionRecord& GetSessionRecord() { return session; }
    const ServerInfo& GetServerInfo() const { return serverInfo; }
    void SetServerInfo(const ServerInfo& info);
    int32_t GetOwnServer() const { return serverInfo.ownServer; }
    int32_t GetServerKind() const { return serverInfo.serverKind; }

#define FLAG(span, name, start)                                                                                        \
    bool Is##name() const { return value##name; }                                                                      \
    void Set##name(bool on) { value##name = on; }
#define VALUE(span, type, name, start)                                                                                 \
    type Get##name() const { return value##name; }                                                                     \
    void Set##name(type value) { value##name = value; }
#include "game/ClientValues.inc"
#undef FLAG
#undef VALUE

#define MANAGER(type, name)                                                                                            \
    type& Get##name() const { return MadeAlready(pcl##name, #type); }
#include "game/ClientManagers.inc"
#undef MANAGER

    // --- Server messages: bodies in client/msg/, as ON_GAMEMSG says --------------------------------------------------

    template <uint16_t type>
    void DoMsg(const cltMsg& msg);
    void DoMsg_Ignore(const cltMsg& msg); // for messages that this client has no use for

protected:
    // Tests put in here what they made themselves.
#define MANAGER(type, name) Owned<type> pcl##name;
#include "game/ClientManagers.inc"
#undef MANAGER
    Owned<ClientNetwork> network;

private:
    using MsgHandler = void (cltClient::*)(const cltMsg&);

    void SetStage(Stage next);
    bool SendSecretChat(const SecretChatRequest& request);
    void ReadShortKeys();
    void ReadSleepAccountCondition();
    void ConnectLoginServer();
    void OnGameConnectionLost();
    void SendHeartbeat();
    int32_t StepGameState(int32_t state); // answers the next state
    void EnterMap(const cltCharLoginInfo& self);
    bool PlaceReservedChar(const cltCharLoginInfo& info);
    void OnOwnCharPlaced(cltCharClient& self, cltPersonInfoChild& person);
    void FollowLevel(int32_t level);
    void StepReturnCountdown();
    void ReportFatigue(cltCharClient& self);
    void WarnGameMaster(const cltCharClient& self);

    LaunchInfo launch;
    Stage stage = Stage::Front;
    Owned<StageScene> scene; // of the stage
    platform::Window* window;
    Size screenSize{ 1024, 768 };
    Point mousePos;
    std::vector<MsgHandler> msgMap;
    std::set<uint16_t> unhandledTypes; // each is logged once
    uint32_t lastMessageTime = 0;
    SessionRecord session;
    ServerInfo serverInfo;
    std::array<CharListEntry, kCharListSize> charList;
    std::vector<cltCharLoginInfo> reservedChars;
    std::vector<cltCharLoginInfo> placedChars; // as they were announced
    uint32_t lastReservedTake = 0;
    Owned<KeptHero> formerHero; // on the last map
    std::array<int32_t, 10> shortKeys;
    std::unique_ptr<LogoScreen> logo;
    int32_t shownLevel = 0;
    std::optional<int32_t> secondsToReturn; // to the login; nothing: no countdown runs
    uint32_t returnClock = 0, fatigueClock = 0;
    bool resourcesPreloaded = false;
    bool notifyAutoHide = false;
    int32_t cameraKeyBits = 0;
    uint32_t postFxRequest = 0; // effects over the picture that are wanted whatever the player is doing
    Lives ofHero{ LivesFor::Hero, charList, reservedChars, placedChars, formerHero, shownLevel, secondsToReturn,
        fatigueClock, cameraKeyBits };

#define FLAG(span, name, start) bool value##name = start;
#define VALUE(span, type, name, start) type value##name = start;
#include "game/ClientValues.inc"
#undef FLAG
#undef VALUE
};
