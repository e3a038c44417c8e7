/*
 * Holds a list of floats under one name, open to change in place, with its own GetConstant for
 * shaders.
 */
#pragma once

#include "scenegraph/NiExtraData.h"

class NiFloatsExtraData : public NiExtraData
{
    NI_OBJECT(NiFloatsExtraData, NiExtraData);

public:
    NiFloatsExtraData() = default;
    explicit NiFloatsExtraData(std::vector<float> values) : values(std::move(values)) {}

    std::vector<float> values;

    void Stream(NiArchive&) override;
    size_t GetConstant(float (&)[16]) const override;
};
