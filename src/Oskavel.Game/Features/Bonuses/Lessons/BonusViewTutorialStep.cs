using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Features.Bonuses.Views;
using Oskavel.Game.Features.Boosters;
using Oskavel.Game.Features.Boosters.Views;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Features.Bonuses.Lessons;

/// <summary>Points to the button that lists the boosters, after the first one was picked.</summary>
public sealed class BonusViewTutorialStep : TutorialStep
{
    /// <summary>Long enough for the picture of the pick to reach the button.</summary>
    private static readonly TimeSpan StartDelay = TimeSpan.FromSeconds(1);

    [Peer] private BoosterManager _boosterManager = null!;
    private bool _hasChosen;

    public string StepMessageText { get; init; } = "tutorial_bonus_view";

    /// <summary>The step completes by itself after so many turns.</summary>
    public int CompleteAfterTurnsCount { get; init; } = 2;

    public string BonusViewButtonId { get; init; } = BonusViewButton.TargetId;

    public float BlackOutSize { get; init; } = 0.12f;

    /// <summary>While the player places a great building, its card takes the room.</summary>
    private bool IsButtonHidden => _gridBehaviour.CurrentGameHex.Value?.HexCoverData?.SuperTileHexData != null;

    public override bool CanStartStep() => IsPlaying && _hasChosen && _boosterManager.ActiveBoosters.Count > 0 && !IsButtonHidden;

    protected override void OnInitializeStep()
    {
        On(_gameManager.Session, _ => _hasChosen = false);
        On(PopupManager.OnPopupClosed.Where(static view => view is BonusSelectionPopupBase choice && HasLastingPick(choice)).Delay(StartDelay), _ =>
        {
            _hasChosen = true;
            TryToStartStep();
        });
        StartOn(_gridBehaviour.CurrentGameHex.Where(static hex => hex == null).Delay(StartDelay));
        CompleteOn(_gridBehaviour.CurrentGameHex.Where(_ => IsButtonHidden));
        CompleteOn(PopupManager.OnPopupOpened.Where(static view => view is BonusViewPopupBase));
    }

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _uiManager.SetBonusViewIsVisible(true);
        if (_uiManager.GetUiTarget(BonusViewButtonId) is not { } button)
        {
            CompleteStep();
            return;
        }

        _gameManager.Session.Value?.Turn.Skip(CompleteAfterTurnsCount).Subscribe(_ => CompleteStep()).AddTo(_runDisposable);
        Func<Vector3> place = Over(button.GetButtonUiWorldPos);
        Highlight(place, BlackOutSize);
        Say(StepMessageText, then: () =>
        {
            ShowTaps(place);
            HideBlackout();
        });
    }

    /// <summary>Whether a gift was picked that the button lists. A rule of the level may be listed there without one.</summary>
    private static bool HasLastingPick(BonusSelectionPopupBase choice) =>
        choice.Result!.BonusIds.Any(index => choice.GetCurrentBonuses()[index] is Booster { HasUi: true });
}
