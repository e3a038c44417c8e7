/*
 * Chooses which child source of an audio node sounds next, and reads or writes the nodes and the
 * sources' sound records. The plain node takes its first source. The random one goes over its
 * children twice: first to learn whether the ground below is named, then to draw by share. Both
 * keep their choice in current, where the controllers find it later.
 */
#include "engine/audio/NiAudioNode.h"

#include "core/Random.h"
#include "core/Utf.h"
#include "engine/audio/NiAudioExtraData.h"
#include "engine/audio/NiAudioSource.h"
#include "engine/world/GroundName.h"
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiFloatExtraData.h"
#include "scenegraph/NiStream.h"
#include "scenegraph/NiStringsExtraData.h"

#include <algorithm>
#include <optional>

NI_STREAMABLE(NiAudioNode);
NI_STREAMABLE(NiRandAudioNode);
NI_STREAMABLE(NiAudioExtraData);

static constexpr uint32_t kVersion = 0x01000000;

NiAudioSource* NiAudioNode::ChooseSource()
{
    for (size_t i = 0; i < GetChildCount(); i++)
    {
        // Assigned before the test, so current ends up null when no child is a source.
        current = NiCast<NiAudioSource>(GetAt(i));
        if (current)
            return current;
    }
    return nullptr;
}

// Whether a source names the ground; nothing when it names none.
static std::optional<bool> BelongsTo(const std::string& ground, const NiAudioSource& source)
{
    const auto* const names = source.GetExtraData<NiStringsExtraData>(NiRandAudioNode::kGroundName);
    return names ? std::optional(std::ranges::find(names->values, ground) != names->values.end()) : std::nullopt;
}

NiAudioSource* NiRandAudioNode::ChooseSource()
{
    current = nullptr;
    std::string ground;
    bool isNamed = false;
    for (size_t i = 0; i < GetChildCount(); i++)
        if (const auto* const source = NiCast<NiAudioSource>(GetAt(i)); source && source->GetExtraData(kGroundName))
        {
            // The ground is looked up just once, and not at all while no source names one.
            if (ground.empty())
                ground = ToUtf8(GetGroundName(GetWorldTranslate()));
            isNamed |= BelongsTo(ground, *source).value_or(false);
        }
    float draw = float(Random()) / kRandomMax * 100;
    for (size_t i = 0; i < GetChildCount(); i++)
    {
        auto* const source = NiCast<NiAudioSource>(GetAt(i));
        const auto* const share = source ? source->GetExtraData<NiFloatExtraData>(kShareName) : nullptr;
        // Where some source names this ground, those that do not are left out. A source without a
        // share cannot be drawn.
        if (!share || BelongsTo(ground, *source).value_or(false) != isNamed)
            continue;
        // With shares of 30 and 50, a draw of 20 takes the first; 60 leaves 30 and takes the
        // second; 90 leaves 10 after both, and nothing sounds.
        if (share->GetValue() >= draw)
        {
            current = source;
            return source;
        }
        draw -= share->GetValue();
    }
    return nullptr;
}

void NiAudioNode::Stream(NiArchive& io)
{
    Super::Stream(io);
    uint32_t version = kVersion;
    io(version);
}

void NiRandAudioNode::Stream(NiArchive& io)
{
    Super::Stream(io);
    uint32_t version = kVersion;
    io(version);
}

void NiAudioExtraData::Stream(NiArchive& io)
{
    Super::Stream(io);
    constexpr uint32_t kWithReach = 0x01000100;
    uint32_t version = kWithReach;
    uint16_t unused = 0;
    io(version)(unused)(file)(gain);
    // Old files hold two distances in place of reach. They are read to keep the stream in step and
    // dropped; reach stays as it was.
    if (version == kVersion)
    {
        float oldDistances[2] = {};
        io(oldDistances[0])(oldDistances[1]);
    }
    else if (version == kWithReach)
        io(reach);
    io(loopCount);
}
