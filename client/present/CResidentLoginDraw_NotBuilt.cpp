/*
 * Answers adding, clicking, stepping and drawing of login notices with a labelled NOT_BUILT each;
 * HitTest returns its result without reading the point.
 */
#include "client/present/CResidentLoginDraw.h"

#include "core/NotBuilt.h"

void CResidentLoginDraw::Add(const char16_t*, int32_t, uint8_t, int32_t) { NOT_BUILT("add"); }

bool CResidentLoginDraw::HitTest(int32_t, int32_t) const { return NOT_BUILT("hit test"); }

void CResidentLoginDraw::OnClick() { NOT_BUILT("on click"); }

void CResidentLoginDraw::Action() { NOT_BUILT("action"); }

void CResidentLoginDraw::Draw() { NOT_BUILT("draw"); }
