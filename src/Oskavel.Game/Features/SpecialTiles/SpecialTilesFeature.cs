using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;

namespace Oskavel.Game.Features.SpecialTiles;

/// <summary>Unique tiles and bonus tiles.</summary>
public sealed class SpecialTilesFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers =>
    [
        ManagerObject.Of<UniqueTilesManager>,
        ManagerObject.Of<BonusTilesManager>,
        UnlockUniqueTileRenderRoom.Create,
    ];
}
