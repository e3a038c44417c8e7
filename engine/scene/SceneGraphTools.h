// Small services over scene objects.
#pragma once

#include "scenegraph/NiAVObject.h"

class NiMesh;
class NiTexture;

NiAVObject* FindNodeWithName(NiAVObject* root, const char* name); // the first, depth first; null: none
bool SetWarFogMap(NiMesh& mesh, NiTexture& fog);                  // false: it has a dark map of its own
void BlendTextures(NiMesh& mesh, NiTexture* warFog);              // by its vertices' alpha; null: no fog
bool UseOwnMaterial(NiMesh& mesh); // of a special look, whose name alone is in its file; false: it has none
// Of all vertices, without the model's rotation. The cache keeps it with the model; forced, it is measured anew. The
// corner is that with the smallest x and z and the largest y.
NiPoint3 GetModelSize(NiAVObject* model, bool cache = false, bool force = false, NiPoint3* corner = nullptr);
