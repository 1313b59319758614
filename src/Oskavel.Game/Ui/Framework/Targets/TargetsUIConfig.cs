using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Ui.Framework.Targets;

/// <summary>What all pointers share. How a pointer looks stands in its own class.</summary>
public sealed class TargetsUIConfig
{
    public TargetsBounds TargetsBounds { get; set; } = new(Left: 0, Right: 1, Bottom: 0, Top: 1);

    /// <summary>Pointers are hidden in every other state.</summary>
    public GameStates[] ActiveOnGameStatesList { get; set; } = [];
}
