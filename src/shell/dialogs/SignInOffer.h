#pragma once

class QObject;

// Tells a guest that he needs an account for this, and leads to the sign-in if he agrees.
void OfferSignIn(QObject* screen);
