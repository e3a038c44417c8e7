/*
 * Shows a half-transparent doodad with its footprint at the picked ground point and keeps a
 * DoodadDesc of where it would stand. SetDoodad builds node, model and footprint, and Release
 * takes them down again. Move, called once a frame, snaps the point to the grid, fills the
 * descriptor and tests it with CanBuild; Tint recolours everything when the answer changes. The
 * managers are held by reference and must outlive the brush, whose destructor still calls the
 * paths.
 */
#include "engine/world/NDoodadBrushForClient.h"

#include "engine/scene/NDoodadLibrary.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NTerrainManager.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiVertexColorProperty.h"

#include <numbers>

static constexpr float kTintAlpha = 0.4f, kPathAlpha = 0.35f, kFootprintLift = 0.075f;

NDoodadBrushForClient::NDoodadBrushForClient(NDoodadManager& doodads, NTerrainManager& terrain, NTPathManager& paths)
    : doodads(doodads), terrain(terrain), paths(paths)
{
}

NDoodadBrushForClient::~NDoodadBrushForClient() { Release(); }

// Can be called repeatedly: without a node there is nothing to undo. Grid kind and size stay for
// the next doodad, while the rotation starts again at 0.
void NDoodadBrushForClient::Release()
{
    if (!node)
        return;
    if (node->GetParent())
        node->GetParent()->DetachChild(node);
    node = nullptr;
    model = nullptr;
    kind = nullptr;
    rotation = 0;
    footprint.Clear();
    paths.SetPathDisplay(kPathAlpha, false);
}

bool NDoodadBrushForClient::SetDoodad(int32_t newKind, bool showFootprint)
{
    // The old doodad goes first, so an unknown kind leaves the brush empty and not with its former
    // model.
    Release();
    NDoodadLibrary* library = GetDoodadLibrary();
    kind = library ? library->FindRecord(newKind) : nullptr;
    model = kind ? library->CloneDoodadModel(newKind) : nullptr;
    if (!model)
        return false;

    desc = {};
    desc.kind = uint32_t(newKind);
    desc.scale = kind->scale;
    node = new NiNode;
    node->SetName("DoodadBrushForClient");
    model->SetScale(kind->scale * kModelScale);
    node->AttachChild(model);
    footprintShown = showFootprint;
    // Keeps the next Move from taking the former doodad's position for this one's.
    lastPosition = {};
    BuildFootprint();
    Tint();
    doodads.GetRootNode()->AttachChild(node);
    node->Update(0);
    paths.SetPathDisplay(kPathAlpha, true);
    return true;
}

float NDoodadBrushForClient::GetStep() const
{
    return gridKind == kTerrainCells ? kCellSize : gridKind == kHalfCells ? kHalfCellSize : 0;
}

void NDoodadBrushForClient::BuildFootprint()
{
    footprint.Clear();
    if (!node || !kind)
        return;
    // A terrain cell is two path cells wide, so 3 by 2 terrain cells make a footprint of 6 by 4.
    const int32_t perCell = gridKind == kTerrainCells ? 2 : 1; // path cells
    const bool turned = rotation % 2 != 0;
    // SetRotation has already swapped width and height; the kind's own footprint is fixed and has
    // to be swapped here.
    const CellKey size = gridKind != kFree ? CellKey(width * perCell, height * perCell)
                         : turned          ? CellKey(kind->footprint.y, kind->footprint.x)
                                           : kind->footprint;
    if (!footprint.Create(size.x, size.y, kHalfCellSize))
        return;
    footprint.GetGrid().FillFlags(kPathFootprint | kPathBlocked);
    footprint.RecolourPlane(0, 0, size.x - 1, size.y - 1);
    NiNode* plane = footprint.GetRoot();
    // Moves the plane's first corner left and up by half its size, so that its middle lies on the
    // node.
    plane->SetTranslate(-float(size.x) * kHalfCellSize / 2, float(size.y) * kHalfCellSize / 2, kFootprintLift);
    plane->SetCulled(!footprintShown);
    // It hangs on the node and not on the model, so turning the model does not turn it;
    // SetRotation rebuilds it instead.
    node->AttachChild(plane);
    node->UpdateProperties();
}

// May come before SetDoodad, which then builds its footprint from the values kept here.
void NDoodadBrushForClient::SetGridKind(int32_t newKind, int32_t newWidth, int32_t newHeight)
{
    gridKind = newKind;
    width = newWidth;
    height = newHeight;
    rotation = 0;
    BuildFootprint();
    Tint();
}

void NDoodadBrushForClient::SetRotation(int32_t quarterTurns)
{
    if (quarterTurns == rotation)
        return;
    // Only an odd difference swaps the sides: 0 to 1 and 3 to 0 do, 0 to 2 does not.
    const bool swaps = (quarterTurns - rotation) % 2 != 0;
    rotation = quarterTurns;
    desc.rotation[2] = float(rotation) * std::numbers::pi_v<float> / 2;
    // The model turns by the negative of the angle in the descriptor.
    if (model)
        model->SetRotate(NiMatrix3::RotationZ(-desc.rotation[2]));
    if (swaps)
    {
        std::swap(width, height);
        BuildFootprint();
        Tint();
    }
}

void NDoodadBrushForClient::SetFootprintVisible(bool on)
{
    footprintShown = on;
    if (NiNode* plane = footprint.GetRoot())
        plane->SetCulled(!on);
}

// Needs a kind and a descriptor already filled for the current place; Move sees to both. A policy
// decides alone, and the paths are not asked then.
bool NDoodadBrushForClient::CanBuild() const
{
    if (buildPolicy)
        return buildPolicy->CanBuild(desc);
    if (kind->footprint.x < 1 || kind->footprint.y < 1) // it stands on one cell
    {
        const uint16_t ground = paths.GetCellAttribute(desc.cell);
        return (ground & kPathForBuilding) && !(ground & (kPathNoBuilding | kPathBlocked));
    }
    return !doodads.CheckTPathData(desc, kPathNoBuilding) && doodads.CheckTPathData(desc, kPathForBuilding);
}

void NDoodadBrushForClient::Tint()
{
    // Fresh properties, so that other models sharing the old ones keep their colours.
    auto* material = new NiMaterialProperty;
    material->SetEmissive(allowed ? NiColor::White() : NiColor{ 1, 0, 0 });
    material->SetAmbient(allowed ? NiColor{ 0.5f, 0.5f, 0.5f } : NiColor{ 1, 0, 0 });
    material->SetDiffuse(material->GetAmbient());
    material->SetAlpha(kTintAlpha);
    auto* alpha = new NiAlphaProperty;
    alpha->SetBlending(true);
    const NiPointer<NiProperty> looks[] = { material, alpha };
    const NiPointer<NiVertexColorProperty> plain = new NiVertexColorProperty; // the cells have colours of their own
    plain->SetSource(NiVertexColorProperty::Source::Ignore);
    plain->SetLighting(NiVertexColorProperty::Lighting::Emissive);
    NiForEach(footprint.GetRoot(), [&](NiAVObject& cell) { cell.AttachProperty(plain); });
    for (NiAVObject* const part : std::initializer_list<NiAVObject*>{ model.Get(), footprint.GetRoot() })
    {
        NiForEach(part,
            [&](NiAVObject& object)
            {
                for (const auto& look : looks)
                    object.AttachProperty(look);
            });
        if (part)
            part->UpdateProperties();
    }
}

void NDoodadBrushForClient::Move(NiMeshUpdateProcess& process)
{
    if (!node)
        return;
    const NTerrainPicker& picker = paths.GetTerrainPicker();
    NiPoint3 position = picker.GetPoint();
    // An even number of cells has its middle on a grid line, an odd number inside a cell. The bits
    // say which sides are even: 4 by 3 gives 2, 3 by 4 gives 1, 4 by 4 gives 3.
    if (gridKind != kFree)
        position = terrain.SnapToGridMiddle(position, gridKind, (width % 2 == 0 ? 2 : 0) | (height % 2 == 0 ? 1 : 0));
    // Everything below, the test for building included, runs only for a new position.
    if (position == lastPosition)
        return;
    lastPosition = position;
    node->SetTranslate(position);
    node->Update(process);

    const float step = GetStep();
    const NiPoint3 inCell{ kHalfCellSize / 2, -kHalfCellSize / 2, 0 }; // it goes to the nearest cells
    // The footprint's corner with the smallest x and largest y. On a grid, half the size is cut to
    // whole units: 1.5 becomes 1.
    const NiPoint3 corner = gridKind == kFree ? position - NDoodadManagerBase::GetPlaceInFootprint(*kind) + inCell
                                              : position + NiPoint3{ -std::trunc(float(width) * step / 2),
                                                    std::trunc(float(height) * step / 2), 0 };
    desc.x = position.x;
    desc.y = position.y;
    desc.z = position.z;
    desc.cell = terrain.WorldToHalfCell(corner.x, corner.y);

    SplitCell split;
    const bool wasAllowed = allowed;
    // CanBuild reads the descriptor, so this has to follow the lines that fill it.
    allowed = paths.SplitPathCell(picker.GetHalfCell(), split) && CanBuild();
    // Tint makes new properties and walks all parts, so it runs only when the answer changes.
    if (allowed != wasAllowed)
        Tint();
}
