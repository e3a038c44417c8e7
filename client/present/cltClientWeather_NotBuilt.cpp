/*
 * The weather's four members each pass NOT_BUILT a label; the area state handed in is not copied.
 */
#include "client/present/cltClientWeather.h"

#include "core/NotBuilt.h"

void cltClientWeather::SetAreaState(std::span<const std::byte, kAreaStateSize>) { NOT_BUILT("set area state"); }

void cltClientWeather::Update() { NOT_BUILT("update"); }

void cltClientWeather::ApplyMapPreset(int32_t) { NOT_BUILT("apply map preset"); }

void cltClientWeather::Action() { NOT_BUILT("action"); }
