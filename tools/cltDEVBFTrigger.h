// Edits the course of a battlefield: its events, with the conditions that bring them and the actions that follow, and
// the areas that these speak of. What one is about is filled in beside it, in the window of cltDEVBFTriggerSub.
#pragma once

#include "tools/BattlefieldPlan.h"
#include "tools/TriggerDocument.h"
#include "tools/cltDevTool.h"

class CDUICheckBox;
class CDUIImageStatic;
class CDUIIMEEditBox;

class cltDEVBFTrigger : public cltDevTool
{
public:
    static constexpr WindowId kId{ 960 };
    enum Part : int32_t
    {
        kEvents,
        kConditions,
        kActions,
        kAreas,
        kParts
    };

    const PlannedLayout& Layout() const override;
    void DrawHookAfter(int32_t parentX, int32_t parentY) override;
    CDUIControl* FindEscapeButton() const override { return nullptr; } // what is not saved yet would be lost

    // For the window beside it. Behind a place, or at the end for -1.
    void AddEvent(BFTriggerHeader header, int32_t position);
    void AddItem(Part part, std::unique_ptr<cltBFTriggerItem> item, int32_t position);
    BFTriggerGroup* GetEvent(); // that is chosen; null
    cltBFTriggerItem* GetItem(Part part);
    BFTriggerArea* GetArea();
    BFTriggerGroup* FindEvent(int32_t id) { return document.FindGroup(id); } // null: it was deleted; so the others
    BFTriggerArea* FindArea(int32_t id);
    cltBFTriggerItem* FindItem(const cltBFTriggerItem* item);
    void RefreshList(Part part);

private:
    void OnOpen() override;
    void OnClose() override;
    void Add(int32_t part);
    void Insert(int32_t part);
    void Edit(int32_t part);
    void Delete(int32_t part);
    void Erase(Part part);
    void Pick(int32_t part); // a double click: edits, or moves in the mode for that
    void RefreshEvents();
    void SelectEvent(int32_t row);
    void ChooseEvent();
    void ShowText();
    void LoadMap();
    void DrawArea(); // its corners are clicked, one after the other
    void Load();
    void Open();
    void Save();
    void Write(const std::u16string& path);
    TriggerDocument::Items* GetItems(Part part);

    TriggerDocument document;
    std::vector<BattlefieldRoom> rooms;
    BFObjectFile objects;
    BattlefieldPlan plan;
    int32_t picked = -1, pickedPart = kEvents; // the first line of two, and its list
    bool hasCorner = false;
    Point corner;

    CDUIListBox* lists[kParts];
    CDUICheckBox *drawsAreas, *moves;
    CDUIComboBox *maps, *texts;
    CDUIEditBox* text;
    CDUIIMEEditBox* fileName;
    CDUIImageStatic* ground;
};
