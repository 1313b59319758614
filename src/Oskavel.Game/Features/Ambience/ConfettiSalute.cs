using System.Numerics;
using Oskavel.Engine.App;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Timing;
using Oskavel.Game.Board.Grid;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Game;
using Oskavel.Game.Flow.Sounds;
using R3;

namespace Oskavel.Game.Features.Ambience;

/// <summary>Opens the celebration of every win with a quick row of bursts across the land, whatever its covers are, and then cheers.</summary>
public sealed class ConfettiSalute : Component
{
    private const int Bursts = 5;
    private const float SecondsApart = 0.45f;

    /// <summary>The golden angle, by which any number of bursts spreads evenly.</summary>
    private const float Turn = 2.4f;

    private IDisposable? _subscription;
    private Routine? _salute;

    protected override void OnStart()
    {
        GameManager gameManager = Runtime.Current.World.Require<GameManager>();
        _subscription = gameManager.OnAfterGameStateChangedAsObservable().Subscribe(state =>
        {
            _salute?.Dispose();
            if (state == GameStates.LevelEnd && gameManager.Session.Value?.IsComplete.Value == true)
                _salute = StartRoutine(Fire());
        });
    }

    protected override void OnDestroy() => _subscription?.Dispose();

    private static IEnumerator<Pause> Fire()
    {
        LevelEndActions celebration = Runtime.Current.World.Require<LevelEndActions>();
        Bounds land = Runtime.Current.World.Require<GridBehaviour>().GetGridBounds;
        for (int burst = 0; burst < Bursts; burst++)
        {
            Vector3 aside = burst == 0 ? Vector3.Zero : new Vector3(MathF.Cos(burst * Turn), 0, MathF.Sin(burst * Turn));
            celebration.PlayConfettiInWorldPos(land.Center + aside * land.Size * 0.35f);
            yield return Pause.Seconds(SecondsApart);
        }

        // Now the fanfare has ended.
        SoundManager.Instance.PlaySound(SoundPlacements.LEVEL_WIN_CHEERS_JINGLE);
    }
}
