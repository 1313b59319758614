namespace Oskavel.Game.Features.SuperTiles;

/// <summary>What a super-part tile carries: the super tiles among which the player chooses.</summary>
public sealed class SuperTileHexData(IEnumerable<SuperTileSelectionOption>? selectionOptions)
{
    private readonly List<SuperTileSelectionOption> _selectionOptions = [.. selectionOptions ?? []];

    public IReadOnlyList<SuperTileSelectionOption> SelectionOptions => _selectionOptions;
}
