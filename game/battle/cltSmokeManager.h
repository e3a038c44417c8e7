// Smoke, dust, sparks: short effects that hang at a place or on a figure, in the world that is current when they are
// made. Each kind's model is loaded when it is first seen.
#pragma once

#include "engine/Forward.h"
#include "scenegraph/NiPoint3.h"
#include "scenegraph/NiPointer.h"

#include <array>
#include <cstdint>
#include <map>
#include <string>

class NModelBirthAndDeath;

class cltSmokeManager
{
public:
    static constexpr int32_t kKinds = 300, kMax = 1499;
    enum Mode : int32_t
    {
        kExpires = 0,
        kUntilStopped = 1, // has a key; a second of the same kind and key is refused
    };

    cltSmokeManager(); // reads the table; the index must be there
    ~cltSmokeManager();

    // Scale 1 is the model's size; on a node it goes along with the owner.
    int32_t Create(int32_t kind, float x, float y, float z, int32_t owner, const char* nodeName, int32_t repeat,
        float spin, float scale, int32_t mode, int32_t key); // id 1..1499, 0 none
    void Stop(int32_t id);
    void StopByKey(int32_t kind, int32_t key);
    int32_t Find(int32_t kind, int32_t key) const; // 0 none
    void SetScale(int32_t id, float scale);
    void Remove(int32_t id);
    void RemoveAll();
    void Action();
    void UpdateAll();
    void Draw();
    void SpawnDeathSmokes(int32_t owner, int32_t inWorld); // where he stands
    size_t GetCount() const { return smokes.size(); }

private:
    struct Kind
    {
        std::string file;
        uint32_t flags = 0;
        NiPointer<NModelBirthAndDeath> model;
    };
    struct Smoke
    {
        int32_t kind = 0, owner = 0;
        NiPoint3 place;
        std::string node;
        float scale = 0, spin = 0;
        int32_t repeat = 1, mode = kExpires, key = -1;
        float start = 0, length = 0; // 0: an actor, or it stands still
        float restart = 0;
        NiPointer<NModelBirthAndDeath> model;
    };

    bool Load(Kind& kind);
    static bool IsOver(const Smoke& smoke);
    void Place(Smoke& smoke) const;

    std::array<Kind, kKinds> kinds;
    std::map<int32_t, Smoke> smokes;
    NiPointer<NiNode> root;
    int32_t world = -1;
};

void LoadSmokeIndex();
int32_t FindSmokeKind(const char16_t* name); // -1 unknown
