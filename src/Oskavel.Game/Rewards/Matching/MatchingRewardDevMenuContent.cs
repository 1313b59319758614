/*
 * Adds a toggle button to the developer menu that switches MatchingRewardManager;
 * MatchingRewardFeature supplies the page.
 */
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Rewards.Matching;

public sealed class MatchingRewardDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/Matching Reward";

    public override void AddContent() => _devMenu.CreateToggleButtonForManager<MatchingRewardManager>("Enable Matching Reward", TabName);
}
