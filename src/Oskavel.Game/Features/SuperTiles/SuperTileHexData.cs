namespace Oskavel.Game.Features.SuperTiles;

/// <summary>What a super-part tile carries: the super tiles among which the player chooses.</summary>
public sealed class SuperTileHexData(IEnumerable<SuperTileSelectionOption>? selectionOptions)
{
    private List<SuperTileSelectionOption> _selectionOptions = [.. selectionOptions ?? []];

    public IReadOnlyList<SuperTileSelectionOption> SelectionOptions => _selectionOptions;

    /// <summary>The name of the option that the player has chosen, or empty.</summary>
    public string Chosen { get; set; } = "";

    /// <summary>Null until one of the options is chosen.</summary>
    public SuperTileSelectionOption? SelectedOption => string.IsNullOrWhiteSpace(Chosen) ? null : _selectionOptions.Find(option => option.Name == Chosen);

    public bool IsChosen() => SelectedOption != null;

    public void SetSelectionOptions(IEnumerable<SuperTileSelectionOption> options) => _selectionOptions = [.. options];
}
