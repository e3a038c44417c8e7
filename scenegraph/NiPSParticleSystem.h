#pragma once

#include "scenegraph/NiMesh.h"

#include <numbers>

class NiPSEmitter;
class NiPSSimulator;
class NiPSSimulatorStep;
class NiPSSpawner;

// The space in which particles are reckoned: the world's, or the system's own.
struct NiPSSpace
{
    NiTransform fromWorld;
    NiTransform own; // where the system stands in it; lengths in files are in this scale

    NiTransform PlaceOf(const NiAVObject* object) const { return object ? fromWorld * object->GetWorld() : own; }
};

// Particles that are born at emitters, move, change and die. A mesh that builds its own quads; walks through a scene
// tell it apart by its kind. Its material property's alpha fades it as a whole.
class NiPSParticleSystem : public NiMesh
{
    NI_OBJECT(NiPSParticleSystem, NiMesh);

public:
    struct Particle
    {
        NiPoint3 place, velocity;
        NiColorA color;
        float size = 1, angle = 0, spin = 0, age = 0, life = 1;
        float growth = 0;            // what the size holds of growing and shrinking; 0: nothing yet
        NiPoint3 axis = { 1, 0, 0 }; // models turn about it
        float chance = 0;            // 0 to 1, for what differs from one to the next
        uint16_t generation = 0;     // how many died before it was born of them
    };

    NiPSParticleSystem();
    ~NiPSParticleSystem() override;

    static void SetDrawn(bool on); // all of them

    size_t GetLiveCount() const { return particles.size(); }
    void Reset();                                // all die, and the next update begins afresh
    void SetEmitting(bool on) { emitting = on; } // off: those that live go on, and nobody follows them
    void SetMaxParticles(uint32_t value);
    void SetWorldSpace(bool on) { worldSpace = on; } // particles stay behind when the system moves
    bool AddParticle(const Particle& particle);      // false when there is no room

    void AddStep(NiPSSimulatorStep* step); // they run in this order
    void AddEmitter(NiPSEmitter* emitter);
    void SetDeathSpawner(NiPSSpawner* spawner);
    NiPSEmitter* FindEmitter(const NiFixedString& name) const;

    bool NeedsSimulation() const override { return true; }
    void Simulate(float time) override;
    void UpdateNodeBound() override;
    void OnVisible(NiCullingProcess& process) override; // the quads turn to the camera
    void Stream(NiArchive&) override;
    void OnLoaded() override;

protected:
    NiPSParticleSystem(const NiPSParticleSystem&);
    void CloneParts(NiCloningProcess&) override;

    static bool AreDrawn();
    std::span<const Particle> GetParticles() const { return particles; }
    float GetLastTime() const { return lastTime; }
    bool IsInWorldSpace() const { return worldSpace; }

    float reach = std::numbers::sqrt2_v<float>; // from the middle of a particle of size 1 to its end

private:
    std::vector<Particle> particles;
    std::vector<NiPointer<NiPSEmitter>> emitters;
    std::vector<NiPointer<NiPSSimulatorStep>> steps;
    NiPointer<NiPSSpawner> deathSpawner;
    std::vector<NiPointer<NiPSSimulator>> simulators; // from a file, until it is set up
    uint32_t maxParticles = 0;
    float lastTime = NiTimeController::kUnsetTime;
    bool worldSpace = false, emitting = true;
};
