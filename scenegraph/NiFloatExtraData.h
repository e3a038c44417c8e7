/*
 * Holds a single float under the inherited name, which can be changed in place and which
 * GetConstant offers to shaders.
 */
#pragma once

#include "scenegraph/NiExtraData.h"

class NiFloatExtraData : public NiExtraData
{
    NI_OBJECT(NiFloatExtraData, NiExtraData);

public:
    explicit NiFloatExtraData(float value = 0) : value(value) {}

    float GetValue() const { return value; }
    void SetValue(float newValue) { value = newValue; }

    void Stream(NiArchive&) override;
    size_t GetConstant(float (&)[16]) const override;

protected:
    float value;
};
