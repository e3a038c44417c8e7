#include "core/NotBuilt.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIDialog.h"

CDUIDialog::CDUIDialog() = default;
CDUIDialog::~CDUIDialog() = default;
bool CDUIDialog::MsgProc(const UiMessage&, int32_t) { return NOT_BUILT("msg proc of dialog"); }
bool CDUIDialog::OnEvent(int32_t, int32_t, CDUIControl*) { return NOT_BUILT("on event of dialog"); }
void CDUIDialog::OnRender(float, int32_t) { NOT_BUILT("on render of dialog"); }
void CDUIDialog::OnFocusLost() { NOT_BUILT("on focus lost of dialog"); }
void CDUIDialog::Activate(bool) { NOT_BUILT("activate of dialog"); }
CDUIControl* CDUIDialog::FindControl(int32_t) const { return NOT_BUILT("find control of dialog"); }
CDUIControl* CDUIDialog::FindControlOfKind(int32_t, int32_t) const
{
    return NOT_BUILT("find control of kind of dialog");
}
CDUIControl* CDUIDialog::FindControlByName(const char16_t*) const
{
    return NOT_BUILT("find control by name of dialog");
}
CDUIControl* CDUIDialog::GetControl(int32_t) const { return NOT_BUILT("get control of dialog"); }
CDUIControl* CDUIDialog::GetControlAtPoint(int32_t, int32_t, bool) const
{
    return NOT_BUILT("get control at point of dialog");
}
CDUIControl* CDUIDialog::GetNextControl(CDUIControl*) const { return NOT_BUILT("get next control of dialog"); }
CDUIControl* CDUIDialog::GetPrevControl(CDUIControl*) const { return NOT_BUILT("get prev control of dialog"); }
void CDUIDialog::EnableControl(int32_t, bool) { NOT_BUILT("enable control of dialog"); }
void CDUIDialog::SetVisibleAllControls(bool) { NOT_BUILT("set visible all controls of dialog"); }
void CDUIDialog::FitAllControlsScreenRatio() { NOT_BUILT("fit all controls screen ratio of dialog"); }
void CDUIDialog::ClearRadioButtonGroup(int32_t) { NOT_BUILT("clear radio button group of dialog"); }
void CDUIDialog::BringControlForward(CDUIControl*, int32_t) { NOT_BUILT("bring control forward of dialog"); }
void CDUIDialog::SendControlBackward(CDUIControl*, int32_t) { NOT_BUILT("send control backward of dialog"); }
void CDUIDialog::RemoveAllControls() { NOT_BUILT("remove all controls of dialog"); }
void CDUIDialog::RefreshControls() { NOT_BUILT("refresh controls of dialog"); }
bool CDUIDialog::SendEvent(int32_t, bool, CDUIControl*) { return NOT_BUILT("send event of dialog"); }
void CDUIDialog::SetCallback(EventCallback, void*) { NOT_BUILT("set callback of dialog"); }
void CDUIDialog::RequestFocus(CDUIControl*) { NOT_BUILT("request focus of dialog"); }
void CDUIDialog::ClearFocus() { NOT_BUILT("clear focus of dialog"); }
CDUIControl* CDUIDialog::GetFocusControl() { return NOT_BUILT("get focus control of dialog"); }
void CDUIDialog::FocusDefaultControl() { NOT_BUILT("focus default control of dialog"); }
bool CDUIDialog::IsFocusInEditBox() { return NOT_BUILT("is focus in edit box of dialog"); }
int32_t CDUIDialog::GetFocusControlKind() { return NOT_BUILT("get focus control kind of dialog"); }
void CDUIDialog::SetWheelTarget(CDUIControl*) { NOT_BUILT("set wheel target of dialog"); }
void CDUIDialog::SetLocation(int32_t, int32_t) { NOT_BUILT("set location of dialog"); }
void CDUIDialog::SetLocationAndSize(int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("set location and size of dialog");
}
void CDUIDialog::UpdateLayout() { NOT_BUILT("update layout of dialog"); }
void CDUIDialog::SetAnchorPosition(int32_t) { NOT_BUILT("set anchor position of dialog"); }
void CDUIDialog::MoveChildrenBy(int32_t, int32_t, int32_t) { NOT_BUILT("move children by of dialog"); }
void CDUIDialog::SetOptionFlag(uint32_t, bool) { NOT_BUILT("set option flag of dialog"); }
void CDUIDialog::SetAlpha(float) { NOT_BUILT("set alpha of dialog"); }
void CDUIDialog::SetFixedFontSize(int32_t) { NOT_BUILT("set fixed font size of dialog"); }
int32_t CDUIDialog::AddChildDialog(CDUIDialog*) { return NOT_BUILT("add child dialog of dialog"); }
void CDUIDialog::RemoveChildDialog(int32_t) { NOT_BUILT("remove child dialog of dialog"); }
CDUIDialog* CDUIDialog::GetChildDialog(int32_t) const { return NOT_BUILT("get child dialog of dialog"); }
bool CDUIDialog::IsPointIn(Point) const { return NOT_BUILT("is point in of dialog"); }
bool CDUIDialog::ChildContainsPoint(Point) const { return NOT_BUILT("child contains point of dialog"); }
bool CDUIDialog::IsAttachedChild() const { return NOT_BUILT("is attached child of dialog"); }
bool CDUIDialog::IsCurrentPageOfHost() const { return NOT_BUILT("is current page of host of dialog"); }
void CDUIDialog::AddPostRenderDialog(CDUIDialog*) { NOT_BUILT("add post render dialog of dialog"); }
void CDUIDialog::ClearPostRenderDialogs() { NOT_BUILT("clear post render dialogs of dialog"); }
void CDUIDialog::SetBackgroundTexture(const char16_t*) { NOT_BUILT("set background texture of dialog"); }
void CDUIDialog::SetBackgroundTextureRect(int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("set background texture rect of dialog");
}
void CDUIDialog::SetBackgroundTextureCoords(uint32_t, uint32_t)
{
    NOT_BUILT("set background texture coords of dialog");
}
void CDUIDialog::HideBackgroundTexture() { NOT_BUILT("hide background texture of dialog"); }
void CDUIDialog::ShowBackgroundTexture() { NOT_BUILT("show background texture of dialog"); }
void CDUIDialog::SetTexture(int32_t, const char16_t*) { NOT_BUILT("set texture of dialog"); }
int32_t CDUIDialog::AddTexture(const char16_t*) { return NOT_BUILT("add texture of dialog"); }
void CDUIDialog::SetSkin(int32_t, int32_t, Rect, Rect) { NOT_BUILT("set skin of dialog"); }
void CDUIDialog::SetCommonCloseButtonSkin() { NOT_BUILT("set common close button skin of dialog"); }
void CDUIDialog::Attach3DObject(NiAVObject*) { NOT_BUILT("attach3 d object of dialog"); }
void CDUIDialog::Detach3DObject(NiAVObject*) { NOT_BUILT("detach3 d object of dialog"); }
void CDUIDialog::SetNodePosition(NiAVObject*, int32_t, int32_t) { NOT_BUILT("set node position of dialog"); }
void CDUIDialog::SetModelPosition(int32_t, int32_t) { NOT_BUILT("set model position of dialog"); }
void CDUIDialog::MoveModelBy(int32_t, int32_t) { NOT_BUILT("move model by of dialog"); }
void CDUIDialog::SetModelViewport(Rect, bool) { NOT_BUILT("set model viewport of dialog"); }
void CDUIDialog::SetNifBG(int32_t) { NOT_BUILT("set nif b g of dialog"); }
void CDUIDialog::ClearNifBG() { NOT_BUILT("clear nif b g of dialog"); }
bool CDUIDialog::RenderGameBryo() { return NOT_BUILT("render game bryo of dialog"); }
CDUIStatic* CDUIDialog::AddStatic(const ControlTemplate&) { return NOT_BUILT("add static of dialog"); }
CDUIColorStatic* CDUIDialog::AddColorStatic(const ControlTemplate&) { return NOT_BUILT("add color static of dialog"); }
CDUIImageStatic* CDUIDialog::AddImageStatic(const ControlTemplate&) { return NOT_BUILT("add image static of dialog"); }
CDUIButton* CDUIDialog::AddButton(const ControlTemplate&) { return NOT_BUILT("add button of dialog"); }
CDUICheckBox* CDUIDialog::AddCheckBox(const ControlTemplate&) { return NOT_BUILT("add check box of dialog"); }
CDUIRadioButton* CDUIDialog::AddRadioButton(const ControlTemplate&) { return NOT_BUILT("add radio button of dialog"); }
CDUIComboBox* CDUIDialog::AddComboBox(const ControlTemplate&) { return NOT_BUILT("add combo box of dialog"); }
CDUIEditBox* CDUIDialog::AddEditBox(const ControlTemplate&) { return NOT_BUILT("add edit box of dialog"); }
CDUIIMEEditBox* CDUIDialog::AddIMEEditBox(const ControlTemplate&) { return NOT_BUILT("add i m e edit box of dialog"); }
CDUIListBox* CDUIDialog::AddListBox(const ControlTemplate&) { return NOT_BUILT("add list box of dialog"); }
CDUIListView* CDUIDialog::AddListView(const ControlTemplate&) { return NOT_BUILT("add list view of dialog"); }
CDUISlider* CDUIDialog::AddSlider(const ControlTemplate&) { return NOT_BUILT("add slider of dialog"); }
bool CDUIDialog::AddControl(std::unique_ptr<CDUIControl>) { return NOT_BUILT("add control of dialog"); }
bool CDUIDialog::InitControl(CDUIControl*) { return NOT_BUILT("init control of dialog"); }
bool CDUIDialog::CalcTextRect(const char16_t*, const CDUIElement&, Rect&, int32_t) const
{
    return NOT_BUILT("calc text rect of dialog");
}
int32_t CDUIDialog::GetTextWidth(const char16_t*, const CDUIElement&, int32_t) const
{
    return NOT_BUILT("get text width of dialog");
}
int32_t CDUIDialog::GetCharIndexAtWidth(const char16_t*, const CDUIElement&, int32_t) const
{
    return NOT_BUILT("get char index at width of dialog");
}
bool CDUIDialog::TruncateWithEllipsis(char16_t*, const CDUIElement&, int32_t) const
{
    return NOT_BUILT("truncate with ellipsis of dialog");
}
void CDUIDialog::DrawSprite(int32_t, const CDUIElement&, Rect, const TextureRecord*, const double*)
{
    NOT_BUILT("draw sprite of dialog");
}
void CDUIDialog::DrawText(const char16_t*, const CDUIElement&, Rect, const TextEffect*, int32_t)
{
    NOT_BUILT("draw text of dialog");
}
void CDUIDialog::DrawRect(Rect, Color) { NOT_BUILT("draw rect of dialog"); }
void CDUIDialog::DrawPolyLine(const Point*, int32_t, Color) { NOT_BUILT("draw poly line of dialog"); }
void CDUIDialog::BuildSkin(int32_t, SkinPieces&, int32_t, Rect, Rect) { NOT_BUILT("build skin of dialog"); }
void CDUIDialog::LayoutSkinParts(SkinPieces&, int32_t, Rect) { NOT_BUILT("layout skin parts of dialog"); }
void CDUIDialog::DrawSkinParts(int32_t, int32_t, SkinPieces&, float, Color, const double*)
{
    NOT_BUILT("draw skin parts of dialog");
}
const CDUIElement* CDUIDialog::GetDefaultElement(int32_t, int32_t) const
{
    return NOT_BUILT("get default element of dialog");
}
void CDUIDialog::SetDefaultElement(int32_t, int32_t, const CDUIElement&) { NOT_BUILT("set default element of dialog"); }
int32_t CDUIDialog::FindOrAddFont(const char16_t*, int32_t, int32_t) { return NOT_BUILT("find or add font of dialog"); }
const FontRecord* CDUIDialog::GetFont(int32_t) const { return NOT_BUILT("get font of dialog"); }
const TextureRecord* CDUIDialog::GetTexture(int32_t) const { return NOT_BUILT("get texture of dialog"); }
void CDUIDialog::Init(const DialogTemplate&) { NOT_BUILT("init of dialog"); }
void CDUIDialog::SetResourceManager(CDUIDialogResourceManager*, bool) { NOT_BUILT("set resource manager of dialog"); }
