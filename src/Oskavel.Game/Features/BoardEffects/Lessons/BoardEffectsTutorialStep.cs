using System.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Features.BoardEffects.Kinds;
using Oskavel.Game.Tutorial;
using Oskavel.Game.Tutorial.Overlays;
using R3;

namespace Oskavel.Game.Features.BoardEffects.Lessons;

/// <summary>A lesson that holds the camera on one point of the board and shows one message about it.</summary>
/// <param name="messageText">The code of the message.</param>
public abstract class BoardEffectsTutorialStep(string messageText) : TutorialStep
{
    [Peer] private BoardEffectsManager _boardEffectsManager = null!;

    /// <summary>The pause between the start and the camera's move, in seconds.</summary>
    public float FocusDelay { get; init; } = 0.5f;

    /// <summary>Seconds before the message can be dismissed.</summary>
    public float CloseMessageDelay { get; init; } = 2;

    /// <summary>The side of the blackout's hole, in <see cref="TutorialLayer.Unit"/>s. With null the step has no blackout.</summary>
    public float? FocusSize { get; init; }

    protected virtual float DelayBetweenFocusAndMessage => 1;

    /// <summary>The cells with effects; empty while the feature is off.</summary>
    protected IEnumerable<Hex> Hexes => _boardEffectsManager.Controller.Value?.Model.Hexes.Values ?? [];

    public sealed override bool CanStartStep() => IsPlaying && FindPoint() != null;

    /// <summary>The point of the board to show; null while the lesson has nothing to show.</summary>
    protected abstract Vector3? FindPoint();

    /// <summary>Where the camera looks while the point is shown.</summary>
    protected virtual Vector3 FindFocus(Vector3 point) => point;

    protected sealed override void OnStepStarted()
    {
        base.OnStepStarted();
        Show(FindPoint()!.Value);
    }

    protected virtual void Show(Vector3 point)
    {
        SetUiElements(false);
        After(FocusDelay, () => FocusAndExplain(point));
    }

    protected void FocusAndExplain(Vector3 point)
    {
        _gameManager.SetFocusPosition(FindFocus(point));
        Switches.SetFocusMovable(false);
        After(DelayBetweenFocusAndMessage, () =>
        {
            if (FocusSize is { } size)
                Highlight(OverWorld(point), size);
            Say(messageText, TextBoxPosition.Bottom, CompleteStep, CloseMessageDelay); // Higher up it would cover the board.
        });
    }

    /// <summary>Follows a stream of the model, also when the feature gets a new model.</summary>
    protected Observable<T> FromModel<T>(Func<Model, Observable<T>> stream) =>
        _boardEffectsManager.Controller.Select(controller => controller == null ? Observable.Empty<T>() : stream(controller.Model)).Switch();

    /// <summary>The effects of one class that are removed from cells, such as collected keys and opened flags.</summary>
    protected Observable<T> Removed<T>()
        where T : EffectBase => FromModel(static model => model.OnHexCreatedAsObservable()
            .SelectMany(cell => model.GetHex(cell)!.OnEffectRemovedAsObservable().TakeUntil(model.OnClearAsObservable()))
            .OfType<EffectBase, T>());
}
