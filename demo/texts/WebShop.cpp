/*
 * Gives the words for a shop that opens in the browser.
 */
#include "demo/texts/DemoText.h"

DEMO_TEXTS(WebShop, { 8, 33026, u"The shop is open in your browser." }, { 8, 33036, u"Open it again" });
