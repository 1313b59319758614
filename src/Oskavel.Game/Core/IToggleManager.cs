namespace Oskavel.Game.Core;

/// <summary>A switchable manager as tools see it.</summary>
public interface IToggleManager : IManager
{
    bool IsEnabled();

    /// <summary>Switches the feature now; with the lock it also starts so from now on, whatever the settings say.</summary>
    void SetEnable(bool isEnabled, bool devLockState);

    /// <summary>Where the lock is stored: 0 holds the feature off, anything above on.</summary>
    string GetEnableKey();
}
