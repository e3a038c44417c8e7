// Draws one view of cltUIModelViewer by itself: a camera on a rig, and a picture over the screen.
#pragma once

#include "core/Geometry.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiRenderTargetGroup.h"

class ModelViewRenderer
{
public:
    ModelViewRenderer(NiNode* scene, Size size, float fitScale);

    void SetTurn(const NiMatrix3& rotation); // of the rig, about the model
    void SetDistance(float distance);
    void Aim(const NiPoint3& target);
    void Move(const NiPoint3& by);
    void PlaceRig(const NiPoint3& place);

    void RenderToPicture();
    void RenderToScreen(const Rect& area);
    void ShowPicture(const Rect& area) const;
    NiTexture* GetPicture() const { return ready ? target->GetTexture() : nullptr; }

private:
    void Render();

    NiPointer<NiNode> scene, rig, middle;
    NiPointer<NiCamera> camera;
    NiPointer<NiRenderTargetGroup> target;
    bool ready = false;
};
