// kestrovia-windows --data FOLDER --shots PICTURES [--size 1920x1080] [NAME...]: enters the village by itself, opens
// its windows with mouse and keys, one after the other or only the named ones, and saves a picture of each.
#include "client/Program.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/Tour.h"
#include "dialogs/community/CChattingMacroTexts.h"
#include "dialogs/event/CFRAttendEventDlg.h"
#include "dialogs/menu/CFMenuDlg.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "platform/Image.h"
#include "present/CNLoading.h"
#include "scenegraph/NiRenderer.h"
#include "tests/platform/SdlInput.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIListBox.h"
#include "ui/CDialogInterface.h"

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <string_view>
#include <vector>

namespace
{
    // Stays empty without --shots, which is how main notices that the option is missing.
    std::filesystem::path pictures;
    // Empty means all pictures. The views point into the program's arguments, which last as long
    // as main does.
    std::vector<std::string_view> wanted;

    // A dialog that exists but is hidden counts as not there. The clicks and the waiting for
    // awaited dialogs both rely on this.
    CDialogInterface* Find(int32_t id)
    {
        CDialogInterface* const dialog = pclClient->GetDialog(id);
        return dialog && dialog->IsVisible() ? dialog : nullptr;
    }

    // The middle of a control, or a place seen from its corner.
    Point PlaceOf(int32_t dialogId, int32_t controlId, Point inside = {})
    {
        const CDialogInterface* const dialog = Find(dialogId);
        const CDUIControl* const control = dialog ? dialog->FindControl(controlId) : nullptr;
        // A miss is logged and gives a default Point, which Click passes on; the tour itself
        // doesn't stop for it.
        if (!control)
            return LogError("windows: dialog %d does not show control %d", dialogId, controlId), Point();
        // The default Point means "the middle", so the very corner of a control can't be asked
        // for.
        if (inside == Point())
            inside = { control->GetWidth() / 2, control->GetHeight() / 2 };
        // A control's place counts from its dialog and the dialog's from the screen, so all three
        // parts are added up.
        return { control->GetDialog()->GetX() + control->GetX() + inside.x,
            control->GetDialog()->GetY() + control->GetY() + inside.y };
    }

    void Click(int32_t dialogId, int32_t controlId) { demo::ClickAt(PlaceOf(dialogId, controlId)); }

    constexpr int32_t kBag = 261, kBagIcons = 4581;
    // Ten places to a row, 46 pixels apart, the first one's middle at 22. Place 15 is column 5 of
    // row 1, so 252 across and 68 down.
    Point BagPlace(int32_t place) { return PlaceOf(kBag, kBagIcons, { 22 + place % 10 * 46, 22 + place / 10 * 46 }); }
    void RightClick(Point place)
    {
        MoveMouse(place.x, place.y);
        ClickMouse(place.x, place.y, SDL_BUTTON_RIGHT);
    }

    void PressEscape() { ::PressKey(SDL_SCANCODE_ESCAPE, SDLK_ESCAPE); }
    void PressEnter() { ::PressKey(SDL_SCANCODE_RETURN, SDLK_RETURN); }

    // Rows count from 0 at the top edge of the list, and scrolling isn't reckoned with. With rows
    // 20 high, row 3 is clicked 60 + 10 + 2 = 72 below that edge.
    void ClickRow(int32_t dialogId, int32_t listId, int32_t row)
    {
        const CDialogInterface* const dialog = Find(dialogId);
        const auto* const list = dialog ? dynamic_cast<CDUIListBox*>(dialog->FindControl(listId)) : nullptr;
        if (!list)
            return LogError("windows: dialog %d does not show list %d", dialogId, listId);
        demo::ClickAt({ dialog->GetX() + list->GetX() + 40,
            dialog->GetY() + list->GetY() + list->GetItemHeight() * row + list->GetItemHeight() / 2 + 2 });
    }

    // Opening alone may leave a dialog hidden, and Find would then miss it; hence the second look
    // and Show.
    void OpenShown(int32_t id)
    {
        if (CDialogInterface* const dialog = pclClient->GetOrOpenDialog(id); dialog && !dialog->IsVisible())
            dialog->Show();
    }
    void CloseAll(std::initializer_list<int32_t> ids)
    {
        for (const int32_t id : ids)
            pclClient->CloseDialog(id);
    }

    // People walk about: where one of that kind is now, or anybody for 0.
    Point FindPersonOnScreen(int32_t kind)
    {
        constexpr float near = 25; // farther off, houses may hide them
        const cltCharManager& characters = *pclClient->GetCharManager();
        // The first match in the order of the slots wins, not the nearest. If nobody fits, the
        // default Point comes back, and callers have to test for it.
        for (CharSlot slot{ 2 }; slot.value < cltCharManager::kUserSlots; slot.value++)
        {
            const cltCharClient* const one = characters.IsCharActive(slot) ? characters.GetChar(slot) : nullptr;
            if (!one || (kind && one->GetKind() != kind) ||
                (one->GetWorldPos() - characters.GetChar(kOwnSlot)->GetWorldPos()).Length() > near)
                continue;
            Point at;
            const NiPoint3 chest = one->GetWorldPos() + NiPoint3{ 0, 0, 1 };
            // Leaves a margin on every side; whoever stands in it is passed over and the next slot
            // is tried.
            const Rect middle{ 60, 100, pclClient->GetScreenWidth() - 200, pclClient->GetScreenHeight() - 200 };
            if (GetCurrentWorldManager()->WorldToScreen(chest, at.x, at.y) && middle.Contains(at))
                return at;
        }
        return {};
    }

    // With nobody in sight nothing is clicked. A step with an awaited dialog then simply tries
    // again later, when people have moved on.
    void ClickTownsman(int32_t kind)
    {
        if (const Point at = FindPersonOnScreen(kind); at != Point())
            demo::ClickAt(at);
    }
    void ClickGuard() { ClickTownsman(7002); } // he goes his rounds

    void LookUpFoxes() // as if some had been beaten
    {
        constexpr int32_t foxes = 301, lists = 4;
        // The entries are set before the book is shown, since ShowInfo is asked for this very
        // monster.
        for (int32_t list = 0; list < lists; list++)
            FindOwnPerson()->GetMonsterBook().Set(foxes, list, true);
        if (auto* const book = pclClient->GetOrOpenDialog<CFPGameInfoDlg>())
            book->ShowInfo(CFPGameInfoDlg::kMonsters, foxes, 0);
    }

    // One action and the wait after it. The action may run several times when a dialog is awaited,
    // so it must bear being repeated.
    struct Step
    {
        const char* name; // of its picture; steps without one belong to the next
        void (*act)();
        uint32_t look = 700; // milliseconds until the picture
        int32_t awaited = 0; // a dialog that has to come of it, at most three minutes later
    };
    // The order matters: many steps click in dialogs that earlier ones opened, and steps without a
    // name often prepare or tidy up. All of them run even if only some pictures are wanted; just
    // the saving is left out. A new step should therefore leave the screen as the next one expects
    // it.
    constexpr Step kSteps[] = {
        { nullptr, [] {}, 3000 },
        { "village", [] { CloseAll({ CFRAttendEventDlg::kId }); }, 1000 }, // the gifts of the month greet first
        { nullptr, PressEnter },
        { nullptr, [] { TypeText("Hello, is anybody here?"); } },
        { "chat-typing", [] {} },
        { "chat-lines",
            []
            {
                CChattingMacroTexts::Get().SetText(0, u"Follow me!");
                CChattingMacroTexts::Get().SetText(3, u"Who comes along into the barrow?");
            } },
        { nullptr,
            []
            {
                // Empties the same two lines, 0 and 3, that the step before filled. Whoever
                // changes one step has to change the other.
                for (const size_t slot : { 0, 3 })
                    CChattingMacroTexts::Get().SetText(slot, u"");
            } },
        { "chat-said", PressEnter, 1500 },
        { "menu-character", [] { Click(3, 35); } },
        { "menu-world", [] { Click(3, 36); } },
        { "menu-community", [] { Click(3, 37); } },
        { "menu-system", [] { Click(3, 38); } },
        { nullptr, [] { Click(3, 38); } },
        { "chat-filters", [] { Click(5, 87); } },
        { nullptr, PressEscape },
        { "options-graphics", [] { ::PressKey(SDL_SCANCODE_O, SDLK_o); }, 1200 },
        { "options-sound", [] { Click(18, 267); } },
        { "options-game", [] { Click(18, 268); } },
        { nullptr, PressEscape },
        { "bag", [] { RightClick(PlaceOf(106, 2183)); }, 1500 }, // the hero's card
        { "bag-explains", [] { MoveMouse(BagPlace(0).x, BagPlace(0).y); }, 1500 },
        { "bag-worn", [] { RightClick(BagPlace(0)); }, 1500 },
        { "bag-carrying",
            []
            {
                // The first click takes up what lies in place 2, and the pointer then carries it
                // over place 15. It is put down only by the click of the next step, so nothing may
                // come between the two.
                demo::ClickAt(BagPlace(2));
                MoveMouse(BagPlace(15).x, BagPlace(15).y);
            } },
        { "bag-moved", [] { demo::ClickAt(BagPlace(15)); }, 1500 },
        { "bag-question", [] { RightClick(BagPlace(13)); } }, // a pack
        { "pack", [] { Click(1, 10); }, 1500 },
        { "pack-taken", [] { Click(236, 4237); }, 1500 },
        { nullptr, PressEscape },
        { "world-map", [] { ::PressKey(SDL_SCANCODE_M, SDLK_m); }, 1200 },
        { "continent", [] { Click(169, 829); } },
        { nullptr, PressEscape },
        { "person-menu", [] { RightClick(FindPersonOnScreen(0)); }, 1000 },
        { "book-monsters", LookUpFoxes, 2500 },
        { "book-grounds", [] { Click(445, 7089); }, 1500 },
        { "book-villages", [] { Click(445, 7090); }, 1500 },
        { "book-people", [] { Click(445, 7091); }, 2500 },
        { nullptr, PressEscape },
        { "person", [] { ::PressKey(SDL_SCANCODE_V, SDLK_v); }, 1500 },
        { "points", [] { Click(140, 3084); } },
        { nullptr, PressEscape },
        { "skills", [] { OpenShown(144); }, 1200 },
        { "skills-monk", [] { ClickRow(144, 3152, 3); }, 1000 },
        { "skills-order", [] { Click(144, 3175); }, 800 },
        { nullptr, [] { Click(144, 3175); } },
        { "stones", [] { Click(144, 3149); }, 1200 },
        { "crafts", [] { Click(144, 3146); } },
        { nullptr,
            [] {
                CloseAll({ 144, 749 });
            } },
        { "formation", [] { OpenShown(149); }, 1500 },
        { "formation-chosen", [] { Click(149, 2837); }, 1000 },
        { "formation-changed", [] { Click(149, 2842); }, 1200 },
        { "formation-rest", [] { Click(149, 2844); }, 1200 },
        { nullptr, [] { CloseAll({ 149 }); } },
        { "buffs", [] { OpenShown(147); }, 1500 },
        { "buffs-listed", [] { Click(147, 11144); } },
        { nullptr, [] { CloseAll({ 147 }); } },
        { nullptr, [] { OpenShown(274); }, 1200 },
        { nullptr, [] { pclClient->GetSquadSelection()->Select(2); } },
        { "member", [] { pclClient->GetSquadSelection()->RefreshDialogs(2); }, 1200 },
        { "rename", [] { Click(274, 4981); } },
        { nullptr, [] { CloseAll({ 320 }); } },
        { "dismissal", [] { Click(274, 4914); }, 1500 },
        { "promotion", [] { Click(274, 4915); }, 1500 },
        { nullptr,
            [] {
                // Besides the dialog opened for the squad this closes 261, the bag (kBag).
                CloseAll({ 191, 274, 261 });
            } },
        { "hall", [] { pclClient->OpenDialog(250); }, 2500 },
        { nullptr, [] { Click(250, 4361); } },
        { "hall-question", [] { Click(250, 4400); }, 1000 },
        { "hall-waits", [] { Click(1, 10); }, 2000 },
        { "hall-details", [] { Click(250, 4403); }, 2000 },
        { nullptr,
            [] {
                CloseAll({ 250, 252 });
            } },
        { "office", [] { OpenShown(181); }, 1200 },
        { "office-chosen", [] { ClickRow(181, 1015, 1); }, 1500 },
        { nullptr, [] { CloseAll({ 181 }); } },
        { "guard-way", [] { FindOwnChar()->MoveToMapPos(1, 248, 261); }, 6000 },
        { "guard-offers", ClickGuard, 2500, 41 },
        { nullptr, [] { ClickRow(41, 2132, 0); }, 1500 },
        { "guard-talks", [] { Click(39, 2117); } },
        { "guard-asks", [] { Click(39, 2117); } },
        { "guard-thanks", [] { Click(39, 2117); }, 2500 },
        { "after-talk", [] { Click(39, 1); }, 2500 },
        { "smith-way", [] { ClickTownsman(7021); }, 6000 },
        { "smith", [] { ClickTownsman(7021); }, 4000, 127 },
        { "smith-item", [] { Click(127, 1234); } },
        { "smith-works", [] { Click(127, 1235); }, 500 },
        { "smith-done", [] {}, 1500 },
        { nullptr, [] { Click(127, 1); }, 1500 },
        { "tinker-way", [] { ClickTownsman(7022); }, 6000 },
        { "tinker", [] { ClickTownsman(7022); }, 4000, 693 },
        { "tinker-item", [] { Click(693, 12020); } },
        { "tinker-question", [] { Click(693, 11998); }, 1500 },
        { "tinker-done", [] { Click(1, 10); }, 1500 },
        { nullptr, [] { Click(693, 1); }, 1500 },
        { "leave", PressEscape },
        { nullptr, PressEscape },
    };
    // Index of the step at work. It reaches the size of the table only when the whole tour is
    // done, and main makes its exit code from that.
    size_t current = 0;
    // The clock when the current step acted, or 0 if it has yet to act. Arrive uses it before that
    // for its own wait at the login.
    uint32_t since = 0;
    bool arrived = false;

    bool IsWanted(const Step& step)
    {
        // Steps without a name pass as well, so a caller has to look at the name itself before
        // using it.
        return wanted.empty() || !step.name || std::ranges::find(wanted, step.name) != wanted.end();
    }

    // Takes the picture as the renderer holds it at this moment, so the step's wait must have been
    // long enough for the window to be drawn.
    void Save(const char* name)
    {
        const auto png = platform::EncodePng(NiRenderer::GetRenderer()->Capture());
        std::ofstream file(pictures / (std::string(name) + ".png"), std::ios::binary);
        file.write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
    }

    // Runs in each pass until the hero stands in the village: fills in the account, presses the
    // button once, then waits for the game.
    void Arrive()
    {
        constexpr int32_t login = 34, loginButton = 502;
        static bool clicked = false;
        const uint32_t now = pclClient->GetClock();
        if (Find(login) && !clicked)
        {
            demo::FillDemoAccount();
            // The wait counts from the pass that first sees the login. Seen at 5000, the button is
            // pressed in the first pass after 5800.
            if (!since)
                since = now;
            if (now - since > 800)
            {
                Click(login, loginButton);
                clicked = true;
            }
        }
        // Being in the game isn't enough, as the loading picture may still cover it. The pointer
        // is tested before it is asked.
        arrived = pclClient->IsGameEntered() && pclClient->GetLoading() && !pclClient->GetLoading()->IsShown();
        // Clears the time left from the login, or the first step would be taken for one that has
        // already acted.
        if (arrived)
            since = 0;
    }

    // Handed to RunProgram and called again and again while the game runs. It must never wait by
    // itself, or the game would stand still; it returns at once and goes on in a later pass. A
    // step acts in one pass, is left alone until its time is over, and then has its picture saved.
    void EachPass()
    {
        if (!arrived)
            return Arrive();
        if (current == std::size(kSteps))
            return;
        const Step& step = kSteps[current];
        const uint32_t now = pclClient->GetClock();
        if (!since)
        {
            step.act();
            since = now;
        }
        // The difference is unsigned, so it stays right even if the clock runs over and begins
        // again at 0.
        if (now - since < step.look)
            return;
        static uint32_t late = 0;
        // Without the awaited dialog the step acts again after each wait. With a look of 2500 that
        // makes at most 72 vain tries until late reaches 180,000; after the next one the tour goes
        // on, and the picture is saved regardless.
        if (step.awaited && !Find(step.awaited) && late < 180'000)
        {
            late += now - since;
            since = 0; // acts once more
            return;
        }
        // All steps share this sum, so the next awaited dialog must find it at 0 to get its full
        // three minutes.
        late = 0;
        // The name is tested first, because Save would otherwise make a string from a null
        // pointer.
        if (step.name && IsWanted(step))
            Save(step.name);
        since = 0;
        // The last step asks the program to end. Passes that still follow are stopped by the size
        // test above, before they read beyond the table.
        if (++current == std::size(kSteps))
            cltCommonLogic::RequestExit(true);
    }
}

int main(int argc, char** argv)
{
    // The process id gives each run a folder of its own, so two at a time don't mix their
    // settings.
    const std::filesystem::path user =
        std::filesystem::temp_directory_path() / ("kestrovia-windows-" + std::to_string(getpid()));
    // The list of arguments keeps bare pointers to the characters, so these strings must stay
    // unchanged and alive until RunProgram returns.
    std::string userOption = user.string(), size;
    std::vector<char*> arguments = { argv[0] };
    for (int i = 1; i < argc; i++)
    {
        const std::string_view argument = argv[i];
        // An option at the very end, without its value, falls through and is taken for a picture's
        // name. A lone "--shots" thus leaves the folder empty, and the usage is printed.
        if (argument == "--shots" && i + 1 < argc)
            pictures = std::filesystem::absolute(argv[++i]);
        else if (argument == "--size" && i + 1 < argc)
            size = argv[++i];
        else if (argument == "--data" && i + 1 < argc)
            arguments.insert(arguments.end(), { argv[i], argv[i + 1] }), i++;
        else
            wanted.push_back(argument);
    }
    if (pictures.empty())
        return std::fputs("kestrovia-windows --data FOLDER --shots PICTURES [--size 1920x1080] [NAME...]\n", stderr), 2;
    std::filesystem::create_directories(pictures);
    // "1920x1080" is cut at the x and becomes "Resolution: 1920 1080". Without an x no file is
    // written. This has to happen before the program starts and looks into its user folder.
    if (const size_t cross = size.find('x'); cross != std::string::npos)
    {
        std::filesystem::create_directories(user / "Config");
        std::ofstream(user / "Config" / "SoundConfig.dat")
            << "Resolution: " << size.substr(0, cross) << ' ' << size.substr(cross + 1) << "\n";
    }
    // Starts before the program, because its port goes into the arguments, and lives until main
    // ends, so it outlasts the game.
    const LoopbackServer server(OnFreePorts());
    std::string port = std::to_string(server.GetLoginPort());
    // Arrays instead of literals, since the arguments are pointers to characters that may be
    // changed.
    char userFlag[] = "--user", portFlag[] = "--login-port", launch[] = "ServerAutoRun_1_0";
    arguments.insert(arguments.end(), { userFlag, userOption.data(), portFlag, port.data(), launch });
    RunProgram(int(arguments.size()), arguments.data(), EachPass);
    // Only after RunProgram has returned, when the game no longer needs the folder.
    std::filesystem::remove_all(user);
    // Gives 1 if the program ended before the last step was done.
    return current == std::size(kSteps) ? 0 : 1;
}
