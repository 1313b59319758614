namespace Oskavel.Game.DevTools.Tools.Autoplay;

public sealed class AutoPlayConfig
{
    /// <summary>The least number of turns between two uses of skills.</summary>
    public int SkillUseInterval { get; set; } = 10;

    /// <summary>Skills without charges are recharged on turns that are a multiple of this; below 1, never.</summary>
    public int SkillRechargeInterval { get; set; } = 10;

    /// <summary>How long the bot leaves each message of a lesson on the screen, in seconds.</summary>
    public float ReadingTime { get; set; } = 0.5f;

    public bool IsRechargeTurn(int turn) => SkillRechargeInterval >= 1 && turn % SkillRechargeInterval == 0;
}
