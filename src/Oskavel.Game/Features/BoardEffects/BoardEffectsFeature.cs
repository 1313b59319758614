using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.BoardEffects;

/// <summary>Treasures, keys and locks on the empty cells of the board.</summary>
public sealed class BoardEffectsFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<BoardEffectsManager>];
}
