/*
 * Shows the lottery in windows of its own: a frame over the whole screen with the board as its
 * child, a curtain played in timed steps, and a prize window that closes by itself after about
 * three seconds. The curtain has the board place its cell models between the closing and the
 * opening of the tent. Curtain and prize are not children of the frame, so the frame closes them
 * when it is destroyed. Prizes come in by ShowPandoraReward.
 */
#include "dialogs/event/PandoraBoxFrame.h"

#include "dialogs/event/CFPandoraBoxDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogModelSet.h"
#include "ui/UiHost.h"

// --- The frame ---

class CFPandoraBoxBaseDlg : public CDialogInterface
{
public:
    const DialogLayout& Layout() const override;

    void OnDestroy() override;

private:
    void OnCreate() override;
    // The frame's exit button doesn't close the frame itself but leaves that to the board's
    // CloseBox.
    void CloseBoard() { board->CloseBox(); }

    CFPandoraBoxDlg* board;
};

const DialogLayout& CFPandoraBoxBaseDlg::Layout() const
{
    using D = CFPandoraBoxBaseDlg;
    static constexpr ControlBinding controls[] = {
        // The player sees the board's own one.
        CloseButton(u"button_exit", kDisabled | kForEscape, Click<&D::CloseBoard>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PandoraBoxDlg/DLG_PandoraBoxBase.ddf",
        .dialog = u"dialog_pandoraboxbase",
        .controls = controls,
        .until = Moment::Fight,
        .beside = Beside::Nobody };
    return layout;
}
REGISTER_DIALOG(CFPandoraBoxBaseDlg, kPandoraFrameDlg);

void CFPandoraBoxBaseDlg::OnCreate()
{
    const Size screen = ui::ScreenSize();
    SetLocationAndSize(0, 0, screen.width, screen.height);
    board = CreateChild<CFPandoraBoxDlg>();
}

// By the board's own button, or because a battle begins.
void CFPandoraBoxBaseDlg::OnDestroy()
{
    pclClient->CloseDialog(kPandoraRewardDlg);
    pclClient->CloseDialog(kPandoraCurtainDlg);
}

// --- New prizes come behind a curtain ---

class CFPandoraBoxCurtainDlg : public CDialogInterface
{
public:
    const DialogLayout& Layout() const override;
    void Action() override;

private:
    void OnCreate() override;

    // Bound as hidden; the place of the first one tells where the tents hang.
    std::array<CDUIImageStatic*, 3> curtains;
    // Clock at the start of the current step, once the steps have begun.
    uint32_t opened = 0;
    // -1 until the first Action, which goes on to step 0 without waiting.
    int32_t step = -1;
    DialogModelSet tents;
};

const DialogLayout& CFPandoraBoxCurtainDlg::Layout() const
{
    using D = CFPandoraBoxCurtainDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::curtains>(15500, u"imagestatic_curtain%d", From(1), kHidden),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PandoraBoxDlg/DLG_PandoraBoxCurtain.ddf",
        .dialog = u"dialog_pandoraboxcurtain",
        .controls = controls,
        .actionMs = 100 };
    return layout;
}
REGISTER_DIALOG(CFPandoraBoxCurtainDlg, kPandoraCurtainDlg);

// The numbers of the two models in tents.
enum Tent : int32_t
{
    kTentCloses,
    kTentOpens,
};

void CFPandoraBoxCurtainDlg::OnCreate()
{
    constexpr float scale = 2.9f;
    SetStaysActive(true);
    SetLastDrawn(true); // also over a board whose layout draws it last
    SetOptionFlag(DLG_OPTION_TOPDRAW | DLG_OPTION_HAVENOTFOCUS, true);
    CentreOnScreen();
    opened = pclClient->GetClock();
    tents.SetOwner(this);
    tents.LoadModel(kTentCloses, u"NGimg\\CASH_UI_TENT_START.nif", scale);
    tents.LoadModel(kTentOpens, u"NGimg\\CASH_UI_TENT_END.nif", scale);
    constexpr int32_t drawnFor = 768, above = 9; // on a screen of that height they hang from the window's own corner
    const CDUIImageStatic& first = *curtains[0];
    // A first curtain at 100, 50 that is 200 wide and 300 high gives 200, 500: its middle, and
    // half its height below its lower edge.
    const Point place = ui::ScreenSize().height == drawnFor
                            ? Point{}
                            : Point{ first.GetX() + first.GetWidth() / 2, first.GetY() + first.GetHeight() * 3 / 2 };
    for (const int32_t tent : { kTentCloses, kTentOpens })
        tents.PlaceModel(tent, place.x, place.y - above);
}

// Called every 100 ms, but moves on only when a step has lasted more than 500 ms, so the ten steps
// after the first take over 5 seconds. Step 0 closes the tent, 4 lets the board place its models,
// 6 opens the tent and 10 ends the window; 1 and 7 are for the sound, and the rest only pass time.
// With no board at step 4 the curtain simply goes on.
void CFPandoraBoxCurtainDlg::Action()
{
    constexpr int32_t stepMs = 500, last = 10;
    constexpr int16_t curtainSound = 4767;
    if (step >= 0 && int32_t(pclClient->GetClock() - opened) <= stepMs)
    {
        if (step == 1 || step == 7)
            pclClient->QueueEffectSound(curtainSound); // begins anew as long as the cloth gathers
        return;
    }
    step++; // none is left out, however long a picture takes
    opened = pclClient->GetClock();
    if (step == 0)
        tents.ShowModel(kTentCloses);
    else if (step == 1 || step == 7)
        pclClient->QueueEffectSound(curtainSound);
    else if (auto* const board = step == 4 ? pclClient->GetDialog<CFPandoraBoxDlg>() : nullptr)
        board->PlaceCellModels();
    else if (step == 6)
    {
        // The closing tent must go first, or both would be shown.
        tents.HideAll();
        tents.ShowModel(kTentOpens);
    }
    else if (step >= last)
        CloseDialog();
}

// --- What was won ---

class CFPandoraBoxRewardDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kPandoraRewardDlg;

    const DialogLayout& Layout() const override;
    void Action() override;
    void SetText(const std::u16string& text) { item->SetText(text); }

private:
    void OnCreate() override;

    CDUIColorStatic* item;
    uint32_t opened = 0;
    DialogModelSet effects;
};

const DialogLayout& CFPandoraBoxRewardDlg::Layout() const
{
    using D = CFPandoraBoxRewardDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::item>(15498, u"colorstatic_item"),
        Unnamed<CDUIStatic>(15499, u"statictext_title"),
        CloseButton(u"button_exit", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PandoraBoxDlg/DLG_PandoraBoxReward.ddf",
        .dialog = u"dialog_pandoraboxreward",
        .controls = controls,
        .actionMs = 200 };
    return layout;
}
REGISTER_DIALOG(CFPandoraBoxRewardDlg, kPandoraRewardDlg);

void CFPandoraBoxRewardDlg::OnCreate()
{
    constexpr int16_t fanfare = 4766;
    SetStaysActive(true);
    CentreOnScreen();
    opened = pclClient->GetClock();
    effects.SetOwner(this);
    effects.LoadModel(0, u"NGimg/DUI/NEWCASH_FINAL_PUSH.nif", 2.9f);
    // Multiplied before it is divided, as 7 / 10 alone would be 0 in whole numbers: a height of
    // 400 gives 280.
    effects.PlaceModel(0, GetWidth() / 2, GetHeight() * 7 / 10);
    effects.ShowModel(0);
    pclClient->QueueEffectSound(fanfare);
}

void CFPandoraBoxRewardDlg::Action()
{
    constexpr uint32_t time = 3000;
    // Counted from OnCreate, so a new text in an open window doesn't lengthen its time.
    if (pclClient->GetClock() - opened > time)
        CloseDialog();
}

// An item that isn't known opens no window. The plain grade gets the text without a rank;
// otherwise the rank is the distance from it, so kPlainGrade + 2 shows 2.
void ShowPandoraReward(int32_t unique, int32_t count, int32_t grade)
{
    const cltItemInfo* const info = FindItemInfo({ unique });
    auto* const dialog = info ? pclClient->GetOrOpenDialog<CFPandoraBoxRewardDlg>() : nullptr;
    if (!dialog)
        return;
    const int32_t steps = grade - cltItem::kPlainGrade;
    dialog->SetText(steps == 0
                        ? InterfaceText(6189).With(u"itemname", info->GetName(), u"%num", count)
                        : InterfaceText(6219).With(u"%rank", steps, u"itemname", info->GetName(), u"%num", count));
}
