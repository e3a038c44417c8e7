// A path in a buffer of 260 characters, cut where it would not fit: NPathA holds 8-bit text of the code page, NPathW
// UTF-16. Paths are only text here; platform/Paths.h maps them to files.
#pragma once

#include "core/Format.h"

#include <cstdint>
#include <string>
#include <string_view>

template <class Char>
class NPathT
{
public:
    using View = std::basic_string_view<Char>;
    static constexpr int32_t kCapacity = 260;
    using Buffer = Char[kCapacity];

    NPathT() = default;
    NPathT(const Char* path) : NPathT(path ? View(path) : View()) {}
    explicit NPathT(View path) { Set(path); }
    operator const Char*() const { return text; }
    View Text() const { return text; }

    void Set(View path) { CopyText(text, kCapacity, path); }
    void Clear() { text[0] = 0; }
    int32_t Length() const { return int32_t(Text().size()); }
    static int32_t Capacity() { return kCapacity; }
    bool IsEmpty() const { return text[0] == 0; }

    template <class... Args>
    void Format(View format, const Args&... args)
    {
        Set(::Format(format, args...));
    }
    template <class... Args>
    bool AppendFormat(View format, const Args&... args)
    {
        return Append(::Format(format, args...).c_str());
    }
    template <class... Args>
    bool ReplaceFileNameFormat(View format, const Args&... args)
    {
        return ReplaceFileName(::Format(format, args...).c_str());
    }
    template <class... Args>
    bool RenameExtensionFormat(View format, const Args&... args)
    {
        return RenameExtension(::Format(format, args...).substr(0, 31).c_str());
    }

    // False where the result would not fit; the path is then unchanged.
    bool AddBackslash();
    bool AddExtension(const Char* extension); // unless it has one
    bool Append(const Char* more);
    bool Combine(const Char* folder, const Char* more);
    bool RenameExtension(const Char* extension);
    bool ReplaceFileName(const Char* name);
    void RemoveExtension();
    void RemoveBackslash();
    void RemoveArgs();
    void RemoveBlanks();
    bool RemoveFileSpec();
    bool StripToRoot();
    void StripPath();
    void QuoteSpaces();
    void UnquoteSpaces();
    void TrimLastComponent(); // cuts at the last separator, but never one in front
    void ToBackslashes();
    void Canonicalize();
    void MakeAbsolute(const Char* base = nullptr);
    bool ChildPath(const Char* name, Buffer& out) const;

    bool Exists() const;
    bool IsDirectory() const;
    bool IsRelative() const;
    bool IsRoot() const;
    bool IsUNC() const;
    bool IsSameRoot(const Char* other) const;
    bool IsPrefix(const Char* prefix) const;
    int32_t GetDriveNumber() const; // 0 for A, -1: none

    const Char* FindExtension() const; // with its point; at the text's end when there is none
    const Char* FindFileName() const;
    void GetExtension(Buffer& out) const { CopyText(out, kCapacity, FindExtension()); }
    void GetFileName(Buffer& out) const { CopyText(out, kCapacity, FindFileName()); }
    void GetRoot(Buffer& out) const;
    int32_t CommonPrefix(const Char* other, Buffer& out) const; // its length

private:
    std::u16string Wide() const;
    bool Assign(std::u16string_view path); // false, and unchanged, when it does not fit

    Char text[kCapacity] = {};
};

extern template class NPathT<char>;
extern template class NPathT<char16_t>;
