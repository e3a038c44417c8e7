// Chooses one mercenary for the team league: of the squad, or of the hall once the server has shown it.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <string>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIRadioButton;
class cltSolInfo;

class CFBFTeamLeagueSelectSolDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 703 };

    const DialogLayout& Layout() const override;
    void SetTarget(int32_t newPlace); // of those that go along
    void ShowHallPage(int32_t page);

private:
    enum Source : int32_t
    {
        kSquad,
        kHall,
    };
    static constexpr size_t kChoices = 8;
    static constexpr uint8_t kNobody = 255;

    void OnCreate() override;
    void SetSource(int32_t newSource);
    void AskForPage(int32_t wanted);
    void ShowChoices();
    void ShowChoice(size_t choice, const cltSolInfo* sol, const std::u16string& name, bool isTaken);
    void FillSquad();
    void FillHall();
    void Select(int32_t choice);
    void Apply();
    bool TakeFromHall();
    bool IsNamed(uint8_t slot) const; // already

    std::array<CDUIButton*, kChoices> buttons{};
    std::array<CDUIImageStatic*, kChoices> portraits{};
    std::array<CDUIColorStatic*, kChoices> names{};
    std::array<CDUIRadioButton*, 2> sources{};
    std::array<uint8_t, kChoices> slots{}; // of the squad, or places of the hall
    ServedPager pager;
    Source source = kSquad;
    bool isHallKnown = false;
    int32_t place = 0, selected = -1;
};
