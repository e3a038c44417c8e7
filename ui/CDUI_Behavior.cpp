#include "ui/CDUI_Behavior.h"

const bool* CDUI_Behavior::AddKey(int32_t channel, uint32_t milliseconds, double target, int32_t curve)
{
    if (channel < 0 || channel >= kChannels)
        return nullptr;
    running[size_t(channel)] = channels[size_t(channel)].PushTarget(milliseconds, target, curve);
    return &running[size_t(channel)];
}

void CDUI_Behavior::AddKeys(uint32_t milliseconds, const double* targets, int32_t curve)
{
    for (int32_t i = 0; i < kChannels; i++)
        AddKey(i, milliseconds, targets[i], curve);
}

const double* CDUI_Behavior::Update()
{
    for (size_t i = 0; i < kChannels; i++)
    {
        values[i] = channels[i].Update();
        running[i] = channels[i].IsActive();
    }
    return values.data();
}

void CDUI_Behavior::Reset() { *this = {}; }

void CDUI_Behavior::SetQueueLimit(int32_t limit)
{
    for (auto& channel : channels)
        channel.SetQueueLimit(limit);
}
