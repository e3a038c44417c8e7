/*
 * Edits and examines a path kept in a fixed buffer of 8-bit or 16-bit characters. Edits widen the
 * text to UTF-16, work on that copy and store it through Assign, which refuses what does not fit
 * and leaves the path as it was. Lookups that return a pointer into the path convert the part
 * before it back, to count in the path's own characters.
 */
#include "base/NPathT.h"

#include "base/PathText.h"
#include "core/Case.h"
#include "platform/CodePage.h"
#include "platform/File.h"
#include "platform/Paths.h"

#include <algorithm>

// The rules work on UTF-16: in some code pages the second byte of a character can be a backslash.
static std::u16string ToWide(std::string_view text) { return platform::FromCodePage(text); }
static std::u16string ToWide(std::u16string_view text) { return std::u16string(text); }

template <class Char>
static std::basic_string<Char> FromWide(std::u16string_view text)
{
    if constexpr (sizeof(Char) == 1)
        return platform::ToCodePage(text);
    else
        return std::u16string(text);
}

template <class Char>
static std::u16string WideOrEmpty(const Char* text)
{
    // Null counts as an empty text, so callers can pass it for a missing extension or name.
    return text ? ToWide(std::basic_string_view<Char>(text)) : std::u16string();
}

template <class Char>
std::u16string NPathT<Char>::Wide() const
{
    return ToWide(Text());
}

template <class Char>
bool NPathT<Char>::Assign(std::u16string_view path)
{
    // Measured after the conversion, since a character can take two bytes: 200 Korean characters
    // are 200 units in UTF-16 but 400 bytes in a double-byte code page. A length equal to
    // kCapacity is refused as well, which leaves a place for the closing zero.
    const std::basic_string<Char> fitting = FromWide<Char>(path);
    if (fitting.size() >= size_t(kCapacity))
        return false;
    Set(fitting);
    return true;
}

template <class Char>
bool NPathT<Char>::AddBackslash()
{
    std::u16string path = Wide();
    pathtext::AddBackslash(path);
    return Assign(path);
}

template <class Char>
bool NPathT<Char>::AddExtension(const Char* extension)
{
    const std::u16string path = Wide();
    // ExtensionStart equals the length when there is no extension; a path that has one is left
    // alone and the result is false. The new extension must bring its own dot.
    return pathtext::ExtensionStart(path) == path.size() && Assign(path + WideOrEmpty(extension));
}

template <class Char>
bool NPathT<Char>::Append(const Char* more)
{
    return Assign(pathtext::Append(Wide(), WideOrEmpty(more)));
}

template <class Char>
bool NPathT<Char>::Combine(const Char* folder, const Char* more)
{
    // Both texts are copied before Assign writes, so either may point into this path. The joined
    // text must fit as it is, even if canonicalizing would shorten it.
    const std::u16string path = pathtext::Append(WideOrEmpty(folder), WideOrEmpty(more));
    if (!Assign(path))
        return false;
    Canonicalize();
    return true;
}

template <class Char>
bool NPathT<Char>::RenameExtension(const Char* extension)
{
    const std::u16string path = Wide();
    // "a.txt" with ".bak" becomes "a.bak". A path without an extension gets the new one, and null
    // just removes the old.
    return Assign(path.substr(0, pathtext::ExtensionStart(path)) + WideOrEmpty(extension));
}

template <class Char>
bool NPathT<Char>::ReplaceFileName(const Char* name)
{
    std::u16string path = Wide();
    // Only the copy is shortened at first, so the path stays whole if there is nothing to remove
    // or the new name does not fit.
    return pathtext::RemoveFileSpec(path) && Assign(pathtext::Append(path, WideOrEmpty(name)));
}

template <class Char>
void NPathT<Char>::RemoveExtension()
{
    const std::u16string path = Wide();
    Assign(path.substr(0, pathtext::ExtensionStart(path)));
}

template <class Char>
void NPathT<Char>::RemoveBackslash()
{
    std::u16string path = Wide();
    pathtext::RemoveBackslash(path);
    Assign(path);
}

template <class Char>
void NPathT<Char>::RemoveArgs()
{
    const std::u16string path = Wide();
    bool quoted = false;
    // Each quote mark flips the state, so a blank between quotes does not end the path: "My
    // Games\a.exe" in quotes, followed by -x, keeps its inner blank and loses the argument.
    // Without a free blank the whole text stays.
    const auto blank = std::ranges::find_if(path,
        [&](char16_t c)
        {
            quoted ^= c == u'"';
            return c == u' ' && !quoted;
        });
    Assign({ path.begin(), blank });
}

template <class Char>
void NPathT<Char>::RemoveBlanks()
{
    const std::u16string path = Wide();
    // For "  ab " begin is 2 and the count 3 + 1 - 2 = 2, which leaves "ab". With blanks only,
    // begin is the length and npos + 1 wraps to 0; the count becomes huge, but substr takes no
    // more than is there, so the path ends up empty.
    const size_t begin = std::min(path.find_first_not_of(u' '), path.size());
    Assign(path.substr(begin, path.find_last_not_of(u' ') + 1 - begin));
}

template <class Char>
bool NPathT<Char>::RemoveFileSpec()
{
    std::u16string path = Wide();
    const bool changed = pathtext::RemoveFileSpec(path);
    Assign(path);
    return changed;
}

template <class Char>
bool NPathT<Char>::StripToRoot()
{
    const std::u16string path = Wide();
    // Without a root the length is 0: the path becomes empty and the result is false.
    const size_t root = pathtext::RootLength(path);
    Assign(path.substr(0, root));
    return root > 0;
}

template <class Char>
void NPathT<Char>::StripPath()
{
    const std::u16string path = Wide();
    Assign(path.substr(pathtext::FileNameStart(path)));
}

template <class Char>
void NPathT<Char>::QuoteSpaces()
{
    const std::u16string path = Wide();
    // The quotes need two more characters; if these do not fit, the path stays unquoted.
    if (path.find(u' ') != path.npos)
        Assign(u'"' + path + u'"');
}

template <class Char>
void NPathT<Char>::UnquoteSpaces()
{
    const std::u16string path = Wide();
    // A lone quote mark is front and back at once; the length test keeps it from passing as a
    // pair.
    if (path.size() >= 2 && path.front() == u'"' && path.back() == u'"')
        Assign(path.substr(1, path.size() - 2));
}

template <class Char>
void NPathT<Char>::TrimLastComponent()
{
    const std::u16string path = Wide();
    const size_t separator = path.find_last_of(u"\\/");
    // "Data\Maps\a.map" becomes "Data\Maps". A separator at the very start is not cut at, so
    // "\Data" stays. Roots get no special treatment here: "C:\a" becomes "C:".
    if (separator != path.npos && separator > 0)
        Assign(path.substr(0, separator));
}

template <class Char>
void NPathT<Char>::ToBackslashes()
{
    std::u16string path = Wide();
    std::ranges::replace(path, u'/', u'\\');
    Assign(path);
}

template <class Char>
void NPathT<Char>::Canonicalize()
{
    // Comes first so that the rule below meets backslashes only.
    ToBackslashes();
    Assign(pathtext::Canonicalize(Wide()));
}

// A null base stands for kRootPath. If the joined path does not fit, the old one stays and is
// merely canonicalized.
template <class Char>
void NPathT<Char>::MakeAbsolute(const Char* base)
{
    // The current folder of the program is always the root of its data.
    Assign(pathtext::Append(base ? WideOrEmpty(base) : std::u16string(platform::kRootPath), Wide()));
    Canonicalize();
}

template <class Char>
bool NPathT<Char>::ChildPath(const Char* name, Buffer& out) const
{
    NPathT child;
    // Asks the disk at each call, as this path must be an existing folder. On failure out is left
    // unwritten.
    if (!name || !IsDirectory() || !child.Combine(text, name))
        return false;
    CopyText(out, kCapacity, child.Text());
    return true;
}

template <class Char>
bool NPathT<Char>::Exists() const
{
    return !IsEmpty() && !platform::FindPath(Wide()).empty();
}

template <class Char>
bool NPathT<Char>::IsDirectory() const
{
    return !IsEmpty() && platform::FolderExists(Wide());
}

template <class Char>
bool NPathT<Char>::IsRelative() const
{
    return pathtext::IsRelative(Wide());
}

template <class Char>
bool NPathT<Char>::IsRoot() const
{
    return pathtext::IsRoot(Wide());
}

template <class Char>
bool NPathT<Char>::IsUNC() const
{
    return pathtext::IsUNC(Wide());
}

template <class Char>
bool NPathT<Char>::IsSameRoot(const Char* other) const
{
    const std::u16string a = Wide(), b = WideOrEmpty(other);
    const size_t root = pathtext::RootLength(a);
    // Paths without a root share none, hence the test for 0. Otherwise the roots must have the
    // same length and may differ only in case.
    return root && root == pathtext::RootLength(b) && EqualNoCase(a.substr(0, root), b.substr(0, root));
}

template <class Char>
bool NPathT<Char>::IsPrefix(const Char* prefix) const
{
    const std::u16string start = WideOrEmpty(prefix);
    // The common part must cover the prefix completely; an empty or null prefix matches no path.
    return !start.empty() && pathtext::CommonPrefixLength(Wide(), start) == start.size();
}

template <class Char>
int32_t NPathT<Char>::GetDriveNumber() const
{
    const char16_t letter = LowerCase(char16_t(uint8_t(text[0])));
    // "C:\x" gives 'c' - 'a' = 2, while "\Data" and an empty path give -1.
    return text[0] && text[1] == ':' && letter >= u'a' && letter <= u'z' ? letter - u'a' : -1;
}

template <class Char>
const Char* NPathT<Char>::FindExtension() const
{
    const std::u16string path = Wide();
    // The position counts UTF-16 units, the pointer the path's own characters. Three Korean
    // characters before ".txt" are 3 units, but 6 bytes in a double-byte code page. Without an
    // extension the pointer stands at the closing zero.
    return text + FromWide<Char>(path.substr(0, pathtext::ExtensionStart(path))).size();
}

template <class Char>
const Char* NPathT<Char>::FindFileName() const
{
    const std::u16string path = Wide();
    // Measured as in FindExtension. The pointer leads into this object, so an edit of the path can
    // make it point elsewhere in the text.
    return text + FromWide<Char>(path.substr(0, pathtext::FileNameStart(path))).size();
}

template <class Char>
void NPathT<Char>::GetRoot(Buffer& out) const
{
    // Works on a copy, as StripToRoot would cut this path itself. A path without a root gives an
    // empty text.
    NPathT root(*this);
    root.StripToRoot();
    CopyText(out, kCapacity, root.Text());
}

template <class Char>
int32_t NPathT<Char>::CommonPrefix(const Char* other, Buffer& out) const
{
    const std::u16string path = Wide();
    const size_t length = pathtext::CommonPrefixLength(path, WideOrEmpty(other));
    // The common part is converted back before it is copied out, so for 8-bit paths the length is
    // in bytes.
    return int32_t(CopyText(out, kCapacity, FromWide<Char>(path.substr(0, length))));
}

template class NPathT<char>;
template class NPathT<char16_t>;
