/*
 * Takes paths apart and joins them without asking the disk. RootLength is the base: IsRoot,
 * RemoveFileSpec and Canonicalize measure from it, so that neither a cut nor a ".." eats into the
 * drive or the share. Append settles which path leads and leaves the cleaning to Canonicalize.
 */
#include "base/PathText.h"

#include "core/Case.h"

#include <algorithm>

namespace pathtext
{
    static bool HasDrive(std::u16string_view path) { return path.size() >= 2 && path[1] == u':'; }

    bool IsUNC(std::u16string_view path) { return path.starts_with(u"\\\\"); }
    bool IsRelative(std::u16string_view path) { return !path.starts_with(u'\\') && !HasDrive(path); }

    size_t RootLength(std::u16string_view path)
    {
        if (IsUNC(path))
        {
            // In "\\srv\share\dir" the search finds 5 and then 11, so the root is the 11
            // characters "\\srv\share", without the backslash behind it. With a server alone the
            // whole path is root.
            const size_t share = path.find(u'\\', 2);
            return share == path.npos ? path.size() : std::min(path.find(u'\\', share + 1), path.size());
        }
        if (path.starts_with(u'\\'))
            return 1;
        // "C:" and "C:name" have no root, since they depend on the drive's current folder.
        return HasDrive(path) && path.size() >= 3 && path[2] == u'\\' ? 3 : 0;
    }

    // An empty path has root length 0, equal to its size, hence the separate test.
    bool IsRoot(std::u16string_view path) { return !path.empty() && RootLength(path) == path.size(); }

    size_t FileNameStart(std::u16string_view path)
    {
        // Below two characters the subtraction in the search would wrap round.
        if (path.size() < 2)
            return 0;
        // "C:\dir\" gives 3, the start of "dir\". Without a separator npos + 1 wraps to 0, and the
        // whole text is the name.
        return path.find_last_of(u"\\/:", path.size() - 2) + 1; // a separator at the end belongs to the name
    }

    size_t ExtensionStart(std::u16string_view path)
    {
        // A backslash or blank behind the last point means no extension: "dir.x\file" and "a.b c"
        // both give the text's length.
        const size_t point = path.find_last_of(u".\\ ");
        return point != path.npos && path[point] == u'.' ? point : path.size();
    }

    size_t CommonPrefixLength(std::u16string_view a, std::u16string_view b)
    {
        size_t common = 0;
        for (size_t i = 0;; ++i)
        {
            const bool endA = i >= a.size() || a[i] == u'\\';
            const bool endB = i >= b.size() || b[i] == u'\\';
            // Only a place where both texts end a part counts: "C:\abc" and "C:\abd" agree for
            // five characters, yet common stays 2, which the drive rule below makes 3.
            if (endA && endB)
                common = i;
            if (i >= a.size() || i >= b.size() || LowerCase(a[i]) != LowerCase(b[i]))
                break;
        }
        const bool drive = common == 2 && a[1] == u':' && a.size() > 2 && b.size() > 2;
        return drive ? 3 : common; // "C:\", since "C:" alone means something else
    }

    void AddBackslash(std::u16string& path)
    {
        if (!path.empty() && path.back() != u'\\')
            path += u'\\';
    }

    void RemoveBackslash(std::u16string& path)
    {
        if (path.ends_with(u'\\') && !IsRoot(path))
            path.pop_back();
    }

    bool RemoveFileSpec(std::u16string& path)
    {
        const size_t root = RootLength(path);
        const size_t separator = path.rfind(u'\\');
        // "C:\dir\file" becomes "C:\dir", but "C:\file" becomes "C:\", because the root's length 3
        // wins over the separator at 2.
        const size_t length = std::max(separator == path.npos ? 0 : separator, root);
        const bool changed = length < path.size();
        path.resize(std::min(length, path.size()));
        return changed;
    }

    std::u16string Canonicalize(std::u16string_view path)
    {
        const size_t root = RootLength(path);
        std::u16string result(path.substr(0, root));
        for (size_t begin = root; begin < path.size();)
        {
            const size_t end = std::min(path.find(u'\\', begin), path.size());
            const std::u16string_view part = path.substr(begin, end - begin);
            if (part == u"..")
            {
                const size_t separator = result.rfind(u'\\');
                // Never shorter than the root: "C:\..\a" becomes "C:\a".
                result.resize(std::max(separator == result.npos ? 0 : separator, root));
            }
            else if (part != u".")
            {
                if (result.size() > root)
                    result += u'\\';
                result += part;
            }
            begin = end + 1;
        }
        // The loop yields no part for a backslash at the end, so it is put back here.
        if (path.ends_with(u'\\'))
            AddBackslash(result);
        // When all parts cancel out, as in "a\..", the answer is a single backslash.
        return result.empty() ? u"\\" : result;
    }

    std::u16string Append(std::u16string_view path, std::u16string_view more)
    {
        // A drive or a server in the second path replaces the first. A single backslash in front
        // does not: "C:\a" and "\b" give "C:\a\b".
        if (IsUNC(more) || (!IsRelative(more) && !more.starts_with(u'\\')))
            return Canonicalize(more);
        more.remove_prefix(std::min(more.find_first_not_of(u'\\'), more.size()));
        std::u16string result(path);
        AddBackslash(result);
        // With nothing to append, the backslash just added goes again, unless the path brought its
        // own.
        if (more.empty() && !result.empty() && !path.ends_with(u'\\'))
            result.pop_back();
        return Canonicalize(result.append(more));
    }
}
