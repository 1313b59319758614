/*
 * Adds a developer menu button that creates a chameleon tile in the biome of the current session
 * and gives it to the player; without a session it does nothing.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.DevTools.Menu;

namespace Oskavel.Game.Features.Chameleons;

/// <summary>Puts a chameleon at the head of the hand.</summary>
public sealed class ChameleonDevMenuContent : DevMenuContent
{
    private const string TabName = "Features/Chameleon";

    public override void AddContent() => _devMenu.CreateButton("Add Chameleon Tile", AddChameleon, TabName);

    private void AddChameleon()
    {
        if (FindSession() is { } session)
            GiveTile(ChameleonManager.CreateTile(Require<CoversManager>(), session.Biome.Value));
    }
}
