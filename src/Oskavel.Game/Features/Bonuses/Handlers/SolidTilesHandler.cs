using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Generator;

namespace Oskavel.Game.Features.Bonuses.Handlers;

/// <summary>Lets tiles that have a single cover fly to the head of the hand.</summary>
public abstract class SolidTilesHandler(GameManager gameManager, TileGenerator tileGenerator, int count) : BaseBonusHandler
{
    public override void Use()
    {
        if (gameManager.Session.Value is not { } session)
            return;

        IEnumerable<HexCoverData?> tiles = Enumerable.Range(0, Math.Max(count, 0))
            .Select(_ => tileGenerator.Generator.GenerateCommonTileOfType(ChooseCover(session)));
        gameManager.AddTilesInViewportPosToHead(ScreenCenter, [.. tiles.OfType<HexCoverData>()], Placement);
    }

    /// <summary>Called for each tile.</summary>
    protected abstract CoverTypes ChooseCover(Session session);
}
