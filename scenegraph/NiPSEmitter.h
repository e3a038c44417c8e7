// Where particles are born, and what becomes of them.
#pragma once

#include "scenegraph/NiAVObject.h"
#include "scenegraph/NiColor.h"

class NiPSParticleSystem;
struct NiPSSpace;

class NiPSEmitter : public NiObject
{
    NI_ABSTRACT(NiPSEmitter, NiObject);

public:
    NiFixedString name;
    float speed = 0, speedVariation = 0;
    float declination = 0, declinationVariation = 0; // from the emitter object's z axis, radians
    float planarAngle = 0, planarAngleVariation = 0; // about it
    NiColorA color = { 1, 1, 1, 1 };
    float size = 1, sizeVariation = 0, life = 1, lifeVariation = 0;
    float angle = 0, angleVariation = 0, spin = 0, spinVariation = 0;
    NiPoint3 spinAxis = { 1, 0, 0 };
    bool randomSpinSign = false, randomAxis = false;
    NiAVObject* object = nullptr; // particles leave from here; null: from the system itself

    float birthRate = 0; // particles a second; a controller may drive it
    bool active = true;

    void Emit(NiPSParticleSystem& system, const NiPSSpace& space, float seconds); // births for a span of time
    void Reset() { owed = 0; }

    void Stream(NiArchive&) override;

protected:
    virtual NiPoint3 ChoosePlace(const NiAVObject*& from) const = 0; // in that one's space; another may be chosen
    void RedirectLinks(NiLinkMap& links) override { links(object); }

private:
    float owed = 0; // part of a particle
};

class NiPSBoxEmitter : public NiPSEmitter
{
    NI_OBJECT(NiPSBoxEmitter, NiPSEmitter);

public:
    float width = 0, height = 0, depth = 0;
    void Stream(NiArchive&) override;

protected:
    NiPoint3 ChoosePlace(const NiAVObject*& from) const override;
};

class NiPSSphereEmitter : public NiPSEmitter
{
    NI_OBJECT(NiPSSphereEmitter, NiPSEmitter);

public:
    float radius = 0;
    void Stream(NiArchive&) override;

protected:
    NiPoint3 ChoosePlace(const NiAVObject*& from) const override;
};

class NiPSCylinderEmitter : public NiPSEmitter
{
    NI_OBJECT(NiPSCylinderEmitter, NiPSEmitter);

public:
    float radius = 0, height = 0;
    void Stream(NiArchive&) override;

protected:
    NiPoint3 ChoosePlace(const NiAVObject*& from) const override;
};

class NiPSTorusEmitter : public NiPSEmitter
{
    NI_OBJECT(NiPSTorusEmitter, NiPSEmitter);

public:
    float radius = 0, section = 0;
    void Stream(NiArchive&) override;

protected:
    NiPoint3 ChoosePlace(const NiAVObject*& from) const override;
};

// From the surface of meshes.
class NiPSMeshEmitter : public NiPSEmitter
{
    NI_OBJECT(NiPSMeshEmitter, NiPSEmitter);

public:
    std::vector<NiAVObject*> meshes;
    NiPoint3 axis = { 1, 0, 0 };
    uint32_t from = 0, velocity = 0;
    void Stream(NiArchive&) override;

protected:
    NiPoint3 ChoosePlace(const NiAVObject*& from) const override;
    void RedirectLinks(NiLinkMap& links) override;
};
