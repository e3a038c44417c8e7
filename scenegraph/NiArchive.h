// A block of a model file, for reading and for writing alike: NiObject::Stream hands over each field in file order.
//
//     void NiFogProperty::Stream(NiArchive& io)
//     {
//         Super::Stream(io);
//         io.Flags().Bit(on, 0).Enum(mode, 1, 3, Mode::VertexAlpha);
//         io(depth)(color);
//     }
//
// Reading beyond the block's end gives zeros and makes the file fail; counts are held against the bytes that are left.
#pragma once

#include "scenegraph/NiBound.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiFixedString.h"
#include "scenegraph/NiMatrix4.h"
#include "scenegraph/NiObject.h"
#include "scenegraph/NiQuaternion.h"

#include <string>
#include <type_traits>
#include <vector>

class NiStream;

class NiArchive
{
public:
    virtual bool IsReading() const = 0;
    bool IsWriting() const { return !IsReading(); }
    virtual bool HasFailed() const { return false; }
    virtual void Fail(const char*) {}
    virtual size_t GetBytesLeft() const { return 0; } // reading only
    virtual NiStream* GetStream() { return nullptr; } // reading only: where the block comes from

    virtual void Bytes(void* data, size_t size) = 0;

    template <class T>
    requires(std::is_arithmetic_v<T> || std::is_enum_v<T>) NiArchive& operator()(T& value)
    {
        if constexpr (std::is_same_v<T, bool>)
        {
            uint8_t byte = value;
            Bytes(&byte, 1);
            value = byte != 0;
        }
        else
            Bytes(&value, sizeof(value));
        return *this;
    }
    NiArchive& operator()(NiPoint2& value) { return (*this)(value.x)(value.y); }
    NiArchive& operator()(NiPoint3& value) { return (*this)(value.x)(value.y)(value.z); }
    NiArchive& operator()(NiPoint4& value) { return (*this)(value.x)(value.y)(value.z)(value.w); }
    NiArchive& operator()(NiColor& value) { return (*this)(value.r)(value.g)(value.b); }
    NiArchive& operator()(NiColorA& value) { return (*this)(value.r)(value.g)(value.b)(value.a); }
    NiArchive& operator()(NiQuaternion& value) { return (*this)(value.w)(value.x)(value.y)(value.z); }
    NiArchive& operator()(NiBound& value) { return (*this)(value.center)(value.radius); }
    NiArchive& operator()(NiMatrix3& value)
    {
        for (auto& row : value.m)
            for (float& number : row)
                (*this)(number);
        return *this;
    }
    NiArchive& operator()(NiTransform& value) { return (*this)(value.rotation)(value.translation)(value.scale); }

    virtual NiArchive& operator()(NiFixedString& value) = 0; // through the string table
    NiArchive& operator()(std::string& value);               // length and bytes in place

    // An enum that has its own field. A value past the last one becomes the first.
    template <class Stored, class T>
    NiArchive& Enum(T& value, T last)
    {
        Stored stored = Stored(value);
        (*this)(stored);
        value = stored <= Stored(last) ? T(stored) : T();
        return *this;
    }

    // What the object owns, and what it only points at. An object of another kind counts as none.
    template <class T>
    NiArchive& Ref(NiPointer<T>& object)
    {
        object = NiCast<T>(Reference(object.Get(), T::kType, true));
        return *this;
    }
    template <class T>
    NiArchive& Link(T*& object)
    {
        object = NiCast<T>(Reference(object, T::kType, false));
        return *this;
    }

    // A count, then each element.
    template <class Count = uint32_t, class T, class F>
    NiArchive& List(std::vector<T>& list, F&& element)
    {
        const size_t count = ListCount<Count>(list.size());
        if (IsReading())
            list.clear();
        for (size_t i = 0; i < count && !HasFailed(); i++)
        {
            if (IsReading())
                list.emplace_back();
            element(list[i]);
        }
        return *this;
    }
    template <class Count = uint32_t, class T>
    NiArchive& List(std::vector<T>& list)
    {
        return List<Count>(list, [this](T& element) { (*this)(element); });
    }
    template <class T>
    NiArchive& RefList(std::vector<NiPointer<T>>& list)
    {
        return List(list, [this](NiPointer<T>& element) { Ref(element); });
    }
    template <class T>
    NiArchive& LinkList(std::vector<T*>& list)
    {
        return List(list, [this](T*& element) { Link(element); });
    }

    // Small values packed into 16 bits; a statement of its own.
    class PackedFlags
    {
    public:
        PackedFlags(NiArchive& io, uint16_t value) : io(io), value(value)
        {
            if (io.IsReading())
                io(this->value);
        }
        ~PackedFlags()
        {
            if (io.IsWriting())
                io(value);
        }
        PackedFlags(const PackedFlags&) = delete;

        PackedFlags& Bit(bool& field, int first) { return Enum(field, first, 1, true); }
        template <class T>
        PackedFlags& Enum(T& field, int first, int count, T last)
        {
            const uint16_t mask = uint16_t(((1u << count) - 1) << first);
            if (io.IsReading())
            {
                const uint32_t stored = uint32_t(value & mask) >> first;
                field = stored <= uint32_t(last) ? T(stored) : T();
            }
            else
                value = uint16_t((value & ~mask) | (uint32_t(field) << first & mask));
            return *this;
        }

    private:
        NiArchive& io;
        uint16_t value;
    };
    PackedFlags Flags(uint16_t others = 0) { return PackedFlags(*this, others); } // others: bits that no field has

protected:
    ~NiArchive() = default;
    virtual NiObject* Reference(const NiObject* object, const NiType& type, bool owned) = 0;

private:
    template <class Count>
    size_t ListCount(size_t size)
    {
        Count count = Count(size);
        (*this)(count);
        if (IsReading() && count > GetBytesLeft())
        {
            Fail("a count is larger than the block");
            return 0;
        }
        return count;
    }
};
