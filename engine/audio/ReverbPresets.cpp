// How rooms sound: none, then 25 that game sound has known since its early days.
#include "engine/audio/NiAudioSystem.h"

#include <cmath>

namespace
{
    // One row of the table, in the table's own units; ApplyReverbPreset converts them. The rows
    // are filled by position, so the order of the fields is the order of the columns: a float
    // moved or added here would shift the values after it in all rows, mostly without a complaint
    // from the compiler.
    struct Preset
    {
        // Of these, roomHigh alone is a level and goes through ToFactor; the others are handed on
        // as they are.
        float size, diffusion, roomHigh, decay, decayHigh;
        // A level above 0 makes louder: 207 becomes a factor of about 1.27, while -1204 becomes
        // 0.25.
        float early, earlyDelay, late, lateDelay; // levels in hundredths of decibels, times in seconds
        float echoTime, echoDepth, modulationTime, modulationDepth, density; // the last in percent
        bool limitsDecayHigh;
    };
    // The place in the table is the preset's number, counted from 1: the cave is preset 8 and
    // stands at index 7. New rows belong at the end, or the numbers that callers use would mean
    // other rooms.
    constexpr Preset kPresets[] = {
        { 1.4f, 1, -6000, 0.17f, 0.1f, -1204, 0.001f, 207, 0.002f, 0.25f, 0, 0.25f, 0, 100, true },  // padded cell
        { 1.9f, 1, -454, 0.4f, 0.83f, -1646, 0.002f, 53, 0.003f, 0.25f, 0, 0.25f, 0, 100, true },    // room
        { 1.4f, 1, -1200, 1.49f, 0.54f, -370, 0.007f, 1030, 0.011f, 0.25f, 0, 0.25f, 0, 60, true },  // bathroom
        { 2.5f, 1, -6000, 0.5f, 0.1f, -1376, 0.003f, -1104, 0.004f, 0.25f, 0, 0.25f, 0, 100, true }, // living room
        { 11.6f, 1, -300, 2.31f, 0.64f, -711, 0.012f, 83, 0.017f, 0.25f, 0, 0.25f, 0, 100, true },   // stone room
        { 21.6f, 1, -476, 4.32f, 0.59f, -789, 0.02f, -289, 0.03f, 0.25f, 0, 0.25f, 0, 100, true },   // auditorium
        { 19.6f, 1, -500, 3.92f, 0.7f, -1230, 0.02f, -2, 0.029f, 0.25f, 0, 0.25f, 0, 100, true },    // concert hall
        { 14.6f, 1, 0, 2.91f, 1.3f, -602, 0.015f, -302, 0.022f, 0.25f, 0, 0.25f, 0, 100, false },    // cave
        { 36.2f, 1, -698, 7.24f, 0.33f, -1166, 0.02f, 16, 0.03f, 0.25f, 0, 0.25f, 0, 100, true },    // arena
        { 50.3f, 1, -1000, 10.05f, 0.23f, -602, 0.02f, 198, 0.03f, 0.25f, 0, 0.25f, 0, 100, true },  // hangar
        { 1.9f, 1, -4000, 0.3f, 0.1f, -1831, 0.002f, -1630, 0.03f, 0.25f, 0, 0.25f, 0, 100, true },  // carpet
        { 1.8f, 1, -300, 1.49f, 0.59f, -1219, 0.007f, 441, 0.011f, 0.25f, 0, 0.25f, 0, 100, true },  // hallway
        { 13.5f, 1, -237, 2.7f, 0.79f, -1214, 0.013f, 395, 0.02f, 0.25f, 0, 0.25f, 0, 100, true },   // stone corridor
        { 7.5f, 0.3f, -270, 1.49f, 0.86f, -1204, 0.007f, -4, 0.011f, 0.125f, 0.95f, 0.25f, 0, 100, true }, // alley
        { 38, 0.3f, -3300, 1.49f, 0.54f, -2560, 0.162f, -229, 0.088f, 0.125f, 1, 0.25f, 0, 100, true },    // forest
        { 7.5f, 0.5f, -800, 1.49f, 0.67f, -2273, 0.007f, -1691, 0.011f, 0.25f, 0, 0.25f, 0, 100, true },   // city
        { 100, 0.27f, -2500, 1.49f, 0.21f, -2780, 0.3f, -1434, 0.1f, 0.25f, 1, 0.25f, 0, 100, false },     // mountains
        { 17.5f, 1, -1000, 1.49f, 0.83f, -10000, 0.061f, 500, 0.025f, 0.125f, 0.7f, 0.25f, 0, 100, true }, // quarry
        { 42.5f, 0.21f, -2000, 1.49f, 0.5f, -2466, 0.179f, -1926, 0.1f, 0.25f, 1, 0.25f, 0, 100, true },   // plain
        { 8.3f, 1, 0, 1.65f, 1.5f, -1363, 0.008f, -1153, 0.012f, 0.25f, 0, 0.25f, 0, 100, false },       // parking lot
        { 1.7f, 0.8f, -1000, 2.81f, 0.14f, 429, 0.014f, 1023, 0.021f, 0.25f, 0, 0.25f, 0, 60, true },    // sewer
        { 1.8f, 1, -4000, 1.49f, 0.1f, -449, 0.007f, 1700, 0.011f, 0.25f, 0, 1.18f, 0.348f, 100, true }, // underwater
        { 1.9f, 0.5f, 0, 8.39f, 1.39f, -115, 0.002f, 985, 0.03f, 0.25f, 0, 0.25f, 1, 100, false },       // drugged
        { 1.8f, 0.6f, -400, 17.23f, 0.56f, -1713, 0.02f, -613, 0.03f, 0.25f, 1, 0.81f, 0.31f, 100, false }, // dizzy
        { 1, 0.5f, -151, 7.56f, 0.91f, -626, 0.02f, 774, 0.03f, 0.25f, 0, 4, 1, 100, false },               // psychotic
    };

    // Levels count hundredths of a decibel, and 20 decibels are a factor of ten in amplitude,
    // hence 2000: 0 gives 1, -2000 gives 0.1, -6000 gives 0.001.
    float ToFactor(float level) { return std::pow(10.f, level / 2000); }
}

bool NiAudioSystem::ApplyReverbPreset(int32_t preset)
{
    // Kept before anything is tried, because StartUp passes this value in again once the device is
    // there.
    reverbPreset = preset;
    // No room has no row in the table, so it must not reach the index below, where 0 would become
    // -1.
    if (preset == 0)
        return platform::SetSoundRoom(nullptr);
    // The comparison is > and not >= since numbers begin at 1: 25 is the last row, 26 is refused.
    if (preset < 0 || size_t(preset) > std::size(kPresets))
        return false;
    // The overall level is the same for all presets, a factor of about 0.32; the rows differ only
    // in the rest.
    constexpr float kRoom = -1000, kPercent = 100;
    const Preset& values = kPresets[preset - 1];
    const platform::SoundRoom room = { .size = values.size,
        .density = values.density / kPercent,
        .diffusion = values.diffusion,
        .gain = ToFactor(kRoom),
        .gainHigh = ToFactor(values.roomHigh),
        .decay = values.decay,
        .decayHigh = values.decayHigh,
        .earlyGain = ToFactor(values.early),
        .earlyDelay = values.earlyDelay,
        .lateGain = ToFactor(values.late),
        .lateDelay = values.lateDelay,
        .echoTime = values.echoTime,
        .echoDepth = values.echoDepth,
        .modulationTime = values.modulationTime,
        .modulationDepth = values.modulationDepth,
        .limitsDecayHigh = values.limitsDecayHigh };
    return platform::SetSoundRoom(&room);
}
