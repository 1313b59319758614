namespace Oskavel.Game.Core;

/// <summary>The non-generic view of a switchable manager, for tools.</summary>
public interface IToggleManager : IManager
{
    bool IsEnabled();

    /// <summary>Switches the feature now; with the lock it also starts so from now on, whatever the settings say.</summary>
    void SetEnable(bool isEnabled, bool devLockState);

    /// <summary>The key under which the lock is stored: 0 forces the feature off, anything above forces it on.</summary>
    string GetEnableKey();
}
