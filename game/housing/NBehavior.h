// What a piece of furniture does for who uses it: opens a menu, offers a seat. It does so when all its conditions hold;
// the data say which.
#pragma once

#include "core/Registered.h"

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace DECSYS
{
    class NActor;
    class NBehavior;
    class NEntity;

    struct BehaviorKind
    {
        std::string_view name; // "Seating"
        std::unique_ptr<NBehavior> (*create)(NEntity& entity);
    };
    const BehaviorKind* FindBehaviorKind(std::string_view shortName); // null when unknown

    using NCondition = bool (*)(const NActor& actor, NEntity& entity);
    NCondition FindCondition(std::string_view shortName); // "LeftClick"; null when unknown

    class NBehavior
    {
    public:
        NBehavior(std::string_view name, NEntity& entity) : name(name), entity(entity) {}
        virtual ~NBehavior() = default;

        std::string_view GetName() const { return name; }
        bool Evaluate(NActor& actor); // when its conditions hold
        bool Run(NActor& actor);      // in any case
        virtual bool AreConditionsMet(const NActor& actor);

    protected:
        virtual bool Execute(NActor& actor) = 0;                      // false: it could not
        virtual std::string_view GetNextBehaviorName() { return {}; } // current after the player has run this one

        const std::string_view name;
        NEntity& entity;
    };

    // Offers several; the first whose conditions hold is run.
    class NCompositeBehavior : public NBehavior
    {
    public:
        NCompositeBehavior(std::string_view name, NEntity& entity, std::initializer_list<std::string_view> choices);

        bool AreConditionsMet(const NActor& actor) override;

    protected:
        bool Execute(NActor& actor) override;
        std::string_view GetNextBehaviorName() override;

    private:
        std::vector<NBehavior*> children; // the entity's
        NBehavior* selected = nullptr;
    };

    // For each behaviour the conditions under which it runs; without any it never does by itself.
    class NBehaviorDefiner
    {
    public:
        bool Load(std::u16string_view path);
        const std::vector<NCondition>& GetConditions(std::string_view behavior) const;

    private:
        std::map<std::string, std::vector<NCondition>, std::less<>> conditions;
    };
}
