using Oskavel.Engine.App;
using Oskavel.Game.Features.Skills;

namespace Oskavel.Game.Features.Talents.Kinds;

/// <summary>Besides its charges, the eraser gets a chance to give a tile back.</summary>
public sealed class EraserSkillPerk(EraserSkillPerkConfig config) : SkillPerkBase(config)
{
    public float GetTileSpawnChance() => config.TileBackBaseChance * Level.Value;

    public override string GetLocalizedDescription() =>
        Describe(GetChargeCount() + Runtime.Current.World.Require<SkillsManager>().Config.BaseSkillCharges, ToPercent(GetTileSpawnChance()));
}
