/*
 * Attaches one four-component vector to an object as extra data that can be changed, streamed and
 * read out as floats.
 */
#pragma once

#include "scenegraph/NiExtraData.h"
#include "scenegraph/NiMatrix4.h"

class NiVectorExtraData : public NiExtraData
{
    NI_OBJECT(NiVectorExtraData, NiExtraData);

public:
    explicit NiVectorExtraData(const NiPoint4& value = {}) : value(value) {}

    /* The reference follows later SetValue calls; copy it to keep the old value. */
    const NiPoint4& GetValue() const { return value; }
    void SetValue(const NiPoint4& newValue) { value = newValue; }

    void Stream(NiArchive&) override;
    size_t GetConstant(float (&)[16]) const override;

protected:
    NiPoint4 value;
};
