namespace Oskavel.Game.Features.BoardEffects.Throwing;

/// <summary>Effects that are thrown together.</summary>
public interface IThrownLayout
{
    SaveData? Data { get; }

    /// <summary>Its cells keep their places to each other; otherwise each falls where there is room.</summary>
    bool LockScheme { get; }
}
