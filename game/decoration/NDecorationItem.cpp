/*
 * Ties a piece of furniture to its scene node: the constructor prepares the model, AttachToSpace
 * hangs it on a surface, and SetPosition and SetRotation then place it there. The base class
 * decides whether a space accepts the item, while this code moves the node to match. UpdatePlaced
 * follows changes of parent, scale, place or angle.
 */
#include "game/decoration/NDecorationItem.h"

#include "engine/scene/BlockerData.h"
#include "game/decoration/NDecorationSpace.h"
#include "game/decoration/NDecorationSystem.h"
#include "game/decoration/NEntity.h"
#include "scenegraph/NiMesh.h"

#include <algorithm>
#include <cfloat>
#include <cmath>

namespace DECSYS
{
    // The scale is read from node, as model has already been moved from; node must therefore be
    // declared before baseScale in the class.
    NDecorationItem::NDecorationItem(
        NDecorationSystem& system, const NDecorationSpec& spec, NiPointer<NiNode> model, uint32_t key)
        : NDecoration(system, spec), node(std::move(model)), key(key), baseScale(node->GetScale())
    {
        node->SetTranslate(0, 0, 0);
        // Brings the world transforms up to date, which FindConnector measures with.
        node->Update(0);
        const auto hangs = [](SpaceKind kind)
        { return kind == SpaceKind::Wall || kind == SpaceKind::Table || kind == SpaceKind::Curtain; };
        if (std::ranges::any_of(spec.spaces, hangs))
            TagSmoothBlockers(node);
        FindConnector();
    }

    NDecorationItem::~NDecorationItem()
    {
        // Named with its class because a destructor does not dispatch to further derived
        // overrides. It returns at once when there is no space, and the node may still hang
        // elsewhere, hence the parent check below.
        NDecorationItem::DetachFromSpace();
        system.ForgetSpaces(*node); // with what stands on its tables
        if (node->GetParent())
            node->GetParent()->DetachChild(node);
    }

    void NDecorationItem::OnCreated()
    {
        NDecoration::OnCreated();
        if (GetEntity())
            GetEntity()->CollectInteractionNodes();
    }

    // A model without a connector gets one round all that it has, with its middle over the spot on which it stands.
    void NDecorationItem::FindConnector()
    {
        constexpr std::string_view kName = "HDCONNECTOR";
        NiForEach(node,
            [&](NiAVObject& object)
            {
                // Only the beginning of the name counts, in any case, so "HDConnector01" fits as
                // well. The first node that matches wins.
                const std::string_view name = object.GetName().View().substr(0, kName.size());
                if (!connector && NiFixedString(name).EqualsNoCase(kName))
                    connector = NiCast<NiNode>(&object);
            });
        if (connector)
            return;
        connector = new NiNode;
        connector->SetName(std::string(kName).c_str());
        // The box starts inside out, so the first vertex sets both corners; if no mesh has
        // vertices, low.x stays above high.x and the connector is not shifted.
        NiPoint3 low{ FLT_MAX, FLT_MAX, FLT_MAX }, high = -low;
        // Takes vertices from the world back into the node's own space, so the node's own
        // transform does not distort the box.
        const NiTransform back = node->GetWorld().Inverse();
        NiForEach(node,
            [&](NiAVObject& object)
            {
                const auto* const mesh = NiCast<NiMesh>(&object);
                if (!mesh || mesh->GetName() == "Shadow")
                    return;
                for (const NiPoint3& vertex : mesh->Read<NiPoint3>(NiSemantic::Position))
                    for (int axis = 0; axis < 3; axis++)
                    {
                        const NiPoint3 place = back * (mesh->GetWorld() * vertex);
                        low[axis] = std::min(low[axis], place[axis]);
                        high[axis] = std::max(high[axis], place[axis]);
                    }
            });
        // The children move before the connector joins the node, or it would be among those moved.
        // The index relies on detaching to leave an empty slot rather than close the gap.
        for (size_t i = 0; i < node->GetChildCount(); i++)
            if (const NiPointer<NiAVObject> child = node->DetachChildAt(i))
                connector->AttachChild(child);
        if (low.x <= high.x)
            connector->SetTranslate((low + high) * -0.5f);
        node->AttachChild(connector, true);
        node->Update(0);
    }

    void NDecorationItem::HangOn(NiNode& parent)
    {
        if (node->GetParent() == &parent)
            return;
        parent.AttachChild(node);
        // Properties and effects are inherited from the parents, so a new parent requires both to
        // be gathered again.
        node->UpdateProperties();
        node->UpdateEffects();
        UpdatePlaced(*node);
    }

    void NDecorationItem::KeepOwnSize()
    {
        const float outer = node->GetParent() ? std::abs(node->GetParent()->GetWorldScale()) : 1;
        // Cancels the parent's scale: base 1 under a parent of 2 gives 0.5, and so 1 in the world.
        // A parent scale of 0 is not divided by.
        node->SetScale(outer > 0 ? baseScale / outer : baseScale);
        UpdatePlaced(*node);
    }

    bool NDecorationItem::AttachToSpace(NDecorationSpace& newSpace)
    {
        if (!NDecoration::AttachToSpace(newSpace))
            return false;
        // The parent comes first, since KeepOwnSize reads its scale.
        HangOn(newSpace.GetAttachNode());
        KeepOwnSize();
        Invoke("VisibleSpace", { .visible = false });
        return true;
    }

    void NDecorationItem::DetachFromSpace()
    {
        if (!space)
            return;
        Invoke("VisibleSpace", { .visible = true });
        if (node->GetParent() == &space->GetAttachNode())
            space->GetAttachNode().DetachChild(node);
        // The base comes last, because the lines above still need space.
        NDecoration::DetachFromSpace();
    }

    bool NDecorationItem::SetPosition(const NiPoint3& place, const NDecorationSpace* on)
    {
        // An item without a space may be placed only when the caller names a surface; the place is
        // relative to the node's parent, and nothing is attached here.
        if (!on && !space)
            return false;
        position = place;
        node->SetTranslate(place);
        UpdatePlaced(*node);
        return true;
    }

    bool NDecorationItem::SetRotation(float radians, const NDecorationSpace* on)
    {
        // The given surface goes before the item's own, and it decides how the angle becomes a
        // rotation.
        const NDecorationSpace* const surface = on ? on : space;
        if (!surface)
            return false;
        rotation = radians;
        node->SetRotate(surface->GetRotationForAngle(radians));
        UpdatePlaced(*node);
        return true;
    }
}
