#include "dialogs/housing/CFHouseEmployeeDlg.h"

#include "core/Format.h"
#include "core/OrEmpty.h"
#include "dialogs/housing/CFHouseCraftDlg.h"
#include "dialogs/housing/CFHouseCraftSkillDlg.h"
#include "dialogs/housing/EmployeeHead.h"
#include "dialogs/mercenary/CFSolChangeNameDlg.h"
#include "dialogs/world/HelpButton.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/decoration/HouseJobs.h"
#include "game/decoration/cltHouseEmploySkill.h"
#include "game/decoration/cltHousingManagerClient.h"
#include "present/managers/HousingEmployees.h"
#include "present/managers/cltHousingTalkTable.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

static constexpr int32_t kRestCode = 50, kEndCode = 51, kCraftExpTable = 100;

const DialogLayout& CFHouseEmployeeDlg::Layout() const
{
    using D = CFHouseEmployeeDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11643, u"imagestatic_LeftBG", kNoMouse),
        Unnamed<CDUIButton>(11653, u"button_Help", Help<197>),
        Unnamed<CDUIImageStatic>(11644, u"imagestatic_RightBG", kNoMouse),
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
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFHouseEmployeeDlg, CFHouseEmployeeDlg::kId);

static cltHousingManagerClient& House() { return OrEmpty(pclClient->GetHousingManager()); }
static const cltHousingTalkTable& Talks() { return OrEmpty(pclClient->GetHousingTalk()); }

HouseEmployee* CFHouseEmployeeDlg::Find() const { return House().FindEmployee(employee); }

// --- Beginning and end -----------------------------------------------------------------------------------------------

void CFHouseEmployeeDlg::StartTalk(const HouseEmployeeOrder& news)
{
    constexpr int32_t kPerGrade = 2500;
    employee = news.employee;
    grade = uint8_t(news.values[0] / kPerGrade + 1);
    extra = news.extra;
    const int32_t left = news.values[2];
    mood = left > 70'000 ? 1 : left > 30'000 ? 2 : left < 1 ? 4 : 3;
    if (HouseEmployee* const speaker = Find())
        speaker->gauges[1] = std::clamp(left, 0, HouseEmployee::kFullEnergy);
    Resume();
}

void CFHouseEmployeeDlg::Resume()
{
    Refresh();
    ShowCode(FindStateCode());
    SetPosition(pclClient->GetScreenWidth() - GetWidth() - 120, 50);
    KeepOnScreen();
    Show();
}

void CFHouseEmployeeDlg::OnDestroy() { employee = 0; }

void CFHouseEmployeeDlg::End()
{
    if (const HouseEmployee* const speaker = Find(); speaker && speaker->workState == HouseEmployee::kTalks)
        SendEmployeeOrder(employee, HouseEmployee::kIdle);
    CloseDialog();
}

void CFHouseEmployeeDlg::Rename()
{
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
    if (const HouseEmployee* const speaker = Find();
        IsVisible() && (!speaker || speaker->presence != HouseEmployee::kActive))
        CloseDialog();
}

// --- What is said ----------------------------------------------------------------------------------------------------

// What he can do depends on his skills and on what is in the making.
int32_t CFHouseEmployeeDlg::FindStateCode() const
{
    const HouseEmployee* const speaker = Find();
    const int32_t group = speaker ? Talks().GetJobGroup(speaker->shownKind) : 0;
    if (speaker && speaker->workState == HouseEmployee::kRests)
        return kRestCode;
    if (!group)
        return 0;
    const int32_t skills = speaker->CountSkills();
    if (!skills)
        return 1;
    constexpr int32_t kOneSkill = 30;
    const int32_t few = skills > 1 ? 0 : kOneSkill;
    const bool cooks = group <= 2;
    const CraftJob* const craft = House().FindCraft(cooks);
    if (!craft)
        return 2 + few;
    if (craft->state == CraftJob::Finished)
        return 6 + few;
    if (speaker->workState == HouseEmployee::kWorks)
        return speaker->GetEnergy() > 0 ? 4 : 5 + few;
    const cltItemInfo* const item = FindItemInfo(craft->item.unique);
    const bool knows = item && std::ranges::any_of(speaker->skills, [&](const HouseEmployee::Skill& skill)
                                   { return skill.level && skill.kind == item->GetCraftSkill(); });
    return (knows ? 3 : 7) + few;
}

void CFHouseEmployeeDlg::ShowCode(int32_t newCode)
{
    constexpr int32_t kHousingTalk = 28;
    const HouseEmployee* const speaker = Find();
    code = newCode;
    ownLines = speaker ? Talks().BuildTalkList(Talks().GetJobGroup(speaker->shownKind), code, grade, mood, extra,
                             House().FindPresent(employee), lines)
                       : 0;
    for (CDUIButton* const answer : answers)
        answer->SetVisible(false);
    talk->SetText(u"");
    for (const HousingTalkEntry& line : lines)
    {
        const std::u16string words =
            Talks().ExpandText(TextId{ .table = kHousingTalk, .id = line.textId }.Get(), speaker);
        if (!line.button)
            talk->SetText(words);
        else if (line.button <= answers.size())
        {
            CDUIButton& answer = *answers[size_t(line.button - 1)];
            answer.SetVisible(true);
            answer.SetText(Format(u"     %s", words));
        }
    }
}

// --- Answers ---------------------------------------------------------------------------------------------------------

void CFHouseEmployeeDlg::Choose(int32_t answer)
{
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
    if (answer == 0 && (code == 3 || code == 33 || code == 4 || code == 34))
        Send(kChangeStatus, StatusRequest{ employee, int16_t(code == 3 || code == 33 ? 0 : -1), {} });
    if (answer == 1 && code == kEndCode)
        SendEmployeeOrder(employee, HouseEmployee::kIdle);
    // Common answers: a look at what he does, and a rest.
    if (const int32_t order = answer - ownLines + 1; ownLines && order >= 0 && order < 2)
        SendEmployeeOrder(employee, order == 0 ? HouseEmployee::kTalks : HouseEmployee::kRests);

    // The common answers stand under another code, so they say themselves where they lead.
    const auto common = std::ranges::find(lines.begin() + std::min<ptrdiff_t>(ownLines, std::ssize(lines)), lines.end(),
        answer + 1, [](const HousingTalkEntry& line) { return int32_t(line.button); });
    int32_t next = common == lines.end() ? cltHousingTalkTable::kNoCode : common->nextCode;
    for (int32_t tried = extra; next == cltHousingTalkTable::kNoCode && (tried == extra || tried >= 1); tried--)
        next = Talks().FindNextCode(group, code, uint8_t(answer + 1), grade, mood, uint8_t(tried));
    if (next != cltHousingTalkTable::kNoCode)
        next = next < 0 ? RunSpecial(next) : next;
    if (next == cltHousingTalkTable::kNoCode)
        return End();
    ShowCode(next);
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
    const HouseEmployee& speaker = *Find();
    const auto hasLearned = [&](int32_t skill)
    { return speaker.skills[skill].exp >= GetLevelUpExp(kCraftExpTable, speaker.skills[skill].level + 1); };
    switch (next)
    {
        case kEndTalk:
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
        case kSkills: return speaker.CountSkills() > 1 ? 66 : speaker.CountSkills() == 1 ? 61 : 60;
        default: return cltHousingTalkTable::kNoCode;
    }
    return FindStateCode();
}

int32_t CFHouseEmployeeDlg::GivePresent()
{
    constexpr int32_t kGiven = 54, kLacking = 55;
    const cltPersonInfoChild* const self = FindOwnPerson();
    const HousePresent* const wish = House().FindPresent(employee);
    if (!self || !wish)
        return FindStateCode();
    if (self->CountMasterItems(int16_t(wish->item), 0) < std::max<int32_t>(wish->count, 1))
        return kLacking;
    Send(HousePresent::kRequest, employee);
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
    constexpr int32_t kDone[] = { 64, 69 }, kLacking[] = { 65, 70 };
    const cltPersonInfoChild* const self = FindOwnPerson();
    const EmploySkillLevel* const price =
        OrEmpty(pclClient->GetHouseEmploySkill()).GetEmploySkillLevel(Find()->skills[skill].level + 1);
    if (!self || !price || price->count < 1 || self->CountMasterItems(price->material, 0) < price->count)
        return kLacking[skill];
    Send(kRaise, LevelUpRequest{ employee, uint8_t(skill), {} });
    return kDone[skill];
}
