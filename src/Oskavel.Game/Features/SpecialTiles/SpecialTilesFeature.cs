/*
 * Brings the bonus tiles into the game through a factory for the object that carries
 * BonusTilesManager.
 */
using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>Bonus tiles.</summary>
public sealed class SpecialTilesFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers =>
    [
        ManagerObject.Of<BonusTilesManager>,
    ];
}
