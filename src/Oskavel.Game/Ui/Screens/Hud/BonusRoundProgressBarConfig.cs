using Oskavel.Engine.Numerics;
using Oskavel.Engine.Ui;
using Oskavel.Engine.Ui.Styles;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Scores;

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

    /// <summary>Shows the icon of a kind. A plain icon is tinted, since it is white and lies on a light disc.</summary>
    public void Show(ScoreRewardTypes type, Image image)
    {
        image.Sprite = GetSprite(type);
        image.Enabled = image.Sprite != null;
        image.Color = image.Sprite is { IsPlain: true } ? Theme.Current.BrightAccent : Color.White;
    }

    /// <summary>How a kind of reward is shown: the name of an icon in content/icons.</summary>
    public sealed record BonusTypeConfig(ScoreRewardTypes Type, string Sprite);
}
