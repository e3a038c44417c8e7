// Draws the sky of a world round its camera: a dome with stars, clouds, sun and moon, or a box with a picture on each
// face; blended while one atmosphere follows another. Also says where the light comes from.
#pragma once

#include "scenegraph/NiCamera.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiSwitchNode.h"

class NAtmosphereManager;
class NiTexture;

class NAtmosphereDome
{
public:
    NAtmosphereDome(NAtmosphereManager& atmospheres, NiNode* skyModel, NiCamera& camera);

    void Update(float time, float dayTime); // once a frame, after the atmospheres
    NiSwitchNode* GetRoot() const { return root; }
    const NiPoint3& GetLightDirection() const { return lightDirection; } // in which it shines

private:
    void UpdateDome(float weight);
    void UpdateBox(float weight);

    NAtmosphereManager& atmospheres;
    const NiPointer<NiCamera> camera;
    NiPointer<NiSwitchNode> root;
    NiPointer<NiNode> sunNode;
    NiPointer<NiMesh> sphere, clouds, sun, moon, faces[6];
    NiPoint3 lightDirection{ 0, 0.7071f, -0.7071f };
};

// A rectangle of four corners: north-west, south-west, north-east, south-east of the texture.
NiPointer<NiMesh> CreateQuad(const NiPoint3 (&corners)[4], NiTexture* texture = nullptr);
NiPointer<NiMesh> CreatePlane(float width, float height, NiTexture* texture = nullptr); // round the origin, facing z
