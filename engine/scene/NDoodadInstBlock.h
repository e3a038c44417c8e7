// The doodads that stand on one terrain block. A loader builds their models below a root of their own; the main thread
// then takes the whole into the scene.
#pragma once

#include "engine/CellKey.h"
#include "scenegraph/NiNode.h"

#include <vector>

class NDoodadInstObject;

class NDoodadInstBlock
{
public:
    void Init(CellKey blockKey) { key = blockKey; }
    CellKey GetKey() const { return key; }

    void AddInstance(NDoodadInstObject* instance) { instances.push_back(instance); }
    bool RemoveInstance(NDoodadInstObject* instance) { return std::erase(instances, instance) > 0; }
    const std::vector<NDoodadInstObject*>& GetInstances() const { return instances; }

    NiNode* CreateRoot();
    NiNode* GetRoot() const { return root; } // null while the block is not loaded
    void AttachInstModel(NDoodadInstObject& instance, NiAVObject* model);
    // Main thread: gives each instance its model, and the root its place in the scene.
    void AttachRoot(NiNode& parent);
    void ReleaseInstanceModels(); // main thread

private:
    struct Built
    {
        NDoodadInstObject* instance;
        NiPointer<NiAVObject> model;
    };

    CellKey key;
    std::vector<NDoodadInstObject*> instances;
    std::vector<Built> built; // since the root was last attached
    std::vector<NDoodadInstObject*> shown;
    NiPointer<NiNode> root;
};
