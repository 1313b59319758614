/*
 * Shows a group of view buttons only while the player's setting asks for them and the input allows
 * that kind of movement. A subclass names the second condition through GetEnablingProperty and
 * passes the movement on to the camera controller. Hide and Restore play one optional animation
 * forwards and backwards, apart from that condition.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Shell;
using R3;

namespace Oskavel.Game.Ui.Screens.Hud.Controls;

/// <summary>Buttons that move the view, for those who want them.</summary>
public abstract class CameraControlUIBase : Component
{
    protected readonly CompositeDisposable _compositeDisposable = new();

    [Peer] protected InputManager _inputManager = null!;

    [Peer] protected CameraController _cameraController = null!;

    public required SceneObject VisualRoot { get; init; }

    public AuthoredTween? HideAnimation { get; init; }

    public virtual void Hide() => HideAnimation?.Restart();

    public virtual void Restore() => HideAnimation?.PlayBackwards();

    protected override void OnStart()
    {
        var visibility = VisualRoot.Add<Group>();
        Observable<bool> isShown = GameModel.GetBoolParam(GameKeys.ControlsButtonsEnabled, false)
            .CombineLatest(GetEnablingProperty(), static (isWanted, isPossible) => isWanted && isPossible);
        isShown.Take(1).Subscribe(VisualRoot.SetActive); // At first they come with the whole screen.
        // Each subscription gets the current value first. This one skips it, as the line above has
        // already applied it without a transition; that one ends by itself after one value.
        isShown.Skip(1).Subscribe(shown => visibility.Show(shown)).AddTo(_compositeDisposable);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    /// <summary>Whether the view can be moved this way now.</summary>
    protected abstract ReadOnlyReactiveValue<bool> GetEnablingProperty();
}
