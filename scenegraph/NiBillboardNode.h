#pragma once

#include "scenegraph/NiNode.h"

// Turns towards the camera that culls it.
class NiBillboardNode : public NiNode
{
    NI_OBJECT(NiBillboardNode, NiNode);

public:
    enum class Mode : uint16_t
    {
        FaceCamera, // the camera's plane, with the least turn
        TurnAboutUp,
        FaceCameraRigid,
        FaceCenter, // the camera's place
        FaceCenterRigid,
        TurnAboutZ,
    };

    Mode GetMode() const { return mode; }
    void SetMode(Mode value) { mode = value; }

    void OnVisible(NiCullingProcess& process) override;
    void Stream(NiArchive&) override;

private:
    void TurnToCamera(const NiAVObject& camera);

    Mode mode = Mode::FaceCamera;
    NiMatrix3 resting, turned; // as its maker or a curve turned it, and as it was turned last
};
