/*
 * Adds to a map what only the client needs: a move mark, made at its first use, and the handing
 * over of a loaded map to the mini map window.
 */
#include "game/world/cltMapClient.h"

#include "core/Utf.h"
#include "dialogs/map/CFMiniMapDlg.h"
#include "game/cltClient.h"
#include "present/_MoveMark.h"

cltMapClient::cltMapClient(int32_t map, int32_t type, int32_t width, int32_t height)
    : cltMapCommon(map, type, width, height)
{
}

cltMapClient::~cltMapClient() = default;

_MoveMark& cltMapClient::GetMoveMark()
{
    if (!moveMark)
        moveMark = std::make_unique<_MoveMark>();
    return *moveMark;
}

// Returns false if the mini map was not to be told, not because loading failed.
bool cltMapClient::OnMapLoaded(const char* basePath, int32_t worldKind)
{
    constexpr int32_t battlefield = 2;
    if (!basePath || worldKind == battlefield) // the battlefield has map windows of its own
        return false;
    if (auto* const small = pclClient->GetOrOpenDialog<CFMiniMapDlg>())
        small->SetMap(ToUtf16(basePath), *this);
    return true;
}
