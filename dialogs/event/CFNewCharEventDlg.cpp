// While the event for new heroes lasts, the way to the creation begins with an offer: one of the event's own kind, or
// any other.
#include "core/Utf.h"
#include "core/WindowIds.h"
#include "dialogs/event/CFNIFBackDlg.h"
#include "dialogs/login/CFCreateCharKindJobDlg.h"
#include "game/char/KindIndexHash.h"
#include "game/cltClient.h"
#include "game/event/cltEventSwitchTable.h"
#include "ui/CDUIButton.h"

// Show puts the event's scene behind the window and Hide puts the creation's back. Both buttons go
// out through Leave, so the scene has changed before the creation opens.
class CFNewCharEventDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kNewCharEventWindow;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;

private:
    enum Scene : int32_t // behind the window
    {
        kOfCreation = 3,
        kOfEvent = 8,
    };

    void OnCreate() override;
    void CreateOfEvent();
    void CreateAny();
    void Leave();
};

const DialogLayout& CFNewCharEventDlg::Layout() const
{
    using D = CFNewCharEventDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(570, u"button_createchar", Click<&D::CreateOfEvent>),
        Unnamed<CDUIButton>(571, u"button_creatediffchar", Click<&D::CreateAny>),
    };
    static constexpr DialogLayout layout = { .file = u"LANG/%s/DUI/Data/NewCharEvent/NewCharEvent.ddf",
        .dialog = u"dialog_newcharevent",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFNewCharEventDlg, CFNewCharEventDlg::kId);

void CFNewCharEventDlg::OnCreate()
{
    // Keeps the window 50 from the left and bottom edges: if it is 200 high on a screen of 768,
    // its top stands at 768 - 200 - 50 = 518.
    constexpr int32_t margin = 50;
    SetPosition(margin, pclClient->GetScreenHeight() - GetHeight() - margin);
}

void CFNewCharEventDlg::Show()
{
    if (auto* const scene = pclClient->GetDialog<CFNIFBackDlg>())
    {
        scene->Show();
        scene->SetBackground(kOfEvent);
        // A figure left by another screen would otherwise stand before the event's scene.
        scene->ClearCharacter();
    }
    SetVisible(true);
}

void CFNewCharEventDlg::Hide()
{
    if (auto* const scene = pclClient->GetDialog<CFNIFBackDlg>())
    {
        scene->Show();
        scene->SetBackground(kOfCreation);
    }
    SetVisible(false);
}

// The event names its kind.
void CFNewCharEventDlg::CreateOfEvent()
{
    constexpr int32_t newHeroes = 11, sword = 9, staff = 10, whip = 11;
    const cltEventSwitchTable& events = pclClient->GetEventSwitches();
    // A negative lowest level counts as no such event; the button then does nothing and this
    // window stays.
    const bool isThere = events.GetLowestLevel(newHeroes) >= 0;
    auto* const creation = isThere ? pclClient->GetOrOpenDialog<CFCreateCharKindJobDlg>() : nullptr;
    if (creation)
    {
        // The three key tests take a char pointer, hence the UTF-8 copy, which has to outlive
        // them.
        const std::string kind = ToUtf8(events.GetText(newHeroes));
        const int32_t job = IsKestroSwordKey(kind.c_str())   ? sword
                            : IsKestroStaffKey(kind.c_str()) ? staff
                            : IsKestroWhipKey(kind.c_str())  ? whip
                                                             : 0;
        // Leave changes the scene, so it runs before the creation shows itself.
        Leave();
        creation->Show();
        // An unrecognised kind gives job 0, so category 0 opens with no kind chosen; the whip key
        // gives category 1 and kind 11.
        creation->SelectCategory(job ? 1 : 0);
        if (job)
            creation->SelectKind(job);
    }
}

void CFNewCharEventDlg::CreateAny()
{
    auto* const creation = pclClient->GetOrOpenDialog<CFCreateCharKindJobDlg>();
    // Unlike the event's own way, this leaves the window even when the creation could not be
    // opened.
    Leave();
    if (creation)
        creation->Show();
}

void CFNewCharEventDlg::Leave()
{
    Hide();
    CloseDialog();
}
