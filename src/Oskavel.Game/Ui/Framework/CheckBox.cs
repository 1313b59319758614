/*
 * Clicks and SetState both write one reactive value, and the sprite follows from a subscription to
 * it that lasts from OnStart to OnDestroy.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.Ui.Framework;

/// <summary>Makes a button flip between two states, each with its sprite.</summary>
public sealed class CheckBox : Component
{
    private readonly CompositeDisposable _subscriptions = new();
    private readonly ReactiveValue<bool> _state = new();

    /// <summary>Null means the one on this object.</summary>
    public Button? Button { get; init; }

    public Image? TargetImage { get; init; }
    public Sprite? UnselectedSprite { get; init; }
    public Sprite? SelectedSprite { get; init; }

    public ReadOnlyReactiveValue<bool> State => _state;

    public void SetState(bool value) => _state.Value = value;

    protected override void OnStart()
    {
        // Without a button neither subscription is made, so SetState still changes State but no
        // sprite follows.
        if ((Button ?? Get<Button>()) is not { } button)
            return;

        // Flips the value held at the click: after SetState(true), the next click gives false.
        button.Clicked.Subscribe(_ => SetState(!_state.Value)).AddTo(_subscriptions);
        // Without a TargetImage the assignment is skipped.
        _state.Subscribe(isSelected => TargetImage?.Sprite = isSelected ? SelectedSprite : UnselectedSprite).AddTo(_subscriptions);
    }

    protected override void OnDestroy() => _subscriptions.Dispose();
}
