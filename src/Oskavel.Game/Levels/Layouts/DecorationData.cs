using Newtonsoft.Json;
using Oskavel.Engine.Storage;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Flow.Save;

namespace Oskavel.Game.Levels.Layouts;

/// <summary>Tiles that drop onto the empty board, in this order.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class DecorationData
{
    [JsonProperty("GameCells")]
    public List<GameHexData> Hexes { get; private set; } = [];

    /// <summary>The name of the file or layout that it comes from.</summary>
    public string Name { get; set; } = "";

    public IEnumerable<CoverData> Tiles => Hexes.Select(cell => cell.CoverData).OfType<CoverData>();

    private IEnumerable<CoverElement> Pieces => Tiles.SelectMany(tile => tile.Covers ?? []).OfType<CoverElement>();

    /// <summary>A deep copy, without the cells that have no tile.</summary>
    public DecorationData Copy()
    {
        DecorationData copy = Json.Read<DecorationData>(Json.Write(this))!;
        copy.Name = Name;
        copy.Hexes.RemoveAll(cell => cell.CoverData == null);
        return copy;
    }

    /// <summary>Each cover once, in the order of the cells.</summary>
    public List<CoverTypes> GetDecorDataCovers() => [.. Pieces.Select(piece => piece.CoverType).Where(cover => cover != CoverTypes.None).Distinct()];

    /// <summary>The changed pieces lose their template's name.</summary>
    public void ChangeCoverTypeInHexes(CoverTypes from, CoverTypes to)
    {
        foreach (CoverElement piece in Pieces.Where(piece => piece.CoverType == from && from != CoverTypes.None))
            (piece.CoverType, piece.CoverName) = (to, "");
    }
}
