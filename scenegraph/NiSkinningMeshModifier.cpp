/*
 * Turns the world transforms of a skeleton's bones into matrix rows for skinning and into a bound
 * that moves with them. Bone pointers, names and skin-to-bone transforms are parallel lists: one
 * index means the same bone in each. Names are saved after loading and before pointers are cleared
 * or replaced, so that the bones can be found again by name.
 */
#include "scenegraph/NiSkinningMeshModifier.h"

#include "scenegraph/NiArchive.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiStream.h"

#include <algorithm>

NI_STREAMABLE(NiSkinningMeshModifier);

void NiMeshModifier::Stream(NiArchive& io)
{
    io.List(submitPoints);
    io.List(completePoints);
}

NiSkinningMeshModifier::NiSkinningMeshModifier(
    NiAVObject* root, std::vector<NiAVObject*> bones, std::vector<NiTransform> skinToBone)
    : skeletonRoot(root), bones(std::move(bones)), skinToBone(std::move(skinToBone))
{
    // Missing transforms become default ones and surplus ones are dropped. The parameters, already
    // moved from, hide the members of the same names, hence this->.
    this->skinToBone.resize(this->bones.size());
    for (const NiAVObject* bone : this->bones)
        boneNames.push_back(bone ? bone->GetName() : NiFixedString());
}

void NiSkinningMeshModifier::KeepNames()
{
    // Names outlive the bones, so that a part can find its place in another skeleton.
    boneNames.resize(bones.size());
    // A null bone keeps the name it had, so BindBones still works after ClearBones.
    for (size_t i = 0; i < bones.size(); i++)
        if (bones[i])
            boneNames[i] = bones[i]->GetName();
}

void NiSkinningMeshModifier::ClearBones()
{
    KeepNames();
    skeletonRoot = nullptr;
    bones.assign(bones.size(), nullptr);
}

bool NiSkinningMeshModifier::BindBones(NiAVObject* root)
{
    KeepNames();
    skeletonRoot = root;
    bool complete = root != nullptr;
    for (size_t i = 0; i < bones.size(); i++)
    {
        // The search goes on after a miss: the bones that are found are bound even when the answer
        // is false.
        bones[i] = root ? root->GetObjectByName(boneNames[i]) : nullptr;
        complete = complete && bones[i];
    }
    return complete;
}

size_t NiSkinningMeshModifier::GetPalette(float* rows) const
{
    // What hangs on a bone that this skeleton lacks goes with the one before it.
    const auto first = std::ranges::find_if(bones, [](const NiAVObject* bone) { return bone != nullptr; });
    // For bones (null, A, null, B) the carriers are 1, 1, 1, 3. With no bone at all the carrier
    // stays at the size, and default transforms are written.
    size_t carrier = size_t(first - bones.begin());
    for (size_t i = 0; i < bones.size(); i++)
    {
        if (bones[i])
            carrier = i;
        const NiTransform place =
            carrier < bones.size() ? bones[carrier]->GetWorld() * skinToBone[carrier] : NiTransform();
        for (int axis = 0; axis < 3; axis++)
        {
            for (int column = 0; column < 3; column++)
                *rows++ = place.rotation.m[axis][column] * place.scale;
            *rows++ = place.translation[axis];
        }
    }
    return bones.size() * 3;
}

NiBound NiSkinningMeshModifier::GetWorldBound() const
{
    NiBound bound;
    for (size_t i = 0; i < bones.size() && i < boneBounds.size(); i++)
        if (bones[i])
            bound.Merge(boneBounds[i].Transformed(bones[i]->GetWorld()));
    return bound;
}

void NiSkinningMeshModifier::RedirectLinks(NiLinkMap& links)
{
    links(skeletonRoot);
    for (NiAVObject*& bone : bones)
        links(bone);
}

void NiSkinningMeshModifier::Stream(NiArchive& io)
{
    Super::Stream(io);
    bool hasBounds = boneBounds.size() == bones.size();
    io.Flags().Bit(software, 0).Bit(hasBounds, 1);
    io.Link(skeletonRoot);
    io(rootParentToSkin);
    io.LinkList(bones);
    if (io.IsReading())
    {
        // The palette of a vertex program has 3 * 256 registers, three for each bone.
        if (bones.size() > kMaxBones)
            return io.Fail("a skin has too many bones");
        skinToBone.assign(bones.size(), {});
    }
    for (NiTransform& transform : skinToBone)
        io(transform);
    // Some writers set the flag without the bounds.
    if (io.IsReading() ? hasBounds && io.GetBytesLeft() >= 16 * bones.size() : hasBounds)
    {
        // When writing, the sizes already agree and this changes nothing.
        boneBounds.resize(bones.size());
        for (NiBound& bound : boneBounds)
            io(bound);
    }
}

void NiSkinningMeshModifier::OnLoaded() { KeepNames(); }
