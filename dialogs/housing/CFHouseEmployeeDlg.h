// Talk with an employee: what he says, and up to six answers.
#pragma once

#include "game/housing/HouseMessages.h"
#include "game/housing/HousingTalkEntry.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <vector>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;

class CFHouseEmployeeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 569 };

    const DialogLayout& Layout() const override;
    void Refresh() override; // name and energy
    void Show() override;
    void Hide() override;
    void Action() override;
    void OnDestroy() override;

    void StartTalk(const HouseEmployeeOrder& news);
    void StepAside(); // for another of his windows; the view stays
    void Resume();    // after it
    void Leave();     // he goes on with what he did
    void End();       // of the talk and its window
    int64_t GetEmployee() const { return employee; }

private:
    void OnCreate() override;
    HouseEmployee* Find() const;
    int32_t FindStateCode() const;
    void ShowCode(int32_t newCode);
    void ShowTips();
    void Choose(int32_t answer);
    int32_t RunSpecial(int32_t next);
    int32_t GivePresent();
    int32_t RaiseSkill(int32_t skill);
    void Rename();

    CDUIColorStatic *name, *talk;
    CDUIImageStatic *energy, *gauge;
    std::array<CDUIButton*, 6> answers;
    int64_t employee = 0;
    bool isAside = false, wasResting = false;
    uint8_t grade = 1, mood = 1, extra = 0;
    int32_t code = 0, ownLines = 0;
    std::vector<HousingTalkEntry> lines;
};
