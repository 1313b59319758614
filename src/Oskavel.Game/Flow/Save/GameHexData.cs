using Newtonsoft.Json;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Flow.Save;

/// <summary>A placed tile.</summary>
public sealed class GameHexData : GridHexData
{
    public GameHexData()
    {
    }

    public GameHexData(HexCoord gridPos, int rotDeg, CoverData? coverData, HexStates hexState, int visibilityDistance)
        : base(gridPos)
    {
        RotDeg = rotDeg;
        CoverData = coverData;
        HexState = hexState;
        VisibilityDistance = visibilityDistance;
    }

    protected override GridHexTypes? Kind => GridHexTypes.Game;

    /// <summary>How far it is turned, in degrees; anticlockwise is negative.</summary>
    [JsonProperty]
    public int RotDeg { get; private set; }

    [JsonProperty]
    public CoverData? CoverData { get; private set; }

    [JsonProperty]
    public HexStates HexState { get; private set; }

    /// <summary>It shows when a tile is placed within this distance; with 0 it shows from the start.</summary>
    [JsonProperty]
    public int VisibilityDistance { get; private set; }
}
