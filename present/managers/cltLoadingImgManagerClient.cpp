/*
 * Reads the loading mode and a table of pictures by mode, then names the picture for whatever mode
 * pclLogic holds at the time of asking. If the mode file can't be opened, the mode stays as it
 * was; a mode without a picture gets the default one.
 */
#include "present/managers/cltLoadingImgManagerClient.h"

#include "base/ReadTable.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"
#include "platform/TextFile.h"

bool cltLoadingImgManagerClient::LoadData()
{
    if (platform::TextFile file(LanguagePath(u"Loading/LoadingMode.dat"), platform::TextMode::Read); file.IsOpen())
    {
        std::u16string line; // "LoadingMode 2"
        file.ReadLine(line);
        // For "LoadingMode 2" the space is at index 11, so ParseInt gets " 2". A line without a
        // space means mode 0.
        const size_t number = line.find(u' ');
        pclLogic->SetLoadingMode(number == line.npos ? 0 : ParseInt(line.substr(number)));
    }
    return LoadLoadingImgFileName();
}

bool cltLoadingImgManagerClient::LoadLoadingImgFileName()
{
    int32_t mode;
    char16_t image[260];
    return ReadTable(
        LanguagePath(u"Loading/loading.ndt"), nullptr,
        [&]
        {
            // The first picture stays when a mode comes twice.
            if (!images.try_emplace(mode, image).second)
                LogWarning("loading.ndt has two pictures for mode %d", mode);
        },
        mode, image);
}

const char16_t* cltLoadingImgManagerClient::GetImage() const
{
    const auto found = images.find(pclLogic->GetLoadingMode());
    return found == images.end() ? u"loading_bg.bmp" : found->second.c_str();
}

bool cltLoadingImgManagerClient::GetImageAnsi(char* out, int32_t capacity) const
{
    if (!out || capacity <= 0)
        return false;
    // Leaves a byte for the closing zero: a capacity of 10 takes at most 9 bytes of name.
    const std::string name = ToUtf8(GetImage()).substr(0, size_t(capacity) - 1);
    name.copy(out, name.size());
    out[name.size()] = 0;
    return true;
}
