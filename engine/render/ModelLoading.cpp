/*
 * Loads models and actor managers through streams that are all set up alike, so that the processor
 * can read the vertex data afterwards. LoadModel only chooses the loader by the path's ending,
 * whatever its case.
 */
#include "engine/render/ModelLoading.h"

#include "core/Utf.h"
#include "platform/CodePage.h"
#include "scenegraph/NiDataStream.h"

static NiStream MakeStream()
{
    NiStream stream;
    // Picking, decals and measuring read all vertices; nothing is written by the card's own clock.
    stream.onDataStream = [](NiDataStream& data)
    {
        // Volatile or static write access becomes mutable once the volatile bit is set; static
        // access without that bit stays as it is. Read access for the processor is added in both
        // cases.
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
    // The cast gives null when the first object is not a scene object, and then there is nothing
    // to name.
    const NiPointer<NiAVObject> model = NiCast<NiAVObject>(stream.GetObjectAt(0));
    if (model)
        model->SetName(path);
    return model;
}

NiPointer<NiActorManager> LoadActorManager(const char* kfmPath)
{
    return kfmPath ? NiActorManager::Create(ToUtf16(platform::StoredText(kfmPath)), MakeStream()) : nullptr;
}
