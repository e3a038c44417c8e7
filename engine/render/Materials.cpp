/*
 * Finds a material by name, or makes it on first request: first the registry is asked, then the
 * table of classes, then the techniques of the fragment file. One lock covers search and creation,
 * so two threads cannot both make the same name. The extra data names live apart from this, behind
 * an atomic pointer, because draws read them too often to take a lock.
 */
#include "engine/render/Materials.h"

#include "base/BaseDir.h"
#include "core/Utf.h"
#include "engine/render/MapMaterials.h"
#include "engine/render/NCharacterMaterial.h"
#include "engine/render/NTechniqueMaterial.h"
#include "engine/render/NTerrainMaterial.h"
#include "engine/world/NWaterMaterial.h"
#include "scenegraph/NiStaticDataManager.h"

#include <atomic>
#include <cstring>
#include <mutex>

// Loader threads give models their materials, too.
static std::mutex lock;
static std::atomic<MaterialNames*> names; // read several times in every draw

// The first look needs no lock. The second, under the lock, keeps a thread that waited there from
// making another set.
const MaterialNames& GetMaterialNames()
{
    if (MaterialNames* made = names)
        return *made;
    static std::mutex makingLock;
    std::lock_guard guard(makingLock);
    if (!names)
        names = new MaterialNames;
    return *names;
}

void InitMaterialNames() { GetMaterialNames(); }

// The pointer is cleared before the object goes, so a later request makes a new set. References
// handed out earlier die here.
void ReleaseMaterialNames() { delete names.exchange(nullptr); }

void RegisterMaterialLibrary()
{
    NiStaticDataManager::AddLibrary("NMaterial", "NiMesh NiMain NiFloodgate", InitMaterialNames, ReleaseMaterialNames);
}

static NiPointer<NiFragmentLibrary> LoadFragments()
{
    char path[260];
    return NiFragmentLibrary::Load(
        ToUtf16(ResolvePathLoggedA("Shaders\\Fragments.xml", path, sizeof(path)) ? path : "Shaders\\Fragments.xml"));
}

template <class T>
static NiMaterial* Make(NiFragmentLibrary* library)
{
    return new T(library); // the registry keeps it
}

NiMaterial* FindOrCreateMaterial(const char* name)
{
    if (!name || !*name)
        return nullptr;
    std::lock_guard guard(lock);
    if (NiMaterial* known = NiMaterial::GetMaterial(name))
        return known;

    // Loaded at the first name the registry does not know, under the lock above, and then kept
    // until the program ends.
    static const NiPointer<NiFragmentLibrary> library = LoadFragments(); // one for all
    static constexpr struct
    {
        const char* name;
        NiMaterial* (*make)(NiFragmentLibrary*);
    } kClasses[] = {
        { "NDefaultMaterial", Make<NDefaultMaterial> },
        { "NDefaultMaterialTB", Make<NDefaultMaterialTB> },
        { "NDefaultMaterial_TBSWholeMap", Make<NDefaultMaterial_TBSWholeMap> },
        { "NTexBlendingMaterial", Make<NTexBlendingMaterial> },
        { "NTexBlendingMaterialTB", Make<NTexBlendingMaterialTB> },
        { "NSpeedTreeMaterial", Make<NSpeedTreeMaterial> },
        { "NTerrainMaterial", Make<NTerrainMaterial> },
        { "NCharacterMaterial", Make<NCharacterMaterial> },
        { "gameBryo_Rim_shader", Make<NRimMaterial> },
        { "NHairMaterial", Make<NHairMaterial> },
        { "NrCharacterEdgeMaterial", Make<NrCharacterEdgeMaterial> },
        { "NrHairEdgeMaterial", Make<NrHairEdgeMaterial> },
        { "NWaterMaterial", [](NiFragmentLibrary*) -> NiMaterial* { return new NWaterMaterial; } },
    };
    // The name must match in full and in case. A class found here wins over a technique of the
    // same name.
    for (const auto& entry : kClasses)
        if (!std::strcmp(entry.name, name))
            return entry.make(library);
    return NTechniqueMaterial::IsIn(*library, name) ? new NTechniqueMaterial(name, library) : nullptr;
}
