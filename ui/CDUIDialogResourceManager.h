// What all dialogs share: textures and fonts, icon sheets, emoticons, the order in which dialogs lie over each other,
// the tool tip and the icon under the mouse.
#pragma once

#include "core/Geometry.h"
#include "ui/UiMessage.h"

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

class CDUIControl;
class CDUIDialog;
class cltItem;
struct CDUIElement;

struct TextureRecord;
struct FontRecord;

struct Emoticon
{
    std::u16string key;  // what players type
    std::u16string code; // "{E105}"
    std::u16string description;
    bool flag = false;
    int32_t durations[5] = {}; // milliseconds of its frames
};

class CDUIDialogResourceManager
{
public:
    CDUIDialogResourceManager();
    ~CDUIDialogResourceManager();
    bool Init();

    // Tool tip
    bool ShowToolTip(
        const char16_t* text, CDUIControl* control, int32_t atlas = -1, int32_t icon = -1, int32_t kind = 0);
    bool ShowItemToolTip(const cltItem& item, CDUIControl* control);
    bool ShowToolTipEx(CDUIControl* control, const char16_t* text, int32_t atlas, int32_t icon, bool compare,
        Color color, int32_t kind, Color compareColor, bool titleOverride, Color titleColor);
    bool SetToolTipItemText(const char16_t* title, const char16_t* text, const char16_t* longText);
    bool SetToolTipItemTextEx(
        const char16_t* title, const char16_t* const sections[6], const char16_t* const columns[6]);
    bool ClearToolTip();
    CDUIControl* GetToolTipOwner() const;

    // Dialogs
    bool RegisterDialog(CDUIDialog* dialog);
    void UnregisterDialog(CDUIDialog* dialog);
    void SetFocusDialog(CDUIDialog* dialog); // and to the top; null clears
    CDUIDialog* GetFocusDialog() const { return focusDialog; }
    bool CloseTopDialog();
    bool IsUIVisible() const { return uiVisible; }
    void SetUIVisible(bool on) { uiVisible = on; }
    Point GetCursorPos() const; // client coordinates

    // Textures and fonts: an index stays valid, a missing file draws nothing
    int32_t AddTexture(const char16_t* path);
    const TextureRecord* GetTexture(int32_t index) const;
    const char16_t* GetTexturePath(int32_t index) const;
    int32_t AddFont(const char16_t* face, int32_t height, int32_t weight);
    const FontRecord* GetFont(int32_t index) const;
    int32_t FindOrAddEngineTexture(const char16_t* path);

    // Icons: a cell of a sheet onto an element
    bool SetItemIcon(CDUIElement& element, int32_t sheet, int32_t cell);
    bool SetSkillIcon(CDUIElement& element, int32_t sheet, int32_t cell);
    bool SetHeroSkillIcon(CDUIElement& element, int32_t sheet, int32_t cell);
    bool SetBattleGaugeSkillIcon(CDUIElement& element, int32_t sheet, int32_t cell);
    bool SetUpgradeKindIcon(CDUIElement& element, int32_t sheet, int32_t cell);
    bool SetEmoticonIcon(CDUIElement& element, int32_t sheet, int32_t cell);
    int32_t GetItemIconSheet(int32_t sheet);
    Rect GetItemIconRect(int32_t cell) const;
    int32_t GetItemIconEngineTexture(int32_t sheet);
    bool GetEmoticonIcon(int32_t sheet, int32_t cell, int32_t& texture, Rect& rect);
    int32_t GetPresetTexture(int32_t preset) const; // 0 to 14, else -1
    int32_t GetMarkIcon(int32_t mark) const;        // 0 new, 1 event, 2 guild

    // Emoticons
    const Emoticon* FindEmoticon(const char16_t* code) const;
    const Emoticon* GetEmoticonText(int32_t group, int32_t number, char16_t* key, int32_t length) const;
    void ReplaceEmoticonTokens(char16_t* text, int32_t length) const; // what players type becomes codes

    const char* GetLoginNifPath(int32_t index) const;
    const char* GetLoginKfmPath(int32_t index) const;

    // Called by the dialog manager
    bool HandleMessage(const UiMessage& message);
    void OnPreRender();
    void OnRender(bool last);
    void ClearDragSource();

private:
    std::vector<CDUIDialog*> dialogs; // the last lies on top
    CDUIDialog* focusDialog = nullptr;
    bool uiVisible = true;
};

std::u16string ReplaceAllText(std::u16string_view text, std::u16string_view search, std::u16string_view replacement);
