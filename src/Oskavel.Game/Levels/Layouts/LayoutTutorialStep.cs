using Oskavel.Game.Flow.Game;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Levels.Layouts;

/// <summary>A lesson that belongs to certain layouts, and leads the player through one placement.</summary>
public abstract class LayoutTutorialStep : TutorialStep
{
    /// <summary>The layouts in which it runs.</summary>
    public required IReadOnlyList<string> PredefineJsonNamesToStart { get; init; }

    protected bool IsValidSession =>
        IsPlaying
        && _gameManager.Session.Value?.GetCustomData().GetValueOrDefault(GameManager.PredefineKey) is { } layout
        && PredefineJsonNamesToStart.Contains(layout);

    protected override void OnStepStarted()
    {
        base.OnStepStarted();
        _gridBehaviour.CurrentGameHex.WhereNotNull().Take(1).Subscribe(_ =>
        {
            HideBlackout();
            SetPlacementState(isPlacing: true);
        }).AddTo(_runDisposable);
        _gridBehaviour.OnAfterGameHexPlaced.Take(1).Subscribe(_ =>
        {
            SetPlacementState(isPlacing: false);
            OnTilePlaced();
        }).AddTo(_runDisposable);
    }

    /// <summary>Shows the last message, which completes the step.</summary>
    protected abstract void OnTilePlaced();

    private void SetPlacementState(bool isPlacing)
    {
        Switches.SetViewInput(!isPlacing);
        Switches.SetTileRotation(!isPlacing);
        Switches.SetCancelButton(!isPlacing);
    }
}
