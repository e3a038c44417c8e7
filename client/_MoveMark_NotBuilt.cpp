/*
 * Fulfils the move marker's interface without drawing: Show, Clear and Action just invoke
 * NOT_BUILT.
 */
#include "client/_MoveMark.h"
#include "core/NotBuilt.h"

struct _MoveMark::Inner
{
};

_MoveMark::_MoveMark() = default;
_MoveMark::~_MoveMark() = default;

void _MoveMark::Show(int32_t, int32_t) { NOT_BUILT("move marker"); }
void _MoveMark::Clear() { NOT_BUILT("move marker"); }
void _MoveMark::Action() { NOT_BUILT("move marker"); }
