/*
 * Enters a view under its kind with the message box, if there is one.
 */
#include "shell/MessageTemplate.h"
#include "shell/MessageBox.h"

void MessageTemplate::Wake() {
  if (MessageBox* boxes = MessageBox::Inst()) boxes->templates[kind] = view;
}
