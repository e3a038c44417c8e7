// Takes a quest from the guard, does what it asks for, and gets the reward.
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/map/CFMiniMapDlg.h"
#include "dialogs/map/CFWorldMapDlg.h"
#include "dialogs/quest/CFNewQuestDlg.h"
#include "dialogs/quest/CFQuestConditionDlg.h"
#include "dialogs/quest/CFQuestInfoV2Dlg.h"
#include "dialogs/world/CFSystemNPCDlg.h"
#include "game/char/Lookups.h"
#include "game/char/NpcClick.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/cltQuestManagerOld.h"
#include "ui/CDUIListBox.h"

using namespace demo;

static constexpr int32_t kGuard = 7002, kFirstQuest = 4, kQuests = 4;

// True if the info found for each filled slot belongs to the very step that the slot names, and
// the first slot is filled. Empty slots after the first are passed over.
static bool CanBeDone(const cltQuestRecord& quest)
{
    for (int32_t slot = 0; slot < cltQuestRecord::kSteps; slot++)
        if (quest.GetStep(slot) && quest.GetStepInfo(slot)->step != quest.GetStep(slot))
            return false;
    return quest.GetStep(0) > 0;
}

// Looks the entry up anew at each call, so a waiting condition sees the present state. The hero's
// quests and the entry of the first quest must exist by then.
static const QuestProgressEntry& Progress() { return *FindOwnQuests()->GetEntry(kFirstQuest); }

static void ClickRow(WindowId dialog, const char16_t* list, int32_t row)
{
    // Aims two pixels below the middle of a row: with rows 16 high, row 0 is hit 10 below the
    // list's top and row 1 at 26. Without the box the height counts as 0, and the click lands just
    // under the top edge.
    const Rect place = PlaceOf(dialog, list);
    const auto* const box = Find<CDUIListBox>(dialog, list);
    ClickAt({ place.left + 40, place.top + (box ? box->GetItemHeight() : 0) * (2 * row + 1) / 2 + 2 });
}

// To the guard, and to the first of what he offers.
static Script TalkToGuard()
{
    // The condition also does the work: whenever the hero is found standing, he is sent after the
    // guard again, since the guard may have moved on.
    co_await Until("the guard's offers",
        []
        {
            if (!IsWalking()) // he goes his rounds; the quest's own button walks there too
                GoAndTalkToKind(kGuard);
            return IsOpen(CFSystemNPCDlg::kId);
        });
    co_await Wait(800);
    SavePicture("guard-offers");
    ClickRow(CFSystemNPCDlg::kId, u"listbox_questlist", 0);
    co_await Until("the talk", [] { return IsOpen(CFNewQuestDlg::kId); });
    co_await Wait(800);
}

SCRIPT(quests)
{
    static constexpr WindowId talk = CFNewQuestDlg::kId, tracker = CFQuestConditionDlg::kId;
    co_await GoToVillage();
    co_await Wait(2000);
    SavePicture("quest-marks");

    for (int32_t quest = kFirstQuest; quest < kFirstQuest + kQuests; quest++)
        Expect(
            CanBeDone(*pclClient->GetQuestManager().GetQuestInfo(quest)), "each step of the story asks for something");

    const int64_t money = FindOwnChar()->GetMoney();
    co_await TalkToGuard();
    SavePicture("quest-offer");
    constexpr int32_t kMaxPages = 10;
    // Turns at most ten pages and stops as soon as the quest is under way, so the length of the
    // talk need not be known. The wait after the loop gives the last click time to take effect.
    for (int32_t page = 0; page < kMaxPages && Progress().stage != QuestProgressEntry::UnderWay; page++)
    {
        ClickControl(talk, u"button_next");
        co_await Wait(1000);
    }
    co_await Until("the quest", [] { return Progress().stage == QuestProgressEntry::UnderWay; });
    co_await Wait(2500);
    SavePicture("quest-taken");
    ClickControl(talk, u"button_exit");
    const auto* const tasks = Find<CDUIListBox>(tracker, u"listbox_questcondition");
    Expect(IsOpen(tracker) && tasks && tasks->GetCount() == 2, "the tracker shows the quest and its goal");

    ClickControl(CFMiniMapDlg::kId, u"button_worldmap");
    co_await Until("the map of the world", [] { return IsOpen(CFWorldMapDlg::kId); });
    // The first condition's count has to reach 1 before he goes back to the guard.
    co_await Until("the goal", [] { return Progress().conditions[0].count == 1; });
    PressEscape();
    co_await Wait(2500);
    SavePicture("quest-goal-met");

    co_await TalkToGuard();
    SavePicture("quest-done");
    // With no step done yet, the reward is asked for by hand: the stage becomes Complete, and the
    // next page ends the step. Otherwise the step is already over and the talk is only closed.
    if (Progress().doneSteps == 0) // else the way was long, and the news quicker than he
    {
        ClickControl(talk, u"button_start");
        co_await Until("the guard's thanks", [] { return Progress().stage == QuestProgressEntry::Complete; });
        co_await Wait(500);
        SavePicture("quest-thanks");
        ClickControl(talk, u"button_next");
        co_await Until("the step's end", [] { return Progress().doneSteps == 1; });
    }
    else
        ClickControl(talk, u"button_exit");
    co_await Wait(300); // money is told after things
    // The money was noted before the quest was taken, so anything else gained or spent on the way
    // would break this exact sum.
    Expect(FindOwnChar()->GetMoney() == money + 150, "the reward is paid");
    co_await Wait(1500);

    ClickControl(tracker, u"button_questIcon");
    co_await Until("the book of quests", [] { return IsOpen(CFQuestInfoV2Dlg::kId); });
    co_await Wait(800);
    SavePicture("quest-book");
}
