// What happens to living particles in each update, step after step.
#pragma once

#include "scenegraph/NiPSParticleSystem.h"
#include "scenegraph/NiSkinningMeshModifier.h"

#include <span>

class NiPSSimulatorStep : public NiObject
{
    NI_ABSTRACT(NiPSSimulatorStep, NiObject);

public:
    using Particle = NiPSParticleSystem::Particle;
    virtual void Apply(std::span<Particle> particles, float seconds, const NiPSSpace& space) = 0;
};

// Colour and size over a particle's life.
class NiPSSimulatorGeneralStep : public NiPSSimulatorStep
{
    NI_OBJECT(NiPSSimulatorGeneralStep, NiPSSimulatorStep);

public:
    struct ColorKey
    {
        float time = 0; // 0 birth, 1 death
        NiColorA color;
    };
    std::vector<ColorKey> colors;
    float growTime = 0, shrinkTime = 0; // seconds after the birth, before the death
    uint16_t growGeneration = 0, shrinkGeneration = 0;

    void Apply(std::span<Particle> particles, float seconds, const NiPSSpace& space) override;
    void Stream(NiArchive&) override;
};

// How files hold the steps.
class NiPSSimulator : public NiMeshModifier
{
    NI_OBJECT(NiPSSimulator, NiMeshModifier);

public:
    std::vector<NiPointer<NiPSSimulatorStep>> steps;
    void Stream(NiArchive&) override;

protected:
    void CloneParts(NiCloningProcess&) override;
};

class NiPSForce : public NiObject
{
    NI_ABSTRACT(NiPSForce, NiObject);

public:
    NiFixedString name;
    uint32_t type = 0;
    bool active = true;
    NiAVObject* object = nullptr; // from where, or in whose axes, the force acts

    virtual void Apply(std::span<NiPSParticleSystem::Particle> particles, float seconds, const NiPSSpace& space) = 0;
    void Stream(NiArchive&) override;

protected:
    void RedirectLinks(NiLinkMap& links) override { links(object); }
};

class NiPSGravityForce : public NiPSForce
{
    NI_OBJECT(NiPSGravityForce, NiPSForce);

public:
    NiPoint3 axis = { 0, 0, -1 };
    float decay = 0, strength = 1;
    uint32_t kind = 0; // 0 along the axis, 1 towards the object
    float turbulence = 0, turbulenceScale = 1;

    void Apply(std::span<NiPSParticleSystem::Particle>, float seconds, const NiPSSpace& space) override;
    void Stream(NiArchive&) override;
};

class NiPSDragForce : public NiPSForce
{
    NI_OBJECT(NiPSDragForce, NiPSForce);

public:
    NiPoint3 axis = { 1, 0, 0 };
    float percentage = 0, range = 0, falloff = 0;

    void Apply(std::span<NiPSParticleSystem::Particle>, float seconds, const NiPSSpace& space) override;
    void Stream(NiArchive&) override;
};

// Drives away from itself.
class NiPSBombForce : public NiPSForce
{
    NI_OBJECT(NiPSBombForce, NiPSForce);

public:
    enum class Symmetry : uint32_t
    {
        Sphere,
        Cylinder, // away from the axis
        Plane,    // along it, to both sides
    };
    enum class Decay : uint32_t
    {
        None,
        Linear, // to nothing at the range
        Exponential,
    };
    NiPoint3 axis = { 0, 0, 1 };
    float range = 0, strength = 0;
    Symmetry symmetry = Symmetry::Sphere;
    Decay decay = Decay::None;

    void Apply(std::span<NiPSParticleSystem::Particle>, float seconds, const NiPSSpace& space) override;
    void Stream(NiArchive&) override;
};

class NiPSSimulatorForcesStep : public NiPSSimulatorStep
{
    NI_OBJECT(NiPSSimulatorForcesStep, NiPSSimulatorStep);

public:
    std::vector<NiPointer<NiPSForce>> forces;

    void Apply(std::span<Particle> particles, float seconds, const NiPSSpace& space) override;
    void Stream(NiArchive&) override;

protected:
    void CloneParts(NiCloningProcess&) override;
};

// Moves and turns.
class NiPSSimulatorFinalStep : public NiPSSimulatorStep
{
    NI_OBJECT(NiPSSimulatorFinalStep, NiPSSimulatorStep);

public:
    void Apply(std::span<Particle> particles, float seconds, const NiPSSpace& space) override;
};
