// The first step of a new hero: his family and his weapon, which together are his kind.
#pragma once

#include "dialogs/login/KindChart.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIStatic;

class CFCreateCharKindJobDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 760 };

    void Show() override;
    void Hide() override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;

    void SelectCategory(int32_t newCategory);  // 0..2
    void SelectKind(int32_t newJob);           // 0..12, the weapons of all families
    void SetJumping(bool on) { jumping = on; } // the hero begins at a higher level

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void DrawHookAfter(int32_t originX, int32_t originY) override;

private:
    static constexpr int32_t kJobs = 13;

    void ClearJob();
    void StartAnew();
    void PlaceChart();
    void ShowWeapon();
    void GoOn();
    void GoBack();

    CDUIButton *categories[3], *weapons[9], *specialWeapons[4], *ok;
    CDUIImageStatic *titleBack, *decorations[2], *weaponPicture, *attackPicture;
    CDUIStatic *title, *weaponName, *statNames[KindChart::kCorners], *chartMiddle, *chartEnds[KindChart::kCorners];
    CDUIStatic* jobTypes[3];
    CDUIColorStatic* weaponTexts[3];

    std::array<CDUIButton*, kJobs> jobs{};
    std::array<int32_t, kJobs> kinds{}; // 0: not in this edition
    KindChart chart;
    int32_t category = -1, job = -1, kind = 0;
    bool jumping = false;
};
