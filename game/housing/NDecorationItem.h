// Furniture: a model from the library of doodads that stands on a surface.
#pragma once

#include "game/housing/NDecoration.h"
#include "scenegraph/NiNode.h"

namespace DECSYS
{
    class NDecorationItem final : public NDecoration
    {
    public:
        NDecorationItem(NDecorationSystem& system, const NDecorationSpec& spec, NiPointer<NiNode> model, uint32_t key);
        ~NDecorationItem() override;

        EditorKind GetEditorKind() const override { return EditorKind::Placement; }
        NiAVObject* GetNode() const override { return node; }
        uint32_t GetUniqueId() const override { return key; }
        void OnCreated() override;
        bool AttachToSpace(NDecorationSpace& newSpace) override;
        void DetachFromSpace() override;

        // In the coordinates of the surface on which it stands, or that is given.
        bool SetPosition(const NiPoint3& position, const NDecorationSpace* on = nullptr);
        bool SetRotation(float radians, const NDecorationSpace* on = nullptr);
        const NiPoint3& GetPosition() const { return position; }
        float GetRotation() const { return rotation; }

        void HangOn(NiNode& parent); // without standing there
        void KeepOwnSize();          // whatever the size of what carries it
        float GetBaseScale() const { return baseScale; }
        NiNode* GetConnector() const { return connector; } // carries all that is seen of it

    private:
        void FindConnector();

        const NiPointer<NiNode> node;
        NiPointer<NiNode> connector;
        uint32_t key;
        float baseScale;
        NiPoint3 position;
        float rotation = 0;
    };
}
