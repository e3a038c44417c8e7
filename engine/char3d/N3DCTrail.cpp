/*
 * Records where the weapon's markers are, smooths their path into rows and draws these as a strip
 * of triangles. Update drives it: Capture adds rows, Fade removes or dims them, BuildMesh makes
 * the mesh once when the first rows exist, and Draw rewrites its vertices. Rows are kept in world
 * space, so the node that holds the mesh is set each time to cancel the weapon's own movement. A
 * ribbon exists exactly while there are samples, and the steps after that check rely on it.
 */
#include "engine/char3d/N3DCTrail.h"

#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiStencilProperty.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiVertexColorProperty.h"
#include "scenegraph/NiZBufferProperty.h"

#include <algorithm>

// The mesh has room for this many rows. With 32 markers that makes 960 vertices, which 16-bit
// indices can reach.
static constexpr size_t kRows = 30;
static constexpr size_t kSteps = 6; // drawn rows for each capture
static constexpr float kCaptureInterval = 0.01f, kLifetime = 0.3f;
static constexpr float kHeadAlpha = 0.6f, kFadeSpeed = 10; // a second, once nothing new is emitted

// Nothing is attached until the markers have been checked, so a false return leaves the weapon as
// it was. The last marker must be a node, since the ribbon's root hangs on it.
bool N3DCTrail::Create(NiAVObject& weapon, NiTexture* texture)
{
    const NiPointer<N3DCTrail> trail = new N3DCTrail;
    NiForEach(&weapon,
        [&](NiAVObject& object)
        {
            // Markers beyond the limit are passed over, because a Row has places for no more.
            if (object.GetName() == "TRAIL" && trail->markers.size() < kMaxMarkers)
                trail->markers.push_back(&object);
        });
    auto* holder = trail->markers.size() < 2 ? nullptr : NiCast<NiNode>(trail->markers.back());
    if (!holder)
        return false;
    trail->texture = texture;
    const NiPointer<NiNode> root = new NiNode;
    holder->AttachChild(root);
    trail->SetTarget(root);
    return true;
}

// A copied trail still points at the first weapon's nodes. Markers are taken by reference so that
// the new pointers land in the list.
void N3DCTrail::RedirectLinks(NiLinkMap& links)
{
    for (NiAVObject*& marker : markers)
        links(marker);
    links(mesh);
}

void N3DCTrail::SetEmitting(bool on)
{
    // Old captures would draw a streak from the last swing to this one. Samples stay, so a ribbon
    // that is still fading is not cut off.
    if (on && !emitting)
        captures.clear();
    emitting = on;
}

// The vertex count never changes afterwards; Draw fills all rows whatever the number of samples.
// The first samples must exist before the call, and the target must be a node.
void N3DCTrail::BuildMesh()
{
    const auto columns = uint32_t(markers.size());
    const NiPointer<NiMesh> ribbon = new NiMesh;
    ribbon->SetName("SWOOSH");
    for (const auto& [semantic, format] :
        { std::pair(NiSemantic::Position, NiDataFormat::Float3), std::pair(NiSemantic::Color, NiDataFormat::Float4),
            std::pair(NiSemantic::TexCoord, NiDataFormat::Float2) })
        ribbon->SetStream(semantic, format, kRows * columns, NiDataStream::kMutableAccess);
    std::vector<uint16_t> indices;
    for (uint32_t row = 0; row + 1 < kRows; row++)
        for (uint32_t column = 0; column + 1 < columns; column++)
            for (const uint32_t corner : { 0u, columns, 1u, 1u, columns, columns + 1 })
                indices.push_back(uint16_t(row * columns + column + corner));
    ribbon->SetIndices(indices);

    const NiPointer<NiStencilProperty> faces = new NiStencilProperty;
    faces->SetDrawMode(NiStencilProperty::DrawMode::Both);
    ribbon->AttachProperty(faces);
    const NiPointer<NiAlphaProperty> glow = new NiAlphaProperty;
    glow->SetBlending(true);
    // The background keeps its full weight, so the ribbon adds light to it and does not cover it.
    glow->SetDestination(NiAlphaProperty::Factor::One);
    glow->SetTesting(true);
    ribbon->AttachProperty(glow);
    const NiPointer<NiVertexColorProperty> colours = new NiVertexColorProperty;
    colours->SetSource(NiVertexColorProperty::Source::AmbientDiffuse);
    colours->SetLighting(NiVertexColorProperty::Lighting::Emissive);
    ribbon->AttachProperty(colours);
    const NiPointer<NiZBufferProperty> depth = new NiZBufferProperty;
    depth->SetWriting(false);
    ribbon->AttachProperty(depth);
    ribbon->AttachProperty(new NiTexturingProperty(texture));

    static_cast<NiNode*>(GetTarget())->AttachChild(ribbon);
    ribbon->UpdateProperties();
    ribbon->UpdateEffects();
    // A bare pointer is enough because the root node now owns the mesh.
    mesh = ribbon;
}

// The way from b to c, with their neighbours a and d.
static NiPoint3 CatmullRom(const NiPoint3& a, const NiPoint3& b, const NiPoint3& c, const NiPoint3& d, float s)
{
    // At s = 0 this gives b and at s = 1 exactly c, so successive pieces meet without a gap.
    return (b * 2 + (c - a) * s + (a * 2 - b * 5 + c * 4 - d) * (s * s) + (b * 3 - a - c * 3 + d) * (s * s * s)) * 0.5f;
}

void N3DCTrail::Capture(float time)
{
    Row row{ time, {} };
    // The order is turned round: column 0 is the last marker found.
    for (size_t i = 0; i < markers.size(); i++)
        row.places[i] = markers[markers.size() - 1 - i]->GetWorldTranslate();
    if (captures.size() == 4)
        captures.erase(captures.begin());
    captures.push_back(row);
    // The curve needs a neighbour on both sides, so no rows appear before the fourth capture, and
    // the ribbon ends one capture behind the weapon.
    if (captures.size() < 4)
        return;

    // Rows come and go in groups of six with one time, so a whole group is dropped. At 30 rows the
    // oldest 6 make way for the new ones.
    if (samples.size() + kSteps > kRows)
        samples.erase(samples.begin(), samples.begin() + kSteps);
    // Step 0 is left out, since it would repeat the last row of the piece before. Step 6 lands on
    // captures[2].
    for (size_t step = 1; step <= kSteps; step++)
    {
        for (size_t i = 0; i < markers.size(); i++)
            row.places[i] = CatmullRom(captures[0].places[i], captures[1].places[i], captures[2].places[i],
                captures[3].places[i], float(step) / kSteps);
        samples.push_back(row);
    }
}

void N3DCTrail::Fade(float time)
{
    if (emitting)
    {
        headAlpha = kHeadAlpha;
        std::erase_if(samples, [&](const Row& row) { return time - row.time > kLifetime; });
        return;
    }
    // From 0.6 at 10 a second, the ribbon is gone after 0.06 seconds. The time since the last
    // Update counts, not the time since the last capture.
    headAlpha -= (time - lastFade) * kFadeSpeed;
    if (headAlpha <= 0)
        samples.clear();
}

// There must be at least one sample, or samples.size() - 1 would wrap round.
void N3DCTrail::Draw()
{
    const auto places = mesh->Write<NiPoint3>(NiSemantic::Position);
    const auto colours = mesh->Write<NiColorA>(NiSemantic::Color);
    const auto pictures = mesh->Write<NiPoint2>(NiSemantic::TexCoord);
    const size_t columns = markers.size();
    for (size_t vertex = 0; vertex < kRows * columns; vertex++)
    {
        // What is left over lies flat in the newest row.
        const size_t row = std::min(vertex / columns, samples.size() - 1), column = vertex % columns;
        // The oldest row gets 0 and is invisible. With 6 samples the newest gets 5/6, which at a
        // head alpha of 0.6 makes an alpha of 0.5.
        const float age = float(row) / float(samples.size());
        places[vertex] = samples[row].places[column];
        colours[vertex] = NiColorA(colour, age * headAlpha);
        pictures[vertex] = { age, float(column) / float(columns - 1) };
    }
    mesh->RecomputeBound();
}

void N3DCTrail::Update(float time)
{
    if (emitting && time - lastCapture > kLifetime)
        captures.clear(); // it was away; no streak leads from there to here
    if ((emitting || HasRibbon()) && time - lastCapture >= kCaptureInterval) // it follows the weapon while it fades
    {
        Capture(time);
        lastCapture = time;
    }
    if (HasRibbon())
        Fade(time);
    // Noted on each call, ribbon or not, so that a fade never subtracts a long pause at once.
    lastFade = time;

    if (!mesh && HasRibbon())
        BuildMesh();
    if (!mesh)
        return;
    mesh->SetCulled(!HasRibbon());
    if (!HasRibbon())
        return;
    // The ribbon stands in the world, whatever the weapon does.
    auto* root = static_cast<NiNode*>(GetTarget());
    // The parent's inverse makes the root's world transform the identity, so world positions can
    // be written as vertices unchanged.
    root->SetLocal(root->GetParent() ? root->GetParent()->GetWorld().Inverse() : NiTransform());
    Draw();
}
