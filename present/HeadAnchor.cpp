/*
 * Measures how high a name stands over a figure and hangs texts there. MeasureHead reads the
 * heights of named nodes, adds what MeasureRider finds for a mount and turns the result into text
 * units. HangOverHead needs the anchor that it returns, and TakeFromHead undoes the hanging.
 */
#include "present/HeadAnchor.h"

#include "engine/scene/NCameraController.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "scenegraph/NiNode.h"

#include <algorithm>
#include <cmath>

static constexpr const char* kFeet = "ROOT";
static constexpr const char* kName = "NAMEDM1";
static constexpr const char* kRaisedName = "NAMEDM2";
static constexpr const char *kSeat = "RIDEDM", *kMiddle = "CENTERDM1"; // which sits on it

// Leaves the height alone when the node is missing, so callers put their fallback in it first. If
// a model is given, only its own nodes count.
static bool HeightOf(NCharManager& models, Char3DKey character, NiAVObject* model, const char* node, float& height)
{
    NiPoint3 place;
    const NiAVObject* const own = model ? model->GetObjectByName(node) : nullptr;
    if (own)
        place = own->GetWorldTranslate();
    const bool found = model ? own != nullptr : models.GetCharNodePosition(character, node, place);
    if (found)
        height = place.z;
    return found;
}

HeadAnchor MeasureHead(Char3DKey character, Char3DKey mount, NiAVObject* model)
{
    NCharManager* const models = FiguresOf(character);
    const NiNode* const root = models ? models->GetCharRootNode(character) : nullptr;
    HeadAnchor anchor;
    // A scale of 0 would be divided by below; the empty anchor returned here is refused by
    // HangOverHead.
    if (!root || root->GetScale() == 0)
        return anchor;
    anchor.scale = root->GetScale();

    NiPoint3 upper, lower;
    models->GetCharBounds(character, upper, lower);
    float feet = lower.z, name = upper.z;
    HeightOf(*models, character, model, kFeet, feet);
    HeightOf(*models, character, model, kName, name);
    // Starting from the name makes the difference 0 for a figure without the second node.
    float raised = name;
    HeightOf(*models, character, model, kRaisedName, raised);
    const RiderHead seated = mount.IsNone() ? RiderHead() : MeasureRider(*models, character, mount);
    // The figure's scale is taken out, since it acts on the text's place again: 1.8 over the feet
    // are 72 units at scale 1 and 36 at scale 2.
    const float units = kTextUnits / anchor.scale;
    anchor.height = (name - feet + seated.lift) * units;
    anchor.raised = anchor.height + std::max(raised - name, seated.raise) * units;
    anchor.holder = model ? NiCast<NiNode>(model->GetObjectByName(kFeet)) : nullptr;
    return anchor;
}

RiderHead MeasureRider(NCharManager& models, Char3DKey rider, Char3DKey mount)
{
    const auto heightOf = [&](Char3DKey figure, const char* node, float otherwise)
    {
        NiPoint3 place;
        return models.GetCharNodePosition(figure, node, place) ? place.z : otherwise;
    };
    NiPoint3 upper, lower, back, feet;
    models.GetCharBounds(rider, upper, lower);
    models.GetCharBounds(mount, back, feet);
    const float seat = heightOf(mount, kSeat, back.z), usual = heightOf(mount, kName, seat);
    // The rider's middle is set on the seat. With the seat at 1.5, his name at 2 and his middle at
    // 1, his own height is 2.5; a mount's name at 3 wins and gives a lift of 0.5, one at 2.2 loses
    // and gives 0.
    const float own = seat + heightOf(rider, kName, upper.z) - heightOf(rider, kMiddle, (upper.z + lower.z) / 2);
    const float name = std::max(usual, own);
    return { .height = name - heightOf(mount, kFeet, feet.z),
        .lift = name - own,
        .raise = heightOf(mount, kRaisedName, usual) - usual };
}

bool HangOverHead(Char3DKey character, const HeadAnchor& anchor, NiNode& text)
{
    NCharManager* const models = FiguresOf(character);
    if (!models || anchor.scale == 0)
        return false;
    text.SetScale(anchor.holder ? 1 : std::abs(1 / anchor.scale));
    if (!anchor.holder)
        return models->AttachToNamedNode(character, kFeet, &text);
    anchor.holder->AttachChild(&text, true);
    // The text was attached past the figures' manager, so it has to be told.
    models->NotifyNodeAttached(character, &text);
    return true;
}

void TakeFromHead(NiNode& text)
{
    if (NiNode* const holder = text.GetParent())
        holder->DetachChild(&text);
}

float SizeOverHead(const NiPoint3& place)
{
    constexpr float near = 12, far = 18, largest = 2;
    const NWorldManager* const world = GetCurrentWorldManager();
    const float distance = world ? Point3Distance(world->GetCamera().GetEye(), place) : near;
    // Below 12 the size shrinks with the distance, to 0.5 at 6; from 12 to 18 it is 1; beyond, it
    // grows to 1.5 at 27 and stays at 2 from 36 on. Without a world the distance counts as 12,
    // which gives 1.
    return distance < near ? std::max(distance / near, 0.1f) : std::clamp(distance / far, 1.f, largest);
}
