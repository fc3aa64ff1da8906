#include <algorithm>
#include <cmath>
#include <memory>
#include "engine/media/FilmReader.h"
extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
#include <libswresample/swresample.h>
#include <libswscale/swscale.h>
}

namespace {

// Films are downloaded: none may ask for more than these.
constexpr auto codecs = "h264,aac";
constexpr int longestSide = 4096;
constexpr double mostSeconds = 600;
constexpr int mostPackets = 200'000;
constexpr size_t largestBlock = 128 << 20;

template <class T, void (*Free)(T**)>
using Owned = std::unique_ptr<T, decltype([](T* object) { Free(&object); })>;
using Codec = Owned<AVCodecContext, avcodec_free_context>;
using Frame = Owned<AVFrame, av_frame_free>;

bool IsAllowed(int width, int height) { return std::min(width, height) > 0 && std::max(width, height) <= longestSide; }

double SecondsOf(int64_t time, const AVStream* stream) { return time == AV_NOPTS_VALUE ? 0 : time * av_q2d(stream->time_base); }

Codec OpenCodec(const AVStream* stream, AVCodecID wanted) {
  if (stream->codecpar->codec_id != wanted) return {};
  Codec codec(avcodec_alloc_context3(avcodec_find_decoder(wanted)));
  if (!codec || avcodec_parameters_to_context(codec.get(), stream->codecpar) < 0) return {};
  codec->codec_whitelist = av_strdup(codecs);
  codec->max_pixels = longestSide * longestSide;
  codec->pkt_timebase = stream->time_base;
  return avcodec_open2(codec.get(), nullptr, nullptr) < 0 ? Codec() : std::move(codec);
}

// Collects a film's sound. What can't be decoded stays silent, and the rest keeps its place.
class SoundReader {
public:
  SoundReader(const AVStream* from, Codec decoder, int samplesPerSecond)
      : stream(from), codec(std::move(decoder)), rate(samplesPerSecond) {}

  void Take(const AVPacket* packet, std::vector<int16_t>& sound) {
    if (packet->stream_index != stream->index || avcodec_send_packet(codec.get(), packet) < 0) return;
    while (avcodec_receive_frame(codec.get(), decoded.get()) >= 0) {
      const double time = SecondsOf(decoded->pts, stream);
      if (std::max(time, double(sound.size()) / rate) > mostSeconds || !Convert()) continue;
      if (constexpr double gap = 0.02; (time - gap) * rate > sound.size()) sound.resize(time * rate);
      const auto* samples = reinterpret_cast<const int16_t*>(mono->data[0]);
      sound.insert(sound.end(), samples, samples + mono->nb_samples);
    }
  }

private:
  bool Convert() {
    av_frame_unref(mono.get());
    av_channel_layout_default(&mono->ch_layout, 1);
    mono->format = AV_SAMPLE_FMT_S16;
    mono->sample_rate = rate;
    if (swr_convert_frame(resampler.get(), mono.get(), decoded.get()) >= 0) return true;
    swr_close(resampler.get());  // the next one sets it up anew
    return false;
  }

  const AVStream* stream;
  Codec codec;
  int rate;
  Owned<SwrContext, swr_free> resampler{swr_alloc()};
  Frame decoded{av_frame_alloc()}, mono{av_frame_alloc()};
};

class FFmpegReader : public FilmReader {
public:
  ~FFmpegReader() override { sws_freeContext(scaler); }

  Facts Open(const std::string& path, int soundRate) override {
    if (!OpenFile(path)) return {"it is no MP4 file"};
    video = FirstStream(AVMEDIA_TYPE_VIDEO);
    if (!video) return {"it has no pictures"};
    if (!IsAllowed(video->codecpar->width, video->codecpar->height)) return {"its pictures are too large"};
    codec = OpenCodec(video, AV_CODEC_ID_H264);
    if (!codec) return {"its pictures aren't H.264"};

    std::unique_ptr<SoundReader> sound;
    if (const AVStream* audio = FirstStream(AVMEDIA_TYPE_AUDIO)) {
      Codec decoder = OpenCodec(audio, AV_CODEC_ID_AAC);
      if (!decoder) return {"its sound isn't AAC"};
      if (soundRate > 0) sound = std::make_unique<SoundReader>(audio, std::move(decoder), soundRate);
    }
    Facts facts = ReadThrough(sound.get());
    if (!(facts.length > 0)) return {"it is empty"};
    facts.sound.resize(std::min<size_t>(facts.sound.size(), facts.length * soundRate));
    Rewind();
    return facts;
  }

  bool Next(Picture& picture) override {
    int result;
    while ((result = avcodec_receive_frame(codec.get(), coming.get())) == AVERROR(EAGAIN)) {
      const bool hasMore = ReadPacket();
      if (hasMore && packet->stream_index != video->index) continue;
      if (avcodec_send_packet(codec.get(), hasMore ? packet.get() : nullptr) < 0) return false;
    }
    if (result < 0 || !IsAllowed(coming->width, coming->height)) return false;
    std::swap(frame, coming);
    picture = {SecondsOf(frame->best_effort_timestamp, video), frame->width, frame->height};
    return true;
  }

  void Draw(uint8_t* rgb32, int width, int height, int bytesPerLine) override {
    scaler = sws_getCachedContext(scaler, frame->width, frame->height, AVPixelFormat(frame->format), width, height,
                                  AV_PIX_FMT_RGB32, SWS_FAST_BILINEAR, nullptr, nullptr, nullptr);
    if (!scaler) return void(std::fill_n(rgb32, size_t(height) * bytesPerLine, 0));
    const bool isHighDefinition = frame->colorspace == AVCOL_SPC_UNSPECIFIED && frame->height >= 720;
    const int* colors = sws_getCoefficients(isHighDefinition ? SWS_CS_ITU709 : frame->colorspace);
    constexpr int unchanged = 1 << 16;
    sws_setColorspaceDetails(scaler, colors, frame->color_range == AVCOL_RANGE_JPEG, colors, true, 0, unchanged, unchanged);
    uint8_t* const planes[4] = {rgb32};
    const int strides[4] = {bytesPerLine};
    sws_scale(scaler, frame->data, frame->linesize, 0, frame->height, planes, strides);
  }

  void Rewind() override {
    av_seek_frame(file.get(), video->index, 0, AVSEEK_FLAG_BACKWARD);
    avcodec_flush_buffers(codec.get());
    packets = 0;
  }

private:
  bool OpenFile(const std::string& path) {
    AVDictionary* options = nullptr;
    av_dict_set(&options, "protocol_whitelist", "file", 0);
    av_dict_set(&options, "format_whitelist", "mp4", 0);
    av_dict_set(&options, "codec_whitelist", codecs, 0);
    AVFormatContext* opened = nullptr;
    avformat_open_input(&opened, ("file:" + path).c_str(), av_find_input_format("mp4"), &options);
    av_dict_free(&options);
    file.reset(opened);
    return opened;
  }

  const AVStream* FirstStream(AVMediaType type) const {
    for (unsigned i = 0; i < file->nb_streams; ++i)
      if (file->streams[i]->codecpar->codec_type == type) return file->streams[i];
    return nullptr;
  }

  bool ReadPacket() {
    av_packet_unref(packet.get());
    return ++packets <= mostPackets && av_read_frame(file.get(), packet.get()) >= 0 && !(packet->flags & AV_PKT_FLAG_CORRUPT);
  }

  // The length is that of the pictures that are there: a download that broke off still declares all of them.
  Facts ReadThrough(SoundReader* sound) {
    Facts facts;
    int pictures = 0;
    double last = 0;
    while (ReadPacket()) {
      if (sound) sound->Take(packet.get(), facts.sound);
      if (packet->stream_index != video->index) continue;
      ++pictures;
      last = std::max(last, SecondsOf(packet->pts, video));
    }
    if (pictures > 1) facts.length = std::min(std::round(1000 * last * pictures / (pictures - 1)) / 1000, mostSeconds);
    return facts;
  }

  Owned<AVFormatContext, avformat_close_input> file;
  const AVStream* video = nullptr;
  Codec codec;
  Owned<AVPacket, av_packet_free> packet{av_packet_alloc()};
  int packets = 0;
  Frame frame{av_frame_alloc()}, coming{av_frame_alloc()};
  SwsContext* scaler = nullptr;
};

}  // namespace

FilmReader* NewFilmReader() {
  av_log_set_level(AV_LOG_QUIET);
  av_max_alloc(largestBlock);
  return new FFmpegReader;
}
