/*
 * Shows the player's battle gauge and lets a full one fire the active gauge skill. Action first
 * settles whether the gauge belongs on the screen, then passes one clamped number of points on to
 * the bar, the digits, the models and the skill button. The effects for a full gauge run only on a
 * change, which isFull and isReady remember between calls. A press on the button goes to UseSkill,
 * which fires in a fight and opens the skill dialog outside one.
 */
#include "dialogs/battle/CFBattleGageDlg.h"

#include "dialogs/battle/CFBattleCharMenu.h"
#include "dialogs/battle/CFBattleGageSkillDlg.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/login/CFChangeCharDlg.h"
#include "dialogs/login/CFQuickSlot.h"
#include "dialogs/login/CFServerChangeDlg.h"
#include "game/PlayerNews.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "platform/TextFile.h"
#include "present/ScreenAnimation.h"
#include "present/cltTextAniManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/UiHost.h"

#include <algorithm>

// The gauge counts in hundredths of a percent: 10,000 points are full and 100 points are one
// percent.
static constexpr int32_t kFull = 10'000;
// The half and the full model take turns on the screen, while the impact is played once when the
// gauge fills.
enum Model : int32_t
{
    kHalfModel,
    kFullModel,
    kImpact,
};

const DialogLayout& CFBattleGageDlg::Layout() const
{
    using D = CFBattleGageDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(
            13984, u"imagestatic_eventdummy", When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::OpenSkills>),
        Bind<&D::bar>(13977, u"statictext_gagebar", kNoMouse),
        Bind<&D::tens>(13978, u"statictext_number", kNoMouse),
        Bind<&D::ones>(13979, u"statictext_number1", kNoMouse),
        Bind<&D::skill>(13980, u"button_skill1", Click<&D::UseSkill>),
        Bind<&D::shortcut>(13983, u"imagestatic_shortcut", kNoMouse),
    };
    // The dialog starts hidden, and CheckVisibility brings it up once there is a gauge skill to
    // show.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BattleGage/DLG_BattleGage.ddf",
        .dialog = u"dialog_BattleGage",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 100,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFBattleGageDlg, CFBattleGageDlg::kId);

bool ShowGaugeSkill(CDUIButton& button, int32_t skill)
{
    const auto& skills = pclClient->GetBattleGageSkillManager();
    const auto& orders = pclClient->GetOrderManager();
    const cltPersonInfoChild* const person = FindOwnPerson();
    char16_t text[512] = {};
    int32_t sheet, cell;
    // The order of the tests matters: the sheet and the cell have no values until GetOrderParams
    // has filled them, and the icon is set only after that. Any failed step ends the chain and
    // hides the button.
    const bool known = person && skills.FindEntry(skill) && person->MakeGaugeSkillDesc(skill, text) &&
                       orders.GetOrderParams(orders.FindOrderIndex(skills.GetMagicIndex(skill)), sheet, cell) &&
                       SetSkillIconWithText(&button, sheet, cell, text);
    button.SetVisible(known);
    return known;
}

void CFBattleGageDlg::OnCreate()
{
    constexpr int32_t digitsTop = -7; // they stand out over the bar
    // The width must be taken before UpdateGauge first narrows the bar, since every later width is
    // a share of this one.
    fullWidth = bar->GetWidth();
    for (CDUIStatic* const digit : { tens, ones })
        digit->SetLocation(digit->GetX(), digitsTop);
    shortcut->SetLocation(skill->GetX() + 3, skill->GetY() + 15);
    models.SetOwner(this);
    PlaceModels();
}

// The layout's artist has written down where the models belong: "x y scale", the scale in hundredths.
void CFBattleGageDlg::PlaceModels()
{
    // A missing or empty file ends the work here, and no model is loaded.
    platform::TextFile file(u"DUI/Data/BattleGage/NIFPos.txt", platform::TextMode::Read);
    std::u16string line;
    if (!file.IsOpen() || !file.ReadLine(line))
        return;
    int32_t values[3] = {};
    const char16_t* at = line.c_str();
    for (int32_t& value : values)
    {
        // The line "120 -45 80" gives x 120, y -45 and a scale of 0.8. The end of the string stops
        // all these loops, so a number that is not there stays 0.
        while (*at == u' ' || *at == u'\t')
            at++;
        const bool isNegative = *at == u'-';
        at += isNegative;
        for (; *at >= u'0' && *at <= u'9'; at++)
            value = value * 10 + *at - u'0';
        value = isNegative ? -value : value;
    }
    const float scale = float(std::abs(values[2])) / 100;
    models.LoadModel(kHalfModel, u"NGImg\\BattleGageHalf.nif", scale);
    models.LoadModel(kFullModel, u"NGImg\\BattleGageFull.nif", scale);
    models.LoadModel(kImpact, u"NGimg\\BattleGageFullImpact.nif", scale);
    models.PlaceModel(kHalfModel, values[0], values[1]);
    // The full model stands 3 to the right of and 5 below the half one. The impact has a fixed
    // place that the file does not move.
    models.PlaceModel(kFullModel, values[0] + 3, values[1] + 5);
    models.PlaceModel(kImpact, 25, 25);
    // This agrees with isFull, which starts false; UpdateFullState changes nothing until the gauge
    // is full.
    models.ShowModel(kHalfModel);
}

// On the road it stands by the quick slots; of the battlefields only some know it.
bool CFBattleGageDlg::CheckVisibility()
{
    constexpr int32_t fieldRooms[] = { 3, 5, 6 };
    const cltCharClient* const self = FindOwnChar();
    cltPersonInfoChild* const person = FindOwnPerson();
    const auto isOpen = [](WindowId id)
    {
        const CDialogInterface* const dialog = pclClient->GetDialog(id);
        return dialog && dialog->IsVisible();
    };
    // A true result also means that the own character and person were found. Action and the
    // methods it calls afterwards rely on this and use both without a test of their own.
    bool stays = self && person && person->GetGageSkills().HasSkill();
    if (stays && pclClient->IsInBattleField())
        stays = std::ranges::count(fieldRooms, FieldRoom().GetRoomKind()) > 0;
    else if (stays && !self->IsInBattle())
        stays = !isOpen(CFChangeCharDlg::kId) && !isOpen(CFServerChangeDlg::kId);
    else if (stays) // who only watches has nothing to fire
        stays = !pclClient->GetBattleManager().IsObserver();
    if (stays != IsVisible())
        SetVisible(stays);
    return stays;
}

// Picks the window to follow by the situation and waits while that window is being dragged. On the
// road the anchor only has to exist, as the place is then the lower right corner of the screen.
void CFBattleGageDlg::FollowAnchor()
{
    const cltCharClient& self = *FindOwnChar();
    const bool onField = pclClient->IsInBattleField();
    const CDialogInterface* const anchor = pclClient->GetDialog(onField             ? CFBattleFieldCommandMenuDlg::kId
                                                                : self.IsInBattle() ? CFBattleCharMenu::kId
                                                                                    : CFQuickSlot::kId);
    if (!anchor || anchor->IsDragged())
        return;
    const Size screen = ui::ScreenSize();
    constexpr int32_t higher = 54; // some rooms have a row of their own over the menu
    // Off the battlefields Guild serves as a kind that needs no extra height, so the room is not
    // asked for.
    const int32_t room = onField ? FieldRoom().GetRoomKind() : int32_t(bf::Guild);
    const int32_t above = room == bf::Raid || room == bf::One ? higher : 0;
    // With the anchor at y 600 and a gauge 100 high, the gauge goes to y 500, or to 446 in a Raid
    // or One room.
    const Point place = self.IsInBattle() ? Point{ anchor->GetX(), anchor->GetY() - GetHeight() - above }
                                          : Point{ screen.width - GetWidth(), screen.height - GetHeight() };
    if (place.x != GetX() || place.y != GetY())
        SetPosition(place.x, place.y);
}

void CFBattleGageDlg::Action()
{
    const bool stays = CheckVisibility();
    // A hidden gauge counts as 0 points. That also keeps the next line from using a character who
    // may not be there, because its first test then fails.
    const int32_t points = stays ? std::clamp(FindOwnChar()->GetBattleGage().current, 0, kFull) : 0;
    // This comes before the early return, so the screen effect also ends when the gauge has to
    // disappear.
    ShowReady(points == kFull && FindOwnChar()->IsInBattle());
    if (!stays)
        return;
    FollowAnchor();
    UpdateGauge(points);
    UpdateFullState(points == kFull);
    RefreshSkillButton(points == kFull);
}

// With 4,250 points and a full width of 200 the bar is 85 wide and shows 71 of the 168 columns of
// its picture. The picture is cut, not squeezed. The digits read 42, and the 4 is taken from
// columns 165 to 205 of the digit sheet.
void CFBattleGageDlg::UpdateGauge(int32_t points)
{
    constexpr int32_t cell = 41, height = 34, percent = kFull / 100, barPicture = 168, barHeight = 28;
    bar->SetWidth(points * fullWidth / kFull);
    bar->SetTextureRect({ 0, 0, points * barPicture / kFull, barHeight });
    // There is room for two digits only, so a full gauge reads 99 just as one with 9,900 points
    // does.
    const int32_t shown = std::min(points / percent, 99);
    const auto show = [](CDUIStatic& digit, int32_t value) {
        digit.SetTextureRect({ cell * value + 1, 1, cell * (value + 1), height });
    };
    tens->SetVisible(shown > 9);
    show(*tens, shown / 10);
    show(*ones, shown % 10);
    ones->SetLocation(tens->GetX() + tens->GetWidth() / (shown > 9 ? 1 : 2), ones->GetY()); // a lone digit: the middle
}

void CFBattleGageDlg::UpdateFullState(bool full)
{
    constexpr int16_t filled = 4749, burst = 4748;
    // Everything below runs once per change. Action skips this method while the gauge is hidden,
    // so one that comes back still full does not burst again.
    if (std::exchange(isFull, full) == full)
        return;
    models.HideModel(full ? kHalfModel : kFullModel);
    models.ShowModel(full ? kFullModel : kHalfModel);
    if (!full)
        return;
    pclClient->QueueEffectSound(filled);
    models.PlayModel(kImpact);
    pclClient->QueueEffectSound(burst);
}

// The whole screen tells that the skill can be fired, until it is or the fight is over.
void CFBattleGageDlg::ShowReady(bool on)
{
    constexpr char16_t burst[] = u"BATTLEGAGESKILL_READYIMPACT", lasts[] = u"BATTLEGAGESKILL_READY";
    // Action calls this each time it runs; without this test the animations would start over at
    // every call.
    if (std::exchange(isReady, on) == on)
        return;
    if (on)
    {
        // Two animations start together, but only the lasting one is addressed again when the
        // state ends.
        PlayOnScreen(burst);
        PlayOnScreen(lasts);
    }
    else
        pclClient->GetTextAni().PlayAni(cltTextAniManager::GetAniIndex(lasts), false);
}

void CFBattleGageDlg::RefreshSkillButton(bool full)
{
    // What it does follows from the hero's level and what he wears.
    shortcut->SetVisible(ShowGaugeSkill(*skill, FindOwnPerson()->GetGageSkills().GetActive().id));
    // The fading is for the eye only: the button can still be pressed, and UseSkill tells what is
    // lacking.
    skill->SetAlpha(full ? 1 : 0.5f);
}

void CFBattleGageDlg::UseSkill()
{
    constexpr int16_t press = 4748;
    constexpr int32_t notNow = 3083, notCharged = 3076;
    pclClient->QueueEffectSound(press);
    // The state may have changed since the last Action, so it is checked anew; this also ensures
    // that the character used below exists.
    if (!CheckVisibility())
        return;
    if (!FindOwnChar()->IsInBattle())
        return OpenSkills();
    // The battlefield handles the skill as its J key, so the tests of turn and charge below apply
    // to turn battles only.
    if (pclClient->IsInBattleField())
        return void(FieldFighters().OnKey('J'));
    cltBattleManagerClient& battle = pclClient->GetBattleManager();
    // The turn is tested before the charge, so a player who lacks both is told only about the
    // turn.
    if (!battle.IsOwnTeamTurn())
        return Tell(NotifyText(notNow));
    if (!battle.CanUseGaugeSkill())
        return Tell(NotifyText(notCharged));
    battle.UseGaugeSkill(FindOwnPerson()->GetGageSkills().GetActive().id);
}

// The picture calls this directly, without UseSkill, so it has to look for the character and the
// fight itself.
void CFBattleGageDlg::OpenSkills()
{
    const cltCharClient* const self = FindOwnChar();
    if (!self || self->IsInBattle())
        return;
    ShowDialog<CFBattleGageSkillDlg>();
}
