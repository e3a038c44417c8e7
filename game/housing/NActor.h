// Somebody who uses furniture: where he is, and how he gets onto a chair and off it again.
#pragma once

#include "engine/Char3DKey.h"
#include "game/housing/Property.h"
#include "scenegraph/NiAVObject.h"

namespace DECSYS
{
    class NEntity;

    class NActor
    {
    public:
        virtual ~NActor();
        virtual float GetRadius() const = 0;
        virtual NiPoint3 GetCenter() const = 0;
        virtual NiPoint3 GetWorldTranslation() const = 0;
        virtual void AttachTo(NiAVObject& place) = 0;
        virtual void Detach() = 0;

        bool IsAttached() const { return entity; }
        NEntity* GetEntity() const { return entity; }
        void DetachFromEntity();
        int32_t GetCharID() const; // his place among the house's people; -1: none

        NPropertyList properties;

    private:
        friend class NEntity;
        NEntity* entity = nullptr;
    };

    // A character of the world in which houses are shown.
    class NCharHandleActor final : public NActor
    {
    public:
        explicit NCharHandleActor(Char3DKey character) : character(character) {}
        ~NCharHandleActor() override;

        float GetRadius() const override;
        NiPoint3 GetCenter() const override;
        NiPoint3 GetWorldTranslation() const override;
        void AttachTo(NiAVObject& place) override;
        void Detach() override;

    private:
        Char3DKey character;
        NiPoint3 placeBefore;
        float yawBefore = 0;
        bool isHeld = false;
    };
}
