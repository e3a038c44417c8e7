// What small windows of company say.
#include "demo/texts/DemoText.h"

// 40148 to 40153 follow each other, while 40232 stands apart. The numbers from 40158 to 40174 are
// taken by BootyCaptions.
DEMO_TEXTS(CompanyRoomsCaptions, { 8, 40148, u"Type the name of your new friend." }, { 8, 40149, u"The guild's room" },
    { 8, 40150, u"Who shall belong to your guild?" }, { 8, 40151, u"New member" }, { 8, 40152, u"Look for company" },
    { 8, 40153, u"A notice on the board" }, { 8, 40232, u"The guild's orders" });

DEMO_TEXTS(CompanyRoomsSayings, { 8, 2027, u"Look for companions" });
