/*
 * Shows notices one at a time and brings back those that a newer one has covered. ShowNotice puts
 * the notice on display onto the stack in covered, and Hide takes the newest from there and shows
 * it again. SetDisplay has to come before ShowNotice, which reads both of its settings. A notice
 * that hides by itself is never remembered; Action closes it when its time is over.
 */
#include "dialogs/notice/CFNotifyMsgDlg.h"

#include "engine/render/ModelLoading.h"
#include "game/cltClient.h"
#include "game/common/cltUrlManager.h"
#include "present/SceneHelpers.h"
#include "scenegraph/NiAVObject.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

const DialogLayout& CFNotifyMsgDlg::Layout() const
{
    using D = CFNotifyMsgDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(126, u"imagestatic_silverTile"),
        Bind<&D::title>(123, u"statictext_title", DT_CENTER | DT_VCENTER),
        Bind<&D::message>(124, u"editbox_message"),
        Bind<&D::web>(125, u"button_goweb", kHidden, Click<&D::OpenWebPage>),
        CloseButton(u"button_close", Click<&D::Hide>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/NotifyMsgDlg/DLG_NotifyMsg.ddf",
        .dialog = u"dialog_NotifyMsg",
        .controls = controls,
        .actionMs = 100,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFNotifyMsgDlg, CFNotifyMsgDlg::kId, Made::WithFirstNews);

// Constructor and destructor stand here because the header only declares NiAVObject, and the
// NiPointer member needs the full type to release its reference.
CFNotifyMsgDlg::CFNotifyMsgDlg() = default;
CFNotifyMsgDlg::~CFNotifyMsgDlg() = default;

void CFNotifyMsgDlg::OnCreate() { KeepOnScreen(); }

void CFNotifyMsgDlg::Show()
{
    // The address is cleared after showing, so a page has to be set once the window is open.
    SetVisible(true);
    SetWebAddress(nullptr);
}

void CFNotifyMsgDlg::ShowNotice(const char16_t* newTitle, const char16_t* body)
{
    constexpr size_t max = 511;
    SetWebAddress(nullptr);
    shownAt = pclClient->GetFrameCounter();
    // Both pointers must not be null, as strings are made of them. Comparison uses the cut text:
    // bodies that differ only after 511 characters count as the same notice.
    const Notice news{ newTitle, std::u16string(body).substr(0, max) };
    // A repeated notice leaves its old place in the stack, so it is not met twice on the way back.
    std::erase(covered, news);
    if (IsMeantVisible() && pclClient->IsInGame() && !shown.text.empty() && shown != news)
        covered.push_back(shown);
    // An empty text marks a notice that goes by itself; the next one then finds nothing to put on
    // the stack.
    shown = hidesByItself ? Notice() : news;
    ShowText(newTitle, news.text.c_str());
}

bool CFNotifyMsgDlg::HasJustTold() const
{
    constexpr uint32_t rounds = 300; // nine seconds
    // Unsigned difference, which stays right when the counter wraps round.
    return IsVisible() && pclClient->GetFrameCounter() - shownAt < rounds;
}

void CFNotifyMsgDlg::Hide()
{
    // Hidden before the next one is shown, or ShowNotice would take the notice just closed for a
    // covered one and stack it again.
    SetVisible(false);
    if (!pclClient->IsInGame())
        covered.clear();
    if (covered.empty())
        return;
    // Moved out of the vector first, because ShowNotice changes covered while it still reads these
    // strings.
    const Notice last = std::move(covered.back());
    covered.pop_back();
    // The returning notice has to be remembered in shown, and must not vanish by itself.
    hidesByItself = false;
    ShowNotice(last.title.c_str(), last.text.c_str());
}

void CFNotifyMsgDlg::ShowText(const char16_t* newTitle, const char16_t* body)
{
    constexpr size_t max = 1023;
    title->SetText(newTitle);
    message->SetText(std::u16string(body).substr(0, max));
    message->GetScrollBar().SetTrackPos(0);
    SetVisible(true);
    pclClient->GetDUIManager().ActivateDialog(this, displayMode == 0);
}

void CFNotifyMsgDlg::SetDisplay(uint8_t mode, bool byItself)
{
    displayMode = mode;
    hidesByItself = byItself;
}

void CFNotifyMsgDlg::Action()
{
    constexpr uint32_t rounds = 50;
    // At the pace of 300 rounds in nine seconds, 50 rounds are about one and a half seconds.
    if (!hidesByItself || pclClient->GetFrameCounter() - shownAt <= rounds)
        return;
    hidesByItself = false;
    Hide();
}

// --- Waiting ---

void CFNotifyMsgDlg::ShowLoading()
{
    // Detaches an earlier model before the pointer to it is overwritten, and centres the window.
    StopLoading();
    loading = LoadNif("NGimg\\DUI\\use_loading.nif");
    Attach3DObject(loading);
    StartControllers(loading);
    pclClient->GetDUIManager().ActivateDialog(this, displayMode == 0);
    const Size screen = ui::ScreenSize();
    SetNodePosition(loading, -screen.width / 2, -screen.height * 2 / 3);
}

void CFNotifyMsgDlg::StopLoading()
{
    CentreOnScreen();
    Detach3DObject(loading);
    loading = nullptr;
}

// --- A page in the browser ---

void CFNotifyMsgDlg::SetWebAddress(const char16_t* address)
{
    webAddress = address ? address : u"";
    web->SetVisible(!webAddress.empty());
}

void CFNotifyMsgDlg::OpenWebPage()
{
    constexpr int32_t shownNormally = 1;
    if (!webAddress.empty())
        pclClient->GetUrlManager().ShellOpen(webAddress.c_str(), shownNormally);
}
