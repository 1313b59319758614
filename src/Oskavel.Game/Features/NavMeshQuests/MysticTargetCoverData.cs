using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.NavMeshQuests;

/// <summary>The tile that a mystic hex turns into.</summary>
public sealed class MysticTargetCoverData
{
    public List<CoverElement> Covers { get; set; } = [];
    public CoverRarityTypes Rarity { get; set; }
    public CoverShapeTypes Shape { get; set; }
}
