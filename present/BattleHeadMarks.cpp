// Names over the fighters: of the one below the mouse.
#include "core/Format.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/Texts.h"
#include "present/ScreenSpace.h"
#include "present/cltBattleCharManager.h"
#include "present/cltCharHeadMark.h"

static constexpr uint64_t kNoHeadMark = 0x80ull << 32; // of the kind

// Every condition is tested anew at each call, and the text is only refreshed for a mark that will
// be seen.
void cltBattleChar::UpdateHeadMark(bool wanted)
{
    const bool shown = wanted && IsInterfaceShown() && GetLife() > 0 && GetClientConfig().showName &&
                       !handle.IsNone() && !IsCameraCloseUp();
    if (shown)
        RefreshHeadMarkText();
    headMark->SetVisible(shown);
}

void cltBattleChar::RefreshHeadMarkText()
{
    constexpr uint32_t kPause = 800;
    constexpr int32_t kNameAndLevel = 4383;
    const cltSolInfo* const sol = GetSol();
    // Rebuilds the text at most every 800 ms. A time of 0 means not built yet and skips the pause,
    // which is how ResetHeadMark gets a new text at the next call.
    if (!sol || (headMarkTime && pclLogic->GetClock() - headMarkTime < kPause))
        return;
    // At least 1, since 0 has that special meaning.
    headMarkTime = std::max(pclLogic->GetClock(), 1u);
    const std::u16string text =
        Format(std::u16string_view(GetText_Interface(kNameAndLevel)), GetName(), int32_t(sol->GetLevel()));
    const int32_t ownTeam = pclLogic->GetBattleManager().GetCharTeam(pclClient->GetClientCharUnique()); // onlookers: 0
    // The parity of the formation is the fighter's side: for a player of team 1, formation 4 gives
    // 0 and a red name.
    headMark->Build({ .owner = handle, .name = text.c_str(), .red = formation % 2 != ownTeam, .kind = GetKind() });
}

void cltBattleChar::ResetHeadMark()
{
    headMark->Reset();
    headMarkTime = 0;
}

// Also reaches marks that are hidden at the moment; the pause of each figure still holds.
void cltBattleCharManager::RefreshHeadMarkTexts()
{
    ForEach(
        [](FigureId, cltBattleChar& figure)
        {
            if (!figure.TestKindAttr(kNoHeadMark))
                figure.RefreshHeadMarkText();
        });
}

void cltBattleCharManager::UpdateHeadMarks()
{
    ForEach(
        [this](FigureId index, cltBattleChar& figure)
        {
            // Figures other than the one at turnIndex are passed false, which hides their marks.
            if (!figure.TestKindAttr(kNoHeadMark))
                figure.UpdateHeadMark(index == turnIndex);
        });
}

void cltBattleCharManager::ResetHeadMarks()
{
    ForEach([](FigureId, cltBattleChar& figure) { figure.ResetHeadMark(); });
}
