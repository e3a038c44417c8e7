/*
 * Runs a talk as a walk through numbered codes. StartTalk takes grade, mood and extra from the
 * server's news, FindStateCode picks the opening code from work state, skills and craft, and
 * ShowCode turns a code into words and answer buttons. Choose sends what an answer orders and
 * finds the next code; negative codes pass through RunSpecial, which acts and gives back a code to
 * show. The employee is kept as an id and looked up anew by each method that needs him. isAside
 * marks a talk whose window is hidden while its view goes on, so Hide and Leave must still end it.
 */
#include "dialogs/housing/CFHouseEmployeeDlg.h"

#include "base/Strings.h"
#include "core/Format.h"
#include "dialogs/housing/CFHouseCraftDlg.h"
#include "dialogs/housing/CFHouseCraftSkillDlg.h"
#include "dialogs/housing/EmployeeHead.h"
#include "dialogs/housing/HouseTalkView.h"
#include "dialogs/menu/HelpButton.h"
#include "dialogs/mercenary/CFSolChangeNameDlg.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/housing/HouseJobs.h"
#include "game/housing/cltHouseEmploySkill.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/housing/cltHousingTalkTable.h"
#include "present/cltItemSlotController.h"
#include "present/managers/HousingEmployees.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

// Codes from 1 up to just below kRestCode are those where Choose counts common answers after his
// own. kEndCode is the one where the second answer sends him back to idle.
static constexpr int32_t kRestCode = 50, kEndCode = 51, kCraftExpTable = 100;

const DialogLayout& CFHouseEmployeeDlg::Layout() const
{
    using D = CFHouseEmployeeDlg;
    // From(0) makes Choose receive 0 for the first button, while the talk lines number their
    // buttons from 1. The close button leads to End, so that closing the window also releases him.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11643, u"imagestatic_LeftBG", kNoMouse),
        Unnamed<CDUIImageStatic>(11644, u"imagestatic_RightBG", kNoMouse),
        Unnamed<CDUIButton>(11653, u"button_Help", Help<197>),
        Unnamed<CDUIStatic>(11642, u"statictext_Title"),
        Unnamed<CDUIImageStatic>(11815, u"imagestatic_StatLampBG", kNoMouse),
        Bind<&D::energy>(11821, u"imagestatic_StatLampBar", kNoMouse),
        Bind<&D::gauge>(11818, u"imagestatic_StatLampSkin"),
        Bind<&D::answers>(11645, u"button_UserChoice%d", From(0), Click<&D::Choose>),
        Unnamed<CDUIButton>(11652, u"button_ChangeEmployeeName", Click<&D::Rename>),
        Bind<&D::name>(11654, u"colorstatic_EmployeeName"),
        Bind<&D::talk>(11655, u"colorstatic_EmployeeTalk"),
        On<&D::End>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseEmployeeDLG/DLG_HouseEmployeeNew.ddf",
        .dialog = u"dialog_HouseEmployee",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseEmployeeDlg, CFHouseEmployeeDlg::kId);

static const cltHousingTalkTable& Talks() { return pclClient->GetHousingTalk(); }

// What would please him, until he has got it.
static const HousePresent* FindWish(int64_t employee)
{
    const HousePresent* const present = House().FindPresent(employee);
    return present && !present->isGiven ? present : nullptr;
}

HouseEmployee* CFHouseEmployeeDlg::Find() const { return House().FindEmployee(employee); }

// --- Beginning and end -----------------------------------------------------------------------------------------------

void CFHouseEmployeeDlg::StartTalk(const HouseEmployeeOrder& news)
{
    // Grades start at 1: a value of 2499 gives 2499 / 2500 + 1 = 1, and 2500 gives 2.
    constexpr int32_t kPerGrade = 2500;
    // Who is asked how he is says so, whenever the server hears of it.
    const bool goesOn =
        IsVisible() && employee == news.employee && news.state == HouseEmployee::kTalks && code != kRestCode;
    // Must come before the new id is stored, since Leave sends its order to the employee still
    // held here. goesOn is worked out even earlier, because it compares the old id with the new.
    if (employee != news.employee)
        Leave(); // one at a time
    employee = news.employee;
    grade = uint8_t(news.values[0] / kPerGrade + 1);
    extra = news.extra;
    const int32_t left = news.values[2];
    // 1 is the best mood and 4 the worst: 70,001 gives 1, 70,000 gives 2, 30,000 gives 3, and 0
    // gives 4.
    mood = left > 70'000 ? 1 : left > 30'000 ? 2 : left < 1 ? 4 : 3;
    // The same value goes into his record, held within 0 and kFullEnergy, so that the Refresh
    // below already draws it.
    if (HouseEmployee* const speaker = Find())
        speaker->gauges[1] = std::clamp(left, 0, HouseEmployee::kFullEnergy);
    // A talk that goes on keeps its present code, so news from the server does not throw the
    // player back to the opening lines.
    if (goesOn)
        Refresh();
    else
        Resume();
}

void CFHouseEmployeeDlg::Resume()
{
    Refresh();
    ShowCode(FindStateCode());
    // The right edge of the window ends 120 pixels short of the screen's. KeepOnScreen follows,
    // since a narrow screen could make x negative.
    SetPosition(pclClient->GetScreenWidth() - GetWidth() - 120, 50);
    KeepOnScreen();
    Show();
}

void CFHouseEmployeeDlg::Show()
{
    // The view needs his number, so it is begun only if he can be found; the window is shown
    // either way.
    if (const HouseEmployee* const speaker = Find())
        BeginHouseTalk(kId, speaker->number);
    isAside = false;
    CDialogInterface::Show();
}

void CFHouseEmployeeDlg::Hide()
{
    // A window that stepped aside is hidden already, but its view still runs and has to be ended
    // too. When neither holds there is no view of this talk to end.
    if (IsMeantVisible() || isAside)
        EndHouseTalk();
    isAside = false;
    CDialogInterface::Hide();
}

void CFHouseEmployeeDlg::StepAside()
{
    // Calls the base Hide, because this class's own would end the view. The flag is taken first,
    // while the window still counts as shown, so stepping aside from a hidden window leaves
    // nothing to resume.
    isAside = IsMeantVisible();
    CDialogInterface::Hide();
}

void CFHouseEmployeeDlg::OnDestroy()
{
    Hide();
    employee = 0;
}

void CFHouseEmployeeDlg::OnCreate() { talk->SetLineSpacing(4); }

void CFHouseEmployeeDlg::Leave()
{
    // The order goes out only if he is in talk and this window holds him there. This is tested
    // before Hide, which clears isAside.
    if (const HouseEmployee* const speaker = Find();
        speaker && speaker->workState == HouseEmployee::kTalks && (IsMeantVisible() || isAside))
        SendEmployeeOrder(employee, HouseEmployee::kIdle);
    Hide();
}

void CFHouseEmployeeDlg::End()
{
    // Leave goes first: OnDestroy sets the id to 0, and the order to the employee needs it.
    Leave();
    CloseDialog();
}

void CFHouseEmployeeDlg::Rename()
{
    // The lookup comes first, so the name dialog is not opened for somebody who is gone.
    if (auto* const rename = Find() ? pclClient->GetOrOpenDialog<CFSolChangeNameDlg>() : nullptr)
        rename->SetHouseTarget(employee, CFSolChangeNameDlg::kWorksInHouse);
}

void CFHouseEmployeeDlg::Refresh()
{
    if (const HouseEmployee* const speaker = Find())
        ShowEmployeeHead(*speaker, *name, *energy, *gauge);
}

void CFHouseEmployeeDlg::Action()
{
    const HouseEmployee* const speaker = Find();
    if (!IsVisible())
        return;
    // Needs wasResting, which ShowCode sets only if he really was at rest. Reaching the rest code
    // before his state has changed therefore does not close the window at once.
    const bool hasRested = wasResting && speaker && speaker->workState != HouseEmployee::kRests;
    if (!speaker || speaker->presence != HouseEmployee::kActive || hasRested)
        return CloseDialog();
    if (code == kRestCode)
        ShowCode(kRestCode); // the share that is over grows
}

// --- What is said ----------------------------------------------------------------------------------------------------

// What he can do depends on his skills and on what is in the making.
int32_t CFHouseEmployeeDlg::FindStateCode() const
{
    // Rest is tested before the job group, so even somebody without a group gets the rest code.
    // Otherwise a missing employee or group gives 0, and somebody without skills gives 1.
    const HouseEmployee* const speaker = Find();
    const int32_t group = speaker ? Talks().GetJobGroup(speaker->shownKind) : 0;
    if (speaker && speaker->workState == HouseEmployee::kRests)
        return kRestCode;
    if (!group)
        return 0;
    const int32_t skills = speaker->CountSkills();
    if (!skills)
        return 1;
    // Somebody with exactly one skill has his own set of codes, 30 higher: with no craft in the
    // making two skills give 2, one gives 32.
    constexpr int32_t kOneSkill = 30;
    const int32_t few = skills > 1 ? 0 : kOneSkill;
    const bool cooks = group <= 2;
    // Groups 1 and 2 look at the cooking craft, higher ones at the other, so each kind of work has
    // its own job.
    const CraftJob* const craft = House().FindCraft(cooks);
    if (!craft)
        return 2 + few;
    if (craft->state == CraftJob::Finished)
        return 6 + few;
    // While he works the code tells whether he has energy left: 4 if so, otherwise 5, or 35 with
    // one skill.
    if (speaker->workState == HouseEmployee::kWorks)
        return speaker->GetEnergy() > 0 ? 4 : 5 + few;
    // Somebody else's craft may be under way, so his skills are compared with the one its item
    // needs. A skill of level 0 does not count. The result is 3 if he could do it and 7 if not, or
    // 33 and 37 with one skill.
    const cltItemInfo* const item = FindItemInfo(craft->item);
    const bool knows = item && std::ranges::any_of(speaker->skills, [&](const HouseEmployee::Skill& skill)
                                   { return skill.level && skill.kind == item->GetCraftSkill(); });
    return (knows ? 3 : 7) + few;
}

void CFHouseEmployeeDlg::ShowCode(int32_t newCode)
{
    constexpr int32_t kHousingTalk = 28;
    HouseEmployee* const speaker = Find();
    code = newCode;
    // Remembers a real rest, so that Action can tell when it is over.
    wasResting = code == kRestCode && speaker && speaker->workState == HouseEmployee::kRests; // else he is told to
    // BuildTalkList fills lines, and its result marks where his own lines stop and the common ones
    // begin. Choose relies on that border.
    ownLines = speaker ? Talks().BuildTalkList(Talks().GetJobGroup(speaker->shownKind), code, grade, mood, extra,
                             FindWish(employee), lines)
                       : 0;
    // A code may use fewer answers than the one before it, so all are hidden and only those with a
    // line come back.
    for (CDUIButton* const answer : answers)
        answer->SetVisible(false);
    talk->SetText(u"");
    for (const HousingTalkEntry& line : lines)
    {
        std::u16string words = TextId{ .table = kHousingTalk, .id = line.textId }.Get();
        // The rest share is put in before ExpandText sees the words.
        if (code == kRestCode && speaker)
            Replace(words, u"#per#", Format(u"%d", StepRest(*speaker))); // the other places are the talk's own
        // A line with button 0 is what he says; 1 to 6 go to answers[0] to answers[5], and higher
        // numbers are passed over.
        words = Talks().ExpandText(words.c_str(), speaker);
        if (!line.button)
            talk->SetText(words);
        else if (line.button <= answers.size())
        {
            CDUIButton& answer = *answers[size_t(line.button - 1)];
            answer.SetVisible(true);
            answer.SetTextPrintOption(DT_VCENTER);
            answer.SetText(Format(u"     %s", words));
        }
    }
    ShowTips();
}

// What the answers to the usual questions lead to.
void CFHouseEmployeeDlg::ShowTips()
{
    constexpr int32_t kLearns = 162, kLook = 166, kRest = 167, kPresentTip = 168, kEnd = 170;
    const HouseEmployee* const speaker = Find();
    // For other codes the tips are cleared, since the same buttons then carry answers with another
    // meaning.
    const bool hasTips = speaker && ((code >= 1 && code <= 10) || code == 32 || code == 60);
    if (!hasTips)
    {
        for (CDUIButton* const answer : answers)
            answer->SetToolTipText(u"");
        return;
    }
    // Index of the button that gets the next tip. Without a job group the common tips begin at the
    // second button.
    size_t next = 1;
    if (const int32_t group = Talks().GetJobGroup(speaker->shownKind))
    {
        const bool cooks = group <= 2;
        const HouseEmployee::Skill &first = speaker->skills[0], &second = speaker->skills[1];
        const char16_t* const firstName = cltSkillManager::GetMakeSkillName(first.kind);
        const char16_t* const secondName = cltSkillManager::GetMakeSkillName(second.kind);
        // A skill without a known name would leave a hole in the text, so the tips stay as they
        // are.
        if ((first.kind && !firstName) || (second.kind && !secondName))
            return;
        if (first.kind && second.kind)
            answers[0]->SetToolTipText(ToolTipText(cooks ? 159 : 158)
                                           .With(u"makeskill1", firstName, u"$makelevel1", int32_t(first.level),
                                               u"makeskill2", secondName, u"$makelevel2", int32_t(second.level))
                                           .c_str());
        else if (first.kind)
            answers[0]->SetToolTipText(ToolTipText(cooks ? 325 : 324)
                                           .With(u"makeskill1", firstName, u"$makelevel1", int32_t(first.level))
                                           .c_str());
        // With one skill, button 0 describes it, button 1 offers to learn another, and the common
        // tips start at 2. With none, button 0 offers to learn; with two, it describes both; in
        // either case they start at 1.
        next = first.kind && !second.kind ? 2 : 1;
        if (!first.kind || next == 2)
            answers[next - 1]->SetToolTipText(ToolTipText(kLearns).Get());
    }
    for (const int32_t tip : { kLook, kRest, kPresentTip, kEnd })
    {
        if (next < answers.size() && (tip != kPresentTip || FindWish(employee)))
            answers[next]->SetToolTipText(ToolTipText(tip).Get());
        // Counts on even when the present tip is left out, so the tip for the end keeps its place
        // whether or not he has a wish.
        next++;
    }
}

// --- Answers ---------------------------------------------------------------------------------------------------------

void CFHouseEmployeeDlg::Choose(int32_t answer)
{
    // Layout of the message body: the unused bytes fill it up to 16 and are sent as zeros.
    struct StatusRequest
    {
        int64_t employee;
        int16_t state;
        uint8_t unused10[6];
    };
    constexpr uint16_t kChangeStatus = 3279;
    const HouseEmployee* const speaker = Find();
    if (!speaker)
        return;
    const int32_t group = Talks().GetJobGroup(speaker->shownKind);
    // The common answers come after his own: a look at what he does, and a rest.
    const int32_t order = ownLines && code >= 1 && code < kRestCode ? answer + 1 - ownLines : -1;
    // order is 0 for the first common answer and 1 for the second: with ownLines 3, answer 2 gives
    // 2 + 1 - 3 = 0. Below 0 the answer is his own. The first of those asks for state 0 at code 3
    // or 33, and for -1 at 4 or 34.
    if (order < 0 && answer == 0 && (code == 3 || code == 33 || code == 4 || code == 34))
        Send(kChangeStatus, StatusRequest{ employee, int16_t(code == 3 || code == 33 ? 0 : -1), {} });
    if (answer == 1 && code == kEndCode)
        SendEmployeeOrder(employee, HouseEmployee::kIdle);
    if (order == 0 || order == 1)
    {
        constexpr int32_t kHalf = 50, kTooSoon[] = { 1793, 1529 };
        const cltCharClient* const self = FindOwnChar();
        // Returning here leaves the code alone, so the same answers stay up and can be tried again
        // later.
        if (self && !self->HasElapsedPercent(kHalf))
        {
            for (const int16_t sound : { 172, 3 })
                pclClient->QueueEffectSound(sound);
            return Tell(NotifyText(kTooSoon[order]).WithValues(kHalf));
        }
        SendEmployeeOrder(employee, order == 0 ? HouseEmployee::kTalks : HouseEmployee::kRests);
    }

    // The common answers stand under another code, so they say themselves where they lead.
    const auto common = std::ranges::find(lines.begin() + std::min<ptrdiff_t>(ownLines, std::ssize(lines)), lines.end(),
        answer + 1, [](const HousingTalkEntry& line) { return int32_t(line.button); });
    // A common line brings its next code with it. If none matches, the table is searched by group,
    // code, answer, grade and mood.
    int32_t next = common == lines.end() ? cltHousingTalkTable::kNoCode : common->nextCode;
    // Tries his own extra first and then each lower one down to 1, stopping at the first hit: 3
    // tries 3, 2, 1, while 0 tries only 0.
    for (int32_t tried = extra; next == cltHousingTalkTable::kNoCode && (tried == extra || tried >= 1); tried--)
        next = Talks().FindNextCode(group, code, uint8_t(answer + 1), grade, mood, uint8_t(tried));
    // A negative code is an action, not something to show. RunSpecial may itself give kNoCode, so
    // the test for the end comes after it.
    if (next != cltHousingTalkTable::kNoCode)
        next = next < 0 ? RunSpecial(next) : next;
    if (next == cltHousingTalkTable::kNoCode)
        return End();
    ShowCode(next);
}

// Who has learned all there is cannot be taught more.
static int32_t FindSkillCode(const HouseEmployee& speaker)
{
    constexpr int32_t kHighest = 180;
    const int32_t skills = speaker.CountSkills();
    const bool first = speaker.skills[0].level == kHighest, second = speaker.skills[1].level == kHighest;
    // With two skills: 257 if both are at 180, 256 if only the second is, 255 if only the first
    // is, 66 if neither. With one: 258 at the top and 61 below it. With none: 60.
    if (skills > 1)
        return first && second ? 257 : second ? 256 : first ? 255 : 66;
    return !skills ? 60 : first ? 258 : 61;
}

int32_t CFHouseEmployeeDlg::RunSpecial(int32_t next)
{
    enum Special : int32_t
    {
        kEndTalk = -2,
        kCraft = -3,
        kLearn = -4,
        kPresent = -5,
        kLookAtFirst = -6,
        kRaiseFirst = -7,
        kLookAtSecond = -8,
        kRaiseSecond = -9,
        kSkills = -10,
    };
    // Needs an employee who can be found; Choose has made sure of that before it calls.
    const HouseEmployee& speaker = *Find();
    const auto hasLearned = [&](int32_t skill)
    {
        // The table is asked for the level after the present one: at level 12 his experience is
        // held against the entry for 13.
        const int64_t needed = GetLevelUpExp(kCraftExpTable, speaker.skills[skill].level + 1);
        return needed > 0 && speaker.skills[skill].exp >= needed; // who knows all has nothing more to learn
    };
    switch (next)
    {
        case kEndTalk:
            // Sent only while he is in talk; the extra 1 sets this order apart from the one Choose
            // sends to begin a talk.
            if (speaker.workState == HouseEmployee::kTalks)
                SendEmployeeOrder(employee, HouseEmployee::kTalks, 1);
            break;
        case kCraft:
            if (auto* const craft = pclClient->GetOrOpenDialog<CFHouseCraftDlg>())
                craft->ShowFor(employee);
            break;
        case kLearn:
            if (auto* const skills = pclClient->GetOrOpenDialog<CFHouseCraftSkillDlg>())
                skills->ShowFor(employee);
            break;
        case kPresent: return GivePresent();
        case kLookAtFirst: return hasLearned(0) ? 63 : 62;
        case kLookAtSecond: return hasLearned(1) ? 68 : 67;
        case kRaiseFirst: return RaiseSkill(0);
        case kRaiseSecond: return RaiseSkill(1);
        case kSkills: return FindSkillCode(speaker);
        default: return cltHousingTalkTable::kNoCode;
    }
    // Actions that give no code of their own come here, so the talk returns to what his state now
    // calls for.
    return FindStateCode();
}

static bool IsHeldByTrade(const cltPersonInfoChild& self, int16_t unique)
{
    // Both are filled by the search and read only if it succeeds. An item that is not in the squad
    // counts as not held.
    uint8_t place;
    int16_t position;
    return self.FindItemInSquad(unique, place, position) && IsItemHeld(ItemLocation::Make(0, place, position, 0));
}

// Gives back the code of his reply. Without an open wish the talk goes back to his state code.
int32_t CFHouseEmployeeDlg::GivePresent()
{
    constexpr int32_t kIsHeld = 53, kGiven = 54, kLacking = 55;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const HousePresent* const wish = FindWish(employee);
    if (!self || !wish)
        return FindStateCode();
    // A wish with count 0 still asks for one item.
    if (self->CountMasterItems(int16_t(wish->item), 0) < std::max<int32_t>(wish->count, 1))
        return kLacking;
    if (IsHeldByTrade(*self, int16_t(wish->item)))
    {
        Tell(texts::InTrade);
        return kIsHeld;
    }
    Send(HousePresent::kRequest, employee);
    // The present is marked as given at once, without waiting for an answer, so FindWish no longer
    // offers it and it is not sent twice. A copy is changed because the found record is const.
    HousePresent given = *wish;
    given.isGiven = 1;
    House().SetPresent(given);
    return kGiven;
}

int32_t CFHouseEmployeeDlg::RaiseSkill(int32_t skill)
{
    struct LevelUpRequest
    {
        int64_t employee;
        uint8_t skill;
        uint8_t unused9[7];
    };
    constexpr uint16_t kRaise = 3306;
    // Indexed by skill: the first answers with 64 or 65, the second with 69 or 70.
    constexpr int32_t kDone[] = { 64, 69 }, kLacking[] = { 65, 70 };
    const cltPersonInfoChild* const self = FindOwnPerson();
    // The price belongs to the level he would reach, not the one he has. Find() must succeed here,
    // as in RunSpecial.
    const EmploySkillLevel* const price =
        pclClient->GetHouseEmploySkill().GetEmploySkillLevel(Find()->skills[skill].level + 1);
    // Having no next level, too little material or material held in a trade all lead to the same
    // reply.
    if (!self || !price || price->count < 1 || self->CountMasterItems(price->material, 0) < price->count ||
        IsHeldByTrade(*self, int16_t(price->material)))
        return kLacking[skill];
    // Only asks for the raise: his level and the material are not touched here.
    Send(kRaise, LevelUpRequest{ employee, uint8_t(skill), {} });
    return kDone[skill];
}
