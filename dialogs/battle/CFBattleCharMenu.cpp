/*
 * Draws the menu of an ordinary turn battle and sends what the player presses: commands, skill
 * switches, reserves, automatic battle and leaving. Show sets up the looks for a player or an
 * observer, and RefreshCommands draws the row of the selected member from the commands of the base
 * class. Action then keeps buttons, reserves and counters in step with the game while the menu is
 * visible. The switches for automatic battle, semi-automatic battle and skills only send a
 * request; their looks follow at a later refresh. The small form hides the basic commands and the
 * reserves.
 */
#include "dialogs/battle/CFBattleCharMenu.h"

#include "dialogs/mercenary/CFLearnSkillDlg.h"
#include "dialogs/mercenary/HallPages.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/common/Texts.h"
#include "game/world/cltMapManager.h"
#include "net/records/Battle.h"
#include "net/records/Mercenaries.h"
#include "present/DlgPosStore.h"
#include "present/cltBattleCharManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"
#include "ui/UiHost.h"

static constexpr uint16_t kRequestSemiAuto = 3222;

const DialogLayout& CFBattleCharMenu::Layout() const
{
    using D = CFBattleCharMenu;
    // Button names count from 1 but arrays from 0, so slot 5, the first skill, is button_cmd6.
    // That is why the overlays and marks of the skills start at 6.
    static constexpr ControlBinding controls[] = {
        Bind<&D::buttons>(2411, u"button_cmd%d", From(1), Click<&D::ClickCommand>,
            When<EVENT_DUI_BUTTON_RBUTTONDOWN, &D::ToggleSkillAutoCast>),
        Bind<&D::overlays>(2436, u"imagestatic_cmd%d", From(6), kHidden | kNoMouse),
        Bind<&D::autoCasts>(2446, u"imagestatic_autocast%d", From(6), kNoMouse | kHidden),
        Bind<&D::turns>(17068, u"imagestatic_turn%d", From(0), kHidden | kNoMouse),
        Bind<&D::keys>(2425, u"imagestatic_key%d", From(1), kNoMouse),
        Bind<&D::reserves>(2458, u"button_solindx%d", From(1), Click<&D::CallReserve>),
        Bind<&D::portraits>(2453, u"imagestatic_solindx%d", From(1), kNoMouse),
        Bind<&D::reserveKeys>(2463, u"imagestatic_solshortkey%d", From(1), kHidden | kNoMouse),
        Bind<&D::skipTurn>(2422, u"button_skipturn", Tip{ texts::EndTurn }, Click<&D::SkipTurn>),
        Bind<&D::exitBattle>(2423, u"button_exitbattle", Click<&D::ConfirmExitBattle>),
        Bind<&D::autoBattle>(2424, u"button_autobattle", Tip{ ToolTipText(60) }, Click<&D::SendAutoBattle>),
        Bind<&D::miniButton>(2442, u"button_mini", Click<&D::ToggleMini>),
        Bind<&D::cameraButton>(2445, u"button_cameraeffect", Click<&D::ToggleCameraEffect>),
        Bind<&D::semiAuto>(2452, u"button_semiautobattle", Tip{ InterfaceText(4820) }, Click<&D::ToggleSemiAutoBattle>),
        Bind<&D::autoBattleCount>(2443, u"statictext_autobattlecount", kLineCentre, kHidden),
        Bind<&D::maxAutoBattles>(2444, u"statictext_maxautobattlecount", kLineCentre, kHidden),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/BattleCharMenu/DLG_BattleCharMenu.ddf",
        .dialog = u"dialog_BattleCharMenu",
        .controls = controls,
        .place = SC_RIGHT_BOTTOM,
        .actionMs = 100,
        .hidden = true,
        .until = Moment::FightOver,
    };
    return layout;
}
REGISTER_DIALOG(CFBattleCharMenu, CFBattleCharMenu::kId, Made::WithFirstNews);

void CFBattleCharMenu::OnCreate()
{
    SetExitButtonLook(true);
    constexpr float scale = 3;
    glows.SetOwner(this);
    for (int32_t skill = 0; skill < kSkills; skill++)
        glows.LoadModel(skill, u"NGimg\\Congratulation_Icon_FX.nif", scale);
    // SetMiniMode places the glows again only if the form changes, so they get their place here
    // first.
    PlaceGlows();
    SetMiniMode(DlgPosStore::Get().Bind(kId, "dialog_BattleCharMenu") == 1);
    RefreshCommands();
}

void CFBattleCharMenu::PlaceGlows()
{
    for (int32_t skill = 0; skill < kSkills; skill++)
    {
        const CDUIButton& button = *buttons[kFirstSkill + skill];
        // A glow sits at the middle of its button: x 100 and width 40 give 120. It does not follow
        // by itself, so this must run again whenever the buttons move.
        glows.PlaceModel(skill, button.GetX() + button.GetWidth() / 2, button.GetY() + button.GetHeight() / 2);
    }
}

void CFBattleCharMenu::Show()
{
    // A menu that is already visible is not set up again, so a change to observing shows only
    // after it was hidden.
    if (IsVisible() || !pclClient->IsInGame())
        return;
    const bool observing = IsObserving();
    for (int32_t slot = 0; slot < kSlots; slot++)
    {
        // The small form leaves only the skills, slots 5 to 9. Buttons without a command are shown
        // at first, too; Action hides them on its next run.
        const bool fits = !mini || slot >= kFirstSkill;
        buttons[slot]->SetVisible(!observing && fits);
        keys[slot]->SetVisible(!observing && fits);
    }
    for (int32_t skill = 0; observing && skill < kSkills; skill++) // what the last fight has left
    {
        for (CDUIControl* const mark :
            std::initializer_list<CDUIControl*>{ overlays[skill], turns[skill], autoCasts[skill] })
            mark->SetVisible(false);
        glows.HideModel(skill);
    }
    if (observing)
    {
        autoBattleCount->SetVisible(false);
        maxAutoBattles->SetVisible(false);
    }
    // exchange gives the old value, so the question goes out once, at the first fight that is not
    // merely watched.
    if (!observing && !std::exchange(knowsReserves, true))
        AskForHallPages(1); // news keep it up to date from then on
    SetExitButtonLook(!observing);
    // The effect lives on into this fight only while automatic battle is running.
    SetCameraEffect(cameraEffect && pclClient->IsAutoBattle(), false);
    SetVisible(true);
}

// --- Commands --------------------------------------------------------------------------------------------------------

void CFBattleCharMenu::RefreshCommands()
{
    constexpr int32_t kDigitWidth = 34, kDigitHeight = 45, kMark = 40;
    // Both commands and GetSol are indexed with current, so -1 must end here.
    const cltPersonInfoChild* const person = current >= 0 ? FindOwnPerson() : nullptr;
    if (!person)
        return;
    const bool observing = IsObserving();
    for (int32_t slot = 0; slot < kSlots; slot++)
    {
        cltBattleMsgRecord& command = commands[current][slot];
        const int32_t skill = slot - kFirstSkill;
        if (skill >= 0)
        {
            overlays[skill]->SetVisible(command.used && !command.usable);
            turns[skill]->SetVisible(command.used && command.turnsLeft > 0);
            // The digits stand side by side, 34 wide: 3 turns left cut out 103 to 136.
            turns[skill]->SetTextureRect(
                { kDigitWidth * command.turnsLeft + 1, 1, kDigitWidth * (command.turnsLeft + 1), kDigitHeight });
            autoCasts[skill]->SetVisible(command.used);
            // learned can be below 0, and the check in front keeps such a value from being used as
            // an index.
            const bool isOn = command.learned >= 0 && person->GetSol(current)->GetSkill(command.learned)->useInBattle;
            const int32_t left = isOn ? 0 : kMark;
            autoCasts[skill]->SetTextureRect({ left, 0, left + kMark, kMark });
            // Only a skill that can be used right now glows; passive ones do not, and an observer
            // sees no glow.
            if (command.used && command.usable && !command.passive && !observing)
                glows.ShowModel(skill);
            else
                glows.HideModel(skill);
        }
        if (!command.used || observing)
            continue;
        ShowIcon(*buttons[slot], command, slot);
    }
}

// --- Once in a while -------------------------------------------------------------------------------------------------

void CFBattleCharMenu::Action()
{
    if (!IsVisible() || !Created() || IsObserving())
        return;
    // GetCommand gives null for an empty slot and also while current is -1, so then no button
    // shows.
    for (int32_t slot = 0; slot < kSlots; slot++)
        buttons[slot]->SetVisible(GetCommand(current, slot) && !(mini && slot < kFirstSkill));
    // RefreshReserve makes portraits visible, which would undo what SetMiniMode has hidden.
    if (!mini)
        RefreshReserve();
    RefreshAutoBattle();
    // Catches the moment when automatic battle ends: it ran at the last call and does not now.
    // autoBattleRan may be renewed only after this comparison.
    if (autoBattleRan && !pclClient->IsAutoBattle() && cameraEffect)
        SetCameraEffect(false, true);
    autoBattleRan = pclClient->IsAutoBattle();
}

void CFBattleCharMenu::RefreshReserve()
{
    const cltPersonInfoManager& persons = pclClient->GetPersonInfoManager();
    for (int32_t member = 0; member < kReserves; member++)
    {
        const cltStoredSolInfo* const entry = persons.GetTableEntry(kOwnSlot, member);
        const int32_t kind = entry ? entry->GetKind() : 0;
        // Someone in reserve whose entry is not current is still shown, but locked.
        const bool ready = kind > 0 && persons.IsTableEntryCurrent(kOwnSlot, member);
        reserves[member]->SetLocked(!ready);
        if (kind > 0)
            SetCharPortrait(portraits[member], kind, ready);
        portraits[member]->SetVisible(kind > 0);
        SetReserveToolTip(member);
    }
}

void CFBattleCharMenu::SetReserveToolTip(int32_t member)
{
    const cltPersonInfoManager& persons = pclClient->GetPersonInfoManager();
    cltStoredSolInfo* const entry = persons.GetTableEntry(kOwnSlot, member);
    const bool ready = persons.IsTableEntryCurrent(kOwnSlot, member);
    if (!entry || entry->GetKind() < 1)
    {
        char16_t left[128] = {};
        // For an empty place the tip is the time left of its period, if the entry is current and
        // the time is known. Otherwise left stays empty and the fixed text 12 is taken.
        if (const PackedTime* const now = pclLogic->GetCurDateTime(); now && entry && ready)
            FormatDurationText(*now, PeriodUntil(*now, entry->storedPeriod), left, std::size(left));
        return reserves[member]->SetTipText(*left ? left : ToolTipText(12).Get());
    }
    cltSolInfo& sol = *entry;
    cltParametaBox values;
    values.Set(&sol);
    values.Action();
    std::u16string text = ToolTipText(13).With(u"solname", *sol.GetName() ? sol.GetName() : FindKindName(sol.GetKind()),
        u"$currentlevel", int32_t(sol.GetLevel()), u"$maxlevel", pclClient->GetMaxLevel(), u"$8currentexp",
        sol.GetExp(), u"$8nextexp", values.GetNextLevelExp(), u"$skillbonus", SumSkillPoints(sol));
    // Empty skill slots and those at level 0 are left out. The highest level shown is at least the
    // learned one: a limit of 5 with level 7 learned reads 7.
    for (int32_t i = 0; i < kSkills; i++)
        if (const SolSkillSlot& learned = *sol.GetSkill(i); learned.skill && learned.level > 0)
            if (const SkillRecord* const skill = pclClient->GetSkillManager().GetSkill(learned.skill))
                text += Format(u"%s (%s / %d)\r\n", skill->name, texts::LevelOf.WithValues(learned.level),
                    std::max<int32_t>(
                        pclClient->GetSkillManager().GetMaxSkillLevel(learned.skill, sol.GetGrade()), learned.level));
    if (!ready)
        text += u"\r\n" + std::u16string(ToolTipText(12).Get());
    reserves[member]->SetTipText(text.c_str());
}

int32_t GetMaxAutoBattles()
{
    constexpr int32_t usual = 50;
    cltCharClient* const self = FindOwnChar();
    // The bonus is added as a plain number although it is called a percentage: 20 makes 70. A
    // negative one counts as 0.
    return usual + (self ? std::max(cltBuffInfo::GetAutoPlusPercent(*self), 0) : 0);
}

void CFBattleCharMenu::RefreshAutoBattle()
{
    constexpr int32_t kAutoBattleBuff = 1, kWidth = 172, kRow = 38;
    const cltPersonInfoChild* const person = FindOwnPerson();
    const int32_t max = GetMaxAutoBattles();
    // Held to the maximum, so the counter can't read 60/50.
    const int32_t left = std::min(pclClient->GetAutoBattleCount(), max);
    const bool available = left > 0 && person && person->HasBuff(kAutoBattleBuff);
    autoBattleCount->SetVisible(available);
    maxAutoBattles->SetVisible(available);
    // Row 0 is for not available, 1 for ready and 2 for running; running cuts out 76 to 114 from
    // the top.
    const int32_t row = !available ? 0 : pclClient->IsAutoBattle() ? 2 : 1;
    autoBattle->SetTextureRect({ 0, row * kRow, kWidth, (row + 1) * kRow });
    if (available)
    {
        autoBattleCount->SetText(Format(u"%d", left));
        maxAutoBattles->SetText(Format(u"/%d", max));
        autoBattle->SetToolTipText(ToolTipText(59).WithValues(left));
    }
    else
    {
        ClearAutoBattleCountText();
        autoBattle->SetToolTipText(ToolTipText(60).Get());
    }
    // The semi-automatic button depends on a member, so it stays as it was while none is selected.
    if (!person || current < 0)
        return;
    const bool on = person->GetSol(current)->GetSemiAuto();
    // Slot 0 has rows of its own: 3 for off and 5 for on. The other members use 1 and 2.
    const int32_t semiRow = current > 0 ? 1 + on : on ? 5 : 3;
    semiAuto->SetTextureRect({ 0, semiRow * kRow, kWidth, (semiRow + 1) * kRow });
}

void CFBattleCharMenu::ClearAutoBattleCountText()
{
    autoBattleCount->SetText(u"");
    maxAutoBattles->SetText(u"");
}

void CFBattleCharMenu::SetMenuEnabled(bool on)
{
    const cltCharClient* const own = FindOwnChar();
    const bool observing = IsObserving(), restricted = own && own->IsInRestrictedState();
    skipTurn->SetEnabled(on && !observing);
    exitBattle->SetEnabled(on);
    autoBattle->SetEnabled(!observing);
    // With an own character the lines below have the last word on the other buttons, and the
    // parameter then decides over skipTurn alone.
    if (!own)
        return;
    // A restricted state blocks automation, except at state byte 1 for someone who isn't
    // observing.
    const bool mayAutomate = !restricted || (own->GetStateByte() == 1 && !observing);
    autoBattle->SetEnabled(mayAutomate);
    semiAuto->SetEnabled(mayAutomate);
    exitBattle->SetEnabled(!restricted || observing);
}

// --- The battle as a whole -------------------------------------------------------------------------------------------

void CFBattleCharMenu::ConfirmExitBattle()
{
    const cltCharClient* const own = FindOwnChar();
    if (!own)
        return;
    const bool stage = own->GetStatus().Test(cltCharStatus::PopStage);
    const bool ground = own->GetStatus().Test(cltCharStatus::Battleground);
    const bool hasEnemy = pclClient->GetBattleChars().HasLivingEnemy(own->GetCharUnique());
    const cltMapManager& maps = pclClient->GetMapManager();
    const bool watches = IsObserving();
    const bool isOfNations = !watches && maps.GetAccessKind(own->GetMapIndex()) == kAccessNation;
    const bool fights = !watches && !isOfNations && (hasEnemy || stage);
    // The first case that fits wins, so the order counts. A living enemy on a battleground takes
    // 1376 even on a stage; 370 is left for a living enemy with neither.
    std::u16string text = MessageBoxText(watches              ? 369
                                         : isOfNations        ? 1523
                                         : !fights            ? 372
                                         : hasEnemy && ground ? 1376
                                         : stage              ? 1437
                                                              : 370)
                              .Get();
    // Added to the text chosen above, not put in its place: a living enemy on an open map can give
    // 370 followed by 371.
    if (constexpr int32_t losesPlace = 371; fights && hasEnemy && maps.IsMapOpen(own->GetMapIndex()))
        text += MessageBoxText(losesPlace).Get();
    AskToLeave(text);
}

// The body is 0 whether automatic battle is running or not, so one message serves as a switch.
void CFBattleCharMenu::SendAutoBattle()
{
    constexpr int32_t kNotHere = 3749;
    const int32_t nothing = 0;
    cltCharClient* const own = FindOwnChar();
    if (own && own->IsInRestrictedState() && own->GetStateByte() == 1)
        Tell(NotifyText(kNotHere));
    else if (own)
        own->SendMsg(cltMsg(kRequestAutoBattle, sizeof nothing, &nothing)); // its answer says whether it is on
}

void CFBattleCharMenu::ToggleSemiAutoBattle()
{
    // This is the body of the message, so the order and the size of the fields must stay. The last
    // two bytes go out as 0.
    struct Request
    {
        SquadPlace32 place;
        uint8_t on, value;
        uint8_t unused[2];
    };
    constexpr int32_t kNotHere = 2063;
    cltCharClient* const own = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!own || !person || current < 0)
        return;
    if (own->IsInRestrictedState())
        return Tell(NotifyText(kNotHere));
    const uint8_t on = !person->GetSol(current)->GetSemiAuto();
    // Slot 0 sends one request for each of the slots 0 to 8, all with the new state of slot 0;
    // slot 3 sends only its own.
    const int32_t first = current, last = current ? current : kSquad - 1; // the master speaks for all
    for (int32_t slot = first; slot <= last; slot++)
        own->SendMsg(cltMsg(kRequestSemiAuto, Request{ PickedMember::InSquad(slot), on, 1, {} }));
}

void CFBattleCharMenu::ToggleSkillAutoCast(int32_t slot)
{
    constexpr int32_t kAlwaysOn = 2010;
    constexpr int16_t kRefused = 3;
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (slot < kFirstSkill || current < 0 || !person)
        return;
    const cltBattleMsgRecord* const command = GetCommand(current, slot);
    if (!command || command->learned < 0)
        return;
    const SolSkillSlot& skill = *person->GetSol(current)->GetSkill(command->learned);
    if (!skill.skill)
        return;
    bool on = !skill.useInBattle;
    // Skills of these kinds can be switched on but not off. The notice and the sound come either
    // way; only the attempt to switch off ends here.
    if (pclClient->GetSkillManager().IsSkillMagicKind3to5(skill.skill))
    {
        Tell(NotifyText(kAlwaysOn));
        pclClient->QueueEffectSound(kRefused);
        if (!on)
            return;
    }
    // useInBattle is left as it is here; RefreshCommands shows the new state once the skill slot
    // has it.
    Send(OneSkillSwitch{ .place = PickedMember::InSquad(current), .skill = skill.skill, .on = on });
}

void CFBattleCharMenu::CallReserve(int32_t member)
{
    constexpr int32_t kNotHere = 3114;
    const cltBattleGroundManagerClient& grounds = pclClient->GetBattleGround();
    if (grounds.IsInBattleGround(2) || grounds.IsInBattleGround(3))
        return Tell(NotifyText(kNotHere));
    if (cltCharClient* const own = FindOwnChar())
        own->RequestReserveSwap(member, false);
}

// --- Looks -----------------------------------------------------------------------------------------------------------

void CFBattleCharMenu::SetExitButtonLook(bool normal)
{
    constexpr int32_t kWidth = 172, kRow = 38;
    // Row 3 cuts out 114 to 152; row 4, the look for observers, 152 to 190.
    const int32_t row = normal ? 3 : 4;
    exitBattle->SetTextureRect({ 0, row * kRow, kWidth, (row + 1) * kRow });
    const cltCharClient* const own = FindOwnChar();
    const bool isOfNations = own && pclClient->GetMapManager().GetAccessKind(own->GetMapIndex()) == kAccessNation;
    exitBattle->SetToolTipText(ToolTipText(!normal ? 77 : isOfNations ? 511 : 76).Get());
}

// Turning on needs automatic battle to be running; turning off does not.
void CFBattleCharMenu::ToggleCameraEffect() { SetCameraEffect(!cameraEffect && pclClient->IsAutoBattle(), true); }

void CFBattleCharMenu::SetCameraEffect(bool on, bool notice)
{
    constexpr int32_t kWidth = 172, kRow = 38;
    const bool changed = on != cameraEffect;
    cameraEffect = on;
    cameraButton->SetTextureRect({ 0, on * kRow, kWidth, (on + 1) * kRow });
    cameraButton->SetToolTipText(ToolTipText(on ? 74 : 75).Get());
    cltBattleManagerClient& battle = pclClient->GetBattleManager();
    if (battle.IsBattleCameraOn() != on) // each battle's end turns it off
        battle.SetBattleCamera(on);
    // The battle manager is brought into line even when cameraEffect stays the same, so this
    // return has to stay below it. After it only a real change is told, and only if notice asks
    // for it.
    if (!changed)
        return;
    if (notice)
        Tell(NotifyText(on ? 608 : 609), kLineWhite);
}

void CFBattleCharMenu::SetMiniMode(bool on)
{
    constexpr int32_t kSaved = 110;
    // The height below is changed by 110 up or down, not set, so a second call with the same form
    // must not get through.
    if (on == mini)
        return;
    mini = on;
    DlgPosStore::Get().SetValue(kId, on);
    for (int32_t member = 0; member < kReserves; member++)
    {
        reserves[member]->SetVisible(!on);
        portraits[member]->SetVisible(!on);
    }
    for (int32_t slot = 0; slot < kFirstSkill; slot++)
    {
        // current may still be -1 here; GetCommand then gives null and the button stays hidden
        // until Action finds a command for it.
        buttons[slot]->SetVisible(!on && GetCommand(current, slot));
        keys[slot]->SetVisible(!on && !IsObserving());
    }
    SetBackgroundTexture(on ? u"DUI\\Interface\\BattleCharMenu_224X60_00_000_MiniBG.tga"
                            : u"DUI\\Interface\\BattleCharMenu_224x216_00_000_BigBG.tga");
    SetLocationAndSize(GetX(), GetY(), GetWidth(), GetHeight() + (on ? -kSaved : kSaved));
    miniButton->SetTextureRect({ 0, on ? 13 : 0, 108, on ? 26 : 13 });
    // Computed from the new size, so the menu sits in the lower right corner in both forms.
    SetPosition(ui::ScreenSize().width - GetWidth(), ui::ScreenSize().height - GetHeight());
    // Comes last, since the menu has its final size and place only now.
    PlaceGlows();
}
