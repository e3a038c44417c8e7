/*
 * Carries raw bytes as extra data; the object owns them, and callers may change them directly.
 */
#pragma once

#include "scenegraph/NiExtraData.h"

class NiBinaryExtraData : public NiExtraData
{
    NI_OBJECT(NiBinaryExtraData, NiExtraData);

public:
    NiBinaryExtraData() = default;
    explicit NiBinaryExtraData(std::vector<std::byte> values) : values(std::move(values)) {}

    std::vector<std::byte> values;

    void Stream(NiArchive&) override;
};
