// Goes with an update through the scene: the time, and work put off until later. One a thread.
#pragma once

#include "scenegraph/NiPointer.h"

#include <vector>

class NiMesh;

class NiMeshUpdateProcess
{
public:
    explicit NiMeshUpdateProcess(float time = 0, bool deferred = false);
    ~NiMeshUpdateProcess();

    float GetTime() const { return time; }
    void SetTime(float value) { time = value; }
    bool IsSelective() const { return selective; } // only objects that were marked as changing are visited
    void SetSelective(bool on) { selective = on; }
    uint8_t GetVisibility() const { return visibility; }
    void SetVisibility(uint8_t value) { visibility = value; }

    // Lets a mesh do its own work, such as moving particles: at once, or in FinishAll when the process is deferred.
    void Submit(NiMesh& mesh);
    void FinishAll();

private:
    friend class NiAVObject;
    friend class NiMesh;

    // Skinned meshes get their bounds when all bones of the updated subtree stand.
    std::vector<NiMesh*> skinned;
    float time;
    bool selective = false, deferred;
    uint8_t visibility = 0;
    std::vector<std::pair<NiPointer<NiMesh>, float>> waiting;
};
