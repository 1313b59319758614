using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core.Texts;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;
using Oskavel.Game.Levels;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Rewards.Matching.Lessons;

/// <summary>
/// Begins the first level that has matching tiles with two plain tiles and a matching one, and leads the player through placing
/// them. It is completed when the matching tile is put down so that it would pay.
/// </summary>
public sealed class MatchingTileScenarioTutorialStep : MatchingTutorialStep
{
    private const float FingerDelay = 1;

    private CoverTypes _coverType;
    private Vector3 _clickPos;
    private bool _secondPartStarted;

    /// <summary>Gets the base reward.</summary>
    public string FocusOnMatchingTileWithBaseRewardKey { get; init; } = "tutorial_matching_tile";

    public string FocusOnMatchingTileNoBaseRewardKey { get; init; } = "tutorial_matching_tile_no_base";

    /// <summary>The places of the plain tiles, counted from the board's start position. They are neighbours, so that a slot touches both.</summary>
    public (HexCoord First, HexCoord Second) FirstTwoPoses { get; init; } = (HexCoord.Zero, new HexCoord(1, 0));

    /// <summary>From the middle of a slot to the fingertip.</summary>
    public Vector3 HandWorldOffset { get; init; }

    // The player can't confirm the matching tile until it pays, so the placement that is staged must be able to.
    public override bool CanStartStep() =>
        IsPlaying
        && Config.IsMatchingTileModeEnabled
        && _gridBehaviour.GameHexes.Count == 0
        && _matchingRewardManager.CalculateRewardAmount(GuidedSides) > 0
        && _gameManager.Session.Value is { } session
        && IsSessionValid(session);

    protected override void OnInitializeStep()
    {
        StartOn(_gameManager.OnAfterGameStateChangedAsObservable());
        CompleteOn(_matchingRewardManager.RewardResult.Where(static result => result is { RewardAmount: > 0 }));
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _secondPartStarted = false;
        StockHand(_gameManager.Session.Value!);
        Switches.SetCameraFocus(false);
        OfferOnly(FirstTwoPoses.First, "tutorial_matching_first");
        _gridBehaviour.CurrentGameHex.WhereNotNull().Subscribe(HoldPendingTile).AddTo(_runDisposable);
        _gridBehaviour.OnAfterGameHexPlacedAsObservable().Subscribe(_ => StartNextPart()).AddTo(_runDisposable);
        _tilesHand.CurrentTile.Where(IsMatchingTile).Subscribe(_ => FocusOnMatchingTile()).AddTo(_runDisposable);
    }

    protected override void OnStepStopped()
    {
        _gridBehaviour.UpdateAllBoundCells();
        base.OnStepStopped();
    }

    private bool IsSessionValid(Session session) =>
        Config.GetSpawnRanges(session.LevelType).Any(range => session.Id >= range.LevelRange.X)
        && string.IsNullOrWhiteSpace(Runtime.Current.World.Require<LevelsManager>().GetOrCreateLevel(session.LevelType, session.Id)?.Data.PredefineId);

    private void StockHand(Session session)
    {
        _coverType = CoverTypes.None;
        if (session.GenerationRule.GetCoversList() is not [CoverTypes main, CoverTypes other, ..])
            return;

        _coverType = main;
        GeneratorBase generator = _tilesHand.Generator.Generator;
        List<CoverElement> pieces = TileBuilder.CreateElements(generator, session.Biome.Value, [main, main, main, other, other, other]);
        _tilesHand.AddTileToHead(new HexCoverData(session.Biome.Value, CoverRarityTypes.MatchingReward, CoverShapeTypes.Solid, pieces));
        _tilesHand.AddTileToHead(generator.GenerateCommonTileOfType(main));
        _tilesHand.AddTileToHead(generator.GenerateCommonTileOfType(main));
        _tilesHand.TrimTiles();
    }

    private void OfferOnly(HexCoord offset, string instruction)
    {
        HexCoord cell = _gridBehaviour.StartGridPosition + offset;
        _gridBehaviour.ClearAllBoundCells();
        _gridBehaviour.CreateBoundHex(cell, 0, 0);
        _gridBehaviour.GetBoundHex(cell)?.SetBoundOverrideState(BoundHex.States.Active); // A super tile that lies there may ask for another cover.
        _clickPos = cell.WorldPosition();
        _gameManager.SetFocusPosition(_clickPos);
        ShowFinger();
        Say(instruction, TextBoxPosition.Up);
    }

    private void ShowFinger() => ShowTaps(OverWorld(_clickPos + HandWorldOffset), FingerDelay);

    private void HoldPendingTile(GameHex hex)
    {
        // One that the player was given meanwhile may not fit on the only slot, and could not be taken back.
        if (hex.HexCoverData?.TileType == CoverRarityTypes.SuperPart)
        {
            StopStep();
            return;
        }

        Switches.SetCancelButton(false);
        StopTaps();
        if (!IsMatchingTile(hex.HexCoverData))
            return;

        // If it pays as it lies, the step is completed before this is seen.
        Switches.SetConfirmButton(false);
        Say("tutorial_turn", TextBoxPosition.Up);
    }

    private void StartNextPart()
    {
        StopTaps();
        if (!_secondPartStarted)
        {
            _secondPartStarted = true;
            OfferOnly(FirstTwoPoses.Second, "tutorial_matching_second");
        }
        else if (OfferOnlySlotFacing(_coverType) is { } slot)
        {
            _clickPos = slot.GridPos.WorldPosition();
        }
        else
        {
            StopStep();
        }
    }

    private void FocusOnMatchingTile() => ExplainCurrentTile(
        Config.BaseMatchingReward != 0
            ? Localization.Format(FocusOnMatchingTileWithBaseRewardKey, Config.BaseMatchingReward)
            : Localization.LocalizeCode(FocusOnMatchingTileNoBaseRewardKey),
        then: () =>
        {
            HideBlackout();
            ShowFinger();
        });
}
