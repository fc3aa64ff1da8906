import Darts.Diagnostics

ToolScreen {
  title: "SMTP mail"
  tool: SmtpMail {
  }
}
