using Oskavel.Engine.Scenes;
using Oskavel.Game.Features.Talents.Kinds;
using Oskavel.Game.Ui.Framework.MovingPoints;

namespace Oskavel.Game.Features.Talents.Views;

/// <summary>Announces on the result screen the coins that the level reward's perk adds.</summary>
public sealed class PerkSoftLevelResultUI : TriggeredPerkView
{
    public void ShowTriggeredPerk(LevelRewardIncPerk perk, SceneObject target, int amount, Action<int> collectAction) =>
        Announce(perk, $"{perk.Percent}%", "coin", new Flight(MovingPointTypes.Soft, target, amount, collectAction));
}
