using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Ui.Framework;
using Oskavel.Game.Ui.Framework.Popups;
using R3;

namespace Oskavel.Game.Generation.Hand;

/// <summary>
/// Shows the hand as a row of tiles, the current one first and largest. They glide on when it is placed, and it turns as the
/// player turns it, and the view, on the board. Only while a level is played and no popup is open.
/// </summary>
public sealed class TileToPlace : Component
{
    private const float ShowDuration = 0.2f;

    private readonly List<StackedTile> _cells = [];
    private readonly CompositeDisposable _compositeDisposable = new();
    [Peer] private GameManager _gameManager = null!;
    [Peer] private PopupManager _popupManager = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private UIManager _uiManager = null!;
    private TileRotationMode _rotationMode = TileRotationMode.Smooth;

    /// <summary>How much of the hand is there, from 0 to 1.</summary>
    private float _shownShare;

    /// <summary>The parent of the tiles.</summary>
    public required SceneObject VisualRoot { get; init; }

    /// <summary>What shows and hides with the tiles.</summary>
    public required SceneObject Stand { get; init; }

    /// <summary>Fades the tray while the tiles on it grow or shrink.</summary>
    public required Group Tray { get; init; }

    /// <summary>The places of the tiles, below <see cref="VisualRoot"/>. Those that follow stand in a line to the right.</summary>
    public IReadOnlyList<Vector3> Positions { get; init; } = [];

    /// <summary>The size of the tiles from the first place (0) to the end of the row (1).</summary>
    public Curve ScaleCurve { get; init; } = Curve.Straight((0, 1), (1, 1));

    /// <summary>The tiles along the curve.</summary>
    public int TilesCount { get; init; } = 3;

    /// <summary>Seconds that a tile takes to its next place.</summary>
    public float PositionSmoothTime { get; init; } = 0.5f;

    /// <summary>Seconds that the current tile takes for a turn.</summary>
    public float RotationSmoothTime { get; init; } = 0.5f;

    public Vector3 GetPosition(int index) => index < Positions.Count ? Positions[index] : new Vector3(2 * index, 0, 0);

    public float GetScale(int index) => ScaleCurve.At(Math.Clamp((float)index / TilesCount, 0, 1));

    /// <summary>Moves the tiles of the hand to another biome.</summary>
    public void UpdateHexesWithNewBiome(BiomeTypes biome)
    {
        foreach (StackedTile cell in _cells)
            cell.SetBiome(biome);
    }

    protected override void OnStart()
    {
        if (QuendleExt.IsQuendleEnabled)
            _rotationMode = (TileRotationMode)QuendleExt.GetQuendleGameConfig().game_hand_rotation_mode;

        for (int i = 0; i < _tilesHand.Tiles.Count; i++)
            Add(_tilesHand.Tiles[i], i);
        _tilesHand.Tiles.Added.Subscribe(added => Add(added.Value, added.Index)).AddTo(_compositeDisposable);
        _tilesHand.Tiles.Removed.Subscribe(removed => Remove(removed.Value)).AddTo(_compositeDisposable);
        _tilesHand.Tiles.Cleared.Subscribe(_ => RemoveAll()).AddTo(_compositeDisposable);
    }

    /// <summary>A hand that goes takes no more taps.</summary>
    protected override void OnFrame()
    {
        bool isWanted = _gameManager.GameState.Value is GameStates.Game or GameStates.Editor && _popupManager.OpenedPopupsCount.Value == 0;
        float step = Runtime.Current.Clock.RealDeltaTime / ShowDuration;
        _shownShare = Math.Clamp(_shownShare + (isWanted ? step : -step), 0, 1);
        (Tray.Alpha, Tray.BlocksInput, VisualRoot.LocalScale) = (_shownShare, isWanted, new Vector3(_shownShare));
        Stand.SetActive(_shownShare > 0);
    }

    // After the placed tile has left and the player has turned the next one.
    protected override void OnLateFrame()
    {
        float deltaTime = Runtime.Current.Clock.DeltaTime;
        for (int i = 0; i < _cells.Count; i++)
        {
            _cells[i].Glide(GetPosition(i), GetScale(i), PositionSmoothTime, deltaTime);
            if (_rotationMode != TileRotationMode.Off)
                _cells[i].Turn(i == 0 && _rotationMode == TileRotationMode.Smooth ? RotationSmoothTime : 0, deltaTime);
            _cells[i].ShowFrom(_gameManager.CameraRotation.Value);
        }
    }

    protected override void OnDestroy() => _compositeDisposable.Dispose();

    /// <summary>A new first tile appears in its place and pushes the others on; all others come from the end of the row.</summary>
    private void Add(HexCoverData tile, int index)
    {
        SampleHex hex = _gridBehaviour.Config.GetSampleHex(_uiManager.Config.GetUISetType()).Create(VisualRoot, made =>
        {
            made.Object.LocalPosition = GetPosition(index == 0 ? 0 : TilesCount);
            made.Object.LocalScale = StackedTile.Flat(GetScale(_cells.Count));
        });
        hex.SetCoverData(tile);
        _cells.Insert(Math.Min(index, _cells.Count), new StackedTile(tile, hex));
    }

    private void Remove(HexCoverData tile)
    {
        int index = _cells.FindIndex(cell => cell.Tile == tile);
        if (index < 0)
            return;

        _cells[index].Destroy();
        _cells.RemoveAt(index);
    }

    private void RemoveAll()
    {
        foreach (StackedTile cell in _cells)
            cell.Destroy();
        _cells.Clear();
    }
}
