// The screens between the login and the game: without the game server nothing of them works.
#pragma once

bool RequireGameConnection(); // false: the player was told, and is on his way back to the login
