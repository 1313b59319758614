using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Features.Chameleons;

/// <summary>Has the first chameleon placed where it touches the most tiles, and then gives a charge of the chameleon skill.</summary>
public sealed class ChameleonFirstTutorialStep : TutorialStep
{
    private const float FingerDelay = 0.5f;

    [Peer] private TilesHand _tilesHand = null!;
    private HexCoord _target;
    private bool _isPlaced;

    public string FirstMessageLocalizationKey { get; init; } = "tutorial_chameleon_put";
    public string SecondMessageLocalizationKey { get; init; } = "tutorial_chameleon_placed";

    private bool IsNextTileValid => ChameleonManager.HasChameleon(_tilesHand.CurrentTile.Value);

    public override bool CanStartStep() =>
        IsNextTileValid
        && IsPlaying
        && _gridBehaviour.Mode.Value == GridModes.Creating
        && _gridBehaviour.CurrentGameHex.Value == null
        && GetBestChameleonSlot() != null;

    public override void CompleteStep()
    {
        if (!Completed)
            Runtime.Current.World.Require<SkillsManager>().AddCharges(GameResourceTypes.ChameleonBooster, 1, SkillsManager.LessonSource);
        base.CompleteStep();
    }

    protected override void OnInitializeStep()
    {
        // A reward may put another tile before the chameleon.
        StopOn(_tilesHand.CurrentTile.Where(_ => !_isPlaced && !IsNextTileValid));
        StartOn(_tilesHand.CurrentTile);

        // A saved level restores its hand before play begins, and a revive leaves the hand as it is.
        StartOn(_gameManager.OnAfterGameStateChangedAsObservable());
        StartOn(_gridBehaviour.Mode.DelayFrame(1));
        On(_gridBehaviour.CurrentGameHex, _ => UpdateFinger());
        On(_gridBehaviour.OnAfterGameHexPlaced.Where(_ => Started && !_isPlaced), _ => Explain());

        // A player who goes on without dismissing the last message must not stay without the cancel button and the camera.
        CompleteOn(_gridBehaviour.CurrentGameHex.Where(hex => hex != null && _isPlaced));
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _isPlaced = false;
        BoundHex slot = GetBestChameleonSlot()!;
        _target = slot.GridPos;
        SetUiElements(false);
        slot.SetBoundOverrideState(BoundHex.States.Active);
        Switches.SetCancelButton(false);
        BringIntoView(_target);
        Say(FirstMessageLocalizationKey);
        UpdateFinger();
        Switches.SetFocusMovable(false);
    }

    /// <summary>The first of the unclaimed slots that face the most covers. Returns null if every slot is claimed.</summary>
    private BoundHex? GetBestChameleonSlot() => _gridBehaviour.BoundHexes.Values
        .Where(slot => _gridBehaviour.GetGridUser(slot.GridPos) == null)
        .MaxBy(static slot => Enumerable.Range(0, 6).Count(side => slot.GetCover(side, out CoverTypes cover) && cover != CoverTypes.None));

    private void UpdateFinger()
    {
        if (Started && !_isPlaced && _gridBehaviour.CurrentGameHex.Value == null)
            ShowTaps(OverWorld(_target.WorldPosition()), FingerDelay);
        else
            StopTaps();
    }

    private void Explain()
    {
        _isPlaced = true;
        StopTaps();
        Switches.SetSlots(true);
        Say(SecondMessageLocalizationKey, TextBoxPosition.Down, then: CompleteStep);
    }
}
