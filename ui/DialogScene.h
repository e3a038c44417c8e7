// The models that a dialog shows: a scene of its own, seen from the front in pixels. It draws where the dialog stands.
#pragma once

#include "core/Geometry.h"
#include "scenegraph/NiNode.h"

class DialogScene
{
public:
    DialogScene();

    void Attach(NiAVObject& object);
    void Detach(NiAVObject& object);
    bool IsEmpty() const;
    static void Place(NiAVObject& object, Point pixels); // from the dialog's corner

    // Instead of the background picture. False when the file holds no scene.
    bool LoadBackground(const char* path, int32_t number);
    void RemoveBackground();
    bool HasBackground() const { return background; }
    int32_t GetBackgroundNumber() const { return backgroundNumber; } // -1: none

    bool Draw(Point corner); // false when there is nothing, or nothing to draw with

    Point offset;         // of all models from the dialog's corner
    Rect viewport;        // from the corner
    bool clipped = false; // … and nothing shows outside

private:
    NiPointer<NiNode> root;
    NiPointer<NiAVObject> background;
    int32_t backgroundNumber = -1;
};
