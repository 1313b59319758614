using Oskavel.Engine.App;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Features.BoardEffects.Kinds;
using R3;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>The cells of the board that hold effects. Views and lessons follow its streams.</summary>
public sealed class Model : IDisposable
{
    private readonly ReactiveMap<HexCoord, Hex> _hexes = new();
    private readonly EventStream<HexCoord> _onHexCreated = new();
    private readonly EventStream<HexCoord> _onHexUpdated = new();
    private readonly EventStream<HexCoord> _onEffectAddedOnHex = new();
    private readonly EventStream<HexCoord> _onHexRemoved = new();
    private readonly EventStream<HexCoord> _onLockedEffectRemoved = new();
    private readonly EventStream<IReadOnlyReactiveMap<HexCoord, Hex>> _onHexesFromSaveCreated = new();
    private readonly EventStream<Unit> _onClear = new();

    public IReadOnlyReactiveMap<HexCoord, Hex> Hexes => _hexes;

    public Observable<HexCoord> OnHexCreatedAsObservable() => _onHexCreated;

    /// <summary>The effects or placing effects of a cell were changed through the model.</summary>
    public Observable<HexCoord> OnHexUpdatedAsObservable() => _onHexUpdated;

    /// <summary>An effect was thrown or has spread there.</summary>
    public Observable<HexCoord> OnEffectAddedOnHexAsObservable() => _onEffectAddedOnHex;

    public Observable<HexCoord> OnHexRemovedAsObservable() => _onHexRemoved;

    /// <summary>A cell has been unlocked and still holds other effects.</summary>
    public Observable<HexCoord> OonLockedEffectRemovedAsObservable() => _onLockedEffectRemoved;

    /// <summary>The model was filled from a saved board or from the layout of a new level.</summary>
    public Observable<IReadOnlyReactiveMap<HexCoord, Hex>> OnHexesFromSaveCreatedAsObservable() => _onHexesFromSaveCreated;

    public Observable<Unit> OnClearAsObservable() => _onClear;

    public Hex? GetHex(HexCoord hexCoord, bool createIfNotExists = false) =>
        _hexes.TryGetValue(hexCoord, out Hex? hex) ? hex : createIfNotExists ? CreateHex(hexCoord) : null;

    /// <summary>Returns the cell that is there already, or a new empty one.</summary>
    public Hex CreateHex(HexCoord hexCoord)
    {
        if (!_hexes.TryGetValue(hexCoord, out Hex? hex))
            CreateHex(hexCoord, hex = new Hex(hexCoord));
        return hex;
    }

    public void CreateHex(HexCoord hexCoord, Hex hex)
    {
        if (_hexes.ContainsKey(hexCoord))
        {
            Log.Error($"Hex {hexCoord} Exists!!!");
            return;
        }

        _hexes.Add(hexCoord, hex);
        _onHexCreated.Raise(hexCoord);
    }

    /// <summary>Adds a placing effect.</summary>
    public void TryEffect(HexCoord hexCoord, EffectBase? effect)
    {
        if (effect == null)
            return;

        CreateHex(hexCoord).AddPlacingEffects(effect);
        _onHexUpdated.Raise(hexCoord);
    }

    /// <summary>Takes a placing effect back, and the cell with it if that holds nothing else.</summary>
    public void CancelPlacingEffect(HexCoord hexCoord, EffectBase? effect)
    {
        if (effect == null || GetHex(hexCoord) is not { } hex)
            return;

        hex.CancelPlacingEffects(effect);
        if (hex.HasEffects())
        {
            _onHexUpdated.Raise(hexCoord);
            return;
        }

        _hexes.Remove(hexCoord);
        _onHexRemoved.Raise(hexCoord);
    }

    public void CreateEffect(HexCoord hexCoord, EffectBase? effect)
    {
        if (effect == null)
            return;

        CreateHex(hexCoord).AddEffect(effect);
        _onEffectAddedOnHex.Raise(hexCoord);
        _onHexUpdated.Raise(hexCoord);
    }

    public void RemoveHex(HexCoord hexCoord)
    {
        if (GetHex(hexCoord) is not { } hex)
        {
            Log.Error($"RemoveHex {hexCoord} Not exists!!!");
            return;
        }

        _hexes.Remove(hexCoord);
        hex.Dispose();
        _onHexRemoved.Raise(hexCoord);
    }

    /// <summary>Only publishes that the cell has opened; its lock has left it before.</summary>
    public void RemoveLockedEffect(HexCoord hexCoord) => _onLockedEffectRemoved.Raise(hexCoord);

    /// <summary>Replaces all cells with copies of the record's, so that a cached layout can be played again.</summary>
    public void FromSaveData(SaveData saveData)
    {
        Clear();
        foreach (Hex hex in saveData.Hexes)
            CreateHex(hex.HexCoord, new Hex(hex));
        _onHexesFromSaveCreated.Raise(_hexes);
    }

    /// <summary>Copies of the cells. One that exists only to show what the pending tile would drop is left out.</summary>
    public SaveData ToSaveData() => new(_hexes.Values.Where(hex => hex.Effects.Count > 0 || hex.PlacingEffects.Count == 0));

    public void Clear()
    {
        _hexes.Clear();
        _onClear.Raise(Unit.Default);
    }

    public void Dispose()
    {
        IDisposable[] streams =
        [
            _onHexCreated, _onHexUpdated, _onEffectAddedOnHex, _onHexRemoved, _onLockedEffectRemoved, _onHexesFromSaveCreated, _onClear, _hexes,
        ];
        foreach (IDisposable stream in streams)
            stream.Dispose();
    }
}
