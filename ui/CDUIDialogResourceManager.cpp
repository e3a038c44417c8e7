/*
 * Keeps the resources that dialogs share and hands them out by index, and passes mouse capture,
 * text input and cursor queries on to the main window. A texture goes through two steps:
 * AddTexture registers a path and returns its index, and GetTexture reads the picture when it is
 * first asked for or has been put to rest since. Icon sheets are built on that, as a cached
 * texture index plus the rectangle of a cell. The emoticon tables and login model paths are read
 * once, in the constructor. The tool tip remembers the control it belongs to, and that control
 * decides when the tip must go.
 */
#include "ui/CDUIDialogResourceManager.h"

#include "base/DataFile.h"
#include "base/NDataReader.h"
#include "base/ReadTable.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/common/UIColorTable.h"
#include "platform/Clock.h"
#include "platform/File.h"
#include "platform/Font.h"
#include "platform/Image.h"
#include "platform/Window.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUITooltip.h"
#include "ui/ControlSheet.h"
#include "ui/FontRecord.h"
#include "ui/ItemFillers.h"
#include "ui/TextureRecord.h"
#include "ui/UiHost.h"

#include <algorithm>

namespace
{
    platform::Window* MainWindow() { return pclClient->GetMainWindow(); }

    // Paths name one file whatever their letter case and slashes.
    std::u16string PathKey(std::u16string_view path)
    {
        // The key folds ASCII letters only: "UI\Icon.DDS" and "ui/icon.dds" both become
        // "ui/icon.dds", while other letters keep their case.
        std::u16string key(path);
        for (char16_t& character : key)
            character = character == u'\\'                       ? u'/'
                        : character >= u'A' && character <= u'Z' ? char16_t(character + 32)
                                                                 : character;
        return key;
    }
}

std::u16string ReplaceAllText(std::u16string_view text, std::u16string_view search, std::u16string_view replacement)
{
    std::u16string result;
    // An empty search would be found at position 0 for ever, so it leaves the text as it is. The
    // view shrinks past each match, so a replacement is not searched again: "aXb" with X replaced
    // by XX gives "aXXb" and ends.
    for (size_t found; !search.empty() && (found = text.find(search)) != text.npos;)
    {
        result += text.substr(0, found);
        result += replacement;
        text.remove_prefix(found + search.size());
    }
    return result += text;
}

CDUIDialogResourceManager::CDUIDialogResourceManager()
{
    LoadEmoticons();
    LoadLoginModelPaths();
}

CDUIDialogResourceManager::~CDUIDialogResourceManager()
{
    // Both steps run while the other members still exist. The tip goes first, so a ForgetControl
    // that comes while the waiting objects are destroyed finds a null toolTip and does nothing.
    toolTip.reset();
    DestroyWaiting();
}

// --- Window ---

Point CDUIDialogResourceManager::GetCursorPos() const
{
    const platform::Window* const window = MainWindow();
    return window ? window->PointerPosition() : cursor;
}

Rect CDUIDialogResourceManager::GetScreenRect() const
{
    const Size screen = ui::ScreenSize();
    return { 0, 0, screen.width, screen.height };
}

void CDUIDialogResourceManager::CaptureMouse(bool on) const
{
    if (platform::Window* const window = MainWindow())
        window->CaptureMouse(on);
}

void CDUIDialogResourceManager::StartTextInput(Rect caret) const
{
    if (platform::Window* const window = MainWindow())
        window->StartTextInput(caret);
}

void CDUIDialogResourceManager::StopTextInput() const
{
    if (platform::Window* const window = MainWindow())
        window->StopTextInput();
}

// --- Textures and fonts ---

// Pictures may lie in the data with the head of another kind.
static platform::Image LoadPicture(const std::u16string& path)
{
    // A head that the probe recognises is decoded in place, and the picture is then read from the
    // same bytes. A file that can't be read, has no such head or fails to decode goes through the
    // ordinary loader by path.
    std::optional<std::string> bytes = platform::ReadFile(path);
    const int32_t disguise = bytes ? ProbeImageFormat(bytes->data(), uint32_t(bytes->size())) : 0;
    if (!disguise || !DecodeBuffer(bytes->data(), uint32_t(bytes->size()), disguise))
        return platform::LoadImage(path);
    return platform::DecodeImage({ reinterpret_cast<const uint8_t*>(bytes->data()), bytes->size() });
}

void TextureRecord::Load()
{
    // The fresh time keeps RestUnusedTextures from dropping the picture at once. isResting is
    // cleared even if loading fails, so a missing file is not read again at each look-up; from
    // then on the state in file decides about another try.
    lastUsed = platform::Clock::Milliseconds();
    isResting = false;
    platform::Image picture = LoadPicture(path);
    // This notes whether the file itself gave a picture, so it must come before
    // CompleteControlSheet, which is handed even an empty one.
    file.Set(picture.IsEmpty());
    if (IsControlSheet(path))
        picture = CompleteControlSheet(std::move(picture));
    if (!picture.IsEmpty())
        texture = std::make_unique<platform::gpu::Texture>(std::move(picture));
}

int32_t CDUIDialogResourceManager::AddTexture(const char16_t* path)
{
    if (!path || !*path)
        return -1;
    // The size before the push is the index of the new record: with three textures a new path gets
    // 3. For a known key emplace changes nothing and entry holds the old index.
    const auto [entry, isNew] = textureIndices.emplace(PathKey(path), int32_t(textures.size()));
    if (isNew)
    {
        auto record = std::make_unique<TextureRecord>();
        // The path is kept as the first caller wrote it; the folded form serves just as the key.
        record->path = path;
        record->isResting = true; // many a control never shows
        textures.push_back(std::move(record));
    }
    return entry->second;
}

const TextureRecord* CDUIDialogResourceManager::GetTexture(int32_t index) const
{
    // The -1 that AddTexture gives for an empty path may be passed in here and yields null.
    if (index < 0 || size_t(index) >= textures.size())
        return nullptr;
    // The method is const, but the record behind the pointer is not: a look-up updates its time
    // and may load the picture.
    TextureRecord& record = *textures[size_t(index)];
    // The time of use is that of the last middle pass, not of this call. The maximum keeps a later
    // time that Load has set.
    record.lastUsed = std::max(record.lastUsed, lastDrawn[size_t(Pass::Middle)]);
    if (record.isResting || record.file.MayHaveCome())
        record.Load();
    return &record;
}

const char16_t* CDUIDialogResourceManager::GetTexturePath(int32_t index) const
{
    // The pointer stays good when textures grows, since the vector moves the unique_ptrs and not
    // the records.
    return index >= 0 && size_t(index) < textures.size() ? textures[size_t(index)]->path.c_str() : u"";
}

int32_t CDUIDialogResourceManager::AddFont(const char16_t* face, int32_t height, int32_t weight)
{
    // A null face counts as an empty name. Face, height and weight must all match for a font to be
    // shared.
    const std::u16string_view name = face ? face : u"";
    for (size_t i = 0; i < fonts.size(); i++)
        if (fonts[i]->face == name && fonts[i]->height == height && fonts[i]->weight == weight)
            return int32_t(i);
    fonts.push_back(std::make_unique<FontRecord>(
        FontRecord{ std::u16string(name), height, weight, platform::FindFont(name, height, weight) }));
    return int32_t(fonts.size()) - 1;
}

const FontRecord* CDUIDialogResourceManager::GetFont(int32_t index) const
{
    return index >= 0 && size_t(index) < fonts.size() ? fonts[size_t(index)].get() : nullptr;
}

// --- Icons ---

int32_t CDUIDialogResourceManager::GetIconTexture(IconSheet kind, int32_t sheet)
{
    // The entry starts at -1 and is filled once. If the sheet has no path, AddTexture returns -1
    // and that answer is cached too.
    const auto [entry, isNew] = iconTextures.emplace(std::pair(kind, sheet), -1);
    if (isNew)
        entry->second = AddTexture(GetIconSheetPath(kind, sheet).c_str());
    return entry->second;
}

bool CDUIDialogResourceManager::SetIcon(IconSheet kind, CDUIElement& element, int32_t sheet, int32_t cell)
{
    // A sheet out of range leaves the element untouched, so callers can tell by the result whether
    // it still shows its former icon.
    if (sheet < 0 || sheet >= GetIconSheetCount(kind))
        return false;
    element.texture = GetIconTexture(kind, sheet);
    // A negative cell shows the first cell of the sheet instead of failing.
    element.textureRect = GetIconGrid(kind).Cell(std::max(cell, 0));
    return true;
}

bool CDUIDialogResourceManager::SetItemIcon(CDUIElement& element, int32_t sheet, int32_t cell)
{
    return SetIcon(IconSheet::Item, element, sheet, cell);
}

bool CDUIDialogResourceManager::SetSkillIcon(CDUIElement& element, int32_t sheet, int32_t cell)
{
    return SetIcon(IconSheet::Skill, element, sheet, cell);
}

bool CDUIDialogResourceManager::SetHeroSkillIcon(CDUIElement& element, int32_t sheet, int32_t cell)
{
    return SetIcon(IconSheet::HeroSkill, element, sheet, cell);
}

bool CDUIDialogResourceManager::SetBattleGaugeSkillIcon(CDUIElement& element, int32_t sheet, int32_t cell)
{
    return SetIcon(IconSheet::BattleGauge, element, sheet, cell);
}

bool CDUIDialogResourceManager::SetUpgradeKindIcon(CDUIElement& element, int32_t sheet, int32_t cell)
{
    return SetIcon(IconSheet::UpgradeKind, element, sheet, cell);
}

bool CDUIDialogResourceManager::SetEmoticonIcon(CDUIElement& element, int32_t sheet, int32_t cell)
{
    return SetIcon(IconSheet::Emoticon, element, sheet, cell);
}

bool CDUIDialogResourceManager::GetEmoticonIcon(int32_t sheet, int32_t cell, int32_t& texture, Rect& rect)
{
    // A temporary element takes the result, so texture and rect are written only on success.
    CDUIElement element;
    if (!SetEmoticonIcon(element, sheet, cell))
        return false;
    texture = element.texture;
    rect = element.textureRect;
    return true;
}

// --- Emoticons and the front's models ---

void CDUIDialogResourceManager::LoadEmoticons()
{
    char16_t key[16], code[64];
    int32_t flag, textId, durations[5];
    NDataReader table;
    // Without the table both maps stay empty, and look-ups then find nothing.
    if (!table.Load(LanguagePath(u"EMO/text_ani.ndt")))
        return;
    for (table.BeginFirstSection(); !table.IsEnd(); table.NextLine())
    {
        if (!table.ReadRow(
                key, code, flag, durations[0], durations[1], durations[2], durations[3], durations[4], textId))
            continue;
        Emoticon emoticon = { key, code, GetText_TextMgr(textId), flag > 0, {} };
        std::copy(std::begin(durations), std::end(durations), emoticon.durations);
        // The first row of a key wins, and a later one adds neither text nor code. The code map
        // may point into this map because std::map does not move its nodes when it grows.
        const auto [entry, isNew] = emoticons.emplace(key, std::move(emoticon));
        if (isNew)
            emoticonCodes.emplace(code, &entry->second);
    }
}

const Emoticon* CDUIDialogResourceManager::FindEmoticon(const char16_t* code) const
{
    // A null code is treated as one that is not found.
    const auto found = code ? emoticonCodes.find(code) : emoticonCodes.end();
    return found == emoticonCodes.end() ? nullptr : found->second;
}

const Emoticon* CDUIDialogResourceManager::GetEmoticonText(
    int32_t group, int32_t number, char16_t* key, int32_t length) const
{
    // The limits keep the code at three digits: group 1 and number 5 give "{E105}".
    if (group < 0 || group >= 10 || number < 0 || number >= 100)
        return nullptr;
    const Emoticon* const emoticon = FindEmoticon(Format(u"{E%d%02d}", group, number).c_str());
    // The key is an optional extra: with a null buffer or no length the emoticon is still
    // returned.
    if (emoticon && key && length > 0)
        CopyText(key, size_t(length), emoticon->key);
    return emoticon;
}

void CDUIDialogResourceManager::ReplaceEmoticonTokens(char16_t* text, int32_t length) const
{
    if (!text || length <= 0)
        return;
    // While this is empty nothing has been replaced, and the search runs on the caller's text.
    std::u16string changed;
    // Keys are tried in their sorted order, each on the result of those before it.
    for (const auto& [key, emoticon] : emoticons)
    {
        const std::u16string_view present = changed.empty() ? std::u16string_view(text) : changed;
        // present may be a view of changed itself. That works because ReplaceAllText builds a
        // whole new string before the assignment replaces the old one.
        if (!key.empty() && present.find(key) != present.npos)
            changed = ReplaceAllText(present, key, emoticon.code);
    }
    // Text without a key in it is not written to. Codes can be longer than keys, so the copy back
    // is bound by the length of the buffer.
    if (!changed.empty())
        CopyText(text, size_t(length), changed);
}

void CDUIDialogResourceManager::LoadLoginModelPaths()
{
    const std::u16string path = LanguagePath(u"LoginNifKfmFilePath.ndt");
    // Both sections are read through this one buffer, so each callback copies it into a string of
    // its own.
    char file[128];
    ReadSection(
        path, nullptr, u"NIF_FILEPATH", [&] { loginNifPaths.emplace_back(file); }, file);
    ReadSection(
        path, nullptr, u"KFM_FILEPATH", [&] { loginKfmPaths.emplace_back(file); }, file);
}

const char* CDUIDialogResourceManager::GetLoginNifPath(int32_t index) const
{
    return index >= 0 && size_t(index) < loginNifPaths.size() ? loginNifPaths[size_t(index)].c_str() : nullptr;
}

const char* CDUIDialogResourceManager::GetLoginKfmPath(int32_t index) const
{
    return index >= 0 && size_t(index) < loginKfmPaths.size() ? loginKfmPaths[size_t(index)].c_str() : nullptr;
}

// --- Tool tip ---

CDUITooltip& CDUIDialogResourceManager::GetToolTip()
{
    if (!toolTip)
        toolTip = std::make_unique<CDUITooltip>(*this);
    return *toolTip;
}

bool CDUIDialogResourceManager::ShowToolTip(const char16_t* text, CDUIControl* control, int32_t, int32_t, int32_t kind)
{
    // Kinds 1 to 4 choose a colour index, so kind 3 takes 30. Kind 0 and values outside the range
    // show the text in white.
    constexpr int32_t colors[] = { 2, 19, 28, 30, 34 };
    if (!control || !text)
        return false;
    GetToolTip().Show(text, control, kind > 0 && kind < 5 ? GetColorByIndex(colors[kind]) : 0xFFFFFFFF);
    return true;
}

bool CDUIDialogResourceManager::ShowItemToolTip(
    const ItemToolTip& texts, CDUIControl* control, int32_t atlas, int32_t icon)
{
    if (!control)
        return false;
    GetToolTip().ShowItem(texts, control, atlas, icon);
    return true;
}

bool CDUIDialogResourceManager::ShowItemToolTip(const cltItem& item, CDUIControl* control)
{
    ItemToolTip texts;
    // An item for which no texts can be made shows no tip, and a tip already there stays.
    return MakeItemToolTip(texts, item) && ShowItemToolTip(texts, control);
}

bool CDUIDialogResourceManager::ClearToolTip()
{
    // The result tells whether a tip was showing, not whether the tool tip object exists.
    if (!toolTip || !toolTip->GetOwner())
        return false;
    toolTip->Clear();
    return true;
}

void CDUIDialogResourceManager::ClearToolTipUnless(Point point)
{
    const CDUIControl* const owner = GetToolTipOwner();
    // The point is in window coordinates, but controls measure from their dialog. With the dialog
    // at (100, 50) the point (130, 70) is tested as (30, 20).
    if (owner && !owner->ContainsPoint(point.x - owner->GetDialog()->GetX(), point.y - owner->GetDialog()->GetY()))
        ClearToolTip();
}

CDUIControl* CDUIDialogResourceManager::GetToolTipOwner() const { return toolTip ? toolTip->GetOwner() : nullptr; }
