#include "client/cltCharChatBalloon.h"
#include "core/NotBuilt.h"

struct cltCharChatBalloon::Inner
{
};

cltCharChatBalloon::cltCharChatBalloon() = default;
cltCharChatBalloon::~cltCharChatBalloon() = default;

void cltCharChatBalloon::ShowForChar(cltCharClient*, const char16_t*, bool, int32_t) { NOT_BUILT("chat balloons"); }
void cltCharChatBalloon::ShowForUnit(int32_t, const char16_t*, bool, int32_t) { NOT_BUILT("chat balloons"); }
void cltCharChatBalloon::Update() { NOT_BUILT("chat balloons"); }
void cltCharChatBalloon::Clear() { NOT_BUILT("chat balloons"); }
void cltCharChatBalloon::Release() { NOT_BUILT("chat balloons"); }
void cltCharChatBalloon::Reset() { NOT_BUILT("chat balloons"); }
