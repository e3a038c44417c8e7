// The effects over the finished scene, one after the other. The scene is drawn between the two calls.
#pragma once

#include "engine/render/GrayScale.h"
#include "engine/render/HDRScene.h"
#include "engine/render/SceneTrail.h"

#include <vector>

class NPostProcessManager
{
public:
    HDRScene& GetHDRScene() { return hdrScene; }
    GrayScale& GetGrayScale() { return grayScale; }
    SceneTrail& GetSceneTrail() { return sceneTrail; }

    void OnRenderFrameStart(float time);
    void OnRenderFrameEnd();

private:
    HDRScene hdrScene;
    GrayScale grayScale;
    SceneTrail sceneTrail;
    std::vector<PostProcessEffect*> shown; // in this frame
};

NPostProcessManager* GetPostProcessManager(); // null while there is no renderer
void DestroyPostProcessManager();
