/*
 * Decides which behaviour of a piece of furniture runs for an actor, and runs it. NBehaviorDefiner
 * reads from XML which conditions belong to which behaviour, and FindCondition turns their names
 * into functions. Evaluate tests these and then calls Run, which executes the behaviour and may
 * name the entity's next one. A composite picks a child while its conditions are tested and runs
 * that child afterwards, so the test has to come first.
 */
#include "game/housing/NBehavior.h"

#include "core/Log.h"
#include "game/housing/NActor.h"
#include "game/housing/NDecoration.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/NEntity.h"
#include "scenegraph/NiDOMTool.h"
#include "scenegraph/NiFixedString.h"

#include <algorithm>
#include <iterator>

namespace DECSYS
{
    const BehaviorKind* FindBehaviorKind(std::string_view shortName)
    {
        // The walk does not stop at a match, so of two kinds with the same name the last one
        // registered wins.
        const BehaviorKind* found = nullptr;
        Registered<BehaviorKind>::ForEach(
            [&](const BehaviorKind& kind) { found = kind.name == shortName ? &kind : found; });
        return found;
    }

    // --- Conditions --------------------------------------------------------------------------------------------------

    static const NEventCollector& EventsOf(const NEntity& entity)
    {
        return entity.GetDecoration().GetSystem().GetEvents();
    }

    static bool IsPicked(const NEntity& entity, NEventCollector::State state)
    {
        return EventsOf(entity).GetPicked() == &entity && EventsOf(entity).GetState() == state;
    }

    static bool IsInRange(const NActor& actor, NEntity& entity)
    {
        // Without a range property on the decoration the condition fails. Squares are compared to
        // spare the root: with a range of 3 the squared distance must be below 9, so exactly 3 is
        // already too far.
        const auto* const range = entity.GetDecoration().properties.Find<NPropertyRange>();
        return range && (actor.GetWorldTranslation() - entity.GetCenter()).SqrLength() < range->value * range->value;
    }

    static bool IsNearest(const NActor& actor, NEntity& entity)
    {
        // Compares no other pieces: it holds as soon as the bounding spheres overlap. Radii of 1
        // and 2 need centres less than 3 apart.
        const float reach = actor.GetRadius() + entity.GetRadius();
        return (actor.GetCenter() - entity.GetCenter()).SqrLength() < reach * reach;
    }

    // Each choice from the menu counts once.
    static bool IsChosenFromMenu(const NActor&, NEntity& entity)
    {
        // This test has a side effect, since asking uses the choice up. A condition that is listed
        // after it and fails has cost the player his choice, so it belongs at the end of a
        // behaviour's list.
        NPropertyList& properties = entity.GetDecoration().properties;
        if (!properties.Has<NPropertyMenuSelected>())
            return false;
        properties.Set<NPropertyMenuSelected>(false);
        return true;
    }

    // The names are those that the data use, and case matters. A behaviour that lists Stay never
    // passes its test and so starts only through Run.
    static constexpr struct
    {
        std::string_view name;
        NCondition test;
    } kConditions[] = {
        { "Always", [](const NActor&, NEntity&) { return true; } },
        { "LeftClick", [](const NActor&, NEntity& entity) { return IsPicked(entity, NEventCollector::kLeftClick); } },
        { "RightClick", [](const NActor&, NEntity& entity) { return IsPicked(entity, NEventCollector::kRightClick); } },
        { "Picking", [](const NActor&, NEntity& entity) { return EventsOf(entity).GetPicked() == &entity; } },
        { "Nearest", IsNearest },
        { "Stay", [](const NActor&, NEntity&) { return false; } },
        { "Attachment", [](const NActor& actor, NEntity&) { return actor.IsAttached(); } },
        { "Escape", [](const NActor&, NEntity& entity)
            { return !EventsOf(entity).GetPicked() || EventsOf(entity).GetState() >= NEventCollector::kLeftClick; } },
        { "Range", IsInRange },
        { "Deselect", [](const NActor&, NEntity& entity) { return !EventsOf(entity).GetPicked(); } },
        { "MenuSelect", IsChosenFromMenu },
    };

    NCondition FindCondition(std::string_view shortName)
    {
        const auto found = std::ranges::find(kConditions, shortName, [](const auto& each) { return each.name; });
        return found == std::end(kConditions) ? nullptr : found->test;
    }

    // --- Behaviours --------------------------------------------------------------------------------------------------

    bool NBehavior::AreConditionsMet(const NActor& actor)
    {
        const auto& conditions = entity.GetDecoration().GetSystem().GetBehaviors().GetConditions(name);
        // The test for an empty list is needed because all_of is true for one; without it a
        // behaviour that the data do not mention would run at every chance.
        return !conditions.empty() &&
               std::ranges::all_of(conditions, [&](NCondition test) { return test(actor, entity); });
    }

    bool NBehavior::Evaluate(NActor& actor) { return AreConditionsMet(actor) && Run(actor); }

    bool NBehavior::Run(NActor& actor)
    {
        // A behaviour that could not execute leaves the current one as it was. Other actors may
        // run behaviours too, but only the system's own actor changes which is current.
        if (!Execute(actor))
            return false;
        if (&actor == entity.GetDecoration().GetSystem().GetActor())
            entity.SetCurrentBehavior(GetNextBehaviorName());
        return true;
    }

    NCompositeBehavior::NCompositeBehavior(
        std::string_view name, NEntity& entity, std::initializer_list<std::string_view> choices)
        : NBehavior(name, entity)
    {
        // The order of the choices is their priority. A choice that the entity already has, or
        // whose name is unknown, does not become a child. The entity owns those that are created;
        // children only points to them.
        for (const std::string_view choice : choices)
            if (const BehaviorKind* const kind = entity.FindBehavior(choice) ? nullptr : FindBehaviorKind(choice))
                children.push_back(&entity.AddBehavior(kind->create(entity)));
    }

    bool NCompositeBehavior::AreConditionsMet(const NActor& actor)
    {
        // Unlike for a plain behaviour, an empty list does not stop a composite, since its
        // children bring conditions of their own.
        const auto& own = entity.GetDecoration().GetSystem().GetBehaviors().GetConditions(name);
        // Cleared before anything can fail, so that Execute never runs a child chosen by an
        // earlier test.
        selected = nullptr;
        if (!std::ranges::all_of(own, [&](NCondition test) { return test(actor, entity); }))
            return false;
        const auto fitting =
            std::ranges::find_if(children, [&](NBehavior* child) { return child->AreConditionsMet(actor); });
        selected = fitting == children.end() ? nullptr : *fitting;
        return selected;
    }

    // Calls Run and not Evaluate, which would test the child's conditions again, when a choice
    // from the menu has already been used up by the first test.
    bool NCompositeBehavior::Execute(NActor& actor) { return selected && selected->Run(actor); }

    // The chosen one has named it.
    std::string_view NCompositeBehavior::GetNextBehaviorName() { return {}; }

    // --- Their conditions --------------------------------------------------------------------------------------------

    bool NBehaviorDefiner::Load(std::u16string_view path)
    {
        NiDOMTool xml;
        if (!xml.Load(path) || !xml.EnterFirstChild())
            return false;
        for (bool more = xml.EnterFirstChild("Behavior"); more; more = xml.ToNextSibling("Behavior"))
        {
            const char* const name = xml.GetAttribute("Name");
            // The name is checked before the children are entered, so skipping a nameless element
            // needs no Leave.
            if (!name || !xml.EnterFirstChild())
                continue;
            do
                if (const char* const condition =
                        NiFixedString(xml.GetName()).EqualsNoCase("Set") ? xml.GetAttribute("Condition") : nullptr)
                {
                    // Conditions add up in the order of the file. An unknown one is dropped with a
                    // warning, and the behaviour then depends on the others alone.
                    if (const NCondition test = FindCondition(condition))
                        conditions[name].push_back(test);
                    else
                        LogWarning("behaviour %s: there is no condition \"%s\"", name, condition);
                }
            while (xml.ToNextSibling());
            // Back up to the Behavior element, so that the loop goes on among its siblings and not
            // among its children.
            xml.Leave();
        }
        return true;
    }

    const std::vector<NCondition>& NBehaviorDefiner::GetConditions(std::string_view behavior) const
    {
        // Static, so that the reference returned for an unknown behaviour stays valid.
        static const std::vector<NCondition> none;
        const auto found = conditions.find(behavior);
        return found == conditions.end() ? none : found->second;
    }
}
