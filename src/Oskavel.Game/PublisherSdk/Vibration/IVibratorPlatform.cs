namespace Oskavel.Game.PublisherSdk.Vibration;

/// <summary>The system's way to its vibrator. Any call, here and on what it returns, may throw. The caller disposes what it gets.</summary>
public interface IVibratorPlatform
{
    bool IsPhone { get; }

    /// <summary>The Android API level.</summary>
    int ApiLevel { get; }

    /// <summary>Returns false when the system has no vibrator manager. A manager may still answer null.</summary>
    bool TryGetDefaultVibrator(out IVibrator? vibrator);

    /// <summary>The older way to the vibrator; null when there is no such service.</summary>
    IVibrator? GetVibratorService();

    IVibrationEffects LoadEffects();

    /// <summary>One plain vibration, which needs no <see cref="IVibrator"/>.</summary>
    void VibrateOnce();
}
