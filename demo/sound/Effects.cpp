// Short sounds: what windows, news and battles are heard by. All begin softly enough not to startle.
#include "demo/sound/DemoSounds.h"

#include <algorithm>
#include <cmath>
#include <initializer_list>

namespace demo
{
    namespace
    {
        // Builds the demo's short sounds from numbers alone, with no recordings. Small makers
        // shape noise and gliding tones into samples; Chime and Layers place such samples in a
        // Mix, add the echo of a room and fit the loudness last. MakeEffects and MakeNature then
        // list the finished sounds under their names. Nothing is shared between calls: variety
        // comes from the seeds passed to the noise, so a sound changes only with its own numbers.
        struct Stroke
        {
            float key, start, loudness;
        };

        // Plays the strokes on one instrument, given as a function so that Harp, Bell, Horn and
        // Drum can share this. The length is fixed by seconds and does not grow with the strokes,
        // so the caller has to leave time after the last one to ring out: "Arrival" starts its
        // last stroke at 0.4 and lasts 2.4.
        Mix Chime(Samples (*instrument)(float, float, float), std::initializer_list<Stroke> strokes, float seconds,
            float loudness, float room = 0.2f)
        {
            Mix mix(seconds, 1, false);
            for (const Stroke& stroke : strokes)
                mix.Add(instrument(stroke.key, 0.3f, stroke.loudness), stroke.start);
            if (room > 0)
                mix.AddRoom(room, 0.9f);
            // Fitted after the room is added, so that the echo counts towards the loudness too.
            mix.Fit(loudness);
            return mix;
        }

        // Air, in a band whose pitch moves from one to the other.
        Samples Whoosh(float seconds, float from, float to, float peak, uint32_t seed)
        {
            Samples out(ToFrames(seconds));
            // Each band is a fixed filter; the movement comes from the bands swelling one after
            // the other.
            constexpr int32_t kBands = 6;
            for (int32_t band = 0; band < kBands; band++)
            {
                // place runs from 0 to 1 over the bands. peak is a share of the length and belongs
                // between 0 and 1, since both slopes of the swell are measured from it.
                const float place = float(band) / (kBands - 1), middle = peak * seconds;
                Samples air = Noise(seconds, seed + uint32_t(band));
                // Steps by equal ratios, as the ear hears pitch: from 500 to 1900 the second band
                // lies at 500 * 3.8^0.2, about 653. With to below from the same formula leads
                // downwards.
                BandPass(air, from * std::pow(to / from, place), 1.2f);
                Shape(air,
                    [=](float time)
                    {
                        // How far the time is from this band's turn: band 3 of 0 to 5 is due at
                        // 0.6 of the length. Half a length away the factor is exp(-2), about 0.14,
                        // so neighbours overlap and no steps are heard.
                        const float own = time / seconds - place;
                        const float swell =
                            time < middle ? Attack(time, middle) : 1 - Attack(time - middle, seconds - middle);
                        return swell * std::exp(-own * own * 8);
                    });
                for (size_t i = 0; i < out.size(); i++)
                    out[i] += air[i];
            }
            return out;
        }

        // What is struck: a dull body and a short rustle.
        Samples Thud(float pitch, float decay, float rustle, float rustlePitch, uint32_t seed)
        {
            // The pitch starts at 1.7 times its value and drops within a few hundredths of a
            // second, which makes it a blow rather than a note: 130 begins at 221 and is near 163
            // after 0.02 s. The length follows the decay, so 0.05 gives 0.3 s.
            Samples out = Glide(
                decay * 6, [=](float time) { return pitch * (1 + 0.7f * std::exp(-time / 0.02f)); },
                [=](float time) { return Pulse(time, 0.003f, decay); });
            Samples noise = Noise(decay * 6, seed);
            LowPass(noise, rustlePitch);
            // The rustle fades in about a third of the body's time, so that it marks only the
            // moment of contact.
            Shape(noise, [=](float time) { return Pulse(time, 0.002f, decay * 0.35f); });
            for (size_t i = 0; i < out.size(); i++)
                out[i] += rustle * noise[i];
            return out;
        }

        // Adds five tones whose pitches are not whole multiples of the lowest, which is why the
        // ear takes them for metal and not for a note.
        Samples Metal(float pitch, float decay)
        {
            Samples out(ToFrames(decay * 5));
            constexpr float kTimes[] = { 1, 1.51f, 2.23f, 2.92f, 3.71f };
            for (size_t n = 0; n < std::size(kTimes); n++)
            {
                // Higher tones are weaker and die sooner: the fifth has a fifth of the loudness
                // and of the decay. What remains at the end is nearly the lowest one alone.
                const Samples tone = Glide(
                    decay * 5, [&](float) { return pitch * kTimes[n]; },
                    [&](float time) { return Pulse(time, 0.002f, decay / float(n + 1)) / float(n + 1); });
                for (size_t i = 0; i < out.size(); i++)
                    out[i] += tone[i];
            }
            return out;
        }

        // One part of a sound: start is in seconds from the beginning, and loudness is relative to
        // the other layers, since the whole is fitted afterwards.
        struct Layer
        {
            Samples samples;
            float start, loudness;
        };
        // Unlike Chime, takes its length from the content: the latest end of a layer plus tail, in
        // which the room can fade. "Open" has a whoosh of 0.24 s from 0 and a thud of 0.18 s from
        // 0.1, so it lasts 0.28 + 0.25 = 0.53 s.
        Mix Layers(std::vector<Layer> layers, float loudness, float room = 0.12f, float tail = 0.25f)
        {
            float seconds = 0;
            for (const Layer& layer : layers)
                seconds = std::max(seconds, layer.start + float(layer.samples.size()) / kSoundRate);
            Mix mix(seconds + tail, 1, false);
            for (const Layer& layer : layers)
                mix.Add(layer.samples, layer.start, layer.loudness);
            // A room of 0 leaves the sound dry, as for the steps on grass.
            if (room > 0)
                mix.AddRoom(room, 0.7f);
            mix.Fit(loudness);
            return mix;
        }

        // A voice that is no word: a tone with the colour of a mouth.
        Samples Voice(float seconds, float from, float to, float mouth)
        {
            Samples out(ToFrames(seconds));
            // Fourteen multiples of one pitch make the voice; their weights make the vowel.
            for (int32_t n = 1; n <= 14; n++)
            {
                // Multiples near the pitch mouth are strongest, and 0.12 keeps the others from
                // vanishing. For "Growl", with 120 and 500, the fourth lies at 480 and gets about
                // 1.11 / 4 = 0.28, more than the first with about 0.18. The weights are taken at
                // from, so the colour stays while the pitch glides.
                const float shape = std::exp(-std::pow((from * float(n) - mouth) / (mouth * 0.45f), 2.f)) + 0.12f;
                const Samples tone = Glide(
                    seconds,
                    [=](float time)
                    { return float(n) * std::lerp(from, to, time / seconds) * (1 + 0.01f * std::sin(time * 60)); },
                    [=](float time) {
                        // A quick beginning against clicks, then a fall over the whole second
                        // half, as breath runs out.
                        return shape / float(n) * Attack(time, 0.03f) *
                               (1 - Attack(time - seconds * 0.5f, seconds * 0.5f));
                    });
                for (size_t i = 0; i < out.size(); i++)
                    out[i] += tone[i];
            }
            return out;
        }
    }

    // The makers' last numbers are the loudness, then the room and, for Layers, the tail; those
    // left out take the defaults. The loudness ranks the sounds against each other: "Whisper" has
    // 0.045, "HitHard" 0.15.
    std::vector<DemoSound> MakeEffects()
    {
        // Rising keys stand for good news and falling ones for bad: "Confirm" goes from 74 to 81,
        // "Refused" from 57 to 53. Strokes with the same start sound together, as the three at
        // 0.42 that end "LevelUp". Each Thud and Whoosh in this list has a seed of its own; a new
        // entry should take an unused one, so that it does not repeat the noise of another.
        return {
            // Windows
            { "Click", Layers({ { Thud(900, 0.012f, 0.25f, 3000, 1), 0, 1 } }, 0.075f, 0.05f, 0.03f) },
            { "Open", Layers({ { Whoosh(0.24f, 500, 1900, 0.5f, 11), 0, 0.5f },
                                 { Thud(330, 0.03f, 0.2f, 1800, 2), 0.1f, 0.5f } },
                          0.055f) },
            { "Close", Layers({ { Whoosh(0.2f, 1600, 450, 0.35f, 12), 0, 0.5f },
                                  { Thud(250, 0.03f, 0.2f, 1500, 3), 0.1f, 0.5f } },
                           0.055f) },
            { "Choose", Chime(Harp, { { 79, 0, 0.5f } }, 0.6f, 0.05f, 0.1f) },
            { "Confirm", Chime(Harp, { { 74, 0, 0.5f }, { 81, 0.08f, 0.55f } }, 0.8f, 0.06f, 0.1f) },
            { "Refused", Chime(Harp, { { 57, 0, 0.6f }, { 53, 0.13f, 0.6f } }, 0.8f, 0.075f, 0.08f) },
            { "Success", Chime(Bell, { { 72, 0, 0.5f }, { 76, 0.09f, 0.5f }, { 79, 0.18f, 0.55f } }, 1.3f, 0.06f) },
            { "Bell", Chime(Bell, { { 76, 0, 0.6f }, { 71, 0.28f, 0.5f } }, 1.6f, 0.06f) },
            { "Whisper", Chime(Harp, { { 83, 0, 0.35f }, { 86, 0.07f, 0.35f } }, 0.6f, 0.045f, 0.1f) },
            { "Letter", Chime(Bell, { { 84, 0, 0.4f }, { 88, 0.12f, 0.4f }, { 84, 0.24f, 0.35f } }, 1.4f, 0.05f) },

            // What the player gains and reaches
            { "Coins", Layers({ { Metal(3100, 0.05f), 0, 0.5f }, { Metal(3600, 0.05f), 0.06f, 0.6f },
                                  { Metal(2800, 0.07f), 0.13f, 0.5f } },
                           0.045f) },
            { "PickUp", Layers({ { Whoosh(0.16f, 700, 1500, 0.4f, 13), 0, 0.35f },
                                   { Thud(420, 0.025f, 0.3f, 2200, 4), 0.07f, 0.6f } },
                            0.06f) },
            { "Chest",
                Layers({ { Thud(160, 0.06f, 0.5f, 900, 5), 0, 1 }, { Whoosh(0.3f, 300, 900, 0.6f, 14), 0.08f, 0.4f },
                           { Bell(79, 0.3f, 0.4f), 0.22f, 0.5f }, { Bell(86, 0.3f, 0.4f), 0.32f, 0.5f } },
                    0.07f) },
            { "Arrival", Chime(Harp,
                             { { 62, 0, 0.4f }, { 66, 0.1f, 0.4f }, { 69, 0.2f, 0.45f }, { 74, 0.3f, 0.5f },
                                 { 78, 0.4f, 0.45f } },
                             2.4f, 0.05f, 0.3f) },
            { "LevelUp", Chime(Horn,
                             { { 60, 0, 0.5f }, { 64, 0.14f, 0.55f }, { 67, 0.28f, 0.6f }, { 72, 0.42f, 0.7f },
                                 { 67, 0.42f, 0.45f }, { 64, 0.42f, 0.4f } },
                             1.7f, 0.1f, 0.3f) },
            { "Quest", Chime(Harp, { { 67, 0, 0.5f }, { 71, 0.1f, 0.5f }, { 74, 0.2f, 0.55f }, { 79, 0.34f, 0.6f } }, 2,
                           0.065f, 0.25f) },
            { "Won", Chime(Horn,
                         { { 67, 0, 0.6f }, { 67, 0.18f, 0.5f }, { 72, 0.36f, 0.75f }, { 64, 0.36f, 0.5f },
                             { 76, 0.62f, 0.75f }, { 67, 0.62f, 0.5f } },
                         1.9f, 0.1f, 0.3f) },

            // Battles
            { "Alarm", Chime(Drum, { { 38, 0, 1 }, { 38, 0.22f, 0.8f }, { 33, 0.44f, 1 } }, 1.3f, 0.12f, 0.2f) },
            { "Hit", Layers({ { Thud(130, 0.05f, 0.8f, 2200, 6), 0, 1 } }, 0.13f) },
            { "HitHard",
                Layers({ { Thud(95, 0.09f, 0.9f, 2600, 7), 0, 1 }, { Metal(900, 0.08f), 0.005f, 0.35f } }, 0.15f) },
            { "Blade", Layers({ { Whoosh(0.22f, 900, 3200, 0.55f, 15), 0, 0.6f }, { Metal(1900, 0.1f), 0.13f, 0.16f } },
                           0.06f) },
            { "Evade", Layers({ { Whoosh(0.3f, 500, 1700, 0.4f, 16), 0, 1 } }, 0.07f) },
            { "Shield",
                Layers({ { Metal(620, 0.12f), 0, 0.6f }, { Thud(180, 0.05f, 0.3f, 1200, 8), 0, 0.7f } }, 0.09f) },
            { "Bow", Layers({ { Harp(43, 0.2f, 0.7f), 0, 0.7f }, { Whoosh(0.3f, 2400, 900, 0.2f, 17), 0.02f, 0.5f } },
                         0.07f, 0.05f, 0.05f) },
            { "Fire", Layers({ { Whoosh(0.75f, 260, 1100, 0.35f, 18), 0, 1 },
                                 { Whoosh(0.6f, 1500, 700, 0.3f, 19), 0.05f, 0.3f } },
                          0.1f) },
            { "Burst",
                Layers({ { Thud(62, 0.16f, 1.1f, 1100, 9), 0, 1 }, { Whoosh(0.8f, 900, 200, 0.1f, 20), 0, 0.8f } },
                    0.14f, 0.25f) },
            { "Lightning", Layers({ { Whoosh(0.12f, 3600, 1400, 0.1f, 21), 0, 1 },
                                      { Whoosh(0.18f, 2400, 700, 0.1f, 22), 0.07f, 0.9f },
                                      { Thud(55, 0.22f, 0.9f, 500, 10), 0.09f, 1 } },
                               0.12f, 0.3f) },
            { "Heal", Chime(Bell,
                          { { 72, 0, 0.4f }, { 76, 0.1f, 0.4f }, { 79, 0.2f, 0.45f }, { 84, 0.32f, 0.45f },
                              { 88, 0.46f, 0.35f } },
                          2.2f, 0.06f, 0.35f) },
            { "Growl", Layers({ { Voice(0.42f, 120, 85, 500), 0, 1 } }, 0.09f) },
            { "Yelp", Layers({ { Voice(0.2f, 620, 380, 1300), 0, 1 } }, 0.075f) },
            { "Effort", Layers({ { Voice(0.22f, 165, 130, 700), 0, 1 } }, 0.08f) },
            { "Pain", Layers({ { Voice(0.34f, 190, 115, 620), 0, 1 } }, 0.08f) },
            { "Greeting",
                Layers(
                    { { Voice(0.16f, 150, 172, 520), 0, 0.8f }, { Voice(0.2f, 168, 128, 700), 0.17f, 0.9f } }, 0.06f) },
            { "GreetingHigh",
                Layers({ { Voice(0.15f, 255, 300, 800), 0, 0.8f }, { Voice(0.2f, 290, 225, 1000), 0.16f, 0.9f } },
                    0.055f) },
            { "Announced", Chime(Horn, { { 62, 0, 0.6f }, { 69, 0.16f, 0.7f } }, 1, 0.1f, 0.25f) },
        };
    }

    // --- Nature ------------------------------------------------------------------------------------------------------

    namespace
    {
        // Draws a number from a seed without keeping any state: the last of about three samples of
        // noise, moved from -1 … 1 to 0 … 1. The length must not round down to no frames, as
        // back() needs one.
        float Chance(uint32_t seed) // 0 … 1
        {
            return (Noise(3.f / kSoundRate, seed).back() + 1) / 2;
        }

        // Water over stones: a soft hiss, and bubbles that ring for a moment.
        Mix Brook()
        {
            constexpr float kSeconds = 8;
            Mix mix(kSeconds, 1, true);
            // Filtered twice round, so that the end leads back to the begin.
            const auto flowing = [](uint32_t seed, float pitch, float sharpness)
            {
                Samples ring = Noise(kSeconds, seed);
                const size_t frames = ring.size();
                // Puts the same noise behind itself. The size is read before, as resize changes
                // it, and the copy needs the room that resize makes.
                ring.resize(2 * frames);
                std::copy_n(ring.begin(), frames, ring.begin() + int64_t(frames));
                BandPass(ring, pitch, sharpness);
                // Drops the first round, in which the filter still starts from rest. The kept
                // round begins with the filter in the state that the same noise left it in, and so
                // joins its own end without a jump.
                ring.erase(ring.begin(), ring.begin() + int64_t(frames));
                return ring;
            };
            mix.Add(flowing(31, 1400, 0.6f), 0, 0.16f);
            mix.Add(flowing(32, 420, 0.7f), 0, 0.2f);
            // 260 bubbles in 8 s are about 32 a second, enough to merge into a murmur. Pitch, size
            // and start use different factors and offsets for their seeds, so that they do not
            // rise and fall together.
            for (uint32_t bubble = 0; bubble < 260; bubble++)
            {
                // The pitch lies between 380 and 1520, spread by ratio: a chance of 0.5 gives 760.
                const float pitch = 380 * std::pow(4.f, Chance(bubble * 7 + 100)), size = Chance(bubble * 11 + 200);
                const float decay = 0.012f + 0.03f * size;
                // The pitch climbs while the bubble rings. With size 0.5 the decay is 0.027, the
                // length 0.162 s and the rise about 40 per cent. The loudness grows with the
                // square of the size, here to 0.05 + 0.13 * 0.25 = 0.0825, so that only the large
                // ones stand out.
                mix.Add(Glide(
                            decay * 6, [=](float time) { return pitch * (1 + 2.5f * time); },
                            [=](float time) { return Pulse(time, 0.006f, decay); }),
                    Chance(bubble * 13 + 300) * kSeconds, 0.05f + 0.13f * size * size);
            }
            mix.Fit(0.07f, 0.6f);
            return mix;
        }

        // One glide of a bird's song. start counts from the beginning of the mix, but the pitch
        // and the trill are reckoned from the call's own beginning.
        struct Call
        {
            float start, seconds, from, to, bend; // pitches; the bend lifts the middle
        };
        Mix Bird(std::initializer_list<Call> calls, float seconds, float trill = 0)
        {
            Mix mix(seconds, 1, false);
            for (const Call& call : calls)
                mix.Add(Glide(
                            call.seconds,
                            [=](float time)
                            {
                                const float along = time / call.seconds;
                                // A straight way from one pitch to the other, plus half a sine
                                // wave that is 0 at both ends: the first call of "Bird1" is at
                                // 2800 + 300 = 3100 in its middle. The trill sways the pitch 26
                                // times a second by its value up and down; 0 leaves the tone
                                // steady.
                                return std::lerp(call.from, call.to, along) + call.bend * std::sin(along * 3.1415927f) +
                                       trill * std::sin(time * 2 * 3.1415927f * 26);
                            },
                            [=](float time)
                            {
                                // Fades in and out over 0.03 s. For calls shorter than 0.075 s the
                                // edge shrinks to 0.4 of the length, so that the two fades never
                                // overlap.
                                const float edge = std::min(call.seconds * 0.4f, 0.03f);
                                return Attack(time, edge) * (1 - Attack(time - call.seconds + edge, edge));
                            }),
                    call.start, 0.5f);
            mix.AddRoom(0.25f, 1.1f);
            mix.Fit(0.05f, 0.5f);
            return mix;
        }

        Mix Mill()
        {
            constexpr float kSeconds = 6;
            Mix mix(kSeconds, 1, true);
            // Three turns, 2 s apart. From 4.3 to the first turn of a repetition, at 6.3, it is 2
            // s again, so the beat holds if the sound is repeated.
            for (const float start : { 0.3f, 2.3f, 4.3f })
            {
                Samples creak = Noise(0.9f, uint32_t(start * 10));
                // start also varies the pitch, to 316, 356 and 396, and the seeds, so that the
                // turns are not copies. The sharpness of 9 is far above that of the other noises
                // here and makes the creak almost a tone.
                BandPass(creak, 310 + 20 * start, 9);
                Shape(creak,
                    [](float time) {
                        // The fall begins at 0.5 and ends at 0.9, with the noise itself. The sine
                        // makes the wood stutter about 24 times a second, between 0.2 and 1 of the
                        // loudness.
                        return Attack(time, 0.2f) * (1 - Attack(time - 0.5f, 0.4f)) *
                               (0.6f + 0.4f * std::sin(time * 150));
                    });
                mix.Add(creak, start, 0.2f);
                mix.Add(Thud(85, 0.07f, 0.4f, 500, uint32_t(start * 20)), start + 0.75f, 0.5f);
                // This is the latest part to end: in the last turn 4.4 + 1.6 = 6, just the length
                // of the mix. Longer or later parts would run past it.
                mix.Add(Whoosh(1.6f, 160, 420, 0.5f, uint32_t(start * 30)), start + 0.1f, 0.5f);
            }
            mix.Fit(0.06f, 0.6f);
            return mix;
        }

        // The seed alone tells one step from another: it sets the heel's pitch, between 170 and
        // 220, the colour of the sole and the noise of both.
        Mix StepOnStone(uint32_t seed)
        {
            const float pitch = 170 + 50 * Chance(seed);
            Samples heel = Thud(pitch, 0.022f, 0.5f, 2600, seed), sole = Noise(0.09f, seed + 50);
            BandPass(sole, 1500 + 500 * Chance(seed + 1), 0.8f);
            Shape(sole, [](float time) { return Pulse(time, 0.012f, 0.02f); });
            // The sole follows the heel by 0.035 s, which makes one footfall of two contacts. The
            // heel lasts 6 * 0.022 = 0.132 s and ends last, so the step takes about 0.19 s with
            // its tail.
            return Layers({ { heel, 0, 0.9f }, { sole, 0.035f, 0.35f } }, 0.085f, 0.08f, 0.06f);
        }

        // The reverse of the step on stone: the rustle of the blades carries the sound and the
        // blow is low and short.
        Mix StepOnGrass(uint32_t seed)
        {
            Samples blades = Noise(0.2f, seed + 60), ground = Thud(95, 0.025f, 0.2f, 500, seed);
            BandPass(blades, 2300 + 700 * Chance(seed), 0.7f);
            Shape(blades,
                [=](float time)
                {
                    // The blades swell for 0.03 s instead of striking. The sine makes them flutter
                    // about 30 to 40 times a second, depending on the seed; the draw has to be the
                    // same for each sample, or the flutter would turn to noise.
                    return Attack(time, 0.03f) * std::exp(-time / 0.045f) *
                           (0.75f + 0.25f * std::sin(time * (190 + 60 * Chance(seed + 2))));
                });
            return Layers({ { ground, 0, 0.5f }, { blades, 0.005f, 0.35f } }, 0.05f, 0, 0.02f);
        }
    }

    // Gathers the water, the mill, four birds and four steps for each ground.
    std::vector<DemoSound> MakeNature()
    {
        std::vector<DemoSound> sounds;
        sounds.push_back({ "Brook", Brook() });
        sounds.push_back({ "Mill", Mill() });
        sounds.push_back({ "Bird1",
            Bird({ { 0, 0.16f, 3100, 2500, 300 }, { 0.22f, 0.14f, 2500, 3300, 0 }, { 0.42f, 0.3f, 3300, 2300, 500 } },
                1.2f) });
        sounds.push_back({ "Bird2", Bird({ { 0, 0.09f, 3900, 3500, 0 }, { 0.13f, 0.09f, 3900, 3500, 0 },
                                             { 0.26f, 0.09f, 3900, 3500, 0 }, { 0.42f, 0.35f, 3000, 3600, 0 } },
                                        1.3f, 140) });
        sounds.push_back({ "Bird3", Bird({ { 0, 0.35f, 2250, 2250, 120 }, { 0.5f, 0.45f, 1850, 1800, 60 } }, 1.6f) });
        sounds.push_back({ "Bird4", Bird({ { 0, 0.12f, 2700, 3500, 0 }, { 0.17f, 0.12f, 2800, 3700, 0 },
                                             { 0.34f, 0.12f, 2900, 3900, 0 }, { 0.55f, 0.2f, 3800, 2700, 0 } },
                                        1.3f) });
        // Several variants let a walk sound uneven. Grass takes the seeds 11 to 14 and stone 1 to
        // 4, so that the thuds of the two grounds do not share their noise. The number becomes
        // part of the name, from "Stone1" to "Grass4".
        for (uint32_t step = 1; step <= 4; step++)
        {
            sounds.push_back({ "Stone" + std::to_string(step), StepOnStone(step) });
            sounds.push_back({ "Grass" + std::to_string(step), StepOnGrass(step + 10) });
        }
        return sounds;
    }
}
