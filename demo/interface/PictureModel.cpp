/*
 * Saves an image and, beside it, a model of one square that shows it. The square hangs under a
 * body and that under a root, so a flash can scale the body while the root's own transform stays
 * free.
 */
#include "demo/interface/PictureModel.h"

#include "demo/Dds.h"
#include "demo/SaveObject.h"
#include "platform/File.h"
#include "present/SceneHelpers.h"
#include "scenegraph/NiInterpController.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"

#include <utility>

bool demo::SavePictureModel(const std::u16string& name, const platform::Image& picture, float half, float seconds)
{
    // "DUI/Glow" gives the file "Glow" and the folder "DUI". The texture is named without its
    // folder, since picture and model are saved in the same one.
    const size_t folder = name.find_last_of(u'/');
    const std::u16string file = name.substr(folder == name.npos ? 0 : folder + 1);
    const NiPoint3 corners[4] = { { -half, 0, half }, { half, 0, half }, { -half, 0, -half }, { half, 0, -half } };
    const NiPointer<NiMesh> quad = BuildCornerQuad(corners);
    const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
    texture->SetFilename((file + u".tga").c_str());
    ApplyPictureLook(*quad, texture, { .depthTest = false });
    const NiPointer<NiNode> root = new NiNode, body = new NiNode;
    body->AttachChild(quad);
    root->AttachChild(body);
    if (seconds > 0)
    {
        const NiPointer<NiTransformData> way = new NiTransformData;
        // Times are parts of the whole: for 2 seconds the keys stand at 0, 0.6, 1.6 and 2.
        // Clamping holds the last scale, 0.001, so the picture doesn't come back.
        for (const auto& [part, scale] : { std::pair(0.f, 0.6f), { 0.3f, 1.1f }, { 0.8f, 1.f }, { 1.f, 0.001f } })
            way->scale.Add(part * seconds, scale);
        const NiPointer<NiTransformController> flash = new NiTransformController;
        flash->SetInterpolator(new NiTransformInterpolator(way));
        flash->SetBeginKeyTime(0);
        flash->SetEndKeyTime(seconds);
        flash->SetCycle(NiTimeController::Cycle::Clamp);
        flash->SetTarget(body);
    }
    if (folder != name.npos && !platform::MakeFolders((u"NGimg\\" + name.substr(0, folder)).c_str()))
        return false;
    return SaveTga((u"NGimg/" + name + u".tga").c_str(), picture) &&
           SaveObject((u"NGimg/" + name + u".nif").c_str(), root);
}
