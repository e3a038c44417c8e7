/*
 * Implements the nodes that choose, turn or mark what is below them. A switch node limits bound
 * and visibility, and if so set also updates, to its active child; an LOD node builds on that and
 * chooses the child when it is visited in culling. Billboards turn to the camera, and sort
 * adjusting nodes mark their objects, before the inherited visit goes on. Choosing and turning
 * come after the scene's regular update, so the LOD node and the billboard start a further update
 * for what they changed.
 */
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiBillboardNode.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiLODNode.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiSortAdjustNode.h"
#include "scenegraph/NiStream.h"

#include <atomic>
#include <cmath>

NI_STREAMABLE(NiNode);
NI_STREAMABLE(NiSwitchNode);
NI_STREAMABLE(NiLODNode);
NI_STREAMABLE(NiRangeLODData);
NI_STREAMABLE(NiScreenLODData);
NI_STREAMABLE(NiBillboardNode);
NI_STREAMABLE(NiSortAdjustNode);

// --- NiSwitchNode ---

void NiSwitchNode::UpdateNodeBound()
{
    // With no active child the bound stays at its default, and children that are not shown add
    // nothing to it.
    worldBound = {};
    if (const NiAVObject* child = GetActiveChild())
        worldBound = child->GetWorldBound();
}

void NiSwitchNode::UpdateDownward(NiMeshUpdateProcess& process)
{
    if (!updateOnlyActive)
    {
        // The inherited pass also takes in children that are not shown, so the bound is afterwards
        // set again from the active one.
        Super::UpdateDownward(process);
        UpdateNodeBound();
        return;
    }
    // Calls NiAVObject directly to pass over the walk through all children; then the active child
    // alone is updated. In a selective update it also needs its kSelectiveUpdate flag.
    NiAVObject::UpdateDownward(process);
    if (const NiPointer<NiAVObject> child = GetActiveChild())
        if (!process.IsSelective() || child->HasFlag(kSelectiveUpdate))
            child->UpdateDownward(process);
    UpdateNodeBound();
}

void NiSwitchNode::OnVisible(NiCullingProcess& process)
{
    if (NiAVObject* child = GetActiveChild())
        process.Visit(*child);
}

void NiSwitchNode::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Flags().Bit(updateOnlyActive, 0).Bit(updateControllers, 1);
    io(index);
}

// --- NiLODNode ---

void NiLODNode::UpdateNodeBound()
{
    // While no level is active, the bound covers the children as in a plain node. An empty bound
    // could keep the node from being visited, and it is the visit that chooses a level.
    if (GetActiveChild())
        Super::UpdateNodeBound();
    else
        NiNode::UpdateNodeBound();
}

void NiLODNode::UpdateDownward(NiMeshUpdateProcess& process)
{
    if (GetActiveChild())
        Super::UpdateDownward(process);
    else
        NiNode::UpdateDownward(process);
}

void NiLODNode::OnVisible(NiCullingProcess& process)
{
    int32_t chosen = GetIndex();
    // A fixed level goes before the camera's choice and is held to the last child: level 5 with
    // three children shows child 2.
    if (level >= 0)
        chosen = std::min(level, int32_t(GetChildCount()) - 1);
    else if (const NiCamera* camera = process.GetCamera(); camera && data)
        chosen = data->ChooseLevel(*this, camera->GetWorldTranslate(), camera->GetLodAdjust());
    if (chosen != GetIndex())
    {
        SetIndex(chosen);
        // A child that was not shown has not been updated either.
        if (NiAVObject* child = GetActiveChild(); child && IsUpdatingOnlyActive())
        {
            NiMeshUpdateProcess update;
            child->Update(update);
        }
    }
    Super::OnVisible(process);
}

void NiLODNode::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Ref(data);
}

int32_t NiRangeLODData::ChooseLevel(const NiAVObject& node, const NiPoint3& eye, float lodAdjust) const
{
    // The distance grows with lodAdjust, the ranges with the node's scale. A range from 0 to 10 at
    // scale 2 ends at 20, which a lodAdjust of 2 reaches at a true distance of 10. The near end
    // belongs to a range and the far end does not, so ranges that touch do not overlap; outside
    // them all, no child is chosen.
    const float distance = (eye - node.GetWorld() * center).Length() * lodAdjust;
    for (size_t i = 0; i < ranges.size(); i++)
        if (distance >= ranges[i].nearest * node.GetWorldScale() &&
            distance < ranges[i].farthest * node.GetWorldScale())
            return int32_t(i);
    return NiSwitchNode::kNone;
}

void NiRangeLODData::Stream(NiArchive& io)
{
    io(center);
    io.List(ranges, [&](Range& range) { io(range.nearest)(range.farthest); });
}

int32_t NiScreenLODData::ChooseLevel(const NiAVObject& node, const NiPoint3& eye, float lodAdjust) const
{
    const NiBound placed = bound.Transformed(node.GetWorld());
    const float distance = (eye - placed.center).Length() * lodAdjust;
    // A radius of 5 at distance 20 gives 0.25. At the very center there is nothing to divide by,
    // and the share counts as 1.
    const float share = distance > 0 ? placed.radius / distance : 1;
    // The first proportion that is reached wins, so they should fall from one to the next. With
    // 0.5 and 0.2, a share of 0.3 gives level 1, and 0.1 gives level 2, one past the list.
    for (size_t i = 0; i < proportions.size(); i++)
        if (share >= proportions[i])
            return int32_t(i);
    return int32_t(proportions.size());
}

void NiScreenLODData::Stream(NiArchive& io)
{
    io(bound)(worldBound);
    io.List(proportions);
}

// --- NiBillboardNode ---

void NiBillboardNode::OnVisible(NiCullingProcess& process)
{
    // Turned first, so that the visit below meets the children with their new transforms.
    if (process.GetCamera())
        TurnToCamera(*process.GetCamera());
    Super::OnVisible(process);
}

void NiBillboardNode::TurnToCamera(const NiAVObject& camera)
{
    // The model's front is its z axis, its up the y axis.
    const bool toCenter = mode == Mode::FaceCenter || mode == Mode::FaceCenterRigid;
    // Either toward the camera's place, or straight against its view, which runs along the first
    // column of its rotation.
    NiPoint3 front =
        toCenter ? camera.GetWorldTranslate() - GetWorldTranslate() : -camera.GetWorldRotate().GetColumn(0);
    // A camera exactly at the node's place gives no direction; the node keeps the rotation it has.
    if (front.Unitize() == 0)
        return;

    // A rotation other than the one set here last came from elsewhere, such as an animation, and
    // becomes the new resting pose. Without this test each turn would build on the turn before.
    if (GetRotate() != turned)
        resting = GetRotate();
    const NiMatrix3 above = GetParent() ? GetParent()->GetWorldRotate() : NiMatrix3(), unturned = above * resting;
    NiPoint3 up;
    switch (mode)
    {
        case Mode::TurnAboutUp:
        case Mode::TurnAboutZ:
        {
            // About the node's own standing axis: only the direction's part across it counts.
            const int axis = mode == Mode::TurnAboutUp ? 1 : 2;
            const NiPoint3 standing = unturned.GetColumn(axis);
            // Takes away the part along the axis: (0.6, 0.8, 0) about a standing (0, 1, 0) leaves
            // (0.6, 0, 0), which becomes (1, 0, 0). Seen straight along the axis nothing is left,
            // and the node stays as it is.
            front = front - standing * front.Dot(standing);
            if (front.Unitize() == 0)
                return;
            up = standing;
            break;
        }
        case Mode::FaceCameraRigid:
        case Mode::FaceCenterRigid: up = camera.GetWorldRotate().GetColumn(1); break;
        default: up = unturned.GetColumn(1); break;
    }
    NiPoint3 right = up.Cross(front);
    // When up and front lie on one line they give no side direction, so the camera's own third
    // axis is used.
    if (right.Unitize() == 0)
        right = camera.GetWorldRotate().GetColumn(2);
    // Crossing front with right gives an up that stands square to both, even if the one chosen
    // above leaned. With TurnAboutZ the z axis is the standing one, so the front goes to minus y.
    const NiMatrix3 world = mode == Mode::TurnAboutZ ? NiMatrix3::FromColumns(right, -front, up)
                                                     : NiMatrix3::FromColumns(right, front.Cross(right), front);
    // From world to local: the transpose of a rotation is its inverse, so it takes the parent's
    // turn back out.
    turned = above.Transpose() * world;
    if (turned == GetRotate())
        return;
    SetRotate(turned);
    NiMeshUpdateProcess update;
    Update(update);
}

void NiBillboardNode::Stream(NiArchive& io)
{
    Super::Stream(io);
    uint16_t stored = uint16_t(mode);
    io(stored);
    // The mode is in the low three bits and the others are dropped. A value past TurnAboutZ
    // becomes FaceCamera.
    mode = (stored & 7) <= uint16_t(Mode::TurnAboutZ) ? Mode(stored & 7) : Mode::FaceCamera;
}

// --- NiSortAdjustNode ---

void NiSortAdjustNode::OnVisible(NiCullingProcess& process)
{
    // Done at each visit, so objects attached since the last one are marked too.
    if (mode == Mode::Off)
        NiForEach(this, [](NiAVObject& object) { object.SetNoSort(true); });
    Super::OnVisible(process);
}

void NiSortAdjustNode::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Enum<uint32_t>(mode, Mode::Off);
}
