namespace Oskavel.Game.Features.Talents.Kinds;

public sealed class LevelRewardIncPerkConfig : PerkConfigBase
{
    /// <summary>The part that each level adds; 0.25 is a quarter more.</summary>
    public float MultPerLevel { get; set; } = 0.05f;

    public override PerkBase CreatePerk() => new LevelRewardIncPerk(this);
}
