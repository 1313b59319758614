using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.Features;

namespace Oskavel.Game.Levels.Goals;

/// <summary>What a level asks for besides stars.</summary>
public sealed class GoalsFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<GoalsManager>];
}
