/*
 * Each change of the view ends in Show, which limits the shift and derives extent and level from
 * the zoom; ZoomTo limits the zoom before that. Without a picture Show changes nothing.
 */
#include "ui/photo/UIPhotoEditorContriller.h"
#include <cmath>

namespace {
constexpr double pinchPerZoom = 100;
constexpr double zoomPerNotch = 1.1;
constexpr int levels = 10;
constexpr double zoomRange = Framing::mostZoom / Framing::leastZoom;
}  // namespace

void UIPhotoEditorContriller::Handle(const QImage& picture) {
  held = HeldPicture(picture);
  // The picture must be held by now, since Show measures it.
  Show({});
  source = held.Url();
}

void UIPhotoEditorContriller::Re() {
  source = QUrl();
  held = {};
}

void UIPhotoEditorContriller::Pan(double right, double down) { Show({shift.value() + QPointF(right, down), zoom, quarters}); }

void UIPhotoEditorContriller::Pinch(double furtherApart) { ZoomTo(zoom + furtherApart / pinchPerZoom); }

void UIPhotoEditorContriller::Wheel(double notches) { ZoomTo(zoom * std::pow(zoomPerNotch, notches)); }

// Steps are equal ratios: 0 gives 0.5, 5 gives about 2.24 and 10 gives 10.
void UIPhotoEditorContriller::SetLevel(int step) { ZoomTo(Framing::leastZoom * std::pow(zoomRange, double(step) / levels)); }

// Zoom and turn keep what is in the middle of the square there.
void UIPhotoEditorContriller::ZoomTo(double wanted) {
  const double next = std::clamp(wanted, Framing::leastZoom, Framing::mostZoom);
  // What lies in the middle stays there if the shift grows with the zoom: 0.1 at zoom 1 becomes
  // 0.2 at zoom 2.
  Show({shift.value() * next / zoom, next, quarters});
}

// With y pointing down, a clockwise quarter takes (x, y) to (-y, x).
void UIPhotoEditorContriller::Rotate() { Show({{-shift.value().y(), shift.value().x()}, zoom, quarters + 1}); }

void UIPhotoEditorContriller::Show(const Framing& wanted) {
  const QSize size = held.Image().size();
  if (size.isEmpty()) return;
  shift = wanted.Limited(size).shift;
  zoom = wanted.zoom;
  quarters = wanted.quarters;
  extent = wanted.Extent(size);
  // SetLevel backwards and rounded: zoom 1 gives 2.3, so level 2.
  level = qRound(levels * std::log(wanted.zoom / Framing::leastZoom) / std::log(zoomRange));
}

void UIPhotoEditorContriller::SetPhoto() {
  if (source.value().isEmpty()) return;
  // Cropped before Re, which lets go of the picture.
  const QImage photo = Framing{shift, zoom, quarters}.Crop(held.Image(), ground);
  Re();
  emit photoSelected(photo);
}
