namespace Oskavel.Game.Generation;

/// <summary>How the mark of a cover wave is saved.</summary>
public sealed class CoverWaveData
{
    public int Origin { get; set; }
}
