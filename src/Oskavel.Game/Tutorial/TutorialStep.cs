using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Tutorial;

/// <summary>One thing that the player is shown.</summary>
public abstract class TutorialStep : Component;
