using System.Numerics;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sessions;
using Oskavel.Game.Flow.Shell;
using Oskavel.Game.Tutorial;
using R3;

namespace Oskavel.Game.Flow.Cameras;

/// <summary>
/// Shows all that the player has to see, clear of the HUD, from as near as that allows, and moves the view no more than it takes.
/// Features say what has come; they don't move the view to it themselves.
/// </summary>
public sealed class LandInView : Component
{
    /// <summary>How much farther the camera steps back than it must, so that it doesn't creep.</summary>
    private const float Reserve = 1.08f;

    /// <summary>The camera comes nearer again when it is so many times as high as it must be.</summary>
    private const float FarShare = 1.3f;

    /// <summary>A player who has zoomed nearer than this part of the height for the whole land wants to see a part of it.</summary>
    private const float NearShare = 0.9f;

    /// <summary>The view of a land that is too large moves no farther than it takes to see this part of what could be seen.</summary>
    private const float EnoughSeen = 0.97f;

    /// <summary>So many steps lead to the view that shows most of such a land.</summary>
    private const int Steps = 5;

    /// <summary>How far behind the middle of its tile the top of a tall building is seen, such as a lighthouse.</summary>
    private const float ReachOfBuildings = 1.3f;

    /// <summary>The same for what features lay on places without a tile, such as the sign of a treasure.</summary>
    private const float ReachOfSigns = 0.9f;

    private readonly CompositeDisposable _compositeDisposable = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private TutorialController _tutorialController = null!;
    [Peer] private CameraController _cameraController = null!;
    [Peer] private GameCamera _gameCamera = null!;
    [Peer] private InputManager _inputManager = null!;
    [Peer] private BoardRoom _room = null!;

    /// <summary>Stays in view also where the land is too large to be seen as a whole.</summary>
    private IReadOnlyCollection<HexCoord> _newest = [];

    private bool _isNewestInMiddle;

    /// <summary>What has to be seen has changed since the view was set, or something else has moved the view.</summary>
    private bool _isDue;

    /// <summary>The focus that was set last, and the <see cref="BoardRoom.Hash"/> then.</summary>
    private (Vector3 Focus, int Room) _view;

    /// <summary>Makes room for what has come to the land, as soon as no lesson, no card and no finger holds the view.</summary>
    /// <param name="newest">Empty when it has gone again.</param>
    /// <param name="isInMiddle">Puts it as far into the middle as the rest of the land allows.</param>
    public void Show(IReadOnlyCollection<HexCoord> newest, bool isInMiddle = false) =>
        (_newest, _isNewestInMiddle, _isDue) = (newest, isInMiddle, true);

    /// <summary>Moves the view only if a tile there is out of view or beneath the HUD.</summary>
    public void ShowPlace(HexCoord place)
    {
        if (IsSeen(place.WorldPosition()))
            return;

        // A text box has already shifted the view.
        Vector2 focus = OnGround(_gameManager.FocusPosition.Value);
        if (new PlacesInRoom([place.WorldPosition()], _room.FindSides(_room.Shift)).TryBringIn(ref focus, _cameraController.HeightAtRest))
            _gameManager.SetFocusPosition(new Vector3(focus.X, 0, focus.Y));
    }

    /// <summary>Whether a tile there is seen up to its sides, clear of the HUD.</summary>
    public bool IsSeen(Vector3 middle) =>
        FindTile(middle, PlacesInRoom.TileRadius) is { X: >= 0, Y: >= 0, XMax: <= 1, YMax: <= 1 } tile && !_room.Hud.Any(tile.Overlaps);

    /// <summary>Where a tile is seen now, in viewport units.</summary>
    /// <param name="radius">How much of it counts around its middle; 1 reaches its corners.</param>
    public Rect FindTile(Vector3 middle, float radius)
    {
        Camera camera = _gameCamera.Camera;
        Vector3 right = camera.Object.Right, away = Vector3.Cross(right, Vector3.UnitY);
        Vector3 near = camera.WorldToViewport(middle - (right + away) * radius);
        Vector3 far = camera.WorldToViewport(middle + (right + away) * radius);
        return Rect.FromCorners(new Vector2(near.X, near.Y), new Vector2(far.X, far.Y));
    }

    protected override void OnWake()
    {
        _compositeDisposable.Add(_gameManager.OnSessionStartedAsObservable().Subscribe(Begin));
        _compositeDisposable.Add(_gridBehaviour.OnGameHexPlacedAsObservable().Subscribe(hex => Show([hex.GridPos, .. hex.GridPos.Neighbors()])));
        _compositeDisposable.Add(_tutorialController.CurrentStep.Skip(1).Subscribe(_ => _isDue = true));
    }

    protected override void OnFrame()
    {
        // What holds the view may leave it anywhere.
        bool isFocusHeld = _gameManager.IsFocusPositionBlocked, isHeld = !_gameManager.CameraFocusEnabled || _room.Card != null;
        _isDue |= isFocusHeld || isHeld;
        if (isHeld || _gameManager.GameState.Value != GameStates.Game || _inputManager.IsPressed)
            return;

        // A player who has moved the view keeps it when a counter comes or goes. What a lesson shows has to fit every window.
        int room = _room.Hash;
        bool isRoomNew = room != _view.Room && (isFocusHeld || _gameManager.FocusPosition.Value == _view.Focus);
        if (!isRoomNew && (!_isDue || isFocusHeld))
            return;

        Frame();
        _isDue = isFocusHeld;
        _isNewestInMiddle &= isFocusHeld;
        _view = (_gameManager.FocusPosition.Value, room);
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    private void Begin(Session session)
    {
        // A decoration has been shown from farther away.
        if (!session.CreatedFromSave)
            _cameraController.GlideTo(_gameCamera.MinFollowOffset.Y);
        Show([]);
    }

    private void Frame()
    {
        (Vector2, Vector2)[] sides = _room.FindSides();
        Vector3 behind = Vector3.Transform(Vector3.UnitZ, Rotations.AboutY(_gameManager.CameraRotation.Value));
        var newest = new PlacesInRoom(_newest.Select(static place => place.WorldPosition()), sides);
        Vector3[] tiles = [.. _gridBehaviour.GameHexes.Keys.Select(static place => place.WorldPosition())];
        IEnumerable<Vector3> others = _gridBehaviour.PlacesAroundTiles.Concat(_newest).Select(static place => place.WorldPosition());
        IEnumerable<Vector3> signs = _gridBehaviour.ReservedPlaces.Select(place => place.WorldPosition() + behind * ReachOfSigns);
        var land = new PlacesInRoom([.. tiles, .. tiles.Select(tile => tile + behind * ReachOfBuildings), .. signs, .. others], sides);

        float nearest = _gameCamera.MinFollowOffset.Y, forAll = land.FindHeight(nearest);
        float height = MathF.Max(ChooseHeight(nearest, forAll), newest.FindHeight(nearest));
        if (height != _cameraController.HeightAtRest)
            _cameraController.GlideTo(height);

        Vector2 focus = OnGround(_isNewestInMiddle ? HexCoordExt.MiddleOf(_newest) : _gameManager.FocusPosition.Value);
        if (!land.TryBringIn(ref focus, height))
        {
            Vector2 middle = focus;
            if (_cameraController.PlayersHeight == null)
                land.TryBringIn(ref middle, forAll * Reserve);
            focus = FindFullView(land, newest, height, focus, middle);
        }

        _gameManager.SetFocusPosition(new Vector3(focus.X, 0, focus.Y));
    }

    /// <summary>The player's height, or one from which the land is seen.</summary>
    /// <param name="nearest">From where a small land is seen.</param>
    /// <param name="forAll">The least from which all of the land fits.</param>
    private float ChooseHeight(float nearest, float forAll)
    {
        float farthest = _gameCamera.HeightForTiles(_cameraController.Config.LeastTileWidth), needed = MathF.Min(forAll, farthest);
        if (_cameraController.PlayersHeight is { } chosen)
        {
            if (chosen < needed * NearShare || chosen >= needed)
                return chosen;
            _cameraController.PlayersHeight = null;
        }

        float height = _cameraController.HeightAtRest;
        if (height >= needed && height <= needed * FarShare)
            return height;
        return forAll > nearest ? MathF.Min(forAll * Reserve, farthest) : nearest;
    }

    /// <summary>Goes from one view towards another until hardly less land is seen than there.</summary>
    private static Vector2 FindFullView(PlacesInRoom land, PlacesInRoom newest, float height, Vector2 from, Vector2 to)
    {
        newest.TryBringIn(ref to, height);
        float enough = land.CountSeen(to, height) * EnoughSeen;
        for (int step = 0; step < Steps; step++)
        {
            Vector2 focus = Vector2.Lerp(from, to, (float)step / Steps);
            newest.TryBringIn(ref focus, height);
            if (land.CountSeen(focus, height) >= enough)
                return focus;
        }

        return to;
    }

    private static Vector2 OnGround(Vector3 point) => new(point.X, point.Z);
}
