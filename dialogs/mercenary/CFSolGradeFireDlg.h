// Promotes a mercenary to the next grade, or dismisses him; or tells what a kind's promotion needs.
#pragma once

#include "game/char/PickedMember.h"
#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

class CDUIColorStatic;
class cltSolInfo;

class CFSolGradeFireDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 191 };
    enum Mode : int32_t
    {
        kPromotion = 0,
        kDismissal = 1,
        kPreview = 2, // of a kind
    };

    const DialogLayout& Layout() const override;
    void Action() override; // he may change meanwhile
    void OnDestroy() override { view.Clear(); }

    void SetMode(int32_t slotOrKind, int32_t newMode);

private:
    void OnCreate() override;
    const cltSolInfo* FindMember() const;
    void Describe();
    std::u16string DescribePromotion() const;
    std::u16string DescribeDismissal() const;
    void ShowModel();
    void Promote();
    static void RequestPromotion(const PickedMember& member, bool afterShortage);
    void AskForShortage();
    void Dismiss();

    CDUIColorStatic* text;
    CDUIStatic* error;
    CDUIButton *promote, *dismiss;
    CDUIImageStatic* figure;
    CharacterView view{ *this };

    int32_t mode = -1;
    int32_t place = 0; // of the member, or the kind
    int32_t kind = 0;
    int32_t level = 0;
};
