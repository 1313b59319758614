using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Levels;

/// <summary>Lets the layouts of levels drop onto the board.</summary>
public sealed class LevelDecorationManager : Component;
