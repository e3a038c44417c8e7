/*
 * Walks a scene to switch, start or measure its controllers or to exchange its materials, and
 * gives pictures in the world their render properties. The controller functions share one walk,
 * NiForEachController, and differ in what they do at each stop. BuildCornerQuad makes a bare mesh
 * of four corners and passes it through ApplyPictureLook, so quads and other pictures get the same
 * properties.
 */
#include "present/SceneHelpers.h"

#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiForEachController.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiStencilProperty.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiVertexColorProperty.h"
#include "scenegraph/NiZBufferProperty.h"

#include <algorithm>

void SetControllerActive(NiTimeController* controller, bool on)
{
    if (controller)
        controller->SetActive(on);
}

void StartControllers(NiAVObject* root, float time)
{
    NiForEachController(root, [=](NiTimeController& controller) { controller.Start(time); });
}

void StopControllers(NiAVObject* root)
{
    NiForEachController(root, [](NiTimeController& controller) { controller.SetActive(false); });
}

// Sets and measures in one walk. The range is never reset here, so one range can gather several
// scenes in turn. Without a controller it keeps its defaults: first null, begin FLT_MAX, end 0, so
// callers must look at first before they use the times.
void CollectControllerRange(NiAVObject* root, ControllerRange& range)
{
    NiForEachController(root,
        [&](NiTimeController& controller)
        {
            // The settings come first, so that the key times below are read from a controller that
            // already has its new cycle.
            if (range.cycle >= 0)
                controller.SetCycle(NiTimeController::Cycle(range.cycle));
            if (range.active >= 0)
                controller.SetActive(range.active != 0);
            if (!range.first)
                range.first = &controller;
            range.begin = std::min(range.begin, controller.GetBeginKeyTime());
            // As end starts at 0, it never falls below that, even when the keys all lie at
            // negative times.
            range.end = std::max(range.end, controller.GetEndKeyTime());
        });
}

void ApplyMaterialToScene(NiAVObject* root, NiMaterial* material, NiMaterial* skinned)
{
    NiForEach(root,
        [&](NiAVObject& object)
        {
            auto* mesh = NiCast<NiMesh>(&object);
            if (!mesh)
                return;
            // A mesh with a skin needs a material that can handle bones, so the plain one is never
            // put on it.
            if (!mesh->GetSkin())
                mesh->ApplyMaterial(material);
            else if (skinned)
                mesh->ApplyMaterial(skinned);
        });
}

void ApplyPictureLook(NiAVObject& object, NiTexture* texture, PictureLook look)
{
    NiPointer<NiTexturingProperty> texturing = new NiTexturingProperty;
    NiTextureMap map;
    map.texture = texture;
    map.filter = NiTextureMap::Filter::Bilinear;
    map.clamp = NiTextureMap::Clamp::ClampBoth;
    texturing->SetMap(NiTexturingProperty::Base, map);
    object.AttachProperty(texturing);

    NiPointer<NiVertexColorProperty> colors = new NiVertexColorProperty;
    colors->SetLighting(NiVertexColorProperty::Lighting::Emissive); // no light darkens them
    object.AttachProperty(colors);
    NiPointer<NiMaterialProperty> material = new NiMaterialProperty;
    // Only the emissive colour counts under this lighting, so white leaves the texture's own
    // colours unchanged.
    material->SetEmissive(NiColor::White());
    object.AttachProperty(material);
    NiPointer<NiAlphaProperty> alpha = new NiAlphaProperty;
    alpha->SetBlending(true);
    object.AttachProperty(alpha);
    NiPointer<NiStencilProperty> faces = new NiStencilProperty;
    faces->SetDrawMode(NiStencilProperty::DrawMode::Both);
    object.AttachProperty(faces);
    NiPointer<NiZBufferProperty> depth = new NiZBufferProperty;
    depth->SetTesting(look.depthTest);
    // A blended picture that wrote depth would hide what is drawn behind it later, even through
    // its transparent parts.
    depth->SetWriting(false);
    object.AttachProperty(depth);
}

NiPointer<NiMesh> BuildCornerQuad(const NiPoint3 (&corners)[4])
{
    NiPointer<NiMesh> mesh = new NiMesh;
    mesh->SetStream(NiSemantic::Position, NiDataFormat::Float3, 4, NiDataStream::kMutableAccess);
    mesh->SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, 4, NiDataStream::kMutableAccess);
    const auto places = mesh->Write<NiPoint3>(NiSemantic::Position);
    const auto textures = mesh->Write<NiPoint2>(NiSemantic::TexCoord);
    for (size_t i = 0; i < 4; i++)
    {
        places[i] = corners[i];
        // Corner 0 gets (0, 0), 1 gets (1, 0), 2 gets (0, 1) and 3 gets (1, 1), which is why the
        // corners must come row by row.
        textures[i] = { float(i % 2), float(i / 2) };
    }
    // Two triangles share the diagonal from corner 1 to corner 2. Their winding does not matter,
    // since both faces are drawn.
    constexpr uint16_t kIndices[] = { 0, 1, 2, 2, 1, 3 };
    mesh->SetIndices(kIndices);
    mesh->RecomputeBound();
    ApplyPictureLook(*mesh, nullptr, { .depthTest = false });
    return mesh;
}
