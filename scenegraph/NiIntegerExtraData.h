/*
 * Holds a single whole number under the inherited name, which GetConstant offers to shaders in the
 * form of floats.
 */
#pragma once

#include "scenegraph/NiExtraData.h"

class NiIntegerExtraData : public NiExtraData
{
    NI_OBJECT(NiIntegerExtraData, NiExtraData);

public:
    explicit NiIntegerExtraData(int32_t value = 0) : value(value) {}

    int32_t GetValue() const { return value; }
    void SetValue(int32_t newValue) { value = newValue; }

    void Stream(NiArchive&) override;
    size_t GetConstant(float (&)[16]) const override;

protected:
    int32_t value;
};
