using System.Numerics;
using Oskavel.Game.Board.Geometry;
using R3;

namespace Oskavel.Game.Features.BoardEffects.Lessons;

/// <summary>Shows the first rewards that land on the board during a level. The player may play on meanwhile.</summary>
public sealed class ThrowBoardEffectTutorial() : BoardEffectsTutorialStep("tutorial_effects_thrown")
{
    /// <summary>The seconds in which the others of the same throw land.</summary>
    private const float LandingTime = 1;

    /// <summary>The cell that was updated last, and while the step runs, those since then.</summary>
    private readonly HashSet<HexCoord> _thrown = [];

    private HexCoord[] Landed => [.. Hexes.WithFreeRewards().Select(static hex => hex.HexCoord).Where(_thrown.Contains)];

    protected override Vector3? FindPoint() => Landed is { Length: > 0 } landed ? HexCoordExt.MiddleOf(landed) : null;

    protected override void OnInitializeStep()
    {
        On(_gameManager.Session, _ => _thrown.Clear());
        StartOn(FromModel(static model => model.OnHexUpdatedAsObservable()).Do(cell =>
        {
            if (!Started)
                _thrown.Clear();
            _thrown.Add(cell);
        }));
    }

    protected override void Show(Vector3 point) => After(LandingTime, () =>
    {
        if (FindPoint() is not { } middle)
        {
            StopStep();
            return;
        }

        FocusAndExplain(middle);
        After(DelayBetweenFocusAndMessage, () =>
        {
            if (Landed is { Length: > 0 } landed) // The player may have collected them by now.
                Highlight(landed);
        });
    });

    protected override void OnStepStopped()
    {
        _gameManager.SetFocusPosition(_gridBehaviour.GetCurrentCellPos());
        base.OnStepStopped();
    }
}
