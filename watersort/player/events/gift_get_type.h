#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// The presents that GiftGetUI opens.
enum class GiftGetType { GiftLevel, TreaseBoxLevel };

}  // namespace watersort
