/*
 * A node that keeps the number of one child and overrides bound, update, culling and streaming of
 * its base.
 */
#pragma once

#include "scenegraph/NiNode.h"

// Shows one of its children, or none.
class NiSwitchNode : public NiNode
{
    NI_OBJECT(NiSwitchNode, NiNode);

public:
    static constexpr int32_t kNone = -1;

    int32_t GetIndex() const { return index; }
    void SetIndex(int32_t value) { index = value; }
    // Null for kNone and other negative numbers; a number past the last child is left to GetAt.
    NiAVObject* GetActiveChild() const { return index < 0 ? nullptr : GetAt(size_t(index)); }
    bool IsUpdatingOnlyActive() const { return updateOnlyActive; }

    void UpdateNodeBound() override;
    void UpdateDownward(NiMeshUpdateProcess& process) override;
    void OnVisible(NiCullingProcess& process) override;
    void Stream(NiArchive&) override;

private:
    int32_t index = 0;
    bool updateOnlyActive = true, updateControllers = false;
};
