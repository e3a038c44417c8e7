#pragma once

#include "scenegraph/NiSwitchNode.h"

// What an NiLODNode chooses its child by.
class NiLODData : public NiObject
{
    NI_ABSTRACT(NiLODData, NiObject);

public:
    // The child to show from a place; the camera's share of the picture comes in as the tangent of half its view.
    virtual int32_t ChooseLevel(const NiAVObject& node, const NiPoint3& eye, float lodAdjust) const = 0;
};

class NiRangeLODData : public NiLODData
{
    NI_OBJECT(NiRangeLODData, NiLODData);

public:
    struct Range
    {
        float nearest = 0, farthest = 0;
    };
    NiPoint3 center; // in the node's space
    std::vector<Range> ranges;

    int32_t ChooseLevel(const NiAVObject& node, const NiPoint3& eye, float lodAdjust) const override;
    void Stream(NiArchive&) override;
};

class NiScreenLODData : public NiLODData
{
    NI_OBJECT(NiScreenLODData, NiLODData);

public:
    NiBound bound, worldBound;
    std::vector<float> proportions; // falling: child i shows while the bound covers at least that share

    int32_t ChooseLevel(const NiAVObject& node, const NiPoint3& eye, float lodAdjust) const override;
    void Stream(NiArchive&) override;
};

// Shows the child that fits the distance to the camera that culls.
class NiLODNode : public NiSwitchNode
{
    NI_OBJECT(NiLODNode, NiSwitchNode);

public:
    NiLODData* GetData() const { return data; }
    void SetData(NiLODData* value) { data = value; }

    // A fixed level, beyond the last child the last; below 0 the distance decides again. The static form holds for all.
    void SetLevel(int32_t value) { level = value; }
    int32_t GetLevel() const { return level; }

    // Without a child to show it still takes its place: the camera that comes near must find it.
    void UpdateNodeBound() override;
    void UpdateDownward(NiMeshUpdateProcess& process) override;
    void OnVisible(NiCullingProcess& process) override;
    void Stream(NiArchive&) override;

private:
    NiPointer<NiLODData> data;
    int32_t level = -1;
};
