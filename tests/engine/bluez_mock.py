"""BlueZ on a private system bus, with one board whose second service echoes what is written to it.

Prints the bus's address, then does what each line of its input says and answers "done".
"""
import os
import subprocess
import sys

import dbus
import dbusmock

DEVICE = "org.bluez.Device1"
CHARACTERISTIC = "org.bluez.GattCharacteristic1"


def uuid(short):
    return f"0000{short}-0000-1000-8000-00805f9b34fb"


def change(interface, **values):
    changes = ", ".join(f"'{name}': dbus.Boolean({value})" for name, value in values.items())
    return f"self.UpdateProperties('{interface}', {{{changes}}})"


def add_service(mock, device, number, short):
    path = f"{device}/service{number:04x}"
    mock.AddObject(path, "org.bluez.GattService1", {"UUID": uuid(short), "Primary": True, "Device": dbus.ObjectPath(device)}, [])
    return path


def add_characteristic(mock, service, number, short, flags, methods=()):
    path = f"{service}/char{number:04x}"
    properties = {"UUID": uuid(short), "Service": dbus.ObjectPath(service), "Flags": dbus.Array(flags, "s"), "Value": dbus.ByteArray(b"")}
    mock.AddObject(path, CHARACTERISTIC, properties, dbus.Array(methods, "(ssss)"))
    return path


def add_board(bus, root):
    bluez = dbus.Interface(root, "org.bluez.Mock")
    mock = dbus.Interface(root, dbusmock.MOCK_IFACE)
    bluez.AddAdapter("hci0", "phone")
    device = bluez.AddDevice("hci0", "11:22:33:44:55:66", "Kite 7")
    board = dbus.Interface(bus.get_object("org.bluez", device), dbusmock.MOCK_IFACE)
    board.AddMethod(DEVICE, "Connect", "", "", change(DEVICE, Connected=True, ServicesResolved=True))
    board.AddMethod(DEVICE, "Disconnect", "", "", change(DEVICE, Connected=False, ServicesResolved=False))

    add_characteristic(mock, add_service(mock, device, 1, "180f"), 2, "2a19", ["notify"])
    service = add_service(mock, device, 16, "ffe0")
    incoming = add_characteristic(mock, service, 17, "ffe1", ["notify"], [("StartNotify", "", "", ""), ("StopNotify", "", "", "")])
    mock.AddObject(incoming + "/desc0012", "org.bluez.GattDescriptor1", {"UUID": uuid("2902"), "Characteristic": dbus.ObjectPath(incoming)},
                   dbus.Array([], "(ssss)"))
    echo = f"objects['{incoming}'].EmitSignal(dbus.PROPERTIES_IFACE, 'PropertiesChanged', 'sa{{sv}}as', " \
           f"['{CHARACTERISTIC}', {{'Value': dbus.ByteArray(bytes(args[0]))}}, []])"
    add_characteristic(mock, service, 19, "ffe2", ["read", "write"],
                       [("WriteValue", "aya{sv}", "", echo), ("ReadValue", "a{sv}", "ay", "ret = dbus.ByteArray(b'\x2a')")])
    return device


def main():
    harness = dbusmock.DBusTestCase
    harness.start_system_bus()
    server, root = harness.spawn_server_template("bluez5", {}, stdout=subprocess.DEVNULL)
    bus = harness.get_dbus(system_bus=True)
    try:
        print(os.environ["DBUS_SYSTEM_BUS_ADDRESS"], flush=True)
        device = None
        for line in map(str.strip, sys.stdin):
            if line == "plug in":
                device = add_board(bus, root)
            elif line == "hang up":
                bus.get_object("org.bluez", device).Disconnect(dbus_interface=DEVICE)
            elif line == "power off":
                bus.get_object("org.bluez", "/org/bluez/hci0").Set("org.bluez.Adapter1", "Powered", False, dbus_interface=dbus.PROPERTIES_IFACE)
            print("done", flush=True)
    finally:
        server.terminate()
        server.wait()
        harness.tearDownClass()


main()
