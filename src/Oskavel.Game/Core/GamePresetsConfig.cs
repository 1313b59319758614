namespace Oskavel.Game.Core;

/// <summary>The names of the presets that authors have made for the game, in order.</summary>
public sealed class GamePresetsConfig
{
    public IReadOnlyList<string> Presets { get; init; } = [];
}
