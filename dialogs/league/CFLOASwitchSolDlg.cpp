/*
 * Lets the player swap two members of his squad before the match. The owner of the data hands in
 * the kinds by SetSlotKinds, or one by one by SetSlotKind followed by FillSlots. Two clicks on
 * different slots send a request to the server; the kinds kept here don't change by that, only by
 * a new call of the setters. The member selected, -1 for none, joins the clicks, the buttons'
 * looks and the marking model.
 */
#include "dialogs/league/CFLOASwitchSolDlg.h"

#include "dialogs/league/CFLOABanPickDlg.h"
#include "dialogs/league/CFLOASolSkillInfoDlg.h"
#include "game/char/CharCommand.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/league/cltDAVClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"
#include "ui/UiHost.h"

const DialogLayout& CFLOASwitchSolDlg::Layout() const
{
    using D = CFLOASwitchSolDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::buttons>(
            16624, u"button_sol_%d", From(0), Click<&D::Choose>, When<EVENT_DUI_BUTTON_RBUTTONDOWN, &D::ShowSkills>),
        Bind<&D::portraits>(16634, u"imagestatic_sol_%d", From(0), kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DAVDlg/DLG_SwitchSol.ddf",
        .dialog = u"dialog_loabanpick",
        .controls = controls,
        .actionMs = 200,
        .hidden = true };
    return layout;
}

void CFLOASwitchSolDlg::OnCreate()
{
    constexpr int32_t right = 338, down = 169;
    constexpr float scale = 3;
    for (CDUIButton* const button : buttons)
        button->SetOptionFlag(OBJ_OPTION_FOCUS_OFF, true);
    SetStaysActive(true);
    // The position follows the ban and pick window: if that lies at 100, 50, this one goes to 438,
    // 219. Without it the middle of the screen serves as the corner.
    const auto* const screen = pclClient->GetDialog<CFLOABanPickDlg>();
    const Size whole = ui::ScreenSize();
    const Point corner = screen ? Point{ screen->GetX(), screen->GetY() } : Point{ whole.width / 2, whole.height / 2 };
    SetLocation(corner.x + right, corner.y + down);
    line.SetOwner(this);
    line.LoadModel(0, u"NGimg\\DAV_SWITCH_SOL_LINE.nif", scale);
}

void CFLOASwitchSolDlg::SetSlotKinds(const DAVSwitchPlaces& places)
{
    // Copies as many kinds as the message holds, so it must not hold more than kDAVSquad.
    std::ranges::copy(places.kinds, kinds.begin());
    // Before FillSlots, which would otherwise draw the old selection again.
    Deselect();
    FillSlots();
}

void CFLOASwitchSolDlg::SetSlotKind(int32_t slot, int32_t kind)
{
    // A slot outside the squad is ignored. This only stores the kind; the picture changes with the
    // next FillSlots.
    if (slot >= 0 && slot < kDAVSquad)
        kinds[size_t(slot)] = kind;
}

void CFLOASwitchSolDlg::FillSlots()
{
    for (int32_t slot = 0; slot < kDAVSquad; slot++)
    {
        const int32_t kind = kinds[size_t(slot)];
        CDUIImageStatic* const portrait = portraits[size_t(slot)];
        buttons[size_t(slot)]->SetTipText(FindKindName(kind));
        // Heroes and mercenaries have different portraits, and the kind alone tells which is
        // needed.
        IsHeroKindIndex(kind) ? SetHeroPortraitLarge(portrait, kind) : SetCharPortrait(portrait, kind, true);
        ShowLook(slot, slot == selected); // the player may have begun the next change
    }
}

void CFLOASwitchSolDlg::LockSlots()
{
    // A half-made swap is dropped first, as its second click can no longer come. Nothing in this
    // class enables the slots again.
    Deselect();
    for (int32_t slot = 0; slot < kDAVSquad; slot++)
    {
        buttons[size_t(slot)]->SetEnabled(false);
        portraits[size_t(slot)]->SetEnabled(false);
    }
}

// The chosen look's four pictures lie a line below those of the others.
void CFLOASwitchSolDlg::ShowLook(int32_t slot, bool isSelected)
{
    CDUIButton& button = *buttons[size_t(slot)];
    // With a button of 50 by 40 the normal strip is 0, 0, 200, 40 and the chosen one 0, 41, 200,
    // 80.
    const int32_t width = 4 * button.GetWidth(), height = button.GetHeight();
    button.SetTextureRect(isSelected ? Rect{ 0, height + 1, width, 2 * height } : Rect{ 0, 0, width, height });
}

void CFLOASwitchSolDlg::Deselect()
{
    line.HideAll();
    // The old slot gets its normal look back before its number is lost.
    if (selected >= 0)
        ShowLook(selected, false);
    selected = -1;
}

void CFLOASwitchSolDlg::Choose(int32_t slot)
{
    cltCharClient* const self = FindOwnChar();
    // This is the second click. On the same slot it only takes the choice back; on another it asks
    // for the swap. Without an own character nothing is sent, but the selection ends all the same.
    if (selected >= 0)
    {
        constexpr CharCommand changed = { .type = 1, .subtype = 4, .size = 4 }; // as any new formation
        if (self && selected != slot)
        {
            // Sent before Deselect, which sets selected to -1.
            self->SendMsg(cltMsg(GAMEMSG_REQUEST_DAV_SWITCHSOL,
                DAVSwitchRequest{ .room = pclClient->GetDAV().GetRoom(), .first = selected, .second = slot }));
            self->QueueCommand(changed);
        }
        return Deselect();
    }
    const CDUIButton& button = *buttons[size_t(slot)];
    selected = slot;
    ShowLook(slot, true);
    // The model is centred on the button: at x 100 with a width of 50 it stands at 125.
    line.PlaceModel(0, button.GetX() + button.GetWidth() / 2, button.GetY() + button.GetHeight() / 2);
    line.ShowModel(0);
}

void CFLOASwitchSolDlg::ShowSkills(int32_t slot)
{
    if (auto* const skills = pclClient->GetOrOpenDialog<CFLOASolSkillInfoDlg>())
    {
        // Filled before it is shown, so the skills of the last kind don't flash up.
        skills->ShowKindSkills(kinds[size_t(slot)]);
        skills->Show();
    }
}
