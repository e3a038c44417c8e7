/*
 * Extra data that carries a list of texts, open to direct change, with its own Stream.
 */
#pragma once

#include "scenegraph/NiExtraData.h"

class NiStringsExtraData : public NiExtraData
{
    NI_OBJECT(NiStringsExtraData, NiExtraData);

public:
    NiStringsExtraData() = default;
    explicit NiStringsExtraData(std::vector<std::string> values) : values(std::move(values)) {}

    std::vector<std::string> values;

    void Stream(NiArchive&) override;
};
