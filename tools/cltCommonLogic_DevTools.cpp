// Which command of the game masters opens which window.
#include "base/ShowMessageBoxF.h"
#include "core/Case.h"
#include "game/cltClient.h"
#include "game/common/cltCommonLogic.h"
#include "tools/cltDEVBFTrigger.h"
#include "tools/cltDevBFGroup.h"
#include "tools/cltDevBFObject.h"
#include "tools/cltDevBattleInfo.h"
#include "tools/cltDevCharInfo.h"
#include "tools/cltDevCharItemInfo.h"
#include "tools/cltDevEventCharInfo.h"
#include "tools/cltDevGMOrder.h"
#include "tools/cltDevGM_NPCGroup.h"
#include "tools/cltDevGM_ci.h"
#include "tools/cltDevGM_cmext.h"
#include "tools/cltDevGroupItemInfo.h"
#include "tools/cltDevIndunMonster.h"
#include "tools/cltDevProfileInfo.h"
#include "tools/cltDevQuestInfo.h"
#include "tools/cltDevServerUpdate.h"
#include "tools/cltDevWeather.h"

#include <algorithm>

namespace
{
    struct DevTool
    {
        // Kept apart from the row's place in the table, since the numbers have gaps: 6, 13 and 20
        // open nothing.
        int32_t number;
        WindowId dialog;
        std::u16string_view name; // in the table of commands
    };
}

// Searched from both sides: FindDevToolNumber goes from name to number, OpenDevTool from number to
// window. Numbers and names must be unique, because the first match wins. Numbers 7 and 25 share a
// class but open it under two window ids.
static constexpr DevTool kToolWindows[] = {
    { 0, cltDevCharInfo::kId, u"CHARINFO" },
    { 1, cltDevGM_ci::kId, u"GM_CI" },
    { 2, cltDevGM_NPCGroup::kId, u"GM_NPCGROUP" },
    { 3, cltDevProfileInfo::kId, u"PROFILEINFO" },
    { 4, cltDevGM_cmext::kId, u"GM_CMEXT" },
    { 5, cltDevBattleInfo::kId, u"BATTLEINFO" },
    { 7, cltDevCharItemInfo::kId, u"CHARITEMINFO" },
    { 8, cltDevIndunMonster::kId, u"INDUNMONSTER" },
    { 9, cltDevWeather::kId, u"WEATHER" },
    { 10, cltDevGroupItemInfo::kId, u"GROUPITEMINFO" },
    { 11, cltDevEventCharInfo::kId, u"EVENTCHARINFO" },
    { 12, cltDevQuestInfo::kId, u"QUESTINFO" },
    { 14, cltDevServerUpdate::kId, u"SERVERUPDATE" },
    { 17, cltDevBFObject::kId, u"BF_OBJECT" },
    { 18, cltDevBFGroup::kId, u"BF_GROUP" },
    { 19, cltDEVBFTrigger::kId, u"BF_TRIGGER" },
    { 21, cltDevGMOrder::kId, u"GM_ORDER" },
    { 25, cltDevCharItemInfo::kLanguageId, u"CHARITEMINFONATION" },
};

// Ignores case, and takes null as an empty name, which matches no row. For an unknown name the
// answer is -1, a number that OpenDevTool refuses in turn.
int32_t FindDevToolNumber(const char16_t* name)
{
    const auto found =
        std::ranges::find_if(kToolWindows, [&](auto& tool) { return EqualNoCase(tool.name, name ? name : u""); });
    return found == std::end(kToolWindows) ? -1 : found->number;
}

bool cltCommonLogic::OpenDevTool(int32_t number)
{
    const auto tool = std::ranges::find(kToolWindows, number, &DevTool::number);
    if (tool == std::end(kToolWindows))
    {
        ShowMessageBoxF(u"vewr3dsf", u"Fds3df:%d", number);
        return false;
    }
    CDialogInterface* const window = pclClient->GetOrOpenDialog(tool->dialog);
    if (!window)
        return false;
    if (window->IsVisible())
        window->Hide();
    else
        window->Show();
    // Asked after the switch, so true means that this call has left the window open. False stands
    // for closed by this call, for an unknown number and for a window that could not be had.
    return window->IsVisible();
}
