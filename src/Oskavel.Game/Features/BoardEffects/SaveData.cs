namespace Oskavel.Game.Features.BoardEffects;

/// <summary>All effects on a board.</summary>
public sealed class SaveData
{
    public List<Hex> Hexes { get; set; } = [];
}
