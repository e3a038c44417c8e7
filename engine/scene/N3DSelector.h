// Finds the character or doodad under the mouse, and keeps what is selected. What can be picked has an ancestor whose
// name tells its kind and number: "##13_4711".
#pragma once

#include "engine/scene/PickRecord.h"
#include "scenegraph/NiPick.h"

#include <cstdint>
#include <functional>
#include <vector>

class NiCamera;

class N3DSelector
{
public:
    struct PickFlags
    {
        bool characters = true, doodads = true;
    };

    // A manager that adds what the ray hits of its own.
    class CallbackObject
    {
    public:
        virtual bool PickTest(NiPick& pick, const NiPoint3& origin, const NiPoint3& direction, PickFlags flags) = 0;
        bool enabled = true;

    protected:
        ~CallbackObject() = default;
    };

    enum SelectOp : int32_t
    {
        kPickOnly,
        kSelect,
        kUnselect,
        kToggle,
    };
    enum KindFilter : uint32_t
    {
        kMapDoodads = 1,
        kPlacedDoodads = 2,
        kCharacters = 4,
    };

    N3DSelector();

    void AddCallbackObject(CallbackObject* object) { callbackObjects.push_back(object); }
    void SetKindFilter(uint32_t kinds) { kindFilter = kinds; }
    // May refuse a hit, or put another in its place: the rider for its mount.
    std::function<bool(PickRecord& record)> acceptPick;

    bool PickAt(const NiCamera& camera, int32_t x, int32_t y); // at most 15 times a second; false: too early
    void PickAndSelect(const NiCamera& camera, int32_t x, int32_t y, SelectOp op);
    const PickRecord& GetCurrentPick() const { return current; }

    void Mark(const PickRecord& record, SelectOp op);
    void ClearSelection() { selection.clear(); }
    const std::vector<PickRecord>& GetSelection() const { return selection; }
    void Reset();

    static bool ParseName(std::string_view name, PickRecord& out); // false: not such a name

private:
    void PickRay(const NiPoint3& origin, const NiPoint3& direction, SelectOp op);
    void PickScreen(const NiCamera& camera, int32_t x, int32_t y, SelectOp op);
    bool Offer(PickRecord record, SelectOp op);

    std::vector<CallbackObject*> callbackObjects;
    NiPick pick;
    PickRecord current;
    std::vector<PickRecord> selection;
    uint32_t kindFilter = kPlacedDoodads | kCharacters;
    double lastPick = -1;
};
