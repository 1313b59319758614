using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Features;

namespace Oskavel.Game.Rewards.Matching;

/// <summary>Extra tiles for a tile that fits its neighbours well.</summary>
public sealed class MatchingRewardFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<MatchingRewardManager>];

    public override IReadOnlyList<DevMenuContent> CreateDevPages() => [new MatchingRewardDevMenuContent()];
}
