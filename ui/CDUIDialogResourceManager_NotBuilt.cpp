#include "core/NotBuilt.h"
#include "ui/CDUIDialogResourceManager.h"

CDUIDialogResourceManager::CDUIDialogResourceManager() = default;
CDUIDialogResourceManager::~CDUIDialogResourceManager() = default;
bool CDUIDialogResourceManager::Init() { return NOT_BUILT("init of dialog resource manager"); }
bool CDUIDialogResourceManager::ShowToolTip(const char16_t*, CDUIControl*, int32_t, int32_t, int32_t)
{
    return NOT_BUILT("show tool tip of dialog resource manager");
}
bool CDUIDialogResourceManager::ShowItemToolTip(const cltItem&, CDUIControl*)
{
    return NOT_BUILT("show item tool tip of dialog resource manager");
}
bool CDUIDialogResourceManager::ShowToolTipEx(
    CDUIControl*, const char16_t*, int32_t, int32_t, bool, Color, int32_t, Color, bool, Color)
{
    return NOT_BUILT("show tool tip ex of dialog resource manager");
}
bool CDUIDialogResourceManager::SetToolTipItemText(const char16_t*, const char16_t*, const char16_t*)
{
    return NOT_BUILT("set tool tip item text of dialog resource manager");
}
bool CDUIDialogResourceManager::SetToolTipItemTextEx(
    const char16_t*, const char16_t* const[6], const char16_t* const[6])
{
    return NOT_BUILT("set tool tip item text ex of dialog resource manager");
}
bool CDUIDialogResourceManager::ClearToolTip() { return NOT_BUILT("clear tool tip of dialog resource manager"); }
CDUIControl* CDUIDialogResourceManager::GetToolTipOwner() const
{
    return NOT_BUILT("get tool tip owner of dialog resource manager");
}
bool CDUIDialogResourceManager::RegisterDialog(CDUIDialog*)
{
    return NOT_BUILT("register dialog of dialog resource manager");
}
void CDUIDialogResourceManager::UnregisterDialog(CDUIDialog*)
{
    NOT_BUILT("unregister dialog of dialog resource manager");
}
void CDUIDialogResourceManager::SetFocusDialog(CDUIDialog*)
{
    NOT_BUILT("set focus dialog of dialog resource manager");
}
bool CDUIDialogResourceManager::CloseTopDialog() { return NOT_BUILT("close top dialog of dialog resource manager"); }
Point CDUIDialogResourceManager::GetCursorPos() const { return NOT_BUILT("get cursor pos of dialog resource manager"); }
int32_t CDUIDialogResourceManager::AddTexture(const char16_t*)
{
    return NOT_BUILT("add texture of dialog resource manager");
}
const TextureRecord* CDUIDialogResourceManager::GetTexture(int32_t) const
{
    return NOT_BUILT("get texture of dialog resource manager");
}
const char16_t* CDUIDialogResourceManager::GetTexturePath(int32_t) const
{
    return NOT_BUILT("get texture path of dialog resource manager");
}
int32_t CDUIDialogResourceManager::AddFont(const char16_t*, int32_t, int32_t)
{
    return NOT_BUILT("add font of dialog resource manager");
}
const FontRecord* CDUIDialogResourceManager::GetFont(int32_t) const
{
    return NOT_BUILT("get font of dialog resource manager");
}
int32_t CDUIDialogResourceManager::FindOrAddEngineTexture(const char16_t*)
{
    return NOT_BUILT("find or add engine texture of dialog resource manager");
}
bool CDUIDialogResourceManager::SetItemIcon(CDUIElement&, int32_t, int32_t)
{
    return NOT_BUILT("set item icon of dialog resource manager");
}
bool CDUIDialogResourceManager::SetSkillIcon(CDUIElement&, int32_t, int32_t)
{
    return NOT_BUILT("set skill icon of dialog resource manager");
}
bool CDUIDialogResourceManager::SetHeroSkillIcon(CDUIElement&, int32_t, int32_t)
{
    return NOT_BUILT("set hero skill icon of dialog resource manager");
}
bool CDUIDialogResourceManager::SetBattleGaugeSkillIcon(CDUIElement&, int32_t, int32_t)
{
    return NOT_BUILT("set battle gauge skill icon of dialog resource manager");
}
bool CDUIDialogResourceManager::SetUpgradeKindIcon(CDUIElement&, int32_t, int32_t)
{
    return NOT_BUILT("set upgrade kind icon of dialog resource manager");
}
bool CDUIDialogResourceManager::SetEmoticonIcon(CDUIElement&, int32_t, int32_t)
{
    return NOT_BUILT("set emoticon icon of dialog resource manager");
}
int32_t CDUIDialogResourceManager::GetItemIconSheet(int32_t)
{
    return NOT_BUILT("get item icon sheet of dialog resource manager");
}
Rect CDUIDialogResourceManager::GetItemIconRect(int32_t) const
{
    return NOT_BUILT("get item icon rect of dialog resource manager");
}
int32_t CDUIDialogResourceManager::GetItemIconEngineTexture(int32_t)
{
    return NOT_BUILT("get item icon engine texture of dialog resource manager");
}
bool CDUIDialogResourceManager::GetEmoticonIcon(int32_t, int32_t, int32_t&, Rect&)
{
    return NOT_BUILT("get emoticon icon of dialog resource manager");
}
int32_t CDUIDialogResourceManager::GetPresetTexture(int32_t) const
{
    return NOT_BUILT("get preset texture of dialog resource manager");
}
int32_t CDUIDialogResourceManager::GetMarkIcon(int32_t) const
{
    return NOT_BUILT("get mark icon of dialog resource manager");
}
const Emoticon* CDUIDialogResourceManager::FindEmoticon(const char16_t*) const
{
    return NOT_BUILT("find emoticon of dialog resource manager");
}
const Emoticon* CDUIDialogResourceManager::GetEmoticonText(int32_t, int32_t, char16_t*, int32_t) const
{
    return NOT_BUILT("get emoticon text of dialog resource manager");
}
void CDUIDialogResourceManager::ReplaceEmoticonTokens(char16_t*, int32_t) const
{
    NOT_BUILT("replace emoticon tokens of dialog resource manager");
}
const char* CDUIDialogResourceManager::GetLoginNifPath(int32_t) const
{
    return NOT_BUILT("get login nif path of dialog resource manager");
}
const char* CDUIDialogResourceManager::GetLoginKfmPath(int32_t) const
{
    return NOT_BUILT("get login kfm path of dialog resource manager");
}
bool CDUIDialogResourceManager::HandleMessage(const UiMessage&)
{
    return NOT_BUILT("handle message of dialog resource manager");
}
void CDUIDialogResourceManager::OnPreRender() { NOT_BUILT("on pre render of dialog resource manager"); }
void CDUIDialogResourceManager::OnRender(bool) { NOT_BUILT("on render of dialog resource manager"); }
void CDUIDialogResourceManager::ClearDragSource() { NOT_BUILT("clear drag source of dialog resource manager"); }
std::u16string ReplaceAllText(std::u16string_view, std::u16string_view, std::u16string_view)
{
    return NOT_BUILT("replace all text");
}
