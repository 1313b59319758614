using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.Ambience;

/// <summary>What lives around the board and never touches play: things that fly past, and the celebration of a win.</summary>
public sealed class AmbienceFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers =>
        [ManagerObject.Of<FlyingDecorManager>, ManagerObject.Of<LevelEndActions>, ManagerObject.Of<ConfettiSalute>];
}
