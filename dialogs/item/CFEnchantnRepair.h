// The player's own workshop: he repairs, breaks, examines and seals his things, each on a page of its own.
#pragma once

#include "dialogs/item/ItemWorkDialog.h"

class cltMsg;

class CFEnchantnRepair : public ItemWorkDialog
{
public:
    static constexpr WindowId kId{ 125 };
    enum Tab : int32_t
    {
        kNone,
        kRepair,
        kBreak,
        kExamine,
        kSeal,
        kTabs,
    };

    const DialogLayout& Layout() const override;
    void SelectTab(int32_t newTab);
    void OnMasterRepair(const cltMsg& msg); // whether the player is able to do it himself

private:
    struct TabForm;

    void OnCreate() override;
    void TakeItem(const ItemEntry& entry, Place place) override;
    void ShowState() override;
    void FinishWork() override;
    void ResetWork() override;
    const TabForm& Form() const;

    // 0, or why it cannot be worked on. What the work takes is found then.
    int32_t Check(const ItemEntry& entry);
    int32_t CheckToRepair(const ItemEntry& entry);
    int32_t CheckToBreak(const ItemEntry& entry);
    int32_t CheckToSeal(const ItemEntry& entry);
    int32_t FindBreakMaterial(const cltItem& item) const; // of what the player carries
    int32_t GetBreakMaterial(const cltItem& item) const;
    void TakeMaterial(const ItemEntry& entry);

    void PickTab(CDUIControl* button);
    void Pick();
    void Start();
    bool MayRepair() const; // each says why not
    bool MayExamine() const;
    void ShowHelp();
    std::u16string Describe() const;
    struct Need
    {
        int32_t unique = 0, count = 0;
    };
    Need NeedOf(const cltItem& item) const; // also when the player lacks it
    void Accept(const ItemEntry& entry);    // that was checked

    CDUIListView *target, *sacrifice, *material;
    CDUIStatic *targetLabel, *materialLabel, *bagPlace;
    CDUIColorStatic* state;
    CDUIImageStatic *gaugeBar, *gaugeBarBack;
    CDUIButton *repairTab, *breakTab, *examineTab, *sealTab, *repairStart, *breakStart, *examineStart, *sealStart,
        *pick;
    std::array<CDUIButton*, 4> tabs, starts;
    bool sealsOpen = false;
    Tab tab = kNone;
    ItemEntry found;         // the material
    uint64_t askedAbout = 0; // the thing of which the server was asked whether the player can repair it
    Need needed;             // by the item that lies there
    Need checked;            // by the one that was looked at last
};
