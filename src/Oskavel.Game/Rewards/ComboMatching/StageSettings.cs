namespace Oskavel.Game.Rewards.ComboMatching;

public sealed class StageSettings
{
    /// <summary>The progress that finishes the stage.</summary>
    public int Size { get; set; }

    public MatchThresholdSettings MatchThreshold { get; set; }

    /// <summary>The fails that are forgiven after each success.</summary>
    public int Shield { get; set; }

    /// <summary>Paid when the stage is finished. The meter shows the first.</summary>
    public List<Reward> Rewards { get; set; } = [];
}
