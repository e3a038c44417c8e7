/*
 * Reports where the player's ears are and how they are turned to the platform's sound output.
 * Reading a model file creates no listener: both registered type names lead to the one of the
 * audio system.
 */
#include "engine/audio/NiAudioListener.h"

#include "engine/audio/NiAudioSystem.h"
#include "engine/audio/SoundSpace.h"
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiStream.h"

// A model file that holds ears means those of the player.
static NiObject* FindListener() { return GetAudioSystem()->GetListener(); }
static const Registered<NiStreamKind> streamable({ &NiAudioListener::kType, FindListener });
static constexpr NiType kFileType{ "NiFmodAudioListener", &NiAudioListener::kType };
static const Registered<NiStreamKind> streamableAs({ &kFileType, FindListener });

NiAudioListener::NiAudioListener() = default;

void NiAudioListener::Update()
{
    // The world transform must be fresh, as all three values below come from it.
    UpdateWorldTransform();
    platform::SetEars(ToSoundSpace(GetWorldTranslate()), ToSoundSpace(GetWorldRotate() * direction),
        ToSoundSpace(GetWorldRotate() * up));
}

void NiAudioListener::Stream(NiArchive& io)
{
    Super::Stream(io);
    io(direction)(up);
}
