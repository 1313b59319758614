using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Ui.Framework;

/// <summary>Opens the popups of the game.</summary>
public sealed class PopupManager : Component;
