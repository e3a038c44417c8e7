// The book of help: topics on the left, what there is to say on the right. Help buttons everywhere open it at theirs.
#pragma once

#include "ui/CDialogInterface.h"

#include <string>
#include <vector>

class CDUIColorStatic;
class CDUIEditBox;
class CDUIImageStatic;
class CDUIListBox;

class CFGameHelperDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 52 };

    const DialogLayout& Layout() const override;
    void DrawHookBefore(int32_t originX, int32_t originY) override;

    void SelectTopic(int32_t topic); // an unknown one changes nothing

private:
    void OnCreate() override;
    void LoadTopics();
    void ShowSelected();
    void Find();
    void UpdateFindButton();
    void ClearPrompt();

    CDUIListBox* topics;
    CDUIColorStatic* description;
    CDUIEditBox* wanted; // a word of a title
    CDUIButton* find;
    CDUIImageStatic* wrapper; // over the box, until it is used

    std::vector<std::u16string> descriptions;
    bool prompted = true;
};

void ShowGameHelper(int32_t topic); // what a help button does
