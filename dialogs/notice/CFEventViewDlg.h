// What a bonus time gives, and when: beside the main menu. Each of ten kinds has a window of its own.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>
#include <optional>

class CDUIColorStatic;
class CDUIStatic;
struct SpecialBonusTime;

class CFEventViewDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 238 }, kLastId{ 247 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    using CDialogInterface::Refresh;
    void SetPremium(bool on, const SpecialBonusTime& special);
    void Refresh(int32_t kind);
    static void HidePanels(); // of all kinds

private:
    static constexpr int32_t kLines = 4; // experience, attack, defence, work

    void OnCreate() override;
    bool PlaceByMenu();
    void SetBonusLine(int32_t line, int32_t bonus);
    std::u16string DescribeHours() const;
    void HideAll() { HidePanels(); }

    CDUIColorStatic* explanation;
    std::array<CDUIStatic*, kLines> labels, bonuses;
    bool premium = false;
    std::array<int32_t, kLines> premiumValues{};
    std::optional<int32_t> seenService; // the bonus of the player's own
};
