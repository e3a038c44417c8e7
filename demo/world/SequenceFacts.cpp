// Which sequences the demo's figures have, for rules that know no models.
#include "core/Utf.h"
#include "demo/DemoPart.h"
#include "demo/models/DemoModels.h"
#include "demo/world/DavLeague.h"
#include "demo/world/Heroes.h"
#include "demo/world/People.h"
#include "platform/File.h"

#include <algorithm>
#include <iterator>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace demo
{
    namespace
    {
        // Copies the value's bytes as they lie in memory, so the width in the file is that of the
        // argument's type. Callers cast sizes to uint32_t first: a bare size_t would put eight
        // bytes on a 64-bit build and shift what follows.
        void AppendNumber(std::string& bytes, auto value)
        {
            bytes.append(reinterpret_cast<const char*>(&value), sizeof value);
        }

        // A text is its length as a 32-bit number and then its bytes, with no zero at the end:
        // TRUE takes 4 + 4 = 8 bytes.
        void AppendText(std::string& bytes, std::string_view text)
        {
            AppendNumber(bytes, uint32_t(text.size()));
            bytes += text;
        }

        bool WriteSequenceFacts()
        {
            constexpr uint32_t kVersion = 66305;
            struct Model
            {
                std::string name;
                // Added to the sequence numbers in add below, so 0 keeps the plain numbers.
                std::vector<int32_t> weapons = { 0 }; // whose sequences it has
                bool isPerson = true;
                // Common sequences are taken from the front of kSequences, so the order of that
                // table matters to a model with a small count. SIZE_MAX is cut down to the whole
                // table.
                size_t count = SIZE_MAX; // of the common ones, that it has
            };
            std::vector<Model> models;
            for (const char* const other : { "FOXF1", "WOLFF1", "HOUND", "BFTRANSPORTSHIP1", "BFTREBUCHET1" })
                models.push_back({ other, { 0 }, false });
            // The first five are 1, 21, 41, 61 and 131, so the bear can still strike; the stone
            // hound's two, 1 and 21, are only waits.
            models.push_back({ "BEARF1", { 0 }, false, 5 });
            models.push_back({ "STONEHOUND", { 0 }, false, 2 });
            const std::vector<int32_t> everyWeapon(std::begin(kHeroWeapons), std::end(kHeroWeapons));
            for (const Kind& hero : GetHeroKinds())
                models.push_back({ ToUtf8(hero.code), everyWeapon });
            for (const Figure& figure : GetFigures())
                models.push_back({ figure.code });
            const std::vector<Kind> fighters = GetLeagueKinds(); // heroes first
            // The index alone tells who gets the sequences of the weapons, so this rests on the
            // order in which GetLeagueKinds lists them.
            for (size_t i = 0; i < fighters.size(); i++)
                models.push_back({ ToUtf8(fighters[i].code), i < kLeagueHeroes ? everyWeapon : std::vector{ 0 } });
            struct Sequence
            {
                uint32_t number;
                float seconds, blow = 0; // 0: none
            };
            static constexpr Sequence kOfPersons[] = { { 11, 5.2f }, { 311, 0.54f } }; // looks around, runs in a fight
            static constexpr Sequence kRiding[] = { { kRideWait, 3.2f }, { kRideRun, 0.5f } };
            // Only 61 has a blow, 0.48 seconds into its 1.1, so only it and its weapon copies
            // write an event and texts below.
            static constexpr Sequence kSequences[] = { { 1, 3.2f }, { 21, 2.4f }, { 41, 1 }, { 61, 1.1f, 0.48f },
                { 131, 1.6f }, { 51, 0.6f }, { 101, 0.65f }, { 651, 0.8f }, { 661, 4 }, { 701, 1 }, { 711, 4 },
                { 151, 0.9f }, { 161, 4 }, { 211, 0.8f }, { 391, 1.3f }, { 401, 5 }, { 421, 0.6f } };
            // waits (2), walks, fights, dies, runs, is hit, sits on a chair (2), lies (2), sits (3), fishes (3)
            std::string bytes;
            AppendNumber(bytes, kVersion);
            AppendNumber(bytes, uint32_t(models.size()));
            for (const Model& model : models)
            {
                AppendText(bytes, model.name);
                const std::span common = std::span(kSequences).first(std::min(model.count, std::size(kSequences)));
                // The riding numbers go in once and with no weapon added, since they do not pass
                // through add. A model with fewer than the 17 common ones loses them again.
                std::vector<Sequence> sequences(std::begin(kRiding), std::end(kRiding));
                if (common.size() < std::size(kSequences))
                    sequences.clear(); // nobody rides it
                const auto add = [&](std::span<const Sequence> some)
                {
                    // Each weapon yields a full copy under shifted numbers, with the times
                    // unchanged. With weapon 0 alone a person ends with 2 + 2 + 17 = 21 sequences,
                    // and the fox with 2 + 17 = 19.
                    for (const int32_t weapon : model.weapons)
                        for (const Sequence& sequence : some)
                            sequences.push_back(
                                { sequence.number + uint32_t(weapon), sequence.seconds, sequence.blow });
                };
                if (model.isPerson)
                    add(kOfPersons);
                add(common);
                // The count stands before the records, which is why they are gathered in a vector
                // first.
                AppendNumber(bytes, uint32_t(sequences.size()));
                for (const Sequence& sequence : sequences)
                {
                    AppendNumber(bytes, sequence.number);
                    for (const float value : { sequence.seconds, 1.0f, 1.0f })
                        AppendNumber(bytes, value);
                    // Either 0 or 1. For 61 it is 1, followed by INSTANT and 0.48; a sequence
                    // without a blow has just two zero counts, here and below.
                    AppendNumber(bytes, uint32_t(sequence.blow > 0)); // events
                    if (sequence.blow > 0)
                    {
                        AppendText(bytes, "INSTANT");
                        AppendNumber(bytes, sequence.blow);
                    }
                    // This counts pairs, not single strings: a 1 is followed by two texts.
                    AppendNumber(bytes, uint32_t(sequence.blow > 0)); // texts
                    if (sequence.blow > 0)
                        for (const char* const text : { "ENABLETRAIL", "TRUE" }) // the blade leaves a streak
                            AppendText(bytes, text);
                }
            }
            // The folder comes first because the file goes into it; if it can't be made, nothing
            // is written.
            return platform::MakeFolders(u"NChar3D") && platform::WriteFile(u"NChar3D\\n3dcdata.dat", bytes);
        }
        DEMO_PART(SequenceFacts, WriteSequenceFacts);
    }
}
