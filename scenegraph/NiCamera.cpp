/*
 * Turns a camera's frustum and world transform into view and projection matrices, clip planes and
 * picking rays, and uses the planes to cull a scene. The matrices are for row vectors: a place is
 * multiplied by the view first and the projection second, with translations in the last row.
 * SetCamera copies the planes once, so the camera's world transform and frustum must be up to date
 * before Cull. The walk then goes from Visit to Process, which tests an object's bound and lets
 * OnVisible lead further down.
 */
#include "scenegraph/NiCamera.h"

#include "scenegraph/NiArchive.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiStream.h"

#include <cmath>

NI_STREAMABLE(NiCamera);

void NiCamera::SetFieldOfView(float verticalRadians, float aspect)
{
    // The sides are measured at distance 1 from the eye, hence the tangent of half the angle. 90
    // degrees with aspect 2 gives top 1, bottom -1, right 2 and left -2.
    frustum.top = std::tan(verticalRadians / 2);
    frustum.bottom = -frustum.top;
    frustum.right = frustum.top * aspect;
    frustum.left = -frustum.right;
    frustum.ortho = false;
}

bool NiCamera::LookAt(const NiPoint3& worldPlace, const NiPoint3& worldUp)
{
    // Worked out from the parent and the local translation, so that a camera moved since its last
    // update still aims from its new place.
    const NiPoint3 eye = GetParent() ? GetParent()->GetWorld() * GetTranslate() : GetTranslate();
    NiPoint3 direction = worldPlace - eye;
    if (direction.Unitize() == 0)
        return false;
    NiPoint3 right = direction.Cross(worldUp);
    if (right.Unitize() == 0) // straight up or down: any side will do
        right = direction.Cross(std::abs(direction.x) < 0.9f ? NiPoint3{ 1, 0, 0 } : NiPoint3{ 0, 1, 0 }).Unit();
    // The column order must match GetWorldDirection, GetWorldUp and GetWorldRight. The up axis is
    // rebuilt from the other two, since worldUp need not be at right angles to the direction.
    const NiMatrix3 world = NiMatrix3::FromColumns(direction, right.Cross(direction), right);
    // The transpose of a rotation is its inverse, so this takes the parent's turn out again and
    // leaves the local rotation.
    SetRotate(GetParent() ? GetParent()->GetWorldRotate().Transpose() * world : world);
    UpdateWorldTransform();
    return true;
}

NiMatrix4 NiCamera::GetView() const
{
    const NiPoint3 axes[3] = { GetWorldRight(), GetWorldUp(), GetWorldDirection() };
    const NiPoint3& eye = GetWorldTranslate();
    NiMatrix4 view;
    for (int column = 0; column < 3; column++)
    {
        for (int row = 0; row < 3; row++)
            view.m[row][column] = axes[column][row];
        // Moves the eye to the origin of view space; without it the matrix would only turn.
        view.m[3][column] = -eye.Dot(axes[column]);
    }
    return view;
}

NiMatrix4 NiCamera::GetProjection() const
{
    const auto& f = frustum;
    const float width = f.right - f.left, height = f.top - f.bottom, depth = f.farPlane - f.nearPlane;
    NiMatrix4 projection;
    auto& m = projection.m;
    m[0][0] = 2 / width;
    m[1][1] = 2 / height;
    if (f.ortho)
    {
        m[3][0] = -(f.right + f.left) / width;
        m[3][1] = -(f.top + f.bottom) / height;
        m[2][2] = 1 / depth;
        m[3][2] = -f.nearPlane / depth;
        return projection;
    }
    m[2][0] = -(f.right + f.left) / width;
    m[2][1] = -(f.top + f.bottom) / height;
    // Depth runs from 0 at the near plane to 1 at the far plane. With near 1 and far 101 the two
    // terms are 1.01 and -1.01: depth 1 gives 0, and depth 101 gives 101, which the division by w
    // turns into 1.
    m[2][2] = f.farPlane / depth;
    m[2][3] = 1;
    m[3][2] = -f.nearPlane * f.farPlane / depth;
    m[3][3] = 0;
    return projection;
}

void NiCamera::GetWorldPlanes(NiPlane (&planes)[6]) const
{
    const NiPoint3 direction = GetWorldDirection(), up = GetWorldUp(), right = GetWorldRight(),
                   eye = GetWorldTranslate();
    const auto& f = frustum;
    planes[0] = { direction, eye + direction * f.nearPlane };
    planes[1] = { -direction, eye + direction * f.farPlane };
    // Mirrored frusta have their sides swapped; the planes still look inwards.
    const float left = std::min(f.left, f.right), rightSide = std::max(f.left, f.right);
    const float bottom = std::min(f.bottom, f.top), top = std::max(f.bottom, f.top);
    if (f.ortho)
    {
        planes[2] = { right, eye + right * left };
        planes[3] = { -right, eye + right * rightSide };
        planes[4] = { -up, eye + up * top };
        planes[5] = { up, eye + up * bottom };
        return;
    }
    // The side planes of a perspective frustum all pass through the eye. With left -1 the normal
    // is right + direction, which is at right angles to the left edge, direction - right.
    planes[2] = { (right - direction * left).Unit(), eye };
    planes[3] = { (direction * rightSide - right).Unit(), eye };
    planes[4] = { (direction * top - up).Unit(), eye };
    planes[5] = { (up - direction * bottom).Unit(), eye };
}

void NiCamera::PointToRay(float x, float y, float width, float height, NiPoint3& origin, NiPoint3& direction) const
{
    const auto& f = frustum;
    // An empty picture counts as its middle. In a picture 800 wide, with sides -1 and 1, x = 200
    // gives -0.5.
    const float across = f.left + (f.right - f.left) * (width > 0 ? x / width : 0.5f);
    const float down = f.top + (f.bottom - f.top) * (height > 0 ? y / height : 0.5f);
    const NiPoint3 side = GetWorldRight() * across + GetWorldUp() * down;
    origin = GetWorldTranslate();
    direction = GetWorldDirection();
    // Parallel rays differ in where they start, perspective rays in where they point.
    if (f.ortho)
        origin += side;
    else
        direction = (direction + side).Unit();
}

bool NiCamera::WorldToPoint(const NiPoint3& place, float width, float height, float& x, float& y) const
{
    const NiPoint4 clip = GetViewProjection().Transform(place);
    // The negated test also turns away a w that is not a number.
    if (!(clip.w > 1e-6f))
        return false;
    x = (clip.x / clip.w + 1) / 2 * width;
    y = (1 - clip.y / clip.w) / 2 * height;
    return true;
}

void NiCamera::Stream(NiArchive& io)
{
    Super::Stream(io);
    uint16_t cameraFlags = 0;
    io(cameraFlags)(frustum.left)(frustum.right)(frustum.top)(frustum.bottom)(frustum.nearPlane)(frustum.farPlane);
    io(frustum.ortho)(viewport.left)(viewport.right)(viewport.top)(viewport.bottom)(lodAdjust);
    NiAVObject* scene = nullptr; // the renderer is told what to draw
    uint32_t zero = 0;
    io.Link(scene)(zero)(zero);
}

// --- NiCullingProcess ---

void NiCullingProcess::SetCamera(const NiCamera* value)
{
    camera = value;
    // Without a camera no plane is active, and TestPlanes then passes any bound that is not empty.
    activePlanes = 0;
    if (camera)
    {
        camera->GetWorldPlanes(planes);
        activePlanes = 0x3F;
    }
}

void NiCullingProcess::Cull(const NiCamera& value, NiAVObject& scene)
{
    SetCamera(&value);
    Visit(scene);
}

bool NiCullingProcess::TestPlanes(const NiBound& bound)
{
    if (bound.IsEmpty())
        return false;
    for (uint32_t i = 0; i < 6; i++)
        if (activePlanes & 1u << i)
        {
            // The distance is positive on the inner side. For radius 2, a distance of -3 is
            // outside, 1 straddles the plane, and 5 is wholly inside, so the objects below need
            // not be tested against that plane again.
            const float distance = planes[i].Distance(bound.center);
            if (distance < -bound.radius)
                return false;
            if (distance >= bound.radius)
                activePlanes &= ~(1u << i);
        }
    return true;
}

void NiCullingProcess::Process(NiAVObject& object)
{
    // TestPlanes may clear bits even when it answers false, so the mask is put back either way;
    // otherwise siblings would skip planes that they may still cross.
    const uint32_t saved = activePlanes;
    if (TestPlanes(object.GetWorldBound()))
        object.OnVisible(*this);
    activePlanes = saved;
}
