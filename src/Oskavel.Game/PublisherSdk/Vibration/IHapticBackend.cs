namespace Oskavel.Game.PublisherSdk.Vibration;

/// <summary>Plays patterns on one kind of device.</summary>
public interface IHapticBackend
{
    bool IsSupported { get; }

    /// <summary>Called before the first pattern, and again after every <see cref="Release"/>.</summary>
    void Prepare();

    void Play(HapticPattern pattern);

    /// <summary>Stops the vibration and gives the device back.</summary>
    void Release();
}
