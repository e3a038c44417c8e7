/*
 * Carries one flag as extra data, false unless given, which can be streamed and handed out as
 * float constants.
 */
#pragma once

#include "scenegraph/NiExtraData.h"

class NiBooleanExtraData : public NiExtraData
{
    NI_OBJECT(NiBooleanExtraData, NiExtraData);

public:
    explicit NiBooleanExtraData(bool value = false) : value(value) {}

    bool GetValue() const { return value; }
    void SetValue(bool newValue) { value = newValue; }

    void Stream(NiArchive&) override;
    size_t GetConstant(float (&)[16]) const override;

protected:
    bool value;
};
