/*
 * Runs the game's own camera and input over a ground of miniatures, without a level. Build loads
 * the game's scene with one more object, whose Player component lays the ground and connects the
 * input to the GameManager. A press notes its hex, a drag moves the focus, and a release counts as
 * a tap only if no drag came between. The camera's rotation flows back to the GameManager as the
 * focus direction.
 */
using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Input;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Cameras;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Scenes;
using R3;

namespace Oskavel.Showcase.Scenes;

/// <summary>
/// The game's camera over a simple ground: drag it, zoom by wheel or pinch, turn it with Q, E or two fingers. A tap makes a
/// tile jump, and Space ends the level and goes back to it.
/// </summary>
public sealed class BoardCameraScene : IShowcaseScene
{
    private const int Radius = 6;

    public string Name => "Board camera";

    public void Build(Runtime runtime)
    {
        // With is passed as a method and not called, so the holder is made by the scene and not
        // here.
        runtime.World.Define(Name, [.. GameScene.Contents, With<Player>]);
        runtime.World.Load(Name);
    }

    private static SceneObject With<T>()
        where T : Component, new()
    {
        var holder = new SceneObject(typeof(T).Name);
        holder.Add<T>();
        return holder;
    }

    private sealed class Player : Component
    {
        /// <summary>
        /// The ground by its hex. A press beyond the edge finds no entry, and its tap does nothing.
        /// </summary>
        private readonly Dictionary<HexCoord, SceneObject> _tiles = [];
        private readonly CompositeDisposable _subscriptions = new();
        private GameManager _game = null!;
        private CameraController _camera = null!;
        private HexCoord _pressed;
        private bool _isDrag;

        protected override void OnStart()
        {
            World world = Runtime.Current.World;
            _game = world.Require<GameManager>();
            _camera = world.Require<CameraController>();
            InputManager input = world.Require<InputManager>();
            LayGround(world.Require<GridBehaviour>());
            _game.SetGameState(GameStates.Game);

            _subscriptions.Add(input.OnPointerDownWorldAsObservable().Subscribe(point =>
                (_pressed, _isDrag) = (HexCoord.AtPosition(new Vector2(point.X, point.Z)), false)));
            _subscriptions.Add(input.OnWorldDragDeltaAsObservable().Subscribe(Pan));
            _subscriptions.Add(input.OnPointerUpWorldAsObservable().Subscribe(_ => Tap()));
            // At 0 degrees the direction is +Z. Pan negates the angle in the same way; if only one
            // of the two changed its sign, dragging and facing would disagree as soon as the
            // camera is turned.
            _subscriptions.Add(_camera.RotationFactor.Subscribe(degrees =>
                _game.SetFocusDirection(Vector3.Transform(Vector3.UnitZ, Rotations.AboutY(-degrees)))));
            Runtime.Current.Input.KeyChanged += EndLevel;
        }

        /// <summary>
        /// The key event belongs to the runtime, which outlives this scene, so a handler left on it
        /// would keep calling a destroyed component.
        /// </summary>
        protected override void OnDestroy()
        {
            _subscriptions.Dispose();
            Runtime.Current.Input.KeyChanged -= EndLevel;
        }

        private void LayGround(GridBehaviour board)
        {
            var random = new RandomSource(11);
            foreach (HexCoord place in HexCoord.AreaRing(HexCoord.Zero, Radius).Append(HexCoord.Zero))
            {
                SceneObject tile = Object.AddChild("Tile");
                tile.Position = place.WorldPosition();
                tile.LocalScale = new Vector3(HexCoord.Sqrt3);
                // Two waves around 2 give values from -0.8 to 4.8, which the cast cuts to 0 to 4.
                // Neighbours get similar values, so fields, villages and woods form patches. The
                // centre has 2 + 0 + 1.4 = 3.4, thus 3, and gets pines; a 0 stays bare grass.
                int kind = (int)(2 + 1.4f * MathF.Sin(place.Q * 0.9f) + 1.4f * MathF.Cos(place.R * 0.8f + place.Q * 0.3f));
                Miniatures.Add(tile, kind == 1 ? Miniatures.Earth : Miniatures.Grass, Miniatures.Solid);
                if (kind == 1)
                    Miniatures.Add(tile, Miniatures.Crops, Miniatures.Field, yaw: 60 * random.Range(0, 3));
                else if (kind == 2)
                    Miniatures.Scatter(tile, random, 0.2f, (Miniatures.House, Miniatures.Solid, 2), (Miniatures.Tree, Miniatures.Foliage, 2));
                else if (kind >= 3)
                    Miniatures.Scatter(tile, random, 0.13f, (Miniatures.Pine, Miniatures.Foliage, 6), (Miniatures.DarkTree, Miniatures.Foliage, 6));
                _tiles[place] = tile;
                // These tiles aren't created through the GameManager, so the board is told here
                // how far the ground reaches.
                board.BoundsEncapsulate(tile.Position);
            }
        }

        private void Pan(Vector3 delta)
        {
            // Each delta is tested by itself, so a finger that trembles by less than 0.05 still
            // taps. Once set, the flag stays until the next press, and even tiny steps then move
            // the focus. The minus makes the ground follow the pointer.
            _isDrag |= delta.Length() > 0.05f;
            if (_isDrag)
                _game.SetFocusPosition(_game.FocusPosition.Value + Vector3.Transform(delta, Rotations.AboutY(-_camera.RotationFactor.Value)) * -1);
        }

        private void Tap()
        {
            // The hex is the one where the press began, not the one under the release.
            if (_isDrag || !_tiles.TryGetValue(_pressed, out SceneObject? tile))
                return;

            _game.SetFocusPosition(_pressed.WorldPosition());
            tile.PunchScale(new Vector3(0.1f, 0.3f, 0.1f), 0.5f, vibrato: 6, elasticity: 0.5f);
        }

        private void EndLevel(KeyEvent key)
        {
            // Only the press counts, otherwise the release of the key would switch straight back.
            if (key is { Key: Key.Space, IsDown: true })
                _game.SetGameState(_game.GameState.Value == GameStates.Game ? GameStates.LevelEnd : GameStates.Game);
        }
    }
}
