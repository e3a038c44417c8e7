// The battlefield as the player lives through it: he joins, the scene opens, turn follows turn, somebody wins, and he
// is back on the road. Its bodies stand in cltBattleFieldRoomInfoClient_<Topic>.cpp.
//
// Most messages of a battle wait in a queue, so that they change the scene only between two of its frames.
#pragma once

#include "core/Lifetime.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoCommon.h"
#include "net/cltMsg.h"

#include <deque>
#include <map>
#include <optional>

class BFFireMap;
class BFMapMagic;
class BFWorkshop;
class CNScreenTexture;
class cltBFTriggerManagerClient;
class cltSolInfo;

class cltBattleFieldRoomInfoClient : public cltBattleFieldRoomInfoCommon
{
public:
    enum Phase : int32_t
    {
        kOutside,
        kJoined,
        kEntering,
        kInBattle,
        kLeaving,
    };

    cltBattleFieldRoomInfoClient();
    ~cltBattleFieldRoomInfoClient() override;

    bool SetTeamCount(int32_t count) override;
    cltBFCharManagerClient& GetChars() override { return chars; }
    const cltBFCharManagerClient& GetClientChars() const { return chars; }
    cltBFTriggerManagerClient* GetTriggers() const; // null before the player has joined
    BFMapMagic& GetMapMagic() const { return *mapMagic; }
    BFFireMap& GetFires() const { return *fires; }
    BFWorkshop& GetWorkshop() const { return *workshop; }
    int32_t GetPhase() const { return phase; }
    void Action(); // once a frame

    // --- In and out ---
    void Open(const BFOpen& open);
    bool JoinRoom(const BFJoin& join); // false: its description is damaged
    void OnRoomStatus(const BFApplyInfo& status);
    void OnBattleStart(const BFStart& start);
    void ShowBattleResult(int32_t winner);
    bool OnRoomClosed(int32_t closedRoom); // true: the player was, or is, on a battlefield
    void LeaveRoom();                      // the player alone; the server still has it
    void TakeUpLeftRoom();                 // he is let in once more
    void OnPlayerQuit(const BFQuit& quit);
    void ResetRoom();
    void CloseRoomDialogs();
    const BFApplyInfo* GetStatus(int32_t team) const;            // null outside
    std::optional<BFApplyInfo> GetStatusNow(int32_t team) const; // its times run on
    uint32_t GetRemainingCountdown() const;                      // milliseconds to the start; 0 none
    uint32_t GetRemainingRoomTime() const;
    bool IsRunning() const { return running; }
    bool IsAutoBattle() const { return autoBattle; } // here; on the road the player may have it otherwise
    void SetAutoBattle(bool on) { autoBattle = on; }

    // --- Battle ---
    void PushMessage(const cltMsg& msg); // one that is too much is dropped
    void PlayCaption(int32_t order);     // the words or the picture of an order that begins
    void DrawBattleOverlays();
    void OnCharApply(int32_t team);
    void OnPcCharInfo(const BFPcCharInfo& info);
    void OnCommanderFocus(const BFFocusShown& focus);
    void OnPositionChosen(int32_t team, int32_t number); // the building where a team begins
    bool IsSeenByOwnTeam(const cltBFCharCommon& character) const;
    bool RemoveUnseenEnemies();
    void DropIfUnseen(const cltBFCharCommon& mover); // whoever is out of sight since he has moved

    // --- The player's choices ---
    void OpenCommandMenuForChar(const cltBFCharClient& character) const;
    void SelectCharByIndex(int32_t index) const;
    bool CanApply(int32_t members, int32_t team) const; // these two tell him why not
    bool CanApplyWith(const cltSolInfo* member) const;
    bool IsOfClassAsked(const cltSolInfo& member) const;
    void SendReady() const;
    void SendHopeToEndTurn(int32_t character, bool wished) const;
    void SendQuit() const; // refused while the others have their turn
    void SendCommanderFocus(Point cell) const;
    bool IsLeader() const; // of those who have applied: he begins, gives up and points at places for all
    bool CanGiveUp() const;

    // --- Things ---
    void ApplyObjectList(const BFObjectList& list); // later, while the map still loads
    bool PlaceObject(const BFBuildObject& object);
    void OnObjectAction(const BFObjectAction& action);
    void OnObjectState(int32_t team, int32_t number, int32_t state);
    void ApplyObjectChange(const BFCharInfo& info);
    void OnFire(const BFFire& fire);
    void SetResources(const BFResources& news);
    int32_t GetResources() const { return resources; }
    bool RequestObjectAction(int32_t team, int32_t number, int32_t action, int32_t value);
    void StopWork(int32_t action);                                             // of the building that is at it
    void CycleObjectShortcut(uint32_t flag, int32_t& cursor);                  // bf::ObjectFlag
    bool BeginTrap(const BFBuildObject& trap, const cltBFCharClient& builder); // false: there is no such thing
    bool FinishTrap(const BFBuildObject& trap);
    void DropTrap(const BFBuildObject& trap);
    void OnGone(const cltBFCharClient& fighter);
    bool IsMakingTrap() const { return trapInWork.has_value(); }
    void RequestCancelMaking();
    void ShowGoalOnMainMap(const cltBFCharClient& character) const; // of a move that takes several turns
    void ShowCharOnMainMap(const cltBFCharCommon& character) const;
    void HideCharOnMainMap(const cltBFCharCommon& character) const;

protected:
    std::unique_ptr<cltBFOBJUnit> MakeObject() const override;

private:
    // Phases
    void BeginEntering();
    void EnterBattle();
    void PlaceCamera();
    void FightOn();
    void LeaveBattle();
    void OpenBattleDialogs() const;
    void CloseBattleDialogs() const;
    void FocusFirstObject() const;

    // Messages
    void TakeMessages();
    void Handle(const cltMsg& msg);
    void MakeChar(const BFMakeChar& record);
    void TakeCharInfos(const cltMsg& msg);
    void TakeTeamList(const cltMsg& msg);
    void TakeRefreshInfo(const cltMsg& msg);
    void RemoveQuitPlayers();

    // Turns
    void BeginTurn(const BFTurn& turn);
    void ReadyTeam(int32_t team);
    void ShowCountdown();
    void WarnOfTime();
    void ArmTimeWarnings();
    void PlayBanner(const char16_t* name, const char16_t* instead, int32_t sound) const;

    // Things
    bool PlaceEntry(const BFObjectEntry& entry);
    void MarkObjectOnMainMap(const cltBFOBJUnit& object, bool on) const;
    void TellOfDamage(const cltBFOBJUnit& object, const BFObjectAction& action);

    cltBFCharManagerClient chars;
    std::unique_ptr<BFFireMap> fires;
    std::unique_ptr<BFMapMagic> mapMagic;
    std::unique_ptr<BFWorkshop> workshop;
    std::deque<cltMsg> messages;
    size_t messageBytes = 0;

    Phase phase = kOutside;
    bool joining = false, readySent = false, running = false, autoBattle = false;
    uint32_t frame = 0;
    int32_t beginAnimation = -1, countdownAnimation = -1;
    uint32_t enterClock = 0;
    std::array<BFApplyInfo, bf::kTeams> status;
    std::array<uint32_t, bf::kTeams> statusClock{}; // when each was told
    uint32_t countdown = 0, countdownStart = 0, roomTime = 0, roomTimeStart = 0;
    uint32_t warned = 0;  // a bit for each warning that is over
    uint32_t started = 0; // a bit for each team

    void GiveUpTrap();

    struct LeftRoom
    {
        int32_t room, ownTeam, teams;
        BFRoomDef def;
        std::array<BFApplyInfo, bf::kTeams> status;
        std::array<uint32_t, bf::kTeams> statusClock;
    };
    std::optional<LeftRoom> left;
    Lives ofHero{ LivesFor::Hero, left };

    struct View
    {
        float yaw = 0, pitch = 0, distance = 0;
    };
    std::optional<View> lastView; // of the last normal battle

    std::unique_ptr<BFObjectList> pendingObjects;
    std::map<std::pair<int32_t, int32_t>, bool> reportedObjects; // in this turn
    int32_t resources = 0;
    std::optional<BFBuildObject> trapInWork; // of the player
    int32_t trapBuilder = -1;
    bool observerPlaced = false, cameraTurned = false; // once a room

    int32_t messageFrame = -1;
    uint32_t messageStart = 0;
    std::unique_ptr<CNScreenTexture> messagePicture;
};

cltBattleFieldRoomInfoClient& FieldRoom();
