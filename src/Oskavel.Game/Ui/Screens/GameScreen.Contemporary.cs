using Oskavel.Engine.Ui;
using Oskavel.Game.Ui.Framework.Hud;
using Oskavel.Game.Ui.Screens.Hud;

namespace Oskavel.Game.Ui.Screens;

/// <summary>The counters of the Contemporary skin: long bars that begin or end in a medal.</summary>
public sealed partial class GameScreen
{
    private void AddContemporaryCounters()
    {
        AddStars(hasReward: false); // The next reward's bar shows what the pending tile would add.
        UiNode level = _hud.Add("Level progress", HudPlaces.TopLeft, 0, ContemporaryHudLooks.LevelBarSize);
        level.AddLevelBar();
        _levelProgressIndicator = level;

        UiNode rewards = _hud.Add("Next reward", HudPlaces.Top, 0, ContemporaryHudLooks.RewardBarSize);
        _hideOnSuperTilesSelect.Add(rewards.AddRewardBar(isEnableWithGoals: false));
        _hideOnSuperTilesSelect.Add(rewards.AddRewardBar(isEnableWithGoals: true));
        _bonusRoundIndicator = rewards;

        UiNode tiles = _hud.Add("Tiles left", HudPlaces.TopRight, 0, ContemporaryHudLooks.TilesSize, keepsRoom: true);
        tiles.AddTilesCounter();
        _fadeOutTargets.AddRange([level, rewards, tiles]);
    }
}
