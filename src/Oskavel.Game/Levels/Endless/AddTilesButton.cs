using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Reactive;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Popups;
using Oskavel.Game.Ui.Screens.Hud;
using Oskavel.Game.Ui.Screens.Offers;
using R3;

namespace Oskavel.Game.Levels.Endless;

/// <summary>Offers more tiles for an advertisement where play has no end: in an endless land, and in a level that is won.</summary>
public sealed class AddTilesButton : SessionFollower
{
    [Peer] private PopupManager _popupManager = null!;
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
        session?.State.Where(state => state is Session.States.Game or Session.States.Continued && session.IsComplete.Value)
            .Subscribe(_ => Root.SetActive(true))
            .AddTo(_sessionCompositeDisposable);
    }

    private async Task OfferAsync()
    {
        if (_tutorialController.CurrentStep.Value != null)
            return;

        Session? session = _gameManager.Session.Value;
        Button.IsInteractable = false;
        try
        {
            int tiles = _gameManager.Config.GetLevelEndTilesCount(0);
            bool isEarned = await _popupManager.OpenWithDataAndResult<TilesAddPopup, int, bool>(tiles)!.AsOverlay().WaitForResult();
            if (!isEarned)
                return;

            _gameManager.AddTilesInViewportPos(new Vector2(0.5f), tiles, "tiles_reward");
            session?.IncreaseContinuesCount();
        }
        finally
        {
            Button.IsInteractable = true;
        }
    }
}
