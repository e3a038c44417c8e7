#include "client/cltCharHeadMark.h"
#include "core/NotBuilt.h"

struct cltCharHeadMark::Inner
{
};

cltCharHeadMark::cltCharHeadMark() = default;
cltCharHeadMark::~cltCharHeadMark() = default;

void cltCharHeadMark::Build(const HeadMarkInfo&) { NOT_BUILT("names over heads"); }
void cltCharHeadMark::SetGuildLine(Char3DKey, const char16_t*, int32_t, bool, int32_t) { NOT_BUILT("guild line"); }
void cltCharHeadMark::SetTitleLine(Char3DKey, const char16_t*, int32_t) { NOT_BUILT("title line"); }
void cltCharHeadMark::ClearTexts() { NOT_BUILT("names over heads"); }
void cltCharHeadMark::SetVisible(bool) { NOT_BUILT("names over heads"); }
bool cltCharHeadMark::IsShown() const { return NOT_BUILT("names over heads"); }
void cltCharHeadMark::SetRaised(bool) { NOT_BUILT("names over heads"); }
void cltCharHeadMark::StepHeight() { NOT_BUILT("names over heads"); }
float cltCharHeadMark::GetRaiseOffset() const { return NOT_BUILT("names over heads"); }
float cltCharHeadMark::GetMarksHeight() const { return NOT_BUILT("names over heads"); }
void cltCharHeadMark::SetScale(float) { NOT_BUILT("names over heads"); }
void cltCharHeadMark::ShowMonsterInfo(int32_t, int32_t) { NOT_BUILT("monster picture"); }
void cltCharHeadMark::UpdateMonsterInfo() { NOT_BUILT("monster picture"); }
void cltCharHeadMark::Release() { NOT_BUILT("names over heads"); }
void cltCharHeadMark::Reset() { NOT_BUILT("names over heads"); }
