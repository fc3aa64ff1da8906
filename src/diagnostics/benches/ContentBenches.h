#pragma once
#include "diagnostics/tools/Tool.h"
#include "engine/media/Pictures.h"
#include "engine/media/SoundTrack.h"
#include "game/presentation/GameScreenState.h"

// Proves that a bundle can be fetched from the content server, and opened.
class TestAssetBundle : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(TestAssetBundleScript)

private:
  void ListControls() override;
  void Start() override;
  static Steps LoadAssets();
};

// Changes to the first of the "scenes" that a bundle file names. It must be one of the app's own: a bundle holds no code.
class TestSceneLoader : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(TestSceneLoaderScript)

private:
  void ListControls() override;
  void Start() override;
};

// Shows the settings file.
class TestJsonPath : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(TestJsonPathScript)

private:
  void ListControls() override;
};

// Moves a picture a little in every frame.
class MoveImage : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(MoveImageScript)
  STATE(MoveImage, int, x);  // 0 to 2000
  STATE(MoveImage, QUrl, img);

private:
  void ListControls() override;
  void Start() override;
  void ChangeTexture();

  HeldPicture picture;
};

// Plays the games' awards, big marks and hit effects without a game.
class Example : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(ExampleScript)
  Q_PROPERTY(GameScreenState* screen READ Screen CONSTANT)

public:
  ~Example() override;
  GameScreenState* Screen() { return &screen; }
  Q_INVOKABLE void EndShows();

private:
  void ListControls() override;
  void Play(Steps show);
  Steps ShowAward(QString name, bool hasFilm);
  Steps ShowMarks(QList<int> marks);

  GameScreenState screen{this};
};

// Plays a clip after a wait, and stops it.
class sTest : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(STestScript)

private:
  void ListControls() override;
  Steps _TestPlaySoundsBySeconds(QString clip, double seconds);

  SoundTrack source;
};
