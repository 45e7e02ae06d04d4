#pragma once
#include "parking/base/yard/yard_plan.h"
#include "tools/levels/parking/layout.h"

#include <filesystem>
#include <string>
#include <vector>

namespace levels::courtyard {

inline const std::filesystem::path yardFolder = "content/parking/levels", tableFolder = "content/parking/tables";

/// Returns an empty string if there is no such file.
std::string ReadText(const std::filesystem::path& path);

/// The models that yards are built from.
const ConfigTable<SceneModelConfig>& Models();
/// The objects that may stand on the places of a yard.
const ConfigTable<SceneModelRandomConfig>& Decorations();
/// The speed of cars.
float CarSpeed();

/// Returns an empty list if the file is missing or damaged.
std::vector<LevelGenerateRuleConfig> LoadRows(int level);
/// Throws if the yard can't be read.
YardPlan LoadYard(int level);
void SaveYard(int level, const Layout& layout, const std::string& edge);

}  // namespace levels::courtyard
