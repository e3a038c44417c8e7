// A new hero is told how to get about, and where to begin.
#include "core/WindowIds.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "game/cltClient.h"
#include "present/NCameraControl.h"
#include "present/cltTutorialManager.h"

using namespace demo;

SCRIPT(newcomer)
{
    // Left, top, right and bottom in pixels: the strip of 270 by 36 in which the hint is looked
    // for.
    constexpr Rect hint = { 412, 548, 682, 584 };
    static constexpr WindowId buildings = kVillageStrInfoWindow;
    StartServer({ .overview = true });
    co_await GoToVillage();
    for (const char* const picture : { "flight-1", "flight-2", "flight-3", "flight-4" })
    {
        // A fresh picture in each round, so the view must change by more than 0.3 in all four
        // spans of two seconds; one standstill during the flight is a fault.
        const platform::Image before = Look();
        co_await Wait(2000);
        Expect(PartThatDiffers(before, Look(), { 0, 0, 1024, 768 }) > 0.3, "he flies to the village");
        SavePicture(picture);
    }
    co_await Until(
        "the end of the flight", [] { return !pclClient->GetTutorial().IsCameraLocked(); }, 5000);
    if (IsOpen(buildings))
        CloseWindow(buildings);
    const cltTutorialManager& tutorial = pclClient->GetTutorial();
    Expect(tutorial.IsRunning(), "a new hero is led");
    // The step is read anew at each look through the reference taken above, so it must be past 1
    // before the picture is taken.
    co_await Until(
        "a word of welcome", [&] { return tutorial.GetCurrentStep() > 1; }, 10'000);
    Expect(!pclClient->GetCameraControl().IsCloseUp(), "he is behind his hero again");
    co_await Wait(600);
    const platform::Image with = Look();
    SavePicture("welcome");
    co_await Wait(12'500);
    // Only the hint's strip is compared, so people moving elsewhere in the view don't count.
    Expect(PartThatDiffers(with, Look(), hint) > 0.1, "it goes again, or the next one takes its place");
    co_await Until(
        "the next hint", [&] { return tutorial.GetCurrentStep() > 2; }, 20'000);
    co_await Wait(600);
    SavePicture("guard");
}
