using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Ui.Framework;

/// <summary>Shows one line of text over the game.</summary>
public sealed class OnScreenTextDisplayManager : Component;
