// One test for every dialog: a dialog that registers itself is in it, without a further line here. Its layout is
// written from its own table of controls; then a player comes who tries everything.
#include "core/Utf.h"
#include "demo/interface/LayoutWriter.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "game/common/Language.h"
#include "tests/dialogs/AllWindows.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIControl.h"

#include <gtest/gtest.h>

#include <map>
#include <optional>

using namespace platform;

namespace
{
    // A window as another hand may have drawn it: lists have room for one row, and many a control is missing.
    std::string Redrawn(std::string_view layout)
    {
        constexpr int32_t height = 5, oftenMissing = 4;
        std::string redrawn;
        int32_t number = 0;
        // A line goes with its line break; text behind the last break is dropped.
        for (size_t end; (end = layout.find('\n')) != layout.npos; layout.remove_prefix(end + 1))
        {
            std::string line(layout.substr(0, end + 1));
            // Lines that begin with dialog are kept and not counted; of the others the 4th, 8th,
            // 12th and so on are left out.
            if (!line.starts_with("dialog") && ++number % oftenMissing == 0)
                continue;
            if (line.starts_with("listbox"))
            {
                // Goes past five commas and replaces the field behind them: in
                // "listbox,a,b,c,d,200,e" the 200 becomes 20.
                size_t at = 0;
                for (int32_t field = 0; field < height; field++)
                    at = line.find(',', at) + 1;
                line.replace(at, line.find(',', at) - at, "20");
            }
            redrawn += line;
        }
        return redrawn;
    }

    class Player
    {
    public:
        Player(UiClient& client, bool isRedrawn) : client(client), isRedrawn(isRedrawn) {}

        // Opens the dialog, and the layouts that it and its parts ask for come to be.
        CDialogInterface* Open(WindowId id)
        {
            client.OpenDialog(id);
            CDialogInterface* dialog = client.GetDialog(id);
            // Each round installs what the dialog and its parts ask for, and after any news closes
            // and opens it again, since the parts it then makes may ask for more. It ends because
            // Install reports news only for a longer text than it knew.
            for (bool added = true; added;)
            {
                // Without its layout a dialog does not open, so there is none to ask; then a fresh
                // one is made from the registry to learn the layout.
                added = dialog ? InstallLayouts(*dialog) : InstallLayoutOf(id);
                if (!added)
                    break;
                client.Dialogs().LeaveGame({}); // some are else only hidden
                client.Dialogs().CloseQueuedDialogs();
                client.OpenDialog(id);
                dialog = client.GetDialog(id);
            }
            return dialog;
        }

        void TryEverything(WindowId id, bool sayYes)
        {
            // The dialog is looked up anew for each control, as the last one tried may have closed
            // it; Shown brings it back. The walk ends behind the last control or when the dialog
            // does not open.
            for (int32_t i = 0; CDialogInterface* const dialog = Shown(id); i++)
            {
                const CDUIControl* const control = ControlAt(*dialog, i);
                if (!control)
                    return;
                const CDUIDialog* const owner = control->GetDialog();
                if (!control->GetVisible() || control->GetWidth() < 1)
                    continue;
                SCOPED_TRACE(ToUtf8(control->GetName()));
                // The middle of the control on the screen, reckoned from the window that owns it,
                // which may be a part of the dialog: owner at 100, control at 20 and 40 wide give
                // 140.
                TryControl({ owner->GetX() + control->GetX() + control->GetWidth() / 2,
                    owner->GetY() + control->GetY() + control->GetHeight() / 2 });
                client.AnswerQuestion(sayYes);
                client.Frame();
            }
        }

    private:
        bool InstallLayouts(const CDialogInterface& dialog)
        {
            bool added = Install(dialog.Layout());
            for (int32_t i = 0; i < dialog.GetChildCount(); i++)
                if (const auto* const child = dynamic_cast<const CDialogInterface*>(dialog.GetChildDialog(i)))
                    added |= InstallLayouts(*child);
            return added;
        }
        bool InstallLayoutOf(WindowId id)
        {
            bool added = false;
            Registered<DialogEntry>::ForEach(
                [&](const DialogEntry& entry)
                {
                    // Both ends of a range belong to it. The dialog made here lives to the end of
                    // its statement, long enough for Install to read the layout.
                    for (const IdRange& range : entry.ids)
                        if (id.value >= range.first && id.value <= range.last)
                            added = Install(entry.make()->Layout());
                });
            return added;
        }
        bool Install(const DialogLayout& layout)
        {
            if (!layout.file)
                return false;
            const std::u16string file = Format(layout.file, GetLanguageFolder());
            const std::string text = isRedrawn ? Redrawn(WriteLayout(layout)) : WriteLayout(layout);
            std::string& known = files[file][layout.dialog];
            if (text.size() <= known.size()) // two windows may share a layout, of which one uses less
                return false;
            known = text;
            // One file can hold several dialogs, so it is written anew from all that are known for
            // it, not from the one that has just come.
            std::string whole;
            for (const auto& dialog : files[file])
                whole += dialog.second;
            client.folder.Install(file, whole);
            return true;
        }

        CDialogInterface* Shown(WindowId id)
        {
            CDialogInterface* const dialog = client.GetOrOpenDialog(id);
            if (dialog && !dialog->IsVisible())
                dialog->Show();
            return dialog;
        }
        void TryControl(Point point)
        {
            // The pointer moves first and a frame passes, so that the control can notice it before
            // the click. Escape comes last, as it may close the window.
            client.Mouse(WM_MOUSEMOVE, point);
            client.Frame();
            client.Mouse(WM_LBUTTONDOWN, point);
            client.Mouse(WM_LBUTTONUP, point);
            client.Type(u"7");
            client.Frame();
            client.Mouse(WM_LBUTTONDBLCLK, point);
            client.Mouse(WM_LBUTTONUP, point);
            client.Mouse(WM_RBUTTONDOWN, point);
            client.Mouse(WM_RBUTTONUP, point);
            client.Mouse(WM_MOUSEWHEEL, point, -120);
            client.Key(VK_DOWN);
            client.Type(u"\r");
            client.Key(VK_RETURN);
            client.Key(VK_ESCAPE);
        }

        UiClient& client;
        bool isRedrawn;
        std::map<std::u16string, std::map<std::u16string, std::string>> files; // by file and dialog
    };
}

enum class Game
{
    Empty,
    Filled,
    Redrawn, // the same with other layouts
};

class AllDialogs : public testing::TestWithParam<Game>
{
};

TEST_P(AllDialogs, LiveThroughEverythingThatAPlayerTries)
{
    UiClient client;
    std::optional<SmallModel> model;
    if (GetParam() != Game::Empty)
        model.emplace(client);
    const bool isRedrawn = GetParam() == Game::Redrawn;
    Player player(client, isRedrawn);
    client.folder.InstallWide(
        LanguagePath(u"Font/FontInfo.ndt"), u"// none\r\n<data>\r\n<end>\r\n"); // else each window looks for it anew
    // The box for questions comes first, for its layout must be there before any control asks
    // something.
    player.Open(CFMsgBoxDlg::kId);
    for (const WindowId id : AllWindowIds())
    {
        SCOPED_TRACE(id.value);
        CDialogInterface* dialog = player.Open(id);
        if (!dialog)
        {
            ADD_FAILURE() << "did not open";
            continue;
        }
        // Every named row of the table must have its control, of the right kind; a row with count
        // 3 and id 10 stands for 10, 11 and 12. Redrawn layouts lack controls on purpose.
        for (const ControlBinding& line : dialog->Layout().controls)
            for (int32_t i = 0; !isRedrawn && line.name && i < line.count; i++)
            {
                const CDUIControl* const control = dialog->FindControlOfKind(line.id + i, line.type);
                EXPECT_TRUE(control && !control->IsSkipDraw()) << ToUtf8(line.name);
            }
        dialog->Show();
        client.Frame();

        player.TryEverything(id, true);
        player.TryEverything(id, false);
        client.Frame(2'000);
        client.Frame(2'000);
        // The pointer from above may be stale after all that was tried, so it is fetched again.
        if ((dialog = client.GetDialog(id)))
            dialog->Hide();
        client.Frame();
        client.CloseDialog(id);
        client.Frame();
        client.Dialogs().CloseQueuedDialogs();
        client.Frame();
    }
}

INSTANTIATE_TEST_SUITE_P(Game, AllDialogs, testing::Values(Game::Empty, Game::Filled, Game::Redrawn),
    [](const auto& game) {
        return game.param == Game::Empty ? "Empty" : game.param == Game::Filled ? "Filled" : "Redrawn";
    });

TEST(Dialogs, DoNotOpenWithoutTheirLayout)
{
    UiClient client;
    // No layout is installed here. A window may open if it names no file; && asks for the dialog
    // only after it has opened.
    for (const WindowId id : AllWindowIds())
        EXPECT_FALSE(client.OpenDialog(id) && client.GetDialog(id)->Layout().file) << id.value;
    client.Frame();
}
