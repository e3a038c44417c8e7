// The dungeons in which an event runs now.
#include "core/WindowIds.h"
#include "game/cltClient.h"
#include "game/common/ServerSeconds.h"
#include "game/event/cltPointEventInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/ListColumns.h"

// The list is a snapshot: Show builds it from the server's time at that moment, and nothing in
// this class renews it while the window stays open.
class CFPointeEventNoticeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kPointeEventNoticeWindow;

    const DialogLayout& Layout() const override;
    void Show() override;

private:
    // Set through the binding in Layout, so it can be used only once the controls have been bound.
    CDUIListBox* events;
};

const DialogLayout& CFPointeEventNoticeDlg::Layout() const
{
    using D = CFPointeEventNoticeDlg;
    static constexpr ListColumn columns[] = { { 285, kLineLeft } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(13902, u"statictext_title", kLineCentre),
        Bind<&D::events>(13903, u"listbox_eventlist", Columns(columns), kLetterBar),
        CloseButton(u"button_cose", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FPointEventNoticeDlg/DLG_PointEventNotice.ddf",
        .dialog = u"dialog_PointEventNoticeDlg",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFPointeEventNoticeDlg, CFPointeEventNoticeDlg::kId);

void CFPointeEventNoticeDlg::Show()
{
    CDialogInterface::Show();
    // The rows of the last opening would otherwise stay above the new ones.
    events->RemoveAllItems();
    for (const int32_t dungeon : pclClient->GetPointEvents().FindRunning(GetServerSeconds()))
    {
        CDUIListBoxItem row;
        // The dungeon's number itself goes into the text: 3 gives "3 던전 이벤트 중입니다."
        row.SetColumnText(0, Words(u"%d 던전 이벤트 중입니다.").WithValues(dungeon));
        events->AddItem(row);
    }
}
