/*
 * Gives a decoration its usable side: behaviours built from its spec, and places in its model that
 * actors can take. The places start out empty, so CollectInteractionNodes must run on a loaded
 * model before AttachActor can succeed. A place and its actor point at each other, and AttachActor
 * and DetachActor change both ends together. One behaviour is current, and the choice goes back to
 * the first of the spec when the system's own actor leaves.
 */
#include "game/housing/NEntity.h"

#include "game/housing/NActor.h"
#include "game/housing/NBehavior.h"
#include "game/housing/NDecoration.h"
#include "game/housing/NDecorationSystem.h"
#include "scenegraph/NiNode.h"

#include <algorithm>

namespace DECSYS
{
    NEntity::NEntity(NDecoration& decoration) : decoration(decoration)
    {
        // A behaviour may add others to this entity while it is being made, so a kind whose name
        // is already there is not made again.
        for (const BehaviorKind* const kind : decoration.GetSpec().behaviors)
            if (!FindBehavior(kind->name))
                AddBehavior(kind->create(*this));
        // AddBehavior made the first arrival current, which can be one that a chooser added before
        // it was stored itself.
        SelectFirstBehavior();
    }

    NEntity::~NEntity()
    {
        decoration.GetSystem().GetEvents().Forget(*this);
        // The walk goes over a copy because DetachActor writes to places. Actors must let go here,
        // or their entity pointer would outlive this object.
        for (const Place& place : std::vector(places))
            if (place.actor)
                DetachActor(*place.actor);
    }

    // Zero without a node. A bound of radius 2 with NPropertyNearest at 1.5 gives 3; without the
    // property the factor is 1.
    float NEntity::GetRadius() const
    {
        const NiAVObject* const node = decoration.GetNode();
        const auto* const factor = decoration.properties.Find<NPropertyNearest>();
        return node ? node->GetWorldBound().radius * (factor ? factor->value : 1) : 0;
    }

    NiPoint3 NEntity::GetCenter() const
    {
        return decoration.GetNode() ? decoration.GetNode()->GetWorldBound().center : NiPoint3();
    }

    NiPoint3 NEntity::GetWorldTranslation() const
    {
        return decoration.GetNode() ? decoration.GetNode()->GetWorldTranslate() : NiPoint3();
    }

    bool NEntity::AttachActor(NActor& actor)
    {
        const auto place = std::ranges::find(places, nullptr, &Place::actor);
        // An actor holds one place at a time, so he must be detached from his old entity first.
        if (actor.entity || place == places.end())
            return false;
        place->actor = &actor;
        actor.entity = this;
        actor.AttachTo(*place->node);
        return true;
    }

    bool NEntity::DetachActor(NActor& actor)
    {
        const auto place = std::ranges::find(places, &actor, &Place::actor);
        if (place == places.end())
            return false;
        place->actor = nullptr;
        actor.entity = nullptr;
        actor.Detach();
        if (&actor == decoration.GetSystem().GetActor())
            SelectFirstBehavior(); // however he left it, he finds it as at first
        return true;
    }

    void NEntity::CollectInteractionNodes()
    {
        NiForEach(decoration.GetNode(),
            [&](NiAVObject& object)
            {
                constexpr std::string_view prefix = "HDINTERACTION";
                const std::string_view name = object.GetName().View();
                // Only the prefix is compared, in any case, so "hdinteraction02" counts. Each call
                // appends to the places already there.
                if (NiFixedString(name.substr(0, prefix.size())).EqualsNoCase(prefix))
                    places.push_back({ &object, nullptr });
            });
    }

    size_t NEntity::GetFreePlaces() const { return size_t(std::ranges::count(places, nullptr, &Place::actor)); }

    std::string_view NEntity::GetCurrentBehaviorName() const { return current ? current->GetName() : ""; }

    NBehavior* NEntity::FindBehavior(std::string_view shortName) const
    {
        const auto found =
            std::ranges::find_if(behaviors, [=](const auto& behavior) { return behavior->GetName() == shortName; });
        return found == behaviors.end() ? nullptr : found->get();
    }

    NBehavior& NEntity::AddBehavior(std::unique_ptr<NBehavior> behavior)
    {
        behaviors.push_back(std::move(behavior));
        if (!current)
            current = behaviors.back().get();
        return *behaviors.back();
    }

    bool NEntity::SetCurrentBehavior(std::string_view shortName)
    {
        NBehavior* const wanted = FindBehavior(shortName);
        // An unknown name leaves the current behaviour as it was and gives false.
        current = wanted ? wanted : current;
        return wanted;
    }

    // A behaviour that chooses among others stands behind those that it has made, and is the one that its kind names.
    void NEntity::SelectFirstBehavior()
    {
        const auto& kinds = decoration.GetSpec().behaviors;
        if (!kinds.empty())
            SetCurrentBehavior(kinds[0]->name);
    }

    bool NEntity::RunBehavior(std::string_view shortName, NActor& actor)
    {
        NBehavior* const behavior = FindBehavior(shortName);
        return behavior && behavior->Run(actor);
    }
}
