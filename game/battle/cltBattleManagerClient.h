// The client's side of a turn battle, from the room's description to its end. The message handlers hand it what the
// server says; Action, once a frame, plays that back in the battle's own time. The figures on the field belong to
// cltBattleCharManager. Its bodies stand in cltBattleManagerClient_<Topic>.cpp.
#pragma once

#include "core/Geometry.h"
#include "core/WhoIds.h"
#include "engine/Forward.h"
#include "game/battle/BattleActions.h"
#include "game/battle/cltBattleManagerCommon.h"
#include "game/battle/cltBattleMsgRecord.h"
#include "scenegraph/NiPoint3.h"
#include "scenegraph/NiPointer.h"

#include <array>
#include <cstddef>
#include <deque>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <vector>

class CNScreenTexture;
class NEffectTPlaneGroup;
class cltBattleChar;
class cltBattleCharManager;
class cltCharClient;
class cltPersonInfoChild;
class cltSolInfo;
struct BattleMemberRecord;
struct BattleOrderInfo;
struct BattleRoomRecord;
struct cltCharAppearance;
struct MouseInputRecord;
struct cltCharLoginInfo;
struct cltServerResponseValue;

class cltBattleManagerClient : public cltBattleManagerCommon
{
public:
    enum State : int32_t
    {
        kNoBattle,
        kAnnounced,
        kEntering,
        kRunning,
        kOver,
    };
    // Orders that a player can choose beside the magics, as the order table numbers them.
    enum Order : int32_t
    {
        kNoOrder = 0,
        kMoveOrder = 28,
        kAttackOrder = 30,
        kDefendOrder = 32,
        kFleeOrder = 41,
        kTakeOrder = 42,
    };

    cltBattleManagerClient();
    ~cltBattleManagerClient() override;

    int32_t GetBattleState() const { return state; }
    bool IsRunning() const { return state == kRunning; }
    void SetBattleState(int32_t newState) override { state = newState; }
    void Action(bool online) override;
    void MouseOperation(const MouseInputRecord& event);
    void Draw3D();
    void SetBattleCamera(bool on) override;
    bool IsBattleCameraOn() const { return battleCamera; }
    void RequestQuitBattle();
    void Abandon();      // the player is gone: nothing more is shown or applied
    bool StartOffline(); // a fight to look at, without a server; false: there is nothing for it
    bool IsBattleIdle() const;
    bool WantsTurnEnd() const;
    cltBattleMsgRecord SelectOrder(const cltBattleMsgRecord& command);
    int32_t CheckSelfMagic(int32_t order); // the order, or 0 when it cannot be cast now

    // Actions of the server, shown when their attack hits
    bool OnBattleCharInfo(const cltBattleActionInfo& action) override;
    void FlushPendingActions(ActionKey key) override { actions.Flush(key); }
    bool TakePendingAction(ActionKey key, cltBattleActionInfo& out, bool held) override
    {
        return actions.Take(key, out, held);
    }
    void RememberTarget(ActionKey key) override { actions.RememberTarget(key); }
    void IssueTargetOrders(ActionKey key, FigureId battleChar, bool held); // whoever was hit shows it
    void SplitPendingAction(ActionKey key, int32_t count);
    int32_t SumPendingLifeChange(CharId charId, int32_t sol) const { return actions.SumLifeChange(charId, sol); }
    void ApplyAllPendingActions() { actions.ApplyAll(); }
    void Settle();                                         // plays back at once all that the server has said
    bool QueueMessage(std::span<const std::byte> message); // played back in the battle's own time; false: no room
    void SetRoomInfo(const BattleRoomRecord& info);        // the battle begins with the next frame on the road
    void ForgetRoomInfo() { roomInfoArrived = false; }
    bool IsAwaitingBattle() const { return roomInfoArrived; }
    void Leave(CharId charId);                                 // somebody else
    void Join(int32_t side, const BattleMemberRecord& member); // side 0..5
    // As the server describes the member of another player. False: it does not.
    bool GetMemberLook(int32_t side, int32_t slot, cltCharAppearance& look) const;
    void SetMemberHeld(int32_t side, int32_t slot, std::span<const std::byte> parts, std::span<const std::byte> grades);
    void AllowTurnEndQuestion() { turnEndAsked = false; }        // somebody may act again
    void SetTurn(int32_t team, int32_t number, int32_t seconds); // by the server; what the last turn left is done

    // Scene
    void GetSlotPosition(int32_t side, int32_t slot, float* x, float* y) const;
    int32_t FindNearestSlot(int32_t side) const; // to the mouse; -1 none
    FigureId CreateBattleChar(CharSlot charSlot, int32_t sol, int32_t side);
    void CreateSideBattleChars(CharId charId, int32_t side); // the nine in front
    CharSlot CreateParticipantPlaceholder(const BattleMemberRecord& member);
    void QueueCloseUp(FigureId battleChar);
    void AddDeadSol(FigureId battleChar); // falls when no blow is on its way any more
    void OnSolKilled(CharSlot charSlot, int32_t solKind, bool observed);
    void ShowSkillListFor(FigureId battleChar);
    void NoteSkillsChange() { skillsChanged = true; } // what can be cast now: told with the next mouse move
    void SetBattleMenuTurn(bool own);
    void ShowOrderAnimation(int32_t order, int32_t solKind);
    void ShowMagicAnimation(int32_t solKind, int32_t magic);
    void ShowStunCount(int32_t a, int32_t b);
    void ShowBattleMessage(int32_t frame = 0); // 1 help has come, 2 so have enemies; 0: what is to be said now
    void AddMenuSkillEntry(const cltBattleMsgRecord& entry);
    void ClearMenuEntries(int32_t sol);
    void StoreDeferredPerson(const cltCharLoginInfo& record); // placed after the battle
    void ClearDeferredPerson(CharId charId);

    float GetSpeedFactor() const { return speedFactor; }
    void SetSpeedFactor(float factor) { speedFactor = factor; }
    bool IsObserver() const { return observer; }
    void SetObserver(bool on) { observer = on; }
    bool IsWaitingForOther() const { return waitingForOther; }
    void SetWaitingForOther(bool on) { waitingForOther = on; }
    int32_t GetCurrentOrder() const { return currentOrder; }
    const BattleRoomRecord& GetRoomInfo() const { return *roomInfo; }
    bool IsOwnTeamTurn() const;
    bool CanUseGaugeSkill() const;
    void UseGaugeSkill(int32_t skill);

private:
    // State machine
    void BeginBattle();
    void EnterBattle(bool online);
    void RunBattle(bool online);
    void LeaveBattle();
    void StepIdleness();
    void AskForTurnEnd();
    void EndOffline();
    void SimulateTurn(); // both sides play by themselves
    bool SimulateMagic(CharId charId, int32_t slot);
    void SimulateAttack(CharId charId, int32_t slot);
    void ProcessMessages();
    void CarryOutOrder(const BattleOrderInfo& order);
    void TakeMemberStates(const cltMsg& msg);

    // Marks on the field
    void TurnEndAIAction();
    void HaveTurnAIAction();
    void SelectionAIAction();
    void TargetAIAction();
    void MarkArea(const cltBattleChar& hovered);
    void GroundMarksAction(); // where the selected member may go

    // The player's commands
    struct Actor;
    struct Request;
    bool FindActor(Actor& out) const; // the selected member, when he is the player's
    bool SendCommand(int32_t order, int32_t hoverOrder, FigureId target, bool advance);
    bool SendOrder(const Actor& actor, const Request& request);
    void RequestAttack(const Actor& actor, FigureId target);
    void RequestMove(const Actor& actor);
    void RequestTake(const Actor& actor, FigureId target);
    bool RequestMagic(const Actor& actor, FigureId target, int32_t order);
    void RequestPlainOrder(const Actor& actor, int16_t kind);
    void FindHovered(const MouseInputRecord& event);
    void ChooseHoverOrder();
    int32_t FindQuickMagic(const Actor& actor) const;
    void OnLeftClick();

    // Scene
    bool LoadBattleMap(int32_t mapType);
    void EnterBattleScene(bool online);
    void OpenBattleDialogs();
    void SetCameraViewPreset();
    void KeepView(); // how the player has turned the camera: his next battle begins so
    void TakeKeptView();
    void SelectFirstMember();
    void ProcessDeadSols();
    void ServeCloseUps();
    void ShowSkillList(FigureId battleChar);
    void DropChosenMagic(); // not one of the gauge
    void FollowSelection();
    void ApplyDeferredPersons();
    void SendStandInsAway();

    int32_t state = kNoBattle;
    float speedFactor = 1;
    bool battleCamera = false; // goes to those who act
    struct View
    {
        float turn, pitch, distance; // the turn is from that of his side's place
    };
    std::optional<View> keptView;
    float yawOfPlace = 0;
    bool isViewHisOwn = false; // neither a league match's nor that of the fight behind the login
    bool observer = false, waitingForOther = false;
    int32_t currentOrder = kNoOrder, hoverOrder = kNoOrder;
    uint32_t lastOrderTime = 0;

    BattleActions actions;
    std::deque<std::vector<std::byte>> messages;
    size_t messageBytes = 0;
    std::unique_ptr<BattleRoomRecord> roomInfo;
    bool roomInfoArrived = false, readySent = false, turnEndAsked = false;
    uint32_t sceneStart = 0;
    bool idle = false;
    uint32_t idleSince = 0; // 0: it was not idle
    std::vector<FigureId> deadSols, closeUps;
    struct Offline
    {
        bool running = false, isSeen = false;
        uint32_t turnStart = 0;
        std::array<uint32_t, cltBattleRoomInfo::kParticipants> lastActions{};
    } offline;

    NiPoint3 mousePosition;
    Point pressedAt;
    bool leftPressed = false, leftClick = false, rightClick = false;
    FigureId hovered;
    FigureId shownSkillsOf;
    bool skillsChanged = false;

    int32_t beginAnimation = -1;
    NiPointer<CNScreenTexture> message;
    int32_t messageFrame = 0;
    uint32_t messageStart = 0;
    NEffectTPlaneGroup* groundMarks = nullptr; // of the battle's world
    struct ShownCell
    {
        int32_t mark = -1; // 0 red, 1 green, -1 none
        int32_t rect = -1;
    };
    std::array<ShownCell, 9> shownCells;
    std::vector<cltCharLoginInfo> deferredPersons;
    std::vector<CharId> standIns; // characters that are here for the battle alone
};

int32_t GetMagicLevel(const cltSolInfo& sol, int32_t magic);               // as the member has learned it; 0: not
std::u16string DescribeMagicRefusal(const cltServerResponseValue& reason); // why a member cannot cast now; or empty
