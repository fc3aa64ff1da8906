/*
 * Drives the style store through its screen against a rig server and checks what the player, the
 * server and the preview hold afterwards. A typical test puts items into the main user's lists,
 * opens a tab, plays taps written as a script and compares the user's fields with the requests the
 * server noted. The server's next answer can be set beforehand, so refusal, silence and success go
 * through the same taps. Other tests follow the chosen styles and photos further: into party
 * accounts, a partner's game, guest seats and the camera opened from code.
 */
#include <gmock/gmock.h>
#include "engine/Scenes.h"
#include "net/OnlineTest.h"
#include "net/styles/StyleController.h"
#include "net/styles/StyleRows.h"
#include "party/FakeAccount.h"
#include "players/Portraits.h"
#include "players/UserLists.h"
#include "profile/photo/VydNative.h"
#include "profile/store/PlayerCustomController.h"
#include "remoting/console/CommandHandler.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "support/Bundles.h"
#include "support/Photos.h"
#include "ui/Texts.h"

using namespace testing;
using namespace Photos;
using enum AssetContentType;

namespace {

class StyleStore : public OnlineTest {
protected:
  // A reference to the live user, so tests fill its store lists and read its photo in place.
  static UserInfo& Me() { return *UserMGR::Inst()->mainUser(); }
  static VideoPlayer& Film() { return *Scenes::FindScript<StyleTrial>()->film; }
  // "server got" also empties the server's list of requests, so Requests afterwards tells of what
  // the test did and not of the start.
  void Open(const QString& tab) {
    SceneChanger::ToPlayerCustomization();
    Play("until store ; wait 0.5 ; server got ; tap " + tab);
  }
  // Closes the box too and makes sure that no second one stood behind it, which the next call
  // would take for its own.
  void ExpectBox(const QString& message) {
    pilot.WaitUntil("messageBox");
    EXPECT_EQ(MessageBox::OnScreen()->message, message);
    Play("tap CONFIRM ; wait 0.1 ; expect-shown messageBox no");
  }
  void ExpectBox(int text) { ExpectBox(LocalizationHelper::Text(text)); }
  QStringList Requests() {
    QStringList names;
    // Requests with other names are passed over: an empty list means no style or photo message,
    // not that the server heard nothing.
    static const QRegularExpression name("(playerProfile[A-Z][a-z]+|updatePhoto)");
    for (const auto& match : name.globalMatch(Play("server got"))) names << match.captured();
    return names;
  }
  // The picture is turned in the editor before it is used, so the stored photo has other corners
  // than the one given.
  void Upload(const QImage& picture) {
    Play("album " + Saved(Pictures::EncodePng(picture)) +
         " ; tap album ; tap SUBMIT ; until photoEditor ; tap turn ; tap usePhoto");
  }
  // Callers take the last theme in the list for Aurora's, so themes of their own must not be added
  // behind it.
  void TakeAurora() { Play("content sample ; content done"); }
};

TEST_F(StyleStore, NewStylesStandFirstAndEachShowsItsPriceAndCoverOrName) {
  // A picture of 8 by 8 counts as no cover, one of 9 by 9 does. A path that climbs out with ../
  // and a file that is not there also leave the plain cover.
  Files::Write("Cover/stub.png", Bundles::Png(Qt::red, {8, 8}));
  Files::Write("Cover/fine.png", Bundles::Png(Qt::red, {9, 9}));
  Me().storeItems_Theme = {{.Index = 5, .name = "Five", .conver_fileName = "Cover/stub.png", .isNew = true},
                           {.Index = 3, .name = "Three", .price = 120, .conver_fileName = "Cover/fine.png"},
                           {.Index = 7, .name = "Seven", .conver_fileName = "../Cover/fine.png", .isNew = true},
                           {.Index = 1, .name = "One", .conver_fileName = "Cover/gone.png"}};
  Open("themeTab");
  QStringList order;
  for (const QVariant& item : Scenes::FindScript<PlayerCustomController>()->presetsData.value())
    order << item.toMap()["label"].toString();
  // New styles come first, and within a group the order of the list does not hold: Three was given
  // before One but stands after it.
  EXPECT_EQ(order, QStringList({"Five", "Seven", "One", "Three"}));
  Play("expect Three/price 120 ; expect-shown Three/gold yes ; expect One/price Free ; expect-shown One/gold no");
  Play("expect-shown Five/New yes ; expect-shown One/New no ; expect-shown Three/plainCover no");
  for (const QString name : {"Five", "Seven", "One"}) Play(QString("expect-shown %1/plainCover yes").arg(name));
  Play("tap One ; expect-shown use/gold no ; tap Three ; expect-shown use/gold yes ; expect use/price 120");
}

TEST_F(StyleStore, AStyleCountsOnlyWithTheServersYes) {
  TakeAurora();
  Me().storeItems_Animation.push_back({.Index = 202, .name = "Aurora", .contentType = Player_Animation});
  // Without links that lead anywhere, the theme sends its own message alone, as the check of
  // Requests at the end of each round expects.
  Me().storeItems_Theme.back().link_effect = Me().storeItems_Theme.back().link_background = 0;
  Me().storeItems_Theme.back().link_animation = 999;
  const struct {
    QString word, message, refusal;
  } kinds[] = {{"animation", "playerProfileAnimation", LocalizationHelper::Text(Texts::serverFault)},
               {"effect", "playerProfileEffect", LocalizationHelper::Text(Texts::serverFault)},
               {"background", "playerProfileBackground", LocalizationHelper::Text(Texts::serverFault)},
               {"theme", "playerProfileTheme", LocalizationHelper::Text(Texts::serverFault)}};
  Open("pictureTab");
  for (const auto& [word, message, refusal] : kinds) {
    SCOPED_TRACE(word.toStdString());
    Play("tap " + word + "Tab ; server answer " + message + " 500 ; tap Aurora ; tap use");
    ExpectBox(refusal);
    // The time limit for an answer lies between 9 and 10.1 seconds: no box after the first wait,
    // one after the second.
    Play("server answer " + message + " never ; tap Aurora ; tap use ; wait 9 ; expect-shown messageBox no ; wait 1.1");
    ExpectBox(Texts::serverFault);
    // A well-formed yes that names another uid and another style must leave the style in use as it
    // was.
    Play("server answer " + message +
         R"( {"uid":77,"animationName":"X","effectName":"X","themeName":"X"} ; tap Aurora ; tap use)");
    EXPECT_THAT(pilot.Text("inUse").toStdString(), AnyOf("Default In use", "Fancy In use"));

    // No answer is set here, so the server gives its own yes. Eleven seconds outlast the time
    // limit and show that the yes has ended it.
    Play("server got ; tap Aurora ; tap use ; wait 11 ; expect-shown messageBox no ; expect-state user." + word + " Aurora");
    EXPECT_EQ(pilot.Text("inUse"), "Aurora In use");
    EXPECT_EQ(Requests(), QStringList{message});
  }
  // Boxes that the loss of the server may bring are cleared away, so that the next one comes from
  // DoStyle.
  Play("server off ; wait 1");
  while (const auto box = MessageBox::OnScreen()) MessageBox::Remove(box);
  EXPECT_FALSE(StyleController::Inst()->DoStyle(Player_Theme, "Default"));
  ExpectBox(Texts::checkInternet);
  // The server is still off, so Aurora must come from what the app itself has kept.
  Play("restart ; until home 60 ; expect-state user.effect Aurora ; expect-state user.theme Aurora");
}

TEST_F(StyleStore, ABackgroundChangesOnlyThePlayerNamed) {
  Play("peer Bob ; peer partner ; wait 3");
  // The row carries the name of the background under animationName.
  Hand(Rows::playerProfileBackground, {{"uid", Uid("Bob")}, {"animationName", "Aurora"}});
  EXPECT_EQ(UserMGR::Inst()->GetPartnerByUid(Uid("Bob"))->InGameBackground(), "Aurora");
  EXPECT_EQ(Me().InGameBackground(), "Default");
}

TEST_F(StyleStore, AThemeBringsWhatItLinksToButNoPictureThatIsMissing) {
  TakeAurora();
  // The order counts: the theme goes first, then the styles it links to, and a photo last if there
  // is one.
  const QStringList styles = {"playerProfileTheme", "playerProfileAnimation", "playerProfileEffect", "playerProfileBackground"};
  Me().storeItems_Picture.push_back({.Index = 0, .name = "BuiltIn", .conver_fileName = "Cover/pig.jpg"});
  Me().storeItems_Picture.push_back({.Index = 150, .name = "Bare", .conver_fileName = "Cover/gone.jpg"});
  Open("themeTab");
  // 0 means no link even though a picture with Index 0 has been added, 149 is not among the
  // pictures added here, and 150 exists but its cover file does not. Just 103 leads to a picture
  // that can be shown, Ninja.
  for (const int link : {0, 149, 150, 103}) {
    Me().storeItems_Theme.back().link_picture = link;
    Play("tap Aurora");
    EXPECT_EQ(pilot.Text("brings").contains("“Ninja” takes the place"), link == 103);
    Play("tap use ; wait 1");
    EXPECT_EQ(Requests(), link == 103 ? styles + QStringList{"updatePhoto"} : styles) << link;
  }
  Play("expect-state user.effect Aurora ; expect-state user.background Aurora");
  EXPECT_EQ(PilotServer::Get().records.Find(Ann())->photo, Me().bsPhoto);
}

TEST_F(StyleStore, APhotoIsThereAfterARestartWithAndWithoutTheServer) {
  for (const bool isFirst : {true, false}) {
    Open("pictureTab");
    // The second round sends the mirror image, so a photo left over from the first would be
    // noticed. Read row by row, rgbw turned clockwise gives brwg, and its mirror image grwb gives
    // wgbr.
    Upload(Quartered({600, 600}).mirrored(!isFirst, false));
    const char* corners = isFirst ? "brwg" : "wgbr";
    Play("wait 1 ; expect-shown messageBox no");
    EXPECT_EQ(Corners(Pictures::Decode(Me().bsPhoto)), corners);
    // A photo from the editor goes out without a uid. The message that has one also reports
    // success, and is tested further down.
    EXPECT_THAT(Play("server got updatePhoto").toStdString(), Not(HasSubstr("uid")));

    Play("server off ; restart ; until home 60 ; wait 1");
    EXPECT_EQ(Corners(Pictures::Decode(Me().bsPhoto)), corners);
    // standalone false shows that this start did reach the server, unlike the one before, so both
    // sources of the photo are covered.
    Play("server on ; restart ; until home 60 ; wait 1 ; expect-state standalone false");
    EXPECT_EQ(Corners(Pictures::Decode(Me().bsPhoto)), corners);
  }
}

TEST_F(StyleStore, ARefusedPhotoLeavesTheOldOneAndDeleteBringsTheDefault) {
  Open("pictureTab");
  Play("tap camera ; tap CANCEL ; expect-shown photoCamera no ; tap Ninja ; tap use ; wait 1");
  const QByteArray ninja = Me().bsPhoto;
  const QVariant shown = pilot.Find("ownPhoto")->property("source");
  EXPECT_EQ(shown, Me().ShownPhoto());
  // The answer 1 counts as a refusal. Both the stored bytes and the picture on the screen must
  // then stay Ninja's.
  Play("server answer updatePhoto 1");
  Upload(Quartered({64, 64}));
  ExpectBox(Texts::choosePhoto);
  EXPECT_EQ(Me().bsPhoto, ninja);
  EXPECT_EQ(pilot.Find("ownPhoto")->property("source"), shown);

  Play("tap ownPhoto ; expect-shown USE no ; expect-shown ALBUM yes ; tap DELETE ; wait 1");
  // What is stored is a newly encoded JPEG and not the portrait's own bytes, so the expected value
  // has to go through the same decoding and quality.
  EXPECT_EQ(Me().bsPhoto, Pictures::EncodeJpeg(Pictures::Decode(Portraits::Jpeg(Portraits::guest)), 75));
}

TEST_F(StyleStore, ThePhotoMessageWithAUidTellsOfSuccessAndSparesGuests) {
  // toHex writes small letters, so the comparisons below need toUpper on the user's photo as well.
  const QByteArray hex = Pictures::EncodeJpeg(Quartered({64, 64})).toHex().toUpper();
  StyleController::Inst()->DoUpdatePhoto(Me().photoId, hex);
  ExpectBox(Texts::everybodySeesIt);
  EXPECT_THAT(Play("server got updatePhoto").toStdString(), HasSubstr("\"uid\""));
  EXPECT_EQ(Me().bsPhoto.toHex().toUpper(), hex);

  // A guest is not told of the refusal, not even after the time limit has passed, and the photo
  // stays the earlier one.
  Me().loginType = LoginType::GUEST;
  Play("server answer updatePhoto 500");
  StyleController::Inst()->DoUpdatePhoto(Me().photoId, "FFD8");
  Play("wait 11 ; expect-shown messageBox no");
  EXPECT_EQ(Me().bsPhoto.toHex().toUpper(), hex);
}

TEST_F(StyleStore, FilmsAreLeafedThroughAndEndWithTheirPanel) {
  Open("animationTab");
  // The panel opens on Three In The Black; one step back is White Horse, and two steps forward
  // from there is Hat Trick. Tapping Fancy again keeps that page, and the film is still shown
  // after 20 seconds.
  Play("tap Fancy ; until styleFilm ; expect page \"Three In The Black\" ; tap previousPage ; expect page \"White Horse\"");
  Play("tap nextPage ; tap nextPage ; tap Fancy ; wait 20 ; expect page \"Hat Trick\" ; expect-shown styleFilm yes");
  EXPECT_TRUE(Film().Source().endsWith("Animation/Default/HatTrick.mp4"));
  // Closing the panel, using the style and changing the tab are separate ways out, and the film
  // must stop on each of them or it would play on unseen.
  for (const QString end : {"closePanel", "use", "themeTab"}) {
    Play("tap animationTab ; tap Fancy ; until styleFilm ; tap " + end + " ; wait 1 ; expect-shown editPanel no");
    EXPECT_FALSE(Film().IsPlaying()) << end;
  }
  // With its film gone, the page is still reached but shows the cover in place of the film.
  Files::Remove("Animation/Default/HatTrick.mp4");
  Play("tap animationTab ; tap Fancy ; tap nextPage ; wait 1 ; expect-shown styleFilm no ; expect-shown editPanel/cover yes");
}

TEST_F(StyleStore, AnEffectIsPagedWithoutItsMiss) {
  const QByteArray layers = R"([{"text": "{hit}", "color": "#ffffff"}])";
  // Of the two entries just segment makes a page, so both arrows stay on S-16. Default has more
  // pages and goes round: back from S-16 is D-BULL, and forward from there is S-16 again.
  Bundles::Install("effect/effect_plain.assetbundle", Bundles::Pack("{\"segment\": " + layers + ", \"miss\": " + layers + '}'));
  Play("wait 1");
  Me().storeItems_Effect.push_back({.Index = 350, .name = "Plain", .contentType = Player_Effect});
  Open("effectTab");
  Play("tap Plain ; expect hitText S-16 ; tap nextPage ; expect hitText S-16 ; tap previousPage ; expect hitText S-16");
  Play("tap Default ; expect hitText S-16 ; tap previousPage ; expect hitText D-BULL ; tap nextPage ; expect hitText S-16");
}

TEST_F(StyleStore, ABackgroundsTileShowsItsDemoWhileItIsTried) {
  Files::Write("Background/demo.mp4", *Files::Read("Animation/Default/LowTon.mp4"));
  Me().storeItems_Background.push_back(
      {.name = "Demo", .contentType = Player_Background, .demo_fileName = "Background/demo.mp4"});
  // Sly names the same file by way of Files::Path and gets no film, though the file exists.
  // Tapping it must also end the film on Demo's tile.
  Me().storeItems_Background.push_back(
      {.name = "Sly", .contentType = Player_Background, .demo_fileName = Files::Path("Background/demo.mp4")});
  Open("backgroundTab");
  Play("tap Demo ; until Demo/demoFilm ; tap Sly ; wait 1 ; expect-shown demoFilm no");
}

TEST_F(StyleStore, ABackgroundAlsoGoesToTheFirstPartySlotWhoseProfileThePreviewFollows) {
  TakeAurora();
  const auto account = FakeAccount::SignIn(0, {.Mail = "ann@darts.test"});
  Open("backgroundTab");
  Play("expect inUse \"Default In use\" ; tap Aurora ; tap use ; wait 1");
  EXPECT_EQ(account->profile.Background, "Aurora");
  Play("expect-state user.background Aurora ; expect inUse \"Aurora In use\"");
  // Just the account changes here while the user keeps Aurora, so the new text proves that the
  // preview reads the account. An empty name counts as Default.
  account->SetBackground("");
  Play("expect inUse \"Default In use\"");
}

TEST_F(AppTest, APartyAccountChoosesItsBackgroundWithoutTheGameServer) {
  StartApp();
  Play("until home ; content sample ; content done");
  const auto account = FakeAccount::SignIn(0, {.Mail = "ann@darts.test"});
  Play("scene Profile/PartyProfile ; wait 1 ; tap customize ; until store ; wait 0.5 ; tap Ninja ; tap use");
  // The account receives the portrait encoded anew, so its raw bytes would not match.
  EXPECT_EQ(account->profile.Photo, Pictures::EncodeJpeg(Pictures::Decode(Portraits::Jpeg("ninja"))));
  Play("tap backgroundTab ; tap Aurora ; tap use");
  EXPECT_EQ(account->profile.Background, "Aurora");
  Play("expect-shown messageBox no ; key escape ; until partyProfile");
}

TEST_F(StyleStore, ItIsForWhoseProfileHasOpenedIt) {
  TakeAurora();
  const auto bob = FakeAccount::SignIn(0, {.Mail = "bob@darts.test"});
  const QByteArray face = Me().bsPhoto;
  Open("backgroundTab");
  Play("tap Aurora ; tap use ; wait 1 ; expect inUse \"Aurora In use\" ; key escape ; until profile");
  // One comparison covers both: the user has Aurora and Bob's account has nothing, since an
  // untouched user would read Default. With Ann's account in the same slot, the test above expects
  // the background there too.
  EXPECT_EQ(Me().InGameBackground() + bob->profile.Background, "Aurora");

  // Opened from the party profile, the same store writes to Bob's account instead. The request
  // list is emptied first, so that the check for no requests below covers these taps.
  Play("scene Profile/PartyProfile ; wait 1 ; server got ; tap customize ; until store ; wait 0.5 ; tap Ninja ; tap use");
  EXPECT_EQ(pilot.Find("ownPhoto")->property("source"), PartySlots::FindLocalPlayerInfomation(0)->Picture());
  Play("tap backgroundTab ; expect inUse \"Default In use\" ; tap Aurora ; tap use ; wait 1 ; expect inUse \"Aurora In use\"");
  EXPECT_FALSE(bob->profile.Photo.isEmpty());
  EXPECT_EQ(Requests(), QStringList());
  EXPECT_EQ(Me().bsPhoto, face);
}

TEST_F(StyleStore, TheOtherPhoneShowsWhatAPlayerHasChosen) {
  TakeAurora();
  // Vector gets a film of its own, so that the logged path tells whose style was played.
  Files::Write("Animation/Vector/LowTon.mp4", *Files::Read("Animation/Default/LowTon.mp4"));
  Rig::Account& bob = *PilotServer::Get().records.Find(Uid("Bob"));
  bob.SetPhoto(Portraits::Jpeg("pig"));
  Play("peer partner ; wait 3");
  // Photo and styles change after the partner has appeared, so the app must not rest on what it
  // saw first.
  bob.SetPhoto(Portraits::Jpeg("ninja"));
  bob.profile["animation"] = "Vector";
  bob.profile["effect"] = bob.profile["background"] = "Aurora";

  // Bob alone has chosen a background: it is hidden while thrower 0 is at the line and appears
  // with Bob's dart.
  Play("game ZEROONE_501 online=Bob ; expect-state thrower 0 ; expect-shown BackgroundInGame no ; dart S1 S1 S1 OK ; wait 5");
  Play("peer dart T20 ; until hitText ; expect-shown BackgroundInGame yes");
  EXPECT_EQ(pilot.Find("hitText")->property("color"), QColor("#4dffc3"));
  // With the T20 before, this makes 60 + 60 + 20 = 140, which brings the LowTon film.
  Play("peer dart T20 S20 ; until awardFilm");
  EXPECT_GT(TimesLogged("Animation/Vector/LowTon.mp4"), 0);
  EXPECT_EQ(UserLists::Find(UserMGR::Inst()->OnlineUsers(), bob.uid)->bsPhoto, bob.photo);
}

TEST_F(StyleStore, APhotoThatCannotBeUsedIsToldWhy) {
  // At one bit per pixel this picture takes about 32 MB; at four bytes it would take about 1 GB.
  QImage huge(16'001, 16'001, QImage::Format_Mono);
  huge.fill(0);
  const QImage heavy = huge.copy(0, 0, 9000, 6000);  // within the limits, but not for Qt
  const QByteArray png = Bundles::Png(Qt::red);
  Open("pictureTab");
  // A foreign format has a text of its own, while a PNG cut in half and an empty file both count
  // as damaged.
  for (const auto& [photo, why] : {std::pair<QByteArray, int>{"RIFF....WEBPVP8 ", Texts::photoOtherFormat},
                                   {png.left(png.size() / 2), Texts::photoDamaged},
                                   {"", Texts::photoDamaged},
                                   {Pictures::EncodePng(huge), Texts::photoTooLarge},
                                   {Pictures::EncodePng(heavy), Texts::photoTooLarge}}) {
    Play("album " + Saved(photo) + " ; tap album ; tap SUBMIT");
    ExpectBox(why);
  }
}

TEST_F(StyleStore, AGuestsPhotoTakesTheFreeSeatsMarkAndStaysInTheGame) {
  Camera::Simulate(Quartered({64, 64}));
  ToSlots();
  Play("expect-shown seat1/joinEffect yes ; tap seat1/takeGuestPhoto ; tap takePhoto ; wait 0.5 ; tap usePhoto");
  Play("expect-shown seat1/joinEffect no ; expect-shown seat0/joinEffect yes");
  EXPECT_EQ(pilot.Find("seat1/photo")->property("source"), UserMGR::Inst()->GetLocalUser(1)->ShownPhoto());
  // Playing on into the game shows that the photo passes from the local user to the play user. It
  // was not turned, so its corners still read rgbw.
  Play("tap next ; until throwOrder ; tap start ; wait 8");
  EXPECT_EQ(Corners(Pictures::Decode(UserMGR::Inst()->GetPlayUser(1)->bsPhoto)), "rgbw");
}

TEST_F(StyleStore, CodeWithoutAScreenGetsItsPhotoOnTheSameRoad) {
  VydNative& native = *VydNative::Inst();
  Camera::Simulate(Quartered({64, 64}));
  // The second call takes the camera over. The first value stays unset even when the photo is
  // used, so its caller gets no answer.
  const auto replaced = native.OpenCamera(), taken = native.OpenCamera();
  Play("wait 0.1 ; tap takePhoto ; wait 0.5 ; tap usePhoto");
  EXPECT_FALSE(replaced.IsSet());
  EXPECT_EQ(Corners(Pictures::Decode(QByteArray::fromBase64(taken.Get().toLatin1()))), "rgbw");

  // Leaving the camera does answer, with an empty string. Unset and empty are thus two different
  // outcomes for the caller.
  const auto left = native.OpenCamera();
  Play("wait 0.1 ; key escape");
  EXPECT_EQ(left.Get(), "");

  Play("album " + Saved(Portraits::Jpeg("pig")));
  Remoting::CommandHandler::Inst()->command.Run("OpenAlbum", {});
  Play("until photoEditor ; wait 0.1 ; tap usePhoto");
  EXPECT_EQ(TimesLogged("album path is "), 1);
  EXPECT_EQ(TimesLogged("/9j/"), 0);
}

}  // namespace
