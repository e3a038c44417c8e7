// Remembers a place by the world map, gives it a name, walks away, and comes back there by one click.
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/community/CFFavoriteSubAddUpdateDlg.h"
#include "dialogs/community/CFFavoriteSubNameUpdateDlg.h"
#include "dialogs/map/CFWorldMapDlg.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "game/cltClient.h"
#include "game/world/FavoritePlaceList.h"
#include "ui/CDUIComboBox.h"

using namespace demo;

// Asked for anew each time, so that the conditions below see the list as it is at that moment.
static const FavoritePlaceList& Places() { return pclClient->GetFavoritePlaceList(); }

// Down and up without a wait between, for keys that open a window and aren't meant to be held.
static void PressKey(char letter)
{
    HoldKey(letter, true);
    HoldKey(letter, false);
}

// Uses the first entry of the list, which must be free before: otherwise the last condition would
// hold at once and prove nothing.
static Script RememberThisPlace()
{
    static constexpr WindowId map = CFWorldMapDlg::kId, question = CFFavoriteSubAddUpdateDlg::kId;
    PressKey('m');
    co_await Until(
        "the world map", [] { return IsOpen(map); }, 5'000);
    co_await Wait(800);
    auto* const regions = Find<CDUIComboBox>(map, u"combobox_region");
    // Without the box or a chosen entry this is null, and the check below fails instead of reading
    // through it.
    const CDUIComboBoxItem* const region = regions ? regions->GetSelectedItem() : nullptr;
    Expect(region && region->text == u"Ashgrove", "the region has its map's name, not that of its pictures");
    ClickControl(map, u"button_favorite");
    co_await Wait(800);
    SavePicture("places-map");
    ClickControl(map, u"button_List0");
    co_await Until(
        "the question", [] { return IsOpen(question); }, 5'000);
    co_await Wait(500);
    SavePicture("places-question");
    ClickControl(question, u"button_ok");
    co_await Until(
        "the place", [] { return Places().GetState(0) == FavoritePlaceList::kUsed; }, 5'000);
    PressEscape();
    co_await Wait(500);
}

SCRIPT(places)
{
    static constexpr WindowId person = CFPersonalInfoDlg::kId, naming = CFFavoriteSubNameUpdateDlg::kId;
    co_await GoToVillage();
    co_await Wait(1500);
    // Taken before the place is remembered, with no step between, so it is the very tile to which
    // he must come back.
    const Point home = OwnTile();
    co_await RememberThisPlace();

    PressKey('v');
    co_await Until(
        "the player's window", [] { return IsOpen(person); }, 5'000);
    ClickControl(person, u"button_BuffInfo");
    co_await Wait(800);
    SavePicture("places-page");

    const Rect list = PlaceOf(person, u"listbox_favorite");
    ClickAt({ list.left + 40, list.top + 15 });
    co_await Wait(300);
    ClickControl(person, u"button_edit");
    co_await Until(
        "the name's window", [] { return IsOpen(naming); }, 5'000);
    ClickControl(naming, u"imeedit_nameedit");
    // Thirty at 30 ms each, about a second in all, so that nothing of the old name stays in front
    // of the new one.
    for (int32_t letters = 0; letters < 30; letters++) // more than it had
    {
        PressBackspace();
        co_await Wait(30);
    }
    Type("By the well");
    co_await Wait(300);
    SavePicture("places-name");
    ClickControl(naming, u"button_ok");
    // Made a view so that the letters are compared.
    co_await Until(
        "the name", [] { return Places().GetName(0) == std::u16string_view(u"By the well"); }, 5'000);
    PressEscape();
    co_await Wait(500);

    ClickAt({ 640, 470 });
    // He must have left the tile and also stand still. If he were still at home, the last check
    // would hold without any way back.
    co_await Until(
        "some steps", [=] { return OwnTile() != home && !IsWalking(); }, 10'000);
    PressKey('v');
    co_await Wait(800);
    ClickControl(person, u"button_BuffInfo");
    co_await Wait(500);
    SavePicture("places-named");
    // The button of the first entry, the one remembered and named above.
    ClickControl(person, u"button_teleport1");
    // The tile must be exactly the same; a neighbouring one doesn't do.
    co_await Until(
        "the way back", [=] { return OwnTile() == home; }, 5'000);
}
