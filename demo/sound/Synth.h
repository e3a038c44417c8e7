// The workshop of the demo world's sounds: instruments, noises, a room. All is computed, the same at each run.
#pragma once

#include <cstdint>
#include <functional>
#include <vector>

namespace demo
{
    inline constexpr int32_t kSoundRate = 32'000;

    using Samples = std::vector<float>; // of one channel

    size_t ToFrames(float seconds);
    float PitchOf(float key); // as on a piano: 69 is the a of 440 Hz

    // --- Instruments: a note of so many seconds, with its end; loudness 0 … 1 ---

    Samples Harp(float key, float seconds, float loudness);
    Samples Flute(float key, float seconds, float loudness);
    Samples Strings(float key, float seconds, float loudness); // they swell
    Samples Marcato(float key, float seconds, float loudness); // … and here each note is struck
    Samples Horn(float key, float seconds, float loudness);
    Samples Bell(float key, float seconds, float loudness);
    Samples Bass(float key, float seconds, float loudness);
    Samples Drum(float key, float seconds, float loudness);

    // --- Noises ---

    Samples Noise(float seconds, uint32_t seed);
    void LowPass(Samples& samples, float pitch);
    void HighPass(Samples& samples, float pitch);
    void BandPass(Samples& samples, float pitch, float sharpness); // keeps the loudness of what passes
    // Multiplies by a curve of the time in seconds.
    void Shape(Samples& samples, const std::function<float(float)>& curve);
    // A tone whose pitch and loudness follow curves of the time in seconds.
    Samples Glide(float seconds, const std::function<float(float)>& pitch, const std::function<float(float)>& loudness);
    float Attack(float time, float seconds);            // from 0 to 1, softly
    float Pulse(float time, float attack, float decay); // rises, then dies away

    // --- Mixing ---

    class Mix
    {
    public:
        // What loops is a ring: what sounds over its end goes on at its begin.
        Mix(float seconds, int32_t channels, bool loops);

        void Add(const Samples& samples, float start, float loudness = 1, float side = 0); // side: -1 left … 1 right
        void AddRoom(float share, float seconds);       // answers from walls, dying away in so many seconds
        void Fit(float loudness, float highest = 0.8f); // the whole to this level, the highest peak below that

        int32_t GetChannels() const { return int32_t(sides.size()); }
        bool IsLoop() const { return loops; }
        size_t GetFrames() const { return sides[0].size(); }
        Samples Join() const; // the channels in turn

    private:
        std::vector<Samples> sides;
        bool loops;
    };
}
