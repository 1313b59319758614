namespace Oskavel.Engine.Storage;

/// <summary>Why <see cref="Preferences"/> can't be stored.</summary>
public enum PreferencesFault
{
    /// <summary>The disk takes nothing more, or fails in another way.</summary>
    Disk,

    /// <summary>Another program has locked the file.</summary>
    InUse,

    /// <summary>The file or its folder can't be opened for writing.</summary>
    Protected,
}
