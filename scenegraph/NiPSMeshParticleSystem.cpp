/*
 * Draws the particles of a system as whole models in place of quads. UpdateNodeBound measures each
 * master once and opens an empty list of copies for it; OnVisible then picks a master for each
 * particle, places a copy of it and hands it to the culling process. Copies are made when a
 * picture first needs them and are kept for later ones.
 */
#include "scenegraph/NiPSMeshParticleSystem.h"

#include "scenegraph/NiArchive.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiDynamicEffectState.h"
#include "scenegraph/NiPropertyState.h"
#include "scenegraph/NiStream.h"

#include <algorithm>

NI_STREAMABLE(NiPSMeshParticleSystem);

void NiPSMeshParticleSystem::AddMaster(NiAVObject* model) { masters.push_back(model); }

void NiPSMeshParticleSystem::UpdateNodeBound()
{
    for (; copies.size() < masters.size(); copies.emplace_back())
    {
        // Measured without a place of its own, since OnVisible gives each copy the particle's.
        NiAVObject& master = *masters[copies.size()];
        master.SetLocal({});
        master.Update(0.0f);
        const NiBound& bound = master.GetWorldBound();
        // The first master replaces the reach of a quad; later ones can only raise it.
        reach = std::max(copies.empty() ? 0 : reach, bound.center.Length() + bound.radius);
    }
    Super::UpdateNodeBound();
}

NiPointer<NiAVObject> NiPSMeshParticleSystem::Copy(const NiAVObject& master) const
{
    const NiPointer<NiAVObject> copy = NiClone(&master);
    copy->UpdatePropertiesDownward(GetPropertyState());
    copy->UpdateEffectsDownward(GetEffectState());
    return copy;
}

void NiPSMeshParticleSystem::OnVisible(NiCullingProcess& process)
{
    if (!AreDrawn() || !GetPropertyState() || copies.empty())
        return;
    std::vector<size_t> used(copies.size());
    for (const Particle& particle : GetParticles())
    {
        // With three masters a chance of 0.5 gives 1.5, so the second one; a chance of 1 would
        // give 3 and is held at 2.
        const size_t kind = std::min(size_t(particle.chance * float(copies.size())), copies.size() - 1);
        if (used[kind] == copies[kind].size())
            copies[kind].push_back(Copy(*masters[kind]));
        NiAVObject& model = *copies[kind][used[kind]++];
        const NiTransform place = { NiMatrix3::FromAngleAxis(particle.angle, particle.axis), particle.place,
            particle.size };
        model.SetLocal(IsInWorldSpace() ? place : GetWorld() * place);
        model.Update(GetLastTime());
        process.Visit(model);
    }
}

void NiPSMeshParticleSystem::UpdatePropertiesDownward(const NiPointer<NiPropertyState>& parentState)
{
    Super::UpdatePropertiesDownward(parentState);
    // The copies are not children of this object, so new states must be handed to them here.
    for (const auto& list : copies)
        for (const auto& model : list)
            model->UpdatePropertiesDownward(GetPropertyState());
}

void NiPSMeshParticleSystem::UpdateEffectsDownward(const NiPointer<NiDynamicEffectState>& parentState)
{
    Super::UpdateEffectsDownward(parentState);
    for (const auto& list : copies)
        for (const auto& model : list)
            model->UpdateEffectsDownward(GetEffectState());
}

void NiPSMeshParticleSystem::CloneParts(NiCloningProcess& cloning)
{
    Super::CloneParts(cloning);
    for (auto& master : masters)
        master = cloning.Clone(master);
    // These belong to the original; the clone's next UpdateNodeBound opens lists for its own
    // masters.
    copies.clear();
}

void NiPSMeshParticleSystem::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.RefList(masters)(poolSize)(fillsPool);
}

void NiPSMeshParticleSystem::OnLoaded()
{
    Super::OnLoaded();
    // UpdateNodeBound dereferences each master without a check.
    std::erase(masters, nullptr);
}
