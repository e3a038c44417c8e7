// Plays the events that lead through phases: pulls the great fish out, stands still among the flowers, and answers the
// quiz.

#include "demo/server/Wishes.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/event/CFEventFishApplyDlg.h"
#include "dialogs/event/CFEventFishGaugeDlg.h"
#include "dialogs/event/CFEventFlowerActionApplyDlg.h"
#include "dialogs/event/CFEventFlowerActionTextDlg.h"
#include "dialogs/event/CFEventOXQuizApplyDlg.h"
#include "dialogs/event/CFEventOXQuizChatDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/event/cltEventContentsFishManagerClient.h"

#include <algorithm>
#include <cmath>

using namespace demo;

// Plays three events that the server is asked to start. They share one path: BeOldEnough brings a
// hero of level 60 to the village, AskServer makes the wish, EnterEvent applies through the form
// and waits for the play window, and WaitForEnd returns when the form is gone. Only the fish needs
// keys in between; in the other two he waits and takes pictures.
static Script EnterEvent(WindowId form, WindowId play, std::string name)
{
    co_await Until("the form", [=] { return IsOpen(form); });
    co_await Wait(800);
    SavePicture((name + "-open").c_str());
    ClickControl(form, u"button_apply");
    co_await Until("the beginning", [=] { return IsOpen(play); });
}

// Watches the form, not the play window. If the form is closed already, the wait has nothing left
// to wait for.
static Script WaitForEnd(WindowId form)
{
    constexpr uint32_t threeRounds = 120'000; // the server plays them in real time
    co_await Until(
        "the end", [=] { return !IsOpen(form); }, threeRounds);
}

// The level is set on the client's own record of the person, and only after GoToVillage, since
// FindOwnPerson must have someone to find.
static Script BeOldEnough()
{
    constexpr int16_t level = 60;
    co_await GoToVillage();
    co_await Wait(1000);
    FindOwnPerson()->GetSol(0)->SetLevel(level);
}

// The float and the zone are where the player sees them.
static bool IsInZone()
{
    if (!IsOpen(CFEventFishGaugeDlg::kId))
        return false;
    const auto middle = [](const char16_t* name)
    {
        const Rect place = PlaceOf(CFEventFishGaugeDlg::kId, name);
        return (place.left + place.right) / 2;
    };
    // Measured between the middles: a float from 100 to 120 and a zone from 96 to 116 have their
    // middles at 110 and 106, which is 4 apart and near enough.
    constexpr int32_t near = 10;
    const bool isBiting = pclClient->GetFishEvent().GetFishState() >= cltEventContentsFishManagerClient::kBites;
    return isBiting && std::abs(middle(u"imagestatic_event_fish_ind") - middle(u"imagestatic_hit_rect")) <= near;
}

SCRIPT(greatfish)
{
    co_await BeOldEnough();
    AskServer([](GamePeer& player) { Grant(player, u"great fish"); });
    co_await EnterEvent(CFEventFishApplyDlg::kId, CFEventFishGaugeDlg::kId, "fish");
    int32_t nearest = 0;
    for (int32_t bite = 1; IsOpen(CFEventFishGaugeDlg::kId); bite++)
    {
        // The event can end while he waits, so a closed gauge ends the wait too; otherwise it
        // would go on for a bite that cannot come.
        co_await Until("a bite", [] { return IsInZone() || !IsOpen(CFEventFishGaugeDlg::kId); });
        SavePicture(("fish-" + std::to_string(bite)).c_str());
        PressSpace();
        co_await Wait(500);
        SavePicture(("fish-" + std::to_string(bite) + "-pulled").c_str());
        // The best value is kept, for the last reading need not be the highest.
        nearest = std::max(nearest, pclClient->GetFishEvent().GetAchievement());
    }
    Expect(nearest == 1000, "the great fish is caught");
    co_await WaitForEnd(CFEventFishApplyDlg::kId);
}

SCRIPT(flowers)
{
    co_await BeOldEnough();
    AskServer([](GamePeer& player) { Grant(player, u"flowers"); });
    co_await EnterEvent(CFEventFlowerActionApplyDlg::kId, CFEventFlowerActionTextDlg::kId, "flowers");
    co_await Wait(8000);
    SavePicture("flowers-speaks");
    co_await WaitForEnd(CFEventFlowerActionApplyDlg::kId);
}

SCRIPT(yesorno)
{
    co_await BeOldEnough();
    AskServer([](GamePeer& player) { Grant(player, u"yes or no"); });
    co_await EnterEvent(CFEventOXQuizApplyDlg::kId, CFEventOXQuizChatDlg::kId, "quiz");
    // An empty text means that no question has been put yet, so the picture waits for it.
    co_await Until("the question", [] { return !TextOf(CFEventOXQuizChatDlg::kId, u"statictext_explain").empty(); });
    SavePicture("quiz-question");
    co_await WaitForEnd(CFEventOXQuizApplyDlg::kId); // he stays for each answer, and the second is a no
}
