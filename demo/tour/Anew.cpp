/*
 * Checks whether an open window still shows what it would show after a refresh or after being
 * closed and opened again. The Note functions keep the player's latest step in a shared record,
 * and NoteOpened, called once per pass, credits that step to each window that has newly appeared.
 * AskAnew freezes the clicks at a picture, and CompareAnew later starts the trials from them. A
 * trial takes the Face of a window before and after, sets aside what changes by itself or comes
 * back with the player's clicks, and logs the rest.
 */
#include "demo/tour/Anew.h"

#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/Guild.h"
#include "demo/server/Points.h"
#include "demo/server/SquadRules.h"
#include "demo/tour/Face.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Trial.h"
#include "game/PlayerNews.h"
#include "game/cltClient.h"
#include "game/community/GuildRecord.h"
#include "net/GameMsg.h"
#include "net/records/Mercenaries.h"
#include "net/records/PersonState.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDialogInterface.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <map>
#include <set>
#include <vector>

namespace demo
{
    namespace
    {
        // One step that led to a window. The kind decides which fields count: a click uses the
        // dialog, the place and the earlier clicks, a key its letter, a person his name. None
        // means that the step is not known.
        struct Way // to a window
        {
            enum Kind
            {
                None,
                Click,
                Key,
                Person,
            } kind = None;
            bool right = false;
            WindowId dialog; // that was clicked; none: the world
            Point place;     // there
            char letter = 0;
            std::u16string name;
            uint32_t pass = 0;
            size_t earlier = 0; // clicks in that dialog
        };

        bool isOn = false, isAsked = false;
        std::string picture;
        uint32_t pass = 0;
        Way last;
        std::map<WindowId, Way> ways;
        std::map<WindowId, std::vector<Way>> clicks, clicksThen; // since it was opened; ... until the picture
        std::set<WindowId> open;
    }

    void SetAnew(bool on) { isOn = on; }

    void AskAnew(const char* name)
    {
        // Inside a trial nothing is asked for, so a trial cannot start further trials.
        isAsked = isOn && !IsTrial();
        picture = name;
        // A copy, because clicks made after the picture must not be repeated when the window is
        // brought back to the state it had there.
        clicksThen = clicks;
    }

    // --- How it was opened -------------------------------------------------------------------------------------------

    void NoteClick(Point point, bool right)
    {
        if (!isOn)
            return;
        // If no dialog lies under the point, this is all that is kept: the dialog stays empty and
        // the place is counted from the corner of the world.
        last = { .kind = Way::Click, .right = right, .place = point, .pass = pass };
        const CDUIDialog* dialog = pclClient->GetDUIManager().GetResourceManager().GetDialogAt(point);
        // A click on an attached child counts for the window that carries it, since
        // FindOpenWindows lists only such windows.
        while (dialog && dialog->IsAttachedChild())
            dialog = dialog->GetParent();
        if (!dialog)
            return;
        last.dialog = dialog->GetDialogId();
        // Kept relative to the dialog, so that the click can be repeated wherever the dialog opens
        // next. With the dialog at 300, 200 a click at 340, 250 is kept as 40, 50.
        last.place = { point.x - dialog->GetX(), point.y - dialog->GetY() };
        // Counted before the click itself is added: the third click in a dialog has two earlier
        // ones.
        last.earlier = clicks[last.dialog].size();
        clicks[last.dialog].push_back(last);
    }

    void NoteKey(char letter) { last = { .kind = Way::Key, .letter = letter, .pass = pass }; }

    // Writes the window's way directly instead of going through the last step. NoteOpened replaces
    // the way of each window it finds newly open, so this entry lasts only if it is made after
    // that pass.
    void NotePerson(const std::u16string& name, WindowId window, bool right)
    {
        ways[window] = { .kind = Way::Person, .right = right, .name = name };
    }

    static std::vector<WindowId> FindOpenWindows()
    {
        std::vector<WindowId> found;
        for (WindowId id{ 1 }; id.value <= cltDUIManager::kMaxId; id.value++)
            if (IsOpen(id) && !pclClient->GetDialog(id)->IsAttachedChild())
                found.push_back(id);
        return found;
    }

    // Compares the open windows with those of the pass before. A new one starts with no clicks and
    // gets the last step as its way. A window that was closed drops out of the set, so it counts
    // as new when it returns. Nothing is noted during a trial.
    void NoteOpened()
    {
        constexpr uint32_t soon = 100;
        if (!isOn || IsTrial())
            return;
        pass++;
        std::set<WindowId> now;
        for (const WindowId id : FindOpenWindows())
        {
            now.insert(id);
            if (open.contains(id))
                continue;
            clicks[id].clear();
            // A step explains a window only if it is less than 100 passes old. After a click noted
            // at pass 500, a window found at pass 599 is credited to it, one found at 600 gets an
            // unknown way.
            ways[id] = pass - last.pass < soon ? last : Way();
        }
        open = now;
    }

    // --- What the server may tell at any moment ----------------------------------------------------------------------

    static void ChangeThings(GamePeer& player)
    {
        constexpr int32_t bandages = 102;
        GamePeer::Bag bag = player.bag;
        bool isGone = false;
        // Begins behind the worn slots, so what the hero wears stays. Stacks are halved, 5
        // becoming 2, and of the single things only the first is removed: exchange returns false
        // just once.
        for (size_t slot = kWornSlots; slot < bag.size(); slot++)
            if (bag[slot].count > 1)
                bag[slot].count = int16_t(bag[slot].count / 2);
            else if (!bag[slot].IsEmpty() && !std::exchange(isGone, true))
                bag[slot].Init();
        PutInto(bag, MakeThing(bandages, 3));
        SetBag(player, bag);
    }

    static void UndressHero(GamePeer& player)
    {
        GamePeer::Bag bag = player.bag;
        const auto worn = std::ranges::find_if(bag, [](const cltItem& item) { return !item.IsEmpty(); });
        // If the first thing found lies behind the worn slots, nothing is worn. An empty bag
        // yields its end, which is also caught here before it is read. Without room for the thing,
        // the player's bag stays as it was.
        if (worn - bag.begin() >= kWornSlots || !PutInto(bag, *worn))
            return;
        worn->Init();
        SetBag(player, bag);
    }

    static void RaiseLevels(GamePeer& player)
    {
        for (int32_t place = 0; place < 9; place++)
            if (Fighter* const member = FindMember(player, place))
            {
                member->level++;
                member->skillPoints++;
                // Halved, but at least 1: a life of 1 would otherwise become 0.
                member->life = std::max(member->life / 2, 1);
                TellMember(player, place);
            }
    }

    // Lets an archer join if there is a place, empties place 1, then renames the member at place 2
    // and lets him change positions with the hero. The last part is left out if either of the two
    // is missing.
    static void ChangeSquad(GamePeer& player)
    {
        constexpr int32_t archer = 103;
        if (const int32_t place = Join(player, MakeFighter(archer, 4, 0)); place > 0)
            TellMember(player, place, 1);
        if (Fighter* const member = FindMember(player, 1))
        {
            *member = Fighter();
            TellMember(player, 1);
        }
        Fighter *const hero = FindMember(player, 0), *const other = FindMember(player, 2);
        if (!hero || !other)
            return;
        NewSolName name{ .place = 2 };
        name.name = other->name = u"Ottokar";
        std::swap(hero->position, other->position);
        TellMember(player, 0);
        TellMember(player, 2);
        player.Send(GAMEMSG_RESPONSE_SETSOLNAME, name);
    }

    static void GivePoints(GamePeer& player)
    {
        for (int16_t kind = 0; kind < 8; kind++)
        {
            int32_t& points = StateOf<Points>(player).amounts[size_t(kind)];
            // Each kind grows by its own amount, from 31 for kind 0 to 38 for kind 7, so kinds
            // shown in each other's place stand out. The message carries the new total, not the
            // increase.
            points += 31 + kind;
            player.Send(GAMEMSG_RESPONSE_BONUSPOINT, PointChange{ .kind = kind, .points = points });
        }
    }

    static void RaiseGuild(GamePeer& player)
    {
        if (!IsInLanterns(player))
            return;
        GuildRecord& guild = GetLanterns();
        guild.level++;
        guild.money += 7'654;
        guild.point += 321;
        LeadGuild(player);
    }

    // The changes a trial can let the server tell. RefreshAll applies them one after another and
    // compares after each, while CloseAndOpen applies them all before it looks. For money the
    // amount is 777 less half of what he has: with 10'000 that is 777 - 5'000 = -4'223.
    static constexpr struct
    {
        const char* name;
        void (*tell)(GamePeer& player);
    } kNews[] = { { "money", [](GamePeer& player) { ChangeMoney(player, 777 - player.money / 2); } },
        { "other things", ChangeThings }, { "less worn", UndressHero }, { "higher levels", RaiseLevels },
        { "another squad", ChangeSquad }, { "points", GivePoints }, { "a higher guild", RaiseGuild } };

    // --- Trials ------------------------------------------------------------------------------------------------------

    static void TellDifferences(
        WindowId id, const std::string& after, const Face& before, const Face& now, const std::set<std::string>& alive)
    {
        // A name may occur in only one of the two faces; the log then says "nothing" for the
        // other.
        const auto lookOf = [](const Face& face, const std::string& name)
        {
            const auto found = face.find(name);
            return found == face.end() ? "nothing" : found->second;
        };
        for (const std::string& name : FindDifferences(before, now))
            if (!alive.contains(name))
                TellOfTrial(Format("anew: %s, window %d, %s: %s\n  was %s\n  now %s", picture, id.value, after, name,
                    lookOf(before, name), lookOf(now, name)));
    }

    // Refreshes each open window, first as it is and then after each piece of news. A window that
    // kept up with the news by itself should look the same before and after.
    static Script RefreshAll()
    {
        const std::vector<WindowId> ids = FindOpenWindows();
        std::map<WindowId, Face> first;
        co_await Wait(600);
        for (const WindowId id : ids)
            first[id] = FaceOf(id);
        co_await Wait(400);
        std::map<WindowId, std::set<std::string>> alive; // what moves by itself
        // Two looks 400 ms apart, with nothing done in between: what differs now moves by itself
        // and is not reported later.
        for (const WindowId id : ids)
            alive[id] = FindDifferences(first[id], FaceOf(id));
        const auto refresh = [&](const std::string& after)
        {
            for (const WindowId id : ids)
                if (IsOpen(id))
                {
                    // Taken right before the refresh and with no wait between, so the difference
                    // comes from the refresh and not from the news.
                    const Face before = FaceOf(id);
                    pclClient->GetDialog(id)->Refresh();
                    TellDifferences(id, after, before, FaceOf(id), alive[id]);
                }
        };
        refresh("refreshed");
        for (const auto& news : kNews)
        {
            AskServer(news.tell);
            co_await Wait(1200);
            refresh(Format("refreshed after %s", news.name));
        }
        EndTrial();
    }

    static void Press(const Way& way)
    {
        const Rect dialog = PlaceOf(way.dialog); // the world begins at 0, 0
        const Point at{ dialog.left + way.place.x, dialog.top + way.place.y };
        way.right ? RightClickAt(at) : ClickAt(at);
    }

    // Repeats the step that opened a window. If that was a click in a dialog which is now closed,
    // the dialog is opened first in the same manner, and so on back. The depth is limited because
    // such a chain can lead in a circle.
    static Script OpenBy(WindowId id, int32_t depth = 0)
    {
        constexpr int32_t deepest = 4, patience = 15;
        const Way way = ways[id];
        if (depth > deepest)
            co_return;
        if (way.kind == Way::Person)
            co_await (way.right ? OpenMenuOf(way.name, id) : TalkTo(way.name, id));
        if (way.kind == Way::Key)
        {
            HoldKey(way.letter, true);
            co_await Wait(200);
            HoldKey(way.letter, false);
        }
        if (way.kind == Way::Click && way.dialog && !IsOpen(way.dialog))
        {
            co_await OpenBy(way.dialog, depth + 1);
            // Brings the dialog to the state in which the click was made: with two earlier clicks,
            // numbers 0 and 1 are repeated and the step itself follows. The smaller count is used
            // because the dialog's list may have been emptied since.
            for (size_t i = 0; i < std::min(way.earlier, clicksThen[way.dialog].size()); i++)
            {
                Press(clicksThen[way.dialog][i]);
                co_await Wait(400);
            }
        }
        // The repeated clicks may have opened the window already; another click could then do
        // something else.
        if (way.kind == Way::Click && !IsOpen(id))
            Press(way);
        for (int32_t i = 0; i < patience && !IsOpen(id); i++)
            co_await Wait(200);
    }

    // Once as it opens, and once with all that he has clicked there: tabs, rows, pages. What is as before in one of
    // both is right.
    static Script CloseAndOpen(WindowId id, bool withNews)
    {
        for (const auto& news : kNews)
            if (withNews)
                AskServer(news.tell);
        co_await Wait(1500);
        // This look and the next, 400 ms apart, show what changes without any doing. Both come
        // after the news, so its effect is in both.
        const Face first = FaceOf(id);
        co_await Wait(400);
        const Face before = FaceOf(id);
        const CDialogInterface* const dialog = pclClient->GetDialog(id);
        CDUIControl* const button = dialog ? dialog->FindEscapeButton() : nullptr;
        if (!button)
            EndTrial();
        // Closes the window through its own button's event, so the window's own handling of it
        // runs. The event goes to the dialog that holds the button, which need not be the window
        // itself.
        button->GetDialog()->SendEvent(EVENT_DUI_BUTTON_CLICKED, true, button);
        co_await Wait(600);
        co_await OpenBy(id);
        // If the noted way did not lead back, the window is shown directly, so that there is still
        // something to compare.
        if (!IsOpen(id))
            ShowDialog(id);
        co_await Wait(1000);
        const Face anew = FaceOf(id);
        for (const Way& way : clicksThen[id])
            if (IsOpen(id))
            {
                Press(way);
                co_await Wait(400);
            }
        co_await Wait(1000);
        std::set<std::string> right = FindDifferences(first, before);
        const std::set<std::string> unlikeAnew = FindDifferences(before, anew),
                                    unlikeClicked = FindDifferences(before, FaceOf(id));
        // Something that differs after opening but matches once the clicks are repeated is just
        // the player's choice. If he was on the second tab, the new window shows the first, and
        // his click brings back the second: that is not reported.
        for (const std::string& name : unlikeAnew)
            if (!unlikeClicked.contains(name))
                right.insert(name);
        TellDifferences(id, withNews ? "opened anew after news" : "opened anew", before, anew, right);
        EndTrial();
    }

    void CompareAnew()
    {
        constexpr int32_t often = 6; // for each window
        static std::map<WindowId, int32_t> times;
        // Takes the request back while reading it, so one picture leads to one round of trials.
        if (!std::exchange(isAsked, false) || !pclClient->IsInWorld())
            return;
        Try("refreshing", RefreshAll);
        for (const WindowId id : FindOpenWindows())
        {
            const CDUIControl* const button = pclClient->GetDialog(id)->FindEscapeButton();
            // The count is raised last, so a window without a usable escape button does not use up
            // its tries. The seventh time is the first to be left out.
            if (!button || !button->GetVisible() || !button->GetEnabled() || ++times[id] > often)
                continue;
            // The trial is checked again before each start, so that a process already inside one
            // does not begin the next.
            for (const bool withNews : { false, true })
                if (!IsTrial())
                    Try(Format("window %d", id.value), [=] { return CloseAndOpen(id, withNews); });
        }
    }
}
