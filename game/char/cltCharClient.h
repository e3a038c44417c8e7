// A character with its model on the screen, its walk over the map, and what hangs over its head.
#pragma once

#include "core/DueTime.h"
#include "core/Geometry.h"
#include "core/WhoIds.h"
#include "engine/Char3DKey.h"
#include "game/char/cltCharCommon.h"
#include "platform/MissingFile.h"
#include "scenegraph/NiPoint3.h"

#include <memory>
#include <optional>
#include <vector>

class cltCharChatBalloon;
class cltCharHeadMark;
class cltCharNameTag;
class N3DCAppearanceInfo;
class NCharManager;
struct RideInfo;
struct ShapeEffectCache;

class cltCharClient : public cltCharCommon
{
public:
    explicit cltCharClient(cltCharManager* owner);
    ~cltCharClient() override;

    void OnRemove() override;
    void RemoveModel() override;
    void UpdateAttachedEffect() override;
    void SetFourValues(int32_t a, int32_t b, int32_t c, int32_t d) override;
    void ShowSkillLevelUp() override;
    bool RefreshAppearance(bool force) override;
    void ReleaseModelParts() override;
    void UpdateModel() override;
    void ResetModel() override;
    void FrameAction() override;
    void IdleAction() override;
    bool ProcessMoveBits() override;
    void MoveModelToTile() override;
    void FaceTile(int32_t x, int32_t y) override;
    bool ReturnToIdle() override;
    void SetDirectionBits(const cltOrderData& order) override;
    int32_t StepMove(int32_t mode) override;
    int32_t StepAttack() override;
    bool SetDying() override;
    void EndStep() override;

    // A far way, over gates too.
    struct AutoMove
    {
        bool active = false;
        bool asked = false; // the server is to say where
        CharId followed;
        int32_t mode = 0, map = -1;
        Point goal;
        std::optional<Point> stop; // where the walk ends at last

        std::vector<Point> road; // points on the way, the last is the next
        Point roadGoal{ -1, -1 };
        Point stretchStart{ -1, -1 }, stretchGoal{ -1, -1 };
    };

    // Where he goes and why. A walk begins and ends as a whole, so nothing of it comes back after a fight, in a house
    // or on the next map: BeginWalk alone replaces it.
    struct Walk
    {
        AutoMove far;
        CharId partner;              // whom he wants to talk to
        int32_t partnerDistance = 0; // when he last set out to him
        uint32_t keys = 0;           // held: 0x10 forward, 0x1 back, 0x4 left, 0x40 right
        std::optional<Point> rush;   // where the server has him run

        struct Step // the cells before him
        {
            std::vector<Point> path; // the last is the next
            Point pathGoal;
            NiPoint3 from;
            Point to;
            float progress = 0; // percent of a cell, 0 on its middle
        } step;
    };
    void BeginWalk(Walk next);
    void BeginWalk() { BeginWalk(Walk()); } // he stays where he is
    const Walk& GetWalk() const { return walk; }

    const AutoMove& GetAutoMove() const { return walk.far; }
    bool IsAutoMoving() const { return walk.far.active; }
    CharId GetFollowTarget() const { return walk.far.followed; }
    int32_t GetGateHere() const; // in which he stands; 0: none
    bool MaySetOff() const;      // else the player is told why not
    void CancelAutoMove();
    void RequestMoveToChar(CharId id);
    void RequestMoveToTarget(int32_t id);
    bool MoveToMapPos(int16_t mapIndex, int16_t x, int16_t y);
    void MoveToNear(int32_t mapIndex, int32_t x, int32_t y); // walks when near, else asks the server
    void OnTourDest(int32_t mapIndex, int32_t x, int32_t y);
    bool StillWantsWayTo(CharId whom); // an answer has come; he may follow nobody any more
    void StartAutoMove(int32_t mode, int32_t mapIndex, int32_t x, int32_t y);
    void SetAutoMoveTarget(int32_t mapIndex, int32_t x, int32_t y);
    void SetAutoMoveStop(bool on, int32_t x, int32_t y);
    bool AddVisitedTile(int32_t x, int32_t y);
    bool HasVisitedTile(int32_t x, int32_t y) const;

    void StartClockCheck(); // the server wants to know how fast the time goes here

    bool CanTakeOrder() const;
    bool IsFallen() const;
    bool IsBetweenCells() const;     // on his way
    void SetMoveBits(uint32_t bits); // the keys that are held
    void TurnByKey(int32_t key);
    void SetYawDegrees(float degrees);
    void AddYaw(float radians);
    float GetYaw() const { return yaw; }
    NiPoint3 GetWorldPos() const;

    // Model and marks
    void CreateModel(NCharManager& models);
    void RecreateModel();
    int32_t GetModelHandle() const { return GetCarrier().handle; } // of the mount first
    Char3DKey GetChar3DKey() const { return modelKey; }
    Char3DKey GetCarrier() const { return mounted ? mountKey : modelKey; }
    Char3DKey GetMount() const { return mounted ? mountKey : Char3DKey(); } // none: on foot
    bool IsModelReady() const;
    void ShowName(bool on);
    int32_t GetNameColourIndex() const;
    const char16_t* GetTitleText() const;
    void ShowLevelUp(int32_t member = 0);                       // of his squad
    bool PlayInFight(int32_t effect, int32_t member) const;     // false: he, or that member, is not seen in one
    void SetEventWeather(int32_t kind) { eventWeather = kind; } // 0 rain, 1..3 fireworks, 4 snow; else none
    void ApplySkinLook(cltCharAppearance& worn) const;
    void RequestReserveSwap(int32_t reserve, bool confirmed);
    void GetNameColor(float (&out)[4], bool first, int32_t value, bool second) const;

    struct NameRaise
    {
        int32_t height = 0;
        uint8_t on = 0;
    };
    NameRaise& GetNameRaise() { return nameRaise; }
    cltCharHeadMark* GetHeadMark() const;
    cltCharChatBalloon* GetChatBalloon() const;
    Point GetTile() const;

private:
    static constexpr int32_t kFullDisplay = 2;

    struct Hunting // as the player has written it down
    {
        struct Home
        {
            int32_t map = 0, x = 0, y = 0;
            NiPoint3 place;
        };
        void ReadSettings();
        bool on = false, comesHome = false;
        float reach = 0; // squared
        std::optional<Home> home;
        uint32_t readClock = 0, stepClock = 0;
    };

    bool IsOwn() const;
    void EnterTile(Point tile);
    bool FindWay();
    bool StartCell();
    float GetHaste() const;
    float GetWalkSpeed() const;
    void StepAutoMove();
    bool StepAutoMoveStop(); // true: it has ended
    bool FindRouteGoal(Point& goal) const;
    void FindRoad(Point goal);
    void PassRoadPoint();
    bool AwaitsNextMap() const;
    Point GetDestination() const { return { destinationX, destinationY }; }
    void FollowTarget();
    void AskForWay(CharId whom, int32_t id);
    void ReportQuestProgress();
    void TellPosition();
    void WarnOfShutdown();
    void WatchPurchase();
    void AnswerClockCheck();
    void HuntingModeStep();
    CharSlot FindPrey() const; // his slot; 0: nobody in reach
    void AutoUseItems();
    bool StepRush();
    int32_t FindEventAction() const; // what he shows in an event; 0: nothing

    void DressModel(NCharManager& models);
    void Animate(NCharManager& models);
    void RefreshNamePlate();
    void StepMarks();
    void StepMount(NCharManager& models);
    void Dismount();
    void StepDisplayLevel(NCharManager& models);
    bool AreSignsSeen() const;
    void StepSigns();
    void ClearSigns();

    Char3DKey modelKey;
    platform::MissingFile modelFile; // else it would be looked for in each frame
    float yaw = 0;
    NiPoint3 worldPos;
    int32_t shownAnimation = 0; // by the model
    const RideInfo* mount = nullptr;
    Char3DKey mountKey;
    bool mounted = false; // both models are there

    // How much of him the player wants to see: 0 nothing, 1 a symbol, 2 the model.
    int32_t displayLevel = kFullDisplay;
    std::vector<int32_t> signs; // effects that show his state
    uint32_t signClock = 0;
    int32_t eventWeather = 5;
    bool shownHidden = false;
    bool removed = false; // lies unseen

    Walk walk;
    std::vector<Point> visited;
    uint32_t moveClock = 0, rushClock = 0, turnClock = 0;
    bool positionPending = false; // a new cell that the server has not heard of
    uint32_t positionClock = 0, questClock = 0, askClock = 0;
    CharId wayAskedTo; // whom he followed when he asked last
    NameRaise nameRaise;

    std::unique_ptr<N3DCAppearanceInfo> look; // of the ready model
    std::unique_ptr<ShapeEffectCache> glows;
    std::unique_ptr<cltCharNameTag> nameTag;
    std::unique_ptr<cltCharHeadMark> headMark;
    std::unique_ptr<cltCharChatBalloon> chatBalloon;
    uint32_t namePlateClock = 0;
    DueTime restless;        // the next time that who waits moves a little
    int32_t idleAction = 7;  // of one who follows
    uint32_t touchClock = 0; // the last battle asked for
    uint32_t deathClock = 0; // when the figure lay still
    uint32_t clockCheck = 0; // 0: nobody asked
    uint32_t autoUseClock = 0;
    Hunting hunting;
};
