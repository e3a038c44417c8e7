/*
 * Collects models below the block's own root while it loads, gives them to their instances in
 * AttachRoot, and takes both out of the scene again in ReleaseInstanceModels, after which
 * CreateRoot can start anew.
 */
#include "engine/scene/NDoodadInstBlock.h"

#include "core/Format.h"
#include "engine/scene/NDoodadInstObject.h"

#include <algorithm>

NiNode* NDoodadInstBlock::CreateRoot()
{
    root = new NiNode;
    root->SetName(Format("DoodadBlock(%d,%d)", key.x, key.y).c_str());
    return root;
}

void NDoodadInstBlock::AttachInstModel(NDoodadInstObject& instance, NiAVObject* model)
{
    root->AttachChild(model, true);
    built.push_back({ &instance, model });
}

void NDoodadInstBlock::AttachRoot(NiNode& parent)
{
    for (const Built& entry : built)
    {
        entry.instance->SetModel(entry.model);
        shown.push_back(entry.instance);
    }
    built.clear();
    // Later calls bring only the newly built models; the root keeps its place.
    if (root && !root->GetParent())
        parent.AttachChild(root, true);
}

void NDoodadInstBlock::ReleaseInstanceModels()
{
    // Models not yet handed over count too, so that their instances' claims are given back.
    for (const Built& entry : built)
        shown.push_back(entry.instance);
    built.clear();
    for (NDoodadInstObject* instance : shown)
        if (std::find(instances.begin(), instances.end(), instance) != instances.end()) // it may be gone by now
            instance->ReleaseModel();
    shown.clear();
    if (root && root->GetParent())
        root->GetParent()->DetachChild(root);
    root = nullptr;
}
