namespace Oskavel.Game.Features.Talents.Kinds;

public sealed class ProdBuildingProgressIncPerkConfig : PerkConfigBase
{
    /// <summary>The percent that each level takes off the targets.</summary>
    public int MultPerLevel { get; set; } = 5;

    public override PerkBase CreatePerk() => new ProdBuildingProdProgressIncPerk(this);
}
