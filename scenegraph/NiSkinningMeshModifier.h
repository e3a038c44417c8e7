#pragma once

#include "scenegraph/NiAVObject.h"

// Work on a mesh's data that its file asks for.
class NiMeshModifier : public NiObject
{
    NI_ABSTRACT(NiMeshModifier, NiObject);

public:
    void Stream(NiArchive&) override;

protected:
    std::vector<uint16_t> submitPoints = { 0x8020 }, completePoints = { 0x8040 };
};

// Lets bones carry a mesh's vertices. The bones' world places lead straight to the vertices' world places: the mesh's
// own transform plays no part.
class NiSkinningMeshModifier : public NiMeshModifier
{
    NI_OBJECT(NiSkinningMeshModifier, NiMeshModifier);

public:
    static constexpr size_t kMaxBones = 256;

    NiSkinningMeshModifier() = default;
    NiSkinningMeshModifier(NiAVObject* rootParent, std::vector<NiAVObject*> bones, std::vector<NiTransform> skinToBone);

    size_t GetBoneCount() const { return bones.size(); }
    const NiTransform& GetSkinToBone(size_t index) const { return skinToBone[index]; }

    // A part from another file is bound to a skeleton by the names of its bones. False when one is missing.
    void ClearBones();
    bool BindBones(NiAVObject* skeletonRoot);

    // Three rows of four for each bone: a row's product with (x, y, z, 1) is one coordinate in the world. Answers their
    // number; there must be room for twelve floats a bone.
    size_t GetPalette(float* rows) const;
    NiBound GetWorldBound() const; // empty without bone bounds

    std::vector<NiBound> boneBounds; // in each bone's space; the mesh's bound follows the movement with them

    void Stream(NiArchive&) override;
    void OnLoaded() override;

protected:
    void RedirectLinks(NiLinkMap& links) override;

private:
    void KeepNames();

    NiAVObject* skeletonRoot = nullptr;
    NiTransform rootParentToSkin;
    std::vector<NiAVObject*> bones;
    std::vector<NiFixedString> boneNames;
    std::vector<NiTransform> skinToBone;
    bool software = false;
};
