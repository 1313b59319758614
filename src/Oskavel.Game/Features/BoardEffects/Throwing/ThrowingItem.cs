namespace Oskavel.Game.Features.BoardEffects.Throwing;

/// <summary>What one landmark or one super tile throws. An item without cells keeps it from throwing a fallback.</summary>
public sealed class ThrowingItem : IThrownLayout
{
    /// <summary>The unlock key of the landmark, or the id of the super tile.</summary>
    public string Id { get; set; } = "";

    public SaveData? Data { get; set; } = new();

    public bool LockScheme { get; set; }

    public override string ToString() => $"{Id} - {Data}";
}
