#pragma once

#include "scenegraph/NiObject.h"
#include "scenegraph/NiVisibleArray.h"

class NiCamera;

// Decides the order of drawing. Set on the renderer, it receives what is to be drawn and draws it: at once, or sorted
// when the accumulation finishes.
class NiAccumulator : public NiObject
{
    NI_ABSTRACT(NiAccumulator, NiObject);

public:
    virtual void StartAccumulating(const NiCamera* value) { camera = value; }
    virtual void RegisterObjectArray(NiVisibleArray& array) = 0;
    virtual void FinishAccumulating() { camera = nullptr; }
    const NiCamera* GetCamera() const { return camera; }

protected:
    const NiCamera* camera = nullptr;
};
