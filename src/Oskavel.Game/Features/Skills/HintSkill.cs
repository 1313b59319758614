using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Streams;
using Oskavel.Game.Board.Geometry;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Board.Model;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Skills.Views;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Generation.Hand;
using R3;

namespace Oskavel.Game.Features.Skills;

/// <summary>Puts the current tile down where it pays most, and marks that slot until the hand goes on.</summary>
public sealed class HintSkill : SkillBase
{
    private readonly ReactiveValue<bool> _isHintShown = new();
    [Peer] private TilesHand _tilesHand = null!;
    [Peer] private GridBehaviour _gridBehaviour = null!;
    private SceneObject _hintObj = null!;

    /// <summary>It waits for the tiles that fly to the front of the hand: they would take back the one that it puts down.</summary>
    private bool _isDue;

    /// <summary>A slot is marked. It is paid for, so a player who has taken the tile back can ask again where it was.</summary>
    public ReadOnlyReactiveValue<bool> IsHintShown => _isHintShown;

    protected override bool HasUseLeft => base.HasUseLeft || _isHintShown.Value;

    public override SkillTypes GetSkillType() => SkillTypes.Hint;

    public override string GetEarnPlacementName() => "ad_rewarded_hint";

    public override SkillSaveData GetSkillSaveData() => new HintSaveData(UsagesCount.Value, OwnCharges);

    public override void Init(SkillsManager manager, SkillSaveData record, int chargeMaxCount)
    {
        base.Init(manager, record, chargeMaxCount);
        _tilesHand.CurrentTile.Subscribe(_ => TurnHintOff()).AddTo(_compositeDisposable);
        _gridBehaviour.OnGameHexPlacedAsObservable().Subscribe(_ => TurnHintOff()).AddTo(_compositeDisposable);
        _gridBehaviour.OnGameHexRemovedAsObservable().Where(static removed => removed.IsErased).Subscribe(_ => TurnHintOff()).AddTo(_compositeDisposable);
        _gameManager.GameState.Subscribe(_ => TurnHintOff()).AddTo(_compositeDisposable);
        // Whoever chooses the eraser doesn't wait for the hint any more.
        _gameManager.CreateMode.Where(static mode => mode == CreateModes.Removing).Subscribe(_ => _isDue = false).AddTo(_compositeDisposable);
    }

    public override bool CanActivate() => base.CanActivate() && _tilesHand.GetCurrentTile() != null;

    public override void Activate()
    {
        _isDue = _gameManager.TilesFlyingToHead.Count > 0;
        if (!_isDue)
            base.Activate();
    }

    public void TurnHintOff() => _isHintShown.Value = false;

    protected override void OnWake()
    {
        _hintObj = SkillMarker.AddTo(Object, Color.Parse("FFC53D"));
        _isHintShown.Subscribe(_hintObj.SetActive).AddTo(_compositeDisposable);
    }

    protected override void OnFrame()
    {
        if (_isDue)
            Activate();
    }

    protected override void OnActivate()
    {
        HexCoverData tile = _tilesHand.GetCurrentTile()!;
        bool isPaid = _isHintShown.Value;
        List<HexCoord> closed = [.. _gridBehaviour.BoundHexes.Where(static slot => slot.Value.State <= BoundHex.States.Disabled).Select(static slot => slot.Key)];

        // A level with regions can run out of room, which is no error.
        if (!_gridBehaviour.GetBestBoundHexPositionForTile(tile, out HexCoord place, out _, out int rotation, accuracy: 1, closed))
            return;

        if (!_gameManager.CreateHex(place.WorldPosition(), tile, rotation, isMoving: false))
        {
            GameDebug.LogError("Hint skill failed!");
            return;
        }

        _hintObj.Position = place.WorldPosition();
        _isHintShown.Value = _gameManager.CreateMode.Value == CreateModes.Creating; // With confirming off, the tile is placed already.
        if (!isPaid)
            SpendSkill();
    }
}
