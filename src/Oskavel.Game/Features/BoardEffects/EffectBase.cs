using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Something that lies on a cell of the board, or rides on a tile until it is placed.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(BoardEffectSerializationConverter))]
public abstract class EffectBase(EffectTypes effectType)
{
    [JsonProperty("Type", Order = -2)]
    public EffectTypes EffectType { get; } = effectType;

    public virtual EffectBase Clone() => (EffectBase)MemberwiseClone();
}
