using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Flow.Sounds;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>What a cell pays when a tile is placed on it.</summary>
public sealed partial class BoardEffectsController
{
    private const string CurrencyPlacement = "BoardEffect";
    private const string TileCopyPlacement = "board_effects_tile_copy";

    /// <summary>The stars for the matching sides of the pending tile.</summary>
    private int _currentMatchingReward;

    /// <summary>The main count of an effect, or 0 if it has no count.</summary>
    public static int GetEffectAmount(EffectBase effect) => (effect as ICountableBoardEffect)?.GetAmount() ?? 0;

    /// <summary>The stars that the cell under the pending tile adds to those for its matching sides.</summary>
    public int GetAdditionalScore(GameHex tile)
    {
        if (Model.GetHex(tile.GridPos) is not { } hex)
            return 0;

        int factor = hex.Effects.OfType<MultiplyAllEffect>().Aggregate(1, (product, multiplier) => product * multiplier.Amount);
        return hex.Effects.OfType<ScoreAddEffect>().Sum(stars => stars.Amount) * factor + PriceOfMatches() * (factor - 1);
    }

    /// <summary>Pays the effects of a cell and removes the cell.</summary>
    public void CollectEffects(HexCoord hexCoord)
    {
        if (Model.GetHex(hexCoord) is not { } hex)
            return;

        hex.SetState(Hex.States.GatheringEffects);
        hex.SortEffects();
        EffectBase[] effects = [.. hex.Effects];
        int multiplier = 0;
        foreach (EffectBase effect in effects)
        {
            if (effect is MultiplyAllEffect { Amount: int factor })
            {
                multiplier = factor * Math.Max(multiplier, 1);
                foreach (IMultiplyableBoardEffect reward in effects.OfType<IMultiplyableBoardEffect>())
                    reward.Multiply(factor);
            }
            else
            {
                Pay(effect, hexCoord);
            }

            AnalyticsManager.Instance.TrackModifierCollected(GetEffectAmount(effect), effect.EffectType.ToString());
        }

        // The views see the keys leave before the cell goes.
        foreach (KeysForLocksEffect keys in effects.OfType<KeysForLocksEffect>())
            hex.RemoveEffect(keys);
        if (effects.Length > 0)
            SoundManager.Instance.PlaySound(_config.CollectPinSound);

        // The session has paid for the matching sides once already.
        if (_currentMatchingReward > 0 && multiplier > 1)
            _gameManager.AddScoreInWorldPos(hexCoord.WorldPosition(), _currentMatchingReward * (multiplier - 1));
        Model.RemoveHex(hexCoord);
    }

    /// <summary>A new tile like an ordinary one; for any other, a tile with only its main cover.</summary>
    public HexCoverData GetTileCopy(HexCoverData cover) =>
        cover.TileType == CoverRarityTypes.Common ? cover.CopyWithNewId() : GetSolidOfCoverType(cover.GetMainCoverType());

    public HexCoverData GetSolidOfCoverType(CoverTypes coverType)
    {
        BiomeTypes biome = _gameManager.Session.Value?.Biome.Value ?? default;
        return HexCoverData.CreateSolid(biome, CoverRarityTypes.Common, coverType, _coversManager.GetCoverName(biome, coverType, 6, ""));
    }

    private static HexCoverData[] CopiesOf(HexCoverData tile, int count) => [.. Enumerable.Range(0, count).Select(_ => tile.CopyWithNewId())];

    private void PriceMatches(ConnectionResult? result) => _currentMatchingReward = result == null ? 0 : PriceOfMatches();

    private int PriceOfMatches() =>
        _gameManager.Session.Value?.ConnectionRewardCalculator.CalculateConnectionsReward()?.Sum(reward => reward.RewardCount) ?? 0;

    private void Pay(EffectBase effect, HexCoord hexCoord)
    {
        Vector3 position = hexCoord.WorldPosition();
        switch (effect)
        {
            case RewardEffect { Amount: < 1 } or LockWithTurnsEffect or LockWithKeysEffect or BoundBlockEffect:
                break;
            case TilesAddEffect tiles:
                _gameManager.AddTilesInWorldPos(position, tiles.Amount, "TilesAddBoardEffect", connectionsCount: 0);
                break;
            case ScoreAddEffect stars:
                _gameManager.AddScoreInWorldPos(position, stars.Amount);
                break;
            case SoftAddEffect coins:
                _monetizationManager.AddSoftWithMovingPoints(coins.Amount, position, CurrencyPlacement);
                break;
            case HardAddEffect gems:
                _monetizationManager.AddHardWithMovingPoints(gems.Amount, position, CurrencyPlacement);
                break;
            case TileCopyEffect copies:
                if (_grid.GetGameHex(hexCoord)?.OriginalHexCoverData is { } placed)
                    _gameManager.AddTilesInWorldPosToHead(position, CopiesOf(GetTileCopy(placed), copies.Amount), TileCopyPlacement);
                break;
            case CoverTypeAddEffect solids:
                PutIntoHand(CopiesOf(GetSolidOfCoverType(solids.CoverType), solids.Amount));
                break;
            case KeysForLocksEffect keys:
                OnKeyCollected(keys);
                break;
            default:
                Log.Error($"Unhandled boardEffect: {effect.GetType().Name}");
                break;
        }
    }

    /// <summary>The tiles count at once but join the hand after the turn, since a new first tile takes back the one that is being placed.</summary>
    private void PutIntoHand(HexCoverData[] tiles) =>
        _gameManager.BringTilesToHead(tiles, TileCopyPlacement, (collect, collectAll) => _gameManager.RunAfterPlacement(() =>
        {
            collect(tiles.Length);
            collectAll();
        }));
}
