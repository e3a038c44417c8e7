// The side of a decoration that is used: what it does, the places on it, and who is there.
#pragma once

#include "scenegraph/NiAVObject.h"

#include <memory>
#include <string_view>
#include <vector>

namespace DECSYS
{
    class NActor;
    class NBehavior;
    class NDecoration;

    class NEntity
    {
    public:
        explicit NEntity(NDecoration& decoration); // with the behaviours of its spec
        ~NEntity();

        NDecoration& GetDecoration() const { return decoration; }
        float GetRadius() const;
        NiPoint3 GetCenter() const;
        NiPoint3 GetWorldTranslation() const;

        // False: there is no place left, and the actor stays where he is.
        bool AttachActor(NActor& actor);
        bool DetachActor(NActor& actor);
        void CollectInteractionNodes(); // "HDINTERACTION…" in the model
        size_t GetFreePlaces() const;

        NBehavior* GetCurrentBehavior() const { return current; }
        std::string_view GetCurrentBehaviorName() const; // "MenuAndSeating"
        NBehavior* FindBehavior(std::string_view shortName) const;
        NBehavior& AddBehavior(std::unique_ptr<NBehavior> behavior); // the first one becomes current
        bool SetCurrentBehavior(std::string_view shortName);
        void SelectFirstBehavior();
        bool RunBehavior(std::string_view shortName, NActor& actor); // without its conditions

    private:
        struct Place
        {
            NiPointer<NiAVObject> node;
            NActor* actor = nullptr;
        };
        NDecoration& decoration;
        std::vector<Place> places;
        std::vector<std::unique_ptr<NBehavior>> behaviors;
        NBehavior* current = nullptr;
    };
}
