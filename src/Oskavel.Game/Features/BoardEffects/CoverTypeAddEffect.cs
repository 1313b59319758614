/*
 * An amount effect that also saves which cover the given tiles have.
 */
using Newtonsoft.Json;
using Oskavel.Game.Board.Model;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Gives tiles of one cover.</summary>
public sealed class CoverTypeAddEffect() : AmountEffect(EffectTypes.CoverTypeAdd)
{
    [JsonProperty]
    public CoverTypes CoverType { get; set; }
}
