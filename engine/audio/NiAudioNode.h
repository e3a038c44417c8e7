// Holds sources and says which of them sounds next: the first one.
#pragma once

#include "engine/audio/NiAudioSource.h"
#include "scenegraph/NiNode.h"

class NiAudioNode : public NiNode
{
    NI_OBJECT(NiAudioNode, NiNode);

public:
    NiAudioNode() = default;

    virtual NiAudioSource* ChooseSource(); // null: none
    NiAudioSource* GetCurrentSource() const { return current; }

    void Stream(NiArchive&) override;

protected:
    NiAudioNode(const NiAudioNode& other) : NiNode(other) {} // nothing sounds in a copy yet

    NiPointer<NiAudioSource> current;
};

// … one by chance. Each source has its share in percent, as "PlayRateED"; where they add up to less than 100, sometimes
// none sounds. Steps sound as what they tread on: sources that name grounds, as "GroundED" with the names of tiles,
// sound there alone, and in place of the others.
class NiRandAudioNode : public NiAudioNode
{
    NI_OBJECT(NiRandAudioNode, NiAudioNode);

public:
    static constexpr const char *kShareName = "PlayRateED", *kGroundName = "GroundED";

    NiAudioSource* ChooseSource() override;
    void Stream(NiArchive&) override;
};
