#pragma once

namespace engine {}
namespace framework {}
namespace sdk {}
namespace common {}

/// The sorting game, in which the player tidies up a potting shed. Its code uses the namespaces of the layers below it
/// without prefixes. The texts in the game call some things differently than the code and the tables:
///
///     a level                  LevelControl; its screen is MainUI      LevelBConfig
///     cupboard                 Closet, ClosetBoard; its shape: fridge  ClosetBConfig, WardrobeConfig
///     shelf, drawer, rail      GridEntity; its rules: Compartment      ClosetGridConfig
///     extra box                storage, a GridEntity as well
///     thing                    ItemEntity                              ThingConfig
///     basket                   ItemGroupEntity                         ItemGroupInfoSO
///     skin of things           look                                    ShopItemConfig, ItemSkinConfig
///     skin of cupboard, shed   dress, room                             SceneSkinConfig
namespace sorting {
using namespace engine;
using namespace framework;
using namespace sdk;
using namespace common;
}  // namespace sorting
