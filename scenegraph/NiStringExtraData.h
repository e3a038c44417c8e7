/*
 * Extra data that carries a single name-like text, read and replaced through its accessors, with
 * its own Stream for files.
 */
#pragma once

#include "scenegraph/NiExtraData.h"

class NiStringExtraData : public NiExtraData
{
    NI_OBJECT(NiStringExtraData, NiExtraData);

public:
    explicit NiStringExtraData(const NiFixedString& value = {}) : value(value) {}

    const NiFixedString& GetValue() const { return value; }
    void SetValue(const NiFixedString& newValue) { value = newValue; }

    void Stream(NiArchive&) override;

private:
    NiFixedString value;
};
