// Everybody hears of something rare that a player made: its picture in the middle of the screen, for five seconds.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"

class CDUIColorStatic;
class CDUIListView;
class CDUIStatic;

class CelebrationDlg : public CDialogInterface
{
public:
    void ShowResult(const char16_t* name, int32_t unique);
    void Show() override;
    void Hide() override;
    void Action() override;
    bool IsNeverLate() const override { return true; }

protected:
    virtual TextId Explanation() const = 0; // with two %s: the player and his work

    CDUIListView* icon;
    CDUIColorStatic* itemName;
    CDUIStatic* explanation;

private:
    void OnCreate() override;

    DialogModelSet effects;
    uint32_t shownAt = 0;
};

class FTalismanCelebrateMsg : public CelebrationDlg
{
public:
    static constexpr WindowId kId{ 137 };

    const DialogLayout& Layout() const override;

private:
    TextId Explanation() const override { return InterfaceText(7170); }
};
