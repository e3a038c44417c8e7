// Name and password. It sends nothing: the login manager asks each frame what the player did, and tells through
// ReturnToLogin how it goes.
#pragma once

#include "game/LoginRecord.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <vector>

class CDUICheckBox;
class CDUIComboBox;
class CDUIEditBox;
class CDUIStatic;

class CFLoginDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 34 };

    enum PendingAction : int32_t
    {
        kNothing,
        kLogin,
        kQuit,
        kRegistration,
    };

    CFLoginDlg();
    ~CFLoginDlg() override;

    void Hide() override;
    void Action() override;
    void ReturnToLogin(const char16_t* text, bool notify); // shows the screen; null: without a message
    int32_t TakeAction();
    void GetLoginRecord(LoginRecord& record); // what was typed; the password is handed out once
    void SaveCheckLog() const;
    void ClearAutoLogin(); // the player went back here: he wants to type
    std::array<CDUIEditBox*, 2> GetBoxes() const { return { account, password }; } // for the keyboard on the screen
    void UntickKeyboard();

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;

private:
    struct Site // of the portals that share this client
    {
        std::u16string name;
        int16_t shown = 0;     // above 0: offered in the list
        int32_t preferred = 0; // above 0: chosen at first
        uint8_t provider = 0;
    };

    void LoadSites();
    void FillSites();
    void LoadLastAccount();
    void SaveLastAccount(const Site& site) const;
    Site* GetChosenSite();
    void Place();

    void TryLogin();
    void EnterAccount();
    void GoToAccount();
    void GoToPassword();
    void Quit();
    void Register();
    void ShowCredits();
    void ChooseSite();
    void ToggleSaving();
    void ToggleKeyboard();
    CDialogInterface* ShowKeyboard(bool on);

    CDUIStatic *message, *keyboardLabel;
    CDUIImageStatic* logo;
    CDUIComboBox* siteList;
    CDUIEditBox *account, *password;
    CDUICheckBox *saveBox, *keyboardBox;

    std::vector<Site> sites;
    int32_t chosenSite = -1;
    LoginRecord typed;
    std::u16string lastAccount;
    int32_t action = kNothing;
    bool savesAccount = false;
    bool usesKeyboard = false; // the one on the screen
    bool wasShown = false;
};
