/*
 * Defines DdfLoader's methods as placeholders: each ignores its arguments, touches no record and
 * passes a text naming the operation to NOT_BUILT. Where a method has a result, it is whatever
 * that call yields. Several of these methods are also defined in ui/DdfLoader.cpp, so a program
 * can link just one of the two.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIControl.h"
#include "ui/DdfLoader.h"

DdfLoader::DdfLoader() = default;
DdfLoader::~DdfLoader() = default;
bool DdfLoader::Load(const char16_t*) { return NOT_BUILT("load of ddf loader"); }
void DdfLoader::Parse(std::string_view) { NOT_BUILT("parse of ddf loader"); }
void DdfLoader::ParseLine(const char16_t*) { NOT_BUILT("parse line of ddf loader"); }
bool DdfLoader::CreateDialog(CDialogInterface*, int32_t, const char16_t*, EventCallback, bool, int16_t)
{
    return NOT_BUILT("create dialog of ddf loader");
}
bool DdfLoader::CreateChildDialog(CDialogInterface*, int32_t, const char16_t*, EventCallback, CDUIDialog*, int16_t)
{
    return NOT_BUILT("create child dialog of ddf loader");
}
bool DdfLoader::CreateDialogAndFinish(CDialogInterface*, int32_t, const char16_t*, EventCallback, bool, int16_t)
{
    return NOT_BUILT("create dialog and finish of ddf loader");
}
bool DdfLoader::CreateChildDialogAndFinish(
    CDialogInterface*, int32_t, const char16_t*, EventCallback, CDUIDialog*, int16_t)
{
    return NOT_BUILT("create child dialog and finish of ddf loader");
}
bool DdfLoader::CreateRemainingControls() { return NOT_BUILT("create remaining controls of ddf loader"); }
CDUIControl* DdfLoader::MakeControl(int32_t, const char16_t*, int32_t)
{
    return NOT_BUILT("make control of ddf loader");
}
const DdfTemplate* DdfLoader::FindTemplate(const char16_t*) const { return NOT_BUILT("find template of ddf loader"); }
// The same NOT_BUILT expression is returned as a bool, as pointers and here as a Rect, so its
// result has to convert to each of them.
Rect DdfLoader::GetTemplateRect(const char16_t*) const { return NOT_BUILT("get template rect of ddf loader"); }
void DdfLoader::ReportKind(int32_t, const char16_t*) const { NOT_BUILT("report kind of ddf loader"); }
