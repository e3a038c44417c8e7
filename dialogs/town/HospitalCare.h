// The hospital's pages for hurt and for fallen companions: a line for each, with what his care costs.
#pragma once

#include "dialogs/town/CFStrTabDlg.h"

#include <vector>

// Declares one page that does all the work and four thin variants, which supply only a window id,
// a layout and a care record. The colosseum's pages derive from the town's because they build
// their layouts from those.
class CDUIEditBox;
class CDUIImageStatic;
class CDUIListBox;
class PickedMember;
class cltPersonInfoManager;
struct HospitalCare;
struct HospitalQuestion
{
    // Ids from two different tables: the title is looked up with InterfaceText, the question with
    // MessageBoxText.
    int32_t title, text;
};

class HospitalCareDlg : public CFStrTabDlg
{
public:
    void Show() override;
    void Action() override;

protected:
    // Both layouts have the same controls; their ids begin elsewhere.
    template <int32_t firstId>
    static std::span<const ControlBinding> Controls();

private:
    struct Patient
    {
        int32_t place;
        int64_t id, cost;
        // Covers the cost too, so Action notices a patient whose price alone has changed.
        bool operator==(const Patient&) const = default;
    };

    void OnCreate() override;
    // Returned by reference, so the record has to outlive the call.
    virtual const HospitalCare& GetCare() const = 0;
    std::vector<Patient> FindPatients() const;
    void Fill();
    void ShowChosen();
    void CareForOne();
    void CareForAll();
    void Request(const PickedMember& patient) const;

    CDUIListBox* list;
    CDUIImageStatic* portrait;
    CDUIStatic *feeRate, *name;
    CDUIEditBox* details;
    // The patients as of the last Fill, in the order of the rows; check a row against its size
    // before using it as an index.
    std::vector<Patient> shown;
};

class CFHospitalHealDlg : public HospitalCareDlg
{
public:
    static constexpr WindowId kId{ 955 };
    const DialogLayout& Layout() const override;

private:
    const HospitalCare& GetCare() const override;
};

class CFHospitalReviveDlg : public HospitalCareDlg
{
public:
    static constexpr WindowId kId{ 956 };
    const DialogLayout& Layout() const override;

private:
    const HospitalCare& GetCare() const override;
};

// … and the colosseum's.
class CFColHospitalHealDlg : public CFHospitalHealDlg
{
public:
    static constexpr WindowId kId{ 311 };
    const DialogLayout& Layout() const override;

private:
    const HospitalCare& GetCare() const override;
};

class CFColHospitalReviveDlg : public CFHospitalReviveDlg
{
public:
    static constexpr WindowId kId{ 312 };
    const DialogLayout& Layout() const override;

private:
    const HospitalCare& GetCare() const override;
};
