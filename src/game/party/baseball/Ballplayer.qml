import Darts.Ui

// A figure in the helmet and shirt of Baseball.
Athlete {
  head: "baseball-runner"
  shirt: "#9a5a2c"
}
