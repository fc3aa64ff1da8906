/*
 * Checks the queue of message boxes, both by taps and through the requests that Show calls return.
 * One box is on screen while the others wait behind it, and an answer or a removal brings up the
 * next. Title() runs a frame before it looks, so that a change of box has reached the screen.
 * Handlers are tied to an owner object, and the tests use this to see when an answer still
 * arrives.
 */
#include "engine/Scenes.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "support/AppTest.h"

using enum MessageBoxResult;

class MessageBoxTest : public AppTest {
protected:
  MessageBoxTest() { StartResidents(); }

  QString Title() {
    pilot.Frame();
    return pilot.IsShown("messageBox") ? pilot.Text("messageBox/title") : "";
  }

  QObject owner;
};

TEST_F(MessageBoxTest, TheNextBoxIsUpBeforeTheHandlersRun) {
  QStringList seen;
  const auto first = MessageBox::ShowSubmit("A", "", "Yes", "No");
  // While this runs for A, OnScreen() is already B, so it notes "B" and the number of the answer,
  // 2. The C it asks for queues behind B. Its exception must neither stop the second handler nor
  // hold up B.
  first->OnResult(&owner, [&](MessageBoxResult answer) {
    seen << MessageBox::OnScreen()->title + QString::number(int(answer));
    MessageBox::ShowWarning("C", "");
    throw std::runtime_error("a broken handler");
  });
  first->OnResult(&owner, [&](MessageBoxResult) { seen << "second handler"; });
  MessageBox::ShowWarning("B", "");

  EXPECT_EQ(Title(), "A");
  Play("tap CANCEL");
  // The tap has answered A, so this second answer must add nothing to seen.
  first->DoAction(SUBMIT);
  EXPECT_EQ(seen, QStringList({"B2", "second handler"}));
  EXPECT_TRUE(TakeError("a broken handler"));
  EXPECT_EQ(Title(), "B");
  Play("tap CONFIRM");
  EXPECT_EQ(Title(), "C");
  Play("tap CONFIRM");
  EXPECT_EQ(Title(), "");
}

TEST_F(MessageBoxTest, AWithdrawnBoxIsNotAnswered) {
  std::vector<MessageBox::IRequest> boxes;
  for (const char* title : {"A", "B", "C", "D"}) boxes.push_back(MessageBox::ShowWarning(title, ""));
  boxes[0]->OnResult(&owner, [](MessageBoxResult) { ADD_FAILURE(); });

  // C goes while it waits and A while it shows. Removing A twice must not take B along, and the
  // tap on B then leads to D.
  MessageBox::Remove(boxes[2]);
  EXPECT_EQ(Title(), "A");
  MessageBox::Remove(boxes[0]);
  MessageBox::Remove(boxes[0]);
  EXPECT_EQ(Title(), "B");
  Play("tap CONFIRM");
  EXPECT_EQ(Title(), "D");
}

TEST_F(MessageBoxTest, AnEqualNoticeIsNotAddedButAQuestionIs) {
  const auto first = MessageBox::ShowWarning("A", "text");
  MessageBox::ShowWarning("B", "text");
  EXPECT_EQ(MessageBox::ShowWarning("A", "text"), first);
  MessageBox::ShowWarning("B", "text");
  for (int time = 0; time < 2; ++time) MessageBox::ShowSubmit("C", "text", "Yes", "No");
  QString shown;
  // A notice has CONFIRM and a question SUBMIT, so the step taps whichever is there. Six calls
  // leave four boxes: A, B, C, C.
  for (; !Title().isEmpty(); Play(pilot.IsShown("CONFIRM") ? "tap CONFIRM" : "tap SUBMIT")) shown += Title();
  EXPECT_EQ(shown, "ABCC");
}

TEST_F(MessageBoxTest, ADisabledAnswerIsBackInTheNextBox) {
  MessageBox::ShowEdit("A", {USE, CAMERA});
  MessageBox::ShowEdit("B");
  Play("wait 0.1 ; expect-shown USE no ; tap DELETE ; expect-shown USE yes ; tap CAMERA");
}

TEST_F(MessageBoxTest, HiddenOptionsStayHidden) {
  MessageBox::Inst()->OpenSetting_inOption = true;
  MessageBox::Inst()->ExChangePlayer_inOption = false;
  for (int opening = 0; opening < 2; ++opening) {
    const auto menu = MessageBox::ShowOptions("Menu");
    EXPECT_TRUE(menu->Offers(OPENSETTING));
    EXPECT_FALSE(menu->Names().contains("EXCAHNGEPLAYER"));
    menu->DoAction(RESUME);
  }
}

TEST_F(MessageBoxTest, ABoxCoversEverySceneAndOutlivesTheScreenThatAsked) {
  Load("Checks/Dialogs");
  Play("tap Submit");
  // The asking scene is the owner here, so its handler goes with it when the scene changes. The
  // box stays up and covers closer until SUBMIT is tapped.
  MessageBox::OnScreen()->OnResult(Scenes::Get().Find("Checks/Dialogs"), [](MessageBoxResult) { ADD_FAILURE(); });
  EXPECT_FALSE(pilot.TryTap(pilot.Find("Warning")));

  SceneChanger::ToScene("Checks/ShellWidgets");
  Play("until closer ; wait 0.1");
  EXPECT_FALSE(pilot.TryTap(pilot.Find("closer")));
  Play("tap SUBMIT ; tap closer");
}

TEST_F(MessageBoxTest, AKindCanHaveALookOfItsOwn) {
  Load("Checks/OwnMessage");
  MessageBox::ShowWarning("A", "");
  Play("wait 0.1 ; expect ownWarning \"A\" ; tap ownWarning");

  // Once the scene with the special look is gone, the usual box has to serve again.
  Scenes::Get().Unload("Checks/OwnMessage");
  MessageBox::ShowWarning("B", "");
  EXPECT_EQ(Title(), "B");
}
