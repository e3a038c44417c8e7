/*
 * Holds the Jar areas with their modes and mission texts, read once on construction, and the
 * player's dealings with the area he has chosen. SelectArea forgets the old state and asks the
 * server; SetAreaInfo takes the answer, and only then can CanStart let a start through. Answers
 * for an area that is no longer chosen are dropped. The stage part follows the battle room:
 * entering it, stage news and leaving it switch hasStage and the menu buttons.
 */
#include "game/dungeon/cltJarManagerClient.h"

#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "core/WindowIds.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/ResultCode.h"
#include "game/common/Texts.h"
#include "net/GameRequest.h"

#include <algorithm>
#include <string_view>
#include <utility>

// A word's place in its list; the length of the list when it is not there.
template <size_t N>
static int32_t FindCode(const std::u16string_view (&words)[N], std::u16string_view word)
{
    return int32_t(std::ranges::find(words, word) - words);
}

// A word's place here is its code, so the order matters. Unknown words get the length of the list,
// 2 for modes and 3 for missions, and are stored under that code.
static constexpr std::u16string_view kModes[] = { u"TRAINING", u"TACTICS" };
static constexpr std::u16string_view kMissions[] = { u"PlayArea", u"StageClear", u"KillMonster" };
static constexpr int32_t kEntries = 0; // the player's counter

// --- Tables ----------------------------------------------------------------------------------------------------------

cltJarManagerClient::cltJarManagerClient() { LoadData(); }

void cltJarManagerClient::LoadData()
{
    const std::u16string path = LanguagePath(u"jar/AreaInfo.ndt");
    NDataReader table;
    if (!table.Load(path))
        return ShowMessageBoxF(u"cltJarManagerClient::LoadData", u"%s", path);

    std::u16string word;
    int32_t value;
    // The columns are references to the variables that row uses, so each row must be handled
    // before the next is read. A missing section and unreadable rows are passed over.
    const auto readSection = [&](std::u16string_view section, const auto& row, auto&... columns)
    {
        if (table.BeginSection(section))
            for (; !table.IsEnd(); table.NextLine())
                if (table.ReadRow(columns...))
                    row();
    };
    // With emplace the first text of a mode stays; for missions below, a later row replaces an
    // earlier one.
    readSection(
        u"mode", [&] { modeTexts.emplace(FindCode(kModes, word), value); }, word, value);
    JarArea area;
    const auto addArea = [&]
    {
        area.mode = FindCode(kModes, word);
        areas.push_back(area);
    };
    readSection(u"AreaData", addArea, area.id, word, area.titleText, area.explainText, area.image, area.x, area.y);
    readSection(
        u"Mission", [&] { missionTexts[FindCode(kMissions, word)] = value; }, word, value);
}

int32_t cltJarManagerClient::GetModeText(int32_t of) const
{
    const auto text = modeTexts.find(of);
    return text != modeTexts.end() ? text->second : 0;
}

const JarArea* cltJarManagerClient::FindArea(int32_t id) const
{
    const auto area = std::ranges::find(areas, id, &JarArea::id);
    return area != areas.end() ? &*area : nullptr;
}

// The pointers lead into areas and would dangle if that vector grew afterwards.
std::vector<const JarArea*> cltJarManagerClient::CollectAreas(int32_t ofMode) const
{
    std::vector<const JarArea*> found;
    for (const JarArea& area : areas)
        if (area.mode == ofMode)
            found.push_back(&area);
    return found;
}

// --- The chosen area -------------------------------------------------------------------------------------------------

void cltJarManagerClient::SelectArea(int32_t id)
{
    state = { .area = id };
    // Until the server has told the fee and the visits, CanStart has nothing to judge by and must
    // refuse.
    isAreaTold = false;
    RequestAreaInfo();
}

static void Request(uint16_t type, int32_t area)
{
    // A negative number means that no area is chosen, so there is nothing to ask.
    if (area >= 0)
        pclLogic->SendMsg(cltMsg(type, sizeof(area), &area));
}

void cltJarManagerClient::RequestAreaInfo() { Request(GAMEMSG_REQUEST_JAR_AREAINFO, state.area); }

void cltJarManagerClient::RequestAreaRank() { Request(GAMEMSG_REQUEST_JAR_AREARANK, state.area); }

void cltJarManagerClient::RequestStart()
{
    if (CanStart())
        Request(GAMEMSG_REQUEST_JAR_START, state.area);
}

// More than a plain query: it also shows the player why he is refused, so don't call it merely to
// draw a button. Money is checked before visits and one reason is told. A fee equal to his money
// passes, while 3 visits with a goal of 3 are refused.
bool cltJarManagerClient::CanStart() const
{
    const cltCharClient* const own = FindOwnChar();
    if (!own || state.area < 0 || !isAreaTold)
        return false;
    int32_t refusal = 0;
    if (own->GetMoney() < state.fee)
        refusal = result::TooLittleGold;
    else if (own->GetJarCounter(state.area, kEntries) >= state.entries.goal)
        refusal = result::TooManyVisits;
    if (refusal)
        pclClient->ServerRtnValOperate({ .code = refusal });
    return !refusal;
}

// Writes an empty text and returns false if the mission is unknown or there is no own character.
// The counter is read for the chosen area, so the reward must belong to that area.
bool cltJarManagerClient::FormatMission(char16_t* out, size_t capacity, const JarReward& reward) const
{
    const auto text = missionTexts.find(reward.mission);
    const cltCharClient* const own = FindOwnChar();
    const bool known = text != missionTexts.end() && own;
    CopyText(out, capacity,
        known ? Format(GetText_Interface(text->second), own->GetJarCounter(state.area, reward.counter), reward.goal)
              : std::u16string());
    return known;
}

void cltJarManagerClient::SetAreaInfo(const JarAreaState& told)
{
    // The player may have chosen another area while this answer was under way.
    if (told.area != state.area)
        return;
    state = told;
    isAreaTold = true;
}

void cltJarManagerClient::SetRanks(const JarRanks& told)
{
    if (told.area == state.area)
        ranks = told;
}

// --- Its stages ------------------------------------------------------------------------------------------------------

void cltJarManagerClient::SetStageInfo(const JarStage& told)
{
    stage = told;
    usedTurns = 0;
    // Stage news that comes outside the battle room is kept but doesn't count as a stage, and
    // EnterBattleRoom doesn't make up for it.
    hasStage = inBattleRoom;
}

void cltJarManagerClient::EnterBattleRoom()
{
    inBattleRoom = true;
    hasStage = false;
    if (auto* const menu = pclClient->GetOrOpenDialog<CFShortCutMenuDlg>())
        menu->ShowFriendButtonOnly(MenuMode::Jar);
}

void cltJarManagerClient::LeaveBattleRoom()
{
    hasStage = false;
    for (const WindowId dialog : { kJarStageInfoWindow, kJarTurnInfoWindow })
        pclClient->CloseDialog(dialog);
    // The menu is restored only if he really was in the room, so a second call does no more than
    // close the dialogs.
    auto* const menu = std::exchange(inBattleRoom, false) ? pclClient->GetDialog<CFShortCutMenuDlg>() : nullptr;
    if (menu)
        menu->RestoreButtons(MenuMode::Jar);
}

// Clears data and touches no dialog or menu. LeaveBattleRoom must come first if the buttons are to
// return, because it finds inBattleRoom false afterwards.
void cltJarManagerClient::Reset()
{
    mode = kNoMode;
    state = {};
    ranks = {};
    stage = {};
    usedTurns = 0;
    result = {};
    inBattleRoom = hasStage = false;
}
