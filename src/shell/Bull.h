#pragma once

// What a single bull counts: 25, or 50 like the double one. The numbers are stored and sent.
enum class BULL { TYPE2550, TYPE5050 };
