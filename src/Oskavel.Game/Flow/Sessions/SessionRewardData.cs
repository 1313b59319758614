namespace Oskavel.Game.Flow.Sessions;

/// <summary>What a level pays when it is won.</summary>
public sealed class SessionRewardData
{
    public int Soft { get; set; }
    public int Hard { get; set; }
}
