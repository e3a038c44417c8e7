// Walks a tree of folders and visits what matches a pattern. Folders are entered only where the pattern takes their
// names too, so "*.*" walks them all.
#pragma once

#include "platform/File.h"

#include <functional>
#include <string>

class NDirectoryWalker
{
public:
    struct Visited
    {
        const platform::FolderEntry& entry;
        const std::u16string& path;           // of the entry
        const std::u16string& folder;         // that it lies in
        const std::u16string& root;           // where the walk began
        const std::u16string& relativeFolder; // to the root
        const std::u16string& relativePath;
    };
    using Callback = std::function<void(const Visited&)>;

    virtual ~NDirectoryWalker() = default;
    void Walk(std::u16string_view folder, const Callback& callback = {}, std::u16string_view pattern = u"*.*");
    void Stop() { stopped = true; } // from within a visit

protected:
    virtual void Visit(const Visited&) {} // when no callback is given

private:
    void WalkFolder(
        std::u16string folder, const std::u16string& root, const Callback& callback, std::u16string_view pattern);

    bool stopped = false;
};
