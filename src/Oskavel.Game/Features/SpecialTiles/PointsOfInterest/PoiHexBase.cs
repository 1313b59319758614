using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Tweens;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Flow.Game;
using R3;

namespace Oskavel.Game.Features.SpecialTiles.PointsOfInterest;

/// <summary>A marked place at the rim of the board that pays whoever puts a tile there. The results show the land without it.</summary>
public abstract class PoiHexBase : GridHexBase
{
    private GameManager? _gameManager;

    /// <summary>Turns with the camera, so that its sign can be read from every side.</summary>
    public SceneObject? RotationRoot { get; init; }

    public override GridHexTypes GetGriHexType() => GridHexTypes.Poi;

    public abstract PoiTypes GetPoiType();

    protected override void OnWake() => _gameManager = Runtime.Current.World.Find<GameManager>();

    protected override void OnStart()
    {
        if (RotationRoot == null)
            return;

        _gameManager?.GameState.Skip(1).Subscribe(state => Object.ScaleTo(state == GameStates.LevelResults ? 0 : 1, 0.25f)).AddTo(_disposables);
        _gameManager?.CameraRotation.Subscribe(angle => RotationRoot.Euler = new Vector3(0, angle, 0)).AddTo(_disposables);

        // The sign would stand in the trees and houses of a pending tile.
        Board?.CurrentGameHex.Subscribe(hex => RotationRoot.SetActive(hex?.GridPos != GridPos)).AddTo(_disposables);
    }
}
