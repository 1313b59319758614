using Oskavel.Engine.App;

namespace Oskavel.Game.PublisherSdk.RewardPopup;

/// <summary>Counts seconds of real time down, without the time that the program spends paused.</summary>
internal sealed class RealTimeCountdown
{
    private bool _isPaused;
    private bool _shouldSkipUpdate;

    public float Duration { get; private set; }

    /// <summary>Never below 0.</summary>
    public float RemainingTime { get; private set; }

    public bool IsRunning { get; private set; }

    public void Start(float seconds)
    {
        Stop();
        Duration = RemainingTime = MathF.Max(0, seconds);
        (IsRunning, _isPaused, _shouldSkipUpdate) = (true, false, false);
        Runtime.Current.Events.Paused += OnApplicationPause;
    }

    public void Stop()
    {
        IsRunning = false;
        Runtime.Current.Events.Paused -= OnApplicationPause;
    }

    /// <summary>To be called once a frame. Returns whether the frame was counted.</summary>
    public bool Step()
    {
        if (!IsRunning || _isPaused)
            return false;

        // The first frame after a pause is as long as the pause.
        if (_shouldSkipUpdate)
        {
            _shouldSkipUpdate = false;
            return false;
        }

        RemainingTime = MathF.Max(0, RemainingTime - Runtime.Current.Clock.RealDeltaTime);
        return true;
    }

    private void OnApplicationPause(bool isPaused) => (_isPaused, _shouldSkipUpdate) = (isPaused, !isPaused);
}
