// What all dialogs share: textures and fonts, icon sheets, emoticons, the order in which dialogs lie over each other,
// the tool tip and the icon under the mouse. It takes messages to the dialogs, from the top one down, and draws them.
#pragma once

#include "core/Geometry.h"
#include "core/WindowId.h"
#include "ui/CDUIElement.h"
#include "ui/IconSheets.h"
#include "ui/UiBatch.h"
#include "ui/UiMessage.h"

#include <map>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

class CDUIControl;
class CDUIDialog;
class CDUITooltip;
class cltItem;
struct FontRecord;
struct ItemToolTip;
struct TextureRecord;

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
    CDUIDialogResourceManager(const CDUIDialogResourceManager&) = delete;
    CDUIDialogResourceManager& operator=(const CDUIDialogResourceManager&) = delete;

    // --- Tool tip ---
    bool ShowToolTip(
        const char16_t* text, CDUIControl* control, int32_t atlas = -1, int32_t icon = -1, int32_t kind = 0);
    bool ShowItemToolTip(const cltItem& item, CDUIControl* control);
    bool ShowItemToolTip(const ItemToolTip& texts, CDUIControl* control, int32_t atlas = -1, int32_t icon = -1);
    bool ClearToolTip();
    void ClearToolTipUnless(Point point); // the control whose tip shows still contains the point
    CDUIControl* GetToolTipOwner() const;

    // --- Dialogs ---
    bool RegisterDialog(CDUIDialog* dialog);
    void UnregisterDialog(CDUIDialog* dialog);
    void SetFocusDialog(CDUIDialog* dialog); // and to the top; null clears
    CDUIDialog* GetFocusDialog() const { return focusDialog; }
    CDUIDialog* GetDialogAt(Point point) const;                            // the one on top there, or null
    bool IsCoveredAt(Point point, const CDUIDialog& dialog) const;         // by another one than whose part it is
    const std::vector<CDUIDialog*>& GetDialogs() const { return dialogs; } // the last lies on top
    bool CloseTopDialog();
    bool IsUIVisible() const { return uiVisible; }
    void SetUIVisible(bool on, bool byPlayer = false)
    {
        uiVisible = on;
        hiddenByPlayer = !on && byPlayer;
    }
    bool IsHiddenByPlayer() const { return hiddenByPlayer; } // else a scene has
    bool IsExclusive() const { return exclusive; }
    void SetExclusive(bool on) { exclusive = on; }
    void ForgetControl(const CDUIControl* control);
    // For what may be at work right now: it goes between two messages.
    void DestroyLater(std::unique_ptr<CDUIControl> control);
    void DestroyLater(std::unique_ptr<CDUIDialog> dialog);
    void DestroyWaiting();

    // --- Window ---
    Point GetCursorPos() const; // client coordinates
    Rect GetScreenRect() const;
    void CaptureMouse(bool on) const;
    void StartTextInput(Rect caret) const;
    void StopTextInput() const;

    // --- Textures and fonts: an index stays valid, a missing file draws nothing ---
    int32_t AddTexture(const char16_t* path);
    const TextureRecord* GetTexture(int32_t index) const;
    const char16_t* GetTexturePath(int32_t index) const;
    int32_t AddFont(const char16_t* face, int32_t height, int32_t weight);
    const FontRecord* GetFont(int32_t index) const;
    UiBatch& GetBatch() { return batch; }

    // --- Icons: a cell of a sheet onto an element ---
    bool SetIcon(IconSheet kind, CDUIElement& element, int32_t sheet, int32_t cell);
    bool SetItemIcon(CDUIElement& element, int32_t sheet, int32_t cell);
    bool SetSkillIcon(CDUIElement& element, int32_t sheet, int32_t cell);
    bool SetHeroSkillIcon(CDUIElement& element, int32_t sheet, int32_t cell);
    bool SetBattleGaugeSkillIcon(CDUIElement& element, int32_t sheet, int32_t cell);
    bool SetUpgradeKindIcon(CDUIElement& element, int32_t sheet, int32_t cell);
    bool SetEmoticonIcon(CDUIElement& element, int32_t sheet, int32_t cell);
    int32_t GetIconTexture(IconSheet kind, int32_t sheet); // loaded on first use; -1: none
    int32_t GetItemIconSheet(int32_t sheet) { return GetIconTexture(IconSheet::Item, sheet); }
    Rect GetItemIconRect(int32_t cell) const { return GetIconGrid(IconSheet::Item).Cell(cell); }
    bool GetEmoticonIcon(int32_t sheet, int32_t cell, int32_t& texture, Rect& rect);
    int32_t GetPresetTexture(int32_t preset) { return GetIconTexture(IconSheet::Preset, preset); } // 0 to 14, else -1
    enum MarkIcon : int32_t
    {
        kNewMark,
        kEventMark,
        kGuildMark,
    };
    int32_t GetMarkIcon(int32_t mark) { return GetIconTexture(IconSheet::Mark, mark); }

    // --- Emoticons and the front's models ---
    const Emoticon* FindEmoticon(const char16_t* code) const;
    const Emoticon* GetEmoticonText(int32_t group, int32_t number, char16_t* key, int32_t length) const;
    void ReplaceEmoticonTokens(char16_t* text, int32_t length) const; // what players type becomes codes
    const char* GetLoginNifPath(int32_t index) const;
    const char* GetLoginKfmPath(int32_t index) const;

    // --- The icon that is being dragged ---
    struct DragSource
    {
        int32_t sheet = 0, cell = 0;
        WindowId dialogId;
        int32_t controlId = 0;
    };
    void BeginDrag(const DragSource& source);
    void ClearDragSource();
    bool IsDragging() const { return dragging; }
    const DragSource& GetDragSource() const { return dragSource; }

    // --- Called by the dialog manager ---
    bool HandleMessage(const UiMessage& message);
    void OnPreRender();
    void OnRender(bool last);

private:
    // A frame draws the interface in three goes, with parts of the game between them.
    enum class Pass : uint8_t
    {
        First,
        Middle,
        Last,
    };
    static Pass PassOf(const CDUIDialog& dialog);

    bool OfferMessage(CDUIDialog& dialog, const UiMessage& message);
    bool BringToFront(CDUIDialog& dialog); // false when it is there
    void MarkDragged(bool on) const;
    bool PutDownDragged(const UiMessage& message) const;
    void Render(Pass pass);
    void RenderDialog(CDUIDialog& dialog, float elapsed);
    void RenderDraggedIcon();
    void LoadEmoticons();
    void LoadLoginModelPaths();
    CDUITooltip& GetToolTip();

    std::vector<CDUIDialog*> dialogs;
    CDUIDialog* focusDialog = nullptr;
    Point cursor; // of the last mouse message, for tests without a window
    bool uiVisible = true, hiddenByPlayer = false;
    bool exclusive = false;
    std::vector<std::unique_ptr<CDUIControl>> goneControls;
    std::vector<std::unique_ptr<CDUIDialog>> goneDialogs;

    std::vector<std::unique_ptr<TextureRecord>> textures;
    std::unordered_map<std::u16string, int32_t> textureIndices; // by lower-case path
    std::vector<std::unique_ptr<FontRecord>> fonts;
    std::map<std::pair<IconSheet, int32_t>, int32_t> iconTextures;
    UiBatch batch;
    uint32_t lastDrawn[3] = {}; // by pass

    std::unique_ptr<CDUITooltip> toolTip; // made on first use

    std::map<std::u16string, Emoticon> emoticons; // by key
    std::unordered_map<std::u16string, const Emoticon*> emoticonCodes;
    std::vector<std::string> loginNifPaths, loginKfmPaths;

    DragSource dragSource;
    CDUIElement dragElement;
    bool dragging = false;
};

std::u16string ReplaceAllText(std::u16string_view text, std::u16string_view search, std::u16string_view replacement);
