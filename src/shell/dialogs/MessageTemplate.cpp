/*
 * Registers the view for its kind, replacing one set earlier.
 */
#include "shell/dialogs/MessageTemplate.h"
#include "shell/dialogs/MessageBox.h"

void MessageTemplate::Wake() {
  if (MessageBox* boxes = MessageBox::Inst()) boxes->templates[kind] = view;
}
