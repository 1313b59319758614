using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.Supplies;
using R3;

namespace Oskavel.Game.Board.Model;

/// <summary>
/// A hexagon that is shown somewhere: on the board, in the hand, in a popup. It holds the data of its tile, which others
/// hold too, and writes into it; an override can be shown in its place for a while.
/// </summary>
public abstract class HexBase : Component
{
    /// <summary>Subscriptions that live as long as the hex.</summary>
    protected readonly CompositeDisposable _disposables = new();

    private readonly ReactiveValue<HexPlaces> _hexPlace = new();
    private readonly EventStream<HexCoverData?> _onHexCoverDataUpdated = new();
    private readonly EventStream<HexCoverData?> _onHexCoverDataLevelUpdated = new();
    private readonly EventStream<Unit> _onBeforeHexDestroy = new();
    private HexCoverData? _override;

    public HexVisualBase? HexVisual { get; set; }

    /// <summary>The tile that is shown: the override when there is one.</summary>
    public HexCoverData? HexCoverData => _override ?? OriginalHexCoverData;

    public HexCoverData? OriginalHexCoverData { get; private set; }

    public ReadOnlyReactiveValue<HexPlaces> HexPlace => _hexPlace;

    /// <summary>The shown tile, after anything about it has changed.</summary>
    public Observable<HexCoverData?> OnHexCoverDataUpdatedAsObservable() => _onHexCoverDataUpdated;

    /// <summary>The shown tile, after one of its pieces has got another level.</summary>
    public Observable<HexCoverData?> OnHexCoverDataLevelUpdatedAsObservable() => _onHexCoverDataLevelUpdated;

    /// <summary>Raised right before the hex is destroyed.</summary>
    public Observable<Unit> OnBeforeHexDestroyAsObservable() => _onBeforeHexDestroy;

    /// <summary>Stores the given tile without copying it.</summary>
    public virtual void SetCoverData(HexCoverData? data)
    {
        OriginalHexCoverData = data;
        TellUpdated();
    }

    /// <summary>Shows another tile in place of the original; null ends that.</summary>
    public virtual void SetCoverDataOverride(HexCoverData? data)
    {
        _override = data;
        TellUpdated();
    }

    public void ResetOverride()
    {
        if (OriginalHexCoverData != null)
            SetCoverDataOverride(null);
    }

    /// <summary>The override becomes the tile itself.</summary>
    public void ApplyCoverDataOverride()
    {
        if (_override == null)
            return;

        OriginalHexCoverData = _override;
        _override = null;
        TellUpdated();
    }

    public void SetHexPlace(HexPlaces place) => _hexPlace.Value = place;

    /// <summary>Tints all covers that it shows.</summary>
    public void SetCoverState(CoverStates state)
    {
        if (HexVisual is not HexVisual visual)
            return;
        foreach (Cover cover in visual.Covers)
            cover.SetCoverState(state);
    }

    /// <summary>The last call before the hex is destroyed.</summary>
    public virtual void OnBeforeDestroy() => _onBeforeHexDestroy.Raise(Unit.Default);

    /// <summary>The unit vector in the world towards the middle of a side of the tile.</summary>
    public Vector3 GetSectorDirection(int side) =>
        Vector3.Transform(HexCoord.GetSectorDirection(side).ConvertToVector3(), Object.Rotation);

    /// <summary>The middle of the triangle at a side of the tile, in the world.</summary>
    public Vector3 GetSectorCenter(int side) => Object.Position + GetSectorDirection(side) / HexCoord.Sqrt3;

    public void SetSectorLevel(CoverElement? element, int level)
    {
        if (element == null || element.Level == level)
            return;

        element.Level = level;
        _onHexCoverDataLevelUpdated.Raise(HexCoverData);
    }

    public void ChangeSectorLevel(CoverElement? element, int delta)
    {
        if (element != null)
            SetSectorLevel(element, Math.Max(0, element.Level + delta));
    }

    public void SetHexLevel(int level)
    {
        if (HexCoverData == null)
            return;

        foreach (CoverElement element in HexCoverData.Elements)
            element.Level = level;
        TellUpdated();
    }

    public void ChangeSectorBiome(BiomeTypes biome, CoverElement? element)
    {
        if (element == null)
            return;

        element.BiomeType = biome;
        TellUpdated();
    }

    /// <summary>A cover wave will run from the tile when it is placed, beginning at a side.</summary>
    public void CreateCoverWave(int sectorIndex)
    {
        if (OriginalHexCoverData == null)
            return;

        OriginalHexCoverData.CreateCoverWave(sectorIndex);
        _onHexCoverDataUpdated.Raise(OriginalHexCoverData);
    }

    public void RemoveCoverWave()
    {
        if (OriginalHexCoverData?.CoverWaveData == null)
            return;

        OriginalHexCoverData.RemoveCoverWave();
        _onHexCoverDataUpdated.Raise(OriginalHexCoverData);
    }

    public void CreateSupplies(HexSuppliesData supplies)
    {
        if (HexCoverData == null)
            return;

        HexCoverData.CreateSupplies(supplies);
        TellUpdated();
    }

    public void SetSuppliesState(SuppliesState state)
    {
        if (HexCoverData?.HexSuppliesData is not { } supplies || supplies.SuppliesState == state)
            return;

        supplies.SuppliesState = state;
        TellUpdated();
    }

    public void RemoveSupplies()
    {
        if (HexCoverData?.HexSuppliesData == null)
            return;

        HexCoverData.RemoveSupplies();
        TellUpdated();
    }

    protected override void OnDestroy()
    {
        _onBeforeHexDestroy.Dispose();
        _onHexCoverDataUpdated.Dispose();
        _onHexCoverDataLevelUpdated.Dispose();
        _hexPlace.Dispose();
        _disposables.Dispose();
    }

    /// <summary>For changes that were written into the tile from outside these operations.</summary>
    protected void TellUpdated() => _onHexCoverDataUpdated.Raise(HexCoverData);
}
