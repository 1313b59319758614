using Oskavel.Engine.Scenes;
using Oskavel.Game.Levels;

namespace Oskavel.Game.Ui.Framework;

/// <summary>Which window the main menu shows in a state.</summary>
public sealed record WindowPrefabConfig(MainMenuStates WindowType, ITemplate<Component> WindowPrefab);
