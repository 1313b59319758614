/*
 * Starts a game whose stored progress is the harbour level and lets derived tests play it: lay
 * tiles, pass time, kill and resume. Laying deals a tile to the head of the hand, places it and
 * steps the game once. Manager and Quests are looked up through _run on each use, because
 * KillAndResume replaces that game; an object kept from before belongs to a disposed one.
 */
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.NavMeshQuests;
using Oskavel.Game.Tests.Flow.Save;

namespace Oskavel.Game.Tests.Features.NavMeshQuests;

/// <summary>The harbour level: a boat at (-1,0), and lighthouses at (2,0) and (1,4).</summary>
public abstract class HarbourFixture : IDisposable
{
    protected const int HarbourLevel = 17;
    protected const float Frame = 0.05f;

    protected static readonly HexCoord Home = new(-1, 0), Near = new(2, 0), Far = new(1, 4);
    protected static readonly HexCoord[] WayToNear = [new(0, 0), new(1, 0)];
    /// <summary>
    /// Both ways start beside Home, so a boat at Near has to come back through Home to reach Far.
    /// </summary>
    protected static readonly HexCoord[] WayToFar = [new(-1, 1), new(-1, 2), new(0, 2), new(0, 3), new(1, 3)];

    protected KillableGame _run = new(static store => store.SetInt(GameKeys.Progress, HarbourLevel), asShipped: true);

    protected NavMeshQuestManager Manager => _run.World.Require<NavMeshQuestManager>();
    protected NavMeshQuestController Quests => Manager.Controller.Value!;

    public void Dispose() => _run.Dispose();

    protected void KillAndResume()
    {
        _run.Game.Runtime.Events.Pause(true);
        DirectoryInfo left = _run.LeaveBehind();
        _run.Dispose();
        _run = KillableGame.After(left, asShipped: true);
        Until(() => Quests.Actors.Count == 1);
    }

    protected void Until(Func<bool> condition) => _run.Game.StepUntil(condition, Frame);

    /// <summary>
    /// A remainder shorter than a frame is dropped; Pass(0.2f) makes 4 steps.
    /// </summary>
    protected void Pass(float seconds) => _run.Game.Step((int)(seconds / Frame), Frame);

    protected void Lay(CoverTypes cover, params HexCoord[] places)
    {
        foreach (HexCoord place in places)
            Lay(place, rotation: 0, (cover, "111111"));
    }

    /// <summary>
    /// A pattern has one digit per side of the tile, 1 where the piece covers it, and the pieces
    /// share out the six sides.
    /// </summary>
    protected void Lay(HexCoord place, int rotation, params (CoverTypes Cover, string Pattern)[] pieces)
    {
        _run.Manager.CreateHex(place.WorldPosition(), Deal(pieces), rotation, isMoving: false).ShouldBeTrue($"There is no slot at {place}.");
        _run.Manager.ApplyGameHexManipulation();
        _run.Game.Step();
    }

    protected HexCoverData Deal(params (CoverTypes Cover, string Pattern)[] pieces)
    {
        HexCoverData tile = _run.Hand.Generator.Generator.GeneratePredefineTile(
            [.. pieces.Select(static piece => new PredefinedHexData { CoverType = piece.Cover, Pattern = piece.Pattern })])!;
        _run.Hand.AddTileToHead(tile);
        return tile;
    }
}
