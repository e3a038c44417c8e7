#include "engine/render/ModelLoading.h"

#include "core/Utf.h"
#include "platform/CodePage.h"
#include "platform/File.h"
#include "scenegraph/NiDataStream.h"

#include <mutex>

static std::mutex folderLock;
static std::u16string qualityFolder; // guarded: loaders read while the options change it

void SetTextureQualityFolder(const char* name)
{
    std::lock_guard guard(folderLock);
    qualityFolder = ToUtf16(name ? name : "");
}

std::u16string FindTextureWithSharedFallback(const std::u16string& folder, const std::u16string& file)
{
    std::u16string quality;
    {
        std::lock_guard guard(folderLock);
        quality = qualityFolder;
    }
    // A model may name the picture that its maker painted, where it lay on his disk.
    const std::u16string bare = file.substr(file.find_last_of(u"\\/") + 1),
                         packed = bare.substr(0, bare.find_last_of(u'.')) + u".dds";
    for (const std::u16string& wanted : { file, bare, packed })
        for (const char16_t* shared : { u"", u"..\\sharedTexture\\", u"..\\..\\sharedTexture\\" })
        {
            const std::u16string candidate = shared + wanted;
            const size_t name = candidate.find_last_of(u"\\/") + 1;
            for (const std::u16string& subfolder : { quality, std::u16string(u"DefaultTexture"), std::u16string() })
            {
                const std::u16string found =
                    subfolder.empty() ? candidate
                                      : candidate.substr(0, name) + subfolder + u'\\' + candidate.substr(name);
                if (platform::FileExists(folder + found))
                    return found;
            }
        }
    return file;
}

static NiStream MakeStream()
{
    NiStream stream;
    stream.findTexture = FindTextureWithSharedFallback;
    // Picking, decals and measuring read all vertices; nothing is written by the card's own clock.
    stream.onDataStream = [](NiDataStream& data)
    {
        uint8_t access = data.GetAccess() | NiDataStream::kCpuRead;
        if (access & NiDataStream::kWriteVolatile)
            access = uint8_t(
                (access & ~(NiDataStream::kWriteVolatile | NiDataStream::kWriteStatic)) | NiDataStream::kWriteMutable);
        data.SetAccess(access);
    };
    return stream;
}

static bool HasExtension(std::string_view path, std::string_view extension)
{
    return path.size() >= extension.size() &&
           NiFixedString(path.substr(path.size() - extension.size())).EqualsNoCase(extension);
}

NiPointer<NiAVObject> LoadModel(const char* path)
{
    if (!path)
        return nullptr;
    if (HasExtension(path, ".nif"))
        return LoadNif(path);
    return HasExtension(path, ".spt") ? LoadTree(path) : nullptr;
}

NiPointer<NiAVObject> LoadNif(const char* path)
{
    NiStream stream = MakeStream();
    if (!path || !stream.Load(ToUtf16(platform::StoredText(path))))
        return nullptr;
    const NiPointer<NiAVObject> model = NiCast<NiAVObject>(stream.GetObjectAt(0));
    if (model)
        model->SetName(path);
    return model;
}

NiPointer<NiActorManager> LoadActorManager(const char* kfmPath)
{
    return kfmPath ? NiActorManager::Create(ToUtf16(platform::StoredText(kfmPath)), MakeStream()) : nullptr;
}
