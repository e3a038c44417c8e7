// Names of objects, extra data, materials, constants. Equal texts are one pooled entry, so comparing is comparing
// pointers; letter case counts. Any thread may make and drop them.
#pragma once

#include <cstddef>
#include <functional>
#include <string>
#include <string_view>
#include <utility>

class NiFixedString
{
public:
    NiFixedString() = default; // no name at all; the same as ""
    NiFixedString(std::string_view text);
    NiFixedString(const std::string& text) : NiFixedString(std::string_view(text)) {}
    NiFixedString(const char* text) : NiFixedString(text ? std::string_view(text) : std::string_view()) {}
    NiFixedString(const NiFixedString& other);
    NiFixedString(NiFixedString&& other) noexcept : entry(std::exchange(other.entry, nullptr)) {}
    ~NiFixedString();
    NiFixedString& operator=(NiFixedString other) noexcept
    {
        std::swap(entry, other.entry);
        return *this;
    }

    bool IsEmpty() const { return !entry; }
    const char* CStr() const; // never null
    std::string_view View() const;
    size_t Length() const { return View().size(); }

    bool Contains(std::string_view part) const { return View().find(part) != std::string_view::npos; }
    bool StartsWith(std::string_view part) const { return View().starts_with(part); }
    bool EqualsNoCase(std::string_view text) const; // ASCII letters

    friend bool operator==(const NiFixedString& a, const NiFixedString& b) { return a.entry == b.entry; }
    friend bool operator==(const NiFixedString& a, const char* b) { return a.View() == (b ? b : ""); }
    friend bool operator==(const NiFixedString& a, std::string_view b) { return a.View() == b; }

private:
    friend struct std::hash<NiFixedString>;
    struct Entry;
    struct Pool;
    Entry* entry = nullptr;
};

template <>
struct std::hash<NiFixedString>
{
    size_t operator()(const NiFixedString& name) const { return std::hash<void*>()(name.entry); }
};
