// Places what stands on a battlefield from the start: for all, or for one of its eight sides.
#pragma once

#include "tools/BattlefieldPlan.h"
#include "tools/cltDevTool.h"

class CDUIIMEEditBox;
class CDUIImageStatic;
class CDUIRadioButton;

class cltDevBFObject : public cltDevTool
{
public:
    static constexpr WindowId kId{ 958 };

    const PlannedLayout& Layout() const override;
    void DrawHookAfter(int32_t parentX, int32_t parentY) override;
    CDUIControl* FindEscapeButton() const override { return nullptr; } // what is not saved yet would be lost

private:
    void OnOpen() override;
    void OnClose() override { attached = false; }
    void Load();
    void Save();
    void Write(const std::u16string& path);
    void Attach();
    void Release();
    void ShowInfo();
    void PlaceObject(); // where the mouse is
    void DeleteObject();
    void ListObjects();
    int32_t GetTurns() const;
    Rect GetArea(const BFPlacedObject& object) const; // in cells

    std::vector<BattlefieldRoom> rooms;
    BFObjectFile file;
    std::vector<BFPlacedObject> hidden; // of the file, too: of unknown kinds, outside the map, or too many
    BattlefieldPlan plan;
    bool attached = false; // an object hangs on the mouse

    CDUIComboBox *files, *sides, *objects;
    CDUIRadioButton* turns[4];
    CDUIEditBox* info;
    CDUIIMEEditBox* fileName;
    CDUIListBox* placed;
    CDUIImageStatic* ground;
};
