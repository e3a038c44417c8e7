// The ears of the player: one for all worlds, below his figure or carried by the camera. Sounds are heard from where it
// stands when the audio system is updated.
#pragma once

#include "scenegraph/NiAVObject.h"

class NiAudioListener : public NiAVObject
{
    NI_ABSTRACT(NiAudioListener, NiAVObject);

public:
    NiAudioListener();

    // In its own frame.
    const NiPoint3& GetDirection() const { return direction; }
    void SetDirection(const NiPoint3& value) { direction = value; }
    const NiPoint3& GetUp() const { return up; }
    void SetUp(const NiPoint3& value) { up = value; }
    void SetPosition(const NiPoint3& position) { SetTranslate(position); }
    using NiAVObject::Update;
    void Update();

    void Stream(NiArchive&) override;
    void UpdatePropertiesDownward(const NiPointer<NiPropertyState>&) override {}
    void UpdateEffectsDownward(const NiPointer<NiDynamicEffectState>&) override {}

private:
    NiPoint3 direction{ 0, -1, 0 }, up{ 0, 0, 1 };
};
