/*
 * Passes file names to the requester, if one is set, and expands a resource name into the files
 * that go with it.
 */
#include "engine/FileRequest.h"

#include <atomic>
#include <initializer_list>

static std::atomic<FileRequester> fileRequester = nullptr;

void SetFileRequester(FileRequester requester) { fileRequester = requester; }

void RequestFile(const std::string& path)
{
    // Read once, so that a change from another thread cannot put null between test and call.
    if (const FileRequester request = fileRequester)
        request(path);
}

void RequestResourceFiles(const std::string& name)
{
    if (!fileRequester)
        return;
    // Order matters: the empty part at the end fits every name. "Texture/a" asks for
    // "Texture/a.dds" alone.
    static const struct
    {
        const char* part; // of the name; the first that fits decides
        std::initializer_list<const char*> endings;
    } kKinds[] = { { "Effect", { ".kfm", ".nif", ".kf", ".ac" } }, { "Preset", { ".xml" } }, { "Texture", { ".dds" } },
        { "NAtmosphere", { "" } }, { "", { ".kfm", ".nif", ".ac" } } };
    for (const auto& kind : kKinds)
        if (name.find(kind.part) != std::string::npos)
        {
            for (const char* ending : kind.endings)
                RequestFile(name + ending);
            return;
        }
}
