using Newtonsoft.Json;

namespace Oskavel.Game.Features.BoardEffects.Kinds;

/// <summary>Something that lies on a cell of the board, or rides on a tile until it is placed.</summary>
[JsonObject(MemberSerialization.OptIn)]
[JsonConverter(typeof(BoardEffectSerializationConverter))]
public abstract class EffectBase(EffectTypes effectType)
{
    [JsonProperty("Type", Order = -2)]
    public EffectTypes EffectType { get; } = effectType;

    /// <summary>A new effect with the same saved values.</summary>
    public virtual EffectBase Clone() => (EffectBase)MemberwiseClone();

    /// <summary>The effects of a cell are collected from the lowest order to the highest.</summary>
    public virtual int GetSortOrder() => 0;

    /// <summary>Effects with the same key look the same.</summary>
    public virtual string GetEffectKey() => GetType().Name;

    /// <summary>Takes in a second effect that has arrived on the same cell. One of another class changes nothing.</summary>
    public virtual void MergeWith(EffectBase other)
    {
    }
}
