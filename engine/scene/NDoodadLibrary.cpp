/*
 * Reads the table of doodad kinds and keeps one prepared model, the origin, per kind, from which
 * placed doodads are cloned. Load fills the records first; GetOrigin then makes origins on demand,
 * LoadOriginModel fits them once with culling, sound, blockers and collision, and CloneDoodadModel
 * adds the materials to each copy. The recursive lock covers the origins, not the records, and
 * each origin holds a reference into the records, so Load has to be over before origins exist or
 * other threads ask.
 */
#include "engine/scene/NDoodadLibrary.h"

#include "base/ReadTable.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "engine/audio/SceneSound.h"
#include "engine/render/Materials.h"
#include "engine/render/ModelLoading.h"
#include "engine/render/NDistCulling.h"
#include "engine/scene/BlockerData.h"
#include "engine/scene/SceneGraphTools.h"
#include "engine/world/VolumeDisplay.h"
#include "platform/File.h"
#include "platform/Prompt.h"
#include "scenegraph/NiBooleanExtraData.h"
#include "scenegraph/NiCollisionData.h"
#include "scenegraph/NiFloatExtraData.h"
#include "scenegraph/NiFloatsExtraData.h"
#include "scenegraph/NiMesh.h"

#include <algorithm>

static std::unique_ptr<NDoodadLibrary> doodadLibrary;

NDoodadLibrary* GetDoodadLibrary() { return doodadLibrary.get(); }

// The library that was set before is destroyed here, and pointers to it or to its origins end with
// it.
void SetDoodadLibrary(std::unique_ptr<NDoodadLibrary> library) { doodadLibrary = std::move(library); }

float GetDoodadScale(int32_t kind)
{
    const DoodadKind* record = doodadLibrary ? doodadLibrary->FindRecord(kind) : nullptr;
    return record ? record->scale : 1;
}

bool NDoodadLibrary::Load(const char* newFolder, const char* library, const char* categoryFile)
{
    if (!newFolder || !library)
        return false;
    folder = ToUtf16(newFolder) + u'\\';
    if (!ReadLibrary(folder + ToUtf16(library)) || !categoryFile)
        return true; // a world without doodads
    int32_t id = 0;
    char16_t name[128] = {};
    std::map<int32_t, std::u16string> names;
    ReadSection(
        folder + ToUtf16(categoryFile), nullptr, u"Data",
        [&]
        {
            if (name[0])
                names[id] = name;
        },
        id, name);
    categories = std::move(names);
    return true;
}

// Only the name from the file is raised to capitals, so the entries of names must be in capitals
// already. "doodads_sub" gives 1 in kCategories; an unknown name gives 0, like the NONE entry.
static int32_t FindName(std::u16string_view name, std::span<const char16_t* const> names)
{
    const auto same = [&](std::u16string_view other)
    {
        return std::equal(name.begin(), name.end(), other.begin(), other.end(),
            [](char16_t a, char16_t b) { return (a >= 'a' && a <= 'z' ? a - 32 : a) == b; });
    };
    const auto found = std::find_if(names.begin(), names.end(), same);
    return found == names.end() ? 0 : int32_t(found - names.begin());
}

bool NDoodadLibrary::ReadLibrary(std::u16string_view path)
{
    static constexpr const char16_t* kTypes[] = { u"NOB_TYPE_NONE", u"NOB_TYPE_DOODAD", u"NOB_TYPE_DESTRUCTIBLE" };
    static constexpr const char16_t* kCategories[] = { u"NOB_CATAGORY_NONE", u"DOODADS_SUB", u"PROPERTY", u"STRUCTURE",
        u"ENVIRONMENT", u"WATER", u"CINEMATIC", u"DESTRUCTIBLE_SUB", u"TREES_DESTRUCTIBLES", u"PATHING_BLOCKERS",
        u"BRIDGES_RAMPS" };

    DoodadKind row;
    char16_t type[128] = {}, category[128] = {}, model[260] = {};
    int16_t alwaysCulled = 0;
    int8_t offGrid = 0;
    kinds.clear();
    const bool read = ReadSection(
        path, { "error", "Not Exist (File)nobLibrary2.ndt" }, u"data",
        [&]
        {
            if (row.id == 0)
                return;
            row.type = FindName(type, kTypes);
            row.category = FindName(category, kCategories);
            row.modelPath = model;
            // Without a slash find_last_of gives npos, and npos + 1 is 0: the whole path is the
            // name.
            row.modelName = row.modelPath.substr(row.modelPath.find_last_of(u"\\/") + 1);
            // Cuts the extension: "oak.nif" becomes "oak". Without a dot npos loses to the size in
            // min, and the name stays whole.
            row.modelName.resize(std::min(row.modelName.size(), row.modelName.find_last_of(u'.')));
            row.alwaysCulled = alwaysCulled == 1;
            row.offGrid = offGrid != 0;
            if (row.cullingFactor == 0)
                row.cullingFactor = 1;
            // Written this way round, the test also catches a scale that is not a number.
            if (!(row.scale > 0))
                row.scale = 1;
            kinds[row.id] = row;
        },
        row.id, type, category, kSkipCell, kSkipCell, kSkipCell, model, kSkipCell, kSkipCell, kSkipCell, row.scale,
        row.cullingFactor, row.treeCollision, alwaysCulled, offGrid, row.footprint.x, row.footprint.y,
        row.footprintOffset.x, row.footprintOffset.y, row.footprintOffset.z);
    // Only a warning: the kinds beyond the limit are kept.
    if (kinds.size() >= kMaxKinds)
        platform::ShowPrompt(
            u"경고", Format(u"nobLibrary 최대 갯수를 넘어갔습니다. 담당자에게 문의해주세요.\n현재:%d", kinds.size()));
    return read;
}

const DoodadKind* NDoodadLibrary::FindRecord(int32_t kind) const
{
    const auto found = kinds.find(kind);
    return found == kinds.end() ? nullptr : &found->second;
}

NDoodadOrigin* NDoodadLibrary::GetOrigin(int32_t kind, bool load)
{
    const DoodadKind* record = FindRecord(kind);
    if (!record)
        return nullptr;
    // The lock stays held through the load, so that two threads do not load the same kind; the
    // second one waits and finds the model.
    const std::lock_guard guard(lock);
    auto& origin = origins[kind];
    if (!origin)
        origin = std::make_unique<NDoodadOrigin>(*record);
    // A file that was not found is not tried again while IsStillMissing holds.
    if (load && !origin->model && !origin->file.IsStillMissing())
        LoadOriginModel(*origin);
    return origin.get();
}

NiAVObject* NDoodadLibrary::GetOriginModel(int32_t kind)
{
    const NDoodadOrigin* origin = GetOrigin(kind, true);
    return origin ? origin->GetModel() : nullptr;
}

// A tree's trunk, from below the ground to the top, so that characters walk round it. The tree brings its width and
// height along.
static void AddTreeCollision(NiAVObject& model, float factor)
{
    const auto* size = model.GetExtraData<NiFloatsExtraData>("SpeedTreeMinMax");
    if (factor <= 0 || !size || size->values.size() < 2)
        return;
    const float width = size->values[0], height = size->values[1];
    auto* collision = new NiCollisionData;
    collision->SetPropagation(NiCollisionData::Propagation::Never);
    collision->SetMode(NiCollisionData::Mode::BoundingSphere);
    // The centre at 0.4 of the height and 0.6 to either side reach from -0.2 to 1: for a height of
    // 10, from -2 to 10. A width of 4 and a factor of 0.5 make a radius of 1.
    collision->SetVolume(
        NiBoundingVolume::Capsule({ 0, 0, height * 0.4f }, { 0, 0, 1 }, height * 0.6f, factor * width * 0.5f));
    model.SetCollisionData(collision);
    model.Update(0);
}

void NDoodadLibrary::LoadOriginModel(NDoodadOrigin& origin)
{
    const DoodadKind& kind = origin.kind;
    std::u16string path = folder + kind.modelPath;
    origin.model = platform::FileExists(path) ? LoadModel(ToUtf8(path).c_str()) : nullptr;
    if (!origin.model) // a tree that only its kit can read, a moved model
    {
        // Same folder, other file: "tree\oak.spt" is tried as "tree\oak.nif".
        path = path.substr(0, path.find_last_of(u"\\/") + 1) + kind.modelName + u".nif";
        origin.model = platform::FileExists(path) ? LoadModel(ToUtf8(path).c_str()) : nullptr;
    }
    origin.file.Set(!origin.model);
    if (!origin.model)
    {
        LogWarning("%s: the model of doodad kind %d is missing", path, kind.id);
        return;
    }

    NiAVObject& model = *origin.model;
    NiForEach(FindNodeWithName(&model, "NoShadowGroup"),
        [](NiAVObject& object)
        {
            if (NiCast<NiMesh>(&object))
                object.AddExtraData("NoShadow", new NiBooleanExtraData(true));
        });
    SetCullingDistance(&model, kind.cullingFactor, kind.alwaysCulled);
    // Here path is the file that was loaded in the end, so the .AC file is sought beside that one.
    AttachSoundNif(ToUtf8(path.substr(0, path.find_last_of(u'.')) + u".AC").c_str(), &model);
    if (auto* node = NiCast<NiNode>(&model))
        TagBlockers(node);
    AddTreeCollision(model, kind.treeCollision);
    if (auto* const node = NiCast<NiNode>(&model))
        ShowVolumes(*node, VolumeKind::Doodad);
    model.Update(0);
}

// Every mesh gets the program's own materials; those of special looks keep theirs.
static void AssignMaterials(NiAVObject& clone, NiTexture* warFog)
{
    // Works on the copy and not on the origin, because the materials depend on whether this caller
    // has war fog.
    NiForEach(&clone,
        [&](NiAVObject& object)
        {
            auto* mesh = NiCast<NiMesh>(&object);
            if (!mesh)
                return;
            const NiFixedString& name = mesh->GetActiveMaterialName();
            if (name.StartsWith("VCAlphaTextureBlender"))
                BlendTextures(*mesh, warFog);
            else if (!UseOwnMaterial(*mesh))
            {
                // A speed tree keeps its material but still gets the brightness value below.
                if (name != "NSpeedTreeMaterial")
                    mesh->ApplyMaterial(FindOrCreateMaterial(warFog ? "NDefaultMaterialTB" : "NDefaultMaterial"));
                // A value that the model brings along wins over the 1.
                if (!mesh->GetExtraData("FinalColorBright"))
                    mesh->AddExtraData("FinalColorBright", new NiFloatExtraData(1));
            }
            if (warFog)
                SetWarFogMap(*mesh, *warFog);
        });
}

NiPointer<NiAVObject> NDoodadLibrary::CloneDoodadModel(int32_t kind, NiTexture* warFog)
{
    NiPointer<NiAVObject> clone;
    {
        // GetOrigin takes the same lock again, which the recursive mutex allows. It must stay held
        // over the cloning, or LoadAllOrigins could remove the origin meanwhile. The materials
        // need no lock: nobody else has the clone yet.
        const std::lock_guard guard(lock);
        NDoodadOrigin* origin = GetOrigin(kind, true);
        if (!origin || !origin->model)
            return nullptr;
        clone = NiClone(origin->model.Get());
        origin->clones++;
    }
    AssignMaterials(*clone, warFog);
    return clone;
}

void NDoodadLibrary::LoadAllOrigins(bool load)
{
    const std::lock_guard guard(lock);
    // Pointers that GetOrigin gave out before end here.
    origins.clear();
    int32_t done = 0;
    for (const auto& [id, kind] : kinds)
    {
        GetOrigin(id, load);
        // 3 of 8 kinds give 37 percent. The call comes with the lock held, so other threads wait
        // for origins until it returns.
        if (onProgress)
            onProgress(int32_t(int64_t(++done) * 100 / int64_t(kinds.size())));
    }
}

void NDoodadLibrary::ApplyCullingDistances()
{
    const std::lock_guard guard(lock);
    // Origins without a model are passed over; LoadOriginModel sets their distance when they load.
    for (const auto& [id, origin] : origins)
        if (origin->model)
            ReplaceCullingFunctors(origin->model, origin->kind.cullingFactor);
}
