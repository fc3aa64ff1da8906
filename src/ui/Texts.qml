pragma Singleton
import QtQuick
import Darts.Ui

// The texts of assets/texts by name. They follow the language by themselves.
TextSource {
  id: texts

  function get(id: int): string {
    return texts.revision ? texts.Text(id) : "";
  }
  function fill(text, ...values) {
    return texts.Fill(text, values.map(String));
  }

  readonly property string ok: get(24)
  readonly property string goIn: get(1005)
  readonly property string goOut: get(1006)
}
