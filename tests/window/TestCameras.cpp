/*
 * Provides cameras for the tests by registering a GStreamer device provider of its own. PlugIn
 * stores a launch description per camera; when GStreamer starts the provider, it announces a
 * device for each of them, and a device that is opened builds its element from the description at
 * its index. The elements are remembered, so that CountOpen can look at their states later.
 */
#include "window/TestCameras.h"
#include <gst/gst.h>

namespace {

QStringList cameras;
QList<GstElement*> opened;

// GObject needs the parent as the first member, which is also what makes the casts between
// GstDevice and TestCamera valid.
struct TestCamera {
  GstDevice device;
  int index;
};
using TestCameraClass = GstDeviceClass;
// Generates test_camera_get_type and calls test_camera_init and test_camera_class_init by these
// names, so they can't be renamed alone.
G_DEFINE_TYPE(TestCamera, test_camera, GST_TYPE_DEVICE)

void test_camera_init(TestCamera*) {}

void test_camera_class_init(TestCameraClass* type) {
  type->create_element = [](GstDevice* device, const char* name) {
    const int index = reinterpret_cast<TestCamera*>(device)->index;
    // Read when the camera is opened, not when it is announced, so the list must still hold this
    // index then. The true gives the bin a pad for the unlinked end of the description.
    GstElement* element = gst_parse_bin_from_description(qPrintable(cameras[index]), true, nullptr);
    gst_object_set_name(GST_OBJECT(element), name);
    // A reference of its own keeps the element alive after its user has let it go, so its state
    // can still be read.
    opened << GST_ELEMENT(gst_object_ref(element));
    return element;
  };
}

using TestProvider = GstDeviceProvider;
using TestProviderClass = GstDeviceProviderClass;
G_DEFINE_TYPE(TestProvider, test_provider, GST_TYPE_DEVICE_PROVIDER)

void test_provider_init(TestProvider*) {}

void test_provider_class_init(TestProviderClass* type) {
  gst_device_provider_class_set_static_metadata(type, "Test cameras", "Source/Video", "Cameras for tests", "darts");
  type->start = [](GstDeviceProvider* provider) -> gboolean {
    GstCaps* caps = gst_caps_from_string("video/x-raw, format=YUY2, width=640, height=480, framerate=30/1");
    for (int index = 0; index < cameras.size(); ++index) {
      const QByteArray name = "Camera " + QByteArray::number(index);
      auto* camera = static_cast<TestCamera*>(g_object_new(test_camera_get_type(), "display-name", name.data(), "device-class",
                                                           "Video/Source", "caps", caps, nullptr));
      // No GObject property, so it is set by hand, and before the device is announced, since it
      // may be opened from then on.
      camera->index = index;
      gst_device_provider_device_add(provider, GST_DEVICE(camera));
    }
    gst_caps_unref(caps);
    return true;
  };
}

}  // namespace

void TestCameras::PlugIn(const QStringList& elements) {
  // Stored before the provider is registered, because its start reads the list.
  cameras = elements;
  gst_init(nullptr, nullptr);
  gst_device_provider_register(nullptr, "testcameras", GST_RANK_PRIMARY, test_provider_get_type());
}

int TestCameras::CountOpen() {
  // Anything above the NULL state counts as open, even if no pictures flow yet.
  return int(std::ranges::count_if(opened, [](GstElement* element) { return GST_STATE(element) > GST_STATE_NULL; }));
}
