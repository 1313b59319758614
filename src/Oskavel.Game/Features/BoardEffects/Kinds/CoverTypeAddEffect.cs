/*
 * Holds a reward of tiles together with the cover they have.
 */
using Newtonsoft.Json;
using Oskavel.Game.Board.Covers;

namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>Gives tiles of one cover.</summary>
public sealed class CoverTypeAddEffect(int amount = 0, CoverTypes coverType = default) : RewardEffect(EffectTypes.CoverTypeAdd, amount)
{
    [JsonProperty]
    public CoverTypes CoverType { get; set; } = coverType;

    /// <summary>
    /// The cover is part of the key because the icon depends on it; the class name alone would make
    /// all covers look alike.
    /// </summary>
    public override string GetEffectKey() => $"{nameof(CoverTypeAddEffect)}_{CoverType}";

    public override string ToString() => $"{EffectType}\nCover:{CoverType}\nAmount:{Amount}";
}
