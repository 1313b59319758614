/*
 * Shows the button at once in an endless land, and in other levels only when play goes on after
 * completion. Follow decides this anew for each session, and a click runs OfferAsync.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Screens.Hud;
using R3;

namespace Oskavel.Game.Levels.Endless;

/// <summary>Offers more tiles for an advertisement where play has no end: in an endless land, and in a level that is won.</summary>
public sealed class AddTilesButton : SessionFollower
{
    [Peer] private TutorialController _tutorialController = null!;

    public required SceneObject Root { get; init; }

    public required Button Button { get; init; }

    protected override void OnWake()
    {
        Root.SetActive(false);
        Button.Clicked.Subscribe(_ => TaskUtils.AvoidUnobserved(OfferAsync())).AddTo(_compositeDisposable);
    }

    protected override void Follow(Session? session)
    {
        Root.SetActive(session is { LevelType: LevelTypes.Endless });
        // The "or" belongs to the pattern, so IsComplete is required in both states. Nothing here
        // hides the button again until the next Follow.
        session?.State.Where(state => state is Session.States.Game or Session.States.Continued && session.IsComplete.Value)
            .Subscribe(_ => Root.SetActive(true))
            .AddTo(_sessionCompositeDisposable);
    }

    private async Task OfferAsync()
    {
        if (_tutorialController.CurrentStep.Value != null)
            return;

        // Blocks a second click while an offer is pending; the finally block unblocks the button
        // even if the offer throws.
        Button.IsInteractable = false;
        try
        {
            await _gameManager.OfferTiles();
        }
        finally
        {
            Button.IsInteractable = true;
        }
    }
}
