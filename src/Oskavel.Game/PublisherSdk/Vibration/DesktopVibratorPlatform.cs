/*
 * Answers for a machine without a vibrator: as IsPhone is false, Haptics counts a request and
 * returns before it would create a backend.
 */
namespace Oskavel.Game.PublisherSdk.Vibration;

/// <summary>A desktop has no vibrator.</summary>
public sealed class DesktopVibratorPlatform : IVibratorPlatform
{
    public bool IsPhone => false;

    public int ApiLevel => 0;

    public bool TryGetDefaultVibrator(out IVibrator? vibrator)
    {
        vibrator = null;
        return false;
    }

    public IVibrator? GetVibratorService() => null;

    public IVibrationEffects LoadEffects() => throw new PlatformNotSupportedException("A desktop has no vibration effects.");

    public void VibrateOnce()
    {
    }
}
