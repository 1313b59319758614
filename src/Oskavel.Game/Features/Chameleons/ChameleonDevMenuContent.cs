using Oskavel.Game.Board.Model;
using Oskavel.Game.DevTools.Menu;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;

namespace Oskavel.Game.Features.Chameleons;

/// <summary>Puts a chameleon at the head of the hand.</summary>
public sealed class ChameleonDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/Chameleon";

    private GameManager _gameManager = null!;
    private CoversManager _coversManager = null!;
    private TilesHand _tilesHand = null!;

    public override void AddContent() => _devMenu.CreateButton("Add Chameleon Tile", AddChameleon, TabName);

    protected override void OnInit()
    {
        _gameManager = Require<GameManager>();
        _coversManager = Require<CoversManager>();
        _tilesHand = Require<TilesHand>();
    }

    private void AddChameleon()
    {
        if (FindSession() is not { } session)
            return;

        _tilesHand.AddTileToHead(ChameleonManager.CreateTile(_coversManager, session.Biome.Value));
        _gameManager.AddTiles(1, "", withAnalytics: true);
    }
}
