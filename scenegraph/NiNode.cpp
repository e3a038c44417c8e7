/*
 * Keeps a scene tree together: children sit in ordered slots and point back at their node, and
 * nodes and effects are entered in each other's lists. The downward walks hand the update process,
 * properties or lights to the children, and bounds are gathered back up from them. A copy starts
 * out sharing its source's children and effects, until CloneParts and then RedirectLinks sort out
 * which are its own. After loading, OnLoaded sets the back links, which Stream does not store.
 */
#include "scenegraph/NiNode.h"

#include "scenegraph/NiArchive.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiDynamicEffectState.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiPropertyState.h"

#include <algorithm>

NiNode::NiNode() = default;

NiNode::NiNode(const NiNode&) = default;

NiNode::~NiNode()
{
    // A child that others still hold must not point at a dead node; one that belongs to another
    // node keeps its parent.
    for (const auto& child : children)
        if (child && child->parent == this)
            child->parent = nullptr;
    for (const auto& effect : effects)
        if (effect) // else from a file that turned out broken
            std::erase(effect->affected, this);
    for (NiDynamicEffect* effect : excludedFrom)
        std::erase(effect->unaffected, this);
}

void NiNode::AttachChild(NiAVObject* child, bool firstFree)
{
    if (!child || child == this)
        return;
    // The old parent's slot may hold the last reference, so the child is held here while it moves.
    const NiPointer<NiAVObject> added = child;
    if (child->parent)
        child->parent->DetachChild(child);
    child->parent = this;
    if (firstFree)
        if (const auto free = std::find(children.begin(), children.end(), nullptr); free != children.end())
        {
            *free = added;
            return;
        }
    children.push_back(added);
}

NiPointer<NiAVObject> NiNode::SetAt(size_t index, NiAVObject* child)
{
    const NiPointer<NiAVObject> added = child;
    // Taken off first, even from this very node: moving a child from slot 0 to slot 2 leaves slot
    // 0 empty, and putting it where it already stands answers null.
    if (child && child->parent)
        child->parent->DetachChild(child);
    // Index 5 in a list of two makes six slots, with 2 to 4 empty; a null child never makes the
    // list longer.
    if (index >= children.size())
    {
        if (!child)
            return nullptr;
        children.resize(index + 1);
    }
    NiPointer<NiAVObject> old = std::exchange(children[index], added);
    if (old)
        old->parent = nullptr;
    if (child)
        child->parent = this;
    return old;
}

NiPointer<NiAVObject> NiNode::DetachChild(NiAVObject* child)
{
    // A null child would match the first empty slot, so it is ruled out before the search.
    const auto found = child ? std::find(children.begin(), children.end(), child) : children.end();
    return found == children.end() ? nullptr : SetAt(size_t(found - children.begin()), nullptr);
}

void NiNode::DetachAllChildren()
{
    for (const auto& child : std::exchange(children, {}))
        if (child)
            child->parent = nullptr;
}

void NiNode::CompactChildren() { std::erase(children, nullptr); }

void NiNode::AttachEffect(NiDynamicEffect* effect)
{
    if (!effect || std::find(effects.begin(), effects.end(), effect) != effects.end())
        return;
    effects.push_back(effect);
    effect->affected.push_back(this);
}

void NiNode::DetachEffect(NiDynamicEffect* effect)
{
    if (!effect)
        return;
    // The effect is touched before its entry goes, because that entry may hold the last reference
    // to it.
    std::erase(effect->affected, this);
    std::erase(effects, effect);
}

NiAVObject* NiNode::FindNamed(const NiFixedString& name)
{
    if (NiAVObject* self = Super::FindNamed(name))
        return self;
    for (const auto& child : children)
        if (child)
            if (NiAVObject* found = child->FindNamed(name))
                return found;
    return nullptr;
}

void NiNode::UpdateNodeBound()
{
    worldBound = {};
    for (const auto& child : children)
        if (child)
            worldBound.Merge(child->worldBound);
}

void NiNode::UpdateDownward(NiMeshUpdateProcess& process)
{
    Super::UpdateDownward(process);
    worldBound = {};
    // Children may detach themselves, or others, while they are updated.
    for (size_t i = 0; i < children.size(); i++)
    {
        const NiPointer<NiAVObject> child = children[i];
        if (!child)
            continue;
        // A child that a selective update passes over still counts below, with the bound it had
        // before.
        if (!process.IsSelective() || child->HasFlag(kSelectiveUpdate))
            child->UpdateDownward(process);
        if (child->parent == this)
            worldBound.Merge(child->worldBound);
    }
}

void NiNode::UpdatePropertiesDownward(const NiPointer<NiPropertyState>& parentState)
{
    const NiPointer<NiPropertyState> state = MergeProperties(parentState);
    for (const auto& child : children)
        if (child)
            child->UpdatePropertiesDownward(state);
}

NiPointer<NiDynamicEffectState> NiNode::MergeEffects(const NiPointer<NiDynamicEffectState>& parentState) const
{
    // When nothing changes here, the parent's state is shared; otherwise a new one is made, since
    // the parent's other children use the old one too.
    if (effects.empty() && (excludedFrom.empty() || !parentState))
        return parentState;

    NiPointer<NiDynamicEffectState> state = new NiDynamicEffectState;
    if (parentState)
        state->lights = parentState->lights;
    // Exclusions come before the node's own lights, and a light is listed once. With A and B from
    // above, B excluded, and C and A attached here, the result is A, C.
    for (const NiDynamicEffect* effect : excludedFrom)
        std::erase(state->lights, effect);
    for (const auto& effect : effects)
        if (NiLight* light = NiCast<NiLight>(effect))
            if (std::find(state->lights.begin(), state->lights.end(), light) == state->lights.end())
                state->lights.push_back(light);
    return state;
}

void NiNode::UpdateEffectsDownward(const NiPointer<NiDynamicEffectState>& parentState)
{
    const NiPointer<NiDynamicEffectState> state = MergeEffects(parentState);
    for (const auto& child : children)
        if (child)
            child->UpdateEffectsDownward(state);
}

void NiNode::OnVisible(NiCullingProcess& process)
{
    for (const auto& child : children)
        if (child)
            process.Visit(*child);
}

void NiNode::CloneParts(NiCloningProcess& cloning)
{
    Super::CloneParts(cloning);
    for (auto& child : children)
        if (child)
        {
            const NiPointer<NiAVObject> clone = cloning.Clone(child);
            // A kind that cannot be copied comes back as itself and stays with its old parent; the
            // slot is left empty, so the other indices hold.
            child = clone == child ? nullptr : clone;
            if (child)
                child->parent = this;
        }
    // These entries were copied from the source, but no effect has entered this copy in its
    // unaffected list.
    excludedFrom.clear();
}

void NiNode::RedirectLinks(NiLinkMap& links)
{
    Super::RedirectLinks(links);
    // Lights of the cloned model shine on the clone; those from outside must be asked to.
    for (const auto& effect : std::exchange(effects, {}))
    {
        NiDynamicEffect* own = effect;
        links(own);
        // An effect that comes back unchanged was not cloned and is left out. AttachEffect also
        // enters this node in the cloned light's affected list.
        if (own != effect)
            AttachEffect(own);
    }
}

void NiNode::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.RefList(children);
    io.RefList(effects);
}

void NiNode::OnLoaded()
{
    Super::OnLoaded();
    // The first node to claim a child keeps it. A child listed twice in one node is dropped the
    // second time, as the first entry has set its parent.
    for (auto& child : children)
        if (child && child->parent)
            child = nullptr; // hangs somewhere else already
        else if (child)
            child->parent = this;
    // The file filled the list directly; AttachEffect leaves out nulls and doubles and fills each
    // effect's affected list.
    for (const auto& effect : std::exchange(effects, {}))
        AttachEffect(effect);
}
