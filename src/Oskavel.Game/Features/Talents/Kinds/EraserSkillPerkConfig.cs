using Oskavel.Game.Features.Skills;

namespace Oskavel.Game.Features.Talents.Kinds;

public sealed class EraserSkillPerkConfig : SkillPerkConfigBase
{
    /// <summary>What each level adds to the chance that erasing gives a tile back.</summary>
    public float TileBackBaseChance { get; set; } = 0.1f;

    public override SkillTypes GetSkillType() => SkillTypes.Eraser;

    public override PerkBase CreatePerk() => new EraserSkillPerk(this);
}
