// A picture that tells of an event for this one player.
#include "core/WindowIds.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDialogInterface.h"

namespace
{
    // Adds only a layout to CDialogInterface, so showing, hiding and closing are the base class's
    // work. The unnamed namespace keeps other source files from naming the type; they have to go
    // by the window id it is registered under.
    class CFPersonEventNoticeDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
    };
}

const DialogLayout& CFPersonEventNoticeDlg::Layout() const
{
    using D = CFPersonEventNoticeDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5464, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(5465, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIImageStatic>(5466, u"imagestatic_bg3", kNoMouse),
        Unnamed<CDUIImageStatic>(5467, u"imagestatic_bg4", kNoMouse),
        Unnamed<CDUIImageStatic>(5469, u"imagestatic_event", kHidden),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
    };
    // Static, like the table of controls it points to, because the caller gets a reference that
    // must outlive the call.
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/PersonEventNotice/DLG_PersonEventNotice.ddf",
        .dialog = u"dialog_PersonEventNotice",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFPersonEventNoticeDlg, kPersonEventNoticeWindow);
