// What strengthens the player now, and how it adds up; what works only for a time, and may be renewed.
#pragma once

#include "core/Lifetime.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;
class CDUIStatic;

class CFMyBuffInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 147 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void OnDestroy() override { HideQuestion(); }
    void Action() override;

    void OnBuffInfo(); // the server has told the buffs
    void ShowCafeService();
    void SetNewBuffFlag(bool on) { hasNewBuff = on; }
    bool TakeNewBuffFlag() { return std::exchange(hasNewBuff, false); }

private:
    enum View : int32_t
    {
        kBuffs,
        kItems,
        kCafe,
        kViews,
    };
    static constexpr int32_t kCategories = 4;

    void OnCreate() override;
    static void HideQuestion();
    void AskForBuffs();
    void SetView(int32_t newView);
    void SetCategory(int32_t newCategory);
    void ShowSums();
    void FillItems();
    void ShowCafe();
    void AskRenewal();

    CDUIButton *views[kViews], *categories[kCategories], *renew;
    CDUIImageStatic *backs[kViews], *cafeIcons[6], *inCafe, *notInCafe;
    CDUIStatic *sums[kCategories], *cafeLines[6];
    CDUIColorStatic *explanation, *cafeTexts[3], *cafeNote;
    CDUIListBox* items;

    int32_t view = kViews;
    int32_t category = 0;
    bool hasNewBuff = false;
    static inline uint32_t seen = 0; // buffs in force at the last look, of whichever of these windows
    static inline const Lives ofHero{ LivesFor::Hero, seen };
};
