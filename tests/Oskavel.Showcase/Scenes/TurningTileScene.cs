/*
 * Lets the player turn, move and place one tile after another on the game's board. Build creates
 * the table first, because that loads the scene to which the Player component is then added.
 * OnStart lays four tiles, puts up a fifth that can still be moved, and only then listens to
 * input. From there Tap turns or moves the current tile, while Place fixes it and fetches the next
 * into the hand, where it waits for a tap on a slot.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Covers;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Model;

namespace Oskavel.Showcase.Scenes;

/// <summary>
/// Tap a free slot to put a tile there, tap the tile to turn it, tap another slot to move it, and press Space to place it.
/// Every third tile is frozen.
/// </summary>
public sealed class TurningTileScene : IShowcaseScene
{
    public string Name => "A tile that can be turned";

    public void Build(Runtime runtime)
    {
        var table = new TileTable(runtime, 7, 8);
        runtime.World.Scene.Add("Player").Add(new Player(table));
    }

    private sealed class Player(TileTable table) : Component
    {
        private static readonly CoverTypes[] Covers = [CoverTypes.Forest, CoverTypes.Town, CoverTypes.Field, CoverTypes.Plain];

        private int _tiles;

        protected override void OnStart()
        {
            table.Board.UpdateStartBoundHex(HexCoord.Zero);
            for (int direction = 0; direction < 4; direction++)
            {
                NextTile();
                // Direction 0 stands for the centre itself, and 1 to 3 for neighbours of it. That
                // leaves neighbour 0 free for the fifth tile.
                Put(direction == 0 ? HexCoord.Zero : HexCoord.Zero.Neighbor(direction), turn: direction);
                table.Board.PlaceCurrentGameHex();
            }

            NextTile();
            Put(HexCoord.Zero.Neighbor(0), turn: 1);
            Runtime.Current.Input.Pointer += Tap;
            Runtime.Current.Input.KeyChanged += Place;
        }

        protected override void OnDestroy()
        {
            Runtime.Current.Input.Pointer -= Tap;
            Runtime.Current.Input.KeyChanged -= Place;
        }

        private void NextTile()
        {
            // The count before the increase picks the covers, the count after it the state. For
            // the third tile _tiles is 2: field, and (2 / 2 + 1) % 4 = 2, field again; then 3 % 3
            // == 0 makes it frozen.
            CoverTypes first = Covers[_tiles % 4], second = Covers[(_tiles / 2 + 1) % 4];
            _tiles++;
            table.Hand.AddTileToTail(table.Tile(
                CoverRarityTypes.Common, _tiles % 3 == 0 ? HexStates.RotationDisable : HexStates.Active, (first, 3), (second, 3)));
            table.Hand.UpdateCurrentTile();
        }

        private void Put(HexCoord place, int turn)
        {
            if (table.Board.TryToCreateCell(place, table.Hand.GetCurrentTile(), turn))
                table.Board.RegisterCurrentGameHex(isMoving: false);
        }

        private void Tap(PointerEvent pointer)
        {
            if (pointer.Phase != PointerPhase.Released || !table.Camera.ScreenRay(pointer.Position).TryHitHeight(0, out Vector3 point))
                return;

            HexCoord place = HexCoordExt.GridPosFromWorld(point);
            if (table.Board.CurrentGameHex.Value is { } current && current.GridPos == place)
            {
                table.Manager.SetCurrentTileSextantRotation(table.Manager.CurGameHexRotationSextant.Value + 1);
            }
            else if (table.Board.GetBoundHex(place)?.StateWithoutPendingTile > BoundHex.States.Disabled)
            {
                // The current tile goes away before the new cell is created. Its rotation is read
                // from the manager, so that the tile keeps its turn on the new slot.
                table.Board.RemoveCurrentHex(isRemoving: false);
                Put(place, table.Manager.CurGameHexRotationSextant.Value);
            }
        }

        private void Place(KeyEvent key)
        {
            // With no tile on the board Space does nothing, so one that still waits in the hand is
            // not skipped.
            if (key is not { Key: Key.Space, IsDown: true } || table.Board.CurrentGameHex.Value == null)
                return;

            table.Board.PlaceCurrentGameHex();
            NextTile();
        }
    }
}
