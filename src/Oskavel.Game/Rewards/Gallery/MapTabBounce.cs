/*
 * Runs an idle countdown while the menu shows the gallery and the player's progress is below the
 * configured level. Each change of the menu's state drops the old subscriptions and timer before
 * new ones are made. Input, popups and lessons then stop or restart the countdown, and its end
 * switches on the bounce.
 */
using Oskavel.Engine.App;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Levels;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Rewards.Gallery;

/// <summary>Makes the map's tab bounce when a new player sits idle in the gallery.</summary>
internal sealed class MapTabBounce : IDisposable
{
    private const float IdleSeconds = 5;

    private readonly MainMenuManager _menu = Runtime.Current.World.Require<MainMenuManager>();
    private readonly TutorialController _lessons = Runtime.Current.World.Require<TutorialController>();
    private readonly CompositeDisposable _whileInGallery = new();
    private readonly IDisposable _menuStates;
    private IDisposable? _timer;

    /// <summary>
    /// The state replays its current value to a new subscriber, so a gallery that is already open
    /// is followed at once.
    /// </summary>
    public MapTabBounce() => _menuStates = _menu.State.Subscribe(FollowMenu);

    public void Dispose()
    {
        _menuStates.Dispose();
        _whileInGallery.Dispose();
        Stop();
    }

    private void FollowMenu(MainMenuStates state)
    {
        _whileInGallery.Clear();
        Stop();
        if (state != MainMenuStates.Gallery || GameModel.Progress >= QuendleExt.GetQuendleGameConfig().advanced_gallery_map_button_bounce_max_level)
            return;

        InputManager input = Runtime.Current.World.Require<InputManager>();
        // A press only stops the countdown; it begins again on release, so holding a card or
        // dragging the list for long doesn't count as idling.
        Observable.Merge(input.OnPointerDown, PopupManager.OnPopupOpened.AsUnitObservable(), _lessons.OnStepEnterAsObservable().AsUnitObservable())
            .Subscribe(_ => Stop())
            .AddTo(_whileInGallery);
        Observable.Merge(input.OnPointerUp, PopupManager.OnPopupClosed.AsUnitObservable(), _lessons.OnStepExitAsObservable().AsUnitObservable())
            .Subscribe(_ => Restart())
            .AddTo(_whileInGallery);
        Restart();
    }

    private void Restart()
    {
        Stop();
        // The lesson is looked up when the time is up, not when the countdown starts, so a lesson
        // running at that moment keeps the tab still.
        _timer = Runtime.Current.Timers.After(IdleSeconds, () => _menu.SetMapButtonBounce(_lessons.CurrentStep.Value == null));
    }

    private void Stop()
    {
        _timer?.Dispose();
        _menu.SetMapButtonBounce(false);
    }
}
