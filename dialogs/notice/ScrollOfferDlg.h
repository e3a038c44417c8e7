// Offers a scroll that gives the player a service for seven or for thirty days.
#pragma once

#include "net/records/ScrollOffer.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIRadioButton;
class CDUIStatic;
struct StoneTimerFunction;

class ScrollOfferDlg : public CDialogInterface
{
public:
    void ShowOffer(const StoneTimerFunction& scroll);
    void ShowOfferOf(int32_t buffKind); // nothing when no scroll gives it

protected:
    void OnCreate() override;
    void Buy();

    CDUIStatic* title = nullptr;
    CDUIColorStatic* explanation = nullptr;
    CDUIRadioButton* week = nullptr;
    CDUIRadioButton* month = nullptr;

private:
    bool CanUse() const; // tells why not

    ScrollOffer offer;
};
