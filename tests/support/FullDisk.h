#pragma once
#include <sys/resource.h>
#include <csignal>

// No file can grow beyond a few bytes while it lives.
struct FullDisk {
  rlimit before;
  FullDisk() {
    std::signal(SIGXFSZ, SIG_IGN);
    getrlimit(RLIMIT_FSIZE, &before);
    const rlimit tiny = {8, before.rlim_max};
    setrlimit(RLIMIT_FSIZE, &tiny);
  }
  ~FullDisk() { setrlimit(RLIMIT_FSIZE, &before); }
};
