// The board on which players look for others to go with.
#pragma once

#include "ui/CDialogInterface.h"

#include <vector>

class CDUIEditBox;
class CDUIListBox;
class CDUIStatic;

class CFPartyNoticeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 171;

    const DialogLayout& Layout() const override;
    void Refresh() override { Fill(1); }

private:
    void OnCreate() override;
    void Fill(int32_t newPage);
    int32_t CountPages() const;

    void AskForList();
    void Back() { Fill(page - 1); }
    void Forward() { Fill(page + 1); }
    void Post();
    void Chat();
    void ToggleFold();
    void Leave();

    CDUIListBox* list;
    CDUIEditBox* input;
    CDUIButton *post, *fold;
    CDUIStatic *title, *pageText;
    int32_t page = 1;
    std::vector<CDUIControl*> folded; // that show when it unfolds
    bool isFolded = false;
};

void PostPartyNotice(const std::u16string& words);
