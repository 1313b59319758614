using System.Numerics;
using Oskavel.Game.Board.Geometry;
using R3;

namespace Oskavel.Game.Features.BoardEffects.Lessons;

/// <summary>Shows the first reward that lands on the board during a level. The player may play on meanwhile.</summary>
public sealed class ThrowBoardEffectTutorial() : BoardEffectsTutorialStep("tutorial_effects_thrown")
{
    private HexCoord? _effectPosition;

    protected override Vector3? FindPoint() => Hexes.WithFreeRewards().Any(hex => hex.HexCoord == _effectPosition) ? _effectPosition?.WorldPosition() : null;

    protected override void OnInitializeStep()
    {
        On(_gameManager.Session, _ => _effectPosition = null);
        StartOn(FromModel(static model => model.OnHexUpdatedAsObservable()).Where(_ => !Started).Do(cell => _effectPosition = cell));
    }

    protected override void Show(Vector3 point) => FocusAndExplain(point);

    protected override void OnStepStopped()
    {
        _gameManager.SetFocusPosition(_gridBehaviour.GetCurrentCellPos());
        base.OnStepStopped();
    }
}
