#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// Reads all tables and settings, once when the game starts. Logs an error and returns false if the settings are
/// missing, since no game can run without them. Other missing tables stay empty.
bool ReadTables();

}  // namespace watersort
