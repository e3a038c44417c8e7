/*
 * Reads a tree's level list, hangs the named models under one LOD node and picks the model to show
 * whenever the node is drawn. Load must attach the models before MeasureModel can size the first
 * one. The child order is the level order, which OnVisible relies on when it turns a distance into
 * a child number.
 */
#include "engine/scene/NSpeedTreeObject.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "engine/render/Materials.h"
#include "engine/render/ModelLoading.h"
#include "engine/scene/NSpeedTreeManager.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiDOMTool.h"
#include "scenegraph/NiFloatsExtraData.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiRenderer.h"

#include <cfloat>

// The NiPointer owns the new tree from the start, so a tree that fails to load is freed on return.
// A null path gives null.
NiPointer<NiAVObject> LoadTree(const char* path)
{
    const NiPointer<NSpeedTreeObject> tree = new NSpeedTreeObject;
    if (!path || !tree->Load(path))
        return nullptr;
    return tree;
}

bool NSpeedTreeObject::Load(const char* path)
{
    NiDOMTool file;
    if (!file.Load(ToUtf16(path)))
    {
        LogWarning("%s: no tree", path);
        return false;
    }
    // Keeps the path up to and including the last slash: "trees/Oak.xml" gives "trees/". Without a
    // slash, npos + 1 wraps to 0 and the folder is empty.
    const std::string folder(path, std::string_view(path).find_last_of("\\/") + 1);
    file.EnterFirstChild();
    for (const auto* level = file.EnterFirstChild("Level"); level; level = file.ToNextSibling("Level"))
    {
        const char* name = file.GetAttribute("Model");
        if (!name || std::string_view(name).find_first_of("\\/") != std::string_view::npos)
            continue; // models lie beside their tree
        // A model that does not load is skipped and takes no number, so the next one moves up a
        // level. Load fails only when none is left.
        if (const NiPointer<NiAVObject> model = LoadNif((folder + name).c_str()))
            AttachChild(model);
    }
    if (GetChildCount() == 0)
        return false;
    SetName(path);
    NiForEach(this,
        [](NiAVObject& object)
        {
            if (auto* mesh = NiCast<NiMesh>(&object))
                mesh->ApplyMaterial(FindOrCreateMaterial("NSpeedTreeMaterial"));
        });
    MeasureModel();
    return true;
}

// Works on world positions, hence the Update first, and measures only the first level. Height
// counts from z = 0, so parts below the ground add nothing. Vertices with x from -2 to 3, y from
// -1 to 1 and z up to 8 give { 5, 8, 2 }.
void NSpeedTreeObject::MeasureModel()
{
    Update(0);
    NiPoint3 low{ FLT_MAX, FLT_MAX, 0 }, high{ -FLT_MAX, -FLT_MAX, 0 };
    std::vector<NiPoint3> places;
    NiForEach(GetAt(0),
        [&](NiAVObject& object)
        {
            const auto* mesh = NiCast<NiMesh>(&object);
            if (!mesh)
                return;
            mesh->GetWorldPositions(places);
            for (const NiPoint3& place : places)
            {
                low = { std::min(low.x, place.x), std::min(low.y, place.y), 0 };
                high = { std::max(high.x, place.x), std::max(high.y, place.y), std::max(high.z, place.z) };
            }
        });
    // Without a single vertex low.x is still FLT_MAX, above high.x, and no size is stored.
    if (low.x <= high.x)
        AddExtraData("SpeedTreeMinMax", new NiFloatsExtraData({ high.x - low.x, high.z, high.y - low.y }));
}

void NSpeedTreeObject::OnVisible(NiCullingProcess& process)
{
    // Whatever pass looks: the tree is the one that the player sees.
    const NiRenderer* renderer = NiRenderer::GetRenderer();
    const NiCamera* camera = renderer && renderer->GetMainCamera() ? renderer->GetMainCamera() : process.GetCamera();
    const float distance = camera ? (camera->GetWorldTranslate() - GetWorldTranslate()).Length() : 0;
    // With no camera at all the distance is 0. A negative level means that the tree is not drawn
    // in this pass.
    const int32_t level = GetSpeedTreeManager().ChooseLevel(distance, int32_t(GetChildCount()));
    if (level < 0)
        return;
    SetLevel(level);
    NiLODNode::OnVisible(process);
}
