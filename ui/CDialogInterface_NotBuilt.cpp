/*
 * Defines the methods of the dialog base so that a call does nothing but pass a text naming the
 * method to NOT_BUILT. Where a result is due, the method returns what NOT_BUILT gives. Only the
 * constructor and the destructor are real. The Create overloads are also defined in
 * ui/CDialogInterface_Create.cpp, so one program cannot link both.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIControl.h"
#include "ui/CDialogInterface.h"
#include "ui/DdfLoader.h"

// Defaulted here and not in the header, because the `loader` member is a unique_ptr to a class
// that the header only declares. Destroying it needs the full type, which is why ui/DdfLoader.h is
// included.
CDialogInterface::CDialogInterface() = default;
CDialogInterface::~CDialogInterface() = default;
// All three overloads pass the same text, so it does not tell which one was called.
void CDialogInterface::Create() { NOT_BUILT("create of c dialog interface"); }
void CDialogInterface::Create(int32_t) { NOT_BUILT("create of c dialog interface"); }
void CDialogInterface::Create(CDUIDialog*) { NOT_BUILT("create of c dialog interface"); }
void CDialogInterface::Show() { NOT_BUILT("show of c dialog interface"); }
void CDialogInterface::Hide() { NOT_BUILT("hide of c dialog interface"); }
void CDialogInterface::CloseDialog() { NOT_BUILT("close dialog of c dialog interface"); }
void CDialogInterface::CloseNpcTalkDialog() { NOT_BUILT("close npc talk dialog of c dialog interface"); }
void CDialogInterface::SetVisible(bool) { NOT_BUILT("set visible of c dialog interface"); }
void CDialogInterface::SetPosition(int32_t, int32_t) { NOT_BUILT("set position of c dialog interface"); }
void CDialogInterface::MoveBy(int32_t, int32_t) { NOT_BUILT("move by of c dialog interface"); }
void CDialogInterface::CentreOnScreen() { NOT_BUILT("centre on screen of c dialog interface"); }
// The result of NOT_BUILT has to convert to each return type used here: a Rect, a bool and several
// pointers.
Rect CDialogInterface::GetRect() const { return NOT_BUILT("get rect of c dialog interface"); }
CDUIButton* CDialogInterface::GetTitleButton(int32_t) const
{
    return NOT_BUILT("get title button of c dialog interface");
}
CDUIImageStatic* CDialogInterface::AddFullScreenBackground(const char16_t*, const int16_t[4])
{
    return NOT_BUILT("add full screen background of c dialog interface");
}
void CDialogInterface::StartSlide(int32_t, int32_t, int32_t, int32_t, uint32_t, uint32_t)
{
    // The parameters have no names because nothing reads them.
    NOT_BUILT("start slide of c dialog interface");
}
bool CDialogInterface::SlideStep(uint32_t) { return NOT_BUILT("slide step of c dialog interface"); }
void CDialogInterface::HideAndStopAction() { NOT_BUILT("hide and stop action of c dialog interface"); }
void CDialogInterface::SetAction(bool, int32_t) { NOT_BUILT("set action of c dialog interface"); }
void CDialogInterface::RunAction(uint32_t) { NOT_BUILT("run action of c dialog interface"); }
cltClient* CDialogInterface::GetClient() const { return NOT_BUILT("get client of c dialog interface"); }
bool CDialogInterface::LoadDDFStart(const char16_t*) { return NOT_BUILT("load d d f start of c dialog interface"); }
void CDialogInterface::LoadDDFEnd() { NOT_BUILT("load d d f end of c dialog interface"); }
bool CDialogInterface::CreatePopupDialog(int32_t, const char16_t*)
{
    return NOT_BUILT("create popup dialog of c dialog interface");
}
CDUIControl* CDialogInterface::CreateControl(int32_t, const char16_t*)
{
    return NOT_BUILT("create control of c dialog interface");
}
