// A small model that a window shows beside its controls: where somebody stands, or that the others are waited for.
#pragma once

#include "core/Geometry.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiPointer.h"

class CDUIDialog;

class MarkerModel
{
public:
    void Load(const char* file, float size); // of one that does not exist nothing is seen
    void ShowAt(CDUIDialog& window, Point place);
    void Hide(CDUIDialog& window);
    void Turn(float angle) const;

private:
    NiPointer<NiNode> node;
    bool shown = false;
};
