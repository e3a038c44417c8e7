// What the tables say of a kind of decoration: on which surfaces it may be, what can be done with it, and what it does
// for who uses it.
#pragma once

#include "game/housing/Property.h"
#include "game/housing/SpaceKind.h"

#include <map>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace DECSYS
{
    struct BehaviorKind;
    struct NMethod;

    struct NDecorationSpec
    {
        int32_t id = 0;
        std::vector<const NMethod*> methods;
        std::vector<SpaceKind> spaces; // the first is its own
        uint32_t zones = 0;
        std::vector<const BehaviorKind*> behaviors;
        std::vector<std::shared_ptr<const NProperty>> properties;

        SpaceKind GetSpaceKind() const { return spaces.empty() ? SpaceKind::None : spaces[0]; }
        bool HasMethod(std::string_view shortName) const;
    };

    class NDecorationSpecManager
    {
    public:
        bool LoadDefaultMethods(std::u16string_view path); // what all that stands on a kind of surface can do

        // Texts as the furniture table has them: "Rotation,Highlight", "FT", "A", "MenuAndSeating", "Range=2.5;…".
        const NDecorationSpec* Register(int32_t id, std::string_view methods, std::string_view spaces,
            std::string_view zones, std::string_view behaviors, std::string_view properties); // null: known already
        const NDecorationSpec* Find(int32_t id) const;
        NDecorationSpec& Get(int32_t id);                               // an empty one for an unknown kind
        void AddSpaceKind(NDecorationSpec& spec, SpaceKind kind) const; // and what all there can do

    private:
        void AddMethod(NDecorationSpec& spec, std::string_view name) const;

        std::map<int32_t, NDecorationSpec> specs;
        std::map<SpaceKind, std::vector<std::string>> defaultMethods;
    };
}
