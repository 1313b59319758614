namespace Oskavel.Game.Flow.Save;

public sealed class SaveManagerConfig
{
    /// <summary>Levels are stored compressed. Both forms are read.</summary>
    public bool UseCompression { get; set; } = true;
}
