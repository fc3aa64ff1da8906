#pragma once
#include <cstdint>
#include <string>
#include <vector>

// Reads one film's file, on one thread at a time. It comes from a plug-in, as loading the decoders would hold up the app's
// first picture.
class FilmReader {
public:
  struct Facts {
    std::string failure;  // why it can't be played
    double length = 0;    // as far as the file is whole
    std::vector<int16_t> sound;
  };
  struct Picture {
    double time;
    int width, height;
  };

  virtual ~FilmReader() = default;

  virtual Facts Open(const std::string& path, int soundRate) = 0;                  // the sound is mono; none at a rate of 0
  virtual bool Next(Picture& picture) = 0;                                         // false at the end, and where it breaks off
  virtual void Draw(uint8_t* rgb32, int width, int height, int bytesPerLine) = 0;  // the last picture that Next gave
  virtual void Rewind() = 0;
};

extern "C" FilmReader* NewFilmReader();
