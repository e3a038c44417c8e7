// Looks along its local x axis; y is up, z to the right.
#pragma once

#include "scenegraph/NiAVObject.h"
#include "scenegraph/NiFrustum.h"
#include "scenegraph/NiMatrix4.h"
#include "scenegraph/NiPlane.h"

class NiCamera : public NiAVObject
{
    NI_OBJECT(NiCamera, NiAVObject);

public:
    const NiFrustum& GetFrustum() const { return frustum; }
    void SetFrustum(const NiFrustum& value) { frustum = value; }
    void SetFieldOfView(float verticalRadians, float aspect); // keeps the planes
    const NiViewport& GetViewport() const { return viewport; }
    void SetViewport(const NiViewport& value) { viewport = value; }
    float GetLodAdjust() const { return lodAdjust; }
    void SetLodAdjust(float value) { lodAdjust = value; }

    NiPoint3 GetWorldDirection() const { return GetWorldRotate().GetColumn(0); }
    NiPoint3 GetWorldUp() const { return GetWorldRotate().GetColumn(1); }
    NiPoint3 GetWorldRight() const { return GetWorldRotate().GetColumn(2); }

    // Turns the camera, which must not hang below a turned node, and updates it. False when the place is its own.
    bool LookAt(const NiPoint3& worldPlace, const NiPoint3& worldUp = { 0, 0, 1 });

    NiMatrix4 GetView() const;
    NiMatrix4 GetProjection() const;
    NiMatrix4 GetViewProjection() const { return GetView() * GetProjection(); }
    void GetWorldPlanes(NiPlane (&planes)[6]) const; // near, far, left, right, top, bottom; their normals point inwards

    // Pixels count from the top left of a picture of the given size. The direction has length 1.
    void PointToRay(float x, float y, float width, float height, NiPoint3& origin, NiPoint3& direction) const;
    // False, and no result, for places behind the camera or in its plane; true also for places beside the picture.
    bool WorldToPoint(const NiPoint3& place, float width, float height, float& x, float& y) const;

    void UpdatePropertiesDownward(const NiPointer<NiPropertyState>&) override {}
    void UpdateEffectsDownward(const NiPointer<NiDynamicEffectState>&) override {}
    void Stream(NiArchive&) override;

private:
    NiFrustum frustum;
    NiViewport viewport;
    float lodAdjust = 1;
};
