/*
 * Lets the player leaf through a ring of corps, three in view, and choose the middle one. OnCreate
 * collects the ids and shows them; Turn starts the pictures moving, and a later call of Action
 * moves current on, redraws and fades in the new neighbour. The phase lives in turning, isFadingIn
 * and moves, which Rest clears. Accept hands the middle corps to CFCorpsSolSelect and closes.
 */
#include "dialogs/corps/CFCorpsCreate.h"

#include "base/CDeltavalue.h"
#include "dialogs/corps/CFCorpsSolSelect.h"
#include "game/cltClient.h"
#include "game/community/cltCorpsManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

const DialogLayout& CFCorpsCreate::Layout() const
{
    using D = CFCorpsCreate;
    static constexpr const char16_t* decoration[] = { u"bgImage", u"infoBG", u"centerTextBG", u"decoTR", u"decoTL",
        u"decoBR", u"decoBL", u"border" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::backdrop>(15370, u"imagestatic_bgImage2", kNoMouse),
        Unnamed<CDUIImageStatic>(10, u"imagestatic_%s", Each{ decoration }, kNoMouse),
        Bind<&D::left>(15368, u"imagestatic_left", kNoMouse),
        Bind<&D::right>(15369, u"imagestatic_right", kNoMouse),
        Bind<&D::centre>(15367, u"imagestatic_center", kNoMouse),
        Bind<&D::centreName>(15371, u"statictext_centerName", kLineCentre, kNoMouse),
        Bind<&D::rightName>(15372, u"statictext_rightName", kLineCentre, kNoMouse),
        Bind<&D::leftName>(15373, u"statictext_leftName", kLineCentre, kNoMouse),
        Bind<&D::description>(15374, u"colorstatic_info"),
        Unnamed<CDUIStatic>(15375, u"statictext_title", kLineCentre, kNoMouse),
        Unnamed<CDUIButton>(15364, u"button_accept", Click<&D::Accept>),
        Unnamed<CDUIButton>(15365, u"button_left", Click<&D::TurnLeft>),
        Unnamed<CDUIButton>(15366, u"button_right", Click<&D::TurnRight>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Corps/CreateCorps.ddf",
        .dialog = u"dialog_Create_Corps",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 100,
        .away = Away::InFights | Away::OnBattlegrounds }; // it fills the screen, and has no way out
    // The layout is static, so the reference stays good after the return.
    return layout;
}
REGISTER_DIALOG(CFCorpsCreate, CFCorpsCreate::kId);

void CFCorpsCreate::OnCreate()
{
    SetOptionFlag(DLG_OPTION_TOPDRAW, true);
    CentreOnScreen();
    // The dialog's own offset is taken back, so the backdrop starts at the screen's corner: a
    // dialog at 200, 100 needs -200, -100.
    backdrop->SetLocationAndSize(-GetX(), -GetY(), pclClient->GetScreenWidth(), pclClient->GetScreenHeight());
    pclClient->GetCorpsManager().CollectCorpsIds(corps);
    Rest();
    Refresh();
}

int32_t CFCorpsCreate::Neighbour(int32_t steps) const
{
    const auto count = int32_t(corps.size());
    // Adding count keeps a step back from going negative: of five, from 0 by -1 gives (0 - 1 + 5)
    // % 5 = 4. The check spares an empty list a division by zero.
    return count ? (current + steps + count) % count : 0;
}

void CFCorpsCreate::SelectCorps(int32_t id)
{
    // An unknown id leaves the choice where it was.
    if (const auto found = std::ranges::find(corps, id); found != corps.end())
        current = int32_t(found - corps.begin());
    Refresh();
}

void CFCorpsCreate::Refresh()
{
    if (corps.empty())
        return;
    const cltCorpsManager& manager = pclClient->GetCorpsManager();
    const auto show = [&](CDUIImageStatic* picture, CDUIStatic* name, int32_t steps)
    {
        const int32_t id = corps[size_t(Neighbour(steps))];
        manager.SetCorpsPicture(picture, id, true);
        name->SetText(InterfaceText(manager.GetCorpsValue1(id)).Get());
    };
    show(left, leftName, -1);
    show(centre, centreName, 0);
    show(right, rightName, +1);
    description->SetText(InterfaceText(manager.GetCorpsValue2(corps[size_t(current)])).Get());
}

// --- Turning ---------------------------------------------------------------------------------------------------------

static constexpr double kDark = -0.7, kSmaller = 0.35;
// The channels before it are 0 and 1 for place, 2 and 3 for size, and 4 to 6 for colour.
static constexpr int32_t kAlpha = 7; // channel

void CFCorpsCreate::Rest()
{
    constexpr int32_t red = 4, colours = 3;
    turning = 0;
    isFadingIn = false;
    moves = nullptr;
    // Puts the pictures back in their own places; the sides are then darkened at once, with a time
    // of 0.
    for (CDUIImageStatic* const picture : { left, centre, right })
        picture->ResetBehavior();
    for (CDUIImageStatic* const picture : { left, right })
        for (int32_t channel = red; channel < red + colours; channel++)
            picture->AddBehaviorKey(channel, 0, kDark, CDeltavalue::Linear);
}

void CFCorpsCreate::Turn(int32_t steps)
{
    constexpr uint32_t time = 500;
    // A turn under way mustn't be measured from moving pictures, and a single corps has no
    // neighbour to turn to.
    if (turning || corps.size() < 2)
        return;
    CDUIImageStatic *const comes = steps > 0 ? right : left, *const goes = steps > 0 ? left : right;
    // The middle picture takes the leaving one's place: with left at 100 and centre at 300, a step
    // of +1 moves it by 100 - 300 = -200.
    const double across = goes->GetX() - centre->GetX(), down = goes->GetY() - centre->GetY();
    const double away[] = { across, down, -kSmaller, -kSmaller, kDark, kDark, kDark, 0 };
    // The colours end at 0, which lifts the dark that Rest laid on the sides.
    const double here[] = { double(centre->GetX() - comes->GetX()), double(centre->GetY() - comes->GetY()), kSmaller,
        kSmaller, 0, 0, 0, 0 };
    for (int32_t channel = 0; channel < kAlpha; channel++)
    {
        const bool* const running = centre->AddBehaviorKey(channel, time, away[channel], CDeltavalue::Linear);
        // One flag is enough to watch, since all the keys of a turn last the same 500 ms.
        moves = channel == 0 ? running : moves;
        comes->AddBehaviorKey(channel, time, here[channel], CDeltavalue::Linear);
    }
    goes->AddBehaviorKey(kAlpha, time, -1, CDeltavalue::Linear);
    turning = steps;
}

void CFCorpsCreate::Action()
{
    constexpr uint32_t fadeMs = 100;
    if (!turning || (moves && *moves))
        return;
    // The second phase is over too, so the dialog takes turns again.
    if (isFadingIn)
        return Rest();
    // Kept aside because Rest sets turning to 0.
    const int32_t steps = turning;
    current = Neighbour(steps);
    Rest();
    // Rest has sent the pictures home, so they must show the new corps at once, or the old ones
    // would jump back.
    Refresh();
    CDUIImageStatic* const neighbour = steps > 0 ? right : left;
    // Just the side that brings in a new corps starts unseen and fades in.
    neighbour->AddBehaviorKey(kAlpha, 0, -1, CDeltavalue::Linear);
    moves = neighbour->AddBehaviorKey(kAlpha, fadeMs, 0, CDeltavalue::Linear);
    // Set again after Rest, so Turn stays blocked during the fade and Action comes back to end it.
    turning = steps;
    isFadingIn = true;
}

void CFCorpsCreate::Accept()
{
    // While the pictures move, current is still the old corps; during the fade it's already the
    // new one, so accepting is allowed.
    const bool isMoving = turning && !isFadingIn;
    if (isMoving || corps.empty() || pclClient->GetDialog<CFCorpsSolSelect>())
        return;
    // The corps is handed over before this dialog closes, which it does even if the other couldn't
    // be opened.
    if (auto* const choice = pclClient->GetOrOpenDialog<CFCorpsSolSelect>())
        choice->SetCorps(corps[size_t(current)]);
    CloseDialog();
}
