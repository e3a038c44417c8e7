// What the messenger's library speaks: records of a type and a version, whose fields follow each other. A class of
// records is the list of its fields, which are written and read in that order:
//
//     using CQYCharacter = QYRecord<QYTag("cr"), 1, QYText<63>, uint32_t, uint32_t, QYText<63>>;
//
// What a newer peer appends to a record is skipped.
#pragma once

#include "messenger/CQYStreamBuffer.h"

#include <algorithm>
#include <concepts>
#include <optional>
#include <string>
#include <tuple>

constexpr uint16_t QYTag(const char (&letters)[3]) { return uint16_t(letters[0] << 8 | letters[1]); }

class CQYStreamEncoder;
class CQYSerializableDecoder;

class CQYSerializable
{
public:
    CQYSerializable(uint16_t type, uint8_t version) : type(type), version(version) {}
    virtual ~CQYSerializable() = default;

    void EncodeRecord(CQYStreamBuffer& buffer) const;
    bool DecodeRecord(CQYStreamBuffer& buffer); // false: another type of record stands there, and stays unread

protected:
    CQYSerializable(const CQYSerializable&) = default;
    CQYSerializable& operator=(const CQYSerializable&) = default;

private:
    virtual void EncodeFields(CQYStreamEncoder& out) const = 0;
    virtual void DecodeFields(CQYSerializableDecoder& in) = 0;

    uint16_t type;
    uint8_t version;
};

// --- Kinds of fields, besides plain numbers ---

template <size_t max>
struct QYText : std::u16string // what is longer is cut
{
    using std::u16string::u16string;
};

template <class Record>
struct QYBase : Record // the fields of another class, without a head of their own
{
};

template <size_t max>
struct QYBlock : std::vector<std::byte>
{
};

template <size_t bytes>
struct QYZeros // this client has no use for them
{
};

using QYDate = std::tuple<uint32_t, uint8_t, uint8_t>; // year, month, day
using QYDateTime = std::tuple<uint16_t, uint8_t, uint8_t, uint8_t, uint8_t, uint8_t>;

// --- Writing and reading ---

class CQYStreamEncoder
{
public:
    explicit CQYStreamEncoder(CQYStreamBuffer& buffer) : buffer(buffer) {}

    void WriteCount(uint32_t count);
    void operator()(std::integral auto number) { buffer.Write(&number, sizeof number); }
    void operator()(const CQYSerializable& record) { record.EncodeRecord(buffer); }
    template <size_t max>
    void operator()(const QYText<max>& text)
    {
        WriteCount(uint32_t(text.size()));
        buffer.Write(text.data(), text.size() * sizeof(char16_t));
    }
    template <size_t max>
    void operator()(const QYBlock<max>& block)
    {
        WriteCount(uint32_t(block.size()));
        buffer.Write(block.data(), block.size());
    }
    template <size_t bytes>
    void operator()(const QYZeros<bytes>&)
    {
        constexpr std::byte zeros[bytes] = {};
        buffer.Write(zeros, bytes);
    }
    template <class Record>
    void operator()(const QYBase<Record>& base)
    {
        (*this)(base.fields);
    }
    template <class Record>
    void operator()(const std::vector<Record>& list)
    {
        (*this)(uint32_t(list.size()));
        for (const Record& record : list)
            record.EncodeRecord(buffer);
    }
    template <class Record>
    void operator()(const std::optional<Record>& record)
    {
        (*this)(uint8_t(record.has_value()));
        if (record)
            record->EncodeRecord(buffer);
    }
    template <class... Fields>
    void operator()(const std::tuple<Fields...>& fields)
    {
        std::apply([&](const Fields&... each) { ((*this)(each), ...); }, fields);
    }

private:
    CQYStreamBuffer& buffer;
};

// Never reads past the end of its record; what cannot be read keeps its value.
class CQYSerializableDecoder
{
public:
    CQYSerializableDecoder(CQYStreamBuffer& buffer, size_t end, bool nestsBases)
        : buffer(buffer), end(end), nestsBases(nestsBases)
    {
    }

    uint32_t ReadCount();
    void operator()(std::integral auto& number) { buffer.Read(&number, sizeof number, end); }
    void operator()(CQYSerializable& record) { record.DecodeRecord(buffer); }
    template <size_t max>
    void operator()(QYText<max>& text)
    {
        ReadList(text, max);
    }
    template <size_t max>
    void operator()(QYBlock<max>& block)
    {
        ReadList(block, max);
    }
    template <size_t bytes>
    void operator()(QYZeros<bytes>&)
    {
        buffer.Read(nullptr, bytes, end);
    }
    template <class Record>
    void operator()(QYBase<Record>& base)
    {
        nestsBases ? void(base.DecodeRecord(buffer)) : (*this)(base.fields);
    }
    template <class Record>
    void operator()(std::vector<Record>& list)
    {
        uint32_t count = 0;
        (*this)(count);
        list.clear();
        for (Record record; count-- > 0 && record.DecodeRecord(buffer); record = {})
            list.push_back(record);
    }
    template <class Record>
    void operator()(std::optional<Record>& record)
    {
        uint8_t present = 0;
        (*this)(present);
        record.reset();
        if (present)
            record.emplace().DecodeRecord(buffer);
    }
    template <class... Fields>
    void operator()(std::tuple<Fields...>& fields)
    {
        std::apply([&](Fields&... each) { ((*this)(each), ...); }, fields);
    }

private:
    template <class List>
    void ReadList(List& list, size_t max)
    {
        const size_t count = ReadCount(), bytes = count * sizeof(typename List::value_type);
        if (bytes > end - buffer.GetCursor())
            return;
        list.resize(count);
        buffer.Read(list.data(), bytes, end);
        list.resize(std::min(count, max));
    }

    CQYStreamBuffer& buffer;
    size_t end;
    bool nestsBases;
};

template <uint16_t tag, uint8_t classVersion, class... Fields>
class QYRecord : public CQYSerializable
{
public:
    QYRecord() : CQYSerializable(tag, classVersion) {}
    template <size_t index>
    auto& Get()
    {
        return std::get<index>(fields);
    }
    template <size_t index>
    const auto& Get() const
    {
        return std::get<index>(fields);
    }

    std::tuple<Fields...> fields{};

private:
    void EncodeFields(CQYStreamEncoder& out) const override { out(fields); }
    void DecodeFields(CQYSerializableDecoder& in) override { in(fields); }
};
