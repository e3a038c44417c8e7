/*
 * Puts a furniture model on a surface, sizes and turns it there, and takes it off again. The
 * constructor prepares the model and its connector; AttachToSpace then links the item through the
 * base class, hangs its node below the surface's attach node and tells the world. DetachFromSpace
 * undoes this and does nothing without a space, so the destructor can call it in either state.
 * Place and angle count in the coordinates of the surface.
 */
#include "game/housing/NDecorationItem.h"

#include "engine/render/NShadowMap.h"
#include "engine/scene/BlockerData.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NWorldManager.h"
#include "game/housing/ModelBox.h"
#include "game/housing/NDecorationSpace.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/NEntity.h"

#include <algorithm>
#include <cmath>

namespace DECSYS
{
    // baseScale is read from node, because model has been moved from by then; this holds as long
    // as node is declared before baseScale.
    NDecorationItem::NDecorationItem(
        NDecorationSystem& system, const NDecorationSpec& spec, NiPointer<NiNode> model, uint32_t key)
        : NDecoration(system, spec), node(std::move(model)), key(key), baseScale(node->GetScale())
    {
        // FindConnector measures with the world transform, so that must be up to date before it
        // runs.
        node->SetTranslate(0, 0, 0);
        node->Update(0);
        const auto hangs = [](SpaceKind kind)
        { return kind == SpaceKind::Wall || kind == SpaceKind::Table || kind == SpaceKind::Curtain; };
        if (std::ranges::any_of(spec.spaces, hangs))
            TagSmoothBlockers(node);
        FindConnector();
    }

    NDecorationItem::~NDecorationItem()
    {
        // The base destructor would merely unlink the item. This call also tells the world and
        // takes the node off the surface, for which space must still be set.
        NDecorationItem::DetachFromSpace();
        system.ForgetSpaces(*node); // with what stands on its tables
        if (node->GetParent())
            node->GetParent()->DetachChild(node);
    }

    void NDecorationItem::OnCreated()
    {
        constexpr uint32_t kIndoors = 0x1;
        NDecoration::OnCreated();
        if (spec.GetSpaceKind() != SpaceKind::Field && (spec.zones & kIndoors))
            NShadowMap::SetSkipShadow(node, true);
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
                // The beginning of the name is enough, in upper or lower case: "HdConnector01"
                // counts. An object of that name that is no NiNode is passed over, and the search
                // goes on.
                const std::string_view name = object.GetName().View().substr(0, kName.size());
                if (!connector && NiFixedString(name).EqualsNoCase(kName))
                    connector = NiCast<NiNode>(&object);
            });
        if (connector)
        {
            Invoke("ZeroConnector");
            return;
        }
        connector = new NiNode;
        connector->SetName(std::string(kName).c_str());
        // Measured in the node's own coordinates, and before the children move, so that the shift
        // below fits them.
        const ModelBox box = MeasureModel(*node, node->GetWorld().Inverse());
        // The index goes on after a child is detached, so the loop counts on the others keeping
        // their slots.
        for (size_t i = 0; i < node->GetChildCount(); i++)
            if (const NiPointer<NiAVObject> child = node->DetachChildAt(i))
                connector->AttachChild(child);
        // A box from (0, 0, 0) to (4, 2, 2) shifts the connector by (-2, -1, -1). An empty model
        // gets no shift.
        if (!box.IsEmpty())
            connector->SetTranslate((box.low + box.high) * -0.5f);
        node->AttachChild(connector, true);
        node->Update(0);
    }

    void NDecorationItem::HangOn(NiNode& parent)
    {
        if (node->GetParent() == &parent)
            return;
        parent.AttachChild(node);
        node->UpdateProperties();
        node->UpdateEffects();
        UpdatePlaced(*node);
        if (NWorldManager* const world = system.GetWorld())
            world->GetDoodads().GetUpdater().Register(node); // flames and clocks go on moving
    }

    void NDecorationItem::KeepOwnSize()
    {
        // With a base scale of 2 below a parent of world scale 4 the node gets 0.5, and so is seen
        // at 2 again. A parent of scale 0 would mean a division by zero, so the base scale stays
        // as it is.
        const float outer = node->GetParent() ? std::abs(node->GetParent()->GetWorldScale()) : 1;
        node->SetScale(outer > 0 ? baseScale / outer : baseScale);
        UpdatePlaced(*node);
    }

    bool NDecorationItem::AttachToSpace(NDecorationSpace& newSpace)
    {
        if (!NDecoration::AttachToSpace(newSpace))
            return false;
        HangOn(newSpace.GetAttachNode());
        if (!spec.HasMethod("Fitting")) // what was stretched to its surface stays so
            KeepOwnSize();
        if (NWorldManager* const world = system.GetWorld())
            world->OnNodeShown(node, true); // one walks round it
        // Does nothing unless the spec lists the method. The flag is false while the item stands
        // here; DetachFromSpace sends true.
        Invoke("VisibleSpace", { .visible = false });
        return true;
    }

    void NDecorationItem::DetachFromSpace()
    {
        if (!space)
            return;
        if (NWorldManager* const world = system.GetWorld())
            world->OnNodeShown(node, false);
        Invoke("VisibleSpace", { .visible = true });
        // HangOn may have put the node below another parent meanwhile, and then it stays there.
        // This must come before the base call, which clears space.
        if (node->GetParent() == &space->GetAttachNode())
            space->GetAttachNode().DetachChild(node);
        NDecoration::DetachFromSpace();
    }

    // The given surface serves merely as leave to set a place before the item is attached; it is
    // not used for reckoning. With neither surface nothing changes.
    bool NDecorationItem::SetPosition(const NiPoint3& place, const NDecorationSpace* on)
    {
        if (!on && !space)
            return false;
        position = place;
        node->SetTranslate(place);
        UpdatePlaced(*node);
        return true;
    }

    bool NDecorationItem::SetRotation(float radians, const NDecorationSpace* on)
    {
        // A given surface goes before the one on which the item stands, so an item can be turned
        // for a wall before it is attached there.
        const NDecorationSpace* const surface = on ? on : space;
        if (!surface)
            return false;
        rotation = radians;
        node->SetRotate(surface->GetRotationForAngle(radians));
        UpdatePlaced(*node);
        return true;
    }
}
