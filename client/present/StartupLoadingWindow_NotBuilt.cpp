/*
 * Passes Create, Show, Hide and SetProgress to NOT_BUILT; no window is kept and no progress is
 * remembered between calls.
 */
#include "client/present/StartupLoadingWindow.h"

#include "core/NotBuilt.h"

void StartupLoadingWindow::Create(platform::Window*, int32_t) { NOT_BUILT("create"); }

void StartupLoadingWindow::Show() { NOT_BUILT("show"); }

void StartupLoadingWindow::Hide() { NOT_BUILT("hide"); }

int32_t StartupLoadingWindow::SetProgress(int32_t) { return NOT_BUILT("set progress"); }
