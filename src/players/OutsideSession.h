#pragma once

// A session elsewhere that must end before the user signs out: Service<OutsideSession>.
struct OutsideSession {
  virtual bool TakesLogout() { return false; }  // true: it calls UserMGR::DoLogout again once it has ended
};
