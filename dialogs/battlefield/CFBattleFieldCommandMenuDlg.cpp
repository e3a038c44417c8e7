/*
 * Fills a grid of buttons with the orders open to the chosen fighter, ship, building or observer.
 * ShowCharacter, ShowObject and ShowObserver pick a menu and hand it to Open, which clears the
 * grid and lets the Add methods fill it. Each order leaves a look, a tooltip and an entry in
 * slots: the method to run, a number for it and a banner. The members menu, character, objectTeam
 * and objectNumber say whom the grid is for, so they must be set before it is filled. Action
 * follows the fight and leaves menus that no longer apply.
 */
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"

#include "dialogs/battle/CFBattleCharMenu.h"
#include "dialogs/battlefield/FieldRoomTexts.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/SkillTip.h"
#include "game/battlefield/BFWorkshop.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBFOBJUnitClient.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/item/cltPItemInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

#include <algorithm>
#include <cmath>
#include <set>

const DialogLayout& CFBattleFieldCommandMenuDlg::Layout() const
{
    using D = CFBattleFieldCommandMenuDlg;
    // The names run row by row, five to a row, and the slot numbers below count the same way: "11"
    // is slot 0, "21" is slot 5 and "35" is slot 14. Moving a name would move the orders with it.
    static constexpr const char16_t* kPlaces[] = { u"11", u"12", u"13", u"14", u"15", u"21", u"22", u"23", u"24", u"25",
        u"31", u"32", u"33", u"34", u"35" };
    // The kBuildings list in OnCreate and the kFlags list in ShowShortcuts are matched to these by
    // index, so all three must keep the same order.
    static constexpr const char16_t* kShortcuts[] = { u"main", u"upgrade", u"make", u"shipmake" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::background>(9934, u"imagestatic_bg", kNoMouse),
        Bind<&D::title>(9935, u"statictext_title", kLineCentre),
        Bind<&D::mini>(9936, u"button_mini", Click<&D::ToggleMini>),
        Bind<&D::buttons>(9937, u"button_menu%s", Each{ kPlaces }, Click<&D::ClickSlot>,
            When<EVENT_DUI_BUTTON_RBUTTONDOWN, &D::ToggleAutoCast>),
        Bind<&D::keys>(9953, u"imagestatic_shortkey%s", Each{ kPlaces }, kNoMouse),
        Bind<&D::covers>(9969, u"imagestatic_Enable%s", Each{ kPlaces }, kNoMouse),
        Bind<&D::autoBattles>(9987, u"statictext_autobattlecount", kLineCentre, kHidden | kNoMouse),
        Bind<&D::maxAutoBattles>(9988, u"statictext_maxautobattlecount", kLineCentre, kHidden | kNoMouse),
        Bind<&D::shortcuts>(9989, u"button_%s", Each{ kShortcuts }, kHidden, Click<&D::Cycle>),
        Bind<&D::autoCasts>(9994, u"imagestatic_autocast%d", From(1), kHidden | kNoMouse),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/BattleFieldCommandMenuDlg/DLG_BattleFieldCommandMenut.ddf",
        .dialog = u"dialog_battlefieldcommandmenu",
        .controls = controls,
        .place = SC_RIGHT_BOTTOM,
        .actionMs = 100,
        .hidden = true,
        .until = Moment::FightOver
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldCommandMenuDlg, CFBattleFieldCommandMenuDlg::kId);

// --- What a button can be --------------------------------------------------------------------------------------------

// A sheet holds the four looks of a button side by side, one command a row.
struct Sheet
{
    const char16_t* path;
    int32_t width, height;
};
static constexpr Sheet kOrders{ u"dui/button/battlecharmenu_43x38_00_000_iconbutton.tga", 43, 38 },
    kCommands{ u"NGImg/DUI/BFCommandMenu_43X38.TGA", 43, 38 },
    kSubCommands{ u"NGImg/DUI/BFCommandSubMenu_40X40.TGA", 40, 40 },
    kMoreCommands{ u"NGImg/DUI/BFCommandSubMenu01_40X40.TGA", 40, 40 },
    kAutoBattleLook{ u"dui/button/battlecharmenu_43x38_00_000_autobattle.tga", 43, 38 },
    kSemiAutoLook{ u"dui/button/battlecharmenu_43x38_00_000_semiautobattle.tga", 43, 38 };

static void SetLook(CDUIButton& button, const Sheet& sheet, int32_t row)
{
    button.SetTexture(sheet.path);
    // The rectangle spans all four looks of one row. Row 5 of a 43 by 38 sheet gives left 0, top
    // 190, right 172 and bottom 228.
    button.SetTextureRect({ 0, row * sheet.height, 4 * sheet.width, (row + 1) * sheet.height });
}

// One entry of the table in AddCommands. The sheet is held by reference, so it has to outlive the
// table, as the static sheets above do. A banner of -1 means that the order has none.
struct CFBattleFieldCommandMenuDlg::Command
{
    uint32_t menus; // a bit for each
    int32_t slot;
    TextId toolTip;
    const Sheet& sheet;
    int32_t row;
    Run run;
    int32_t banner = -1;
};

// The fighter is looked up by number each time and no pointer is kept, so the result can be null
// once he is gone. Callers here test it before they use it.
cltBFCharClient* CFBattleFieldCommandMenuDlg::Character() const { return FieldFighters().GetFighter(character); }

void CFBattleFieldCommandMenuDlg::AddCommands()
{
    using D = CFBattleFieldCommandMenuDlg;
    // Gives a mask with one bit for each menu named, so an order can belong to several menus at
    // once. The values of Menu must stay below 32 for the shift to hold.
    static constexpr auto In = []<class... M>(M... menus) { return ((1u << uint32_t(menus)) | ...); };
    static constexpr uint32_t kFighters = In(Menu::Member, Menu::Acted, Menu::Ship, Menu::Summon, Menu::Target),
                              kBuildings = In(Menu::MainBuilding, Menu::UpgradeBuilding, Menu::MakeBuilding);
    // Entries may share a slot as long as no menu has both, as the two Quit orders in slot 2 do. A
    // menu that is named nowhere here, such as None, gets no orders from the table.
    static constexpr Command kAll[] = {
        { kFighters, 0, ToolTipText(335), kCommands, 5, &D::FinishTurn, 32 },
        { kFighters, 1, ToolTipText(183), kOrders, 2, &D::SkipTurn },
        { kFighters | kBuildings, 2, ToolTipText(184), kOrders, 3, &D::Quit },
        { In(Menu::Observer), 2, ToolTipText(77), kOrders, 4, &D::Quit },
        { In(Menu::Member), 4, ToolTipText(254), kCommands, 8, &D::AutoMove, 50 },
        { In(Menu::Acted, Menu::Ship), 3, ToolTipText(254), kCommands, 8, &D::AutoMove },
        { In(Menu::Member, Menu::Acted), 5, ToolTipText(185), kCommands, 0, &D::Move, 30 },
        { In(Menu::Member), 6, ToolTipText(141), kSubCommands, 7, &D::OpenSummonList, 46 },
        { In(Menu::Member), 9, NotifyText(1837), kMoreCommands, 0, &D::Guard, 41 },
        { In(Menu::Acted, Menu::Ship), 6, ToolTipText(303), kMoreCommands, 1, &D::GiveUpMechanic },
        { In(Menu::Ship), 9, ToolTipText(190), kSubCommands, 2, &D::UnloadAll },
        { In(Menu::MainBuilding), 0, ToolTipText(191), kCommands, 3, &D::BuildingAction },
        { In(Menu::MakeBuilding), 14, ToolTipText(196), kCommands, 1, &D::StopMaking },
        { In(Menu::MainBuilding, Menu::UpgradeBuilding), 14, ToolTipText(194), kSubCommands, 11, &D::StopUpgrade },
        { In(Menu::Summon), 9, ToolTipText(202), kSubCommands, 11, &D::TakeTrapBack },
        { In(Menu::Summon), 14, ToolTipText(201), kSubCommands, 3, &D::Back },
        { In(Menu::Target), 9, ToolTipText(256), kSubCommands, 11, &D::Back },
    };
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    // The summon list is left out only in a team league of mode 1; either condition alone does not
    // remove it.
    const bool hasTraps = !room.IsTeamLeague() || room.GetMode() != 1;
    constexpr int32_t kWhomToHit = 259;
    for (const Command& command : kAll)
    {
        if (!(command.menus & In(menu)) || (command.run == &D::OpenSummonList && !hasTraps))
            continue;
        CDUIButton& button = *buttons[command.slot];
        SetLook(button, command.sheet, command.row);
        button.SetToolTipText(command.toolTip.Get());
        button.SetVisible(true);
        covers[command.slot]->SetVisible(false);
        // Orders from the table need no number, so they carry -1. Skills, passengers, products,
        // upgrades and traps store theirs in the same place.
        slots[size_t(command.slot)] = { command.run, -1, command.banner };
        // A cover marks an order that this fighter cannot use: guarding is for melee fighters, and
        // giving up a mechanic needs the MECHANIC attribute. The button itself stays visible.
        if (command.run == &D::Guard && Character())
            covers[command.slot]->SetVisible(!Character()->IsMelee());
        if (command.run == &D::GiveUpMechanic && Character())
            covers[command.slot]->SetVisible(!Character()->HasAtb(KindFlag::MECHANIC));
        // Back serves both the Summon and the Target menu. Only when a target for magic is being
        // picked does its tooltip change to the one about whom to hit.
        if (menu == Menu::Target && command.run == &D::Back &&
            FieldFighters().GetMode() == cltBFCharManagerClient::Mode::Magic)
            button.SetToolTipText(ToolTipText(kWhomToHit).Get());
        // While the fighter is already moving by himself, the same button takes row 9 in place of
        // row 8 and another tooltip.
        if (command.run == &D::AutoMove && Character() && Character()->IsAutoMoving())
        {
            constexpr int32_t kMoves = 255, kMovesRow = 9;
            SetLook(button, command.sheet, kMovesRow);
            button.SetToolTipText(ToolTipText(kMoves).Get());
        }
    }
    // This has to follow the loop, because it takes over slot 4, where the table has just put
    // AutoMove for a Member.
    if (menu == Menu::Member && FieldRoom().IsNormalBattle())
        AddAutoBattle();
}

void CFBattleFieldCommandMenuDlg::AddAutoBattle()
{
    constexpr int32_t kSemiAuto = 3, kAuto = 4, kText = 4820;
    const cltBFCharClient* const fighter = Character();
    if (!fighter || !fighter->IsOfOwnSquad())
        return;
    const bool on = fighter->GetSol()->GetSemiAuto(), master = fighter->GetSquadSlot() == 0;
    // The rows come in pairs, off and then on. The fighter in squad slot 0 uses rows 4 and 5, the
    // others rows 1 and 2, and the bool adds the one.
    SetLook(*buttons[kSemiAuto], kSemiAutoLook, master ? 4 + on : 1 + on);
    buttons[kSemiAuto]->SetToolTipText(InterfaceText(kText).Get());
    slots[kSemiAuto] = { &CFBattleFieldCommandMenuDlg::ToggleSemiAuto };
    slots[kAuto] = { &CFBattleFieldCommandMenuDlg::ToggleAutoBattle };
    for (const int32_t slot : { kSemiAuto, kAuto })
    {
        buttons[slot]->SetVisible(true);
        covers[slot]->SetVisible(false);
    }
    ShowAutoBattle();
}

// Action calls this again and again while the menu stands, so it changes only looks, tooltip and
// texts and leaves the slot's order alone.
void CFBattleFieldCommandMenuDlg::ShowAutoBattle()
{
    constexpr int32_t kSlot = 4, kBuff = 1, kLeft = 59, kNoBuff = 60, kNoneLeft = 61;
    const cltPersonInfoChild* const person = FindOwnPerson();
    const int32_t max = GetMaxAutoBattles();
    // The count is capped at the maximum: with 12 left and a maximum of 10 it shows 10. A negative
    // count, a missing person or a missing buff hides both numbers and picks row 0 of the sheet.
    const int32_t left = std::min(pclClient->GetAutoBattleCount(), max);
    const bool shown = left >= 0 && person && person->HasBuff(kBuff);
    const bool on = FieldRoom().IsAutoBattle();
    SetLook(*buttons[kSlot], kAutoBattleLook, !shown ? 0 : on ? 2 : 1);
    buttons[kSlot]->SetToolTipText(!shown     ? std::u16string(ToolTipText(kNoBuff).Get())
                                   : left > 0 ? ToolTipText(kLeft).WithValues(left)
                                              : std::u16string(ToolTipText(kNoneLeft).Get()));
    autoBattles->SetVisible(shown);
    maxAutoBattles->SetVisible(shown);
    autoBattles->SetText(Format(u"%d", left));
    maxAutoBattles->SetText(Format(u"/%d", max));
}

// What the server's wins in a row are worth to all who fight for it.
void CFBattleFieldCommandMenuDlg::AddWinBonus()
{
    constexpr int32_t kSlot = 6, kTitle = 342, kWins = 341, kFirstLine = 6349, kRates = 2, kIcon = 36;
    const cltBattleFieldManagerClient& field = pclClient->GetBattleField();
    if (!field.IsContinueWinActive())
        return;
    std::u16string text = ToolTipText(kTitle).Get();
    const auto add = [&text](const std::u16string& line)
    {
        if (!text.ends_with(u'\r') && !text.ends_with(u'\n')) // most texts end their line themselves
            text += u"\r\n";
        text += line;
    };
    // The bonus is the rate times the wins, and types that come to nothing get no line. Types 0
    // and 1 are shown as rounded percentages, so a rate of 0.02 after 3 wins reads 6. The others
    // are cut to whole numbers, so 1.5 after 3 wins reads 4.
    for (int32_t type = 0; type < 5; type++)
        if (const float bonus = field.GetContinueWinRate(type) * float(field.GetContinueWins()); bonus > 0)
            add(TextMgrText(kFirstLine + type)
                    .With(u"$ability", type < kRates ? int32_t(std::lround(bonus * 100)) : int32_t(bonus)));
    add(ToolTipText(kWins).With(u"$win", field.GetContinueWins()));
    // The slot's entry stays as ClearSlots left it, since this button only informs. AddUpgrades
    // stops after slot 5 for the main building, which keeps slot 6 free for it.
    SetSkillIconWithText(buttons[kSlot], 0, kIcon, text.c_str());
    buttons[kSlot]->SetVisible(true);
    covers[kSlot]->SetVisible(false);
}

// --- Opening ---------------------------------------------------------------------------------------------------------

void CFBattleFieldCommandMenuDlg::OnCreate()
{
    constexpr int32_t kToolTip = 262;
    constexpr const char16_t* kBuildings[] = { u"TROYMAIN", u"TROYUPGRADE", u"TROYMAKE", u"TROYDOCK" };
    constexpr float kSignSize = 3.1f;
    actsSign.Load("NGImg\\TBS_TURN_OFF.nif", kSignSize);
    // Taken before the window can be folded; ToggleMini works out both heights from it.
    fullHeight = GetHeight();
    const BattlefieldData& data = pclClient->GetBattlefieldData();
    for (size_t i = 0; i < std::size(kBuildings); i++)
        if (const BFObjectInfo* const info = data.GetObjectInfo(FindObjectKindIndex(kBuildings[i])))
            shortcuts[i]->SetToolTipText(
                ToolTipText(kToolTip).With(u"ObjectName", info->name, u"Explain", info->GetDescription().Get()));
}

// Everything filled in later only switches on what it needs, so this must run first or orders of
// the previous menu would remain. Enabling the buttons also undoes a SetSlotsEnabled(false).
void CFBattleFieldCommandMenuDlg::ClearSlots()
{
    for (int32_t slot = 0; slot < kSlots; slot++)
    {
        slots[size_t(slot)] = {};
        buttons[slot]->SetVisible(false);
        buttons[slot]->SetEnabled(true);
        // Empty slots show their cover, except the last one of the top row. The key pictures start
        // with the second row. Folded, the window shows neither.
        covers[slot]->SetVisible(!minimised && slot != kColumns - 1);
        keys[slot]->SetVisible(!minimised && slot >= kColumns);
    }
    for (CDUIImageStatic* const mark : autoCasts)
        mark->SetVisible(false);
    autoBattles->SetVisible(false);
    maxAutoBattles->SetVisible(false);
}

void CFBattleFieldCommandMenuDlg::SetTitle()
{
    constexpr int32_t kText = 4366;
    const cltBFOBJUnit* const object = FieldRoom().GetObject(objectTeam, objectNumber);
    // A selected building goes before the fighter, which is why ShowCharacter drops the building
    // before it opens a menu. With neither, the name is empty.
    const std::u16string name = object ? object->GetInfo()->name : Character() ? Character()->GetDisplayName() : u"";
    title->SetText(InterfaceText(kText).With(u"selectname", name));
}

// A button leads to the player's buildings of each sort.
void CFBattleFieldCommandMenuDlg::ShowShortcuts()
{
    constexpr uint32_t kFlags[] = { bf::Main, bf::Upgrade, bf::Make, bf::ShipMake };
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    for (size_t i = 0; i < std::size(shortcuts); i++)
    {
        bool has = false;
        if (!minimised && menu != Menu::Observer)
            room.ForEachObject(
                [&](const cltBFOBJUnit& object) {
                    // Only buildings of the player's own team that still stand count, and the sort
                    // must equal the flag exactly. One match is enough to show the button.
                    has |= object.GetTeam() == room.GetOwnTeam() && object.GetHp() > 0 &&
                           object.GetInfo()->GetSort() == kFlags[i];
                });
        shortcuts[i]->SetVisible(has);
    }
}

// Every change of menu ends here, and calling it again with the same menu rebuilds the grid from
// the current state. Folded, it still stores the menu and sets the title, but fills no slots;
// ToggleMini opens it again on unfolding.
void CFBattleFieldCommandMenuDlg::Open(Menu newMenu)
{
    menu = pclClient->IsObserver() ? Menu::Observer : newMenu; // he orders nobody, whatever he clicks at
    ClearSlots();
    SetTitle();
    ShowShortcuts();
    if (!minimised)
    {
        AddCommands();
        if (menu == Menu::Member)
        {
            AddSkills();
            ShowAutoCasts();
        }
        else if (menu == Menu::Ship)
            AddPassengers();
        else if (menu == Menu::MakeBuilding)
            AddProducts();
        else if (menu == Menu::MainBuilding || menu == Menu::UpgradeBuilding)
            AddUpgrades();
        if (menu == Menu::MainBuilding)
            AddWinBonus();
        // Without traps the fighter's own menu opens instead. ShowCharacter never asks for the
        // Summon menu, so the two cannot call each other for ever, and returning here keeps the
        // empty menu from being shown.
        if (menu == Menu::Summon && !AddTraps())
            return ShowCharacter(character);
    }
    SetVisible(true);
}

void CFBattleFieldCommandMenuDlg::ShowCharacter(int32_t newCharacter)
{
    awaitsCell = false;
    // The number is stored before Open runs, because the title, the skills and the covers all go
    // through Character().
    character = newCharacter;
    SelectObject(-1, -1);
    const cltBFCharClient* const fighter = Character();
    if (fighter && fighter->IsMyTeam())
        Open(fighter->IsTransportShip()                                                   ? Menu::Ship
             : fighter->GetTurnState() >= kBFActed || fighter->HasAtb(KindFlag::MECHANIC) ? Menu::Acted
                                                                                          : Menu::Member);
}

void CFBattleFieldCommandMenuDlg::ShowObject(int32_t team, int32_t number)
{
    const cltBFOBJUnit* const object = FieldRoom().GetObject(team, number);
    // An unknown building changes nothing, so the present menu and selection stay.
    if (!object)
        return;
    character = -1;
    SelectObject(team, number);
    // A building with neither flag gets the menu for making units, so whatever else can be
    // selected ends up there.
    Open(object->HasFlag(bf::Main)      ? Menu::MainBuilding
         : object->HasFlag(bf::Upgrade) ? Menu::UpgradeBuilding
                                        : Menu::MakeBuilding);
}

void CFBattleFieldCommandMenuDlg::ShowObserver() { Open(Menu::Observer); }

void CFBattleFieldCommandMenuDlg::Refresh()
{
    // A hidden window stays hidden: Open would show it again, so it is not called for one.
    if (IsVisible() && menu != Menu::None)
        Open(menu);
}

// There are no commands for a ruin.
void CFBattleFieldCommandMenuDlg::OnBuildingsChanged()
{
    const cltBFOBJUnit* const object = FieldRoom().GetObject(objectTeam, objectNumber);
    if (!IsVisible())
        return;
    // With a fighter's menu open only the shortcuts can have changed. A standing building has its
    // orders rebuilt. For a ruin the menu moves on to the selected fighter, or to the next of the
    // team, and closes when there is none.
    if (!ShowsBuilding())
        ShowShortcuts();
    else if (object && object->GetHp() > 0)
        Refresh();
    else if (const cltBFCharClient* const chosen = FieldFighters().GetSelectedChar())
        ShowCharacter(chosen->GetCharId());
    else if (!FieldFighters().SelectNextTeamChar())
        Hide();
}

void CFBattleFieldCommandMenuDlg::Hide()
{
    SetVisible(false);
    // Menu None keeps Refresh and the checks in Action from acting on a closed menu. Dropping the
    // object also takes its highlight off the ground.
    menu = Menu::None;
    character = clicked = -1;
    SelectObject(-1, -1);
}

// The building that the commands are for stands out on the ground.
void CFBattleFieldCommandMenuDlg::SelectObject(int32_t team, int32_t number)
{
    // It reads objectTeam and objectNumber at the time of the call. That is why it is called once
    // before they change, for the old building, and once after, for the new one. A null object
    // stays null through the cast and is skipped.
    const auto mark = [&](bool selected)
    {
        if (auto* const object = dynamic_cast<cltBFOBJUnitClient*>(FieldRoom().GetObject(objectTeam, objectNumber)))
            object->ShowHighlight(selected);
    };
    if (team == objectTeam && number == objectNumber)
        return;
    mark(false);
    objectTeam = team;
    objectNumber = number;
    mark(true);
}

void CFBattleFieldCommandMenuDlg::ToggleMini()
{
    constexpr int32_t kStep = 126;
    constexpr Rect kFoldedBack{ 78, 0, 102, 24 }, kWholeBack{ 0, 0, 78, 78 };
    minimised = !minimised;
    // The lower edge stays where it is. With a full height of 200 at y 500 the edge is at 700;
    // folded, the height is 74 and y becomes 626.
    const int32_t bottom = GetY() + GetHeight();
    background->SetVisible(!minimised);
    const Rect back = minimised ? kFoldedBack : kWholeBack;
    SetBackgroundTextureRect(back.left, back.top, back.right, back.bottom);
    mini->SetTextureRect({ 0, minimised ? 13 : 0, 108, minimised ? 26 : 13 });
    SetLocationAndSize(GetX(), GetY(), GetWidth(), minimised ? fullHeight - kStep : fullHeight);
    SetPosition(GetX(), bottom - GetHeight());
    // The covers, keys, shortcuts and orders all depend on minimised, so the grid is built anew
    // once the flag and the size are set.
    Open(menu);
}

// --- Skills, passengers, traps ---------------------------------------------------------------------------------------

void CFBattleFieldCommandMenuDlg::AddSkills()
{
    // Each skill takes the letter at its own index, so kSkills may not exceed the length of this
    // string.
    constexpr std::u16string_view kKeys = u"QWERT";
    const cltBFCharClient* const fighter = Character();
    for (int32_t i = 0; fighter && i < kSkills; i++)
    {
        const SolSkillSlot& learned = *fighter->GetSol()->GetSkill(i);
        const SkillRecord* const skill = learned.skill ? FindSkillRecord(learned.skill) : nullptr;
        int32_t sheet = 0, icon = 0, reason = 0;
        // An empty place, an unknown skill or one without an icon is passed over. Its slot stays
        // empty and the later skills keep their slots and letters.
        if (!skill || !pclClient->GetOrderManager().GetOrderParams(
                          pclClient->GetOrderManager().FindOrderIndex(skill->GetMagic()), sheet, icon))
            continue;
        const bool usable = FieldFighters().CheckMagicReady(skill->GetMagic(), reason);
        const MagicAttribute* const data = fighter->GetMagicData(skill->GetMagic());
        // Turns still to wait, never below 0: a value74 of 9 at count 6 leaves 3, and at count 11
        // it leaves 0. Without magic data it is 0 as well.
        const int32_t turns = data ? std::max(data->value74 - fighter->GetStatus().count, 0) : 0;
        const std::u16string name = Format(u"%s(%c)", skill->name, kKeys[size_t(i)]);
        char16_t raw[1024] = {};
        // The person's own description exists only for fighters of the player's squad. For others
        // the buffer stays empty and the skill's general text is used.
        if (fighter->IsOfOwnSquad())
            FindOwnPerson()->MakeMagicDesc(fighter->GetSquadSlot(), i, raw);
        const std::u16string description = WrapDescription(*raw ? raw : GetSkillNameText(*skill));
        std::u16string text = SkillTip{ .name = name,
            .level = learned.level,
            .isActive = pclClient->GetSkillManager().IsSkillMagicKind1or5(learned.skill),
            .isUsable = usable,
            .isSwitchedOn = learned.useInBattle != 0,
            .turnsLeft = turns,
            .description = description }
                                  .GetText();
        // The reason comes from CheckMagicReady and is added only when the skill cannot be used
        // now, on a line of its own.
        if (const std::u16string why = cltBFCharManagerClient::GetRefusalText(reason); !usable && !why.empty())
            text += u"\r\n" + why;
        const int32_t slot = kFirstSkill + i;
        SetSkillIconWithText(buttons[slot], sheet, icon, text.c_str());
        buttons[slot]->SetVisible(true);
        covers[slot]->SetVisible(!usable);
        autoCasts[i]->SetVisible(true);
        // The magic is the slot's number and its order index serves as the banner.
        slots[size_t(slot)] = { &CFBattleFieldCommandMenuDlg::UseSkill, skill->GetMagic(),
            pclClient->GetOrderManager().FindOrderIndex(skill->GetMagic()) };
    }
}

// Which of them he uses by himself.
void CFBattleFieldCommandMenuDlg::ShowAutoCasts()
{
    constexpr int32_t kMark = 40;
    const cltBFCharClient* const fighter = Character();
    for (int32_t i = 0; fighter && i < kSkills; i++)
    {
        // The sheet has two marks side by side: the left one, from 0 to 40, for a skill he uses by
        // himself, the right one, from 40 to 80, for the rest. AddSkills decides which marks are
        // visible.
        const int32_t left = fighter->GetSol()->GetSkill(i)->useInBattle ? 0 : kMark;
        autoCasts[i]->SetTextureRect({ left, 0, left + kMark, kMark });
    }
}

void CFBattleFieldCommandMenuDlg::AddPassengers()
{
    constexpr int32_t kToolTip = 189;
    const cltBFCharClient* const ship = Character();
    // A place without a fighter leaves its slot empty, so the buttons match the places on the
    // ship. The order stores the passenger's number, not his place.
    for (int32_t i = 0; ship && i < cltBFTransport::kPlaces; i++)
        if (const cltBFCharClient* const passenger = FieldFighters().GetFighter(ship->GetPassengers().GetPassenger(i)))
        {
            const int32_t slot = kFirstSkill + i;
            SetCharPortraitSmall(1, buttons[slot], passenger->GetKind());
            buttons[slot]->SetToolTipText(ToolTipText(kToolTip).Get());
            buttons[slot]->SetVisible(true);
            covers[slot]->SetVisible(false);
            slots[size_t(slot)] = { &CFBattleFieldCommandMenuDlg::Unload, passenger->GetCharId() };
        }
}

void CFBattleFieldCommandMenuDlg::AddProducts()
{
    constexpr int32_t kFirst = 5, kMax = 4, kBanner = 54;
    const cltBFOBJUnit* const object = FieldRoom().GetObject(objectTeam, objectNumber);
    const BattlefieldData& data = pclClient->GetBattlefieldData();
    int32_t slot = kFirst;
    // The list ends at the first null product or after four matches, in slots 5 to 8. The slot
    // stores the index in the whole list, not the position among the matches.
    for (int32_t i = 0; object && slot < kFirst + kMax && data.GetProduct(i); i++)
    {
        const BFProduct& product = *data.GetProduct(i);
        if (product.objectKind != object->GetKind())
            continue;
        SetCharPortraitSmall(1, buttons[slot], product.charKind);
        buttons[slot]->SetToolTipText(DescribeProduct(product));
        buttons[slot]->SetVisible(true);
        covers[slot]->SetVisible(false);
        slots[size_t(slot++)] = { &CFBattleFieldCommandMenuDlg::Make, i, kBanner };
    }
}

// The main building offers one at a time.
void CFBattleFieldCommandMenuDlg::AddUpgrades()
{
    constexpr int32_t kFirst = 5, kLast = 13, kBanner = 53;
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    const cltBFOBJUnit* const object = room.GetObject(objectTeam, objectNumber);
    if (!object)
        return;
    int32_t slot = kFirst;
    for (const BFWorkshop::Offer& offer : room.GetWorkshop().ListUpgrades(*object))
    {
        // For the main building the loop ends once slot 5 is filled. Other buildings can fill
        // slots 5 to 13, which leaves slot 14 to StopUpgrade.
        if (slot > (menu == Menu::MainBuilding ? kFirst : kLast))
            return;
        const BFUpgrade& upgrade = *room.GetWorkshop().GetUpgrade(offer.upgrade);
        const std::u16string text = DescribeUpgrade(upgrade);
        SetUpgradeKindIconWithText(buttons[slot], upgrade.column22, upgrade.column23, text.c_str());
        buttons[slot]->SetVisible(true);
        // An offer that is not open yet is still listed with its tooltip, but under a cover.
        covers[slot]->SetVisible(!offer.open);
        slots[size_t(slot++)] = { &CFBattleFieldCommandMenuDlg::Upgrade, offer.upgrade, kBanner };
    }
}

// The items in the bag whose use lays something on the ground. False: there are none.
bool CFBattleFieldCommandMenuDlg::AddTraps()
{
    constexpr int32_t kNoTraps = 1666, kFirst = 5, kLast = 13;
    const BattlefieldData& data = pclClient->GetBattlefieldData();
    cltPersonInfoChild* const person = FindOwnPerson();
    const cltPItemInfo* const bag = person ? person->GetMaster().GetItemInfo() : nullptr;
    int32_t slot = kFirst;
    std::set<int32_t> listed;
    for (int32_t place = 0; bag && place < bag->GetCount() && slot <= kLast; place++)
    {
        const int32_t unique = bag->GetRecord(place)->unique, kind = unique > 0 ? data.FindBuiltWith(unique) : 0;
        // Several items that build the same kind get one button: the set refuses a kind that it
        // already holds.
        if (kind <= 0 || !listed.insert(kind).second)
            continue;
        const BFObjectInfo* const info = data.GetObjectInfo(kind);
        // Slot 9 belongs to TakeTrapBack from the table. Five kinds therefore land in slots 5, 6,
        // 7, 8 and 10, and at most eight fit.
        slot += slot == 9; // that one takes the mode back
        const cltItemInfo* const item = FindItemInfo({ info->buildItem });
        SetLook(*buttons[slot], kSubCommands, info->flags & bf::NetTrap ? 9 : 10);
        buttons[slot]->SetToolTipText(item ? item->GetName() : info->name.c_str());
        buttons[slot]->SetVisible(true);
        covers[slot]->SetVisible(false);
        slots[size_t(slot++)] = { &CFBattleFieldCommandMenuDlg::PlaceTrap, kind };
    }
    if (slot == kFirst)
        Tell(NotifyText(kNoTraps));
    // No slot was used if the number never moved. Open relies on this to go back to the fighter's
    // menu.
    return slot != kFirst;
}

// --- From frame to frame ---------------------------------------------------------------------------------------------

void CFBattleFieldCommandMenuDlg::Action()
{
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    // This comes first because Hide sets the menu to None, which makes the menu checks below fail
    // at once.
    if (IsVisible() && room.GetPhase() != cltBattleFieldRoomInfoClient::kInBattle)
        Hide();
    if (menu == Menu::Member && room.IsNormalBattle() && !minimised)
        ShowAutoBattle();
    // When the fighters' mode has fallen back to None, the choice of a target is over and the
    // fighter's menu returns. While awaitsCell is set the Target menu stays in spite of that mode.
    if (menu == Menu::Target && !awaitsCell && FieldFighters().GetMode() == cltBFCharManagerClient::Mode::None)
        ShowCharacter(character);
    if (menu == Menu::Member && !minimised)
        ShowAutoCasts();
    constexpr Point kAbove{ -32, -61 };
    const bool ofFighter = menu == Menu::Member || menu == Menu::Acted || menu == Menu::Ship;
    // The sign stands outside the window, above its upper left corner, and only while the team is
    // busy and a fighter's or ship's menu is open.
    if (IsVisible() && ofFighter && FieldFighters().IsTeamBusy())
        actsSign.ShowAt(*this, kAbove);
    else
        actsSign.Hide(*this);
}

void CFBattleFieldCommandMenuDlg::SetSlotsEnabled(bool on)
{
    for (CDUIButton* const button : buttons)
        button->SetEnabled(on);
}

// The buttons are off while the question stands, so no second order can be given from the grid
// meanwhile. Both answers switch them on again, and a yes does so before it runs the order, so
// that whatever the order does to the buttons is not overwritten. The answers hold this window's
// pointer, so it has to outlive the question.
void CFBattleFieldCommandMenuDlg::AskFirst(TextId question, TextId text, Answer yes)
{
    SetSlotsEnabled(false);
    Ask(
        question, text,
        [this, yes = std::move(yes)]
        {
            SetSlotsEnabled(true);
            yes();
        },
        [this] { SetSlotsEnabled(true); });
}
