#include "demo/interface/PictureModel.h"

#include "demo/Dds.h"
#include "platform/File.h"
#include "present/SceneHelpers.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiStream.h"

bool demo::SavePictureModel(const std::u16string& name, const platform::Image& picture, float half)
{
    const size_t folder = name.find_last_of(u'/');
    const std::u16string file = name.substr(folder == name.npos ? 0 : folder + 1);
    const NiPoint3 corners[4] = { { -half, 0, half }, { half, 0, half }, { -half, 0, -half }, { half, 0, -half } };
    const NiPointer<NiMesh> quad = BuildCornerQuad(corners);
    const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
    texture->SetFilename((file + u".tga").c_str());
    ApplyPictureLook(*quad, texture, { .depthTest = false });
    const NiPointer<NiNode> root = new NiNode;
    root->AttachChild(quad);
    NiStream model;
    model.InsertObject(root);
    if (folder != name.npos && !platform::MakeFolders((u"NGimg\\" + name.substr(0, folder)).c_str()))
        return false;
    return SaveTga((u"NGimg/" + name + u".tga").c_str(), picture) && model.Save((u"NGimg/" + name + u".nif").c_str());
}
