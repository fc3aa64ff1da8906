import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Account

// The fields of an account. Those that are required bear a star, and a lit wire until they are filled in.
Rows {
  id: fields
  required property AccountForm form
  property ThirdPartyLoginLoad proof  // without it, address and number need no code
  property bool isProfile  // of the party path: it needs both names and a whole date, and has no number
  readonly property int firstNumber: isProfile ? 1 : 0
  property string countryName
  signal countryAsked

  function numbers(count: int): var {
    return Array.from(Array(count + 1).keys()).slice(firstNumber);
  }
  function shown(values: var): var {
    return Array.from(values).map(value => value ? String(value) : "----");
  }

  component Line: RowLayout {
    spacing: Theme.wire
  }
  component CodeButton: AppButton {
    Layout.fillWidth: true
    Layout.preferredWidth: 1
    Layout.maximumWidth: 1.8 * Theme.touch
    Layout.preferredHeight: Math.max(Theme.touch, 3 * Theme.body)
    kind: enabled ? "primary" : "secondary"
    text: Texts.sendCode
  }

  NameField {
    objectName: "nickName"
    label: Texts.nickname + " *"
    text: fields.form.nickName
    onEdited: text => fields.form.nickName = text

    CheckMustText {
    }
  }
  Line {
    visible: !fields.form.isIdentity

    InputField {
      objectName: "email"
      label: Texts.email + (fields.proof?.isEmailProved ? " ✓" : " *")
      text: fields.form.email
      inputMethodHints: Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
      onEdited: text => fields.form.email = text
      onAccepted: fields.proof?.DoVerifyEmail()

      CheckMustText {
      }
    }
    CodeButton {
      objectName: "sendCode"
      visible: fields.proof?.isEmailProved === false
      enabled: fields.proof?.canVerifyEmail ?? false
      onTapped: fields.proof.DoVerifyEmail()
    }
  }
  Line {
    visible: !fields.form.isIdentity

    InputField {
      objectName: "password"
      label: Texts.password + " *"
      secret: true
      text: fields.form.password
      onEdited: text => fields.form.password = text
      onAccepted: repeated.takeCursor()

      CheckMustText {
      }
    }
    InputField {
      id: repeated
      objectName: "repeated"
      label: Texts.repeated + " *"
      secret: true
      text: fields.form.confirmPassword
      error: text === "" || fields.form.password.startsWith(text) ? "" : Texts.notTheSame
      onEdited: text => fields.form.confirmPassword = text

      CheckMustText {
      }
    }
  }
  Line {
    layoutDirection: /[\u3040-\ud7af]/.test(Texts.lastName) ? Qt.RightToLeft : Qt.LeftToRight  // there the family's name comes first

    InputField {
      objectName: "firstName"
      label: Texts.firstName + (fields.isProfile ? " *" : "")
      text: fields.form.firstName
      onEdited: text => fields.form.firstName = text

      CheckMustText {
        isRequired: fields.isProfile
      }
    }
    InputField {
      objectName: "lastName"
      label: Texts.lastName + (fields.isProfile ? " *" : "")
      text: fields.form.lastName
      onEdited: text => fields.form.lastName = text

      CheckMustText {
        isRequired: fields.isProfile
      }
    }
  }
  // The year comes first, as a new one may reset the others.
  Line {
    DropDown {
      objectName: "year"
      label: Texts.birthYear
      choices: fields.shown(fields.form.years)
      chosen: Array.from(fields.form.years).indexOf(fields.form.year)
      onPicked: index => fields.form.ChangeYear(fields.form.years[index])
    }
    DropDown {
      objectName: "month"
      label: Texts.birthMonth
      choices: fields.shown(fields.numbers(12))
      chosen: fields.form.month - fields.firstNumber
      onPicked: index => fields.form.ChangeMonth(index + fields.firstNumber)
    }
    DropDown {
      objectName: "day"
      label: Texts.birthDay
      choices: fields.shown(fields.numbers(fields.form.dayCount))
      chosen: fields.form.day - fields.firstNumber
      onPicked: index => fields.form.day = index + fields.firstNumber
    }
  }
  Line {
    DropDown {
      objectName: "gender"
      label: Texts.gender
      choices: [Texts.female, Texts.male, Texts.otherGender]
      chosen: fields.form.gender
      onPicked: index => fields.form.gender = index
    }
    FieldFace {
      objectName: "country"
      Layout.fillWidth: true
      Layout.preferredWidth: 1
      Layout.preferredHeight: Math.max(Theme.touch, 3 * Theme.body)
      label: Texts.country
      text: fields.countryName
      sign: "→"
      isDown: countryTouch.down

      Pressable {
        id: countryTouch
        onTapped: fields.countryAsked()
      }
    }
  }
  Line {
    visible: !fields.isProfile

    InputField {
      objectName: "mobile"
      label: Texts.mobile
      inputMethodHints: Qt.ImhDialableCharactersOnly
      text: fields.form.sms
      onEdited: text => fields.form.sms = text
    }
    CodeButton {
      objectName: "sendSms"
      visible: fields.proof?.usesSms ?? false
      enabled: fields.proof?.canVerifySms ?? false
      onTapped: fields.proof.DoVerifySms()
    }
  }
}
