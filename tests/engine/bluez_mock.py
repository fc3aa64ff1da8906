"""BlueZ on a private system bus, with boards that echo what is written to them.

Prints the bus's address, then does what each line of its input says and answers "done".
"""
import os
import subprocess
import sys

import dbus
import dbusmock

ADAPTER = "org.bluez.Adapter1"
DEVICE = "org.bluez.Device1"
CHARACTERISTIC = "org.bluez.GattCharacteristic1"
BOARD = "11:22:33:44:55:66"
NEIGHBOUR = "11:22:33:44:55:01"  # listed before the board
REMEMBERED = "11:22:33:44:55:00"
USUAL = "180f/2a19/notify ffe0/ffe1/notify ffe0/ffe2/read/write"  # service/characteristic/flags


def uuid(short):
    return f"0000{short}-0000-1000-8000-00805f9b34fb"


def change(interface, **values):
    changes = ", ".join(f"'{name}': dbus.Boolean({value})" for name, value in values.items())
    return f"self.UpdateProperties('{interface}', {{{changes}}})"


def report(path, value):
    return f"objects['{path}'].EmitSignal(dbus.PROPERTIES_IFACE, 'PropertiesChanged', 'sa{{sv}}as', " \
           f"['{CHARACTERISTIC}', {{'Value': dbus.ByteArray({value})}}, []])"


class Bluez:
    """The service in a process of its own. It has an adapter once something is plugged in."""

    def __init__(self):
        self.process, self.root = dbusmock.DBusTestCase.spawn_server_template("bluez5", {}, stdout=subprocess.DEVNULL)
        self.bus = dbusmock.DBusTestCase.get_dbus(system_bus=True)
        self.mock = dbus.Interface(self.root, dbusmock.MOCK_IFACE)

    def end(self):
        self.process.kill()
        self.process.wait()

    def device(self, address):
        return self.bus.get_object("org.bluez", "/org/bluez/hci0/dev_" + address.replace(":", "_"))

    def on(self, address, call, code):
        dbus.Interface(self.device(address), dbusmock.MOCK_IFACE).AddMethod(DEVICE, call, "", "", code)

    def add_service(self, device, number, short):
        path = f"{device}/service{number:04x}"
        self.mock.AddObject(path, "org.bluez.GattService1", {"UUID": uuid(short), "Primary": True, "Device": dbus.ObjectPath(device)}, [])
        return path

    def add_characteristic(self, service, number, short, flags):
        path = f"{service}/char{number:04x}"
        properties = {"UUID": uuid(short), "Service": dbus.ObjectPath(service), "Flags": dbus.Array(flags, "s"), "Value": dbus.ByteArray(b"")}
        methods = [("StartNotify", "", "", ""), ("StopNotify", "", "", ""), ("ReadValue", "a{sv}", "ay", "ret = dbus.ByteArray(b'\x2a')"),
                   ("WriteValue", "aya{sv}", "", "")]
        self.mock.AddObject(path, CHARACTERISTIC, properties, dbus.Array(methods, "(ssss)"))
        if "notify" in flags:
            self.mock.AddObject(f"{path}/desc{number + 1:04x}", "org.bluez.GattDescriptor1",
                                {"UUID": uuid("2902"), "Characteristic": dbus.ObjectPath(path)}, dbus.Array([], "(ssss)"))
        return dbus.Interface(self.bus.get_object("org.bluez", path), dbusmock.MOCK_IFACE)

    def add_board(self, address, name, layout=USUAL):
        """The last characteristic that notifies is the board's voice. It echoes what is written to the last that can be."""
        device = dbus.Interface(self.root, "org.bluez.Mock").AddDevice("hci0", address, name)
        self.on(address, "Connect", change(DEVICE, Connected=True, ServicesResolved=True))
        self.on(address, "Disconnect", change(DEVICE, Connected=False, ServicesResolved=False))
        services, voice, ear = {}, None, None
        for number, entry in enumerate(layout.split(), 1):
            short, characteristic, *flags = entry.split("/")
            if short not in services:
                services[short] = self.add_service(device, 16 * number, short)
            added = self.add_characteristic(services[short], 16 * number + 1, characteristic, flags)
            voice = added if "notify" in flags else voice
            ear = added if "write" in flags else ear
        ear.AddMethod(CHARACTERISTIC, "WriteValue", "aya{sv}", "", report(voice.object_path, "bytes(args[0])"))
        if layout != USUAL:  # a dart that overtakes the answer
            voice.AddMethod(CHARACTERISTIC, "StartNotify", "", "", report(voice.object_path, b"\x54\xff"))


def plug_in(bluez):
    dbus.Interface(bluez.root, "org.bluez.Mock").AddAdapter("hci0", "phone")
    bluez.add_board(BOARD, "Kite 7")


def main():
    harness = dbusmock.DBusTestCase
    harness.start_system_bus()
    bluez = Bluez()
    others = 0
    try:
        print(os.environ["DBUS_SYSTEM_BUS_ADDRESS"], flush=True)
        for line in map(str.strip, sys.stdin):
            if line == "plug in":
                plug_in(bluez)
            elif line == "hang up":
                bluez.device(BOARD).Disconnect(dbus_interface=DEVICE)
            elif line in ("power off", "power on"):
                adapter = bluez.bus.get_object("org.bluez", "/org/bluez/hci0")
                adapter.Set(ADAPTER, "Powered", line == "power on", dbus_interface=dbus.PROPERTIES_IFACE)
            elif line == "crash":
                bluez.end()
            elif line == "restart":
                bluez = Bluez()
                plug_in(bluez)
            elif line == "neighbour":
                bluez.add_board(NEIGHBOUR, "Kite 1")
            elif "/" in line:  # a board of that layout, with this name
                others += 1
                bluez.add_board(f"11:22:33:44:66:{others:02}", line, line)
            elif line == "remember":  # a board that is switched off
                bluez.add_board(REMEMBERED, "Kite 0")
                dbus.Interface(bluez.device(REMEMBERED), dbusmock.MOCK_IFACE).UpdateProperties(DEVICE, {"RSSI": dbus.Int16(0)})
            elif line == "refuse":
                bluez.on(BOARD, "Connect", "raise dbus.exceptions.DBusException('refused', name='org.bluez.Error.Failed')")
            elif line == "fall silent":  # it never answers a connection
                bluez.on(BOARD, "Connect", "pass")
            print("done", flush=True)
    finally:
        bluez.end()
        harness.tearDownClass()


main()
