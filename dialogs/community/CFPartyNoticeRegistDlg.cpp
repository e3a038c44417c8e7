// A notice for the board of those who look for company, typed in a window of its own.
#include "core/WindowIds.h"
#include "dialogs/community/CFPartyNoticeDlg.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"

class CFPartyNoticeRegistDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kPartyNoticeRegistWindow;

    const DialogLayout& Layout() const override;

private:
    void OnCreate() override;
    void DrawHookAfter(int32_t x, int32_t y) override;
    void Post();

    CDUIEditBox* text;
    bool isEdited = false; // the hint is gone
};

const DialogLayout& CFPartyNoticeRegistDlg::Layout() const
{
    using D = CFPartyNoticeRegistDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3470, u"statictext_title", kLineCentre),
        Bind<&D::text>(3471, u"edit_explain", InterfaceText(2027)),
        Unnamed<CDUIButton>(3472, u"button_regist", Click<&D::Post>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PartyNotice/DLG_PartyNoticeRegist.ddf",
        .dialog = u"dialog_TPartyNoticeRegist",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFPartyNoticeRegistDlg, CFPartyNoticeRegistDlg::kId);

void CFPartyNoticeRegistDlg::OnCreate()
{
    constexpr int32_t longest = 63;
    ScalePosition(*this);
    KeepOnScreen();
    text->SetMaxLength(longest);
}

// The hint goes as soon as the player wants to write.
void CFPartyNoticeRegistDlg::DrawHookAfter(int32_t, int32_t)
{
    if (GetFocusControl() == text && !std::exchange(isEdited, true))
        text->ClearText();
}

void CFPartyNoticeRegistDlg::Post()
{
    if (!isEdited)
        return;
    if (const std::u16string words = text->GetText(); words.size() > 1)
        PostPartyNotice(words);
    CloseDialog();
}
