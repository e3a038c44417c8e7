// A rotation: rows applied to column vectors. The columns are the turned axes.
#pragma once

#include "scenegraph/NiPoint3.h"

struct NiMatrix3
{
    float m[3][3] = { { 1, 0, 0 }, { 0, 1, 0 }, { 0, 0, 1 } };

    static NiMatrix3 FromColumns(const NiPoint3& x, const NiPoint3& y, const NiPoint3& z);
    static NiMatrix3 FromAngleAxis(
        float radians, const NiPoint3& axis);               // right-handed; the axis need not have length 1
    static NiMatrix3 FromAngles(float x, float y, float z); // about x first, then y, then z
    static NiMatrix3 RotationX(float radians) { return FromAngleAxis(radians, { 1, 0, 0 }); }
    static NiMatrix3 RotationY(float radians) { return FromAngleAxis(radians, { 0, 1, 0 }); }
    static NiMatrix3 RotationZ(float radians) { return FromAngleAxis(radians, { 0, 0, 1 }); }

    NiPoint3 GetColumn(int column) const { return { m[0][column], m[1][column], m[2][column] }; }
    NiPoint3 GetRow(int row) const { return { m[row][0], m[row][1], m[row][2] }; }
    void SetColumn(int column, const NiPoint3& value)
    {
        m[0][column] = value.x;
        m[1][column] = value.y;
        m[2][column] = value.z;
    }

    NiPoint3 operator*(const NiPoint3& point) const
    {
        return { m[0][0] * point.x + m[0][1] * point.y + m[0][2] * point.z,
            m[1][0] * point.x + m[1][1] * point.y + m[1][2] * point.z,
            m[2][0] * point.x + m[2][1] * point.y + m[2][2] * point.z };
    }
    NiMatrix3 operator*(const NiMatrix3& other) const
    {
        NiMatrix3 result;
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                result.m[row][column] =
                    m[row][0] * other.m[0][column] + m[row][1] * other.m[1][column] + m[row][2] * other.m[2][column];
        return result;
    }
    bool operator==(const NiMatrix3&) const = default;

    NiMatrix3 Transpose() const; // the inverse, as long as it only turns
    NiPoint3 ToAngles() const;   // as FromAngles takes them
    void ToAngleAxis(float& radians, NiPoint3& axis) const;
};
