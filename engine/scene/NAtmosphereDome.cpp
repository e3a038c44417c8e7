/*
 * Keeps two skies under one switch node, a dome and a box, and fits the one in use to the
 * atmospheres each frame. The constructor builds the nodes and takes the sphere and clouds out of
 * the sky model. Update then works out the light's direction, shows the child for the sky mode,
 * lets UpdateDome or UpdateBox set pictures and materials, and last places the whole round the
 * camera. It reads the weight, values and both atmospheres from the manager, which must have been
 * updated first.
 */
#include "engine/scene/NAtmosphereDome.h"

#include "engine/render/Materials.h"
#include "engine/scene/NAtmosphereManager.h"
#include "engine/scene/SceneGraphTools.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiShaderConstants.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiZBufferProperty.h"

#include <cmath>
#include <numbers>

static constexpr float kPi = std::numbers::pi_v<float>;

NiPointer<NiMesh> CreateQuad(const NiPoint3 (&corners)[4], NiTexture* texture)
{
    static constexpr NiPoint2 kPlaces[4] = { { 0, 0 }, { 0, 1 }, { 1, 0 }, { 1, 1 } };
    static constexpr uint16_t kIndices[] = { 0, 1, 2, 2, 1, 3 };
    NiPointer<NiMesh> mesh = new NiMesh;
    mesh->SetStream(NiSemantic::Position, NiDataFormat::Float3, 4);
    mesh->SetStream(NiSemantic::Normal, NiDataFormat::Float3, 4);
    mesh->SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, 4);
    // The normal follows the winding of the triangles, so the order of the corners decides which
    // way the quad faces. For CreatePlane(1, 1) the edges from corner 0 are (0, -1, 0) and (1, 0,
    // 0), and their cross product is (0, 0, 1).
    const NiPoint3 normal = (corners[1] - corners[0]).Cross(corners[2] - corners[0]).Unit();
    for (size_t i = 0; i < 4; i++)
    {
        mesh->Write<NiPoint3>(NiSemantic::Position)[i] = corners[i];
        mesh->Write<NiPoint3>(NiSemantic::Normal)[i] = normal;
        mesh->Write<NiPoint2>(NiSemantic::TexCoord)[i] = kPlaces[i];
    }
    mesh->SetIndices(kIndices);
    mesh->RecomputeBound();
    if (texture)
        mesh->AttachProperty(new NiTexturingProperty(texture));
    return mesh;
}

NiPointer<NiMesh> CreatePlane(float width, float height, NiTexture* texture)
{
    const float x = width / 2, y = height / 2;
    return CreateQuad({ { -x, y, 0 }, { -x, -y, 0 }, { x, y, 0 }, { x, -y, 0 } }, texture);
}

// The picture of a mesh's map, changed only when it is another one.
static void SetMap(NiMesh& mesh, int32_t slot, NiTexture* texture, float scale = 1,
    NiTextureMap::Clamp clamp = NiTextureMap::Clamp::WrapBoth)
{
    auto* texturing = mesh.GetProperty<NiTexturingProperty>();
    if (!texturing)
    {
        mesh.AttachProperty(texturing = new NiTexturingProperty);
        mesh.UpdateProperties();
    }
    const NiTextureMap* old = texturing->GetShaderMap(size_t(slot));
    // An empty slot counts as unchanged when no texture is wanted. The clamp is not compared, so a
    // slot has to be given the same one on every call.
    if (old ? old->texture == texture && old->transform.scale.x == scale : !texture)
        return;
    NiTextureMap map;
    map.texture = texture;
    map.clamp = clamp;
    if (scale != 1)
    {
        NiTextureTransform transform;
        transform.scale = { scale, scale };
        map.SetTransform(transform);
    }
    texturing->SetShaderMap(size_t(slot), map);
}

NAtmosphereDome::NAtmosphereDome(NAtmosphereManager& atmospheres, NiNode* skyModel, NiCamera& camera)
    : atmospheres(atmospheres), camera(&camera), root(new NiSwitchNode), sunNode(new NiNode)
{
    const auto take = [&](const char* name) -> NiPointer<NiMesh>
    {
        NiPointer<NiMesh> mesh = NiCast<NiMesh>(FindNodeWithName(skyModel, name));
        // SetMap attaches a texturing property of its own later. A name that is not found gives
        // null, and UpdateDome then leaves that part out.
        if (mesh)
            mesh->DetachProperty(NiPropertyKind::Texturing);
        return mesh;
    };
    sphere = take("SKYSPHERE");
    clouds = take("SKYDOME");

    sun = CreatePlane(1, 1);
    sun->SetName("Sun Plane");
    sun->ApplyMaterial(FindOrCreateMaterial("qvr_sky_sun"));
    moon = CreatePlane(1, 1);
    moon->SetName("Moon Plane");
    // The moon hangs at +z of its node and the sun at -z, so the moon needs half a turn to face
    // the centre as the sun does.
    moon->SetRotate(kPi, { 0, 1, 0 });
    moon->ApplyMaterial(FindOrCreateMaterial("qvr_sky_moon"));
    for (const NiPointer<NiMesh>& light : { sun, moon })
    {
        NiPointer<NiAlphaProperty> adding = new NiAlphaProperty;
        adding->SetBlending(true);
        // The sky behind keeps its full strength and the picture is added on top.
        adding->SetDestination(NiAlphaProperty::Factor::One);
        light->AttachProperty(adding);
    }
    sunNode->SetName("Sun Node");
    sunNode->AttachChild(sun);
    sunNode->AttachChild(moon);

    NiPointer<NiNode> dome = new NiNode, box = new NiNode;
    dome->SetName("Dome Node");
    for (NiAVObject* part :
        { static_cast<NiAVObject*>(sphere), static_cast<NiAVObject*>(sunNode), static_cast<NiAVObject*>(clouds) })
        if (part)
            dome->AttachChild(part);

    // Looked at from inside; each face's picture stands upright, with up in the direction of z.
    static constexpr struct
    {
        NiPoint3 middle, right, up;
    } kFaces[6] = { { { 1, 0, 0 }, { 0, -1, 0 }, { 0, 0, 1 } }, { { -1, 0, 0 }, { 0, 1, 0 }, { 0, 0, 1 } },
        { { 0, 1, 0 }, { 1, 0, 0 }, { 0, 0, 1 } }, { { 0, -1, 0 }, { -1, 0, 0 }, { 0, 0, 1 } },
        { { 0, 0, 1 }, { 1, 0, 0 }, { 0, -1, 0 } }, { { 0, 0, -1 }, { 1, 0, 0 }, { 0, 1, 0 } } };
    box->SetName("Box Node");
    for (size_t i = 0; i < 6; i++)
    {
        const auto& [middle, right, up] = kFaces[i];
        // The corners lie at 1 or -1 on each axis: the first face's north-west one is (1, 0, 0) -
        // (0, -1, 0) + (0, 0, 1) = (1, 1, 1). Right and up are paired so that each normal points
        // to the centre.
        faces[i] = CreateQuad({ middle - right + up, middle - right - up, middle + right + up, middle + right - up });
        faces[i]->AttachProperty(new NiMaterialProperty);
        box->AttachChild(faces[i]);
    }
    // These places must match SkyMode, as Update hands the mode straight to SetIndex: kSkyDome is
    // 0, kSkyBox is 1.
    root->SetAt(0, dome);
    root->SetAt(1, box);
    root->SetIndex(NiSwitchNode::kNone);

    auto* depth = new NiZBufferProperty;
    // The sky leaves no depth behind, so it cannot hide what is drawn after it.
    depth->SetWriting(false);
    root->AttachProperty(depth);
    root->UpdateProperties();
    root->UpdateEffects();
}

// Needs a current atmosphere, which Update makes sure of. Without a previous one the current fills
// both halves of the slots.
void NAtmosphereDome::UpdateDome(float weight)
{
    const NAtmosphere& current = *atmospheres.GetCurrent();
    const NAtmosphere& previous = atmospheres.GetPrevious() ? *atmospheres.GetPrevious() : current;
    if (sphere)
    {
        // Comparing with == is enough: the manager's curve gives exactly 0 at the start of a
        // change and exactly 1 at its end.
        sphere->ApplyMaterial(FindOrCreateMaterial(weight == 0   ? "qvr_sky_sphere_srconly"
                                                   : weight == 1 ? "qvr_sky_sphere_destonly"
                                                                 : "qvr_sky_sphere"));
        SetMap(*sphere, 0, current.GetMap(NAtmosphere::kGradation));
        SetMap(*sphere, 1, previous.GetMap(NAtmosphere::kGradation));
        SetMap(*sphere, 2, current.GetMap(NAtmosphere::kStars), current.GetScale(NAtmosphere::kStars));
    }
    if (clouds)
    {
        clouds->ApplyMaterial(FindOrCreateMaterial(weight == 0   ? "qvr_sky_dome_srconly"
                                                   : weight == 1 ? "qvr_sky_dome_destonly"
                                                                 : "qvr_sky_dome"));
        // Slots 0 to 2 belong to the current atmosphere, 3 to 5 to the previous one.
        int32_t slot = 0;
        for (const NAtmosphere* atmosphere : { &current, &previous })
        {
            SetMap(*clouds, slot++, atmosphere->GetMap(NAtmosphere::kHighClouds),
                atmosphere->GetScale(NAtmosphere::kHighClouds));
            SetMap(*clouds, slot++, atmosphere->GetMap(NAtmosphere::kLowClouds),
                atmosphere->GetScale(NAtmosphere::kLowClouds));
            SetMap(*clouds, slot++, atmosphere->GetMap(NAtmosphere::kCloudColours));
        }
    }

    // Their corners lie on the dome.
    const auto place = [](NiMesh& plane, float scale, float side)
    {
        // A corner lies scale * distance / sqrt(2) from the plane's middle, so this distance
        // brings it to 1 from the centre. With scale 2 the plane stands at 1 / sqrt(3) = 0.577
        // with sides of 1.155, and 0.577² + 0.816² = 1.
        const float distance = 1 / std::sqrt(1 + scale * scale / 2);
        plane.SetScale(scale * distance);
        plane.SetTranslate(0, 0, side * distance);
    };
    SetMap(*sun, 0, current.GetMap(NAtmosphere::kSun));
    SetMap(*moon, 0, current.GetMap(NAtmosphere::kMoon));
    place(*sun, current.GetScale(NAtmosphere::kSun), -1);
    place(*moon, current.GetScale(NAtmosphere::kMoon), 1);
}

void NAtmosphereDome::UpdateBox(float weight)
{
    const NAtmosphere& current = *atmospheres.GetCurrent();
    const NAtmosphere& previous = atmospheres.GetPrevious() ? *atmospheres.GetPrevious() : current;
    for (size_t i = 0; i < 6; i++)
    {
        constexpr auto toItsEdge = NiTextureMap::Clamp::ClampBoth; // else a line shows where two faces meet
        // Here the previous atmosphere has slot 0 and the current slot 1, the other way round from
        // the sphere.
        SetMap(*faces[i], 0, previous.GetSkyBoxFace(i), 1, toItsEdge);
        SetMap(*faces[i], 1, current.GetSkyBoxFace(i), 1, toItsEdge);
        faces[i]->ApplyMaterial(FindOrCreateMaterial(weight == 0   ? "qvr_skybox_onlySrc"
                                                     : weight == 1 ? "qvr_skybox_onlyDest"
                                                                   : "qvr_skybox_blending"));
        faces[i]->GetProperty<NiMaterialProperty>()->SetEmissive(atmospheres.GetValues().sky);
    }
}

void NAtmosphereDome::Update(float time, float dayTime)
{
    const SkyMode mode = GetSkyMode();
    root->SetCulled(!atmospheres.GetCurrent() || mode == kNoSky);
    // Taking floor away keeps the place within a day for negative times too: 3.25 and -0.75 both
    // give 0.25.
    const float place = dayTime - std::floor(dayTime), weight = atmospheres.GetWeight();

    // The sun goes round the sky once a day; at night the moon shines, from the other side.
    const NiPoint3 axis{ 0, -0.7071f, -0.7071f };
    // At place 0.5 the half turn and the minus cancel out, which leaves (0, 0.7071, -0.7071),
    // slanting down. At place 0 there is no turn, and the second minus below gives the same
    // direction. So the light never comes from beneath; the change of sides falls where it is
    // level.
    lightDirection = -(NiMatrix3::FromAngleAxis(2 * kPi * place, axis) * NiPoint3{ 0, 0.7071f, -0.7071f });
    if (place < 0.25f || place > 0.75f)
        lightDirection = -lightDirection;
    // The light's direction is worked out even when no sky shows. Past this point there is a
    // current atmosphere, which UpdateDome and UpdateBox use unchecked.
    if (root->IsCulled())
        return;

    NiShaderConstants::Set("Sky_Interpolation", weight);
    // No stars at noon, 0.45 of them at place 0.25 (0.875 to the sixth), and all of them before
    // about 0.214 and after 0.786, where the product passes 1.
    NiShaderConstants::Set("Sky_StarsAlpha", std::min(std::pow(std::abs(place - 0.5f) * 3.5f, 6.f), 1.f));
    NiShaderConstants::Set("Sky_Day", dayTime);
    NiShaderConstants::Set("Sky_FracDay", place);
    root->SetIndex(mode);
    if (mode == kSkyDome)
        UpdateDome(weight);
    else
        UpdateBox(weight);

    // Round the camera, and within its sight.
    const float farthest = std::abs(camera->GetFrustum().farPlane);
    root->SetTranslate(camera->GetWorldTranslate());
    // The box's corners are sqrt(3) times its scale away, hence the division: with a far plane of
    // 1000 the scale is 571.6 and the corners come to 990. The sun's corners, at 1 in the dome,
    // come to 900.
    root->SetScale(mode == kSkyBox ? farthest / std::sqrt(3.f) * 0.99f : farthest * 0.9f);
    // The daily turn comes first and the tilt after it. At midnight the sun is below and the moon
    // above; half a turn later they have changed places.
    sunNode->SetRotate(NiMatrix3::RotationX(-kPi / 6) * NiMatrix3::RotationY(2 * kPi * dayTime));
    // Comes last, to carry the transforms set above down to the meshes.
    root->Update(time);
}
