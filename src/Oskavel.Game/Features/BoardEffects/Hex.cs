using System.Runtime.Serialization;
using Newtonsoft.Json;
using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.BoardEffects.Kinds;
using R3;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>A cell with effects: on the board, or as an offset from the tile that carries it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Hex : IDisposable
{
    [JsonProperty("Effects", NullValueHandling = NullValueHandling.Ignore)]
    private readonly List<EffectBase> _effects = [];

    private readonly List<EffectBase> _placingEffects = [];
    private readonly ReactiveValue<States> _state = new();
    private readonly EventStream<bool> _onEffectsChanged = new();
    private readonly EventStream<EffectBase> _onEffectRemoved = new();

    public Hex()
    {
    }

    /// <summary>Keeps the given effects without copying or merging them.</summary>
    public Hex(HexCoord hexCoord, params IEnumerable<EffectBase> effects)
    {
        HexCoord = hexCoord;
        _effects.AddRange(effects);
    }

    /// <summary>The same cell with effects of its own. Placing effects and the state are not copied.</summary>
    public Hex(Hex source)
        : this(source.HexCoord, source._effects.Select(effect => effect.Clone()))
    {
    }

    public enum States
    {
        Normal = 0,

        /// <summary>A pending tile stands on the cell.</summary>
        Collecting = 1,

        /// <summary>The scheme of the pending tile covers the cell, and a tile stands on it.</summary>
        OnTop = 2,

        /// <summary>Its effects are being paid.</summary>
        GatheringEffects = 3,
    }

    [JsonProperty("Pos")]
    public HexCoord HexCoord { get; private set; }

    public IReadOnlyList<EffectBase> Effects => _effects;

    /// <summary>What the scheme of the pending tile would drop here.</summary>
    public IReadOnlyList<EffectBase> PlacingEffects => _placingEffects;

    public ReadOnlyReactiveValue<States> State => _state;

    public bool IsLocked => _effects.Exists(static effect => effect is ILockBoardEffect);

    /// <summary>True when an effect has come or gone, false when only a count has changed.</summary>
    public Observable<bool> OnEffectsChangedAsObservable() => _onEffectsChanged;

    public Observable<EffectBase> OnEffectRemovedAsObservable() => _onEffectRemoved;

    /// <summary>Adds an effect, or merges it into the one of its kind that is here.</summary>
    public void AddEffect(EffectBase effect)
    {
        EffectBase? sameKind = GetEffect(effect.EffectType);
        if (sameKind == null)
            _effects.Add(effect);
        else
            sameKind.MergeWith(effect);
        CallUpdate(sameKind == null);
    }

    public void AddPlacingEffects(EffectBase effect)
    {
        _placingEffects.Add(effect);
        CallUpdate(true);
    }

    public void CancelPlacingEffects(EffectBase effect)
    {
        if (_placingEffects.Remove(effect))
            CallUpdate(true);
    }

    /// <summary>The placing effects become effects of the cell.</summary>
    public void ApplyPlacingEffects()
    {
        EffectBase[] dropped = [.. _placingEffects];
        _placingEffects.Clear();
        foreach (EffectBase effect in dropped)
            AddEffect(effect);
    }

    public void RemoveAllPlacingEffects()
    {
        _placingEffects.Clear();
        CallUpdate(true);
    }

    public void RemoveEffect(EffectBase effect)
    {
        if (!_effects.Remove(effect))
            return;

        CallUpdate(true);
        _onEffectRemoved.Raise(effect);
    }

    /// <summary>Removes the first effect of a kind.</summary>
    public void RemoveEffect(EffectTypes effectType)
    {
        if (GetEffect(effectType) is { } effect)
            RemoveEffect(effect);
    }

    /// <summary>Removes an effect without publishing a change; the caller calls <see cref="CallUpdate"/> later.</summary>
    public void RemoveEffectFromData(EffectBase effect)
    {
        if (_effects.Remove(effect))
            _onEffectRemoved.Raise(effect);
    }

    /// <summary>The first effect of a kind, or null.</summary>
    public EffectBase? GetEffect(EffectTypes effectType)
    {
        foreach (EffectBase effect in _effects)
        {
            if (effect.EffectType == effectType)
                return effect;
        }

        return null;
    }

    /// <summary>The first effect of a class, or null.</summary>
    public T? GetEffect<T>() where T : class => _effects.Find(static effect => effect is T) as T;

    /// <summary>Whether it holds an effect of any of the kinds.</summary>
    public bool HasEffect(params ReadOnlySpan<EffectTypes> effectTypes)
    {
        foreach (EffectTypes effectType in effectTypes)
        {
            if (GetEffect(effectType) != null)
                return true;
        }

        return false;
    }

    public bool HasSubGroupedEffect() => GetEffect<ISubGroupedBoardEffect>() != null;

    /// <summary>Placing effects count too.</summary>
    public bool HasEffects() => _effects.Count > 0 || _placingEffects.Count > 0;

    /// <summary>Puts the effects in the order in which they are collected.</summary>
    public void SortEffects()
    {
        _effects.Sort(static (first, second) => first.GetSortOrder().CompareTo(second.GetSortOrder()));
        Log.Info("!Sorted!!");
    }

    public void CallUpdate(bool isListChanged) => _onEffectsChanged.Raise(isListChanged);

    public void SetState(States state) => _state.Value = state;

    public void Dispose()
    {
        _state.Dispose();
        _onEffectsChanged.Dispose();
        _onEffectRemoved.Dispose();
    }

    public override string ToString() => _effects.Count == 0 ? "No effects" : string.Join(", ", _effects).Replace('\n', ' ');

    [OnDeserialized]
    private void DropNulls(StreamingContext context) => _effects.RemoveAll(static effect => effect == null);
}
