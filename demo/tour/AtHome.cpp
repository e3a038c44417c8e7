/*
 * Takes the player into a house and out again, and lets him use what is there: the house's menu,
 * the pieces that stand in it and the people who walk about. House positions become screen points
 * through the battle world's camera, and clicks on people go to such points. Leaving and choosing
 * from the menu both open that menu first and wait for its window, so they need GoHome to have
 * finished. A talk is begun by clicking at a slot's figure and carried on by choosing an answer by
 * its words.
 */
#include "demo/tour/AtHome.h"

#include "core/Utf.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/housing/CFHouseMenuDlg.h"
#include "dialogs/housing/CFHouseMenuList.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/world/CFVillageStrGateDlg.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/cltClient.h"
#include "game/housing/NDecoration.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"
#include "scenegraph/NiNode.h"

#include <algorithm>

namespace demo
{

    // Height of the floor in world units: places in the house are measured up from it, and figures
    // are never taken to stand lower.
    static constexpr float kFloor = 2;

    static Point OnScreen(const NiPoint3& place)
    {
        Point at;
        GetWorldManager(kBattleWorld)->WorldToScreen(place, at.x, at.y);
        return at;
    }

    Point PlaceInHouse(float x, float y, float z)
    {
        constexpr float kMetre = 40;
        // Forty of the house's units make one of the world's, and the floor is added to the
        // height: (80, 40, 20) becomes (2, 1, 2.5).
        return OnScreen({ x / kMetre, y / kMetre, kFloor + z / kMetre });
    }

    const SofumRecord* FindPiece(HomeCode code, bool isPlaced)
    {
        const std::span<const SofumRecord> pieces = House().GetPieces();
        // Records with a negative number are passed over even if the code fits. With several
        // pieces of one code the first wins, and the result points into the house's own list, so
        // it should not be kept while that list may change.
        const auto found = std::ranges::find_if(pieces, [=](const SofumRecord& record)
            { return record.number >= 0 && record.code == code && record.isPlaced == isPlaced; });
        return found == pieces.end() ? nullptr : &*found;
    }

    Point PieceOnScreen(HomeCode code)
    {
        const SofumRecord* const record = FindPiece(code, true);
        const DECSYS::NDecoration* const piece = record ? House().FindSofumDecoration(record->number) : nullptr;
        Expect(piece && piece->GetNode(), "the piece stands there");
        // Asked again after Expect, so that a missing piece or node gives a default point instead
        // of being dereferenced.
        return piece && piece->GetNode() ? OnScreen(piece->GetNode()->GetWorldBound().center) : Point{};
    }

    Script GoHome()
    {
        ClickControl(CFShortCutMenuDlg::kId, u"button_houseing");
        // Being inside is not enough: the scripts that follow click at the house's menu, so its
        // window must be open too.
        co_await Until(
            "the house", [] { return House().IsInside() && IsOpen(CFHouseMenuDlg::kId); }, 20'000);
        if (auto* const village = pclClient->GetDialog<CFVillageStrGateDlg>())
            village->Hide(); // it covers half of the house
        co_await Wait(3000);
    }

    static Script OpenHouseMenu()
    {
        ClickControl(CFHouseMenuDlg::kId, u"button_menu");
        co_await Until(
            "the house's menu", [] { return IsOpen(CFHouseMenuList::kId); }, 5'000);
        co_await Wait(300);
    }

    Script LeaveHouse(const char16_t* entry)
    {
        co_await OpenHouseMenu();
        ClickControl(CFHouseMenuList::kId, entry);
        // Waits for both, out of the house and in the village, so that the next script does not
        // begin in between.
        co_await Until(
            "the village", [] { return !House().IsInside() && IsInVillage(); }, 10'000);
        co_await Wait(2000);
    }

    Script ChooseAtHome(const char16_t* entry, WindowId window)
    {
        co_await OpenHouseMenu();
        ClickControl(CFHouseMenuList::kId, entry);
        co_await Until(
            "what the menu opens", [=] { return IsOpen(window); }, 5'000);
        co_await Wait(600);
    }

    Point FigureAtHome(int32_t slot)
    {
        const cltHousingCharInfo* const person = pclClient->GetHousingChars().GetChar(slot);
        if (!person)
            return {};
        const NiPoint3& feet = person->GetWorldPos();
        // Low feet are lifted to the floor, and the click goes one unit above them: a height of 0
        // gives 3, a height of 2.5 gives 3.5.
        return OnScreen({ feet.x, feet.y, std::max(feet.z, kFloor) + 1 }); // who came first knows no floor yet
    }

    Script TalkAtHome(int32_t slot, WindowId window)
    {
        constexpr int32_t kTries = 12;
        // Up to twelve clicks, each at a place worked out anew because the figure moves. The
        // window is asked for before each click, so an open talk gets no further one.
        for (int32_t i = 0; i < kTries && !IsOpen(window); i++)
        {
            if (!pclClient->GetHousingChars().IsSlotUsed(slot))
            {
                Expect(false, "he is at home");
                co_return;
            }
            ClickAt(FigureAtHome(slot));
            co_await Wait(500); // he may have walked on
        }
        // The last click may still be on its way when the loop ends, so the window gets a little
        // more time.
        co_await Until(
            "a talk", [=] { return IsOpen(window); }, 1'000);
        co_await Wait(500);
    }

    Script Answer(WindowId window, std::u16string words)
    {
        constexpr int32_t kAnswers = 6;
        for (int32_t i = 0; i < kAnswers; i++)
        {
            const std::u16string name = Format(u"button_UserChoice%d", i);
            // Looks through button_UserChoice0 to button_UserChoice5 and takes the first offered
            // one whose text contains the words. A part of the answer is enough, but it must be
            // one that no earlier choice contains.
            if (!IsOffered(window, name.c_str()) || TextOf(window, name.c_str()).find(words) == words.npos)
                continue;
            ClickControl(window, name.c_str());
            co_await Wait(700);
            co_return;
        }
        Expect(false, Format("one can answer \"%s\"", ToUtf8(words)).c_str());
    }
}
