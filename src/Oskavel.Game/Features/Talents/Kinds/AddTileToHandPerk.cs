/*
 * Multiplies the authored tiles by the stored level, so level 0 gives none. PerkManager books the
 * result when a fresh level is prepared.
 */
namespace Oskavel.Game.Features.Talents.Kinds;

/// <summary>Every new level begins with more tiles.</summary>
public sealed class AddTileToHandPerk(AddTileToHandPerkConfig config) : PerkBase(config)
{
    public int GetResultTiltsCount() => config.TilesPerLevel * Level.Value;

    public override string GetLocalizedDescription() => Describe(GetResultTiltsCount());

    public override string GetLocalizedUpgradeEffect() => $"{config.TilesPerLevel}";
}
