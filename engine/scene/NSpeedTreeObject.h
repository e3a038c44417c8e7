// A tree: the same plant in several models, from the finest to the plainest, of which one shows. Its file names them:
//
//     <SpeedTree><Level Model="Oak.nif"/><Level Model="OakFar.nif"/></SpeedTree>
//
// LoadTree (engine/render/ModelLoading.h) makes one. The wind moves it in the vertex shader.
#pragma once

#include "scenegraph/NiLODNode.h"

class NSpeedTreeObject : public NiLODNode
{
    NI_OBJECT(NSpeedTreeObject, NiLODNode);

public:
    bool Load(const char* path);
    void OnVisible(NiCullingProcess& process) override;

private:
    void MeasureModel(); // as the extra data "SpeedTreeMinMax": width, height and depth
};
