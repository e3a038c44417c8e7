// What an internet café gives its guests.
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDialogInterface.h"

// Has no behaviour beyond its layout; the close button runs the inherited CloseDialog.
class CFPCRoomInfoNoticeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 443 };

    const DialogLayout& Layout() const override;
};

const DialogLayout& CFPCRoomInfoNoticeDlg::Layout() const
{
    using D = CFPCRoomInfoNoticeDlg;
    static constexpr const char16_t* numbers[] = { u"1", u"2" };
    // One binding covers two pictures: Each puts the strings of numbers in place of %s, giving
    // imagestatic_bg1 and imagestatic_bg2.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(10652, u"imagestatic_bg%s", Each{ numbers }, kNoMouse),
        Unnamed<CDUIColorStatic>(10655, u"pcroominfo"),
        On<&D::CloseDialog>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PCRoomInfoNotice/DLG_PCRoomInfoNotice.ddf",
        .dialog = u"dialog_PCRoomInfoNotice",
        .controls = controls,
        .hidden = true };
    // Returned by reference, so the layout and its tables have to be static.
    return layout;
}
REGISTER_DIALOG(CFPCRoomInfoNoticeDlg, CFPCRoomInfoNoticeDlg::kId);
