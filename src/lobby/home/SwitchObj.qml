import QtQuick

// Fits a screen to the edition that the app is built as, Quillmark's: shows what is this edition's, and hides the others'.
QtObject {
  property Item defaultObject
  property Item custom_BRANTMOOR
  property Item custom_QUILLMARK
  property list<Item> defaultObjects
  property list<Item> custom_BRANTMOORs
  property bool showDefault_QUILLMARK: true
  property Image setImage
  property url custom_QUILLMARK_sprite
  property Item butt  // only Brantmoor's edition hides it

  function show(items: var, isShown: bool) {
    Array.from(items).filter(Boolean).forEach(item => item.visible = isShown);
  }

  Component.onCompleted: {
    show([showDefault_QUILLMARK ? null : defaultObject, custom_BRANTMOOR], false);
    show([custom_QUILLMARK, butt], true);
    show(defaultObjects, showDefault_QUILLMARK);
    show(custom_BRANTMOORs, !showDefault_QUILLMARK);
    if (setImage && String(custom_QUILLMARK_sprite))
      setImage.source = custom_QUILLMARK_sprite;
  }
}
