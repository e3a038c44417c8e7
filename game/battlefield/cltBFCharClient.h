// A fighter of the battlefield as the player sees him: his model, what hangs over it and lies below it, and the orders
// that he carries out one after the other. His bodies stand in cltBFCharClient_<Topic>.cpp.
#pragma once

#include "core/Idle.h"
#include "engine/Char3DKey.h"
#include "game/battle/ActionKey.h"
#include "game/battlefield/cltBFCharCommon.h"
#include "game/world/GroundEffect.h"
#include "net/records/BattleField.h"
#include "scenegraph/NiPoint3.h"

#include <memory>
#include <span>
#include <string>
#include <vector>

class BattleAnimation;
class BattleCharBars;
class N3DCAppearanceInfo;
class NCharManager;
class cltBFCharManagerClient;
class cltCharHeadMark;
struct MagicAnimationSet;

class cltBFCharClient : public cltBFCharCommon
{
public:
    explicit cltBFCharClient(cltBFCharManagerClient& manager);
    ~cltBFCharClient() override;

    bool SetCharInfo(const BFMakeChar& record) override;
    bool Action() override;
    bool InTransportShip(int32_t shipId) override;
    bool Process_OutTransportShip(int32_t shipId, const BFPosition& place) override;
    int32_t GetMoveRange() const override; // these three with what his server's wins add
    int32_t GetAttackRange() const override;
    int32_t GetSightRange() const override;

    // --- Ways ---
    void SetPath(std::vector<Point> cells); // of the move that is ordered next
    const std::vector<Point>& GetPath() const { return path; }
    void SetCellAndWorldPosition(const BFPosition& place);
    void StandAt(const BFPosition& place); // wherever he was going
    bool IsWalking() const { return current.kind == OrderKind::Rush; }
    bool IsAutoMoving() const { return autoMoving; } // goes on by itself each turn
    Point GetAutoMoveGoal() const { return autoMoveGoal; }
    void SetAutoMove(bool on, Point goal = {});
    void ShowWayTo(Point goal); // as far as he can see it
    void ClearWay() const;

    // --- Turns ---
    bool FightsAlone() const; // the player leaves him to himself, in normal battles
    void EndUnitTurn();       // the player has nothing more for him to do
    void OnNewTurn();
    void SetAnswer(const BFOrder& order) { answer = order; } // the server's last
    void MarkItemUse(bool on);                               // it runs out after two turns
    void OnStatesAdded(const StatusFlags& states);
    void SetGuarding(bool on);
    void SetCounterAttack(bool on) { strikesBack = on; }
    ActionKey GetOrderKey() const;
    bool IsAtOrder(int32_t number) const; // or has it still before him
    void SetMagicTargets(std::vector<BFPrey> prey) { magicTargets = std::move(prey); }

    // --- What is seen ---
    Char3DKey GetHandle() const { return handle; }
    NiPoint3 GetWorldPosition() const;
    float GetYaw() const { return yaw; }
    Rect GetScreenRect() const;
    std::u16string GetDisplayName() const;
    void PlayEffect(const char16_t* key, bool on = true) const;
    void PlayEffect(int32_t effect, bool on = true) const;
    void PlayKindSound(int32_t event) const;
    void SetAlpha(float alpha) const;
    void SetFaded(bool on); // with his name and his life: a magic is not meant for him
    void SetGlow(bool on) const;
    void PulseModel() const;         // he has been taken as a target
    void ShowCellMark(int32_t mark); // CellMark
    void ShowTurnMark();             // the one that fits the turn
    void SetSelected(bool on);
    void SetTargetMarked(bool on);
    void MarkAsPrey(); // for a moment: a deed reaches him, too
    void UpdateNamePlate(bool wanted);
    void ShowBuildingBuff(const BFObjectInfo* info); // null: it ends
    void ShowMagic(int32_t magic, int32_t on);       // on that fighter, without a deed of his own
    void ShowBars(bool wanted);
    void PlaceBars(); // where he is drawn
    void HideBars();
    void PlayDying(); // lies there at once
    void PlayResult(bool won);
    bool IsPosing() const { return pose != 0; } // all is over

    enum CellMark : int32_t
    {
        kNoMark,
        kActiveMark,
        kDoneMark,
    };

protected:
    void OnPlaceChanged() override;
    void OnReborn() override;
    void OnStatusChanged() override;
    void OnLifeGained(int32_t amount) override;

private:
    enum class Step
    {
        None,
        Announce, // a magic is spoken …
        Cast,     // … and gathered
        Approach,
        Act,
        Return,
    };

    NCharManager* Models() const;
    void CreateModel();
    void ApplyAppearance();
    void ReleaseModel();
    void ScaleModel() const;
    void RefreshSight(); // how far he lifts the fog of war
    void DrawWay(std::span<const Point> cells) const;
    const cltKindInfo* ChooseDisplayKind() const;
    NiPoint3 CentreOf(Point cell) const; // of his footprint, had he his corner there

    void HandTurnBack();
    void CloseTurn(bool byPlayer);
    void TakeNextOrder();
    void TakePose(uint32_t flags);
    void FaceTrap();
    void PlaceGoalFlag();
    void StepDeathFade();
    int32_t GetBullet() const;
    void Finish();
    void StepWaiting();
    void StepRush();
    void StepAttack();
    void StepMagic();
    void StepReaction();
    void StepDying();
    void BeginSwing();
    void Strike(int32_t blow);
    void AnnounceMagic(int32_t magic) const;
    void PlaySkillEffects(const MagicAnimationSet* set, bool atHit) const;
    int32_t GetDeedAction(const MagicAnimationSet* deed) const;
    void CastMagic();
    int32_t FindAreaTarget(std::span<const BFPrey> prey, Point cell) const; // -1: nobody is there
    bool CreateMagic(int32_t magic, int32_t on, Point cell) const;
    bool WalkTo(const NiPoint3& goal, float stride, float whileTurning = 0.5f);
    bool WalkUpTo(const NiPoint3& goal); // to strike, and back
    bool ComesNear(NiPoint3 aim);
    bool FindAim(NiPoint3& aim) const;
    void SendAnimationEnd(OrderKind order);

    void Play(int32_t action, int32_t instead = 1);
    void FaceTo(const NiPoint3& point);
    void UpdateModel();
    void UpdateStatus();

    cltBFCharManagerClient& chars;
    const cltKindInfo* displayKind = nullptr;
    Char3DKey handle;
    std::unique_ptr<N3DCAppearanceInfo> appearance;
    std::unique_ptr<BattleAnimation> animation;
    std::unique_ptr<BattleCharBars> bars;
    std::unique_ptr<cltCharHeadMark> headMark;
    uint32_t headMarkTime = 0;
    int32_t shownSequence = 0;
    std::vector<int32_t> shownEffects, shownIcons;
    int32_t cellMark = 0, shownSight = 0;
    bool selected = false, targetMarked = false, scaled = false, faded = false, transformed = false;
    uint32_t deathFade = 0; // since when he fades; 0: he does not
    uint32_t preySince = 0; // since when he is marked as prey; 0: he has not been

    NiPoint3 place;
    float yaw = 0;
    uint32_t lastStep = 0;
    std::vector<Point> path;
    size_t pathStep = 0;
    bool autoMoving = false;
    Point autoMoveGoal;
    Point wayEnd{ -1, -1 };  // of the one that is shown
    uint32_t goalChosen = 0; // when; 0: its flag stands, or there is none
    GroundEffect goalFlag;
    BFOrder answer;
    int32_t itemUseTurn = 0;   // in which he began; 0: he uses none
    int32_t growingSince = -1; // the turn of the state whose sign grows

    Step step = Step::None;
    int32_t target = -1, swings = 1, swingsDone = 0, blows = 0, lastAttack = 0;
    int32_t pose = 0;   // in which he stands when all is over
    bool stirs = false; // he has just been selected
    bool strikesBack = false, guarding = false;
    Idle<bool> turnHandedBack;
    std::vector<BFPrey> magicTargets;
};
