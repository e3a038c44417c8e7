/*
 * Brings a world's doodads into its scene graph below one root node. LoadManager fills the tables
 * of the base class from the map's file and shows the doodads off the grid; after it, each block
 * goes through LoadBlock, AttachBlock and UnloadBlock in that order. Objects of the game come in
 * through OnObjectPlaced, at once or when AttachBlock first meets their block. Each way builds the
 * model in CreateModel after a ClaimModel and ends in Show.
 */
#include "engine/world/NDoodadManager.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "engine/scene/NDoodadLibrary.h"
#include "engine/scene/SceneGraphTools.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NDoodadBrushForClient.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NTerrainManager.h"
#include "platform/Prompt.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"

NDoodadManager::NDoodadManager(NTerrainManager& terrain, NTPathManager& paths)
    : NDoodadManagerBase(paths), terrain(terrain), pathManager(paths), root(new NiNode)
{
    root->SetName("Doodad Root");
    enabled = false;
}

NDoodadManager::~NDoodadManager() { Clear(); }

// The base class goes last: it frees the blocks and zeroes their counts, and the loop needs both
// to release the models.
void NDoodadManager::Clear()
{
    for (Table* table : { &map, &placed })
        for (int32_t i = 0; table->blocks && i < GetBlockCounts().x * GetBlockCounts().y; i++)
            table->blocks[size_t(i)].ReleaseInstanceModels();
    root->DetachAllChildren();
    updater.Clear();
    instanceValues.clear();
    ignoreList.Clear();
    NDoodadManagerBase::Clear();
}

bool NDoodadManager::LoadManager(const char* path, int32_t mapVersion)
{
    const NIgnoreDoodadList ignored = ignoreList; // that of the new map
    Clear();
    ignoreList = ignored;
    NDoodadFile file;
    if (!file.Load(path))
        return false;
    // The spare quarter must be in the capacity before ReadAllDoodads, as AddInstance refuses
    // whatever goes beyond it. 48,000 doodads give 60,000 and pass in silence; 48,001 give 60,001,
    // which raises the limit and brings up the prompt.
    const size_t capacity = size_t(file.GetDoodadCount()) + file.GetDoodadCount() / 4;
    map.capacity = std::max(capacity, kMaxMapDoodads); // a larger map stands whole, too
    if (capacity > kMaxMapDoodads)
        platform::ShowPrompt(u"경고", Format(u"최대 장식물 갯수를 넘어갔습니다.(%d개) 담당자에게 문의", capacity));
    if (!ReadAllDoodads(file, mapVersion))
        return false;
    // Clear has emptied this list, so only doodads of the new map are in it; no AttachBlock would
    // show them.
    for (NDoodadInstObject* instance : offGrid)
    {
        if (!instance->ClaimModel())
            continue;
        if (const NiPointer<NiAVObject> model = CreateModel(*instance))
        {
            instance->SetModel(model);
            root->AttachChild(model);
            Show(*instance);
        }
        else
            instance->ReleaseModel();
    }
    LogInfo("%s: %d doodads", path, GetMapDoodadCount());
    return true;
}

// Leaves the attaching to its caller, since LoadBlock runs it on the loader's thread. Null without
// a library or a clone, and the caller must then give up its claim with ReleaseModel.
NiPointer<NiAVObject> NDoodadManager::CreateModel(NDoodadInstObject& instance) const
{
    NDoodadLibrary* library = GetDoodadLibrary();
    const DoodadDesc& desc = instance.GetDesc();
    NiPointer<NiAVObject> model =
        library ? library->CloneDoodadModel(int32_t(desc.kind), terrain.GetWarFogTexture()) : nullptr;
    if (!model)
        return nullptr;
    const NiPointer<NiExDooadInstID> id = new NiExDooadInstID(instance.GetId(), instance.GetOwner());
    model->SetName(id->GetText().c_str());
    if (instance.GetOwner() == kPlacedDoodad)
        model->AddExtraData(NiExDooadInstID::kName, id);
    if (NiAVObject* range = FindNodeWithName(model, "TERRAIN_RANGE"))
        range->SetCulled(true);
    desc.ApplyTo(*model);
    model->Update(0);
    return model;
}

// A block with a root is loaded already and is left alone. Only the map's table is built here, not
// the objects of the game.
void NDoodadManager::LoadBlock(CellKey key)
{
    NDoodadInstBlock* block = GetBlock(map, key);
    if (!block || block->GetRoot())
        return;
    block->CreateRoot();
    for (NDoodadInstObject* instance : block->GetInstances())
        if (instance->ClaimModel())
        {
            if (const NiPointer<NiAVObject> model = CreateModel(*instance))
                block->AttachInstModel(*instance, model);
            else
                instance->ReleaseModel(); // its file may be there when the player comes back
        }
}

void NDoodadManager::AttachBlock(CellKey key)
{
    if (NDoodadInstBlock* block = GetBlock(map, key); block && block->GetRoot())
    {
        block->AttachRoot(*root);
        block->GetRoot()->UpdateProperties();
        block->GetRoot()->UpdateEffects();
        block->GetRoot()->Update(0);
        // A doodad across a border is listed in several blocks, but its model hangs below one
        // root; the parent check shows it with that block only.
        for (NDoodadInstObject* instance : block->GetInstances())
            if (instance->GetModel() && instance->GetModel()->GetParent() == block->GetRoot())
                Show(*instance);
    }
    if (NDoodadInstBlock* block = GetBlock(placed, key); block && !block->GetRoot())
    {
        // The root must be there before the loop, as OnObjectPlaced lets an object wait while its
        // first block has none. That block counts, even when this one is another that it touches.
        root->AttachChild(block->CreateRoot(), true);
        for (NDoodadInstObject* instance : block->GetInstances())
        {
            OnObjectPlaced(*instance);
            MarkFootprint(*instance, true); // the path cells are new, too
        }
    }
}

void NDoodadManager::UnloadBlock(CellKey key)
{
    for (Table* table : { &map, &placed })
        if (NDoodadInstBlock* block = GetBlock(*table, key))
        {
            for (NDoodadInstObject* instance : block->GetInstances())
                if (instance->GetModel() && instance->GetModel()->GetParent() == block->GetRoot())
                    Hide(*instance);
            block->ReleaseInstanceModels();
        }
}

void NDoodadManager::Show(NDoodadInstObject& instance)
{
    if (onAttached)
        onAttached(instance);
    updater.Register(instance.GetModel());
    ignoreList.OnDoodad(instance);
}

void NDoodadManager::Hide(NDoodadInstObject& instance)
{
    if (onDetached)
        onDetached(instance);
}

// Shows the object at once when its block is loaded; else it waits for the block.
bool NDoodadManager::OnObjectPlaced(NDoodadInstObject& object)
{
    NDoodadInstBlock* home = nullptr;
    if (!object.IsOffGrid())
    {
        // The model always goes to the first block that the object covers. True without a model is
        // no failure: the object stays listed, and AttachBlock calls here again.
        home = GetBlock(placed, object.GetDesc().firstBlock);
        if (!home || !home->GetRoot())
            return true;
    }
    if (!object.ClaimModel())
        return true;
    const DoodadDesc& desc = object.GetDesc();
    // Must come before CreateModel, so that the model is built at the height of the terrain.
    object.SetHeight(terrain.GetPathGridHeight(desc.x, desc.y));
    const NiPointer<NiAVObject> model = CreateModel(object);
    if (!model)
    {
        object.ReleaseModel();
        return false;
    }
    if (home)
    {
        home->AttachInstModel(object, model);
        home->AttachRoot(*root);
    }
    else
    {
        object.SetModel(model);
        root->AttachChild(model, true);
    }
    model->UpdateProperties();
    model->UpdateEffects();
    model->Update(0);
    if (home)
        home->GetRoot()->UpdateNodeBound(); // else the block is culled with what is new in it
    Show(object);
    return true;
}

// RemoveInstance calls this first, while the object is still listed. One that waits for its block
// has no model to hide.
void NDoodadManager::OnObjectRemoved(NDoodadInstObject& object)
{
    ignoreList.Forget(object);
    if (object.GetModel())
        Hide(object);
    object.ReleaseModel();
}

void NDoodadManager::Update(NiMeshUpdateProcess& process, bool updateProperties)
{
    if (brush)
        brush->Move(process);
    if (updateProperties)
        root->UpdateProperties();
    updater.Update(process);
    updater.UpdateBlockBounds();
    // Comes after the blocks' bounds, because the root's bound is made from theirs.
    root->UpdateNodeBound();
}

bool NDoodadManager::ChangeDoodadTeamColor(NDoodadInstObject& object, int32_t colour)
{
    static constexpr const char16_t* kColours[kTeamColours] = { u"Red", u"Brown", u"Yellow", u"Green", u"SkyBlue",
        u"Blue", u"Violet", u"Pink" };
    NiAVObject* node = FindNodeWithName(object.GetModel(), "TEAMCOLOR");
    auto* texturing = node ? node->GetProperty<NiTexturingProperty>() : nullptr;
    if (!texturing || colour < 0 || colour >= kTeamColours)
        return false;
    NiPointer<NiTexture>& texture = teamColours[colour];
    if (!texture)
        texture = NiSourceTexture::Create(Format(u"NTexture\\TeamColor_%s.tga", kColours[colour])).Get();
    if (!texture)
        return false;
    // Meshes on which shadows fall have taken their textures from the node.
    const NiPointer<NiTexture> before = texturing->GetTexture();
    NiForEach(node,
        [&](NiAVObject& part)
        {
            auto* const own = part.GetProperty<NiTexturingProperty>();
            // A part with a texture other than the node's former one keeps its own.
            if (own && own->GetTexture() == before)
                own->SetTexture(NiTexturingProperty::Base, texture);
        });
    node->UpdateProperties();
    return true;
}

// Takes two samples per footprint unit each way: 3 units at factor 1.5 give 9 columns. A footprint
// too small for one sample, such as 1 unit at 0.4, answers true without a look at the cells.
bool NDoodadManager::CheckTPathData(const DoodadDesc& desc, uint16_t mask) const
{
    const DoodadKind* kind = GetDoodadLibrary() ? GetDoodadLibrary()->FindRecord(int32_t(desc.kind)) : nullptr;
    if (!kind || kind->footprint.x < 1 || kind->footprint.y < 1)
        return false;
    const float factor = GetSizeFactor(*kind, desc);
    const int32_t columns = int32_t(2 * float(kind->footprint.x) * factor);
    const int32_t rows = int32_t(2 * float(kind->footprint.y) * factor);
    if (columns < 1 || rows < 1)
        return true;

    NiPoint3 corners[4];
    GetFootprintCorners(*kind, desc, corners);
    const NiPoint3 right = (corners[3] - corners[1]).Unit(), back = (corners[0] - corners[1]).Unit();
    // From the north-west corner, half a step inwards: the samples fall in the middle of their
    // quarter cells, not on borders.
    const NiPoint3 start = corners[1] + (right + back) * (kQuarterCellSize / 2);
    for (int32_t row = 0; row < rows; row++)
        for (int32_t column = 0; column < columns; column++)
        {
            const NiPoint3 point =
                start + right * (float(column) * kQuarterCellSize) + back * (float(row) * kQuarterCellSize);
            if ((pathManager.GetCellAttribute(pathManager.WorldToPathCell(point)) & mask) == mask)
                return true;
        }
    return false;
}

void NDoodadManager::ApplyLibrarySettings()
{
    if (NDoodadLibrary* library = GetDoodadLibrary())
        library->ApplyCullingDistances();
}

// The cells may be any two opposite corners, borders included: (10, 4) and (2, 8) take x 2 to 10
// and y 4 to 8. The cell is read from the number, and a number in both tables comes twice.
std::vector<uint32_t> NDoodadManager::CollectInstances(CellKey a, CellKey b) const
{
    const auto inside = [](int32_t value, int32_t first, int32_t second)
    { return value >= std::min(first, second) && value <= std::max(first, second); };
    std::vector<uint32_t> ids;
    for (const Table* table : { &map, &placed })
        for (const auto& [id, instance] : table->instances)
        {
            const CellKey cell = InstanceIdToCell(id);
            if (inside(cell.x, a.x, b.x) && inside(cell.y, a.y, b.y))
                ids.push_back(id);
        }
    return ids;
}

uint32_t NDoodadManager::GetInstanceValue(uint32_t key) const
{
    const auto found = instanceValues.find(key);
    return found == instanceValues.end() ? 0 : found->second;
}

// The manager keeps the brush; the pointer is good until DestroyBrush or the manager's end.
NDoodadBrushForClient* NDoodadManager::CreateBrush()
{
    if (!brush)
        brush = std::make_unique<NDoodadBrushForClient>(*this, terrain, pathManager);
    return brush.get();
}

void NDoodadManager::DestroyBrush() { brush.reset(); }

bool NDoodadManager::PickTest(
    NiPick& pick, const NiPoint3& origin, const NiPoint3& direction, N3DSelector::PickFlags flags)
{
    if (!flags.doodads)
        return false;
    // Only what is attached below the root can be hit, so unloaded blocks answer nothing.
    pick.SetTarget(root);
    return pick.PickObjects(origin, direction, true);
}
