/*
 * Leads the talk with the steward through a tree of menu entries, whose flags say what choosing
 * one does. Show collects the entries that fit the visitor, and ShowMenu sets the steward's words
 * and lists the entries below the current one as answers. A click goes through Choose to
 * ChooseEntry, which sends a request or opens a window and then moves to another menu or closes.
 * RunMenuEntry enters the same path by id and can bring an argument. Show begins a house talk that
 * Hide must end.
 */
#include "dialogs/housing/CFHouseStewardDlg.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "core/Random.h"
#include "dialogs/housing/CFHouseStewardDecoState.h"
#include "dialogs/housing/HouseSolTexts.h"
#include "dialogs/housing/HouseTalkView.h"
#include "dialogs/housing/StewardRows.h"
#include "dialogs/menu/HelpButton.h"
#include "game/PlayerNews.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/housing/HouseNecessities.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltItemInfo.h"
#include "present/managers/cltHousingCharManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

// Bits that may be combined: ChooseEntry acts on one from the action group first and then on one
// that moves or closes the talk.
enum MenuFlag : uint32_t
{
    kRoot = 0x001,
    kToRoot = 0x008,
    kOpens = 0x010,
    kCloses = 0x020,
    kToParent = 0x040,
    kShowsFurniture = 0x080,
    kAsksWhatIsPraisable = 0x100,
    kAsksForList = 0x200,
    kAsksForHunt = 0x400,
};
// Each byte from the top is a level of the tree: 0x00010100 lies below 0x00010000, and 0x01010000
// below 0x01000000.
static constexpr uint32_t kAdvice = 0x01000000, kMoreAdvice = 0x01010000, kPraisable = 0x00010000,
                          kPraisableList = 0x00010100;
static constexpr int32_t kHousingTalk = 28;

static TextId TalkText(int32_t id) { return { .table = kHousingTalk, .id = id }; }

const DialogLayout& CFHouseStewardDlg::Layout() const
{
    using D = CFHouseStewardDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11657, u"imagestatic_LeftBG", kNoMouse),
        Unnamed<CDUIImageStatic>(11658, u"imagestatic_RightBG", kNoMouse),
        Unnamed<CDUIButton>(11668, u"button_Help", Help<187>),
        Bind<&D::name>(11669, u"colorstatic_EmployeeName"),
        Bind<&D::answers>(11659, u"button_UserChoice%d", From(0), Click<&D::Choose>),
        Bind<&D::talk>(11670, u"colorstatic_EmployeeTalk"),
        Unnamed<CDUIImageStatic>(11667, u"imagestatic_BlogNew", kNoMouse | kHidden),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseStewardDlg/DLG_StewardDlg.ddf",
        .dialog = u"dialog_HouseSteward",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseStewardDlg, CFHouseStewardDlg::kId);

void CFHouseStewardDlg::OnCreate()
{
    name->SetText(Format(u"%s %s", texts::Steward.Get(), texts::StewardsName.Get()));
    // ReadSection fills this variable and the callbacks copy it into the lists, so both must refer
    // to the same one.
    int32_t text = 0;
    ReadSection(
        u"housing/Steward.ndt", nullptr, u"HelpList", [&] { help.push_back(text); }, text);
    ReadSection(
        u"housing/Steward.ndt", nullptr, u"GreetingList", [&] { greetings.push_back(text); }, text);
    // Keeps 120 from the right edge: a dialog 400 wide on a screen of 1024 starts at 504. A wide
    // dialog on a small screen could start left of 0, hence the next call.
    SetPosition(pclClient->GetScreenWidth() - GetWidth() - 120, 50);
    KeepOnScreen();
}

void CFHouseStewardDlg::Show()
{
    // Each entry holds its id, the text of its answer, the steward's words on opening it and its
    // flags; -1 stands where there is no such text.
    static constexpr HouseMenuEntry everyone[] = { { 0, -1, -1, kRoot }, { 0x03000000, 4444, -1, kAsksWhatIsPraisable },
        { kPraisable, 4444, 5062, kOpens }, { kPraisableList, 4450, -1, kAsksForList | kCloses },
        { 0x00010200, 4392, -1, kToRoot } };
    static constexpr HouseMenuEntry owner[] = { { kAdvice, 4389, -1, kOpens }, { kMoreAdvice, 4391, -1, kToParent },
        { 0x01020000, 4392, -1, kToRoot }, { 0x02000000, 4424, 5060, kOpens },
        { 0x02010000, 4425, -1, kShowsFurniture | kCloses }, { 0x02020000, 4392, -1, kToRoot } };
    static constexpr HouseMenuEntry training{ 0x05000000, 6275, -1, kAsksForHunt | kCloses };
    // A second call must not restart a running talk or begin the house talk twice.
    if (IsVisible())
        return;
    entries.clear();
    if (House().IsOwnedByPlayer())
    {
        entries.assign(std::begin(owner), std::end(owner));
        // The hunt is offered to the owner alone, and only while its limit switch leaves it on.
        if (!IsSwitchedOff(LIMIT_SOLHUNT))
            entries.push_back(training);
    }
    // Answers keep the order of entries, so the owner's own stand above those for everyone.
    entries.insert(entries.end(), std::begin(everyone), std::end(everyone));
    // Old advice may name furniture repaired since; emptying the list makes Advise gather it anew.
    advice.clear();
    // Needs entries to be filled, as it looks the root up there.
    ShowMenu(0, 0);
    BeginHouseTalk(kId, cltHousingCharManager::kHost);
    CDialogInterface::Show();
}

void CFHouseStewardDlg::Hide()
{
    // With both lists empty, a late RunMenuEntry or Choose finds nothing and does nothing.
    entries.clear();
    shown.clear();
    // Hide also runs on destruction, when the dialog may not be open. The check comes before the
    // base Hide, while it still tells whether there is a talk to end.
    if (IsMeantVisible())
        EndHouseTalk();
    CDialogInterface::Hide();
}

void CFHouseStewardDlg::RunMenuEntry(uint32_t id, int32_t argument)
{
    // Passes a copy, because closing the dialog clears entries while ChooseEntry may still hold
    // its reference. An unknown id is ignored.
    if (const HouseMenuEntry* const entry = FindMenuEntry(entries, id))
        ChooseEntry(HouseMenuEntry(*entry), argument);
}

void CFHouseStewardDlg::Choose(int32_t answer)
{
    // The cast turns a negative answer into a huge one, which fails the test. The copy is needed
    // because ShowMenu clears shown and ChooseEntry reads the flags again afterwards.
    if (size_t(answer) < shown.size())
        ChooseEntry(HouseMenuEntry(shown[size_t(answer)]), 0);
}

void CFHouseStewardDlg::ChooseEntry(const HouseMenuEntry& entry, int32_t argument)
{
    constexpr uint16_t kRequestPraisable = 3332;
    // More advice goes this way: opening its parent, kAdvice, again makes Advise draw another
    // line.
    if (entry.flags & kToParent)
        ShowMenu(GetParentMenu(entry.id), 0);
    else if (entry.flags & kShowsFurniture)
    {
        ShowDialog(CFHouseStewardDecoState::kId);
    }
    else if (entry.flags & (kAsksWhatIsPraisable | kAsksForList))
        Send(kRequestPraisable, uint8_t(entry.flags & kAsksWhatIsPraisable ? 1 : 0));
    else if (entry.flags & kAsksForHunt)
        Send(HouseParty::kRequest, HousePartyRequest{ .opens = 1 });

    // An entry without one of these flags leaves the menu standing; 0x03000000 only sends its
    // request.
    if (entry.flags & kToRoot)
        ShowMenu(0, 0);
    else if (entry.flags & kOpens)
        ShowMenu(entry.id, argument);
    else if (entry.flags & kCloses)
        CloseDialog();
}

void CFHouseStewardDlg::ShowMenu(uint32_t id, int32_t argument)
{
    const HouseMenuEntry* const menu = FindMenuEntry(entries, id);
    if (!menu)
        return;
    const bool own = House().IsOwnedByPlayer();
    // For kPraisable the owner hears 5062 and a guest 5064, or the next id, 5063 or 5065, when the
    // argument is below 1.
    talk->SetText(id == 0            ? Greet()
                  : id == kPraisable ? TalkText((own ? 5062 : 5064) + (argument < 1)).Get()
                  : id == kAdvice    ? Advise()
                                     : std::u16string(TalkText(menu->talk).Get()));
    shown.clear();
    // kPraisable is never offered as an answer, so RunMenuEntry is the way into it. Its list is
    // offered only when the argument is not 0.
    for (const HouseMenuEntry& entry : entries)
        if (IsBelowMenu(entry.id, id) && (entry.id != kPraisable) && (entry.id != kPraisableList || argument))
            shown.push_back(entry);
    ShowMenuAnswers(answers, shown);
}

// Who is tired, which garden is worn out; else something kind.
std::u16string CFHouseStewardDlg::Greet() const
{
    // Energy of 19,999 gives text 5002, and 20,000 to 49,999 gives 5001. The first tired employee
    // found is named, not the most tired.
    constexpr int32_t kTired = 50'000, kVeryTired = 20'000;
    // A guest hears the owner's name and nothing about the staff or the gardens.
    if (!House().IsOwnedByPlayer())
        return TalkText(5031).With(u"charname", House().GetInfo().ownerName);
    for (const HouseEmployee& employee : House().GetEmployees())
        if (employee.id && employee.GetEnergy() < kTired)
            return TalkText(employee.GetEnergy() < kVeryTired ? 5002 : 5001)
                .With(u"solname1", employee.name, u"solname2", employee.name);
    constexpr int32_t kWorn = 5000, kVeryWorn = 2000;
    // A negative slot is passed over. A condition of 1999 gives text 5004, and 2000 to 4999 gives
    // 5003.
    for (const HouseFacility& facility : House().GetInfo().facilities)
        if (facility.slot >= 0 && facility.condition < kWorn)
            return TalkText(facility.condition < kVeryWorn ? 5004 : 5003).Get();
    return greetings.empty() ? std::u16string()
                             : TalkText(greetings[size_t(RandomBelow(int32_t(greetings.size())))]).Get();
}

// Gathers lines for worn furniture, missing necessities and the general help texts. Their order
// doesn't matter, since Advise draws at random.
void CFHouseStewardDlg::FillAdvice()
{
    for (const SofumRecord& record : House().GetSofums())
        if (IsInHisCare(record) && House().IsWorn(record))
            advice.push_back(TalkText(5058).With(u"itemname", House().GetItem(record)->GetName()));
    for (const HouseNecessity& lacking : FindMissingNecessities())
        advice.push_back(TalkText(lacking.text).Get());
    for (const int32_t text : help)
        advice.push_back(TalkText(text).Get());
}

std::u16string CFHouseStewardDlg::Advise()
{
    // Lines are used up as they are told, so none comes back until all have been heard; then the
    // list is filled from the house's present state.
    if (advice.empty())
        FillAdvice();
    if (advice.empty())
        return {};
    const auto next = advice.begin() + RandomBelow(int32_t(advice.size()));
    // The words are taken out first, because erase destroys the string and ends the iterator.
    const std::u16string words = std::move(*next);
    advice.erase(next);
    return words;
}
