using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>Builds large things out of several tiles.</summary>
public sealed class SuperTilesManager : Component, IMayBringTiles
{
    private readonly ReactiveValue<bool> _superTileCompletionInProgress = new();
    private readonly ReactiveValue<bool> _isPlacingAllowed = new();
    private readonly EventStream<HexCoord> _onHexCoverDataOverride = new();
    private readonly EventStream<IReadOnlyCollection<HexCoord>> _onSuperTileMovedBordersToUpdate = new();

    /// <summary>One is finished and its rewards are still being paid.</summary>
    public ReadOnlyReactiveValue<bool> SuperTileCompletionInProgress => _superTileCompletionInProgress;

    ReadOnlyReactiveValue<bool> IMayBringTiles.IsBusy => SuperTileCompletionInProgress;

    /// <summary>The chosen blueprint fits where it lies now.</summary>
    public ReadOnlyReactiveValue<bool> IsPlacingAllowed => _isPlacingAllowed;

    /// <summary>A place shows other covers than its tile has, or its own again.</summary>
    public Observable<HexCoord> OnHexCoverDataOverride() => _onHexCoverDataOverride;

    /// <summary>The places that a super tile has left or come to.</summary>
    public Observable<IReadOnlyCollection<HexCoord>> OnSuperTileMovedBordersToUpdate() => _onSuperTileMovedBordersToUpdate;

    /// <summary>There is one that the player could build next.</summary>
    public bool IsNexSuperTileCanBeSpawn() => false;

    /// <summary>Gives the player a super-part tile as the next tile.</summary>
    public void AddSuperTileToHand(string placement)
    {
    }

    /// <summary>Takes note of whether a blueprint is chosen for the tile.</summary>
    public void UpdateSchemeChosenState(HexCoverData tile)
    {
    }

    /// <summary>Lays the blueprint that the player has chosen around the tile that is being placed.</summary>
    public void CreateSuperTileSchemeOnCurrentGameHex()
    {
    }
}
