// The base of every game dialog. A dialog is made by its id (REGISTER_DIALOG), builds itself once in Create from its
// layout file, and is then shown and hidden.
#pragma once

#include "ui/CDUIDialog.h"

class CDUIButton;
class CDUIImageStatic;
class DdfLoader;
class cltClient;

class CDialogInterface : public CDUIDialog
{
public:
    CDialogInterface();
    ~CDialogInterface() override;

    // What dialogs override
    virtual void Create();
    virtual void Create(int32_t value);
    virtual void Create(CDUIDialog* parent);
    virtual void Show();
    virtual void Hide();
    virtual void Reset() {}
    virtual void Refresh() {}
    virtual void OnItemDropped(CDialogInterface* /*dialog*/, CDUIControl* /*control*/) {}
    virtual void OnInventoryPick() {}
    virtual void RetMsg(bool /*yes*/, uint16_t /*kind*/, const void* /*data*/, int16_t /*length*/) {}
    virtual void Action() {} // every SetAction milliseconds

    void CloseDialog(); // treat the pointer as dead afterwards
    void CloseNpcTalkDialog();
    void SetVisible(bool on);
    void SetPosition(int32_t x, int32_t y); // of a child relative to its parent; children follow
    void MoveBy(int32_t dx, int32_t dy);
    void CentreOnScreen();
    Rect GetRect() const;
    bool IsPointInDialog(Point point) const { return IsPointIn(point); }
    CDUIButton* GetTitleButton(int32_t which) const; // 1 close, 2 the second one
    CDUIImageStatic* AddFullScreenBackground(const char16_t* texture, const int16_t rect[4]);
    void StartSlide(int32_t fromX, int32_t toX, int32_t fromY, int32_t toY, uint32_t milliseconds, uint32_t startTime);
    bool SlideStep(uint32_t elapsed);
    void HideAndStopAction();

    void SetAction(bool on, int32_t interval = 1000);
    bool IsActionOn() const { return actionOn; }
    void RunAction(uint32_t now); // by the manager
    bool Created() const { return created; }
    void SetCreated(bool on) { created = on; }
    void SetYieldsFocus(bool on) { yieldsFocus = on; }
    bool YieldsFocus() const { return yieldsFocus; }
    cltClient* GetClient() const;

    // For scripts
    bool LoadDDFStart(const char16_t* path);
    void LoadDDFEnd();
    bool CreatePopupDialog(int32_t id, const char16_t* name);
    CDUIControl* CreateControl(int32_t id, const char16_t* name);

private:
    struct Slide
    {
        float remaining = 0, total = 0;
        uint32_t start = 0;
        int32_t dx = 0, dy = 0;
    };

    bool created = false;
    bool yieldsFocus = true;
    bool actionOn = false;
    int32_t actionInterval = 1000;
    uint32_t lastAction = 0;
    Slide slide;
    std::unique_ptr<DdfLoader> loader;
};
