/*
 * Does the arithmetic behind rotations, transforms, shader matrices and bounding spheres.
 * Rotations pass between matrix, quaternion, angles and angle with axis, and the quaternion is the
 * middle step for angle and axis both ways. NiMatrix3 works on column vectors and NiMatrix4 on row
 * vectors, so the step from one to the other transposes. Degenerate input mostly gets a plain
 * fallback value instead of a division by zero.
 */
#include "scenegraph/NiBound.h"
#include "scenegraph/NiMatrix4.h"
#include "scenegraph/NiQuaternion.h"

#include <algorithm>
#include <cmath>

NiMatrix3 NiMatrix3::FromColumns(const NiPoint3& x, const NiPoint3& y, const NiPoint3& z)
{
    return { { { x.x, y.x, z.x }, { x.y, y.y, z.y }, { x.z, y.z, z.z } } };
}

NiMatrix3 NiMatrix3::FromAngleAxis(float radians, const NiPoint3& axis)
{
    return NiQuaternion::FromAngleAxis(radians, axis).ToMatrix();
}

NiMatrix3 NiMatrix3::FromAngles(float x, float y, float z) { return RotationZ(z) * RotationY(y) * RotationX(x); }

NiMatrix3 NiMatrix3::Transpose() const { return FromColumns(GetRow(0), GetRow(1), GetRow(2)); }

NiPoint3 NiMatrix3::ToAngles() const
{
    // With the order of FromAngles, m[2][0] is -sin y. Rounding can push it a little past 1, where
    // asin would give NaN, hence the clamp.
    const float y = std::asin(std::clamp(-m[2][0], -1.0f, 1.0f));
    // The other two angles are read from elements that all carry the factor cos y. The limit lies
    // at about 89.74 degrees; beyond it that factor is too small to divide out, so z is set to 0
    // and x takes the whole turn.
    if (std::abs(m[2][0]) < 0.99999f)
        return { std::atan2(m[2][1], m[2][2]), y, std::atan2(m[1][0], m[0][0]) };
    return { std::atan2(-m[1][2], m[1][1]), y, 0 }; // straight up or down: x and z turn about one line
}

void NiMatrix3::ToAngleAxis(float& radians, NiPoint3& axis) const
{
    const NiQuaternion quaternion = NiQuaternion::FromMatrix(*this);
    axis = { quaternion.x, quaternion.y, quaternion.z };
    // Unitize gives the length, the sine of half the angle, and leaves the axis at length 1. As
    // the sine is not negative here, the angle comes out between 0 and a full turn.
    radians = 2 * std::atan2(axis.Unitize(), quaternion.w);
    if (axis == NiPoint3())
        axis = { 1, 0, 0 };
}

NiQuaternion NiQuaternion::FromAngleAxis(float radians, const NiPoint3& axis)
{
    // Half the angle goes in, because a quaternion acts twice on a vector. A quarter turn about z
    // gives w = 0.707 and z = 0.707.
    const NiPoint3 part = axis.Unit() * std::sin(radians / 2);
    return { std::cos(radians / 2), part.x, part.y, part.z };
}

NiQuaternion NiQuaternion::FromMatrix(const NiMatrix3& rotation)
{
    const auto& m = rotation.m;
    const float trace = m[0][0] + m[1][1] + m[2][2];
    NiQuaternion q;
    if (trace > 0)
    {
        // The trace is 4ww - 1, so s is 4w, and each difference across the diagonal is 4w times
        // one part. A quarter turn about z has trace 1: s = 2.828, w = 0.707, z = 2 / 2.828 =
        // 0.707.
        const float s = std::sqrt(trace + 1) * 2;
        q = { s / 4, (m[2][1] - m[1][2]) / s, (m[0][2] - m[2][0]) / s, (m[1][0] - m[0][1]) / s };
    }
    else
    {
        // The largest of x, y, z comes from its diagonal element, so that nothing small is divided by.
        const int i = m[0][0] > m[1][1] ? (m[0][0] > m[2][2] ? 0 : 2) : (m[1][1] > m[2][2] ? 1 : 2);
        // j and k follow i in cyclic order, which keeps the signs right for all three choices of
        // i.
        const int j = (i + 1) % 3, k = (i + 2) % 3;
        // The floor keeps rounding from giving a negative root or a zero divisor. A half turn
        // about x has the diagonal 1, -1, -1: s = 4, so x = 1 and w = 0.
        const float s = std::sqrt(std::max(1 + m[i][i] - m[j][j] - m[k][k], 1e-12f)) * 2;
        float part[3];
        part[i] = s / 4;
        part[j] = (m[j][i] + m[i][j]) / s;
        part[k] = (m[k][i] + m[i][k]) / s;
        q = { (m[k][j] - m[j][k]) / s, part[0], part[1], part[2] };
    }
    q.Normalize();
    return q;
}

// Expects length 1; with another length the result is no pure rotation.
NiMatrix3 NiQuaternion::ToMatrix() const
{
    const float xx = x * x, yy = y * y, zz = z * z, xy = x * y, xz = x * z, yz = y * z, wx = w * x, wy = w * y,
                wz = w * z;
    return { { { 1 - 2 * (yy + zz), 2 * (xy - wz), 2 * (xz + wy) }, { 2 * (xy + wz), 1 - 2 * (xx + zz), 2 * (yz - wx) },
        { 2 * (xz - wy), 2 * (yz + wx), 1 - 2 * (xx + yy) } } };
}

// As with the matrices, the right-hand turn is done first.
NiQuaternion NiQuaternion::operator*(const NiQuaternion& o) const
{
    return { w * o.w - x * o.x - y * o.y - z * o.z, w * o.x + x * o.w + y * o.z - z * o.y,
        w * o.y - x * o.z + y * o.w + z * o.x, w * o.z + x * o.y - y * o.x + z * o.w };
}

void NiQuaternion::Normalize()
{
    const float length = std::sqrt(Dot(*this));
    // Written as a negation so that a NaN length ends here as well.
    if (!(length > 1e-12f))
    {
        *this = {};
        return;
    }
    w /= length;
    x /= length;
    y /= length;
    z /= length;
}

NiQuaternion NiQuaternion::Slerp(float share, const NiQuaternion& from, const NiQuaternion& to)
{
    float cosine = from.Dot(to);
    // A quaternion and its negative are the same rotation; turning the sign of one takes the
    // shorter way round.
    const float sign = cosine < 0 ? -1.0f : 1.0f;
    cosine *= sign;
    float a = 1 - share, b = share;
    // Nearly equal rotations would divide by a sine close to 0, so they are blended in a straight
    // line and Normalize mends the length.
    if (cosine < 0.9995f)
    {
        const float angle = std::acos(cosine), sine = std::sin(angle);
        a = std::sin(a * angle) / sine;
        b = std::sin(b * angle) / sine;
    }
    b *= sign;
    NiQuaternion result = { a * from.w + b * to.w, a * from.x + b * to.x, a * from.y + b * to.y,
        a * from.z + b * to.z };
    result.Normalize();
    return result;
}

NiTransform NiTransform::Inverse() const
{
    NiTransform inverse;
    inverse.rotation = rotation.Transpose();
    // Undoes p * scale, turned, plus translation, in reverse order. A scale of 0 has no inverse
    // and gives 0, not infinity.
    inverse.scale = scale ? 1 / scale : 0;
    inverse.translation = inverse.rotation * -translation * inverse.scale;
    return inverse;
}

NiMatrix4::NiMatrix4(const NiTransform& transform)
{
    for (int row = 0; row < 3; row++)
    {
        // Row and column change places for row vectors. The last column keeps its default 0, 0, 0,
        // 1, so w stays 1 for points.
        for (int column = 0; column < 3; column++)
            m[row][column] = transform.rotation.m[column][row] * transform.scale;
        m[3][row] = transform.translation[row];
    }
}

NiMatrix4 NiMatrix4::operator*(const NiMatrix4& other) const
{
    NiMatrix4 result;
    for (int row = 0; row < 4; row++)
        for (int column = 0; column < 4; column++)
            result.m[row][column] = m[row][0] * other.m[0][column] + m[row][1] * other.m[1][column] +
                                    m[row][2] * other.m[2][column] + m[row][3] * other.m[3][column];
    return result;
}

NiPoint4 NiMatrix4::Transform(const NiPoint3& p) const
{
    return { p.x * m[0][0] + p.y * m[1][0] + p.z * m[2][0] + m[3][0],
        p.x * m[0][1] + p.y * m[1][1] + p.z * m[2][1] + m[3][1],
        p.x * m[0][2] + p.y * m[1][2] + p.z * m[2][2] + m[3][2],
        p.x * m[0][3] + p.y * m[1][3] + p.z * m[2][3] + m[3][3] };
}

NiMatrix4 NiMatrix4::Inverse() const
{
    // Gauss and Jordan, with the largest pivot of each column.
    double a[4][8];
    // The right half starts as the identity and becomes the inverse while the left half is reduced
    // to the identity.
    for (int row = 0; row < 4; row++)
        for (int column = 0; column < 8; column++)
            a[row][column] = column < 4 ? m[row][column] : column - 4 == row;
    for (int column = 0; column < 4; column++)
    {
        int pivot = column;
        for (int row = column + 1; row < 4; row++)
            if (std::abs(a[row][column]) > std::abs(a[pivot][column]))
                pivot = row;
        if (a[pivot][column] == 0)
            return {};
        std::swap(a[pivot], a[column]);
        // Taken before the loop, which overwrites the pivot itself.
        const double factor = 1 / a[column][column];
        for (double& value : a[column])
            value *= factor;
        // i runs downwards because a[row][column] is the multiplier and must be the last element
        // to change.
        for (int row = 0; row < 4; row++)
            if (row != column)
                for (int i = 7; i >= column; i--)
                    a[row][i] -= a[row][column] * a[column][i];
    }
    NiMatrix4 result;
    for (int row = 0; row < 4; row++)
        for (int column = 0; column < 4; column++)
            result.m[row][column] = float(a[row][column + 4]);
    return result;
}

void NiBound::Merge(const NiBound& other)
{
    if (other.IsEmpty())
        return;
    if (IsEmpty())
    {
        *this = other;
        return;
    }
    const NiPoint3 way = other.center - center;
    const float distance = way.Length();
    if (distance + other.radius <= radius)
        return;
    if (distance + radius <= other.radius)
    {
        *this = other;
        return;
    }
    // Neither sphere holds the other here, so distance is above 0. Radii 1 and 2 with centres 5
    // apart give (5 + 1 + 2) / 2 = 4, and the centre moves (4 - 1) / 5 of the way.
    const float merged = (distance + radius + other.radius) / 2;
    center += way * ((merged - radius) / distance);
    radius = merged;
}

NiBound NiBound::Transformed(const NiTransform& transform) const
{
    if (IsEmpty())
        return *this;
    // The scale may be negative, a radius may not.
    return { transform * center, radius * std::abs(transform.scale) };
}

// Takes the middle of the box around the points, then the farthest point from it; this holds all
// points but need not be the smallest sphere. The stride is in bytes. For (0,0,0), (4,0,0) and
// (0,2,0) the centre is (2,1,0) and the radius the root of 5.
NiBound NiBound::OfPoints(const void* firstPoint, size_t count, size_t stride)
{
    if (!count)
        return {};
    const auto point = [&](size_t index) -> const NiPoint3&
    { return *reinterpret_cast<const NiPoint3*>(static_cast<const char*>(firstPoint) + index * stride); };
    NiPoint3 low = point(0), high = low;
    for (size_t i = 1; i < count; i++)
        for (int axis = 0; axis < 3; axis++)
        {
            low[axis] = std::min(low[axis], point(i)[axis]);
            high[axis] = std::max(high[axis], point(i)[axis]);
        }
    NiBound bound = { (low + high) * 0.5f, 0 };
    float farthest = 0;
    for (size_t i = 0; i < count; i++)
        farthest = std::max(farthest, (point(i) - bound.center).SqrLength());
    bound.radius = std::sqrt(farthest);
    return bound;
}

bool NiBound::IsHitByRay(const NiPoint3& origin, const NiPoint3& direction) const
{
    if (IsEmpty())
        return false;
    const NiPoint3 way = center - origin;
    // The direction must have length 1, as along is used as a distance. With the centre at (4,2,0)
    // from the origin, radius 3 and a ray along x, along is 4 and outside 20 - 9 = 11; 16 >= 11 is
    // a hit.
    const float along = way.Dot(direction), outside = way.SqrLength() - radius * radius;
    // An origin inside the sphere hits whichever way the ray goes; otherwise a centre behind the
    // origin is a miss.
    return outside <= 0 || (along >= 0 && along * along >= outside);
}
