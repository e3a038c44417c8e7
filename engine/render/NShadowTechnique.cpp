/*
 * Draws depth from the sun's side into two targets and gives the shaders the matrices that lead
 * from the viewer's space into them. Render clears and redraws the characters' target on each
 * call, but the big objects' target only when IsBigPictureOld says so. Each picture is built in
 * two steps: a Build method fills the visible list and places shadowCamera, then the renderer
 * draws that list with that camera. Both pictures share the list and the camera, so a build must
 * be drawn before the next one starts, and the second picture's matrix is kept in
 * bigViewProjection.
 */
#include "engine/render/NShadowTechnique.h"

#include "base/NProfiler.h"
#include "engine/render/NDistCulling.h"
#include "engine/render/NShadowMap.h"
#include "engine/render/RenderSwitches.h"
#include "engine/scene/NAtmosphereDome.h"
#include "engine/scene/NCameraController.h"
#include "scenegraph/NiMeshCullingProcess.h"
#include "scenegraph/NiPSParticleSystem.h"
#include "scenegraph/NiRenderer.h"
#include "scenegraph/NiShaderConstants.h"

#include <algorithm>
#include <cfloat>
#include <numbers>

static constexpr float kReach = 12;           // from the target to a character that casts its shadow
static constexpr float kHalfSide = 20;        // of the ground with other shadows
static constexpr float kDepth = 300;          // of the air above and below it
static constexpr float kShadowLodAdjust = 4;  // people cast theirs as if they stood so many times farther away
// A depth buffer of 24 bits tells 2^24 = 16777216 steps apart.
static constexpr float kDepthSteps = 1 << 24; // of the pictures
static const NiFixedString& CharacterRoot()
{
    static const NiFixedString name = "3D Char Root";
    return name;
}

// Both cullings ask this first. A refused object is never made visible, so whatever hangs below it
// is left out too.
static bool CastsShadow(const NiAVObject& object)
{
    static const NiFixedString helper = "테스트박스"; // of the models' makers
    return !NiCast<NiPSParticleSystem>(&object) && object.GetName() != helper;
}

namespace
{
    struct Box
    {
        // Starts inside out, so the first Add replaces both ends on every axis: a point at 5 with
        // radius 1 gives 4 and 6. Add widens the three axes together, which is why IsEmpty needs
        // to look at x alone.
        NiPoint3 low{ FLT_MAX, FLT_MAX, FLT_MAX }, high{ -FLT_MAX, -FLT_MAX, -FLT_MAX };

        bool IsEmpty() const { return low.x > high.x; }
        void Add(const NiPoint3& point, float radius = 0)
        {
            for (int axis = 0; axis < 3; axis++)
            {
                low[axis] = std::min(low[axis], point[axis] - radius);
                high[axis] = std::max(high[axis], point[axis] + radius);
            }
        }
        // Bits 1, 2 and 4 of the number choose the high end of x, y and z, so 0 to 7 yield the
        // eight corners; 5 is high x, low y, high z.
        NiPoint3 Corner(int number) const
        {
            return { number & 1 ? high.x : low.x, number & 2 ? high.y : low.y, number & 4 ? high.z : low.z };
        }
    };

    // Finds the meshes near a place, and how much room they take.
    class NShadowCulling : public NiMeshCullingProcess
    {
    public:
        NShadowCulling(NiVisibleArray* visible, const NiPoint3& focus) : NiMeshCullingProcess(visible), focus(focus) {}

        void Process(NiAVObject& object) override
        {
            if (!CastsShadow(object))
                return;
            // The set of active planes is put back afterwards, so that a sibling starts from the
            // same planes as this object did.
            const uint32_t saved = GetActivePlanes();
            // The planes must be tested first, because Accepts also widens the box; the other way
            // round, meshes out of view would enlarge the picture.
            if (TestPlanes(object.GetWorldBound()) && Accepts(object))
                object.OnVisible(*this);
            SetActivePlanes(saved);
        }

        Box box;

    private:
        bool Accepts(const NiAVObject& object)
        {
            const NiBound& bound = object.GetWorldBound();
            // Nodes pass without a test of distance and leave the box alone, since the meshes
            // below them are judged one by one.
            if (!NiCast<NiMesh>(&object))
                return true;
            // The whole bound has to lie within reach: a mesh 10 away with radius 3 gives 13 and
            // is left out.
            if ((bound.center - focus).Length() + bound.radius > kReach)
                return false;
            box.Add(bound.center, bound.radius);
            return true;
        }

        const NiPoint3 focus;
    };

    // What the eye does not see any more casts no shadow either.
    class NiPSParticleCullingProcess : public NDistCulling
    {
    public:
        using NDistCulling::NDistCulling;
        void Process(NiAVObject& object) override
        {
            if (CastsShadow(object))
                NDistCulling::Process(object);
        }
    };

    // The columns are forward, up and right, the axes a camera uses here as x, y and z. The
    // direction must have unit length. For (0, 1, 0) right is (1, 0, 0) and up (0, 0, 1); right is
    // always level.
    NiMatrix3 AxesAlong(const NiPoint3& direction)
    {
        NiPoint3 right{ direction.y, -direction.x, 0 };
        if (right.Unitize() == 0)
            right = { 1, 0, 0 }; // the sun stands overhead
        return NiMatrix3::FromColumns(direction, right.Cross(direction), right);
    }
}

NShadowTechnique::NShadowTechnique(const NCameraController& controller, const NAtmosphereDome& dome, int32_t size)
    : controller(controller), dome(dome), shadowCamera(new NiCamera), nearCamera(new NiCamera),
      sorter(new NShadowSorter)
{
    nearCamera->SetLodAdjust(kShadowLodAdjust);
    for (NiPointer<NiRenderTargetGroup>& group : groups)
    {
        const NiPointer<NiRenderedTexture> depth =
            new NiRenderedTexture(size, size, platform::PixelFormat::Depth24Stencil8);
        group = NiRenderTargetGroup::Create(nullptr, true, depth);
    }
    // Until somebody casts a shadow, everything lies before the first picture.
    const NiMatrix4 nothing;
    NiShaderConstants::Set("CamViewToLightProj_1", nothing);
    NiShaderConstants::Set("CamViewToLightProj_2", nothing);
}

void NShadowTechnique::Render(const NShadowMap& map, const NiCamera& camera, bool characters, bool bigObjects)
{
    PROFILE("NShadowTechniqueDS::Render");
    NiRenderer& renderer = *NiRenderer::GetRenderer();
    const NiPointer<NiAccumulator> held = renderer.GetAccumulator();
    const auto draw = [&](size_t index, auto&& work)
    {
        renderer.BeginTarget(groups[index], NiRenderer::kClearDepth);
        // The bias is counted in depth steps: 0.0005 of the range, about 8389 steps, which is 0.15
        // units in the second picture with its depth of 300. It keeps surfaces from shading
        // themselves.
        renderer.SetDepthBias(0.0005f * kDepthSteps, 1);
        renderer.SetAccumulator(sorter);
        work();
        renderer.SetAccumulator(held);
        renderer.SetDepthBias(0);
        renderer.EndTarget();
    };
    draw(0,
        [&]
        {
            PROFILE("CharShadow");
            // The target is already cleared here, so a call without characters leaves an empty
            // picture instead of the last one.
            if (!characters)
                return;
            BuildOrthoShadow(map, camera);
            // With no mesh found, BuildOrthoShadow returns before it places shadowCamera, so the
            // camera must not be used then.
            if (visible.IsEmpty())
                return;
            renderer.SetCamera(shadowCamera);
            renderer.Draw(visible);
            TellMaterials(camera, "CamViewToLightProj_1", shadowCamera->GetViewProjection());
        });
    if (!bigObjects)
    {
        // Forces a new picture as soon as big objects are switched on again, however little the
        // target has moved meanwhile.
        hasBigPicture = false;
        if (characters)
            SetShadowColumn(controller.GetTarget(), dome.GetLightDirection(), kHalfSide * std::numbers::sqrt2_v<float>);
    }
    else if (IsBigPictureOld())
        draw(1,
            [&]
            {
                PROFILE("BigObjectShadow");
                BuildBigObjectShadow(map, camera);
                renderer.SetCamera(shadowCamera);
                renderer.Draw(visible);
                bigViewProjection = shadowCamera->GetViewProjection();
            });
    // Set on every call, even if the old picture stays: the matrix starts from the viewer's space,
    // and the viewer moves while the picture does not.
    TellMaterials(camera, "CamViewToLightProj_2", bigObjects ? bigViewProjection : NiMatrix4());
}

// Materials go on from where a place stands before the eye.
void NShadowTechnique::TellMaterials(const NiCamera& camera, const char* constant, const NiMatrix4& viewProjection)
{
    // Factors apply from left to right: the inverse view leads from the eye's space to the world,
    // the second matrix from there into the sun's picture.
    NiShaderConstants::Set(constant, camera.GetView().Inverse() * viewProjection);
}

// Houses and trees stand still: their picture serves until the target has gone on or the sun has turned, and a little
// while at most, for what has come and what moves after all.
bool NShadowTechnique::IsBigPictureOld()
{
    constexpr int32_t kPictures = 10;
    constexpr float kSunStep = 0.004f; // a quarter of a degree
    // Asking also counts, so this may be called just once for each frame. After a redraw the age
    // is 0, and the tenth call after it reaches kPictures and asks for a new picture.
    const bool isOld = !hasBigPicture || ++bigPictureAge >= kPictures ||
                       (controller.GetTarget() - lastFocus).Length() > 1 ||
                       (dome.GetLightDirection() - lastSun).Length() > kSunStep;
    if (isOld)
        bigPictureAge = 0;
    return isOld;
}

void NShadowTechnique::BuildOrthoShadow(const NShadowMap& map, const NiCamera& camera)
{
    PROFILE("NShadowTechnique::BuildOrthoShadow");
    constexpr float kNearEnough = 20, kMargin = 2;
    const NiPoint3 &focus = controller.GetTarget(), &sun = dome.GetLightDirection();
    const NiPoint3 eye = camera.GetWorldTranslate();
    // Looks the same way as the eye but stands at most 20 from the target: an eye 50 away is
    // replaced by a point 20 before it. With the far plane 25 beyond the near one, the search ends
    // a little behind the target, and the narrower sides drop what stands at the picture's edge.
    nearCamera->SetRotate(camera.GetWorldRotate());
    nearCamera->SetTranslate(
        (eye - focus).Length() < kNearEnough ? eye : focus - camera.GetWorldDirection() * kNearEnough);
    NiFrustum frustum = camera.GetFrustum();
    frustum.left *= 0.8f;
    frustum.right *= 0.8f;
    frustum.farPlane = frustum.nearPlane + 25;
    nearCamera->SetFrustum(frustum);
    nearCamera->Update(0);

    visible.RemoveAll();
    NShadowCulling culling(&visible, focus);
    for (const NiPointer<NiAVObject>& caster : map.GetCasters())
        if (caster->GetName() == CharacterRoot())
            culling.Cull(*nearCamera, *caster);
    if (culling.box.IsEmpty())
        return;

    // The sun's camera stands before the box and sees all of it.
    const NiPoint3 middle = (culling.box.low + culling.box.high) * 0.5f;
    // The diagonal is twice the distance from the middle to a corner, so every corner lies before
    // the camera. A box of 2 by 4 by 4 has a diagonal of 6, and its corners lie between 3 and 9
    // deep.
    const float away = (culling.box.high - culling.box.low).Length();
    shadowCamera->SetRotate(AxesAlong(sun));
    shadowCamera->SetTranslate(middle - sun * away);
    // The world transform has to be current before its inverse is taken below.
    shadowCamera->Update(0);
    Box seen;
    const NiTransform toCamera = shadowCamera->GetWorld().Inverse();
    for (int corner = 0; corner < 8; corner++)
        seen.Add(toCamera * culling.box.Corner(corner));
    shadowCamera->SetFrustum({ seen.low.z - kMargin, seen.high.z + kMargin, seen.high.y + kMargin, seen.low.y - kMargin,
        seen.low.x - kMargin, seen.high.x + kMargin, true });
}

void NShadowTechnique::BuildBigObjectShadow(const NShadowMap& map, const NiCamera& camera)
{
    PROFILE("NShadowTechnique::BuildBigObjectShadow");
    const NiPoint3 &focus = controller.GetTarget(), &sun = dome.GetLightDirection();
    // The square moves only when the target is more than 1 away from its middle. A redraw for age
    // or for the sun keeps the old middle, so the shadows' edges do not creep with each small
    // step.
    if (!hasBigPicture || (focus - lastFocus).Length() > 1)
        lastFocus = focus;
    lastSun = sun;
    // 20 * 1.414 = 28.3, the distance from the middle of the square to its corners.
    SetShadowColumn(lastFocus, sun, kHalfSide * std::numbers::sqrt2_v<float>);
    hasBigPicture = true;
    shadowCamera->SetRotate(AxesAlong(sun));
    // Standing half the depth back puts the focus in the middle of the range, with 150 before it
    // and 150 behind.
    shadowCamera->SetTranslate(lastFocus - sun * (kDepth / 2));
    shadowCamera->SetFrustum({ -kHalfSide, kHalfSide, kHalfSide, -kHalfSide, 0, kDepth, true });
    shadowCamera->Update(0);

    visible.RemoveAll();
    NiPSParticleCullingProcess culling(&visible, &camera);
    for (const NiPointer<NiAVObject>& caster : map.GetCasters())
        if (caster->GetName() != CharacterRoot())
            culling.Cull(*shadowCamera, *caster);
}
