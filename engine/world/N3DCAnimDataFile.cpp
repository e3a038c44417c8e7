/*
 * Parses a binary table of models and their animation sequences into maps and answers lookups from
 * them. Load hands the file's bytes to Read, which walks them once through Reader: nested counts,
 * each followed by its entries. The first error empties the rest of the input, so the parse needs
 * no check after every value. Names are turned to upper case both when stored and when looked up.
 * Pointers and spans handed out point into the stored models and last until the next Load or Read.
 */
#include "engine/world/N3DCAnimDataFile.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "platform/File.h"

#include <algorithm>
#include <cstring>

// Both versions share one layout, but 0x10302 adds a list of settings after the sequences of each
// model.
static constexpr uint32_t kVersion = 0x10301, kVersionWithSettings = 0x10302;
static constexpr uint32_t kLongestName = 32;

// Changes the letters a to z alone, whatever the locale; other bytes stay as they are.
static std::string Upper(std::string_view text)
{
    std::string upper(text);
    for (char& letter : upper)
        if (letter >= 'a' && letter <= 'z')
            letter -= 'a' - 'A';
    return upper;
}

namespace
{
    // Hands out the file's values; after the first that is not there, only zeros and no counts.
    class Reader
    {
    public:
        explicit Reader(std::string_view bytes) : rest(bytes) {}

        template <class T>
        T Number()
        {
            T value{};
            // This way is also taken after a failure, since Fail has emptied rest: the value is
            // then 0.
            if (rest.size() < sizeof(T))
                return Fail("Overread"), value;
            // Copied, not cast: after a name of 5 letters the next number is not aligned.
            std::memcpy(&value, rest.data(), sizeof(T));
            rest.remove_prefix(sizeof(T));
            return value;
        }

        std::string Name()
        {
            const uint32_t length = Number<uint32_t>();
            // 32 bytes pass, 33 fail, before anything is copied.
            if (length > kLongestName)
                return Fail("Data exceeds buffer size"), std::string();
            if (length > rest.size())
                return Fail("Overread"), std::string();
            std::string name = Upper(rest.substr(0, length));
            rest.remove_prefix(length);
            return name;
        }

        // A wild count ends with the data, not with the memory.
        template <class F>
        void Repeat(F read)
        {
            // A count of 4 billion over 100 bytes of data stops at the first entry that cannot be
            // read in full.
            for (uint32_t count = Number<uint32_t>(); count > 0 && !error; count--)
                read();
        }

        // Keeps the first error, as later ones may merely follow from it: a file of 2 bytes
        // reports "Overread", not "Invalid Version".
        void Fail(const char* text)
        {
            if (!error)
                error = text;
            rest = {};
        }

        const char* error = nullptr;

    private:
        std::string_view rest;
    };
}

bool N3DCAnimDataFile::Load(const char* path)
{
    models.clear();
    const auto bytes = platform::ReadFile(ToUtf16(path));
    // Stands when there are no bytes; a failed Read replaces it.
    std::string error = "the file is missing";
    if (bytes && Read(*bytes, error))
        return true;
    LogError("%s: %s", path, error);
    return false;
}

bool N3DCAnimDataFile::Read(std::string_view bytes, std::string& error)
{
    models.clear();
    Reader reader(bytes);
    const uint32_t version = reader.Number<uint32_t>();
    if (version != kVersion && version != kVersionWithSettings)
        reader.Fail("Invalid Version");

    reader.Repeat(
        [&]
        {
            // A model named twice is one entry: the sequences of the second are added to those of
            // the first.
            Model& model = models[reader.Name()];
            reader.Repeat(
                [&]
                {
                    Sequence sequence;
                    sequence.id = reader.Number<int32_t>();
                    sequence.a = reader.Number<float>();
                    sequence.b = reader.Number<float>();
                    sequence.c = reader.Number<float>();
                    reader.Repeat(
                        [&]
                        {
                            // Read in a statement of its own, because the order in which arguments
                            // are evaluated is not fixed and the name comes first in the file. Of
                            // equal names the first value stays, but the second is still read,
                            // which keeps the reader in place.
                            const std::string name = reader.Name();
                            sequence.keys.try_emplace(name, reader.Number<float>());
                        });
                    reader.Repeat(
                        [&]
                        {
                            const std::string name = reader.Name();
                            // Name puts the value in upper case too, so GetSequencePair returns
                            // upper-case text; the settings below are treated alike.
                            sequence.pairs.try_emplace(name, reader.Name());
                        });
                    model.sequences.push_back(std::move(sequence));
                });
            if (version == kVersionWithSettings)
                reader.Repeat(
                    [&]
                    {
                        const std::string name = reader.Name();
                        model.settings.try_emplace(name, reader.Name());
                    });
        });

    if (!reader.error)
        return true;
    error = reader.error;
    // Models read before the error go too, so lookups never see half a file.
    models.clear();
    return false;
}

const N3DCAnimDataFile::Model* N3DCAnimDataFile::FindModel(std::string_view name) const
{
    const auto found = models.find(Upper(name));
    return found == models.end() ? nullptr : &found->second;
}

std::span<const N3DCAnimDataFile::Sequence> N3DCAnimDataFile::GetSequences(std::string_view name) const
{
    // An unknown model gives an empty span, so FindSequence needs no check of its own.
    const Model* model = FindModel(name);
    return model ? std::span<const Sequence>(model->sequences) : std::span<const Sequence>();
}

const N3DCAnimDataFile::Sequence* N3DCAnimDataFile::FindSequence(std::string_view model, int32_t id) const
{
    const auto sequences = GetSequences(model);
    // Of two sequences with the same id, the first in the file is found.
    const auto found = std::find_if(sequences.begin(), sequences.end(), [&](const Sequence& s) { return s.id == id; });
    return found == sequences.end() ? nullptr : &*found;
}

float N3DCAnimDataFile::GetSequenceA(std::string_view model, int32_t id) const
{
    const Sequence* sequence = FindSequence(model, id);
    return sequence ? sequence->a : 0;
}

float N3DCAnimDataFile::GetSequenceB(std::string_view model, int32_t id) const
{
    const Sequence* sequence = FindSequence(model, id);
    return sequence ? sequence->b : 1;
}

float N3DCAnimDataFile::GetSequenceC(std::string_view model, int32_t id) const
{
    const Sequence* sequence = FindSequence(model, id);
    return sequence ? sequence->c : 0;
}

float N3DCAnimDataFile::GetSequenceKey(std::string_view model, int32_t id, std::string_view event) const
{
    const Sequence* sequence = FindSequence(model, id);
    if (!sequence)
        return 0;
    const auto key = sequence->keys.find(Upper(event));
    // An unknown event gives 0 as well, which cannot be told from an event at 0 seconds.
    return key == sequence->keys.end() ? 0 : key->second;
}

static const char* FindText(const std::map<std::string, std::string, std::less<>>& texts, std::string_view name)
{
    const auto found = texts.find(Upper(name));
    return found == texts.end() ? nullptr : found->second.c_str();
}

const char* N3DCAnimDataFile::GetSequencePair(std::string_view model, int32_t id, std::string_view name) const
{
    const Sequence* sequence = FindSequence(model, id);
    return sequence ? FindText(sequence->pairs, name) : nullptr;
}

const char* N3DCAnimDataFile::GetModelSetting(std::string_view name, std::string_view setting) const
{
    const Model* model = FindModel(name);
    return model ? FindText(model->settings, setting) : nullptr;
}
