// Model and animation files: .nif, .kf and their like.
//
//     NiStream stream;
//     if (stream.Load(u"NModel\\House.nif"))
//         root = NiCast<NiNode>(stream.GetObjectAt(0));
//
// Any thread, one stream each. Own kinds register with NI_STREAMABLE in a .cpp and describe their fields in
// NiObject::Stream.
#pragma once

#include "base/FormatCodec.h"
#include "core/Registered.h"
#include "scenegraph/NiObject.h"

#include <functional>
#include <string>

class NiDataStream;

struct NiStreamKind
{
    const NiType* type;
    NiObject* (*create)();
};
#define NI_STREAMABLE(Class)                                                                                           \
    static const Registered<NiStreamKind> streamable_##Class(                                                          \
        { &Class::kType, []() -> NiObject* { return new Class; } })

NiPointer<NiObject> NiMakeObject(std::string_view kind); // by its name in files; null: unknown

class NiStream
{
public:
    enum class Error
    {
        None = 0,
        FileMissing = 1,
        NotNif = 2,
        TooOld = 3,
        Unknown = 4,
        Broken = 5,
        Endian = 6,
    };
    static constexpr uint32_t kOldestVersion = 0x14050004, kVersion = 0x14060000;
    // Files with the line "QVRNIF" have this added to their version.
    static constexpr uint32_t kOwnVersionOffset = kNifVersionAddend;

    bool Load(std::u16string_view path);
    bool Load(std::string_view bytes); // the file name is as set before
    bool Save(std::u16string_view path);
    std::string Save();

    size_t GetObjectCount() const { return objects.size(); } // top-level ones, in file order
    NiObject* GetObjectAt(size_t index) const { return index < objects.size() ? objects[index].Get() : nullptr; }
    template <class T>
    T* GetFirst() const
    {
        for (const auto& object : objects)
            if (T* found = NiCast<T>(object))
                return found;
        return nullptr;
    }
    void InsertObject(NiObject* object) { objects.push_back(object); }

    const std::u16string& GetFilename() const { return filename; }
    void SetFilename(std::u16string_view path) { filename = path; }
    std::u16string GetFolder() const; // with its last slash
    Error GetError() const { return error; }
    const std::string& GetErrorText() const { return errorText; }

    // --- Hooks of this stream ---
    std::function<void(NiDataStream& stream)> onDataStream; // may change its access flags
    bool ownSignature = false;                              // writes "QVRNIF"

private:
    friend class NiArchive;
    bool Fail(Error code, std::string text);

    std::vector<NiPointer<NiObject>> objects;
    std::u16string filename;
    Error error = Error::None;
    std::string errorText;
};
