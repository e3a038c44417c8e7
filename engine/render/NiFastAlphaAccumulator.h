// The order in which a 3D view is drawn: opaque geometry at once, see-through geometry from back to front when all is
// known. What stands between the camera and a character is drawn see-through for this frame.
#pragma once

#include "scenegraph/NiAccumulator.h"
#include "scenegraph/NiVisibleArray.h"

class NiAVObject;
class NiPropertyState;

class NiFastAlphaAccumulator : public NiAccumulator
{
    NI_ABSTRACT(NiFastAlphaAccumulator, NiAccumulator);

public:
    void StartAccumulating(const NiCamera* camera) override;
    void RegisterObjectArray(NiVisibleArray& array) override;
    void FinishAccumulating() override;
    // Blended, fading, or between the camera and a character.
    static bool IsSeeThrough(NiRenderObject& geometry, const NiPropertyState& properties);

    // Drawn after everything else.
    void AddItem(NiRenderObject& geometry) { items.push_back(&geometry); }

    bool honourNoSort = true; // of alpha properties

private:
    struct Entry
    {
        float depth;
        NiRenderObject* geometry;
    };
    void Sort();

    std::vector<Entry> sorted;
    std::vector<NiRenderObject*> hair, items;
    size_t drawn = 0;
};

// A scene of its own, outside the world's picture: a dialog's models, somebody's portrait.
void DrawSorted(const NiCamera& camera, NiAVObject& scene);

// Draws at once what hides all behind it. What can be seen through, or is painted over others, waits for its turn.
class NSolidFirst : public NiAccumulator
{
    NI_ABSTRACT(NSolidFirst, NiAccumulator);

public:
    void RegisterObjectArray(NiVisibleArray& array) override;
    NiVisibleArray& GetRest() { return rest; }

private:
    NiVisibleArray rest;
};
