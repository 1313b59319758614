using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Ui.Screens.Hud;

public sealed class BonusRoundProgressBarConfig
{
    public List<BonusTypeConfig> BonusConfigs { get; } = [];

    /// <summary>How a kind of reward is shown: the name of an icon in content/icons.</summary>
    public sealed record BonusTypeConfig(ScoreRewardTypes Type, string Sprite);
}
