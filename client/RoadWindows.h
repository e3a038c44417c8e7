// The windows of the road make room for a turn battle, and come back as they were.
#pragma once

void HideRoadWindows();
void ShowRoadWindows();
