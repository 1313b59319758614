using Oskavel.Engine.Scenes;

namespace Oskavel.Game.Flow.Shell;

/// <summary>What surrounds the board of a level. It comes and goes with the level.</summary>
public sealed class SessionEnvironment : Component;
