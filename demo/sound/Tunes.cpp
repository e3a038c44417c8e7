// The demo's music. Melodies are written as one would hum them: notes with their beats, bars for the eye.
#include "demo/sound/DemoSounds.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <string_view>

namespace demo
{
    namespace
    {
        // start and beats are both in beats, start counted from the melody's begin; Band turns
        // them into seconds.
        struct Note
        {
            float key, start, beats; // key 0: a rest
        };

        // "B4:2 D5 | F#5:.5": without a number, a note lasts one beat.
        std::vector<Note> ReadMelody(std::string_view text)
        {
            // Indexed by the letter less 'A', so a melody may use only the capitals A to G.
            constexpr int32_t kSteps[] = { 9, 11, 0, 2, 4, 5, 7 }; // of A to G over C
            std::vector<Note> notes;
            float start = 0;
            // The loop has no step of its own: each branch moves i past what it has read.
            for (size_t i = 0; i < text.size();)
            {
                // Bar lines are skipped like blanks; they neither change nor check the beats.
                if (text[i] == ' ' || text[i] == '|')
                {
                    i++;
                    continue;
                }
                float key = 0, beats = 1;
                if (text[i] == '-')
                    i++;
                else
                {
                    int32_t step = kSteps[text[i++] - 'A'];
                    // A small b is a flat and can't be taken for the note B, which is a capital.
                    // Bb4 gives 11 - 1 and so key 70.
                    for (; text[i] == '#' || text[i] == 'b'; i++)
                        step += text[i] == '#' ? 1 : -1;
                    // A4 gives 12 * (4 + 1) + 9 = 69, the key of 440 Hz in PitchOf. One digit is
                    // read, and it must be there.
                    key = float(12 * (text[i++] - '0' + 1) + step);
                }
                if (i < text.size() && text[i] == ':')
                {
                    char* end = nullptr;
                    // strtof needs a text that ends in a zero, which a view doesn't promise, hence
                    // the copy. Of "1.5 F" it reads 1.5 and stops at the blank.
                    const std::string number(text.substr(i + 1, 5));
                    beats = std::strtof(number.c_str(), &end);
                    // One for the colon, the rest for the characters strtof has used.
                    i += 1 + size_t(end - number.c_str());
                }
                // A rest is kept too, with key 0, and moves start on like a note.
                notes.push_back({ key, start, beats });
                start += beats;
            }
            return notes;
        }

        using Instrument = Samples (*)(float, float, float);

        // A hand is never quite on the beat, nor always as strong.
        float Sway(size_t note) { return std::sin(float(note) * 2.4f) * std::sin(float(note) * 0.7f + 1); }

        // Ties a mix to a tempo, so that tunes are written in beats. It holds a reference, so the
        // mix must outlive it.
        struct Band
        {
            Mix& mix;
            float beat; // seconds

            // Places a melody at the beat given by from. shift is in keys, 12 being an octave up.
            // held is the part of a note's length that goes to the instrument; its release or
            // ringing comes on top.
            void Play(std::string_view melody, Instrument instrument, float from, float loudness, float side = 0,
                float shift = 0, float held = 0.95f) const
            {
                const std::vector<Note> notes = ReadMelody(melody);
                // The index counts rests too. Sway lies between -1 and 1, so the loudness changes
                // by at most 12 % and a note comes 0 to 0.012 s late. It depends on the index
                // alone, so each run sways alike.
                for (size_t i = 0; i < notes.size(); i++)
                    if (notes[i].key > 0)
                        PlayNote(notes[i].key + shift, instrument, from + notes[i].start, notes[i].beats * held,
                            loudness * (1 + 0.12f * Sway(i)), side, 0.006f * (1 + Sway(i + 3)));
            }
            // start and beats are in beats but late is in seconds, so a slow tempo doesn't make
            // the hand more uneven.
            void PlayNote(float key, Instrument instrument, float start, float beats, float loudness, float side,
                float late = 0) const
            {
                // The loudness goes to the instrument, where it may change the tone as well; Add
                // gets 1 so that it isn't applied twice.
                mix.Add(instrument(key, beats * beat, std::min(loudness, 1.f)), start * beat + late, 1, side);
            }
        };

        // The bass stands by itself and may change under the same upper keys, as in g and gOverB
        // below.
        struct Chord
        {
            float bass, third, fifth, top; // keys
        };
        // Counted as in ReadMelody: G2 is 12 * (2 + 1) + 7 = 43. Chords take 12 off for the octave
        // below.
        constexpr float kG = 43, kA = 45, kB = 47, kC = 48, kD = 50, kE = 52, kFSharp = 54;

        // --- The village: a quiet dance in three --------------------------------------------------------------------

        Mix VillageTune()
        {
            constexpr float kBeat = 0.66f;
            constexpr int32_t kBars = 32, kBeats = 3;
            constexpr Chord g = { kG, 59, 62, 67 }, gOverB = { kB, 59, 62, 67 }, e = { kE - 12, 59, 64, 67 },
                            c = { kC, 60, 64, 67 }, d = { kD, 57, 62, 66 }, a = { kA, 60, 64, 69 },
                            b = { kB, 59, 62, 66 };
            // One chord for each bar. A list too short would be filled up with keys of 0, and
            // PlayNote would sound them, as only Play knows rests.
            constexpr Chord chords[kBars] = { g, e, c, d, g, c, d, g, g, b, c, g, a, gOverB, d, g, e, b, c, g, a, e, c,
                d, g, e, c, d, g, c, d, g };
            // Each of the three melodies fills 8 bars of 3 beats, so the parts below start at 0,
            // 24, 48 and 72.
            constexpr std::string_view kFirst =
                "B4:2 D5 | G5:2 F#5 | E5:2 C5 | D5:3 | B4:2 D5 | E5 D5 C5 | A4:2 F#4 | G4:3";
            constexpr std::string_view kSecond =
                "D5 G5 A5 | B5:2 A5 | G5:2 E5 | D5:3 | C5 D5 E5 | D5:2 B4 | A4:1.5 B4:.5 A4 | G4:3";
            constexpr std::string_view kMiddle =
                "E5 F#5 G5 | F#5:2 D5 | E5 D5 C5 | B4:3 | C5:2 E5 | G5:2 E5 | E5 D5 C5 | D5:3";

            // 32 * 3 * 0.66 = 63.4 s, just the bars, with no room for a tail: in the ring the last
            // notes sound on over the first bar.
            Mix mix(kBars * kBeats * kBeat, 2, true);
            const Band band{ mix, kBeat };
            for (int32_t bar = 0; bar < kBars; bar++)
            {
                const Chord& chord = chords[bar];
                const float start = float(bar * kBeats);
                // From beat 24 on, where the flute comes in.
                const bool isFull = bar >= 8;
                band.PlayNote(chord.bass, Harp, start, 3, 0.4f, -0.25f, 0.004f);
                const float keys[] = { chord.third, chord.fifth, chord.top, chord.fifth };
                // The bass has the first beat alone; these four follow on 1, 1.5, 2 and 2.5, each
                // up to 0.01 s late.
                for (int32_t i = 0; i < 4; i++)
                    band.PlayNote(keys[i], Harp, start + 1 + 0.5f * float(i), 1, 0.2f + 0.03f * float(i % 2), 0.3f,
                        0.005f * float(i % 3));
                // key is a copy of one of the two, so the exact comparison holds; it sets one
                // voice left and the other right.
                if (isFull)
                    for (const float key : { chord.third, chord.fifth })
                        band.PlayNote(key, Strings, start, 2.8f, 0.085f, key == chord.third ? -0.5f : 0.5f);
            }
            band.Play(kFirst, Harp, 0, 0.62f, 0.1f);
            band.Play(kSecond, Flute, 24, 0.3f, -0.1f);
            band.Play(kMiddle, Flute, 48, 0.3f, -0.1f);
            // The harp doubles the flute an octave lower.
            band.Play(kMiddle, Harp, 48, 0.22f, 0.35f, -12);
            band.Play(kFirst, Harp, 72, 0.55f, 0.1f);
            band.Play(kFirst, Flute, 72, 0.16f, -0.2f);
            // After all notes, and in this order: the room answers what is in the mix by now, and
            // Fit measures notes and room together.
            mix.AddRoom(0.28f, 1.9f);
            mix.Fit(0.1f);
            return mix;
        }

        // --- The front: morning over the hills -----------------------------------------------------------------------

        Mix FrontTune()
        {
            constexpr float kBeat = 0.86f;
            constexpr int32_t kBars = 16, kBeats = 4;
            constexpr Chord d = { kD - 12, 57, 62, 66 }, aOverC = { 49, 57, 61, 64 }, b = { kB, 59, 62, 66 },
                            g = { kG, 59, 62, 67 }, e = { kE - 12, 59, 64, 67 }, a = { kA, 57, 61, 64 },
                            dOverF = { kFSharp - 12, 57, 62, 69 };
            constexpr Chord chords[kBars] = { d, aOverC, b, g, dOverF, g, e, a, d, aOverC, b, g, dOverF, g, a, d };
            // Two halves of 8 bars, 32 beats each. The second begins with the first A5:2 in the
            // text, which the flute's part below looks for.
            constexpr std::string_view kMelody =
                "F#5:2 E5 D5 | C#5:3 A4 | D5:2 F#5:2 | B4:4 | A4:2 D5 E5 | F#5:2 G5:2 | E5:3 D5 | E5:4 |A5:2 F#5:2 | E5:3 C#5 | D5:2 B4:2 | G4:2 A4 B4 | A4:3 D5 | B4:2 G4:2 | A4:3 C#5 | D5:4";

            Mix mix(kBars * kBeats * kBeat, 2, true);
            const Band band{ mix, kBeat };
            for (int32_t bar = 0; bar < kBars; bar++)
            {
                const Chord& chord = chords[bar];
                const float start = float(bar * kBeats);
                // Strings adds 1.2 s of release to the 3.9 beats, so each chord fades under the
                // next one.
                band.PlayNote(chord.bass, Strings, start, 3.9f, 0.3f, 0);
                band.PlayNote(chord.third, Strings, start, 3.9f, 0.16f, -0.6f);
                band.PlayNote(chord.fifth, Strings, start, 3.9f, 0.16f, 0.6f);
                band.PlayNote(chord.top, Strings, start, 3.9f, 0.11f, 0.2f);
                // Eight half beats, up to an octave above the top key and down again.
                const float keys[] = { chord.bass + 12, chord.third, chord.fifth, chord.top, chord.top + 12, chord.top,
                    chord.fifth, chord.third };
                // side goes from 0.4 to -0.3, so the harp wanders from right to left in each bar.
                for (int32_t i = 0; i < 8; i++)
                    band.PlayNote(keys[i], Harp, start + 0.5f * float(i), 1.5f, 0.2f, 0.4f - 0.1f * float(i),
                        0.004f * float(i % 3));
            }
            band.Play(kMelody, Bell, 0, 0.3f, 0.15f);
            // The flute joins for the second half, at 8 bars * 4 beats = 32. If the melody lost
            // its A5:2, find would give npos and substr would throw.
            band.Play(kMelody.substr(kMelody.find("A5:2")), Flute, 32, 0.24f, -0.15f);
            mix.AddRoom(0.4f, 2.8f);
            mix.Fit(0.09f);
            return mix;
        }

        // --- The barrow: long low notes, and now and then a drop that falls far away ---------------------------------

        Mix BarrowTune()
        {
            constexpr float kBeat = 1.15f;
            constexpr int32_t kBars = 16, kBeats = 4;
            constexpr Chord d = { 38, 57, 62, 65 }, b = { 34, 58, 62, 65 }, g = { 31, 55, 58, 62 },
                            a = { 33, 57, 61, 64 }, e = { 40, 55, 58, 64 };
            constexpr Chord chords[kBars] = { d, d, b, b, g, g, a, a, d, d, e, e, b, g, a, d };
            // Also 16 bars of 4 beats. The rests count, so the few notes fall in the bars meant
            // for them.
            constexpr std::string_view kFar =
                "-:2 A5:2 | -:3 F5 | -:4 | D5:2 E5:2 | -:4 | -:2 Bb5:2 | A5:4 | -:4 |-:2 D6:2 | -:4 | -:3 E5 | G5:2 F5:2 | -:4 | -:4 | C#6:4 | A5:4";
            Mix mix(kBars * kBeats * kBeat, 2, true);
            const Band band{ mix, kBeat };
            for (int32_t bar = 0; bar < kBars; bar++)
            {
                const Chord& chord = chords[bar];
                const float start = float(bar * kBeats);
                band.PlayNote(chord.bass, Strings, start, 4, 0.42f, 0);
                band.PlayNote(chord.third, Strings, start, 4, 0.11f, -0.7f);
                // Enters a beat later and is a beat shorter, so it ends with the other two.
                band.PlayNote(chord.fifth, Strings, start + 1, 3, 0.09f, 0.7f);
                // Bars 3, 7, 11 and 15, counted from 0: the harp plays the bass an octave higher
                // on the third beat.
                if (bar % 4 == 3)
                    band.PlayNote(chord.bass + 12, Harp, start + 2, 2, 0.3f, -0.2f);
            }
            band.Play(kFar, Bell, 0, 0.2f, 0.4f);
            // The largest share and the longest echo of these tunes, which makes the notes seem
            // far away.
            mix.AddRoom(0.6f, 3.6f);
            mix.Fit(0.08f);
            return mix;
        }

        // --- Battles -------------------------------------------------------------------------------------------------

        Mix BattleTune()
        {
            constexpr float kBeat = 0.46f;
            constexpr int32_t kBars = 32, kBeats = 4;
            constexpr Chord d = { 38, 62, 65, 69 }, b = { 34, 62, 65, 70 }, c = { 36, 60, 64, 67 },
                            g = { 43, 62, 67, 70 }, a = { 33, 61, 64, 69 }, f = { 41, 60, 65, 69 };
            constexpr Chord chords[kBars] = { d, d, b, c, d, g, a, a, d, f, c, g, b, f, a, d, d, d, b, c, d, g, a, a, g,
                d, b, f, g, d, a, a };
            // Each melody fills 8 bars of 4 beats, so the parts below start at 0, 32, 64 and 96.
            constexpr std::string_view kCall =
                "D4:1.5 F4:.5 A4:2 | A4 G4 F4 E4 | D4:1.5 F4:.5 Bb4:2 | G4:2 E4:2 |F4 E4 D4:2 | G4:1.5 A4:.5 Bb4:2 | A4:3 G4:.5 F4:.5 | E4:2 C#4:2";
            constexpr std::string_view kAnswer =
                "A4:1.5 D5:.5 D5:2 | C5 A4 F4:2 | G4:1.5 C5:.5 C5:2 | Bb4 A4 G4:2 |F4 G4 A4 Bb4 | C5:2 A4:2 | C#5:2 E5 C#5 | D5:4";
            constexpr std::string_view kHigh =
                "D5:1.5 C5:.5 Bb4:2 | A4:1.5 G4:.5 F4:2 | D5:1.5 C5:.5 Bb4 D5 | C5:2 A4:2 |Bb4:1.5 A4:.5 G4:2 | F4:1.5 G4:.5 A4:2 | E4 G4 C#5:2 | A4:4";

            Mix mix(kBars * kBeats * kBeat, 2, true);
            const Band band{ mix, kBeat };
            // The strength of each stroke; 0 means none. The drum sounds on eighths 0, 3, 4 and 6.
            constexpr float kDrums[] = { 1, 0, 0, 0.45f, 0.7f, 0, 0.4f, 0 }; // in eighths
            for (int32_t bar = 0; bar < kBars; bar++)
            {
                const Chord& chord = chords[bar];
                const float start = float(bar * kBeats);
                const float keys[] = { chord.third, chord.fifth, chord.top, chord.fifth };
                for (int32_t i = 0; i < 8; i++)
                {
                    const float place = start + 0.5f * float(i);
                    // An octave under the written chord. The first of each four strokes is
                    // stronger, and they jump between left and right.
                    band.PlayNote(
                        keys[i % 4] - 12, Marcato, place, 0.4f, i % 4 ? 0.17f : 0.25f, i % 2 ? 0.45f : -0.45f);
                    // The first stroke of a bar is deeper, key 33 or 55 Hz, against key 38 or
                    // about 73 Hz for the others.
                    if (kDrums[i] > 0)
                        band.PlayNote(i == 0 ? 33 : 38, Drum, place, 1, 0.62f * kDrums[i], 0.1f);
                }
                // Two notes of 1.8 beats, the second softer, so that a short gap separates them.
                band.PlayNote(chord.bass, Bass, start, 1.8f, 0.42f, 0);
                band.PlayNote(chord.bass, Bass, start + 2, 1.8f, 0.36f, 0);
                if (bar >= 8)
                    for (const float key : { chord.third, chord.top })
                        band.PlayNote(key, Strings, start, 3.8f, 0.07f, key == chord.third ? -0.6f : 0.6f);
            }
            band.Play(kCall, Horn, 0, 0.36f, -0.15f);
            band.Play(kAnswer, Horn, 32, 0.38f, -0.15f);
            band.Play(kCall, Horn, 64, 0.36f, -0.15f);
            // Doubles the horn an octave higher when its first melody comes back.
            band.Play(kCall, Flute, 64, 0.17f, 0.25f, 12);
            band.Play(kHigh, Horn, 96, 0.38f, -0.15f);
            mix.AddRoom(0.2f, 1.4f);
            mix.Fit(0.12f);
            return mix;
        }

        // Played once, when the player's hero has fallen.
        Mix DefeatTune()
        {
            constexpr float kBeat = 0.95f;
            // 15 is in seconds, and this is no ring. The flute's 13 beats end at 13 * 0.95 = 12.4
            // s, which leaves about 2.6 s for the room; what still sounds then is faded out by
            // Fit.
            Mix mix(15, 2, false);
            const Band band{ mix, kBeat };
            band.Play("D5:2 C5 | Bb4:2 A4 | G4:2 F4 | D4:4", Flute, 0, 0.3f, -0.1f);
            // Both string parts have four notes of 3 beats and so change with the flute's bars, of
            // which only the last has 4.
            band.Play("D3:3 | G2:3 | Bb2:3 | D3:3", Strings, 0, 0.3f);
            band.Play("F4:3 | D4:3 | D4:3 | A3:3", Strings, 0, 0.15f, 0.4f);
            mix.AddRoom(0.35f, 2.6f);
            mix.Fit(0.08f);
            return mix;
        }
    }

    // Each call computes all five tunes anew, sample by sample; the battle alone has several
    // hundred notes, so a call takes time and is worth keeping the result of.
    std::vector<DemoSound> MakeTunes()
    {
        return { { "Front", FrontTune() }, { "Village", VillageTune() }, { "Battle", BattleTune() },
            { "Barrow", BarrowTune() }, { "Defeat", DefeatTune() } };
    }
}
