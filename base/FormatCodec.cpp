/*
 * Converts data files between their plain and wrapped forms. CreateFormatCodec picks a codec by
 * code, and EncodeBlock and DecodeBlock test the block first, because Encode and Decode themselves
 * check nothing. Containers encode into the block's output and decode in place, with the plain
 * length in decodedLength; disguises alter header bytes of the input in both directions. Decode
 * must undo what Encode does, so a change to one needs the matching change to the other.
 */
#include "base/FormatCodec.h"

#include "core/Random.h"

#include <algorithm>
#include <array>
#include <cstring>
#include <string_view>
#include <utility>

namespace
{
    template <class T>
    T Load(const uint8_t* at)
    {
        T value;
        std::memcpy(&value, at, sizeof(T));
        return value;
    }

    template <class T>
    void Store(uint8_t* at, T value)
    {
        std::memcpy(at, &value, sizeof(T));
    }

    // The sum wraps within T, so adding the negated value later restores the old one.
    template <class T>
    void Add(uint8_t* at, T value)
    {
        Store(at, T(Load<T>(at) + value));
    }

    bool StartsWith(std::span<const uint8_t> data, std::string_view text)
    {
        return data.size() >= text.size() && !std::memcmp(data.data(), text.data(), text.size());
    }

    // --- Containers --------------------------------------------------------------------------------------------------

    // Files can be read only with the numbers they were written with: never change them.
    struct Scramble
    {
        uint32_t chain;
        // How many words ahead the partner of a word lies in Exchange; the twelve are used in
        // rotation.
        std::array<uint32_t, 12> distances;
    };
    // For method 2, which Decode reads but Encode does not produce.
    constexpr uint32_t kWordAddend = 0x9D2C5681;
    constexpr Scramble kCommon = { 0x3C6EF35F, { 3, 17, 5, 41, 11, 2, 29, 7, 97, 13, 53, 19 } };
    // The order is that of codes 5 to 10, since CreateFormatCodec takes the entry at code - 5.
    constexpr std::pair<std::string_view, Scramble> kRegions[] = {
        { "ID", { 0x1B873593, { 7, 31, 3, 61, 13, 5, 89, 2, 23, 43, 11, 71 } } },
        { "KR", { 0x85EBCA6B, { 11, 5, 47, 2, 83, 19, 7, 37, 3, 59, 13, 101 } } },
        { "JP", { 0xC2B2AE35, { 2, 43, 13, 7, 67, 3, 31, 11, 103, 5, 17, 73 } } },
        { "TH", { 0x27D4EB2F, { 19, 3, 59, 11, 5, 79, 2, 47, 13, 107, 7, 23 } } },
        { "EU", { 0x165667B1, { 5, 67, 2, 29, 17, 7, 109, 3, 41, 11, 83, 13 } } },
        { "NA", { 0xD3A2646C, { 13, 2, 71, 5, 37, 11, 3, 113, 7, 53, 19, 61 } } },
    };

    // Scrambles the payload behind a header whose layout the derived classes supply. Decode knows
    // three methods: 1 works byte by byte, 2 adds a number to each word, 3 also chains the words
    // and swaps them. Encode produces the scrambling of method 3.
    class ContainerCodec : public FormatCodec
    {
    public:
        explicit ContainerCodec(const Scramble& scramble) : scramble(scramble) {}

        void Encode(FormatBlock& block) const override
        {
            const auto key = uint8_t('A' + RandomBelow(25));
            // WriteHeader fills in its fields alone and relies on the other header bytes being
            // zero from here.
            block.output.resize(HeaderLength() + block.input.size());
            WriteHeader(block.output.data(), uint32_t(block.input.size()), key);
            uint8_t* payload = block.output.data() + HeaderLength();
            std::ranges::copy(block.input, payload);
            // The last one to three bytes of an uneven length stay plain: of 10 bytes, 8 are
            // scrambled.
            const size_t words = block.input.size() / 4;

            uint32_t previous = 0;
            for (size_t i = 0; i < words; ++i)
            {
                const uint32_t plain = Load<uint32_t>(payload + i * 4);
                // Each word takes in the scrambled one before it. With chain 10 and key 65, plain
                // 100 and 200 become 100 - 10 - 65 - 0 = 25 and 200 - 10 - 130 - 25 = 35.
                previous = plain - scramble.chain - key * uint32_t(i + 1) - previous;
                Store(payload + i * 4, previous);
            }
            for (size_t i = 0; i < words; ++i)
                Exchange(payload, i, words);
        }

        void Decode(FormatBlock& block) const override
        {
            uint8_t* out = block.input.data();
            uint8_t* payload = out + HeaderLength();
            // IsEncoded must have accepted the block, or this would wrap for data shorter than the
            // header.
            const size_t length = block.input.size() - HeaderLength();
            const size_t words = length / 4;
            // Key and method must be read now: the plain bytes overwrite the header.
            const uint8_t key = Key(out);
            const uint16_t method = Method(out);
            block.decodedLength = uint32_t(length);

            if (method == 1)
            {
                // Output runs a header's length behind input, so no byte is overwritten before it
                // is read. With key 65, bytes 70 and 3 give (70 - 65) ^ 3 = 6, then 3 ^ 65 = 66.
                for (size_t i = 0; i + 1 < length; ++i)
                    out[i] = uint8_t(payload[i] - key) ^ payload[i + 1];
                if (length)
                    out[length - 1] = payload[length - 1] ^ key;
                return;
            }
            // Swaps share words, so they are undone from the last to the first; method 2 has none.
            for (size_t i = words; method == 3 && i-- > 0;)
                Exchange(payload, i, words);
            std::memmove(out, payload, length);

            const uint32_t addend = method == 3 ? scramble.chain : kWordAddend;
            uint32_t previous = 0;
            for (size_t i = 0; i < words; ++i)
            {
                const uint32_t word = Load<uint32_t>(out + i * 4);
                Store(out + i * 4, uint32_t(word + addend + key * uint32_t(i + 1) + previous));
                // The chain needs the scrambled word, not the plain one: 35 + 10 + 130 + 25 gives
                // 200 again.
                previous = method == 3 ? word : 0;
            }
        }

    protected:
        virtual void WriteHeader(uint8_t* header, uint32_t plainLength, uint8_t key) const = 0;
        virtual uint16_t Method(const uint8_t* header) const = 0;
        virtual uint8_t Key(const uint8_t* header) const = 0;

        bool Fits(const FormatBlock& block, uint32_t plainLength) const
        {
            // With a file size given, header and plain length must fit into it: 100 plain bytes of
            // code 1 need 124. The 64-bit sum can't wrap.
            return !block.fileSize || block.fileSize >= uint64_t(HeaderLength()) + plainLength;
        }

    private:
        void Exchange(uint8_t* payload, size_t i, size_t words) const
        {
            // Wraps around at the end: with 10 words and distance 13, word 9 swaps with (9 + 13) %
            // 10 = 2. Both callers keep i below words, so words is not 0 here.
            const size_t other = (i + scramble.distances[i % scramble.distances.size()]) % words;
            const uint32_t word = Load<uint32_t>(payload + i * 4);
            Store(payload + i * 4, Load<uint32_t>(payload + other * 4));
            Store(payload + other * 4, word);
        }

        // Not a copy: the table must outlive the codec, as the constants above do.
        const Scramble& scramble;
    };

    // 0 "NCR\0", 4 u16 version 1, 6 u16 method, 8 u32 plain length, 12 key, zeros to 24.
    class CommonContainer : public ContainerCodec
    {
    public:
        CommonContainer() : ContainerCodec(kCommon) {}
        uint32_t HeaderLength() const override { return 24; }

        bool IsEncoded(const FormatBlock& block) const override
        {
            const uint8_t* header = block.input.data();
            return block.input.size() >= HeaderLength() && StartsWith(block.input, "NCR") &&
                   Load<uint16_t>(header + 4) == 1 && Method(header) >= 1 && Method(header) <= 3 &&
                   Fits(block, Load<uint32_t>(header + 8));
        }

    protected:
        void WriteHeader(uint8_t* header, uint32_t plainLength, uint8_t key) const override
        {
            std::memcpy(header, "NCR", 4);
            Store<uint16_t>(header + 4, 1);
            Store<uint16_t>(header + 6, 3);
            Store(header + 8, plainLength);
            header[12] = key;
        }
        uint16_t Method(const uint8_t* header) const override { return Load<uint16_t>(header + 6); }
        uint8_t Key(const uint8_t* header) const override { return header[12]; }
    };

    // 0 u16 method, 2 u16 version 3, 4 region with zeros to 9, "NCR\0", 16 u32 plain length, 20 key, zeros to 44.
    class NationContainer : public ContainerCodec
    {
    public:
        NationContainer(std::string_view region, const Scramble& scramble) : ContainerCodec(scramble), region(region) {}
        uint32_t HeaderLength() const override { return 44; }

        bool IsEncoded(const FormatBlock& block) const override
        {
            if (block.input.size() < HeaderLength())
                return false;
            const uint8_t* header = block.input.data();
            // The zero after the region keeps a longer name that begins with the same letters from
            // matching.
            return StartsWith(block.input.subspan(9), "NCR") && StartsWith(block.input.subspan(4), region) &&
                   header[4 + region.size()] == 0 && Method(header) >= 1 && Method(header) <= 3 &&
                   Fits(block, Load<uint32_t>(header + 16));
        }

    protected:
        void WriteHeader(uint8_t* header, uint32_t plainLength, uint8_t key) const override
        {
            Store<uint16_t>(header, 3);
            Store<uint16_t>(header + 2, 3);
            std::ranges::copy(region, header + 4);
            std::memcpy(header + 9, "NCR", 4);
            Store(header + 16, plainLength);
            header[20] = key;
        }
        uint16_t Method(const uint8_t* header) const override { return Load<uint16_t>(header); }
        uint8_t Key(const uint8_t* header) const override { return header[20]; }

    private:
        std::string_view region;
    };

    // --- Disguised headers, changed in place -------------------------------------------------------------------------

    class NifDisguise : public FormatCodec
    {
    public:
        void Encode(FormatBlock& block) const override { Replace(block.input, kDisguise, kNifVersionAddend); }
        void Decode(FormatBlock& block) const override { Replace(block.input, kPlain, -kNifVersionAddend); }
        bool IsEncoded(const FormatBlock& block) const override { return StartsWith(block.input, kDisguise); }
        bool CanEncode(const FormatBlock& block) const override { return block.input.size() >= kPlain.size(); }

    private:
        // Both texts are 20 bytes long, so one replaces the other without moving what follows.
        static constexpr std::string_view kPlain = "Gamebryo File Format", kDisguise = "QVRNIF....@....@....";

        static void Replace(std::span<uint8_t> data, std::string_view text, uint32_t addend)
        {
            std::ranges::copy(text, data.begin());
            const auto end = data.begin() + ptrdiff_t(std::min<size_t>(data.size(), 64));
            // Neither text holds a line feed, so encoding and decoding find the same one and shift
            // the same four bytes after it. Without one in the first 64 bytes, or with fewer than
            // four bytes behind it, the text alone changes.
            const auto line = std::find(data.begin() + ptrdiff_t(text.size()), end, '\n');
            if (line != end && data.end() - line > 4)
                Add(&*line + 1, addend);
        }
    };

    class DdsDisguise : public FormatCodec
    {
    public:
        void Encode(FormatBlock& block) const override
        {
            std::memcpy(block.input.data(), "QVR@", 4);
            AddToWords(block.input.data(), -kAddend);
        }
        void Decode(FormatBlock& block) const override
        {
            // The fourth byte adjusts the addend: '@' gives kAddend itself, 'A' one less. It must
            // be read before "DDS " overwrites it.
            AddToWords(block.input.data(), kAddend + '@' - block.input[3]);
            std::memcpy(block.input.data(), "DDS ", 4);
        }
        bool IsEncoded(const FormatBlock& block) const override
        {
            return CanEncode(block) && StartsWith(block.input, "QVR");
        }
        bool CanEncode(const FormatBlock& block) const override { return block.input.size() >= 32; }

    private:
        static constexpr uint32_t kAddend = 0x51F3;

        static void AddToWords(uint8_t* data, uint32_t addend)
        {
            for (int at = 4; at < 32; at += 4)
                Add(data + at, addend);
        }
    };

    class TgaDisguise : public FormatCodec
    {
    public:
        void Encode(FormatBlock& block) const override
        {
            uint8_t* data = block.input.data();
            data[2] = uint8_t(data[2] - kTypeLoss);
            // Must come before the next line: byte 7 lies in the third word changed here, and byte
            // 17 takes in its changed value. Decode therefore goes the other way round.
            AddToWords(data, 1);
            data[17] = uint8_t(data[17] + data[7]);
        }
        void Decode(FormatBlock& block) const override
        {
            uint8_t* data = block.input.data();
            data[2] = uint8_t(data[2] + kTypeLoss);
            data[17] = uint8_t(data[17] - data[7]);
            AddToWords(data, -1);
        }
        // The second byte tells a picture of another kind, whose third byte may be anything.
        bool IsEncoded(const FormatBlock& block) const override
        {
            return CanEncode(block) && block.input[2] > kThreshold && block.input[1] <= 1;
        }
        bool CanEncode(const FormatBlock& block) const override { return block.input.size() >= 18; }

    private:
        // Type 2 becomes 158 and 33 becomes 189, both above the threshold; adding 100 wraps back
        // to the plain type.
        static constexpr uint8_t kTypeLoss = 100, kThreshold = 150; // plain types are 0..33
        static constexpr int kStep = 0x1D3;

        static void AddToWords(uint8_t* data, int sign)
        {
            // The seven words in bytes 3 to 16 get 0, 467, 934 and so on up to 2802; sign -1 takes
            // the same away.
            for (int i = 0; i < 7; ++i)
                Add(data + 3 + i * 2, uint16_t(sign * i * kStep));
        }
    };
}

std::unique_ptr<FormatCodec> CreateFormatCodec(int32_t code)
{
    switch (code)
    {
        case 1: return std::make_unique<CommonContainer>();
        case 2: return std::make_unique<NifDisguise>();
        case 3: return std::make_unique<DdsDisguise>();
        case 4: return std::make_unique<TgaDisguise>();
        // The second code for KR shares the entry of 6.
        case 11: code = 6; break;
    }
    if (code < 5 || code > 10)
        return nullptr;
    const auto& [region, scramble] = kRegions[code - 5];
    return std::make_unique<NationContainer>(region, scramble);
}

bool EncodeBlock(FormatBlock& block)
{
    const auto codec = CreateFormatCodec(block.code);
    if (!codec || codec->IsEncoded(block) || !codec->CanEncode(block))
        return false;
    codec->Encode(block);
    return true;
}

bool DecodeBlock(FormatBlock& block)
{
    const auto codec = CreateFormatCodec(block.code);
    if (!codec || !codec->IsEncoded(block))
        return false;
    codec->Decode(block);
    return true;
}
