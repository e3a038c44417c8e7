// Models that the game calls by number: marks and rings that it hangs on characters, effects that it puts into the
// world. Two tables, of effects and of free objects.
#pragma once

#include "engine/world/NModelBirthAndDeath.h"
#include "platform/MissingFile.h"

#include <cfloat>
#include <map>

struct NCharEffect
{
    enum Flags : uint32_t // where it stands, and how it behaves there
    {
        kLeft = 0x1,
        kRight = 0x4,
        kTop = 0x10, // of the character; without it and kFeet the middle
        kFeet = 0x40,
        kPlaysOnce = 0x200,
        kGrowsWithCharacter = 0x400,
        kOwnSize = 0x800,
        kWorldTurn = 0x1000, // does not turn with the character
        kForgotten = 0x2000, // hung up and left alone
        kStaysOnGround = 0x4000,
        kDecal = 0x8000,
    };

    NiPointer<NModelBirthAndDeath> model; // null: there is no such file
    platform::MissingFile file;
    NiPoint3 offset;
    uint32_t flags = 0;
    float smallest = -FLT_MAX, largest = FLT_MAX; // size on a character
};

class NCharEffectManager
{
public:
    explicit NCharEffectManager(int32_t slots) : slots(slots) {}

    // A slot that is taken stays as it is, which counts as good.
    bool LoadEffect(int32_t slot, const char* path, const NiPoint3& offset, uint32_t flags);
    void RemoveEffect(int32_t slot) { effects.erase(slot); }
    NCharEffect* GetEffect(int32_t slot); // null: empty

private:
    const int32_t slots;
    std::map<int32_t, NCharEffect> effects;
};

// Made by the first who asks.
NCharEffectManager& GetMainCharEffectTable();   // 1,000 effects
NCharEffectManager& GetSecondCharEffectTable(); // 32 free objects
void ShutdownCharEffectTables();
