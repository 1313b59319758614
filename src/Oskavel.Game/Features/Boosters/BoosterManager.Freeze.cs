/*
 * Decides for each tile about to join the hand whether it arrives frozen, from the bonus of the
 * rotation block booster. The level's session restores two values through RestoreFreeze: the fill
 * turn of the last freeze, and whether the last attempt ran at a reduced chance.
 * CheckForRotationDisableBooster reads both to choose the chance and then updates them, so a
 * freeze affects the attempts after it. ExportSaveData writes the same two values under the keys
 * that RestoreFreeze reads.
 */
using System.Globalization;
using Oskavel.Engine.Numerics;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Analytics;
using Oskavel.Game.Core.Collections;
using Oskavel.Game.Flow.Save;

namespace Oskavel.Game.Features.Boosters;

/// <summary>Freezes tiles as they join the hand. The tile after a frozen one is less likely to freeze, and the one after that more.</summary>
public sealed partial class BoosterManager : ISavedWithLevel
{
    /// <summary>No tile freezes up to this fill turn of the hand.</summary>
    private const int RotationDisableStartFromTurn = 3;

    /// <summary>The most frozen tiles in a row.</summary>
    private const int RotationDisableBoosterLastSpawnBlockCount = 2;

    private int _rotationDisableBoosterFillTurnSucceeded;
    private bool _wasLastFreezeAttemptWithReducedChance;

    public static bool RotationBlockChanceDecrease =>
        !QuendleExt.IsQuendleEnabled || QuendleExt.GetQuendleGameConfig().game_feature_rotation_block_decrease > 0;

    /// <summary>
    /// Needs the decrease as well, because only a reduced attempt can be followed by a raised one.
    /// </summary>
    public static bool RotationBlockChanceIncrease =>
        RotationBlockChanceDecrease && (!QuendleExt.IsQuendleEnabled || QuendleExt.GetQuendleGameConfig().game_feature_rotation_block_increase > 0);

    public Dictionary<string, string> ExportSaveData() => new()
    {
        [GameKeys.BoosterManager.RotationDisableBoosterFillTurnSucceeded] = _rotationDisableBoosterFillTurnSucceeded.ToString(CultureInfo.InvariantCulture),
        [GameKeys.BoosterManager.WasLastFreezeAttemptWithReducedChance] = _wasLastFreezeAttemptWithReducedChance ? "1" : "0",
    };

    public void Export(SessionData record) => record.SetCustomData(ExportSaveData());

    private void RestoreFreeze(IReadOnlyDictionary<string, string>? saved)
    {
        _rotationDisableBoosterFillTurnSucceeded = 0;
        // Both values are taken or neither, since together they describe one state.
        if (saved.GetIntValue(GameKeys.BoosterManager.RotationDisableBoosterFillTurnSucceeded, out int fillTurn)
            && saved.GetIntValue(GameKeys.BoosterManager.WasLastFreezeAttemptWithReducedChance, out int wasReduced))
            (_rotationDisableBoosterFillTurnSucceeded, _wasLastFreezeAttemptWithReducedChance) = (fillTurn, wasReduced > 0);
    }

    private void CheckForRotationDisableBooster(HexCoverData tile)
    {
        float baseChance = GetBonusValue<RotationBlockBoosterHandler>() / 100f;
        float chance = baseChance;
        int fillTurn = _tilesHand.FillTurn;
        // With a base of 0.25, the turn after a freeze gets 0.0625 and the attempt after that 0.5;
        // a base of 1 stays 1 in both cases.
        if (fillTurn == _rotationDisableBoosterFillTurnSucceeded + 1 && RotationBlockChanceDecrease)
            chance = baseChance * baseChance;
        else if (_wasLastFreezeAttemptWithReducedChance && RotationBlockChanceIncrease)
            chance = MathF.Sqrt(baseChance);
        // Set before the checks below, so an attempt that they reject still counts as the reduced
        // one.
        _wasLastFreezeAttemptWithReducedChance = chance < baseChance;

        if (baseChance <= 0
            || tile is not { IsSpecial: false, CoverWaveData: null, Elements.Count: > 1 }
            || GlobalRandom.Range(0f, 1f) > chance
            || fillTurn <= RotationDisableStartFromTurn
            || AreNewestTilesFrozen())
            return;

        tile.HexState = HexStates.RotationDisable;
        _rotationDisableBoosterFillTurnSucceeded = fillTurn;
        AnalyticsManager.Instance.TrackTileRotationDisable();
    }

    /// <summary>
    /// Runs before the new tile is in the hand; with fewer than two tiles there the count cannot
    /// reach the limit, so the answer is false.
    /// </summary>
    private bool AreNewestTilesFrozen() =>
        _tilesHand.Tiles.TakeLast(RotationDisableBoosterLastSpawnBlockCount).Count(static tile => tile.HexState == HexStates.RotationDisable)
        == RotationDisableBoosterLastSpawnBlockCount;
}
