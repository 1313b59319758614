/*
 * Holds the tiles per level and creates the perk that multiplies them.
 */
namespace Oskavel.Game.Features.Talents.Kinds;

public sealed class AddTileToHandPerkConfig : PerkConfigBase
{
    public int TilesPerLevel { get; set; } = 1;

    public override PerkBase CreatePerk() => new AddTileToHandPerk(this);
}
