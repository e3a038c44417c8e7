// A reward that comes by itself: its picture and a few words.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFHotTimeEventDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 792;

    const DialogLayout& Layout() const override;
    void SetRewardNotice(int32_t value, bool levelOffer); // the item's kind, or how many levels are offered
    void ShowItemNotice(int32_t kind, TextId newTitle, TextId text);
    void ShowRewardNotice(int32_t kind, TextId newTitle, TextId text, int32_t value, bool confirms);

private:
    void OnCreate() override { CentreOnScreen(); }
    void Confirm();
    void ShowItem(int32_t kind);
    void Describe(const std::u16string& text, bool wide);

    CDUIImageStatic *icon, *slot;
    CDUIColorStatic *title, *description;
    CDUIButton* ok;
    bool offersLevels = false;
};
