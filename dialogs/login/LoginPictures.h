// The two pictures behind the login and the lists that follow it.
#pragma once

void ShowLoginBackground(); // behind its boxes
void HideLoginBackground();
void ShowLoginPicture(); // over the whole screen, until the map's own appears
