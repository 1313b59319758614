/*
 * Carries the stash through a save: its tile and whether it is spent, beside the usages and
 * charges passed to the base record.
 */
using Newtonsoft.Json;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Features.Skills;

public sealed class StashSaveData(CoverData? coverData, bool isSpent, int usages, int charges)
    : SkillSaveData(SkillTypes.Stash, usages, charges)
{
    public StashSaveData()
        : this(null, false, 0, 0)
    {
    }

    /// <summary>The tile that is put away.</summary>
    [JsonProperty]
    public CoverData? CoverData { get; private set; } = coverData;

    /// <summary>
    /// The attribute lets Json.NET write through the private setter.
    /// </summary>
    [JsonProperty]
    public bool IsSpent { get; private set; } = isSpent;
}
