#pragma once
#include "parking/base/yard/yard_plan.h"
#include "tools/levels/parking/layout.h"

#include <filesystem>
#include <string>
#include <vector>

namespace levels::courtyard {

inline const std::filesystem::path yardFolder = "content/parking/levels", tableFolder = "content/parking/tables";

/// Empty when there is no such file.
std::string ReadText(const std::filesystem::path& path);

/// What yards are built of.
const ConfigTable<SceneModelConfig>& Models();
/// What may stand in its places.
const ConfigTable<SceneModelRandomConfig>& Dressings();
/// The speed of cars.
float CarSpeed();

/// Empty when there is no such file, or it is damaged.
std::vector<LevelGenerateRuleConfig> LoadRows(int level);
/// Throws when nothing can be played there.
YardPlan LoadYard(int level);
void SaveYard(int level, const Layout& layout, const std::string& edge);

}  // namespace levels::courtyard
