using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Core.Pools;
using Oskavel.Game.Features.Creatures.Behaviours;

namespace Oskavel.Game.Board.Covers;

/// <summary>
/// What draws one piece of a tile. A template is indexed and chosen by what is authored here (<see cref="CoversManager"/>); an
/// instance is told where it is shown and how it is tinted.
/// </summary>
public class Cover : PoolableObject, IWeighedElement
{
    private readonly List<CoverMaterialSwitcher> _materialSwitchers = [];
    private readonly ReactiveValue<HexPlaces> _hexPlace = new();
    private readonly ReactiveValue<CoverStates> _coverState = new();
    private byte? _pattern;

    public CoverTypes CoverType { get; init; }
    public CoverShapeTypes ShapeType { get; init; }
    public CoverRarityTypes TileType { get; init; }

    /// <summary>Templates of one name are levels and variants of one thing. Without an authored name it is that of the object.</summary>
    public string GroupName
    {
        get => field.Length > 0 ? field : Object.Name;
        init;
    } = "";

    /// <summary>
    /// The sides that it covers before it is turned: a character for each, side 0 first, "1" where it lies. Where nothing is
    /// authored, these are the first <see cref="SegCount"/> sides.
    /// </summary>
    public string PatternString
    {
        get => field.Length > 0 ? field : HexExt.PatternToString(HexExt.GetBytePattern(SegCount));
        init;
    } = "";

    /// <summary>The number of sides that it covers, from 1 to 6.</summary>
    public int SegCount { get; init; } = 1;

    /// <summary>From 0 to 10.</summary>
    public int Level { get; init; }

    /// <summary>How often it is chosen among its like.</summary>
    public float Weight { get; init; } = 1;

    /// <summary>The name of the unlock that it waits for; empty when it is free.</summary>
    public string UnlockKey
    {
        get;
        init => field = value.Trim();
    } = "";

    /// <summary>Where creatures may appear on it.</summary>
    public IReadOnlyList<LifeManagerTarget> LifeManagerTargets { get; set; } = [];

    public ReadOnlyReactiveValue<HexPlaces> HexPlace => _hexPlace;
    public ReadOnlyReactiveValue<CoverStates> CoverState => _coverState;

    /// <summary>The sextants by which this instance is turned on its tile.</summary>
    public int RotationCycles { get; private set; }

    /// <summary>The name of the template that this instance was made from.</summary>
    public string CoverName { get; set; } = "";

    public byte GetPattern() => _pattern ??= BitArrayExt.ToByte(PatternString);

    public IReadOnlyList<LifeManagerTarget> GetLifeTargets() => LifeManagerTargets;

    public float GetWeight() => Weight;

    public void Init(int rotationCycles) => RotationCycles = rotationCycles;

    public void SetPlace(HexPlaces place)
    {
        _hexPlace.Value = place;
        foreach (CoverMaterialSwitcher switcher in _materialSwitchers)
            switcher.SetPlace(place);
    }

    public void SetCoverState(CoverStates state)
    {
        _coverState.Value = state;
        foreach (CoverMaterialSwitcher switcher in _materialSwitchers)
            switcher.SwitchCoverState(state);
    }

    public void UpdateCoverState()
    {
        foreach (CoverMaterialSwitcher switcher in _materialSwitchers)
            switcher.UpdateCoverState();
    }

    public void RegisterCoverSwitcher(CoverMaterialSwitcher switcher) => _materialSwitchers.Add(switcher);

    public override void OnAfterReturnToPool()
    {
        base.OnAfterReturnToPool();
        SetPlace(HexPlaces.Pool);
    }

    protected override void OnDestroy()
    {
        _hexPlace.Dispose();
        _coverState.Dispose();
        base.OnDestroy();
    }
}
