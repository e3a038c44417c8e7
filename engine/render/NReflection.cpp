/*
 * Draws the scene as mirrored by a plane into a texture that the target meshes show. AddTarget
 * gives a mesh the texture and the shared matrix data. Each Render then reads the plane from the
 * first target alone, fits a mirrored camera to the bound of all targets, stores its matrix in the
 * shared data and lets drawScene draw. If no target is in view or the first has no usable plane,
 * the texture is left as it was.
 */
#include "engine/render/NReflection.h"

#include "base/NProfiler.h"
#include "scenegraph/NiRenderer.h"
#include "scenegraph/NiTexturingProperty.h"

#include <algorithm>
#include <cmath>

static constexpr int32_t kTextureSize = 512;

static const NiFixedString& PlaneName()
{
    static const NiFixedString name = "?Plane";
    return name;
}

NReflection::NReflection()
    : mirrored(new NiCamera), texture(new NiRenderedTexture(kTextureSize, kTextureSize)),
      viewProjection(new NiFloatsExtraData)
{
    viewProjection->SetName("ReflViewProj");
}

bool NReflection::AddTarget(NiMesh& mesh, int32_t mapKind, int32_t slot)
{
    if (std::count(targets.begin(), targets.end(), &mesh))
        return false;
    SetMap(mesh, mapKind, slot);
    mesh.AddExtraData(viewProjection);
    targets.emplace_back(&mesh);
    return true;
}

void NReflection::RemoveTarget(NiMesh& mesh)
{
    mesh.RemoveExtraData(viewProjection->GetName());
    std::erase(targets, &mesh);
}

void NReflection::SetMap(NiMesh& mesh, int32_t mapKind, int32_t slot) const
{
    auto* texturing = mesh.GetProperty<NiTexturingProperty>();
    if (!texturing)
    {
        mesh.AttachProperty(texturing = new NiTexturingProperty);
        mesh.UpdateProperties();
    }
    NiTextureMap map;
    map.texture = texture;
    map.clamp = NiTextureMap::Clamp::ClampBoth;
    map.filter = NiTextureMap::Filter::Bilinear;
    using Texturing = NiTexturingProperty;
    // The slot counts only for shader maps and decals. A decal slot is held to 0 to 2, so 5
    // becomes the third decal; for the property's own maps the kind itself is the slot. Other
    // kinds set no map.
    if (mapKind == kShaderMap)
        texturing->SetShaderMap(size_t(slot), map);
    else if (mapKind == kDecalMap)
        texturing->SetMap(Texturing::Slot(Texturing::Decal0 + std::clamp(slot, 0, 2)), map);
    else if (mapKind >= 0 && mapKind < kDecalMap)
        texturing->SetMap(Texturing::Slot(mapKind), map);
}

NiBound NReflection::GetWorldBound() const
{
    NiBound all;
    for (const NiPointer<NiMesh>& mesh : targets)
        all.Merge(mesh->GetWorldBound());
    return all;
}

static bool IsVisible(const NiBound& bound, const NiCamera& camera)
{
    NiPlane planes[6];
    camera.GetWorldPlanes(planes);
    // The sphere is out of view once it lies wholly behind one plane. Near a corner of the view it
    // may pass though nothing of it is seen, which costs no more than a needless picture.
    return !bound.IsEmpty() && std::none_of(std::begin(planes), std::end(planes),
                                   [&](const NiPlane& plane) { return plane.Distance(bound.center) < -bound.radius; });
}

void NReflection::PlaceCamera(const NiCamera& camera, const NiPlane& plane, const NiBound& bound)
{
    const auto reflect = [&](const NiPoint3& way) { return way - plane.normal * (2 * plane.normal.Dot(way)); };
    // With the ground at height 0 as the plane, an eye at height 10 goes to 10 - 2 * 10 = -10.
    const NiPoint3 eye = camera.GetWorldTranslate() - plane.normal * (2 * plane.Distance(camera.GetWorldTranslate()));
    // A reflection turns right-handed axes into left-handed ones, which no rotation can hold.
    // Negating up makes them a rotation again, and the frustum below swaps top and bottom to
    // match.
    const NiPoint3 direction = reflect(camera.GetWorldDirection()), up = -reflect(camera.GetWorldUp()),
                   right = reflect(camera.GetWorldRight());
    mirrored->SetTranslate(eye);
    mirrored->SetRotate(NiMatrix3::FromColumns(direction, up, right));
    mirrored->SetViewport(camera.GetViewport());

    // Turned over, what was above is below. The picture needs to hold the mirror alone, which is sharper when it is
    // small; a little more round it, since waves bend the view.
    NiFrustum frustum = camera.GetFrustum();
    frustum.top = -camera.GetFrustum().bottom;
    frustum.bottom = -camera.GetFrustum().top;
    const NiPoint3 way = bound.center - eye;
    const float depth = way.Dot(direction) - bound.radius;
    // With the eye inside the sphere, or beside it, no edge can be worked out by dividing by the
    // depth, and the whole frustum is kept.
    if (depth > 0 && !frustum.ortho)
    {
        const float x = way.Dot(right), y = way.Dot(up);
        // Frustum edges are slopes, so a place is divided by a depth. Outward places take the
        // nearest depth of the sphere and inward ones the farthest, so that no edge cuts into it.
        // With radius 1, nearest depth 4 and x = -3, the right edge is -2 / 6 = -0.33; dividing by
        // 4 would give -0.5 and cut off a part.
        const auto side = [&](float place) { return place / (place > 0 ? depth : depth + 2 * bound.radius); };
        frustum.left = std::max(frustum.left, -side(bound.radius - x));
        frustum.right = std::min(frustum.right, side(x + bound.radius));
        frustum.bottom = std::max(frustum.bottom, -side(bound.radius - y));
        frustum.top = std::min(frustum.top, side(y + bound.radius));
    }
    // Worked out before an edge moves, so that both sides grow alike: a width of 0.5 becomes 0.55.
    const float wide = (frustum.right - frustum.left) * 0.05f, high = (frustum.top - frustum.bottom) * 0.05f;
    frustum.left -= wide;
    frustum.right += wide;
    frustum.bottom -= high;
    frustum.top += high;
    mirrored->SetFrustum(frustum);
    mirrored->Update(0);
}

void NReflection::Render(const NiCamera& camera, const std::function<void(const NiCamera&)>& drawScene)
{
    PROFILE("NReflection::Render");
    NiRenderer* renderer = NiRenderer::GetRenderer();
    const NiBound bound = GetWorldBound();
    if (!renderer || targets.empty() || !IsVisible(bound, camera))
        return;
    const auto* values = targets[0]->GetExtraData<NiFloatsExtraData>(PlaneName());
    if (!values || values->values.size() < 4)
        return;
    const float* numbers = values->values.data();
    const NiPoint3 normal{ numbers[0], numbers[1], numbers[2] };
    const float length = normal.Length();
    if (!(length > 0))
        return;
    // The normal may have any length, as all four numbers are divided by it: 0, 0, 2, -6 gives the
    // normal 0, 0, 1 and the distance 3.
    const NiPlane plane(normal * (1 / length), -numbers[3] / length);

    if (!group)
        group = NiRenderTargetGroup::Create(texture);
    renderer->BeginTarget(group);
    PlaceCamera(camera, plane, bound);
    const NiMatrix4 seen = mirrored->GetViewProjection();
    // Written before drawing, and once is enough, since the meshes hold this very object.
    viewProjection->values.assign(&seen.m[0][0], &seen.m[0][0] + 16);
    renderer->SetCamera(mirrored);
    // The mirrored eye is behind the plane, and what lies on its side would stand before the
    // scene. The clip plane is taken off again after drawing, or it would cut what is drawn next.
    renderer->SetClipPlane(&plane);
    drawScene(*mirrored);
    renderer->SetClipPlane(nullptr);
    renderer->EndTarget();
}
