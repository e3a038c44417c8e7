// Where the texts over a character's head stand, measured on its model. Texts are laid out in the model's own units, 40
// to one of the world.
#pragma once

#include "engine/Char3DKey.h"
#include "engine/Forward.h"

class NCharManager;

inline constexpr float kTextUnits = 40;

struct HeadAnchor
{
    float scale = 0;          // of the character; 0: it has no model yet
    float height = 0;         // of the name over the feet
    float raised = 0;         // … when something else stands below it
    NiNode* holder = nullptr; // of a model given
};

// A model of its own is measured in place of the one that the character system knows.
HeadAnchor MeasureHead(Char3DKey character, NiAVObject* model = nullptr);

// Hangs a text on the character, upright and as large as over any other.
bool HangOverHead(Char3DKey character, const HeadAnchor& anchor, NiNode& text);
void TakeFromHead(NiNode& text);

// Texts have their size in the world; but those close to the camera would cover the view, and nobody could read those
// far away.
float SizeOverHead(const NiPoint3& place);
