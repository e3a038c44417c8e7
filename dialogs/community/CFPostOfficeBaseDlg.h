// The post office with its pages: writing, what has come, and the record of both.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIStatic;
class CFPostOfficeRecordDlg;
class CFPostOfficeRecvDlg;
class CFPostOfficeSendDlg;
class CFSolInven;

class CFPostOfficeBaseDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 174 };
    enum Page : int32_t
    {
        kSend,
        kReceived,
        kRecord,
        kPages,
    };

    const DialogLayout& Layout() const override;
    void Action() override;

    void OpenForName(const char16_t* name, int32_t server); // a letter to him
    void SelectPage(int32_t page);
    CFSolInven& GetBag() const { return *bag; }

private:
    void OnCreate() override;
    void OnDestroy() override;
    void Help();

    std::array<CDUIButton*, kPages> tabs;
    CDUIStatic *pagePlace, *bagPlace;
    std::array<CDialogInterface*, kPages> pages{};
    CFSolInven* bag = nullptr;
};
