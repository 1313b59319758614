namespace Oskavel.Game.Flow.Save;

/// <summary>Something that completing a level opens.</summary>
public abstract record BaseUnlock
{
    public abstract UnlockType GetUnlockType();
}
