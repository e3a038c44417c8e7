/*
 * Lets the player pick one card and then turns them all, for two modes that differ in their texts
 * and in the message they send. Deal opens the window or puts the request off while a round runs.
 * Pick tells the server, SetCard takes in the cards, and ShowResult starts the turning, which
 * Action carries on with the picked card last. When all are turned the server is told, the close
 * button comes with the experience or after a wait, and PutAway deals what was put off.
 */
#include "dialogs/event/CFCardRouletteDlg.h"

#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

enum : int16_t // sounds
{
    kDealt = 64,
    kTurn = 65,
    kLastTurn = 66,
};

const DialogLayout& CFCardRouletteDlg::Layout() const
{
    using D = CFCardRouletteDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5918, u"imagestatic_Bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(5919, u"imagestatic_Bg2", kNoMouse),
        Bind<&D::places>(5920, u"imagestatic_Card%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Pick>,
            When<EVENT_DUI_IMAGESTATIC_MOUSEMOVE, &D::Lift>),
        Bind<&D::labels>(5925, u"imagestatic_SubCard%d", From(1), kHidden | kNoMouse),
        Bind<&D::title>(5930, u"statictext_title", kLineCentre),
        Bind<&D::subtitle>(5931, u"statictext_subtitle", kLineCentre),
        Bind<&D::explanation>(5932, u"statictext_explain", InterfaceText(3023)),
        Bind<&D::close>(kCloseButton, u"button_close", kHidden, Click<&D::PutAway>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CardRouletteDlg/DLG_CardRoulette.ddf",
        .dialog = u"dialog_CardRoulette",
        .controls = controls,
        .actionMs = 1,
        .hidden = true,
        .holds = Holds::Things };
    return layout;
}
REGISTER_DIALOG(CFCardRouletteDlg, CFCardRouletteDlg::kId);

void CFCardRouletteDlg::OnCreate()
{
    constexpr int32_t higher = 100;
    CentreOnScreen();
    // 100 above the centre, but not past the upper edge of the screen.
    SetPosition(GetX(), std::max(GetY() - higher, 0));
    models.Load(*this, kCards);
    for (int32_t i = 0; i < kCards; ++i)
        models.Place(i, *places[size_t(i)]);
}

void CFCardRouletteDlg::Deal(Mode mode)
{
    auto* const dialog = pclClient->GetOrOpenDialog<CFCardRouletteDlg>();
    if (!dialog)
        return;
    // A round of the same mode without a pick is simply shown again. Anything else waits in
    // following, which holds one request: a later one replaces it.
    if (dialog->mode != kNone && (dialog->mode != mode || dialog->picked >= 0))
    {
        dialog->following = mode;
        return;
    }
    dialog->Show();
    dialog->SetMode(mode);
}

void CFCardRouletteDlg::PutAway()
{
    CloseDialog();
    // Comes after closing, since a window that still has its pick would only put the request off
    // again.
    if (following != kNone)
        Deal(following);
}

void CFCardRouletteDlg::Show()
{
    SetAction(true, 1);
    CDialogInterface::Show();
}

void CFCardRouletteDlg::Hide()
{
    SetAction(false);
    CDialogInterface::Hide();
}

void CFCardRouletteDlg::SetMode(Mode newMode)
{
    mode = newMode;
    title->SetText(InterfaceText(mode == kAnalysis ? 3014 : 5306).Get());
    explanation->SetText(InterfaceText(mode == kAnalysis ? 3023 : 5307).Get());
}

void CFCardRouletteDlg::Tell(Answer answer) const
{
    // The two messages carry the answer in different widths, one byte and four. Without a mode
    // nothing is sent.
    if (mode == kAnalysis)
        Send(GAMEMSG_REQUEST_ANALYSIS_ITEMEXP, uint8_t(answer));
    else if (mode == kBingo)
        Send(GAMEMSG_REQUEST_BINGOSYSTEM_COMPLETE_REWARD_EXP, int32_t(answer));
}

void CFCardRouletteDlg::Lift(int32_t card)
{
    if (picked >= 0)
        return;
    models.LayAll();
    models.Play(card, CardModels::kLifted);
}

void CFCardRouletteDlg::Pick(int32_t card)
{
    // The first pick stands; nothing here takes it back.
    if (picked >= 0 || step != Step::Waits)
        return;
    picked = card;
    isWaiting = true;
    since = pclClient->GetClock();
    Tell(kPick);
}

void CFCardRouletteDlg::SetCard(int32_t kind, int32_t value, int32_t position)
{
    // The first value of 1 or more for a position stays, and later ones are ignored.
    if (position >= 0 && position < kCards && cards[size_t(position)].value < 1)
        cards[size_t(position)] = { kind, value };
}

// The first card that the server names is the player's.
void CFCardRouletteDlg::ShowResult()
{
    constexpr int32_t kinds = 8;
    // Comes before the check, so any result ends the timeout, even one that is not shown.
    isWaiting = false;
    if (picked < 0 || step != Step::Waits)
        return;
    // With card 3 picked, the server's first card goes to place 3, and what was there goes to
    // place 0.
    std::swap(cards[0], cards[size_t(picked)]);
    for (int32_t i = 0; i < kCards; ++i)
    {
        const int32_t kind = cards[size_t(i)].kind;
        models.SetFace(i, Format(u"NGImg\\ITEM_CARD_%d.dds", kind).c_str());
        // Kinds 1 to 8 have the texts 3015 to 3022; another kind gets a face but no caption.
        if (kind >= 1 && kind <= kinds)
            labels[size_t(i)]->SetCaption(InterfaceText(3014 + kind).Get());
    }
    since = pclClient->GetClock();
    step = Step::Turns;
    pclClient->QueueEffectSound(kDealt);
    models.Play(picked, CardModels::kChosen);
}

void CFCardRouletteDlg::Turn(int32_t card, CardModels::Motion motion, int16_t sound)
{
    models.Play(card, motion);
    labels[size_t(card)]->SetVisible(true);
    pclClient->QueueEffectSound(sound);
}

void CFCardRouletteDlg::Action()
{
    constexpr uint32_t patience = 7000, pause = 700;
    const uint32_t elapsed = pclClient->GetClock() - since;
    models.Update();
    if (isWaiting && elapsed > patience)
    {
        Tell(kTimeOut);
        // Qualified because this class's own Tell, which takes an Answer, hides the one for texts.
        CDialogInterface::Tell(NotifyText(1396));
        return PutAway();
    }
    if (step == Step::Done && elapsed > patience)
        ShowCloseButton(); // nobody has answered
    if (step == Step::Waits || step == Step::Done || elapsed <= pause)
        return;
    since = pclClient->GetClock();
    // Steps over the picked card: with card 1 picked, next runs 0, 2, 3.
    next += next == picked;
    if (step == Step::Turns && next < kCards)
        return Turn(next++, CardModels::kTurned, kTurn);
    if (step == Step::Turns)
    {
        step = Step::TurnsLast;
        labels[size_t(picked)]->SetTexture(u"DUI/Image/CardRoulette_124X40_SubCardBg.tga");
        // The picked card's label uses the lower strip of the texture, y 40 to 80.
        labels[size_t(picked)]->SetTextureRect({ 0, 40, 124, 80 });
        return Turn(picked, CardModels::kTurnedLast, kLastTurn);
    }
    step = Step::Done;
    // Sent once, as Action returns early in Done.
    Tell(kSeen);
}

void CFCardRouletteDlg::ShowSkillExp(int32_t skill, int64_t experience)
{
    const char16_t* const name = cltSkillManager::GetMakeSkillName(uint8_t(skill));
    // Without a name the close button is left to the wait in Action.
    if (!name)
        return;
    explanation->SetText(InterfaceText(3071).With(u"skillname", name, u"$skillexp", experience));
    ShowCloseButton();
}

void CFCardRouletteDlg::ShowCloseButton() { close->SetVisible(true); }
