/*
 * Chooses the config class for a perk entry in JSON, so a new perk type needs its own arm here
 * before it can be read.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Oskavel.Engine.Storage;
using Oskavel.Game.Features.Talents.Kinds;

namespace Oskavel.Game.Features.Talents;

/// <summary>Reads each perk's settings as the kind that its "Type" names.</summary>
public sealed class PerkConfigConverter : KindConverter<PerkConfigBase>
{
    /// <summary>
    /// The tuple is evaluated from left to right, so type is set before it is read. A missing or
    /// unlisted type throws instead of being skipped.
    /// </summary>
    protected override PerkConfigBase Create(JObject members) => (TryGetKind(members, "Type", out PerkTypes type), type) switch
    {
        (true, PerkTypes.AddTileToHand) => new AddTileToHandPerkConfig(),
        (true, PerkTypes.LevelRewardInc) => new LevelRewardIncPerkConfig(),
        (true, PerkTypes.ProdBuildingProgressInc) => new ProdBuildingProgressIncPerkConfig(),
        (true, PerkTypes.Eraser) => new EraserSkillPerkConfig(),
        (true, PerkTypes.Stash) => new StashSkillPerkConfig(),
        (true, PerkTypes.Hint) => new HintSkillPerkConfig(),
        _ => throw new JsonSerializationException($"There is no perk of the type '{members["Type"]}'."),
    };
}
