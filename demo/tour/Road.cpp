// The road of a newcomer, looked at closely: what each screen shows, what the server hears.
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/map/CFMiniMapDlg.h"
#include "dialogs/notice/CFNoticeAdminDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/world/cltMapCommon.h"
#include "game/world/cltMapManager.h"
#include "net/records/AllCharInfo.h"
#include "net/records/ChatRequest.h"
#include "net/records/GameEntry.h"
#include "net/records/HeroPos.h"
#include "net/records/Login.h"
#include "present/CNLoading.h"
#include "present/cltUnderMouseObject.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/UiHost.h"

#include <cmath>

using namespace demo;

static constexpr Rect kScreen = { 0, 0, 1024, 768 };
static constexpr Rect kMiddle = { 312, 120, 712, 600 };
static constexpr Rect kLowerHalf = { 100, 400, 900, 700 };

static bool Contains(std::u16string_view text, std::u16string_view part) { return text.find(part) != text.npos; }

// A control that was not drawn leaves one even colour at its place, so two colours are enough.
// Whatever lies behind a see-through control counts as well.
static bool IsDrawn(WindowId dialog, const char16_t* control)
{
    return CountColours(Look(), PlaceOf(dialog, control)) > 1;
}

// --- The front ---

static Script SeeLogin()
{
    static constexpr WindowId login = CFLoginDlg::kId;
    co_await Until("the login window", [] { return IsOpen(login); });
    co_await Wait(1000); // it fades in
    // Left plus right is twice the window's middle: from 362 to 662 on a screen 1024 wide gives
    // 1024 and a difference of 0. Less than 8 thus means that the middle is off by less than 4.
    Expect(std::abs(PlaceOf(login).left + PlaceOf(login).right - ui::ScreenSize().width) < 8,
        "the login window is in the middle");

    ClickControl(login, u"button_login");
    // Presses the button with both boxes still empty. The refusal must come from the client
    // itself, so the server may not have received a login by then.
    co_await Until(
        "a word about the empty boxes", [] { return TextOf(login, u"statictext_msg") == GetText_TextMgr(3378); }, 2000);
    Expect(GetServer().CountReceived(kFrontLogin) == 0, "without an account nothing is sent");

    ClickControl(login, u"editbox_NONAME1");
    Type("wanderer");
    PressTab();
    Type("welcome");
    co_await Wait(500);
    Expect(TextOf(login, u"editbox_NONAME1") == u"wanderer", "the account can be typed");
    Expect(TextOf(login, u"editbox_NONAME2") == u"welcome", "Tab leads to the password");
    const auto* const password = Find<CDUIEditBox>(login, u"editbox_NONAME2");
    // The mode is a set of bits, of which only the one for passwords is asked for; others may be
    // set beside it.
    Expect(password && password->GetMode() & CDUIEditBox::kPassword, "the password is hidden");
    for (const char16_t* const control :
        { u"imagestatic_main_logo", u"editbox_NONAME1", u"editbox_NONAME2", u"button_login", u"combobox_NONAME1" })
        Expect(IsDrawn(login, control), "each part of the login window is drawn");
    SavePicture("1-login");
}

static Script SeeWorlds()
{
    static constexpr WindowId worlds = CFSelectWorldListDlg::kId;
    // Gathers what the login window says while it works, because each message is soon replaced by
    // the next.
    std::vector<std::u16string> told;
    ClickControl(CFLoginDlg::kId, u"button_login");
    co_await Until("the list of worlds",
        [&]
        {
            // Done inside the waiting condition, since that is asked repeatedly while the texts go
            // by. A text is added only if it differs from the last one, so a message that stays is
            // kept once.
            if (IsOpen(CFLoginDlg::kId))
                if (const auto text = TextOf(CFLoginDlg::kId, u"statictext_msg"); told.empty() || told.back() != text)
                    told.push_back(text);
            return IsOpen(worlds);
        });
    // Both messages must have been seen, in whatever order; others in between do no harm.
    for (const int32_t text : { 185, 203 })
        Expect(std::ranges::find(told, GetText_Notify(text)) != told.end(), "the login window tells how far it is");
    co_await Wait(1000);

    Expect(!IsOpen(CFLoginDlg::kId), "the login window goes");
    Expect(Contains(TextOf(CFNoticeAdminDlg::kId, u"colorstatic_message"), GetServer().GetConfig().notice),
        "the server's notice is shown");
    const Rect place = PlaceOf(worlds);
    // The window stands above the lower edge by three tenths of its height: 300 high on a screen
    // of 768, it takes 300 * 13 / 10 = 390, so its top is at 378 and 90 stay free below. The
    // division drops fractions, so the test must compute it in the same way.
    Expect(place.top == ui::ScreenSize().height - place.Height() * 13 / 10 &&
               std::abs(place.left + place.right - ui::ScreenSize().width) < 4,
        "the list of worlds is in its place");
    const auto* const list = Find<CDUIListBox>(worlds, u"listbox_SEVERLIST");
    // The server offers a single world, whose name is in the third column, as columns count from
    // 0.
    Expect(list && list->GetCount() == 1 && GetServer().GetConfig().world == list->GetItemText(0, 2),
        "the server's world is in the list");
    Expect(IsOffered(worlds, u"button_connection"), "the world can be entered");
    Expect(IsDrawn(worlds, u"listbox_SEVERLIST"), "the list is drawn");
    SavePicture("2-worlds");
    ClickControl(worlds, u"button_connection");
}

static Script SeeCharacters()
{
    static constexpr WindowId choice = CFSelectCharDlg::kId;
    const std::u16string& hero = GetServer().GetConfig().character;
    co_await Until("the choice of a hero", [] { return IsOpen(choice); });
    co_await Wait(2000);
    // The first of two pictures 700 milliseconds apart. If the hero breathes or moves, a small
    // part of the middle differs; 0.005 is little enough for that and still more than nothing.
    const platform::Image before = Look();
    co_await Wait(700);

    Expect(TextOf(choice, u"statictext_solname0") == hero, "the hero is in the first place");
    Expect(TextOf(choice, u"statictext_solname1").empty(), "the second place is free");
    // The label may hold more than the name, so the name only has to be in it.
    Expect(Contains(TextOf(choice, u"statictext_charname1"), hero), "his name is under him");
    Expect(TextOf(choice, u"statictext_servername") == GetServer().GetConfig().world, "the world's name is at the top");
    Expect(PartThatDiffers(before, Look(), kMiddle) > 0.005, "he moves");
    Expect(IsOffered(choice, u"button_select"), "he can enter the world");
    SavePicture("3-characters");
    ClickControl(choice, u"button_select");
}

static Script SeeLoading()
{
    // The loading screen is awaited first and looked at quickly, as it is there only until the
    // village is ready. A plain or empty screen would have few colours, hence the demand for more
    // than 20.
    co_await Until("the loading screen", [] { return pclClient->GetLoading().IsShown(); });
    co_await Wait(100);
    Expect(CountColours(Look(), kScreen) > 20, "the loading screen has a picture");
    SavePicture("4-loading");
    co_await Until("the village", IsInVillage);
}

// --- The village ---

static std::u16string CoordinatesShown() { return TextOf(CFMiniMapDlg::kId, u"statictext_myposition"); }

// Goes through the whole log and lets each later message replace the earlier, so the last place
// told remains. Empty if the client has told none yet. The game flag is asked for beside the type,
// so that only messages to the game server count.
static std::optional<HeroPos> LastPlaceTold()
{
    std::optional<HeroPos> last;
    for (const ReceivedMsg& msg : GetServer().GetLog())
        if (msg.game && msg.type == kRequestHeroPos)
            last = msg.Body<HeroPos>();
    return last;
}

static Script SeeVillage()
{
    co_await Wait(3000);
    Expect(CountColours(Look(), kLowerHalf) > 20, "there is ground under the hero");
    const Rect map = PlaceOf(CFMiniMapDlg::kId);
    // The window must touch the right edge exactly, while one pixel is allowed at the top.
    Expect(IsOpen(CFMiniMapDlg::kId) && map.right == ui::ScreenSize().width && map.top <= 1,
        "the small map is in its corner");
    Expect(!TextOf(CFMiniMapDlg::kId, u"statictext_mapname").empty(), "the village has a name");
    const ServerConfig& config = GetServer().GetConfig();
    // Holds only because he has not moved since he came in: the place is the one set in the
    // server's configuration. This has to run before the parts that make him walk.
    Expect(CoordinatesShown() == Format(u"%d, %d", config.x, config.y), "the small map tells where he stands");
    Expect(IsOpen(CFChatDlg::kId), "the chat is there");
    for (const WindowId front : { CFLoginDlg::kId, CFSelectWorldListDlg::kId, CFSelectCharDlg::kId })
        Expect(!IsOpen(front), "nothing of the front is left");

    // The log counts from the start of the server, so each request must have been sent exactly
    // once on the whole way in; a repeated one would show up here.
    for (const uint16_t request : { kRequestGameLogin, kRequestSelectChar, kRequestAllCharInfo })
        Expect(GetServer().CountReceived(request) == 1, "the server was asked once for the way in");
    SavePicture("5-village");
}

// A command chooses the channel of what follows it.
static Script SpeakByCommand()
{
    constexpr uint16_t request = ChatRequest::kType;
    // Counted before anything is typed, so the wait below sees this word and not an earlier one.
    const size_t said = GetServer().CountReceived(request);
    PressEnter();
    co_await Wait(300);
    Type("/say Good morning!");
    co_await Wait(300);
    PressEnter();
    co_await Until("the word on its way", [&] { return GetServer().CountReceived(request) > said; });
    std::u16string last;
    // Keeps the last chat message of the log, which is the one just sent. The text must come
    // without "/say ", which only chose the channel.
    for (const ReceivedMsg& msg : GetServer().GetLog())
        if (msg.game && msg.type == request)
            last = msg.Body<ChatRequest>()->GetText();
    Expect(last == u"Good morning!", "a command is not said aloud");
}

static Script WalkByKeys()
{
    // Each key alone, for a second: the hero goes somewhere else than before.
    const platform::Image before = Look();
    // For each key the place and the shown coordinates are noted anew, because he starts from
    // where the last key has left him.
    for (const char key : { 'w', 's', 'q', 'e' })
    {
        const Point start = OwnTile();
        const std::u16string coordinates = CoordinatesShown();
        HoldKey(key, true);
        // Waits for the first step before the time is measured, so a slow start does not shorten
        // the walk; a key that does nothing fails here.
        co_await Until(
            "a step", [&] { return OwnTile() != start; }, 5000);
        co_await Wait(1500);
        if (key == 'w')
        {
            // Compared only for the first key, with the picture from before the loop, and while
            // the key is still held, so that the ground is seen in motion.
            Expect(PartThatDiffers(before, Look(), kLowerHalf) > 0.1, "the ground moves under him");
            SavePicture("6-walking");
        }
        HoldKey(key, false);
        co_await Wait(1500); // the place is told once a second
        Expect(CoordinatesShown() != coordinates, "the small map follows him");
        const auto told = LastPlaceTold();
        // By now he has stood long enough for the last place to be told, so the server's knowledge
        // must match his tile exactly, not nearly.
        Expect(told && Point{ told->x, told->y } == OwnTile(), "the server knows where he is");
    }
    for (const char key : { 'a', 'd' })
    {
        // A reference to the living hero: the angle is copied before the key is pressed and read
        // again through it afterwards.
        const cltCharClient& self = *FindOwnChar();
        const float yaw = self.GetYaw();
        const Point place = OwnTile();
        HoldKey(key, true);
        co_await Wait(500);
        HoldKey(key, false);
        co_await Wait(100);
        // Turning is right only if both hold: the angle changed by more than a tenth, and the tile
        // is the same as before.
        Expect(std::abs(self.GetYaw() - yaw) > 0.1f && OwnTile() == place, "A and D turn him where he stands");
    }
}

static Script WalkByClick()
{
    const Point start = OwnTile();
    constexpr Point places[] = { { 620, 560 }, { 700, 520 }, { 620, 500 }, { 460, 500 }, { 512, 300 }, { 780, 440 } };
    // Each of the six points gets up to four tries, 24 in all, because people walk about and a
    // point that is taken now may be free on the next round.
    constexpr size_t patience = 4 * std::size(places);
    // The names of the windows open at the start; any difference later means that a click has
    // opened one, and Escape closes it before the next try.
    const std::string windows = NamesOfOpenWindows();
    Point goal = start;
    for (size_t i = 0; i < patience && OwnTile() == start; i++) // until one shows free ground
    {
        if (NamesOfOpenWindows() != windows) // somebody stepped before the mouse and talks
            PressEscape();
        const Point place = places[i % std::size(places)];
        PointAt(place);
        // What lies under the mouse is worked out by the client as it runs, so it needs a moment
        // after the mouse has moved.
        co_await Wait(200);
        const cltUnderMouseObject& under = pclClient->GetUnderMouse();
        // Goes on to the next point without clicking; the try still counts, so the loop ends even
        // if people stand everywhere.
        if (under.Character) // a click would talk to him
            continue;
        // Noted before the click, because the view moves with the hero and the same point on the
        // screen then shows another tile.
        goal = { under.TileX, under.TileY };
        ClickAt(place);
        co_await Wait(1000);
    }
    // The loop ends with his first step, which is not yet the goal; this waits for the whole way.
    co_await Until(
        "the hero's arrival where the mouse has clicked", [&] { return OwnTile() == goal; }, 20'000);
}

static Script WalkIntoWall()
{
    HoldKey('w', true);
    Point last = OwnTile();
    uint32_t since = pclClient->GetClock();
    // Each change of tile starts the count again, so the wait ends when he has stayed on one tile
    // for more than a second and a half with the key held. The tile and the time live outside the
    // condition, which is asked many times and must remember them.
    co_await Until("something that stops the hero",
        [&]
        {
            if (OwnTile() != last)
                since = pclClient->GetClock();
            last = OwnTile();
            return pclClient->GetClock() - since > 1500;
        });
    HoldKey('w', false); // a passer-by in his way may go on
    // Counted after the key is let go, so that what was sent on the walk does not matter; in the
    // two seconds that follow the number may not grow.
    const size_t told = GetServer().CountReceived(kRequestHeroPos);
    co_await Wait(2000);
    Expect(OwnTile() == last, "without a key he stands");
    Expect(GetServer().CountReceived(kRequestHeroPos) == told, "who stands sends nothing");
    const int32_t map = pclClient->GetMapManager().GetCurrentMapIndex();
    // Being stopped is not enough: the tile on which he came to rest must itself be free to stand
    // on.
    Expect(!cltMapCommon::IsBlockedCell(last.x, last.y, map, false), "he is not in the wall");
}

SCRIPT(road)
{
    // Each part begins on the screen that the one before has left: the login fills in the account,
    // the worlds press its button, and so on into the village. None of them can be left out or run
    // alone.
    co_await SeeLogin();
    co_await SeeWorlds();
    co_await SeeCharacters();
    co_await SeeLoading();
    co_await SeeVillage();
    co_await SpeakByCommand();
    co_await WalkByKeys();
    co_await WalkByClick();
    co_await WalkIntoWall();
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
