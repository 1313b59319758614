using Oskavel.Game.Flow;

namespace Oskavel.Game.Features.Skills;

public sealed class EraserConfig : SkillConfig
{
    /// <summary>The text that asks the player to choose a tile.</summary>
    public string TileRemoveTextKey { get; set; } = "eraser_select_to_remove";

    public SoundPlacements EraserTileRemoveSoundPlacement { get; set; } = SoundPlacements.ERASER_TILE_REMOVED;
}
