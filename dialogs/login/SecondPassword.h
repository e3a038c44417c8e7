// The family of windows around the account's second password, a number of four digits: asked for after the login, set,
// forgotten, and set anew by who can prove that the account is his.
#pragma once

#include "net/records/SecondPassword.h"
#include "ui/CDialogInterface.h"

class CDUIComboBox;
class CDUICheckBox;
class CDUIColorStatic;
class CDUIEditBox;
class CDUIStatic;

// Tells the login server while it is connected, else the game server.
void SendSecondPassword(const TextField<129>& digest);
void SendNewSecondPassword(const TextField<129>& digest);
void SendProof(SecondPasswordProof proof);

class SecondPassProofDlg : public CDialogInterface // one of the ways to prove it
{
public:
    virtual int32_t Check() const = 0; // 0, or the text that says what is wrong
    virtual void WriteTo(SecondPasswordProof& proof) const = 0;
};

class CFSecondPassAuthPhoneDlg : public SecondPassProofDlg
{
public:
    static constexpr WindowId kId{ 844 };
    int32_t Check() const override;
    void WriteTo(SecondPasswordProof& proof) const override;

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;

private:
    void GoOn(int32_t part);
    std::u16string GetNumber() const;

    CDUICheckBox* agreements[2];
    CDUIEditBox* parts[3];
};

class CFSecondPassAuthEmailDlg : public SecondPassProofDlg
{
public:
    static constexpr WindowId kId{ 845 };
    int32_t Check() const override { return 0; }
    void WriteTo(SecondPasswordProof& proof) const override;

protected:
    const DialogLayout& Layout() const override;

private:
    CDUIEditBox* address;
};

class CFSecondPassAuthQADlg : public SecondPassProofDlg
{
public:
    static constexpr WindowId kId{ 846 };
    int32_t Check() const override;
    void WriteTo(SecondPasswordProof& proof) const override;
    bool HasQuestion() const;

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;

private:
    CDUIEditBox* answer;
    CDUIComboBox* question;
};

class CFSecondPassAuthBaseDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 843 };

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;

private:
    enum Method
    {
        kPhone,
        kEmail,
        kQuestion,
    };
    void ChooseMethod(int32_t newMethod);
    void Confirm();
    void SendChosen();
    void AskToCancel();

    CDUICheckBox* choices[3];
    CDUIStatic* childPlace;
    CFSecondPassAuthPhoneDlg* phone = nullptr;
    CFSecondPassAuthEmailDlg* email = nullptr;
    CFSecondPassAuthQADlg* question = nullptr;
    int32_t method = kPhone;
};
