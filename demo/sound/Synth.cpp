/*
 * Computes notes, noises and whole mixes as float samples at kSoundRate. An instrument starts from
 * silence, adds its tones and perhaps some filtered noise, then lets a curve of the time bring it
 * softly to zero at its end. Mix::Add lays such notes into the channels at their time and side.
 * From there the order matters: AddRoom echoes only what has been added before, Fit sets the level
 * of the whole, and Join weaves the channels into one row.
 */
#include "demo/sound/Synth.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <span>
#include <utility>

namespace demo
{
    static constexpr float kPi = std::numbers::pi_v<float>;

    // Seconds below zero count as zero, since a negative float cast to size_t has no defined
    // result. Parts of a frame are cut off; 0.5 s gives 16000 frames.
    size_t ToFrames(float seconds) { return size_t(std::max(seconds, 0.f) * kSoundRate); }
    // Twelve keys double the pitch: 81 gives 880 Hz, 57 gives 220 Hz. Fractions of a key work too;
    // Strings and Marcato use them to put voices slightly out of tune.
    float PitchOf(float key) { return 440 * std::pow(2.f, (key - 69) / 12); }

    // The curve is flat at both ends, so what starts or stops with it doesn't click. Times before
    // 0 give 0 and times past seconds give 1, so callers may shift the time: 1 - Attack(time -
    // end, length) fades out. seconds must be above 0, as 0 / 0 is no number.
    float Attack(float time, float seconds)
    {
        const float along = std::clamp(time / seconds, 0.f, 1.f);
        return along * along * (3 - 2 * along);
    }

    float Pulse(float time, float attack, float decay)
    {
        // The max holds the exponential at 1 during the rise. After it, each further decay seconds
        // leave about 0.37 of the loudness.
        return time < 0 ? 0 : Attack(time, attack) * std::exp(-std::max(time - attack, 0.f) / decay);
    }

    namespace
    {
        struct Partial
        {
            float times, loudness; // of the pitch, of the note
            float decay = 0;       // seconds until it has faded to a third; 0: it stays
        };

        // Adds tones that keep their pitch, each turned on sample by sample; eight at a time, which the machine does at
        // once.
        void AddPartials(Samples& out, float pitch, std::span<const Partial> partials)
        {
            // A fixed count lets the inner loop run as vector steps. Lanes not used in the last
            // group stay zero and add nothing: ten partials make two groups, the second with six
            // idle lanes.
            constexpr size_t kTogether = 8;
            // 14400 Hz. A tone above half the rate would fold back as a wrong, lower one, so
            // partials near that are left out.
            constexpr float kHighest = 0.45f * kSoundRate;
            for (size_t first = 0; first < partials.size(); first += kTogether)
            {
                // Each lane is a point going round a circle, and its height is the sine wanted.
                // Turning it by a fixed angle per sample takes a few products instead of a call of
                // sin.
                float turns[kTogether] = {}, lifts[kTogether] = {}, reals[kTogether] = {}, heights[kTogether] = {};
                for (size_t i = 0; i < std::min(kTogether, partials.size() - first); i++)
                {
                    const Partial& partial = partials[first + i];
                    const float own = pitch * partial.times;
                    if (own > kHighest)
                        continue;
                    const double step = 2 * std::numbers::pi * double(own) / kSoundRate;
                    // The loss per sample: with a decay of 0.5 s, 16000 such factors multiply to
                    // e^-1, about 0.37. It goes into the turn itself, so the circle becomes a
                    // spiral and needs no envelope.
                    const double fade = partial.decay > 0 ? std::exp(-1 / (double(partial.decay) * kSoundRate)) : 1;
                    // The phase follows from the pitch alone, so equal partials in two calls start
                    // in step and simply add up, as the third and fourth do in Horn.
                    const float phase = own * 0.37f; // any, but not the same for all
                    turns[i] = float(std::cos(step) * fade);
                    lifts[i] = float(std::sin(step) * fade);
                    reals[i] = std::cos(phase) * partial.loudness;
                    heights[i] = std::sin(phase) * partial.loudness;
                }
                for (float& sample : out)
                {
                    float sum = 0;
                    for (size_t i = 0; i < kTogether; i++)
                    {
                        // Both new values need both old ones, so these are copied before either is
                        // overwritten.
                        const float real = reals[i], height = heights[i];
                        sum += height;
                        reals[i] = real * turns[i] - height * lifts[i];
                        heights[i] = real * lifts[i] + height * turns[i];
                    }
                    sample += sum;
                }
            }
        }

        // The vector is filled with zeros, which the instruments rely on when they add to it.
        Samples Sound(float seconds) { return Samples(ToFrames(seconds)); }

        // Held for a time, then let go.
        void Hold(Samples& samples, float attack, float seconds, float release)
        {
            // The second factor is 1 until seconds and reaches 0 at seconds + release. A shorter
            // buffer would cut the note off while it still sounds.
            Shape(samples, [=](float time) { return Attack(time, attack) * (1 - Attack(time - seconds, release)); });
        }
    }

    void Shape(Samples& samples, const std::function<float(float)>& curve)
    {
        for (size_t i = 0; i < samples.size(); i++)
            samples[i] *= curve(float(i) / kSoundRate);
    }

    // --- Instruments -------------------------------------------------------------------------------------------------

    Samples Harp(float key, float seconds, float loudness)
    {
        constexpr int32_t kPartials = 10;
        constexpr float kPlace = 0.31f; // where the finger plucks
        // Low strings ring longer: 0.64 s at 440 Hz, 1.05 s at 110 Hz.
        const float pitch = PitchOf(key), ring = 0.5f + 60 / pitch;
        // A plucked string isn't stopped at the end of its note: a shorter seconds still gives 2.2
        // s, which sound over the notes that follow.
        Samples out = Sound(std::max(seconds, 2.2f));
        std::array<Partial, kPartials> partials;
        for (int32_t n = 1; n <= kPartials; n++)
        {
            const float times = float(n);
            // High partials lie a little sharp, the tenth at 10.1 times the pitch. Those with a
            // still point near the pluck are weak, as the third with |sin(0.93 pi)| = 0.22. A
            // louder note has a smaller exponent, 1.2 at loudness 1 against 1.6 near 0, and so
            // sounds brighter. The tenth fades 4.6 times as fast as the first.
            partials[size_t(n) - 1] = { times * std::sqrt(1 + 0.0002f * times * times),
                loudness * std::abs(std::sin(times * kPi * kPlace)) / std::pow(times, 1.6f - 0.4f * loudness),
                ring / (0.6f + 0.4f * times) };
        }
        AddPartials(out, pitch, partials);
        const float end = float(out.size()) / kSoundRate;
        Hold(out, 0.005f, end - 0.3f, 0.3f);
        return out;
    }

    Samples Flute(float key, float seconds, float loudness)
    {
        constexpr float kRelease = 0.16f, kShares[] = { 1, 0.32f, 0.13f, 0.035f, 0.015f };
        const float pitch = PitchOf(key);
        Samples out = Sound(seconds + kRelease);
        float phase = 0;
        for (size_t i = 0; i < out.size(); i++)
        {
            const float time = float(i) / kSoundRate;
            // The vibrato waits 0.25 s and is full at 0.75 s, so short notes stay plain.
            const float swing = std::sin(2 * kPi * 4.8f * time) * Attack(time - 0.25f, 0.5f);
            // The phase is summed up because the pitch changes; pitch * time would make it jump.
            // The tone moves by at most 0.4 %, about 7 hundredths of a key.
            phase += 2 * kPi * pitch * (1 + 0.004f * swing) / kSoundRate;
            // Keeps the float small and so precise. A whole turn less changes nothing for the
            // overtones, which use whole multiples of the phase.
            if (phase > 2 * kPi)
                phase -= 2 * kPi;
            for (size_t n = 0; n < std::size(kShares); n++)
                out[i] += kShares[n] * std::sin(phase * float(n + 1)) * (1 + 0.08f * swing);
        }
        // The same length as out, so one index serves both. The seed comes from the key, 71 giving
        // 715, so a repeated note has the same breath.
        Samples breath = Noise(seconds + kRelease, uint32_t(key * 10) + 5);
        BandPass(breath, pitch * 2, 2);
        for (size_t i = 0; i < out.size(); i++)
            out[i] = loudness * (0.55f * out[i] + 0.03f * breath[i]);
        Hold(out, 0.07f, seconds, kRelease);
        return out;
    }

    Samples Strings(float key, float seconds, float loudness)
    {
        // Three voices, apart by parts of a key. Around 440 Hz they lie at about 438.2, 440 and
        // 441.5 Hz and beat slowly against each other, like several players.
        constexpr float kRelease = 1.2f, kOff[] = { -0.07f, 0, 0.06f };
        Samples out = Sound(seconds + kRelease);
        for (const float off : kOff)
        {
            // No decay is given below, so it stays 0 and only Hold shapes the note.
            std::array<Partial, 7> partials;
            for (size_t n = 0; n < partials.size(); n++)
                partials[n] = { float(n + 1), 0.3f * loudness / std::pow(float(n + 1), 1.8f) };
            AddPartials(out, PitchOf(key + off), partials);
        }
        // A note under 1.8 s swells for half its length, so it still gets to full loudness before
        // the release.
        Hold(out, std::min(0.9f, seconds / 2), seconds, kRelease);
        return out;
    }

    Samples Marcato(float key, float seconds, float loudness)
    {
        constexpr float kRelease = 0.12f;
        Samples out = Sound(seconds + kRelease);
        for (const float off : { -0.06f, 0.05f })
        {
            // Unlike in Strings the partials die away, the first in 0.6 s, the twelfth in 0.6 /
            // 3.75 = 0.16 s. The note begins bright and turns dull, which makes it sound struck.
            std::array<Partial, 12> partials;
            for (size_t n = 0; n < partials.size(); n++)
                partials[n] = { float(n + 1), 0.5f * loudness / std::pow(float(n + 1), 1.35f),
                    0.6f / (1 + 0.25f * float(n)) };
            AddPartials(out, PitchOf(key + off), partials);
        }
        Hold(out, 0.018f, seconds, kRelease);
        return out;
    }

    Samples Horn(float key, float seconds, float loudness)
    {
        constexpr float kRelease = 0.2f;
        const float pitch = PitchOf(key);
        Samples dark = Sound(seconds + kRelease), bright = dark;
        static constexpr Partial kDark[] = { { 1, 0.8f }, { 2, 0.5f }, { 3, 0.22f }, { 4, 0.08f } };
        static constexpr Partial kBright[] = { { 3, 0.16f }, { 4, 0.2f }, { 5, 0.14f }, { 6, 0.09f }, { 7, 0.05f },
            { 8, 0.03f } };
        AddPartials(dark, pitch, kDark);
        AddPartials(bright, pitch, kBright);
        for (size_t i = 0; i < dark.size(); i++)
        {
            const float time = float(i) / kSoundRate;
            // The bright part takes loudness twice: at 0.5 the dark part gets 0.35, the bright
            // part 0.175. Soft notes thus stay dark, and the brightness comes in over the first
            // 0.16 s.
            dark[i] = loudness * 0.7f * (dark[i] + bright[i] * Attack(time, 0.16f) * loudness);
        }
        Hold(dark, 0.05f, seconds, kRelease);
        return dark;
    }

    Samples Bell(float key, float seconds, float loudness)
    {
        Samples out = Sound(std::max(seconds, 2.6f));
        // 3.98 and 6.7 are no whole multiples of the pitch, which gives the metallic ring. The
        // higher the partial, the sooner it is gone.
        const Partial partials[] = { { 1, 0.7f * loudness, 0.9f }, { 2, 0.22f * loudness, 0.5f },
            { 3.98f, 0.16f * loudness, 0.22f }, { 6.7f, 0.05f * loudness, 0.08f } };
        AddPartials(out, PitchOf(key), partials);
        const float end = float(out.size()) / kSoundRate;
        Hold(out, 0.004f, end - 0.4f, 0.4f);
        return out;
    }

    Samples Bass(float key, float seconds, float loudness)
    {
        Samples out = Sound(seconds + 0.25f);
        const Partial partials[] = { { 1, 0.9f * loudness, 1.6f }, { 2, 0.35f * loudness, 0.9f },
            { 3, 0.12f * loudness, 0.4f }, { 4, 0.05f * loudness, 0.25f } };
        AddPartials(out, PitchOf(key), partials);
        Hold(out, 0.012f, seconds, 0.25f);
        return out;
    }

    Samples Drum(float key, float seconds, float loudness)
    {
        const float pitch = PitchOf(key);
        // The pitch starts at 1.9 times its value and drops fast: key 33 goes from 104.5 Hz to 73
        // Hz in 0.03 s and settles at 55 Hz.
        Samples out = Glide(
            std::max(seconds, 0.5f), [=](float time) { return pitch * (1 + 0.9f * std::exp(-time / 0.03f)); },
            [=](float time) { return loudness * Pulse(time, 0.004f, 0.13f); });
        // Shorter than the 0.5 s that out has at least, so the loop that adds it stays within out.
        Samples skin = Noise(0.08f, uint32_t(key));
        LowPass(skin, pitch * 14);
        Shape(skin, [](float time) { return Pulse(time, 0.002f, 0.015f); });
        for (size_t i = 0; i < skin.size(); i++)
            out[i] += 0.35f * loudness * skin[i];
        Shape(
            out, [end = float(out.size()) / kSoundRate](float time) { return 1 - Attack(time - end + 0.05f, 0.05f); });
        return out;
    }

    // --- Noises ------------------------------------------------------------------------------------------------------

    Samples Noise(float seconds, uint32_t seed)
    {
        Samples out = Sound(seconds);
        // The factor puts neighbouring seeds far apart. The + 1 keeps seed 0 from giving state 0,
        // where the shifts below would stay for good.
        uint32_t state = seed * 2'654'435'761u + 1;
        for (float& sample : out)
        {
            state ^= state << 13;
            state ^= state >> 17;
            state ^= state << 5;
            sample = float(state) / float(0x80000000u) - 1;
        }
        return out;
    }

    void LowPass(Samples& samples, float pitch)
    {
        // The part of the remaining distance gone at each sample; at 770 Hz it is 1 - e^-0.151 =
        // 0.14. Two such steps in a row cut more steeply than one.
        const float share = 1 - std::exp(-2 * kPi * pitch / kSoundRate);
        float first = 0, second = 0;
        for (float& sample : samples)
        {
            first += share * (sample - first);
            second += share * (first - second);
            sample = second;
        }
    }

    void HighPass(Samples& samples, float pitch)
    {
        Samples low = samples;
        LowPass(low, pitch);
        for (size_t i = 0; i < samples.size(); i++)
            samples[i] -= low[i];
    }

    void BandPass(Samples& samples, float pitch, float sharpness)
    {
        const float step = 2 * kPi * std::min(pitch, 0.45f * kSoundRate) / kSoundRate;
        const float width = std::sin(step) / (2 * sharpness), all = 1 + width;
        // More sharpness means less width and a narrower band. Divided by all, the factors let a
        // tone exactly at pitch through unchanged, before gain.
        const float keep = width / all, back1 = 2 * std::cos(step) / all, back2 = (1 - width) / all;
        float in1 = 0, in2 = 0, out1 = 0, out2 = 0;
        // A narrow band passes little of a noise, so it is raised: a breath at 880 Hz with
        // sharpness 2 gets sqrt(16000 / 880) = 4.3.
        const float gain = std::sqrt(std::max(sharpness, 1.f) * 0.25f * kSoundRate / std::max(pitch, 50.f));
        for (float& sample : samples)
        {
            const float out = keep * (sample - in2) + back1 * out1 - back2 * out2;
            // Must come before sample is overwritten, as the history holds the input and not the
            // result.
            in2 = std::exchange(in1, sample);
            out2 = std::exchange(out1, out);
            sample = out * gain;
        }
    }

    Samples Glide(float seconds, const std::function<float(float)>& pitch, const std::function<float(float)>& loudness)
    {
        Samples out = Sound(seconds);
        double phase = 0;
        for (size_t i = 0; i < out.size(); i++)
        {
            const float time = float(i) / kSoundRate;
            phase += double(pitch(time)) / kSoundRate;
            // phase counts turns, of which only the fraction matters; a growing number would lose
            // precision as a float in the sine.
            phase -= std::floor(phase);
            out[i] = std::sin(2 * kPi * float(phase)) * loudness(time);
        }
        return out;
    }

    // --- Mixing ------------------------------------------------------------------------------------------------------

    Mix::Mix(float seconds, int32_t channels, bool loops)
        : sides(size_t(channels), Samples(ToFrames(seconds))), loops(loops)
    {
    }

    void Mix::Add(const Samples& samples, float start, float loudness, float side)
    {
        const size_t frames = GetFrames(), first = ToFrames(start);
        // side becomes an angle of 0 to 90 degrees. As cos² + sin² is 1, a sound is equally strong
        // wherever it stands: in the middle both shares end as 1, at the far right they are 0 and
        // 1.41. There are two shares, so this serves one or two channels.
        const float turn = (side + 1) * kPi / 4;
        const float shares[] = { std::cos(turn), std::sin(turn) };
        for (size_t channel = 0; channel < sides.size(); channel++)
        {
            const float share = loudness * (sides.size() == 1 ? 1 : shares[channel] * std::numbers::sqrt2_v<float>);
            for (size_t i = 0; i < samples.size(); i++)
            {
                // A ring of 1000 frames puts frame 1003 on frame 3; without a ring the rest is
                // dropped.
                const size_t place = first + i;
                if (place >= frames && !loops)
                    break;
                sides[channel][place % frames] += share * samples[i];
            }
        }
    }

    // Eight paths between the walls, each a little duller at every turn.
    void Mix::AddRoom(float share, float seconds)
    {
        constexpr size_t kPaths = 8;
        // In frames: 1123 are 35 ms, 2699 are 84 ms. All are prime, so the echoes of different
        // paths seldom fall together.
        constexpr std::array<size_t, kPaths> kLengths = { 1123, 1307, 1549, 1777, 2003, 2221, 2459, 2699 };
        constexpr float kDull = 0.35f, kEven = 0.353553f; // 1 / sqrt(8)
        std::array<Samples, kPaths> paths;
        std::array<float, kPaths> keeps, dull = {};
        std::array<size_t, kPaths> places = {};
        for (size_t i = 0; i < kPaths; i++)
        {
            paths[i].resize(kLengths[i]);
            // The loss fits the length, so all paths die away alike, to a thousandth after
            // seconds. For 1.9 s the shortest keeps 10^(-3 * 1123 / 60800) = 0.88 each time.
            keeps[i] = std::pow(10.f, -3 * float(kLengths[i]) / (seconds * kSoundRate));
        }
        const size_t frames = GetFrames();
        // Kept apart from sides, which is still the input in a ring's second round. That round
        // overwrites the answers of the first, while paths, dull and places carry on.
        std::vector<Samples> answers(sides.size(), Samples(frames));
        // A ring is gone round twice: at its begin the room already sounds.
        for (size_t round = 0; round < (loops ? 2 : 1); round++)
            for (size_t frame = 0; frame < frames; frame++)
            {
                std::array<float, kPaths> heard;
                for (size_t i = 0; i < kPaths; i++)
                {
                    // Takes more from high tones than from low ones at each pass, so the high ones
                    // die sooner than seconds.
                    dull[i] += (1 - kDull) * (paths[i][places[i]] - dull[i]);
                    heard[i] = dull[i] * keeps[i];
                }
                for (size_t channel = 0; channel < sides.size(); channel++)
                {
                    float sum = 0;
                    // The paths are dealt out to the channels, some turned over: of two channels
                    // the left hears 0 - 2 + 4 - 6, the right 1 - 3 + 5 - 7.
                    for (size_t i = channel; i < kPaths; i += sides.size())
                        sum += i & 2 ? -heard[i] : heard[i];
                    answers[channel][frame] = sum;
                }
                // Sums and differences of paths 1, 2 and 4 apart bring each path into all with 24
                // additions. This needs kPaths to be a power of two.
                for (size_t width = 1; width < kPaths; width *= 2) // each wall answers all
                    for (size_t i = 0; i < kPaths; i++)
                        if (!(i & width))
                        {
                            const float a = heard[i], b = heard[i + width];
                            heard[i] = a + b;
                            heard[i + width] = a - b;
                        }
                for (size_t i = 0; i < kPaths; i++)
                {
                    // The mixing raises the energy eightfold and kEven takes that back; without it
                    // the echoes would grow. The slot just read is the one written, so it is heard
                    // again kLengths[i] frames later.
                    paths[i][places[i]] = heard[i] * kEven + sides[i % sides.size()][frame];
                    places[i] = (places[i] + 1) % kLengths[i];
                }
            }
        for (size_t channel = 0; channel < sides.size(); channel++)
            for (size_t i = 0; i < frames; i++)
                sides[channel][i] += share * answers[channel][i];
    }

    void Mix::Fit(float loudness, float highest)
    {
        double sum = 0, middle = 0;
        for (const Samples& side : sides)
            for (const float sample : side)
                middle += double(sample);
        middle /= double(sides.size() * GetFrames());
        for (Samples& side : sides)
            for (float& sample : side)
            {
                // A constant offset is not heard but would count towards the level. In a piece
                // played once, shifting would turn its silent start into a step.
                sample -= loops ? float(middle) : 0;
                sum += double(sample) * double(sample);
            }
        constexpr float kEnd = 0.06f;
        if (!loops) // whatever still sounds is let go
            for (Samples& side : sides)
                Shape(side, [end = float(GetFrames()) / kSoundRate](float time)
                    { return 1 - Attack(time - end + kEnd, kEnd); });
        // One level for all channels together, so their balance stays. For a piece played once it
        // is taken from the sum before the fade.
        const double level = std::sqrt(sum / double(sides.size() * GetFrames()));
        // A silent mix stays silent instead of being divided by 0.
        const float factor = level > 0 ? loudness / float(level) : 0;
        // tanh hardly touches small samples and doesn't pass highest: with 0.8, a sample of 0.1
        // becomes 0.0995 and one of 0.8 becomes 0.61.
        for (Samples& side : sides)
            for (float& sample : side)
                sample = highest * std::tanh(sample * factor / highest); // peaks bend before they break
    }

    Samples Mix::Join() const
    {
        Samples out;
        out.reserve(GetFrames() * sides.size());
        for (size_t i = 0; i < GetFrames(); i++)
            for (const Samples& side : sides)
                out.push_back(side[i]);
        return out;
    }
}
