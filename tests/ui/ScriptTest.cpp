// Dialogs whose behaviour stands in a script.
#include "tests/ui/UiClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIStatic.h"
#include "ui/NkSqRat.h"
#include "ui/ScriptSampleDlg.h"

#include <gtest/gtest.h>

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
        client.Click({ dialog->GetX() + button->GetX() + 5, dialog->GetY() + button->GetY() + 5 });
        EXPECT_EQ(dialog->FindControl(11)->GetVisible(), shown);
        EXPECT_TRUE(dialog->IsVisible());
        client.CloseDialog(ScriptSampleDlg::kId);
        client.Dialogs().CloseQueuedDialogs();
    }
    NkSqRat::Destroy();
}
