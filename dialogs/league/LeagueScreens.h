// What stands on the screen for a moment while a league is fought.
#pragma once

#include "net/records/League.h"
#include "ui/CDialogInterface.h"

// A bare declaration is enough because the header holds nothing but pointers to it. A source file
// that calls its methods has to include ui/CDUIColorStatic.h itself.
class CDUIColorStatic;
class CDUIEditBox;

class CFLg3MsgBox : public CDialogInterface
{
public:
    // The concrete screens here take the ids 223 to 227, one each. Dialogs are opened and closed
    // by such a number, so a new screen needs one that no other window uses.
    static constexpr WindowId kId{ 223 };

    const DialogLayout& Layout() const override;
    void SetMessage(const char16_t* heading, const char16_t* text);

private:
    void OnCreate() override;

    CDUIStatic *title = nullptr, *context = nullptr;
};

class CFLg3BigMsgBox : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 224 };

    const DialogLayout& Layout() const override;
    void SetMessage(const char16_t* heading, const char16_t* text, const char16_t* below);

private:
    void OnCreate() override;

    CDUIStatic* title = nullptr;
    CDUIColorStatic *message = nullptr, *context = nullptr;
};

class CFLG3WinLoseDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 225 };

    const DialogLayout& Layout() const override;
    void ShowResult(bool won, const LeagueRecord& league);

private:
    CDUIStatic *record = nullptr, *result = nullptr;
};

// These go by themselves.
class PassingScreen : public CDialogInterface
{
public:
    // CFLG3UpDownDlg and CFLg3VsDlg both inherit this. A subclass that needs an Action of its own
    // must call this one too, since the private field since is out of its reach.
    void Action() override;

protected:
    void ShowForAWhile();

private:
    uint32_t since = 0;
};

class CFLG3UpDownDlg : public PassingScreen
{
public:
    static constexpr WindowId kId{ 226 };

    const DialogLayout& Layout() const override;
    void ShowGrade(bool up, int32_t leagueClass);

private:
    CDUIStatic* context = nullptr;
};

class CFLg3VsDlg : public PassingScreen
{
public:
    static constexpr WindowId kId{ 227 };

    const DialogLayout& Layout() const override;
    void ShowVersus(int32_t first, int32_t second, const char16_t* firstName, const char16_t* secondName);

private:
    // Two entries each, for the two sides whose ranks and names ShowVersus takes.
    CDUIStatic *ranks[2] = {}, *names[2] = {};
};
