#pragma once
#include <QProperty>
#include "engine/Ref.h"

// A setting that the screen's file gives.
#define FIELD(Type, name)           \
  Q_PROPERTY(Type name MEMBER name) \
public:                             \
  Type name

// A value that the screen shows: assign it like a variable, and whatever is bound to it follows.
#define STATE(Class, Type, name)                                                  \
  Q_PROPERTY(Type name READ name##Value WRITE set_##name BINDABLE name##Bindable) \
public:                                                                           \
  Type name##Value() const { return name; }                                       \
  void set_##name(const Type& value) { name = value; }                            \
  QBindable<Type> name##Bindable() { return &name; }                              \
  Q_OBJECT_BINDABLE_PROPERTY(Class, Type, name)

// For a script of which there is one: Inst() is the newest that was made, or none once that is destroyed.
#define INSTANCE(Class)                   \
public:                                   \
  static Class* Inst() {                  \
    return Instance_();                   \
  }                                       \
                                          \
private:                                  \
  static Ref<Class>& Instance_() {        \
    static Ref<Class> instance;           \
    return instance;                      \
  }                                       \
  bool isInstance = (Instance_() = this, true)
