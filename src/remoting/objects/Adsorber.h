#pragma once
#include "remoting/objects/Ghost.h"

namespace Remoting {

class Assigner;

// The part of an Adsorber that is the same for all interfaces. One that is destroyed gives its ghost back, untold.
class AdsorberBase {
public:
  virtual ~AdsorberBase();

private:
  friend class Assigner;
  virtual void Take(const std::shared_ptr<Ghost>& ghost) = 0;
  virtual void Lose(const std::shared_ptr<Ghost>& ghost) = 0;

  std::weak_ptr<Assigner> assigner;
};

// A part of a scene that wants one ghost of T for itself.
template <class T>
class Adsorber : public AdsorberBase {
public:
  virtual void Supply(const std::shared_ptr<T>& gpi) = 0;
  virtual void Unsupply(const std::shared_ptr<T>& gpi) = 0;

private:
  void Take(const std::shared_ptr<Ghost>& ghost) final { Supply(InterfaceOf<T>(ghost)); }
  void Lose(const std::shared_ptr<Ghost>& ghost) final { Unsupply(InterfaceOf<T>(ghost)); }
};

}  // namespace Remoting
