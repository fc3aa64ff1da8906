#pragma once
#include <string_view>
#include <tuple>

// In a data class that is sent: names all its fields. On the wire they are numbered in the order of their names.
#define REMOTE_FIELDS(...)                                     \
  static constexpr std::string_view fieldNames = #__VA_ARGS__; \
  auto Fields() { return std::tie(__VA_ARGS__); }              \
  auto Fields() const { return std::tie(__VA_ARGS__); }

// The same for a class that the peer holds by value: arrays leave out its elements that are all zero.
#define REMOTE_VALUE_FIELDS(...)            \
  static constexpr bool isValueType = true; \
  REMOTE_FIELDS(__VA_ARGS__)
