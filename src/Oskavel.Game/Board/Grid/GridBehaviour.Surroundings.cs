using System.Numerics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;

namespace Oskavel.Game.Board.Grid;

/// <summary>How far the board reaches, and what lies around it.</summary>
public sealed partial class GridBehaviour
{
    private Bounds _gridBounds;
    private Bounds _additionalBounds;
    private SessionEnvironment? _sessionEnvironment;

    /// <summary>The box around the placed tiles.</summary>
    public Bounds GetGridBounds => _gridBounds;

    /// <summary>The box around the placed tiles and all places that layers have reserved.</summary>
    public Bounds GetFullBounds => _additionalBounds;

    /// <summary>The free slots around the tiles, and what features have laid there.</summary>
    public IEnumerable<HexCoord> PlacesAroundTiles => [.. _boundHexes.Keys, .. _gridUsers.Keys, .. ReservedPlaces];

    /// <summary>Where features have laid something on places without a tile, such as a treasure.</summary>
    public IEnumerable<HexCoord> ReservedPlaces => _gridLayers.SelectMany(static layer => layer.GetReservedPositions());

    private LevelTypeSettings? CurrentLevelSettings => SettingsOf(_gameManager.Session.Value);

    public void BoundsEncapsulate(Vector3 worldPos)
    {
        _gridBounds = _gridBounds.Include(worldPos);
        _additionalBounds = _additionalBounds.Include(worldPos);
        _onBoundsEncapsulated.Raise(_gridBounds);
    }

    private void CalculateAdditionalBoundsSize()
    {
        foreach (IGridLayer layer in _gridLayers)
        {
            foreach (HexCoord reserved in layer.GetReservedPositions())
                _additionalBounds = _additionalBounds.Include(reserved.WorldPosition());
        }
    }

    private LevelTypeSettings? SettingsOf(Session? session) =>
        session == null ? null : _coversManager.Config.GetBiomeConfig(session.Biome.Value)?.GetLevelTypeSettings(session.LevelType);

    private void RebuildEnvironment(Session? session)
    {
        if (_sessionEnvironment.Alive())
            _sessionEnvironment.Object.Destroy();
        _sessionEnvironment = session != null && SettingsOf(session) is { } settings
            ? (settings.EnvironmentPrefab ?? _coversManager.ArtOf(session.Biome.Value)?.Environment)?.Create(Object)
            : null;
    }
}
