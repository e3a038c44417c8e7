// What flies: its model, speed and course, and the smokes that go with it.
#pragma once

#include "engine/Forward.h"
#include "platform/MissingFile.h"
#include "scenegraph/NiPointer.h"

#include <array>
#include <cstdint>
#include <string>

enum BulletFlag : uint32_t
{
    kAtTarget = 0x1, // without a course it does not fly: it stands there, or stretches up to there
    kAtShooter = 0x2,
    kLowFlight = 0x4, // follows the ground
    kFliesOn = 0x8,   // after it has hit
    kNoCamera = 0x10,
    kTimedSmokes = 0x20,
    kTrail = 0x40,
    kGivenPoints = 0x80, // those of whoever fires, not of the figures
    kAtMostTwoSeconds = 0x100,
    kLit = 0x200, // as figures are, by day and night
    kSpeedIsTime = 0x400,
    kFullSize = 0x800,
    kFromTheSky = 0x1000,
};

struct BulletSmoke // one of eleven
{
    enum Event
    {
        kTrailEvent = 4,
        kArrival = 5,
        kPuffs = 6,
        kCount = 11,
    };
    enum Flag : uint32_t
    {
        kOnGround = 0x1,
        kAtNode = 0x2, // of the figure, by the event
        kRandomTurn = 0x8,
        kRandomSize = 0x10,
        kAsBullet = 0x20, // turned like it
    };

    enum Anchor : int32_t
    {
        kAtBullet,
        kAtTarget,
        kAtShooter,
    };
    int32_t anchor = kAtBullet;
    float time = 0;
    int32_t parameter = 1, repeat = 0;
    float scale = 0; // 0: 1, or a random one
    int32_t smoke = 0;
    uint32_t flags = 0;
};

struct cltBulletKindInfo
{
    bool LoadModel(); // on its first flight

    float speed = 0;
    std::string modelFile;
    uint32_t flags = 0;
    int32_t endSmoke = 0;
    std::array<BulletSmoke, BulletSmoke::kCount> smokes;
    enum Course : int32_t
    {
        kStraight,
        kThrown,
        kFromAbove,
    };
    int32_t course = kStraight;
    int32_t fireSound = 0, hitSound = 0;
    float scale = 0; // 0: the usual one
    std::string material;
    NiPointer<NiAVObject> model;
    float length = 0; // of the model, in its units; for those that stretch
    platform::MissingFile file;
};

using BulletKinds = std::array<cltBulletKindInfo, 200>;
void LoadBulletKinds(BulletKinds& kinds); // the table, and those that the game itself defines

void LoadBulletIndex();
int32_t FindBulletKind(const char16_t* key); // 0 unknown
