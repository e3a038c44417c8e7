#include "fuzz/FuzzTarget.h"
#include "tests/ui/UiClient.h"
#include "ui/CDUIControl.h"
#include "ui/DdfLoader.h"

using namespace platform;

// A dialog with all that the layout file holds is drawn and clicked. It must be named "fuzz".
FUZZ_TARGET(Layout)
{
#ifdef FUZZ_PROGRAM
    static // its start takes longer than a run
#endif
        UiClient client;
    DdfLoader file;
    file.Parse({ reinterpret_cast<const char*>(data.data()), data.size() });

    CDialogInterface dialog;
    dialog.SetDialogId({ 1 });
    if (!file.CreateDialogAndFinish(&dialog, { 1 }, u"fuzz", nullptr))
        return;
    client.Frame();
    for (int32_t i = 0; i < std::min(dialog.GetControlCount(), 50); i++)
    {
        CDUIControl& control = *dialog.GetControl(i);
        control.SetCaptionText(u"Text");
        control.SetTipText(u"Tip");
        client.Click({ dialog.GetX() + control.GetX() + control.GetWidth() / 2,
            dialog.GetY() + control.GetY() + control.GetHeight() / 2 });
        client.Type(u"7\r");
    }
    client.Frame();
    client.Dialogs().CloseQueuedDialogs();
}
