/*
 * Extra data that carries one colour with alpha, which can be streamed and is offered to callers
 * through GetConstant's array of sixteen floats.
 */
#pragma once

#include "scenegraph/NiExtraData.h"

class NiColorExtraData : public NiExtraData
{
    NI_OBJECT(NiColorExtraData, NiExtraData);

public:
    explicit NiColorExtraData(const NiColorA& value = {}) : value(value) {}

    const NiColorA& GetValue() const { return value; }
    void SetValue(const NiColorA& newValue) { value = newValue; }

    void Stream(NiArchive&) override;
    size_t GetConstant(float (&)[16]) const override;

protected:
    NiColorA value;
};
