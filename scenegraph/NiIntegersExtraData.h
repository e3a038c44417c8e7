/*
 * Holds a list of whole numbers under one name; GetConstant stays the inherited one, so shaders
 * get nothing from it.
 */
#pragma once

#include "scenegraph/NiExtraData.h"

class NiIntegersExtraData : public NiExtraData
{
    NI_OBJECT(NiIntegersExtraData, NiExtraData);

public:
    NiIntegersExtraData() = default;
    explicit NiIntegersExtraData(std::vector<int32_t> values) : values(std::move(values)) {}

    std::vector<int32_t> values;

    void Stream(NiArchive&) override;
};
