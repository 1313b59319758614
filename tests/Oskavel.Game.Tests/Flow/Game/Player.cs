using System.Numerics;
using System.Runtime.CompilerServices;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Generation.Hand;
using Oskavel.Game.Levels;
using Oskavel.Game.Ui.Screens.Hud.Controls;

namespace Oskavel.Game.Tests.Flow.Game;

/// <summary>A simulated player who plays by touching the screen.</summary>
public sealed class Player(TestGame game)
{
    public World World => game.Runtime.World;
    public GameManager Manager => World.Require<GameManager>();
    public GridBehaviour Board => World.Require<GridBehaviour>();
    public TilesHand Hand => World.Require<TilesHand>();
    public Session Session => Manager.Session.Value!;

    /// <summary>The tile that waits for its confirmation.</summary>
    public GameHex? Pending => Manager.CreateMode.Value == CreateModes.Creating ? Board.CurrentGameHex.Value : null;

    private Camera Camera => World.Require<CameraController>().GetCamera()!;

    public void StepUntil(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string awaited = "") =>
        game.StepUntil(condition, awaited: awaited);

    /// <summary>Starts a level without the map, and plays until it can be played.</summary>
    /// <param name="seconds">The length of each frame.</param>
    public void StartLevel(LevelTypes type, int id, float seconds = TestGame.Frame)
    {
        Session? before = Manager.Session.Value;
        Manager.StartLevel(type, id, "");
        game.StepUntil(() => Manager.Session.Value != before && Manager.GameState.Value == GameStates.Game, seconds);
    }

    /// <summary>Where a point of the board or the map is seen on the screen.</summary>
    public Vector2 PointOf(Vector3 place)
    {
        Vector3 screen = Camera.WorldToScreen(place);
        return new Vector2(screen.X, screen.Y);
    }

    public void Tap(HexCoord place) => game.Tap(PointOf(place.WorldPosition()));

    public void Confirm() => Click("Place tile");

    public void Cancel() => Click("Take back");

    /// <summary>Leads a finger around the pending tile, anticlockwise by so many sextants.</summary>
    public void Turn(int sextants)
    {
        // A finger that doesn't move would tap the neighbouring slot, and so move the tile there.
        if (sextants == 0)
            return;

        const int StepsASextant = 12;
        Vector3 centre = Board.GetCurrentCellPos();
        int start = Enumerable.Range(0, 6).First(place => !Interface.IsOver(PointOf(On(place)))); // The tile may lie beside a button.
        float way = sextants * World.Require<CameraController>().Remoteness;
        int steps = Math.Abs(sextants) * StepsASextant;
        game.Press(PointOf(On(start)));
        for (int i = 1; i <= steps; i++)
            game.Move(PointOf(On(start + way * i / steps)));

        game.Release(PointOf(On(start + way)));
        game.Step();

        // Seen at zoom 0, a distance of 1 turns the tile by one sextant; on a circle with the radius 1 that is also the angle.
        Vector3 On(float angle) => centre + new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle));
    }

    /// <summary>Puts the current tile where it earns most, as far as a finger can reach, turns it and places it.</summary>
    public void PlaceWell()
    {
        List<HexCoord> outOfReach = [.. Board.BoundHexes.Keys.Where(slot => !IsInReach(slot.WorldPosition()))];
        Board.GetBestBoundHexPositionForTile(Hand.GetCurrentTile(), out HexCoord place, out _, out int rotation, 1, outOfReach)
            .ShouldBeTrue();
        Tap(place);
        Pending.ShouldNotBeNull().GridPos.ShouldBe(place);
        Turn(rotation);
        Confirm();
    }

    /// <summary>Puts the current tile where it earns most, without a finger. It stays pending.</summary>
    /// <param name="isTurned">With false, it lies as it comes.</param>
    public void PutBest(bool isTurned = true)
    {
        HexCoverData tile = Hand.GetCurrentTile()!;
        Board.GetBestBoundHexPositionForTile(tile, out HexCoord place, out _, out int rotation).ShouldBeTrue();
        Manager.CreateHex(place.WorldPosition(), tile, isTurned ? rotation : 0, isMoving: false).ShouldBeTrue();
    }

    /// <summary>Presses a button below the board, which comes a moment after the level has begun.</summary>
    private void Click(string button)
    {
        StepUntil(() => World.Find<ConfirmUI>()?.VisualRoot.IsActive == true);
        game.Tap(button);
    }

    private bool IsInReach(Vector3 place)
    {
        const float Margin = 90; // Room for the finger around the tile.
        const float Buttons = 132; // Those below the board come with the tile.
        Vector2 point = PointOf(place), size = Camera.PixelSize;
        return point.X > Margin && point.Y > Margin + Buttons && point.X < size.X - Margin && point.Y < size.Y - Margin
            && !Interface.IsOver(point) && !Interface.IsOver(point + new Vector2(Margin, 0));
    }
}
