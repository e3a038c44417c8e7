// Writes down what a world's scene is made of, for developers.
#include "core/Format.h"
#include "engine/scene/NAtmosphereDome.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/RoadPointDisplay.h"
#include "platform/File.h"

#include <algorithm>

// Writes a line for the object and then its children, one level deeper, in the order of their
// slots. Empty slots and missing roots add nothing.
static void WriteTree(NiAVObject* object, int32_t depth, std::string& out)
{
    if (!object)
        return;
    // A comma in a name would shift the columns, so it becomes a space. Names are cut after 127
    // characters.
    std::string name(object->GetName().View().substr(0, 127));
    std::replace(name.begin(), name.end(), ',', ' ');
    const auto has = [&](uint16_t flag) { return int32_t(object->HasFlag(flag)); };
    out += Format("%s, %d, %s, %d, %d, %d, %d\n", name, depth, object->GetType().name, has(NiAVObject::kCulled),
        has(NiAVObject::kSelectiveUpdate), has(NiAVObject::kSelectiveTransforms), has(NiAVObject::kRigid));
    if (const auto* node = NiCast<NiNode>(object))
        for (size_t i = 0; i < node->GetChildCount(); i++)
            WriteTree(node->GetAt(i), depth + 1, out);
}

// Gathers the whole text in memory and then writes it in one go. The result is false if the folder
// can't be made or the file can't be written.
bool NWorldManager::DumpSceneGraph()
{
    // Dome and road point display may be absent and then give a null root, which leaves just the
    // section's title. Terrain, path, doodads and characters are used unchecked, so the world must
    // have them.
    const struct
    {
        const char* title;
        NiAVObject* root;
    } kSections[] = { { "Skydome", dome ? dome->GetRoot() : nullptr }, { "World Root", worldRoot },
        { "Terrain Root", terrain->GetTerrainRoot() }, { "TPlane", groundPlaneRoot }, { "Free Nodes", freeNodeRoot },
        { "Water", terrain->GetWaterRoot() }, { "Terrain Cell Indicator", terrain->GetIndicatorRoot() },
        { "Terrain Doodads", terrain->GetDoodadGroupRoot() }, { "TPath", path->GetPathRoot() },
        { "Doodads", doodads->GetRootNode() }, { "BlobShadow", blobShadowRoot },
        { "Characters", chars->GetCharSceneRoot() },
        { "Road Point", GetRoadPointDisplay() ? GetRoadPointDisplay()->GetRoot() : nullptr } };
    // These columns must match the order of the values in WriteTree.
    std::string text = "Name, Depth, Type, hidden, sel, tr, rigid\n";
    for (const auto& [title, root] : kSections)
    {
        text += Format("\n%s\n", title);
        WriteTree(root, 1, text);
    }
    return platform::MakeFolders(u"Config") && platform::WriteFile(u"Config\\SceneGraph.csv", text);
}
