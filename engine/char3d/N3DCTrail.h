// The ribbon that a swung weapon leaves in the air. It follows the markers "TRAIL" on the weapon, two or more, and
// fades towards its old end. The weapon's copies get trails of their own.
#pragma once

#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiTexture.h"
#include "scenegraph/NiTimeController.h"

#include <array>

class N3DCTrail : public NiTimeController
{
    NI_OBJECT(N3DCTrail, NiTimeController);

public:
    // Hangs a trail, still switched off, below the last of the weapon's markers. False: there are fewer than two.
    static bool Create(NiAVObject& weapon, NiTexture* texture);

    void SetEmitting(bool on);
    bool HasRibbon() const { return !samples.empty(); }
    const NiMesh* GetMesh() const { return mesh; } // null before the first swing

    void Update(float time) override;
    bool IsTargetKind(const NiObject& object) const override { return NiCast<NiNode>(&object); }

protected:
    void RedirectLinks(NiLinkMap& links) override;

private:
    static constexpr size_t kMaxMarkers = 32;
    struct Row // across the ribbon
    {
        float time;
        std::array<NiPoint3, kMaxMarkers> places; // in the world
    };

    void BuildMesh();
    void Capture(float time);
    void Fade(float time);
    void Draw();

    std::vector<NiAVObject*> markers;
    NiPointer<NiTexture> texture;
    NiMesh* mesh = nullptr;             // hangs on the target
    std::vector<Row> captures, samples; // the oldest first
    NiColor colour = NiColor::White();
    float lastCapture = kUnsetTime, lastFade = 0, headAlpha = 0;
    bool emitting = false;
};
