using System.Numerics;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Boosters.Views;
using Oskavel.Game.Features.CoverWaves;
using Oskavel.Game.Features.Production;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using R3;

namespace Oskavel.Game.Features.Boosters;

/// <summary>What boosters pay by themselves when something happens on the board, and the triggers that tell the player of it.</summary>
public sealed partial class BoosterManager : ISessionAdditionalScoreProvider
{
    private const int AllSides = 6;

    private readonly EventStream<TriggerBonusData> _onBoosterTriggered = new();
    private readonly Dictionary<CoverWave, (BaseBoosterHandler Handler, int Coins)> _waveBonuses = [];

    /// <summary>A booster has acted, or would act for the pending tile. Not raised while resources are collected silently.</summary>
    public Observable<TriggerBonusData> OnBoosterTriggered => _onBoosterTriggered;

    public int GetAdditionalScore(GameHex tile) => GetTileHandler(tile)?.GetBonus() ?? 0;

    private void AddTriggerBonusData(BaseBoosterHandler handler, SessionResourceTypes resource, int amount)
    {
        if (_session != null && !_gameManager.SilentResourcesCollect)
            _onBoosterTriggered.Raise(new TriggerBonusData(_session.Biome.Value, handler, resource, amount));
    }

    /// <summary>Shows the trigger of a booster that pays its whole bonus, and returns the bonus; 0 without a booster.</summary>
    private int Trigger(BaseBoosterHandler? handler, SessionResourceTypes resource)
    {
        if (handler?.GetBonus() is not (> 0 and int bonus))
            return 0;

        AddTriggerBonusData(handler, resource, bonus);
        return bonus;
    }

    /// <summary>The tiles fly from the boosters' button, or from the middle of the screen while that is hidden.</summary>
    private void PayTiles(BaseBoosterHandler? handler, string placement)
    {
        if (Trigger(handler, SessionResourceTypes.Tiles) is not (> 0 and int tiles))
            return;

        Vector2 start = _uiManager.GetUiTarget(BonusViewButton.TargetId) is { } button && button.GetRectTransform().IsActive
            ? _uiManager.UiWorldPosToViewPortPos(button.GetButtonUiWorldPos())
            : new Vector2(0.5f);
        _gameManager.AddTilesInViewportPos(start, tiles, placement);
    }

    /// <summary>The coins are booked when the wave starts, as the wave's own are, because a running wave is not saved.</summary>
    private void BookCoverWaveBonus(CoverWave wave)
    {
        if (GetBonusHandler<CoverWaveRewardBoosterHandler>() is not { } handler || handler.GetBonus() < 1)
            return;

        int coins = Math.Max(1, (int)(handler.GetValue() * 100 * wave.RewardTotal / 100));
        _waveBonuses.Add(wave, (handler, coins));
        GameModel.ChangeMovingGameResource(GameResourceTypes.Soft, coins);
    }

    private void CheckCoverWaveBonus(CoverWave wave)
    {
        if (!_waveBonuses.Remove(wave, out var booked))
            return;

        (BaseBoosterHandler handler, int coins) = booked;
        GameModel.ChangeMovingGameResource(GameResourceTypes.Soft, -coins);
        AddTriggerBonusData(handler, SessionResourceTypes.Soft, coins);
        _monetizationManager.AddSoftWithMovingPoints(coins, wave.GridPos.WorldPosition(), "cover_wave_bonus_booster");
    }

    private void CheckTilePlaceBonus(GameHex hex)
    {
        if (_gameManager.GameState.Value != GameStates.Game || hex.HexCoverData is not { } tile)
            return;

        if (tile is { TileType: CoverRarityTypes.Common, Elements.Count: 1 }
            && GetBonusHandler<SolidTilePlaceModificatorBoosterHandler>(tile.GetMainCoverType()) is { } thrower)
            AddTriggerBonusData(thrower, SessionResourceTypes.Stars, amount: 0);

        if (Trigger(GetTileHandler(hex), SessionResourceTypes.Stars) is > 0 and int stars)
            _gameManager.AddScoreInWorldPos(hex.WorldPos, stars);
    }

    /// <summary>The booster that pays stars for the kind of a tile.</summary>
    private BaseBoosterHandler? GetTileHandler(GameHex hex) => hex.HexCoverData?.TileType switch
    {
        CoverRarityTypes.SuperPart => GetBonusHandler<FactoryRewardBoosterHandler>(),
        CoverRarityTypes.Unique => GetBonusHandler<FeaturedRewardBoosterHandler>(),
        _ => null,
    };

    private void CheckProductionSimpleBonus(ProductionSimple? production)
    {
        if (production != null
            && Trigger(GetBonusHandler<ProductionSimpleRewardBoosterHandler>(production.CoverType), SessionResourceTypes.Tiles) is > 0 and int tiles)
            _gameManager.AddTilesInWorldPos(production.WorldPos, tiles, "factory_bonus_reward", connectionsCount: 0);
    }

    private void CheckForSuperTilesCompleteTilesRewardBonus() =>
        PayTiles(GetBonusHandler<SuperTileCompleteTilesRewardBoosterHandler>(), "super_tiles_bonus_reward");

    private void PreviewMatchingRewardBonus(ConnectionResult? preview)
    {
        if (GetBonusHandler<MatchingRewardBoosterHandler>() is { } handler && preview?.MatchingCount == AllSides)
            Trigger(handler, SessionResourceTypes.Tiles);
    }

    /// <summary>Pays for a match on all sides. The boosted stars of the edges are paid by the session, and only summed up here.</summary>
    private void CheckTileConnectionBonuses(Session session, ConnectionResult result)
    {
        if (_activeBoosters.Count == 0)
            return;

        if (result.MatchingCount == AllSides)
            PayTiles(GetBonusHandler<MatchingRewardBoosterHandler>(), "matching_reward_tiles_bonus_reward");

        List<(BaseBoosterHandler Handler, SessionResourceTypes Resource, int Amount)> shares = [];
        foreach (HexConnection connection in result.HexConnections)
        {
            if (CheckForSuperTileRewardBonus(connection) is > 0 and int stars)
                shares.Add((GetBonusHandler<SuperTileRewardBoosterHandler>()!, SessionResourceTypes.Stars, stars));
            if (session.ConnectionRewardCalculator.CalculateBonusConnectionReward(connection) is (_, > 0 and int count, var resource))
                shares.Add((GetBonusHandler<StarRewardBoosterHandler>(connection.ConnectionType)!, resource, count));
        }

        foreach (var ofBooster in shares.GroupBy(static share => share.Handler))
            AddTriggerBonusData(ofBooster.Key, ofBooster.First().Resource, ofBooster.Sum(static share => share.Amount));
    }
}
