// Finds the character or doodad under the mouse.
#pragma once

#include "engine/Forward.h"
#include "engine/scene/PickRecord.h"

#include <cstdint>

class N3DSelector
{
public:
    // A manager that adds what the ray hits of its own.
    class CallbackObject
    {
    public:
        virtual ~CallbackObject() = default;
        virtual bool PickTest(NiPick& pick, const NiPoint3& origin, const NiPoint3& direction, bool flag) = 0;
        bool enabled = true;
    };

    bool PickAt(NiCamera* camera, int32_t x, int32_t y); // at most 15 times a second
    const PickRecord& GetCurrentPick() const { return current; }
    void SetKindFilter(uint32_t kinds) { kindFilter = kinds; }
    void AddCallbackObject(CallbackObject* object);
    void Reset();

private:
    PickRecord current;
    uint32_t kindFilter = 0;
};
