#pragma once

enum class ButtonSound { Select, Option, Submit, Back, Shutter };

// What a press sounds like. The templates call Service<ButtonSounds>; it is silent while nobody provides it.
struct ButtonSounds {
  virtual ~ButtonSounds() = default;
  virtual void Play(ButtonSound) {}
};
