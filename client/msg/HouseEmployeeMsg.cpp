// Those who work in the player's house.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/housing/CFHouseBasicInfoDlg.h"
#include "dialogs/housing/CFHouseCraftDlg.h"
#include "dialogs/housing/CFHouseCraftSkillDlg.h"
#include "dialogs/housing/CFHouseEmployRestFeeDlg.h"
#include "dialogs/housing/CFHouseEmployeeDlg.h"
#include "dialogs/housing/CFHouseEmployeeManagerRoomDlg.h"
#include "game/PlayerNews.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/managers/HousingEmployees.h"
#include "present/managers/cltHousingCharManager.h"

#include <string>

// Fills or frees one place among the employees. The record and its figure are updated for everyone
// in the house; the line of text and the manager's room are for the owner alone.
ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_EMPLOY_SET)
{
    const auto news = msg.Body<HouseEmploySet>();
    cltHousingManagerClient& house = GetHousingManager();
    // The place comes from the message and indexes the employees below. A negative one must be
    // stopped here, before the cast to size_t turns it into a huge index.
    if (!news || news->place < 0 || news->place >= kHouseEmployees)
        return;
    const bool comes = news->mode == HouseEmploySet::kComes;
    HouseEmployee& employee = house.GetEmployees()[size_t(news->place)];
    if (comes || employee.id != news->employee.id) // of who goes no more than his name needs to be told
        employee = news->employee;
    // These are set after the copy above, which would overwrite them. The figure's number follows
    // from the place: place 2 gives kFirstEmployee + 2.
    employee.number = cltHousingCharManager::kFirstEmployee + news->place;
    employee.presence = comes ? HouseEmployee::kActive : HouseEmployee::kWaits;
    // Begins from 0, unlike the handlers below, which hand on the start already known.
    CountRest(employee, 0);
    if (comes)
        OnEmploySet(employee, news->place);
    else
        OnEmployRemoved(news->place);
    if (!house.IsOwnedByPlayer())
        return;
    auto* const question = GetDialog<CFHouseEmployRestFeeDlg>();
    if (question && !comes && question->GetEmployee() == employee.id) // else it is about the next one
        question->CloseDialog();
    ShowLine(NotifyText(comes ? 1435 : 1458).With(u"solname", employee.name), kLineGold);
    if (auto* const room = GetOrOpenDialog<CFHouseEmployeeManagerRoomDlg>())
        room->OnEmploySet(employee.id);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_EMPLOYEEMANAGERROOM)
{
    const auto news = msg.Body<HouseManagerRoom>();
    if (auto* const room = news ? GetOrOpenDialog<CFHouseEmployeeManagerRoomDlg>() : nullptr)
        room->SetEmployeePage(news->employees, news->pages);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_EMLPOYLIMITCOUNT)
{
    // One number is read, two bytes into the message. An empty range means that it was not there.
    const auto news = msg.Records<int16_t>(2, 1);
    if (auto* const facts = GetDialog<CFHouseBasicInfoDlg>(); facts && !news.empty())
        facts->FillBasicInfo(news[0]);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_HOUSING_EMPLOYEEORDER)
{
    const auto news = msg.Body<HouseEmployeeOrder>();
    HouseEmployee* const employee = news ? GetHousingManager().FindEmployee(news->employee) : nullptr;
    if (!employee)
        return;
    employee->workState = news->state;
    // Comes after the new state is stored, since the whole employee is handed over, together with
    // the start known so far.
    CountRest(*employee, employee->workStart);
    IssueEmployStateOrder(employee->number);
    // A talk opens the dialog whatever the flag says; the other states up to kWorks need
    // news->opens as well. Rest never opens a dialog through the branch below, it only changes one
    // that already shows this employee.
    const bool opens = news->state == HouseEmployee::kTalks || (news->opens && news->state <= HouseEmployee::kWorks);
    if (auto* const opened = opens ? GetOrOpenDialog<CFHouseEmployeeDlg>() : nullptr)
        opened->StartTalk(*news);
    else if (auto* const talk = GetDialog<CFHouseEmployeeDlg>(); // who rests is left alone, but not in a talk with him
             talk && news->opens && news->state == HouseEmployee::kRests && talk->GetEmployee() == news->employee)
        talk->StartTalk(*news);
}

ON_GAMEMSG(GAMEMSG_RERESPONSE_HOUSING_SETHOUSEEMPLOYINFO)
{
    const auto news = msg.Body<HouseEmployeeChange>();
    HouseEmployee* const employee = news ? GetHousingManager().FindEmployee(news->employee.id) : nullptr;
    if (!employee)
        return;
    // The copy below replaces the whole record, so the figure's number and the start of the rest
    // are saved first and put back after it. Without them the order would go to whatever number
    // the message carries.
    const int32_t number = employee->number;
    const uint32_t restsSince = employee->workStart;
    *employee = news->employee;
    employee->number = number;
    CountRest(*employee, restsSince);
    IssueEmployStateOrder(number);
    // A negative value means no effect. 1 is passed on as true and any other value as false, both
    // to the effect and to the mood.
    if (news->showEffect >= 0) // his energy has changed
    {
        ShowEnergyEffect(number, news->showEffect == 1, news->up);
        if (news->talk)
            GetHousingManager().ShowMood(*employee, news->showEffect == 1);
    }
    if (auto* const room = GetDialog<CFHouseEmployeeManagerRoomDlg>())
        room->OnEmploySet(employee->id);
    // These windows are refreshed last, when the employee's record is complete again.
    for (const WindowId window : { CFHouseEmployeeDlg::kId, CFHouseCraftDlg::kId, CFHouseCraftSkillDlg::kId })
        RefreshDialog(window);
}
