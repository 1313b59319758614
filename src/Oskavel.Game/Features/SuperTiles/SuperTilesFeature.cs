using Oskavel.Engine.Scenes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;

namespace Oskavel.Game.Features.SuperTiles;

/// <summary>Large buildings made of several tiles.</summary>
public sealed class SuperTilesFeature : Feature
{
    public override IReadOnlyList<Func<SceneObject>> Managers => [ManagerObject.Of<SuperTilesManager>];

    public override IReadOnlyList<BotMoves> CreateBotMoves() => [new SuperTilesBotMoves()];
}
