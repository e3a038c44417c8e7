// The board on which players look for others to go with.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <vector>

class CDUIEditBox;
class CDUIListBox;
class CDUIStatic;

class CFPartyNoticeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 171 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    void OnCreate() override;
    void Fill();

    void AskForList();
    void Post();
    void Chat();
    void ToggleFold();
    void Leave();

    CDUIListBox* list;
    CDUIEditBox* input;
    CDUIButton *chat, *post, *fold;
    CDUIStatic* title;
    Pager pager{ { .format = u"%d/%d" } };
    std::vector<CDUIControl*> folded; // that show when it unfolds
    bool isFolded = false;
};

void PostPartyNotice(const std::u16string& words);
