using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Ui.Screens.Lands;

/// <summary>Marks the button that starts a new endless land, so that it can be found by type.</summary>
public sealed class PlayEndlessModeButton : Component;
