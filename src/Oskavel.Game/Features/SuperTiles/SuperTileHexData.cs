namespace Oskavel.Game.Features.SuperTiles;

/// <summary>What a super-part tile carries: the super tiles among which the player chooses.</summary>
public sealed class SuperTileHexData(IEnumerable<SuperTileSelectionOption>? selectionOptions)
{
    private readonly List<SuperTileSelectionOption> _selectionOptions = [.. selectionOptions ?? []];

    public IReadOnlyList<SuperTileSelectionOption> SelectionOptions => _selectionOptions;

    /// <summary>The name of the option that the player has chosen, or empty.</summary>
    public string Chosen { get; set; } = "";

    public bool IsChosen() => !string.IsNullOrWhiteSpace(Chosen) && _selectionOptions.Exists(option => option.Name == Chosen);
}
