using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>A level with targets of this cover begins with one of these tiles in the hand.</summary>
public sealed class PredefinedStartTileData
{
    public CoverTypes CoverType { get; set; }
    public IReadOnlyList<PredefinedData> PredefinedStartTiles { get; set; } = [];
}
