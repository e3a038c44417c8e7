// One character in the house: its figure, its place and the orders it works off.
#pragma once

#include "core/DueTime.h"
#include "core/Geometry.h"
#include "core/WhoIds.h"
#include "engine/Char3DKey.h"
#include "game/char/cltOrderData.h"
#include "present/BattleAnimation.h"
#include "scenegraph/NiPoint3.h"

#include <memory>
#include <string>
#include <vector>

class cltCharChatBalloon;
class cltCharHeadMark;
class cltKindInfo;
class N3DCAppearanceInfo;
class NCharManager;
class NWorldManager;
namespace DECSYS
{
    class NCharHandleActor;
}

class cltHousingCharInfo
{
public:
    enum class Pose : int32_t
    {
        Stands = 0,
        Sits = 1,
        Lies = 2,
    };
    struct Person
    {
        CharId charId; // of players; else the slot
        int32_t kind = 0;
        std::u16string name; // empty: the kind's
    };

    explicit cltHousingCharInfo(int32_t slot);
    ~cltHousingCharInfo();

    bool SetPersonInfo(const Person& newPerson, Point tile); // false: there is no such kind
    void Release();
    void DressAnew() { isDressed = false; } // he wears something else now
    void PlaceAt(int32_t x, int32_t y);     // drops its orders
    bool Action();                          // once a frame; false: it is gone

    bool PushOrder(const cltOrderData& order); // false: a better one waits
    void WalkTo(int32_t x, int32_t y);
    void Seat() { Act(OrderKind::Seat); }
    void StandUp() { Act(OrderKind::StandUp); }
    void Sleep() { Act(OrderKind::Sleep); }
    void WakeUp() { Act(OrderKind::WakeUp); }
    void Eat() { Act(OrderKind::FirstAct); }
    void Stop();
    void Act(OrderKind kind);
    void SetStandingSequence(int32_t sequence) { standingSequence = sequence; } // of one that only stands there
    void Rush(uint32_t bits); // the player's keys: 0x10 forward, 0x1 back, 0x4 left, 0x40 right; 0 ends it
    // 44 happy, 45 discouraged, with what the piece is worth; 1005 … 1007 gestures
    void PlayHousingAction(int32_t action, const char16_t* itemName, int32_t points);

    int32_t GetSlot() const { return slot; }
    CharId GetUnique() const { return person.charId; }
    const std::u16string& GetName() const { return person.name; }
    int32_t GetKind() const { return person.kind; }
    Pose GetPose() const { return pose; }
    Point GetTile() const { return tile; }
    const NiPoint3& GetWorldPos() const { return place; }
    float GetYaw() const { return yaw; }
    Char3DKey GetModel() const { return model; }
    DECSYS::NCharHandleActor* GetActor() const { return actor.get(); } // who uses furniture; null without a model
    bool IsWalking() const;
    bool IsCellBlocked(int32_t x, int32_t y) const;
    bool Covers(Point cell) const; // large ones take several
    bool HasNeighbour(Point place) const;
    bool CanTurnByKeys() const;
    void TurnByKey(int32_t key);
    void AddYaw(float radians);
    void SetYaw(float radians) { yaw = radians; }
    void Rename(std::u16string_view name);
    void ShowName(bool on);
    void ShowEmoticon(int32_t emoticon) const;
    void Say(const char16_t* text); // over his head
    const cltCharHeadMark* GetHeadMark() const { return headMark.get(); }

private:
    bool IsPlayer() const;
    void TakeOrder();
    void RunOrder();
    void RunPosture(int32_t begins, int32_t stays, Pose newPose);
    void RunAct();
    void Idle();
    void WaitAsMercenary();
    void MarkHead();
    void MarkVisitor();
    void ShowSigns(bool blessed, bool rules); // a nation
    void Play(int32_t action);
    bool FindWay(Point goal);
    bool ReturnToFigure();    // true: it could not take his last step
    bool Walk(float seconds); // false: arrived, or there is no way
    void RunByKeys(float seconds);
    void EnterTile(Point newTile);
    void Dress(NCharManager& models);
    void Show(NCharManager& models);
    void Wander();
    Point DrawStroll(const int32_t (&area)[4]) const;

    const int32_t slot;
    Person person;
    const cltKindInfo* kindInfo = nullptr;
    Char3DKey model;
    std::unique_ptr<DECSYS::NCharHandleActor> actor;
    std::unique_ptr<N3DCAppearanceInfo> look;
    std::unique_ptr<cltCharHeadMark> headMark;
    std::unique_ptr<cltCharChatBalloon> balloon;

    Point tile;
    NiPoint3 place;
    float yaw = 0;
    Pose pose = Pose::Stands;
    cltOrderData waiting, current;
    BattleAnimation animation;
    int32_t shownSequence = 0, standingSequence = 0, shownAction = 1;
    bool isDressed = false;

    std::vector<Point> path; // the last is the next
    Point goal;
    uint32_t moveBits = 0;
    uint32_t stepClock = 0, turnClock = 0, tellClock = 0, idleClock = 0, markClock = 0;
    DueTime stroll;
    int32_t idleAction = 1;
    bool isBlessed = false, isRuler = false; // so he is shown
    bool isMoved = false;                    // the server has not heard of it
};
