// The effects that a world keeps up to date until they say that they are done.
#pragma once

#include "engine/Forward.h"
#include "scenegraph/NiPointer.h"
#include "scenegraph/NiRefObject.h"

#include <vector>

class NEffect : public NiRefObject
{
public:
    virtual void Update(NiMeshUpdateProcess& process) = 0;
    virtual void OnFinished() {}

    bool IsFinished() const { return finished; }
    void Finish() { finished = true; } // it leaves in the next update

private:
    bool finished = false;
};

class NEffectManager
{
public:
    void Add(NEffect* effect) { effects.push_back(effect); }
    void Update(NiMeshUpdateProcess& process);
    void Clear() { effects.clear(); }

private:
    std::vector<NiPointer<NEffect>> effects;
};
