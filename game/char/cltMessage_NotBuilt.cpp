#include "game/char/cltMessage.h"

#include "core/NotBuilt.h"

int32_t cltMessage::SetMsg(const char16_t*, int32_t, uint32_t) { return NOT_BUILT("set msg"); }
void cltMessage::Show3D(int32_t, int32_t) { NOT_BUILT("show3 d"); }
int32_t cltMessage::SetCountdown(int32_t, uint32_t) { return NOT_BUILT("set countdown"); }
void cltMessage::SetFirstNumber(int32_t) { NOT_BUILT("set first number"); }
void cltMessage::SetSecondNumber(int32_t) { NOT_BUILT("set second number"); }
void cltMessage::DropOldestLine() { NOT_BUILT("drop oldest line"); }
bool cltMessage::TakeRemaining(int32_t, uint32_t&) { return NOT_BUILT("take remaining"); }
void ShowPatchProgressLine() { NOT_BUILT("show patch progress line"); }
