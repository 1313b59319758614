using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Bonuses;

/// <summary>The choice of three gifts at a target of the score bar.</summary>
public sealed class BonusesFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<BonusManager>];
}
