using Oskavel.Engine.Ui;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;

namespace Oskavel.Game.Ui.Screens.Hud;

public sealed class BonusRoundProgressBarConfig
{
    public List<BonusTypeConfig> BonusConfigs { get; } = [];

    /// <summary>Null for a kind without an icon.</summary>
    public Sprite? GetSprite(ScoreRewardTypes type)
    {
        if (BonusConfigs.Find(config => config.Type == type) is { } found)
            return Sprites.Get(found.Sprite);

        GameDebug.LogError($"BonusRoundProgressBar can't find config for reward: {type}");
        return null;
    }

    /// <summary>How a kind of reward is shown: the name of an icon in content/icons.</summary>
    public sealed record BonusTypeConfig(ScoreRewardTypes Type, string Sprite);
}
