#include "core/NotBuilt.h"
#include "patcher/NPatch.h"

bool NPatch::Start(const char16_t*) { return NOT_BUILT("NPatch::Start"); }
void NPatch::Stop() { NOT_BUILT("NPatch::Stop"); }
bool NPatch::IsReady() const { return NOT_BUILT("NPatch::IsReady"); }
void NPatch::SetReady(bool) { NOT_BUILT("NPatch::SetReady"); }
bool NPatch::RequestFile(const char16_t*, int32_t) { return NOT_BUILT("NPatch::RequestFile"); }
int32_t NPatch::GetProgressPercent() const { return NOT_BUILT("NPatch::GetProgressPercent"); }
NPatch* GetPatcher() { return NOT_BUILT("GetPatcher"); }
bool RequestPatchFile(const char16_t*, int32_t) { return NOT_BUILT("RequestPatchFile"); }
int32_t RequestPatchFiles(const char16_t*, const char16_t*, int32_t) { return NOT_BUILT("RequestPatchFiles"); }
int32_t ListPatchFiles(const char16_t*, const char16_t*, std::vector<std::u16string>&)
{
    return NOT_BUILT("ListPatchFiles");
}
