// The options: a frame with a tab for each page. Changes act at once; Cancel takes them back, OK writes them down.
#pragma once

#include "ui/CDialogInterface.h"

#include <memory>

class CFSystemDlg;
class cltClientConfig;

class CFConfigDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 18 };
    enum Page : int32_t
    {
        kGraphic,
        kSound,
        kSystem,
        kMaster,
        kPages,
    };

    CFConfigDlg();
    ~CFConfigDlg() override;
    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;

    void SelectPage(int32_t page);
    void SetPlayTime(int32_t seconds);
    void SetGreeting(const char16_t* text);

private:
    void OnCreate() override;
    void ChooseTab(CDUIControl* tab);
    void RefreshPages();
    void Keep();
    void TakeBack();
    void TakeBackAndSave();
    void SetDefaults();

    CDUIStatic *pagePlace, *playTime;
    CDUIButton* masterTab;
    CDialogInterface* pages[kPages];
    CFSystemDlg* system;
    std::unique_ptr<cltClientConfig> saved; // as they were when the dialog was shown
};
