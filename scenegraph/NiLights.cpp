/*
 * Chooses the lights for a mesh, keeps effects and nodes linked from both sides, and streams the
 * lights. The affected nodes are changed through the node, which holds the reference; the
 * unaffected ones are plain pointers entered on both sides here. Loading goes in steps: Stream
 * only notes the affected nodes, RedirectLinks exchanges pointers, and OnLoaded attaches what was
 * noted.
 */
#include "scenegraph/NiAmbientLight.h"
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiDynamicEffectState.h"
#include "scenegraph/NiSpotLight.h"
#include "scenegraph/NiStream.h"

#include <algorithm>

NI_STREAMABLE(NiAmbientLight);
NI_STREAMABLE(NiDirectionalLight);
NI_STREAMABLE(NiPointLight);
NI_STREAMABLE(NiSpotLight);

NiDynamicEffectState::Chosen NiDynamicEffectState::ChooseFor(const NiBound& mesh) const
{
    Chosen chosen;
    const auto isOn = [](const auto& light) { return light->IsOn(); };
    // When all that are on fit, they are taken in list order and no distance is needed.
    if (size_t(std::ranges::count_if(lights, isOn)) <= kMaxLights)
    {
        for (const auto& light : lights)
            if (light->IsOn())
                chosen.lights[chosen.count++] = light;
        return chosen;
    }
    // Lamps are ranked by the distance to the surface of the bound: 10 from the centre with radius
    // 3 gives 7, and inside it is 0. Other lights get -1 and so come before even those.
    std::vector<std::pair<float, const NiLight*>> near; // the sun before all lamps
    for (const auto& light : lights)
        if (light->IsOn())
            near.emplace_back(light->GetType().IsKindOf(NiPointLight::kType)
                                  ? std::max((light->GetWorldTranslate() - mesh.center).Length() - mesh.radius, 0.0f)
                                  : -1,
                light);
    std::ranges::stable_sort(near, {}, [](const auto& entry) { return entry.first; });
    // Needs no check of the size: more than kMaxLights are on, or the function would have returned
    // above.
    for (; chosen.count < kMaxLights; chosen.count++)
        chosen.lights[chosen.count] = near[chosen.count].second;
    return chosen;
}

NiDynamicEffect::~NiDynamicEffect()
{
    // Nodes that are lit hold a reference, so none is left; the excluded ones do not.
    for (NiNode* node : unaffected)
        std::erase(node->excludedFrom, this);
}

void NiDynamicEffect::AttachAffectedNode(NiNode* node)
{
    if (node)
        node->AttachEffect(this);
}

void NiDynamicEffect::DetachAffectedNode(NiNode* node)
{
    if (node)
        node->DetachEffect(this);
}

void NiDynamicEffect::DetachAllAffectedNodes()
{
    // The nodes hold the references, so the last detach could destroy this object while the loop
    // still reads its list.
    const NiPointer<NiDynamicEffect> keep = this;
    // Relies on DetachEffect taking the node out of affected; otherwise the loop would not end.
    while (!affected.empty())
        affected.back()->DetachEffect(this);
}

void NiDynamicEffect::AttachUnaffectedNode(NiNode* node)
{
    // Refusing duplicates keeps one entry here for one in the node's list.
    if (!node || std::find(unaffected.begin(), unaffected.end(), node) != unaffected.end())
        return;
    unaffected.push_back(node);
    node->excludedFrom.push_back(this);
}

void NiDynamicEffect::CloneParts(NiCloningProcess& cloning)
{
    Super::CloneParts(cloning);
    affected.clear(); // the cloned nodes come by themselves
}

void NiDynamicEffect::RedirectLinks(NiLinkMap& links)
{
    Super::RedirectLinks(links);
    // The list is emptied first, because attaching fills it again and enters this effect in the
    // node's excludedFrom as well.
    for (NiNode* node : std::exchange(unaffected, {}))
    {
        links(node);
        AttachUnaffectedNode(node);
    }
    for (NiNode*& node : loadedAffected)
        links(node);
}

void NiDynamicEffect::Stream(NiArchive& io)
{
    Super::Stream(io);
    io(on);
    // Reading fills this list and not affected, since attaching must also tell the node and waits
    // for OnLoaded.
    loadedAffected = affected;
    io.LinkList(loadedAffected);
}

void NiDynamicEffect::OnLoaded()
{
    Super::OnLoaded();
    const NiPointer<NiDynamicEffect> keep = this;
    for (NiNode* node : std::exchange(loadedAffected, {}))
        AttachAffectedNode(node);
}

void NiLight::Stream(NiArchive& io)
{
    Super::Stream(io);
    // Goes straight to the members, so loading does not raise the revision.
    io(dimmer)(ambient)(diffuse)(specular);
}

void NiPointLight::Stream(NiArchive& io)
{
    Super::Stream(io);
    io(constantAttenuation)(linearAttenuation)(quadraticAttenuation);
}

void NiSpotLight::Stream(NiArchive& io)
{
    Super::Stream(io);
    io(outerAngle)(innerAngle)(exponent);
}
