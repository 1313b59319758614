using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.SpecialTiles.Rarity;

/// <summary>The rarities of landmarks, super tiles and creatures.</summary>
public sealed class RarityFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<RarityManager>];
}
