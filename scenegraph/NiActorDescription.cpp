/*
 * Reads and writes the table of an actor: its model file, the default transition time, and the
 * sequences with their transitions. Load passes the bytes to Read, which checks the signature line
 * and then tries ReadBody with one layout after another until one parses. The Reader below turns
 * an overrun into a flag, so parsing can go on and check later. Only a complete result is moved
 * into the object. Write puts out a single form, the one that Read tries first for the version it
 * writes.
 */
#include "scenegraph/NiActorDescription.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "platform/CodePage.h"
#include "platform/File.h"

#include <algorithm>
#include <cmath>
#include <cstring>

static constexpr std::string_view kSignature = ";Gamebryo KFM File Version ";
static constexpr std::string_view kVersion = "20.6.0.0b";

const NiActorDescription::Sequence* NiActorDescription::Find(int32_t id) const
{
    for (const Sequence& sequence : sequences)
        if (sequence.id == id)
            return &sequence;
    return nullptr;
}

const NiActorDescription::Sequence* NiActorDescription::Find(std::string_view name) const
{
    for (const Sequence& sequence : sequences)
        if (sequence.name.EqualsNoCase(name))
            return &sequence;
    return nullptr;
}

// An unknown sequence, a missing transition and one of the default type all end at the common
// duration. The type has to be checked because a default transition may carry a duration of 0,
// which would cut instead of blend.
float NiActorDescription::GetTransitionDuration(int32_t from, int32_t to) const
{
    static constexpr uint32_t kDefaultTransition = 5;
    if (const Sequence* sequence = Find(from))
        for (const Transition& transition : sequence->transitions)
            if (transition.target == to && transition.type != kDefaultTransition)
                return transition.duration;
    return transitionDuration;
}

bool NiActorDescription::Load(std::u16string_view path)
{
    const auto bytes = platform::ReadFile(path, 16 << 20);
    if (!bytes)
        return false;
    std::string error;
    if (Read(*bytes, error))
        return true;
    LogWarning("%s: %s", ToUtf8(path), error);
    return false;
}

namespace
{
    // Of this generation two layouts are known, and neither for certain: both are tried.
    struct Layout
    {
        bool namesSequences;   // a name and two numbers, not an index
        bool wholeTransitions; // with a body even where the type says "the default"
    };

    class Reader
    {
    public:
        explicit Reader(std::string_view bytes) : left(bytes) {}

        // After the first failure each further read gives a zero value and takes nothing, so
        // callers need not check every field. The copy through memcpy allows for values at odd
        // addresses.
        template <class T>
        T Get()
        {
            T value = {};
            good = good && left.size() >= sizeof(T);
            if (good)
            {
                std::memcpy(&value, left.data(), sizeof(T));
                left.remove_prefix(sizeof(T));
            }
            return value;
        }
        // A count is believed only if that many items of the least size fit into what is left:
        // with 40 bytes and a minimum of 8, 5 passes and 6 fails. This bounds loops and memory for
        // a damaged file or a wrong layout.
        uint32_t GetCount(size_t minBytes)
        {
            const uint32_t count = Get<uint32_t>();
            good = good && count <= left.size() / minBytes;
            return good ? count : 0;
        }
        // Control characters count as a failure, which also helps to tell a wrong layout, where
        // the bytes of numbers are taken for text.
        std::string GetText()
        {
            const uint32_t length = GetCount(1);
            const std::string_view text = left.substr(0, length);
            left.remove_prefix(length);
            good = good && std::none_of(text.begin(), text.end(), [](char c) { return uint8_t(c) < 32; });
            return platform::StoredText(text);
        }

        bool good = true;
        std::string_view left;
    };

    bool ReadSequence(Reader& in, Layout layout, NiActorDescription::Sequence& sequence)
    {
        sequence.id = in.Get<int32_t>();
        sequence.file = in.GetText();
        if (layout.namesSequences)
        {
            sequence.name = in.GetText();
            in.Get<float>();
            in.Get<float>();
        }
        else
            sequence.index = in.Get<int32_t>();
        // The shortest transition is a target and a type, 4 bytes each.
        const uint32_t count = in.GetCount(8);
        for (uint32_t i = 0; i < count && in.good; i++)
        {
            // Braces fix the order of the two reads, target before type; as arguments of a
            // function call they could come in either order.
            NiActorDescription::Transition transition = { in.Get<int32_t>(), in.Get<uint32_t>() };
            if (transition.type != 5 || layout.wholeTransitions)
            {
                transition.duration = in.Get<float>();
                // A pair is two texts, each with at least its 4 bytes of length. Pairs and steps
                // are read only to get past them.
                for (uint32_t pairs = in.GetCount(8); pairs > 0 && in.good; pairs--)
                {
                    in.GetText();
                    in.GetText();
                }
                for (uint32_t steps = in.GetCount(8); steps > 0 && in.good; steps--)
                    in.Get<uint64_t>();
            }
            // A duration that makes no sense is taken as a sign of the wrong layout, so the next
            // one gets its turn.
            if (!std::isfinite(transition.duration) || transition.duration < 0)
                in.good = false;
            sequence.transitions.push_back(transition);
        }
        return in.good;
    }

    bool ReadBody(std::string_view body, Layout layout, NiActorDescription& out)
    {
        Reader in(body);
        if (in.Get<uint8_t>() != 1)
            return false;
        out.modelFile = in.GetText();
        out.modelRoot = in.GetText();
        in.Get<uint64_t>(); // the kinds of the default transitions: all are cross-fades here
        out.transitionDuration = in.Get<float>();
        in.Get<float>();
        // The shortest sequence takes 16 bytes with an index and 24 with a name, so a minimum of
        // 12 turns away no valid count.
        const uint32_t count = in.GetCount(12);
        for (uint32_t i = 0; i < count && in.good; i++)
            if (!ReadSequence(in, layout, out.sequences.emplace_back()))
                return false;
        const uint32_t groups = in.Get<uint32_t>();
        // Unlike a sequence's transition, a bad common duration is replaced and does not reject
        // the layout.
        if (!std::isfinite(out.transitionDuration) || out.transitionDuration < 0)
            out.transitionDuration = 0.25f;
        // What follows a group count above 0 is not read. Without groups the body must be used up
        // to its last byte, or the layout was wrong.
        return in.good && (groups > 0 || in.left.empty());
    }
}

bool NiActorDescription::Read(std::string_view bytes, std::string& error)
{
    const size_t line = bytes.substr(0, 128).find('\n');
    if (!bytes.starts_with(kSignature) || line == std::string_view::npos)
    {
        error = "Not a KFM file";
        return false;
    }
    std::string_view version = bytes.substr(kSignature.size(), line - kSignature.size());
    if (version.ends_with('\r'))
        version.remove_suffix(1);
    if (!version.ends_with('b'))
    {
        error = Format("KFM files in text form (version %s) cannot be read", version);
        return false;
    }
    // Order matters, as the first layout that parses wins: versions starting with "2." try an
    // index first, others a name.
    const bool isNew = !version.starts_with("2.");
    for (const Layout layout :
        { Layout{ isNew, false }, Layout{ isNew, true }, Layout{ !isNew, false }, Layout{ !isNew, true } })
    {
        // Each try fills a fresh object, so nothing of a failed one remains.
        NiActorDescription read;
        if (!ReadBody(bytes.substr(line + 1), layout, read))
            continue;
        for (Sequence& sequence : read.sequences)
            if (sequence.name.IsEmpty())
            {
                // Older files go by index; the file's own name is what the program calls it.
                const size_t begin = sequence.file.find_last_of("\\/") + 1;
                // "a\walk.kf" has begin 2 and its dot at 6, which gives "walk". Without a slash
                // begin wraps to 0; without a dot the length is huge and substr takes the rest.
                sequence.name = std::string_view(sequence.file).substr(begin, sequence.file.rfind('.') - begin);
            }
        modelFile = std::move(read.modelFile);
        modelRoot = std::move(read.modelRoot);
        transitionDuration = read.transitionDuration;
        sequences = std::move(read.sequences);
        return true;
    }
    error = Format("KFM file version %s has a layout that is not known", version);
    return false;
}

std::string NiActorDescription::Write() const
{
    std::string out;
    // Writes as many bytes as the argument's type has, hence the casts at the calls; a wider type
    // would shift all that follows.
    const auto put = [&](auto value) { out.append(reinterpret_cast<const char*>(&value), sizeof(value)); };
    const auto putText = [&](std::string_view text)
    {
        put(uint32_t(text.size()));
        out += text;
    };
    out.append(kSignature).append(kVersion).append("\n");
    put(uint8_t(1));
    putText(modelFile);
    putText(modelRoot);
    // These two fill the 8 bytes that ReadBody skips after the texts.
    put(uint32_t(0));
    put(uint32_t(0));
    put(transitionDuration);
    put(transitionDuration);
    put(uint32_t(sequences.size()));
    for (const Sequence& sequence : sequences)
    {
        put(sequence.id);
        putText(sequence.file);
        putText(sequence.name.View());
        put(0.0f);
        put(0.0f);
        put(uint32_t(sequence.transitions.size()));
        for (const Transition& transition : sequence.transitions)
        {
            put(transition.target);
            put(transition.type);
            if (transition.type == 5)
                continue;
            put(transition.duration);
            // No text pairs and no steps, since reading does not keep them.
            put(uint32_t(0));
            put(uint32_t(0));
        }
    }
    // No groups, so a reader expects the end here.
    put(uint32_t(0));
    return out;
}

bool NiActorDescription::Save(std::u16string_view path) const { return platform::WriteFile(path, Write()); }
