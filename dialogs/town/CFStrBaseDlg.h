// The window of every building of a town: whoever works there speaks, and pages show what he does. The owner has a row
// of pages of his own. A building is a short table:
//
//     const Facility& CFBankDlg::GetFacility() const
//     {
//         static constexpr Facility::Tab tabs[] = { { 752, 80, MakePage<CFBankUserDlg> } };
//         static constexpr Facility bank = { .kind = STRUCTURE_BANK, .title = 505, .greeting = StructureText(46),
//             .tabs = tabs };
//         return bank;
//     }
//     REGISTER_DIALOG(CFBankDlg, kBankWindow);
#pragma once

#include "game/town/cltStructureMngBasic.h"
#include "ui/CDialogInterface.h"

#include <memory>
#include <span>
#include <vector>

class CDUIColorStatic;
class CDUIStatic;
class CFSolInven;
class CFStrBaseDlg;
class CFStrTabDlg;

using PageMaker = std::unique_ptr<CDialogInterface> (*)(); // of a CFStrTabDlg

template <class T>
std::unique_ptr<CDialogInterface> MakePage()
{
    auto page = std::make_unique<T>();
    page->SetDialogId(T::kId);
    return page;
}

struct Facility
{
    struct Tab
    {
        int32_t caption; // in the Interface table; 0: nobody sees its button
        int32_t width;
        PageMaker page;
    };
    enum FeeForm : uint8_t
    {
        kPercent,
        kMoney,
        kNoInfo, // there is no page about the building
    };
    enum ChiefFee : uint8_t // how the owner types his fee
    {
        kPerCent,
        kAmount,
        kTenfold,
        kMarketPerCent,
    };

    StructureKind kind;
    int32_t title;
    TextId greeting;
    std::span<const Tab> tabs;
    FeeForm fee = kPercent;
    ChiefFee chiefFee = kPerCent;
    PageMaker chiefPage = nullptr;   // null: the common one, for fee and tax
    int32_t height = 540, width = 0; // 0: as the layout says
};

class CFStrBaseDlg : public CDialogInterface
{
public:
    ~CFStrBaseDlg() override;
    const DialogLayout& Layout() const final;
    void Action() override;
    void OnInventoryPick() override;
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;

    virtual const Facility& GetFacility() const = 0;
    virtual void ShowGreeting();
    void SetExplainText(const char16_t* text, bool onScreen); // an empty one changes nothing

    void SelectTab(int32_t slot);
    void SetChiefMode(bool on);
    cltStructureMngBasic* GetStructure() const { return structure; } // null in a colosseum
    bool IsThirdAction() const { return actions % 3 == 0; }          // for what changes slowly
    CFSolInven* GetBag() const { return bag; }                       // null until a page needed it
    CFStrTabDlg* GetPage(int32_t slot) const;                        // of the visitors' row

protected:
    void OnCreate() override;

private:
    struct Page
    {
        CDUIButton* button;
        CFStrTabDlg* dialog;
    };
    using Row = std::vector<Page>;

    void AddPage(Row& row, const Facility::Tab& tab, int32_t firstId);
    Row& OpenRow() { return isChief ? chiefRow : visitorRow; }
    CFStrTabDlg* OpenPage();
    void ShowBag(const CFStrTabDlg* page);
    void OpenHelp();
    bool IsManagedByPlayer() const;
    void ToggleChief();
    void ExplainWhoManages();

    CDUIStatic *title, *pageArea, *bagPlace;
    CDUIColorStatic* explanation;
    CDUIButton* chiefButton;
    Row visitorRow, chiefRow;
    cltStructureMngBasic* structure = nullptr;
    CFSolInven* bag = nullptr;
    int32_t current = -1, nextButtonX = 0;
    uint32_t actions = 0;
    bool isChief = false;
};

void CloseRulersWindows(); // those that the city hall opens: the player decides nothing there any more
