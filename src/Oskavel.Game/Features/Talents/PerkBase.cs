using Oskavel.Engine.Streams;
using Oskavel.Game.Core;
using Oskavel.Game.Core.Texts;

namespace Oskavel.Game.Features.Talents;

/// <summary>One permanent upgrade, as far as the player has bought it. Players read "talent".</summary>
public abstract class PerkBase(PerkConfigBase config)
{
    /// <summary>The stored level; 0 until the first is bought.</summary>
    public ReadOnlyReactiveValue<int> Level { get; } = GameModel.GetIntParam(config.GetPerkType().ToSaveKey(), 0);

    public int MaxLevel => Config.MaxLevel;

    public bool IsUnlocked => GameModel.IsUnlocked(Config.UnlockKey);

    public PerkConfigBase Config { get; } = config;

    public PerkTypes GetPerkType() => Config.GetPerkType();

    /// <summary>What it does at its present level.</summary>
    public abstract string GetLocalizedDescription();

    /// <summary>What the next level adds, as a number without a sign.</summary>
    public abstract string GetLocalizedUpgradeEffect();

    /// <summary>What stands beside the coins when the perk pays in a level.</summary>
    public virtual string GetPerkTriggeredUiText() => "";

    public bool CanBeUpgraded() => Level.Value < MaxLevel;

    /// <summary>Does nothing at the highest level.</summary>
    public void IncreaseLevel()
    {
        if (CanBeUpgraded())
            GameModel.CountUp(GetPerkType().ToSaveKey());
    }

    protected static int ToPercent(float fraction) => (int)MathF.Round(fraction * 100);

    protected string Describe(params object[] values) => Localization.Format(Config.InfoKeyCombined, values);
}
