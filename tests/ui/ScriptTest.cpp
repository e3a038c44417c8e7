// Dialogs whose behaviour stands in a script.
#include "platform/Script.h"

#include "present/managers/CutSceneManager.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"
#include "ui/CutSceneDlg.h"
#include "ui/NkSqRat.h"
#include "ui/ScriptSampleDlg.h"

#include <gtest/gtest.h>

// Counts its windows in "opened". The click in the first window hides control 11 and keeps a
// handle to it; the click in the second shows control 11 and then uses the old handle. The call on
// the missing control 99 comes before the visible change, so that change also proves that the
// script went on after it. The endless loop stands behind LoadDDFEnd, when the window is already
// built.
static constexpr std::string_view kScript = R"(
::ScriptSampleDlg <- {
    opened = 0
    kept = null
    function Init(dialog, id) {
        opened++;
        dialog.LoadDDFStart("DUI/Test/Sample.ddf");
        dialog.CreatePopupDialog(id, "dialog_sample");
        dialog.CreateControl(10, "button_hide").SetCornerPosition(eDUIAnchor.SC_NONE);
        dialog.CreateControl(11, "statictext_%d");
        dialog.LoadDDFEnd();
        do {} while (true); // is stopped
    }
    function MsgCallbackEvent(event, control, dialog) {
        if (event != EVENT_DUI_BUTTON_CLICKED)
            return;
        dialog.GetControl(99).SetVisible(true); // there is none
        dialog.GetControl(11).SetVisible(opened == 2);
        if (opened == 1)
            kept = dialog.GetControl(11);
        kept.SetVisible(false); // of the first window, which is gone in the second
        kept.SetVisible.call(dialog, false); // another class's
        dialog.LoadDDFEnd.call(kept);
        dialog.title = "cannot be set";
    }
}
)";

TEST(Scripts, BuildAndRunADialog)
{
    NkSqRat::Destroy(); // another test's scripts have run
    UiClient client;
    // The numbers and names must match the CreateControl calls in the script, which look these
    // controls up in the layout.
    const ControlBinding controls[] = { Unnamed<CDUIButton>(10, u"button_hide"),
        Unnamed<CDUIStatic>(11, u"statictext_%d") };
    client.folder.Install(u"DUI/Test/Sample.ddf",
        WriteLayout({ .file = u"DUI/Test/Sample.ddf", .dialog = u"dialog_sample", .controls = controls }));
    client.folder.Install(Format(u"LANG/%s/Script/Dialog/ScriptSampleDlg.nut", GetLanguageFolder()), kScript);

    for (const bool shown : { false, true }) // the file runs once, Init each time
    {
        client.OpenDialog(ScriptSampleDlg::kId);
        const CDialogInterface* const dialog = client.GetDialog(ScriptSampleDlg::kId);
        ASSERT_TRUE(dialog);
        const CDUIControl* const button = dialog->FindControl(10);
        ASSERT_TRUE(button) << "the module for scripts is missing";
        // The script hears of this click through MsgCallbackEvent, and the visibility of control
        // 11 tells how far it came.
        client.Click({ dialog->GetX() + button->GetX() + 5, dialog->GetY() + button->GetY() + 5 });
        EXPECT_EQ(dialog->FindControl(11)->GetVisible(), shown);
        EXPECT_TRUE(dialog->IsVisible());
        client.CloseDialog(ScriptSampleDlg::kId);
        // Closing only queues the dialog. It must be gone before the next round, or the script's
        // kept handle would not outlive its control.
        client.Dialogs().CloseQueuedDialogs();
    }
    NkSqRat::Destroy();
}

// The player stands still as long as one plays, so each must come to an end, however badly it is written.
TEST(Scripts, PlayScenesToTheirEnd)
{
    // The manager is made by a call of its own, because each case has to install its script and
    // its table of scenes first.
    struct SceneClient : UiClient
    {
        void LoadScenes() { pclCutScenes = MakeOwned<CutSceneManager>(); }
    };
    // The last number is how many clicks the scene lasts. With two pages, the first click makes
    // page 1 and the second makes it 2 and ends the scene. A scene without a handler, or with one
    // that fails, ends at the first click, and one that cannot start needs none.
    const struct
    {
        const char* what;
        std::string_view script;
        int32_t clicks;
    } cases[] = {
        { "two pages",
            "::scene <- { page = 0, function Init(scene, dialog, id) { ::Build(dialog, id); }"
            "function Start(scene) { scene.m_dlg.GetControl(11).SetVisible(true); }"
            "function MsgCallback(event, control, scene) {"
            "    if (event == EVENT_DUI_BUTTON_CLICKED && ++page == 2) scene.End(); } }",
            2 },
        { "hears nothing", "::scene <- { function Init(scene, dialog, id) { ::Build(dialog, id); } }", 1 },
        { "fails at each click",
            "::scene <- { function Init(scene, dialog, id) { ::Build(dialog, id); }"
            "function MsgCallback(event, control, scene) { scene.Stop(); } }",
            1 },
        { "is called otherwise", "::other <- { function Init(scene, dialog, id) { ::Build(dialog, id); } }", 0 },
        { "ends at once", "::scene <- { function Init(scene, dialog, id) { scene.End(); } }", 0 },
        { "does not compile", "::scene <- {", 0 },
    };
    // Stands before every case's script in the same file, so where the rest does not compile, this
    // function is not defined either.
    constexpr std::string_view build = "::Build <- function(dialog, id) { dialog.LoadDDFStart(\"DUI/Test/Scene.ddf\");"
                                       "dialog.CreatePopupDialog(id, \"dialog_scene\");"
                                       "dialog.CreateControl(11, \"statictext_words\"); dialog.LoadDDFEnd(); };\n";
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.what);
        // Scripts put their tables into the root of a shared machine. Without this, "is called
        // otherwise" would find the ::scene of the case before it.
        NkSqRat::Destroy();
        SceneClient client;
        const ControlBinding controls[] = { Unnamed<CDUIStatic>(11, u"statictext_words") };
        client.folder.Install(u"DUI/Test/Scene.ddf",
            WriteLayout({ .file = u"DUI/Test/Scene.ddf", .dialog = u"dialog_scene", .controls = controls }));
        client.folder.Install(Format(u"LANG/%s/Script/CutScene/scene.nut", GetLanguageFolder()),
            std::string(build) + std::string(c.script));
        // The fields are divided by tabs. The row starts with the number that PlayById asks for
        // and ends with the name shared by the script file and its table.
        client.folder.InstallWide(u"LANG/All/CutScenes.ndt",
            u"//\r\n<data>\r\nheadings\r\n3\tmeadow\tENTER_MAP\t-1\t-1\t-1\t0\t0\t0\t0\t-1\t0\tscene\r\n<end>\r\n");
        client.LoadScenes();
        client.GetCutScenes().PlayById(3);
        int32_t clicks = 0;
        // The limit of five lies above every expected count, so a scene that never ends fails the
        // comparison below instead of hanging the test.
        for (; clicks < 5 && client.GetCutScenes().IsPlaying(); clicks++)
        {
            // Gives the scene a frame to open its window or go on before the window is looked up.
            client.Frame();
            const CDialogInterface* const dialog = client.GetDialog(CutSceneDlg::kId);
            ASSERT_TRUE(dialog && dialog->IsVisible());
            client.Click({ dialog->GetX() + dialog->GetWidth() / 2, dialog->GetY() + dialog->GetHeight() / 2 });
        }
        EXPECT_EQ(clicks, c.clicks);
    }
    NkSqRat::Destroy();
}

// Each of these damaged the program's memory, filled it, or never came to an end.
TEST(Scripts, HarmNothing)
{
    const auto often = [](std::string_view text, int32_t count)
    {
        std::string out;
        while (count-- > 0)
            out += text;
        return out;
    };
    // The machine's print function is a lambda without captures, so what it collects has to be
    // static.
    static std::string said;
    // Each source must end in a way that leaves words in "said": a refusal, a stop, or its own
    // "fine". They try too many arguments, endless loops, a list cleared while it is sorted, deep
    // nesting and unbounded memory.
    const std::string cases[] = {
        "local f = function(...) {}; f.acall(array(20000, 0x41414141))",
        "newthread(function(...) {}).call(1, 2, 3, 4, 5, 6, 7, 8, 9)",
        "setdebughook(null); while (true) { }",
        "compilestring(\"while(true) { }\")()",
        "local a = array(500, 1); a.sort(function(x, y) { a.clear(); return x <=> y }); print(\"fine\")",
        "local a = []; for (local i = 0; i < 1000000; i++) a = [a]",
        "local a = null; for (local i = 0; i < 1000000; i++) { local b = a; a = @() b }",
        "array(300000000)",
        "local s = \"x\"; while (true) s += s",
        often("(", 500'000),
        "local x = " + often("typeof ", 30'000) + "1; print(\"fine\")",
        "local a; " + often("a=", 120'000) + "1; print(\"fine\")",
    };
    for (const std::string& source : cases)
    {
        // Some sources are hundreds of thousands of characters long, so only their beginning goes
        // into a failure report.
        SCOPED_TRACE(source.substr(0, 60));
        said.clear();
        // Every source gets a new machine, so that what one leaves behind cannot decide how the
        // next one ends.
        const auto machine = platform::script::MakeMachine([](const char* text) { said += text; });
        ASSERT_TRUE(machine);
        machine->Run(source, "attack");
        EXPECT_NE(said, "") << "it was neither refused nor stopped, nor did it end well";
    }
}
