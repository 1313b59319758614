using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Features.SuperTiles.Blueprints;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>
/// Where a blueprint lies and how far it is filled. A local hex is a hex of the blueprint less the rotation origin, so local (0, 0)
/// always lies on <see cref="Origin"/>; a world hex is a place on the board. All collections keep the authored order.
/// </summary>
public sealed class SuperTileModel
{
    private readonly Dictionary<HexCoord, CoverTypes> _hexCoverTypes = [];
    private readonly Dictionary<HexCoord, SuperTileHexStates> _hexStates = [];
    private readonly Dictionary<HexCoord, HexCoord> _hexWorldCoords = [];
    private readonly ReactiveValue<bool> _isCompleted = new();

    public SuperTileModel(string id, SuperTileConfig blueprint, HexCoord origin, int sextantRotation, HexCoord rotationOrigin)
    {
        (ID, Name, Origin, RotationOrigin) = (id, blueprint.UniqId, origin, rotationOrigin);
        foreach (HexSingleCoverType hex in blueprint.HexScheme)
            _hexCoverTypes[hex.HexCoord - rotationOrigin] = hex.CoverType;
        LocalReservedArea = [.. blueprint.ReservedHexCoords.Select(hex => hex - rotationOrigin)];
        LocalConnections = [.. blueprint.Connections.Select(hex => hex - rotationOrigin)];
        SetSextantRotation(sextantRotation);
    }

    /// <summary>Identifies this one super tile, also across saves.</summary>
    public string ID { get; }

    /// <summary>The id of its blueprint.</summary>
    public string Name { get; }

    /// <summary>The place of its super-part tile.</summary>
    public HexCoord Origin { get; }

    /// <summary>The hex of the blueprint that lies on the origin.</summary>
    public HexCoord RotationOrigin { get; }

    public int SextantRotation { get; private set; }

    /// <summary>Its super-part tile has been confirmed.</summary>
    public bool IsPlaced { get; private set; }

    /// <summary>Becomes false again when one of its tiles is erased.</summary>
    public ReadOnlyReactiveValue<bool> IsCompleted => _isCompleted;

    public IReadOnlyCollection<HexCoord> LocalArea => _hexCoverTypes.Keys;
    public IReadOnlyCollection<HexCoord> WorldArea => _hexWorldCoords.Values;
    public IReadOnlyList<HexCoord> LocalReservedArea { get; }
    public IEnumerable<HexCoord> WorldReservedArea => LocalReservedArea.Select(ToWorld);
    public IReadOnlyList<HexCoord> LocalConnections { get; }

    /// <summary>By local hex.</summary>
    public IReadOnlyDictionary<HexCoord, CoverTypes> HexCoverTypes => _hexCoverTypes;

    /// <summary>By local hex; empty until the first update.</summary>
    public IReadOnlyDictionary<HexCoord, SuperTileHexStates> HexStates => _hexStates;

    /// <summary>By local hex.</summary>
    public IReadOnlyDictionary<HexCoord, HexCoord> HexWorldCoords => _hexWorldCoords;

    public bool GetLocalHexCoord(HexCoord world, out HexCoord local)
    {
        HexCoord candidate = (world - Origin).SextantRotation(-SextantRotation);
        bool isInside = _hexCoverTypes.ContainsKey(candidate);
        local = isInside ? candidate : HexCoord.Zero;
        return isInside;
    }

    public CoverTypes GetLocalHexCoverType(HexCoord local) => _hexCoverTypes.GetValueOrDefault(local);

    public CoverTypes GetWorldHexCoverType(HexCoord world) => GetLocalHexCoord(world, out HexCoord local) ? _hexCoverTypes[local] : CoverTypes.None;

    public SuperTileHexStates GetLocalHexState(HexCoord local) => _hexStates.GetValueOrDefault(local);

    public bool IsAreaContainWorldHexCoord(HexCoord world) => GetLocalHexCoord(world, out _);

    public int CountHexes(SuperTileHexStates state) => _hexStates.Values.Count(other => other == state);

    /// <summary>Success when every hex is; else Forbidden or Busy when any hex is; else Empty.</summary>
    public SuperTileHexStates GetMainHexState()
    {
        if (_hexStates.Count > 0 && CountHexes(SuperTileHexStates.Success) == _hexStates.Count)
            return SuperTileHexStates.Success;
        if (_hexStates.ContainsValue(SuperTileHexStates.Forbidden))
            return SuperTileHexStates.Forbidden;
        return _hexStates.ContainsValue(SuperTileHexStates.Busy) ? SuperTileHexStates.Busy : SuperTileHexStates.Empty;
    }

    public bool IsAllHexEmpty() => CountHexes(SuperTileHexStates.Empty) == _hexStates.Count;

    /// <summary>Where the blueprint's own (0, 0) lies.</summary>
    public Vector3 GetOriginWorldPosition() => ToWorld(HexCoord.Zero - RotationOrigin).WorldPosition();

    public Vector3 GetCenterWorldPos() => HexCoordExt.MiddleOf(WorldArea);

    /// <summary>The position of its first empty hex.</summary>
    public bool GetFreeWorldPos(out Vector3 position)
    {
        foreach ((HexCoord local, SuperTileHexStates state) in _hexStates)
        {
            if (state != SuperTileHexStates.Empty)
                continue;
            position = ToWorld(local).WorldPosition();
            return true;
        }

        position = default;
        return false;
    }

    internal void SetHexState(HexCoord local, SuperTileHexStates state) => _hexStates[local] = state;

    internal void SetSextantRotation(int sextantRotation)
    {
        SextantRotation = sextantRotation;
        foreach (HexCoord local in LocalArea)
            _hexWorldCoords[local] = ToWorld(local);
    }

    internal void SetCompleted(bool isCompleted) => _isCompleted.Value = isCompleted;

    internal void PlaceOnField() => IsPlaced = true;

    private HexCoord ToWorld(HexCoord local) => GridExt.LocalToWorld(local, Origin, SextantRotation);
}
