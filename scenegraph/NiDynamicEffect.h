// Lights: something that changes how other objects are drawn.
#pragma once

#include "scenegraph/NiNode.h"

class NiDynamicEffect : public NiAVObject
{
    NI_ABSTRACT(NiDynamicEffect, NiAVObject);

public:
    ~NiDynamicEffect() override;

    bool IsOn() const { return on; }
    void SetOn(bool value) { on = value; }

    // All below these nodes is lit, but for what lies below the unaffected ones. Shows after UpdateEffects on the node.
    void AttachAffectedNode(NiNode* node);
    void DetachAffectedNode(NiNode* node);
    void DetachAllAffectedNodes();
    std::span<NiNode* const> GetAffectedNodes() const { return affected; }
    void AttachUnaffectedNode(NiNode* node);

    void UpdatePropertiesDownward(const NiPointer<NiPropertyState>&) override {}
    void UpdateEffectsDownward(const NiPointer<NiDynamicEffectState>&) override {}
    void Stream(NiArchive&) override;
    void OnLoaded() override;

protected:
    NiDynamicEffect() = default;
    NiDynamicEffect(const NiDynamicEffect&) = default;
    void CloneParts(NiCloningProcess&) override;
    void RedirectLinks(NiLinkMap& links) override;

private:
    friend class NiNode; // takes itself off both lists when it dies

    std::vector<NiNode*> affected, unaffected;
    std::vector<NiNode*> loadedAffected; // as a file names them, until all of it is read
    bool on = true;
};
