// What a player does in the forms of all competitions: he applies, withdraws, looks for helpers.
#pragma once

#include <cstdint>

class CDUIButton;
class CDialogInterface;
class cltCharClient;

inline constexpr int32_t kLowestCompetitionLevel = 20;

bool IsInOtherCompetition(const cltCharClient& self); // true: he has been told so
void AskToWithdraw(CDialogInterface& form, const cltCharClient& self, uint16_t request);
void SendApplication(CDialogInterface& form, uint16_t request, int32_t highestClass); // 9: for all, else asks first
void AskForHelpers(CDialogInterface& form);                                           // whom one can hire
void ShowHelpersButton(CDUIButton& button, bool isClosed); // it is all that a closed competition offers
