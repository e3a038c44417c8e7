// What a source of a sound model plays: under the name "AudioED".
#pragma once

#include "scenegraph/NiExtraData.h"

class NiAudioExtraData : public NiExtraData
{
    NI_OBJECT(NiAudioExtraData, NiExtraData);

public:
    static constexpr const char* kKey = "AudioED";

    NiFixedString file;
    float gain = 1;
    float reach = 1;       // times the distances of the scene's sounds
    int32_t loopCount = 1; // 0: endless

    void Stream(NiArchive&) override;
};
