namespace Oskavel.Game.Features.SuperTiles.Selection;

public sealed class SuperTileSelectionPopupData(IEnumerable<string>? keys)
{
    /// <summary>The ids of the blueprints to offer.</summary>
    public IReadOnlyList<string> Keys { get; } = [.. keys ?? []];
}
