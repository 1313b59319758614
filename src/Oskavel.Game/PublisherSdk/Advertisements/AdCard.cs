using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Engine.Ui;
using R3;

namespace Oskavel.Game.PublisherSdk.Advertisements;

/// <summary>
/// What the player sees of an advertisement: a card that says that it is simulated. Left alone for its time it counts as
/// watched, closed before that it does not. It reports its result once, also when it is destroyed.
/// </summary>
internal sealed partial class AdCard : Component
{
    private const float Duration = 3f;

    private UiNode _panel = null!;
    private Group _fading = null!;
    private CountdownRing _countdown = null!;
    private Button _closeButton = null!;
    private float _remainingTime = Duration;

    public Action<bool>? Answer { get; set; }

    protected override void OnWake()
    {
        _closeButton.Clicked.Subscribe(_ => Close(isWatched: false));
        _countdown.SetRemainingTime(_remainingTime, Duration);
        _fading.Show(true);
        _panel.LocalScale = new Vector3(0.9f);
        _panel.ScaleTo(1f, 0.3f).Ease(Ease.OutBack).OnRealTime();
    }

    protected override void OnFrame()
    {
        if (Answer == null)
            return; // It fades out.

        _remainingTime -= Runtime.Current.Clock.RealDeltaTime;
        if (_remainingTime > 0)
            _countdown.SetRemainingTime(_remainingTime, Duration);
        else
            Close(isWatched: true);
    }

    protected override void OnDestroy() => Give(isWatched: false);

    private void Close(bool isWatched)
    {
        _fading.Show(false).OnComplete(() => PublisherCanvas.Instance.Close(this));
        Give(isWatched);
    }

    private void Give(bool isWatched)
    {
        Action<bool>? answer = Answer;
        Answer = null;
        answer?.Invoke(isWatched);
    }
}
