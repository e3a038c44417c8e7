// The mercenaries whom an officer of the league lends: a page of the league's office.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

class CDUIColorStatic;
class CDUIListBox;
struct SolRentalOffer;

class CFSolRentalDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 532 };

    const DialogLayout& Layout() const override;
    void Hide() override;
    void OnDestroy() override { view.Clear(); }

    void FillList(int32_t npcKind);

private:
    void OnCreate() override;
    const SolRentalOffer* GetChoice() const;
    void ShowOffer();
    bool CanRent(const SolRentalOffer& offer) const; // else the player is told why not
    void AskRental();
    void EnableControls(bool on);

    CDUIColorStatic *text, *offerText;
    CDUIListBox* offers;
    CDUIImageStatic* figure;
    CDUIButton* rent;
    int32_t shownKind = 0;
    CharacterView view{ *this };
    int32_t question = 835;   // of the MessageBox table
    std::u16string usualText; // the layout's own
};
