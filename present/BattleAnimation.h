// One action of a fighter, frame by frame: how far it has come and when its blows land. Frames follow the client's
// clock at the battle's speed, but never jump over a blow.
#pragma once

#include <cstdint>
#include <utility>

struct AniEntry;
class cltKindInfo;

class BattleAnimation
{
public:
    // The same action goes on. False: the kind has no such animation.
    bool Play(const cltKindInfo& kind, int32_t newAction);
    // The nearest that the kind has; rather than merely stand there it plays `instead`.
    void PlayNearest(const cltKindInfo& kind, int32_t newAction, int32_t instead);
    void Restart();
    void Step(float speed);

    int32_t GetAction() const { return action; }
    int32_t GetNumber() const; // of the model's sequence; -1 none
    bool HasTrails() const;    // of the weapons
    int32_t GetLoops() const { return loops; }
    int32_t GetHitCount() const;                              // blows of one swing, at least one
    bool TakeBegin() { return std::exchange(begins, false); } // also of the same movement anew, since the last call
    bool TakeHit()                                            // a blow has landed since the last call
    {
        const bool landed = hits > taken;
        taken += landed;
        return landed;
    }

private:
    const AniEntry* entry = nullptr;
    int32_t action = 0, frame = 0, loops = 0;
    int32_t hits = 0, taken = 0;
    uint32_t start = 0;
    bool begins = false;
};
