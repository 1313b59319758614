using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>Builds large things out of several tiles.</summary>
public sealed class SuperTilesManager : Component
{
    private readonly ReactiveValue<bool> _superTileCompletionInProgress = new();

    /// <summary>One is finished and its rewards are still being paid.</summary>
    public ReadOnlyReactiveValue<bool> SuperTileCompletionInProgress => _superTileCompletionInProgress;
}
