#pragma once

#include "scenegraph/NiExtraData.h"

// Marks on the time line of a sequence, by time.
class NiTextKeyExtraData : public NiExtraData
{
    NI_OBJECT(NiTextKeyExtraData, NiExtraData);

public:
    struct Key
    {
        float time = 0;
        NiFixedString text;
    };
    std::vector<Key> keys;

    void Stream(NiArchive&) override;
};
