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
    float raised = 0;         // … when a mount runs below it
    NiNode* holder = nullptr; // of a model given
};

// The mount is none for who stands. A model of its own is measured in place of the one that the character system knows.
HeadAnchor MeasureHead(Char3DKey character, Char3DKey mount, NiAVObject* model = nullptr);

// Who rides has his name where the mount has its own, but never below his head.
struct RiderHead // in the world's units
{
    float height = 0; // of the name over the mount's feet
    float lift = 0;   // … over where he would have it himself
    float raise = 0;  // … and how much further some carry him as they run
};
RiderHead MeasureRider(NCharManager& models, Char3DKey rider, Char3DKey mount);

// Hangs a text on the character, upright and as large as over any other.
bool HangOverHead(Char3DKey character, const HeadAnchor& anchor, NiNode& text);
void TakeFromHead(NiNode& text);

// Texts have their size in the world; but those close to the camera would cover the view, and nobody could read those
// far away.
float SizeOverHead(const NiPoint3& place);
