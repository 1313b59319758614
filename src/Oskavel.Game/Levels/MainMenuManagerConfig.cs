/*
 * Adds no settings; it only fills the config type parameter of MainMenuManager.
 */
using Oskavel.Game.Core;

namespace Oskavel.Game.Levels;

public sealed class MainMenuManagerConfig : ManagerConfigBase;
